/*
 * Reports on special events and special challenges, the two kinds of level sets: unlocking,
 * downloading, choosing one, its list of levels, its gifts and its packs for sale. The functions
 * join the caller's arguments with shared details and with those built by the helpers at the top,
 * then call Send; the first taps go through GAHelper instead. Events and challenges have parallel
 * functions that differ mainly in their keys, spl_event_name against ffo_event_name, and in how
 * they find their source. The mode, the last played level, the session count and several sources
 * are read from global state during the call, so that state must be set before reporting.
 */
#include "analytics/catalogue/SetEvents.h"

#include "analytics/FirstTime.h"
#include "analytics/GAHelper.h"
#include "base/EnumNames.h"
#include "base/Text.h"
#include "challenge/SpecialChallengeProgression.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "events/SetHandler.h"
#include "levels/Mode.h"
#include "state/facades/ZelqGameConstants.h"
#include "ui/TextLocalization.h"

using Game = ZelqGameConstants;
using namespace ZelqFireBaseEvents;

namespace {

bool IsPlaying(GameMode mode) { return GameDatas::instance.GameMode == mode; }

// The carousel has only events, so the reports of challenges don't ask it.
Detail RecommendedOr(std::string_view source) {
  // A recommendation outranks the source given by the caller for as long as RecommendationSource
  // isn't none; it is read here and not reset. Each branch builds its own Detail because a text
  // and a GameScreen have no common type for the conditional.
  return RecommendationSource == GameScreen::none ? Detail("source", source)
                                                  : Detail("source", RecommendationSource);
}

Detail Sessions() { return {"count_session", *Game::SessionCount}; }
Detail LastPlayedLevel() { return {"level", ToText(Game::GetLastPlayedData->level)}; }
Detail LastPlayed() {
  // Mode and level come from the same record, so they belong together even when another mode has
  // been entered since.
  return All({{"content_name", NameOf(Game::GetLastPlayedData->gameMode)}, LastPlayedLevel()});
}

Detail ShownOrTapped(std::string_view buttonName) {
  // The button name decides the action: empty means the screen has merely been shown, anything
  // else is a tap. A caller that leaves the name out therefore turns a tap into a showing.
  return All({{"action", buttonName.empty() ? "shown" : "tap"}, IfAny("button_name", buttonName)});
}

// Name of the set's entry at an index, taken in English so that reports don't vary with the
// player's language. `chosen` gives the name when the mode has no handler or the index no entry; a
// wrong index thus yields the chosen entry's name and not an empty one.
std::string NameInSet(GameMode mode, int index, std::string (*chosen)()) {
  const SetHandler* set = SetHandler::Of(mode);
  return set && set->Entry(index) ? TextLocalization::GetTextInEnglish(set->TitleKey(index)) : chosen();
}

// How far the player has come in the mode being played. Only the list of challenges knows of challenges.
Detail WayBack(bool isButton, bool knowsChallenges) {
  // Without `knowsChallenges` a special challenge is treated like an online mode: its level comes
  // from FBOnlinePlayedLevelCount and its suffix is "_mp". With it, the count comes from the mode
  // itself and the suffix is "_ffo".
  const bool isInSet =
      IsPlaying(GameMode::SpecialEvents) || (knowsChallenges && IsPlaying(GameMode::SpecialChallenge));
  const bool isSingle = IsPlaying(GameMode::SinglePlayer);
  const int played = isInSet || isSingle ? Mode::Played().LevelsPlayed() : *Game::FBOnlinePlayedLevelCount;
  // The order matters: the last two cases are reached only inside a set, so what isn't a special
  // event there must be a challenge.
  const char* suffix = isSingle                             ? "_sp"
                       : !isInSet                           ? "_mp"
                       : IsPlaying(GameMode::SpecialEvents) ? "_se"
                                                            : "_ffo";
  // With 14 levels played in single player, the device's own back button gives level "14" and
  // "device_back_button_sp".
  return All({{"level", ToText(played)},
              {"button_name", std::string(isButton ? "back_button" : "device_back_button") + suffix}});
}

Detail Download(GameAction action, std::string_view contentState, std::string_view bundleId) {
  return All({ThemeTag,
              {"action", action},
              {"bundle_id", bundleId},
              {"content_download", contentState},
              Sessions()});
}

Detail Gift(GameAction action, std::string_view buttonName, int coins, int diamonds,
            std::string_view prizeName) {
  // Shared by the gifts of events and of challenges, so both take their source from
  // SE_RewardSource, which has to be set before the report.
  return All({ThemeTag,
              {"action", action},
              IfAny("button_name", buttonName),
              IfAny("reward_type", prizeName),
              Currencies(coins, diamonds, 0),
              {"source", SE_RewardSource}});
}

// Product, name and price of a single pack. The type is left to the caller, since only the popup
// for events sends one.
Detail OnePack(std::string_view buttonName, std::string_view productId, std::string_view iapName,
               std::string_view iapPrice) {
  return All({IfAny("button_name", buttonName),
              {"product_id", productId},
              {"iap_name", iapName},
              {"iap_price", iapPrice}});
}

// Two packs offered together, with one name between them. Only the first pack's type is derived:
// "hp" anywhere in `productId` makes it "unlock_hot_perfect", otherwise it is "unlock_all". The
// second type is fixed, so the order of the two ids matters.
Detail TwoPacks(std::string_view buttonName, std::string_view productId, std::string_view productId2,
                std::string_view iapName, std::string_view iapPrice, std::string_view iapPrice2) {
  return All({IfAny("button_name", buttonName),
              {"product_id", productId},
              {"product_id_2", productId2},
              {"iap_name", iapName},
              {"iap_price", iapPrice},
              {"iap_price_2", iapPrice2},
              {"iap_type", Contains(productId, "hp") ? "unlock_hot_perfect" : "unlock_all"},
              {"iap_type_2", "unlock_this_levels"}});
}

}  // namespace

