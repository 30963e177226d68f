#pragma once

#include "analytics/ReportedLevel.h"
#include "levels/LevelList.h"

// The player has chosen a level in a list: each mode has its own conditions for letting her in, and its own
// reports.
class LevelChoice {
 public:
  enum class By { Tile, PlayButton };
  enum class Answer {
    Selected,  // `GameManager::StartLevel` may follow
    Locked,
    Told,  // she can't, and knows why
  };

  LevelChoice(GameMode gameMode, int position, By by);
  Answer Make() const;

 private:
  Answer SinglePlayer() const;
  Answer Multiplayer() const;
  Answer SuperStarStudio() const;
  Answer EventOrChallenge() const;

  void Select() const;
  bool IsGracePlay() const;
  bool IsLastPlayedNoted() const;
  void ReportFirstStep(std::string_view event) const;
  void ReportFirstTaps(std::string_view hintEvent) const;

  const LevelList list_;
  const int position_, level_;
  const bool byTile_;
  const ReportedLevel told_;
};
