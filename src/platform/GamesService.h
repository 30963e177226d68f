#pragma once

#include <string>
#include <string_view>

#include "base/Request.h"

// The phone's games service: who the player is, a saved game that outlives the app's own data, achievements.
// A cancelled sign-in ends as refused. Settings: "games.signin", "games.open", "games.read", "games.commit",
// "games.delete", "games.achievement"; "games.name" and "games.picture" say who the player is.
namespace GamesService {

struct Player {
  std::string id, name;
  // The address of the player's picture, or nothing.
  std::string picture;
};

// Without a question: succeeds when the player signed in before.
Request<Player> SignInSilently();
Request<Player> SignIn();

struct SavedGame {
  std::string name, description;
  double playedSeconds = 0;
};

// Opening one that does not exist yet makes an empty one. Of several versions the one saved last counts.
Request<SavedGame> Open(std::string_view name);
Request<std::string> Read(const SavedGame& game);
// Replaces the content and what is said about the game.
Request<SavedGame> Commit(const SavedGame& game, std::string content);
Request<Nothing> Delete(const SavedGame& game);

Request<Nothing> Unlock(std::string_view achievement);
// In percent.
Request<Nothing> ReportProgress(std::string_view achievement, double progress);
void ShowAchievements();

}  // namespace GamesService
