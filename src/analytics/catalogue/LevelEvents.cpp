#include "analytics/catalogue/LevelEvents.h"

#include <algorithm>

#include "analytics/AdjustEventHandler.h"
#include "base/Format.h"
#include "base/Text.h"
#include "content/AssetBundleAPI.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/data/ByMode.h"
#include "levels/ChapterUnlockHandler.h"
#include "levels/Mode.h"
#include "levels/NewThemeLevelsSO.h"
#include "levels/SuperStarStudioUnlockHandler.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"

using Game = ZelqGameConstants;
using Player = ZelqPlayerState;
using Zelq::Multiplayer::ChapterUnlockHandler;

namespace {

std::string SuffixOf(GameMode mode) {
  constexpr ByMode<const char*> suffixes{"_sp", "_mp", "_sss", "_se", "_vf", "_ffo"};
  return mode == GameMode::NONE ? "" : suffixes[mode];
}

Detail BackButton(bool isOfDevice, const std::string& suffix) {
  return {"button_name", (isOfDevice ? "device_back_button" : "back_button") + suffix};
}

Detail NameAndTheme(const ReportedLevel& level) {
  return All({{"level_name", level.name}, {"level_category", level.theme}});
}

void Select(std::string_view event, const ReportedLevel& level, std::string_view state,
            std::string_view source = {}) {
  ZelqFireBaseEvents::Send(event, {{"content_name", ZelqFireBaseEvents::ChapterEventName(level.mode)},
                                   {"level", level.number},
                                   NameAndTheme(level),
                                   {"state", state},
                                   IfAny("source", source),
                                   {"action", "tap"}});
}

// Until a run has opened one, the first of the mode.
ReportedLevel Selected() {
  return ReportedLevel::Of(GameDatas::instance.GameMode, Mode::Played().opened.value_or(0));
}

bool IsAmongTheFirst(int level, GameMode mode) {
  if (mode == GameMode::SinglePlayer) return level < 8;
  return level == 1 || (mode != GameMode::Multiplayer && mode != GameMode::SuperstarStudio);
}

// How a mode was opened or a level reached, kept until a level's start has told it.
struct WaitingSource {
  std::string (*read)();
  void (*write)(std::string_view source);
};

std::string TakeWaitingSource(GameMode mode) {
  constexpr WaitingSource duels{ChapterUnlockHandler::unlockTypeEvents,
                                ChapterUnlockHandler::SetUnlockTypeEvents},
      studio{SuperStarStudioUnlockHandler::unlockTypeEvents,
             SuperStarStudioUnlockHandler::SetUnlockTypeEvents},
      others{ChapterUnlockHandler::unlockTypeEventsBUD, ChapterUnlockHandler::SetUnlockTypeEventsBUD};
  const ByMode<std::vector<WaitingSource>> sources{
      {duels, studio, others}, {duels, others}, {studio, others}, {duels, studio, others}, {}, {}};
  for (const WaitingSource& each : sources[mode]) {
    std::string source = each.read();
    if (source.empty()) continue;
    each.write("");
    return source;
  }
  return {};
}

std::string TakeStartSource(std::string_view source) {
  const GameMode mode = GameDatas::instance.GameMode;
  if (source == "ftue") return "ftue";
  if (mode == GameMode::Voting && std::exchange(Zelq::GameManager::fromVotingCongratsPopup, false)) {
    ChapterUnlockHandler::SetUnlockTypeEvents("");
    return Game::LEVELSTARTSOURCE;
  }
  if (std::string waiting = TakeWaitingSource(mode); !waiting.empty()) return waiting;
  const bool isOfASet = mode == GameMode::SpecialEvents || mode == GameMode::SpecialChallenge;
  return std::string(isOfASet && source.empty() ? "level_select" : source);
}

void CheckForGameplayCount() {
  constexpr int milestones[] = {5, 10, 15, 20, 25, 50, 100};
  const int count = Game::GamePlayCount;
  if (std::ranges::count(milestones, count) > 0)
    ZelqFireBaseEvents::Send(Format("gameplay_{0}", count), {{"count", count}});
}

}  // namespace

// ---- The lists

void ZelqFireBaseEvents::DisplayFtueLevelselect(GameMode gameMode, GameAction action) {
  Send("display_ftue_levelselect" + SuffixOf(gameMode), {ContentName, Level, {"action", action}});
}

void ZelqFireBaseEvents::TapLevelselectBackButton(GameAction action, GameMode gameMode,
                                                  std::string_view source, bool deviceBackButton) {
  const bool isOfASet = gameMode == GameMode::SpecialEvents || gameMode == GameMode::SpecialChallenge;
  Send("tap_levelselect_back_button", {ContentName,
                                       Level,
                                       {"action", action},
                                       BackButton(deviceBackButton, isOfASet ? "" : SuffixOf(gameMode)),
                                       {"source", EntrySource(source)}});
}

