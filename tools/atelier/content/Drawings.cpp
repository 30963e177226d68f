#include "content/Drawings.h"

#include <algorithm>
#include <map>
#include <mutex>

#include "backgrounds/Backgrounds.h"
#include "face/Face.h"
#include "garments/Underwear.h"
#include "models/Model.h"
#include "work/Frame.h"

namespace {

const Body& BodyOf(const std::string& model) {
  static const auto bodies = [] {
    std::map<std::string, Body> all;
    for (const Figure& figure : Figures()) all.emplace(figure.name, Body(figure));
    return all;
  }();
  return bodies.at(model);
}

Drawing DrawSkin(const Model& model, const Skin& skin, const Body& body) {
  const Nails nails = model.polish ? Nails{*model.polish} : Nails{Mix(skin.base, skin.light, .6), 1};
  // Who sits is carried by a chair that has a shadow of its own.
  const Drawing ground = body.Table().isSeated ? Drawing() : DrawGroundShadow(body);
  return ground + DrawBody(body, skin, nails) + DrawHead(body.Table().face, skin).Placed(body.Head());
}

Drawing Draw(const GameItem& item) {
  const Body& body = BodyOf(item.model);
  if (item.item) return item.item->DrawOn(body);
  if (item.category == "skintone") return DrawSkin(ModelNamed(item.model), SkinNamed(item.drawing), body);
  return item.category == "innerweartop" ? DrawUnderwearTop(body) : DrawUnderwearBottom(body);
}

// Even a kept picture has to be described before it is found, which takes longer than all else.
PictureFile Once(const std::string& name, const std::function<PictureFile()>& make) {
  static std::mutex mutex;
  static std::map<std::string, PictureFile> made;
  std::unique_lock lock(mutex);
  if (const auto found = made.find(name); found != made.end()) return found->second;
  lock.unlock();
  PictureFile picture = make();
  lock.lock();
  return made.emplace(name, std::move(picture)).first->second;
}

}  // namespace

// Skin has no fine lines, and is the largest picture of all.
double DetailOf(const GameItem& item) {
  constexpr std::string_view seenFromNear[] = {"eyes", "lips", "face", "blush", "hair"};
  if (item.category == "skintone") return 1.5;
  return std::ranges::count(seenFromNear, item.category) > 0 ? 2 : 1;
}

PictureFile PictureOf(const GameItem& item) {
  if (item.category == "bg")
    return Once(item.drawing, [&] { return PictureOf(BackgroundNamed(item.drawing)); });
  return Once(item.Id(), [&] { return Drawn(Draw(item), frame, DetailOf(item)); });
}

// Short hair has nothing behind.
bool HasBack(const GameItem& item) { return item.item && item.item->HasBack() && !BackOf(item).IsEmpty(); }
PictureFile BackOf(const GameItem& item) {
  return Once(item.Id() + "_back",
              [&] { return Drawn(item.item->DrawBehind(BodyOf(item.model)), frame, DetailOf(item)); });
}

bool HasMask(const GameItem& item) { return item.item && item.item->hides; }
PictureFile MaskOf(const GameItem& item) {
  // A mask's edge is where it is half opaque: a soft one stays smooth when it is seen from near.
  constexpr double softness = 1.5;
  return Drawn(Soft(item.item->hides(BodyOf(item.model)), black, softness), frame, DetailOf(item));
}

PlaceOnFigure PlaceOf(const GameItem& item) {
  constexpr double pixelsPerUnit = 100;
  if (item.category == "bg") return {};
  const PictureFile picture = PictureOf(item);
  const double size = 1 / DetailOf(item);
  const double x = (picture.x + picture.width / 2.0) * size - margin;
  const double y = (picture.y + picture.height / 2.0) * size - margin;
  return {(x - screenWidth / 2) / pixelsPerUnit, (screenHeight / 2 - y) / pixelsPerUnit, size};
}
