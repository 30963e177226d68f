#include <set>

#include "../content/ContentGame.h"
#include "engine/graphics/SpriteMask.h"
#include "state/facades/ZelqGameConstants.h"
#include "wardrobe/model/CharacterModel.h"

namespace {

using enum MyGame::Category;

class Figure : public ContentGame {
 protected:
  Figure() {
    Describe("dress", {{.id = "dress_1", .layer = 20},
                       {.id = "dress_2", .layer = 20},
                       {.id = "dress_3", .layer = 58},
                       {.id = "dress_4", .layer = 20}});
    Describe("hair", {{.id = "hair_1", .layer = 44}, {.id = "hair_2", .layer = 44}});
    Describe("skintone", {{.id = "skintone_1"}, {.id = "skintone_2"}, {.id = "skintone_3"}});
    Describe("silhouette", {{.id = "silhouette_1", .layer = 20}});
    Describe("bag", {{.id = "bag_1", .maskCoordinationFrom = "bag_2"},
                     {.id = "bag_2", .coordinatesList = {{"fg_a", {3, 5, 2}}}}});
    Describe(
        "accessory",
        {{.id = "accessory_1", .layerName = "hijabaccessory", .layer = 58, .placement = "head_neck"},
         {.id = "accessory_2", .layerName = "turban", .layer = 59, .placement = "turban"},
         {.id = "accessory_3", .layerName = "headaccessory", .layer = 50, .placement = "head"},
         {.id = "accessory_4", .layer = 13, .placement = "hand"},
         {.id = "accessory_5", .layer = 33, .placement = "neck"},
         {.id = "accessory_6", .layer = 33, .placement = "head_hand"},
         {.id = "accessory_7", .layer = 33, .placement = "body"},
         {.id = "accessory_8", .layer = 50, .placement = "head", .maskCoordinationFrom = "accessory_8"}});
    Describe("jewellery", {{.id = "jewellery_1", .layer = 30, .placement = "neck"},
                           {.id = "jewellery_2", .layer = 46, .placement = "ears"},
                           {.id = "jewellery_3", .layer = 31, .placement = "left_hand"},
                           {.id = "jewellery_4", .layer = 31, .placement = "left_finger"},
                           {.id = "jewellery_5", .layer = 31, .placement = "fingers"}});
    Resources::AddFolder(ASSETS);
    OpenGame();
    OnDevice("a_hair", {"hair_1", "hair_2"});
    OnDevice("a_skintone", {"skintone_1", "skintone_2"});
    OnDevice("a_silhouette", {"silhouette_1"});
    OnDevice("a_bag", {"bag_1", "bag_1_mask"});
    OnDevice("a_dress", {"dress_3", "dress_4"});
    OnDevice("a_accessory", {"accessory_1", "accessory_2", "accessory_3", "accessory_4", "accessory_5",
                             "accessory_6", "accessory_7", "accessory_8", "accessory_8_mask"});
    OnDevice("a_jewellery", {"jewellery_1", "jewellery_2", "jewellery_3", "jewellery_4", "jewellery_5"});
    NeedArchives({"a_dress", "a_hair", "a_skintone", "a_silhouette", "a_bag", "a_accessory", "a_jewellery"});
    model = CharacterModel::SetCharacterDressCoords("brd_a", true, World::Root());
  }

