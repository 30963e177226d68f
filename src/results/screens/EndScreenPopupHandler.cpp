#include "results/screens/EndScreenPopupHandler.h"

#include <algorithm>
#include <cstdint>
#include <optional>
#include <utility>

#include "analytics/FirstTime.h"
#include "analytics/catalogue/SetEvents.h"
#include "analytics/catalogue/VotingEvents.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/Scenes.h"
#include "events/SpecialEventHandler.h"
#include "home/FeedbackConfig.h"
#include "home/InternalAppRaterConfig.h"
#include "levels/ChapterUnlockHandler.h"
#include "state/facades/ZelqGameConstants.h"
#include "voting/VotingUnlockHandler.h"

namespace {

using Game = ZelqGameConstants;

const ComponentType<EndScreenPopupHandler> type;

// ---- What there may be to announce

struct Announcement {
  // Empty: there is nothing to show, and the later rules aren't asked.
  std::string_view panel;
  // After it the player is left alone for the rest of the level.
  bool isLastWord = false;
};
// A rule that answers also sees to it, by itself or by its panel, that it won't answer again.
using Rule = std::optional<Announcement> (*)(GameMode played);

std::optional<Announcement> MultiplayerUnlocked(GameMode played) {
  if (played != GameMode::SinglePlayer || !Zelq::GameManager::m_chapterUnlockHandler_MP.CanShowUnlockPopup())
    return {};
  return Announcement{Strings::POPUP_CHAPTER_UNLOCKED_MP};
}

// An event that has been played needs no announcement.
bool AreEventsToBeAnnounced(GameMode played) {
  SetProgression& progress = SetHandler::Of(GameMode::SpecialEvents)->Progression();
  if (progress.TotalLevelsPlayed() > 0) progress.unlockPopUpShown = true;
  return !progress.unlockPopUpShown && played != GameMode::SpecialEvents &&
         SpecialEventHandler::LevelsPlayedTowardsUnlock() >=
             SpecialEventHandler::getSpecialEventUnlockLevel();
}

std::optional<Announcement> EventsUnlocked(GameMode played) {
  const SetHandler& events = *SetHandler::Of(GameMode::SpecialEvents);
  if (!AreEventsToBeAnnounced(played) || Game::FastTrackToggle == 1 || !events.Progress(0)) return {};
  events.Progression().unlockPopUpShown = true;
  if (events.Progress(events.FirstThatRuns())->isCurrentEventRunning())
    return Announcement{Strings::POPUP_UNLOCKED_SPECIAL_EVENT};
  return Announcement{Strings::POPUP_UNLOCKED_COMING_SOON_SPECIAL_EVENT, true};
}

std::optional<Announcement> SetEnded(GameMode played) {
  const SetHandler* set = SetHandler::Of(played);
  if (!set || !set->Progress(0) || set->Progression().endPopupShown || set->IsRewardAvailableToCollect() ||
      !set->Progress(set->FirstThatRuns())->isEventCompletedAndNewEventNotStartedYet())
    return {};
  set->Progression().SetEndPopupShown(true);
  return Announcement{Strings::POPUP_END_SPECIAL_EVENT};
}

std::optional<Announcement> EventsDueButMissing(GameMode played) {
  if (!AreEventsToBeAnnounced(played) || SetHandler::Of(GameMode::SpecialEvents)->IsAvailable()) return {};
  if (!Game::TriggeredUnlockSpecialEvent) ZelqFireBaseEvents::SpecialEventUnlock(true);
  Game::TriggeredUnlockSpecialEvent = true;
  return Announcement{};
}

std::optional<Announcement> VotingUnlocked(GameMode played) {
  const auto& voting = Zelq::GameManager::m_votingUnlockHandler;
  if (voting.UnlockData().unlockLevel < 1 || voting.UnlockLevelRemain() > 0 || played == GameMode::Voting ||
      std::exchange(Game::VotingProgressInfo().unlockPopUpShown, true))
    return {};
  Game::VotingUnlocked = true;
  if (IsFirstTime(Game::TriggeredUnlockVotingEvent)) ZelqFireBaseEvents::VotingEventUnlock();
  Game::Firebase_Event_No_Internet_Source = "levelend";
  return Announcement{Strings::POPUP_VOTING_UNLOCKED};
}

// The first that answers wins.
constexpr Rule rules[] = {MultiplayerUnlocked, EventsUnlocked, SetEnded, EventsDueButMissing, VotingUnlocked};

Announcement CheckChapterUnlock() {
  for (const Rule rule : rules) {
    if (const auto announcement = rule(GameDatas::instance.GameMode)) return *announcement;
  }
  return {};
}

// ---- What there may be to ask

bool CheckForInstaPopup() {
  constexpr int mostInARun = 4, everySoManyLooks = 5;
  if (Game::InstaPopupCounter >= mostInARun || Game::LevelsPlayedPerSession % everySoManyLooks != 0 ||
      Game::FollowInstagram)
    return false;
  ++Game::InstaPopupCounter;
  return true;
}

bool IsRatingDue() { return Zelq::GameManager::internalAppRaterConfig.CanShowAppRateUs(); }

// After these the player goes on with what she was doing.
constexpr std::string_view asides[] = {"IAPWaitResponsePopup", "AccessoryMaskPopup", "MPCIAPSuccessPopup",
                                       "NothingToRestore",     "HairMaskPopup",      "RestoreSuccess",
                                       "ShoesMaskPopup",       "RestorePurchase",    "HijabAlertHair",
                                       "SEIAPSuccessPopup",    "RestoreFail",        "InternalAppRater",
                                       "CanvasShiftPopup"};

Routine NoPopupIsLeft() {
  co_await NextFrame();  // whatever was asked for in this one has opened
  co_await Until([] { return !Scenes::IsLoaded(Strings::SCENE_POPUP); });
}

}  // namespace

