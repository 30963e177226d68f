#include "SetsGame.h"
#include "content/AssetBundleLevelInfo.h"
#include "core/services/ServerTimeManager.h"
#include "events/SpecialEventLevelsData.h"
#include "levels/LevelTexts.h"
#include "platform/Preferences.h"

namespace {

using MyGame::Category;
using Names = std::vector<std::string>;

class Sets : public SetsGame {};
INSTANTIATE_TEST_SUITE_P(Twins, Sets, bothTwins);

TEST_P(Sets, ANewSetTakesAwayExactlyWhatHasLeft) {
  ASSERT_EQ(Load(), Ending::Done);
  for (const int index : {0, 1}) ASSERT_EQ(Enter(index), Ending::Done);
  set().Progress(0)->AddStars(7, 1);
  set().Progression().helpShown = true;

  Publish(2, {{.id = 1, .version = 2, .endTime = "5"}});
  files["levels1"] = Levels(1, 3);
  Configure(2);
  ASSERT_EQ(Load(), Ending::Done);
  for (const char* gone : {"meta1", "levels2"})
    EXPECT_FALSE(Files::Data().Has(gone) || Preferences::Has(gone)) << gone;
  EXPECT_TRUE(Files::Data().Has("levels1"));
  EXPECT_EQ(set().Progression().Records().size(), 1u);
  EXPECT_TRUE(set().Progression().helpShown);
  EXPECT_EQ(set().selected(), 0);

  ASSERT_EQ(Enter(0), Ending::Done);
  EXPECT_EQ(set().Current()->currentStars, (std::vector<float>{0, 7, 0}));
  EXPECT_EQ(set().Current()->eventEndTime, -1);
  EXPECT_EQ(mode().MaxLevel(), 3);
  EXPECT_EQ(Preferences::Int("levels1"), 2);
}

TEST_P(Sets, WhatWasWonIsPaidWhenItsEntryLeaves) {
  int coins = player.CoinBalance;
  for (const int next : {2, 3, 4}) {
    ASSERT_EQ(Load(), Ending::Done);
    set().Current()->initStars(2);
    for (const int level : {0, 1}) set().Current()->AddStars(8, level);
    EXPECT_TRUE(set().Claim(0));
    const bool hasLevelsLeft = next == 4;
    set().Current()->levelsPlayed = hasLevelsLeft ? 1 : 2;
    const bool wasSavedByAnOlderApp = next == 3;
    if (wasSavedByAnOlderApp) set().Current()->gifts.clear();
    Publish(next, {{.id = next + 1}});
    Configure(next);
    ASSERT_EQ(Load(), Ending::Done);
    EXPECT_EQ(player.CoinBalance, coins += hasLevelsLeft && IsEvents() ? 300 : 300 + 1500) << next;
  }
  RestartGame();
  EXPECT_EQ(player.CoinBalance, coins);
}

TEST_P(Sets, TheSetStaysWhileItIsPlayed) {
  ASSERT_EQ(Load(), Ending::Done);
  ASSERT_EQ(Enter(1), Ending::Done);
  Publish(2, {{.id = 3}});
  Configure(2);
  const Request<Nothing> loading = set().LoadValuesForOffline();
  RunSeconds(2);
  EXPECT_TRUE(set().LevelsData());
  Scenes::Load("MainMenu");
  EXPECT_EQ(Await(loading), Ending::Done);
  EXPECT_EQ(set().GetSpecialEventIndex(3), 0);
}

TEST_P(Sets, WhatIsBrokenDropsNoProgressAndIsNotKept) {
  ASSERT_EQ(Load(), Ending::Done);
  for (const char* malformed : {"{\"metaBundleName\": \"meta2\", ", "[2]", R"({"coinMultiplier": "many"})"}) {
    Configure(malformed);
    EXPECT_EQ(Load(), Ending::Done) << malformed;
    EXPECT_EQ(set().configSet.eventSetBundleName, "meta1");
  }
  Configure(2);
  Publish(2, {});
  for (const std::string& broken : {files["meta2"], std::string("no archive"), std::string()}) {
    files["meta2"] = broken;
    EXPECT_EQ(Load(), Ending::Failed);
    EXPECT_FALSE(Files::Data().Has("meta2") || Preferences::Has("meta2"));
  }
  Set("web.content", "never");
  EXPECT_EQ(Load(), Ending::Failed);
  Configure(0);
  EXPECT_EQ(Load(), Ending::Refused);
  EXPECT_EQ(set().Progression().Records().size(), 2u);
}

TEST_P(Sets, WithoutAnAnswerTheStoredConfigurationHolds) {
  Publish(2, {{.id = 3}});
  Configure(2);
  ASSERT_EQ(Load(), Ending::Done);
  RemoteConfigManager::HasFetchCompleted = false;
  Configure(1);
  NewRun();
  EXPECT_EQ(Load(), Ending::Done);
  EXPECT_EQ(set().GetSpecialEventIndex(3), 0);
  EXPECT_EQ(asked["meta2"], 1);

  Files::Data().Write(set().twin.config.file, "damaged");
  NewRun();
  EXPECT_NE(Load(), Ending::Done);
  EXPECT_TRUE(set().Progression().getEventProgression(3));
}

TEST_P(Sets, WhatWasFetchedCountsOnceItIsActivated) {
  ASSERT_EQ(Load(), Ending::Done);
  RemoteConfigManager::HasFetchCompleted = false;
  NewRun();
  RemoteConfigManager::HasFetchCompleted = true;
  Publish(2, {{.id = 3}});
  Configure(2);
  EXPECT_EQ(Load(), Ending::Done);
  EXPECT_EQ(set().GetSpecialEventIndex(3), -1);
  RemoteConfigManager::OnRemoteConfigLoadedAction.Raise();
  EXPECT_EQ(Load(), Ending::Done);
  EXPECT_EQ(set().GetSpecialEventIndex(3), 0);

  // Till then the values of an earlier run drop no progress.
  set().Progress(0)->initStars(1);
  set().Progress(0)->AddStars(7, 0);
  for (const char* manner : {"late:1", "fail"}) {
    Set("remote.activate", manner);
    Configure(1);
    NewRun();
    EXPECT_EQ(Load(), Ending::Done);
    EXPECT_EQ(set().GetSpecialEventIndex(3), 0) << manner;
    Configure(2);
    RunSeconds(2);
    EXPECT_EQ(set().Progress(0)->TotatlStarsActual(), 7) << manner;
  }
}

TEST_P(Sets, ADamagedStoredArchiveIsFetchedOnceMore) {
  ASSERT_EQ(Load(), Ending::Done);
  Files::Data().Write("levels1", Zipped({{"other.json", "{}"}}));
  Preferences::SetInt("levels1", 1);
  EXPECT_EQ(Enter(0), Ending::Done);
  EXPECT_EQ(Files::Data().Read("levels1"), files["levels1"]);

  files["levels2"] = Levels(2, 2, {}, {{"order.json", "{}"}});
  EXPECT_EQ(Enter(1), Ending::Failed);
  EXPECT_EQ(asked["levels2"], 1);
  EXPECT_FALSE(Files::Data().Has("levels2") || set().Current()->hasUserEntered || set().IsEntering());
}

TEST_P(Sets, AnArchiveThatNamesALevelTheAppLacksIsRefused) {
  files["levels1"] = Levels(1, 1, {}, {{"info.json", R"({"1": {"Mode": "MP", "ActualLevel": 900}})"}});
  ASSERT_EQ(Load(), Ending::Done);
  EXPECT_EQ(Enter(0), Ending::Failed);
  EXPECT_FALSE(Files::Data().Has("levels1") || set().LevelsData());
}

TEST_P(Sets, NamesFromAfarTouchNoOtherFile) {
  Files::Data().Write("Profile/look.png", "hers");
  Publish(1, {{.id = 1, .archive = "Profile"},
              {.id = 2, .archive = "PlayerState.bin"},
              {.id = 3, .archive = "../x"}});
  ASSERT_EQ(Load(), Ending::Done);
  for (const int index : {0, 1, 2}) EXPECT_EQ(Enter(index), Ending::Refused);
  Files::Data().Write("notes.txt", "hers");
  set().Progression().bundleName = set().Progress(0)->bundleName = "notes.txt";
  Publish(2, {{.id = 4}});
  Configure(2);
  ASSERT_EQ(Load(), Ending::Done);
  EXPECT_TRUE(Files::Data().Has("Profile/look.png") && Files::Data().Has("notes.txt"));
}

TEST_P(Sets, ARestoredPlayerEntersWhatIsAlreadyLoaded) {
  files["levels2"] = Levels(2, 4);
  ASSERT_EQ(Load(), Ending::Done);
  for (const int index : {0, 1}) ASSERT_EQ(Enter(index), Ending::Done);
  player = {};
  set().OnRestored();
  ASSERT_EQ(Enter(0), Ending::Done);
  EXPECT_TRUE(set().Current()->hasUserEntered);
  EXPECT_EQ(set().Current()->TotalLevels(), 2);
  EXPECT_EQ(mode().MaxLevel(), 2);
  EXPECT_EQ(set().Progress(1)->TotalLevels(), IsEvents() ? 5 : 3);
}

// This device has been in use since before the new set, which another one already plays.
TEST_P(Sets, ARestoreKeepsProgressInASetThatIsNewHere) {
  Publish(2, {{.id = 3}});
  files["levels3"] = Levels(3, 2);
  Configure(2);
  ASSERT_EQ(Load(), Ending::Done);
  ASSERT_EQ(Enter(0), Ending::Done);
  set().Progress(0)->AddStars(7, 1);
  set().Progress(0)->claimReward(0);
  const std::string copy = ToJson(player);

  constexpr const char* services[][2] = {{"remote.fetch", ""},
                                         {"remote.fetch", "fail"},
                                         {"remote.fetch", "never"},
                                         {"remote.activate", "never"}};
  for (const auto& [service, manner] : services) {
    SCOPED_TRACE(std::string(service) + " " + manner);
    player = {};
    Configure(1);
    NewRun();
    ASSERT_EQ(Load(), Ending::Done);
    ASSERT_EQ(set().GetSpecialEventIndex(3), -1);
    Configure(2);
    Set(service, manner);
    ASSERT_TRUE(ScriptableObjectHolder::instance.OnCloudDataLoaded(copy));
    RunSeconds(1);
    EXPECT_EQ(set().IsAvailable(), !*manner);
    Set(service, "");
    RunSeconds(20);
    EXPECT_TRUE(set().IsAvailable());
    ASSERT_EQ(Load(), Ending::Done);
    const EntryProgression& hers = *set().Progress(set().GetSpecialEventIndex(3));
    EXPECT_EQ(hers.TotatlStarsActual(), 7);
    EXPECT_TRUE(hers.isRewardClaimedForIndex(0));
  }
}

TEST_P(Sets, StarsAreEachLevelsBestAndGiftsPayOnce) {
  ASSERT_EQ(Load(), Ending::Done);
  ASSERT_EQ(Enter(0), Ending::Done);
  const auto play = [&](int level, int stars) {
    mode().Select(level);
    mode().BookStars(stars, true);
    return set().InGameScore();
  };
  EXPECT_EQ(play(0, 6), 6);
  EXPECT_EQ(set().DueMilestones(), std::vector{0}) << "for just as many stars as it asks";
  for (int i = 0; i < 2; ++i) EXPECT_EQ(play(0, 8), 8) << "the level's stars, also when none is new";
  EXPECT_EQ(play(0, 5), 0);
  EXPECT_EQ(play(0, 8), 8) << "as good as before counts whole";
  EXPECT_EQ(set().DueMilestones(), std::vector{0});
  EXPECT_EQ(set().IsRewardAvailableToCollect(), IsEvents());
  EXPECT_EQ(play(1, 9), 9);
  EXPECT_EQ(set().DueMilestones(), (std::vector{1, 0, 2}));
  set().Select(1);
  EXPECT_EQ(set().Progress(0)->TotatlStars(), 15);
  EXPECT_EQ(set().Progress(0)->TotatlStarsActual(), 17);
  set().Select(0);

  const int coins = player.CoinBalance, diamonds = player.DiamondBalance;
  EXPECT_TRUE(set().Claim(0, 2) && set().Claim(1) && set().Claim(2));
  EXPECT_FALSE(set().Claim(2) || set().Claim(3) || set().Claim(-1));
  RestartGame();
  EXPECT_EQ(player.CoinBalance, coins + 2100);
  EXPECT_EQ(player.DiamondBalance, diamonds + 2);
  EXPECT_TRUE(set().DueMilestones().empty());
  EXPECT_EQ(play(0, 10), 0);
}

TEST_P(Sets, ASubmitTurnsThePage) {
  files["levels1"] = Levels(1, 5);
  ASSERT_EQ(Load(), Ending::Done);
  ASSERT_EQ(Enter(0), Ending::Done);
  const int before = set().Current()->levelsPlayed = 4;
  mode().BookSubmit(false);
  EXPECT_EQ(set().Current()->levelsPlayed, before + 1);
  EXPECT_EQ(player.CurrentPageNum, IsEvents() ? 2 : 1);
}

TEST_P(Sets, OnlyAnEntryWithoutAColourIsGrey) {
  const Color grey{0.5f, 0.5f, 0.5f, 1};
  ASSERT_EQ(Load(), Ending::Done);
  EXPECT_EQ(set().FrontPatchColor(0), grey);
  EXPECT_NE(set().FrontPatchColor(-1), grey);
  EXPECT_NE(static_cast<const SetLookups&>(set()).LevelSelectFrontPatchColor(), grey);
}

TEST_P(Sets, EachEntryHasItsOwnTimes) {
  const auto in = [](int hours) {
    return std::to_string(ServerTimeManager::NOW() + int64_t{hours} * 3'600'000);
  };
  Publish(1, {{.id = 1, .endTime = in(1), .next = in(3)}, {.id = 2}});
  ASSERT_EQ(Load(), Ending::Done);
  const EntryProgression &ending = *set().Progress(0), &endless = *set().Progress(1);
  EXPECT_TRUE(ending.isCurrentEventRunning());
  EXPECT_EQ(set().FirstThatRuns(), 0);
  Clock::MoveDeviceDate(2 * 3'600'000);
  EXPECT_TRUE(endless.isCurrentEventRunning() && endless.getRemainingTime().empty());
  EXPECT_FALSE(ending.isCurrentEventRunning());
  EXPECT_EQ(set().FirstThatRuns(), 1);
  EXPECT_TRUE(ending.isEventCompletedAndNewEventNotStartedYet());
  Clock::MoveDeviceDate(2 * 3'600'000);
  EXPECT_TRUE(ending.isEventCompletedAndNewEventStarted());
}

TEST_P(Sets, AReusedLevelIsItsBaseLevelInAllButProgress) {
  files["levels1"] =
      Levels(1, 2, {},
             {{"info.json", R"({"1": {"Mode": "SP", "ActualLevel": 8, "bag": ["bag_2", "bag_4"], "crown": []},
                                                       "2": {"Mode": "sp"}})"}});
  ASSERT_EQ(Load(), Ending::Done);
  ASSERT_EQ(Enter(0), Ending::Done);
  mode().Select(0);
  EXPECT_EQ(GameDataManager::GetHotItemsForLevel(0, GetParam()), Names{"bag_1"});
  EXPECT_EQ(LevelTexts::NameKey(GetParam(), 0), "eventname_7");
  EXPECT_EQ(mode().CoinMultiplier(0), 60);
  EXPECT_EQ(mode().PlayedAs(1), GameMode::SuperstarStudio);
  EXPECT_FALSE(set().LevelsData()->Level(0).getOutfitFilterForCateogory(Category::Crown));
  const auto tray = [] {
    return ZelqPlayerState::GetTablesV2(Category::Bag, MyGame::SubCategory::Casual, {"casual_bag"}, true,
                                        GetParam());
  };
  EXPECT_EQ(tray().size() == 2, IsEvents());
  ZelqPlayerState::SetItemUnlockedByCoin("bag_5", GameMode::SuperstarStudio);
  ZelqPlayerState::SetItemUnlockedByCoin("bag_5", GameMode::SinglePlayer);
  EXPECT_EQ(tray().size() == 3, IsEvents()) << "what she has isn't kept from her";

  for (const bool wasCompleted : {false, true}) mode().BookSubmit(wasCompleted);
  ZelqPlayerState::GetEventInfo(mode().family, 0, false)->levelComplete(8);
  EXPECT_EQ(mode().LevelsPlayed(), 1);
  EXPECT_EQ(player.LevelsPlayed, 0);
  EXPECT_TRUE(player.SinglePlayerEventInfos.empty());
  set().Select(1);
  EXPECT_FALSE(ZelqPlayerState::GetEventInfo(mode().family, 0, true));
}

TEST_P(Sets, OnlyAnEventAsksTheDuelsCatalogueAboutAStudioLevel) {
  files["levels1"] = Levels(1, 1, {}, {{"info.json", R"({"1": {"Mode": "SSS", "ActualLevel": 2}})"}});
  ASSERT_EQ(Load(), Ending::Done);
  const auto& challenges = Zelq::SpecialChallenge::MainChallengeHandler::instance;
  if (!IsEvents()) EXPECT_EQ(challenges->GetGameMode(0), GameMode::Multiplayer);
  ASSERT_EQ(Enter(0), Ending::Done);
  const EventsContestScriptableObject &studio = Mode::Of(GameMode::SuperstarStudio).Catalogue(),
                                      &duels = Mode::Of(GameMode::Multiplayer).Catalogue();
  ASSERT_NE(studio.CharacterPose(1), duels.CharacterPose(1));
  if (IsEvents()) {
    const SpecialEventHandler& events = *SpecialEventHandler::instance;
    EXPECT_EQ(events.MoldelId(0), "exotic_a");
    EXPECT_EQ(events.getItemCategoty(0), std::vector{Category::Bag});
    EXPECT_EQ(events.getCategory(0), std::vector{Category::Dress});
    EXPECT_EQ(events.CharacterPose(0), duels.CharacterPose(1));
    EXPECT_EQ(events.GetEventHeaderIndex(0), 1);
    EXPECT_EQ(&events.GetContestMode(), &studio);
  } else {
    EXPECT_EQ(challenges->GetItemCategory(0, {}), std::vector{Category::Bag});
    EXPECT_EQ(challenges->CharacterPose(0), studio.CharacterPose(1));
    EXPECT_EQ(challenges->EventNameLocalisationKey(0), "1_mpc_eventname_0");
  }
}

TEST_P(Sets, NewLevelsBringTheirOwnTables) {
  Publish(1, {{.id = 1, .kind = 1}});
  Json object = Json::Parse(R"({
      "m_inventoryConfigAll": [{"category": 4, "tables": [{"m_label": "bag_5"}, {"m_label": "bag_99"}]}],
      "outfitDataLayerFiles": ["Bag.json", "hats.json"], "hotAndPerfect": "tags.json", "hairPurchaseData": "hair.json",
      "specialEventAssetBundleLevelInfoDataFile": "archives.json"})");
  // A challenge's isn't read, whatever it is.
  object.Set("m_specialEventsContest",
             IsEvents() ? Json::Parse(R"({"m_eventDataList": [{"id": 0}, {"id": 1}]})") : Json("none"));
  files["levels1"] =
      Levels(1, 2, object,
             {{"Bag.json", R"({"outfitLayerDatas": [{"id": "bag_5", "layerName": "clutch"}]})"},
              {"hats.json", R"({"outfitLayerDatas": [{"id": "hat_1"}]})"},
              {"tags.json", R"({"Hot": ["bag_5,bag_6"], "Perfect": ["bag_7"]})"},
              {"hair.json", R"({"hairIds": ["12", "17"], "type": ["a", "b,c"]})"},
              {"archives.json", R"([{"level": 2, "assetBundleList": ["ball_bag"]}])"}});
  assets.Write("HairColorPurchase.json", R"({"type": ["first", "second", "third"]})");
  GameDataManager::Init();
  AddBaseLevels();
  ASSERT_EQ(Load(), Ending::Done);
  ASSERT_EQ(Enter(0), Ending::Done);

  EXPECT_EQ(GameDataManager::GetHotItemsForLevel(0, GetParam()), (Names{"bag_5", "bag_6"}));
  EXPECT_EQ(GameDataManager::getRelevantItemsForLevel(0, GetParam()), Names{"bag_7"});
  EXPECT_TRUE(GameDataManager::GetHotItemsForLevel(1, GetParam()).empty());
  EXPECT_EQ(GameDataManager::GetOutfitLayerName(Category::Bag, "bag_5"), "clutch");
  EXPECT_EQ(GameDataManager::GetOutfitData(Category::Dress).ContainsID("hat_1"), !IsEvents());
  EXPECT_EQ(GameDataManager::GetHairColorType(17), (Names{"b", "c"}));
  EXPECT_EQ(GameDataManager::GetHairColorType(2), Names{"second"});
  EXPECT_EQ(AssetBundleLevelInfo::GetLevelInfoData(2, GetParam())->assetBundleList, Names{"ball_bag"});
  EXPECT_EQ(mode().Row(1).owner, IsEvents() ? GameMode::SpecialEvents : GameMode::SinglePlayer);

  ASSERT_EQ(ZelqPlayerState::GetSourceTable(Category::Bag, true).size(), 1u);
  Bag(5).UpdateStatus(true);
  GameDatas::instance.GameMode = GameMode::SinglePlayer;
  EXPECT_TRUE(Bag(5).IsUnlocked());
}

TEST(Milestones, TheBarHasThirdsOnlyWithThreeAndAMegaGift) {
  SpecialEventScriptable config;
  EXPECT_EQ(config.ProgressInThirds(0), 0);
  config.milestoneRewards = {{10, false, {}}, {20, false, {}}, {40, false, {}}};
  EXPECT_FLOAT_EQ(config.ProgressInThirds(10), 0.25f);
  config.milestoneRewards.back().isMegaReward = true;
  for (const auto& [stars, share] : {std::pair{-3, 0.f}, {5, 0.165f}, {10, 0.33f}, {30, 0.83f}, {41, 1.f}})
    EXPECT_FLOAT_EQ(config.ProgressInThirds(stars), share) << stars;
}

using Challenges = StateTest;

TEST_F(Challenges, AFirstWinCountsEvenWithFewerStars) {
  Zelq::SpecialChallenge::SpecialChallengeProgression progress;
  progress.initStars(2);
  EXPECT_TRUE(progress.AddStars(3, 1, false));
  EXPECT_FALSE(progress.AddStars(2.5f, 1, false));
  EXPECT_TRUE(progress.AddStars(2.5f, 1, true));
  EXPECT_FALSE(progress.AddStars(2.5f, 1, true) || progress.AddStars(9, 2, true));
  EXPECT_EQ(progress.TotatlStars(), 3);
  EXPECT_EQ(progress.TotalLevelWon(), 1);
}

}  // namespace
