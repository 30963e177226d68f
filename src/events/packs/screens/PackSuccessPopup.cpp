#include "events/packs/screens/PackSuccessPopup.h"

#include "ads/ZelqAdHelper.h"
#include "engine/ComponentKind.h"
#include "events/packs/RestoreTable.h"
#include "events/packs/screens/PackWords.h"
#include "ui/TextLocalization.h"

namespace {

const ComponentType<PackSuccessPopup, PopupPanel> type;
const ComponentType<SEIAPSuccessPopup, PackSuccessPopup> eventsType;
const ComponentType<Zelq::SpecialChallenge::MPCIAPSuccessPopup, PackSuccessPopup> challengesType;

void Report(GameMode mode, GameAction action, std::string_view buttonName) {
  const PackWords& words = PackWords::Of(mode);
  const auto& [productId, price, title] = PackSuccessPopup::offerdetails;
  words.report(words.successEvent, action, words.source, price, title, productId, buttonName);
}

}  // namespace

std::string_view PackSuccessPopup::TextKeyOf(std::string_view sku) {
  constexpr std::string_view keysByKind[] = {
      "all_item_purchase_success", "all_hot_perfect_item_purchase_success", "level_item_purchase_success"};
  return keysByKind[static_cast<size_t>(PackId(sku).kind)];
}

void PackSuccessPopup::ShowPopup() {
  TextLocalization::GetText(TextKeyOf(offerdetails.productId), &*detailText);
  ZelqAdHelper::ToggleBanner(false);
  Report(mode_, GameAction::shown, "");
}

void PackSuccessPopup::OnDisable() { ZelqAdHelper::ToggleBanner(true); }

void PackSuccessPopup::Close(std::string_view buttonName) {
  Report(mode_, GameAction::tap, buttonName);
  Vanish();
}