// ---- The order of things

void EndScreenPopupHandler::OnStart() {
  if (std::exchange(Game::IsLevelReplayed, true)) return;
  LevelLoader::OnSceneUnloadedAction.Add(*this, [this](const std::string& scene) {
    if (scene == Strings::SCENE_POPUP && std::ranges::count(asides, LevelLoader::PreviousScene) == 0)
      popupClosed_.Finish({});
  });
  Start(HandlePopups());
}

// What comes once in a level stands before the loop; what may become due while she styles, within it.
Routine EndScreenPopupHandler::HandlePopups() {
  if (CheckForInstaPopup()) co_await Show(Strings::POPUP_INSTA_FOLLOW_POPUP);
  if (IsRatingDue()) {
    LevelLoader::LoadLevelAdditive(Strings::SCENE_INTERNAL_APPRATER, "");
    co_await CheckFeedBackPopUp();  // the form lies above
    co_await Until([] { return !IsRatingDue() && !Scenes::IsLoaded(Strings::SCENE_INTERNAL_APPRATER); });
    co_await AnotherPopup();  // she was asked for enough; no news comes by itself
  }
  for (;;) {
    for (Announcement news; !(news = CheckChapterUnlock()).panel.empty();) {
      co_await Show(news.panel);
      if (news.isLastWord) co_return;
    }
    co_await CheckFeedBackPopUp();
    co_await AnotherPopup();
  }
}

// Put off, it is still due; so it has one turn in a level.
Routine EndScreenPopupHandler::CheckFeedBackPopUp() {
  if (!Zelq::GameManager::feedbackConfig.CanShowFeedback() || std::exchange(wasFeedbackShown_, true))
    co_return;
  Game::FeedbackSource = "levelend_auto";
  co_await Show(Strings::POPUP_FEEDBACK);
}

// ---- Waits

Routine EndScreenPopupHandler::Show(std::string_view panel) {
  LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, panel);
  co_await NoPopupIsLeft();
}

Routine EndScreenPopupHandler::AnotherPopup() {
  popupClosed_ = {};
  co_await popupClosed_;
  co_await NoPopupIsLeft();
}
