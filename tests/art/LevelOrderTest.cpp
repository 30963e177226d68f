#include <algorithm>
#include <map>
#include <string>
#include <vector>

#include <gtest/gtest.h>

#include "content/LevelOrder.h"

namespace {

LevelLine Line(const std::string& theme, const std::string& title) {
  return {.theme = theme, .title = title};
}

// Their ids are what players' stars, looks and photographs are kept by.
TEST(PublishedLevels, KeepTheirIdsAndPlacesWhateverIsAdded) {
  const std::vector<LevelLine> first = {Line("RedCarpet", "Gala"), Line("RedCarpet", "Film"),
                                        Line("BossLady", "Office"), Line("BossLady", "Meeting")};
  std::vector<PublishedLevel> published;
  for (const int id : OrderOf(first, {})) published.push_back({id, 0, first[size_t(id)].title});

  // Others stand before the old ones, between and behind them.
  const std::vector<LevelLine> later =
      ById({Line("RedCarpet", "Red Shoes"), Line("RedCarpet", "Film"), Line("RedCarpet", "Gala"),
            Line("BossLady", "Office"), Line("BossLady", "Coffee"), Line("BossLady", "Meeting"),
            Line("Sporty", "Goal!")},
           published);
  const std::vector<int> order = OrderOf(later, published);
  ASSERT_EQ(order.size(), 7u);
  for (size_t place = 0; place < published.size(); ++place) {
    EXPECT_EQ(order[place], published[place].id);
    EXPECT_EQ(later[size_t(order[place])].title, published[place].title);
  }
  std::vector<int> all = order;
  std::ranges::sort(all);
  EXPECT_EQ(all, (std::vector{0, 1, 2, 3, 4, 5, 6}));

  EXPECT_THROW(ById({Line("RedCarpet", "Gala")}, published), std::invalid_argument)
      << "players have played the others";
  published.back().id = published.front().id;
  EXPECT_THROW(ById(first, published), std::invalid_argument) << "two branches have published";
}

}  // namespace
