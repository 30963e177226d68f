#pragma once

#include "engine/ui/Graphic.h"

// Written as the picture's path.
const ValueType& TypeOf(Tag<SpritePointer>);

enum class ImageKind {
  Stretched,  // a picture with borders keeps them as they are
  Tiled,
  Filled,  // only the part that `fill` says
};
const ValueType& TypeOf(Tag<ImageKind>);

// Where a filled image begins to fill, and which way it goes on.
enum class FillWay { FromLeft, FromRight, FromBottom, FromTop, Clockwise, AntiClockwise };
const ValueType& TypeOf(Tag<FillWay>);

// A picture on a canvas.
class Image : public Graphic {
 public:
  SpritePointer sprite;
  ImageKind kind = ImageKind::Stretched;
  bool keepAspect = false;
  // Half size makes a picture's borders and tiles half as large.
  float pixelScale = 1;
  FillWay fillWay = FillWay::FromLeft;
  float fill = 1;
  float fillStart = 90;  // where a round filling begins, in degrees; 90 is above the middle
  // The colour at the lower edge, when it differs from the one above.
  Color lowerColor;
  FIELDS(sprite, kind, keepAspect, pixelScale, fillWay, fill, fillStart, lowerColor)

  void SetSprite(SpritePointer picture);
  // As large as the picture, one unit for each of its pixels.
  void SetNativeSize();

  void Draw(Painter& painter, Color tint) override;
  Vec2 PreferredSize() const override;
};
