#include <algorithm>

#include "accessories/ShoeParts.h"
#include "trims/Trims.h"

namespace {

using enum Shoe::Upper;

// A shoe seen from its outer side: the toe at the left, 210 long, standing at height 0. The foot lies on a
// bed that rises to the heel; everything above is measured from that bed.
class SideView {
 public:
  explicit SideView(const Shoe& of) : shoe(of), rise(RiseOf(of)), front(FrontOf(of)) {}

  Drawing Draw() const {
    Drawing art = DrawHeel() + DrawSole();
    switch (shoe.upper) {
      case Sandal:
      case Gladiator:
      case Slide: return art + DrawStraps();
      case Boot:
      case Wellington: return art + DrawBoot();
      case Sneaker:
      case HighTop: return DrawSneaker();
      default: return art + DrawLowShoe();
    }
  }

 private:
  static double RiseOf(const Shoe& shoe) {
    switch (shoe.heel) {
      case Shoe::Heel::Flat: return 6;
      case Shoe::Heel::Low: return 20;
      case Shoe::Heel::Kitten: return 40;
      case Shoe::Heel::Block: return 66;
      case Shoe::Heel::Stiletto: return 88;
      case Shoe::Heel::Wedge: return 62;
    }
    return 0;
  }
  static double FrontOf(const Shoe& shoe) { return 5 + shoe.platform; }

  // Height of the bed under the foot.
  double Bed(double x) const {
    double t = std::clamp((x - 66) / 104, 0.0, 1.0);
    return front + rise * t * t * (3 - 2 * t);
  }
  Point On(double x, double height, bool isCorner = false) const { return {x, -Bed(x) - height, isCorner}; }
  Points AlongBed(std::initializer_list<double> places) const {
    Points line;
    for (double x : places) line.push_back(On(x, 0));
    return line;
  }
  // The bed from the heel back to the toe.
  Points Bottom() const {
    Points line = AlongBed({196, 170, 140, 110, 80, 50, 24});
    line.front().isCorner = true;
    return line;
  }
  Points ToeTip() const {
    if (shoe.toe == Shoe::Toe::Pointed) return {{-6, -front - 4, corner}, On(14, 13)};
    return {{4, -front - 2}, On(0, 14), On(12, 27)};
  }

  Drawing DrawSole() const {
    Points top = AlongBed({2, 30, 60, 90, 120, 150, 180, 204});
    if (shoe.toe == Shoe::Toe::Pointed) top.front().x = -8;
    double thick = front;
    std::vector<double> widths{thick * .7, thick, thick, thick * .8, 5, 5, 5, 5};
    if (shoe.heel == Shoe::Heel::Wedge) return {};
    return Outlined(Ribbon(Moved(top, {0, 3}), Profile(widths).At(0) > 0 ? Profile(widths) : Profile(5), 24),
                    shoe.sole, Dark(shoe.sole, .5), 1.8);
  }

  Drawing DrawHeel() const {
    auto seat = [&](double x) { return Corner({x, -Bed(x) + 3}); };
    Cloth cloth = shoe.cloth.In(Dark(shoe.cloth.colour, .12)).Plain();
    if (cloth.fabric.weave) cloth.fabric = leather;
    switch (shoe.heel) {
      case Shoe::Heel::Flat:
        return DrawCloth(Shape({seat(150), seat(203), {202, 0, corner}, {152, 0, corner}}),
                         {shoe.sole, leather}, {.outline = 2});
      case Shoe::Heel::Low:
        return DrawCloth(Shape({seat(154), seat(204), {203, 0, corner}, {158, 0, corner}}),
                         {shoe.sole, leather}, {.outline = 2});
      case Shoe::Heel::Kitten:
        return DrawCloth(
            Shape({seat(164), seat(205), {199, -22}, {199, 0, corner}, {190, 0, corner}, {187, -20}}), cloth,
            {.outline = 2.2});
      case Shoe::Heel::Block:
        return DrawCloth(
            Shape({seat(160), seat(205), {204, -30}, {203, 0, corner}, {168, 0, corner}, {166, -34}}), cloth,
            {.outline = 2.2});
      case Shoe::Heel::Stiletto:
        return DrawCloth(
            Shape({seat(166), seat(205), {199, -54}, {199, 0, corner}, {192, 0, corner}, {189, -52}}), cloth,
            {.outline = 2.2});
      case Shoe::Heel::Wedge: {
        Points top = AlongBed({0, 30, 60, 90, 120, 150, 180, 206});
        top.front().isCorner = top.back().isCorner = true;
        Path wedge =
            Shape(Joined({Moved(top, {0, 2}), {{204, 0, corner}, {120, 0}, {50, 0}, {6, -2, corner}}}));
        Drawing rope;
        for (double y = -8; y > -100; y -= 9)
          rope += Stroke(Line({{-10, y}, {100, y + 1}, {215, y}}), Dark(shoe.sole, .35), 1.8, .6);
        return DrawCloth(wedge, {shoe.sole, linen}, {.inside = rope, .outline = 2.4});
      }
    }
    return {};
  }

