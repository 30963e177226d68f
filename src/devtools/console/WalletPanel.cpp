#include <utility>

#include "base/EnumNames.h"
#include "base/Format.h"
#include "base/Text.h"
#include "devtools/console/PanelBase.h"
#include "engine/ComponentKind.h"
#include "engine/References.h"
#include "engine/ui/Button.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Text.h"
#include "state/facades/ZelqPlayerState.h"

namespace ZelqPlugin::DevConsole {
namespace {

using Player = ZelqPlayerState;

// Sets a balance, whatever its button says. That goes past the wallet, which only adds, and past the cloud.
class WalletPanel final : public PanelBase {
 public:
  enum class Currency { NONE = -1, COIN, DIAMOND, TICKET };

  Ref<Dropdown> currencyList;
  Ref<InputField> amountField;
  Ref<Button> creditButton;
  Ref<Text> description, coinText, diamondText, ticketText;

  void OnDropDownValueChanged(int value) {
    constexpr int presets[] = {0, 1000, 50, 10};
    currency_ = static_cast<Currency>(value - 1);
    creditAmount_ = presets[value];
    const bool isChosen = currency_ != Currency::NONE;
    amountField->SetTextQuietly(ToText(creditAmount_));
    amountField->interactable = creditButton->interactable = isChosen;
    description->SetText(
        isChosen ? Format("Use below Inputfield to change {0} value to add in wallet.", NameOf(currency_))
                 : "Select Currency Type from Dropdown");
    LabelButton(isChosen ? "Add {0} {1}" : "Update Currency Value");
  }

  void OnEndEditInputField(const std::string& value) {
    const int64_t amount = ParseWhole(value).value_or(0);
    creditAmount_ = std::in_range<int>(amount) ? static_cast<int>(amount) : 0;
    LabelButton("Update {0} {1}");
  }

  void OnClickCreditCurrency() {
    amountField->EndTyping();
    switch (currency_) {
      case Currency::COIN: Player::CoinBalance = creditAmount_; break;
      case Currency::DIAMOND: Player::DiamondBalance = creditAmount_; break;
      case Currency::TICKET: Player::TicketBalance = creditAmount_; break;
      case Currency::NONE: return;
    }
    Player::Save(false);
    ShowBalances();
  }

  FIELDS(currencyList, amountField, creditButton, description, coinText, diamondText, ticketText,
         OnDropDownValueChanged, OnEndEditInputField, OnClickCreditCurrency)

  void Init() override {
    currencyList->SetOptions({"NONE", "COIN", "DIAMOND", "TICKET"});
    OnDropDownValueChanged(0);
  }

 protected:
  void OnEnable() override { ShowBalances(); }

 private:
  void LabelButton(std::string_view pattern) {
    creditButton->node().GetBelow<Text>(true)->SetText(Format(pattern, creditAmount_, NameOf(currency_)));
  }

  void ShowBalances() {
    coinText->SetText(Format("COIN: {0}", *Player::CoinBalance));
    diamondText->SetText(Format("DIAMOND: {0}", *Player::DiamondBalance));
    ticketText->SetText(Format("TICKET: {0}", *Player::TicketBalance));
  }

  Currency currency_ = Currency::NONE;
  int creditAmount_ = 0;
};

const ComponentType<WalletPanel, PanelBase> type;

}  // namespace
}  // namespace ZelqPlugin::DevConsole
