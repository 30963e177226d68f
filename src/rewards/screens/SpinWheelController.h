#pragma once

#include <memory>
#include <vector>

#include "engine/References.h"
#include "engine/motion/AnimationCurve.h"
#include "engine/sound/AudioSource.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "rewards/wheel/RewardKit.h"

namespace Zelq::SpinWheel {

// One wedge of the wheel. Unturned it stands upright above the middle.
class Sector final : public Component {
 public:
  Color normalColor, selectedColor;
  Ref<Image> wedge, icon;
  Ref<Text> count;
  Ref<Node> container;
  FIELDS(normalColor, selectedColor, wedge, icon, count, container)

  void SetSize(float degrees);
  void Select();
  void Reset() { wedge->color = normalColor; }
};

// The wheel itself. A spin takes the next reward in turn, and ends with that one's sector under the pointer.
class SpinWheelController final : public Component, public Reward::IRewardFeature {
 public:
  int spinCount = 3;  // whole turns
  int speed = 216;    // degrees a second where the curve is 1
  AnimationCurve speedCurve;
  bool isClockwise = false;
  std::vector<Color> sectorColors;  // in turn
  Ref<Node> spinWheel, sectorParent, dividerPrefab, dividerParent, pointer;
  Ref<Sector> sectorPrefab;
  Ref<Button> spinButton;
  Ref<AudioSource> audioSource;
  std::string spinSFX, tickSFX, winSFX;
  FIELDS(spinCount, speed, speedCurve, isClockwise, sectorColors, spinWheel, sectorParent, dividerPrefab,
         dividerParent, pointer, sectorPrefab, spinButton, audioSource, spinSFX, tickSFX, winSFX, Collect)

  Event<> OnSpinStartedEvent;
  Event<const Reward::Data::RewardData&> OnRewardSelectedEvent;

  void Init(std::unique_ptr<Reward::Brain::IRewardBrain> brain) { rewardBrain_ = std::move(brain); }
  void CreateWheelWithData(const Reward::Data::RewardCollectionSO& collection,
                           const Item::Data::ItemConfigSO& itemConfig);
  float GetDegreesToSpin(int index) const;
  SpritePointer GetRewardIcon() const { return sectors_[rewardIndex_]->icon->picture; }

  std::string_view FeatureName() const override { return "SpinWheel"; }
  void Lock() override { spinEnabled_ = false; }
  void Unlock() override;
  void Collect() override;

 protected:
  void OnCreate() override { spinButton->tap.Add(*this, &SpinWheelController::Collect); }

 private:
  float SectorAngle() const { return 360.f / static_cast<float>(rewards_.size()); }
  Routine Spin();
  void Tick();
  void Reset();

  std::unique_ptr<Reward::Brain::IRewardBrain> rewardBrain_ =
      std::make_unique<Reward::Brain::RewardBrainWeighted>();
  std::vector<Reward::Data::RewardData> rewards_;
  std::vector<Ref<Sector>> sectors_;
  int rewardIndex_ = -1;
  bool spinEnabled_ = false;
};

}  // namespace Zelq::SpinWheel
