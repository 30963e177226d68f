#pragma once

#include "ads/offers/OfferPack.h"

// What all packs of items have. Alone, it is the pack of one level.
struct LevelIAPPack {
  std::string IAPName, sku;
  int NoOfOutfits = 0, NoOfHairAcc = 0, NoOfShoes = 0;
  MyGame::OfferType type = MyGame::OfferType::UnlimitedTime;
  MyGame::PromotionType promotionType = MyGame::PromotionType::DiscountIAP;
  MyGame::DiscountParameter DiscountParameter = MyGame::DiscountParameter::Percentage;
  float price = 0;
  // What its tag says, and the percentage from which the struck price is worked out.
  float discount = 0, discountToDisplay = 0;
  std::vector<MyGame::OfferScreenType> showOfferAt;
  FIELDS(IAPName, sku, NoOfOutfits, NoOfHairAcc, NoOfShoes, type, promotionType, DiscountParameter, price,
         discount, discountToDisplay, showOfferAt)

  std::optional<float> FullPrice() const {
    return Zelq::SpecialOffer::FullPrice(price, discount, discountToDisplay);
  }
};

// The locked items of an event or a challenge for real money: all of them, or the hot and perfect ones.
struct ItemPack : LevelIAPPack {
  static constexpr std::string_view PROMO_IAP_IMAGE_KEY = "promo_creative_url",
                                    PROMO_IAP_IMAGE_OPTION_2_KEY = "promo_creative_option_2_url";

  std::string titleKey, tagKey;  // empty: those of its SKU
  int isActive = 0;
  int64_t timeStamp = 0;  // when a limited one ends, on the game's clock
  int totalNoOfAssets = 0;
  std::string OfferNameTitleColor, BackGradientPopupColor;
  int layoutId = 0;  // 0 and 1: alone in its popup; 2: beside the level's pack
  float StrikeThroughValue = 0, strikeThroughValueDiamond = 0;
  std::vector<Zelq::SpecialOffer::ImageUrl> creativeURLs;
  std::vector<Zelq::SpecialOffer::Reward> rewards;
  std::vector<LevelIAPPack> levelIAPPacks;  // by the levels' indexes
  FIELDS(IAPName, sku, titleKey, tagKey, isActive, timeStamp, totalNoOfAssets, NoOfOutfits, NoOfHairAcc,
         NoOfShoes, OfferNameTitleColor, BackGradientPopupColor, layoutId, type, promotionType,
         DiscountParameter, price, discount, discountToDisplay, StrikeThroughValue, strikeThroughValueDiamond,
         showOfferAt, creativeURLs, rewards, levelIAPPacks)

  bool readyToDisplay = false;

  bool IsOnSale() const;
  bool IsInGameStore() const;
  // The coins and diamonds that come with the items.
  std::vector<RewardStruct> Grants() const;

  // ---- Its pictures. Empty: it has none of that kind
  std::string_view Url(std::string_view urlKey) const;
  std::string ImagePath(std::string_view urlKey, bool newExtension = true) const;
  // Also empty while it isn't on the device.
  std::string StoredImage(std::string_view urlKey) const;
};

// The makers' note of the levels for which an event's packs are made. The game itself asks the packs.
struct LevelDetails {
  GameMode levelMode = GameMode::NONE;
  int levelNo = 0;
  FIELDS(levelMode, levelNo)
};
struct SEDetails {
  std::string specialEventName;
  std::vector<LevelDetails> levelDetails;
  FIELDS(specialEventName, levelDetails)
};
