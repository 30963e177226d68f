#include "skin/Skin.h"

#include <fstream>
#include <map>

#include "draw/Encoding.h"
#include "skin/SkinPicture.h"
#include "work/Workers.h"

namespace fs = std::filesystem;

namespace {

const SkinPictures& Everything() {
  static const SkinPictures all = [] {
    SkinPictures made;
    for (SkinPictures (*some)() : {Panels, Buttons, Controls, Glyphs, Treasures, Decorations}) {
      SkinPictures more = some();
      std::move(more.begin(), more.end(), std::back_inserter(made));
    }
    return made;
  }();
  return all;
}

// The whole picture, with the empty room around what was drawn: sizes and borders count from there.
Picture Whole(const SkinPicture& picture) {
  Picture whole(0, 0, picture.width, picture.height);
  Lay(whole, Render(picture.drawing, {0, 0, double(picture.width), double(picture.height)}));
  return whole;
}

void WriteBorders(const SkinPictures& pictures, const fs::path& file) {
  std::map<std::string, Border> border;
  for (const SkinPicture& picture : pictures)
    if (picture.border != Border()) border[picture.name] = picture.border;
  std::ofstream json(file);
  const char* before = "{\n";
  for (const auto& [name, edge] : border) {
    json << before << "  \"" << name << "\": {\"border\": [" << edge.left << ", " << edge.bottom << ", "
         << edge.right << ", " << edge.top << "]}";
    before = ",\n";
  }
  json << "\n}\n";
  if (!json) throw std::runtime_error("can't write " + file.string());
}

}  // namespace

const SkinPicture& SkinPictureNamed(const std::string& name) {
  for (const SkinPicture& picture : Everything())
    if (picture.name == name) return picture;
  throw std::invalid_argument("No picture of the skin is called " + name);
}

void MakeSkin(const Order& order) {
  fs::path ui = order.folder / "ui";
  fs::create_directories(ui);
  const SkinPictures& pictures = Everything();
  InParallel(pictures.size(),
             [&](size_t i) { SavePng(Whole(pictures[i]), ui / (pictures[i].name + ".png")); });
  WriteBorders(pictures, ui / "sprites.json");
}
