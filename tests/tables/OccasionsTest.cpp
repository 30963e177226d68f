#include <algorithm>
#include <cmath>
#include <map>
#include <set>

#include "Tables.h"
#include "base/Find.h"
#include "base/Format.h"
#include "base/Json.h"
#include "base/Text.h"
#include "challenge/SpecialChallengeSet.h"
#include "core/data/GameVariables.h"
#include "events/SpecialEventLevelsData.h"
#include "events/SpecialEventSet.h"
#include "events/packs/PackCatalogue.h"
#include "home/RecommendationManager.h"
#include "platform/Archive.h"
#include "results/Scoring.h"
#include "store/IAPProducts.h"
#include "ui/TextLocalization.h"
#include "wardrobe/ItemId.h"

namespace {

using MyGame::Category;
using Names = std::vector<std::string>;
using Ids = std::set<std::string>;

bool IsPriced(const Table* row) {
  const LockedItemCategory* price =
      Zelq::GameManager::m_itemPriceConfig.GetItemCost(row->GetCategory, row->m_label);
  return price && price->currencyValue > 0;
}
// Also what asks for tickets where it is relevant.
bool IsLocked(const Table* row) {
  return Zelq::GameManager::m_itemPriceConfig.GetItemCost(row->GetCategory, row->m_label) != nullptr;
}
// A showpiece is worth more than the whole pack.
bool IsShowpiece(const Table* row) {
  const LockedItemCategory* price =
      Zelq::GameManager::m_itemPriceConfig.GetItemCost(row->GetCategory, row->m_label);
  return price && price->currencyValue >= (price->IsCoin() ? 10000 : 30);
}

std::string OnServer(const std::string& address) {
  return ART "/content/" + address.substr(address.find(".example/") + 9);
}

// A level of an event or a challenge, with what its tray offers.
struct Level {
  const EventData *row, *base;
  Names archives, hot, perfect, relevant;
  std::map<Category, std::vector<const Table*>> trays;
  bool hasOpponent;
};

struct Occasion {
  GameMode mode;
  int set;
  std::shared_ptr<SetEntry> entry;
  AssetBundlePointer meta, archive;
  std::string texts;
  std::shared_ptr<SpecialEventLevelsData> data;
  std::vector<Level> levels;

  const EntryConfig& config() const { return entry->Config(); }
  bool IsEvent() const { return mode == GameMode::SpecialEvents; }
  bool IsNew() const { return config().Kind() < 2; }
};

// Events and challenges as the atelier has packed them.
class Occasions : public Tables {
 protected:
  Occasions() {
    for (const int set : {1, 2}) {
      Read(GameMode::SpecialEvents, "SpecialEvent", set);
      Read(GameMode::SpecialChallenge, "SpecialChallenge", set);
    }
  }
  std::vector<Occasion> all;

 private:
  void Read(GameMode mode, const std::string& twin, int set) {
    const Json config = Json::Parse(Resources::Text(twin + "ConfigSet.json").value());
    const std::string name = ToLower(twin) + "set" + ToText(set);
    const std::string path = set == 1 ? ART "/packed/" + config["metaBundleName"].Text()
                                      : OnServer(config["bundleUrl"].Text()) + name;
    const auto files = *Archive::OpenFile(path);
    const std::string json = *files->Read(twin + "Set.json");
    const EntrySet entries =
        mode == GameMode::SpecialEvents
            ? EntrySet::Read(json, &SpecialEventSet::specialEvents)
            : EntrySet::Read(json, &Zelq::SpecialChallenge::SpecialChallengeSet::specialChallengeMetas);
    for (const auto& entry : entries.entries) {
      Occasion& each = all.emplace_back(Occasion{.mode = mode, .set = set, .entry = entry});
      each.meta = *AssetBundle::Open(name, path);
      each.texts = *files->Read(entry->localisationFile);
      each.archive =
          *AssetBundle::Open(each.config().levelsBundleName, OnServer(each.config().LevelsAddress()));
      const std::string object =
          each.IsEvent() ? "SpecialEventLevelData" : Format("Leveldata{0:00}", each.config().eventId);
      each.data = SpecialEventLevelsData::loadData(each.archive, {object, each.IsNew(), each.IsEvent()});
      for (int i = 0; i < each.data->gettMaxLevels(); ++i) each.levels.push_back(LevelOf(each, i));
    }
  }