  void Describe(const std::string& category, std::vector<OutfitInfo> items) {
    for (OutfitInfo& each : items)
      if (each.coordinatesList.empty()) each.coordinatesList = {{"brd_a", {1, 2, 0.5f}}};
    const OutfitDatas layouts{std::move(items)};
    assets.Write("Outfit/" + category + ".json", ToJson(layouts));
    *Resources::Data<OutfitDatas>("Outfit/" + category) = layouts;
  }
  void Wear(MyGame::Category category, int number) {
    look.setValues(category, number);
    model->ActualImageLoader(look);
  }
  // As on the styling screen, with time for the picture to come.
  void Tap(MyGame::Category category, int number) {
    Wear(category, number);
    RunFrames(5);
  }
  static std::string Shown(const CharacterModel::Slot& slot) {
    return slot->running() && slot->sprite ? slot->sprite->name : "";
  }
  // The ids of the accessories and jewels that can be seen.
  std::set<std::string> Trinkets() const {
    std::vector<FigureSlot*> slots;
    model->node().Collect(slots);
    std::set<std::string> ids;
    for (const FigureSlot* slot : slots)
      if (slot->item() && !slot->item()->placement.empty()) ids.insert(slot->item()->id);
    return ids;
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
  NeedArchives({"a_dress_early", "a_dress_late"});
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
  model->ResetAllAccJwl(look, Accessory);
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
      {{5, 6}, {}, Jewellery, 3, {5}, {3}},
      {{}, {4}, Jewellery, 5, {}, {5}},  // one ring to a finger
  };
  for (const auto& each : cases) {
    look = {};
    model->ActualImageLoader(look);
    for (const int number : each.accessories) Tap(Accessory, number);
    for (const int number : each.jewels) Tap(Jewellery, number);
    Wear(each.category, each.added);
    SCOPED_TRACE(look.GetOutfitID(each.category));
    std::set<std::string> ids;
    for (const int number : each.accessoriesAfter)
      ids.insert(EventInfo::GetMultipleItemData(Accessory, number));
    for (const int number : each.jewelsAfter) ids.insert(EventInfo::GetMultipleItemData(Jewellery, number));
    for (const char* moment : {"at the tap", "after the next dress"}) {
      EXPECT_EQ(look.AccessoryToBeCleared, each.accessoriesAfter) << moment;
      EXPECT_EQ(look.JewelleryToBeCleared, each.jewelsAfter) << moment;
      Tap(Dress, 4);
      EXPECT_EQ(Trinkets(), ids) << moment;
    }
  }
}

TEST_F(Figure, AnOpponentWearsAllThatHerLookHolds) {
  model = CharacterModel::SetCharacterDressCoords("brd_a", false, World::Root());
  look.setValues(Jewellery, 2);
  Tap(Accessory, 1);
  EXPECT_EQ(Trinkets(), (std::set<std::string>{"accessory_1", "jewellery_2"}));
  EXPECT_FALSE(ShowsHair());
}

TEST_F(Figure, WhatWasTakenOffStaysOff) {
  Tap(Accessory, 7);
  Tap(Accessory, 4);
  Tap(Accessory, 3);
  model->ResetSpecificAccJwl(look, Accessory, "");
  model->ClearAccessory(look, Accessory);
  Tap(Silhouette, 1);
  EXPECT_EQ(Trinkets(), std::set<std::string>{"accessory_4"});
  Tap(Dress, 4);
  model->ClearAccessory(look, Silhouette);
  EXPECT_EQ(Shown(model->dress) + Shown(model->silhouette), "");
  EXPECT_TRUE(model->undergarmentTop->running());
}

TEST_F(Figure, HairComesWithTheSkinButNotMuchLaterWhenThereIsNone) {
  for (const char* skin : {"skintone_1", "skintone_3"}) {
    model = CharacterModel::SetCharacterDressCoords("brd_a", true, World::Root());
    model->LoadModelPose(skin);
    EXPECT_FALSE(ShowsHair()) << skin;
    while (!model->IsComplete()) RunFrames(1);
    EXPECT_EQ(ShowsHair(), model->body->IsFilled()) << skin;
    RunSeconds(1.1);
    EXPECT_TRUE(ShowsHair()) << skin;
  }
}

TEST_F(Figure, ATappedSkinToneShowsUntilItIsCleared) {
  ZelqGameConstants::CurrentSkintone = 1;
  model->LoadModelPose("skintone_1");
  Tap(Dress, 4);
  EXPECT_EQ(Shown(model->body), "skintone_1");
  Tap(Skintone, 2);
  EXPECT_EQ(Shown(model->body), "skintone_2");
  model->ClearAccessory(look, Skintone);
  look.SetCatValue(Skintone, -1);
  Tap(Hair, 1);
  EXPECT_EQ(Shown(model->body), "skintone_1");
}

TEST_F(Figure, AHijabDressHidesHairHatsJewelsAndWrapsWhileItIsWorn) {
  for (const int number : {3, 4, 7}) Tap(Accessory, number);
  for (const int number : {1, 2}) Tap(Jewellery, number);
  Tap(Dress, 3);
  EXPECT_EQ(Trinkets(), std::set<std::string>{"accessory_4"});
  EXPECT_FALSE(ShowsHair());
  Tap(Dress, 4);
  EXPECT_EQ(Trinkets().size(), 5u);
  EXPECT_TRUE(ShowsHair());
}

TEST_F(Figure, EarringsDontStickOutBesideAHijab) {
  Tap(Accessory, 1);
  Tap(Jewellery, 2);
  EXPECT_EQ(Trinkets(), std::set<std::string>{"accessory_1"});
  EXPECT_EQ(look.JewelleryToBeCleared, std::vector<int>{2});
  Tap(Accessory, 3);
  EXPECT_EQ(Trinkets(), (std::set<std::string>{"accessory_3", "jewellery_2"}));
}

TEST_F(Figure, ACancerAwarenessLevelShowsNoHair) {
  model->ShowThemedProps(MyGame::SubCategory::WinOverCancer);
  Tap(Hair, 1);
  EXPECT_FALSE(ShowsHair());
}

TEST_F(Figure, AColourLastsUntilTheHairIsClearedAndItsPictureAsLongAsThatHair) {
  const Material natural = model->defaultHair->material;
  ColorOption red{.colorImage = std::make_shared<Sprite>(Sprite{.name = "red hair"})};
  red.gradient.keys[0].color = {1, 0, 0, 1};
  Wear(Hair, 1);
  model->ActualImageLoader(look, &red);
  Tap(Dress, 4);
  EXPECT_EQ(Shown(model->hair), "red hair");
  EXPECT_EQ(model->hair->material.blend, 1);
  Tap(Hair, 2);
  EXPECT_EQ(Shown(model->hair), "hair_2");
  EXPECT_EQ(model->hair->material.blend, 0);
  EXPECT_EQ(model->hair->material.colors[0], red.gradient.keys[0].color);
  EXPECT_TRUE(CharacterModel::CurrentHairColor());

  model->ClearAccessory(look, Hair);
  EXPECT_FALSE(CharacterModel::CurrentHairColor());
  Tap(Hair, 1);
  EXPECT_EQ(model->hair->material, natural);
}

TEST_F(Figure, WhatIsSeenOnlyInsideAMaskStaysThere) {
  std::vector<SpriteRenderer*> parts;
  model->node().Collect(parts, true);
  for (SpriteRenderer* each : parts) each->maskInteraction = MaskInteraction::VisibleInsideMask;
  Tap(Hair, 1);
  Tap(Accessory, 8);
  for (const SpriteRenderer* each : parts)
    EXPECT_EQ(each->maskInteraction, MaskInteraction::VisibleInsideMask) << each->node().name();
}

TEST_F(Figure, OnlyHatsHideHair) {
  Tap(MyGame::Category::Bag, 1);
  Tap(Accessory, 8);
  const auto hides = [](const CharacterModel::Slot& item, const SpriteRenderer& hidden) {
    return hidden.maskInteraction == MaskInteraction::VisibleOutsideMask &&
           item->node().GetBelow<SpriteMask>()->Concerns(hidden.sortingOrder);
  };
  const auto& hairBehind = *model->defaultHair->node().FindBelow("back")->Get<SpriteRenderer>();
  for (const SpriteRenderer* hair :
       {static_cast<const SpriteRenderer*>(model->defaultHair.get()), &hairBehind}) {
    EXPECT_TRUE(hides(model->acc_head, *hair));
    EXPECT_FALSE(hides(model->bag, *hair));
  }
}

TEST_F(Figure, AnyItemsMaskHidesClothesAtThePlaceAndSizeOfItsGuide) {
  Tap(MyGame::Category::Bag, 1);
  EXPECT_EQ(model->dress->maskInteraction, MaskInteraction::VisibleOutsideMask);
  const Node& mask = model->bag->node().GetBelow<SpriteMask>()->node();
  EXPECT_FLOAT_EQ(mask.position().x, 3);
  EXPECT_FLOAT_EQ(mask.position().y, 5);
  EXPECT_FLOAT_EQ(mask.scale().x * model->bag->node().scale().x, 2);
  model->ClearAccessory(look, MyGame::Category::Bag);
  EXPECT_EQ(model->dress->maskInteraction, MaskInteraction::None);
}

TEST_F(Figure, AHatPopsAloneAndADressWithTheHandsThatLieOnIt) {
  Tap(Dress, 4);
  Tap(Accessory, 3);
  const Node &dress = model->dress->node(), &hat = model->acc_head->node(), &whole = *model->whole;
  for (int each = 0; each < 2; ++each) {  // the second begins in the middle of the first
    model->AnimateCategoryItem(Dress);
    model->AnimateCategoryItem(Accessory);
    RunSeconds(0.1f);
    EXPECT_GT(whole.scale().x, 1);
    EXPECT_GT(hat.scale().x, 0.5f);
    EXPECT_EQ(dress.scale().x, 0.5f);
  }
  RunSeconds(2);
  EXPECT_EQ(whole.scale().x, 1);
  EXPECT_EQ(whole.localPosition().y, 0);
  EXPECT_EQ(hat.scale().x, 0.5f);
}

}  // namespace
