#include "content/PromotionPictures.h"

#include <algorithm>
#include <utility>

#include "ads/offers/SpecialOfferHandler.h"
#include "core/GameDatas.h"
#include "core/helpers/OnlyOne.h"
#include "engine/ComponentKind.h"
#include "platform/Device.h"
#include "platform/Files.h"
#include "platform/Http.h"
#include "platform/Pictures.h"
#include "platform/Preferences.h"
#include "state/facades/ZelqGameConstants.h"

using MyGame::OfferScreenType;
using Zelq::SpecialOffer::GamePromotionData;
using Zelq::SpecialOffer::OfferPack;
using Offers = SpecialOfferHandler;

namespace {

const ComponentType<PromotionCacheManager> managerType;
const ComponentType<PromoCaching> cachingType;

Ref<PromotionCacheManager> manager;
Ref<PromoCaching> promoCaching;

std::string CarouselFile(const OfferPack& offer) {
  return Offers::GetOfferImagePath(offer.sku, Offers::PROMO_OFFER_IMAGE_KEY(), true);
}

void MarkWhatIsReady() {
  auto& catalogue = Offers::StoreSpecialOfferPack();
  for (OfferPack& each : catalogue.specialOfferPacks)
    each.readyToDisplay = each.isActive == 1 && Files::Data().HasFile(CarouselFile(each));
  for (GamePromotionData& each : catalogue.GamePromotionDataPack)
    each.ReadyToDisplay =
        each.IsActive == 1 && Files::Data().HasFile(Offers::GetOfferImagePath(each.ImageUrls));
}

}  // namespace

RoutineFor<bool> StorePicture(std::string address, std::string file) {
  constexpr int longestSilence = 20;
  if (file.empty() || !GameDatas::DiskSpaceAvailable()) co_return false;
  const Http::Download download{Http::Send({.address = address, .longestSilence = longestSilence})};
  co_await download.reply;
  if (!download.reply.done()) co_return false;
  const std::string& bytes = download.reply.answer().body;
  if (const auto decoded = co_await Pictures::DecodeLater(bytes); !decoded.done()) co_return false;
  const Request<bool> written;
  Files::Data().WriteLater(file, bytes, Finishing(written));
  co_await written;
  co_return written.answer();
}

// ---- The carousel's

PromotionCacheManager& PromotionCacheManager::Instance() {
  return TheOnlyOne(manager, "PromotionCacheManager");
}

void PromotionCacheManager::LoadSpecialOfferPromotions() {
  StopRoutines();
  MarkWhatIsReady();
  for (const OfferPack* each : Offers::GetActiveSpecialOfferPack())
    if (!each->readyToDisplay)
      Start(Fetch(std::string(each->Url(Offers::PROMO_OFFER_IMAGE_KEY())), CarouselFile(*each)));
  for (const GamePromotionData& each : Offers::StoreSpecialOfferPack().GamePromotionDataPack)
    if (each.IsActive == 1 && !each.ReadyToDisplay)
      Start(Fetch(each.ImageUrls, Offers::GetOfferImagePath(each.ImageUrls)));
}

Routine PromotionCacheManager::Fetch(std::string address, std::string file) {
  if (co_await StorePicture(std::move(address), std::move(file))) MarkWhatIsReady();
}

std::vector<const OfferPack*> PromotionCacheManager::GetReadyToDisplaySpecialOffers(std::string_view skuId) {
  Offers::Offers ready = Offers::GetActiveSpecialOfferPack();
  std::erase_if(ready, [skuId](const OfferPack* each) {
    const bool isAsked = skuId.empty() ? each->IsListedAt(OfferScreenType::Carousel) : each->sku == skuId;
    return !isAsked || !each->readyToDisplay;
  });
  return ready;
}

std::vector<const GamePromotionData*> PromotionCacheManager::GetActiveGamePromotionPacks() {
  std::vector<const GamePromotionData*> ready;
  for (const GamePromotionData& each : Offers::StoreSpecialOfferPack().GamePromotionDataPack)
    if (each.ReadyToDisplay && std::ranges::count(each.ShowOfferAt, OfferScreenType::Carousel) > 0)
      ready.push_back(&each);
  return ready;
}

// ---- All others

Json PromoCaching::AlsoPlayData;

PromoCaching& PromoCaching::Instance() { return TheOnlyOne(promoCaching, "PromoCaching"); }

void PromoCaching::LoadAllPromotionData() {
  PromoCaching& caching = Instance();
  if (!std::exchange(caching.offersBegun_, true)) caching.Start(caching.FetchOffers());
}

void PromoCaching::LoadMoreGame() {
  PromoCaching& caching = Instance();
  if (!std::exchange(caching.alsoPlayBegun_, true)) caching.Start(caching.FetchAlsoPlay());
}

void PromoCaching::StopPromotionDataCoroutine() {
  if (promoCaching) promoCaching->StopRoutines();
}

Routine PromoCaching::FetchOffers() {
  if (!Device::IsOnline()) co_return;
  // Copies: the catalogue may be replaced on the way.
  std::vector<OfferPack> offers;
  for (const OfferPack* each : Offers::GetActiveSpecialOfferPack()) offers.push_back(*each);
  for (const OfferPack& offer : offers) {
    for (const auto& [urlType, url] : offer.imageUrls) {
      if (Offers::StoredOfferImage(offer.sku, urlType).empty())
        co_await StorePicture(url, Offers::GetOfferImagePath(url));
    }
  }
  upsellLoaded = true;
}

Routine PromoCaching::FetchAlsoPlay() {
  const std::string& text = *ZelqGameConstants::EndScreenAlsoPlay;
  const Json games = Json::Parse(text);
  if (!games.IsObject()) co_return;
  AlsoPlayData = games;
  if (!Device::IsOnline()) co_return;
  for (size_t i = 1; i <= games.members().size(); ++i) {
    const std::string number = std::to_string(i);
    if (games[number]) co_await FetchGame(number, games[number]);
  }
}

Routine PromoCaching::FetchGame(std::string number, Json game) {
  const auto isKnown = [&](const std::string& key) {
    return Preferences::Text("_" + key + number) == game[key].Write();
  };
  const auto remember = [&](const std::string& key) {
    Preferences::SetText("_" + key + number, game[key].Write());
    alsoplayLoaded = true;
  };
  if (isKnown("image_url") && isKnown("small_image_url")) {
    alsoplayLoaded = true;
    co_return;
  }
  if (co_await StorePicture(game["small_image_url"].Text(), "smallalsoplay_" + number + ".alsoplay")) {
    remember("small_image_url");
    remember("click_url");
  }
  if (co_await StorePicture(game["image_url"].Text(), "alsoplay_" + number + ".alsoplay"))
    remember("image_url");
}
