#include "results/screens/DuelStage.h"

#include <algorithm>

#include "engine/ComponentKind.h"

static const ComponentType<DuelStage> type;

void DuelStage::Show(float border, Node& frame, float seconds) {
  const bool isPortrait = Podium::IsPortrait();
  playerPodium->Frame({0, border, frame, isPortrait ? Podium::Face() : RoomFor(true), isPortrait}, seconds);
  botPodium->Frame({border, 1, frame, isPortrait ? Podium::Face() : RoomFor(false), isPortrait}, seconds);
}

// Around the one, and large enough for either. Only a train may leave the picture: else the grandest gown
// would be seen smallest.
Rect DuelStage::RoomFor(bool isPlayer) const {
  constexpr float widestOfTheHeight = 0.45f;
  const Rect own = Of(isPlayer).Outline(), other = Of(!isPlayer).Outline();
  const float bottom = std::min(own.y, other.y), height = std::max(own.top(), other.top()) - bottom;
  const float width = std::min(std::max(own.width, other.width), widestOfTheHeight * height);
  return {own.center().x - width / 2, bottom, width, height};
}
