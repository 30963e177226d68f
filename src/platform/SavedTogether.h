#pragma once

#include <functional>
#include <string>
#include <vector>

// Files of the data folder that belong together: whenever the game ends, all of them are new, or none is.
struct FileToSave {
  std::string name;
  std::function<std::string()> make;  // called off the frame
};

namespace Files {

// In order with everything that Folder::WriteLater writes.
void WriteTogether(std::vector<FileToSave> files, std::function<void(bool written)> then);

}  // namespace Files

namespace Preferences {

// Together with the changed preferences, if there are any.
void SaveWith(std::vector<FileToSave> files, std::function<void(bool written)> then = {});

// While one lives, saves wait, and at its end all of them are one. What is read meanwhile is still the old.
class OneSave {
 public:
  OneSave();
  ~OneSave();
  OneSave(const OneSave&) = delete;
  OneSave& operator=(const OneSave&) = delete;
};

}  // namespace Preferences
