#include "ui/popups/EarnedPanels.h"

#include <algorithm>

#include "analytics/catalogue/VideoEvents.h"
#include "base/Format.h"
#include "base/Text.h"
#include "core/data/Strings.h"
#include "engine/Node.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "ui/TextLocalization.h"

namespace {

using Game = ZelqGameConstants;

const int& coins = Game::StoreWatchVideoRewardCoin;
const int& diamonds = Game::StoreWatchVideoRewardDiamond;
const int& tickets = Game::StoreWatchVideoRewardTicket;

struct Earned {
  std::string_view panel;
  const char *one, *many;  // by the first amount
  int Money::*first, Money::*second;

  bool IsAllOf(const Money& money) const {
    const int kinds = (money.coins > 0) + (money.diamonds > 0) + (money.tickets > 0);
    return money.*first > 0 && (second ? kinds == 2 && money.*second > 0 : kinds == 1);
  }
};
constexpr Earned earned[] = {
    {Strings::POPUP_COIN_ADDED, "coins_earned", "coins_earned", &Money::coins, nullptr},
    {Strings::POPUP_DIAMOND_ADDED, "you_earned_diamond", "you_earned_diamonds", &Money::diamonds, nullptr},
    {Strings::POPUP_TICKET_ADDED, "you_earned_ticket", "you_earned_tickets", &Money::tickets, nullptr},
    {Strings::POPUP_COIN_DIAMOND_ADDED, "you_earned_singular_coin_diamond", "you_earned_coin_diamonds",
     &Money::diamonds, &Money::coins},
    {Strings::POPUP_COIN_TICKET_ADDED, "you_earned_singular_coin_ticket", "you_earned_singular_coin_tickets",
     &Money::tickets, &Money::coins},
    {Strings::POPUP_DIAMOND_TICKET_ADDED, "you_earned_singular_diamond_ticket", "you_earned_diamonds_ticket",
     &Money::diamonds, &Money::tickets},
};

std::string TextOf(const Earned& kind, const Money& money) {
  const int first = money.*kind.first;
  const std::string text = TextLocalization::Get(first < 2 ? kind.one : kind.many);
  return kind.second ? Format(text, first, money.*kind.second) : Format(text, first);
}

std::string TextOfAll(const Money& money) {
  const char* key = money.diamonds >= 2  ? "you_earned_combo"
                    : money.tickets >= 2 ? "you_earned_singular_combo"
                                         : "you_earned_singular_combo_2";
  return Format(TextLocalization::Get(key), money.diamonds, money.tickets, money.coins);
}

}  // namespace

std::string EarnedText(const Money& money) {
  if (money.coins > 0 && money.diamonds > 0 && money.tickets > 0) return TextOfAll(money);
  const auto found = std::ranges::find_if(earned, [&](const Earned& each) { return each.IsAllOf(money); });
  return found == std::end(earned) ? "" : TextOf(*found, money);
}

std::string EarnedText(std::string_view panelName) {
  if (panelName == Strings::POPUP_RELAY_COINS_ADDED)
    return Format(TextLocalization::Get("coins_earned"), *Game::TotalRelayVideoCoins);
  const Money money{coins, diamonds, tickets};
  if (panelName == Strings::POPUP_COMBO_ADDED) return TextOfAll(money);
  const auto found = std::ranges::find(earned, panelName, &Earned::panel);
  return found == std::end(earned) ? "" : TextOf(*found, money);
}

void ShowEarned(std::string_view panelName, const Node& panel) {
  const bool all = panelName == Strings::POPUP_COMBO_ADDED;
  for (const char* currency : {"Coin", "Diamond", "Ticket"})
    panel.FindBelow(currency)->SetActive(all || Contains(panelName, currency));
}

void ReportEarned(std::string_view panelName, GameAction action, std::string_view buttonName) {
  const bool all = panelName == Strings::POPUP_COMBO_ADDED;
  const bool isEarned = all || std::ranges::find(earned, panelName, &Earned::panel) != std::end(earned);
  if (!isEarned) return;

  std::string currencies;
  const auto amountOf = [&](const char* currency, const char* name, int amount) {
    if (!all && !Contains(panelName, currency)) return 0;
    currencies += (currencies.empty() ? "" : "_") + std::string(name);
    return amount;
  };
  const int coin = amountOf("Coin", "coins", coins);
  const int diamond = amountOf("Diamond", "diamonds", diamonds);
  const int ticket = amountOf("Ticket", "tickets", tickets);
  // Panels with several currencies are the third of the series, before anything was counted.
  const int counted = ZelqPlayerState::WatchedVideoForCoinsCount;
  const int index = counted == 0 && Contains(currencies, "_") ? 3 : counted;
  ZelqFireBaseEvents::TriggerCurrencyRewardPopup(action, index, "endscreen", currencies, coin, diamond,
                                                 ticket, buttonName);
}
