#include "events/screens/HowToPlay.h"

#include <utility>

#include "analytics/catalogue/SetEvents.h"
#include "engine/ComponentKind.h"
#include "events/screens/SetListManager.h"
#include "state/facades/ZelqGameConstants.h"
#include "ui/TextLocalization.h"

namespace Events = ZelqFireBaseEvents;

static const ComponentType<GrandPrizePanel, PopupPanel> prizeType;
static const ComponentType<HowToPlay, GrandPrizePanel> howType;

void GrandPrizePanel::ShowPopup() {
  grandPrize->Show(SetViews::RewardsOf(mega()));
  grandPrize->node().parent()->SetActive(mega() != nullptr);
}

void HowToPlay::PutAway(const char* button) {
  ReportTap(button);
  Leave(TellStory);
}

void HowToPlay::TellStory() {
  if (SetListManager* list = SetListManager::Open()) list->AutoOpenInfoPopup();
}

// ---- Of events

class SpecialEventHowToPlayHandler : public HowToPlay {
 public:
  explicit SpecialEventHowToPlayHandler(bool& isFirstTime = ZelqGameConstants::FTUESpecialEvent)
      : HowToPlay(GameMode::SpecialEvents), isFirstTime_(isFirstTime) {}

  void OnGotIt() override {
    ReportTap("got_it");
    Vanish();
    TellStory();
  }

 private:
  void ReportTap(const char* button) override {
    const bool isFirst = std::exchange(isFirstTime_, false);
    Events::LogHowToPlay(isFirst, GameAction::tap, button, Events::GetSpecialEventName(),
                         isFirst ? GameScreen::auto_ : GameScreen::levelselect);
  }

  bool& isFirstTime_;
};

// With the event's picture and its bar of stars.
class SpecialEventHowToPlayNewLayoutHandler final : public SpecialEventHowToPlayHandler {
 public:
  Ref<SetPoster> poster;
  Ref<Text> m_seText;
  Ref<MilestoneBar> milestones;
  FIELDS(poster, m_seText, milestones)

  SpecialEventHowToPlayNewLayoutHandler()
      : SpecialEventHowToPlayHandler(ZelqGameConstants::FTUESpecialEvent_New) {}

  void ShowPopup() override {
    HowToPlay::ShowPopup();
    const bool hasEvent = set() && set()->Current();
    poster->node().parent()->SetActive(hasEvent);
    milestones->node().parent()->SetActive(hasEvent);
    if (!hasEvent) return;
    poster->Show(*set(), set()->selected(), &EntryFace::bgInPopup, &EntryFace::modelInPopup);
    TextLocalization::GetText(set()->TitleKey(set()->selected()), m_seText.get());
    milestones->Show(*set(), MilestoneBar::Form::Thirds);
  }
};

static const ComponentType<SpecialEventHowToPlayHandler, HowToPlay> firstLayout;
static const ComponentType<SpecialEventHowToPlayNewLayoutHandler, HowToPlay> secondLayout;
