#pragma once

#include <vector>

#include "base/Event.h"
#include "engine/Component.h"

enum class MiniGameID { spin_wheel, scratch_card, daily_reward, spot_the_difference, word_connect };

// Whether one game is ready again. Only the wheel and the card ever are.
struct MiniGameTimerDetails {
  MiniGameID gameID = MiniGameID::spin_wheel;
  bool isUnlocked = false;
  void CalculateTimer();
};

// Tells the mini-games button, second by second, which of its pages has something waiting; and takes the
// lengths of the waits from the remote configuration.
class MiniGameTimersUpdater final : public Component {
 public:
  static Ref<MiniGameTimersUpdater> instance;
  // Once the saved records are loaded; it lives for the rest of the run.
  static MiniGameTimersUpdater& Create();
  static Event<> triggerTimers;

  // In the order of the button's pages.
  std::vector<MiniGameTimerDetails> Timers{{MiniGameID::spin_wheel},
                                           {MiniGameID::scratch_card},
                                           {MiniGameID::daily_reward},
                                           {MiniGameID::spot_the_difference},
                                           {MiniGameID::word_connect}};
  bool IsMiniGameUnlocked(int miniGameID) const;

 protected:
  void OnCreate() override;
  void OnStart() override { Every(0, 1, &MiniGameTimersUpdater::Tick); }

 private:
  void UpdateRemoteValues();
  void Tick();
};
