#include <algorithm>
#include <filesystem>
#include <iterator>
#include <map>
#include <set>

#include "Tables.h"
#include "analytics/ZelqFireBaseEvents.h"
#include "base/Log.h"
#include "base/Text.h"
#include "content/AssetBundleLevelInfo.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/data/Categories.h"
#include "core/data/GameDataManager.h"
#include "core/data/GameVariables.h"
#include "engine/Resources.h"
#include "engine/World.h"
#include "engine/scenes/Blueprints.h"
#include "levels/BUDIconsSO.h"
#include "levels/CustomerRequestConfig.h"
#include "levels/EventInfo.h"
#include "levels/Mode.h"
#include "levels/NewThemeLevelsSO.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "store/DiscountBonusReward.h"
#include "ui/TextLocalization.h"
#include "ui/sound/SoundManager.h"
#include "wardrobe/ItemId.h"
#include "wardrobe/ItemPriceConfig.h"
#include "wardrobe/ModelDefaults.h"

namespace {

using MyGame::Category;
using MyGame::GameVariables;
using Names = std::vector<std::string>;

bool IsMain(Category category) {
  using enum Category;
  constexpr Category main[] = {Dress, Top, Bottom, Beach, Shoes, Hair};
  return std::ranges::find(main, category) != std::end(main);
}

TEST_F(Tables, EveryLevelHasEnoughToChooseFrom) {
  for (const ModeFacts& each : modes) {
    for (const EventData& level : GameDataManager::EventsContest(each.mode).m_eventDataList) {
      const EventsContestScriptableObject& contest = Open(each.mode, level.id);
      const auto* archives = AssetBundleLevelInfo::GetLevelInfoData(level.id + 1, each.mode);
      ASSERT_TRUE(archives) << level.name;
      std::set<Category> clothes;
      for (const Category category : contest.Category(level.id)) {
        const std::vector<Table*> offered = Tray(category);
        EXPECT_GE(std::ranges::count_if(offered, CostsNothing), 3) << level.name;
        EXPECT_GE(offered.size(), IsMain(category) ? 10u : 6u)
            << level.name << ": " << GameVariables::GetCategoryName(category);
        if (category <= Category::Bottom || category == Category::Beach) clothes.insert(category);
      }
      // Make-up levels show only the face.
      if (level.isMakeUpLevel) {
        EXPECT_TRUE(clothes.empty()) << level.name;
        continue;
      }
      using Clothes = std::set<Category>;
      EXPECT_TRUE(clothes == Clothes{Category::Dress} || clothes == Clothes{Category::Beach} ||
                  clothes == (Clothes{Category::Top, Category::Bottom}))
          << level.name << " offers what can't be worn together";
    }
  }
}

TEST_F(Tables, WhateverIsPutOnCanBeTakenOff) {
  using enum Category;
  for (const Category each : {Dress, Top, Bottom, Beach, Wheelchair, Shoes, Bag, Prop, Crown, Accessory,
                              Jewellery, Hair, Eyes, Lips, Face, Addons, Blush})
    EXPECT_TRUE(Zelq::GameManager::CanShowClearButton(each)) << NameOf(each);
}

TEST_F(Tables, EveryGarmentIsOfferedSomewhere) {
  std::set<std::string> opened;
  for (const ModeFacts& each : modes)
    for (int id = 1; id <= each.Levels(); ++id) {
      const Names& archives = AssetBundleLevelInfo::GetLevelInfoData(id, each.mode)->assetBundleList;
      opened.insert(archives.begin(), archives.end());
    }
  constexpr int firstExclusive = 9000;  // events have these
  for (const Category category : {Category::Dress, Category::Top, Category::Bottom, Category::Beach})
    for (const Table& row : ZelqPlayerState::GetSourceTable(category, true)) {
      const OutfitInfo* outfit = GameDataManager::GetOutfitInfo(category, row.m_label);
      if (outfit && ItemId::NumberOf(row.m_label) < firstExclusive)
        EXPECT_TRUE(opened.contains(outfit->assetBundleName)) << row.m_label;
    }
}

TEST_F(Tables, NoVideoLeavesAPriceAsItWas) {
  using Zelq::DiscountBonusReward::Handler;
  Handler::Init();
  for (const LockedItemCurrency& shelf :
       Zelq::GameManager::m_itemPriceConfig.ItemCurrecyData().lockedItemCurrencyList) {
    for (const LockedItemCategory& item : shelf.lockedItemCategoryList) {
      const auto steps =
          Handler::GetDiscountInfo(GameMode::SinglePlayer)->InitData(item.currencyValue, item.currencyType);
      for (int i = 0; i < steps.count(); ++i)
        EXPECT_LT(steps.GetDiscountPrice(i), steps.GetStrikeOutPrice(i)) << item.itemName;
    }
  }
}

TEST_F(Tables, LevelsNameItemsThatTheirTraysOffer) {
  for (const ModeFacts& each : modes) {
    for (const EventData& level : GameDataManager::EventsContest(each.mode).m_eventDataList) {
      Open(each.mode, level.id);
      const Names& archives =
          AssetBundleLevelInfo::GetLevelInfoData(level.id + 1, each.mode)->assetBundleList;
      std::set<std::string> tagged;
      // What is relevant may also come from her closet.
      const auto check = [&](const std::string& id, bool isOffered = true) {
        const Category category = GameVariables::GetCategoryFromItemName(id);
        const OutfitInfo* outfit = GameDataManager::GetOutfitInfo(category, id);
        ASSERT_TRUE(outfit) << level.name << ": " << id;
        EXPECT_TRUE(ZelqPlayerState::GetTable(category, id)) << level.name << ": " << id;
        if (isOffered)
          EXPECT_TRUE(std::ranges::count(archives, outfit->assetBundleName)) << level.name << ": " << id;
      };
      for (const Names* items : {&level.perfectItems, &level.hotItems, &level.relevantItems}) {
        EXPECT_FALSE(items->empty()) << level.name;
        for (const std::string& id : *items) {
          check(id, items != &level.relevantItems);
          EXPECT_TRUE(tagged.insert(id).second) << level.name << " names " << id << " twice";
        }
      }
      EXPECT_GE(level.bestScoreType.size(), 3u) << level.name;
      for (const EventData::BestScore& look : level.bestScoreType)
        for (const std::string& id : look.best) check(id);
    }
  }
}

TEST_F(Tables, EveryLevelFindsWhatItBeginsWith) {
  const auto backgrounds = Resources::Data<DefaultBGConfig>("DefaultBGConfig");
  for (const ModeFacts& each : modes) {
    Mode& mode = Mode::Of(each.mode);
    for (int position = 0; position < each.Levels(); ++position) {
      mode.Select(position);
      const int id = mode.SelectedLevel();
      const EventsContestScriptableObject& contest = mode.Catalogue();
      SCOPED_TRACE(contest.EventName(id));
      const Names& archives = AssetBundleLevelInfo::GetLevelInfoData(id + 1, each.mode)->assetBundleList;
      EXPECT_EQ(NameOf(contest.SubCategory(id)), contest.EventType(id));
      EXPECT_EQ(NameOf(contest.CharacterPose(id)), contest.ModelId(id));
      const auto* background = backgrounds->GetBGData(GameVariables::GetDefaultBG(each.mode, id));
      ASSERT_TRUE(background);
      EXPECT_TRUE(std::ranges::count(archives, background->bundleName));

      const auto check = [&](Category category, int number, const std::string& figure) {
        const std::string item = EventInfo::GetMultipleItemData(category, number);
        const OutfitInfo* outfit = GameDataManager::GetOutfitInfo(category, item);
        ASSERT_TRUE(outfit) << item;
        EXPECT_TRUE(outfit->GetCoordinates(figure)) << item;
        EXPECT_TRUE(std::ranges::count(archives, outfit->assetBundleName)) << item;
      };
      const std::string &model = contest.ModelId(id), &companion = contest.GetCompanionName(id);
      check(Category::Skintone, ZelqGameConstants::CurrentSkintone, model);
      check(Category::InnerwearTop, ZelqGameConstants::CurrentInnerWear, model);
      check(Category::InnerwearBottom, ZelqGameConstants::CurrentInnerWear, model);
      Names figures{"Player/" + model, "Opponent/" + model};
      if (companion != "None") {
        check(Category::Companion, ZelqGameConstants::DefaultCompanionID, companion);
        figures.push_back("Companion/" + companion);
      }
      for (const std::string& figure : figures)
        EXPECT_NE(Resources::TemplateFile("All_Character/Prefab/" + figure), "") << figure;
    }
  }
}

// Archives are found by the names of themes and categories in theirs.
TEST_F(Tables, NoThemeIsMistakenForAnother) {
  std::set<std::string> themes;
  for (const ModeFacts& each : modes)
    for (const EventData& level : GameDataManager::EventsContest(each.mode).m_eventDataList)
      themes.insert(ToLower(level.type));
  for (const std::string& theme : themes) {
    for (const std::string& other : themes) EXPECT_TRUE(theme == other || !Contains(theme, other)) << theme;
    for (const Category each : Categories::all) {
      const auto category = ToLower(GameVariables::GetCategoryName(each));
      EXPECT_FALSE(Contains(theme, category)) << theme;
    }
  }
}

TEST_F(Tables, ThereAreEnoughWeddingsForTheirAchievement) {
  int weddings = 0;
  for (const ModeFacts& each : modes)
    for (const EventData& level : GameDataManager::EventsContest(each.mode).m_eventDataList)
      weddings += level.occasion == "PreWedding";
  EXPECT_GE(weddings, 10);
}

TEST_F(Tables, OrdersHoldEveryLevelOnce) {
  for (const ModeFacts& each : modes) {
    std::set<int> ids;
    for (int i = 0; i < each.Levels(); ++i) ids.insert(GameDataManager::GetLevelOrder(each.mode, i));
    EXPECT_EQ(ids.size(), static_cast<size_t>(each.Levels()));
    EXPECT_EQ(GameDataManager::GetLevelOrderList(each.mode).size(), ids.size());
    EXPECT_EQ(GameDataManager::EventsContest(each.mode).TotalLevel(), each.Levels());
    EXPECT_GT(GameDataManager::GetCoinMultiplierForLevel(each.Levels() - 1, each.mode),
              GameDataManager::GetCoinMultiplierForLevel(0, each.mode));
  }
}

TEST_F(Tables, ItemsGoByOneNameEverywhere) {
  for (const Category category : Categories::all) {
    InventoryConfig* inventory = ZelqPlayerState::GetInventoryConfig(category);
    ASSERT_TRUE(inventory) << GameVariables::GetCategoryName(category);
    EXPECT_EQ(inventory->category, category);
    for (const Table& row : inventory->tables) {
      EXPECT_EQ(row.m_label, row.m_scoreMap);
      EXPECT_EQ(row.m_label, std::string(ItemId::WordOf(row.m_label)) + "_" + std::to_string(row.index));
      EXPECT_EQ(row.GetCategory, category) << row.m_label;
      EXPECT_EQ(GameVariables::GetCategoryFromItemName(row.m_label), category) << row.m_label;
      const OutfitInfo* outfit = GameDataManager::GetOutfitInfo(category, row.m_label);
      ASSERT_TRUE(outfit) << row.m_label;
      EXPECT_TRUE(row.m_character == "none" || outfit->GetCoordinates(row.m_character)) << row.m_label;
      EXPECT_TRUE(!row.IsRecycledItem() || inventory->GetTable(row.m_recycledFrom)) << row.m_label;
      EXPECT_TRUE(!row.HasTwins() || inventory->GetTable(row.m_sameAs)) << row.m_label;
      if (const LockedItemCategory* price = PriceOf(&row))
        EXPECT_EQ(price->currencyValue == 0, price->currencyType == MyGame::CurrencyType::None)
            << row.m_label;
    }
  }
}

bool HasText(const std::string& key) {
  return TextLocalization::Exists(key) && !TextLocalization::Get(key).empty();
}

// The names by which the game asks for the files below a folder of the assets.
std::multiset<std::string> NamesIn(const std::string& folder) {
  std::multiset<std::string> names;
  const std::filesystem::path top = ASSETS "/" + folder;
  for (const auto& file : std::filesystem::recursive_directory_iterator(top)) {
    const std::string name = file.path().lexically_relative(top).replace_extension().string();
    if (file.is_regular_file()) names.insert(name.substr(name.find('/') + 1));
  }
  return names;
}

void ExpectSound(const Blueprint& blueprint) {
  Mistakes mistakes;
  blueprint.CheckValues(mistakes);
  for (const Blueprint::Element& element : blueprint.elements) {
    for (const Blueprint::Part& part : element.parts) {
      for (const Blueprint::Setting& each : part.settings) {
        if (each.kind != Blueprint::Setting::Kind::TextKey || each.text.empty()) continue;
        EXPECT_TRUE(HasText(each.text)) << each.place.file << " names the text " << each.text;
      }
    }
  }
}

TEST_F(Tables, EverySceneAndTemplateIsSoundAndHasItsWords) {
  TextLocalization::SelectLanguage("English");
  SetLogFilter(LogKind::Warning);
  SetLogListener([](LogKind, std::string_view mistake) { ADD_FAILURE() << mistake; });
  std::map<std::string, std::shared_ptr<const Blueprint>> files;
  for (const std::string& name : NamesIn("scenes"))
    files[Resources::File("scenes/" + name, {".xml"})] = Blueprints::OfScene(name);
  for (const std::string& name : NamesIn("templates")) {
    const bool isNew = files.emplace(Resources::TemplateFile(name), Blueprints::OfTemplate(name)).second;
    EXPECT_TRUE(isNew) << "two templates are called " << name;
  }

  // A template that another file uses is judged there, with its blanks filled in.
  std::multiset<std::string> uses;
  for (const auto& [file, blueprint] : files) {
    ASSERT_TRUE(blueprint) << file;
    for (const std::string& each : blueprint->files) {
      if (each != file) uses.insert(each);
    }
  }
  for (const auto& [file, blueprint] : files) {
    if (!uses.contains(file)) ExpectSound(*blueprint);
  }
  SetLogListener({});
}

TEST_F(Tables, EveryPieceOfMusicIsPlayed) {
  Names pieces = {"camera"};  // the one sound that lies among them
  const Names& played = Resources::Instantiate("SoundManager", World::Root()).Get<SoundManager>()->musicTrack;
  std::ranges::copy(played, std::back_inserter(pieces));
  for (const auto& file : std::filesystem::directory_iterator(ART "/GameMusic"))
    EXPECT_TRUE(std::ranges::count(pieces, file.path().stem().string())) << file.path().stem();
}

TEST_F(Tables, EveryLevelHasItsWords) {
  TextLocalization::ForceInit();
  TextLocalization::SelectLanguage("Russian");
  const auto wishes = Resources::Data<CustomerRequestConfig>("CustomerRequestConfigSO");
  ASSERT_TRUE(wishes);
  int levels = 0, untranslated = 0;
  for (const ModeFacts& each : modes) {
    for (const EventData& level : GameDataManager::EventsContest(each.mode).m_eventDataList) {
      const std::string id = std::to_string(level.id);
      const std::string story = std::string(each.textPrefix) + "eventdescription_" + id;
      EXPECT_TRUE(HasText(std::string(each.textPrefix) + "eventname_" + id)) << level.name;
      EXPECT_EQ(TextLocalization::GetTextInEnglish(story), level.description);
      ++levels;
      untranslated += TextLocalization::Get(story) == level.description;
      EXPECT_TRUE(HasText(level.type)) << level.type;
      const Names requests = wishes->GetCustomerRequest(level.id, each.mode);
      EXPECT_FALSE(requests.empty());
      for (const std::string& request : requests)
        EXPECT_NE(TextLocalization::Get(request), TextLocalization::GetTextInEnglish(request)) << request;
    }
  }
  EXPECT_LT(untranslated, levels / 20) << "the newest customers may speak English for a while";
}

TEST_F(Tables, SelectingALevelPutsItInHand) {
  for (const ModeFacts& each : modes) {
    Mode& mode = Mode::Of(each.mode);
    mode.Select(7);
    EXPECT_EQ(&Mode::Played(), &mode);
    EXPECT_EQ(Zelq::GameManager::GetCurrentLevel(), 8);
    EXPECT_EQ(mode.PositionOf(ZelqPlayerState::SelectedEventID), 7);
    EXPECT_EQ(mode.SelectedLevel(), ZelqPlayerState::SelectedEventID);
  }
}

TEST_F(Tables, ReportsSpeakOfTheLevelThatWasLastOpenedInTheirMode) {
  GameMode& played = GameDatas::instance.GameMode;
  for (const ModeFacts& each : modes) {
    played = each.mode;
    Mode::Of(each.mode).opened.reset();  // as when the app starts
    EXPECT_EQ(ReportedLevel::InHand().name, "");
    EXPECT_EQ(ReportedLevel::InHand().number, 1);
    Mode::Of(each.mode).Select(7);
  }
  for (const ModeFacts& each : modes) {
    played = each.mode;
    const Mode& mode = Mode::Of(each.mode);
    const ReportedLevel level = ReportedLevel::InHand();
    EXPECT_EQ(level.number, 8);
    EXPECT_EQ(level.name, mode.Catalogue().EventName(mode.SelectedLevel()));
    EXPECT_EQ(level.theme, mode.Catalogue().EventType(mode.SelectedLevel()));
  }
}

TEST_F(Tables, ReportsNameTheLevelThatWasLastOpenedInAnyMode) {
  const Mode& studio = Mode::Of(GameMode::SuperstarStudio);
  Mode& diary = Mode::Of(GameMode::SinglePlayer);
  GameDatas& run = GameDatas::instance;
  run.eventName = run.ThemeTagName = "";  // as when the app starts
  EXPECT_EQ(ZelqFireBaseEvents::LastEventName(), "") << "of a newcomer";
  ZelqGameConstants::SetLastPlayedData(8, studio.id);
  EXPECT_EQ(ZelqFireBaseEvents::LastEventName(), studio.Catalogue().EventName(studio.LevelAt(7)));
  diary.Select(3);
  run.GameMode = GameMode::Multiplayer;
  EXPECT_EQ(ZelqFireBaseEvents::LastEventName(), diary.Catalogue().EventName(diary.LevelAt(3)));
  EXPECT_EQ(ZelqFireBaseEvents::LastEventType(), diary.Catalogue().EventType(diary.LevelAt(3)));
}

TEST_F(Tables, AModeWithoutLevelsHasNoneOfAnotherMode) {
  for (const GameMode mode : {GameMode::SpecialEvents, GameMode::SpecialChallenge}) {
    EXPECT_EQ(Mode::Of(mode).Catalogue().TotalLevel(), 0);
    EXPECT_TRUE(GameDataManager::GetLevelOrderList(mode).empty());
    EXPECT_EQ(AssetBundleLevelInfo::GetLevelInfoData(1, mode), nullptr);
  }
}

TEST_F(Tables, EveryModeHasItsIcon) {
  const auto icons = Resources::Data<BUDIconsSO>(BUDIconsSO::AssetPath);
  ASSERT_TRUE(icons);
  using Icons = BUDIconsSO;
  for (const auto mode : {&Icons::SinglePlayer, &Icons::Multiplayer, &Icons::SuperStarStudio,
                          &Icons::SpecialEvent, &Icons::VotingEvent, &Icons::MoreGames}) {
    const BUDIconsSO::Look& look = (*icons).*mode;
    for (const std::string& picture : {look.icon, look.newIcon, look.backPatch})
      EXPECT_NE(Resources::File(picture, {".png", ".webp"}), "") << picture;
  }
}

}  // namespace
