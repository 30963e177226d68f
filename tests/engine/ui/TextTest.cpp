#include <set>

#include "Phone.h"
#include "engine/ui/Text.h"
#include "engine/ui/TextLines.h"

namespace {

class TextTest : public Phone {
 protected:
  TextTest() : label(Place(screen, {0, 0, 400, 100}).Add<Text>()) {}
  float Width(std::string_view text) {
    label.SetText(text);
    return label.PreferredSize().x;
  }
  Text& label;
};

TEST_F(TextTest, KnownTagsAreNotSeenAndOthersAre) {
  const float plain = Width("Win 500 coins");
  EXPECT_EQ(Width("Win <color=#f0668a>500</color> coins"), plain);
  EXPECT_EQ(Width("<b>Win</b> <color=\"red\">500 coins"), plain);
  EXPECT_EQ(Width("W\u0336i\u0336n 500 coins"), plain);
  EXPECT_GT(Width("Win <size=80>500</size> coins"), plain);
  EXPECT_GT(Width("Win <500 coins>"), plain);
  EXPECT_GT(Width("Win 500</color> coins"), plain);
  EXPECT_GT(Width("Win <color=nonsense>500 coins"), plain);
  label.tags = false;
  EXPECT_GT(Width("<b>Win 500 coins"), plain);
}

TEST_F(TextTest, BreaksIntoLinesAsItsWidthAsks) {
  label.SetText("Something light for an afternoon among the roses");
  const float line = label.PreferredSize().y;
  EXPECT_EQ(label.PreferredHeight(5000), line);
  EXPECT_NEAR(label.PreferredHeight(label.PreferredSize().x * 0.7f), 2 * line, 1);
  label.lineSpacing = 1.5f;
  EXPECT_NEAR(label.PreferredHeight(label.PreferredSize().x * 0.7f), 2.5f * line, 1);
  label.wrap = false;
  EXPECT_EQ(label.PreferredHeight(100), line);
}

TEST_F(TextTest, LatinWordsAmongArabicOnesHaveALineOfTheirOwnHeight) {
  label.SetText("Divorevar Aravov");
  const float latin = label.PreferredSize().y;
  label.SetText("مستويات");
  const float arabic = label.PreferredSize().y;
  label.SetText("مستويات\u2028Divorevar Aravov");
  EXPECT_NEAR(label.PreferredSize().y, arabic + latin, 1);
}

TEST_F(TextTest, ShrinksOrIsCutToFitItsRectangle) {
  const auto drawnWidth = [&] {
    TextLines lines(label);
    lines.FitInto({400, 60});
    return lines.Draw({}, 1).area.width;
  };
  label.wrap = false;
  label.SetText("This one is too long for its rectangle");
  const float full = drawnWidth();
  EXPECT_GT(full, 500);
  label.tooLong = TooLong::Ellipsis;
  EXPECT_LE(drawnWidth(), 404);
  label.smallestSize = 10;
  const float shrunk = drawnWidth();
  EXPECT_LE(shrunk, 404);
  EXPECT_GT(shrunk, 340);
}

TEST_F(TextTest, ShrinksRatherThanBreakAWord) {
  const auto drawnHeight = [&] {
    TextLines lines(label);
    lines.FitInto({200, 200});
    return lines.Draw({}, 1).area.height;
  };
  label.SetText("Wüstenkarawane");
  const float broken = drawnHeight();
  label.smallestSize = 10;
  EXPECT_LT(drawnHeight(), broken * 0.6f);
}

TEST_F(TextTest, JapaneseLinesEndWhereAPhraseDoes) {
  label.SetText("今のコーデを消して、最初からお客さまと");
  const auto lineOf = [](const TextLines& lines, const char* from) {
    return lines.CaretAt(lines.plain().find(from)).y;
  };
  for (int width = 240; width < 760; width += 20) {
    TextLines lines(label);
    lines.FitInto({static_cast<float>(width), 400});
    EXPECT_EQ(lineOf(lines, "コーデ"), lineOf(lines, "ーデを")) << width;
    EXPECT_EQ(lineOf(lines, "最初"), lineOf(lines, "初から")) << width;
    EXPECT_EQ(lineOf(lines, "お客"), lineOf(lines, "さま")) << width;
  }
  TextLines lines(label);
  lines.FitInto({label.fontSize * 2.2f, 900});
  EXPECT_NE(lineOf(lines, "コーデ"), lineOf(lines, "を消")) << "a phrase without room is broken after all";
}

TEST_F(TextTest, AKoreanNumberKeepsItsCounter) {
  label.SetText("영상을 보거나 다이아 12개로 상품을 구매하고 1500코인을 받으세요");
  for (int width = 240; width < 760; width += 20) {
    TextLines lines(label);
    lines.FitInto({static_cast<float>(width), 400});
    const auto lineOf = [&](const char* from) { return lines.CaretAt(lines.plain().find(from)).y; };
    EXPECT_EQ(lineOf("12개로"), lineOf("로 상품")) << width;
    EXPECT_EQ(lineOf("1500"), lineOf("코인을")) << width;
  }
}

TEST_F(TextTest, NoWordIsLeftAloneInTheLastCentredLine) {
  label.SetText("A light dress for an evening out");
  const float line = label.PreferredSize().x;
  const auto drawnWidth = [&] {
    TextLines lines(label);
    lines.FitInto({line - 10, 200});
    return lines.Draw({}, 1).area.width;
  };
  EXPECT_LT(drawnWidth(), line * 0.7f);
  label.align = Align::Left;
  EXPECT_GT(drawnWidth(), line * 0.8f) << "other lines are filled";
}

TEST_F(TextTest, TaggedLettersKeepTheirColours) {
  const auto inks = [&] {
    TextLines lines(label);
    lines.FitInto({400, 100});
    const Pixels picture = lines.Draw({0, 0, 1, 1}, 1).picture;
    std::set<std::string> inks;
    for (size_t i = 0; i < picture.bytes.size(); i += 4) {
      if (picture.bytes[i + 3] != 255) continue;
      inks.insert(picture.bytes[i] == 255 ? "red" : picture.bytes[i + 2] == 255 ? "blue" : "mixed");
    }
    return inks;
  };
  label.SetText("Win <color=red>500</color> coins");
  EXPECT_TRUE(inks().contains("red") && inks().contains("blue"));
  label.SetText("   ");
  EXPECT_TRUE(inks().empty());
}

TEST_F(TextTest, FindsThePlaceOfALetterAndTheLetterAtAPlace) {
  label.SetText("Zoë läuft");
  for (const size_t place : {0, 2, 4, 5, 11}) {
    const Rect caret = label.CaretAt(place);
    EXPECT_EQ(label.PlaceAt({caret.x + 1, caret.center().y}), place);
  }
  label.SetText("سلام");
  EXPECT_LT(label.CaretAt(label.text.size()).x, label.CaretAt(0).x) << "Arabic ends at the left";
}

}  // namespace
