#include "skin/Skin.h"

#include <fstream>
#include <map>
#include <sstream>

#include "draw/Encoding.h"
#include "skin/SkinPicture.h"
#include "work/Sheet.h"
#include "work/Workers.h"

namespace fs = std::filesystem;

namespace {

bool HasMiddle(const SkinPicture& picture) {
  const Border& border = picture.border;
  return border.left + border.right < picture.width && border.bottom + border.top < picture.height;
}

const SkinPictures& Everything() {
  static const SkinPictures all = [] {
    SkinPictures made;
    for (SkinPictures (*some)() : {Panels, Buttons, Controls, Glyphs, Treasures, Packs, Decorations, Games}) {
      SkinPictures more = some();
      std::move(more.begin(), more.end(), std::back_inserter(made));
    }
    for (const SkinPicture& picture : made)
      if (!HasMiddle(picture))
        throw std::logic_error(picture.name + " has borders that leave nothing to stretch");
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

}  // namespace

void WriteMeasures(const SkinPictures& pictures, const fs::path& file) {
  std::map<std::string, std::string> measures;
  for (const auto& [name, width, height, drawing, edge, shadow] : pictures) {
    std::ostringstream json;
    if (edge != Border())
      json << "\"border\": [" << edge.left << ", " << edge.bottom << ", " << edge.right << ", " << edge.top
           << "]" << (shadow ? ", " : "");
    if (shadow) json << "\"shadow\": " << shadow;
    if (!json.str().empty()) measures[name] = json.str();
  }
  std::ofstream json(file);
  const char* before = "{\n";
  for (const auto& [name, text] : measures) {
    json << before << "  \"" << name << "\": {" << text << "}";
    before = ",\n";
  }
  json << "\n}\n";
  if (!json.flush()) throw std::runtime_error("can't write " + file.string());
}

const SkinPicture& SkinPictureNamed(const std::string& name) {
  for (const SkinPicture& picture : Everything())
    if (picture.name == name) return picture;
  throw std::invalid_argument("No picture of the skin is called " + name);
}

void MakeSkinSheet(const Order& order) {
  constexpr int room = 200;
  Picture sheet = MakeSheet(16, Everything().size(), [](size_t i) {
    Picture picture = Whole(Everything()[i]);
    double scale = std::min(1.0, double(room) / std::max(picture.width, picture.height));
    return scale < 1 ? Resized(picture, int(picture.width * scale), int(picture.height * scale)) : picture;
  });
  SavePng(sheet, order.folder / "skin.png");
}

void MakeSkin(const Order& order) {
  fs::path ui = order.folder / "ui";
  fs::create_directories(ui);
  const SkinPictures& pictures = Everything();
  InParallel(pictures.size(),
             [&](size_t i) { SavePng(Whole(pictures[i]), ui / (pictures[i].name + ".png")); });
  WriteMeasures(pictures, ui / "sprites.json");
}
