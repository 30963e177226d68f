#pragma once

#include <limits>
#include <string>

#include "base/Request.h"

// One try to bring an archive from the content server into storage: it is fetched, checked, and only then
// written. Whoever asks for one that is under way joins it, so none is fetched twice at once.
namespace ArchiveTransfer {

struct Terms {
  // In megabytes. It must be more than one and a half times the archive's size.
  double budget = std::numeric_limits<double>::infinity();
  int longestSilence = 30;
};

// By its path below the server's address and the data folder. The answer is its size in megabytes; refused:
// there is no room for it. The connection is closed when the last who asked has abandoned it.
Request<double> Begin(const std::string& path, Terms terms = {});
// From 0 to 1; 0 for one that isn't under way.
float Progress(const std::string& path);

// What downloads may take of the disk, in megabytes.
double DiskBudget();
// How long to wait after so many failures in a row, in seconds.
double PauseAfter(int failures);

}  // namespace ArchiveTransfer
