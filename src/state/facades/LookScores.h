#pragma once

// The look of the level being played: its score as the player sees it, and what its mode allows.
struct LookScores {
  // On a scale to 10.
  static float ShownScore(float ofHundred);
  static float RoundOffScore();
  static float RoundOffScoreForBot();

  static bool CanShowHairColorOptions();
  static bool isMultiPlayerGameplay();
};
