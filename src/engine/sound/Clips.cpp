#include "engine/sound/Clips.h"

#include <fstream>
#include <iterator>
#include <map>

#include "base/Jobs.h"
#include "base/Log.h"
#include "engine/Resources.h"
#include "engine/sound/OggReader.h"

namespace {

// Music of this size is let go when nobody plays it any more and other music comes.
constexpr size_t large = 256 * 1024;

struct Entry {
  std::string file;
  float seconds = 0;
  std::shared_ptr<const std::string> bytes;
  bool asked = false;
};

std::map<std::string, Entry, std::less<>>& Entries() {
  static std::map<std::string, Entry, std::less<>> entries;
  return entries;
}

Entry& Find(std::string_view clip) {
  const auto known = Entries().find(clip);
  if (known != Entries().end()) return known->second;
  Entry entry;
  entry.file = Resources::File(clip, {".ogg"});
  entry.seconds = OggReader::SecondsOf(entry.file);
  if (entry.seconds <= 0) LogWarning("there is no sound \"" + std::string(clip) + "\"");
  return Entries().emplace(clip, std::move(entry)).first->second;
}

void LetGoOfUnused() {
  for (auto& [clip, entry] : Entries()) {
    if (!entry.bytes || entry.bytes->size() < large || entry.bytes.use_count() > 1) continue;
    entry.bytes.reset();
    entry.asked = false;
  }
}

}  // namespace

float Clips::SecondsOf(std::string_view clip) { return Find(clip).seconds; }

std::shared_ptr<const std::string> Clips::Bytes(std::string_view clip) {
  Entry& entry = Find(clip);
  if (entry.asked || entry.seconds <= 0) return entry.bytes;
  entry.asked = true;
  auto bytes = std::make_shared<std::string>();
  Jobs::Run(
      [file = entry.file, bytes] {
        std::ifstream stream(file, std::ios::binary);
        bytes->assign(std::istreambuf_iterator<char>(stream), {});
      },
      [&entry, bytes] {
        if (bytes->size() >= large) LetGoOfUnused();
        entry.bytes = bytes;
      });
  return nullptr;
}
