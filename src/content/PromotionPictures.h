#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "ads/offers/OfferPack.h"
#include "base/Json.h"
#include "base/Request.h"
#include "engine/Component.h"

// Pictures of offers and of other games are fetched once and shown from their files, so that no screen waits
// for the network. Only what really is a picture is kept; false: there is none.
RoutineFor<bool> StorePicture(std::string address, std::string file);

// Fetches what the carousel shows, all at once, and knows which of its pages are ready.
class PromotionCacheManager final : public Component {
 public:
  static PromotionCacheManager& Instance();

  void Init() { LoadSpecialOfferPromotions(); }
  // Again for each new catalogue.
  void LoadSpecialOfferPromotions();

  // The offers of the carousel; with a SKU that offer, wherever it is listed.
  static std::vector<const Zelq::SpecialOffer::OfferPack*> GetReadyToDisplaySpecialOffers(
      std::string_view skuId);
  static std::vector<const Zelq::SpecialOffer::GamePromotionData*> GetActiveGamePromotionPacks();

 private:
  Routine Fetch(std::string address, std::string file);
};

// Fetches all other pictures, one after the other, and each list once in a run at most.
class PromoCaching final : public Component {
 public:
  // All offers have been gone through; at least one other game's picture is up to date.
  static inline bool upsellLoaded = false, alsoplayLoaded = false;

  // The makers' other games, by "1", "2", …
  static Json AlsoPlayData;

  static void LoadAllPromotionData();
  static void LoadMoreGame();
  // A level needs the network for itself. What was stopped stays so.
  static void StopPromotionDataCoroutine();

 private:
  static PromoCaching& Instance();
  Routine FetchOffers();
  Routine FetchAlsoPlay();
  Routine FetchGame(std::string number, Json game);

  bool offersBegun_ = false, alsoPlayBegun_ = false;
};
