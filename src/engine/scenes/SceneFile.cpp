/*
 * Loads an XML file into memory, finds the line of any name in it, and counts and reports
 * mistakes. The document is parsed inside the text that was read, so the address of a name also
 * tells its offset, which PlaceOf looks up among the line starts.
 */
#include "engine/scenes/SceneFile.h"

#include <algorithm>
#include <fstream>
#include <numeric>
#include <set>
#include <utility>

#include "base/Log.h"

namespace {

// Places outlive the files that they are in.
std::string_view Lasting(const std::string& path) {
  // A set doesn't move its strings when it grows and this one is never emptied, so the views stay
  // valid.
  static std::set<std::string> paths;
  return *paths.insert(path).first;
}

// How many letters have to be put in, taken out or changed to make one of the other, whatever their case.
size_t Distance(std::string_view a, std::string_view b) {
  // row[j] is the distance from the letters of a seen so far to the first j letters of b. One row
  // is enough because diagonal keeps the value that was just overwritten.
  std::vector<size_t> row(b.size() + 1);
  std::iota(row.begin(), row.end(), 0);
  for (size_t i = 0; i < a.size(); ++i) {
    size_t diagonal = std::exchange(row[0], i + 1);
    for (size_t j = 0; j < b.size(); ++j) {
      const size_t change = diagonal + (std::tolower(a[i]) != std::tolower(b[j]));
      diagonal = row[j + 1];
      row[j + 1] = std::min({change, row[j] + 1, diagonal + 1});
    }
  }
  return row.back();
}

}  // namespace

void Mistakes::Add(FilePlace place, std::string_view reason) {
  // Counted even when nobody is told, so callers can still see that something was wrong.
  ++count_;
  if (telling_ == Telling::Nobody) return;
  LogError(std::string(place.file) + ":" + std::to_string(place.line) + ": " + std::string(reason));
}

std::string Quoted(std::string_view text) { return "\"" + std::string(text) + "\""; }

std::string Suggestion(std::string_view written, const std::vector<std::string_view>& known) {
  std::string_view best;
  // The longer the name, the more may differ: up to 3 letters for one of 7. Among equally near
  // names the first one wins.
  size_t least = 1 + written.size() / 3;
  for (const std::string_view each : known) {
    const size_t distance = Distance(written, each);
    if (distance <= least && (best.empty() || distance < least)) best = each, least = distance;
  }
  return best.empty() ? "" : " (did you mean \"" + std::string(best) + "\"?)";
}

std::shared_ptr<const SceneFile> SceneFile::Read(const std::string& path, Mistakes& mistakes) {
  std::ifstream stream(path, std::ios::binary);
  if (!stream) return nullptr;
  const std::shared_ptr<SceneFile> file(new SceneFile);
  file->path_ = path;
  file->text_.assign(std::istreambuf_iterator<char>(stream), {});
  file->lineStarts_.push_back(0);
  // Has to come before parsing, which changes the text in place.
  for (size_t i = 0; i < file->text_.size(); ++i) {
    if (file->text_[i] == '\n') file->lineStarts_.push_back(i + 1);
  }
  const pugi::xml_parse_result result = file->document_.load_buffer_inplace(
      file->text_.data(), file->text_.size(), pugi::parse_default, pugi::encoding_utf8);
  if (result) return file;
  mistakes.Add(file->PlaceOf(file->text_.data() + result.offset), result.description());
  return nullptr;
}

FilePlace SceneFile::PlaceOf(const char* name) const {
  // The first line start beyond the name has the line number as its index, counted from 1: with
  // starts 0, 10 and 25, offset 12 gives 2.
  const auto line =
      std::upper_bound(lineStarts_.begin(), lineStarts_.end(), static_cast<size_t>(name - text_.data()));
  return {Lasting(path_), static_cast<int>(line - lineStarts_.begin())};
}
