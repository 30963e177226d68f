#include "SmallGame.h"
#include "base/Text.h"
#include "platform/PackedText.h"
#include "platform/Preferences.h"
#include "results/Scoring.h"

namespace {

using Player = ZelqPlayerState;
using Game = ZelqGameConstants;
using MyGame::Category;
using MyGame::CurrencyType;

using ItemsTest = SmallGame;
using LooksTest = SmallGame;
using TrayTest = SmallGame;

TEST_F(ItemsTest, DivorevarAravovKeepsAListOfItsOwn) {
  Player::SetItemUnlockedByCoin("bag_4", GameMode::Voting);
  EXPECT_TRUE(Player::IsItemUnlocked("bag_4", GameMode::SuperstarStudio));
  EXPECT_FALSE(Player::IsItemUnlocked("bag_4", GameMode::SinglePlayer));
  EXPECT_TRUE(Player::GetAllItemUnlockedByCoin(GameMode::Voting).empty());
  for (int i = 0; i < 2; ++i) Player::SetItemUnlockedByCoin("bag_5", GameMode::Multiplayer);
  EXPECT_EQ(Player::GetAllItemUnlockedByCoin(GameMode::NONE).size(), 1u);
  EXPECT_EQ(Player::GetTotalValueSpent(CurrencyType::Coin), 3000);
  EXPECT_EQ(Player::GetTotalValueSpent(CurrencyType::Diamond), 0);
}

TEST_F(ItemsTest, AnUnlockedItemStaysThePlayers) {
  Player::UnlockItem("Bag", "bag_5", true);
  EXPECT_EQ(Game::TotalClosetValue, 2000);
  EXPECT_EQ(Game::OutfitUnlockCount, 1);
  OpenGame();
  EXPECT_TRUE(Bag(5).IsUnlocked());
  EXPECT_FALSE(Bag(4).IsUnlocked());
}

TEST_F(ItemsTest, WhatWasBoughtInTheStudioOutlivesARestore) {
  Player::SetItemUnlockedByCoin("bag_5", GameMode::SuperstarStudio);
  Player::UpdateLockedItems();
  EXPECT_TRUE(Bag(5).IsUnlocked());
}

TEST_F(ItemsTest, APackArrivesWholeThoughTheAppDoesNotKnowAllOfIt) {
  Player::UnlockItemPerCanvas(Category::Bag, {"bag_4", "bag_999", "bag_6"});
  OpenGame();
  EXPECT_TRUE(Bag(4).IsUnlocked() && Bag(6).IsUnlocked());
  EXPECT_TRUE(Player::IsItemUnlockedByCoin("bag_999", GameMode::SinglePlayer));
}

TEST_F(ItemsTest, VideosUnlockAnItem) {
  for (int i = 0; i < 3; ++i) {
    EXPECT_FALSE(Bag(4).IsUnlocked());
    Player::UpdateVideoCountInTable(Category::Bag, "bag_4", 3);
    Player::UpdateRelayVideoCountInTable(Category::Bag, "bag_5", 2, 50);
  }
  EXPECT_TRUE(Bag(4).IsUnlocked());
  EXPECT_FALSE(Bag(5).IsUnlocked()) << "something of its price is left";
  const TableProgression::ProgressionData* copy = Player::tableProgression->Find(Category::Bag, 4);
  ASSERT_TRUE(copy);
  EXPECT_EQ(copy->totalVideo, 3);
  EXPECT_TRUE(copy->isUnlocked);
}

TEST_F(ItemsTest, WhatSeveralThemesHaveIsBoughtOnce) {
  Player::UpdateVideoCountInTable(Category::Bag, "bag_13", 9);
  Player::UpdateVideoCountInTable(Category::Bag, "bag_14", 9);
  EXPECT_EQ(Bag(13).VideoCount(), 2);
  EXPECT_EQ(Player::tableProgression->Find(Category::Bag, 13)->totalVideo, 1);
  EXPECT_EQ(Player::tableProgression->Find(Category::Bag, 14)->totalVideo, 2);
  Player::SetItemUnlockedByCoin("bag_14", GameMode::SinglePlayer);
  Player::UnlockItem("bag", "bag_14", true);
  Player::Save(false);
  for (int start = 0; start < 2; ++start) {
    EXPECT_TRUE(Bag(13).IsUnlocked());
    EXPECT_TRUE(Player::IsItemUnlockedByCoin("bag_13", GameMode::SinglePlayer));
    EXPECT_FALSE(Player::IsItemUnlockedByCoin("bag_13", GameMode::SuperstarStudio));
    EXPECT_EQ(
        Player::GetTablesV2(Category::Bag, MyGame::SubCategory::Casual, {}, false, GameMode::SinglePlayer)
            .size(),
        1u);
    OpenGame();
  }
  const std::string file = UnpackText(Files::Data().Read("Inventory/bag.bin").value()).value();
  for (const char* entry :
       {R"({"ID":13,"V":2,"RV":2,"IRV":0,"unlck":1)", R"({"ID":14,"V":2,"RV":2,"IRV":0,"unlck":1)"})
    EXPECT_TRUE(Contains(file, entry)) << file;
}

// Once each of them had its own.
TEST_F(ItemsTest, TheProgressOfTwinsIsJoined) {
  TableProgression::TableData bags{Category::Bag,
                                   {{.itemId = 13, .totalVideo = 3}, {.itemId = 14, .totalVideo = 1}}};
  player.tableProgression.tableDatas = {bags};
  Player::UpdateLockedItems();
  EXPECT_EQ(Bag(14).VideoCount(), 3);
  player.tableProgression.tableDatas[0].itemDatas[1].isUnlocked = true;
  Player::UpdateLockedItems();
  EXPECT_TRUE(Bag(13).IsUnlocked());
}

TEST_F(ItemsTest, NoRestoreTakesABoughtItemAway) {
  Player::UpdateVideoCountInTable(Category::Bag, "bag_4", 9);
  Player::SetItemUnlockedByCoin("bag_4", GameMode::SinglePlayer);
  Player::UnlockItem("bag", "bag_4", true);
  ASSERT_TRUE(holder.OnCloudDataLoaded(ToJson(player)));
  EXPECT_TRUE(Bag(4).IsUnlocked());

  Jobs::FinishOrdered();
  Files::Data().Write("Inventory/bag.bin", "ruin");
  // At first there is no room to put it right.
  for (const char* megabytesFree : {"15", "5000", "5000"}) {
    Set("disk.free", megabytesFree);
    OpenGame();
    EXPECT_TRUE(Bag(4).IsUnlocked());
    EXPECT_EQ(Bag(4).VideoCount(), 1);
  }
}

TEST_F(LooksTest, EachLevelHasOneLookThatStaysInPlace) {
  using MyGame::EventCategory;
  EXPECT_EQ(Player::GetEventInfo(EventCategory::OnlineContest, 5, true), nullptr);
  EventInfo* look = Player::GetEventInfo(EventCategory::OnlineContest, 5, false);
  for (const int id : {3, 99, 7}) Player::GetEventInfo(EventCategory::OnlineContest, id, false);
  Player::SortEventInfoOrder();
  EXPECT_EQ(Player::GetEventInfo(EventCategory::OnlineContest, 5, false), look);
  std::vector<int> order;
  for (const EventInfo& each : player.MultiPlayerEventInfos) order.push_back(each.eventID);
  EXPECT_EQ(order, (std::vector{99, 7, 3, 5})) << "by the single-player order, unknown ones first";
  EXPECT_TRUE(player.SinglePlayerEventInfos.empty());
}

TEST_F(LooksTest, ACopyOfAnOlderVersionGetsTheNewOrderOfLevels) {
  ASSERT_TRUE(holder.OnCloudDataLoaded(
      R"({"INSTALLED_VERSION":5.5,"DiamondBalance":9,"SinglePlayerEventInfos":[{"eventID":3,"isCracked":true,"score":8}]})"));
  const auto isPlayed = [](int id) {
    return Player::GetEventInfo(MyGame::EventCategory::StyleDiary, id, false)->isCracked;
  };
  EXPECT_TRUE(isPlayed(7)) << "the first level now";
  EXPECT_FALSE(isPlayed(3));
  EXPECT_EQ(player.DiamondBalance, 0) << "they were worth something else then";
  EXPECT_EQ(player.INSTALLED_VERSION, Game::APPLICATION_VERSION());
}

TEST_F(LooksTest, ResultsOfTheFirstVersionsAreTakenOverOnce) {
  Player::GetEventInfo(MyGame::EventCategory::OnlineContest, 4, false)->score = 9;
  Preferences::SetInt("CHASSIS_UPDATE_IS_NEEDED", 1);
  Preferences::SetInt("isCracked-StyleDiary-7", 1);
  Preferences::SetInt("Score-StyleDiary-7", 85);
  Preferences::SetInt("Score-OnlineContest-4", 20);
  Preferences::Save();
  holder.SavePlayerState(false);
  OpenGame();
  const EventInfo& look = *Player::GetEventInfo(MyGame::EventCategory::StyleDiary, 7, true);
  EXPECT_TRUE(look.isCracked);
  EXPECT_EQ(look.score, 8.5f);
  EXPECT_EQ(Player::GetEventInfo(MyGame::EventCategory::OnlineContest, 4, true)->score, 9);
  EXPECT_FALSE(Preferences::Has("Score-StyleDiary-7"));
  EXPECT_FALSE(Preferences::Has("CHASSIS_UPDATE_IS_NEEDED"));
  const Json list = Json::Parse(Files::Data().Read("SinglePlayerCurrentEventInfo.json").value_or(""));
  EXPECT_EQ(list.items().size(), player.SinglePlayerEventInfos.size());
  EXPECT_TRUE(Files::Data().Has("SuperStarStudioCurrentEventInfo.json"));
}

TEST_F(LooksTest, JewelsTakeEachOthersPlace) {
  EventInfo look;
  const auto wear = [&](int index) { look.setValues(Category::Jewellery, index); };
  wear(1), wear(2), wear(1);
  EXPECT_EQ(look.JewelleryToBeCleared, (std::vector{2, 1}));
  EXPECT_EQ(look.GetOutfitID(Category::Jewellery), "jewellery_1");
  wear(3), wear(-1), wear(99);
  EXPECT_EQ(look.JewelleryToBeCleared, (std::vector{2, 3})) << "one item at each place";
  look.RemoveSpecificItem(Category::Jewellery, "neck");
  look.RemoveSpecificItem(Category::Jewellery, "neck");
  EXPECT_EQ(look.getDressIndex(Category::Jewellery), 2);
  EXPECT_EQ(look.GetJwlList(), (EventInfo::Places{{"neck", -1}, {"wrist", 2}}));

  look.setValues(Category::Hair, -1);
  look.setValues(Category::Top, -1);
  EXPECT_EQ(look.getDressIndex(Category::Hair), 0);
  EXPECT_EQ(look.GetPath(Category::Top), "");
  EXPECT_EQ(look.GetPath(Category::Hair), "hair/hair_0");
  EXPECT_EQ(look.getDressIndex(Category::Makeup), -1);
}

TEST_F(LooksTest, RemembersColoursAndBestScores) {
  EventInfo look;
  EXPECT_EQ(look.GetHairColorValue(), "color_1");
  for (const auto& [name, stored] :
       {std::pair{"hair_color_12", "color_12"}, {"7", "color_7"}, {"none", "none"}}) {
    look.SetHairColorValue(name);
    EXPECT_EQ(look.GetHairColorValue(), stored);
  }
  look.levelComplete(55);
  look.levelComplete(40);
  EXPECT_EQ(look.score, 55);
  const EventInfo old = EventInfo::Deserialise(look.Serialise());
  EXPECT_TRUE(old.isCracked);
  for (const Json& wrong : {Json(), Json("4")}) {
    Json damaged = look.Serialise();
    damaged.Set("Hair", wrong);
    EXPECT_THROW(EventInfo::Deserialise(damaged), std::runtime_error);
  }
}

std::vector<int> Numbers(const std::vector<Table*>& rows) {
  std::vector<int> numbers;
  for (const Table* row : rows) numbers.push_back(row->index);
  return numbers;
}
std::vector<int> Shop(const std::string& archive = "casual_bag", int theme = 3) {
  return Numbers(Player::GetTablesV2(Category::Bag, static_cast<MyGame::SubCategory>(theme), {archive}, true,
                                     GameMode::SinglePlayer));
}

TEST_F(TrayTest, LeavesSomeOfWhatDoesNotMatterOutOfTheShop) {
  EXPECT_EQ(Shop().size(), 14u);
  EXPECT_TRUE(Shop("other").empty());
  EXPECT_TRUE(Shop("casual_bag", 4).empty()) << "another theme";

  // Eight free bags are irrelevant: six of them would stay, but five are the most.
  auto& tuning = Zelq::GameManager::itemReduction.relvantIrrelevantItemData;
  tuning.nonRelevantFreeItemCount = {0.25f, 2, 5};
  tuning.relevantFreeItemCount = {1, 1, 9};
  EXPECT_EQ(Shop(), (std::vector{1, 2, 3, 4, 5, 6, 10, 11, 12, 13, 14}));
  tuning = {};
  EXPECT_EQ(Shop().size(), 11u) << "what is out stays out";
  Player::ClearIrrelevantItemCache();
  EXPECT_EQ(Shop().size(), 14u);
}

TEST_F(TrayTest, TheClosetHoldsWhatThePlayerOwns) {
  const auto closet = [](const char* archive) {
    return Numbers(Player::GetTablesV2(Category::Bag, MyGame::SubCategory::Beach, {archive}, false,
                                       GameMode::SinglePlayer));
  };
  EXPECT_TRUE(closet("casual_bag").empty());
  Player::SetItemUnlockedByCoin("bag_9", GameMode::SinglePlayer);
  EXPECT_EQ(Shop().size(), 14u);
  EXPECT_EQ(closet("casual_bag"), std::vector{9});
  EXPECT_EQ(closet("other"), std::vector{9});
  gameData.ShowOwnedTag = 0;
  EXPECT_EQ(Shop().size(), 13u);
  // As little as may be is shown, but never less than she has.
  auto& tuning = Zelq::GameManager::itemReduction.relvantIrrelevantItemData;
  tuning.nonRelevantFreeItemCount = tuning.nonRelevantLockedItemCount = tuning.relevantFreeItemCount =
      tuning.relevantLockedItemCount = {1, 0, 0};
  Player::ClearIrrelevantItemCache();
  EXPECT_EQ(closet("casual_bag"), std::vector{9});
  gameData.ShowOwnedTag = 1;
  EXPECT_TRUE(std::ranges::count(Shop(), 9));
  Game::CurrentModelName = "brm_a";
  EXPECT_TRUE(closet("casual_bag").empty());
  Game::CurrentModelName = "brd_a";
}

TEST_F(TrayTest, ThePlacesOfTheDiaryStayThere) {
  struct Owned {
    const char *model, *theme;
    bool asPlace, asHair;  // whether Divorevar Aravov shows it
  };
  const Owned owned[] = {{"none", "casual", false, false},
                         {"brd_a", "casual", true, true},
                         {"brd_b", "casual", false, false},
                         {"none", "PopQueen", true, false},
                         {"brd_c", "PopQueen", true, true}};
  for (const auto& [category, name, shown] :
       {std::tuple(Category::BG, "bg_", &Owned::asPlace), {Category::Hair, "hair_", &Owned::asHair}}) {
    InventoryConfig inventory;
    inventory.category = category;
    inventory.inventoryFileName = name;
    std::vector<int> expected;
    for (const Owned& each : owned) {
      Table& row = inventory.tables.emplace_back(name + std::to_string(inventory.tables.size() + 1));
      row.m_character = each.model;
      row.m_category = each.theme;
      if (each.*shown) expected.push_back(row.index);
    }
    assets.Write("Inventory/" + std::string(NameOf(category)) + ".json", ToJson(inventory));
    OpenGame();
    for (Table& row : Player::GetSourceTable(category, false)) row.UpdateStatus(true);
    const auto closet = [&](MyGame::SubCategory theme, GameMode mode) {
      return Numbers(Player::GetTablesV2(category, theme, {}, false, mode));
    };
    EXPECT_EQ(closet(MyGame::SubCategory::PopQueen, GameMode::SuperstarStudio), expected) << name;
    EXPECT_EQ(closet(MyGame::SubCategory::Casual, GameMode::SinglePlayer).size(),
              category == Category::BG ? std::size(owned) : 1u);
  }
}

}  // namespace
