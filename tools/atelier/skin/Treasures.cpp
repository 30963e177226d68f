#include "skin/Treasures.h"

#include <utility>

#include "skin/Lettering.h"
#include "skin/SkinPicture.h"
#include "skin/Style.h"

namespace {

struct Facet {
  Points corners;
  Colour colour;
};

Drawing DrawGem(const std::vector<Colour>& tones, Colour line) {
  Point left{-48, -13}, right{48, -13}, foot{0, 46}, a{-29, -39}, b{29, -39}, mid{0, -39}, c{-19, -13},
      d{19, -13};
  const Facet facets[] = {
      {{left, a, c}, tones[1]}, {{a, mid, c}, tones[0]},      {{mid, d, c}, tones[1]},
      {{mid, b, d}, tones[2]},  {{b, right, d}, tones[3]},    {{left, c, foot}, tones[2]},
      {{c, d, foot}, tones[1]}, {{d, right, foot}, tones[4]},
  };
  Points outline{a, b, right, foot, left};
  Drawing drawing = Outlined(Polygon(outline), tones[2], line, 7);
  for (const Facet& facet : facets)
    drawing += Outlined(Polygon(facet.corners), facet.colour, facet.colour, 0.8);
  drawing += Fill(Polygon({c, {-4, -13}, {-2, 28}}), white, 0.35) +
             Stroke(Polyline({left, right}), white, 1.6, 0.55) +
             Stroke(Polyline({a, c, mid, d, b}), white, 1.4, 0.4) +
             Fill(Polygon({a, {-14, -39}, {-27, -24}}), white, 0.8);
  return drawing + Fill(Sparkle({27, -30}, 13), white);
}

SkinPicture Piece(std::string name, const Drawing& drawing, int size) {
  return {std::move(name), size, size, drawing.Placed(Move({size / 2.0, size / 2.0}) * Scale(size / 108.0))};
}

struct Placed {
  Point at;
  double size, turn;
};

// From back to front. Each row is of one kind, and the last row of the last.
Drawing DrawHeap(const std::vector<Drawing>& kinds, const std::vector<Placed>& places) {
  Drawing heap = Soft(Ellipse({128, 204}, 96, 14), "#5b2346", 6, 0.35);
  size_t row = 0;
  double height = places[0].at.y;
  for (const Placed& place : places) {
    if (std::exchange(height, place.at.y) != place.at.y) ++row;
    heap += kinds[row % kinds.size()].Placed(Move(place.at) * Turn(place.turn) * Scale(place.size / 100));
  }
  return heap;
}

const std::vector<Placed> few{{{84, 142}, 96, -16}, {{172, 148}, 92, 14}, {{128, 168}, 106, 0}};
const std::vector<Placed> many{{{128, 78}, 84, 6},   {{76, 112}, 88, -18}, {{180, 112}, 88, 16},
                               {{128, 128}, 96, -4}, {{48, 164}, 84, -22}, {{208, 164}, 84, 20},
                               {{92, 172}, 96, -8},  {{164, 172}, 96, 10}, {{128, 186}, 90, 2}};

SkinPicture Heap(std::string name, const std::vector<Drawing>& pieces, const std::vector<Placed>& places) {
  return {std::move(name), 256, 232, DrawHeap(pieces, places)};
}

// ---- gifts

struct Wrapping {
  const char* name;
  Colour paper, ribbon;
};

constexpr Wrapping wrappings[] = {{"rose", "#f78aa6", "#fff0c9"},
                                  {"gold", "#f3c25e", "#ec5f86"},
                                  {"lilac", "#b294ea", "#ffe08f"},
                                  {"mint", "#8fd3ad", "#fff4f6"}};
// Of the free gifts: "Gift_BlueShine" and "Gift_BlueOpen".
constexpr Wrapping shining[] = {{"Blue", "#7db9f2", "#fff4f6"},   {"Red", "#ea5566", "#ffdf8a"},
                                {"Yellow", "#fbdc62", "#a986e8"}, {"Pink", "#f78aa6", "#fff0c9"},
                                {"Green", "#6fc794", "#ffe9a8"},  {"Gold", "#efb948", "#9a6fe0"},
                                {"Silver", "#cdd3e0", "#ec5f86"}};

Drawing DrawBox(const Wrapping& wrapping) {
  Slab box{42, 112, 172, 116, 14};
  Drawing band =
      Fill(Polygon({{112, 100}, {144, 100}, {144, 240}, {112, 240}}), Across(112, 144, wrapping.ribbon));
  Drawing shade =
      Fill(Outline({42, 106, 172, 22, 0}),
           Downward(112, 128, {{0, Dark(wrapping.paper, 0.7), 0.5}, {1, Dark(wrapping.paper, 0.7), 0}}));
  return Soft(Ellipse({128, 225}, 92, 9), "#5b2346", 5, 0.45) +
         (Fill(Outline(box), Across(42, 214, wrapping.paper)) + band + shade).Inside(Outline(box));
}

Drawing DrawLid(const Wrapping& wrapping) {
  Slab lid{30, 76, 196, 44, 13};
  Drawing band =
      Fill(Polygon({{110, 70}, {146, 70}, {146, 130}, {110, 130}}), Across(110, 146, wrapping.ribbon));
  return (Fill(Outline(lid), Across(30, 226, Light(wrapping.paper, 0.18))) + band).Inside(Outline(lid)) +
         Stroke(Outline(lid.Inset(2)), white, 2.5, 0.45) + DrawBow({128, 76}, wrapping.ribbon);
}

Drawing DrawOpenGift(const Wrapping& wrapping) {
  Drawing light = Fill(Polygon({{56, 114}, {200, 114}, {244, 0}, {12, 0}}),
                       Downward(0, 114, {{0, "#fff3c0", 0}, {1, "#fff3c0", 0.95}}));
  Drawing stars;
  for (Point at : {Point{78, 62}, {128, 34}, {180, 66}, {104, 88}, {156, 96}})
    stars += Fill(Sparkle(at, 15), white);
  Drawing mouth = Fill(Ellipse({128, 114}, 86, 9), "#fff8dc");
  return light + DrawBox(wrapping) + mouth + stars;
}

Drawing DrawShiningGift(const Wrapping& wrapping) {
  return DrawBox(wrapping) + DrawLid(wrapping) + Fill(Sparkle({62, 92}, 17), white) +
         Fill(Sparkle({192, 168}, 12), white) + Fill(Sparkle({174, 196}, 7), white);
}

// ---- a word puzzle's stones

Drawing DrawStone(const std::string& letter, Colour colour) {
  Slab stone{-46, -46, 92, 92, 24};
  Drawing drawing = DropShadow(Outline(stone), "#3a1c2c", 0.45, 5, 6) +
                    Fill(Outline(stone), Dark(colour, 0.45)).Moved({0, 7}) +
                    Fill(Outline(stone), Downward(-46, 46, Light(colour, 0.55), colour)) +
                    Stroke(Outline(stone.Inset(3)), white, 3, 0.7);
  return letter.empty() ? drawing : drawing + Fill(Letters(letter, {"Quicksand", 74}, {0, 27}), ink);
}

Drawing DrawStones() {
  const Colour colours[] = {"#ffd98a", "#ffb3c5", "#b8e6c4", "#d3c2f8", "#a9dcf4"};
  const std::string letters[] = {"S", "T", "Y", "L", "E"};
  Drawing stones;
  for (int i = 0; i < 5; ++i)
    stones +=
        DrawStone(letters[i], colours[i])
            .Placed(Move({60.0 + i * 96, 90 + (i % 2 ? -22.0 : 10)}) * Turn(i % 2 ? 7 : -6) * Scale(0.98));
  return stones;
}

// ---- stars and hearts

Drawing DrawStar() {
  Point c{64, 67};
  Drawing drawing = DropShadow(SoftStar(c, 54), "#8a4a12", 0.4, 4, 4) +
                    Outlined(SoftStar(c, 52), "#d98a20", "#d98a20", 6) +
                    Fill(SoftStar(c, 51), Downward(14, 116, "#ffeb9f", "#f5ae35"));
  Drawing light = Fill(SoftStar(c + Point{0, 1}, 36), Downward(30, 96, "#fff7cf", "#ffcb58"));
  return drawing + light + Fill(Ellipse({48, 44}, 9, 4.5, -35), white, 0.95);
}

Drawing DrawEmptyStar() {
  Point c{64, 67};
  Path star = SoftStar(c, 52);
  Drawing hollow =
      Soft(Outline({-30, -30, 190, 190, 0}), "#a0627c", 4, 0.55).Outside(SoftStar(c + Point{0, 5}, 50));
  return Outlined(star, "#ecd3dd", white, 7) + hollow.Inside(star);
}

Drawing DrawHeart(Colour top, Colour bottom, Colour line) {
  Path heart = Heart({64, 62}, 50);
  return DropShadow(heart, "#7a1f42", 0.35, 4, 4) + Outlined(heart, line, line, 6) +
         Fill(heart, Downward(20, 110, top, bottom)) + Fill(Ellipse({40, 42}, 11, 6.5, -38), white, 0.85);
}

}  // namespace

