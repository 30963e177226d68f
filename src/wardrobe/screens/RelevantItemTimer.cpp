#include "wardrobe/screens/RelevantItemTimer.h"

#include <algorithm>

#include "analytics/catalogue/ItemEvents.h"
#include "base/EnumNames.h"
#include "base/Format.h"
#include "engine/ComponentKind.h"
#include "rewards/RewardSystem.h"
#include "state/facades/RunGlobals.h"
#include "ui/TextLocalization.h"
#include "wardrobe/RelevantItemTimeHandler.h"

namespace {

const ComponentType<RelevantItemTimer> timerType;
const ComponentType<IngameRelevantFreeTimer> buttonType;

int64_t Now() { return RewardSystem::now().EpochMilliseconds() / 1000; }

std::string Written(int64_t seconds) {
  constexpr int64_t day = 24 * 60 * 60;
  if (seconds >= day) return Format("{0} {1}", seconds / day, TextLocalization::Get("daytext"));
  return Format("{0:D2}:{1:D2}", seconds / 60 % 60, seconds % 60);
}

}  // namespace

void RelevantItemTimer::SetTimer(int64_t endTime) {
  endTime_ = endTime;
  time->SetText(Written(shown_ = std::max<int64_t>(endTime - Now(), 0)));
}

void RelevantItemTimer::OnFrame() {
  if (!endTime_) return;
  const int64_t left = *endTime_ - Now();
  if (left >= 0 && left != shown_) time->SetText(Written(shown_ = left));
  if (left >= 0) return;
  ResetTimer();
  onTimerFiredEvent.Raise();
}

void IngameRelevantFreeTimer::InitButton(const Table& row) {
  row_ = &row;
  const auto end = RelevantItemTimeHandler::OfTheRun().GetRelevantItemTimer(row.m_label, row.GetCategory);
  m_deActiveState->SetActive(end.has_value());
  TextLocalization::GetText(end ? "restocking" : "btn_Start", m_buttonText.get());
  if (end) return countdown->SetTimer(*end);
  const int wait = RunGlobals::RelevantFreeItemUnlockTime;
  countdown->ResetTimer();
  countdown->time->SetText(Format("{0:D2}:{1:D2}", wait / 60, wait % 60));
}

void IngameRelevantFreeTimer::OnClickStartButton() {
  if (m_deActiveState->activeSelf()) return;
  ZelqFireBaseEvents::LogSufficientCurrencyDisplay(GameAction::tap, "ingame", "timer", "none",
                                                   "relevant_free", NameOf(row_->GetCategory), row_->m_label,
                                                   ButtonName::timer);
  RelevantItemTimeHandler::OfTheRun().AddRelevantItemTimer(
      row_->m_label, Now() + RunGlobals::RelevantFreeItemUnlockTime, row_->GetCategory);
  OnStarted.Raise();
}
