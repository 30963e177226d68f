#include "levels/screens/SlotHandler.h"

#include <algorithm>
#include <stdexcept>

#include "analytics/catalogue/HomeEvents.h"
#include "analytics/catalogue/ResultEvents.h"
#include "base/AppSettings.h"
#include "base/Format.h"
#include "base/Saturate.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "core/data/ByMode.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "events/SpecialEventHandler.h"
#include "levels/BUDIconsSO.h"
#include "levels/ChapterUnlockHandler.h"
#include "levels/Mode.h"
#include "levels/SuperStarStudioUnlockHandler.h"
#include "platform/Device.h"
#include "state/facades/ZelqGameConstants.h"
#include "ui/popups/PopUp.h"
#include "voting/VotingUnlockHandler.h"

namespace {

using Game = ZelqGameConstants;
using Zelq::GameManager;
using Zelq::Multiplayer::ChapterUnlockHandler;
namespace Events = ZelqFireBaseEvents;

const ComponentType<SlotUI> slotType;
const ComponentType<SlotHandler> barType;

const AppSettings::Known settings({"bar.newLayout"});

// ---- What each mode brings to its slot

struct Door {
  GameMode mode;
  SlotUI::State (*state)() = [] { return SlotUI::State{}; };
  // Once for a bar whose slot carries the dot.
  void (*reportNews)() = nullptr;
  std::string_view lockPopup = {};
  // On the home screen, for the reports.
  int (*position)() = [] { return 0; };
  // The button, in the report of a missing network. Null: the mode needs none; empty: the last one's stays.
  const char* offlineButton = nullptr;
  void (*enter)();
};

void OpenList(GameMode mode, bool& wayIn) {
  GameManager::ResetAllDoOpenValue();
  Game::ResetAllClickedOnValue(false);
  wayIn = true;
  GameDatas::instance.GameMode = mode;
  LevelLoader::LoadLevel(Mode::Of(mode).listScene, Strings::SCENE_MAIN_MENU);
}

SlotUI::State DuelsState() {
  const ChapterUnlockHandler& duels = GameManager::m_chapterUnlockHandler_MP;
  return {.isLocked = duels.IsChapterLocked(),
          .hasNews = duels.CanShowNotification(),
          .levelsPlayed = Game::LevelsPlayed,
          .levelsNeeded = duels.UnlockData().unlockLevel,
          .levelsPending = duels.UnlockLevelRemain()};
}

void EnterDuels() {
  GameManager::m_chapterUnlockHandler_MP.SetAnnounced();
  OpenList(GameMode::Multiplayer, Game::clickedOnStyleEvent);
}

SlotUI::State StudioState() {
  const auto& studio = SuperStarStudioUnlockHandler::Instance;
  return {.presence = SlotUI::Presence::ReportedOnly,
          .isLocked = studio.IsSuperStarStudioLocked(),
          .hasNews = studio.ShowNotification(false),
          .levelsPlayed = SaturatedSum<int>(Game::LevelsPlayed, Game::MultiPlayerLevelsPlayed),
          .levelsNeeded = studio.CurrentUnlockData().UnLockBatchOnLevelComplete,
          .levelsPending = studio.UnlockLevelRemain()};
}

void EnterStudio() {
  SuperStarStudioUnlockHandler::Instance.HideNotification();
  OpenList(GameMode::SuperstarStudio, GameManager::doOpenSuperStarStudio);
}

SlotUI::State EventsState() {
  const SetHandler& events = *SetHandler::Of(GameMode::SpecialEvents);
  const int played = SpecialEventHandler::LevelsPlayedTowardsUnlock();
  const int needed = SpecialEventHandler::getSpecialEventUnlockLevel();
  return {.presence = events.IsAvailable() ? SlotUI::Presence::Shown : SlotUI::Presence::Absent,
          .isLocked = played < needed && !events.Progression().unlockPopUpShown,
          .hasNews = played >= needed && events.Current() && !events.Current()->hasUserEntered,
          .levelsPlayed = played,
          .levelsNeeded = needed,
          .levelsPending = SpecialEventHandler::UnlockLevelRemain()};
}

// The home screen leads on.
void EnterEvents() {
  GameManager::ResetAllDoOpenValue();
  Game::ResetAllClickedOnValue(false);
  GameManager::doEnterSpecialEvent = true;
  LevelLoader::LoadLevel(Strings::SCENE_MAIN_MENU, "ScoreScene");
}

SlotUI::State VotingState() {
  const auto& voting = GameManager::m_votingUnlockHandler;
  const auto& progress = Game::VotingProgressInfo();
  const int pending = voting.UnlockLevelRemain();
  // The count falls when a set of events leaves, but what has been opened stays open.
  return {.isLocked = !voting.IsVotingUnlocked() && !progress.unlockPopUpShown,
          .hasNews = pending <= 0 && !progress.HasUserEnteredEvent,
          .levelsPlayed = voting.TotalLevelPlayToUnlockVotingMode(),
          .levelsNeeded = voting.UnlockData().unlockLevel,
          .levelsPending = pending};
}

// Each has its slot in the template. They tell their news in this order.
const Door doors[] = {
    {.mode = GameMode::SinglePlayer,
     .position = []() -> int { return Game::SinglePlayerPos; },
     .enter = [] { OpenList(GameMode::SinglePlayer, GameManager::doOpenStyleDiary); }},
    {.mode = GameMode::Multiplayer,
     .state = DuelsState,
     .reportNews = Events::LogUnlockChapterMP,
     .lockPopup = Strings::POPUP_UNLOCK_CHAPTER_MP_LevelEnd,
     .position = []() -> int { return Game::MultiPlayerPos; },
     .offlineButton = "promo",
     .enter = EnterDuels},
    {.mode = GameMode::SpecialEvents,
     .state = EventsState,
     .reportNews = Events::LogUnlockChapterSE,
     .lockPopup = Strings::POPUP_LOCKED_SPECIAL_EVENT,
     .offlineButton = "bud",
     .enter = EnterEvents},
    {.mode = GameMode::SuperstarStudio,
     .state = StudioState,
     .reportNews = Events::LogUnlockChapterSSS,
     .lockPopup = Strings::POPUP_SUPERSTARSTUDIO_LevelLock_LevelEnd,
     .position = []() -> int { return Game::SuperStarStudioPos; },
     .offlineButton = "bud",
     .enter = EnterStudio},
    {.mode = GameMode::Voting,
     .state = VotingState,
     .reportNews = Events::LogUnlockChapterVoting,
     .lockPopup = Strings::POPUP_VOTING_LOCKED,
     .position = []() -> int { return Game::VotingPose; },
     .offlineButton = "",
     .enter = [] { OpenList(GameMode::Voting, Game::clickedOnVoting); }},
    {.mode = GameMode::NONE,
     .enter = [] { LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, "MoreGamesPopup"); }},
};