std::string ZelqFireBaseEvents::GetSpecialEventName(int index) {
  // NameInSet takes a pointer to a function without parameters, which picks the overload for the
  // chosen event; this function doesn't call itself.
  return NameInSet(GameMode::SpecialEvents, index, GetSpecialEventName);
}
std::string ZelqFireBaseEvents::GetSpecialChallengeName(int index) {
  return NameInSet(GameMode::SpecialChallenge, index, GetSpecialChallengeName);
}

// ---- Locked and opened

void ZelqFireBaseEvents::SpecialEventUnlock(bool isOffline) {
  // The unlock is earned by levels and costs nothing, hence the fixed "none" and 0 among the
  // currency details. `isOffline` changes the action alone.
  Send("unlock_item", {ContentName,
                       Level,
                       {"spl_event_name", GetSpecialEventName()},
                       ThemeTag,
                       {"item_name", SPECIAL_EVENT},
                       {"type", SPECIAL_EVENT},
                       {"item_type", "special_event_level"},
                       {"item_category", "none"},
                       {"action", isOffline ? "background_unlock_by_sp_levels" : "levels"},
                       {"currency_type", "none"},
                       {"item_cost", 0},
                       {"spent_type", "none"},
                       {"total_level_count_sp", *Game::LevelsPlayed},
                       {"total_level_count_mp", *Game::MultiPlayerLevelsPlayed},
                       {"total_level_count_sss", *Game::SuperStatStudioLevelsPlayed},
                       CanvasPanel,
                       {"source", "levelend"}});
}

void ZelqFireBaseEvents::LogSpecialEventLockPopup(GameAction action, std::string_view state,
                                                  std::string_view source, std::string_view buttonName,
                                                  std::string_view specialEventName) {
  Send("display_special_events_popup", {ContentName,
                                        Level,
                                        IfAny("spl_event_name", specialEventName),
                                        ThemeTag,
                                        {"source", source},
                                        {"state", state},
                                        IfAny("button_name", buttonName),
                                        {"action", action}});
}

// ---- Downloads

void ZelqFireBaseEvents::LogSpecialEventContentDownload(GameAction action, std::string_view contentState,
                                                        std::string_view bundleId,
                                                        std::string_view specialEventName) {
  Send("get_spl_event_content_downloading",
       {IfAny("spl_event_name", specialEventName), Download(action, contentState, bundleId)});
}

void ZelqFireBaseEvents::LogSpecialChallengeContentDownload(GameAction action, std::string_view contentState,
                                                            std::string_view bundleId,
                                                            std::string_view challengeName) {
  Send("get_vuzezozivarare_content_downloading",
       {IfAny("ffo_event_name", challengeName), Download(action, contentState, bundleId)});
}

void ZelqFireBaseEvents::DownloadFFOBundleEvent(GameAction action, std::string_view status,
                                                std::string_view buttonname) {
  Send("download_bundle_ffo",
       {ContentName, Level, {"action", action}, IfAny("buttoname", buttonname), {"status", status}});
}

// ---- Choosing one of the set

