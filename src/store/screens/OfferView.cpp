#include "store/screens/OfferView.h"

#include <algorithm>
#include <cmath>

#include "ads/offers/SpecialOfferHandler.h"
#include "base/Format.h"
#include "base/Saturate.h"
#include "content/ResourceLoader.h"
#include "core/helpers/DataFormatter.h"
#include "core/helpers/SpriteXT.h"
#include "core/services/ServerTimeManager.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/input/Presses.h"
#include "engine/ui/GraphicTweens.h"
#include "state/facades/ItemVideos.h"
#include "store/InAppPurchase.h"
#include "store/screens/ViewParts.h"
#include "ui/TextLocalization.h"

using MyGame::IapRewardType;
using ZelqPlugin::IAP::InAppPurchase;
using ZelqUtilities::DataFormatter;
using Offers = SpecialOfferHandler;

namespace {

const ComponentType<OfferView> type;

std::string TextOr(std::string_view key, std::string_view otherwise) {
  return TextLocalization::Get(key.empty() ? otherwise : key);
}

}  // namespace

void OfferView::OnCreate() {
  TextLocalization::LocalizationChanged.Add(*this, &OfferView::ShowWords);
  InAppPurchase::PricesListed.Add(*this, [this] {
    ShowPrice();
    Presses::Changed();
  });
  ShowPrice();
}

void OfferView::Show(const Zelq::SpecialOffer::OfferPack& offer) {
  hasPicture_ = hasPicture_ && offer.sku == offer_.sku;
  isOver_ = false;
  offer_ = offer;
  ShowRewards();
  ShowPrice();
  ShowIf(m_timePanel, offer.type == MyGame::OfferType::LimitedTime);
  if (running()) Begin();
}

void OfferView::ShowPrice() {
  const auto* product = InAppPurchase::GetProduct(offer_.sku);
  if (product) offer_.price = product->price;
  Label(m_priceText, product ? product->priceWithSymbol : InAppPurchase::GetCurrencyWithSymbol(offer_.price));
  ShowWords();
}

void OfferView::ShowWords() {
  if (offer_.sku.empty()) return;
  Label(m_offerTitleText, TextOr(offer_.titleKey, Offers::GetOfferTitleKey(offer_.sku)));
  ShowBargain();
}

void OfferView::ShowRewards() {
  const auto show = [&](IapRewardType currency, const Ref<Node>& panel, const Ref<Text>& text) {
    double amount = 0;
    for (const RewardStruct& each : offer_.Grants())
      amount += each.rewardType == currency ? each.rewardValue : 0;
    ShowIf(panel, amount > 0);
    Label(text, ItemVideos::NumericFormat(amount));
  };
  show(IapRewardType::Coin, m_coinPanel, m_coinText);
  show(IapRewardType::Diamond, m_diamondPanel, m_diamondText);
  show(IapRewardType::Ticket, m_ticketPanel, m_ticketText);
}

void OfferView::ShowBargain() {
  const bool isMore = offer_.promotionType == MyGame::PromotionType::MoreValueIAP;
  const bool isFactor = isMore && offer_.DiscountParameter != MyGame::DiscountParameter::Percentage;
  const bool hasNumber = offer_.discount > 0;
  const bool isRounded = std::ranges::count(roundedDiscounts, offer_.promotionType) > 0;
  const float number = isRounded ? std::nearbyint(offer_.discount) : offer_.discount;
  const std::string tag = hasNumber ? Format(isFactor ? "{0}X" : "{0}%", number)
                                    : TextOr(offer_.tagKey, Offers::GetOfferTagKey(offer_.sku));
  const std::string caption = hasNumber ? TextLocalization::Get(isMore ? "morevalue" : "off_text") : "";
  Label(m_tagText, tag);
  Label(m_tagCaption, caption);
  Label(m_tagLine, hasNumber ? tag + " " + caption : tag);

  const std::optional<float> full = isMore ? std::nullopt : offer_.FullPrice();
  Label(m_originalPriceText,
        full ? DataFormatter::StrikeThrough(InAppPurchase::GetCurrencyWithSymbol(*full)) : "");
  const bool hasUsual = isMore && (hasNumber || strikesAsListed);
  Label(m_coinStrikeValue, hasUsual ? Struck(offer_.StrikeThroughValue) : "");
  Label(m_diamondStrikeValue, hasUsual ? Struck(offer_.strikeThroughValueDiamond) : "");
  Label(m_ticketStrikeValue, hasUsual ? Struck(offer_.strikeThroughValueTicket) : "");
}

std::string OfferView::Struck(float amount) const {
  if (amount < 1) return "";
  const int whole = Saturated<int>(amount);
  return DataFormatter::StrikeThrough(strikesAsListed ? ToText(whole) : ItemVideos::NumericFormat(whole));
}

void OfferView::Begin() {
  StopRoutines();
  if (offer_.sku.empty()) return;
  if (m_offerImage && !hasPicture_) Start(ShowPicture());
  if (offer_.type == MyGame::OfferType::LimitedTime && !isOver_) Start(CountDown());
}

Routine OfferView::ShowPicture() {
  ShowIf(blankCard, true);
  if (blankCard) m_offerImage->color.a = 0;
  SpritePointer picture = ResourceLoader::loadProfile(Offers::StoredOfferImage(offer_.sku, imageKey));
  if (picture) {
    m_offerImage->SetPicture(picture);
    if (!co_await SpriteXT::Arrive(picture)) picture = nullptr;
  }
  if (!picture) {
    picture = smallPicture ? smallPicture : Resources::Sprite(Offers::GetDefaultImage(offer_.sku));
    m_offerImage->SetPicture(picture);
    if (picture) co_await SpriteXT::Arrive(picture);
  }
  if (blankCard) {
    co_await Fade(*m_offerImage, 1, 0.15f).InRealTime();
    blankCard->SetActive(false);
  }
  hasPicture_ = true;
}

Routine OfferView::CountDown() {
  const auto left = [this] { return SaturatedDifference(offer_.timeStamp, ServerTimeManager::NOW()); };
  while (left() > 0) {
    const int64_t seconds = left() / 1000;
    const std::string digits =
        Format("{0:D2}:{1:D2}:{2:D2}", seconds / 3600, seconds / 60 % 60, seconds % 60);
    Label(offerTimeText, namesTheTime ? TextLocalization::Get("time_left") + " " + digits : digits);
    co_await Until([&] { return left() <= 0 || left() / 1000 != seconds; });
  }
  isOver_ = true;
  OnExpired.Raise();
}
