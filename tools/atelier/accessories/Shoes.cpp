#include "accessories/Shoes.h"

#include "garments/Contact.h"
#include "trims/Trims.h"

namespace {

template <typename DrawShoe>
Drawing OnBothFeet(const Body& body, const DrawShoe& draw) {
  return draw(body.End(Limb::LeftLeg), Limb::LeftLeg) + draw(body.End(Limb::RightLeg), Limb::RightLeg);
}

// In the tray the foot is missing: the inside of the shoe shows.
Drawing DrawInsole(const Body& body, const Transform& place, double top = 0) {
  if (!body.IsInTray()) return {};
  Points sole{{-13.5, top + 6}, {-15.5, 34}, {-22, 62}, {-17, 90}, {4, 99}, {18, 90}, {20, 60}, {16, 34}, {13.5, top + 6}, {0, top - 4}};
  return DrawCloth(Shape(place(sole)), {"#efd7bd", leather}, {.outline = 2, .volume = .8});
}

Drawing DrawGloss(const Transform& place, double toe) {
  return Soft(Ribbon(place({{-12, toe - 22}, {-13, toe}, {-5, toe + 14}}), {.5, 4.5, .5}), white, 1.2, .5);
}

}  // namespace

Drawing Pump::operator()(const Body& body) const {
  return OnBothFeet(body, [&](const Transform& place, Limb) {
    Path shoe = Shape(place({{-14.6, 20, corner}, {-18, 40}, {-24.5, 62}, {-21.5, 84}, {-8, 106}, {3, toe}, {12.5, 105}, {21, 83},
                             {20.8, 58}, {16.8, 38}, {14.8, 20, corner}, {13.4, 40}, {8, 62}, {-1, 69}, {-11, 62}, {-15, 40}}));
    Path edge = Ribbon(place({{-16, 34}, {-12, 64}, {-1, 72}, {9, 64}, {14.5, 34}}), 2.2);
    Drawing art = DrawInsole(body, place, 12) + ShadowOnSkin(body, shoe, .42, -4) +
                  DrawCloth(shoe, cloth, {.inside = Fill(edge, Light(cloth.colour, .5), .6)}) + DrawGloss(place, 86);
    if (ankleStrap > 0) {
      art += DrawCloth(Ribbon(place({{-14.6, 0}, {0, 6}, {14.6, 0}}), ankleStrap), cloth, {.outline = 2});
      art += DrawMetal(place({{11, 1}, {11, 7}}), 4);
    }
    if (trim == Trim::Bow) art += DrawBow(place(Point{0, 76}), 14, {Light(cloth.colour, .12), satin});
    if (trim == Trim::Gem) art += DrawGem(place(Point{-1, 79}), 7, "#bfe3f5");
    return art;
  });
}

Drawing Sandal::operator()(const Body& body) const {
  return OnBothFeet(body, [&](const Transform& place, Limb leg) {
    std::vector<Path> straps{Ribbon(place({{-25.5, 62}, {-4, 72}, {21.5, 60}}), 10), Ribbon(place({{-14.8, 0}, {0, 7}, {14.8, 0}}), 6.4)};
    if (!isFlat) straps.push_back(Ribbon(place({{0, 70}, {-1, 40}, {0, 8}}), 5.4));
    if (laces > 1) straps.push_back(Ribbon(place({{-19, 36}, {0, 44}, {17, 34}}), 6));
    if (laces > 2) {
      auto crossed = [&](double low, double high) {
        double middle = (low + high) / 2 + .01;
        Point between = Mix(body.Edge(leg, middle, -1, 1), body.Edge(leg, middle, 1, 1), .5);
        for (int side : sides)
          straps.push_back(Ribbon({body.Edge(leg, low, side, 1), between, body.Edge(leg, high, -side, 1)}, 5));
      };
      crossed(1.92, 1.8);
      crossed(1.8, 1.67);
    }
    Path sole = Ribbon(place({{-26, 52}, {-28, 74}, {-17, 95}, {5, 103}, {21, 97}, {25, 76}, {22, 54}}), {1, 7, 8, 8, 8, 7, 1});
    Path rim = Ribbon(place({{-26, 54}, {-27, 74}, {-16, 93}, {5, 101}, {20, 95}, {24, 76}, {21, 56}}), {.5, 4, 5, 5, 5, 4, .5});
    Drawing art = DrawInsole(body, place) + ShadowOnSkin(body, Union(straps), .42, 3) + Fill(sole, Dark(cloth.colour, .45)) +
                  Fill(rim, cloth.colour);
    for (const Path& strap : straps) art += DrawCloth(strap, cloth, {.outline = 1.8});
    return art + DrawMetal(place({{11, 1}, {11, 6}}), 3.4);
  });
}

