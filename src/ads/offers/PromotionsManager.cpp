#include "ads/offers/PromotionsManager.h"

#include "ads/offers/SpecialOfferHandler.h"
#include "base/AppSettings.h"
#include "content/PromotionPictures.h"
#include "core/services/RemoteConfigManager.h"

static const AppSettings::Known settings({"offers.unasked"});

bool PromotionsManager::MayComeUnasked() { return AppSettings::Flag("offers.unasked", true); }

void PromotionsManager::OnRemoteConfigLoaded() {
  std::string& offers = SpecialOfferHandler::specialOfferData;
  offers = RemoteConfigManager::FetchString("special_offer_data", offers);
  if (SpecialOfferHandler::DeserializeSpecialOfferPack(offers))
    PromotionCacheManager::Instance().LoadSpecialOfferPromotions();
  IsRemoteDataFetched = true;
}
