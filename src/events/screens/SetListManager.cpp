#include "events/screens/SetListManager.h"

#include <algorithm>

#include "analytics/catalogue/SetEvents.h"
#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/Scenes.h"
#include "state/facades/ZelqGameConstants.h"
#include "ui/Devices.h"

using Game = ZelqGameConstants;
using Zelq::GameManager;

static const ComponentType<SetListManager, OEventsListsManager> type;

void SetListManager::OnStart() {
  Game::ResetAllClickedOnValue(false);
  GameManager::ResetAllDoOpenValue();
  GameManager::doEnterSpecialEvent = GameManager::doEnterSpecialChallenge = false;
  // The entry has not been entered, or a restored game no longer has it.
  if (!set().Current() || !set().LevelsData()) return SetEnabled(false), GoToSelection();

  newStars_ = set().InGameScore();
  ZelqFireBaseEvents::LogSetLevelSelect(GameAction::shown, "");
  OEventsListsManager::OnStart();
  set().SetInGameScore(0);
  if (set().Current()->lastLevelPlayed >= Mode::Of(gameMode).MaxLevel())
    Game::LEVELSTARTSOURCE = "level_select_replay";

  progress->Show(set(), newStars_);
  progress->milestones->OnGiftTap.Add(*this, &SetListManager::OnGiftTap);
  eventInfoBtn->SetActive(SpecialEventInfo::HasPicture(set()));
  set().Progression().SetHelpShown(true);
  AutoOpenInfoPopup();
  Start(Welcome());
}

int SetListManager::OpeningPosition() {
  return set().Current()->lastLevelPlayed - (StandsOnPlayedLevel(set().InGameScore()) ? 1 : 0);
}

// For the word to those who have played all.
int SetListManager::RowsAtTheEnd() const { return set().Current()->isAllLevelsPlayed() ? 1 : 0; }

void SetListManager::AutoOpenInfoPopup() {
  if (set().CurrentEventInfoPanelShown() || !SpecialEventInfo::HasPicture(set())) return;
  set().SetCurrentEventInfoPanelShown(true);
  infoPanel->OnEnablePanel(set(), true);
}

// ---- Coming back from a level

Routine SetListManager::Welcome() {
  co_await NextFrame();
  if (newStars_ > 0)
    co_await (progress->manner().starsFly ? AddStars() : progress->animateTotalStars(newStars_, 0));
  co_await checkMilestonesAndClaim();
}

// The glide goes on while the gifts open.
Routine SetListManager::AddStars() {
  constexpr float seconds = 2, glide = 1;
  const LevelTile* tile = TileAt(std::max(set().Current()->lastLevelPlayed - 1, 0));
  const Node& from = tile ? *tile->scorePatch : scroll->node();
  starAnim->Launch(newStars_, from.position(), progress->milestones->Goal(), seconds);
  co_await progress->animateTotalStars(newStars_, seconds);
  const int next = set().Current()->lastLevelPlayed;
  if (next < Mode::Of(gameMode).MaxLevel()) scrollToPos(next, glide);
}

std::optional<int> SetListManager::NextGift(bool hasHadOne) const {
  if (!set().Current()->CanGiveNow()) return {};
  for (const int index : set().DueMilestones()) {
    const bool isMega = set().Config().milestoneRewards[static_cast<size_t>(index)].isMegaReward;
    if (isMega || !hasHadOne || !HandsOutOneAtAVisit()) return index;
  }
  return {};
}

Routine SetListManager::checkMilestonesAndClaim() {
  constexpr float pause = 1;
  for (std::optional<int> index = NextGift(false); index;) {
    co_await Until([this] { return !IsCovered(); });
    const bool isMega = set().Config().milestoneRewards[static_cast<size_t>(*index)].isMegaReward;
    co_await (isMega ? megaPopup : milestonePopup)->Present(*index, newStars_);
    progress->updateUI();
    if (isMega) co_return AfterMegaGift();
    if (Devices::GetDeviceType() == Devices::DeviceType::IPAD) Start(Scroll());
    index = NextGift(true);
    if (!index) co_return AfterGifts();
    co_await Seconds(pause);
  }
}

// Steps back to the level just played and glides on.
Routine SetListManager::Scroll() {
  constexpr float pause = 0.3f;
  const int next = set().Current()->lastLevelPlayed;
  scrollToPos(next - 1, 0);
  co_await Seconds(pause);
  if (next < Mode::Of(gameMode).MaxLevel()) scrollToPos(next, pause / 2);
}

// A gift waits until the player has nothing else before her.
bool SetListManager::IsCovered() const {
  constexpr std::string_view scenes[] = {Strings::SCENE_POPUP, Strings::SCENE_NO_INTERNET,
                                         Strings::SCENE_STORE, Strings::SCENE_LOADING,
                                         Strings::SCENE_PROFILE};
  return infoPanel->node().activeSelf() || megaRewardInfoPopup->node().activeSelf() ||
         m_oopsPanel->node().activeSelf() || GameManager::IsStartingLevel() ||
         std::ranges::any_of(scenes, [](std::string_view scene) { return Scenes::IsLoaded(scene); });
}

// ---- The ways out

void SetListManager::HandleBackButton() {
  if (!MayLeave()) return;
  ZelqFireBaseEvents::LogSetLevelSelect(GameAction::tap, "back_button");
  LeaveByBackKey();
}

void SetListManager::GoToSelection() { LeaveFor(set().twin.selectionScene, Strings::SCENE_MAIN_MENU); }
