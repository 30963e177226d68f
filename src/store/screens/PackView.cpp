#include "store/screens/PackView.h"

#include "ads/offers/SpecialOfferHandler.h"
#include "content/ResourceLoader.h"
#include "core/helpers/DataFormatter.h"
#include "core/services/RemoteConfigManager.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/input/Presses.h"
#include "state/facades/ItemVideos.h"
#include "state/facades/ZelqPlayerState.h"
#include "store/InAppPurchase.h"
#include "store/screens/ViewParts.h"
#include "ui/TextLocalization.h"
#include "ui/TextLocalize.h"

using ZelqPlugin::IAP::InAppPurchase;

namespace {

const ComponentType<PackView> type;

// The pictures are named as the packs are; one that the app doesn't know looks like the smallest.
SpritePointer HeapOf(std::string_view sku, MyGame::CurrencyType currency) {
  const SpritePointer own = ResourceLoader::Load("ui/" + std::string(SpecialOfferHandler::GetOfferName(sku)));
  return own ? own : Resources::Sprite(CurrencyPicture(currency) + "pack1");
}

void LabelByKey(const Ref<Text>& label, const std::string& key) {
  if (!label) return;
  label->node().SetActive(!key.empty());
  TextLocalize::Follow(*label, [key] { return key.empty() ? key : TextLocalization::Get(key); });
}

}  // namespace

void PackView::OnCreate() {
  const auto showAnew = [this] {
    Show(std::string(sku_));
    Presses::Changed();
  };
  InAppPurchase::PricesListed.Add(*this, showAnew);
  // The makers may have changed what is in it.
  RemoteConfigManager::OnRemoteConfigLoadedAction.Add(*this, showAnew);
}

void PackView::Show(const std::string& sku) {
  const MyGame::CurrencyType currency = InAppPurchase::GetCurrencyTypeBySKU(sku);
  const auto* product = InAppPurchase::GetProduct(sku);
  if (!product || currency == MyGame::CurrencyType::None) return;
  sku_ = sku;
  const auto& pack = InAppPurchase::GetRemoteIPAConfig().GetRemoteIAPProduct(sku);
  Label(m_priceText, product->priceWithSymbol);
  const auto gives = InAppPurchase::GetRewardStructList(sku);
  Label(m_valueText, ItemVideos::NumericFormat(gives.empty() ? 0 : gives.front().rewardValue));
  if (m_packImage) m_packImage->SetPicture(HeapOf(sku, currency));
  if (m_currencyImage) m_currencyImage->SetPicture(Resources::Sprite(CurrencyPicture(currency)));

  const auto& [firstKey, usualAmount] = pack.firstPurchaseTag;
  const bool isFirst = m_firstPurchaseTag && !firstKey.empty() && !ZelqPlayerState::IsIAPPurchased(sku);
  ShowIf(m_firstPurchaseTag, isFirst);
  LabelByKey(m_firstPurchaseTagText, isFirst ? firstKey : "");
  Label(m_firstPurchaseStrikeValueText,
        isFirst ? ZelqUtilities::DataFormatter::StrikeThrough(ItemVideos::NumericFormat(usualAmount)) : "");

  const bool hasTag = !isFirst && !pack.tagName.empty();
  ShowIf(m_tagPanel, hasTag);
  LabelByKey(m_tagText, hasTag ? pack.tagName : "");
  ShowDiscount(isFirst ? RemoteIPAProductSO::DiscountTag() : pack.discountTag);
}

void PackView::ShowDiscount(const RemoteIPAProductSO::DiscountTag& tag) {
  const bool any = !tag.discount.empty(), isOff = tag.localizedKey == "off_text",
             isMore = tag.localizedKey == "morevalue";
  ShowIf(m_discountTagOff, any && isOff);
  ShowIf(m_discountTagMore, any && isMore);
  ShowIf(m_discountTagX, any && !isOff && !isMore);
  Label(isOff ? discountOffValue : isMore ? discountMoreValue : discountXValue, tag.discount);
}
