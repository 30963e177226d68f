/*
 * Checks the packed content against the tables that refer to it. Item archives have to hold each
 * picture that an item may ask for, header archives have to match the header tables one to one,
 * and the files packed with the app have to stay within a size limit. The archives are opened
 * through Open, which keeps them for the rest of the test.
 */
#include <filesystem>
#include <map>
#include <set>

#include "../state/StateTest.h"
#include "base/AppVersion.h"
#include "content/AssetBundle.h"
#include "content/AssetPackList.h"
#include "content/EventHeaders.h"
#include "content/MoveContent.h"
#include "core/GameDatas.h"
#include "core/data/Categories.h"
#include "core/data/GameDataManager.h"
#include "core/data/GameVariables.h"
#include "engine/Resources.h"

namespace {

// The archives that the atelier packed, opened as the game opens them.
class Archives : public StateTest {
 protected:
  Archives() {
    Resources::AddFolder(ASSETS);
    Resources::AddFolder(ART);
    GameDatas::instance.Init();
  }

  // Each archive is opened once and stays owned by open_, so the pointer is good until the test
  // ends. When opening fails, the error is reported, null is returned and the entry stays empty,
  // so the next call tries again. The key is the name without its folder.
  AssetBundle* Open(const std::string& name, const std::string& folder = "") {
    AssetBundlePointer& bundle = open_[name];
    if (!bundle) {
      const auto opened = AssetBundle::Open(name, ART "/content/" + ContentFolder() + "/" + folder + name);
      EXPECT_TRUE(opened) << opened.error();
      if (opened) bundle = *opened;
    }
    return bundle.get();
  }

 private:
  std::map<std::string, AssetBundlePointer> open_;
};

TEST_F(Archives, HoldAllThatTheItemsNeedToBeWornAndChosen) {
  for (const MyGame::Category category : Categories::all) {
    for (const OutfitInfo& item : GameDataManager::GetOutfitData(category).outfitLayerDatas) {
      const AssetBundle* archive = Open(item.assetBundleName);
      ASSERT_TRUE(archive);
      // The thumbnail's name has _thumb before the first underscore, so DRES_012 gives
      // DRES_thumb_012. An id without an underscore would make insert throw.
      std::vector<std::string> names{item.id, std::string(item.id).insert(item.id.find('_'), "_thumb")};
      if (!item.backItemImage.empty()) names.push_back(item.backItemImage);
      if (!item.maskCoordinationFrom.empty()) names.push_back(item.id + "_mask");
      for (const std::string& name : names) EXPECT_TRUE(archive->Contains(name)) << name;
    }
  }
}

TEST_F(Archives, EveryLevelHasAHeaderUnlikeThoseBeforeIt) {
  using EventHeaders::EventHeadersHandler;
  constexpr size_t packedLevels = 12, apart = 10;
  EventHeadersHandler::Init();
  // A set, since modes may share a header. It gathers the names without a local sprite, and the
  // list of bundles further down has to use up exactly these.
  std::set<std::string> onServer;
  for (const GameMode mode : {GameMode::SinglePlayer, GameMode::Multiplayer, GameMode::SuperstarStudio}) {
    for (const auto& row : EventHeadersHandler::GetEventHeadersConfig(mode)->eventHeaderInfos) {
      if (row.localEventHeaderSprite.empty())
        onServer.insert(row.name);
      else
        EXPECT_NE(Resources::File(row.localEventHeaderSprite, {".webp"}), "") << row.name;
    }
    // Started afresh for each mode, so only levels of the same mode are compared.
    std::map<std::string, size_t> lastSeen;
    for (size_t i = 0; i < GameDataManager::GetLevelOrderList(mode).size(); ++i) {
      const int level = GameDataManager::GetLevelOrder(mode, static_cast<int>(i));
      const std::string name = EventHeadersHandler::GetBundlename(level, mode, false);
      EXPECT_TRUE(i >= packedLevels || EventHeadersHandler::IsBundleAvailable(name, mode)) << i;
      // A header seen at position 3 may return at 14, but not at 13, as the distance has to be
      // more than 10. The lookup comes after contains, because operator[] would otherwise add the
      // name.
      EXPECT_TRUE(!lastSeen.contains(name) || i - lastSeen[name] > apart) << name;
      lastSeen[name] = i;
    }
  }
  EXPECT_GE(onServer.size(), 120u);

  const auto sums = Resources::Data<AssetBundleInfoJSON>("BundleInfoJSON/EH_BundleInfoJSON_Android");
  ASSERT_TRUE(sums);
  for (const auto& each : sums->assetBundleInfoList) {
    // Erasing gives 1 only for a name that is still there, so an unknown bundle fails here and so
    // does one listed twice.
    EXPECT_TRUE(each.Name.starts_with("event_header_") && onServer.erase(each.Name)) << each.Name;
    const AssetBundle* archive = Open(each.Name, "eventheaders/");
    EXPECT_TRUE(archive && archive->Contains(each.Name)) << each.Name;
  }
  // What is left would be a header in the tables without a bundle in the list.
  EXPECT_TRUE(onServer.empty());
}

TEST_F(Archives, TheAppIsNeitherTooLargeNorUselessOffline) {
  constexpr size_t megabyte = 1 << 20, most = 45 * megabyte;
  size_t size = 0;
  // A listed file that isn't there makes file_size throw, so it fails the test instead of counting
  // as 0.
  for (const std::string& name : AssetPackList().list_to_stream)
    size += std::filesystem::file_size(ART "/packed/" + name);
  EXPECT_LT(size, most);
  for (const char* name : {"redcarpet_exotic_a_dress_a", "redcarpet_default_bg"})
    EXPECT_TRUE(std::filesystem::exists(std::string(ART "/packed/") + name)) << name;
}

}  // namespace
