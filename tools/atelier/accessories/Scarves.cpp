#include "accessories/Headwear.h"
#include "face/Face.h"
#include "garments/Contact.h"

namespace {

// The part of the face that a hijab leaves open, in head units.
const Points openFace{{0, 60}, {52, 70}, {86, 108}, {97, 170}, {92, 236}, {70, 292}, {36, 326}, {0, 334}};

Folds HoodFolds(const Transform& head) {
  return {{head({{-20, -20}, {-92, 40}, {-116, 140}, {-108, 250}, {-70, 330}}), 8, .8, .5},
          {head({{30, -20}, {98, 40}, {121, 140}, {112, 250}, {74, 336}}), 8, .8, .5},
          {head({{-10, 20}, {-70, 50}, {-106, 130}, {-104, 230}}), 5, .6, .4},
          {head({{-112, 300}, {-60, 356}, {10, 366}, {80, 330}}), 10, .9, .5},
          {head({{-122, 340}, {-60, 398}, {20, 404}, {110, 340}}), 10, .9, .5},
          {head({{-110, 392}, {-40, 440}, {40, 440}, {120, 386}}), 10, .8, .4}};
}

Drawing DrawEnd(const Body& body, const Cloth& cloth) {
  Transform head = body.Head();
  Path shape = Shape({Corner(head(Point{96, 262})), head(Point{40, 372}), body.At(-.2, 4.4),
                      body.At(-.66, 5.6), Corner(body.At(-.8, 7.3)), body.At(-.5, 7.5),
                      Corner(body.At(-.16, 7.25)), body.At(0, 5.9), body.At(.5, 4.6), head(Point{132, 322})});
  Folds folds;
  for (int i = 0; i < 3; ++i)
    folds.push_back({{head(Point{112, 290}), Mix(body.At(.2, 4.4), body.At(0, 4.2), .5),
                      body.At(-.3 + .14 * i, 5.7), body.At(-.66 + .2 * i, 7.3)},
                     9,
                     .9,
                     .5});
  return ShadowOnSkin(body, shape) +
         DrawCloth(shape, cloth.In(Light(cloth.colour, .06)), {.folds = folds, .outline = 2.2});
}

}  // namespace

Drawing Hijab::operator()(const Body& body) const {
  // Even thin cloth is worn in layers: nothing shows through.
  Cloth layered = cloth;
  layered.fabric.opacity = 1;

  Transform head = body.Head();
  Path face = Shape(head(FaceOutline(openFace)));
  Path hood =
      Shape(Joined({head({{0, -24}, {74, -10}, {122, 48}, {138, 130}, {136, 220}, {122, 310}}),
                    {body.At(.9, 3), body.At(.72, 4.5), body.At(0, 5), body.At(-.72, 4.5), body.At(-.9, 3)},
                    head({{-122, 310}, {-136, 220}, {-138, 130}, {-122, 48}, {-74, -10}})}));
  Drawing art =
      ShadowOnSkin(body, hood) + DrawCloth(hood, layered, {.folds = HoodFolds(head), .outline = 2.2});
  art = art.Outside(face) + Stroke(face, Dark(cloth.colour, .5), 2.6) +
        Stroke(face, Light(cloth.colour, .35), 1.2) + DrawEnd(body, layered);
  return hasPin ? art + DrawGem(head(Point{110, 292}), 5.5, "#f3e3b0") : art;
}

Path Turban::Hides(const Body& body) const {
  return AboveHat(body, {{-112, 180}, {-98, 118}, {-58, 84}, {0, 82}, {58, 84}, {98, 118}, {112, 180}},
                  {{7, 22}, {17, 60}, {27, 104}});
}

Drawing Turban::operator()(const Body& body) const {
  Path wrap = Shape({{-115, 186, corner},
                     {-131, 70},
                     {-122, -24},
                     {-70, -84},
                     {0, -100},
                     {70, -84},
                     {122, -24},
                     {131, 70},
                     {115, 186, corner},
                     {101, 118},
                     {58, 80},
                     {0, 86},
                     {-58, 80},
                     {-101, 118}});
  Path knot = Shape({{-26, 74}, {-30, 20}, {-22, -40}, {0, -54}, {22, -40}, {30, 20}, {26, 74}, {0, 86}});
  Folds wrapFolds, knotFolds;
  for (double s : sides) {
    for (int i = 0; i < 2; ++i) {
      wrapFolds.push_back({{{s * 118, 96}, {s * 84, 40}, {s * 10, 16.0 - 26 * i}}, 15, .9, .6});
      wrapFolds.push_back(
          {{{s * 126, 40.0 - 36 * i}, {s * 76, -6.0 - 28 * i}, {s * 8, -16.0 - 22 * i}}, 15, .9, .6});
    }
  }
  for (double x : {-10, 8}) knotFolds.push_back({{{x, -44}, {x * 1.4, 10}, {x, 64}}, 12, .9, .6});
  Drawing art = DrawCloth(wrap, cloth, {.folds = wrapFolds, .outline = 5}) +
                DrawCloth(knot, cloth.In(Light(cloth.colour, .06)), {.folds = knotFolds, .outline = 4}) +
                (charm ? DrawCharm(*charm, {0, -18}, 52, stone) : DrawGem({0, 8}, 13, stone));
  return art.Placed(body.Head());
}
