#include "events/packs/screens/PackPopup.h"

#include <utility>

#include "ads/ScreenCover.h"
#include "base/Format.h"
#include "base/Text.h"
#include "content/ResourceLoader.h"
#include "core/LevelLoader.h"
#include "core/helpers/DataFormatter.h"
#include "core/helpers/SpriteXT.h"
#include "core/services/RemoteConfigManager.h"
#include "engine/ComponentKind.h"
#include "engine/input/Presses.h"
#include "events/packs/PackPictures.h"
#include "events/packs/screens/PackSuccessPopup.h"
#include "state/facades/ItemVideos.h"
#include "state/facades/RunGlobals.h"
#include "store/BuyFlow.h"
#include "store/InAppPurchase.h"
#include "styling/StylingState.h"
#include "ui/TextLocalization.h"
#include "ui/popups/ScreenPopup.h"

using ZelqPlugin::IAP::InAppPurchase;

namespace {

const ComponentType<PackPopup> type;

Color ColorOf(std::string_view text, std::string_view otherwise) {
  Color color;
  return ParseColor(text.empty() ? otherwise : text, color) ? color : Color{0.5f, 0.5f, 0.5f, 1};
}

}  // namespace

void PackPopup::Open(const ItemPack& pack) {
  pack_ = pack;
  const std::string title = TextLocalization::Get(catalogue().TitleKeyOf(pack_));
  m_offerTitleText->SetText(TextLocalization::CurrentLanguage() == "English" ? ToUpper(title) : title);
  m_offerTitleText->color = ColorOf(pack_.OfferNameTitleColor, "#EC7041");
  backGradientPopupColor->color = ColorOf(pack_.BackGradientPopupColor, "#9C9C9C");
  Get<ScreenPopup>()->back.Add(*this, &PackPopup::OnClickBack);
  Get<ScreenPopup>()->Show();
  Cover(true);
  InitSpecialOffer();
  const auto showAnew = [this] {
    PackCatalogue::TryOverwriteIAPPrice(pack_);
    ShowTerms();
    Presses::Changed();
  };
  InAppPurchase::PricesListed.Add(*this, showAnew);
  // The makers may have changed the money in it.
  RemoteConfigManager::OnRemoteConfigLoadedAction.Add(*this, showAnew);
  // Bought on another device or approved late, perhaps: what is shown here isn't true any more.
  PackCatalogue::OnUnlocked.Add(*this, &PackPopup::Close);
  loading_ = Start(LoadImage());
  PackPictures::Of(mode_).OnStored.Add(*this, [this] {
    if (m_loadingImage->activeSelf() && loading_.ended()) loading_ = Start(LoadImage());
  });
}

Routine PackPopup::LoadImage() {
  const std::string file = pack_.StoredImage(imageKey_);
  if (file.empty()) co_return;
  if (const SpritePointer picture = ResourceLoader::loadProfile(file)) {
    if (co_await SpriteXT::Arrive(picture)) {
      m_offerImage->SetPicture(picture);
      m_offerImage->node().SetActive(true);
      m_loadingImage->SetActive(false);
      co_return;
    }
  }
  if (!std::exchange(hasAskedAgain_, true)) PackPictures::Of(mode_).FetchAgain(file);
}

// ---- Prices

std::string PackPopup::PriceText(const LevelIAPPack& pack) {
  const auto* product = InAppPurchase::GetProduct(pack.sku);
  return product ? product->priceWithSymbol : ReportedPrice(pack);
}

std::string PackPopup::DiscountText(const LevelIAPPack& pack) {
  return pack.discount > 0 ? Format("{0}%", pack.discount) : "";
}

std::string PackPopup::StruckPriceText(const LevelIAPPack& pack) {
  const std::optional<float> full = pack.FullPrice();
  return full ? ZelqUtilities::DataFormatter::StrikeThrough(InAppPurchase::GetCurrencyWithSymbol(*full)) : "";
}

void PackPopup::ShowMoney(std::string_view sku, const MoneyLine& coins, const MoneyLine& diamonds) {
  for (const MoneyLine& line : {coins, diamonds}) line.panel->SetActive(false);
  for (const auto& [currency, amount] : PackCatalogue::Selling(sku)->GrantsOf(sku)) {
    const MoneyLine& line = currency == MyGame::IapRewardType::Coin ? coins : diamonds;
    line.panel->SetActive(true);
    line.amount->SetText(ItemVideos::NumericFormat(amount));
  }
}

std::string PackPopup::ReportedPrice(const LevelIAPPack& pack) {
  return InAppPurchase::GetCurrencyWithSymbol(pack.price);
}

void PackPopup::Report(GameAction action, const LevelIAPPack& pack, std::string_view buttonName) const {
  words().report(words().offerEvent, action, words().source, ReportedPrice(pack), m_offerTitleText->text,
                 pack.sku, buttonName);
}

// ---- Buying and leaving

// The items are unlocked by the store's front end, whether this popup is still there or not.
void PackPopup::Buy(const LevelIAPPack& chosen) {
  if (InAppPurchase::IsBeingBought(chosen.sku)) return;
  Report(GameAction::tap, chosen, "iap");
  const PackSuccessPopup::Details details{chosen.sku, ReportedPrice(chosen), m_offerTitleText->text};
  const BuyFlow::Order order{.sku = chosen.sku,
                             .source = words().source,
                             .packName = chosen.IAPName,
                             .screen = std::string(words().purchaseSource)};
  BuyFlow::Buy(*node().parent(), order,
               [popup = Ref<PackPopup>(*this), details, panel = words().successPanel](bool success,
                                                                                      const std::string&) {
                 if (!success) return;
                 PackSuccessPopup::offerdetails = details;
                 LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, panel);
                 if (popup) popup->Close();
               });
}

void PackPopup::Decline(std::string_view buttonName) {
  Report(GameAction::tap, pack_, buttonName);
  Close();
}

void PackPopup::Close() {
  if (!isOpen_) return;
  Cover(false);
  Get<ScreenPopup>()->Hide();
}

void PackPopup::OnDisable() { node().Destroy(); }

void PackPopup::OnDestroy() {
  if (isOpen_) RunGlobals::tutorialVisible = false;
}

void PackPopup::Cover(bool covers) {
  isOpen_ = covers;
  StylingState::SetShown(StylingPanel::PackOffer, covers);
  CoverScreen(covers);
}
