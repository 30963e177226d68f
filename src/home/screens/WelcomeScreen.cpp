#include "home/screens/WelcomeScreen.h"

#include <algorithm>
#include <utility>

#include "analytics/catalogue/StartEvents.h"
#include "base/Saturate.h"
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
  // The gift brings them back. What was bought before a reinstall may have been delivered already, and stays.
  Player::CoinBalance = *Player::BoughtCoin;
  Player::DiamondBalance = *Player::BoughtDiamond;
  Player::TicketBalance = *Player::BoughtTicket;
  Player::FtueTapToStyleMainMenu = 1;
  welcomeRewardCoins->SetText(ToText(*Game::InGameCoin));
  diamondValue->SetText(ToText(*Game::InGameDiamond));
  ticketValue->SetText(ToText(*Game::InGameTicket));
  coinPack->SetActive(!HasDiamonds());
  diamondCoinPack->SetActive(HasDiamonds());
  diamondPanel->SetActive(HasDiamonds());
  m_WelcomeScreen->SetActive(true);
  // The makers may have changed the gift.
  RemoteConfigManager::OnRemoteConfigLoadedAction.Add(*this, [this] {
    ticketValue->SetText(ToText(*Game::InGameTicket));
    Presses::Changed();
  });
  Report(GameAction::shown, "");
}

void WelcomeScreen::OnLetsBeginClick() {
  if (std::exchange(isBusy_, true)) return;
  Report(GameAction::tap, "claim");
  // The starting balances may have come in meanwhile, and are the gift. A purchase that came late is not.
  const auto missing = [](int gift, int balance, int bought) {
    return std::max(0, SaturatedDifference(gift, std::max(0, balance - bought)));
  };
  const int coins = missing(Game::InGameCoin, Player::CoinBalance, Player::BoughtCoin),
            diamonds = HasDiamonds()
                           ? missing(Game::InGameDiamond, Player::DiamondBalance, Player::BoughtDiamond)
                           : 0,
            tickets = missing(Game::InGameTicket, Player::TicketBalance, Player::BoughtTicket);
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