const Door& DoorOf(GameMode mode) {
  const auto door = std::ranges::find(doors, mode, &Door::mode);
  if (door == std::end(doors)) throw std::logic_error("the bar has a slot that leads nowhere");
  return *door;
}

}  // namespace

// ---- The bar

Event<bool> SlotHandler::ToggleSelection, SlotHandler::ResetBUD;

void SlotHandler::OnStart() {
  if (AppSettings::Flag("bar.newLayout", false)) Game::ToggleNewBUDLayout = true;
  oldLayout->SetActive(!Game::ToggleNewBUDLayout);
  newLayout->SetActive(Game::ToggleNewBUDLayout);
  for (const auto& child : (Game::ToggleNewBUDLayout ? newLayout : oldLayout)->children()) {
    auto* slot = child->Get<SlotUI>();
    if (!slot) continue;
    slots_.emplace_back(*slot);
    slot->UpdateSlotUI(DoorOf(slot->currentSlotMode).state());
    if (slot->currentSlotMode == GameDatas::instance.GameMode) currentModeSlot_ = *slot;
  }
  for (const Door& door : doors) {
    if (const SlotUI::State state = door.state(); state.hasNews && !state.isLocked) door.reportNews();
  }
  SelectPlayed();

  ToggleSelection.Add(*this, [this](bool isEnabled) {
    for (const Ref<SlotUI>& slot : slots_) slot->SetSelectedTab(isEnabled);
  });
  ResetBUD.Add(*this, [this](bool) {
    ChapterUnlockHandler::SetUnlockTypeEventsBUD("");
    SelectPlayed();
  });
  PopUp::OnBackButtonEvent.Add(*this, [] { ResetBUD.Raise(false); });
  LevelLoader::OnSceneUnloadedAction.Add(*this, [this](const std::string&) {
    // A popup may have opened a lock.
    for (const Ref<SlotUI>& slot : slots_) slot->ShowMarks(DoorOf(slot->currentSlotMode).state());
    SelectPlayed();
  });
}

