#pragma once

#include "levels/Mode.h"

// The rules of a mode's list of levels: which are open, where the list opens, and what its play button plays.
// Levels go by their positions.
class LevelList {
 public:
  explicit LevelList(GameMode gameMode) : mode_(Mode::Of(gameMode)) {}

  Mode& mode() const { return mode_; }
  // The list belongs to an event or a challenge.
  bool IsOfASet() const;

  // The player has come so far.
  bool IsReachable(int position) const;
  bool IsLocked(int position) const;
  // 0 until it is completed.
  float BestScore(int position) const;
  // Of the levels that are open from the start, all but the last count as done once they are seen; in a set,
  // those before the one that is due.
  void CompleteIfOpenFromTheStart(int position) const;

  // The one that the list of a mode opens at; a set's knows by itself. The first visit, which begins at the
  // top, is used up by asking.
  int TakeOpeningPosition() const;
  // The one that is due; when there is none, or it is locked, the one before.
  int NextPosition() const;

  // The hand on the first level. Showing it marks that level as the mode's very first.
  bool IsHintDue() const;
  void MarkHintAsShowing() const;
  // In some modes the hand stays until a level has begun.
  void MarkHintAsDone() const;

 private:
  int OpenFromTheStart() const;

  Mode& mode_;
};
