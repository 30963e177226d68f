#include "garments/Underwear.h"

#include "garments/Contact.h"
#include "garments/Top.h"
#include "garments/Trousers.h"

namespace {

constexpr Colour rose = "#f7d9d2", slate = "#8f97a8", vest = "#f3efec";
constexpr double skinShadow = .3;

// A top with broad straps that lie over the shoulders, from its hem up to the neckline.
Path CutTank(const Body& body, const Points& hem, double innerStrap, double neck) {
  auto half = [&](double s) {
    return Points{body.At(s, 5.4, 3),
                  body.At(s * .84, 4.9),
                  body.At(s * .76, 4.1),
                  Corner(body.At(s, 2.95) + Point{0, -1}),
                  Corner(body.At(s, innerStrap) + Point{0, -1}),
                  body.At(s * .56, 4)};
  };
  return Shape(Joined({hem, half(-1), {body.At(0, neck)}, Reversed(half(1))}));
}

Drawing DrawBand(const Points& line, double width, Colour colour) {
  Path band = Ribbon(line, width);
  return Fill(band, Dark(colour, .1)) + Stroke(band, Dark(colour), .8);
}

}  // namespace

Drawing DrawUnderwearTop(const Body& body) {
  if (!body.HasBust()) {
    Points hem{body.At(1, 7, 3), Corner(body.At(1, 9.2, 5)), body.At(0, 9.35), Corner(body.At(-1, 9.2, 5)),
               body.At(-1, 7, 3)};
    Path shape = CutTank(body, hem, 2.35, 4.8);
    return BehindArms(body, ShadowOnSkin(body, shape, skinShadow) +
                                DrawCloth(shape, {vest, knit}, {.inside = BustUnderCloth(body, vest)}));
  }
  Points hem{body.At(1, 6, 2), Corner(body.At(1, 7.3, 2)), body.At(0, 7.5), Corner(body.At(-1, 7.3, 2)),
             body.At(-1, 6, 2)};
  Path shape = CutTank(body, hem, 2.5, 5.6);
  Drawing inside = BustUnderCloth(body, rose) +
                   DrawBand({body.At(-1.04, 7.22, 2), body.At(0, 7.42), body.At(1.04, 7.22, 2)}, 9, rose);
  return BehindArms(body,
                    ShadowOnSkin(body, shape, skinShadow) + DrawCloth(shape, {rose}, {.inside = inside}));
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
