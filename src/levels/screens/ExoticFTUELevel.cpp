#include <utility>

#include "analytics/catalogue/StylingEvents.h"
#include "core/GameDatas.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "levels/screens/OEventsListsManager.h"
#include "levels/screens/SlotHandler.h"
#include "results/screens/ResultScreen.h"
#include "state/facades/ZelqGameConstants.h"
#include "ui/popups/PopupPanel.h"

namespace Events = ZelqFireBaseEvents;

// Introduces the levels with the exotic models, over single player's list or over a result.
class ExoticFTUELevel final : public PopupPanel {
 public:
  FIELDS(OnClickCloseBtn, OnClickPlayStyleDiary, OnClickStore, HidePopup, ShowPopupFromHome)

  void ShowPopup() override { Events::DisplayExoticLevelIntroPopup(GameAction::shown, "", "levelselect"); }

  // For whoever wants it out of the way without an answer; the two go together.
  void HidePopup() {
    Events::DisplayExoticLevelIntroPopup(GameAction::shown, "", sourceScreen_);
    Leave();
  }
  void ShowPopupFromHome() { sourceScreen_ = IsOverTheList() ? "levelselect" : "levelend"; }

  void OnClickCloseBtn() {
    if (!std::exchange(isActive_, false)) return;
    Events::DisplayExoticLevelIntroPopup(GameAction::tap, "close", sourceScreen_);
    SlotHandler::ResetBUD.Raise(false);
    Leave();
  }

  void OnClickPlayStyleDiary() {
    if (!std::exchange(isActive_, false)) return;
    Events::DisplayExoticLevelIntroPopup(GameAction::tap, "letsplay", sourceScreen_);
    GameDatas::instance.GameMode = GameMode::SinglePlayer;
    ZelqGameConstants::clickedOnStyleDiary = true;
    Leave([] {
      if (IsOverTheList())
        OEventsListsManager::instance->OpenLastPlayedLevel();
      else if (const auto& result = ResultScreen::instance)
        result->navigation->OnClickNextButton();
    });
  }

  void OnClickStore() {
    if (std::exchange(isActive_, false))
      Leave([] { LevelLoader::LoadLevelAdditive(Strings::SCENE_STORE, ""); });
  }

 private:
  static bool IsOverTheList() {
    const auto& list = OEventsListsManager::instance;
    return list && list->gameMode == GameMode::SinglePlayer;
  }

  const char* sourceScreen_ = "home";
  bool isActive_ = true;
};

static const ComponentType<ExoticFTUELevel, PopupPanel> type;
