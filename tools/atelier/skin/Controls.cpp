#include "skin/SkinPicture.h"
#include "skin/Style.h"

namespace {

// The way along which something grows or slides: a hollow pill.
SkinPicture Track(std::string name, int height, Colour floor, Colour shade) {
  int width = height * 2 + 8;
  Path outline = Outline({0, 0, double(width), double(height), height / 2.0});
  Slab lit{1.5, height * 0.12, width - 3.0, height * 0.88 - 1, height / 2.0};
  Drawing shadow = Soft(Outline({-40, -40, width + 80.0, height + 80.0, 0}), shade, height * 0.09, 0.6)
                       .Outside(Outline(lit));
  return {std::move(name), width, height, Fill(outline, floor) + shadow.Inside(outline),
          Border(height / 2 + 3, height / 2 - 1)};
}

SkinPicture BarFill(std::string name, int height, Colour top, Colour bottom) {
  int width = height * 2 + 8;
  Slab slab{0, 0, double(width), double(height), height / 2.0};
  Slab gloss{height * 0.32, height * 0.14, width - height * 0.64, height * 0.3, height * 0.15};
  Drawing drawing = Fill(Outline(slab), Downward(0, height, top, bottom)) +
                    Stroke(Outline(slab.Inset(1)), white, 2, 0.35) + Fill(Outline(gloss), white, 0.42);
  return {std::move(name), width, height, drawing, Border(height / 2, height / 2 - 1)};
}

SkinPicture Knob(std::string name, int size, Colour heart) {
  double r = size / 2.0, middle = shadowRoom + r;
  Path round = Circle({middle, middle}, r);
  Drawing drawing = DropShadow(round, "#7a2f4a", 0.45) +
                    Fill(round, Downward(middle - r, middle + r, white, "#ffe6ed")) +
                    Stroke(Circle({middle, middle}, r - 1.5), white, 3) +
                    Fill(Heart({middle, middle + r * 0.04}, r * 0.4), heart);
  return {std::move(name), size + 32, size + 32, drawing, {}, shadowRoom};
}

Drawing DrawTick(Point middle, double size, Colour colour) {
  return Stroke(Polyline({middle + Point{-0.5, 0.04} * size, middle + Point{-0.12, 0.4} * size,
                          middle + Point{0.54, -0.38} * size}),
                colour, size * 0.27);
}

SkinPicture CheckBox(std::string name, bool isRound, bool isOn) {
  Slab slab{4, 4, 56, 56, isRound ? 28.0 : 17.0};
  Drawing drawing = isOn ? Fill(Outline(slab), Downward(4, 60, "#ff9db2", "#ec5f86")) +
                               Stroke(Outline(slab.Inset(2)), "#ffd0da", 3)
                         : Fill(Outline(slab), paper) + Stroke(Outline(slab.Inset(2)), "#e9a9bb", 4);
  if (isOn) drawing += isRound ? Fill(Circle({32, 32}, 11), white) : DrawTick({32, 32}, 30, white);
  return {std::move(name), 64, 64, drawing};
}

SkinPicture Field(std::string name, Colour line, double lineWidth) {
  constexpr int side = 88;
  Slab slab{2, 2, side - 4, side - 4, 26};
  Drawing hollow = Soft(Outline({-30, -30, side + 60, side + 60, 0}), "#c98098", 3, 0.35)
                       .Outside(Outline({3, 6, side - 6, side - 8, 24}));
  return {std::move(name), side, side,
          Fill(Outline(slab), white) + hollow.Inside(Outline(slab)) +
              Stroke(Outline(slab.Inset(lineWidth / 2)), line, lineWidth),
          Border(38)};
}

// Sits at the corner of a button: what is new, what is counted.
SkinPicture Badge(std::string name, Colour top, Colour bottom, Colour line) {
  constexpr int width = 60, height = 44;
  Slab slab{shadowRoom, shadowRoom, width, height, height / 2.0};
  Drawing drawing = DropShadow(Outline(slab), "#5a1030", 0.4, 3.5, 3) +
                    Fill(Outline(slab), Downward(shadowRoom, shadowRoom + height, top, bottom)) +
                    Stroke(Outline(slab.Inset(1.5)), line, 3.5);
  return {std::move(name), width + 32, height + 32, drawing, Border(38, 37), shadowRoom};
}

// A round mark of one colour with a sign on it.
SkinPicture RoundMark(std::string name, Colour top, Colour bottom, const Drawing& sign) {
  Path round = Circle({40, 40}, 24);
  return {std::move(name),
          80,
          80,
          DropShadow(round, "#5a1030", 0.4, 3.5, 3) + Fill(round, Downward(16, 64, top, bottom)) +
              Stroke(Circle({40, 40}, 22.5), white, 3.5) + sign,
          {},
          shadowRoom};
}

Drawing DrawPadlock(Point middle, double size, Colour metal) {
  auto at = [&](double x, double y) { return middle + Point{x, y} * size; };
  Slab body{middle.x - size * 0.46, middle.y - size * 0.08, size * 0.92, size * 0.72, size * 0.17};
  return Stroke(
             Line({Corner(at(-0.27, 0)), at(-0.27, -0.3), at(0, -0.58), at(0.27, -0.3), Corner(at(0.27, 0))}),
             metal, size * 0.15) +
         Fill(Outline(body), metal) + Fill(Circle(at(0, 0.21), size * 0.1), ink) +
         Stroke(Polyline({at(0, 0.22), at(0, 0.41)}), ink, size * 0.09);
}

SkinPicture Switch(std::string name, Colour top, Colour bottom) {
  Slab slab{0, 0, 112, 60, 30};
  Path outline = Outline(slab);
  Drawing hollow =
      Soft(Outline({-40, -40, 192, 140, 0}), "#7a2f4a", 4, 0.4).Outside(Outline({1, 6, 110, 54, 28}));
  return {std::move(name), 112, 60, Fill(outline, Downward(0, 60, top, bottom)) + hollow.Inside(outline)};
}

}  // namespace

