#include "draw/Random.h"
#include "skin/SkinPicture.h"
#include "skin/Style.h"

namespace {

struct Silk {
  const char* name;
  Colour top, bottom, fold, line;
};

constexpr Silk silks[] = {{"rose", "#f07f9c", "#d03f6d", "#b23260", "#ffe0b0"},
                          {"gold", "#ffe29c", "#efb04a", "#b87621", "#fff7df"},
                          {"lilac", "#a98ae6", "#7d59c8", "#65449f", "#f8ebff"}};

// A headline's ribbon: a banner whose swallow tails come out from behind it.
SkinPicture Banner(const Silk& silk) {
  constexpr int width = 360, height = 132;
  Drawing drawing;
  for (double way : {-1.0, 1.0}) {
    auto at = [&](double x, double y) { return Point{width / 2.0 + way * (width / 2.0 - x), y}; };
    Path tail = Polygon({at(10, 36), at(86, 36), at(86, 116), at(10, 116), at(32, 76)});
    Path fold = Polygon({at(60, 102), at(86, 102), at(86, 116)});
    drawing += DropShadow(tail, silk.fold, 0.4) +
               Fill(tail, Downward(36, 116, silk.bottom, Mix(silk.bottom, silk.fold, 0.45))) +
               Fill(fold, silk.fold);
  }
  Slab front{60, 14, width - 120, 88, 10};
  return {std::string("banner-") + silk.name, width, height,
          drawing + DropShadow(Outline(front), silk.fold, 0.45) +
              Fill(Outline(front), Downward(14, 102, silk.top, silk.bottom)) +
              Stroke(Polyline({{64, 23}, {width - 64, 23}}), silk.line, 2.5) +
              Stroke(Polyline({{64, 93}, {width - 64, 93}}), silk.line, 2.5),
          Border(120, 97, 120, 26)};  // the tails keep their shape
}

Paint GoldAcross(double size) {
  return LinearGradient{
      {0, 0},
      {size, size},
      {{0, "#fff0bf"}, {0.25, "#e9b85a"}, {0.5, "#fff3cf"}, {0.75, "#d99a3c"}, {1, "#ffe6a3"}}};
}

SkinPicture GoldFrame() {
  constexpr int side = 160;
  Slab outer{shadowRoom, shadowRoom, side - 32, side - 32, 30};
  Path window = Outline(outer.Inset(13));
  Drawing drawing = DropShadow(Outline(outer), "#6b3a12", 0.45) + Fill(Outline(outer), GoldAcross(side)) +
                    Stroke(Outline(outer.Inset(1.2)), "#b97a26", 1.6) +
                    Stroke(Outline(outer.Inset(6.5)), "#c98a30", 1.6) +
                    Stroke(Outline(outer.Inset(12)), "#a9691c", 1.6);
  return {"frame-gold", side, side, drawing.Outside(window), Border(66), shadowRoom};
}

// Covers the left half of a picture, for dark words.
SkinPicture Leaf() {
  constexpr int width = 560, height = 536;
  constexpr Point middle{-330, height / 2.0};
  constexpr double radius = 854;
  return {"leaf", width, height,
          DropShadow(Circle(middle, radius), "#3a122a", 0.5, 8) + Fill(Circle(middle, radius), paper) +
              Stroke(Circle(middle, radius - 3), GoldAcross(height), 6)};
}

SkinPicture PhotoFrame() {
  constexpr int width = 120, height = 160;
  Slab outer{shadowRoom, shadowRoom, width - 32, height - 32, 8};
  return {"frame-photo",
          width,
          height,
          (DropShadow(Outline(outer), "#5b2346", 0.4) + Fill(Outline(outer), "#fffdfb"))
              .Outside(Outline({30, 30, width - 60, height - 88, 3})),
          Border(36, 64, 36, 36),
          shadowRoom};
}

// Lies over a level's picture, which shows through its window; the level's name stands on the plate below.
SkinPicture LevelFrame(std::string name, Colour top, Colour bottom, Colour line) {
  constexpr int width = 200, height = 260;
  constexpr double plate = 84;
  Slab outer{shadowRoom, shadowRoom, width - 32, height - 32, 34};
  Slab window{outer.x + 11, outer.y + 11, outer.width - 22, outer.height - 20 - plate, 24};
  Drawing drawing = DropShadow(Outline(outer), "#5a1838", 0.4) +
                    Fill(Outline(outer), Downward(outer.Bottom() - plate, outer.Bottom(), top, bottom)) +
                    Stroke(Outline(outer.Inset(1.5)), white, 3, 0.8) +
                    Stroke(Outline(window.Inset(-1.5)), line, 3);
  return {std::move(name),         width,     height, drawing.Outside(Outline(window)),
          Border(68, 144, 68, 68), shadowRoom};
}

// The round frame of a portrait; its window has the radius 74.
SkinPicture RoundFrame(std::string name, const Paint& paint, Colour line) {
  Point middle{100, 100};
  Drawing drawing = DropShadow(Circle(middle, 84), "#5a1838", 0.4) + Fill(Circle(middle, 84), paint) +
                    Stroke(Circle(middle, 82.5), white, 3, 0.7) + Stroke(Circle(middle, 75), line, 2.5);
  return {std::move(name), 200, 200, drawing.Outside(Circle(middle, 74)), {}, shadowRoom};
}

// Turns slowly behind whatever has been won.
SkinPicture Rays(std::string name, Colour colour, int count) {
  constexpr int side = 800;
  Point middle{side / 2.0, side / 2.0};
  RadialGradient light{middle, side / 2.0, {{0, colour, 1}, {0.45, colour, 0.8}, {1, colour, 0}}};
  Drawing rays;
  for (int i = 0; i < count; ++i) {
    double at = 360.0 * i / count, half = 360.0 / count * (i % 2 ? 0.2 : 0.29);
    rays += Fill(Polygon({middle, middle + Polar(side, at - half), middle + Polar(side, at + half)}), light,
                 i % 2 ? 0.55 : 1);
  }
  return {std::move(name), side, side,
          rays.Blurred(2.5) + Fill(Circle(middle, side / 2.0), Glow(middle, side * 0.24, white, 0.8))};
}

SkinPicture Light(std::string name, int side, std::vector<Stop> stops) {
  Point middle{side / 2.0, side / 2.0};
  return {std::move(name), side, side,
          Fill(Circle(middle, side / 2.0), RadialGradient{middle, side / 2.0, std::move(stops)})};
}

Drawing DrawTwinkle(int side) {
  Point middle{side / 2.0, side / 2.0};
  return Fill(Circle(middle, side / 2.0), Glow(middle, side / 2.0, "#fff3cf", 0.5)) +
         Fill(Sparkle(middle, side * 0.47, 0.1), white);
}

// A gradient as wide as one likes: it only changes in one direction.
SkinPicture Fade(std::string name, int width, int height, Point from, Point to) {
  return {std::move(name), width, height,
          Fill(Polygon({{0, 0}, {double(width), 0}, {double(width), double(height)}, {0, double(height)}}),
               LinearGradient{from, to, {{0, white, 0}, {0.5, white, 0.5}, {1, white, 1}}})};
}

// As long as one likes. It has clear edges, and so stays smooth when it is slanted.
SkinPicture SlantedLine() {
  return {"line", 8, 12, Fill(Polygon({{-8, 2}, {16, 2}, {16, 10}, {-8, 10}}), white)};
}

SkinPicture Divider() {
  Drawing line =
      Fill(Polygon({{0, 16.5}, {400, 16.5}, {400, 19.5}, {0, 19.5}}),
           LinearGradient{{0, 0}, {400, 0}, {{0, honey, 0}, {0.4, honey}, {0.6, honey}, {1, honey, 0}}});
  return {"divider", 400, 36,
          line.Outside(Circle({200, 18}, 22)) + Fill(Heart({200, 18}, 11), rose) +
              Fill(Sparkle({174, 18}, 7, 0.3), honey) + Fill(Sparkle({226, 18}, 7, 0.3), honey)};
}

SkinPicture Vignette() {
  constexpr int width = 270, height = 480;
  Drawing shade = Fill(Polygon({{-300, 0}, {570, 0}, {570, 480}, {-300, 480}}),
                       RadialGradient{{135, 240}, 300, {{0.45, "#2d0f22", 0}, {1, "#2d0f22", 0.62}}});
  return {"vignette", width, height, shade};
}

SkinPicture Confetto(std::string name, const Path& path) {
  return {std::move(name), 32, 32,
          Fill(path, white) + Fill(path, Downward(2, 30, {{0, white, 0}, {1, "#d8b8c6", 0.6}}))};
}

Drawing DrawPetal() {
  Path petal = Shape({{24, 3, corner}, {41, 16}, {38, 36}, {25, 45, corner}, {10, 36}, {7, 16}});
  return Fill(petal, Downward(3, 45, "#ffe3ea", "#ff9db2")) +
         Stroke(Line({{25, 43}, {26, 28}, {24, 14}}), white, 1.6, 0.6);
}

// The wait: a ring that is turned.
Drawing DrawSpinner() {
  Drawing dots;
  for (int i = 0; i < 10; ++i)
    dots += Fill(Circle(Point{64, 64} + Polar(46, i * 36), 5 + i * 0.65),
                 Mix(Colour("#ffd3de"), rose, i / 9.0), 0.25 + i / 12.0);
  return dots;
}

}  // namespace

