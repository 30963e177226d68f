#include <algorithm>
#include <map>
#include <set>

#include "base/AppVersion.h"
#include "base/EnumNames.h"
#include "content/AssetBundle.h"
#include "core/data/Categories.h"
#include "core/data/GameVariables.h"
#include "devtools/modeltools/CameraController.h"
#include "devtools/modeltools/ToolsManager.h"
#include "devtools/modeltools/screens/ItemToolsUI.h"
#include "engine/Frames.h"
#include "engine/Resources.h"
#include "engine/input/Input.h"
#include "engine/scenes/TestAssets.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Screen.h"
#include "state/StateTest.h"
#include "wardrobe/model/CharacterModel.h"

namespace {

using namespace Zelq::ModelTools;
using enum MyGame::Category;
using enum MyGame::CharacterPose;
using MyGame::Category;
using Theme = MyGame::SubCategory;
using Names = std::vector<std::string>;

Names NamesOf(const ToolsPictures& pictures) {
  Names names;
  for (const ToolsPicture& each : pictures) names.push_back(each.name);
  return names;
}

ToolsCategory Shelf(Category category, const Names& names) {
  ToolsCategory node{category, {}};
  for (const std::string& name : names) node.items.push_back({name, "archive"});
  return node;
}

TEST(ToolCanvases, ThemesShareSkinsMakeupHairAndBackgrounds) {
  const ToolsContent tree{{
      {Theme::Casual,
       {{mob_a, {Shelf(Eyes, {"eyes_1"}), Shelf(Lips, {"lips_1"})}},
        {brd_c, {Shelf(Skintone, {"skintone_10", "skintone_13", "skintone_14"})}},
        {brd_b, {Shelf(Skintone, {"skintone", "skintone_5"})}}}},
      {Theme::Party, {{mob_a, {Shelf(Eyes, {"eyes_2"})}}}},
      {Theme::GlamGrunge, {{brd_b, {Shelf(Hair, {"hair_1"})}}, {brd_c, {Shelf(Hair, {"hair_2"})}}}},
      {Theme::ArtCollector, {{brd_a, {Shelf(BG, {"bg_1"})}}}},
  }};
  const ToolCanvases art(tree, Theme::ArtCollector, brd_c);
  EXPECT_EQ(art.GetCanvasList(), (std::vector{Skintone, Hair, Eyes, Lips, BG}));
  EXPECT_EQ(NamesOf(art.GetThumbnails(Hair)), Names{"hair_1"});
  EXPECT_EQ(NamesOf(art.GetThumbnails(Eyes)), (Names{"eyes_1", "eyes_2"}));
  EXPECT_EQ(art.GetDefaultSkintone()->name, "skintone_14");
  EXPECT_EQ(NamesOf(ToolCanvases(tree, Theme::Party, brd_c).GetThumbnails(Eyes)), Names{"eyes_1"});
  EXPECT_EQ(NamesOf(ToolCanvases(tree, Theme::ArtCollector, brd_a).GetThumbnails(BG)), Names{"bg_1"});
  EXPECT_FALSE(ToolCanvases(tree, Theme::Casual, brd_b).GetDefaultSkintone());

  EXPECT_EQ(tree.ModelNames().size(), 32u) << "of the five only mob_a";
  const auto isShop = [](std::string_view theme) { return theme.empty() || theme == "Shop"; };
  std::vector<std::string_view> themes = EnumNames::Of<Theme>().all();
  std::erase_if(themes, isShop);
  EXPECT_EQ(ToolsContent::ThemeNames().size(), themes.size());

  const auto details =
      ThumbnailDetailsOf(Shelf(Bag, {"bag_10", "bag_x", "bag_thumb_2", "bag", "bag_2"}).items);
  ASSERT_EQ(details.size(), 2u);
  EXPECT_EQ(details[0].item.name + details[0].thumb.name + details[1].item.name, "bag_2bag_thumb_2bag_10");
}

// The tool's scene on the game's own tables. Its pictures are only names.
class ModelToolsTest : public StateTest {
 protected:
  ModelToolsTest() {
    Resources::AddFolder(ASSETS);
    Resources::AddFolder(ART);
    Screen::Set({1080, 1920});
  }

