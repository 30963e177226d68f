// The panels that lead into voting, and the question before leaving a vote.

#include "analytics/catalogue/HomeEvents.h"
#include "analytics/catalogue/UnlockEvents.h"
#include "analytics/catalogue/VotingEvents.h"
#include "base/Format.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "core/data/ByMode.h"
#include "core/data/GameDataManager.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/Scenes.h"
#include "levels/ChapterUnlockHandler.h"
#include "levels/screens/SlotHandler.h"
#include "platform/Device.h"
#include "state/facades/ZelqGameConstants.h"
#include "ui/TextLocalization.h"
#include "ui/popups/OnlineCheck.h"
#include "voting/EventResult.h"
#include "voting/VotingEventHandler.h"
#include "voting/VotingUnlockHandler.h"
#include "voting/screens/VotingOverlayPanel.h"

namespace {

using Game = ZelqGameConstants;
using Zelq::GameManager;
using Zelq::Voting::EventResult;
using Zelq::Voting::VotingEventHandler;
namespace Events = ZelqFireBaseEvents;

std::string_view ModeName() { return Events::ChapterEventName(GameMode::Voting); }

// How many levels are still to be played.
class VotingLockPopup final : public PopupPanel {
 public:
  Ref<Text> msgDescription;
  Ref<Node> m_okayButton, m_letPlayButton;
  FIELDS(msgDescription, m_okayButton, m_letPlayButton, OnClickOkay, OnClickClose, OnClickLetsPlay)

  void ShowPopup() override {
    const bool isInLevel = Scenes::IsLoaded(Strings::SCENE_IN_GAME);
    m_okayButton->SetActive(isInLevel);
    m_letPlayButton->SetActive(!isInLevel);
    const auto& voting = GameManager::m_votingUnlockHandler;
    msgDescription->SetText(Format(TextLocalization::GetText(voting.LevelsToGoKey(), msgDescription.get()),
                                   voting.UnlockLevelRemain()));
    Report("shown", "");
  }

  void OnClickOkay() { Leave(); }
  void OnClickClose() {
    SlotHandler::ResetBUD.Raise(false);
    Report("tap", "close");
    Leave();
  }
  void OnClickLetsPlay() {
    Report("tap", "play_now");
    Leave();
  }

 private:
  static void Report(std::string_view action, std::string_view button) {
    Events::DisplayContentLockedPopup(ModeName(), action, button, WordFor(GameScreen::home));
  }
};

// The congratulation, once.
class VotingUnlockedPopup final : public PopupPanel {
 public:
  FIELDS(OnClickClose, OnClickLetsPlay)

  void ShowPopup() override { Report(GameAction::shown, ""); }

  void OnClickClose() {
    SlotHandler::ResetBUD.Raise(false);
    Report(GameAction::tap, "close");
    Leave();
  }

  void OnClickLetsPlay() {
    Zelq::Voting::VotingUnlockHandler::SetUnlockTypeEvents(playNowSource);
    if (!Device::IsOnline()) return TellOfNetwork();
    if (!GameManager::m_votingUnlockHandler.IsVotingUnlocked()) return;
    auto& progress = GameManager::m_votingUnlockHandler.ProgressData();
    progress.m_notificationShown = progress.m_isUnlockedPopupShown = true;
    Report(GameAction::tap, "letsplay");
    Events::LogSelectContent("unlocked", ModeName(), startSources[GameMode::SinglePlayer], Game::VotingPose,
                             "tap");
    if (const char* source = startSources[GameDatas::instance.GameMode]) Game::LEVELSTARTSOURCE = source;
    Game::clickedOnVoting = GameManager::fromVotingCongratsPopup = true;
    GameDataManager::SavePlayerData(false);
    Leave([] { VotingEventHandler::LoadLevelSelect(VotingLevelSelectTab::VOTING); });
  }

 private:
  static constexpr const char* playNowSource = "levelend_next";
  static constexpr ByMode<const char*> startSources{"vf_congratulation_popup_sp_levelend",
                                                    "vf_congratulation_popup_mp_levelend",
                                                    "vf_congratulation_popup_sss_levelend",
                                                    nullptr,
                                                    nullptr,
                                                    nullptr};

  static void Report(GameAction action, std::string_view button) {
    Events::LogDisplayCongratulationPopup(action, "chapter", ModeName(), playNowSource, button);
  }
  static void TellOfNetwork() {
    Events::LogSelectContent("no_internet", ModeName(), playNowSource, Game::VotingPose, "tap");
    Game::Firebase_Event_No_Internet_Source = "home";
    Game::Firebase_Event_No_Internet_ButtonSource = "vf_unlock_popup_lets_play";
    Game::NetworkAvailableAlert();
  }
};

// At home: results are waiting.
class VotingResultArrivedPopup final : public VotingOverlayPanel {
 public:
  Ref<Text> resultCountText;
  FIELDS(resultCountText, OnClickClose, OnClickLetsGo)

  void ShowPopup() override {
    VotingOverlayPanel::ShowPopup();
    resultCountText->SetText(ToText(EventResult::NotificationCount()));
    if (const auto* first = EventResult::GetResultDataNotClaimed())
      levelNameForEvent_ = VotingEventHandler::GetEventName(first->level);
    Events::LogDisplayResultArrivedPopup(GameAction::shown, levelNameForEvent_, ButtonName::none);
  }

  void OnClickClose() {
    Events::LogDisplayResultArrivedPopup(GameAction::tap, levelNameForEvent_, ButtonName::close);
    Leave();
  }
  void OnClickLetsGo() {
    Zelq::Multiplayer::ChapterUnlockHandler::SetUnlockTypeEventsBUD("vf_result_arrived_popup_home");
    Events::LogDisplayResultArrivedPopup(GameAction::tap, levelNameForEvent_, ButtonName::letsgo);
    VotingEventHandler::Instance().defaultTabLevelSelect = VotingLevelSelectTab::RESULTS;
    Leave(OpenResults);
  }

 private:
  static void OpenResults() {
    if (!IsOnlineFor("home", "letsgo")) return;
    if (GameManager::m_votingUnlockHandler.IsVotingUnlocked())
      VotingEventHandler::LoadLevelSelect(VotingLevelSelectTab::RESULTS);
    else
      LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_VOTING_LOCKED);
  }

  std::string levelNameForEvent_;
};

class VotingDontGiveUp final : public PopupPanel {
 public:
  FIELDS(OnClickYes, OnClickNo, OnClickClose)

  void ShowPopup() override { Events::LogVotingIngameBackButton(GameAction::shown, ButtonName::none); }

  void OnClickYes() {
    Events::LogVotingIngameBackButton(GameAction::tap, ButtonName::yes);
    Leave([] { VotingEventHandler::LoadLevelSelect(VotingLevelSelectTab::VOTING); });
  }
  void OnClickNo() { StayBy(ButtonName::no); }
  void OnClickClose() { StayBy(ButtonName::close); }

 private:
  void StayBy(ButtonName button) {
    Events::LogVotingIngameBackButton(GameAction::tap, button);
    Leave();
  }
};

const ComponentType<VotingLockPopup, PopupPanel> lockType;
const ComponentType<VotingUnlockedPopup, PopupPanel> unlockedType;
const ComponentType<VotingResultArrivedPopup, PopupPanel> arrivedType;
const ComponentType<VotingDontGiveUp, PopupPanel> quitType;

}  // namespace
