#include "draw/Random.h"
#include "skin/Lettering.h"
#include "skin/SkinPicture.h"
#include "skin/Style.h"

// The wheel of fortune, the scratch card, and what stands between two rivals.

namespace {

constexpr int wheelSide = 880;
constexpr Point hub{wheelSide / 2.0, wheelSide / 2.0};
constexpr double discRadius = 360;

Paint Gold(double top, double bottom) {
  return Downward(top, bottom, {{0, "#fff0b8"}, {0.4, "#eeb850"}, {0.6, "#cf8d30"}, {1, "#ffdf94"}});
}

// White, so that the sectors cut from it take their own colours.
SkinPicture WheelDisc() {
  constexpr int side = int(discRadius * 2);
  Point middle{discRadius, discRadius};
  RadialGradient shade{middle, discRadius, {{0, white}, {0.75, "#f9f3f6"}, {1, "#d9c6d0"}}};
  return {"wheel-disc", side, side, Fill(Circle(middle, discRadius), shade)};
}

SkinPicture WheelRim() {
  Path ring = Circle(hub, 412), window = Circle(hub, discRadius - 6);
  Drawing rim = DropShadow(ring, "#5a1838", 0.5, 8, 8) + Fill(ring, Gold(30, 850)) +
                Stroke(Circle(hub, 409), "#a8651c", 5) +
                Fill(Circle(hub, 398), Downward(40, 840, "#f58aa6", "#c93a6c")) +
                Fill(Circle(hub, 368), Gold(70, 810)) + Stroke(Circle(hub, 398), "#8a4a1c", 2.5);
  for (int i = 0; i < 24; ++i) {
    Point bulb = hub + Polar(383, i * 15 + 7.5);
    rim += Fill(Circle(bulb, 20), Glow(bulb, 20, "#fff0b8", 0.9)) +
           Fill(Circle(bulb, 9),
                RadialGradient{
                    bulb - Point{3, 3},
                    13,
                    {{0, white}, {0.5, i % 2 ? "#fff0b0" : "#ffd9e4"}, {1, i % 2 ? "#f0b040" : "#f07a9c"}}});
  }
  Drawing inner = SoftStroke(window, "#5a1838", 16, 6, 0.4).Inside(window);
  return {"wheel-rim", wheelSide, wheelSide, rim.Outside(window) + inner};
}

SkinPicture WheelHub() {
  Point middle{100, 100};
  return {"wheel-hub",
          200,
          200,
          DropShadow(Circle(middle, 84), "#5a1838", 0.5, 6, 6) + Fill(Circle(middle, 84), Gold(16, 184)) +
              Fill(Circle(middle, 72), Downward(28, 172, "#ffa3b8", "#e2557f")) +
              Stroke(Circle(middle, 72), "#a8651c", 2.5) +
              Fill(Ellipse({100, 62}, 48, 24), Downward(38, 86, {{0, white, 0.55}, {1, white, 0.05}})),
          {},
          shadowRoom};
}

SkinPicture WheelPointer() {
  Path drop = Shape({{60, 146, corner}, {24, 82}, {16, 52}, {60, 14}, {104, 52}, {96, 82}});
  return {"wheel-pointer", 120, 164,
          DropShadow(drop, "#5a1838", 0.5, 5, 5) + Fill(drop, Gold(14, 146)) + Stroke(drop, "#a8651c", 3) +
              Fill(Circle({60, 56}, 25), Downward(30, 82, "#ff9db2", "#dc4a78")) +
              Fill(Ellipse({54, 46}, 11, 7, -20), white, 0.8)};
}

SkinPicture WheelDivider() {
  return {"wheel-divider", 10, int(discRadius),
          Fill(Outline({2, 0, 6, discRadius, 0}), Gold(0, discRadius)) +
              Stroke(Polyline({{2, 0}, {2, discRadius}}), white, 1.5, 0.7)};
}

// What is scratched off: foil with hearts pressed into it.
SkinPicture Foil() {
  constexpr int side = 640;
  Drawing foil = Fill(Outline({0, 0, side, side, 0}), LinearGradient{{0, 0},
                                                                     {side, side},
                                                                     {{0, "#e6d9e6"},
                                                                      {0.22, "#fbf4fa"},
                                                                      {0.42, "#cdb9d0"},
                                                                      {0.6, "#f3e6f0"},
                                                                      {0.8, "#c3adc8"},
                                                                      {1, "#eee0ec"}}});
  for (int row = 0; row < 8; ++row)
    for (int column = 0; column < 8; ++column) {
      Point at{column * 84.0 + (row % 2 ? 46 : 4), row * 84.0 + 30};
      Path sign = (row + column) % 3 ? Heart(at, 15) : Sparkle(at, 20, 0.25);
      foil += Fill(sign, white, 0.6).Moved({1.5, 2}) + Fill(sign, "#b39ab8", 0.75);
    }
  return {"foil", side, side, foil};
}

SkinPicture Versus() {
  Point middle{150, 130};
  Drawing burst = Fill(Star(middle, 126, 0.72, 14), "#8a1f4c").Moved({0, 6}) +
                  Fill(Star(middle, 126, 0.72, 14), Gold(10, 250)) +
                  Fill(Star(middle, 108, 0.74, 14), Downward(30, 230, "#ff8fab", "#d63a6c"));
  Path letters = Letters("VS", {"Noto Serif Display", 124, true, -4}, {146, 172});
  return {"versus", 300, 264,
          DropShadow(Circle(middle, 100), "#5a1838", 0.5, 8, 8) + burst + Stroke(letters, "#8a1f4c", 16) +
              Stroke(letters, white, 9) + Fill(letters, Gold(80, 176))};
}

// Branches of gold around the winner.
SkinPicture Laurel() {
  constexpr int width = 360, height = 320;
  Drawing wreath;
  for (double way : {-1.0, 1.0}) {
    for (int i = 0; i < 9; ++i) {
      double angle = 90 - way * (12 + i * 16.5);
      Point at = Point{180, 150} + Polar(128, angle);
      for (double lean : {-34.0, 34.0}) {
        double turn = angle - way * 90 + lean;
        Path leaf =
            Ribbon({at, at + Polar(22, turn), at + Polar(46 - i * 1.5, turn - way * 8)}, {3, 21, 0}, 10);
        wreath += Fill(leaf, "#a8651c").Moved({0, 2.5}) +
                  Fill(leaf, lean > 0 ? Gold(at.y - 40, at.y + 40) : Paint(Colour("#f6ca6c")));
      }
    }
  }
  return {"laurel", width, height,
          wreath + Fill(SoftStar({180, 284}, 30), "#a8651c").Moved({0, 3}) +
              Fill(SoftStar({180, 284}, 30), Gold(254, 314))};
}

// Shows where to tap.
SkinPicture Hand() {
  Path finger = Capsule({{78, 112}, {66, 66}, {56, 30}}, {34, 31, 29});
  Path fingers = Capsule({{98, 118}, {96, 92}, {93, 80}}, {30, 30, 30}) +
                 Capsule({{122, 124}, {122, 100}, {120, 90}}, {29, 29, 29}) +
                 Capsule({{144, 134}, {144, 116}, {142, 106}}, {27, 27, 27});
  Path thumb = Capsule({{86, 160}, {56, 136}, {38, 118}}, {36, 31, 27});
  Path palm =
      Shape({{62, 118}, {92, 100}, {136, 106}, {159, 128}, {156, 168}, {136, 196}, {96, 196}, {70, 166}});
  Path hand = finger + fingers + thumb + palm;
  Path cuff = Outline({84, 184, 70, 30, 12});
  Drawing folds;
  for (const Points& line : {Points{{108, 122}, {110, 104}, {108, 96}},
                             {{133, 130}, {134, 114}, {132, 106}},
                             {{88, 118}, {84, 108}, {81, 98}}})
    folds += Fill(Ribbon(line, {0, 3.4, 3, 0}), "#d98aa4");
  return {"hand", 180, 232,
          DropShadow(hand + cuff, "#5a1838", 0.45, 6, 7) + Stroke(hand + cuff, ink, 9) +
              Fill(cuff, Downward(184, 214, "#ff9db2", "#e2557f")) +
              Fill(hand, Downward(20, 200, white, "#ffe6ee")) + folds};
}

}  // namespace

SkinPictures Games() {
  return {WheelDisc(), WheelRim(), WheelHub(), WheelPointer(), WheelDivider(),
          Foil(),      Versus(),   Laurel(),   Hand()};
}
