#include "levels/screens/SlotHandler.h"

#include "analytics/catalogue/HomeEvents.h"
#include "analytics/catalogue/ResultEvents.h"
#include "base/Format.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "core/data/ByMode.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/Scenes.h"
#include "levels/BUDIconsSO.h"
#include "levels/ChapterUnlockHandler.h"
#include "levels/Mode.h"
#include "levels/SuperStarStudioUnlockHandler.h"
#include "platform/Device.h"
#include "state/facades/ZelqGameConstants.h"

namespace {

using Game = ZelqGameConstants;
using Zelq::GameManager;
using Zelq::Multiplayer::ChapterUnlockHandler;
namespace Events = ZelqFireBaseEvents;

const ComponentType<SlotUI> slotType;
const ComponentType<SlotHandler> barType;

SlotUI::State StateOf(GameMode mode) {
  if (mode == GameMode::Multiplayer) {
    const ChapterUnlockHandler& duels = GameManager::m_chapterUnlockHandler_MP;
    return {duels.IsChapterLocked(), duels.CanShowNotification(), Game::LevelsPlayed,
            duels.UnlockData().unlockLevel, duels.UnlockLevelRemain()};
  }
  if (mode == GameMode::SuperstarStudio) {
    const auto& studio = SuperStarStudioUnlockHandler::Instance;
    return {studio.IsSuperStarStudioLocked(), studio.ShowNotification(false),
            Game::LevelsPlayed + Game::MultiPlayerLevelsPlayed,
            studio.CurrentUnlockData().UnLockBatchOnLevelComplete, studio.UnlockLevelRemain()};
  }
  return {};
}

}  // namespace

// ---- The bar

Event<bool> SlotHandler::ToggleSelection, SlotHandler::ResetBUD;

void SlotHandler::OnStart() {
  for (const auto& child : node().children()) {
    auto* slot = child->Get<SlotUI>();
    if (!slot) continue;
    slots_.emplace_back(*slot);
    const GameMode mode = slot->currentSlotMode;
    const SlotUI::State state = StateOf(mode);
    slot->UpdateSlotUI(state);
    child->SetActive(mode != GameMode::SuperstarStudio);
    if (mode == GameDatas::instance.GameMode) currentModeSlot_ = *slot;
    if (state.isLocked || !state.hasNews) continue;
    if (mode == GameMode::Multiplayer) Events::LogUnlockChapterMP();
    if (mode == GameMode::SuperstarStudio) Events::LogUnlockChapterSSS();
  }
  SelectPlayed();

  ToggleSelection.Add(*this, [this](bool isEnabled) {
    for (const Ref<SlotUI>& slot : slots_) slot->SetSelectedTab(isEnabled);
  });
  ResetBUD.Add(*this, [this](bool) {
    ChapterUnlockHandler::SetUnlockTypeEventsBUD("");
    SelectPlayed();
  });
  LevelLoader::OnSceneUnloadedAction.Add(*this, [this](const std::string&) { SelectPlayed(); });
}

void SlotHandler::SelectPlayed() {
  for (const Ref<SlotUI>& slot : slots_) slot->SetSelectedTab(slot.get() == currentModeSlot_.get());
}

// ---- A slot

void SlotUI::UpdateSlotUI(const State& state) {
  state_ = state;
  lockParent->SetActive(state.isLocked);
  slotIndicator->SetActive(state.hasNews);
  levelText->SetText(Format("{0}/{1}", state.levelsPlayed, state.levelsNeeded));
  if (const auto icons = Resources::Data<BUDIconsSO>(BUDIconsSO::AssetPath)) {
    const Color color = icons->GetOverlayColor(currentSlotMode);
    m_DeselctedIcon->SetPicture(icons->GetIcon(currentSlotMode));
    if (Game::ToggleNewBUDLayout) {
      slotTitle->color = levelText->color = color;
    } else {
      patchColor->color = color;
    }
    m_selectedIcon->SetPicture(icons->GetIcon(currentSlotMode));
  }
  patchColor->node().SetActive(!Game::ToggleNewBUDLayout);
  Events::TriggerDisplayBUD(currentSlotMode, GameAction::shown, state.isLocked, state.levelsPending);
}

void SlotUI::SetSelectedTab(bool isEnabled) {
  m_selectedIcon->node().parent()->SetActive(isEnabled);
  m_DeselctedIcon->node().SetActive(!isEnabled || Game::ToggleNewBUDLayout);
}

void SlotUI::OnBUDSlotClick() {
  constexpr ByMode<const char*> source{"singleplayer_levelend",     "multiplayer_levelend",
                                       "superstar_studio_levelend", "special_event_levelend",
                                       "singleplayer_levelend",     "singleplayer_levelend"};
  if (m_selectedIcon->node().active() || GameManager::IsStartingLevel()) return;
  ChapterUnlockHandler::SetUnlockTypeEventsBUD(source[GameDatas::instance.GameMode]);
  Events::TriggerDisplayBUD(currentSlotMode, GameAction::tap, state_.isLocked, state_.levelsPending);
  if (!Enter()) return;
  SlotHandler::ToggleSelection.Raise(false);
  SetSelectedTab(true);
}

void SlotUI::LogSelect(std::string_view state) const {
  const int position = currentSlotMode == GameMode::SinglePlayer  ? Game::SinglePlayerPos
                       : currentSlotMode == GameMode::Multiplayer ? Game::MultiPlayerPos
                                                                  : Game::SuperStarStudioPos;
  Events::LogSelectContent(state, Events::ChapterEventName(currentSlotMode),
                           ChapterUnlockHandler::unlockTypeEventsBUD(), position, "tap");
}

bool SlotUI::Enter() {
  const bool isDuels = currentSlotMode == GameMode::Multiplayer;
  if (currentSlotMode == GameMode::NONE) {
    LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, "MoreGamesPopup");
    return true;
  }
  if (StateOf(currentSlotMode).isLocked) {
    LogSelect("locked");
    LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP,
                                   isDuels ? Strings::POPUP_UNLOCK_CHAPTER_MP_LevelEnd
                                           : Strings::POPUP_SUPERSTARSTUDIO_LevelLock_LevelEnd);
    return true;
  }
  if (currentSlotMode != GameMode::SinglePlayer && !Device::IsOnline()) {
    LogSelect("no_internet");
    Game::Firebase_Event_No_Internet_ButtonSource = isDuels ? "promo" : "bud";
    Game::Firebase_Event_No_Internet_Source = "levelend";
    return Game::NetworkAvailableAlert();
  }

  LogSelect("unlocked");
  GameManager::ResetAllDoOpenValue();
  Game::ResetAllClickedOnValue(false);
  if (isDuels) {
    auto& progress = GameManager::m_chapterUnlockHandler_MP.ProgressData();
    Game::clickedOnStyleEvent = progress.m_notificationShown = progress.m_isUnlockedPopupShown = true;
  } else if (currentSlotMode == GameMode::SuperstarStudio) {
    SuperStarStudioUnlockHandler::Instance.HideNotification();
    GameManager::doOpenSuperStarStudio = true;
  } else {
    GameManager::doOpenStyleDiary = true;
  }
  GameDatas::instance.GameMode = currentSlotMode;
  LevelLoader::LoadLevel(Mode::Of(currentSlotMode).listScene, Strings::SCENE_MAIN_MENU);
  return true;
}
