#include <functional>

#include "skin/SkinPicture.h"
#include "skin/Style.h"

namespace {

// Signs are white, so that a control's tint gives them any colour. All stand in the same square, are drawn
// with the same pen and have round ends.
constexpr int side = 96;
constexpr double pen = 8.5;
constexpr Point middle{48, 48};

Drawing Pen(const Points& corners, double width = pen) { return Stroke(Polyline(corners), white, width); }
Drawing Curve(const Points& points, double width = pen) { return Stroke(Line(points), white, width); }
Drawing Ring(Point centre, double radius, double width = pen) {
  return Stroke(Circle(centre, radius), white, width);
}
Drawing Dot(Point centre, double radius) { return Fill(Circle(centre, radius), white); }
Drawing Solid(const Path& path) { return Fill(path, white); }
Drawing Rim(const Slab& slab, double width = pen) { return Stroke(Outline(slab), white, width); }
Drawing Block(const Slab& slab) { return Solid(Outline(slab)); }
// A solid shape with slightly rounded corners.
Drawing Rounded(const Points& corners) {
  return Solid(Polygon(corners)) + Stroke(Polygon(corners), white, 6);
}

Points Arc(Point centre, double radius, double from, double to) {
  Points points;
  for (int i = 0; i <= 8; ++i) points.push_back(centre + Polar(radius, Mix(from, to, i / 8.0)));
  return points;
}

Drawing Turned(const Drawing& drawing, double degrees) { return drawing.Placed(Turn(degrees, middle)); }
Drawing Mirrored(const Drawing& drawing) { return drawing.Placed(Move({side, 0}) * Scale(-1, 1)); }

Drawing Chevron() { return Pen({{57, 24}, {34, 48}, {57, 72}}, 11); }

Drawing RoundArrow() {
  return Curve(Arc({49, 51}, 24, -140, 130), 9) +
         Rounded({{17, 21}, {22, 45}, {43, 32}}).Placed(Move({1, 3}));
}

Drawing Gear() {
  Drawing teeth;
  for (int angle = 0; angle < 360; angle += 45)
    teeth += Pen({middle + Polar(24, angle), middle + Polar(31, angle)}, 14);
  return (teeth + Dot(middle, 27)).Outside(Circle(middle, 11));
}

Drawing Speaker() { return Rounded({{17, 39}, {28, 39}, {45, 24}, {45, 72}, {28, 57}, {17, 57}}); }
Drawing Sound() {
  return Speaker() + Curve(Arc({47, 48}, 15, -42, 42), 7) + Curve(Arc({47, 48}, 30, -45, 45), 7);
}
Drawing Silence() { return Speaker() + Pen({{61, 38}, {81, 58}}, 8) + Pen({{81, 38}, {61, 58}}, 8); }

Drawing Notes() {
  return Pen({{35, 69}, {35, 27}, {75, 19}, {75, 61}}, 7.5) + Pen({{37, 38}, {73, 30}}, 6) +
         Solid(Ellipse({27, 69}, 12, 9.5, -15)) + Solid(Ellipse({67, 61}, 12, 9.5, -15));
}
// Crossed out, with a gap along the line.
Drawing Without(const Drawing& drawing) {
  Points line{{20, 18}, {78, 76}};
  return drawing.Outside(Polygon({{12, 20}, {20, 12}, {84, 76}, {76, 84}})) + Pen(line, 7.5);
}

Drawing Camera() {
  Path body = Outline({12, 30, 72, 49, 13}) + Polygon({{33, 32}, {39, 19}, {57, 19}, {63, 32}});
  return Solid(body).Outside(Circle({48, 54}, 16)) + Dot({48, 54}, 9.5);
}

Drawing Home() {
  return (Rounded({{17, 46}, {48, 18}, {79, 46}}) + Block({25, 42, 46, 38, 8}))
      .Outside(Outline({41, 56, 14, 30, 6}));
}

Drawing Hanger() {
  return Curve({{38, 28}, {42, 18}, {53, 18}, {57, 28}, {48, 38, corner}, {48, 46, corner}}, 7) +
         Pen({{48, 46}, {82, 69}, {14, 69}, {48, 46}}, 8);
}

Drawing Dress() {
  return Solid(Shape({{34, 14, corner},
                      {40, 26},
                      {48, 30},
                      {56, 26},
                      {62, 14, corner},
                      {66, 30},
                      {58, 45, corner},
                      {68, 62},
                      {77, 78, corner},
                      {48, 84},
                      {19, 78, corner},
                      {28, 62},
                      {38, 45, corner},
                      {30, 30}}))
      .Outside(Polygon({{34, 45}, {62, 45}, {62, 48.5}, {34, 48.5}}));
}

Drawing Share() {
  return Pen({{28, 48}, {66, 27}}, 7) + Pen({{28, 48}, {66, 69}}, 7) + Dot({27, 48}, 12) + Dot({68, 26}, 12) +
         Dot({68, 70}, 12);
}

Drawing Download() {
  return Pen({{48, 17}, {48, 58}}) + Pen({{31, 43}, {48, 60}, {65, 43}}) +
         Pen({{18, 62}, {18, 78}, {78, 78}, {78, 62}});
}
Drawing Play() { return Rounded({{33, 24}, {72, 48}, {33, 72}}); }

// A film and its arrow: what a short video pays for.
Drawing Video() {
  Drawing film = Block({11, 23, 74, 50, 14});
  return film.Outside(Polygon({{40, 36}, {61, 48}, {40, 60}}), 2);
}

Drawing Padlock(bool isOpen) {
  double lift = isOpen ? -7 : 0;
  Points shackle{{31, 46 + lift, corner},
                 {31, 32 + lift},
                 {48, 17 + lift},
                 {65, 32 + lift},
                 {65, isOpen ? 30.0 : 46.0, corner}};
  return Curve(shackle) +
         Block({20, 44, 56, 38, 11}).Outside(Circle({48, 59}, 5.5) + Outline({45.2, 59, 5.6, 13, 2.8}));
}

Drawing Search() { return Ring({42, 42}, 22, 9) + Pen({{60, 60}, {77, 77}}, 11); }
Drawing Person() {
  return Dot({48, 31}, 16) +
         Solid(Shape({{17, 78, corner}, {22, 60}, {48, 52}, {74, 60}, {79, 78, corner}, {48, 83}}));
}

Drawing Bell() {
  return Solid(
             Shape({{18, 66, corner}, {27, 54}, {29, 36}, {48, 18}, {67, 36}, {69, 54}, {78, 66, corner}})) +
         Pen({{21, 66}, {75, 66}}, 7) + Dot({48, 17}, 6) +
         Solid(Shape({{38, 74, corner}, {58, 74, corner}, {48, 84}}));
}

Drawing Gift() {
  Drawing box = Block({18, 48, 60, 34, 7}) + Block({13, 32, 70, 17, 6});
  return box.Outside(Polygon({{44.5, 30}, {51.5, 30}, {51.5, 84}, {44.5, 84}}) +
                     Polygon({{10, 47.5}, {86, 47.5}, {86, 51}, {10, 51}})) +
         Curve({{48, 31, corner}, {30, 28}, {30, 14}, {48, 31, corner}, {66, 14}, {66, 28}, {48, 31, corner}},
               6.5);
}

Drawing Bag() {
  return Curve({{34, 40, corner}, {36, 22}, {48, 16}, {60, 22}, {62, 40, corner}}, 7) +
         (Rounded({{22, 36}, {74, 36}, {79, 79}, {17, 79}}))
             .Outside(Circle({35, 47}, 4) + Circle({61, 47}, 4));
}

Drawing Bin() {
  return Pen({{18, 29}, {78, 29}}, 8) + Pen({{38, 28}, {40, 18}, {56, 18}, {58, 28}}, 7) +
         Rounded({{27, 40}, {69, 40}, {65, 80}, {31, 80}})
             .Outside(Outline({38, 47, 5, 26, 2.5}) + Outline({53, 47, 5, 26, 2.5}));
}

Drawing Pencil() {
  return Turned(Block({39, 12, 18, 11, 4}) + Solid(Polygon({{39, 27}, {57, 27}, {57, 68}, {39, 68}})) +
                    Rounded({{42, 74}, {54, 74}, {48, 85}}),
                45);
}

Drawing Eye() {
  Path lids =
      Shape({{9, 48, corner}, {28, 29}, {48, 23}, {68, 29}, {87, 48, corner}, {68, 67}, {48, 73}, {28, 67}});
  return Solid(lids).Outside(Circle(middle, 17)) + Dot(middle, 10.5);
}

// Two looks side by side.
Drawing Compare() { return Block({13, 22, 31, 52, 9}) + Rim({55, 25, 25, 46, 7}, 6.5); }

Drawing Globe() {
  return Ring(middle, 32, 7) + Stroke(Ellipse(middle, 14, 32), white, 6) + Pen({{18, 48}, {78, 48}}, 6);
}

Drawing Letter() {
  return Block({12, 24, 72, 50, 11})
      .Outside(Polygon({{10, 27}, {48, 53}, {86, 27}, {86, 34}, {48, 60}, {10, 34}}));
}

Drawing Trophy() {
  return Curve({{28, 24}, {13, 24}, {16, 42}, {33, 49}}, 6.5) +
         Curve({{68, 24}, {83, 24}, {80, 42}, {63, 49}}, 6.5) +
         Solid(Shape({{27, 15, corner}, {69, 15, corner}, {67, 42}, {48, 59}, {29, 42}})) +
         Pen({{48, 55}, {48, 72}}, 9) + Pen({{33, 79}, {63, 79}}, 10);
}

Drawing Clock() { return Ring(middle, 31) + Pen({{48, 30}, {48, 49}, {61, 57}}, 7.5); }

Drawing Wand() {
  return Pen({{20, 78}, {50, 48}}, 10) + Solid(Sparkle({62, 34}, 24, 0.3)) +
         Solid(Sparkle({30, 28}, 13, 0.25)) + Solid(Sparkle({74, 68}, 12, 0.25));
}

Drawing Month() {
  Drawing sheet = Block({15, 22, 66, 60, 12}).Outside(Outline({23, 43, 50, 31, 5}));
  return sheet + Pen({{32, 15}, {32, 28}}, 8) + Pen({{64, 15}, {64, 28}}, 8) + Solid(Heart({48, 58}, 11));
}

Drawing Flag() {
  return Pen({{24, 16}, {24, 82}}) + Solid(Shape({{28, 18, corner},
                                                  {44, 15},
                                                  {60, 23},
                                                  {78, 19, corner},
                                                  {78, 53, corner},
                                                  {60, 57},
                                                  {44, 49},
                                                  {28, 52, corner}}));
}
Drawing Palette() {
  Path board = Shape(
      {{14, 52}, {22, 26}, {50, 15}, {78, 27}, {84, 50}, {70, 60}, {56, 61}, {56, 72}, {46, 82}, {24, 74}});
  return Solid(board).Outside(Circle({33, 38}, 6) + Circle({51, 30}, 6) + Circle({68, 41}, 6) +
                              Circle({30, 57}, 6));
}
Drawing Thumb() {
  return Block({13, 43, 16, 37, 6}) + Solid(Shape({{34, 45, corner},
                                                   {45, 31},
                                                   {47, 15},
                                                   {58, 18},
                                                   {58, 38, corner},
                                                   {78, 39},
                                                   {83, 47},
                                                   {76, 76},
                                                   {67, 81},
                                                   {46, 81},
                                                   {34, 76, corner}}));
}
Drawing Menu() {
  return Pen({{20, 28}, {76, 28}}, 9.5) + Pen({{20, 48}, {76, 48}}, 9.5) + Pen({{20, 68}, {76, 68}}, 9.5);
}
Drawing Filter() { return Pen({{16, 26}, {80, 26}}) + Pen({{28, 48}, {68, 48}}) + Pen({{40, 70}, {56, 70}}); }
Drawing Grid() {
  return Block({16, 16, 28, 28, 8}) + Block({52, 16, 28, 28, 8}) + Block({16, 52, 28, 28, 8}) +
         Block({52, 52, 28, 28, 8});
}
Drawing Question() {
  return Curve({{33, 35}, {36, 22}, {50, 17}, {64, 27}, {60, 41}, {49, 50}, {48, 60}}, 10) +
         Dot({48, 77}, 6.5);
}
Drawing Information() { return Dot({48, 22}, 7) + Pen({{48, 42}, {48, 77}}, 12); }
Drawing Wheel() {
  Drawing spokes;
  for (int angle = 0; angle < 180; angle += 45)
    spokes += Pen({middle - Polar(30, angle), middle + Polar(30, angle)}, 5.5);
  return Ring(middle, 30, 8) + spokes + Dot(middle, 10);
}
Drawing Cloud() {
  return Dot({31, 57}, 18) + Dot({49, 43}, 22) + Dot({68, 57}, 17) + Block({26, 56, 46, 19, 9});
}
Drawing NoSignal() {
  return Curve(Arc({48, 74}, 50, -135, -45), 8) + Curve(Arc({48, 74}, 31, -135, -45), 8) + Dot({48, 72}, 8);
}
Drawing Film() { return Turned(Play(), 0) + Pen({{76, 26}, {76, 70}}, 9); }
Drawing Pause() { return Pen({{35, 26}, {35, 70}}, 14) + Pen({{61, 26}, {61, 70}}, 14); }

struct Glyph {
  const char* name;
  Drawing drawing;
};

}  // namespace

