#include "home/screens/WhatsNewPopup.h"

#include <utility>

#include "ads/ScreenCover.h"
#include "analytics/catalogue/HomeEvents.h"
#include "analytics/catalogue/RewardEvents.h"
#include "analytics/catalogue/SetEvents.h"
#include "base/Text.h"
#include "challenge/MainChallengeHandler.h"
#include "core/GameDatas.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "events/SpecialEventHandler.h"
#include "home/screens/MainMenuScript.h"
#include "state/facades/ZelqGameConstants.h"
#include "ui/TextLocalize.h"
#include "ui/popups/PopupTransaction.h"

using Game = ZelqGameConstants;
namespace Events = ZelqFireBaseEvents;

void WhatsNewPopup::ShowPopup(std::function<void()> callback) {
  Events::LogWhatsNewPopup(GameAction::shown, analyticsEventText, "");
  closeCallback_ = std::move(callback);
  CoverScreen(true);
}

void WhatsNewPopup::OnDestroy() { CoverScreen(false); }

void WhatsNewPopup::ReportTap(std::string_view button) const {
  Events::LogWhatsNewPopup(GameAction::tap, analyticsEventText, button);
}

void WhatsNewPopup::OnClickClose() {
  ReportTap("close");
  Close();
}

Routine WhatsNewPopup::Shrink() {
  PopupTransaction& window = *node().GetBelow<PopupTransaction>();
  while (window.isScaling()) co_await NextFrame();
  const Request<bool> shrunk;
  window.DisablePanel(Finishing(shrunk));
  co_await shrunk;
  node().Destroy();
  if (const auto callback = std::exchange(closeCallback_, {})) callback();
}

// Announces the special event or the challenge.
class WhatsNewPopupMain : public WhatsNewPopup {
 public:
  GameMode popupMode = GameMode::SpecialEvents;
  virtual void OnClickLetsPlay() {
    ReportTap("letsplay");
    OpenSpecialEvent();
  }
  void OpenSpecialEvent();
  FIELDS(popupMode, OnClickLetsPlay, OpenSpecialEvent)
};

void WhatsNewPopupMain::OpenSpecialEvent() {
  const bool isChallenge = popupMode == GameMode::SpecialChallenge;
  const GameMode mode = isChallenge ? GameMode::SpecialChallenge : GameMode::SpecialEvents;
  const auto& challenges = Zelq::SpecialChallenge::MainChallengeHandler::instance;
  const auto& events = SpecialEventHandler::instance;
  const bool isAvailable = isChallenge ? challenges && challenges->IsSpecialChallengeAvailable()
                                       : events && events->isSpecialEventAvailable();
  if (!isAvailable) return Close();
  if (!Game::NetworkAvailable(true)) return;
  GameDatas::instance.GameMode = mode;
  if (isChallenge) Events::DisplaySpecialChallengeSource = "whats_new_popup";
  LevelLoader::LoadLevel(SetHandler::Of(mode)->twin.selectionScene, Strings::SCENE_MAIN_MENU);
  Events::LogSelectContent("unlocked", Events::ChapterEventName(mode), "home", 1, "tap");
  Events::TapFtueChapterOfSet(mode, "home");
}

// Leads to the small games instead.
class WhatsNewPopupMainV2 final : public WhatsNewPopupMain {
  void OnClickLetsPlay() override {
    ReportTap("letsplay");
    OpenRewardScreen();
  }

  void OpenRewardScreen() {
    if (!Game::NetworkAvailable(true)) return;
    Events::MinigamePopupSource = GameScreen::home;
    LevelLoader::LoadLevelAdditive(Strings::SCENE_MINI_GAME_LEVELSELECT, "");
    node().Destroy();
  }
};

// Announces the voting: with the tickets to begin with, or with the way there.
class WhatsNewPopupVoting final : public WhatsNewPopup {
 public:
  bool IsShowingFirstTime = false;
  Ref<Text> ticketDescription, ticketCountText;
  Ref<Node> firstPanel, secondPanel;

  void ShowPopup(std::function<void()> callback) override {
    InitPanel();
    WhatsNewPopup::ShowPopup(std::move(callback));
  }
  void OnClickYippeeButton() {
    ReportTap("yippie");
    Close();
  }
  void OnClickLetsPlay() {
    ReportTap("lets_play");
    node().Destroy();
    if (!MainMenuScript::instance) return;
    Events::votingLevelSelectOpenedSource = "whats_new_popup";
    MainMenuScript::instance->StartVotingMode();
  }
  FIELDS(IsShowingFirstTime, ticketDescription, ticketCountText, firstPanel, secondPanel, OnClickYippeeButton,
         OnClickLetsPlay)

 private:
  void InitPanel() {
    const int tickets = Game::InGameTicket;
    ticketCountText->SetText(ToText(tickets));
    TextLocalize::manageLocalizedText(*ticketDescription, tickets, "tickets_to_begin_with", -1);
    firstPanel->SetActive(IsShowingFirstTime);
    secondPanel->SetActive(!IsShowingFirstTime);
  }
};

static const ComponentType<WhatsNewPopup> type;
static const ComponentType<WhatsNewPopupMain, WhatsNewPopup> mainType;
static const ComponentType<WhatsNewPopupMainV2, WhatsNewPopupMain> secondType;
static const ComponentType<WhatsNewPopupVoting, WhatsNewPopup> votingType;
