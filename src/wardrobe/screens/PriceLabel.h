#pragma once

#include "engine/References.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "state/Wallet.h"

// An amount beside the sign of its currency: <Price><PriceLabel/></Price>
class PriceLabel final : public Component {
 public:
  Ref<Image> icon;
  Ref<Text> amount;
  FIELDS(icon, amount)

  void Show(const Wallet::Amount& price);
  // Counts down to what it shows.
  void DropFrom(int before);
  int shown() const { return shown_; }

 private:
  int shown_ = 0;
};
