#pragma once

#include <string>

#include "base/Event.h"
#include "base/Request.h"
#include "platform/GamesService.h"

namespace ZelqPlugin {

// The copy of the player's progress that the games service keeps, for another device or a new installation.
class SaveGameManager : public Object {
 public:
  static SaveGameManager& Instance();

  // The text arrives by the event; a copy that was never written is empty.
  void Load();
  // Several at once: the last one counts. A service that has been silent for too long is asked anew.
  void Save(std::string progressionData);
  void Delete();

  Event<const std::string&> OnLoadGameProgressEvent;
  // The service didn't answer, or its copy can't be read: nothing is known of what it holds.
  Event<> OnLoadGameFailedEvent;
  Event<> OnSaveGameProgressEvent;

 private:
  void Commit(const GamesService::SavedGame& game);

  std::string waiting_;  // to be written
  Request<GamesService::SavedGame> opening_;
  double openingSince_ = 0;
};

}  // namespace ZelqPlugin