void ZelqFireBaseEvents::TapFtueChapterOfSet(GameMode gameMode, std::string_view source) {
  // A mode other than SpecialEvents is treated as the challenge, so only those two should be
  // passed.
  const bool isEvent = gameMode == GameMode::SpecialEvents;
  // Each kind of set has its own first-time key, and the conditional asks only the one that
  // applies, which keeps the first tap on an event apart from that on a challenge.
  if (isEvent ? IsFirstTime(Game::FTUE_TAP_CHAPTER_SE) : IsFirstTime(Game::FTUE_TAP_CHAPTER_SC))
    GAHelper::LogFireBaseEvent(isEvent ? "tap_ftue_chapter_se" : "tap_ftue_chapter_ffo", "source",
                               std::string(source), true);
}

void ZelqFireBaseEvents::DisplayFTUESpecialEventSelectScreen(std::string_view source) {
  // Status and action are fixed, and the mode comes from the last game played, not from the shared
  // ContentName.
  Send("display_ftue_special_event_select_screen",
       {LastPlayed(), {"status", "unlock"}, {"action", "shown"}, {"source", source}});
}

void ZelqFireBaseEvents::DisplaySpecialEventSelectScreen(std::string_view status,
                                                         std::string_view buttonName) {
  // The source goes through EntrySource, where the twin for challenges below uses RecommendedOr.
  // The level is that of the last game, though ContentName is the shared one.
  Send("display_special_event_select_screen", {ContentName,
                                               LastPlayedLevel(),
                                               {"status", status},
                                               ShownOrTapped(buttonName),
                                               {"source", EntrySource(DisplaySpecialEventsSource)}});
}

void ZelqFireBaseEvents::DisplaySpecialChallengeSelectScreen(std::string_view status,
                                                             std::string_view buttonName) {
  Send("display_vuzezozivarare_select_screen", {{"content_name", SPECIAL_CHALLENGE},
                                                LastPlayedLevel(),
                                                {"status", status},
                                                ShownOrTapped(buttonName),
                                                RecommendedOr(DisplaySpecialChallengeSource)});
}

void ZelqFireBaseEvents::TapSpecialEventSelectScreen(int index, std::string_view status) {
  // The key holds the place in the list, counted from 1, while the name is looked up with the
  // index as passed: index 2 gives the key "spl_event_name_3".
  Send("tap_special_event", {LastPlayed(),
                             {"spl_event_name_" + ToText(index + 1), GetSpecialEventName(index)},
                             {"status", status},
                             {"action", "tap"},
                             RecommendedOr(DisplaySpecialEventsSource)});
}

void ZelqFireBaseEvents::TapVuzezozIvarAreSelectScreen(int index, std::string_view status) {
  Send("tap_vuzezozivarare_event", {LastPlayed(),
                                    {"ffo_event_name_" + ToText(index + 1), GetSpecialChallengeName(index)},
                                    {"status", status},
                                    {"action", "tap"},
                                    RecommendedOr(DisplaySpecialChallengeSource)});
}

void ZelqFireBaseEvents::SpecialEventCarouselEvent(GameAction action, int index) {
  // Unlike a tap in the list, the carousel uses one unnumbered key, so the place is not reported.
  Send("spl_event_carousel",
       {ContentName, Level, {"action", action}, {"spl_event_name", GetSpecialEventName(index)}});
}

void ZelqFireBaseEvents::TriggerLevelSelectBackSelectSpecialevnt(std::string_view source, bool isButton) {
  Send("tap_back_button_spl_events_list", {WayBack(isButton, false),
                                           ZelqFireBaseEvents::SpecialEvent,
                                           {"action", "tap"},
                                           ContentName,
                                           {"source", EntrySource(source)}});
}

void ZelqFireBaseEvents::TriggerLevelSelectBackSelectSpecialChallenge(std::string_view source,
                                                                      bool isButton) {
  // The mode's own detail goes along only while a challenge is being played; coming from another
  // mode, it is left out.
  Send("tap_back_button_vuzezozivarare_list", {WayBack(isButton, true),
                                               When(IsPlaying(GameMode::SpecialChallenge), {ModeEvent}),
                                               {"action", "tap"},
                                               ContentName,
                                               RecommendedOr(source)});
}

void ZelqFireBaseEvents::TapPlayMoreSpecialEvent() {
  Send("tap_play_more_special_event", {LastPlayed(),
                                       {"spl_event_name_", GetSpecialEventName()},
                                       {"action", "tap"},
                                       {"source", DisplaySpecialEventsSource}});
}

