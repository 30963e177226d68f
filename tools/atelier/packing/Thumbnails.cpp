#include "packing/Thumbnails.h"

#include <algorithm>
#include <map>

#include "content/Drawings.h"
#include "draw/Encoding.h"
#include "face/Face.h"
#include "garments/Underwear.h"
#include "hair/Hair.h"
#include "models/Model.h"
#include "work/Frame.h"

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

Drawing DrawHair(const Item& item, const Body& body) {
  const HairStyle& style = HairStyleNamed(item.tags.front());
  const HairColour& colour = HairColourNamed("chestnut");
  return DrawHairBehind(body, style, colour) + DrawHairInFront(body, style, colour);
}

// The face that has it.
Drawing DrawSkinTone(const GameItem& item, const Body& body) {
  const Model& model = ModelNamed(item.model);
  return DrawHead(body.Table().face, SkinNamed(item.drawing)).Placed(body.Head()) +
         ItemNamed("eyes_" + model.eyes).DrawOn(body) + ItemNamed("lips_" + model.lips).DrawOn(body);
}

Drawing DrawInTray(const GameItem& item) {
  const Body& body = TrayBodyFor(item.model);
  if (item.category == "hair") return DrawHair(*item.item, body);
  if (item.item) return item.item->DrawOn(body);
  if (item.category == "skintone") return DrawSkinTone(item, body);
  return item.category == "innerweartop" ? DrawUnderwearTop(body) : DrawUnderwearBottom(body);
}

std::string KeyOf(const char* kind, const std::string& content) {
  return std::string(kind) + "-" + std::to_string(std::hash<std::string>()(content));
}

// Its middle, where the figure would stand.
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
