#include "work/ProofSheets.h"

#include <algorithm>

#include "backgrounds/Backgrounds.h"
#include "draw/Encoding.h"
#include "models/Model.h"
#include "packing/Thumbnails.h"
#include "posters/Cast.h"
#include "skin/Skin.h"
#include "work/Look.h"
#include "work/Sheet.h"

namespace {

template <typename T>
std::vector<const T*> Wanted(const std::vector<T>& all, const Order& order) {
  std::vector<const T*> wanted;
  for (const T& one : all)
    if (order.Wants(one.name)) wanted.push_back(&one);
  return wanted;
}

constexpr Box wholeFigure{190, 180, 890, 1740}, withWideSkirts{90, 170, 990, 1740};

// The head and shoulders, wherever the pose has them.
Box PortraitOf(const Body& body) {
  Point eyes = body.Head()(Point{0, 210});
  return {eyes.x - 110, eyes.y - 150, eyes.x + 110, eyes.y + 130};
}

void Save(const Order& order, const char* name, int columns, size_t count,
          const std::function<Picture(size_t)>& make) {
  if (count > 0) SavePng(MakeSheet(columns, count, make), order.folder / name);
}

// A picture of one model who wears one thing, cut around the head.
Picture PortraitWith(const Model& model, const Item& item, const Box& around, double scale,
                     const char* hairColour = "") {
  Body body(FigureNamed(model.name));
  Point eyes = body.Head()(Point{0, 210});
  Look look{.model = model.name, .items = {&item}, .hairColour = hairColour};
  return Photograph(
      LayersOf(look, body),
      {eyes.x + around.left, eyes.y + around.top, eyes.x + around.right, eyes.y + around.bottom}, scale);
}

std::vector<const Item*> WantedOf(std::initializer_list<Category> categories, const Order& order) {
  std::vector<const Item*> items;
  for (const Item* item : Wanted(Wardrobe(), order))
    if (std::find(categories.begin(), categories.end(), item->category) != categories.end())
      items.push_back(item);
  return items;
}

}  // namespace

void MakeModels(const Order& order) {
  std::vector<const Model*> models = Wanted(Models(), order);
  auto undressed = [](const Model& model, const Body& body) { return LayersOf({.model = model.name}, body); };
  Save(order, "portraits.png", 4, models.size(), [&](size_t i) {
    Body body(FigureNamed(models[i]->name));
    return Photograph(undressed(*models[i], body), PortraitOf(body), models.size() > 2 ? 2.2 : 4.4);
  });
  Save(order, "models.png", 4, models.size(), [&](size_t i) {
    return Photograph(undressed(*models[i], Body(FigureNamed(models[i]->name))), wholeFigure, .6);
  });
  struct Posed {
    const Model* model;
    const Stance* stance;
  };
  std::vector<Posed> poses;
  for (const Model* model : models)
    for (const Stance& stance : Stances())
      if (stance.isSeated == model->stance.isSeated) poses.push_back({model, &stance});
  Save(order, "poses.png", 6, poses.size(), [&](size_t i) {
    const auto& [model, stance] = poses[i];
    return Photograph(undressed(*model, Body(model->In(*stance))), wholeFigure, models.size() > 1 ? .3 : .6);
  });
}

void MakeLook(const Order& order) {
  if (order.names.empty()) throw std::invalid_argument("look needs a model");
  const Look look = In(order.names.front(), {order.names.begin() + 1, order.names.end()});
  SavePng(Photograph(look, withWideSkirts, 1), order.folder / "look.png");
}

void MakeLooks(const Order& order) {
  constexpr int looksEach = 10;
  std::vector<const Model*> models = Wanted(Models(), order);
  Save(order, "looks.png", looksEach, models.size() * looksEach, [&](size_t i) {
    return Photograph(Dressed(*models[i / looksEach], int(i % looksEach)), withWideSkirts,
                      models.size() > 1 ? .34 : .5);
  });
}

void MakeHair(const Order& order) {
  constexpr const char* tones[] = {"brown", "blonde", "black", "chestnut"};
  std::vector<const Item*> styles = WantedOf({Category::Hair}, order);
  Save(order, "hair.png", 8, styles.size(), [&](size_t i) {
    const Model& model = ModelNamed(HairStyleNamed(styles[i]->tags.front()).isForMen ? "male_a" : "brd_a");
    return PortraitWith(model, *styles[i], {-140, -176, 140, 324}, styles.size() > 4 ? 1 : 2.4, tones[i % 4]);
  });
}

void MakeMakeUp(const Order& order) {
  std::vector<const Item*> items =
      WantedOf({Category::Eyes, Category::Lips, Category::Face, Category::Blush}, order);
  Save(order, "makeup.png", 10, items.size(), [&](size_t i) {
    return PortraitWith(Models()[i % Models().size()], *items[i], {-66, -63, 66, 81},
                        items.size() > 12 ? 1.7 : 4);
  });
}

void MakeTray(const Order& order) {
  // Make-up looks alike on all faces.
  const std::string face = Models().front().name;
  std::vector<const GameItem*> items;
  for (const GameItem& item : Catalogue()) {
    bool isWanted = order.Wants(item.Id()) || order.Wants(item.item ? item.item->name : item.theme);
    if (isWanted && (item.theme != "Beauty" || item.model == face)) items.push_back(&item);
  }
  Save(order, "tray.png", 30, items.size(), [&](size_t i) { return ThumbnailOf(*items[i]).Decoded(); });
}

void MakeFittings(const Order& order) {
  std::vector<const Item*> items = Wanted(Wardrobe(), order);
  size_t bodies = Figures().size();
  Save(order, "fittings.png", int(bodies), items.size() * bodies, [&](size_t i) {
    return Photograph(Look{.model = Figures()[i % bodies].name, .items = {items[i / bodies]}}, wholeFigure,
                      items.size() > 4 ? .25 : .5);
  });
}

void MakeSheets(const Order& order) {
  for (auto* make :
       {MakeModels, MakeLooks, MakeHair, MakeMakeUp, MakeTray, MakeBackgroundSheet, MakeSkinSheet})
    make(order);
}