SkinPictures Glyphs() {
  const Glyph glyphs[] = {
      {"back", Chevron()},
      {"next", Mirrored(Chevron())},
      {"up", Turned(Chevron(), 90)},
      {"down", Turned(Chevron(), -90)},
      {"close", Pen({{28, 28}, {68, 68}}, 11) + Pen({{68, 28}, {28, 68}}, 11)},
      {"plus", Pen({{48, 23}, {48, 73}}, 12) + Pen({{23, 48}, {73, 48}}, 12)},
      {"minus", Pen({{23, 48}, {73, 48}}, 12)},
      {"check", Pen({{22, 50}, {41, 69}, {75, 30}}, 12)},
      {"undo", RoundArrow()},
      {"redo", Mirrored(RoundArrow())},
      {"settings", Gear()},
      {"sound", Sound()},
      {"sound-off", Silence()},
      {"music", Notes()},
      {"camera", Camera()},
      {"home", Home()},
      {"hanger", Hanger()},
      {"dress", Dress()},
      {"share", Share()},
      {"download", Download()},
      {"play", Play()},
      {"pause", Pause()},
      {"skip", Film()},
      {"video", Video()},
      {"lock", Padlock(false)},
      {"unlock", Padlock(true)},
      {"heart", Solid(Heart({48, 47}, 35))},
      {"star", Solid(SoftStar({48, 51}, 37))},
      {"search", Search()},
      {"profile", Person()},
      {"bell", Bell()},
      {"gift", Gift()},
      {"store", Bag()},
      {"delete", Bin()},
      {"edit", Pencil()},
      {"preview", Eye()},
      {"compare", Compare()},
      {"language", Globe()},
      {"mail", Letter()},
      {"trophy", Trophy()},
      {"clock", Clock()},
      {"surprise", Wand()},
      {"calendar", Month()},
      {"flag", Flag()},
      {"colours", Palette()},
      {"like", Thumb()},
      {"menu", Menu()},
      {"filter", Filter()},
      {"grid", Grid()},
      {"help", Question()},
      {"info", Information()},
      {"wheel", Wheel()},
      {"cloud", Cloud()},
      {"offline", Without(NoSignal())},
  };
  SkinPictures pictures;
  for (const Glyph& glyph : glyphs)
    pictures.push_back({std::string("icon-") + glyph.name, side, side, glyph.drawing});
  return pictures;
}
