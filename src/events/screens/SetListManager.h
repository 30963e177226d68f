#pragma once

#include "events/screens/MilestoneGift.h"
#include "events/screens/SetListPanels.h"
#include "events/screens/SetProgressHandler.h"
#include "events/screens/StarFlight.h"
#include "levels/screens/OEventsListsManager.h"

// The levels of the chosen event or challenge. Coming back from one is the payoff: the list stands on it, its
// stars fly into the box, and then the list glides on, while the gifts open that are due.
class SetListManager : public OEventsListsManager {
 public:
  // Null while another screen is open.
  static SetListManager* Open() { return dynamic_cast<SetListManager*>(instance.get()); }

  Ref<SetProgressHandler> progress;
  Ref<StarFlight> starAnim;
  Ref<MilestoneGift> milestonePopup, megaPopup;
  Ref<MegaRewardInfoPopup> megaRewardInfoPopup;
  Ref<SpecialEventInfo> infoPanel;
  Ref<Node> eventInfoBtn;
  FIELDS(progress, starAnim, milestonePopup, megaPopup, megaRewardInfoPopup, infoPanel, eventInfoBtn,
         openInfoPopup, OnClickInfoButton, OnClickPlayMoreSpecialEvents)

  // Unless this entry's has been seen.
  void AutoOpenInfoPopup();

  // ---- Its controls
  // How to play.
  virtual void openInfoPopup() = 0;
  void OnClickInfoButton() { infoPanel->OnEnablePanel(set(), false); }
  virtual void OnClickPlayMoreSpecialEvents() = 0;

 protected:
  void OnStart() override;

  SetHandler& set() const { return *SetHandler::Of(gameMode); }
  void GoToSelection();

  // ---- Where the twins differ
  virtual bool StandsOnPlayedLevel(int newStars) const = 0;
  virtual void OnGiftTap(int starsRequired) = 0;
  // Of several ordinary gifts that are due, the others wait for the next visit.
  virtual bool HandsOutOneAtAVisit() const = 0;
  // No gift is due any more, and the last one was an ordinary one; or the mega gift has been put away.
  virtual void AfterGifts() {}
  virtual void AfterMegaGift() = 0;
  virtual void LeaveByBackKey() = 0;

 private:
  int OpeningPosition() override;
  int RowsAtTheEnd() const override;
  void HandleBackButton() override;
  bool IsCovered() const;

  Routine Welcome();
  Routine AddStars();
  Routine checkMilestonesAndClaim();
  std::optional<int> NextGift(bool hasHadOne) const;
  Routine Scroll();

  int newStars_ = 0;
};