void ZelqFireBaseEvents::DisplayInstaFollowPopup(std::string_view source, std::string_view placement) {
  // The blank belongs to the name.
  std::string name = "display_insta_followus_popup_spl_events_list ";
  // The placement makes a separate event: "top" ends the name in "list _top". An empty one leaves
  // the name as it stands, trailing blank included.
  if (!placement.empty()) name += "_" + std::string(placement);
  Send(name, {ContentName,
              Level,
              ModeEvent,
              {"level_category", getTheme()},
              ThemeTag,
              {"action", "tap"},
              {"source", source}});
}

std::string ZelqFireBaseEvents::getTheme() { return ReportedLevel::InHand().theme; }

// ---- Its list of levels

void ZelqFireBaseEvents::LogSpecialEventLevelSelect(GameAction action, std::string_view buttonName,
                                                    float totalStar, float collectedStar,
                                                    std::string_view specialEventName) {
  // The flag is read and not cleared here, so the popup stays the source handed to EntrySource
  // until the flag is reset.
  const char* source =
      Zelq::GameManager::fromSECongratsPopup ? "congratulating_pop_up_se" : "special_event_select_screen";
  // `totalStar` comes before `collectedStar` and both are floats, so exchanged arguments still
  // compile and swap the two star figures.
  Send("display_levelselect_spl_event", {ContentName,
                                         Level,
                                         IfAny("spl_event_name", specialEventName),
                                         ThemeTag,
                                         {"action", action},
                                         IfAny("button_name", buttonName),
                                         {"source", EntrySource(source)},
                                         {"milestone_star_collected", collectedStar},
                                         {"total_milestone_star", totalStar},
                                         Sessions()});
}

void ZelqFireBaseEvents::LogSpecialChallengeLevelSelect(GameAction action, std::string_view buttonName,
                                                        int levelWon, int levelPlayed,
                                                        std::string_view challengeName) {
  // The two counts are both int and are passed in the order won, played, the reverse of the
  // details below; the compiler won't notice an exchange.
  Send("display_levelselect_vuzezozivarare", {ContentName,
                                              Level,
                                              IfAny("ffo_event_name", challengeName),
                                              {"action", action},
                                              {"level_played", levelPlayed},
                                              {"level_won", levelWon},
                                              IfAny("button_name", buttonName),
                                              RecommendedOr("VuzezozIvarare_levelselect")});
}

void ZelqFireBaseEvents::LogSetLevelSelect(GameAction action, std::string_view buttonName) {
  const SetHandler* set = SetHandler::Played();
  const EntryProgression* progress = set ? set->Current() : nullptr;
  // Without a set being played, or without a current entry in it, nothing is sent, as the counts
  // below need a progression.
  if (!progress) return;
  // The type of the progression decides, not the mode. The cast gives null for a progression that
  // isn't a challenge, and control goes on to the event report.
  if (const auto* challenge =
          dynamic_cast<const Zelq::SpecialChallenge::SpecialChallengeProgression*>(progress))
    return LogSpecialChallengeLevelSelect(action, buttonName, challenge->TotalLevelWon(),
                                          progress->levelsPlayed, GetSpecialChallengeName());
  // `set` can't be null here, since `progress` was taken from it. The stars needed come from the
  // configuration, the collected ones from the progression.
  LogSpecialEventLevelSelect(action, buttonName, static_cast<float>(set->Config().StarsToWin()),
                             progress->TotatlStars(), GetSpecialEventName());
}

void ZelqFireBaseEvents::EventInfoPopup(std::string_view source, std::string_view action,
                                        std::string_view buttonname) {
  Send("event_info_popup", {ContentName,
                            Level,
                            IfAny("button_name", buttonname),
                            {"action", action},
                            ModeEvent,
                            {"source", source}});
}

void ZelqFireBaseEvents::LogHowToPlayInterimPrize(bool isFTUE, GameAction action, std::string_view buttonName,
                                                  std::string_view specialEventName,
                                                  std::string_view prizeName, GameScreen source) {
  // `isFTUE` alters the event name alone, so both events carry the same details and can be
  // compared.
  Send(isFTUE ? "display_ftue_spl_evnt_how_to_play" : "display_spl_evnt_how_to_play",
       {ContentName,
        Level,
        IfAny("spl_event_name", specialEventName),
        ThemeTag,
        {"action", action},
        IfAny("button_name", buttonName),
        {"source", source},
        IfAny("reward_type", prizeName),
        Sessions()});
}

