#include "garments/Jacket.h"

#include "garments/Contact.h"
#include "trims/Trims.h"

namespace {

// Where the lapels end and the first button sits.
constexpr double closing = 6.9, closingAcross = .04;

Cut CutOf(const Jacket& jacket) {
  Cut cut{{Ring::Bust, 5}, {Ring::Under, 5}, {Ring::Waist, jacket.ease - 2}};
  for (int ring = int(Ring::Waist) + 1; ring <= int(jacket.end); ++ring) cut.push_back({Ring(ring), jacket.ease});
  cut.insert(cut.end(), jacket.skirt.begin(), jacket.skirt.end());
  return cut;
}

Points Lifted(const Body& body, int side) {
  return {Corner(body.At(side, 5.1, 4)), body.At(side * .92, 4.75), Corner(body.At(side, 3.95) + Point{3.0 * side, -4}),
          Corner(body.At(side, 2.5) + Point{0, -3})};
}

// The line of the fronts from the closing down to where they part.
struct Fronts {
  Point top, parting;
  Points hem;
};

Fronts FrontsOf(const Body& body, const Jacket& jacket, Point left, Point right) {
  Point top = body.At(closingAcross, closing), bottom = Mix(left, right, .5);
  if (jacket.front == Front::DoubleBreasted) {
    Points hem{Mix(right, bottom, .5) + Point{0, 8}, Corner(bottom + Point{4, 12}), Corner(bottom + Point{2, 2}),
               Corner(bottom + Point{-2, 13}), Mix(left, bottom, .5) + Point{0, 8}};
    return {top, bottom, hem};
  }
  Point parting = Mix(top, bottom, jacket.front == Front::Rounded ? .52 : .9);
  double half = Distance(bottom, right), turn = Mix(parting, bottom, .55).y;
  Points hem{Mix(right, bottom, .5) + Point{0, 7}, {bottom.x + half * .2 + 8, bottom.y + 4}, {bottom.x + half * .07, turn},
             Corner(parting),
             {bottom.x - half * .07, turn}, {bottom.x - half * .2 - 8, bottom.y + 4}, Mix(left, bottom, .5) + Point{0, 7}};
  return {top, parting, hem};
}

Drawing DrawShirt(const Body& body, Colour colour) {
  auto at = [&body](double across, double down) { return Corner(body.At(across, down)); };
  Path front = Shape({at(-.95, 2.4), at(-.2, 2.9), at(0, 4.6), at(.2, 2.9), at(.95, 2.4), at(.5, 6.9), at(-.5, 6.9)});
  Folds buttonLine{{{body.At(0, 4.7), body.At(.02, 5.8), body.At(.03, 6.9)}, 4, .5}};
  Drawing art = ShadowOnSkin(body, front) + DrawCloth(front, {colour}, {.folds = buttonLine, .outline = 2});
  for (int s : sides) {
    Path collar = Shape({at(s * .98, 2.15), at(s * .06, 4.5), at(s * .56, 4.75), at(s, 2.75)});
    art += DrawCloth(collar, {colour}, {.outline = 2});
  }
  return art;
}

Drawing DrawPockets(const Body& body, const Cloth& cloth) {
  Drawing art;
  for (int s : sides) {
    Path flap = Ribbon({body.At(s * .86, 9.15), body.At(s * .6, 9.28), body.At(s * .36, 9.3)}, 10);
    art += DrawCloth(flap, cloth, {.outline = 1.8});
  }
  return art;
}

Drawing DrawLapels(const Body& body, const Jacket& jacket) {
  Cloth cloth = jacket.lapels ? Cloth{*jacket.lapels, satin} : jacket.cloth;
  cloth.colour = Light(cloth.colour, .05);
  Drawing art;
  for (int s : {1, -1}) {
    auto at = [&](double across, double down) { return Corner(body.At(s * across, down)); };
    Path lapel = Shape({Corner(at(1, 2.3) + Point{0, -3}), at(.74, 4.12), at(.56, 4.3), at(.8, 4.72), body.At(s * .46, 5.9),
                        Corner(body.At(closingAcross, closing + .1)), body.At(s * .28, 5.0), at(.82, 2.2)});
    art += Soft(lapel, Dark(jacket.cloth.colour, .7), 3, .4).Moved({2.0 * s, 4}) + DrawCloth(lapel, cloth, {.outline = 2.2});
  }
  return art;
}

Drawing DrawButtons(const Jacket& jacket, const Fronts& fronts) {
  Drawing art;
  if (jacket.front == Front::DoubleBreasted) {
    for (int row = 0; row < 4; ++row)
      for (double x : {-23, 23}) art += DrawButton(Mix(fronts.top, fronts.parting, .04 + .3 * row) + Point{x, 8}, 5.4, jacket.buttons);
    return art;
  }
  return DrawButton(fronts.top + Point{9, 12}, 5, jacket.buttons) + DrawButton(fronts.parting + Point{9, -6}, 5, jacket.buttons);
}

}  // namespace

Drawing Jacket::operator()(const Body& body) const {
  auto [left, right] = SidesOf(body, CutOf(*this));
  Fronts fronts = FrontsOf(body, *this, left.back(), right.back());
  left.back().isCorner = right.back().isCorner = corner;
  Path shape = Shape(Joined({Lifted(body, -1), {Corner(fronts.top)}, Reversed(Lifted(body, 1)), right, fronts.hem, Reversed(left)}));

  Folds folds = WaistPulls(body, .8);
  if (!skirt.empty())
    for (Fold& fold : Draped(Without(left, 2), Without(right, 2), {.folds = 4, .width = 10, .from = .3, .depth = .5, .seed = 3}))
      folds.push_back(std::move(fold));

  Points opening{fronts.top, Mix(fronts.top, fronts.parting, .5), fronts.parting};
  Drawing inside = Roundness(left, right, cloth, .8) + Fill(Ribbon(opening, {1.5, 2.6, 2.2}), Dark(cloth.colour, .7)) +
                   BustUnderCloth(body, cloth.colour, .7) + DrawStitches(Moved(opening, {-5, 0}), Light(cloth.colour, .4), 1.1);
  if (hasPockets) inside += DrawPockets(body, cloth);

  Drawing art = DrawShirt(body, shirt) + ShadowOnSkin(body, shape) +
                DrawCloth(shape, cloth, {.folds = folds, .inside = inside + ArmShadow(body, cloth.colour)}) + DrawLapels(body, *this) +
                DrawButtons(*this, fronts);
  if (belt) {
    Cloth strap{*belt, cloth.fabric};
    art += DrawCloth(Ribbon(AcrossTrunk(body, 7.95, .17, ease), 17), strap, {.outline = 2.2}) + DrawBow(body.At(.14, 8.1), 21, strap);
  }
  return BehindArms(body, art + DrawAll(trims, body), .42) + DrawSleeves(body, sleeves, cloth);
}
