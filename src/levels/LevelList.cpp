#include "levels/LevelList.h"

#include <algorithm>

#include "core/GameManager.h"
#include "levels/ChapterUnlockHandler.h"
#include "levels/SuperStarStudioUnlockHandler.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "state/records/ScriptableObjectHolder.h"

namespace {

using Game = ZelqGameConstants;
using Player = ZelqPlayerState;
using enum GameMode;

Zelq::Multiplayer::ChapterUnlockHandler& Duels() { return Zelq::GameManager::m_chapterUnlockHandler_MP; }

bool& UnlockedFtueShownLevelSelect() {
  return ScriptableObjectHolder::instance.PlayerStateScriptObj.unlockedFtueShownLevelSelect_SSS;
}

// Counted from 1; after the very last level it begins again.
int LastPlayed(const auto& saved, int levels) {
  if (saved >= levels) saved = 0;
  return saved;
}

bool UseUp(const auto& flag) {
  if (!flag) return false;
  flag = false;
  return true;
}

}  // namespace

bool LevelList::IsOfASet() const { return mode_.id == SpecialEvents || mode_.id == SpecialChallenge; }

int LevelList::OpenFromTheStart() const {
  if (mode_.id == SinglePlayer) return Game::DefaultLevelsUnlocked;
  if (mode_.id == Multiplayer) return Game::Default_MP_LevelsUnlocked;
  return 0;
}

bool LevelList::IsReachable(int position) const {
  if (mode_.id == SuperstarStudio &&
      SuperStarStudioUnlockHandler::Instance.IsSuperStarStudioLevelLocked(position + 1))
    return false;
  return position <= mode_.LevelsPlayed() || position < OpenFromTheStart();
}

bool LevelList::IsLocked(int position) const {
  const bool scoreKeepsItOpen = mode_.id != Multiplayer;
  return !IsReachable(position) && !(scoreKeepsItOpen && BestScore(position) > 0);
}

float LevelList::BestScore(int position) const {
  const EventInfo* look = Player::GetEventInfo(mode_.family, mode_.LevelAt(position), true);
  return look && look->isCracked ? look->score : 0;
}

void LevelList::CompleteIfOpenFromTheStart(int position) const {
  if (position >= (IsOfASet() ? mode_.LevelsPlayed() : OpenFromTheStart() - 1)) return;
  EventInfo& look = *Player::GetEventInfo(mode_.family, mode_.LevelAt(position), false);
  if (look.isCracked) return;
  if (!IsOfASet() && mode_.LevelsPlayed() < mode_.MaxLevel()) {
    if (mode_.id == SinglePlayer) ++Game::LevelsPlayed;
    SuperStarStudioUnlockHandler::Instance.OnSPMPLevelComplete();
  }
  look.levelComplete(0);
}

int LevelList::TakeOpeningPosition() const {
  const int levels = mode_.MaxLevel(), played = mode_.LevelsPlayed();
  const auto dueOr = [&](int last) { return played < levels ? played : last; };
  if (mode_.id == SinglePlayer) {
    const int position = dueOr(LastPlayed(Game::LAST_PLAYED_OFFLINE_LEVEL, levels));
    return UseUp(Player::IsFirstStyleDiary) ? 0 : position;
  }
  if (mode_.id == Multiplayer) {
    const int position = dueOr(LastPlayed(Game::LAST_PLAYED_ONLINE_LEVEL, levels));
    if (UseUp(Player::IsFirstStyleEvent)) return 0;
    const bool areAllOpen = played < levels && OpenFromTheStart() == levels;
    return areAllOpen ? std::max(Game::LAST_PLAYED_LEVEL - 1, 0) : position;
  }
  return dueOr(LastPlayed(Game::LAST_PLAYED_SUPERSTARSTUDIO_LEVEL, levels));
}

int LevelList::NextPosition() const {
  const int due = std::min(mode_.LevelsPlayed(), mode_.MaxLevel() - 1);
  return IsLocked(due) ? std::max(due - 1, 0) : due;
}

bool LevelList::IsHintDue() const {
  if (mode_.id == SinglePlayer) return Player::FtueTapToStyleLevel != 1;
  if (mode_.id == Multiplayer) return Duels().CanShowLevelSelectFtue();
  if (mode_.id == SpecialChallenge) return mode_.LevelsPlayed() == 0;
  return mode_.id == SuperstarStudio && !UnlockedFtueShownLevelSelect();
}

void LevelList::MarkHintAsShowing() const {
  if (mode_.id == SinglePlayer) Game::canShowFtueStartLevel1_sp = true;
  if (mode_.id == Multiplayer) Game::canShowFtueStartLevel1_mp = true;
  if (mode_.id == SuperstarStudio) Game::canShowFtueStartLevel1_sss = true;
}

void LevelList::MarkHintAsDone() const {
  if (mode_.id == SinglePlayer || IsOfASet() || !IsHintDue()) return;
  bool& isDone = mode_.id == Multiplayer ? Duels().ProgressData().m_levelSelectFtueShown
                                         : UnlockedFtueShownLevelSelect();
  isDone = true;
  Player::Save(false);
}
