/*
 * Answers yes or no questions about the player's purchases, the levels started and the features
 * that may show now. Purchases and levels are looked up in lists of the saved state. The features
 * depend on the current mode, its toggles, the open styling panel or the event being played.
 */
#include "state/facades/PlayerFlags.h"

#include <algorithm>

#include "base/Text.h"
#include "core/GameDatas.h"
#include "core/data/EventLayouts.h"
#include "core/helpers/BetterList.h"
#include "events/SetHandler.h"
#include "results/RewardTables.h"
#include "styling/StylingState.h"

bool PlayerFlags::IsIAPPurchased(std::string_view productID) {
  return std::ranges::find(*IAPPurchased, productID) != IAPPurchased->end();
}
void PlayerFlags::SetIAPPurchased(std::string_view productID) {
  BetterList::AddSafely(*IAPPurchased, std::string(productID));
}

// A reference to the saved list itself, so that SetLevelStarted changes the player's state and not
// a copy.
static std::vector<int>& LevelsStarted() {
  return ScriptableObjectHolder::instance.PlayerStateScriptObj.levelsStarted;
}
bool PlayerFlags::IsLevelStarted(int level) {
  return std::ranges::find(LevelsStarted(), level) != LevelsStarted().end();
}
void PlayerFlags::SetLevelStarted(int level) { BetterList::AddSafely(LevelsStarted(), level); }

// Only the number 1 switches something on.
static bool IsOnInThisMode(const Json& toggles) {
  const Json& toggle = toggles[NameOf(GameDatas::instance.GameMode)];
  // The type is checked before the number is read: true or the text "1" leaves the feature off.
  return toggle.IsNumber() && toggle.Number() == 1;
}

bool PlayerFlags::CanShowTimerForFreeRelevant() {
  return IsOnInThisMode(GameDatas::instance.DynamicFreeRelevantToggleData);
}

bool PlayerFlags::CanShowFreeCoinsFlow() { return !StylingState::Shows(StylingPanel::Preview); }

bool PlayerFlags::CanShowSurpriseGift() {
  using Surprises = Zelq::EndScreenSurpriseRewardManager;
  return Surprises::EndScreenSurpriseRewardCollectionData().GlobalToggleSurpriseReward &&
         Surprises::GetFlagForMode(GameDatas::instance.GameMode) == 1;
}

bool PlayerFlags::CanShowPlayAndEarnFlow() {
  // The toggle and the removed ads only matter while the preview panel shows, since otherwise the
  // line above has already said yes.
  if (CanShowFreeCoinsFlow()) return true;
  return RemoveAdsPurchased != 1 && IsOnInThisMode(GameDatas::instance.DynamicPlayAndEarnToggleData);
}

bool PlayerFlags::IsNewUIEventBundle(std::string_view levelsBundleName) {
  constexpr std::string_view prefix = "specialevent";
  if (!levelsBundleName.starts_with(prefix)) return false;
  // "specialevent12" leaves "12", and event 12 is then looked up. A rest that isn't a whole number
  // means no.
  const std::optional<int64_t> number = ParseWhole(levelsBundleName.substr(prefix.size()));
  return number && HasNewEventLayout(*number);
}

bool PlayerFlags::CanshowNewUIFlow() {
  const SetHandler* events = SetHandler::Of(GameMode::SpecialEvents);
  // There may be no handler for special events, so that is checked before its configuration is
  // read. The handler must also be the one being played: a new layout of an event that isn't
  // played doesn't count.
  return events && events == SetHandler::Played() && IsNewUIEventBundle(events->Config().levelsBundleName);
}
