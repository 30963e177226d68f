/*
 * Takes the usual LevelResult and changes it for the older screen: its own rules, a bonus for a
 * won duel and a title key built from theme, outcome and score. The rules are a constant of this
 * file, so the pointer to them stays valid as long as the program runs.
 */
#include "results/older/OlderResult.h"

#include <algorithm>
#include <string>
#include <string_view>

#include "base/EnumNames.h"
#include "base/Format.h"
#include "base/Random.h"
#include "base/Text.h"
#include "challenge/MainChallengeHandler.h"
#include "core/GameDatas.h"
#include "events/SetProgression.h"
#include "levels/Mode.h"
#include "state/facades/ZelqGameConstants.h"
#include "ui/TextLocalization.h"

namespace {

using Game = ZelqGameConstants;

constexpr float topBand = 8.5f, middleBand = 6.5f;

// The older screen leaves a challenge's list no stars to fly in.
void BookStars(const LevelResult& result, Mode& mode) {
  if (mode.id != GameMode::SpecialChallenge) return ResultRules::usual.bookStars(result, mode);
  const auto& challenges = Zelq::SpecialChallenge::MainChallengeHandler::instance;
  // Without a current challenge no stars are booked at all; the usual booking is not a fallback.
  if (!challenges || !challenges->Current()) return;
  const GameDatas& run = GameDatas::instance;
  challenges->Current()->AddStars(static_cast<float>(StarsOf(result.score)), result.position, false);
  challenges->SetCanShowSliderProgressionAnimation(run.myCurrentScore > run.botScore);
}

constexpr ResultRules rules{.bookStars = BookStars,
                            .isGreat = [](float score) { return score >= topBand; },
                            .isReportedFirst = true,
                            .reportsItsSteps = false,
                            .leadsToGifts = false,
                            .tellsChallengesLevel = true};

// These themes may have titles of their own.
std::string GetFinalThemeName(std::string_view subCategory) {
  constexpr std::string_view themes =
      " events glamgrunge thefashiongala celebratingmovies formal mothersdayspecial dazzle snowybeginnings"
      " internationalwomensday bohogirl halloween streetchic party thefashiongalasss cherryblossom nautical "
      "casual"
      " popqueen happynewyear2023 letsgogreen fall flowerpower springbreak merrychristmas sporty trendy"
      " aprilfiestas winterwonderland winovercancer colorwheel blackhistorymonth beach glam weddingbells"
      " artcollector riocarnival ";
  // The spaces on both sides make it match whole names only: "Glam" is found as " glam ", while
  // "gala" is not, though it is part of a longer name. New themes need a space before and after
  // them, also where two literals meet.
  const std::string name = ToLower(subCategory);
  return Contains(themes, " " + name + " ") ? name : "generic";
}

}  // namespace

LevelResult OlderResult::OfLevelInHand() {
  LevelResult result = LevelResult::OfLevelInHand();
  result.rules = &rules;
  // A multiplier of 0 leaves the bonus as LevelResult filled it, while a negative one is raised to
  // 0 and overwrites it.
  if (result.isDuelWon && Game::BonusMultiplier != 0) {
    const Payout bonus = Payout{result.payout.rewardCoins, result.payout.rewardDiamonds}.Times(
        std::max(*Game::BonusMultiplier, 0));
    result.payout.bonusCoins = bonus.Coins();
    result.payout.bonusDiamonds = bonus.Diamonds();
  }

  const CatalogueRow row = Mode::Played().Row(Mode::Played().SelectedLevel());
  result.theme = GetFinalThemeName(NameOf(row.catalogue.SubCategory(row.id)));
  const bool isDuel = Game::isMultiPlayerGameplay();
  // The variant is drawn once, so the key looked up and the key used are the same. A won duel at
  // 7.0 with theme glam may get "mp_glam_var1_brd_win_SG4"; outside a duel, 6.4 may give
  // "glam_var2_brd_resultText_SL4".
  const std::string ending = Format("_var{0}_brd_{1}_{2}", Random::Between(1, 2),
                                    !isDuel            ? "resultText"
                                    : result.isDuelWon ? "win"
                                                       : "lose",
                                    result.score >= topBand      ? "SG7"
                                    : result.score >= middleBand ? "SG4"
                                                                 : "SL4");
  const auto keyOf = [&](const std::string& name) { return (isDuel ? "mp_" : "") + name + ending; };
  // Only the themed key is checked for a text; the generic one is taken without a check.
  result.titleTextKey = keyOf(TextLocalization::Exists(keyOf(result.theme)) ? result.theme : "generic");
  result.titleColor = {};
  return result;
}
