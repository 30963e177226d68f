#include <set>

#include <gtest/gtest.h>

#include "draw/Picture.h"
#include "hair/Hair.h"
#include "wardrobe/Kinds.h"
#include "wardrobe/Theme.h"

// Each line of the wardrobe must be made of words that it knows.
TEST(Wardrobe, MakesEveryItemUnderANameOfItsOwn) {
  std::set<std::string> names;
  for (const Item& item : Wardrobe()) EXPECT_TRUE(names.insert(item.name).second) << item.name;
  EXPECT_GT(names.size(), 1000u);
}

TEST(Wardrobe, RefusesAWordItDoesNotKnow) {
  EXPECT_THROW(MakeDress(ReadRecipe("mermaid sattin ruby")), std::invalid_argument);
  EXPECT_NO_THROW(MakeDress(ReadRecipe("mermaid satin ruby")));
}

// Whoever wears it: the full figure, the man, the one who sits.
TEST(Wardrobe, FitsEveryFigure) {
  const char* lines[][2] = {{"dress", "tea cotton white roses:red heart cap"},
                            {"trousers", "wide linen cream"},
                            {"jacket", "trench camel"},
                            {"shoes", "sandals gold"},
                            {"accessory", "gloves red"},
                            {"jewellery", "bangles:coral"}};
  for (const Figure& figure : Figures()) {
    Body body(figure);
    for (const auto& [kind, line] : lines) {
      Made made = KindNamed(kind).make(ReadRecipe(line));
      Box bounds = DrawAll(made.parts, body).Bounds();
      EXPECT_GT(bounds.Width(), 20) << figure.name << " " << line;
      EXPECT_TRUE(std::isfinite(bounds.Height()) && bounds.bottom < 2120) << figure.name << " " << line;
    }
  }
}

TEST(Wardrobe, NoBunSticksOutOfAHat) {
  const HairStyle& bun = HairStyleNamed("bun");
  for (const Figure& figure : Figures()) {
    const Body body(figure);
    const Drawing knot = DrawHairBehind(body, bun, HairColourNamed("grey"));
    for (const char* line : {"beanie navy", "beret red", "fedora tan", "helmet red"}) {
      const Made hat = KindNamed("accessory").make(ReadRecipe(line));
      EXPECT_EQ(Render(knot.Outside(hat.hides(body)), {0, 0, 1080, 1920}).width, 0)
          << figure.name << " " << line;
    }
  }
}

TEST(Wardrobe, ACapeIsSeenBesideTheWidestSkirt) {
  for (const Figure& figure : Figures()) {
    const Body body(figure);
    for (const std::string cut : {"column", "gown", "princess"}) {
      const auto widthOf = [&](const std::string& line) {
        return DrawAll(MakeDress(ReadRecipe(line)).parts, body).Bounds().Width();
      };
      EXPECT_GT(widthOf(cut + " satin ice cape"), widthOf(cut + " satin ice") + 40)
          << figure.name << " " << cut;
    }
  }
}

TEST(Cloth, SmallFiguresKeepTheirShapeOnAWideSkirt) {
  const Grain skirt{{{-50, 0}, {-300, 200}}, {{50, 0}, {300, 200}}, 12};
  const Drawing dots = Printed(Dots("#000000"), skirt);
  for (const auto& part : dots.AllParts())
    for (const Path::Contour& dot : std::get<Mark>(part->what).path.Contours()) {
      const Box box = BoundsOf(dot.points);
      EXPECT_NEAR(box.Width(), box.Height(), .5);
    }
}

// Stripes sink towards the middle of a hem that does.
TEST(Cloth, PrintsHangWithTheSidesOfAPiece) {
  Grain grain{{{-50, 0}, {-150, 300}}, {{50, 0}, {150, 300}}, 12};
  Picture picture = Render(Printed(Stripes("#000000"), grain), {-130, 200, 130, 300});
  auto firstStripe = [&](int column) {
    int row = 0;
    while (picture.Row(row)[column] >> 24 > 128) ++row;
    while (picture.Row(row)[column] >> 24 < 128) ++row;
    return row;
  };
  EXPECT_GT(firstStripe(picture.width / 2), firstStripe(20) + 3);
}
