#include "events/packs/PackPictures.h"

#include "content/PromotionPictures.h"
#include "core/helpers/OnlyOne.h"
#include "engine/ComponentKind.h"
#include "platform/Files.h"

using Zelq::SpecialChallenge::IAPCacheManager;

namespace {

const ComponentType<SpecialEventIAPCacheManager> eventsType;
const ComponentType<IAPCacheManager> challengesType;

Ref<SpecialEventIAPCacheManager> ofEvents;
Ref<IAPCacheManager> ofChallenges;

constexpr std::string_view kinds[] = {ItemPack::PROMO_IAP_IMAGE_KEY, ItemPack::PROMO_IAP_IMAGE_OPTION_2_KEY};

}  // namespace

SpecialEventIAPCacheManager& SpecialEventIAPCacheManager::Instance() {
  return TheOnlyOne(ofEvents, "SpecialEventIAPCacheManager");
}
IAPCacheManager& IAPCacheManager::Instance() { return TheOnlyOne(ofChallenges, "IAPCacheManager"); }

PackPictures& PackPictures::Of(GameMode mode) {
  if (mode == GameMode::SpecialEvents) return SpecialEventIAPCacheManager::Instance();
  return IAPCacheManager::Instance();
}

void PackPictures::Init() {
  StopRoutines();
  MarkWhatIsReady();
  for (const ItemPack& pack : catalogue_.packs()) {
    for (const std::string_view kind : kinds) {
      const std::string file = pack.ImagePath(kind);
      if (pack.isActive == 1 && !file.empty() && !Files::Data().HasFile(file))
        Start(DownloadPromotionImage(std::string(pack.Url(kind)), file));
    }
  }
}

void PackPictures::FetchAgain(const std::string& file) {
  Files::Data().Delete(file);
  Init();
}

// Of a pack with both kinds the second decides.
void PackPictures::MarkWhatIsReady() {
  for (ItemPack& pack : catalogue_.packs()) {
    for (const std::string_view kind : kinds)
      if (!pack.Url(kind).empty()) pack.readyToDisplay = Files::Data().HasFile(pack.ImagePath(kind));
  }
}

Routine PackPictures::DownloadPromotionImage(std::string address, std::string file) {
  if (!co_await StorePicture(std::move(address), std::move(file))) co_return;
  MarkWhatIsReady();
  OnStored.Raise();
}

std::vector<const ItemPack*> SpecialEventIAPCacheManager::GetReadyToDisplaySpecialOffers() const {
  std::vector<const ItemPack*> ready;
  for (const ItemPack& pack : catalogue_.packs())
    if (pack.readyToDisplay && pack.IsInGameStore()) ready.push_back(&pack);
  return ready;
}
