#pragma once

#include "state/Wallet.h"
#include "state/facades/Saved.h"

template <MyGame::CurrencyType currency>
struct TellsHeaders {
  static void After(int value) { Wallet::BalanceSet().Raise(currency, value); }
};

// What money the player has, and where it came from. Features earn and spend through the Wallet.
struct PlayerBalances {
 private:
  using State = PlayerStateScriptObj;

 public:
  static constexpr Saved<&State::CoinBalance, AtLeastZero, TellsHeaders<MyGame::CurrencyType::Coin>>
      CoinBalance;
  static constexpr Saved<&State::DiamondBalance, AtLeastZero, TellsHeaders<MyGame::CurrencyType::Diamond>>
      DiamondBalance;
  static constexpr Saved<&State::TicketBalance, AtLeastZero, TellsHeaders<MyGame::CurrencyType::Ticket>>
      TicketBalance;
  // Coins and diamonds of a level that was handed in and has still to show its result.
  // If the game ends in between, the next start pays them: `Submission` sets them, and `LevelResult`
  // clears them as it pays.
  static constexpr Saved<&State::PendingReward, AtLeastZero> PendingReward;
  static constexpr Saved<&State::PendingDiamonds, AtLeastZero> PendingDiamonds;

  static constexpr Saved<&State::EarnedCoin, AtLeastZero> EarnedCoin;
  static constexpr Saved<&State::EarnedDiamond, AtLeastZero> EarnedDiamond;
  static constexpr Saved<&State::EarnedTicket, AtLeastZero> EarnedTicket;
  static constexpr Saved<&State::BoughtCoin, AtLeastZero> BoughtCoin;
  static constexpr Saved<&State::BoughtDiamond, AtLeastZero> BoughtDiamond;
  static constexpr Saved<&State::BoughtTicket, AtLeastZero> BoughtTicket;
  static constexpr Saved<&State::CoinsEarnedOverall> CoinsEarnedOverall;
  static constexpr Saved<&State::DiamondEarnedOverall> DiamondEarnedOverall;
  static constexpr Saved<&State::TicketEarnedOverall, AtLeastZero> TicketEarnedOverall;

  static constexpr Saved<&State::WatchedVideoForCoinsCount> WatchedVideoForCoinsCount;
  static constexpr Saved<&State::WatchedVideoForDiamondsCount, ReadOnly> WatchedVideoForDiamondsCount;
  static constexpr Saved<&State::WatchedVideoForTicketsCount, ReadOnly> WatchedVideoForTicketsCount;

  static int GetCurrencyBalance(MyGame::CurrencyType type);
  // What the items cost today that were bought with this currency.
  static int GetTotalValueSpent(MyGame::CurrencyType currencyType);
};
