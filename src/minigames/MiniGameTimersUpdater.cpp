#include "minigames/MiniGameTimersUpdater.h"

#include "core/helpers/OnlyOne.h"
#include "core/services/RemoteConfigManager.h"
#include "rewards/TimedGame.h"

Ref<MiniGameTimersUpdater> MiniGameTimersUpdater::instance;
Event<> MiniGameTimersUpdater::triggerTimers;

void MiniGameTimerDetails::CalculateTimer() {
  isUnlocked = (gameID == MiniGameID::spin_wheel && TimedGame::Wheel().IsAvailable()) ||
               (gameID == MiniGameID::scratch_card && TimedGame::Card().IsAvailable());
}

MiniGameTimersUpdater& MiniGameTimersUpdater::Create() {
  return TheOnlyOne(instance, "MiniGameTimersUpdater");
}

void MiniGameTimersUpdater::OnCreate() {
  RemoteConfigManager::WhenLoaded(*this, &MiniGameTimersUpdater::UpdateRemoteValues);
}

void MiniGameTimersUpdater::UpdateRemoteValues() {
  for (const TimedGame* game : {&TimedGame::Wheel(), &TimedGame::Card()})
    game->SetInterval(RemoteConfigManager::FetchInt(game->names.intervalKey, game->Interval()));
}

void MiniGameTimersUpdater::Tick() {
  for (MiniGameTimerDetails& timer : Timers) timer.CalculateTimer();
  triggerTimers.Raise();
}

bool MiniGameTimersUpdater::IsMiniGameUnlocked(int miniGameID) const {
  return miniGameID >= 0 && miniGameID < std::ssize(Timers) && Timers[miniGameID].isUnlocked;
}