  // A closed shape from the toe along its upper edge to the heel, and back on the bed.
  Path Closed(const Points& upperEdge) const { return Shape(Joined({ToeTip(), upperEdge, Bottom()})); }

  // The far side of the opening shows a little.
  Drawing DrawLining(const Points& edge) const {
    Points far = Moved(edge, {3, -7});
    far.front().isCorner = far.back().isCorner = true;
    Path lining = Strip(far, Moved(edge, {0, 6}));
    return DrawCloth(lining, {"#e9cfb4", leather}, {.outline = 2, .volume = .6});
  }

  Drawing DrawLowShoe() const {
    Points edge;
    switch (shoe.upper) {
      case Mule: edge = {On(52, 38), On(84, 34, true), On(104, 10), On(116, 0, true)}; break;
      case Slingback: edge = {On(50, 36), On(66, 33, true), On(92, 14), On(126, 2, true)}; break;
      case Loafer:
        edge = {On(44, 42), On(88, 62, true), On(116, 46), On(160, 42), On(200, 56, true), On(207, 24)};
        break;
      case Oxford:
        edge = {On(40, 40), On(92, 72, true), On(122, 58), On(162, 54), On(200, 66, true), On(207, 26)};
        break;
      default:
        edge = {On(46, 34), On(70, 34, true), On(100, 18), On(140, 20), On(198, 56, true), On(207, 24)};
    }
    bool isOpenBehind = shoe.upper == Mule || shoe.upper == Slingback;
    Points opening(edge.begin() + 1, edge.end() - (isOpenBehind ? 0 : 1));
    Points outline = Joined({ToeTip(), edge});
    Points bottom = Bottom();
    if (isOpenBehind) bottom = AlongBed({100, 80, 50, 24});
    Path upper = Shape(Joined({outline, bottom}));

    Colour seam = Dark(shoe.cloth.colour, .5);
    Drawing inside = Soft(Ribbon({On(10, 12), On(36, 26), On(62, 24)}, {2, 9, 2}),
                          Light(shoe.cloth.colour, .9), 2.4, .3 + .5 * shoe.cloth.fabric.sheen);
    if (shoe.upper == Loafer)
      inside += Stroke(Line({On(4, 20), On(40, 30), On(84, 30), On(112, 44)}), seam, 2) +
                DrawCloth(Ribbon({On(74, 20), On(82, 40), On(90, 62)}, 17),
                          shoe.cloth.In(Dark(shoe.cloth.colour, .14)), {.outline = 1.8});
    if (shoe.upper == Oxford)
      inside +=
          Dashed(Line({On(52, 0), On(56, 24), On(50, 44)}), Light(shoe.cloth.colour, .5), 2, {3, 2.4}) +
          Stroke(Line({On(92, 72), On(100, 40), On(132, 12), On(150, 2)}), seam, 2) +
          Dashed(Line({On(170, 2), On(176, 30), On(172, 54)}), Light(shoe.cloth.colour, .5), 2, {3, 2.4});
    Drawing art = (isOpenBehind ? DrawInsole() : DrawLining(opening)) +
                  DrawCloth(upper, shoe.cloth, {.inside = inside, .outline = 2.4});
    if (shoe.upper == Oxford)
      for (int i = 0; i < 4; ++i)
        art += Outlined(Ribbon({On(70 + 7 * i, 54 + 4.5 * i), On(92 + 5 * i, 50 + 4 * i)}, 4), shoe.details,
                        Dark(shoe.details, .5), .8);
    if (shoe.upper == MaryJane) art += DrawStrapOver(96, 17, 46, 8);
    if (shoe.upper == Slingback)
      art += DrawCloth(Ribbon({On(70, 30), On(130, 24), On(190, 52), On(206, 40)}, 6), shoe.cloth.Plain(),
                       {.outline = 1.8});
    if (shoe.hasAnkleStrap) art += DrawAnkleStrap();
    return art + DrawTrim(On(shoe.upper == Loafer ? 82 : 52, shoe.upper == Loafer ? 44 : 36));
  }

