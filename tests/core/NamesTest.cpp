#include <gtest/gtest.h>

#include "core/data/GameVariables.h"

using namespace MyGame;

TEST(Names, TheLongerWordInAnItemsNameDecides) {
  const struct {
    std::string_view item;
    Category category;
    std::string_view name;
  } cases[] = {
      {"innerweartop_7", Category::InnerwearTop, "innerweartop"},
      {"wheelchair_3", Category::Wheelchair, "wheelchair"},
      {"hair_3", Category::Hair, "hair"},
      {"crown_1", Category::Crown, "crown"},
      {"beachdress_2", Category::Beach, "beach"},
      {"swim_2", Category::Beach, "swim"},
      {"blush_1", Category::Blush, "blush"},
      {"hat_9", Category::Dress, "dress"},
  };
  for (const auto& each : cases) {
    EXPECT_EQ(GameVariables::GetCategoryFromItemName(each.item), each.category) << each.item;
    EXPECT_EQ(GameVariables::GetCategoryNameFromItemName(each.item), each.name) << each.item;
  }
}

TEST(Names, EachLookUpHasItsOwnIdeaOfLetters) {
  EXPECT_EQ(GameVariables::GetCategoryByName("Top"), Category::Dress);
  EXPECT_EQ(GameVariables::GetCategoryByName("beach"), Category::Beach);
  EXPECT_EQ(GameVariables::GetCanvasByName("beach"), ItemCanvas::Dress);
  EXPECT_EQ(GameVariables::GetCanvasByCategory(Category::Makeup), ItemCanvas::Dress);
  EXPECT_EQ(GameVariables::GetCategoryName(Category::InnerwearTop), "innerwearTop");
  EXPECT_EQ(GameVariables::GetSubCategoryByName("letsgogreen"), SubCategory::LetsGoGreen);
  EXPECT_EQ(GameVariables::GetSubCategoryByName("nothing"), SubCategory::Casual);
  EXPECT_EQ(GameVariables::GetCharacterPoseByModelName("brd_b"), CharacterPose::brd_b);
  EXPECT_EQ(GameVariables::GetCharacterPoseByModelName("BRD_B"), CharacterPose::brd_a);
  EXPECT_EQ(GameVariables::GetLanguageName(Languages::Danish), "English");
}
