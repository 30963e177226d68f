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
  Sheet(Painter& painter, const Node& node, const std::shared_ptr<Texture>& texture, Color tint)
      : painter_(painter), place_(node.world()), texture_(texture), tint_(tint) {}

  void Part(const Rect& onNode, const Rect& onPicture) const {
    if (onNode.width <= 0 || onNode.height <= 0) return;
    const auto corner = [&](float x, float y, float u, float v) {
      return Painter::Corner{place_.Apply({x, y, 0}), {u, v}};
    };
    painter_.Quad(texture_,
                  {corner(onNode.x, onNode.y, onPicture.x, onPicture.y),
                   corner(onNode.x, onNode.top(), onPicture.x, onPicture.top()),
                   corner(onNode.right(), onNode.top(), onPicture.right(), onPicture.top()),
                   corner(onNode.right(), onNode.y, onPicture.right(), onPicture.y)},
                  tint_);
  }

  // A slice of the whole rectangle, from its middle.
  void Slice(const Rect& onNode, const Rect& onPicture, Vec2 from, Vec2 to) const {
    const auto corner = [&](Vec2 part) {
      return Painter::Corner{
          place_.Apply({onNode.x + part.x * onNode.width, onNode.y + part.y * onNode.height, 0}),
          {onPicture.x + part.x * onPicture.width, onPicture.y + part.y * onPicture.height}};
    };
    painter_.Quad(texture_, {corner({0.5f, 0.5f}), corner(from), corner(to), corner(to)}, tint_);
  }

 private:
  Painter& painter_;
  const Placement& place_;
  const std::shared_ptr<Texture>& texture_;
  Color tint_;
};

// The cuts along one side: both borders keep their size as long as there is room for them.
struct Cuts {
  float at[4], texel[4];
  Cuts(float start, float length, float texelStart, float texels, float low, float high, float scale) {
    const float borders = (low + high) * scale;
    const float shrink = borders > length && borders > 0 ? length / borders : 1;
    at[0] = start, at[1] = start + low * scale * shrink;
    at[2] = start + length - high * scale * shrink, at[3] = start + length;
    texel[0] = texelStart, texel[1] = texelStart + low;
    texel[2] = texelStart + texels - high, texel[3] = texelStart + texels;
  }
};

void DrawWithBorders(const Sheet& sheet, const Sprite& picture, const Rect& area, float scale) {
  const Rect& from = picture.area;
  const Cuts x(area.x, area.width, from.x, from.width, picture.border.left, picture.border.right, scale);
  const Cuts y(area.y, area.height, from.y, from.height, picture.border.bottom, picture.border.top, scale);
  for (int i = 0; i < 3; ++i) {
    for (int k = 0; k < 3; ++k) {
      sheet.Part({x.at[i], y.at[k], x.at[i + 1] - x.at[i], y.at[k + 1] - y.at[k]},
                 {x.texel[i], y.texel[k], x.texel[i + 1] - x.texel[i], y.texel[k + 1] - y.texel[k]});
    }
  }
}

void DrawTiles(const Sheet& sheet, const Rect& area, const Rect& from, float scale) {
  constexpr float most = 100;  // a side; smaller tiles are drawn larger
  const Vec2 tile{std::max(from.width * scale, area.width / most),
                  std::max(from.height * scale, area.height / most)};
  for (float y = area.top(); y > area.y; y -= tile.y) {
    const float height = std::min(tile.y, y - area.y), texels = from.height * height / tile.y;
    for (float x = area.x; x < area.right(); x += tile.x) {
      const float width = std::min(tile.x, area.right() - x);
      sheet.Part({x, y - height, width, height},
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

Vec2 Image::PreferredSize() const { return picture ? picture->sizeWithoutShadow() * pixelScale : Vec2{}; }

namespace {

// The largest part of the picture, about its middle, that has the rectangle's aspect.
Rect Middle(Rect from, const Rect& area) {
  const float scale = std::min(from.width / area.width, from.height / area.height);
  const Vec2 size{area.width * scale, area.height * scale}, middle = from.center();
  return {middle.x - size.x / 2, middle.y - size.y / 2, size.x, size.y};
}

}  // namespace

Rect Image::Area() const {
  Rect area = node().rect();
  if (!picture) return area;
  const Vec2 own = picture->sizeWithoutShadow();
  if (own.x <= 0 || own.y <= 0) return area;
  if (keepAspect) {
    const Vec2 size = own * std::min(area.width / own.x, area.height / own.y);
    // It stays at the pivot, as the node does when its size changes.
    const Vec2 pivot = node().pivot();
    area = {-size.x * pivot.x, -size.y * pivot.y, size.x, size.y};
  }
  if (picture->shadow == 0) return area;
  const bool keepsBorders = kind == ImageKind::Stretched && picture->border != Sprite::Border{};
  const Vec2 scale =
      keepsBorders ? Vec2{pixelScale, pixelScale} : Vec2{area.width / own.x, area.height / own.y};
  const Vec2 around = scale * picture->shadow;
  return {area.x - around.x, area.y - around.y, area.width + 2 * around.x, area.height + 2 * around.y};
}

void Image::Draw(Painter& painter, Color tint) {
  const Rect area = Area();
  static const std::shared_ptr<Texture> none;
  const Sheet sheet(painter, node(), picture ? picture->texture : none, color * tint);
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
  Sheet(painter, node(), texture, color * tint)
      .Part(node().rect(), {part.x * size.x, part.y * size.y, part.width * size.x, part.height * size.y});
}
