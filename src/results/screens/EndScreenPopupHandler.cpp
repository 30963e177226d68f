#include "results/screens/EndScreenPopupHandler.h"

#include <algorithm>
#include <utility>

#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "levels/ChapterUnlockHandler.h"
#include "state/facades/ZelqGameConstants.h"

namespace {

const ComponentType<EndScreenPopupHandler> type;

// After these the player goes on with what she was doing.
constexpr std::string_view asides[] = {"IAPWaitResponsePopup", "AccessoryMaskPopup", "MPCIAPSuccessPopup",
                                       "NothingToRestore",     "HairMaskPopup",      "RestoreSuccess",
                                       "ShoesMaskPopup",       "RestorePurchase",    "HijabAlertHair",
                                       "SEIAPSuccessPopup",    "RestoreFail",        "InternalAppRater",
                                       "CanvasShiftPopup"};
constexpr std::string_view announcements[] = {"VotingUnlockedPopup", "SpecialEventUnLocked",
                                              "Chapter_Unlocked_MP", "InstaFollowPopup",
                                              "SuperstarStudioUnlock"};

}  // namespace

void EndScreenPopupHandler::OnStart() {
  if (std::exchange(ZelqGameConstants::IsLevelReplayed, true)) return;
  LevelLoader::OnSceneUnloadedAction.Add(*this, &EndScreenPopupHandler::OnSceneUnloadedCallback);
  HandlePopups();
}

void EndScreenPopupHandler::HandlePopups() { CheckChapterUnlock(); }

void EndScreenPopupHandler::CheckChapterUnlock() {
  if (isChapterUnlockPopupOn_) return;
  if (Zelq::GameManager::m_chapterUnlockHandler_MP.CanShowUnlockPopup() &&
      GameDatas::instance.GameMode == GameMode::SinglePlayer) {
    isChapterUnlockPopupOn_ = true;
    LevelLoader::ReplacePopup(Strings::POPUP_CHAPTER_UNLOCKED_MP);
  }
}

void EndScreenPopupHandler::OnSceneUnloadedCallback(const std::string& sceneName) {
  const std::string& panel = LevelLoader::PreviousScene;
  if (sceneName != Strings::SCENE_POPUP || std::ranges::count(asides, panel) > 0) return;
  if (std::ranges::count(announcements, panel) > 0 && !std::exchange(isChapterUnlockPopupOn_, false)) return;
  HandlePopups();
}
