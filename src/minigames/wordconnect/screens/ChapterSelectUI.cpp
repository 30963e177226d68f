#include "ads/ZelqAdHelper.h"
#include "analytics/catalogue/RewardEvents.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/ui/Button.h"
#include "state/facades/ZelqGameConstants.h"

namespace ZelqPlugin::WordConnect {

// The word puzzle's tile on the home screen.
class ChapterSelectUI final : public Component {
 public:
  Maybe<Button> playBtn, mainBtn;
  FIELDS(playBtn, mainBtn)

 protected:
  void OnCreate() override {
    for (Button* button : {playBtn.get(), mainBtn.get()}) {
      if (button) button->tap.Add(*this, Open);
    }
  }

 private:
  static void Open() {
    namespace Events = ZelqFireBaseEvents;
    if (!ZelqGameConstants::NetworkAvailable(true)) return;
    ZelqGameConstants::currentMiniGame = MyGame::CurrentMiniGame::word_connect;
    ZelqGameConstants::isMiniGame = ZelqAdHelper::isIngameTimeStarted = true;
    Events::MinigamePopupSource = GameScreen::home_banner;
    Events::LogDisplayMiniGame(GameAction::shown, Events::EventLabels::WORD_CONNECT_GAME, "");
    LevelLoader::LoadLevelAdditive(Strings::SCENE_MINI_GAME_WORD_CONNECT, "");
  }
};

static const ComponentType<ChapterSelectUI> type("WordConnectTile");

}  // namespace ZelqPlugin::WordConnect
