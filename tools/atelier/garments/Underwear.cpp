#include "garments/Underwear.h"

#include "garments/Contact.h"
#include "garments/Top.h"
#include "garments/Trousers.h"

namespace {

constexpr Colour rose = "#f7d9d2", slate = "#8f97a8", vest = "#f3efec";
constexpr double skinShadow = .3;

Path CutBralette(const Body& body) {
  Points half{Corner(body.At(1, 5.15, 2)), body.At(.84, 4.9), Corner(body.At(.7, 4.25)),
              Corner(body.At(.62, 4.2)), body.At(.5, 5.1)};
  Points otherHalf{Corner(body.At(-1, 5.15, 2)), body.At(-.84, 4.9), Corner(body.At(-.7, 4.25)),
                   Corner(body.At(-.62, 4.2)), body.At(-.5, 5.1)};
  Points hem{body.At(1, 6, 2), Corner(body.At(1, 7.3, 2)), body.At(0, 7.5), Corner(body.At(-1, 7.3, 2)),
             body.At(-1, 6, 2)};
  return Shape(Joined({otherHalf, {body.At(0, 5.75)}, Reversed(half), hem}));
}

Drawing DrawBand(const Points& line, double width, Colour colour) {
  Path band = Ribbon(line, width);
  return Fill(band, Dark(colour, .1)) + Stroke(band, Dark(colour), .8);
}

Drawing DrawVest(const Body& body) {
  auto half = [&body](double s) {
    return Points{body.At(s, 7, 3),
                  body.At(s, 5.3, 3),
                  body.At(s * .74, 4.7),
                  Corner(body.At(s * .78, 3.05) + Point{0, -2}),
                  Corner(body.At(s * .56, 2.8) + Point{0, -1}),
                  body.At(s * .46, 4.1)};
  };
  Points hem{Corner(body.At(1, 9.2, 5)), body.At(0, 9.35), Corner(body.At(-1, 9.2, 5))};
  Path shape = Shape(Joined({hem, half(-1), {body.At(0, 4.75)}, Reversed(half(1))}));
  return BehindArms(body, ShadowOnSkin(body, shape, skinShadow) +
                              DrawCloth(shape, {vest, knit}, {.inside = BustUnderCloth(body, vest)}));
}

}  // namespace

Drawing DrawUnderwearTop(const Body& body) {
  if (!body.HasBust()) return DrawVest(body);
  Path shape = CutBralette(body);
  Drawing inside = BustUnderCloth(body, rose) +
                   DrawBand({body.At(-1.04, 7.22, 2), body.At(0, 7.42), body.At(1.04, 7.22, 2)}, 9, rose);
  Drawing art = ShadowOnSkin(body, shape, skinShadow);
  for (int side : sides) {
    Points strap{body.At(side * .66, 4.3), body.At(side * .69, 3.6),
                 body.At(side * .82, 3.05) + Point{0, -2}};
    art += DrawCloth(Ribbon(strap, 6.5), {rose}, {.outline = 1.6, .volume = .25});
  }
  return BehindArms(body, art + DrawCloth(shape, {rose}, {.inside = inside}));
}

Drawing DrawUnderwearBottom(const Body& body) {
  Colour colour = body.HasBust() ? rose : slate;
  Path shape = CutTrousers(body, {.legs = {{.12, 2.5, 1}, {.24, 3, 1}}, .waist = Ring::Belly, .crotch = 3});
  Edges belly = body.RingEdges(Ring::Belly);
  Drawing band =
      DrawBand({belly.left + Point{-9, 4}, body.Middle(Ring::Belly) + Point{0, 9}, belly.right + Point{9, 6}},
               10, colour);
  return BehindArms(body,
                    ShadowOnSkin(body, shape, skinShadow) + DrawCloth(shape, {colour}, {.inside = band}));
}
