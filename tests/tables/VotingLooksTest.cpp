#include <algorithm>
#include <map>
#include <set>

#include "Tables.h"
#include "base/Text.h"
#include "core/data/Categories.h"
#include "core/data/GameVariables.h"
#include "levels/Mode.h"
#include "voting/VotingEventHandler.h"
#include "wardrobe/OutfitDatas.h"

namespace {

using MyGame::Category;
using MyGame::GameVariables;
using Zelq::Voting::VotingEventHandler;
using Look = std::map<Category, std::string>;

class VotingLooks : public Tables {
 protected:
  // Each item must be one that the level offers, and the only one of its category.
  static Look Read(int level, const std::vector<std::string>& items) {
    const auto& archives =
        AssetBundleLevelInfo::GetLevelInfoData(level + 1, GameMode::Voting)->assetBundleList;
    const std::vector<Category> offered = Mode::Of(GameMode::Voting).Catalogue().Category(level);
    Look look;
    for (const std::string& item : items) {
      const Category category = GameVariables::GetCategoryFromItemName(item);
      const OutfitInfo* outfit = GameDataManager::GetOutfitInfo(category, item);
      EXPECT_TRUE(outfit && std::ranges::count(archives, outfit->assetBundleName) > 0) << item;
      EXPECT_EQ(std::ranges::count(offered, category), 1) << item;
      EXPECT_TRUE(look.emplace(category, item).second) << item;
    }
    for (const Category needed :
         {Category::Dress, Category::Top, Category::Bottom, Category::Shoes, Category::BG})
      EXPECT_EQ(look.contains(needed), std::ranges::count(offered, needed) > 0) << Join(items, " ");
    return look;
  }

  static int Differences(Look one, Look other, bool inClothes) {
    const std::set clothes{Category::Dress, Category::Top, Category::Bottom, Category::Shoes};
    int count = 0;
    for (const Category each : Categories::all)
      count += clothes.contains(each) == inClothes && one[each] != other[each];
    return count;
  }
};

TEST_F(VotingLooks, EachLevelHasTwentyFourThatCanBeWornAndToldApart) {
  const auto& config = VotingEventHandler::config();
  ASSERT_EQ(config.GetLevelOrder(), (std::vector{0, 65, 1, 66, 2}));
  for (const int level : config.GetLevelOrder()) {
    std::vector<Look> looks;
    for (const auto& each : config.GetAutoLooksList(level, 100)) {
      const Look look = Read(level, each.itemsApplied);
      EXPECT_FALSE(look.contains(Category::Skintone));
      EXPECT_FALSE(look.contains(Category::Face) &&
                   (look.contains(Category::Eyes) || look.contains(Category::Lips)));
      if (look.contains(Category::Crown) && look.contains(Category::Accessory)) {
        const OutfitInfo* worn =
            GameDataManager::GetOutfitInfo(Category::Accessory, look.at(Category::Accessory));
        EXPECT_FALSE(worn->placement.starts_with("head")) << "a crown on " << worn->id;
      }
      for (const Look& other : looks) {
        EXPECT_GE(Differences(look, other, true), 1);
        EXPECT_GE(Differences(look, other, false), 2);
      }
      looks.push_back(look);
    }
    EXPECT_EQ(looks.size(), 24u) << level;
  }
}

}  // namespace
