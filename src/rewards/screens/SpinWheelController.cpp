#include "rewards/screens/SpinWheelController.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "base/Clock.h"
#include "base/Log.h"
#include "base/Text.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/Tween.h"

namespace Zelq::SpinWheel {

namespace {

const ComponentType<Sector> sectorType;
const ComponentType<SpinWheelController> type;

constexpr float roomyAngle = 45;  // narrower sectors show their rewards smaller
constexpr float slowest = 0.02f;  // whatever the curve says, the wheel arrives
constexpr float pointerKick = 22;

Node& TurnedCopy(const Node& original, Node& parent, float degrees) {
  Node& copy = original.Clone(parent);
  copy.SetAngles({0, 0, degrees});
  copy.SetActive(true);
  return copy;
}

}  // namespace

void Sector::SetSize(float degrees) {
  wedge->fill = degrees / 360;
  wedge->fillStart = 90 + degrees / 2;
  container->SetScale(std::min(1.f, degrees / roomyAngle));
}

void Sector::Select() {
  wedge->color = selectedColor;
  PunchScale(*container, container->scale() * 0.25f, 0.6f, 5);
}

void SpinWheelController::CreateWheelWithData(const Reward::Data::RewardCollectionSO& collection,
                                              const Item::Data::ItemConfigSO& itemConfig) {
  sectorParent->DestroyChildren();
  dividerParent->DestroyChildren();
  sectors_.clear();
  rewards_ = collection.rewards;
  rewardIndex_ = -1;
  for (const Reward::Data::RewardData& reward : rewards_) {
    const size_t index = sectors_.size();
    const float direction = -static_cast<float>(index) * SectorAngle();
    Sector& sector = *TurnedCopy(sectorPrefab->node(), *sectorParent, direction).Get<Sector>();
    if (!sectorColors.empty()) sector.normalColor = sectorColors[index % sectorColors.size()];
    sector.Reset();
    sector.SetSize(SectorAngle());
    sector.icon->SetPicture(Resources::Sprite(itemConfig.GetIcon(reward.itemId, reward.iconId)));
    sector.count->SetText(ToText(reward.count));
    sectors_.emplace_back(sector);
    TurnedCopy(*dividerPrefab, *dividerParent, direction + SectorAngle() / 2);
  }
}

float SpinWheelController::GetDegreesToSpin(int index) const {
  const int sectors = isClockwise ? static_cast<int>(rewards_.size()) - index : index;
  const float beyond = static_cast<float>(sectors) * SectorAngle();
  return static_cast<float>(spinCount) * 360 + (beyond >= 180 ? beyond - 360 : beyond);
}

void SpinWheelController::Unlock() {
  if (std::exchange(spinEnabled_, true)) return;
  Reset();
}

void SpinWheelController::Reset() {
  if (rewardIndex_ < 0) return;
  sectors_[rewardIndex_]->Reset();
  spinWheel->SetAngles({0, 0, std::remainder(spinWheel->angles().z, 360.f)});
  RotateZ(*spinWheel, 0, 0.6f, Ease::InOutSine);
}

void SpinWheelController::Collect() {
  if (!spinEnabled_) return;
  audioSource->PlayOnce(spinSFX);
  rewardIndex_ = rewardBrain_->ChooseReward(rewards_);
  if (rewardIndex_ < 0) return LogWarning("No rewards available to choose.");
  Lock();
  OnSpinStartedEvent.Raise();
  Start(Spin());
}

Routine SpinWheelController::Spin() {
  Tweens::StopOf(*spinWheel);
  const float target = GetDegreesToSpin(rewardIndex_);
  const auto dividersPassed = [this](float degrees) { return std::lround(degrees / SectorAngle()); };
  for (float turned = 0; turned < target;) {
    const float pace = std::max(slowest, speedCurve.At(turned / target)) * static_cast<float>(speed);
    const float before = std::exchange(turned, std::min(target, turned + pace * Clock::UnscaledDeltaTime()));
    spinWheel->SetAngles({0, 0, isClockwise ? -turned : turned});
    if (dividersPassed(turned) != dividersPassed(before)) Tick();
    co_await NextFrame();
  }
  sectors_[rewardIndex_]->Select();
  audioSource->PlayOnce(winSFX);
  OnRewardSelectedEvent.Raise(rewards_[rewardIndex_]);
}

// The divider takes the pointer's tip along, and it springs back.
void SpinWheelController::Tick() {
  audioSource->PlayOnce(tickSFX);
  Tweens::StopOf(*pointer);
  pointer->SetAngles({0, 0, isClockwise ? pointerKick : -pointerKick});
  RotateZ(*pointer, 0, 0.22f, Ease::OutBack);
}

}  // namespace Zelq::SpinWheel
