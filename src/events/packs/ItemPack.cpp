#include "events/packs/ItemPack.h"

#include <algorithm>

#include "ads/offers/SpecialOfferHandler.h"
#include "core/services/ServerTimeManager.h"

bool ItemPack::IsOnSale() const {
  return isActive == 1 && (type != MyGame::OfferType::LimitedTime || timeStamp > ServerTimeManager::NOW());
}

bool ItemPack::IsInGameStore() const {
  return isActive == 1 && std::ranges::count(showOfferAt, MyGame::OfferScreenType::IngameStore) > 0;
}

std::vector<RewardStruct> ItemPack::Grants() const {
  std::vector<RewardStruct> grants = Zelq::SpecialOffer::GrantsOf(rewards);
  std::erase_if(grants,
                [](const RewardStruct& each) { return each.rewardType == MyGame::IapRewardType::Ticket; });
  return grants;
}

std::string_view ItemPack::Url(std::string_view urlKey) const {
  return Zelq::SpecialOffer::UrlIn(creativeURLs, urlKey);
}

std::string ItemPack::ImagePath(std::string_view urlKey, bool newExtension) const {
  return SpecialOfferHandler::ImageFileFor(Url(urlKey), newExtension);
}

std::string ItemPack::StoredImage(std::string_view urlKey) const {
  return SpecialOfferHandler::StoredImageFor(Url(urlKey));
}
