#include "posters/Posters.h"
#include "skin/Lettering.h"
#include "skin/Style.h"

namespace {

Paint Gold(double top, double bottom) {
  return Downward(top, bottom, {{0, "#fff3c4"}, {0.45, "#f0bf5c"}, {0.55, "#d99a38"}, {1, "#ffe09a"}});
}

// The hanger from which the headline hangs.
Drawing DrawHanger(Point neck, double half, double drop) {
  Path arms = Ribbon({neck + Point{-half, drop}, neck + Point{-half * 0.5, drop * 0.44}, neck,
                      neck + Point{half * 0.5, drop * 0.44}, neck + Point{half, drop}},
                     {18, 22, 26, 22, 18}, 30) +
              Circle(neck + Point{-half, drop}, 9) + Circle(neck + Point{half, drop}, 9);
  Path hook = Ribbon({neck, neck + Point{4, -30}, neck + Point{34, -54}, neck + Point{24, -92},
                      neck + Point{-12, -92}, neck + Point{-24, -72}},
                     {13, 13, 12, 9}, 24);
  Path whole = arms + hook;
  return DropShadow(whole, "#5a1838", 0.45, 7, 7) + Stroke(whole, "#8a4a1c", 7) +
         Fill(whole, Gold(neck.y - 92, neck.y + drop)) +
         Fill(Circle(neck + Point{0, 2}, 15), Gold(neck.y - 13, neck.y + 17));
}

// Raised letters: a dark edge, a white one, and light from above.
Drawing DrawRaised(const Path& letters, const Paint& face, double edge) {
  Box box = letters.Bounds();
  Drawing gleam =
      Fill(Ellipse({box.Centre().x, box.top + box.Height() * 0.2}, box.Width() * 0.6, box.Height() * 0.3),

           Downward(box.top, box.top + box.Height() * 0.5, {{0, white, 0.45}, {1, white, 0.1}}));
  return Soft(letters, "#5a1838", edge * 0.9, 0.6).Moved({0, edge * 1.1}) +
         Stroke(letters, "#b02a5c", edge * 2.6).Moved({0, edge * 0.35}) + Stroke(letters, white, edge * 1.5) +
         Fill(letters, face) + gleam.Inside(letters);
}

}  // namespace

Drawing DrawHeadline() {
  constexpr double middle = headlineWidth / 2.0;
  Path styling = Letters("Styling", {"Noto Serif Display", 252, true}, {middle, 350});
  Path game = Letters("GAME", {"Quicksand", 74, false, 30}, {middle, 496});
  Box word = styling.Bounds(), lower = game.Bounds();
  Drawing drawing =
      DrawHanger({middle, 116}, 420, 96) +
      DrawRaised(styling, Downward(word.top, word.bottom, {{0, "#ffb3c6"}, {0.5, "#f0668a"}, {1, "#d63a6c"}}),
                 13);
  drawing += DrawRaised(game, Gold(lower.top, lower.bottom), 7);
  for (double side : {-1.0, 1.0}) {
    double from = middle + side * (lower.Width() / 2 + 34);
    drawing += DropShadow(Heart({from + side * 18, 472}, 17), "#5a1838", 0.5, 4, 4) +
               Outlined(Heart({from + side * 18, 472}, 15), rose, white, 6) +
               Fill(Heart({from + side * 18, 472}, 15), rose);
  }
  for (auto [at, size] : {std::pair{Point{150, 210}, 34.0},
                          {{862, 196}, 42},
                          {{902, 408}, 24},
                          {{104, 420}, 26},
                          {{602, 176}, 20}})
    drawing += Fill(Circle(at, size), Glow(at, size, "#fff3cf", 0.9)) + Fill(Sparkle(at, size), white);
  return drawing;
}
