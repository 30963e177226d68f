#include "work/PictureFile.h"

#include <atomic>
#include <chrono>
#include <cstring>
#include <filesystem>
#include <fstream>
#include <optional>
#include <sstream>

#include <unistd.h>

#include "draw/Encoding.h"

namespace fs = std::filesystem;

namespace {

struct Place {
  int32_t x, y, width, height;
  uint64_t size;
};

std::string Setting(const char* name) {
  const char* value = std::getenv(name);
  return value ? value : "";
}

fs::path KeptPictures() {
  static const fs::path folder = [] {
    fs::path chosen = Setting("ATELIER_CACHE");
    if (chosen.empty()) {
      fs::path caches = Setting("XDG_CACHE_HOME");
      chosen = (caches.empty() ? fs::path(Setting("HOME")) / ".cache" : caches) / "styling-atelier";
    }
    fs::create_directories(chosen);
    return chosen;
  }();
  return folder;
}

std::string NameOf(const Drawing& drawing, const Box& frame, double scale) {
  std::ostringstream name;
  name << std::hex << Fingerprint(drawing) << '-' << std::dec << frame.left << ',' << frame.top << ','
       << frame.Width() << 'x' << frame.Height() << '@' << scale;
  return name.str();
}

std::optional<PictureFile> Read(const fs::path& path) {
  std::ifstream file(path, std::ios::binary);
  Place place;
  if (!file.read(reinterpret_cast<char*>(&place), sizeof place)) return {};
  std::string bytes((std::istreambuf_iterator<char>(file)), {});
  if (bytes.size() != place.size) return {};
  return PictureFile{place.x, place.y, place.width, place.height, std::move(bytes)};
}

// Written beside and renamed, since other programs may read or write the same picture at this moment.
void Write(const fs::path& path, const PictureFile& picture) {
  static std::atomic<int> count = 0;
  fs::path beside = path.string() + '.' + std::to_string(getpid()) + '.' + std::to_string(count++);
  Place place{picture.x, picture.y, picture.width, picture.height, picture.bytes.size()};
  std::ofstream file(beside, std::ios::binary);
  file.write(reinterpret_cast<const char*>(&place), sizeof place);
  file.write(picture.bytes.data(), picture.bytes.size());
  file.close();
  if (file) fs::rename(beside, path);
}

}  // namespace

Picture PictureFile::Decoded() const {
  if (IsEmpty()) return {};
  Picture picture = DecodeWebp(bytes);
  picture.x = x;
  picture.y = y;
  return picture;
}

PictureFile Kept(const std::string& name, const std::function<PictureFile()>& make) {
  fs::path path = KeptPictures() / (name + '-' + DRAWING_VERSION);
  if (std::optional<PictureFile> kept = Read(path)) {
    std::error_code ignored;
    fs::last_write_time(path, fs::file_time_type::clock::now(), ignored);
    return *std::move(kept);
  }
  PictureFile picture = make();
  Write(path, picture);
  return picture;
}

PictureFile Drawn(const Drawing& drawing, const Box& frame, double scale) {
  return Kept(NameOf(drawing, frame, scale), [&] {
    Picture picture = Render(drawing, frame, scale);
    PictureFile drawn{picture.x, picture.y, picture.width, picture.height, {}};
    if (picture.width > 0) drawn.bytes = EncodeWebp(picture);
    return drawn;
  });
}

void TidyKeptPictures() {
  auto monthAgo = fs::file_time_type::clock::now() - std::chrono::months(1);
  for (const fs::directory_entry& entry : fs::directory_iterator(KeptPictures())) {
    std::error_code gone;
    if (entry.last_write_time(gone) < monthAgo && !gone) fs::remove(entry.path(), gone);
  }
}
