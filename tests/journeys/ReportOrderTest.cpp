#include "OwnGame.h"
#include "platform/Files.h"

// Whoever reads the reports in a row sees what led to what.
namespace {

constexpr const char* script = R"(given short-of-money
do steps/open-a-level
tap tabDress
tap dress_25
wait InAppPurchase
open Rewards
wait takeFree
sleep 0.6
tap takeFree
wait doubleItButton
sleep 2
tap doubleItButton
do steps/watch-video
)";

TEST(ReportOrder, APanelComesBeforeTheTrialAndAVideoBeforeItsMoney) {
  const OwnGame game("report-order");
  ASSERT_TRUE(game.Play(script));
  const std::string sent = Folder(game.folder).Read("data/.device/outbox.jsonl").value();
  const auto last = [&](const std::string& event) { return sent.rfind("\"event\":\"" + event + "\""); };
  EXPECT_LT(last("display_insufficient_currency_popup"), last("tap_clear"));
  EXPECT_LT(last("unlock_item"), last("total_coins_earned"));
}

}  // namespace
