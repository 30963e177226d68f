#include "results/screens/DuelStage.h"

#include <algorithm>

#include "engine/ComponentKind.h"

static const ComponentType<DuelStage> type;

void DuelStage::Show(float border, Node& frame, float seconds) {
  const bool isPortrait = Podium::IsPortrait();
  const Rect player = playerPodium->Outline(), bot = botPodium->Outline();
  playerPodium->Frame({0, border, frame, isPortrait ? Podium::Face() : RoomFor(player, bot), isPortrait},
                      seconds);
  botPodium->Frame({border, 1, frame, isPortrait ? Podium::Face() : RoomFor(bot, player), isPortrait},
                   seconds);
}

// Only what trails or is held far out may leave the picture: else the grandest gown would be seen smallest.
Rect DuelStage::RoomFor(const Rect& own, const Rect& other) {
  constexpr float widestOfTheHeight = 0.45f;
  const float bottom = std::min(own.y, other.y), height = std::max(own.top(), other.top()) - bottom;
  const float width = std::min(std::max(own.width, other.width), widestOfTheHeight * height);
  // What is too wide leaves it on its longer side, and the body stays.
  const float middle =
      own.width <= width ? own.center().x : std::clamp(0.f, own.x + width / 2, own.right() - width / 2);
  return {middle - width / 2, bottom, width, height};
}
