#include "work/Commands.h"

#include <fstream>

#include "backgrounds/Backgrounds.h"
#include "draw/Encoding.h"
#include "models/Model.h"
#include "skin/Skin.h"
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

constexpr Box wholeFigure{190, 180, 890, 1740};

// The head and shoulders, wherever the pose has them.
Box PortraitOf(const Body& body) {
  Point eyes = body.Head()(Point{0, 210});
  return {eyes.x - 110, eyes.y - 150, eyes.x + 110, eyes.y + 130};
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
  std::vector<const Model*> models = Wanted(Models(), order);
  auto save = [&](const char* name, int columns, size_t count, const std::function<Picture(size_t)>& make) {
    SavePng(MakeSheet(columns, count, make), order.folder / name);
  };
  auto undressed = [](const Model& model, const Body& body) {
    return LayersOf({model.name, model.name}, body);
  };
  save("portraits.png", 4, models.size(), [&](size_t i) {
    Body body(FigureNamed(models[i]->name));
    return Photograph(undressed(*models[i], body), PortraitOf(body), models.size() > 2 ? 2.2 : 4.4);
  });
  save("models.png", 4, models.size(), [&](size_t i) {
    return Photograph(undressed(*models[i], Body(FigureNamed(models[i]->name))), wholeFigure, .6);
  });
  const std::vector<Stance>& stances = Stances();
  save("poses.png", int(stances.size()), models.size() * stances.size(), [&](size_t i) {
    const Model& model = *models[i / stances.size()];
    return Photograph(undressed(model, Body(model.In(stances[i % stances.size()]))), wholeFigure, .3);
  });
}

void MakeHair(const Order& order) {
  std::vector<const HairStyle*> styles = Wanted(HairStyles(), order);
  constexpr const char* tones[] = {"brown", "blonde", "black", "chestnut"};
  Picture sheet = MakeSheet(8, styles.size(), [&](size_t i) {
    const HairStyle& style = *styles[i];
    Look look{.name = {},
              .model = style.isForMen ? "male_a" : "brd_a",
              .hair = style.name,
              .hairColour = tones[i % 4]};
    Body body(FigureNamed(look.model));
    Point eyes = body.Head()(Point{0, 200});
    return Photograph(LayersOf(look, body), {eyes.x - 140, eyes.y - 170, eyes.x + 140, eyes.y + 330},
                      styles.size() > 4 ? 1 : 2.4);
  });
  SavePng(sheet, order.folder / "hair.png");
}

void MakeSheets(const Order& order) {
  if (order.Wants("skin")) SavePng(SkinSheet(), order.folder / "skin.png");
  if (order.Wants("backgrounds")) SavePng(BackgroundSheet(), order.folder / "backgrounds.png");
  std::vector<const Item*> items = Wanted(Wardrobe(), order);
  if (!items.empty())
    SavePng(MakeSheet(10, items.size(), [&](size_t i) { return DrawInTray(*items[i]); }),
            order.folder / "items.png");
  std::vector<const Look*> looks = Wanted(Looks(), order);
  if (looks.empty()) return;
  SavePng(MakeSheet(6, looks.size(), [&](size_t i) { return Photograph(*looks[i], wholeFigure, .4); }),
          order.folder / "looks.png");
}