  Drawing DrawInsole() const {
    return DrawCloth(Ribbon(Moved(AlongBed({70, 110, 150, 200}), {0, -2}), {8, 10, 12, 11}),
                     {"#efd7bd", leather}, {.outline = 2});
  }

  Drawing DrawStrapOver(double x, double from, double to, double width) const {
    Points near{On(x, from), On(x + 4, (from + to) / 2), On(x + 14, to)};
    return DrawCloth(Ribbon(near, width), shoe.cloth.Plain(), {.outline = 1.8}) +
           DrawButton(near[1], 3.6, gold);
  }

  Drawing DrawAnkleStrap() const {
    Point back = On(200, 62), instep = On(140, 78), middle = On(168, 62);
    Drawing far = DrawCloth(Ribbon({back, On(172, 88), instep}, 6),
                            shoe.cloth.In(Dark(shoe.cloth.colour, .35)), {.outline = 1.8});
    Drawing up = DrawCloth(Ribbon({On(198, 44), back}, 8), shoe.cloth.Plain(), {.outline = 1.8});
    return far + up + DrawCloth(Ribbon({back, middle, instep}, 7.5), shoe.cloth.Plain(), {.outline = 1.8}) +
           Stroke(Rectangle(middle.x - 6, middle.y - 7, 12, 13, 2), gold, 2.6);
  }

  Drawing DrawStraps() const {
    Cloth cloth = shoe.cloth;
    Drawing art = DrawCloth(Ribbon(Moved(AlongBed({4, 40, 80, 120, 160, 202}), {0, -2}), {5, 9, 9, 8, 9, 7}),
                            {"#efd7bd", leather}, {.outline = 2});
    auto over = [&](double x, double width, double height, double spread) {
      Path far = Ribbon({On(x + 8, 3), On(x + spread * .7, height + 7), On(x + spread + 10, 4)}, width * .7);
      Path near = Shape({On(x, -3, true), On(x + spread * .3, height, false),
                         On(x + spread * .75, height + 1, false), On(x + spread + width * .8, -2, true),
                         On(x + spread * .8, height - width), On(x + spread * .42, height - width)});
      art += DrawCloth(far, cloth.In(Dark(cloth.colour, .35)), {.outline = 1.8}) +
             DrawCloth(near, cloth, {.outline = 2.2});
    };
    if (shoe.upper == Slide) {
      Path band = Shape({On(36, -3, true), On(48, 34), On(72, 42), On(106, 32), On(122, -3, true)});
      return art + DrawCloth(band, cloth, {.folds = {}, .outline = 2.4}) + DrawTrim(On(78, 26));
    }
    over(20, 13, 32, 44);
    if (shoe.upper == Gladiator) {
      over(70, 9, 42, 34);
      art += DrawCloth(Ribbon({On(44, 32), On(80, 46), On(130, 72)}, 7), cloth, {.outline = 1.8});
      int rows = int((2 - shoe.top) * 9);
      art +=
          DrawCloth(Ribbon({On(204, 60), {207, -Bed(204) - 84.0 - rows * 25}}, 6), cloth, {.outline = 1.7});
      for (int i = 0; i < rows; ++i) {
        double up = 92 + i * 25.0;
        Point a{206.0 + i * 1.5, -Bed(204) - up}, b{134.0 - i * 1.5, -Bed(170) - up - 8};
        art += DrawCloth(Ribbon({a, Mix(a, b, .5) + Point{0, 9}, b + Point{0, -14}}, 6), cloth,
                         {.outline = 1.7}) +
               DrawCloth(Ribbon({a + Point{0, -20}, Mix(a, b, .5) + Point{0, 4}, b + Point{0, 5}}, 6), cloth,
                         {.outline = 1.7});
      }
    }
    Path counter = Shape({On(150, -2, true), On(176, 20), On(194, 62, true), On(204, 62, true), On(207, 24),
                          On(204, -2, true)});
    if (shoe.heel != Shoe::Heel::Flat) art += DrawCloth(counter, cloth, {.outline = 2.2});
    return art + DrawAnkleStrap() + DrawTrim(On(46, 26));
  }

