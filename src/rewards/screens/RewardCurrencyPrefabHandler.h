#pragma once

#include <vector>

#include "engine/References.h"
#include "engine/ui/Text.h"
#include "rewards/RewardType.h"

// A reward of up to three currencies, side by side.
class RewardCurrencyPrefabHandler final : public Component {
 public:
  Ref<Node> m_coinPatch, m_diamondPatch, m_ticketPatch;
  Ref<Text> m_coinCurrencyValue, m_diamondCurrencyValue, m_ticketCurrencyValue;
  FIELDS(m_coinPatch, m_diamondPatch, m_ticketPatch, m_coinCurrencyValue, m_diamondCurrencyValue,
         m_ticketCurrencyValue)

  // Currencies that it doesn't hold are hidden.
  void Show(const std::vector<Zelq::RewardType>& rewards);
  Node& PatchOf(Zelq::RewardType::Type type) const;
};

constexpr Zelq::RewardType::Type rewardCurrencies[] = {
    Zelq::RewardType::Type::COIN, Zelq::RewardType::Type::DIAMOND, Zelq::RewardType::Type::TICKET};

// The right one of three things that belong to coins, diamonds and tickets.
template <class Thing>
const Thing& ByCurrency(Zelq::RewardType::Type type, const Thing& coin, const Thing& diamond,
                        const Thing& ticket) {
  if (type == Zelq::RewardType::Type::DIAMOND) return diamond;
  return type == Zelq::RewardType::Type::TICKET ? ticket : coin;
}