  static Level LevelOf(const Occasion& occasion, int index) {
    const SpecialEventLevelsData& data = *occasion.data;
    const SpecialEventLevel& own = data.Level(index);
    const GameMode mode = GetGameModeByLevelType(own.level_Type);
    const EventsContestScriptableObject& base = GameDataManager::EventsContest(mode);
    const EventsContestScriptableObject& catalogue =
        occasion.IsNew() ? *occasion.data->Tables().catalogue : base;
    const int id = occasion.IsNew() ? index : own.getActualLevel();
    const EventData& row = catalogue.m_eventDataList.at(id);
    Level level{&row,
                &base.m_eventDataList.at(own.getActualLevel()),
                (occasion.IsNew() ? data.getAssetBundleInfo(id + 1)
                                  : AssetBundleLevelInfo::GetLevelInfoData(id + 1, mode))
                    ->assetBundleList,
                occasion.IsNew() ? data.GetTaggedItems(index, "Hot") : row.hotItems,
                occasion.IsNew() ? data.GetTaggedItems(index, "Perfect") : row.perfectItems,
                occasion.IsNew() ? data.GetTaggedItems(index, "Relevant") : row.relevantItems,
                {},
                mode == GameMode::Multiplayer};
    for (const Category category : catalogue.Category(id)) {
      if (category == Category::Skintone) continue;
      const OutfitFilter* filter = own.getOutfitFilterForCateogory(category);
      auto& tray = level.trays[category];
      for (const Table& item : ZelqPlayerState::GetInventoryConfig(category)->tables) {
        const std::string& archive = GameDataManager::GetOutfitInfo(category, item.m_label)->assetBundleName;
        if (Holds(level.archives, archive) && (!filter || filter->containsOutfit(item.m_label)))
          tray.push_back(&item);
      }
    }
    return level;
  }
};

TEST_F(Occasions, HaveAllTheirPicturesAndWords) {
  ASSERT_GE(all.size(), 16u);
  size_t untranslated = 0;
  TextLocalization::ForceInit();
  TextLocalization::SelectLanguage("Russian");
  for (const Occasion& each : all) {
    SCOPED_TRACE(each.config().levelsBundleName);
    const EntryFace face = each.entry->Face();
    Names pictures{face.selection, face.homeTile, face.listHeader, face.next, face.model};
    if (each.IsEvent()) pictures.insert(pictures.end(), {face.modelInPopup, face.bgInPopup});
    for (const std::string& name : pictures) EXPECT_TRUE(each.meta->Contains(name)) << name;
    EXPECT_TRUE(each.archive->Contains(each.data->eventDesInfoBg));
    EXPECT_EQ(each.entry->numberOfLevels, each.data->gettMaxLevels());
    EXPECT_EQ(each.config().milestoneRewards.size(), 3u);
    EXPECT_EQ(each.config().MegaRewardIndex(), 2);

    const int id = each.config().eventId;
    ASSERT_TRUE(TextLocalization::Load(each.texts, id));
    const std::string title = Format("{0}_special{1}", id, each.IsEvent() ? "events" : "challenges");
    untranslated += TextLocalization::Get(title) == TextLocalization::GetTextInEnglish(title);
    const std::string stem = each.IsEvent() ? "se_" : "mpc_";
    Names keys{title, Format("{0}_{1}description", id, stem)};
    for (int i = 0; i < each.data->gettMaxLevels(); ++i) {
      EXPECT_TRUE(each.archive->Contains(each.data->Level(i).eventHeaderBg));
      keys.insert(keys.end(),
                  {Format("{0}_{1}eventname_{2}", id, stem, i),
                   Format("{0}_{1}eventdescription_{2}", id, stem, i), Format("{0}eventname_{1}", stem, i)});
      if (!each.IsNew()) continue;
      const Names& wishes =
          each.data->customerRequests.customerRequestData_SE.GetCustomerRequest(i)->requests;
      keys.insert(keys.end(), wishes.begin(), wishes.end());
    }
    for (const std::string& key : keys) EXPECT_TRUE(TextLocalization::Exists(key)) << key;
  }
  EXPECT_LE(untranslated, 2u) << "the newest ones may be in English for a while";
}

TEST_F(Occasions, AreAllRecommended) {
  const auto collection = Resources::Data<Zelq::RecommendationCollection>("RecommendationCollection");
  std::set<std::pair<MODEOPTION, int>> recommended, running;
  for (const auto& page : collection->Recommendationset)
    for (const Zelq::RecommendationList& entry : page.RecommendationList)
      if (entry.IsOfASet()) recommended.emplace(entry.ModeOption, entry.Sequence);
  int events = 0, challenges = 0;
  for (const Occasion& each : all) {
    if (each.set > 1) continue;
    each.IsEvent() ? running.emplace(MODEOPTION::SpecialEvents, events++)
                   : running.emplace(MODEOPTION::SpecialChallenge, challenges++);
  }
  EXPECT_EQ(recommended, running);
}

// By her title the atelier finds what a customer says in other languages.
TEST_F(Occasions, NoTwoCustomersShareATitle) {
  std::map<std::string, std::string> stories;
  for (const ModeFacts& each : modes)
    for (const EventData& level : GameDataManager::EventsContest(each.mode).m_eventDataList)
      EXPECT_TRUE(stories.emplace(level.name, level.description).second) << level.name;
  TextLocalization::ForceInit();
  TextLocalization::SelectLanguage("English");
  for (const Occasion& each : all) {
    ASSERT_TRUE(TextLocalization::Load(each.texts, each.config().eventId));
    const auto text = [&](const char* part, int level) {
      return TextLocalization::Get(
          Format("{0}_{1}{2}_{3}", each.config().eventId, each.IsEvent() ? "se_" : "mpc_", part, level));
    };
    for (int i = 0; i < each.data->gettMaxLevels(); ++i) {
      const std::string title = text("eventname", i), story = text("eventdescription", i);
      EXPECT_EQ(stories.emplace(title, story).first->second, story) << title;
    }
  }
}

TEST_F(Occasions, HaveFullTraysThatHoldWhatTheLevelsName) {
  for (const Occasion& each : all) {
    for (const Level& level : each.levels) {
      SCOPED_TRACE(each.config().levelsBundleName + ": " + level.row->name);
      EXPECT_EQ(std::tie(level.row->type, level.row->model, level.row->levelType),
                std::tie(level.base->type, level.base->model, level.base->levelType));
      Ids offered;
      for (const auto& [category, tray] : level.trays) {
        const bool isMain =
            category <= Category::Shoes || category == Category::Beach || category == Category::Hair;
        EXPECT_GE(tray.size(), isMain ? 6u : 4u) << NameOf(category);
        EXPECT_GE(std::ranges::count_if(tray, CostsNothing), 3) << NameOf(category);
        for (const Table* item : tray) offered.insert(item->m_label);
      }
      ASSERT_FALSE(level.row->bestScoreType.empty());
      std::vector<Names> named{level.hot, level.perfect};
      for (const EventData::BestScore& look : level.row->bestScoreType) named.push_back(look.best);
      for (const Names& items : named) {
        EXPECT_FALSE(items.empty());
        for (const std::string& item : items) EXPECT_TRUE(offered.contains(item)) << item;
      }
    }
    if (!each.IsEvent()) {
      EXPECT_GE(std::ranges::count_if(each.levels, &Level::hasOpponent), 3);
    }
  }
}

TEST_F(Occasions, TheGrandPrizeIsWonByTasteAndNotByTheFirstThumbnails) {
  using Scoring = ZelqPlugin::Scoring;
  for (const Occasion& each : all) {
    Scoring scoring = Zelq::GameManager::GetScoring(each.mode);
    scoring.scoreData.freeItemScoreRange.max = scoring.scoreData.freeItemScoreRange.min;
    float stars = 0, starsOfTheCareless = 0;
    int number = 0;
    for (const Level& level : each.levels) {
      Scoring::Counts look, careless;
      for (const auto& [category, tray] : level.trays) {
        const auto isFreeAmong = [&tray = tray](const Names& names) {
          return std::ranges::any_of(
              tray, [&](const Table* row) { return !IsPriced(row) && Holds(names, row->m_label); });
        };
        using enum Scoring::ItemType;
        const Scoring::ItemType tagged = isFreeAmong(level.perfect) ? PERFECT
                                         : isFreeAmong(level.hot)   ? HOT
                                                                    : FREE;
        const auto isWrong = [&](const Table* row) { return !Holds(level.relevant, row->m_label); };
        const bool isMostlyWrong = 2 * std::ranges::count_if(tray, isWrong) > std::ssize(tray);
        careless.Add(tagged == FREE && !isMostlyWrong ? RELEVANTUNLOCKED
                                                      : tagged);  // what has a tag lies first
        look.Add(tagged == FREE && isFreeAmong(level.relevant) ? RELEVANTUNLOCKED : tagged);
      }
      stars += std::round(std::min(scoring.GetScore(++number, look), 10.0f));
      starsOfTheCareless += std::round(std::min(scoring.GetScore(number, careless), 10.0f));
    }
    EXPECT_GE(stars, each.config().StarsToWin()) << each.config().levelsBundleName;
    EXPECT_GE(stars, starsOfTheCareless + each.levels.size()) << each.config().levelsBundleName;
  }
}

bool IsOwn(const Table* row) { return ItemId::NumberOf(row->m_label) >= 9000; }

// Nobody buys a dress with two packs, and what is made for an occasion is worth having there.
TEST_F(Occasions, SellClothesThatNoOtherSells) {
  std::map<std::string, std::string> sellers;
  for (const Occasion& each : all) {
    const std::string& name = each.config().levelsBundleName;
    SCOPED_TRACE(name);
    Ids own, perfect;
    for (const Level& level : each.levels) {
      for (const auto& [category, tray] : level.trays) {
        for (const Table* row : tray) {
          if (!IsLocked(row)) continue;
          EXPECT_FALSE(IsShowpiece(row)) << row->m_label;
          const bool isClothing = category <= Category::Shoes || category == Category::Beach;
          if (isClothing || IsOwn(row)) {
            EXPECT_EQ(sellers.emplace(row->m_label, name).first->second, name) << row->m_label;
          }
          if (IsOwn(row)) own.insert(row->m_label);
          if (IsOwn(row) && Holds(level.perfect, row->m_label)) perfect.insert(row->m_label);
        }
      }
    }
    EXPECT_GE(own.size(), 3u);
    if (own.size() < 10) EXPECT_EQ(perfect, own);
  }
  for (const Category category : Categories::all)
    for (const Table& row : ZelqPlayerState::GetInventoryConfig(category)->tables)
      if (IsOwn(&row) && IsLocked(&row)) EXPECT_TRUE(sellers.contains(row.m_label)) << row.m_label;
}

Ids UnlockedBy(const PackCatalogue& catalogue, const std::string& sku) {
  const PackId id(sku);
  Ids items;
  const PackItems* table = catalogue.ItemsOf(id.name);
  for (const Category category : table ? table->GetCategoryList() : std::vector<Category>()) {
    const Names& names =
        *table->GetItemListPerCanvas(category, id.kind == PackId::Kind::AllItems, id.levelNo);
    items.insert(names.begin(), names.end());
  }
  return items;
}

TEST_F(Occasions, PacksUnlockWhatTheLevelsLock) {
  const auto store = Resources::Data<ZelqPlugin::IAP::IAPConfig>("IAPConfig_Android");
  for (const Occasion& each : all) {
    SCOPED_TRACE(each.config().levelsBundleName);
    PackCatalogue& catalogue = *PackCatalogue::Of(each.mode);
    const ItemPack* pack = catalogue.OnSaleWith(each.config().levelsBundleName);
    if (!pack && each.set > 1) continue;
    ASSERT_TRUE(pack);
    const auto piecesOf = [](const Ids& ids) {
      Ids names;
      for (const std::string& id : ids) names.insert(ZelqPlayerState::PieceName(id));
      return names;
    };
    const auto check = [&](const LevelIAPPack& sold, const Ids& locked) {
      EXPECT_FALSE(locked.empty()) << sold.sku;
      EXPECT_EQ(piecesOf(UnlockedBy(catalogue, sold.sku)), piecesOf(locked)) << sold.sku;
      EXPECT_EQ(PackCatalogue::Selling(sold.sku), &catalogue);
      const auto* product = store->GetIAPProduct(sold.sku);
      ASSERT_TRUE(product) << sold.sku;
      EXPECT_EQ(product->type, ZelqPlugin::IAP::Product::Type::NONCONSUMABLE);
      EXPECT_EQ(product->price, sold.price);
    };
    const bool onlyTagged = PackId(pack->sku).kind == PackId::Kind::HotAndPerfect;
    ASSERT_EQ(pack->levelIAPPacks.size(), pack->layoutId == 2 ? each.levels.size() : 0);
    Ids ofAll;
    for (size_t i = 0; i < each.levels.size(); ++i) {
      const Level& level = each.levels[i];
      Ids locked;
      for (const auto& [category, tray] : level.trays) {
        for (const Table* row : tray) {
          const bool isTagged = Holds(level.hot, row->m_label) || Holds(level.perfect, row->m_label);
          if (IsLocked(row) && !IsShowpiece(row) && (isTagged || !onlyTagged)) locked.insert(row->m_label);
        }
      }
      if (pack->layoutId == 2) check(pack->levelIAPPacks[i], locked);
      ofAll.merge(locked);
    }
    check(*pack, ofAll);
    EXPECT_EQ(pack->totalNoOfAssets, std::ssize(piecesOf(ofAll)));
    const auto kind =
        pack->layoutId == 2 ? ItemPack::PROMO_IAP_IMAGE_OPTION_2_KEY : ItemPack::PROMO_IAP_IMAGE_KEY;
    EXPECT_TRUE(std::filesystem::exists(OnServer(std::string(pack->Url(kind)))));
  }
}

}  // namespace
