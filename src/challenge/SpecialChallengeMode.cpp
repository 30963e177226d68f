#include "challenge/MainChallengeHandler.h"
#include "core/GameDatas.h"
#include "core/data/Strings.h"
#include "events/SetMode.h"
#include "state/facades/PlayCounters.h"
#include "state/facades/RunGlobals.h"

namespace {

using Zelq::SpecialChallenge::MainChallengeHandler;

// Sets of levels that come from afar and are mostly played against opponents.
class SpecialChallengeMode final : public SetMode {
 public:
  SpecialChallengeMode()
      : SetMode(GameMode::SpecialChallenge, MyGame::EventCategory::SpecialChallenge,
                Strings::SCENE_SPECIAL_CHALLENGE_LISTS, "Profile/SpecialChallenge",
                {RunGlobals::SPECIAL_CHALLENGE_MAX_LEVEL, RunGlobals::SpecialChallengeLevelsPerSession,
                 "SPECIALCHALLENGE"}) {}

  int& SelectedLevel() const override { return GameDatas::instance.SpecialChallengeID; }
  GameMode PlayedAs(int level) const override {
    return LevelsOf(id) ? SetMode::PlayedAs(level) : GameMode::Multiplayer;
  }

  void BookStars(int stars, bool isWin) override {
    if (!Progress()) return;
    SetMode::BookStars(stars, isWin);
    const MainChallengeHandler& handler = *MainChallengeHandler::instance;
    handler.SetCanShowSliderProgressionAnimation(isWin && !handler.IsMegaRewardClaimed());
  }

 private:
  SetProgression& Progression() const override { return *PlayCounters::SpecialChallengeSetProgression; }
  // Without a catalogue its first new level is the first of the mode that it is played as.
  CatalogueRow NewRow(int level) const override {
    return Tables().catalogue ? Mode::Row(level) : Mode::Of(PlayedAs(level)).Row(level);
  }
  bool HasOwnHeaders(const EntryProgression&) const override { return true; }
} mode;

}  // namespace
