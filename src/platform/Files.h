#pragma once

#include <cstdint>
#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

// A folder that is read and written by names, such as "PlayerState.bin" or "Profile/look 3.png". Names may
// come from anywhere: one that would lead out of the folder is not plain, finds nothing and writes nothing.
class Folder {
 public:
  // Lies nowhere: nothing is found in it and nothing can be written.
  Folder() = default;
  explicit Folder(std::string path) : path_(std::move(path)) {}

  const std::string& path() const { return path_; }
  // The full path of a plain name, else an empty text. A full path into the folder stands for its name.
  std::string PathOf(std::string_view name) const;

  bool Has(std::string_view name) const;
  // The same, but a folder of that name doesn't count.
  bool HasFile(std::string_view name) const;
  // In bytes; 0 when there is none.
  size_t SizeOf(std::string_view name) const;
  std::optional<std::string> Read(std::string_view name) const;
  // The names of the files directly in a folder below this one, sorted.
  std::vector<std::string> List(std::string_view below = "", std::string_view ending = "") const;

  // A file is replaced whole or not at all; folders on the way to it are made. False: it could not be
  // written, and what was there still is.
  bool Write(std::string_view name, std::string_view bytes) const;
  // The same off the frame, in the order of the calls. Reading afterwards finds the new content.
  void WriteLater(std::string_view name, std::string bytes,
                  std::function<void(bool written)> then = {}) const;
  // `make` is called off the frame too, for what takes long to put into bytes.
  void WriteLater(std::string_view name, std::function<std::string()> make,
                  std::function<void(bool written)> then = {}) const;
  bool Append(std::string_view name, std::string_view text) const;
  // True when the file is gone afterwards. A folder of that name stays: names may come from anywhere.
  bool Delete(std::string_view name) const;
  // A folder too, with all that is in it.
  bool DeleteAll(std::string_view name) const;
  bool Rename(std::string_view name, std::string_view newName) const;
  // Keeps a damaged file under another name, for whoever wants to look into it.
  void SetAside(std::string_view name) const;

 private:
  std::string SettledPathOf(std::string_view name) const;

  std::string path_;
};

namespace Files {

struct Places {
  // What the game keeps on the device. Lost when the player removes the app.
  std::string data;
  // What the device and the outside services keep: pictures, purchases, saved games. Outlives `data`.
  std::string outside;
  // What the app brought along.
  std::string packed;
};
void Use(const Places& places);
// Takes a folder for this process until it ends, in whatever way. False: another one has it.
bool Claim(const std::string& folder);

const Folder& Data();
const Folder& Outside();
const Folder& Packed();

// As when the player removes the app. What others keep in the data folder stays.
void RemoveOwnData();

// In whole megabytes; the setting "disk.free" stands for a device with so much room.
int FreeMegabytes();

bool IsPlainName(std::string_view name);

// For those who read a file or a folder by its path: what was given to WriteLater is there afterwards.
void WaitUntilWritten(const std::string& path);

}  // namespace Files
