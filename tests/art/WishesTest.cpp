#include <algorithm>
#include <array>
#include <regex>
#include <string>
#include <vector>

#include <gtest/gtest.h>

#include "content/Levels.h"
#include "content/PriceList.h"
#include "content/Prices.h"
#include "content/Wants.h"

namespace {

using Names = std::vector<std::string>;

Names ColoursAmong(Names wants) {
  constexpr std::string_view colours[] = {"white", "beige", "brown",  "black",  "silver", "gold",  "red",
                                          "pink",  "blue",  "orange", "yellow", "green",  "purple"};
  std::erase_if(wants, [&](const std::string& word) { return std::ranges::count(colours, word) == 0; });
  return wants;
}

// What she asks for in words is also what her picture shows, and what the shop calls perfect.
TEST(Wishes, ThePictureAndPerfectPiecesHaveAWishedColour) {
  for (const Mode mode : modes) {
    for (const GameLevel& level : Levels(mode)) {
      const Names colours = ColoursAmong(level.line->wants);
      const auto check = [&](const GameItem* item, const char* what) {
        EXPECT_TRUE(std::ranges::any_of(colours, [&](const auto& each) { return Answers(*item, each); }))
            << level.line->title << ": " << what << " " << item->Id();
      };
      if (colours.empty()) continue;
      for (const GameItem* item : level.perfect)
        if (IsGarment(item->category) || item->category == "shoes") check(item, "perfect");
      for (const GameItem* item : level.picture)
        if (IsGarment(item->category)) check(item, "shown");
    }
  }
}

// She would never see what she paid for.
TEST(Wishes, NoShoesForSaleArePointedOutUnderAPerfectGownThatHidesThem) {
  int hidden = 0;
  for (const Mode mode : modes) {
    for (const GameLevel& level : Levels(mode)) {
      GameLevel::Items gowns = level.perfect;
      std::erase_if(gowns, [](auto* item) { return !IsGarment(item->category) || item->category == "top"; });
      if (gowns.empty() || !std::ranges::all_of(gowns, [](auto* item) { return CoversShoes(*item->item); }))
        continue;
      ++hidden;
      for (const GameLevel::Items* pointedOut : {&level.perfect, &level.hot})
        for (const GameItem* item : *pointedOut)
          EXPECT_FALSE(item->category == "shoes" && PriceOf(*item))
              << level.line->title << ": " << item->Id();
    }
  }
  EXPECT_GT(hidden, 0);
}

// No cat's whiskers for tea with the duchess.
TEST(Wishes, LoudMakeUpIsPointedOutOnlyToWhomItSuits) {
  for (const Mode mode : modes) {
    for (const GameLevel& level : Levels(mode)) {
      for (const GameLevel::Items* pointedOut : {&level.perfect, &level.hot})
        for (const GameItem* item : *pointedOut)
          if (item->theme == "Beauty" && !item->tags.empty() && !IsSubtle(item->tags))
            EXPECT_GT(Suits(*item, level.line->wants), 0) << level.line->title << ": " << item->tags.front();
    }
  }
}

TEST(Wishes, UpcyclersAreShownWhatWasSewnAnewAndNeverTheOldThing) {
  for (const Mode mode : modes) {
    for (const GameLevel& level : Levels(mode)) {
      if (level.line->kind != "Upcycle") continue;
      SCOPED_TRACE(level.line->title);
      EXPECT_TRUE(std::ranges::any_of(level.picture, [&](const GameItem* item) {
        return !item->madeFrom.empty() && IsAsWished(*item, level.line->wants);
      }));
      for (const GameLevel::Items* shown : {&level.perfect, &level.hot, &level.picture})
        EXPECT_TRUE(std::ranges::none_of(*shown, &GameItem::isCutUp));
    }
  }
}

// Where a piece is missing, the wardrobe gets it or she asks for another.
TEST(Wishes, HerPictureShowsWhatSheAsksFor) {
  for (const Mode mode : modes) {
    for (const GameLevel& level : Levels(mode)) {
      if (level.line->kind == "Makeup") continue;
      for (const std::string& want : level.line->wants) {
        const std::string_view category = CategoryOfWant(want);
        if (category != "shoes" && category != "companion")
          EXPECT_TRUE(Shows(level.picture, want)) << level.line->title << ": " << want;
      }
    }
  }
}

// A word that changes nothing is misspelt, or of a piece that the level hasn't got.
TEST(Wishes, HerPictureFollowsWhatHerLineSaysOfSinglePieces) {
  const auto holds = [](const GameLevel::Items& items, const std::string& word) {
    return std::ranges::any_of(
        items, [&](const GameItem* item) { return std::ranges::count(item->tags, word) > 0; });
  };
  for (const Mode mode : modes) {
    for (const GameLevel& level : Levels(mode)) {
      for (const std::string& word : level.line->with)
        EXPECT_TRUE(holds(level.picture, word)) << level.line->title << ": with:" << word;
      for (const std::string& word : level.line->without)
        EXPECT_TRUE(holds(level.offered, word) && !holds(level.picture, word))
            << level.line->title << ": without:" << word;
    }
  }
}

TEST(Wishes, RivalsStandWhereTheStoryPlays) {
  for (const GameLevel& level : Levels(Mode::Multiplayer))
    for (const GameLevel::Items& look : level.looks)
      for (const GameItem* item : look)
        if (item->category == "bg") EXPECT_EQ(item->drawing, level.line->place) << level.line->title;
}

// Nobody believes in the moon under a blue sky, or in a frozen lake among palm trees.
TEST(Wishes, HerStoryHasItsLightAndItsWeather) {
  constexpr std::string_view cold[] = {"ice-rink", "ski-lodge", "snow-street", "winter-forest"},
                             sunny[] = {"autumn-park",   "beach",       "cafe-terrace", "cherry-park",
                                        "courtyard",     "harbour",     "lavender",     "mountain-lake",
                                        "palace-garden", "rose-garden", "pool",         "white-terrace"};
  const std::regex night("moon|midnight|candlelight", std::regex::icase), frost("frozen", std::regex::icase);
  for (const Mode mode : modes) {
    for (const LevelLine& line : LevelLines(mode)) {
      const std::string story = line.title + " " + Told(line);
      if (std::regex_search(story, night))
        EXPECT_EQ(std::ranges::count(sunny, line.place), 0) << line.title << ": it's night";
      if (std::regex_search(story, frost))
        EXPECT_EQ(std::ranges::count(cold, line.place), 1) << line.title << ": it's cold";
    }
  }
}

TEST(Wishes, WhatNobodyAskedForCantBeWrong) {
  for (const Mode mode : modes) {
    for (const GameLevel& level : Levels(mode)) {
      for (const GameLevel::Tray& tray : level.trays) {
        const bool isPainted = level.line->kind == "Makeup" && tray.items.front()->theme == "Beauty";
        if (IsGarment(tray.category) || isPainted || SpeakOf(tray.category, level.line->wants)) continue;
        for (const GameItem* item : tray.items) {
          const auto holds = [&](const auto* items) { return std::ranges::count(*items, item) > 0; };
          EXPECT_TRUE(std::ranges::any_of(std::array{&level.perfect, &level.hot, &level.relevant}, holds))
              << level.line->title << ": " << item->Id();
        }
      }
    }
  }
}

// Neither does it matter where a thing comes from.
TEST(Wishes, TreasuresFromHerClosetAreJudgedAlike) {
  int treasures = 0;
  for (const GameLevel& level : Levels(Mode::Single)) {
    for (const GameItem& item : Catalogue()) {
      const bool isElsewhere = PriceOf(item) && item.model == level.model && item.category == "dress" &&
                               std::ranges::count(level.offered, &item) == 0;
      if (!isElsewhere || std::ranges::count(level.categories, "dress") == 0) continue;
      const Names colours = ColoursAmong(level.line->wants);
      const bool isOfThem =
          std::ranges::any_of(colours, [&](const auto& each) { return Answers(item, each); });
      if (!colours.empty())
        EXPECT_EQ(std::ranges::count(level.relevant, &item), isOfThem)
            << level.line->title << ": " << item.Id();
      treasures += isOfThem;
    }
  }
  EXPECT_GT(treasures, 50);
}

TEST(Wishes, AnItemIsOfItsClothsColour) {
  const struct {
    const char *cloth, *colour;
    bool isOfIt;
  } cases[] = {{"baguette:gold satin midnight crystals:sky", "blue", true},
               {"baguette:gold satin midnight crystals:sky", "gold", false},
               {"mermaid satin yellow oneshoulder train:yellow", "yellow", true},
               {"mermaid satin yellow oneshoulder train:yellow", "blue", false}};
  for (const auto& each : cases) {
    const auto item = std::ranges::find_if(Catalogue(), [&](const GameItem& item) {
      std::string words;
      for (const std::string& tag : item.tags) words += tag + " ";
      std::string cloth = std::string(each.cloth) + " ";
      std::ranges::replace(cloth, ':', ' ');
      return words == cloth;
    });
    ASSERT_NE(item, Catalogue().end()) << each.cloth;
    EXPECT_EQ(Answers(*item, each.colour), each.isOfIt) << each.cloth << ", " << each.colour;
  }
}

TEST(Wishes, APrintMayBringTheWishedColour) {
  const GameItem& palms = *FindItem("swim_210");  // white with green leaves
  EXPECT_TRUE(ShowsInPrint(palms, {"tropical", "green"}));
  EXPECT_FALSE(ShowsInPrint(palms, {"green"}));
}

TEST(Prices, NobodyPaysForRedWhatIsFreeInBlueOrElsewhere) {
  for (const GameItem& item : Catalogue()) {
    const GameItem& first = *DesignOf(item).front();
    const auto price = PriceOf(item), other = PriceOf(first);
    EXPECT_EQ(price.has_value(), other.has_value()) << item.Id() << " and " << first.Id();
    if (price && other) EXPECT_EQ(price->amount, other->amount) << item.Id() << " and " << first.Id();
    if (!item.sameAs.empty()) EXPECT_EQ(&DesignOf(*FindItem(item.sameAs)), &DesignOf(item)) << item.Id();
  }
}

TEST(Prices, WhatIsPublishedStays) {
  ASSERT_GE(PublishedPrices().size(), 2000u);
  for (const auto& [id, cost] : PublishedPrices()) {
    const GameItem& item = *FindItem(id);
    const bool asksTickets = cost && cost->currency == Currency::None;
    EXPECT_EQ(IsRelevantForTickets(item), asksTickets) << id;
    ASSERT_EQ(PriceOf(item).has_value(), cost && !asksTickets) << id;
    if (const auto price = PriceOf(item)) EXPECT_EQ(price->amount, cost->amount) << id;
  }
}

}  // namespace
