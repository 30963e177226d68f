#pragma once

#include "engine/References.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "rewards/RewardType.h"

// A badge with so much of one currency; the template of its name is the usual one.
class RewardCurrencyPrefab final : public Component {
 public:
  Ref<Image> m_coinIcon, m_diamondIcon;
  Maybe<Image> m_ticketIcon;
  Ref<Text> m_currencyValue;
  FIELDS(m_coinIcon, m_diamondIcon, m_ticketIcon, m_currencyValue)

  void InitShowCurrency(Zelq::RewardType::Type type, int value);
  // Shows the badge anew, so that whatever it does on appearing draws the eye to the new number.
  void UpdateCurrencyValue(int value);
  void ForceRebuildLayoutImmediate();

  // As last given to InitShowCurrency.
  Zelq::RewardType::Type GetRewardType() const { return reward_.SelectedType; }
  int GetRewardAmount() const { return reward_.Amount; }

 private:
  Zelq::RewardType reward_;
};
