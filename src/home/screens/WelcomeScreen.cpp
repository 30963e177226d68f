#include "home/screens/WelcomeScreen.h"

#include <utility>

#include "analytics/catalogue/StartEvents.h"
#include "base/Text.h"
#include "core/services/RemoteConfigManager.h"
#include "engine/ComponentKind.h"
#include "engine/input/Presses.h"
#include "home/screens/MainMenuScript.h"
#include "state/Wallet.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "ui/TextLocalization.h"

using Game = ZelqGameConstants;
using Player = ZelqPlayerState;
using MyGame::CurrencyType;

static const ComponentType<WelcomeScreen> type;

Event<> WelcomeScreen::OnPopupClosedEvent;

static bool HasDiamonds() { return Game::DiamondRange > 0; }

static void Report(GameAction action, std::string_view button) {
  ZelqFireBaseEvents::LogWelcomeScreenAction(action, Game::InGameCoin, button, Game::InGameTicket,
                                             HasDiamonds() ? *Game::InGameDiamond : 0);
}

void WelcomeScreen::ShowWelcomeScreen() {
  TextLocalization::GetText("brightorbit1", welcomeText.get());
  Player::FtueTapToStyleMainMenu = 1;
  ShowGift();
  // Until she takes it, the makers may change it.
  RemoteConfigManager::OnRemoteConfigLoadedAction.Add(*this, [this] {
    if (isBusy_) return;
    ShowGift();
    Presses::Changed();
  });
  coinPack->SetActive(!HasDiamonds());
  diamondCoinPack->SetActive(HasDiamonds());
  diamondPanel->SetActive(HasDiamonds());
  m_WelcomeScreen->SetActive(true);
  Report(GameAction::shown, "");
}

void WelcomeScreen::ShowGift() {
  // The gift brings them back. What was bought before a reinstall may have been delivered already, and stays.
  Player::CoinBalance = *Player::BoughtCoin;
  Player::DiamondBalance = *Player::BoughtDiamond;
  Player::TicketBalance = *Player::BoughtTicket;
  welcomeRewardCoins->SetText(ToText(*Game::InGameCoin));
  diamondValue->SetText(ToText(*Game::InGameDiamond));
  ticketValue->SetText(ToText(*Game::InGameTicket));
}

void WelcomeScreen::OnLetsBeginClick() {
  if (std::exchange(isBusy_, true)) return;
  Report(GameAction::tap, "claim");
  const int coins = Game::InGameCoin, diamonds = HasDiamonds() ? *Game::InGameDiamond : 0,
            tickets = Game::InGameTicket;
  Wallet::Grant(
      {{CurrencyType::Coin, coins}, {CurrencyType::Diamond, diamonds}, {CurrencyType::Ticket, tickets}},
      [] { Player::IsFirstRun = false; });

  m_ticketAnimation->StartAnimation(CurrencyType::Ticket, tickets, ticketPanel.get(),
                                    currencyHeader->TicketEffectPoint());
  if (HasDiamonds())
    m_diamondAnimation->StartAnimation(CurrencyType::Diamond, diamonds, diamondPanel.get(),
                                       currencyHeader->DiamondEffectPoint());
  m_CoinAnimation->StartAnimation(CurrencyType::Coin, coins, coinPanel.get(),
                                  currencyHeader->CoinEffectPoint(), [this](bool isOver) {
                                    if (isOver) OnFlightEnded();
                                  });
}

void WelcomeScreen::OnFlightEnded() {
  ZelqFireBaseEvents::FTUEGameFlowStart("new");
  MainMenuScript::LogHomeScreenFirebaseEvent();
  Game::CanShowBackButton = true;
  m_WelcomeScreen->SetActive(false);
  OnPopupClosedEvent.Raise();
}
