#include "../engine/Frames.h"
#include "core/GameManager.h"
#include "core/services/GoogleCMPHandler.h"
#include "core/services/PNSManager.h"
#include "core/services/ServerTimeManager.h"
#include "core/start/UpdateScenario.h"
#include "platform/BuiltInServer.h"
#include "platform/Files.h"
#include "platform/Pictures.h"
#include "state/SaveGameManager.h"
#include "state/SmallGame.h"
#include "state/StateTest.h"
#include "state/facades/ZelqPlayerState.h"

namespace {

using StartServices = StateTest;

TEST_F(StartServices, TheGamesClockFollowsTheWorldNotTheDevice) {
  auto& clock = World::Root().AddChild("clock").Add<ServerTimeManager>();
  RunSeconds(1);
  ASSERT_TRUE(clock.isInitialized());
  const int64_t before = ServerTimeManager::NOW();
  Clock::MoveDeviceDate(26 * 3'600'000);
  RunSeconds(10);
  EXPECT_NEAR(static_cast<double>(ServerTimeManager::NOW() - before), 10'000, 20)
      << "no frame's rest is lost";
}

TEST_F(StartServices, AnHourThatCannotBeIsNotBelieved) {
  for (const char* told : {"9223372036854775807", "-5", "0"}) {
    BuiltInServer::Serve("odd", "https://odd.styling.example/", [&](const WebQuestion&) {
      return WebReply{200, R"({"currentDateTime":")" + std::string(told) + R"("})"};
    });
    ClearWorld();
    World::Root().AddChild("clock").Add<ServerTimeManager>();
    Set("clock.address", "https://odd.styling.example/");
    RunSeconds(1);
    EXPECT_NEAR(static_cast<double>(ServerTimeManager::NOW() - Clock::DeviceMilliseconds()), 0, 20) << told;
  }
}

TEST_F(StartServices, APlayerIsSignedInBeforeHerPictureHasCome) {
  ZelqPlugin::Social& social = ZelqPlugin::Social::Instance();
  Set("games.picture", "https://game.styling.example/face.png");
  Set("web.game", "late:5");
  int told = 0, attempts = 0;
  social.OnSignInStatusEvent.AddForever([&](auto) { ++attempts; });
  social.Login([&](auto) { ++told; });
  RunSeconds(2);
  EXPECT_TRUE(social.IsLoggedIn());
  EXPECT_FALSE(social.IsSettled());
  EXPECT_EQ(told, 0);
  RunSeconds(5);
  EXPECT_EQ(told, 1);

  social.Login();
  RunSeconds(7);
  EXPECT_EQ(attempts, 1) << "who asked hears of one attempt";
}

TEST_F(StartServices, AMessageOpensOnlyWebPagesAndStores) {
  World::Root().AddChild("messages").Add<PNSManager>();
  RunSeconds(3);
  for (const char* address :
       {"file:///data/PlayerState.bin", "javascript:x", "https://news.styling.example"}) {
    Outbox::Clear();
    Push::MessageReceived().Raise({.sender = "", .data = {{"open_url", address}}, .opened = true});
    EXPECT_EQ(Outbox::Lines().empty(), !std::string_view(address).starts_with("https")) << address;
  }
}

TEST_F(StartServices, ThePortraitOfAnOlderVersionIsFetchedOnce) {
  int asked = 0, changed = 0;
  BuiltInServer::Serve("portraits", "https://portraits.styling.example/", [&](const WebQuestion&) {
    ++asked;
    return WebReply{200, Pictures::EncodePng({16, 16, std::vector<uint8_t>(16 * 16 * 4, 255)},
                                             Pictures::PngKind::Opaque)};
  });
  const Object listener;
  Zelq::GameManager::OnProfileImageChanged.Add(listener, [&] { ++changed; });
  player.GooglePlayerAvatarUrl = "https://portraits.styling.example/ada.png";
  for (int i = 0; i < 2; ++i) {
    holder.LoadPlayerImage();
    RunSeconds(1);
  }
  EXPECT_EQ(asked, 1);
  EXPECT_EQ(changed, 2);

  BuiltInServer::Serve("others", "https://others.styling.example/", [&](const WebQuestion& question) {
    return question.path == "words.png" ? WebReply{200, "words"}
                                        : WebReply{200, *Files::Data().Read("ada.png")};
  });
  for (const char* file : {"words.png", "NewLook.bin"}) {
    player.GooglePlayerAvatarUrl = std::string("https://others.styling.example/") + file;
    holder.LoadPlayerImage();
    RunSeconds(1);
    EXPECT_FALSE(Files::Data().Has(file)) << "it may be anything";
  }
  EXPECT_EQ(changed, 3);
  Zelq::GameManager::SetProfileImage(nullptr);
}

TEST_F(StartServices, ConsentAlwaysComesToAnEnd) {
  using namespace Zelq::CMP;
  std::vector<ConsentResult> results;
  const auto ask = [&] {
    results.clear();
    GoogleCMPHandler::cmpConsent = true;
    GoogleCMPHandler::Instance().SendRequest([&](ConsentResult result) { results.push_back(result); });
    RunSeconds(12);
  };
  Set("device.country", "IN");
  ask();
  EXPECT_EQ(results, std::vector{ConsentResult::NotRequired});
  EXPECT_TRUE(GoogleCMPHandler::cmpConsent);

  Set("consent.update", "never");
  ask();
  EXPECT_EQ(results, std::vector{ConsentResult::NotRequired});
  EXPECT_FALSE(GoogleCMPHandler::cmpConsent) << "nobody has agreed to anything";
}

TEST(Consent, TheAdvertisingServiceMustBeNamedWhole) {
  using Zelq::CMP::GoogleCMPHandler;
  EXPECT_TRUE(GoogleCMPHandler::ContainAddtlConsentString("1~7.2878.9"));
  EXPECT_FALSE(GoogleCMPHandler::ContainAddtlConsentString("1~12878"));
  EXPECT_TRUE(GoogleCMPHandler::ContainAddtlConsentString("2~2878~dv.1"));
  EXPECT_FALSE(GoogleCMPHandler::ContainAddtlConsentString("2~7~dv.2878"));
  for (const char* text : {"", "3~2878", "2~2878"})
    EXPECT_FALSE(GoogleCMPHandler::ContainAddtlConsentString(text)) << text;
}

TEST_F(SmallGame, PlayedLevelsMoveToTheFrontOfANewOrder) {
  const auto look = [](int level) -> EventInfo& {
    return *ZelqPlayerState::GetEventInfo(MyGame::EventCategory::StyleDiary, level, false);
  };
  look(3).levelComplete(50);
  look(5).levelComplete(60);
  constexpr const char* photograph = "Profile/SinglePlayer/QMST_5_6_1.png.bytes";
  Files::Data().Write(photograph, "her look");
  UpdateScenario::UpdateLevelOrderV2(GameMode::SinglePlayer);
  EXPECT_EQ(ZelqGameConstants::LevelsPlayed, 2);
  EXPECT_TRUE(look(7).isCracked && look(3).isCracked);
  EXPECT_EQ(look(7).score, 50);
  EXPECT_EQ(look(3).score, 60);
  EXPECT_FALSE(look(5).isCracked);
  EXPECT_TRUE(Files::Data().HasFile(photograph)) << "her look stays, though its level is to be played anew";
}

TEST_F(SmallGame, AnUpdateLeavesTheStarsOfDuelsWhereTheyWere) {
  assets.Write("LevelOrder/multi_player_level_order.json", R"({"event_no": [4, 8, 6]})");
  OpenGame();
  const auto look = [](int id) -> EventInfo& {
    return *ZelqPlayerState::GetEventInfo(MyGame::EventCategory::OnlineContest, id, false);
  };
  for (const int id : {3, 7}) look(id).levelComplete(static_cast<float>(id));
  ZelqPlayerState::SortEventInfoOrder();
  UpdateScenario::UpdateLevelOrderV2(GameMode::Multiplayer);
  for (const int id : {3, 7}) EXPECT_EQ(look(id).score, static_cast<float>(id));
}

// The copy in the cloud is the player's only way back after a new installation.
TEST_F(StartServices, ACopyThatTheyHaveNotChosenOverIsLeftAlone) {
  using ZelqPlugin::SaveGameManager;
  const auto cloudCopy = [&] {
    std::string copy;
    const Object listener;
    SaveGameManager::Instance().OnLoadGameProgressEvent.Add(listener,
                                                            [&](const std::string& text) { copy = text; });
    SaveGameManager::Instance().Load();
    RunSeconds(1);
    return copy;
  };
  ZelqPlugin::Social::Instance().Login();
  RunSeconds(1);
  SaveGameManager::Instance().Save(R"({"CoinBalance":9000})");
  RunSeconds(1);

  ScriptableObjectHolder::SetHasLoadedCloudSave(true);
  ScriptableObjectHolder::SetRestoreOffered(true);
  holder.SavePlayerState(true);
  RunSeconds(1);
  EXPECT_EQ(cloudCopy(), R"({"CoinBalance":9000})");

  ScriptableObjectHolder::SetRestoreOffered(false);
  holder.SavePlayerState(true);
  RunSeconds(1);
  const std::string kept = cloudCopy();
  EXPECT_NE(kept, R"({"CoinBalance":9000})");

  // Another device on the same account.
  const std::string theirs = R"({"CoinBalance":12450})";
  Files::Outside().Write("saved-games/BruqSaveGame", theirs);
  Files::Outside().Write("saved-games/BruqSaveGame.about", R"({"description":"by a tablet"})");
  holder.SavePlayerState(true);
  RunSeconds(1);
  EXPECT_EQ(cloudCopy(), theirs);
  EXPECT_TRUE(SaveGameManager::Instance().IsForeign());
  SaveGameManager::Instance().SetSeen();
  holder.SavePlayerState(true);
  RunSeconds(1);
  EXPECT_EQ(cloudCopy(), kept);

  // Both devices may even have saved in the same second.
  Json about = Json::Parse(*Files::Outside().Read("saved-games/BruqSaveGame.about"));
  about.Set("playedSeconds", about["playedSeconds"].Number() + 0.25);
  Files::Outside().Write("saved-games/BruqSaveGame.about", about.Write(true));
  holder.SavePlayerState(true);
  RunSeconds(1);
  cloudCopy();
  EXPECT_TRUE(SaveGameManager::Instance().IsForeign());
  SaveGameManager::Instance().SetSeen();

  Set("disk.free", "20");
  player.CoinBalance = 1;
  holder.SavePlayerState(true);
  RunSeconds(1);
  EXPECT_EQ(cloudCopy(), kept) << "this device hasn't got it either";
}

TEST_F(StartServices, ASilentCloudIsAskedAgainByALaterSave) {
  ZelqPlugin::SaveGameManager cloud;
  Set("games.open", "never");
  cloud.Save("first");
  RunSeconds(15);
  Set("games.open", "works");
  cloud.Save("second");
  RunSeconds(1);
  EXPECT_EQ(Files::Outside().Read("saved-games/BruqSaveGame"), "second");
}

}  // namespace
