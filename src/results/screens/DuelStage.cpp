#include "results/screens/DuelStage.h"

#include <algorithm>

#include "engine/ComponentKind.h"
#include "state/facades/PlayerLooks.h"
#include "state/facades/RunGlobals.h"
#include "styling/CameraTables.h"

namespace {

const ComponentType<DuelStage> type;

Rect Face() {
  constexpr float aspect = 0.62f;
  const CameraTables& tables = CameraTables::OfTheGame();
  const Vec3 middle = tables.GetCompareScreenModelPose(RunGlobals::CurrentModelName);
  const float half = CameraPropertiesByCanvas{.localPosition = middle, .fieldOfView = tables.GetCompareScreenModelFOV(RunGlobals::CurrentModelName)}.HalfHeight();
  return {middle.x - half * aspect, middle.y - half, 2 * half * aspect, 2 * half};
}

}  // namespace

void DuelStage::Show(float border, Node& frame, float seconds) {
  const bool isPortrait = PlayerLooks::GetLevelType() == MyGame::LevelType::Makeup;
  const Rect subject = isPortrait ? Face() : BothFigures();
  playerPodium->Frame({0, border, frame, subject, isPortrait}, seconds);
  botPodium->Frame({border, 1, frame, subject, isPortrait}, seconds);
}

Rect DuelStage::BothFigures() const {
  const Rect a = playerPodium->Outline(), b = botPodium->Outline();
  const float left = std::min(a.x, b.x), bottom = std::min(a.y, b.y);
  return {left, bottom, std::max(a.right(), b.right()) - left, std::max(a.top(), b.top()) - bottom};
}