void ZelqFireBaseEvents::LogHowToPlay_MPC(bool isFTUE, GameAction action, std::string_view buttonName,
                                          std::string_view challengeName, std::string_view source) {
  // The twin for challenges takes its source as text instead of a GameScreen, and sends neither
  // theme nor prize.
  Send(isFTUE ? "display_ftue_vuzezozivarare_how_to_play" : "display_vuzezozivarare_how_to_play",
       {ContentName,
        Level,
        IfAny("ffo_event_name", challengeName),
        {"action", action},
        IfAny("button_name", buttonName),
        {"source", source},
        Sessions()});
}

// ---- Its gifts

void ZelqFireBaseEvents::LogDisplaySpecialEventReward(GameAction action, std::string_view buttonName,
                                                      int coins, int diamonds, std::string_view prizeName) {
  // Unlike the challenge's gift below, this one carries a milestone number, MilestoneRewardCount
  // as it stands at the call.
  Send("display_spl_event_bonus_reward", {ContentName,
                                          Level,
                                          SpecialEvent,
                                          Gift(action, buttonName, coins, diamonds, prizeName),
                                          {"milestone_reward_no", Game::MilestoneRewardCount}});
}

void ZelqFireBaseEvents::LogDisplayFaceOffBonusReward(GameAction action, std::string_view buttonName,
                                                      int coins, int diamonds, std::string_view prizeName) {
  Send("display_vuzezoz_ivarare_bonus_reward", {ContentName,
                                                Level,
                                                {"ffo_event_name", GetSpecialChallengeName()},
                                                Gift(action, buttonName, coins, diamonds, prizeName)});
}

// ---- Its packs

void ZelqFireBaseEvents::SESplOfferIapPopup(std::string_view eventName, GameAction action,
                                            std::string_view source, std::string_view iapPrice,
                                            std::string_view iapName, std::string_view productId,
                                            std::string_view buttonName) {
  // The type is read from the product id, and "hp" is tested before "level": an id with both
  // counts as "unlock_hot_perfect", one with neither as "unlock_all".
  const char* type = Contains(productId, "hp")      ? "unlock_hot_perfect"
                     : Contains(productId, "level") ? "unlock_this_levels"
                                                    : "unlock_all";
  // Outside special events the action is dropped, so the event name given by the caller has to
  // tell what happened.
  Send(eventName, {ContentName,
                   Level,
                   When(IsPlaying(GameMode::SpecialEvents), {{"action", action}}),
                   OnePack(buttonName, productId, iapName, iapPrice),
                   {"iap_type", type},
                   {"source", source}});
}

void ZelqFireBaseEvents::SESplOfferIapPopupCombine(std::string_view eventName, GameAction action,
                                                   std::string_view source, std::string_view iapPrice,
                                                   std::string_view iapPrice2, std::string_view iapName,
                                                   std::string_view productId, std::string_view productId2,
                                                   std::string_view buttonName) {
  // The types come from TwoPacks, where the first id is tested for "hp" but not for "level", as a
  // single pack's is.
  Send(eventName, {ContentName,
                   Level,
                   When(IsPlaying(GameMode::SpecialEvents), {{"action", action}}),
                   TwoPacks(buttonName, productId, productId2, iapName, iapPrice, iapPrice2),
                   {"source", source}});
}

void ZelqFireBaseEvents::MPCIapPopup(std::string_view eventName, GameAction action, std::string_view source,
                                     std::string_view iapPrice, std::string_view iapName,
                                     std::string_view productId, std::string_view buttonName) {
  // The action is sent whatever the mode, and no pack type goes with it.
  Send(eventName, {ContentName,
                   Level,
                   LevelName,
                   {"ffo_event_name", GetSpecialChallengeName()},
                   {"action", action},
                   OnePack(buttonName, productId, iapName, iapPrice),
                   {"source", source}});
}

void ZelqFireBaseEvents::MPCIapPopupCombine(std::string_view eventName, GameAction action,
                                            std::string_view source, std::string_view iapPrice,
                                            std::string_view iapPrice2, std::string_view iapName,
                                            std::string_view productId, std::string_view productId2,
                                            std::string_view buttonName) {
  // Here the action depends on a challenge being played, while the challenge's name is sent in
  // either case.
  Send(eventName, {ContentName,
                   Level,
                   When(IsPlaying(GameMode::SpecialChallenge), {{"action", action}}),
                   {"ffo_event_name", GetSpecialChallengeName()},
                   TwoPacks(buttonName, productId, productId2, iapName, iapPrice, iapPrice2),
                   {"source", source}});
}
