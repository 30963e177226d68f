#include "events/screens/SetHomeCard.h"

#include "analytics/catalogue/HomeEvents.h"
#include "analytics/catalogue/SetEvents.h"
#include "engine/ComponentKind.h"
#include "ui/TextLocalization.h"

static const ComponentType<SetHomeCard> cardType;
static const ComponentType<SetLoadingPopup> waitType;

// ---- The card

// When the next event is late, the others of the set can be played until it comes.
static bool AwaitsNext(const EntryProgression& first) {
  return !first.getRemainingTimeForNextEventStart().empty();
}

void SetHomeCard::OnStart() {
  HandleLayout();
  set().OnSetReady.Add(*this, &SetHomeCard::HandleLayout);
  set().OnSetGone.Add(*this, &SetHomeCard::HandleLayout);
  TextLocalization::LocalizationChanged.Add(*this, &SetHomeCard::ShowWords);
  Every(1, 1, &SetHomeCard::UpdateTimer);
}

void SetHomeCard::HandleLayout() {
  const EntryProgression* first = set().Progress(0);
  const bool runs = first && first->isCurrentEventRunning(), isOver = first && !runs;
  const bool awaitsNext = isOver && AwaitsNext(*first);
  standIn->SetActive(!first);
  poster->node().SetActive(first != nullptr);
  details->SetActive(runs);
  comingSoon->SetActive(awaitsNext);
  m_titleText->node().SetActive(!awaitsNext);
  mainBtn->SetEnabled(!awaitsNext);
  if (isOver) poster->Show(set(), 0, &EntryFace::next, nullptr);
  if (runs) {
    poster->Show(set(), 0, &EntryFace::homeTile);
    bannerTag->color = set().FrontPatchColor(0);
    const bool isLocked = SetViews::IsLocked(set());
    lockedIcon->SetActive(isLocked);
    playBtn->SetActive(!isLocked);
    if (!isLocked) set().Progression().unlockPopUpShown = true;
  }
  ShowWords();
  OnLaidOut();
}

void SetHomeCard::ShowWords() {
  if (!set().Progress(0)) return;
  m_actualTitleText->SetText(SetViews::TitleInCapitals(set(), 0));
  m_unlocksAtText->SetText(SetViews::LevelsToJoin(set()));
  UpdateTimer();
}

void SetHomeCard::UpdateTimer() {
  const EntryProgression* first = set().Progress(0);
  if (!first) return;
  const bool runs = first->isCurrentEventRunning(), awaitsNext = !runs && AwaitsNext(*first);
  if (runs != details->activeSelf() || awaitsNext != comingSoon->activeSelf()) return HandleLayout();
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
  screen->SetActive(false);
  if (!loading.done()) co_return SetHandler::Explain(loading);
  open();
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
