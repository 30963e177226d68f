#include <filesystem>
#include <map>

#include "../state/StateTest.h"
#include "content/AssetBundle.h"
#include "content/AssetPackList.h"
#include "core/GameDatas.h"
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

  AssetBundle* Open(const std::string& name) {
    AssetBundlePointer& bundle = open_[name];
    if (!bundle) {
      const auto opened = AssetBundle::Open(name, ART "/content/vel_dq/15_3/android/live/" + name);
      EXPECT_TRUE(opened) << opened.error();
      if (opened) bundle = *opened;
    }
    return bundle.get();
  }

 private:
  std::map<std::string, AssetBundlePointer> open_;
};

TEST_F(Archives, HoldAllThatTheItemsNeedToBeWornAndChosen) {
  for (int number = 0; number <= static_cast<int>(MyGame::Category::Blush); ++number) {
    const auto category = static_cast<MyGame::Category>(number);
    for (const OutfitInfo& item : GameDataManager::GetOutfitData(category).outfitLayerDatas) {
      const AssetBundle* archive = Open(item.assetBundleName);
      ASSERT_TRUE(archive);
      std::vector<std::string> names{item.id, std::string(item.id).insert(item.id.find('_'), "_thumb")};
      if (!item.backItemImage.empty()) names.push_back(item.backItemImage);
      if (!item.maskCoordinationFrom.empty()) names.push_back(item.id + "_mask");
      for (const std::string& name : names) EXPECT_TRUE(archive->Contains(name)) << name;
    }
  }
}

TEST_F(Archives, TheAppIsNeitherTooLargeNorUselessOffline) {
  constexpr size_t megabyte = 1 << 20, most = 45 * megabyte;
  size_t size = 0;
  for (const std::string& name : AssetPackList().list_to_stream)
    size += std::filesystem::file_size(ART "/packed/" + name);
  EXPECT_LT(size, most);
  for (const char* name : {"redcarpet_exotic_a_dress_a", "redcarpet_default_bg"})
    EXPECT_TRUE(std::filesystem::exists(std::string(ART "/packed/") + name)) << name;
}

}  // namespace
