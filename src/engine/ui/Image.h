#pragma once

#include "engine/ui/Graphic.h"

enum class ImageKind {
  Stretched,  // a picture with borders keeps them as they are
  Covering,   // keeps its aspect, and shows only as much of its middle as fills the rectangle
  Tiled,
  Filled,  // only the part that `fill` says
};

// Where a filled image begins to fill, and which way it goes on.
enum class FillWay { FromLeft, FromRight, FromBottom, FromTop, Clockwise, AntiClockwise };

// A picture on a canvas.
class Image : public Graphic {
 public:
  SpritePointer picture;
  ImageKind kind = ImageKind::Stretched;
  bool keepAspect = false;
  // How large one pixel of the picture's borders and tiles is, in units. 0: as the height asks for, so that a
  // pill has round ends.
  float pixelScale = 1;
  FillWay fillWay = FillWay::FromLeft;
  float fill = 1;
  float fillStart = 90;  // where a round filling begins, in degrees; 90 is above the middle
  Material material;
  // With a gradient its colour changes from the top, where it is the usual one, to this at the bottom.
  bool gradient = false;
  Color lowerColor;
  FIELDS(picture, kind, keepAspect, pixelScale, fillWay, fill, fillStart, material, gradient, lowerColor)

  void SetPicture(SpritePointer newPicture);
  // As large as the picture without its shadow, one unit for each of its pixels.
  void SetNativeSize();

  void Draw(Painter& painter, Color tint) override;
  Vec2 PreferredSize() const override;

 private:
  Rect Area() const;
};
