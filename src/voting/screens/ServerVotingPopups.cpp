// Panels from the time when a look cost tickets and went to the server. No way of the game leads to them;
// "PopupGallery" shows them.

#include "analytics/catalogue/VotingEvents.h"
#include "base/Clock.h"
#include "base/Format.h"
#include "base/Text.h"
#include "core/GameDatas.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "platform/Device.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "store/screens/StoreScene.h"
#include "ui/TextLocalization.h"
#include "ui/popups/PopupPanel.h"
#include "voting/screens/VotingEventLevelSelectionScreen.h"

namespace {

using Game = ZelqGameConstants;
using Zelq::Voting::VotingEventHandler;
namespace Events = ZelqFireBaseEvents;

void Fill(Text& label, std::string_view key, int number) {
  label.SetText(Format(TextLocalization::GetText(key, &label), number));
}

void GoVoting() {
  if (const auto& list = VotingEventLevelSelectionScreen::Instance)
    return list->ToggleVotingEventsPanel(VotingLevelSelectTab::VOTING);
  Game::DontTriggerEvent = false;
  VotingEventHandler::LoadLevelSelect(VotingLevelSelectTab::VOTING);
}

class VotingOutOfTicket final : public PopupPanel {
 public:
  static inline std::string EventName;
  Ref<Text> message;
  FIELDS(message, OnClickBuyTickets, OnClickVoteNow, OnClickClose)

  void ShowPopup() override {
    Fill(*message, "you_need_tickets", Cost().amount);
    Report(GameAction::shown, ButtonName::none);
  }
  void OnClickBuyTickets() {
    Report(GameAction::tap, ButtonName::buy_tickets);
    Leave([] {
      if (StoreScene::Instance) return;
      StoreScene::ScrollPoint(StoreSlot::Type::TICKET);
      LevelLoader::LoadLevelAdditive(Strings::SCENE_STORE, "");
    });
  }
  void OnClickVoteNow() {
    Report(GameAction::tap, ButtonName::vote_now);
    Leave(GoVoting);
  }
  void OnClickClose() {
    Report(GameAction::tap, ButtonName::close);
    Leave();
  }

 private:
  static const Zelq::Voting::Pack& Cost() { return VotingEventHandler::GetDefaultValues().costToEnter; }
  static void Report(GameAction action, ButtonName button) {
    Events::LogInSufficientTicketDisplay(action, ToLower(NameOf(Cost().currencyType)), EventName, button);
  }
};

class VotingEventAlreadySubmittedPopup final : public PopupPanel {
 public:
  FIELDS(OnClickOkay, OnClickClose)

  void ShowPopup() override { Events::LevelResubmitEvent(GameAction::shown, ""); }
  bool HandleBackButton() override {
    Abandon("device_backbutton");
    return true;
  }
  void OnClickOkay() { Abandon("okay"); }
  void OnClickClose() { Abandon("close"); }

 private:
  void Abandon(std::string_view button) {
    Events::LevelResubmitEvent(GameAction::tap, button);
    Events::LogVotingAbandonLevel("ingame", "already_submitted");
    ZelqPlayerState::Save(false);
    GameDatas::instance.GameMode = GameMode::Voting;
    Game::clickedOnVoting = true;
    Leave([] { LevelLoader::LoadLevel(Strings::SCENE_VOTING_EVENTS_LISTS, Strings::SCENE_IN_GAME); });
  }
};

class VotingSignInPopup final : public PopupPanel {
 public:
  FIELDS(OnClickSignIn, OnClickOkay, OnClickClose)

  void ShowPopup() override { Events::TriggerEventDisplaySignIn(GameAction::shown, ""); }
  void OnClickSignIn() { Events::TriggerEventDisplaySignIn(GameAction::tap, "signin"); }
  void OnClickOkay() { Leave(); }
  void OnClickClose() {
    Events::TriggerEventDisplaySignIn(GameAction::tap, "close");
    Leave();
  }
};

// A panel of "NoInternet": it looks for the network for a while, or leads back to the list.
class VotingNoInternetReconnectPopup final : public PopupPanel {
 public:
  Ref<Node> question, reconnecting;
  FIELDS(question, reconnecting, OnClickConnect, OnClickClose)

  bool HandleBackButton() override {
    OnClickClose();
    return true;
  }
  void OnClickConnect() {
    ShowQuestion(false);
    StopRoutines();
    Start(Reconnect());
  }
  void OnClickClose() { reconnecting->activeSelf() ? ShowQuestion(true) : Leave(GoVoting); }

 private:
  void ShowQuestion(bool isShown) {
    question->SetActive(isShown);
    reconnecting->SetActive(!isShown);
  }
  Routine Reconnect() {
    constexpr double patience = 10, period = 0.5;
    for (const double end = Clock::GameTime() + patience; Clock::GameTime() < end;) {
      if (Device::IsOnline()) co_return Leave();
      co_await Seconds(period);
    }
    ShowQuestion(true);
  }
};

class VotingWhatsNewPopup final : public PopupPanel {
 public:
  Ref<Text> ticketDescription;
  FIELDS(ticketDescription)

  void ShowPopup() override { Fill(*ticketDescription, "tickets_to_begin_with", Game::InGameTicket); }
};

const ComponentType<VotingOutOfTicket, PopupPanel> ticketsType;
const ComponentType<VotingEventAlreadySubmittedPopup, PopupPanel> submittedType;
const ComponentType<VotingSignInPopup, PopupPanel> signInType;
const ComponentType<VotingNoInternetReconnectPopup, PopupPanel> reconnectType;
const ComponentType<VotingWhatsNewPopup, PopupPanel> newsType;

}  // namespace
