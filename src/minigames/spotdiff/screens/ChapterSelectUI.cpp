#include <utility>

#include "ads/ZelqAdHelper.h"
#include "analytics/catalogue/PuzzleEvents.h"
#include "analytics/catalogue/RewardEvents.h"
#include "base/Format.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/References.h"
#include "engine/ui/Text.h"
#include "minigames/spotdiff/LevelsConfig.h"
#include "minigames/spotdiff/SavedProgress.h"
#include "state/facades/ZelqGameConstants.h"

namespace ZelqPlugin::STD {
namespace {

namespace Events = ZelqFireBaseEvents;
using Game = ZelqGameConstants;

// The puzzle's tile on the home screen: how far the player is, and the way in.
class ChapterSelectUI final : public Component {
 public:
  Ref<Text> levelsCountText;
  Ref<Node> levelCompleteTick;
  FIELDS(levelsCountText, levelCompleteTick, OnClickPlayButton)

  void OnClickPlayButton() {
    constexpr const char* name = "spot_the_difference";
    if (!Game::NetworkAvailable(true)) return;
    Game::currentMiniGame = MyGame::CurrentMiniGame::spot_the_difference;
    ZelqAdHelper::isIngameTimeStarted = Game::isMiniGame = Game::isSTDOpened = true;
    Events::MinigamePopupSource = GameScreen::home_banner;
    Events::LogDisplayMiniGame(GameAction::shown, name, "");
    Events::LogDisplayMiniGameGamePlay_STD("tap", "start", "no", GetProgression().currentLevel, name);
    LevelLoader::LoadLevelAdditive(Strings::SCENE_MINI_GAME_STD, "");
  }

 protected:
  void OnStart() override {
    if (const auto config = LevelsConfig::Load()) levelCount_ = config->levelInfo.Count();
    levelsCountText->node().parent()->SetActive(levelCount_ > 0);
  }

  // The level changes in the puzzle, and with progress that is restored.
  void OnFrame() override {
    const int level = GetProgression().currentLevel;
    if (std::exchange(currentLevel_, level) == level) return;
    levelsCountText->SetText(Format("{0}/{1}", level, levelCount_));
    levelCompleteTick->SetActive(level >= levelCount_);
  }

 private:
  int levelCount_ = 0, currentLevel_ = -1;
};

const ComponentType<ChapterSelectUI> type("SpotTile");

}  // namespace
}  // namespace ZelqPlugin::STD
