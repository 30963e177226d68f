#include <string>
#include <string_view>
#include <vector>

#include "base/Text.h"
#include "core/helpers/BetterList.h"
#include "engine/ComponentKind.h"
#include "engine/References.h"
#include "engine/ui/Text.h"
#include "events/packs/PackCatalogue.h"
#include "events/packs/screens/PackSuccessPopup.h"
#include "store/PurchaseNews.h"
#include "ui/TextLocalization.h"
#include "ui/popups/EarnedPanels.h"
#include "ui/popups/PopupPanel.h"

// Tells the player what she has got for her money, when it has come without a word.
class PurchaseArrivedPopup final : public PopupPanel {
 public:
  Ref<Node> Coin, Diamond, Ticket, Items;
  Ref<Text> coinsEarnedText;
  FIELDS(Coin, Diamond, Ticket, Items, coinsEarnedText)

  void ShowPopup() override {
    Money money;
    std::vector<std::string> lines;
    for (const PurchaseNews::Arrival& each : PurchaseNews::Take()) {
      money.Add(each);
      const std::string_view key = TextKeyOf(each.sku);
      if (!key.empty()) BetterList::AddSafely(lines, TextLocalization::Get(key));
    }
    Items->SetActive(!lines.empty());
    Coin->SetActive(money.coins > 0);
    Diamond->SetActive(money.diamonds > 0);
    Ticket->SetActive(money.tickets > 0);
    if (const std::string text = EarnedText(money); !text.empty()) lines.push_back(text);
    coinsEarnedText->SetText(Join(lines, "\n"));
  }

 private:
  // Empty: it gave only money.
  static std::string_view TextKeyOf(std::string_view sku) {
    if (PackCatalogue::Selling(sku)) return PackSuccessPopup::TextKeyOf(sku);
    return Contains(sku, "removeads") ? "popup_adfree_title" : "";
  }
};

static const ComponentType<PurchaseArrivedPopup, PopupPanel> type;
