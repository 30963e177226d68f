#include "state/facades/TunedValues.h"

#include <algorithm>

#include "base/Saturate.h"
#include "base/Text.h"
#include "core/data/ByMode.h"
#include "state/facades/PlayCounters.h"
#include "state/facades/RunGlobals.h"
#include "state/facades/Values.h"
#include "state/facades/ZelqPlayerState.h"

namespace {

GameDataScriptObj& Record() { return ScriptableObjectHolder::instance.GameDataScriptObj; }

bool IsMakeupLevel() { return ZelqPlayerState::GetLevelType() == MyGame::LevelType::Makeup; }

std::vector<std::string> Entries(std::string_view list) {
  return list.empty() ? std::vector<std::string>() : Split(list, ",");
}

std::string_view CodeOf(GameMode mode) {
  constexpr std::string_view codes[] = {"SP", "MP", "SS", "SE", "VT", "SC"};
  const auto index = static_cast<size_t>(mode);
  return index < std::size(codes) ? codes[index] : std::string_view();
}

}  // namespace

bool TunedValues::CanShowScoreInDecimal() { return Record().CanShowScoreInDecimal == 1; }

std::string& TunedValues::MandatoryItem() {
  return IsMakeupLevel() ? Record().MandatoryItemsForMakeup : Record().MandatoryItems;
}
std::string& TunedValues::SuperStarMandatoryItem() {
  return IsMakeupLevel() ? Record().MandatoryItemsForMakeup : Record().SuperStarMandatoryItem;
}
std::vector<std::string> TunedValues::GetMandatoryItems(GameMode mode) {
  return Entries(mode == GameMode::SuperstarStudio ? SuperStarMandatoryItem() : MandatoryItem());
}

int TunedValues::HandleOutfitUnlockByViedo(GameMode mode) {
  return ByMode<int>{ShowWatchVideoSD, ShowWatchVideoMP, ShowWatchVideoSSS,
                     ShowWatchVideoSE, ShowWatchVideoSD, ShowWatchVideoSC}[mode];
}

bool TunedValues::CanShowHotPerfectInGameMode(GameMode mode) {
  const std::string_view code = CodeOf(mode);
  const auto isThisMode = [&](const std::string& entry) { return !code.empty() && Trim(entry) == code; };
  return std::ranges::any_of(Entries(*ModeToShowHotPerfect), isThisMode);
}

std::vector<std::string> TunedValues::MainmenuPosition() { return Entries(RunGlobals::m_MainMenuSeqList); }

int TunedValues::GetMainMenuIndex(std::string_view searchValue, bool useContains) {
  const std::vector<std::string> order = MainmenuPosition();
  const auto found = std::ranges::find_if(order, [&](const std::string& entry) {
    return entry == searchValue || (useContains && Contains(entry, searchValue));
  });
  return found == order.end() ? 0 : static_cast<int>(found - order.begin());
}

std::vector<std::string> TunedValues::GetAllChildMenuName(std::string_view searchValue) {
  std::vector<std::string> names;
  for (const std::string& entry : MainmenuPosition()) {
    if (Contains(entry, searchValue)) names.push_back(Replace(entry, searchValue, ""));
  }
  return names;
}

const std::vector<int>& TunedValues::GetRewardDoubleSequence() {
  // Later changes wait for the next run, so that a player's sequence doesn't jump.
  static std::vector<int> sequence;
  if (sequence.empty()) sequence = Values::WholeNumbers(*RewardDoubleSequence);
  return sequence;
}
std::vector<std::string> TunedValues::AlsoPlaySeq() { return Entries(RunGlobals::m_alsoPlaySeqList); }
std::vector<std::string> TunedValues::RVIntSeq() { return Entries(RunGlobals::m_RVIntSeqList); }

int TunedValues::SkipCounter() {
  return SaturatedDifference<int>(RunGlobals::DefaultFreeSkipCounter, PlayCounters::SkipLevelCounterWC);
}

int TunedValues::ToggleIngamePackOrder(MyGame::CurrencyType type) {
  return type == MyGame::CurrencyType::Diamond ? RunGlobals::ToggleIngameDiamondpackOrder
                                               : RunGlobals::ToggleIngameCoinpackOrder;
}

void TunedValues::ResetAllClickedOnValue(bool value) {
  for (bool* clicked : {&RunGlobals::clickedOnStyleEvent, &RunGlobals::clickedOnStyleDiary,
                        &RunGlobals::clickedOnSpecialEvent, &RunGlobals::clickedOnSuperStarStudio,
                        &RunGlobals::clickedOnSpecialChallenge, &RunGlobals::clickedOnVoting})
    *clicked = value;
}