void ZelqFireBaseEvents::TriggerLevelSelectBack(std::string_view source, bool isButton) {
  const GameMode mode = GameDatas::instance.GameMode;
  const bool isSingle = mode == GameMode::SinglePlayer;
  const bool isOfASet = mode == GameMode::SpecialEvents || mode == GameMode::SpecialChallenge;
  const int played = isSingle || isOfASet ? Mode::Played().LevelsPlayed() : *Game::FBOnlinePlayedLevelCount;
  Send("tap_levelselect_back_button",
       {mode == GameMode::SpecialChallenge ? Detail("level", played) : Detail("level", ToText(played)),
        BackButton(!isButton, isSingle || isOfASet ? SuffixOf(mode) : "_mp"),
        ModeEvent,
        {"action", "tap"},
        ContentName,
        {"source", EntrySource(source)}});
}

// ---- Choosing a level

void ZelqFireBaseEvents::SelectSinglePlayerLevel(std::string_view state, std::string_view source) {
  Select("select_sp_level", Selected(), state, source);
}
void ZelqFireBaseEvents::SelectMPLevel(std::string_view state, std::string_view source) {
  Select("select_mp_level", Selected(), state, source);
}
void ZelqFireBaseEvents::SelectSinglePlayerLevel(const ReportedLevel& level, std::string_view state) {
  Select("select_sp_level", level, state);
}
void ZelqFireBaseEvents::SelectMultiPlayerLevel(const ReportedLevel& level, std::string_view state) {
  Select("select_mp_level", level, state);
}

void ZelqFireBaseEvents::SelectSuperstarStudioLevel(GameAction action, std::string_view source,
                                                    std::string_view state, const ReportedLevel& level) {
  Send("select_sss_level", {ContentName,
                            {"level", level.number},
                            NameAndTheme(level),
                            {"action", action},
                            {"state", state},
                            {"source", source}});
}

// ---- Its content

void ZelqFireBaseEvents::DownloadInBackground(int level, GameMode gameMode, bool isStart) {
  constexpr ByMode<const char*> names{
      "singleplayer", "multiplayer", "superstarstudio", "special_events", "", ""};
  if (!(isStart ? IsAmongTheFirst(level, gameMode) : AssetBundleAPIBehaviour::IsAllBundleDownloaded()))
    return;
  Send("get_asset_bundle",
       {IfAny("content_name", gameMode == GameMode::NONE ? "" : names[gameMode]),
        {"level", level},
        ModeEvent,
        ThemeTag,
        {"action", isStart ? "background_download_start" : "background_download_complete"}});
}

// ---- The brief and the start

void ZelqFireBaseEvents::DisplayLevelInfoPopup(GameAction action, std::string_view buttonName,
                                               std::string_view source) {
  Send("display_level_info_popup", {ContentName,
                                    Level,
                                    ModeEvent,
                                    ThemeTag,
                                    NameAndTheme(ReportedLevel::InHand()),
                                    {"action", action},
                                    ModelType,
                                    IfAny("button_name", buttonName),
                                    VotingTickets,
                                    {"source", EntrySource(source)}});
}

void ZelqFireBaseEvents::DisplayFTUELevelInfoMP() {
  const auto& last = *Game::GetLastPlayedData;
  Send("display_ftue_levelinfo_mp", {{"content_name", NameOf(last.gameMode)},
                                     {"level", last.level + 1},
                                     {"state", "unlocked"},
                                     {"source", "mp_unlock_by_sp_levels_played"},
                                     {"action", "shown"}});
}

void ZelqFireBaseEvents::SelectSpecialLevel() {
  Send("select_sp_level",
       {{"tag_text", NewThemeLevelsSO::GetThemeNameForFirebaseEvent(ReportedLevel::InHand().theme)}});
}

void ZelqFireBaseEvents::StartLevel(std::string_view source, int sessionCount) {
  Send("start_level", {ContentName,
                       Level,
                       LevelCategory,
                       {"opening_coin_balance", *Player::CoinBalance},
                       When(Game::DiamondRange > 0, {{"opening_diamond_balance", *Player::DiamondBalance}}),
                       {"opening_ticket_balance", *Player::TicketBalance},
                       When(sessionCount != -1, {{"session_count", sessionCount}}),
                       LevelName,
                       ModeEvent,
                       ThemeTag,
                       CanvasPanel,
                       VotingTickets,
                       ModelType,
                       {"source", EntrySource(TakeStartSource(source))}});
  CheckForGameplayCount();
}

void ZelqFireBaseEvents::LevelStart(GameMode gameMode, int level) {
  if (gameMode != GameMode::SinglePlayer || level != 4) return;
  Send("start_level_4", {ContentName});
  AdjustEventHandler::TrackEvent("start_level_4");
}