SkinPictures Decorations() {
  SkinPictures pictures{
      GoldFrame(),
      Leaf(),
      PhotoFrame(),
      LevelFrame("frame-level", "#fffafb", "#ffe6ee", "#f5b9ca"),
      LevelFrame("frame-level-next", "#d9507a", "#a82750", "#ffdca8"),
      LevelFrame("frame-level-done", "#fff3cf", "#f3c56a", "#d99a3c"),
      LevelFrame("frame-level-locked", "#ece0e6", "#cdb9c3", "#b39daa"),
      RoundFrame("frame-round", GoldAcross(200), "#b97a26"),
      RoundFrame("frame-round-rose", Downward(16, 184, "#ffb3c5", "#ec5f86"), "#ffe0b0"),
      RoundFrame("frame-round-lilac", Downward(16, 184, "#d3bdf8", "#8f6bd6"), "#f6e4ff"),
      Rays("rays", "#ffe9a8", 20),
      Rays("rays-rose", "#ffb9cb", 20),
      Light("glow", 256, {{0, white, 1}, {0.4, white, 0.42}, {0.7, white, 0.12}, {1, white, 0}}),
      Light("bokeh", 96, {{0, white, 0.35}, {0.82, white, 0.45}, {0.92, white, 0.8}, {1, white, 0}}),
      Light("dot", 32, {{0, white, 1}, {0.7, white, 1}, {1, white, 0}}),
      Vignette(),
      SlantedLine(),
      Divider(),
      Fade("fade-up", 8, 256, {0, 0}, {0, 256}),
      Fade("fade-down", 8, 256, {0, 256}, {0, 0}),
      Fade("fade-left", 256, 8, {256, 0}, {0, 0}),
      Fade("fade-right", 256, 8, {0, 0}, {256, 0}),
      {"twinkle", 96, 96, DrawTwinkle(96)},
      {"petal", 48, 48, DrawPetal()},
      {"spinner", 128, 128, DrawSpinner()},
      Confetto("confetti-square", Outline({6, 6, 20, 20, 3})),
      Confetto("confetti-strip", Outline({12, 1, 9, 30, 3})),
      Confetto("confetti-round", Circle({16, 16}, 11)),
      Confetto("confetti-heart", Heart({16, 16}, 14)),
      Confetto("confetti-star", SoftStar({16, 17}, 15)),
  };
  for (const Silk& silk : silks) pictures.push_back(Banner(silk));
  return pictures;
}