  Drawing DrawBoot() const {
    // The shaft stands on the heel and leans as the leg does.
    double height = 70 + (2 - shoe.top) * 290, calf = shoe.top < 1.4 ? 16 : 5;
    double base = -Bed(180), top = base - height;
    bool isWide = shoe.upper == Wellington;
    double w = isWide ? 12 : 0;
    Points shaft{On(48, 42),
                 {108.0 - w * .4, base - 72},
                 {116 - w, base - 72 - (height - 72) * .45},
                 {112 - calf - w, top, corner},
                 {160, top + 5},
                 {212 + calf + w, top + 2, corner},
                 {210 + calf * .9 + w * .5, top + (height - 60) * .45},
                 {202 + w * .3, base - 62},
                 {209, base - 22}};
    Path boot = Closed(shaft);
    Folds ankle{{{{112, base - 62}, {138, base - 52}, {166, base - 54}}, 12, .6, .8, 1, 0},
                {{{204, base - 74}, {180, base - 66}, {152, base - 70}}, 10, .5, .8, 1, 0},
                {{{118, base - 40}, {140, base - 34}, {160, base - 38}}, 9, .4, .6, 1, 0}};
    Colour light = Light(shoe.cloth.colour, .85);
    Drawing inside = Soft(Ribbon({{132 - w, top + 14}, {136, base - 100}, {132, base - 70}}, {4, 15, 4}),
                          light, 5, .25 + .45 * shoe.cloth.fabric.sheen) +
                     Soft(Ribbon({On(8, 12), On(36, 28), On(70, 36)}, {2, 10, 2}), light, 3,
                          .25 + .45 * shoe.cloth.fabric.sheen);
    if (shoe.hasZip)
      inside += Dashed(Line({{178, top}, {180, base - 80}, {176, base - 14}}), "#e3d2a6", 4, {3, 2}) +
                DrawMetal({{178, top + 12}, {178, top + 28}}, 5);
    Drawing lining =
        DrawCloth(Ellipse({162, top + 3}, 50 + calf + w, 9), {"#d9bfa6", leather}, {.outline = 2});
    Grain grain{{{106 - w, top}, {110, base - 60}, {60, base}},
                {{214 + w, top}, {204, base - 60}, {206, base}},
                4,
                0,
                0,
                20};
    Drawing art =
        lining +
        DrawCloth(boot, shoe.cloth,
                  {.folds = ankle, .print = PrintOf(shoe.cloth, grain), .inside = inside, .outline = 2.6});
    if (isWide)
      art += Fill(Ribbon({{100 - w, top + 10}, {160, top + 16}, {222 + w, top + 12}}, 7), shoe.details) +
             Fill(Ribbon({On(2, 6), On(100, 5), On(206, 6)}, 6), shoe.details);
    for (int i = 0; shoe.hasLaces && i < 6; ++i) {
      double y = base - 52 - i * std::min(17.0, (height - 66) / 6);
      art += Outlined(Ribbon({{100, y + 12}, {124, y}}, 4), shoe.details, Dark(shoe.details, .5), .9) +
             Outlined(Ribbon({{102, y}, {124, y + 12}}, 4), shoe.details, Dark(shoe.details, .5), .9) +
             DrawButton({127, y + 5}, 2.6, gold);
    }
    if (shoe.fur)
      art += DrawFur({{104 - calf, top + 4}, {160, top + 12}, {218 + calf, top + 5}}, 32, *shoe.fur);
    return art + DrawTrim({150, base - 58});
  }

