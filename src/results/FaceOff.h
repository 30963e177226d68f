#pragma once

#include <vector>

#include "core/data/GameTypes.h"

// The rules of the duel's last act, in which the two looks meet. The scores were stored at the submit, and
// they alone decide; the screen only shows them.
namespace FaceOff {

bool IsPlayerWin();
bool IsBotWin();
// A whole number up to 10.
int ShownScore(bool isOpponentScore);

// The level's categories, from head to foot.
std::vector<MyGame::Category> CategoriesToAnimate();
struct ScoreHolder {
  float score;
  MyGame::Category category;
};
// The worn pieces that have earned something, from head to foot: each sends a star.
std::vector<ScoreHolder> InitScoreHolder(bool isOpponentScore);
int GetScorePerItem(MyGame::Category category, bool isOpponentScore);

// In the player's record, as soon as it is decided: she may not see it to its end.
void CountDuel();
// Undresses both.
void Conclude();

}  // namespace FaceOff
