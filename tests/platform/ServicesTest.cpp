#include "PlatformTest.h"
#include "platform/Ads.h"
#include "platform/Analytics.h"
#include "platform/Consent.h"
#include "platform/Device.h"
#include "platform/GamesService.h"
#include "platform/InstallationId.h"
#include "platform/PurchaseService.h"
#include "platform/Push.h"
#include "platform/RemoteConfiguration.h"
#include "platform/SystemSheet.h"

using ServicesTest = PlatformTest;

namespace {

// Writes down what the ad kit reports.
class AdDiary : public Object {
 public:
  AdDiary() {
    Ads::On().videoOpened.Add(*this, [this] { entries += "opened "; });
    Ads::On().videoRewarded.Add(*this, [this](const std::string& placement) { entries += placement + " "; });
    Ads::On().videoClosed.Add(*this, [this] { entries += "closed "; });
    Ads::On().videoShowFailed.Add(*this, [this](const std::string&) { entries += "failed "; });
    Ads::On().impression.Add(*this, [this](const Ads::Impression&) { entries += "paid "; });
  }
  std::string entries;
};

}  // namespace

TEST_F(ServicesTest, VideosEndAsTold) {
  Ads::Start("key", {Ads::Unit::Video});
  NextFrame();
  const struct {
    const char *setting, *value, *expected;
  } cases[] = {{"ads.video", "", "opened paid gift closed "},
               {"ads.video", "refuse", "opened paid closed "},
               {"ads.video", "fail", "failed "},
               {"ads.video", "never", ""},
               {"ads.video.load", "fail", "failed "},
               {"ads.reward", "late", "opened paid closed gift "},
               {"sheet.video", "skip", "opened paid closed "}};
  for (const auto& each : cases) {
    AdDiary diary;
    Set(each.setting, each.value);
    Ads::ShowVideo("gift");
    Pass(1);
    EXPECT_EQ(diary.entries, each.expected) << each.setting << "=" << each.value;
    Set(each.setting, "");
  }
}

TEST_F(ServicesTest, AnAnswerMayComeLate) {
  Set("remote.fetch", "late:5,fail:no luck");
  const auto fetch = RemoteConfiguration::Fetch(30);
  Pass(4.9);
  EXPECT_FALSE(fetch.ended());
  Pass(0.2);
  EXPECT_EQ(fetch.ending(), Ending::Failed);
  EXPECT_EQ(fetch.error(), "no luck");
}

TEST_F(ServicesTest, APresenterAnswersForThePlayer) {
  std::vector<SheetAnswer> shown;
  SystemSheets::SetPresenter([&](const SystemSheet&, const SheetAnswer& answer) { shown.push_back(answer); });
  const auto asked = Device::AskPermission("android.permission.POST_NOTIFICATIONS");
  EXPECT_FALSE(asked.ended());
  shown.back().Finish("deny");
  EXPECT_EQ(asked.answer(), Device::Permission::ShouldAsk);
  Device::AskPermission("android.permission.POST_NOTIFICATIONS");
  shown.back().Finish("deny");
  SystemSheets::SetPresenter({});
  // After two refusals only the settings page helps.
  EXPECT_EQ(Device::AskPermission("android.permission.POST_NOTIFICATIONS").answer(),
            Device::Permission::Denied);
  Device::OpenAppSettings();
  EXPECT_EQ(Device::PermissionFor("android.permission.POST_NOTIFICATIONS"), Device::Permission::Granted);
}

TEST_F(ServicesTest, PaidPurchasesAreDeliveredUntilFinished) {
  const std::vector<PurchaseService::Product> catalogue{
      {.sku = "coins", .title = "Coins", .description = "", .price = 1234.5},
      {.sku = "noads", .title = "No ads", .description = "", .price = 2.99, .consumable = false}};
  EXPECT_EQ(Finish(PurchaseService::Buy("coins")).error(), "NotInitilized");
  const auto products = Finish(PurchaseService::Start(catalogue));
  EXPECT_EQ(products.answer()[0].priceText, "$1,234.50");

  Set("purchase.buy", "refuse");
  EXPECT_EQ(Finish(PurchaseService::Buy("coins")).error(), "Cancelled");
  Set("purchase.buy", "");
  EXPECT_TRUE(Finish(PurchaseService::Buy("noads", "for Ann")).done());
  EXPECT_EQ(Finish(PurchaseService::Buy("noads")).error(), "DuplicateTransaction");

  // The app ended before the player got anything.
  Object owner;
  std::vector<PurchaseService::Purchase> delivered;
  PurchaseService::Delivered().Add(owner, [&](const auto& purchase) { delivered.push_back(purchase); });
  StartApp();
  EXPECT_TRUE(Finish(PurchaseService::Start(catalogue)).answer()[1].owned);
  ASSERT_EQ(delivered.size(), 1u);
  EXPECT_EQ(delivered[0].note, "for Ann");
  PurchaseService::Finish(delivered[0]);
  Finish(PurchaseService::Start(catalogue));
  EXPECT_EQ(delivered.size(), 1u);
  EXPECT_EQ(Finish(PurchaseService::Restore()).answer().size(), 1u);
}

