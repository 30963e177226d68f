#include <map>

#include "backgrounds/Scenery.h"
#include "games/Tableau.h"
#include "trims/Charms.h"
#include "wardrobe/Recipe.h"

namespace {

const Cloth timber{"#c9935c", leather}, lacquer{"#fdf6ee", satin}, gilt{"#e2b65c", satin};
constexpr Colour cord = "#7a5a58", stalk = "#4f8a4f";

Drawing Piece(const Path& shape, const Cloth& cloth) { return DrawCloth(shape, cloth, {.outline = 3.5}); }
Drawing Bar(Point from, Point to, double width, const Cloth& cloth) {
  return Piece(Ribbon({from, Mix(from, to, .5), to}, width), cloth);
}
// The same on both sides of the upright through 0.
Path Turned(const Points& side) { return Shape(Joined({side, Reversed(Mirrored(side))})); }

Drawing Vase(const Cloth& cloth) {
  Drawing art;
  for (const Point bloom : {Point{-22, -236}, {34, -266}, {84, -214}, {22, -204}})
    art += Stroke(Line({{0, -130}, {bloom.x * .4, -190}, bloom}), stalk, 6) +
           DrawFlower(bloom, 34, {.petals = bloom.y < -230 ? "#ff8fae" : "#fff6ee", .heart = "#f3c24a"});
  return art + Piece(Turned({{36, -156, corner}, {26, -128}, {66, -70}, {38, 0, corner}}), cloth);
}

Drawing Teapot(const Cloth& cloth) {
  return Stroke(Line({{-70, -110}, {-124, -104}, {-116, -50}, {-70, -34}}), Dark(cloth.colour), 16) +
         Piece(Ribbon({{60, -44}, {112, -70}, {138, -134}}, {46, 28, 18}), cloth.Plain()) +
         Piece(Circle({0, -150}, 15), gilt) +
         Piece(Turned({{40, -138, corner}, {88, -76}, {54, 0, corner}}), cloth) +
         Bar({-44, -136}, {44, -136}, 12, gilt);
}

Drawing HatBox(const Cloth& cloth) {
  return Piece(Rectangle(-100, -130, 200, 130, 14), cloth) +
         Piece(Rectangle(-110, -160, 220, 42, 12), cloth.Plain()) +
         DrawCharm(Charm::Bow, {0, -206}, 110, "#fff6ee");
}

Drawing Cushion(const Cloth& cloth) {
  return Piece(Shape({{-110, -180, corner},
                      {0, -166},
                      {110, -180, corner},
                      {98, -90},
                      {110, 0, corner},
                      {0, -10},
                      {-110, 0, corner},
                      {-98, -90}}),
               cloth) +
         Piece(Circle({0, -90}, 12), gilt);
}

Drawing Plant(const Cloth& cloth) {
  Drawing art;
  for (const double angle : {-150, -30, -128, -52, -108, -72, -90}) {
    const Point root{0, -110}, tip = root + Polar(190 - std::abs(angle + 90) * .7, angle);
    art += Piece(Ribbon({root, Mix(root, tip, .55) + Point{0, -16}, tip}, {6, 46, 2}),
                 {int(angle) % 4 ? "#4f9a5a" : "#6fb86a", satin});
  }
  return art + Piece(Turned({{74, -116, corner}, {54, 0, corner}}), cloth) +
         Bar({-82, -116}, {82, -116}, 24, cloth.Plain());
}

Drawing Lamp(const Cloth& cloth) {
  return Bar({0, -130}, {0, -10}, 18, gilt) + Piece(Ellipse({0, -12}, 54, 13), gilt) +
         Piece(Turned({{50, -240, corner}, {92, -116, corner}}), cloth);
}

Drawing Clock(const Cloth& cloth) {
  constexpr Point middle{0, -96};
  Drawing art = Bar({-56, 0}, middle, 16, gilt) + Bar({56, 0}, middle, 16, gilt) +
                Piece(Circle({-58, -170}, 30), gilt) + Piece(Circle({58, -170}, 30), gilt) +
                Piece(Circle(middle, 88), cloth) + Piece(Circle(middle, 60), lacquer);
  return art + Stroke(Polyline({middle + Point{0, -44}, middle, middle + Point{32, 12}}), "#4a2c3c", 8);
}

Drawing Boat(const Cloth& cloth) {
  return Bar({-24, -250}, {-24, -40}, 9, timber) +
         Piece(Polygon({{-14, -240}, {116, -66}, {-14, -66}}), cloth) +
         Piece(Polygon({{-34, -190}, {-34, -66}, {-96, -66}}), lacquer) +
         Piece(Turned({{120, -52, corner}, {76, 0, corner}}), timber);
}

Drawing PaperLantern(const Cloth& cloth) {
  Drawing art = Piece(Ellipse({0, 96}, 100, 86), cloth);
  for (const double half : {34, 70}) art += Stroke(Ellipse({0, 96}, half, 85), Dark(cloth.colour), 2.5, .6);
  return art + Bar({-36, 10}, {36, 10}, 20, gilt) + Bar({-36, 182}, {36, 182}, 20, gilt) +
         Bar({0, 190}, {0, 240}, 14, gilt);
}

Drawing Bauble(const Cloth& cloth) {
  return Piece(Rectangle(-20, 0, 40, 36, 6), gilt) + Piece(Circle({0, 116}, 90), cloth) +
         Soft(Ellipse({-34, 76}, 24, 14, -40), white, 5, .7);
}

Drawing Pennant(const Cloth& cloth) { return Piece(Polygon({{-84, 0}, {84, 0}, {0, 190}}), cloth); }

Drawing Kite(const Cloth& cloth) {
  const Points tail{{0, 200}, {-30, 250}, {10, 290}, {-20, 330}};
  const Drawing art = Stroke(Line(tail), cord, 4) +
                      DrawCharm(Charm::Bow, tail[1] - Point{0, 14}, 50, "#fff6ee") +
                      DrawCharm(Charm::Bow, tail[3] - Point{0, 14}, 50, "#f8d451") +
                      Piece(Polygon({{0, 0}, {84, 76}, {0, 206}, {-84, 76}}), cloth) +
                      Stroke(Line({{0, 0}, {0, 206}}) + Line({{-84, 76}, {84, 76}}), cord, 3);
  return art.Placed(Turn(38));
}

Drawing AirBalloon(const Cloth& cloth) {
  return Stroke(Line({{-30, 190}, {-22, 236}}) + Line({{30, 190}, {22, 236}}), cord, 4) +
         Piece(
             Shape(
                 {{0, 0}, {72, 28}, {92, 100}, {32, 196, corner}, {-32, 196, corner}, {-92, 100}, {-72, 28}}),
             cloth) +
         Piece(Rectangle(-28, 232, 56, 42, 8), timber);
}

template <Charm charm, int tilt>
Drawing Ornament(const Cloth& cloth) {
  return DrawCharm(charm, {}, 60, cloth.colour).Placed(Turn(tilt) * Scale(3));
}

Drawing Table(const Cloth& cloth) {
  Points hem{{330, tableTop, corner}, {348, -170, corner}};
  for (int i = 1; i < 12; ++i) hem.push_back({348 - i * 58.0, i % 2 ? -140.0 : -170.0, i % 2 == 0});
  return Bar({-250, -300}, {-280, 0}, 36, timber) + Bar({250, -300}, {280, 0}, 36, timber) +
         Piece(Shape(Joined({hem, {{-348, -170, corner}, {-330, tableTop, corner}}})), cloth) +
         Piece(Ellipse({0, tableTop}, 332, 34), lacquer);
}

Drawing Stand(const Cloth& cloth) {
  const Path back = Arch(0, -1160, 300, -30);
  Drawing art = Piece(back, {Light(cloth.colour, .8), cotton}) + Stroke(back, Dark(lacquer.colour, .3), 32) +
                Stroke(back, lacquer.colour, 25);
  for (const double board : standBoards) art += Bar({-320, board + 14}, {320, board + 14}, 30, lacquer);
  return art + Bar({-270, -40}, {-270, 0}, 40, gilt) + Bar({270, -40}, {270, 0}, 40, gilt);
}

Drawing Rail(const Cloth&) {
  Drawing art;
  for (const double x : {-330, 330})
    art += Bar({x, railTop}, {x, -10}, 20, gilt) + Piece(Ellipse({x, -10}, 50, 14), gilt);
  return art + Bar({-350, railTop}, {350, railTop}, 20, gilt);
}

Drawing Board(const Cloth&) { return Bar({-340, railBoard + 14}, {340, railBoard + 14}, 30, lacquer); }

Drawing Hanger(const Cloth&) {
  return Stroke(Line({{-16, 4}, {0, -14}, {16, 4}, {0, 40}}), cord, 7) + Bar({0, 40}, {-92, 78}, 16, timber) +
         Bar({0, 40}, {92, 78}, 16, timber);
}

const std::map<std::string_view, Drawing (*)(const Cloth&)> decor = {
    {"vase", Vase},
    {"teapot", Teapot},
    {"hatbox", HatBox},
    {"cushion", Cushion},
    {"plant", Plant},
    {"lamp", Lamp},
    {"clock", Clock},
    {"boat", Boat},
    {"lantern", PaperLantern},
    {"bauble", Bauble},
    {"pennant", Pennant},
    {"kite", Kite},
    {"airballoon", AirBalloon},
    {"butterfly", Ornament<Charm::Butterfly, 32>},
    {"moon", Ornament<Charm::Moon, 0>},
    {"star", Ornament<Charm::Star, 0>},
    {"heart", Ornament<Charm::Heart, 0>},
    {"shell", Ornament<Charm::Shell, 0>},
    {"table", Table},
    {"stand", Stand},
    {"rail", Rail},
    {"board", Board},
    {"hanger", Hanger}};

}  // namespace

Drawing DrawDecor(const std::string& words) {
  const Recipe recipe = ReadRecipe(words);
  Cloth cloth{white, cotton};
  for (size_t i = 1; i < recipe.size(); ++i)
    if (!TakeClothWord(cloth, recipe[i])) RefuseWord(recipe[i]);
  if (!decor.contains(recipe.at(0).name)) RefuseWord(recipe[0]);
  return decor.at(recipe[0].name)(cloth);
}
