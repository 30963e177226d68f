#include "work/Commands.h"

#include <fstream>

#include "draw/Encoding.h"
#include "work/Frame.h"
#include "work/Look.h"
#include "work/PictureFile.h"
#include "work/Sheet.h"
#include "work/Workers.h"

namespace fs = std::filesystem;

namespace {

template <typename T>
std::vector<const T*> Wanted(const std::vector<T>& all, const Order& order) {
  std::vector<const T*> wanted;
  for (const T& one : all)
    if (order.Wants(one.name)) wanted.push_back(&one);
  return wanted;
}

constexpr Box wholeFigure{140, 200, 940, 1760};
constexpr Box portrait{400, 230, 680, 600};

Look Undressed(const Figure& figure) {
  return {figure.name, figure.name, "peach", "long_waves", "brown", "natural", "rose", {}};
}

// An item as it lies in the tray, filling the picture.
Picture DrawInTray(const Item& item) {
  constexpr double side = 200;
  static const Body body(Figures().front(), Body::Shown::InTray);
  Drawing drawing = item.DrawOn(body);
  Picture whole = Drawn(drawing, frame, .5).Decoded();
  if (whole.width == 0) return {};
  double scale = std::min(3.0, .5 * side * .92 / std::max(whole.width, whole.height));
  return Drawn(drawing, frame, scale).Decoded();
}

}  // namespace

void MakeItems(const Order& order) {
  for (const Figure& figure : Figures()) {
    Body body(figure);
    fs::path folder = order.folder / figure.name;
    fs::create_directories(folder);
    std::vector<const Item*> items = Wanted(Wardrobe(), order);
    std::vector<PictureFile> pictures =
        MapInParallel(items, [&](const Item* item) { return Drawn(item->DrawOn(body), frame); });
    std::ofstream places(folder / "layers.json");
    for (size_t i = 0; i < items.size(); ++i) {
      const PictureFile& picture = pictures[i];
      std::ofstream(folder / (items[i]->name + ".webp"), std::ios::binary) << picture.bytes;
      places << (i == 0 ? "{\n" : ",\n") << "  \"" << items[i]->name << "\": {\"slot\": \""
             << NameOf(items[i]->slot) << "\", \"x\": " << picture.x - margin
             << ", \"y\": " << picture.y - margin << ", \"width\": " << picture.width
             << ", \"height\": " << picture.height << "}";
    }
    places << "\n}\n";
  }
}

void MakeLooks(const Order& order) {
  std::vector<const Look*> looks = Wanted(Looks(), order);
  InParallel(looks.size(), [&](size_t i) {
    SavePng(Photograph(*looks[i], screen, 1), order.folder / (looks[i]->name + ".png"));
  });
}

void MakeModels(const Order& order) {
  std::vector<const Figure*> figures = Wanted(Figures(), order);
  auto save = [&](const char* name, const Box& view, double scale) {
    Picture sheet = MakeSheet(4, figures.size(),
                              [&](size_t i) { return Photograph(Undressed(*figures[i]), view, scale); });
    SavePng(sheet, order.folder / name);
  };
  save("models.png", wholeFigure, .5);
  save("portraits.png", portrait, 1.6);
}

void MakeSheets(const Order& order) {
  std::vector<const Item*> items = Wanted(Wardrobe(), order);
  SavePng(MakeSheet(10, items.size(), [&](size_t i) { return DrawInTray(*items[i]); }),
          order.folder / "items.png");
  std::vector<const Look*> looks = Wanted(Looks(), order);
  if (looks.empty()) return;
  SavePng(MakeSheet(6, looks.size(), [&](size_t i) { return Photograph(*looks[i], wholeFigure, .4); }),
          order.folder / "looks.png");
}
