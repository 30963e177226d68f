#include "ads/offers/PromotionsManager.h"

#include "ads/offers/SpecialOfferHandler.h"
#include "content/PromotionPictures.h"
#include "core/services/RemoteConfigManager.h"

void PromotionsManager::OnRemoteConfigLoaded() {
  std::string& offers = SpecialOfferHandler::specialOfferData;
  offers = RemoteConfigManager::FetchString("special_offer_data", offers);
  if (SpecialOfferHandler::DeserializeSpecialOfferPack(offers))
    PromotionCacheManager::Instance().LoadSpecialOfferPromotions();
  IsRemoteDataFetched = true;
}
