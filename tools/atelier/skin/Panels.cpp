#include "skin/SkinPicture.h"
#include "skin/Style.h"

namespace {

constexpr Colour shadowColour = "#7a2f4a";

// The part of a picture that is left for what throws the shadow.
Slab Within(int width, int height, double radius) {
  return {shadowRoom, shadowRoom, width - 2.0 * shadowRoom, height - 2.0 * shadowRoom, radius};
}

// A sheet with a white rim that catches the light, over its shadow.
Drawing DrawSheet(const Slab& slab, const Paint& paint, double opacity = 1) {
  Path outline = Outline(slab);
  Drawing shadow = DropShadow(outline, shadowColour, 0.34) + DropShadow(outline, shadowColour, 0.2, 2, 1.5);
  return (opacity < 1 ? shadow.Outside(outline) : shadow) + Fill(outline, paint, opacity) +
         Stroke(Outline(slab.Inset(1.5)), white, 3, 0.9);
}

SkinPicture Sheet(std::string name, double radius, const Paint& paint, double opacity = 1) {
  int edge = shadowRoom + int(radius * 1.25) + 1, side = 2 * edge + 6;
  return {std::move(name), side,      side, DrawSheet(Within(side, side, radius), paint, opacity),
          Border(edge),    shadowRoom};
}

// Lies on the hard edge of what a panel masks.
SkinPicture Rim(std::string name, double radius) {
  SkinPicture rim = Sheet(std::move(name), radius, paper);
  rim.drawing = Stroke(Outline(Within(rim.width, rim.height, radius).Inset(0.75)), paper, 3.5);
  return rim;
}

// The sheet that slides up from the foot of the screen.
SkinPicture Tray() {
  constexpr int side = 160, edge = shadowRoom + 56;
  Slab slab = Within(side, side, 44);
  slab.height += 100;
  return {"tray", side, side, DrawSheet(slab, Colour("#fff7f9")), Border(edge, 0, edge, edge), shadowRoom};
}

// The dialog: a frame of rose satin around a pale sheet.
SkinPicture Window() {
  constexpr int side = 220, edge = 100;
  Slab frame = Within(side, side, 56);
  Path outline = Outline(frame);
  Slab sheet = frame.Inset(13);
  Drawing drawing = DropShadow(outline, "#5a1838", 0.5) +
                    Fill(outline, Downward(frame.y, frame.Bottom(), "#ffb3c5", "#f2769a")) +
                    Stroke(Outline(frame.Inset(2)), white, 3, 0.75) +
                    Stroke(Outline(frame.Inset(9.5)), "#ffe0b0", 3) +
                    Fill(Outline(sheet), Downward(sheet.y, sheet.Bottom(), "#fffdfd", "#fff1f5"));
  return {"window", side, side, drawing, Border(edge), shadowRoom};
}

// Where an item lies in the wardrobe. It throws no shadow: there are dozens on a screen.
SkinPicture Tile(std::string name, Colour top, Colour bottom, Colour line, double lineWidth) {
  constexpr int side = 96, edge = 38;
  Slab slab{1, 1, side - 2, side - 2, 28};
  Drawing drawing = Fill(Outline(slab), Downward(0, side, top, bottom)) +
                    Stroke(Outline(slab.Inset(lineWidth / 2)), line, lineWidth);
  return {std::move(name), side, side, drawing, Border(edge)};
}

// A hollow in a sheet: lists, pictures to come, the way of a slider.
SkinPicture Well(std::string name, double radius, Colour floor, Colour shade) {
  int edge = int(radius * 1.25) + 4, side = 2 * edge + 4;
  Path outline = Outline({0, 0, double(side), double(side), radius});
  Drawing rim = Soft(Outline({-30, -30, side + 60.0, side + 60.0, 0}), shade, 3.5, 0.55)
                    .Outside(Outline({1, 4, side - 2.0, side - 3.0, radius}));
  return {std::move(name), side, side, Fill(outline, floor) + rim.Inside(outline), Border(edge)};
}

Drawing BubbleBody(const Slab& slab, const Points& tail) {
  Path outline = Outline(slab) + Shape(tail);
  return DropShadow(outline, shadowColour, 0.36) + Fill(outline, paper);
}

// Speech, with its tail at the lower left. The tail lies in an edge that isn't stretched.
SkinPicture Bubble() {
  constexpr int width = 190, height = 150;
  Slab slab{shadowRoom, shadowRoom, width - 32, height - 60, 40};
  Points tail{{50, slab.Bottom() - 12, corner},
              {48, slab.Bottom() + 12},
              {32, slab.Bottom() + 26, corner},
              {66, slab.Bottom() + 18},
              {90, slab.Bottom() - 12, corner}};
  return {"bubble", width, height, BubbleBody(slab, tail), Border(96, 88, 68, 60), shadowRoom};
}

SkinPicture HintBubble() {
  constexpr int width = 170, height = 132;
  Slab slab{shadowRoom, shadowRoom, width - 32, height - 52, 32};
  double low = slab.Bottom();
  Points tail{{66, low - 3, corner}, {79, low + 14}, {85, low + 18}, {91, low + 14}, {104, low - 3, corner}};
  return {"hint", width, height, BubbleBody(slab, tail), Border(66, 78, 66, 52), shadowRoom};
}

SkinPicture Toast() {
  constexpr int width = 150, height = 112;
  Path outline = Outline(Within(width, height, 40));
  Drawing drawing = DropShadow(outline, "#2d0f22", 0.4) +
                    Fill(outline, Downward(16, 96, "#74305a", "#55203f")) +
                    Stroke(Outline(Within(width, height, 40).Inset(1.5)), "#ffc9d8", 2.5, 0.35);
  return {"toast", width, height, drawing, Border(66, 54), shadowRoom};
}

}  // namespace

SkinPictures Panels() {
  return {
      Sheet("panel", 28, paper),
      Rim("panel-rim", 28),
      Sheet("panel-large", 44, paper),
      Sheet("panel-clear", 36, paper, 0.93),
      Sheet("panel-rose", 28, Colour("#fff0f4")),
      Sheet("panel-honey", 28, Colour("#fff6e2")),
      Sheet("panel-mint", 28, Colour("#eef8ec")),
      Sheet("panel-lilac", 28, Colour("#f2edfc")),
      Sheet("panel-night", 28, Downward(16, 100, "#6d2c55", "#4a1c39")),
      Window(),
      Tray(),
      Tile("tile", "#fffafb", "#f8dfe8", "#f2c3d2", 2),
      Tile("tile-selected", "#fffdfd", "#ffe9f0", "#f0668a", 7),
      Tile("tile-locked", "#f6eef2", "#e6d6de", "#dcc5d0", 2),
      Tile("tile-gold", "#fffaf0", "#ffe9bd", "#e9b85a", 5),
      Well("well", 24, "#fbe6ec", "#d98fa8"),
      Bubble(),
      HintBubble(),
      Toast(),
  };
}
