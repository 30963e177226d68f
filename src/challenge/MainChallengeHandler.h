#pragma once

#include "challenge/SpecialChallengeSet.h"
#include "events/SetHandler.h"

namespace Zelq::SpecialChallenge {

using LevelData = SpecialEventLevelsData;

// Keeps the set of challenges.
class MainChallengeHandler final : public SetHandler {
 public:
  static Ref<MainChallengeHandler> instance;
  MainChallengeHandler();

  bool IsSpecialChallengeAvailable() const { return IsAvailable(); }
  const SpecialChallengeMeta* GetChallengeMetaFromSet(int index) const;
  SpecialChallengeProgression* GetChallengeProgression(int index) const;
  SpecialChallengeProgression* GetCurrentChallengeProgression() const {
    return GetChallengeProgression(selected());
  }
  SpecialChallengeProgression* GetFirstEventProgression() const { return GetChallengeProgression(0); }
  int GetUnlockLevel() const { return configSet.unlocksAfterLevel; }

  void ChallengeIdSelected(int index) { Select(index); }
  Request<Nothing> EnterChallenge() { return Enter(); }
  void CheckAndResetSpecialChallenge(bool resetProgression) { CheckAndReset(resetProgression); }

  // The chosen challenge's list is still to show the stars just won.
  bool CanShowSliderProgressionAnimation() const;
  void SetCanShowSliderProgressionAnimation(bool can) const;

  SetProgression& Progression() const override;
  // All levels are played, and any gift is unclaimed.
  bool IsRewardAvailableToCollect() const override;

 private:
  void OnCreate() override;
  SetReader Reader() const override;
  std::string LevelsObject(int eventId) const override;
  void ReportDownload(bool isCancelled, std::string_view state) const override;
  std::string SliderKey() const;
};

}  // namespace Zelq::SpecialChallenge