  Drawing DrawSneaker() const {
    bool isHigh = shoe.upper == HighTop;
    double thick = 24 + shoe.platform;
    auto on = [&](double x, double height, bool isCorner = false) {
      return Point{x, -thick - height, isCorner};
    };
    Points top = isHigh
                     ? Points{on(84, 62), on(122, 116, true), on(160, 122), on(204, 124, true), on(202, 70)}
                     : Points{on(84, 56), on(122, 80, true), on(160, 56), on(202, 74, true), on(207, 40)};
    Path upper =
        Shape(Joined({{on(0, -4, true), on(2, 22), on(22, 36), on(50, 40)}, top, {on(208, -4, true)}}));
    Path cap = Shape({on(-2, -6, true), on(0, 22), on(22, 37), on(46, 34), on(54, -6, true)});
    Path counter = Shape({on(168, -6, true), on(172, 26), on(184, isHigh ? 60 : 56),
                          on(212, isHigh ? 64 : 58), on(214, -6, true)});
    Drawing inside = Outlined(cap, isHigh ? white : shoe.details, Dark(shoe.details, .4), 1.6) +
                     Outlined(counter, shoe.details, Dark(shoe.details, .4), 1.6);
    if (isHigh)
      inside += Outlined(Circle(on(158, 78), 17), white, Dark(white, .4), 1.4) +
                Fill(Circle(on(158, 78), 9), shoe.details);
    else
      for (int i = 0; i < 3; ++i)
        inside +=
            Fill(Ribbon({on(92 + 16 * i, 2), on(114 + 14 * i, 30), on(126 + 11 * i, 52)}, 6), shoe.details);
    Path tongue = Shape({on(88, 46, true), on(112, isHigh ? 128 : 96, true), on(130, isHigh ? 126 : 94, true),
                         on(126, 60, true)});
    Path rubber = Shape({{-4, -thick, corner},
                         {60, -thick + 3},
                         {212, -thick - 2, corner},
                         {214, -8},
                         {204, 0, corner},
                         {12, 0, corner},
                         {-4, -10}});
    Drawing art =
        DrawCloth(tongue, {Light(shoe.cloth.colour, .3)}, {.outline = 2}) +
        DrawCloth(upper, shoe.cloth, {.inside = inside, .outline = 2.4}) +
        DrawCloth(rubber, {white},
                  {.inside = Fill(Ribbon({{-8, -thick * .45}, {100, -thick * .4}, {220, -thick * .48}}, 3.4),
                                  shoe.sole),
                   .outline = 2.4});
    int rows = isHigh ? 7 : 5;
    for (int i = 0; i < rows; ++i) {
      Point at = Mix(on(58, 44), isHigh ? on(116, 110) : on(112, 78), i / (rows - 1.0));
      art += Outlined(Ribbon({at + Point{-3, -5}, at + Point{17, 3}}, 5), white, Dark(white, .5), 1);
    }
    return art + DrawBow(isHigh ? on(116, 116) : on(110, 84), 12, {white});
  }

  Drawing DrawTrim(Point at) const {
    constexpr double size = 21;
    Colour details = shoe.details;
    switch (shoe.trim) {
      case Shoe::Trim::None: return {};
      case Shoe::Trim::Bow: return DrawBow(at, size, {details, satin});
      case Shoe::Trim::Gem:
        return DrawGem(at, 10, details) + DrawGem(at + Point{-15, 5}, 6, details) +
               DrawGem(at + Point{15, 2}, 6, details);
      case Shoe::Trim::Buckle: return Stroke(Rectangle(at.x - 13, at.y - 9, 26, 18, 3), details, 5);
      case Shoe::Trim::Flower: return DrawFlower(at, 18, {.petals = details, .leaves = "#7fa873"});
      case Shoe::Trim::Pearls:
        return DrawPearl(at, 7, "#f6efe9") + DrawPearl(at + Point{-13, 4}, 5.5, "#f6efe9") +
               DrawPearl(at + Point{13, 1}, 5.5, "#f6efe9");
      case Shoe::Trim::Pompon: return DrawPompon(at, 18, details);
      case Shoe::Trim::Wings: {
        Drawing art;
        Point heel = On(186, 40);
        for (int i = 0; i < 4; ++i)
          art += Outlined(Ellipse(heel + Point{24.0 + 3 * i, -12.0 * i}, 27 - 3.0 * i, 7, -24 - 8 * i),
                          details, Dark(details, .4), 1.2);
        return art;
      }
      case Shoe::Trim::Heart:
        return Outlined(
            Shape(Moved({{0, 13, corner}, {-13, -1}, {-8, -11}, {0, -5, corner}, {8, -11}, {13, -1}}, at)),
            details, Dark(details, .4), 1.3);
    }
    return {};
  }

  const Shoe& shoe;
  double rise, front;
};

}  // namespace

Drawing DrawPairInProfile(const Shoe& shoe) {
  Drawing one = SideView(shoe).Draw();
  Drawing shadow = Soft(Ellipse({110, 2}, 112, 7), "#5a3040", 5, .3);
  return ((shadow + one).Placed(Move({64, -34}) * Scale(.97)) + shadow + one).Moved({400, 1200});
}
