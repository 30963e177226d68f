#include "accessories/Headwear.h"
#include "draw/Random.h"

namespace {

// Head units are about half a pixel.
constexpr double outline = 5;

}  // namespace

Drawing BrimHat::operator()(const Body& body) const {
  Folds brimFold{{{{-200, 66}, {-60, 92}, {70, 94}, {210, 62}}, 18, .6, 0, .4, 0}};
  Folds dent{{{{0, -76}, {4, -40}, {2, 4}}, 24, .6, 0, .6, 0}};
  Path crown = Shape({{-124, 56, corner}, {-120, 0}, {-104, -62}, {-50, -84}, {0, -74}, {50, -84}, {104, -62}, {120, 0},
                      {124, 56, corner}, {60, 74}, {0, 78}, {-60, 74}});
  Drawing ribbon = Fill(Ribbon({{-126, 40}, {0, 62}, {126, 40}}, 34), band) +
                   Fill(Ribbon({{-126, 30}, {0, 50}, {126, 30}}, 4), Light(band, .5), .5);
  Drawing art = DrawCloth(Ellipse({0, 50}, 262, 62, -2), cloth, {.folds = brimFold, .outline = outline}) +
                DrawCloth(crown, cloth, {.folds = dent, .inside = ribbon, .outline = outline});
  return art.Placed(body.Head());
}

Drawing Beret::operator()(const Body& body) const {
  Folds fold{{{{156, 20}, {40, 8}, {-100, 34}}, 20, .5, 0, 1, 0}};
  Path crown = Shape({{-116, 66}, {-150, 10}, {-120, -52}, {-20, -84}, {104, -70}, {176, -6}, {150, 46}, {60, 48}, {-30, 62}});
  Drawing art = DrawCloth(crown, cloth, {.folds = fold, .outline = outline}) +
                DrawCloth(Ribbon({{-116, 72}, {-30, 58}, {60, 46}, {124, 52}}, 15), cloth.In(Dark(cloth.colour, .2)), {.outline = 4}) +
                DrawCloth(Ribbon({{14, -76}, {20, -92}}, 8), cloth, {.outline = 3});
  return art.Placed(body.Head());
}

Drawing Beanie::operator()(const Body& body) const {
  constexpr Point bobble{0, -106};
  Path crown = Shape({{-124, 74, corner}, {-122, 10}, {-92, -56}, {-30, -92}, {30, -92}, {92, -56}, {122, 10}, {124, 74, corner}, {0, 60}});
  Path cuff = Shape({{-130, 84, corner}, {-128, 32, corner}, {0, 14}, {128, 32, corner}, {130, 84, corner}, {0, 66}});
  Drawing art = DrawCloth(crown, {colour, knit}, {.outline = outline}) +
                DrawCloth(cuff, {Light(colour, .1), knit}, {.outline = outline}) + Fill(Circle(bobble, 32), Dark(colour, .4));
  for (int angle = 0; angle < 360; angle += 14)
    art += Fill(Ribbon({bobble, bobble + Polar(34, angle)}, {5, 7, .5}, 6), Light(colour, angle % 3 ? .2 : .5));
  return art.Placed(body.Head());
}

Drawing HeadBand::operator()(const Body& body) const {
  Path band = Ribbon({{-130, 104}, {-104, 32}, {0, 0}, {104, 32}, {130, 104}}, {15, 24, 28, 24, 15});
  return DrawCloth(band, cloth, {.outline = 4}).Placed(body.Head());
}

Drawing FlowerCrown::operator()(const Body& body) const {
  Random random(2);
  Points line = Sample({{-126, 84}, {-92, 36}, {0, 12}, {92, 36}, {126, 84}}, 12);
  Drawing art = Fill(Ribbon(line, 7), "#5d8256");
  for (Point at : line) {
    for (double angle : {random.From(-120, -60), random.From(20, 160)})
      art += Outlined(Ellipse(at + Polar(22, angle), 17, 7, angle), "#7fa873", "#4f7350", 1);
  }
  for (size_t i = 0; i < line.size(); ++i) {
    Colour petals = i % 3 == 0 ? flowers : i % 3 == 1 ? otherFlowers : Light(flowers, .6);
    art += DrawFlower(line[i], i % 2 ? 16 : 24, {.petals = petals, .heart = "#f0c35b", .turn = random.From(0, 72)});
  }
  return art.Placed(body.Head());
}

Drawing Tiara::operator()(const Body& body) const {
  constexpr int middle = 6;
  Points line = Sample({{-104, 44}, {-62, 16}, {0, 4}, {62, 16}, {104, 44}}, 2 * middle);
  Drawing art = DrawMetal(line, 6, metal);
  for (int i = 1; i < 2 * middle; ++i) {
    double height = 24 + 34 * (1 - std::abs(i - middle) / 5.0) * (i % 2 ? .55 : 1);
    art += DrawMetal({line[i], line[i] + Point{0, -height}}, 3.4, metal);
    art += DrawGem(line[i] + Point{0, -height - 5}, i == middle ? 11 : 7, stones);
  }
  return art.Placed(body.Head());
}

Drawing Glasses::operator()(const Body& body) const {
  constexpr double y = 191;
  Drawing art;
  for (int s : sides) {
    double x = s;
    Path lens = areSunglasses ? Shape({{12 * x, y - 14}, {40 * x, y - 27}, {78 * x, y - 25}, {96 * x, y - 17}, {88 * x, y + 18}, {58 * x, y + 32}, {26 * x, y + 22}})
                              : Ellipse({52 * x, y + 2}, 41, 35);
    Path glint = Shape({{x * 50 - 50, y + 30}, {x * 50 - 10, y - 34}, {x * 50 + 10, y - 34}, {x * 50 - 30, y + 30}});
    LinearGradient tint{{0, y - 30}, {0, y + 34}, {{0, lenses, .95}, {1, Light(lenses, .35), .75}}};
    art += areSunglasses ? Fill(lens, tint) : Fill(lens, white, .16);
    art += Fill(glint, white, .22).Inside(lens) + Stroke(lens, frame, areSunglasses ? 6.4 : 4.4) +
           Fill(Ribbon({{92 * x, y - 12}, {112 * x, y - 8}}, 6), frame);
  }
  art += Fill(Ribbon({{-13, y - 8}, {0, y - 13}, {13, y - 8}}, 5.4), frame);
  return art.Placed(body.Head());
}
