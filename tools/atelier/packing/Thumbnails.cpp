#include "packing/Thumbnails.h"

#include <algorithm>
#include <map>

#include "content/Drawings.h"
#include "draw/Encoding.h"
#include "face/Face.h"
#include "garments/Underwear.h"
#include "work/Frame.h"
#include "work/Look.h"

namespace {

// The longer side of a thumbnail.
constexpr double side = 184;

// Clothes of the one who sits are shown as they hang.
const Body& TrayBodyFor(const std::string& model) {
  static const auto bodies = [] {
    std::map<std::string, Body> all;
    for (const Figure& figure : Figures())
      all.emplace(figure.name, Body(figure.isSeated ? FigureNamed("brd_a") : figure, Body::Shown::InTray));
    return all;
  }();
  return bodies.at(model);
}

// A milliner's head. The game dyes whatever is on a picture of hair but its pale colours, so all of it is
// pale.
constexpr Colour skin = "#fbe9e3", shade = "#f0d2c9", line = "#dfb5ab";

Drawing DrawStand(const Features& features) {
  const Path head = Shape(OutlineOf(features)), neck = Shape({{-44, 250, corner},
                                                              {-46, 330},
                                                              {-60, 372},
                                                              {-112, 402},
                                                              {-104, 428},
                                                              {0, 440},
                                                              {104, 428},
                                                              {112, 402},
                                                              {60, 372},
                                                              {46, 330},
                                                              {44, 250, corner}});
  return Outlined(neck, skin, line, 4) + Soft(head, shade, 8).Moved({0, 22}).Inside(neck) +
         Outlined(head, shade, line, 4) + Soft(head, skin, 16).Moved({-10, -8}).Inside(head);
}

// Tied hair would lie there in loose parts.
Drawing DrawHair(const Item& item, const Body& body) {
  const Features& features = body.Table().face;
  // Hair is tucked behind them.
  const Drawing ears = Outlined(EarBelowHair(features, -1) + EarBelowHair(features, 1), skin, line, 4)
                           .Outside(Shape(OutlineOf(features)));

  const HairStyle& style = HairStyleNamed(item.tags.front());
  const HairColour& colour = HairColourNamed("chestnut");
  return DrawHairBehind(body, style, colour) + DrawStand(features).Placed(body.Head()) +
         DrawHairInFront(body, style, colour) + ears.Placed(body.Head());
}

// A square of somebody's face, `width` head units wide.
Drawing DrawOnFace(const Look& look, Point middle, double width) {
  const Body body(FigureNamed(look.model));
  const Point at = body.Head()(middle);
  const double size = width * body.Head().Scale();
  const Path window = Rectangle(at.x - size / 2, at.y - size / 2, size, size, size * .15);
  Drawing art = Fill(window, "#fbe6ec");
  for (const Layer& layer : LayersOf(look, body)) art += layer.drawing;
  return art.Inside(window);
}

Drawing DrawInTray(const GameItem& item) {
  const Body& body = TrayBodyFor(item.model);
  if (item.category == "skintone")
    return DrawOnFace({.model = item.model, .skin = item.drawing}, {0, 190}, 330);
  if (!item.item) return item.category == "innerweartop" ? DrawUnderwearTop(body) : DrawUnderwearBottom(body);
  const Look look{.model = item.model, .items = {item.item}};
  switch (item.item->category) {
    case Category::Hair: return DrawHair(*item.item, body);
    case Category::Eyes: return DrawOnFace(look, {0, 190}, 220);
    case Category::Lips: return DrawOnFace(look, {0, 288}, 130);
    case Category::Face: return DrawOnFace(look, {0, 203}, 256);
    // On a whole face a soft colour is hardly seen, nor are a few stones.
    case Category::Blush: return DrawOnFace(look, {58, 219}, 150);
    case Category::Accessory:
      // A few stones for the cheeks would lie there like crumbs.
      if (item.item->slot == Slot::Face) return DrawOnFace(look, {0, 215}, 200);
      break;
    default: break;
  }
  // A hijab without a head would look like a knot. Its cloth covers the shoulders.
  const bool isHijab = item.item->category == Category::Accessory && item.item->slot == Slot::Hijab;
  const Drawing worn = item.item->DrawOn(body);
  const Path aboveShoulders = Rectangle(-120, -60, 240, 390);
  return isHijab ? DrawStand(body.Table().face).Inside(aboveShoulders).Placed(body.Head()) + worn : worn;
}

std::string KeyOf(const char* kind, const std::string& content) {
  return std::string(kind) + "-" + std::to_string(std::hash<std::string>()(content));
}

// The middle of the place, where the figure would stand.
PictureFile ThumbnailOfPlace(const GameItem& item) {
  const PictureFile place = PictureOf(item);
  return Kept(KeyOf("place", place.bytes), [&] {
    const Picture whole = place.Decoded();
    Picture middle(0, 0, whole.width, whole.width);
    Picture moved = whole;
    moved.x = 0;
    moved.y = -whole.height / 3;
    Lay(middle, moved);
    const Picture small = Resized(middle, int(side), int(side));
    return PictureFile{0, 0, small.width, small.height, EncodeWebp(small)};
  });
}

}  // namespace

PictureFile ThumbnailOf(const GameItem& item) {
  if (item.category == "bg") return ThumbnailOfPlace(item);
  const Drawing drawing = DrawInTray(item);
  return Kept("tray-" + std::to_string(Fingerprint(drawing)), [&]() -> PictureFile {
    // Small ones are drawn larger, up to three times.
    constexpr double first = .25, most = 3;
    const Picture rough = Render(drawing, frame, first);
    if (rough.width == 0) return {};
    const double scale = std::min(most, first * (side - 2) / std::max(rough.width, rough.height));
    const Picture picture = Render(drawing, frame, scale);
    return {0, 0, picture.width, picture.height, EncodeWebp(picture)};
  });
}

Atlas MakeAtlas(const std::vector<NamedPicture>& pictures) {
  // Wide enough that half-size and quarter-size copies keep them apart.
  constexpr int gap = 8, pageWidth = 4 * (int(side) + gap);
  Atlas atlas;
  int x = 0, y = 0, rowHeight = 0, width = 0;
  std::string content;
  for (const auto& [name, picture] : pictures) {
    if (picture.IsEmpty()) continue;
    if (x + picture.width > pageWidth) x = 0, y += rowHeight + gap, rowHeight = 0;
    atlas.places.push_back({name, x, y, picture.width, picture.height});
    x += picture.width + gap;
    rowHeight = std::max(rowHeight, picture.height);
    width = std::max(width, x - gap);
    content += name + picture.bytes;
  }
  if (atlas.places.empty()) return atlas;
  atlas.page = Kept(KeyOf("atlas", content), [&] {
                 Picture page(0, 0, width, y + rowHeight);
                 auto place = atlas.places.begin();
                 for (const auto& [name, picture] : pictures) {
                   if (picture.IsEmpty()) continue;
                   Picture decoded = picture.Decoded();
                   decoded.x = place->x;
                   decoded.y = place->y;
                   Lay(page, decoded);
                   ++place;
                 }
                 return PictureFile{0, 0, page.width, page.height, EncodeWebp(page)};
               }).bytes;
  return atlas;
}
