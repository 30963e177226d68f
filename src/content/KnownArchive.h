#pragma once

#include <string>
#include <vector>

#include "content/AssetBundle.h"

// What this version of the game knows of an archive: the check-sum of its own form, and the pictures that its
// tables place in it. The content server may have been given a newer form, for a later version or a new
// event: one that holds all of these pictures is as good.
class KnownArchive {
 public:
  // By its path below the server's address. On the main thread.
  explicit KnownArchive(const std::string& path);

  // On any thread. Of an archive that is newer than the app nothing is known: it is taken as it is.
  bool IsServedBy(const AssetBundle& archive, const std::string& bytes) const;

 private:
  std::string name_, checkSums_;
  std::vector<std::string> pictures_;
};
