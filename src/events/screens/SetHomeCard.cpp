#include "events/screens/SetHomeCard.h"

#include "analytics/catalogue/HomeEvents.h"
#include "analytics/catalogue/SetEvents.h"
#include "engine/ComponentKind.h"
#include "ui/TextLocalization.h"

static const ComponentType<SetHomeCard> cardType;
static const ComponentType<SetLoadingPopup> waitType;

// ---- The card

static bool HasNextDate(const EntryProgression& over) {
  return !over.getRemainingTimeForNextEventStart().empty();
}

void SetHomeCard::OnStart() {
  HandleLayout();
  set().OnSetReady.Add(*this, &SetHomeCard::HandleLayout);
  set().OnSetGone.Add(*this, &SetHomeCard::HandleLayout);
  TextLocalization::LocalizationChanged.Add(*this, &SetHomeCard::ShowWords);
  Every(1, 1, &SetHomeCard::UpdateTimer);
}

void SetHomeCard::HandleLayout() {
  index_ = set().FirstThatRuns();
  const EntryProgression* first = set().Progress(index_);
  const bool runs = first && first->isCurrentEventRunning(), isOver = first && !runs;
  const bool hasDate = isOver && HasNextDate(*first);
  standIn->SetActive(!first);
  poster->node().SetActive(first != nullptr);
  details->SetActive(runs);
  comingSoon->SetActive(hasDate);
  m_titleText->node().SetActive(!isOver);
  mainBtn->SetEnabled(!isOver);
  if (isOver) poster->Show(set(), 0, &EntryFace::next, nullptr);
  if (runs) {
    poster->Show(set(), index_, &EntryFace::homeTile);
    bannerTag->color = set().FrontPatchColor(index_);
    const bool isLocked = SetViews::IsLocked(set());
    lockedIcon->SetActive(isLocked);
    playBtn->SetActive(!isLocked);
    if (!isLocked) set().Progression().unlockPopUpShown = true;
  }
  ShowWords();
  OnLaidOut();
}

void SetHomeCard::ShowWords() {
  if (!set().Progress(index_)) return;
  m_actualTitleText->SetText(SetViews::TitleInCapitals(set(), index_));
  m_unlocksAtText->SetText(SetViews::LevelsToJoin(set()));
  UpdateTimer();
}

void SetHomeCard::UpdateTimer() {
  const EntryProgression* first = set().Progress(index_);
  if (!first) return;
  const bool runs = first->isCurrentEventRunning(), hasDate = !runs && HasNextDate(*first);
  if (runs != details->activeSelf() || hasDate != comingSoon->activeSelf()) return HandleLayout();
  SetViews::ShowTime(*timerText, TimeLeft(*first));
  SetViews::ShowTime(*m_nextTimerText, first->getRemainingTimeForNextEventStart());
}

// ---- The wait

void SetLoadingPopup::Await(std::function<void()> open, bool isReported) {
  screen->SetActive(true);
  if (isReported) Report(GameAction::shown, "start");
  if (waiting_.ended()) waiting_ = Start(Wait(std::move(open), isReported));
}

Routine SetLoadingPopup::Wait(std::function<void()> open, bool isReported) {
  const Request<Nothing> loading = SetHandler::Of(gameMode)->LoadValuesForOffline();
  co_await loading;
  if (loading.done() && isReported && IsActive()) Report(GameAction::complete, "downloaded");
  loading.done() ? open() : SetHandler::Explain(loading);
  co_await NextFrame();  // until that has opened, home doesn't flash up
  screen->SetActive(false);
}

void SetLoadingPopup::ClosePopup() {
  screen->SetActive(false);
  Report(GameAction::tap, "downloading", "close");
}

void SetLoadingPopup::Report(GameAction action, const char* status, const char* button) const {
  const auto send = gameMode == GameMode::SpecialEvents ? ZelqFireBaseEvents::DownloadSEBundleEvent
                                                        : ZelqFireBaseEvents::DownloadFFOBundleEvent;
  send(action, status, button);
}
