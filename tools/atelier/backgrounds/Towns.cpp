#include "backgrounds/Backgrounds.h"
#include "backgrounds/Scenery.h"

namespace {

Scene Rooftop() {
  Drawing sky = Wash({"#0f1440", "#2c2467", "#6c3a83", "#d2708a", "#ffbf92"}, view.top, 1200) +
                Haze({760, 1000}, 640, "#ffb98a", 0.7);
  Lit far = Skyline(1210, 120, 430, "#4a3270", "#7a4a86", "#ffcf8a", 4),
      near = Skyline(1260, 60, 300, "#2a1c4c", "#3c2860", "#ffd79a", 9);
  Lit chains = Bulbs({-60, 380}, {560, 250}, 90, 13, "#ffd28a", 8) +
               Bulbs({520, 250}, {1140, 400}, 90, 13, "#ffd28a", 8) +
               Bulbs({-60, 600}, {420, 420}, 80, 10, "#ffd28a", 7) +
               Bulbs({700, 420}, {1140, 620}, 80, 10, "#ffd28a", 7);
  Lit rail{Fill(Upright(-80, 1120, 1160, 1132), "#2b1d3a") + Fill(Upright(-80, 1280, 1160, 1292), "#2b1d3a"),
           {}};
  for (double x = -20; x < 1100; x += 34) rail.things += Fill(Upright(x, 1130, x + 5, 1284), "#2b1d3a");
  Perspective eye;
  Lit plants{PottedPlant({60, 1400}, 420, "#b8674a", "#3f7a5a", 2) +
                 PottedPlant({1030, 1420}, 460, "#b8674a", "#3f7a5a", 5),
             {}};
  plants += Lantern({190, 1420}, 150, "#ffcf7d") + Lantern({890, 1430}, 150, "#ffcf7d");
  return {.behind = {{0, sky}, At(11, far, 10), At(8, near, 12), At(4, rail), At(7, chains, 16)},
          .ground = {Planks(eye, "#5a3448", "#a0655e", 3) + Spot("#ffd9b0", 0.35), 1290, 0.18},
          .before = {At(5, plants, 6),
                     {28, {}, Glints(12, {0, 300, 1080, 2100}, 5, 9, {"#ffc98a", "#ff9fb8"}, 6), 3}},
          .vignette = 0.45};
}

}  // namespace

std::vector<Background> Towns() { return {{"rooftop", Rooftop}}; }
