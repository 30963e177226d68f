#pragma once

#include <map>
#include <optional>

#include "content/AssetBundle.h"
#include "content/AssetBundleLevelInfo.h"
#include "levels/CustomerRequestConfig.h"
#include "levels/LevelTables.h"
#include "wardrobe/InventoryConfig.h"
#include "wardrobe/ItemPriceConfig.h"
#include "wardrobe/OutfitDatas.h"

struct HairColorConfiguration;

// The mode that a level of an event or a challenge is played as.
enum class Level_Type { Single_player, Multiplayer, SuperStyleStudio };
GameMode GetGameModeByLevelType(Level_Type type);

// The only items of a category that a level offers.
struct OutfitFilter {
  MyGame::Category category = MyGame::Category::Dress;
  std::vector<std::string> outfitsRequired;

  bool containsOutfit(std::string_view label) const;
};

struct SpecialEventLevel {
  int id = 0;
  std::string eventHeaderBg;
  float CoinsMultipler = 15;
  Level_Type level_Type = Level_Type::Single_player;
  // Counted from 1: the level of that mode which it reuses.
  int actualLevel = 0;
  FIELDS(id, eventHeaderBg, CoinsMultipler, level_Type, actualLevel)
  std::vector<OutfitFilter> outfitsRequired;

  int getActualLevel() const { return actualLevel - 1; }
  // Null: it has none.
  const OutfitFilter* getOutfitFilterForCateogory(MyGame::Category category) const;
};

// The levels of one event or challenge, as its levels archive describes them. They go by their indexes.
class SpecialEventLevelsData {
 public:
  using Names = std::vector<std::string>;
  // From `x` to `y`, both included.
  struct Range {
    int x = 1, y = 1;
    FIELDS(x, y)
    int Any() const;
  };
  // How an archive is to be read.
  struct Form {
    std::string object;
    bool hasNewLevels = false;
    // An event's has multipliers, and its layout files must name their category. A challenge's has its
    // catalogue and its filters under keys of their own.
    bool isOfAnEvent = true;
  };

  std::vector<SpecialEventLevel> levels;
  // The names of files in the archive; empty: it has none.
  std::string levlsInfo, coinMultiplier, specialEventLevelOrderFile, hotAndPerfect,
      specialEventAssetBundleLevelInfoDataFile, hairPurchaseData, hairColorConfiguration;
  Names outfitDataLayerFiles;
  // An event's own levels, and a challenge's, which may have none.
  EventsContestScriptableObject m_specialEventsContest, challengeLevels;
  CustomerRequestConfigSpecialEvents customerRequests;
  LockedItemCurrecyData m_lockedItemCurrecyData;
  std::vector<InventoryConfig> m_inventoryConfigAll;
  Range skintoneRange, innerwearRange;
  // The picture of the info panel.
  std::string eventDesInfoBg;
  FIELDS(levels, levlsInfo, coinMultiplier, specialEventLevelOrderFile, hotAndPerfect,
         specialEventAssetBundleLevelInfoDataFile, hairPurchaseData, hairColorConfiguration,
         outfitDataLayerFiles, m_specialEventsContest, challengeLevels, customerRequests,
         m_lockedItemCurrecyData, m_inventoryConfigAll, skintoneRange, innerwearRange, eventDesInfoBg)

  // On any thread. Throws when the archive isn't what it must be.
  static std::shared_ptr<SpecialEventLevelsData> loadData(const AssetBundlePointer& archive,
                                                          const Form& form);
  // Lets its rows share the progress of the game's own rows of the same ids.
  void JoinInventories();

  int gettMaxLevels() const { return static_cast<int>(levels.size()); }
  // Beyond them, the nearest.
  const SpecialEventLevel& Level(int index) const;
  // The levels' order, and their own catalogue.
  LevelTables& Tables() { return tables_; }

  Request<SpritePointer> getEventHeader(int levelId) const;
  Request<SpritePointer> InfoPicture() const { return archive_->LoadSprite(eventDesInfoBg); }

  // ---- What new levels bring along. Null or empty: nothing, and the game's own holds
  // By its number, counted from 1.
  const AssetBundleLevelInfo::AssetBundleLevelInfoData* getAssetBundleInfo(int level) const;
  // "Hot"; any other tag is for the perfect ones.
  const Names& GetTaggedItems(int index, std::string_view tag) const;
  const OutfitDatas* getOutfitData(MyGame::Category category) const;
  std::vector<Table>* GetSourceTable(MyGame::Category category);
  const LockedItemCategory* GetItemCost(MyGame::Category category, std::string_view itemName) const;
  Names GetHairPurchaseData(int itemID, std::string_view tag) const;
  const HairColorConfiguration* HairColors();

 private:
  Json ObjectIn(const std::string& file) const;
  void loadNewLevels(const Form& form);
  void loadOutfitData(const std::string& file, const Form& form);
  void parseLevelsInfoFile(const Form& form);
  void parseMultiplerFile();

  AssetBundlePointer archive_;
  LevelTables tables_;
  std::map<MyGame::Category, OutfitDatas> outfits_;
  // Without relevant items of its own, an archive's perfect ones count as these too.
  std::vector<Names> hotItems_, perfectItems_, relevantItems_;
  AssetBundleLevelInfo::Levels archivesOfLevels_;
  std::map<std::string, Names, std::less<>> hairPrices_;
  std::shared_ptr<HairColorConfiguration> hairColors_;
};
