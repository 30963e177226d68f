#pragma once

#include "events/screens/MilestoneBar.h"
#include "events/screens/SetViews.h"

// The head of an entry's list: its picture and name, the time that is left, its levels, its stars and gifts.
class SetProgressHandler : public Component {
 public:
  // What differs between the challenge and the two layouts of events.
  struct Manner {
    MilestoneBar::Form bar;
    bool hasCountdown;
    // Else the banner has her in it.
    bool showsModel;
    bool tellsStarsToNextGift;
    bool starsFly;
  };

  Ref<Node> bannerParts;
  Ref<Image> modelBg, tint;
  Ref<Text> titleText, timerText, totalStarsCollectedText;
  Ref<LevelGauge> gauge;
  Ref<MilestoneBar> milestones;
  Ref<Node> starImage, starCollectedPatch, eventDetails, eventCompletedDetails, replayLevelsPatch,
      promptMessage;
  FIELDS(bannerParts, modelBg, tint, titleText, timerText, totalStarsCollectedText, gauge, milestones,
         starImage, starCollectedPatch, eventDetails, eventCompletedDetails, replayLevelsPatch, promptMessage)

  virtual Manner manner() const = 0;

  // As it was before these stars were won.
  void Show(const SetHandler& set, int newStars);
  Routine animateTotalStars(int count, float seconds);
  // After a gift.
  void updateUI();

 protected:
  // All levels are played, or the mega gift is claimed.
  virtual void OnFinishedShown() const {}

 private:
  void ShowTitle();
  void ShowTime();
  void ShowCounter(const char* pattern, float stars);
  float StarsBefore(int newStars) const;

  const SetHandler* set_ = nullptr;
};
