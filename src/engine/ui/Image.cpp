#include "engine/ui/Image.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "engine/ComponentKind.h"
#include "engine/ui/RawImage.h"

namespace {

const ComponentType<Graphic> graphicType;
const ComponentType<Image, Graphic> imageType;
const ComponentType<RawImage, Graphic> rawImageType;

// Draws parts of a picture, each on a rectangle of the node.
class Sheet {
 public:
  Sheet(Painter& painter, const Node& node, const std::shared_ptr<Texture>& texture, Color upper, Color lower,
        const Material& material = {})
      : painter_(painter),
        place_(node.world()),
        area_(node.rect()),
        texture_(texture),
        upper_(upper),
        lower_(lower),
        material_(material) {}

  void Part(const Rect& onNode, const Rect& onPicture) const {
    if (onNode.width <= 0 || onNode.height <= 0) return;
    const Vec2 low{onNode.x, onNode.y}, high{onNode.right(), onNode.top()};
    const Vec2 from{onPicture.x, onPicture.y}, to{onPicture.right(), onPicture.top()};
    Draw({low, {low.x, high.y}, high, {high.x, low.y}}, {from, {from.x, to.y}, to, {to.x, from.y}});
  }

  // A slice of the whole rectangle, from its middle.
  void Slice(const Rect& onNode, const Rect& onPicture, Vec2 from, Vec2 to) const {
    const auto within = [](const Rect& area, Vec2 part) {
      return Vec2{area.x + part.x * area.width, area.y + part.y * area.height};
    };
    const Vec2 middle{0.5f, 0.5f};
    Draw({within(onNode, middle), within(onNode, from), within(onNode, to), within(onNode, to)},
         {within(onPicture, middle), within(onPicture, from), within(onPicture, to), within(onPicture, to)});
  }

 private:
  void Draw(const std::array<Vec2, 4>& points, const std::array<Vec2, 4>& texels) const {
    std::array<Painter::Corner, 4> corners;
    for (size_t i = 0; i < 4; ++i) corners[i] = {place_.Apply({points[i].x, points[i].y, 0}), texels[i]};
    if (upper_ == lower_) return painter_.Quad(texture_, corners, upper_, material_);
    std::array<Color, 4> tints;
    for (size_t i = 0; i < 4; ++i)
      tints[i] = Lerp(lower_, upper_, std::clamp((points[i].y - area_.y) / area_.height, 0.0f, 1.0f));
    painter_.Quad(texture_, corners, tints);
  }

  Painter& painter_;
  const Placement& place_;
  Rect area_;
  const std::shared_ptr<Texture>& texture_;
  Color upper_, lower_;
  const Material material_;
};

// How large a pixel of a picture with borders is. Where it has less room than it wants it shrinks as a whole,
// so that round corners stay round; only of its width a part can be left out.
float Fitting(const Sprite& picture, float scale, Vec2 room, float shadows = 0) {
  const Vec2 least{picture.border.left + picture.border.right - shadows, picture.area.height - shadows};
  if (least.y > 0 && (scale <= 0 || scale * least.y > room.y)) scale = room.y / least.y;
  if (least.x > 0) scale = std::min(scale, room.x / least.x);
  return std::max(scale, 0.0f);
}

// The three parts along one side, on the node and on the picture. Both borders keep their size. What lies
// between them is stretched; where there is less room than it has, a part of it is left out if it is the same
// all along, for that stays sharp.
struct Cuts {
  float at[4], from[3], to[3];
  Cuts(float start, float length, float texelStart, float texels, float low, float high, float scale,
       bool isEven) {
    at[0] = start, at[1] = start + low * scale;
    at[2] = start + length - high * scale, at[3] = start + length;
    const float texelEnd = texelStart + texels;
    const float spare = isEven ? std::max(0.0f, texels - low - high - (at[2] - at[1]) / scale) / 2 : 0;
    from[0] = texelStart, to[0] = texelStart + low;
    from[1] = to[0] + spare, to[1] = texelEnd - high - spare;
    from[2] = texelEnd - high, to[2] = texelEnd;
  }
};

void DrawWithBorders(const Sheet& sheet, const Sprite& picture, const Rect& area, float pixelScale) {
  const Rect& from = picture.area;
  const float scale = Fitting(picture, pixelScale, {area.width, area.height});
  const Cuts x(area.x, area.width, from.x, from.width, picture.border.left, picture.border.right, scale,
               true);
  const Cuts y(area.y, area.height, from.y, from.height, picture.border.bottom, picture.border.top, scale,
               false);
  for (int i = 0; i < 3; ++i) {
    for (int k = 0; k < 3; ++k) {
      sheet.Part({x.at[i], y.at[k], x.at[i + 1] - x.at[i], y.at[k + 1] - y.at[k]},
                 {x.from[i], y.from[k], x.to[i] - x.from[i], y.to[k] - y.from[k]});
    }
  }
}

// From the upper left corner on; those at the other ends are cut.
void DrawTiles(const Sheet& sheet, const Rect& area, const Rect& from, float scale) {
  constexpr float most = 100;  // a side; smaller tiles are drawn larger
  const Vec2 tile{std::max(from.width * scale, area.width / most),
                  std::max(from.height * scale, area.height / most)};
  const int columns = static_cast<int>(std::ceil(area.width / tile.x));
  const int rows = static_cast<int>(std::ceil(area.height / tile.y));
  for (int row = 0; row < rows; ++row) {
    const float top = area.top() - static_cast<float>(row) * tile.y;
    const float height = std::min(tile.y, top - area.y), texels = from.height * height / tile.y;
    for (int column = 0; column < columns; ++column) {
      const float x = area.x + static_cast<float>(column) * tile.x;
      const float width = std::min(tile.x, area.right() - x);
      sheet.Part({x, top - height, width, height},
                 {from.x, from.top() - texels, from.width * width / tile.x, texels});
    }
  }
}

void DrawStraightFill(const Sheet& sheet, const Rect& area, const Rect& from, FillWay way, float fill) {
  const auto part = [&](Rect whole) {
    if (way == FillWay::FromRight) whole.x += whole.width * (1 - fill);
    if (way == FillWay::FromTop) whole.y += whole.height * (1 - fill);
    (way == FillWay::FromLeft || way == FillWay::FromRight ? whole.width : whole.height) *= fill;
    return whole;
  };
  sheet.Part(part(area), part(from));
}

// Where a ray from the middle of a unit square leaves it.
Vec2 OnEdge(float degrees) {
  const float angle = degrees * std::numbers::pi_v<float> / 180;
  const float x = std::cos(angle), y = std::sin(angle);
  const float reach = 0.5f / std::max(std::abs(x), std::abs(y));
  return {0.5f + x * reach, 0.5f + y * reach};
}

void DrawRoundFill(const Sheet& sheet, const Rect& area, const Rect& from, float start, float sweep) {
  // The square's corners lie at 45, 135 … degrees; each slice ends at the next one.
  const float way = sweep < 0 ? -1 : 1, end = start + sweep;
  float at = start;
  while ((end - at) * way > 0.001f) {
    const float corner = (std::floor((at * way - 45) / 90 + 1.0001f) * 90 + 45) * way;
    const float next = (end - corner) * way > 0 ? corner : end;
    sheet.Slice(area, from, OnEdge(at), OnEdge(next));
    at = next;
  }
}

}  // namespace

