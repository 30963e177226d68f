#include <stdexcept>

#include <gtest/gtest.h>
#include <pugixml.hpp>

#include "base/Json.h"
#include "levels/EventDataCollection.h"

namespace {

using Names = std::vector<std::string>;

EventData FromCells(const char* xml) {
  pugi::xml_document sheet;
  sheet.load_string(xml);
  return EventDataCollection::Level(sheet.first_child());
}

EventData FromNames(const char* json) { return EventDataCollection::Level(Json::Parse(json)); }

TEST(LevelSheet, CellsGoByTheirPlaces) {
  const EventData level = FromCells(
      "<row><a> 7 </a><b/><c> Two Moons </c><d>At the lake</d><e/><f/><g/><h>flower</h><i>dress, bag</i><j/>"
      "<k><look>dress_1,bag_2</look><look>dress_3,</look></k><l/><m>brd_a</m></row>");
  EXPECT_EQ(level.id, 7);
  EXPECT_EQ(level.name, "Two Moons");
  EXPECT_EQ(level.description, "At the lake");
  EXPECT_EQ(level.type, "flowerpower") << "the sheet shortens the themes' names";
  EXPECT_EQ(level.canvas, (Names{"dress", " bag"}));
  ASSERT_EQ(level.bestScoreType.size(), 2U);
  EXPECT_EQ(level.bestScoreType[1].best, (Names{"dress_3", ""}));
  EXPECT_EQ(level.model, "brd_a");
  EXPECT_EQ(level.companion, "None");

  EXPECT_THROW(FromCells("<row><a>seven</a></row>"), std::invalid_argument);
  EXPECT_EQ(FromCells("<row><a>7</a></row>").id, 7) << "a short row";
}

TEST(LevelSheet, NamedCellsAreReadUpToTheFirstMistake) {
  EventData level = FromNames(
      R"({"id": 7, "EventName": "Two Moons", "type": "Party", "MakeupLevel": true, "TypeOfLevel": "", "Canvas": "bg,hair",
          "companion": "dog", "BestScore1": "dress_1,bag_2"})");
  EXPECT_EQ(level.id, 7);
  EXPECT_EQ(level.name, "Two Moons");
  EXPECT_EQ(level.type, "Party") << "no theme's name has a capital";
  EXPECT_TRUE(level.isMakeUpLevel);
  EXPECT_EQ(level.levelType, "None");
  EXPECT_EQ(level.companion, "dog");
  EXPECT_EQ(level.canvas, (Names{"bg", "hair"}));
  ASSERT_EQ(level.bestScoreType.size(), 3U);
  EXPECT_EQ(level.bestScoreType[0].best, (Names{"dress_1", "bag_2"}));
  EXPECT_TRUE(level.bestScoreType[2].best.empty());

  level = FromNames(
      R"({"Type": "glamg", "BestScore1": "a", "BestScore2": "b", "BestScore3": "c", "BestScore4": "d", "Model": "brd_a"})");
  EXPECT_EQ(level.type, "glamgrunge");
  EXPECT_EQ(level.bestScoreType[2].best, Names{"c"});
  EXPECT_EQ(level.model, "");
  EXPECT_EQ(FromNames(R"({"Name": "Two Moons", "id": "seven", "Model": "brd_a"})").name, "Two Moons");
}

}  // namespace
