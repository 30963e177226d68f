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
  // Several at once: the last one counts. A service that has been silent for too long is asked anew. What
  // another device has written since isn't replaced.
  void Save(std::string progressionData);
  void Delete();

  Event<const std::string&> OnLoadGameProgressEvent;
  // The service didn't answer, or its copy can't be read: nothing is known of what it holds.
  Event<> OnLoadGameFailedEvent;
  Event<> OnSaveGameProgressEvent;
  // Another device has written the copy since this one has last seen it, which a save has found out.
  Event<> OnForeignCopyEvent;
  // The same of the copy that was just loaded. Once the player is asked about it, it counts as seen.
  bool IsForeign() const { return IsForeign(loaded_); }
  void SetSeen() { Remember(loaded_); }

 private:
  static bool IsForeign(const GamesService::SavedGame& game);
  static void Remember(const GamesService::SavedGame& game);
  void Commit(const GamesService::SavedGame& game);

  GamesService::SavedGame loaded_;
  std::string waiting_;  // to be written
  Request<GamesService::SavedGame> opening_;
  double openingSince_ = 0;
};

}  // namespace ZelqPlugin
