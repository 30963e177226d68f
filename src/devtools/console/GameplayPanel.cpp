/*
 * Shows the stored switches of play and writes the tester's changes back. The panel keeps no copy
 * of them: a handler stores into Console, through Store except for the lock mode and the cloud
 * override, and ShowSwitches reads the stored values into the controls again. Init must fill the
 * drop-down before that. While the panel is enabled, a timer rewrites the current time, shown
 * beside the daily reward's unlocking time.
 */
#include <iterator>

#include "base/EnumNames.h"
#include "base/Text.h"
#include "core/services/ServerTimeManager.h"
#include "devtools/console/Console.h"
#include "devtools/console/PanelBase.h"
#include "engine/ComponentKind.h"
#include "engine/References.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"
#include "rewards/DailyRewardsManager.h"
#include "state/facades/ZelqGameConstants.h"

namespace ZelqPlugin::DevConsole {
namespace {

// Describe indexes this by the stored number of the lock mode, so the order must match LockMode.
// An entry starts with a colon and a line break because the mode's name goes in front of it.
constexpr const char* descriptions[] = {
    ":\nNormal level selection and gameplay.", ":\nAll level is unlocked for all Mode.",
    (":\n1. All level is unlocked for all Mode.\n2. Scored button enabled.\n3. Display items name.\n"
     "4. No timer in multiplayer")};

// Stores first, so that a listener that reads the setting when the event arrives finds the new
// value. The setting comes as const, so its type must allow assignment to a const object.
void Store(const auto& stored, std::string_view name, bool value) {
  stored = value;
  Console::DevConsoleEvents.Raise(name, value);
}

// The switches of play, and the clock that the daily reward goes by.
class GameplayPanel final : public PanelBase {
 public:
  Ref<Dropdown> lockMode;
  Ref<Text> description, unlockAfter, currentTime;
  Ref<Toggle> itemName, unlockAllMode, overrideCloudData, downloadBar, crKeyLevelSelect, crKeyLevelInfo,
      voteResultsDebug, ssMode, nextButtonOnRec, stdDropdown;

  void OnGameModeValueChanged(int value) {
    // Describe reads the mode back from Console, so the change has to come first.
    Console::ChangeLockMode(static_cast<LockMode>(value));
    Describe();
  }
  void OnToggleItemName(bool value) { Store(Console::SHOW_ITEM_NAME, "ShowItemName", value); }
  void OnToggleUnlockAllMode(bool value) { Store(Console::UNLOCK_ALL_MODE, "UnlockAllMode", value); }
  void OnToggleOverrideCloudData(bool value) { Console::OVERRIDE_CLOUD_DATA = value; }
  void OnToggleDownloadBar(bool value) { Store(Console::SHOW_DOWNLOAD_BAR, "ShowDownloadBar", value); }
  void OnToggleShowCRKeyLevelSelect(bool value) {
    Store(Console::SHOW_CR_KEY_LEVELSELECT, "ShowCRKeyLevelSelect", value);
  }
  void OnToggleShowCRKeyLevelInfo(bool value) {
    Store(Console::SHOW_CR_KEY_LEVELINFO, "ShowCRKeyLevelInfo", value);
  }
  void OnToggleShowVoteResultsDebug(bool value) {
    Store(Console::SHOW_VOTE_RESULT_DEBUG, "ShowVoteResultsDebug", value);
  }
  void OnToggleEnableSSModeDebug(bool value) { Store(Console::ENABLE_SS_MODE, "ENABLE_SS_MODE", value); }
  void OnToggleEnableNextButtonOnRec(bool value) {
    Store(Console::CanShow_Next_ButtonOnRec, "ENABLE_Next_ButtonOnRec", value);
  }
  void OnToggleShowSTDDropdown(bool value) { Store(Console::SHOW_STD_DROPDOWN, "ShowSTDDropdown", value); }

  FIELDS(lockMode, description, unlockAfter, currentTime, itemName, unlockAllMode, overrideCloudData,
         downloadBar, crKeyLevelSelect, crKeyLevelInfo, voteResultsDebug, ssMode, nextButtonOnRec,
         stdDropdown, OnGameModeValueChanged, OnToggleItemName, OnToggleUnlockAllMode,
         OnToggleOverrideCloudData, OnToggleDownloadBar, OnToggleShowCRKeyLevelSelect,
         OnToggleShowCRKeyLevelInfo, OnToggleShowVoteResultsDebug, OnToggleEnableSSModeDebug,
         OnToggleEnableNextButtonOnRec, OnToggleShowSTDDropdown)

  void Init() override {
    // The position in the drop-down is cast to the mode, so the options must follow the numbers of
    // LockMode. Nothing is cleared first: a second call would double them.
    for (const LockMode mode : {LockMode::Locked, LockMode::Unlocked, LockMode::UnlockedAll})
      lockMode->AddOption(std::string(NameOf(mode)));
    ShowSwitches();
  }
  void MainPanelDisable() override { ShowSwitches(); }

 protected:
  void OnEnable() override {
    if (const auto& rewards = Zelq::DailyRewards::DailyRewardsManager::Instance)
      unlockAfter->SetText("Unlock After => " + LocalTime(rewards->GetDailyRewardConfig().UnlocksAfter));
    Every(0.1f, 0.8f, &GameplayPanel::ShowTime);
  }
  // Timed calls go on while a panel is hidden, so without this a further showing would add another
  // timer.
  void OnDisable() override { CancelCalls(); }

 private:
  static std::string LocalTime(int64_t epoch) {
    return ZelqGameConstants::TimeHelper::PrintEpochToLocalTime(epoch);
  }
  void ShowTime() { currentTime->SetText("Current Time => " + LocalTime(ServerTimeManager::NOW())); }

  void ShowSwitches() {
    lockMode->SetValueQuietly(Console::GAMEPLAY_LOCK_MODE);
    itemName->SetOnQuietly(Console::SHOW_ITEM_NAME);
    unlockAllMode->SetOnQuietly(Console::UNLOCK_ALL_MODE);
    overrideCloudData->SetOnQuietly(Console::OVERRIDE_CLOUD_DATA);
    downloadBar->SetOnQuietly(Console::SHOW_DOWNLOAD_BAR);
    crKeyLevelSelect->SetOnQuietly(Console::SHOW_CR_KEY_LEVELSELECT);
    crKeyLevelInfo->SetOnQuietly(Console::SHOW_CR_KEY_LEVELINFO);
    voteResultsDebug->SetOnQuietly(Console::SHOW_VOTE_RESULT_DEBUG);
    ssMode->SetOnQuietly(Console::ENABLE_SS_MODE);
    nextButtonOnRec->SetOnQuietly(Console::CanShow_Next_ButtonOnRec);
    stdDropdown->SetOnQuietly(Console::SHOW_STD_DROPDOWN == 1);
    // Last, because it may switch itemName on, which the quiet copy above would undo if it came
    // later.
    Describe();
  }

  void Describe() {
    const int stored = Console::GAMEPLAY_LOCK_MODE;
    // A stored number outside the table, below 0 or above 2, leaves the old description standing.
    if (stored < 0 || stored >= std::ssize(descriptions)) return;
    const auto mode = static_cast<LockMode>(stored);
    description->SetText(ToUpper(NameOf(mode)) + descriptions[stored]);
    // The description of this mode promises item names. The quiet setter would move the toggle
    // without calling its handler, and nothing would be stored.
    if (mode == LockMode::UnlockedAll) itemName->SetOn(true);
  }
};

const ComponentType<GameplayPanel, PanelBase> type;

}  // namespace
}  // namespace ZelqPlugin::DevConsole
