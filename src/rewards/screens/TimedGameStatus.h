#pragma once

#include "base/Event.h"
#include "engine/Component.h"
#include "engine/References.h"
#include "rewards/TimedGame.h"
#include "ui/widgets/Timer.h"

// Shows how long a timed game has to be waited for, and lets a video end that. It follows the game by itself,
// wherever that is played; its node stays active, and holds the template "WaitStrip".
class MiniGameTimeManager : public Component {
 public:
  Ref<Node> statusPanel, timerPanel;
  Ref<Timer> timer;
  FIELDS(statusPanel, timerPanel, timer, OnClickSkipTimer)

  // True: a countdown runs; false: the game can be played. Raised at the start and with each change.
  Event<bool> onTimerUpdateUI;

  virtual TimedGame& game() const = 0;
  void UpdateUI();
  void SetVisibility(bool status) { statusPanel->SetActive(status); }
  void SetTimerVisibility(bool status) { timerPanel->SetActive(status); }
  void OnClickSkipTimer();

 protected:
  void OnStart() override { UpdateUI(); }
  void OnFrame() override;
  virtual void OnTimerFired() { game().CloseWait(); }

 private:
  void DeductTimer();

  bool timerUpdated_ = false;
  Date shownEnd_;
};

class SpinWheelStatusHandler final : public MiniGameTimeManager {
 public:
  // Told through the event broker.
  static constexpr std::string_view Unlocked = "SpinWheel_Unlocked", Rewarded = "SpinWheel_Rewarded";
  TimedGame& game() const override { return TimedGame::Wheel(); }

 protected:
  void OnTimerFired() override;
};

class ScratchCardStatusManager final : public MiniGameTimeManager {
 public:
  TimedGame& game() const override { return TimedGame::Card(); }
};

// For any screen that wants to point at the wheel while it can be spun.
class SpinWheelUIHandler final : public Component {
 public:
  Ref<SpinWheelStatusHandler> statusHandler;
  Maybe<Node> tapPointer;
  FIELDS(statusHandler, tapPointer)

 protected:
  void OnCreate() override;
};

// Reports that a video has brought this, or another go.
void ReportUnlockedByVideo(const TimedGame& game, std::string_view placement,
                           const Wallet::Amount& prize = {});
