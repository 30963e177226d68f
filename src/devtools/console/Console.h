#pragma once

#include <string_view>

#include "base/Event.h"
#include "state/facades/Preference.h"

namespace ZelqPlugin::DevConsole {

enum class LockMode { Locked, Unlocked, UnlockedAll };

// A switch that is on until it is turned off: it keeps 0 for on.
class OnByDefault {
 public:
  constexpr explicit OnByDefault(const char* key) : stored_(key) {}
  operator bool() const { return stored_ == 0; }
  const OnByDefault& operator=(bool isOn) const { return stored_ = isOn ? 0 : 1, *this; }

 private:
  Preference<int> stored_;
};

// The switches of the developer console. Only the floating button's and the level list's are read outside it;
// the others are kept and shown, whatever their labels promise.
class Console {
 public:
  // The run was started with the setting "dev.console". Nothing else brings the console into being.
  static bool IsWanted();

  static constexpr Preference<bool> SHOW_DAILY_REWARDS{"SHOW_DAILY_REWARDS_12345"},
      WORLD_CLOCK_OFF{"IS_WORLD_CLOCK_OFF_12345"}, SHOW_ITEM_NAME{"SHOW_ITEM_NAME_12345"},
      UNLOCK_ALL_MODE{"UNLOCK_ALL_MODE_12345"}, OVERRIDE_CLOUD_DATA{"OVERRIDE_CLOUD_DATA_12345"},
      TEST_ADS_IDS{"isliveadsturnedoff"}, SHOW_DOWNLOAD_BAR{"SHOW_DOWNLOAD_BAR_12345"},
      SHOW_OPEN_DEV_CONSOLE_BUTTON{"SHOW_OPEN_DEV_CONSOLE_BUTTON_12345"},
      SHOW_CR_KEY_LEVELSELECT{"SHOW_CR_KEY_LEVELSELECT_KEY_12345"},
      SHOW_CR_KEY_LEVELINFO{"SHOW_CR_KEY_LEVELINFO_KEY_12345"},
      SHOW_VOTE_RESULT_DEBUG{"SHOW_VOTE_RESULT_DEBUY_KEY_12345"}, SHOW_FPS{"SHOW_FPS_12345"},
      ENABLE_SS_MODE{"ENABLE_SS_MODE_KEY_12345"},
      CanShow_Next_ButtonOnRec{"ENABLE_Next_ButtonOnRecKey_12345"};
  static constexpr Preference<int> GAMEPLAY_LOCK_MODE{"GAMEPLAY_LOCK_MODE_12345"},
      SHOW_STD_DROPDOWN{"SHOW_STD_DROPDOWN_12345"};
  static constexpr OnByDefault VOTING_SERVER_LINK_USE_DEV{"VOTING_SERVER_LINK_12345"},
      SHOW_LOGS_MSG{"SHOW_LOG_MSG_12345"};
  // For this run only.
  static inline bool ShowRewardInterstitialOnly = false;

  // Only while the console runs.
  static void ChangeLockMode(LockMode mode);
  // Spot the difference lets any level be chosen. What an earlier run has stored needs the console to count.
  static bool ShowsLevelList();

  // A panel has stored the switch of this name.
  static inline Event<std::string_view, bool> DevConsoleEvents;
};

}  // namespace ZelqPlugin::DevConsole
