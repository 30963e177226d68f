#include "results/screens/DuelStage.h"

#include <algorithm>

#include "engine/ComponentKind.h"
#include "state/facades/PlayerLooks.h"
#include "state/facades/RunGlobals.h"
#include "styling/CameraTables.h"

namespace {

const ComponentType<DuelStage> type;

Rect Face() {
  constexpr float aspect = 0.6f;
  const CameraTables& tables = CameraTables::OfTheGame();
  const Vec3 middle = tables.GetCompareScreenModelPose(RunGlobals::CurrentModelName);
  const float half =
      CameraPropertiesByCanvas{.localPosition = middle,
                               .fieldOfView = tables.GetCompareScreenModelFOV(RunGlobals::CurrentModelName)}
          .HalfHeight();
  return {middle.x - half * aspect, middle.y - half, 2 * half * aspect, 2 * half};
}

}  // namespace

void DuelStage::Show(float border, Node& frame, float seconds) {
  const bool isPortrait = PlayerLooks::GetLevelType() == MyGame::LevelType::Makeup;
  playerPodium->Frame({0, border, frame, isPortrait ? Face() : RoomFor(true), isPortrait}, seconds);
  botPodium->Frame({border, 1, frame, isPortrait ? Face() : RoomFor(false), isPortrait}, seconds);
}

// Around the one, and large enough for either.
Rect DuelStage::RoomFor(bool isPlayer) const {
  const Rect own = Of(isPlayer).Outline(), other = Of(!isPlayer).Outline();
  const float width = std::max(own.width, other.width), bottom = std::min(own.y, other.y);
  return {own.center().x - width / 2, bottom, width, std::max(own.top(), other.top()) - bottom};
}
