#include "backgrounds/Backgrounds.h"
#include "backgrounds/Scenery.h"

namespace {

Scene Ballroom() {
  Lit hall{Wash({"#4a2c3a", "#8a5a4c", "#c99468", "#e8bd86"}, view.top, 1290), {}};
  for (double x : {200.0, 540.0, 880.0}) {
    hall.things +=
        Fill(Arch(x, 330, 118, 1290), "#f0d2a0") +
        Fill(Arch(x, 346, 102, 1290),
             LinearGradient{{0, 346}, {0, 1290}, {{0, "#2c2550"}, {0.6, "#6d4a7c"}, {1, "#c07a7c"}}});
    hall.lights += Glints(26, {x - 90, 800, x + 90, 1240}, 2, 5, {"#ffd18a", "#ffb27a", "#ffe9c4"}, int(x));
    hall.things += Stroke(Upright(x - 2, 360, x + 2, 1290), "#caa06a", 3) +
                   Stroke(Polyline({{x - 100, 760}, {x + 100, 760}}), "#caa06a", 5);
  }
  for (double x : {40.0, 370.0, 710.0, 1040.0}) hall.things += Column(x, 42, 250, 1290, "#e2bf8f");
  hall.things +=
      Fill(Upright(-80, 190, 1160, 262), "#e6c491") + Fill(Upright(-80, 254, 1160, 268), "#9a6a48");
  Lit lamps = Chandelier({190, 120}, 190, "#ffd88f") + Chandelier({890, 120}, 190, "#ffd88f");
  lamps.things += Haze({190, 200}, 420, "#ffdf9f", 0.5) + Haze({890, 200}, 420, "#ffdf9f", 0.5);
  for (double x : {40.0, 370.0, 710.0, 1040.0})
    for (double way : {-1.0, 1.0}) lamps.lights += Fill(Ellipse({x + way * 30, 690}, 7, 13), "#ffd88f");
  Perspective eye;
  return {.behind = {At(9, hall), At(7, lamps, 14)},
          .ground = {Tiles(eye, "#e0b98e", "#a5714f", 300), 1290, 0.55},
          .before = {At(12, {Curtain(-60, 110, -320, 1420, "#a52a48", 4) +
                                 Curtain(970, 1140, -320, 1420, "#a52a48", 4),
                             {}}),
                     {26, {}, Glints(14, {0, 200, 1080, 1900}, 5, 8, {"#ffd88f", "#ffc3a0"}, 5), 4}}};
}

Scene Runway() {
  Lit hall{Wash({"#140a24", "#2c1445", "#5a2468", "#a3456f"}, view.top, 1290), {}};
  hall.things += Haze({540, 760}, 620, "#ff8fb8", 0.6);
  hall.things +=
      Fill(Upright(330, 250, 750, 1290),
           LinearGradient{{0, 250}, {0, 1290}, {{0, "#ff9cc0"}, {0.6, "#ffd3dc"}, {1, "#fff0ea"}}});
  Lit rig;
  for (double x = 30; x < 1080; x += 113) {
    rig.lights += Fill(Circle({x, 60}, 10), "#ffe6f2");
    rig.things += Beam({x, 60}, {540 + (x - 540) * 0.5, 1280}, 240, "#ffb9dc", 0.16);
  }
  Drawing crowd, flashes;
  Random random(4);
  for (int row = 0; row < 4; ++row)
    for (int i = 0; i < 16; ++i) {
      double x = -30 + i * 74 + random.From(-16, 16), y = 1130 + row * 50;
      if (std::abs(x - 540) < 230 + row * 20) continue;
      Colour coat = Mix(Colour("#2a1236"), Colour("#7c3a6c"), random.Share());
      crowd += Fill(Ellipse({x, y + 74}, 42, 62), coat) +
               Fill(Circle({x, y}, 21), Mix(coat, Colour("#d99a86"), 0.5));
      if (random.Share() < 0.28) flashes += Fill(Circle({x + 18, y + 30}, 5), white);
    }
  Perspective eye;
  Drawing walk = Floor(eye, "#1c0c26", "#3a1742") +
                 Fill(Patch(eye, -560, 560, -0.1, 1),
                      LinearGradient{{0, 1290}, {0, 2160}, {{0, "#fff0f2"}, {1, "#e3b3c8"}}});
  for (double side : {-1.0, 1.0})
    walk += Fill(Patch(eye, side * 560 - 14, side * 560 + 14, -0.1, 1), "#fff6fa");
  return {
      .behind = {At(10, hall), At(9, rig, 16), At(9, {crowd, flashes}, 22)},
      .ground = {walk, 1290, 0.5},
      .before = {{30, {}, Glints(16, {0, 500, 1080, 2000}, 5, 9, {"#ff9fca", "#c9a0ff", "#ffd9ec"}, 8), 3}},
      .vignette = 0.5};
}

}  // namespace

std::vector<Background> Halls() { return {{"ballroom", Ballroom}, {"runway", Runway}}; }
