#pragma once

#include <string>

#include "base/Json.h"
#include "engine/Component.h"

// What the more-games service has to say; nothing when it can't be reached or makes no sense.
RoutineFor<Json> AskMoreGamesService();

// Keeps the small pictures by which a button advertises the makers' other games, and looks for new ones
// whenever a scene opens.
class Twirlocaching final : public Component {
 public:
  struct Creative {
    std::string file, clickUrl;
  };

  static Twirlocaching& Instance();

  void CheckForTwirlo();
  // Another one at each call, also across runs. While none has been fetched: no file, and the built-in link.
  static Creative showTwirlo();

 protected:
  void OnCreate() override;

 private:
  Routine FetchDynamictwirlo();

  Running fetch_;
};
