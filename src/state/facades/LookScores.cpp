/*
 * Turns raw scores into the ones shown, and answers what the level being played allows. The
 * answers about the mode pass on the selected event, because the mode played may stand for another
 * one.
 */
#include "state/facades/LookScores.h"

#include <algorithm>
#include <cmath>

#include "core/GameDatas.h"
#include "levels/Mode.h"
#include "state/facades/TunedValues.h"
#include "state/facades/ZelqPlayerState.h"

float LookScores::ShownScore(float ofHundred) {
  const float ofTen = ofHundred / 10;
  // Whole scores round halves to the even neighbour: 75 becomes 7.5 and shows as 8, and 85 becomes
  // 8.5 and shows as 8 too.
  if (!TunedValues::CanShowScoreInDecimal()) return std::nearbyint(ofTen);
  // Keeps three decimals: 87.654 becomes 8.7654, then 8765.4, 8765 and finally 8.765.
  return static_cast<float>(std::nearbyint(double{ofTen} * 1000) / 1000);
}

float LookScores::RoundOffScore() { return ShownScore(GameDatas::instance.myCurrentScore); }
float LookScores::RoundOffScoreForBot() { return ShownScore(GameDatas::instance.botScore); }

bool LookScores::CanShowHairColorOptions() {
  using enum MyGame::SubCategory;
  // Their hair belongs to the costume.
  constexpr MyGame::SubCategory costumes[] = {RioCarnival,          MothersDaySpecial, LoudandProud,
                                              StylingCelebrities,   StyleWithEmojis,   FriendsForever,
                                              FashionLikeMovies,    VloggersDayOut,    FallingForFashion,
                                              HalloweenCelebration, HalloweenHour,     FashionTreats};
  const GameMode mode = Mode::Played().PlayedAs(ZelqPlayerState::SelectedEventID);
  // These modes rule the options out whatever the level, so its row isn't even looked up.
  if (mode == GameMode::Voting || mode == GameMode::SuperstarStudio) return false;
  const CatalogueRow row = Mode::Played().Row(ZelqPlayerState::SelectedEventID);
  return std::ranges::find(costumes, row.catalogue.SubCategory(row.id)) == std::end(costumes);
}

bool LookScores::isMultiPlayerGameplay() {
  return Mode::Played().HasOpponent(ZelqPlayerState::SelectedEventID);
}