void Image::SetPicture(SpritePointer newPicture) {
  if (picture == newPicture) return;
  picture = std::move(newPicture);
  node().AskForLayout();
}

void Image::SetNativeSize() {
  if (picture) node().SetSize(picture->sizeWithoutShadow());
}

Vec2 Image::PreferredSize() const {
  return picture ? picture->sizeWithoutShadow() * (pixelScale > 0 ? pixelScale : 1) : Vec2{};
}

namespace {

// The largest part of the picture, about its middle, that has the rectangle's aspect.
Rect Middle(Rect from, const Rect& area) {
  const float scale = std::min(from.width / area.width, from.height / area.height);
  const Vec2 size{area.width * scale, area.height * scale}, middle = from.center();
  return {middle.x - size.x / 2, middle.y - size.y / 2, size.x, size.y};
}

// As large as the node has room for. It stays at the pivot, as the node does when its size changes.
Rect AreaWithAspect(const Node& node, Vec2 own) {
  const Vec2 room = node.size(), pivot = node.pivot();
  const Vec2 size = own * std::min(room.x / own.x, room.y / own.y);
  return {-size.x * pivot.x, -size.y * pivot.y, size.x, size.y};
}

}  // namespace

Rect Image::Area() const {
  Rect area = node().rect();
  if (!picture) return area;
  const Vec2 own = picture->sizeWithoutShadow();
  if (own.x <= 0 || own.y <= 0) return area;
  if (keepAspect) area = AreaWithAspect(node(), own);
  if (picture->shadow == 0) return area;
  const bool keepsBorders = kind == ImageKind::Stretched && picture->border != Sprite::Border{};
  Vec2 scale{area.width / own.x, area.height / own.y};
  if (keepsBorders) {
    scale = Vec2{1, 1} * Fitting(*picture, pixelScale, {area.width, area.height}, 2 * picture->shadow);
  }
  const Vec2 around = scale * picture->shadow;
  return {area.x - around.x, area.y - around.y, area.width + 2 * around.x, area.height + 2 * around.y};
}

void Image::Draw(Painter& painter, Color tint) {
  const Rect area = Area();
  static const std::shared_ptr<Texture> none;
  const Sheet sheet(painter, node(), picture ? picture->texture : none, color * tint,
                    (gradient ? lowerColor : color) * tint, material);
  const Rect from = picture ? picture->area : Rect{};
  const float filled = std::clamp(fill, 0.0f, 1.0f);
  if (kind == ImageKind::Covering && picture && area.width > 0 && area.height > 0) {
    sheet.Part(area, Middle(from, area));
  } else if (kind == ImageKind::Tiled && picture) {
    DrawTiles(sheet, area, from, pixelScale);
  } else if (kind == ImageKind::Filled && fillWay < FillWay::Clockwise) {
    DrawStraightFill(sheet, area, from, fillWay, filled);
  } else if (kind == ImageKind::Filled && filled < 1) {
    DrawRoundFill(sheet, area, from, fillStart, fillWay == FillWay::Clockwise ? -360 * filled : 360 * filled);
  } else if (kind == ImageKind::Stretched && picture && picture->border != Sprite::Border{}) {
    DrawWithBorders(sheet, *picture, area, pixelScale);
  } else {
    sheet.Part(area, from);
  }
}

void RawImage::Draw(Painter& painter, Color tint) {
  if (!texture) return;
  const Vec2 size = texture->size();
  const Rect shown{part.x * size.x, part.y * size.y, part.width * size.x, part.height * size.y};
  const bool fits = keepAspect && shown.width > 0 && shown.height > 0;
  Sheet(painter, node(), texture, color * tint, color * tint)
      .Part(fits ? AreaWithAspect(node(), {shown.width, shown.height}) : node().rect(), shown);
}