Drawing DrawCoin() {
  Drawing drawing = Fill(Circle({0, 3}, 48), "#a8641a") +
                    Fill(Circle({0, -1}, 48), Downward(-49, 47, "#ffe79a", "#eda32f")) +
                    Stroke(Circle({0, -1}, 46), "#fff6cf", 2.5, 0.9) + Fill(Circle({0, -1}, 37), "#d58a25") +
                    Fill(Circle({0, 1}, 36), Downward(-36, 38, "#ffcf62", "#ffda7e"));
  // A dress, struck into the gold.
  Path dress = Shape({{-11, -25, corner},
                      {-6, -17},
                      {0, -15},
                      {6, -17},
                      {11, -25, corner},
                      {13, -13},
                      {7, -3, corner},
                      {14, 11},
                      {21, 22, corner},
                      {0, 27},
                      {-21, 22, corner},
                      {-14, 11},
                      {-7, -3, corner},
                      {-13, -13}});
  drawing += Fill(dress, "#fff3c0").Moved({0, 2.2}) + Fill(dress, Downward(-25, 27, "#e79a2c", "#c97a1b"));
  Path gleam = Ribbon({Polar(41.5, 205), Polar(41.5, 235), Polar(41.5, 265)}, {0, 5, 5, 0});
  return drawing + Fill(gleam, white, 0.95) + Fill(Circle(Polar(41.5, 284), 2.2), white, 0.95);
}

