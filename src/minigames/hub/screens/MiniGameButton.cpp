#include <algorithm>

#include "analytics/catalogue/RewardEvents.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/Scenes.h"
#include "engine/Tween.h"
#include "engine/ui/SnappingPages.h"
#include "minigames/MiniGameTimersUpdater.h"
#include "minigames/hub/screens/MiniGameLevelSelect.h"
#include "results/screens/ResultScreen.h"
#include "state/facades/ZelqGameConstants.h"
#include "ui/BackKey.h"

namespace {

using Game = ZelqGameConstants;

// The store can be opened from these too, and there the list has no place.
bool IsListOutOfReach() {
  using enum BackRank;
  constexpr BackRank above[] = {DailyRewards, RewardInterface, RewardInterfaceV2, AssetPurchase,
                                SpinWheel,    ScratchCard,     SpotTheDifference, WordConnect};
  return std::ranges::any_of(above, BackKey::IsTaken);
}

// The way to the free games from another screen. It shows one after the other, and shakes those that wait.
class MiniGameButton final : public Component {
 public:
  // Where it stands.
  GameScreen gameScreen = GameScreen::none;
  Ref<SnappingPages> scroll;
  FIELDS(gameScreen, scroll, OnMiniGameButtonClick)

  void OnMiniGameButtonClick() {
    const bool isOpenBelow = static_cast<bool>(MiniGameLevelSelect::Instance);
    if (!isOpenBelow && !MiniGameLevelSelect::Open(gameScreen)) return;
    if (Scenes::IsLoaded(Strings::SCENE_STORE)) {
      Game::accessedMiniGameFromStore = true;
      LevelLoader::UnloadAdditive(Strings::SCENE_STORE);
    }
    if (isOpenBelow) return;
    ZelqFireBaseEvents::LogMiniGameRewardButton(GameAction::tap, gameScreen, "minigame");
    if (gameScreen == GameScreen::levelend && ResultScreen::instance)
      ResultScreen::instance->result().Report("chapter_endscreen_2", GameAction::tap, "minigame");
  }

 protected:
  void OnEnable() override { Start(TurnPages()); }
  void OnDisable() override { StopRoutines(); }
  void OnStart() override {
    if (gameScreen == GameScreen::store && IsListOutOfReach()) return node().SetActive(false);
    if (!MiniGameLevelSelect::Instance)
      ZelqFireBaseEvents::LogMiniGameRewardButton(GameAction::shown, gameScreen, "");
  }

 private:
  Routine TurnPages() {
    for (;;) {
      const int page = scroll->CurrentPage();
      if (MiniGameTimersUpdater::instance && MiniGameTimersUpdater::instance->IsMiniGameUnlocked(page))
        co_await PunchRotation(*scroll->content->child(page)->child(0), {0, 0, 15}, 1, 10, 1, Ease::InQuad)
            .After(1);
      co_await Seconds(3);
      scroll->NextScreen();
    }
  }
};

const ComponentType<MiniGameButton> type;

}  // namespace
