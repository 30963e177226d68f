/*
 * Brings three sets of packs up to date once the remote configuration has loaded: special offers,
 * event packs and challenge packs. Each goes the same way: refresh the text, parse it, and only if
 * that succeeds load its pictures.
 */
#include "ads/offers/PromotionsManager.h"

#include "ads/offers/SpecialOfferHandler.h"
#include "base/AppSettings.h"
#include "content/PromotionPictures.h"
#include "core/services/RemoteConfigManager.h"
#include "events/packs/PackHandlers.h"
#include "events/packs/PackPictures.h"

static const AppSettings::Known settings({"offers.unasked"});

// A key that is missing leaves the text of last time.
static const std::string& Refreshed(std::string& text, const std::string& key) {
  // The text held so far is the fallback, and the result is stored in its place for the next call.
  return text = RemoteConfigManager::FetchString(key, text);
}

bool PromotionsManager::MayComeUnasked() { return AppSettings::Flag("offers.unasked", true); }

void PromotionsManager::OnRemoteConfigLoaded() {
  using Zelq::SpecialChallenge::IAPCacheManager;
  using Zelq::SpecialChallenge::IAPHandler;
  if (SpecialOfferHandler::DeserializeSpecialOfferPack(
          Refreshed(SpecialOfferHandler::specialOfferData, "special_offer_data")))
    PromotionCacheManager::Instance().LoadSpecialOfferPromotions();
  if (auto& events = SpecialEventIAPHandler::Init();
      events.DeserializeSpecialEventIAPPack(Refreshed(events.specialEventIAPData, "special_event_iap_data")))
    SpecialEventIAPCacheManager::Instance().LoadSpecialEventIAPPromo();
  if (auto& challenges = IAPHandler::Init();
      challenges.DeserializeIAPPack(Refreshed(challenges.mpcIAPData, "mpc_iap_data")))
    IAPCacheManager::Instance().LoadIAPPromo();
  // Set even if a text could not be parsed: it tells that the fetch is over, not that there are
  // offers.
  IsRemoteDataFetched = true;
}