Drawing DrawDiamond() { return DrawGem({"#c9f4ff", "#7fdcff", "#43b4f2", "#2f93e2", "#2275cc"}, "#1c5fb4"); }

Drawing DrawTicket() {
  Path body = Outline({-47, -28, 94, 56, 9});
  Path bites = Circle({-47, 0}, 9) + Circle({47, 0}, 9);
  Drawing face = Fill(body, Downward(-28, 28, "#ff9a86", "#e8415f")) +
                 Stroke(Outline({-41, -22, 82, 44, 5}), "#ffe3a8", 2.6) +
                 Dashed(Polyline({{22, -20}, {22, 20}}), "#ffe3a8", 2.6, {0.1, 6.5}) +
                 Fill(SoftStar({-9, 1}, 16), "#fff0c2");
  Drawing edge = Fill(body, "#a51f44").Moved({0, 4}) + face;
  return edge.Outside(bites).Placed(Turn(-14));
}

Paint Across(double left, double right, Colour colour) {
  return LinearGradient{
      {left, 0}, {right, 0}, {{0, Light(colour, 0.35)}, {0.35, colour}, {1, Dark(colour, 0.22)}}};
}

Drawing DrawBow(Point knot, Colour colour) {
  auto loop = [&](double way) {
    Path outside = Shape({Corner(knot), knot + Point{26 * way, -36}, knot + Point{60 * way, -40},
                          knot + Point{62 * way, -10}, knot + Point{32 * way, 2}});
    Path inside = Shape({Corner(knot + Point{12 * way, -6}), knot + Point{32 * way, -24},
                         knot + Point{50 * way, -26}, knot + Point{46 * way, -10}});
    return Fill(outside, Downward(knot.y - 42, knot.y + 4, Light(colour, 0.4), Dark(colour, 0.1))) +
           Fill(inside, Dark(colour, 0.42)) +
           Stroke(
               Line({knot + Point{26 * way, -34}, knot + Point{44 * way, -42}, knot + Point{58 * way, -34}}),
               white, 3, 0.7);
  };
  return loop(-1) + loop(1) +
         Fill(Outline({knot.x - 13, knot.y - 18, 26, 24, 10}),
              Downward(knot.y - 18, knot.y + 6, Light(colour, 0.5), Dark(colour, 0.12)));
}

SkinPictures Treasures() {
  SkinPictures pictures{
      Piece("coin", DrawCoin(), 96),
      Piece("diamond", DrawDiamond(), 96),
      Piece("ticket", DrawTicket(), 96),
      Piece("coin-large", DrawCoin(), 200),
      Piece("diamond-large", DrawDiamond(), 200),
      Piece("ticket-large", DrawTicket(), 200),
      Heap("coins-few", {DrawCoin()}, few),
      Heap("coins-many", {DrawCoin()}, many),
      Heap("diamonds-few", {DrawDiamond()}, few),
      Heap("diamonds-many", {DrawDiamond()}, many),
      Heap("tickets-few", {DrawTicket()}, few),
      Heap("tickets-many", {DrawTicket()}, many),
      Heap("coins-diamonds", {DrawDiamond(), DrawCoin()}, many),
      Heap("coins-tickets", {DrawTicket(), DrawCoin()}, many),
      Heap("diamonds-tickets", {DrawTicket(), DrawDiamond()}, many),
      Heap("treasure", {DrawTicket(), DrawDiamond(), DrawCoin()}, many),
      {"stones", 504, 180, DrawStones()},
      {"stone", 128, 128, DrawStone("", "#ffe6b8").Placed(Move({64, 62}))},
      {"star", 128, 128, DrawStar()},
      {"star-empty", 128, 128, DrawEmptyStar()},
      {"heart", 128, 128, DrawHeart("#ff9fb4", "#ec4f7c", "#c93763")},
      {"heart-empty", 128, 128, DrawHeart("#f3e2e9", "#e2c8d3", white)},
  };
  for (const Wrapping& wrapping : wrappings) {
    std::string name = std::string("gift-") + wrapping.name;
    pictures.push_back({name, 256, 248, DrawBox(wrapping) + DrawLid(wrapping)});
    pictures.push_back({name + "-open", 256, 248, DrawOpenGift(wrapping)});
  }
  for (const Wrapping& wrapping : shining) {
    std::string name = std::string("Gift_") + wrapping.name;
    pictures.push_back({name + "Shine", 448, 434, DrawShiningGift(wrapping).Placed(Scale(1.75))});
    pictures.push_back({name + "Open", 448, 434, DrawOpenGift(wrapping).Placed(Scale(1.75))});
  }
  return pictures;
}
