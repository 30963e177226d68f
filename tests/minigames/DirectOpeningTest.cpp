#include "base/Clock.h"
#include "core/services/RemoteConfigManager.h"
#include "engine/Frames.h"
#include "engine/Resources.h"
#include "engine/Scenes.h"
#include "minigames/hub/screens/MiniGameLevelSelect.h"
#include "rewards/DailyRewardsManager.h"
#include "rewards/RewardSystem.h"
#include "rewards/TimedGame.h"
#include "state/StateTest.h"
#include "state/facades/ZelqGameConstants.h"

namespace {

using enum MyGame::CurrentMiniGame;

class DirectOpening : public StateTest {
 protected:
  DirectOpening() {
    Resources::AddFolder(ASSETS);
    Resources::AddFolder(ART);
  }

  static RewardSystem& GiftClock() { return World::Root().AddChild("clock").Add<RewardSystem>(); }
  static void BeginDailyRewards() {
    RemoteConfigManager::HasFetchCompleted = true;
    World::Root().AddChild("daily").Add<Zelq::DailyRewards::DailyRewardsManager>();
  }

  static bool Opens(MyGame::CurrentMiniGame game, std::string_view scene) {
    EXPECT_TRUE(MiniGameLevelSelect::Open(GameScreen::recommended_mode_upsell_popup, game));
    RunFrames(4);
    EXPECT_TRUE(MiniGameLevelSelect::Instance);
    EXPECT_FALSE(ZelqGameConstants::OpenMiniGame);
    return Scenes::IsLoaded(scene);
  }
};

TEST_F(DirectOpening, AWheelThatIsReadyOpens) { EXPECT_TRUE(Opens(spin_wheel, "SpinWheel")); }
TEST_F(DirectOpening, ACardThatIsReadyOpens) { EXPECT_TRUE(Opens(scratch_card, "ScratchCard")); }
TEST_F(DirectOpening, APicturePuzzleOpens) { EXPECT_TRUE(Opens(spot_the_difference, "STD_Gameplay")); }
TEST_F(DirectOpening, AWordPuzzleOpens) { EXPECT_TRUE(Opens(word_connect, "WordConnect")); }

TEST_F(DirectOpening, AWheelThatIsWaitedForLeavesThePlayerInTheList) {
  TimedGame::Wheel().Win({MyGame::CurrencyType::Coin, 10});
  EXPECT_FALSE(Opens(spin_wheel, "SpinWheel"));
}

TEST_F(DirectOpening, AGiftThatWaitsOpens) {
  GiftClock();
  EXPECT_TRUE(Opens(special_gift, "Rewards"));
}

TEST_F(DirectOpening, AGiftThatIsTakenDoesNot) {
  GiftClock().ResetTimer();
  EXPECT_FALSE(Opens(special_gift, "Rewards"));
}

TEST_F(DirectOpening, TheDailyRewardOpensWhenItIsDue) {
  BeginDailyRewards();
  Clock::MoveDeviceDate(int64_t{25} * 3'600'000);
  EXPECT_TRUE(Opens(daily_reward, "DailyReward"));
}

TEST_F(DirectOpening, TheDailyRewardDoesNotBefore) {
  BeginDailyRewards();
  EXPECT_FALSE(Opens(daily_reward, "DailyReward"));
}

}  // namespace
