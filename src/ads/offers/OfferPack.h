#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "base/Fields.h"
#include "store/RewardStruct.h"

namespace MyGame {
enum class OfferType { None = -1, UnlimitedTime, LimitedTime, SocialMedia, CrossGame };
enum class PromotionType {
  None = -1,
  DiscountIAP,
  MoreValueIAP,
  Instagram = 11,
  Twitter,
  Facebook,
  CrossGame = 21
};
enum class DiscountParameter { None = -1, Percentage, Multiply = 2 };
enum class OfferScreenType { None, Promo, Store, EndScreen, IngameStore, PauseScreen, Carousel = 10 };
}  // namespace MyGame

namespace Zelq::SpecialOffer {

struct Reward {
  MyGame::IapRewardType rewardType = MyGame::IapRewardType::None;
  float discount = 0, moreValue = 0, quantity = 0;
  FIELDS(rewardType, discount, moreValue, quantity)
};

struct ImageUrl {
  std::string urlType, url;
  FIELDS(urlType, url)
};

// Empty: there is none of that kind.
std::string_view UrlIn(const std::vector<ImageUrl>& urls, std::string_view urlType);
std::vector<RewardStruct> GrantsOf(const std::vector<Reward>& rewards);
// Without its discount; none unless that is a price, and a higher one.
std::optional<float> FullPrice(float price, float discount, float discountToCalculate);

// A bundle of currencies that is cheaper than its parts, or holds more than the plain pack of its price.
struct OfferPack {
  std::string offerName, sku;
  std::string titleKey, tagKey;  // empty: those of its SKU
  int isActive = 0;
  int64_t timeStamp = 0;  // when a limited one ends, on the game's clock
  std::string priceButtonColorHEX, packTextColorHEX;
  int carouselSequence = 0, storeScreenSequence = 0, pauseScreenSequence = 0, endScreenSequence = 0;
  MyGame::OfferType type = MyGame::OfferType::UnlimitedTime;
  MyGame::PromotionType promotionType = MyGame::PromotionType::DiscountIAP;
  MyGame::DiscountParameter DiscountParameter = MyGame::DiscountParameter::Percentage;
  float price = 0;
  // What its tag says, and the percentage from which the struck price is worked out.
  float discount = 0, discountToCalculate = 0;
  // What the same money buys otherwise: coins, diamonds, tickets.
  float StrikeThroughValue = 0, strikeThroughValueDiamond = 0, strikeThroughValueTicket = 0;
  std::vector<MyGame::OfferScreenType> showOfferAt;
  std::vector<ImageUrl> imageUrls;
  std::vector<Reward> rewards;
  FIELDS(offerName, sku, titleKey, tagKey, isActive, timeStamp, priceButtonColorHEX, packTextColorHEX,
         carouselSequence, storeScreenSequence, pauseScreenSequence, endScreenSequence, type, promotionType,
         DiscountParameter, price, discount, discountToCalculate, StrikeThroughValue,
         strikeThroughValueDiamond, strikeThroughValueTicket, showOfferAt, imageUrls, rewards)

  // The offer's picture for the carousel is on the device.
  bool readyToDisplay = false;

  bool IsListedAt(MyGame::OfferScreenType screen) const;
  // Empty: it has no picture of that kind.
  std::string_view Url(std::string_view urlType) const { return UrlIn(imageUrls, urlType); }
  // What the buyer gets.
  std::vector<RewardStruct> Grants() const { return GrantsOf(rewards); }
  std::optional<float> FullPrice() const {
    return SpecialOffer::FullPrice(price, discount, discountToCalculate);
  }
};

struct StoreOfferSet {
  std::vector<std::string> offerSKUID;
  FIELDS(offerSKUID)
};

// A page of the carousel that sells nothing: another game, or the makers' own page.
struct GamePromotionData {
  std::string PromotionName;
  MyGame::PromotionType PromotionType = MyGame::PromotionType::None;
  std::string ImageUrls, TargetUrls;  // one each
  int SequenceOrder = 0, IsActive = 0, BatchID = 0;
  std::string ButtonColorHEX;
  std::vector<MyGame::OfferScreenType> ShowOfferAt;
  FIELDS(PromotionName, PromotionType, ImageUrls, TargetUrls, SequenceOrder, IsActive, BatchID,
         ButtonColorHEX, ShowOfferAt)

  bool ReadyToDisplay = false;
};

// All offers, as they are built in, published and saved.
struct StoreSpecialOfferPack {
  float version = 1;
  std::vector<SpecialOffer::StoreOfferSet> StoreOfferSet;
  std::vector<GamePromotionData> GamePromotionDataPack;
  std::vector<OfferPack> specialOfferPacks;
  std::string upselltwirlo_creative_url;
  FIELDS(version, StoreOfferSet, GamePromotionDataPack, specialOfferPacks, upselltwirlo_creative_url)
};

}  // namespace Zelq::SpecialOffer
