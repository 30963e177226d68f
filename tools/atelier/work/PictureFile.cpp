#include "work/PictureFile.h"

#include <cstring>
#include <optional>
#include <sstream>

#include "draw/Encoding.h"
#include "work/KeptFiles.h"

namespace {

struct Place {
  int32_t x, y, width, height;
};

std::string NameFor(const Drawing& drawing, const Box& frame, double scale) {
  std::ostringstream name;
  name << std::hex << Fingerprint(drawing) << '-' << std::dec << frame.left << ',' << frame.top << ','
       << frame.Width() << 'x' << frame.Height() << '@' << scale;
  return name.str();
}

std::optional<PictureFile> Find(const std::string& name) {
  std::optional<std::string> kept = FindKept(name);
  if (!kept || kept->size() < sizeof(Place)) return {};
  Place place;
  std::memcpy(&place, kept->data(), sizeof place);
  return PictureFile{place.x, place.y, place.width, place.height, kept->substr(sizeof place)};
}

void Keep(const std::string& name, const PictureFile& picture) {
  Place place{picture.x, picture.y, picture.width, picture.height};
  ::Keep(name, std::string(reinterpret_cast<const char*>(&place), sizeof place) + picture.bytes);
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
  std::string full = name + '-' + DRAWING_VERSION;
  if (std::optional<PictureFile> kept = Find(full)) return *std::move(kept);
  PictureFile picture = make();
  Keep(full, picture);
  return picture;
}

PictureFile Drawn(const Drawing& drawing, const Box& frame, double scale) {
  return Kept(NameFor(drawing, frame, scale), [&] {
    Picture picture = Render(drawing, frame, scale);
    PictureFile drawn{picture.x, picture.y, picture.width, picture.height, {}};
    if (picture.width > 0) drawn.bytes = EncodeWebp(picture);
    return drawn;
  });
}
