#include "rewards/screens/TimedGameStatus.h"

#include "ads/ZelqAdHelper.h"
#include "analytics/catalogue/RewardEvents.h"
#include "core/helpers/EventBroker.h"
#include "engine/ComponentKind.h"

namespace {
const ComponentType<MiniGameTimeManager> type;
const ComponentType<SpinWheelStatusHandler, MiniGameTimeManager> wheelType;
const ComponentType<ScratchCardStatusManager, MiniGameTimeManager> cardType;
const ComponentType<SpinWheelUIHandler> widgetType;
}  // namespace

void MiniGameTimeManager::OnFrame() {
  const bool isWaiting = !game().IsAvailable();
  if (isWaiting != timerUpdated_ || (isWaiting && game().WaitEnd() != shownEnd_)) UpdateUI();
}

void MiniGameTimeManager::UpdateUI() {
  timerUpdated_ = !game().IsAvailable();
  shownEnd_ = game().WaitEnd();
  SetVisibility(timerUpdated_);
  if (timerUpdated_)
    timer->SetTimer(shownEnd_);
  else
    OnTimerFired();
  onTimerUpdateUI.Raise(timerUpdated_);
}

void MiniGameTimeManager::OnClickSkipTimer() {
  ZelqFireBaseEvents::LogFreeRewardList(GameAction::tap, game().names.game,
                                        WordFor(ButtonName::play_again_timer_reset_video));
  ZelqAdHelper::ShowRewardedVideo(*this, game().names.skipPlacement, [this] { DeductTimer(); });
}

void MiniGameTimeManager::DeductTimer() {
  game().SkipWait();
  UpdateUI();
  ReportUnlockedByVideo(game(), game().names.skipPlacement);
}

void SpinWheelStatusHandler::OnTimerFired() {
  MiniGameTimeManager::OnTimerFired();
  Zelq::Events::EventBroker::RaiseEvent(Unlocked);
}

void SpinWheelUIHandler::OnCreate() {
  statusHandler->onTimerUpdateUI.Add(*this, [this](bool isWaiting) {
    if (tapPointer) tapPointer->SetActive(!isWaiting);
  });
}

void ReportUnlockedByVideo(const TimedGame& game, std::string_view placement, const Wallet::Amount& prize) {
  using enum MyGame::CurrencyType;
  const auto of = [&](MyGame::CurrencyType currency) {
    return prize.currency == currency ? prize.amount : 0;
  };
  for (const bool isAttempt : {true, false})
    ZelqFireBaseEvents::LogUnlockItemMiniGame(game.names.game, placement, isAttempt, of(Coin), of(Diamond),
                                              of(Ticket));
}