  static ToolsManager& Load(Theme theme = Theme::RedCarpet) {
    if (!ToolsManager::Instance) Scenes::Load("ModelTools"), RunFrames(2);
    ToolsManager::Instance->LoadCanvasItems(theme, exotic_a);
    return *ToolsManager::Instance;
  }
  template <class T>
  static T& The() {
    return *World::Root().GetBelow<T>(true);
  }
  static CharacterHandler& Model() { return *ToolsManager::Instance->GetCurrentCharacter(); }
  static SpritePointer Picture(const std::string& name) {
    const auto sprite = std::make_shared<Sprite>();
    sprite->name = name;
    return sprite;
  }
  static void Wear(Category category, const std::string& name) {
    Model().ApplyItem(category, {Picture(name), Picture(name + "_back"), Picture(name + "_mask")});
  }
  static LayoutStore::Saving SaveAll() {
    return Finish(ToolsManager::Instance->layouts.SaveAllOutfitDataJSON()).answer();
  }

  static std::string FileOf(Category category) {
    return std::string(MyGame::GameVariables::GetCategoryName(category));
  }
  static const OutfitDatas& BuiltIn(Category category) {
    return *Resources::Data<OutfitDatas>("Outfit/" + FileOf(category));
  }
  // As the game would read it, were it among its assets.
  const OutfitDatas& Written(const std::string& folder, Category category) {
    const std::string path = "saved" + std::to_string(++readings_) + "/" + FileOf(category);
    assets.Write(path + ".json", Files::Data().Read(folder + "/" + FileOf(category) + ".txt").value());
    return *Resources::Data<OutfitDatas>(path);
  }

  TestAssets assets;

