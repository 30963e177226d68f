#include "rewards/TimedGame.h"

#include <algorithm>
#include <cmath>

#include "base/Text.h"
#include "core/data/Strings.h"
#include "platform/Preferences.h"
#include "rewards/RewardSystem.h"
#include "state/LateSave.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"

namespace {

using Game = ZelqGameConstants;

constexpr int usualInterval = 600;
constexpr int64_t latestStamp = 253'402'300'799;  // the end of the year 9999

Date Epoch() { return Date({.year = 1970}); }
Date Now() { return RewardSystem::now(); }

class WheelGame final : public TimedGame {
 public:
  WheelGame()
      : TimedGame({"spin_wheel", Strings::SCENE_MINI_GAME_SPINWHEEL, "spin_wheel_unlock_interval",
                   "spinWheel_last_unlock", Game::DOUBLE_REWARD_MINIGAME_SPINWHEEL,
                   Game::PLAYAGAIN_MINIGAME_SPINWHEEL, Game::SKIP_TIMER_MINIGAME_SPINWHEEL}) {}

 private:
  State state() const override {
    return static_cast<State>(Game::SpinWheelProgression->spinWheelRewardState);
  }
  void SetState(State state) override {
    Game::SpinWheelProgression->spinWheelRewardState =
        static_cast<SpinWheelProgression::SpinWheelRewardState>(state);
  }
  bool& PlayAgainClicked() const override { return Game::SpinWheelProgression->PlayAgainClicked; }
  void OnAnotherGo() override { StoreWaitStart(Now().PlusSeconds(-1.0 - Interval())); }
};

// Its wait is stored a second time, to the tick and with two flags; another go leaves it running.
class CardGame final : public TimedGame {
 public:
  CardGame()
      : TimedGame({"scratch_card", Strings::SCENE_MINI_GAME_SCRATCHCARD, "scratch_unlock_interval",
                   "scratch_u_key", Game::DOUBLE_REWARD_MINIGAME_SCRATCHCARD,
                   Game::PLAYAGAIN_MINIGAME_SCRATCHCARD, Game::SKIP_TIMER_MINIGAME_SCRATCHCARD}) {}

 private:
  static constexpr std::string_view startTimeKey = "scratch_startTime";

  State state() const override {
    return static_cast<State>(Game::ScratchCardProgression->scratchCardRewardState);
  }
  void SetState(State state) override {
    Game::ScratchCardProgression->scratchCardRewardState =
        static_cast<ScratchCardProgression::ScratchCardRewardState>(state);
  }
  bool& PlayAgainClicked() const override { return Game::ScratchCardProgression->PlayAgainClicked; }
  Date WaitStart() const override {
    return Date::FromPacked(Preferences::Text(startTimeKey)).value_or(Epoch());
  }
  void StoreWaitStart(const Date& start) override {
    TimedGame::StoreWaitStart(start);
    Preferences::SetText(startTimeKey, start.Packed());
    StoreFlags(true);
  }
  void OnWaitClosed() override { StoreFlags(false); }
  static void StoreFlags(bool isWaiting) {
    Preferences::SetInt("Scratch_isTimerActive", isWaiting);
    Preferences::SetInt("iSscratchAvailableByTime", !isWaiting);
  }
};

}  // namespace

TimedGame& TimedGame::Wheel() {
  static WheelGame wheel;
  return wheel;
}

TimedGame& TimedGame::Card() {
  static CardGame card;
  return card;
}

int TimedGame::Interval() const { return Preferences::Int(names.intervalKey, usualInterval); }
void TimedGame::SetInterval(int seconds) const { Preferences::SetInt(names.intervalKey, seconds); }

Date TimedGame::GetUnlockedTime() const {
  const int64_t seconds = ParseWhole(Preferences::Text(names.stampKey)).value_or(0);
  return Epoch().PlusSeconds(seconds < 0 || seconds > latestStamp ? 0 : static_cast<double>(seconds));
}

void TimedGame::StoreWaitStart(const Date& start) {
  Preferences::SetText(names.stampKey, std::to_string(std::llround(start.SecondsSince(Epoch()))));
}

bool TimedGame::IsAvailable() const { return HasAnotherGo() || Interval() <= 0 || Now() >= WaitEnd(); }

void TimedGame::BringWaitToThePresent() {
  if (WaitStart() > Now()) StoreWaitStart(Now());
}

void TimedGame::Win(const Wallet::Amount& prize) {
  const auto beginWait = [&] {
    SetState(prize.amount > 0 ? State::X_1 : State::Next);
    StoreWaitStart(Now());
  };
  Wallet::Grant({prize}, beginWait, {.isSilent = true});
}

void TimedGame::Claim(const Wallet::Amount& bonus) {
  const auto goOn = [this] {
    if (state() == State::X_1) SetState(PlayAgainClicked() ? State::Next : State::Play_Again);
  };
  Wallet::Grant({bonus}, goOn, {.isSilent = true});
}

void TimedGame::LeaveUnclaimed() {
  if (state() == State::X_1) Save(State::Next);
}

void TimedGame::GrantAnotherGo() {
  PlayAgainClicked() = true;
  OnAnotherGo();
  Save(State::None);
}

void TimedGame::SkipWait() {
  StoreWaitStart(Epoch());
  OnWaitClosed();
  PlayAgainClicked() = false;
  Save(State::None);
}

void TimedGame::CloseWait() {
  // A go that a video has brought belongs to the wait before it, and stays until it is used.
  if (state() == State::None) return;
  OnWaitClosed();
  PlayAgainClicked() = false;
  Save(State::None);
}

void TimedGame::Save(State state) {
  SetState(state);
  ZelqPlayerState::Save(false);
  SaveWhenThereIsRoom();
}

int NextInTurn(std::string_view key, size_t count) {
  if (count == 0) return -1;
  const int64_t last = std::max(-1, Preferences::Int(key, -1));
  const auto next = static_cast<int>((last + 1) % static_cast<int64_t>(count));
  Preferences::SetInt(key, next);
  return next;
}
