#include <cmath>

#include "skin/SkinPicture.h"
#include "skin/Style.h"
#include "skin/Treasures.h"

// What the store sells, from a handful to a hoard. Everything is drawn around the middle of its foot.

namespace {

constexpr int width = 320, height = 260;
constexpr Point ground{160, 238};
constexpr Colour gilt = "#f2c261";

struct Money {
  const char* name;
  Drawing piece;
  Colour wrapping, light;
  bool stacks;
};

Drawing At(const Drawing& drawing, Point place, double scale = 1, double turn = 0) {
  return drawing.Placed(Move(place) * Turn(turn) * Scale(scale));
}

// Rows of pieces, each one shorter and further back than the one below.
Drawing Mound(const Money& money, int across, int rows, double size) {
  Drawing mound;
  for (int row = rows - 1; row >= 0; --row) {
    const int count = across - row;
    // From both ends inwards: the middle lies on top.
    for (int turn = 0; turn < count; ++turn) {
      const int i = turn % 2 ? count - 1 - turn / 2 : turn / 2;
      const double aside = i - (count - 1) / 2.0, luck = std::sin(i * 5.1 + row * 2.3);
      const Point place{aside * size * 0.68, -size * (0.47 + row * 0.47) + luck * size * 0.04};
      mound += At(money.piece, place, size / 100, aside * 9 + luck * 10);
    }
  }
  return mound;
}

Drawing Stack(int coins) {
  constexpr double radius = 36, depth = 13, thick = 13;
  Drawing stack;
  for (int i = 0; i < coins; ++i) {
    const Point top{std::sin(i * 2.4) * 2.5, -depth - (i + 1) * thick};
    const Path rim = Ellipse(top + Point{0, thick}, radius, depth);
    const Path side = Rectangle(top.x - radius, top.y, 2 * radius, thick);
    const Paint metal = Across(top.x - radius, top.x + radius, "#f0aa38");
    stack += Outlined(rim, metal, "#b06f1e", 2) + Fill(side, metal) +
             Outlined(Ellipse(top, radius, depth), Colour("#ffe79a"), "#d58a25", 1.5) +
             Outlined(Ellipse(top, radius * 0.72, depth * 0.66), Colour("#ffd470"), "#e0992e", 2);
  }
  return stack;
}

// What stands beside the main thing: a stack of coins, or a small mound of anything else.
Drawing Side(const Money& money, int tall) {
  if (money.stacks) return Stack(tall);
  return tall < 5 ? Mound(money, 1, 1, 50 + tall * 5) : Mound(money, tall < 7 ? 2 : 3, tall < 7 ? 2 : 3, 52);
}

Drawing Purse(const Money& money) {
  const Path body =
      Shape({{-62, -98, corner}, {-88, -48}, {-72, -6}, {0, 0}, {72, -6}, {88, -48}, {62, -98, corner}});
  Drawing folds;
  for (double x : {-44, -16, 16, 44})
    folds +=
        Fill(Ribbon({{x, -96}, {x * 1.3, -60}, {x * 1.3, -24}}, {5, 4, 0}), Dark(money.wrapping, 0.3), 0.45);
  const Drawing cloth = Fill(body, Across(-88, 88, money.wrapping)) + folds +
                        Soft(Ellipse({0, 4}, 90, 22), Dark(money.wrapping, 0.5), 8, 0.5) +
                        Soft(Ellipse({-52, -60}, 10, 24, 20), white, 5, 0.55);
  const Path clasp = Outline({-70, -106, 140, 16, 8});
  return At(Mound(money, 3, 2, 58), {0, -78}) + cloth.Inside(body) +
         Outlined(clasp, Downward(-106, -90, "#fff0bf", "#e0a03c"), "#b9791f", 2) +
         Outlined(Heart({0, -88}, 15), Downward(-102, -74, "#fff3cf", gilt), "#b9791f", 2);
}

Drawing HatBox(const Money& money) {
  const Path body = Rectangle(-88, -96, 176, 80) + Ellipse({0, -18}, 88, 18);
  const Path front = Shape(
      {{-92, -112, corner}, {0, -97}, {92, -112, corner}, {92, -90, corner}, {0, -74}, {-92, -90, corner}});
  const Paint paper = Across(-88, 88, money.wrapping);
  Drawing stripes;
  for (int i = -3; i <= 3; ++i) {
    const double from = 88 * std::sin(i * 0.44 - 0.1), to = 88 * std::sin(i * 0.44 + 0.1);
    stripes += Fill(Rectangle(from, -100, to - from, 110), "#fff6ee", 0.8);
  }
  const Drawing box =
      Fill(Rectangle(-88, -100, 176, 104), paper) + stripes +
      SoftStroke(Line({{-92, -86}, {0, -70}, {92, -86}}), Dark(money.wrapping, 0.6), 10, 4, 0.5);
  return Outlined(Ellipse({0, -112}, 91, 15), Dark(money.wrapping, 0.45), gilt, 3) +
         At(Mound(money, 4, 3, 56), {0, -84}) + box.Inside(body) +
         Outlined(front, Across(-92, 92, gilt), "#c98a2c", 1.5) +
         At(DrawBow({0, 0}, Dark(money.wrapping, 0.1)), {0, -70}, 0.62);
}

Drawing Chest(const Money& money, int rows) {
  const Colour leather = money.wrapping;
  const Path lid = Outline({-94, -196, 188, 110, 34}), body = Outline({-100, -94, 200, 94, 12});
  Drawing quilting, bands;
  for (double x = -200; x <= 200; x += 34)
    quilting += Stroke(Polyline({{x, -94}, {x + 94, 0}}) + Polyline({{x, -94}, {x - 94, 0}}),
                       Dark(leather, 0.35), 2, 0.5);
  for (double x : {-78, 58})
    bands += Outlined(Rectangle(x, -96, 20, 100), Across(x, x + 20, gilt), "#b9791f", 1.5);
  const Paint metal = Downward(-100, -80, "#fff0bf", "#e0a03c");
  return Outlined(lid, Downward(-196, -100, Dark(leather, 0.4), Light(leather, 0.2)), "#b9791f", 13) +
         Stroke(lid, gilt, 9) +
         Fill(Circle({0, -110}, 110), Glow({0, -110}, 110, money.light, 0.95)).Inside(lid) +
         At(Mound(money, 5, rows, 52), {0, -74}) +
         (Fill(body, Across(-100, 100, leather)) + quilting + bands).Inside(body) +
         Stroke(body, Dark(leather, 0.4), 2) +
         Outlined(Outline({-105, -100, 210, 18, 8}), metal, "#b9791f", 2) +
         Outlined(Heart({0, -72}, 23), Downward(-94, -50, "#fff3cf", "#e9ab45"), "#b9791f", 2) +
         Fill(Circle({0, -74}, 5) + Rectangle(-2.5, -74, 5, 14, 2), "#7a4510");
}

Drawing Crown() {
  const Points tips{{-44, -44}, {0, -58}, {44, -44}};
  Drawing crown = Outlined(Polygon({{-36, 0}, tips[0], {-19, -24}, tips[1], {19, -24}, tips[2], {36, 0}}),
                           Downward(-58, 0, "#fff3cf", "#eaa93c"), "#b9791f", 3);
  for (Point tip : tips) crown += Outlined(Circle(tip, 7), paper, "#d9a0b4", 1.5);
  return crown + Fill(Heart({0, -15}, 9), "#e8415f");
}

Drawing Hoard(const Money& money, int step) {
  const auto beside = [&](double x, int left, int right, double scale = 1) {
    return At(Side(money, left), {-x, 0}, scale) + At(Side(money, right), {x, 0}, scale);
  };
  const auto loose = [&](double x, double size) { return At(Mound(money, 1, 1, size), {x, 6}); };
  switch (step) {
    case 1: return At(Side(money, 3), {34, -10}, 1.15) + loose(-26, 92);
    case 2: return At(beside(52, 4, 6, 1.1), {0, -12}) + loose(0, 92);
    case 3:
      return At(Side(money, 9), {0, -34}, 1.1) + At(beside(70, 5, 6, 1.1), {0, -10}) +
             At(Mound(money, 2, 1, 80), {0, 6});
    case 4: return At(Purse(money), {0, -4}, 1.08) + loose(84, 58);
    case 5: return beside(104, 3, 5, 0.9) + At(Purse(money), {0, -2}, 1.15) + loose(-70, 54);
    case 6: return HatBox(money) + loose(92, 58) + loose(-94, 50);
    case 7:
      return beside(106, 6, 8, 0.85) + At(HatBox(money), {0, -2}, 1.05) + loose(74, 56) + loose(-84, 50);
    case 8:
      return At(beside(108, 7, 5, 0.85), {0, -2}) + At(Chest(money, 3), {0, -2}, 1.06) + loose(-84, 54) +
             loose(96, 48);
    case 9:
      return At(beside(110, 11, 9, 0.85), {0, -14}) + At(Chest(money, 4), {0, -8}, 1.06) +
             At(Mound(money, 3, 2, 46), {-94, 6}) + At(Mound(money, 2, 1, 48), {104, 6});
    default:
      return At(beside(110, 13, 12, 0.85), {0, -24}) + At(Chest(money, 4), {0, -22}, 1.02) +
             At(Crown(), {4, -178}, 0.85, 8) + At(Mound(money, 9, 1, 46), {0, 8}) +
             At(Mound(money, 3, 2, 46), {-100, -14}) + At(Mound(money, 3, 2, 46), {100, -14});
  }
}

Drawing Fan(const Money& money, int tickets, double scale) {
  Drawing fan;
  for (int i = 0; i < tickets; ++i)
    fan += At(At(money.piece, {0, -58}, 1, -76), {0, 0}, scale, (i - (tickets - 1) / 2.0) * 24);
  return fan;
}

Drawing Tickets(const Money& money, int step) {
  if (step == 1) return At(Fan(money, 2, 1.4), {0, 6});
  if (step == 2) return At(Fan(money, 5, 1.45), {0, -16}) + At(DrawBow({0, 0}, gilt), {0, -16}, 0.8);
  return At(Fan(money, 5, 1.15), {0, -96}) + HatBox(money) + At(money.piece, {96, -20}, 0.8, 24) +
         At(money.piece, {-96, -18}, 0.75);
}

// On its shadow; the richer it is, the more it glitters.
SkinPicture Pack(const Money& money, int number, const Drawing& goods, int richness) {
  constexpr Point glints[] = {{-70, -120}, {86, -150}, {-104, -176}, {120, -100}, {44, -206}, {-130, -84}};
  const Box heap = goods.Bounds();
  const double fitting = std::min(1.0, width / 2.0 / std::max(-heap.left, heap.right));
  Drawing drawing = Soft(Ellipse({0, -2}, 72 + richness * 6, 11), ink, 6, 0.35) + At(goods, {}, fitting);
  for (int i = 0; i <= richness / 2; ++i) {
    const double size = i % 2 ? 11 : 16;
    drawing += Soft(Circle(glints[i], size * 0.6), money.light, 4) + Fill(Sparkle(glints[i], size), white);
  }
  return {money.name + ("pack" + std::to_string(number)), width, height, drawing.Moved(ground)};
}

// A rosette on which a bargain is written.
SkinPicture Seal(std::string name, Colour colour) {
  constexpr Point middle{104, 102};
  constexpr int scallops = 18;
  Path edge = Circle(middle, 84);
  for (int i = 0; i < scallops; ++i) edge += Circle(middle + Polar(79, i * 360.0 / scallops), 15);
  return {"seal-" + std::move(name), 208, 208,
          DropShadow(edge, "#4a1230", 0.45, 4, 4) +
              Fill(edge, Downward(8, 196, Light(colour, 0.04), Dark(colour, 0.12))) +
              Stroke(Circle(middle, 78), white, 3, 0.75)};
}

SkinPicture NoAds() {
  const Path screen = Outline({52, 70, 136, 100, 22});
  const Path ban = Circle({120, 120}, 100), bar = Polyline({{50, 50}, {190, 190}});
  return {"no-ads", 240, 240,
          DropShadow(ban, ink, 0.4) + Fill(ban, paper) +
              Fill(screen, Downward(70, 170, "#c3a8f4", "#8e68d8")) +
              Outlined(Polygon({{106, 98}, {144, 120}, {106, 142}}), white, white, 8) +
              Stroke(bar, paper, 30).Inside(ban) +
              Stroke(ban + bar, Downward(10, 230, "#ff8fab", "#e04a74"), 19)};
}

}  // namespace

SkinPictures Packs() {
  const Money coins{"coin", DrawCoin(), "#f2779a", "#ffe9a8", true},
      diamonds{"diamond", DrawDiamond(), "#9d7be0", "#c9f4ff", false},
      tickets{"ticket", DrawTicket(), "#62bd9c", "#ffe9a8", false};
  SkinPictures pictures{Seal("rose", "#cf2c5c"), Seal("gold", "#ffcb58"), Seal("mint", "#1f7f55"),
                        Seal("lilac", "#7446c6"), NoAds()};
  for (int step = 1; step <= 10; ++step)
    for (const Money* money : {&coins, &diamonds})
      pictures.push_back(Pack(*money, step, Hoard(*money, step), step));
  for (int step = 1; step <= 3; ++step)
    pictures.push_back(Pack(tickets, step, Tickets(tickets, step), step * 2));
  return pictures;
}
