#include "levels/BriefReports.h"

#include <utility>

#include "analytics/FirstTime.h"
#include "analytics/GAHelper.h"
#include "analytics/catalogue/LevelEvents.h"
#include "analytics/catalogue/StartEvents.h"
#include "core/GameDatas.h"
#include "core/data/ByMode.h"
#include "state/facades/ZelqGameConstants.h"
#include "ui/BackKey.h"

namespace {

using Game = ZelqGameConstants;
namespace Events = ZelqFireBaseEvents;

bool IsVote() { return GameDatas::instance.GameMode == GameMode::Voting; }
bool IsFromResult() { return IsVote() && Events::votingSourceIsFromResultPlay; }

std::string_view StartSource(std::string_view usual) { return IsFromResult() ? "result_play" : usual; }
std::string_view SourceOf(bool atLevelStart) {
  if (!atLevelStart) return IsVote() ? "voting_gameplay" : "ingame";
  return Game::canShowFtueStartLevel1_sp ? "ftue" : StartSource(Game::LEVELSTARTSOURCE);
}

void ReportFirstStart() {
  if (IsFirstTime(Game::FTUEStartLevel))
    Events::FTUE_Level("ftue_start_level", ReportedLevel::InHand(), GameAction::tap, false);
}

// The hint on a mode's first level hands over to the one at its end.
void PassOnFirstLevelHint() {
  struct Hint {
    bool *start, *end;
    const char* event;
  };
  auto& voting = Game::VotingProgressInfo();
  const ByMode<Hint> hints{
      {&Game::canShowFtueStartLevel1_sp, &Game::canShowFtueEndLevel1_sp, "get_ftue_start_level_1_sp"},
      {&Game::canShowFtueStartLevel1_mp, &Game::canShowFtueEndLevel1_mp, "get_ftue_start_level_1_mp"},
      {&Game::canShowFtueStartLevel1_sss, &Game::canShowFtueEndLevel1_sss, "get_ftue_start_level_1_sss"},
      {&Game::canShowFtueStartLevel1_se, &Game::canShowFtueEndLevel1_se, "get_ftue_start_level_1_se"},
      {&voting.canShowFtueStartLevel1_vf, &voting.canShowFtueEndLevel1_vf, "get_ftue_start_level_1_vf"},
      {&Game::canShowFtueStartLevel1_sc, &Game::canShowFtueEndLevel1_sc, "get_ftue_start_level_1_sc"}};
  const GameMode mode = GameDatas::instance.GameMode;
  const Hint& hint = hints[mode];
  if (!std::exchange(*hint.start, false)) return;
  *hint.end = true;
  if (mode == GameMode::SinglePlayer) Game::isFirstLevelFtue = true;
  const std::string_view name =
      mode == GameMode::SuperstarStudio ? Events::SUPER_STAR_STUDIO : Events::ChapterEventName(mode);
  GAHelper::LogFireBaseEvent(hint.event, "content_name", std::string(name), true);
}

}  // namespace

void BriefReports::NewTheme() { Events::SelectSpecialLevel(); }

void BriefReports::Shown(bool atLevelStart) {
  Events::DisplayLevelInfoPopup(GameAction::shown, "", SourceOf(atLevelStart));
}

void BriefReports::Tapped(std::string_view buttonName, bool atLevelStart) {
  ReportFirstStart();
  Events::DisplayLevelInfoPopup(GameAction::tap, buttonName,
                                atLevelStart ? StartSource("level_select") : SourceOf(false));
}

void BriefReports::TappedBeside(bool atLevelStart) {
  ReportFirstStart();
  Events::DisplayLevelInfoPopup(GameAction::shown, "close",
                                atLevelStart ? "level_select" : StartSource(SourceOf(false)));
}

void BriefReports::LevelBegins() {
  const GameDatas& run = GameDatas::instance;
  Events::LevelStart(run.GameMode, run.contestId + 1);
  PassOnFirstLevelHint();
  if (BackKey::IsTaken(BackRank::VotingScreen)) return;
  Events::StartLevel(Game::isFirstLevelFtue ? "ftue" : StartSource(Game::LEVELSTARTSOURCE),
                     Game::SessionCount);
}

void BriefReports::DuelBegins(std::string_view buttonName, std::string_view source) {
  if (GameDatas::instance.GameMode == GameMode::Multiplayer) PassOnFirstLevelHint();
  Events::StartLevel(Game::LEVELSTARTSOURCE, Game::SessionCount);
  ReportFirstStart();
  Events::DisplayLevelInfoPopup(GameAction::tap, buttonName, source);
}