Drawing Boot::operator()(const Body& body) const {
  return OnBothFeet(body, [&](const Transform& place, Limb leg) {
    int side = SideOf(leg);
    Profile easeDown{ease, std::max(5.0, ease * .7), 4.5};
    Points outer, inner;
    for (double at : {top, 1.12, 1.3, 1.5, 1.7, 1.86}) {
      if (at != top && at <= top + .04) continue;
      double here = easeDown.At((at - top) / (2.03 - top));
      outer.push_back(body.Edge(leg, at, side, here));
      inner.push_back(body.Edge(leg, at, -side, here));
    }
    Points foot = toe == Toe::Pointed ? Points{{-18, 6}, {-20.5, 28}, {-27, 56}, {-24.5, 84}, {-9, 106}, {3, 119}, {13, 106}, {23, 82}, {23, 54}, {18.5, 26}, {18, 6}}
                                      : Points{{-19, 6}, {-22, 28}, {-30, 56}, {-31, 84}, {-19, 104}, {0, 110}, {18, 105}, {28, 84}, {26, 54}, {20, 26}, {19, 6}};
    Profile soleWidth = toe == Toe::Pointed ? Profile{1, 6, 8, 6, 1} : Profile{8, 15, 15, 15, 8};
    Point middle = Mix(outer[0], inner[0], .5) + Point{0, 5};
    Points outline = Joined({outer, place(foot), Reversed(inner), {middle}});
    outline.front().isCorner = outline[outline.size() - 2].isCorner = corner;
    Path boot = Shape(outline);

    Folds ankle{{place({{18, 0}, {6, 9}, {-6, 8}}), 6, .32, .9, 0}, {place({{-17, 12}, {-6, 20}, {6, 18}}), 6, .28, .9, 0}};
    Drawing inside = Fill(Ribbon(place({{-27, 72}, {-15, 101}, {3, 117}, {16, 101}, {25, 72}}), soleWidth), sole);
    if (outer.size() > 2) {
      const Points &left = side < 0 ? outer : inner, &right = side < 0 ? inner : outer;
      auto down = [&](double across) {
        Points line;
        for (size_t i = 0; i < left.size(); ++i) line.push_back(Mix(left[i], right[i], across));
        return line;
      };
      double width = Distance(outer.back(), inner.back());
      inside += Soft(Ribbon(down(.28), {width * .2, width * .34, width * .2}), Light(cloth.colour, .8), width * .09, .55);
      inside += Soft(Ribbon(down(.93), {width * .4, width * .5, width * .4}), Dark(cloth.colour, .6), width * .14, .4);
    }
    Drawing art = ShadowOnSkin(body, boot) + DrawCloth(boot, cloth, {.folds = ankle, .inside = inside}) + DrawGloss(place, 70);
    for (int y = -14; hasLaces && y < 52; y += 11)
      for (int s : sides) art += Outlined(Ribbon(place({{7.0 * s, double(y)}, {-7.0 * s, y + 8.0}}), 2.6), "#f1e6cf", "#3a2a20", .6);
    if (furCuff) art += DrawCloth(Ribbon({outer[0], middle, inner[0]}, 15), {*furCuff, wool}, {.outline = 2});
    return art;
  });
}

Drawing Sneaker::operator()(const Body& body) const {
  return OnBothFeet(body, [&](const Transform& place, Limb) {
    Path shoe = Shape(place({{-16, -4, corner}, {-19, 14}, {-24, 40}, {-30, 64}, {-29, 88}, {-17, 104}, {0, 109}, {17, 105}, {27, 88},
                             {27, 62}, {21, 38}, {17, 14}, {16, -4, corner}, {0, 4}}));
    Path cap = Shape(place({{-27, 78}, {-14, 70}, {0, 68}, {14, 70}, {25, 77}, {24, 96}, {0, 108}, {-24, 97}}));
    Path tongue = Shape(place({{-10, -12, corner}, {0, -15}, {10, -12, corner}, {9, 30}, {8, 62}, {-8, 62}, {-9, 30}}));
    Path soleEdge = Ribbon(place({{-31, 66}, {-30, 92}, {-17, 107}, {0, 112}, {17, 108}, {28, 92}, {29, 64}}), {2, 15, 17, 17, 17, 15, 2});
    Path soleLine = Ribbon(place({{-30, 74}, {-22, 93}, {0, 101}, {21, 94}, {28, 74}}), 1.6);
    Drawing inside = Outlined(cap, details, Dark(details, .4), 1) + Fill(soleEdge, sole) + Fill(soleLine, Dark(sole, .35)) +
                     Fill(Shape(place({{-22, 36}, {-14, 42}, {-18, 60}, {-28, 62}})), details, .9) +
                     Fill(Shape(place({{20, 36}, {13, 42}, {16, 60}, {26, 62}})), details, .9);
    Drawing art = ShadowOnSkin(body, shoe) + DrawCloth(shoe, {colour}, {.inside = inside}) +
                  DrawCloth(tongue, {Light(colour, .25)}, {.outline = 1.8});
    for (double y = 8; y < 62; y += 11) art += Outlined(Ribbon(place({{-10, y}, {0, y + 3}, {10, y}}), 3.6), white, Dark(white, .5), .7);
    return art;
  });
}

Drawing Ballerina::operator()(const Body& body) const {
  return OnBothFeet(body, [&](const Transform& place, Limb) {
    Path shoe = Shape(place({{-15, 30, corner}, {-20, 46}, {-26, 64}, {-25.5, 84}, {-14, 99}, {2, 104}, {16, 99}, {23.5, 82}, {22.5, 60},
                             {17, 42}, {15, 30, corner}, {14, 46}, {9, 64}, {-1, 69}, {-11, 64}, {-16, 46}}));
    Drawing trim = hasBow ? DrawBow(place(Point{-1, 76}), 12, {Light(cloth.colour, .25), satin})
                          : DrawMetal(place({{-9, 74}, {0, 77}, {9, 74}}), 4);
    return DrawInsole(body, place, 22) + ShadowOnSkin(body, shoe, .42, -4) + DrawCloth(shoe, cloth) + DrawGloss(place, 80) + trim;
  });
}