TEST_F(ServicesTest, ASavedGameOutlivesTheData) {
  EXPECT_EQ(Finish(GamesService::SignInSilently()).ending(), Ending::Refused);
  EXPECT_TRUE(Finish(GamesService::SignIn()).done());
  const auto game = Finish(GamesService::Open("Save")).answer();
  EXPECT_EQ(Finish(GamesService::Read(game)).answer(), "");
  Finish(GamesService::Commit({"Save", "today", 60}, "progress"));
  const std::string id = Finish(InstallationId::Id()).answer();

  std::filesystem::remove_all(Files::Data().path());
  Clock::MoveDeviceDate(1000);
  StartApp();
  EXPECT_TRUE(Finish(GamesService::SignInSilently()).done());
  const auto found = Finish(GamesService::Open("Save")).answer();
  EXPECT_EQ(found.description, "today");
  EXPECT_EQ(Finish(GamesService::Read(found)).answer(), "progress");
  EXPECT_NE(Finish(InstallationId::Id()).answer(), id);
}

TEST_F(ServicesTest, AFullDiskMakesOneInstallationNotMany) {
  const auto nextId = [] {
    Clock::MoveDeviceDate(1000);
    return Finish(InstallationId::Id()).answer();
  };
  Set("disk.free", "0");
  const std::string id = nextId();
  EXPECT_EQ(nextId(), id);
  Set("disk.free", "100");
  EXPECT_EQ(nextId(), id);
  StartApp();
  EXPECT_EQ(nextId(), id);
}

TEST_F(ServicesTest, ConsentAlwaysAnswers) {
  EXPECT_TRUE(Finish(Consent::Update({})).done());
  EXPECT_EQ(Consent::CurrentStatus(), Consent::Status::NotRequired);
  Set("device.locale", "de_DE");
  Finish(Consent::Update({}));
  EXPECT_FALSE(Consent::CanRequestAds());
  Finish(Consent::ShowFormIfRequired());
  EXPECT_EQ(Consent::CurrentStatus(), Consent::Status::Obtained);
  EXPECT_TRUE(Consent::AdditionalConsent().starts_with("2~"));

  Set("consent.update", "never");
  const auto silent = Consent::Update({});
  Pass(11);
  EXPECT_EQ(silent.ending(), Ending::Failed);
}

TEST_F(ServicesTest, RemoteValuesCountOnceActivated) {
  Files::Packed().Write("remote-configuration.json", R"({"timer":60,"list":"1,2"})");
  EXPECT_TRUE(Finish(RemoteConfiguration::Fetch(0)).done());
  EXPECT_EQ(RemoteConfiguration::Text("timer"), "");
  Finish(RemoteConfiguration::Activate());
  EXPECT_EQ(RemoteConfiguration::Text("timer"), "60");
  EXPECT_EQ(RemoteConfiguration::Text("list"), "1,2");
  Set("remote.value.timer", "5");
  EXPECT_EQ(RemoteConfiguration::Text("timer"), "5");
}

TEST_F(ServicesTest, TheOutboxKeepsTheOrder) {
  Analytics::LogEvent("spend", {{"item", "dress"}, {"price", int64_t{5}}, {"rate", 0.5}, {"item", "dress"}});
  Device::ShowToast("hello");
  Pass(0.1);
  const std::string event =
      R"({"sent":"analytics","event":"spend","parameters":{"item":"dress","price":5,"rate":0.5,"item":"dress"}})";
  ASSERT_EQ(Outbox::Lines().size(), 2u);
  EXPECT_EQ(Outbox::Lines()[0], event);
  EXPECT_EQ(Files::Outside().Read("outbox.jsonl"), event + "\n" + Outbox::Lines()[1] + "\n");
}

TEST_F(ServicesTest, ATappedMessageArrivesOpened) {
  Object owner;
  std::string link;
  Push::Register();
  Push::MessageReceived().Add(owner, [&](const Push::Message& message) {
    if (message.opened) link = message.data.at("open_url");
  });
  Set("push.message", R"({"open_url":"https://news.styling.example"})");
  EXPECT_EQ(link, "https://news.styling.example");
}
