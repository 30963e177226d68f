#pragma once

#include "events/SetHandler.h"
#include "events/SpecialEventSet.h"

// Keeps the set of special events.
class SpecialEventHandler final : public SetHandler {
 public:
  static Ref<SpecialEventHandler> instance;
  SpecialEventHandler();

  bool isSpecialEventAvailable() const { return IsAvailable(); }
  const SpecialEvent* getSpeciEventFromSet(int index) const;
  SpecialEventProgression* getEventProgression(int index) const;
  SpecialEventProgression* getCurrentEventProgression() const { return getEventProgression(selected()); }
  SpecialEventProgression* getFirstEventProgression() const { return getEventProgression(0); }
  const EventMilestoneRewards* getMegaReward() const { return Config().MegaReward(); }
  int getMegaRewardIndex() const { return Config().MegaRewardIndex(); }
  // -1 beyond the selected event's list.
  float getCoinMultiplerFromConfig(int levelNumber) const;

  Request<Nothing> EnterEvent() { return Enter(); }
  void checkAndResetSpecialEvents(bool resetProgression) { CheckAndReset(resetProgression); }

  static int getSpecialEventUnlockLevel();
  // 0 or less: the mode is open.
  static int UnlockLevelRemain();

  SetProgression& Progression() const override;
  // One that is reached and unclaimed.
  bool IsRewardAvailableToCollect() const override;

 private:
  void OnCreate() override;
  SetReader Reader() const override;
  std::string LevelsObject(int /*eventId*/) const override { return "SpecialEventLevelData"; }
  void ReportDownload(bool isCancelled, std::string_view state) const override;
};
