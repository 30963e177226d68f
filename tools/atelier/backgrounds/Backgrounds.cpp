/*
 * Gathers the backgrounds of four makers into one list and turns them into WebP files, or into
 * small pictures on one sheet. Both ways take the same path: a scene is made, named by a hash of
 * its contents, and taken by the camera unless a picture is kept under that name. The list is
 * built once, on first use, and the workers share it.
 */
#include "backgrounds/Backgrounds.h"

#include <sstream>
#include <stdexcept>

#include "draw/Encoding.h"
#include "work/Files.h"
#include "work/Sheet.h"
#include "work/Workers.h"

namespace fs = std::filesystem;

namespace {

void Describe(std::ostream& text, const Depth& depth) {
  text << Fingerprint(depth.things) << ' ' << Fingerprint(depth.lights) << ' ' << depth.blur << ' '
       << depth.power << ' ';
}

// The same for equal scenes and, in practice, for no others.
std::string NameOf(const Scene& scene) {
  // Whatever changes the picture must be written here: with a field left out, a changed scene
  // would find the old picture.
  std::ostringstream text;
  for (const Depth& depth : scene.behind) Describe(text, depth);
  const Ground& ground = scene.ground;
  text << Fingerprint(ground.drawing) << ' ' << ground.line << ' ' << ground.shine << ' ' << ground.blur
       << ' ';
  for (const Depth& depth : scene.before) Describe(text, depth);
  text << scene.bloom << ' ' << scene.vignette;
  // 64-bit FNV-1a. The cast to uint8_t keeps a negative char from flipping the upper bits.
  uint64_t hash = 0xcbf29ce484222325;
  for (char letter : text.str()) hash = (hash ^ uint8_t(letter)) * 0x100000001b3;
  return "scene-" + std::to_string(hash);
}

}  // namespace

const std::vector<Background>& Backgrounds() {
  static const std::vector<Background> all = [] {
    std::vector<Background> made;
    for (auto some : {Halls, Towns, Gardens, Shores})
      for (const Background& background : some()) made.push_back(background);
    return made;
  }();
  return all;
}

const Background& BackgroundNamed(const std::string& name) {
  for (const Background& background : Backgrounds())
    if (background.name == name) return background;
  throw std::invalid_argument("No background is called " + name);
}

PictureFile PictureOf(const Background& background) {
  Scene scene = background.make();
  // The scene is made every time, since the name comes from it; the costly work waits in the
  // lambda.
  return Kept(NameOf(scene), [&] {
    Picture picture = TakePicture(scene);
    return PictureFile{0, int(view.top), picture.width, picture.height, EncodeWebp(picture)};
  });
}

void MakeBackgrounds(const Order& order) {
  fs::path folder = order.folder / "backgrounds";
  fs::create_directories(folder);
  const std::vector<Background>& all = Backgrounds();
  InParallel(all.size(), [&](size_t i) {
    if (!order.Wants(all[i].name)) return;
    WriteIfChanged(folder / (std::string(all[i].name) + ".webp"), PictureOf(all[i]).bytes);
  });
}

void MakeBackgroundSheet(const Order& order) {
  auto small = [](size_t i) { return Resized(PictureOf(Backgrounds()[i]).Decoded(), 270, 600); };
  SavePng(MakeSheet(9, Backgrounds().size(), small), order.folder / "backgrounds.png");
}
