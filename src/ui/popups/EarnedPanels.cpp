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
  const int *first, *second;
};
const Earned earned[] = {
    {Strings::POPUP_COIN_ADDED, "coins_earned", "coins_earned", &coins, nullptr},
    {Strings::POPUP_DIAMOND_ADDED, "you_earned_diamond", "you_earned_diamonds", &diamonds, nullptr},
    {Strings::POPUP_TICKET_ADDED, "you_earned_ticket", "you_earned_tickets", &tickets, nullptr},
    {Strings::POPUP_COIN_DIAMOND_ADDED, "you_earned_singular_coin_diamond", "you_earned_coin_diamonds",
     &diamonds, &coins},
    {Strings::POPUP_COIN_TICKET_ADDED, "you_earned_singular_coin_ticket", "you_earned_singular_coin_tickets",
     &tickets, &coins},
    {Strings::POPUP_DIAMOND_TICKET_ADDED, "you_earned_singular_diamond_ticket", "you_earned_diamonds_ticket",
     &diamonds, &tickets},
};

const char* ComboKey() {
  if (diamonds >= 2) return "you_earned_combo";
  return tickets >= 2 ? "you_earned_singular_combo" : "you_earned_singular_combo_2";
}

}  // namespace

std::string EarnedText(std::string_view panelName) {
  if (panelName == Strings::POPUP_RELAY_COINS_ADDED)
    return Format(TextLocalization::Get("coins_earned"), *Game::TotalRelayVideoCoins);
  if (panelName == Strings::POPUP_COMBO_ADDED)
    return Format(TextLocalization::Get(ComboKey()), diamonds, tickets, coins);
  const auto found = std::ranges::find(earned, panelName, &Earned::panel);
  if (found == std::end(earned)) return {};
  const std::string text = TextLocalization::Get(*found->first < 2 ? found->one : found->many);
  return found->second ? Format(text, *found->first, *found->second) : Format(text, *found->first);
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
