/*
 * Keeps one copy of the progress text in the games service and won't overwrite a copy that this
 * device doesn't recognize. Loading and saving both open the copy first and go on in callbacks, so
 * results arrive as events. A save parks its text in `waiting_`, compares the opened copy with the
 * seen ones listed in the preferences, and only then writes.
 */
#include "state/SaveGameManager.h"

#include <cmath>
#include <utility>

#include "base/Clock.h"
#include "base/Date.h"
#include "base/Find.h"
#include "base/Format.h"
#include "base/Text.h"
#include "platform/Preferences.h"

namespace ZelqPlugin {

namespace {
constexpr std::string_view saveGameKey = "BruqSaveGame";
constexpr double patience = 10;  // seconds
// What is said about the copies that this device has written or seen, one a line: a write may not have
// arrived.
constexpr std::string_view seenKey = "cloudCopiesSeen";
constexpr size_t mostSeen = 8;
using GamesService::SavedGame;

// The description alone tells only the second, and another device may have saved in the same.
std::string NameOf(const SavedGame& game) {
  // A copy that Commit made 3.25 seconds after midnight gets a name ending in " 3250".
  return game.description + Format(" {0}", std::llround(game.playedSeconds * 1000));
}
}  // namespace

SaveGameManager& SaveGameManager::Instance() {
  static SaveGameManager manager;
  return manager;
}

bool SaveGameManager::IsForeign(const SavedGame& game) {
  return !game.description.empty() && !Holds(Split(Preferences::Text(seenKey), "\n"), NameOf(game));
}

void SaveGameManager::Remember(const SavedGame& game) {
  if (game.description.empty()) return;
  std::vector<std::string> seen = Split(Preferences::Text(seenKey), "\n");
  // A name seen again moves to the end, so that the one dropped at the ninth is the one seen
  // longest ago.
  std::erase(seen, NameOf(game));
  seen.push_back(NameOf(game));
  if (seen.size() > mostSeen) seen.erase(seen.begin());
  Preferences::SetText(seenKey, Join(seen, "\n"));
}

void SaveGameManager::Load() {
  GamesService::Open(saveGameKey).Then(*this, [this](const Request<SavedGame>& opening) {
    if (!opening.done()) return OnLoadGameFailedEvent.Raise();
    const SavedGame& game = opening.answer();
    GamesService::Read(game).Then(*this, [this, game](const Request<std::string>& reading) {
      if (!reading.done()) return OnLoadGameFailedEvent.Raise();
      // Set before the event, so that its handlers can already ask IsForeign() and call SetSeen().
      loaded_ = game;
      OnLoadGameProgressEvent.Raise(reading.answer());
    });
  });
}

void SaveGameManager::Save(std::string progressionData) {
  if (progressionData.empty()) return;
  // Text still waiting means that an opening is under way. Its callback will write whatever waits
  // by then, so within `patience` replacing the text is enough.
  const bool isOpening = !std::exchange(waiting_, std::move(progressionData)).empty();
  if (isOpening && Clock::RealTime() - openingSince_ < patience) return;
  opening_.Abandon();
  opening_ = GamesService::Open(saveGameKey);
  openingSince_ = Clock::RealTime();
  opening_.Then(*this, [this](const Request<SavedGame>& opening) {
    if (opening.done() && !IsForeign(opening.answer())) return Commit(opening.answer());
    // Text left here would make the next Save believe that an opening is still under way.
    waiting_.clear();
    if (opening.done()) OnForeignCopyEvent.Raise();
  });
}

void SaveGameManager::Commit(const SavedGame& game) {
  const Date now = Date::Now();
  SavedGame update = game;
  // The time of day, not the time played: NameOf needs its milliseconds.
  update.playedSeconds = now.SecondsSince(now.Midnight());
  update.description = "Saved game at " + now.Text();
  // Comes before the write: if that arrives but its answer doesn't, the next save must still know
  // the copy as its own.
  Remember(update);
  GamesService::Commit(update, std::exchange(waiting_, {}))
      .Then(*this, [this](const Request<SavedGame>& commit) {
        if (commit.done()) OnSaveGameProgressEvent.Raise();
      });
}

void SaveGameManager::Delete() {
  GamesService::Open(saveGameKey).Then(*this, [](const Request<SavedGame>& opening) {
    if (opening.done()) GamesService::Delete(opening.answer());
  });
}

}  // namespace ZelqPlugin
