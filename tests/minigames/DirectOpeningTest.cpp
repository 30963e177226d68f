#include "engine/Frames.h"
#include "engine/Resources.h"
#include "engine/Scenes.h"
#include "minigames/hub/screens/MiniGameLevelSelect.h"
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
  ~DirectOpening() override {
    World::Root().DestroyChildren();
    World::EndFrame();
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
TEST_F(DirectOpening, APuzzleOpens) { EXPECT_TRUE(Opens(spot_the_difference, "STD_Gameplay")); }

TEST_F(DirectOpening, AWheelThatIsWaitedForLeavesThePlayerInTheList) {
  TimedGame::Wheel().Win({MyGame::CurrencyType::Coin, 10});
  EXPECT_FALSE(Opens(spin_wheel, "SpinWheel"));
}

}  // namespace
