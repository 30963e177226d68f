#include "state/SaveGameManager.h"

#include <utility>

#include "base/Clock.h"
#include "base/Date.h"

namespace ZelqPlugin {

namespace {
constexpr std::string_view saveGameKey = "BruqSaveGame";
constexpr double patience = 10;  // seconds
using GamesService::SavedGame;
}  // namespace

SaveGameManager& SaveGameManager::Instance() {
  static SaveGameManager manager;
  return manager;
}

void SaveGameManager::Load() {
  GamesService::Open(saveGameKey).Then(*this, [this](const Request<SavedGame>& opening) {
    if (!opening.done()) return OnLoadGameFailedEvent.Raise();
    GamesService::Read(opening.answer()).Then(*this, [this](const Request<std::string>& reading) {
      if (reading.done())
        OnLoadGameProgressEvent.Raise(reading.answer());
      else
        OnLoadGameFailedEvent.Raise();
    });
  });
}

void SaveGameManager::Save(std::string progressionData) {
  if (progressionData.empty()) return;
  const bool isOpening = !std::exchange(waiting_, std::move(progressionData)).empty();
  if (isOpening && Clock::RealTime() - openingSince_ < patience) return;
  opening_.Abandon();
  opening_ = GamesService::Open(saveGameKey);
  openingSince_ = Clock::RealTime();
  opening_.Then(*this, [this](const Request<SavedGame>& opening) {
    if (opening.done())
      Commit(opening.answer());
    else
      waiting_.clear();
  });
}

void SaveGameManager::Commit(const SavedGame& game) {
  const Date now = Date::Now();
  SavedGame update = game;
  update.playedSeconds = now.SecondsSince(now.Midnight());
  update.description = "Saved game at " + now.Text();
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
