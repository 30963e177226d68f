#pragma once

#include "base/Event.h"
#include "engine/References.h"
#include "engine/ui/Text.h"
#include "ui/currency/CurrencyTransactionAnim.h"
#include "ui/currency/HeaderCoinHandler.h"

// Greets a new player with the first coins, diamonds and tickets. They are the player's at the tap; what
// flies to the header afterwards only shows it.
class WelcomeScreen final : public Component {
 public:
  static Event<> OnPopupClosedEvent;

  Ref<Node> m_WelcomeScreen, coinPanel, diamondPanel, ticketPanel, coinPack, diamondCoinPack;
  Ref<HeaderCoinHandler> currencyHeader;
  Ref<Text> welcomeText, welcomeRewardCoins, diamondValue, ticketValue;
  Ref<CurrencyTransactionAnim> m_CoinAnimation, m_diamondAnimation, m_ticketAnimation;

  void ShowWelcomeScreen();
  void OnLetsBeginClick();
  bool isActive() const { return m_WelcomeScreen->active(); }
  FIELDS(m_WelcomeScreen, coinPanel, diamondPanel, ticketPanel, currencyHeader, coinPack, diamondCoinPack,
         welcomeText, welcomeRewardCoins, diamondValue, ticketValue, m_CoinAnimation, m_diamondAnimation,
         m_ticketAnimation, OnLetsBeginClick)

 private:
  void ShowGift();
  void OnFlightEnded();

  bool isBusy_ = false;
};
