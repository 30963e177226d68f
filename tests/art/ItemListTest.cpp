#include <string>
#include <vector>

#include <gtest/gtest.h>

#include "content/ItemList.h"

namespace {

std::vector<GameItem> Shelf(const std::vector<std::string>& dresses) {
  std::vector<GameItem> items;
  items.reserve(dresses.size());
  for (const std::string& words : dresses)
    items.push_back({.category = "dress", .number = int(items.size()) + 1, .tags = {words}});
  return items;
}

// By its number a player owns a dress: whoever moves one gives her another.
TEST(PublishedItems, KeepTheirNumbers) {
  const ItemList published = {{"dress_1", {0, "red"}}, {"dress_2", {1, "blue"}}, {"dress_3", {2, "green"}}};
  for (const auto& shelf : {Shelf({"red", "blue", "green", "white"}), Shelf({"red", "navy", "green"})})
    EXPECT_NO_THROW(ExpectAll(published, shelf)) << "new ones come last, and words may be mended";
  for (const auto& shelf : {Shelf({"red", "white", "blue", "green"}), Shelf({"red", "green"}),
                            Shelf({"red", "green", "white"}), Shelf({"red", "blue"})})
    EXPECT_THROW(ExpectAll(published, shelf), std::invalid_argument);

  const ItemList twins = {{"dress_1", {0, "red"}}, {"dress_2", {0, "red"}}};
  EXPECT_NO_THROW(ExpectAll(twins, Shelf({"ruby", "ruby"})));
  EXPECT_THROW(ExpectAll(twins, Shelf({"red", "ruby"})), std::invalid_argument) << "who has one has both";
}

}  // namespace
