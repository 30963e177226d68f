#pragma once

#include <functional>
#include <string>

#include "content/AssetBundle.h"
#include "engine/Routine.h"

// The archives of events and challenges. Each is a file in the data folder, and its version the preference of
// the same name. Names come from afar and from restored games: none but an archive's is ever touched.
namespace SetArchives {

bool IsName(std::string_view name);
// Deletes the file and its version.
void Forget(const std::string& name);

struct Order {
  std::string name, address;
  int version = 0;
  // Takes from the opened archive what is wanted of it, on a worker; it throws when that can't be done.
  std::function<void(const AssetBundlePointer&)> read;
  // A meta archive is copied out of the app, and used also when there is no room to keep it.
  bool isMeta = false;
  // From 0, when a download begins, to 1, when all has arrived.
  std::function<void(float progress)> onDownload = [](float) {};
};

// In the version that is wanted, or in the app.
bool IsOnDevice(const Order& order);

enum class Outcome { Read, BadName, Failed, Stalled, NoRoom };

// The stored one, the one in the app, or else the server's: the first that can be read. Only that is kept.
// The download ends with the routine.
RoutineFor<Outcome> Obtain(Order order);

}  // namespace SetArchives
