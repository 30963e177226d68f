#include "backgrounds/Backgrounds.h"
#include "backgrounds/Scenery.h"

namespace {

const std::vector<Colour> blossom{"#b4567c", "#df86a4", "#f5b0c3", "#ffd5de", "#fff1f2"};

Scene CherryPark() {
  Drawing sky = Wash({"#8fc6ea", "#c4e3f2", "#fbeee6"}, view.top, 1100) +
                Clouds(4, 100, 500, "#ffffff", "#cfdcec", 3) + Haze({250, 100}, 800, "#fff6dd", 0.8);
  Lit far{Hills(960, 40, "#a9cdb4", 2), {}};
  for (int i = 0; i < 7; ++i) far += Crown({60.0 + i * 160, 1010 + i % 2 * 30.0}, 105, blossom, i + 3, 0.5);
  Lit near =
      Tree({120, 1330}, 760, 330, "#6b4550", blossom, 2) + Tree({980, 1340}, 820, 330, "#6b4550", blossom, 5);
  Perspective eye;
  Drawing ground = Meadow(eye, "#7fb569", "#b4d690", 3) +
                   Fill(Patch(eye, -430, 430, -0.1, 1),
                        LinearGradient{{0, 1290}, {0, 2160}, {{0, "#f7e3d6"}, {1, "#dcb8a8"}}}) +
                   Petals(260, 3, 8, {"#ffc4d3", "#ffe3ea", "#f79fb8"}, 7) + Spot("#fff3e0", 0.4);
  return {.behind = {{0, sky}, At(11, far, 5), At(7, near, 7)},
          .ground = {ground, 1290},
          .before = {{14, Petals(14, 9, 16, {"#ffb9cb", "#ffe0e8"}, 4)},
                     {5, Petals(22, 5, 9, {"#ffb9cb", "#ffe9ee"}, 9)}},
          .vignette = 0.2};
}

}  // namespace

std::vector<Background> Gardens() { return {{"cherry-park", CherryPark}}; }
