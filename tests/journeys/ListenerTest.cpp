#include <filesystem>
#include <fstream>

#include <gtest/gtest.h>
#include <unistd.h>

#include "Listener.h"

namespace {

namespace fs = std::filesystem;

// A game of two levels, "First" and "Second".
class ListenerTest : public testing::Test {
 protected:
  ListenerTest() {
    Write("LevelOrder/single_player_level_order.json", R"({"event_no": [7, 3]})");
    Write("EventsContest/OfflineContest.json", R"({"m_eventDataList": [
        {"id": 3, "name": "Second", "type": "Party"}, {"id": 7, "name": "First", "type": "Beach"}]})");
  }
  ~ListenerTest() override { fs::remove_all(tables_); }

  // Each report as its event and its parameters, in single player unless they say otherwise.
  std::string Contradictions(std::initializer_list<std::pair<const char*, const char*>> reports) const {
    Listener listener(tables_);
    listener.Hear(Json::Parse(R"({"sent":"attribution","start":"app"})"));
    for (const auto& [event, parameters] : reports)
      listener.Hear(Json::Parse(std::string(R"({"sent":"analytics","event":")") + event +
                                R"(","parameters":{"content_name":"singleplayer",)" + parameters + "}}"));
    std::string all;
    for (const std::string& each : listener.contradictions()) all += each + "\n";
    return all;
  }

 private:
  void Write(const std::string& name, std::string_view text) const {
    fs::create_directories((tables_ / name).parent_path());
    std::ofstream(tables_ / name) << text;
  }

  const fs::path tables_ = fs::temp_directory_path() / ("listener-" + std::to_string(getpid()));
};

constexpr const char* home = R"("chapter_select_screen":"tap")";
constexpr const char* start =
    R"("level":2,"level_name":"Second","level_category":"Party","opening_coin_balance":50,"source":"home")";

TEST_F(ListenerTest, HearsATrueStoryWithoutAWord) {
  EXPECT_EQ(
      Contradictions(
          {{"screen", home},
           {"tap_store", R"("level":1)"},
           {"start_level", start},
           {"tap_store", R"("level":2)"},
           {"gift", R"("count_coins":30)"},
           {"unlock_item", R"("item_name":"hat","count_total_coins":20)"},
           {"submit_level", R"("level":2,"closing_coin_balance":60)"},
           {"display_end_screen", R"("level":2,"level_name":"Second")"},
           {"screen", home},
           {"start_level",
            R"("level":1,"level_name":"First","source":"singleplayer_levelend","level_category":"Beach")"}}),
      "");
}

TEST_F(ListenerTest, NotesEachKindOfContradiction) {
  const struct {
    const char *event, *parameters, *reason;
  } cases[] = {
      {"preview", R"("level":1,"level_name":"Second")", "of different levels"},
      {"preview", R"("level":2,"level_name":"Second","level_category":"Beach")", "of different levels"},
      {"tap_store", R"("level":3)", "in hand"},
      {"preview", R"("level":1,"level_name":"First")", "being played"},
      {"unlock_item", R"("item_name":"hat","count_total_coins":30)", "another price"},
      {"submit_level", R"("closing_coin_balance":51)", "lead to this balance"},
  };
  EXPECT_NE(Contradictions({{"start_level", start},
                            {"display_end_screen", R"("level":2,"level_name":"Second")"},
                            {"chapter_endscreen_2", R"("level":1,"level_name":"First")"}})
                .find("has just ended"),
            std::string::npos);
  for (const auto& [event, parameters, reason] : cases)
    EXPECT_NE(Contradictions({{"screen", home},
                              {"start_level", start},
                              {"unlock_item", R"("item_name":"hat","count_total_coins":20)"},
                              {event, parameters}})
                  .find(reason),
              std::string::npos)
        << parameters;
}

}  // namespace
