#include "pack/Thumbnails.h"

#include <map>

#include "backgrounds/Backgrounds.h"
#include "garments/Underwear.h"
#include "work/Frame.h"
#include "work/Look.h"
#include "work/PictureFile.h"

namespace {

const Body& BodyInTray(const std::string& name) {
  static const std::map<std::string, Body> bodies = [] {
    std::map<std::string, Body> all;
    for (const Model& model : Models()) {
      const Stance& stance = model.stance.isSeated ? StanceNamed("relaxed") : model.stance;
      all.emplace(model.name, Body(model.In(stance), Body::Shown::InTray));
    }
    return all;
  }();
  return bodies.at(name);
}

// As large as fits.
Picture Fitted(const Drawing& drawing) {
  constexpr double rough = .5, room = .94, largest = 3;
  PictureFile small = Drawn(drawing, frame, rough);
  if (small.IsEmpty()) return {};
  double scale = std::min(largest, thumbnailSide * room * rough / std::max(small.width, small.height));
  return Drawn(drawing, frame, scale).Decoded();
}

// A square of the figure, `width` head units wide, with round corners.
Picture OnFace(const Look& look, Point middle, double width) {
  Body body(FigureNamed(look.model));
  Point at = body.Head()(middle);
  double half = width * body.Head().Scale() / 2;
  Box view{at.x - half, at.y - half, at.x + half, at.y + half};
  Drawing figure;
  for (const Layer& layer : LayersOf(look, body)) figure += layer.drawing;
  Path window = Rectangle(view.left, view.top, 2 * half, 2 * half, half * .3);
  return Drawn((Fill(window, "#fbe6ec") + figure).Inside(window), view, thumbnailSide / view.Width()).Decoded();
}

Picture OfPlace(const std::string& name) {
  constexpr int top = 520, side = 1080;
  Picture whole = PictureOf(BackgroundNamed(name)).Decoded(), part(0, 0, side, side);
  whole.x = 0;
  whole.y = -top;
  Lay(part, whole);
  return Resized(part, thumbnailSide, thumbnailSide);
}

Picture OfHair(const Item& hair, const Body& body) {
  const HairStyle& style = HairStyleNamed(hair.tags.front());
  const HairColour& colour = HairColourNamed("chestnut");
  return Fitted(DrawHairBehind(body, style, colour) + DrawHairInFront(body, style, colour));
}

}  // namespace

Picture ThumbnailOf(const Item& item, const std::string& model) {
  Look look{.model = model, .items = {&item}};
  switch (item.category) {
    case Category::Hair: return OfHair(item, BodyInTray(model));
    case Category::Eyes: return OnFace(look, {0, 190}, 220);
    case Category::Lips: return OnFace(look, {0, 288}, 130);
    case Category::Blush:
    case Category::Face: return OnFace(look, {0, 218}, 236);
    default: return Fitted(item.DrawOn(BodyInTray(model)));
  }
}

Picture ThumbnailOf(const GameItem& item) {
  if (item.item) return ThumbnailOf(*item.item, item.model);
  if (item.category == "bg") return OfPlace(item.drawing);
  if (item.category == "skintone") return OnFace({.model = item.model, .skin = item.drawing}, {0, 190}, 330);
  const Body& body = BodyInTray(item.model);
  return Fitted(item.category == "innerweartop" ? DrawUnderwearTop(body) : DrawUnderwearBottom(body));
}
