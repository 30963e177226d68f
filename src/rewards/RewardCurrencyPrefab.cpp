#include "rewards/RewardCurrencyPrefab.h"

#include "base/Text.h"
#include "engine/ComponentKind.h"
#include "engine/ui/Layout.h"

using Type = Zelq::RewardType::Type;

static const ComponentType<RewardCurrencyPrefab> componentType;

void RewardCurrencyPrefab::InitShowCurrency(Type type, int value) {
  reward_ = {type, value};
  m_coinIcon->node().SetActive(type == Type::COIN);
  m_diamondIcon->node().SetActive(type == Type::DIAMOND);
  if (m_ticketIcon) m_ticketIcon->node().SetActive(type == Type::TICKET);
  m_currencyValue->SetText(ToText(value));
}

void RewardCurrencyPrefab::UpdateCurrencyValue(int value) {
  node().SetActive(false);
  m_currencyValue->SetText(ToText(value));
  node().SetActive(true);
}

void RewardCurrencyPrefab::ForceRebuildLayoutImmediate() { Layouts::Rebuild(node()); }
