#include "../content/ContentGame.h"
#include "wardrobe/model/BodyPlaces.h"
#include "wardrobe/model/CharacterModel.h"

namespace {

using enum MyGame::Category;

class Figure : public ContentGame {
 protected:
  Figure() {
    Describe(
        "dress",
        {{.id = "dress_1", .layer = 20}, {.id = "dress_2", .layer = 20}, {.id = "dress_3", .layer = 58}});
    Describe("hair", {{.id = "hair_1", .layer = 44}});
    Describe("accessory",
             {{.id = "accessory_1", .layerName = "hijabaccessory", .layer = 58, .placement = "head_neck"},
              {.id = "accessory_2", .layerName = "turban", .layer = 59, .placement = "turban"},
              {.id = "accessory_3", .layer = 50, .placement = "head"},
              {.id = "accessory_4", .layer = 13, .placement = "hand"},
              {.id = "accessory_5", .layer = 33, .placement = "neck"},
              {.id = "accessory_6", .layer = 33, .placement = "head_hand"}});
    Describe("jewellery", {{.id = "jewellery_1", .layer = 30, .placement = "neck"},
                           {.id = "jewellery_2", .layer = 46, .placement = "ears"},
                           {.id = "jewellery_3", .layer = 31, .placement = "left_hand"}});
    Resources::AddFolder(ASSETS);
    OpenGame();
    OnDevice("a_hair", {"hair_1"});
    OnDevice("a_accessory", {"accessory_1", "accessory_2", "accessory_3", "accessory_4", "accessory_5"});
    OnDevice("a_jewellery", {"jewellery_1", "jewellery_2", "jewellery_3"});
    NeedArchives({"a_dress_early", "a_dress_late", "a_hair", "a_accessory", "a_jewellery"});
    model = CharacterModel::Create("brd_a", true, World::Root());
  }

  void Describe(const std::string& category, std::vector<OutfitInfo> items) {
    for (OutfitInfo& each : items) each.coordinatesList = {{"brd_a", {1, 2, 0.5f}}};
    const OutfitDatas layouts{std::move(items)};
    assets.Write("Outfit/" + category + ".json", ToJson(layouts));
    *Resources::Data<OutfitDatas>("Outfit/" + category) = layouts;
  }
  void Wear(MyGame::Category category, int number) {
    look.setValues(category, number);
    model->LoadSprite(look, category);
  }
  bool ShowsHair() const {
    return model->defaultHair->running() || (model->hair->running() && model->hair->IsFilled());
  }

  EventInfo look;
  Ref<CharacterModel> model;
};

TEST_F(Figure, OnlyWhatWasLastAskedForIsShownHoweverLateItsForerunnerComes) {
  OnDevice("a_dress_early", {"dress_2"});
  OnServer("a_dress_late", {"dress_1"});
  Set("web.content", "late:2");
  Wear(Dress, 1);
  RunSeconds(0.5);
  EXPECT_TRUE(model->undergarmentTop->running()) << "nobody stands there undressed meanwhile";
  Wear(Dress, 2);
  RunSeconds(5);
  ASSERT_TRUE(model->dress->item());
  EXPECT_EQ(model->dress->item()->id, "dress_2");
  EXPECT_FALSE(model->undergarmentTop->running());
  EXPECT_EQ(model->dress->node().localPosition().x, 1);

  Wear(Dress, 1);
  model->ResetModelDress(look, Dress);
  RunSeconds(5);
  EXPECT_FALSE(model->dress->IsFilled());
  EXPECT_TRUE(model->undergarmentTop->running());
  EXPECT_TRUE(model->IsComplete());
}

TEST_F(Figure, HairShowsWheneverNothingCoversIt) {
  Wear(Hair, 1);
  RunFrames(5);
  EXPECT_TRUE(ShowsHair());
  for (const int covering : {1, 2}) {
    Wear(Accessory, covering);
    RunFrames(5);
    EXPECT_FALSE(ShowsHair()) << covering;
    Wear(Accessory, 3);
    RunFrames(5);
    EXPECT_TRUE(ShowsHair()) << "a hat takes the place of covering " << covering;
  }
  Wear(Accessory, 1);
  RunFrames(5);
  model->ResetAllAccJwl(Accessory);
  EXPECT_TRUE(ShowsHair());
  Wear(Accessory, 2);
  RunFrames(5);
  model->ResetModelDress(look, Accessory);
  EXPECT_TRUE(ShowsHair());
}

TEST_F(Figure, WhatCannotBeWornTogetherLeavesTheLookAtTheTap) {
  using Worn = std::vector<int>;
  const struct {
    Worn accessories, jewels;
    MyGame::Category category;
    int added;
    Worn accessoriesAfter, jewelsAfter;
  } cases[] = {
      {{3, 5}, {1, 2, 3}, Accessory, 1, {1}, {3}},  // a hijab covers neck and ears
      {{1}, {2}, Accessory, 3, {3}, {2}},           // a hat needs the head
      {{1}, {}, Accessory, 6, {6}, {}},
      {{4}, {3}, Accessory, 4, {4}, {3}},
      {{5}, {2}, Jewellery, 1, {}, {2, 1}},  // a necklace in place of a scarf
      {{4, 6}, {}, Jewellery, 3, {4}, {3}},
  };
  for (const auto& each : cases) {
    EventInfo worn;
    for (const int number : each.accessories) worn.setValues(Accessory, number);
    for (const int number : each.jewels) worn.setValues(Jewellery, number);
    worn.setValues(each.category, each.added);
    const std::string id = worn.GetOutfitID(each.category);
    BodyPlaces::MakeRoomFor(worn, each.category, *GameDataManager::GetOutfitInfo(each.category, id));
    EXPECT_EQ(worn.AccessoryToBeCleared, each.accessoriesAfter) << id;
    EXPECT_EQ(worn.JewelleryToBeCleared, each.jewelsAfter) << id;
  }
}

TEST_F(Figure, APopEndsAtTheItemsOwnSizeAlsoWhenAnotherBeganInTheMiddle) {
  OnDevice("a_dress_early", {"dress_2"});
  Wear(Dress, 2);
  RunFrames(5);
  model->AnimateCategoryItem(Dress);
  RunSeconds(0.1f);
  EXPECT_GT(model->dress->node().scale().x, 0.5f);
  model->AnimateCategoryItem(Dress);
  RunSeconds(2);
  EXPECT_FLOAT_EQ(model->dress->node().scale().x, 0.5f);
}

}  // namespace
