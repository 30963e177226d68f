#include "levels/screens/LevelChoice.h"

#include "analytics/FirstTime.h"
#include "analytics/GAHelper.h"
#include "analytics/catalogue/LevelEvents.h"
#include "analytics/catalogue/SetEvents.h"
#include "analytics/catalogue/StartEvents.h"
#include "core/LevelLoader.h"
#include "core/MatchState.h"
#include "core/data/Strings.h"
#include "events/SetHandler.h"
#include "levels/SuperStarStudioUnlockHandler.h"
#include "levels/screens/FtueTapHandler.h"
#include "platform/Device.h"
#include "state/facades/ZelqGameConstants.h"

namespace {

using Game = ZelqGameConstants;
namespace Events = ZelqFireBaseEvents;

LevelChoice::Answer AskForNetwork() {
  LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_GRACEPLAY);
  return LevelChoice::Answer::Told;
}

void ReportStartScreen(GameMode mode) {
  GAHelper::LogFireBaseEvent("screen", "start_screen", std::string(Events::ChapterEventName(mode)), true);
}

}  // namespace

LevelChoice::LevelChoice(GameMode gameMode, int position, By by)
    : list_(gameMode),
      position_(position),
      level_(list_.mode().LevelAt(position)),
      byTile_(by == By::Tile),
      told_(ReportedLevel::Of(gameMode, position)) {}

LevelChoice::Answer LevelChoice::Make() const {
  if (list_.IsOfASet()) return EventOrChallenge();
  if (list_.mode().id == GameMode::Multiplayer) return Multiplayer();
  return list_.mode().id == GameMode::SuperstarStudio ? SuperStarStudio() : SinglePlayer();
}

LevelChoice::Answer LevelChoice::SinglePlayer() const {
  if (list_.IsLocked(position_)) {
    Events::SelectSinglePlayerLevel(told_, "locked");
    return Answer::Locked;
  }
  Game::CanShowBackButton = true;
  if (byTile_)
    ReportFirstTaps("tap_ftue_levelselect_sp");
  else
    Game::FTUETapLevel = 1;
  if (!IsGracePlay() && !Device::IsOnline()) return AskForNetwork();

  FtueTapHandler::HandleFirbaseEvent();
  Select();
  if (byTile_) Game::LAST_PLAYED_LEVEL_OFFLINE = position_ + 1;
  ReportStartScreen(GameMode::SinglePlayer);
  Events::SelectSinglePlayerLevel("unlocked", "level_select");
  return Answer::Selected;
}

LevelChoice::Answer LevelChoice::Multiplayer() const {
  if (list_.IsLocked(position_)) {
    Events::SelectMultiPlayerLevel(told_, "locked");
    return Answer::Locked;
  }
  if (byTile_) ReportFirstTaps("tap_ftue_levelselect_mp");
  if (byTile_ && !IsGracePlay() && !Device::IsOnline()) return AskForNetwork();
  if (!Game::NetworkAvailable(true)) {
    if (byTile_) Events::SelectMultiPlayerLevel(told_, "unlocked");
    return Answer::Told;
  }

  Select();
  MatchState::InitBotBestScores();
  if (byTile_) {
    Game::LAST_PLAYED_LEVEL = position_ + 1;
    ReportStartScreen(GameMode::Multiplayer);
    if (position_ < list_.mode().LevelsPlayed()) Game::LEVELSTARTSOURCE = "level_select_replay";
    if (IsLastPlayedNoted()) Game::LAST_PLAYED_ONLINE_LEVEL = position_ + 1;
  } else if (IsFirstTime(Game::FTUEStartLevel)) {
    ReportFirstStep("ftue_start_level");
  }
  Events::SelectMultiPlayerLevel(told_, "unlocked");
  return Answer::Selected;
}

LevelChoice::Answer LevelChoice::SuperStarStudio() const {
  if (list_.IsLocked(position_)) {
    Events::SelectSuperstarStudioLevel(GameAction::tap, "pending_level_popup", "locked", told_);
    if (!SuperStarStudioUnlockHandler::Instance.IsSuperStarStudioLevelLocked(position_ + 1))
      return Answer::Locked;
    LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP,
                                   Strings::POPUP_SUPERSTARSTUDIO_LevelLock_LevelSelect);
    return Answer::Told;
  }
  if (byTile_ && position_ == 0 && list_.IsHintDue()) ReportFirstStep("tap_ftue_levelselect_sss");
  if (!Device::IsOnline()) return AskForNetwork();

  Select();
  ReportStartScreen(GameMode::SuperstarStudio);
  if (byTile_) {
    SuperStarStudioUnlockHandler::Instance.HideNotification();
    Events::SelectSuperstarStudioLevel(GameAction::tap, "level_select", "unlocked");
    if (IsLastPlayedNoted()) Game::LAST_PLAYED_SUPERSTARSTUDIO_LEVEL = position_ + 1;
  }
  return Answer::Selected;
}

LevelChoice::Answer LevelChoice::EventOrChallenge() const {
  if (list_.IsLocked(position_)) return Answer::Locked;
  if (byTile_ && !IsGracePlay() && !Device::IsOnline()) return AskForNetwork();
  if (!byTile_ && !Game::NetworkAvailable(true)) return Answer::Told;

  Select();
  if (list_.mode().HasOpponent(level_)) MatchState::InitBotBestScores();
  if (position_ < list_.mode().LevelsPlayed()) Game::LEVELSTARTSOURCE = "level_select_replay";
  if (IsLastPlayedNoted()) {
    SetHandler::Played()->Current()->lastLevelPlayed = position_ + 1;
    EntryProgression::Save();
  }
  if (byTile_) Events::LogSetLevelSelect(GameAction::tap, "letsplay");
  return Game::NetworkAvailable(true) ? Answer::Selected : Answer::Told;
}

void LevelChoice::Select() const {
  Game::LEVELSTARTSOURCE = "level_select";
  list_.mode().Select(position_);
}

// The first levels can be played without a network.
bool LevelChoice::IsGracePlay() const { return position_ < ZelqPlayerState::GracePlay; }

// Once all are played, the list opens where the player last was.
bool LevelChoice::IsLastPlayedNoted() const { return list_.mode().LevelsPlayed() >= list_.mode().MaxLevel(); }

void LevelChoice::ReportFirstStep(std::string_view event) const {
  Events::FTUE_Level(event, told_, GameAction::tap, false);
}

void LevelChoice::ReportFirstTaps(std::string_view hintEvent) const {
  if (IsFirstTime(Game::FTUETapLevel)) ReportFirstStep("ftue_tap_level");
  if (position_ == 0 && list_.IsHintDue()) ReportFirstStep(hintEvent);
  FtueTapHandler::HandleFirbaseEvent();
}