SkinPictures Controls() {
  return {
      Track("bar", 36, "#f6d5df", "#a34a6b"),
      Track("bar-slim", 20, "#f6d5df", "#a34a6b"),
      Track("bar-night", 36, "#5b2346", "#1f0616"),
      BarFill("bar-rose", 28, "#ffa9bd", "#ec5f86"),
      BarFill("bar-gold", 28, "#ffe08f", "#efab3e"),
      BarFill("bar-mint", 28, "#aee5bb", "#5cba83"),
      BarFill("bar-lilac", 28, "#d3bdf8", "#9a78dc"),
      Knob("knob", 56, rose),
      Knob("knob-off", 56, "#d9c3cd"),
      Switch("switch-on", "#f2799a", "#ff9db2"),
      Switch("switch-off", "#d5c2cb", "#e9dce2"),
      CheckBox("check-off", false, false),
      CheckBox("check-on", false, true),
      CheckBox("choice-off", true, false),
      CheckBox("choice-on", true, true),
      Field("field", "#edb9c8", 2.5),
      Field("field-active", rose, 4),
      Badge("badge", "#d83553", "#b91739", white),
      Badge("badge-gold", "#ffdf8c", "#efa63a", "#fffaf0"),
      Badge("badge-lilac", "#9c7add", "#6540b0", white),
      Badge("badge-mint", "#439a6a", "#1d6a40", white),
      RoundMark("mark-done", "#ff9db2", "#ec5f86", DrawTick({40, 40}, 26, white)),
      RoundMark("mark-right", "#9ddcae", "#48a870", DrawTick({40, 40}, 26, white)),
      RoundMark("mark-wrong", "#ff8a8a", "#dc3b4f",
                Stroke(Polyline({{31, 31}, {49, 49}}), white, 6) +
                    Stroke(Polyline({{49, 31}, {31, 49}}), white, 6)),
      RoundMark("mark-locked", "#8d5276", "#5b2346", DrawPadlock({40, 40}, 22, "#ffe2ea")),
  };
}
