#pragma once

#include <map>

#include "analytics/Vocabulary.h"
#include "events/screens/MilestoneBar.h"
#include "rewards/screens/GiftReveal.h"

// The window in which a gift of an event or a challenge is opened, plain or doubled by a video. It is paid at
// the tap, once; the box and the flying money only show that.
class MilestoneGift : public GiftReveal {
 public:
  struct Rules {
    GameMode mode;
    // The window pays when the box has burst, and the video pays again.
    bool opensItself = false;
    // The window can't be closed until a moment after the box has burst.
    bool waitsForTheBox = false;
    ButtonName next = ButtonName::mega_mile_next;
  };

  Ref<Node> window, close, doubleRewardButton, m_claimButton, m_nextButton;
  Ref<Text> message;
  Ref<MilestoneBar> milestones;
  Ref<RewardCurrencyPrefabHandler> m_doubleItPanel;
  FIELDS(window, close, doubleRewardButton, m_claimButton, m_nextButton, message, milestones, m_doubleItPanel,
         OnClickClaim, OnClick2XClaim, OnClickNext, OnClickCloseButton)

  // Ends when it has been put away. `newStars` have just led to it.
  Routine Present(int index, int newStars);
  bool IsActive() const { return popup->node().activeSelf(); }

  void OnClickClaim();
  void OnClick2XClaim();
  void OnClickNext();
  // The back key too.
  void OnClickCloseButton();

 protected:
  explicit MilestoneGift(const Rules& rules) : rules_(rules) {}

  virtual std::string GetPlacementName() const = 0;
  virtual std::string GetPrizeName() const { return {}; }
  virtual bool PaysWhenClosed() const { return true; }
  // Notes for later reports how it was left.
  virtual void OnPutAway() const {}

  const SetHandler& set() const { return *SetHandler::Of(rules_.mode); }
  const EventMilestoneRewards& gift() const { return gift_; }
  // "super_prize_next", or how else the mega gift was left.
  const char* MegaExit() const;
  bool isDubleItused = false, NextTapped = false;

 private:
  void ShowGift(int newStars);
  void ShowChoices(bool claim, bool video, bool next);
  void AllowClosing(bool allowed);
  void closeAvailable() { AllowClosing(true); }
  void ActualClaim();
  void Open(int times, int credited);
  void adsCallback(int index, const EventMilestoneRewards& doubled);
  int Pay(int index, const EventMilestoneRewards& reward, int times);
  void Report(GameAction action, std::string_view button, int times = 1) const;

  const Rules rules_;
  int index_ = 0;
  // Not by "Next". The gift that follows has its close button only once it is open.
  bool wasClosed_ = false;
  EventMilestoneRewards gift_;
  // By the gifts' indexes: how many times over this window has paid them.
  std::map<int, int> timesPaid_;
};
