#pragma once

#include <string>
#include <vector>

struct PackedFile {
  std::string name, bytes;
};

// An archive with these files, as they are: pictures can't be made smaller. The same files always give the
// same bytes.
std::string Zipped(const std::vector<PackedFile>& files);
