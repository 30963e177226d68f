#include "skin/Skin.h"

#include <fstream>
#include <map>
#include <sstream>

#include "draw/Encoding.h"
#include "skin/SkinPicture.h"
#include "work/Workers.h"

namespace fs = std::filesystem;

namespace {

SkinPictures Everything() {
  SkinPictures all;
  for (SkinPictures (*some)() : {Panels, Buttons, Controls, Glyphs, Treasures, Decorations}) {
    SkinPictures more = some();
    std::move(more.begin(), more.end(), std::back_inserter(all));
  }
  return all;
}

// The whole picture, with the empty room around what was drawn: sizes and borders count from there.
Picture Whole(const SkinPicture& picture) {
  Picture whole(0, 0, picture.width, picture.height);
  Lay(whole, Render(picture.drawing, {0, 0, double(picture.width), double(picture.height)}));
  return whole;
}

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
  if (!json) throw std::runtime_error("can't write " + file.string());
}

}  // namespace

void MakeSkin(const Order& order) {
  fs::path ui = order.folder / "ui";
  fs::create_directories(ui);
  SkinPictures pictures = Everything();
  InParallel(pictures.size(),
             [&](size_t i) { SavePng(Whole(pictures[i]), ui / (pictures[i].name + ".png")); });
  WriteMeasures(pictures, ui / "sprites.json");
}
