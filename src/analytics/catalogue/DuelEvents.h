#pragma once

#include "analytics/ZelqFireBaseEvents.h"

// The face-off of a duel.
namespace ZelqFireBaseEvents {

inline void FaceOffScreen(GameAction action, std::string_view buttonName) {
  Send("faceoff_screen",
       {ContentName, Level, LevelName, ModeEvent, IfAny("button_name", buttonName), {"action", action}});
}

// -1 is a score that the screen doesn't show.
struct CompareDetails {
  std::string_view screen, user;
  int score = -1;
  std::string_view source, buttonName;
  int playerScore = -1, botScore = -1;
};
inline void MPCCompareScreen(GameAction action, const CompareDetails& told) {
  const auto ifShown = [](std::string_view name, int score) { return When(score != -1, {{name, score}}); };
  Send("compare_screen", {ContentName,
                          Level,
                          LevelNameAlways,
                          ModeEvent,
                          {"screen", told.screen},
                          IfAny("user", told.user),
                          IfAny("button_name", told.buttonName),
                          IfAny("source", told.source),
                          ifShown("score", told.score),
                          ifShown("player1_score", told.playerScore),
                          ifShown("player2_score", told.botScore),
                          {"action", action}});
}

}  // namespace ZelqFireBaseEvents