void SlotHandler::SelectPlayed() {
  for (const Ref<SlotUI>& slot : slots_) slot->SetSelectedTab(slot.get() == currentModeSlot_.get());
}

// ---- A slot

void SlotUI::UpdateSlotUI(const State& state) {
  node().SetActive(state.presence == Presence::Shown);
  ShowMarks(state);
  if (const auto icons = Resources::Data<BUDIconsSO>(BUDIconsSO::AssetPath)) {
    const Color color = icons->GetOverlayColor(currentSlotMode);
    m_DeselctedIcon->SetPicture(icons->GetIcon(currentSlotMode));
    if (Game::ToggleNewBUDLayout) {
      slotTitle->color = levelText->color = color;
    } else {
      patchColor->color = color;
      m_selectedIcon->SetPicture(icons->GetIcon(currentSlotMode));
    }
  }
  if (state.presence != Presence::Absent)
    Events::TriggerDisplayBUD(currentSlotMode, GameAction::shown, state.isLocked, state.levelsPending);
}

void SlotUI::ShowMarks(const State& state) {
  state_ = state;
  lockParent->SetActive(state.isLocked);
  slotIndicator->SetActive(state.hasNews);
  levelText->SetText(Format("{0}/{1}", state.levelsPlayed, state.levelsNeeded));
}

void SlotUI::SetSelectedTab(bool isEnabled) {
  selected->SetActive(isEnabled);
  m_DeselctedIcon->node().SetActive(!isEnabled || Game::ToggleNewBUDLayout);
}

void SlotUI::OnBUDSlotClick() {
  constexpr ByMode<const char*> source{"singleplayer_levelend",     "multiplayer_levelend",
                                       "superstar_studio_levelend", "special_event_levelend",
                                       "singleplayer_levelend",     "singleplayer_levelend"};
  if (selected->active() || GameManager::IsStartingLevel()) return;
  ChapterUnlockHandler::SetUnlockTypeEventsBUD(source[GameDatas::instance.GameMode]);
  Events::TriggerDisplayBUD(currentSlotMode, GameAction::tap, state_.isLocked, state_.levelsPending);
  if (!Enter()) {
    if (currentSlotMode == GameMode::SpecialEvents) SlotHandler::ResetBUD.Raise(false);
    return;
  }
  SlotHandler::ToggleSelection.Raise(false);
  SetSelectedTab(true);
}

void SlotUI::LogSelect(std::string_view state) const {
  if (currentSlotMode == GameMode::NONE) return;
  Events::LogSelectContent(state, Events::ChapterEventName(currentSlotMode),
                           ChapterUnlockHandler::unlockTypeEventsBUD(), DoorOf(currentSlotMode).position(),
                           "tap");
}

bool SlotUI::Enter() {
  const Door& door = DoorOf(currentSlotMode);
  const bool asksNetworkFirst = door.mode == GameMode::SpecialEvents;
  if (door.state().isLocked && (!asksNetworkFirst || Device::IsOnline())) {
    LogSelect("locked");
    LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, door.lockPopup);
    return true;
  }
  if (door.offlineButton && !Device::IsOnline()) {
    LogSelect("no_internet");
    if (*door.offlineButton) Game::Firebase_Event_No_Internet_ButtonSource = door.offlineButton;
    Game::Firebase_Event_No_Internet_Source = "levelend";
    return Game::NetworkAvailableAlert();
  }
  LogSelect("unlocked");
  door.enter();
  return true;
}
