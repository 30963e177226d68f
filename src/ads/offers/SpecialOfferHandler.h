#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "ads/offers/OfferPack.h"

// The catalogue of special offers: the last one that the makers published, or else the built-in one. A new
// one replaces all offers, so whoever needs one for longer than a frame keeps its SKU.
class SpecialOfferHandler {
 public:
  using OfferPack = Zelq::SpecialOffer::OfferPack;
  using Offers = std::vector<const OfferPack*>;

  // Reads it from the disk now, rather than at the first question.
  static void Init();
  static Zelq::SpecialOffer::StoreSpecialOfferPack& StoreSpecialOfferPack();
  static void SaveData();

  // As it was last published.
  static std::string specialOfferData;
  // False, and nothing has changed: the text is no catalogue.
  static bool DeserializeSpecialOfferPack(std::string_view text);
  // Offers cost what the phone's store says.
  static void OverwritingSpecialOfferPrice();

  // ---- Null: there is no such offer
  static const OfferPack* GetOfferPackBySKU(std::string_view sku);
  static const OfferPack* GetOfferPackByName(std::string_view offerName);
  static const OfferPack* GetBuiltInOfferPack(std::string_view sku);
  // Only one that this screen may sell now: listed for it, switched on and not over.
  static const OfferPack* OnSaleAt(MyGame::OfferScreenType screen, std::string_view sku);

  // All offers that are switched on, whatever the time.
  static Offers GetActiveSpecialOfferPack();
  // Switched on and not over.
  static bool IsSpecialOfferActive(const OfferPack& offerPack);
  static std::vector<Offers> GetOfferSetsGrouped();

  // ---- Whether a screen has offers; none has until the remote values are there
  static bool CanShowSpecialOfferInMain();
  static bool CanShowSpecialOfferInStore();
  static bool CanShowSpecialOfferInEndScreen();
  static bool CanShowSpecialOfferInGameStore();

  // ---- Pictures
  static constexpr std::string_view STORE_IMAGE_KEY = "store_creative_url",
                                    ENDSCREEN_OFFER_IMAGE_KEY = "offer_button_creative_url";
  // The carousel's, for the look that it has been given.
  static std::string_view PROMO_OFFER_IMAGE_KEY();
  // Where a downloaded one is kept, and where earlier versions kept it. Empty: there is no such address.
  static std::string GetOfferImagePath(std::string_view sku, std::string_view urlKey, bool newExtension);
  static std::string GetOfferImagePath(std::string_view imageLink);
  // The address's own file name with another ending.
  static std::string ImageFileFor(std::string_view address, bool newExtension);
  // The one of these two that is on the device, or nothing.
  static std::string StoredImageFor(std::string_view address);
  static std::string StoredOfferImage(std::string_view sku, std::string_view urlKey);

  // ---- What goes by the last part of the SKU
  static std::string_view GetOfferName(std::string_view productId);
  static std::string_view GetOfferTitleKey(std::string_view productId);
  static std::string_view GetOfferTagKey(std::string_view productId);
  // The path of the picture that the app brings along.
  static std::string GetDefaultImage(std::string_view productId);
};
