#pragma once

#include "events/SetHandler.h"
#include "rewards/screens/RewardCurrencyPrefabHandler.h"
#include "ui/popups/PopupPanel.h"

// A panel that shows what the chosen entry's mega gift holds.
class GrandPrizePanel : public PopupPanel {
 public:
  Ref<RewardCurrencyPrefabHandler> grandPrize;
  FIELDS(grandPrize)

  void ShowPopup() override;

 protected:
  explicit GrandPrizePanel(GameMode mode) : mode_(mode) {}
  // Null where the game hasn't started, as in the gallery.
  const SetHandler* set() const { return SetHandler::Of(mode_); }
  const EventMilestoneRewards* mega() const { return set() ? set()->Config().MegaReward() : nullptr; }

 private:
  GameMode mode_;
};

// How an event or a challenge is played. The entry's own story follows, if the player hasn't seen it.
class HowToPlay : public GrandPrizePanel {
 public:
  FIELDS(OnClose, OnGotIt)

  void OnClose() { PutAway("close"); }
  virtual void OnGotIt() { PutAway("got_it"); }

 protected:
  using GrandPrizePanel::GrandPrizePanel;
  virtual void ReportTap(const char* button) = 0;
  static void TellStory();

 private:
  void PutAway(const char* button);
};