 private:
  int readings_ = 0;
};

TEST_F(ModelToolsTest, EveryItemCanBeReachedAndEveryPictureHasARecordAndAnArchive) {
  const ToolsContent& tree = Load().toolsContent();
  const Names models = tree.ModelNames();
  std::set<std::string> reached;
  std::map<std::string, AssetBundlePointer> archives;
  const auto isThere = [&](const ToolsPicture* picture) {
    if (!picture) return false;
    AssetBundlePointer& archive = archives[picture->archive];
    const std::string packed = ART "/packed/" + picture->archive;
    const std::string served = ART "/content/" + ContentFolder() + "/" + picture->archive;
    if (!archive)
      archive = *AssetBundle::Open(picture->archive, std::filesystem::exists(packed) ? packed : served);
    return archive->Contains(picture->name);
  };
  for (const ToolsItems& theme : tree.toolsItemsList) {
    archives.clear();
    for (const ToolsModel& model : theme.toolsModelList) {
      ASSERT_EQ(std::ranges::count(models, NameOf(model.model)), 1);
      const ToolCanvases canvases(tree, theme.theme, model.model);
      EXPECT_TRUE(canvases.GetDefaultSkintone()) << NameOf(model.model);
      for (const ToolsCategory& node : model.toolsCategories) {
        for (const ThumbnailDetail& each : ThumbnailDetailsOf(node.items)) {
          const OutfitInfo* record = BuiltIn(node.category).GetOutfitInfo(each.item.name);
          ASSERT_TRUE(record) << each.item.name;
          EXPECT_TRUE(isThere(&each.item) && isThere(&each.thumb)) << record->id;
          EXPECT_EQ(isThere(canvases.GetOtherItem(node.category, record->backItemImage)),
                    !record->backItemImage.empty());
          EXPECT_EQ(isThere(canvases.GetMaskItem(node.category, record->id + "_mask")),
                    !record->maskCoordinationFrom.empty());
          reached.insert(record->id);
        }
      }
    }
  }
  for (const Category category : Categories::all) {
    for (const OutfitInfo& item : BuiltIn(category).outfitLayerDatas)
      EXPECT_TRUE(reached.contains(item.id)) << item.id;
  }
}

TEST_F(ModelToolsTest, TheGameWearsAnEditedPieceWhereTheToolShowedIt) {
  Load();
  Wear(Dress, "dress_1");
  auto& places = The<CordinationToolsUI>();
  places.OnSliderValueChanged(0.0504f);
  places.OnClickMoveHorizontal(true);
  places.OnClickMoveVertical(false);
  places.OnClickScale(true);
  places.OnClickSaveItem();
  The<LayeringToolsUI>().OnClickLayerPlus();
  The<LayeringToolsUI>().OnLayerNameValueEnd(R"(a "long" [gown], \)");
  EXPECT_FALSE(Files::Data().Has("Outfit"));
  EXPECT_EQ(SaveAll().written, Categories::count);

  for (const Category each : Categories::all)
    if (each != Dress) EXPECT_EQ(ToJson(Written("Outfit", each)), ToJson(BuiltIn(each)));
  const OutfitInfo& edited = *Written("Outfit", Dress).GetOutfitInfo("dress_1");
  EXPECT_EQ(edited.layerName, R"(a "long" [gown], \)");
  EXPECT_NEAR(edited.coordinatesList.at(0).cordinate.x,
              BuiltIn(Dress).GetOutfitInfo("dress_1")->coordinatesList.at(0).cordinate.x + 0.05, 1e-4);
  EXPECT_TRUE(Files::Data()
                  .Read("Outfit/dress.txt")
                  ->starts_with(
                      "{\n  \"outfitLayerDatas\":[\n    {\n      \"id\":\"dress_1\",\n      \"layerName\":"));

  CharacterModel& figure = CharacterModel::SetCharacterDressCoords("exotic_a", true, World::Root());
  figure.SetPosition();
  figure.ApplyModelDress(Dress, Picture("dress_1"), edited);
  const SpriteRenderer& shown = *Model().GetItem(Dress);
  EXPECT_EQ(figure.dress->sortingOrder, BuiltIn(Dress).GetOutfitInfo("dress_1")->layer + 1);
  const Vec3 inGame = figure.dress->node().world().Apply({2, 3, 0}),
             inTool = shown.node().world().Apply({2, 3, 0});
  EXPECT_NEAR(inGame.x, inTool.x, 1e-4);
  EXPECT_NEAR(inGame.y, inTool.y, 1e-4);
}

TEST_F(ModelToolsTest, TheThemeSwitchesTheFamilyAndEditsOutliveTheSwitch) {
  assets.Write("OutfitSpecialEvents/bag.json", "broken");
  Files::Data().Write("OutfitSpecialEvent/bag.txt", "good");
  Load().layouts.SaveLayerData(Dress, "dress_1", 77, "gown");
  Load().layouts.SaveLayerData(Companion, "companion_4", 78, "dog");

  Load(Theme::SpecialEvents);
  Wear(Crown, "crown_9001");
  EXPECT_EQ(Model().GetItem(Crown)->sortingOrder, 0) << "it has no record here";
  The<LayeringToolsUI>().OnClickLayerPlus();
  The<CordinationToolsUI>().OnClickSaveItem();
  EXPECT_EQ(SaveAll().skipped, Names{"bag.txt"});
  EXPECT_EQ(Files::Data().Read("OutfitSpecialEvent/bag.txt"), "good");
  EXPECT_EQ(Files::Data().Read("OutfitSpecialEvent/crown.txt"), "{\n  \"outfitLayerDatas\":[\n    \n  ]\n}");
  EXPECT_EQ(ToJson(Written("OutfitSpecialEvent", Dress)), ToJson(BuiltIn(Dress)));
  EXPECT_EQ(Written("OutfitSpecialEvent", Companion).GetOutfitInfo("companion_4")->layer, 78);

  EXPECT_FALSE(ToolsManager::Instance->LoadCanvasItems(Theme::RedCarpet, brd_c));
  EXPECT_EQ(ToolsManager::Instance->layouts.m_currentTheme, Theme::SpecialEvents);

  Load();
  SaveAll();
  Set("disk.free", "0");
  ToolsManager::Instance->layouts.SaveLayerData(Dress, "dress_1", 5, "lost");
  EXPECT_EQ(SaveAll().failed.front(), "dress.txt");
  EXPECT_EQ(Written("Outfit", Dress).GetOutfitInfo("dress_1")->layer, 77);
}

TEST_F(ModelToolsTest, UnderwearShowsUnlessSomethingWornReplacesIt) {
  Load();
  const auto shown = [] {
    return std::string(Model().m_undergarmentTopSprite->running() ? "top" : "") +
           (Model().m_undergarmentBottomSprite->running() ? "bottom" : "");
  };
  const std::pair<Category, const char*> cases[] = {
      {Shoes, "topbottom"}, {Hair, "topbottom"}, {Dress, ""},     {Beach, ""},
      {Silhouette, ""},     {Top, "bottom"},     {Bottom, "top"}, {InnerwearTop, "bottom"}};
  for (const auto& [category, left] : cases) {
    Wear(category, BuiltIn(category).outfitLayerDatas.front().id);
    EXPECT_EQ(shown(), left) << NameOf(category);
    Model().RemoveItem(category);
    EXPECT_EQ(shown(), "topbottom") << NameOf(category);
  }
  Wear(Dress, "dress_1");
  Wear(Top, "top_1");
  Model().RemoveItem(Top);
  EXPECT_EQ(shown(), "");
}

TEST_F(ModelToolsTest, AMaskCutsClothesPutOnBeforeAndAfterItUntilItsItemGoes) {
  Load();
  const auto isCut = [](Category category) {
    return Model().GetItem(category)->maskInteraction != MaskInteraction::None;
  };
  Wear(Top, "top_1");
  Wear(Accessory, "accessory_418");
  Wear(Bottom, "bottom_1");
  EXPECT_TRUE(isCut(Top) && isCut(Bottom));
  Wear(Accessory, "accessory_316");
  EXPECT_FALSE(isCut(Top) || isCut(Bottom));
  EXPECT_EQ(Model().m_layerItem->sprite->name, "accessory_316_back");
  EXPECT_LT(Model().m_layerItem->sortingOrder, Model().m_bodySprite->sortingOrder);
  Model().RemoveItem(Accessory);
  EXPECT_FALSE(Model().m_layerItem->sprite);
}

TEST_F(ModelToolsTest, TheViewZoomsWithAltAndPansOnlyWhileTheButtonIsDown) {
  Load();
  World::Root().FindBelow("m_selectionPanel")->SetActive(false);
  Canvases::LayOut();
  auto& controller = The<CameraController>();
  controller.SetTarget(&Model().node());
  const Vec3 start = controller.node().position();
  const auto frame = [] { Input::BeginFrame(), RunFrames(1); };
  const auto way = [&] { return controller.node().position() - start; };

  Input::FingerMove(0, {500, 1000});
  Input::Wheel(20), frame();
  EXPECT_EQ(way().z, 0);
  Input::KeyDown("Left Alt"), Input::Wheel(20), frame();
  EXPECT_NEAR(controller.node().position().z, -2, 0.05);
  Input::Wheel(-20), frame();
  EXPECT_NEAR(controller.node().position().z, -15, 0.1);
  controller.ResetView();
  EXPECT_NEAR(way().z, 0, 1e-4);

  Input::FingerDown(0, {500, 1000}), frame();
  Input::FingerMove(0, {600, 1000}), frame();
  EXPECT_NEAR(way().x, -1, 1e-4);
  Input::FingerMove(0, {650, 100}), frame();
  EXPECT_NEAR(way().x, -1, 1e-4) << "a panel lies there";
  Input::FingerMove(0, {700, 1000}), frame();
  EXPECT_NEAR(way().x, -2, 1e-4);
  Input::FingerUp(0, {600, 1900}), frame();
  Input::FingerMove(0, {200, 900}), frame();
  EXPECT_NEAR(way().x, -2, 1e-4);
  EXPECT_NEAR(way().y, 0, 1e-4);
}

}  // namespace
