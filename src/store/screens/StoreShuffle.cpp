#include "store/screens/StoreShuffle.h"

#include <algorithm>

#include "ads/offers/PromotionsManager.h"
#include "base/Text.h"
#include "engine/ComponentKind.h"
#include "engine/ui/Button.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"

using Game = ZelqGameConstants;

namespace {
const ComponentType<StoreShuffle> type;
}

void StoreShuffle::OnCreate() {
  PlaceSlots();
  if (Button* button = slot_noAds->Get<Button>()) button->interactable = ZelqPlayerState::RemoveAds != 1;

  const bool hasOffer = Game::NetworkAvailable(false) && PromotionsManager::FirebaseShowUpsellInStore == 1 &&
                        PromotionsManager::runningOffer > 0;
  special_offer->SetActive(hasOffer);
  slot_moreOffer->SetActive(hasOffer);
  if (hasOffer) special_offer->SetAnchoredPosition({8, -166});
  otherPacks->SetAnchoredPosition({0, hasOffer ? -306.f : 0.f});
  constexpr float heights[2][2] = {{1315, 1463}, {1800, 1960}};
  MainHolder->SetSizeDelta({-60, heights[hasOffer][slot_noAds->activeSelf()]});
}

void StoreShuffle::PlaceSlots() {
  const struct {
    const char* name;
    Node& node;
    int& position;
  } slots[] = {{"store_buyall", *slot_buyAll, Game::store_buyallPosition},
               {"store_valuepack", *slot_valuePack, Game::store_valuepackPosition},
               {"store_supersale", *slot_superSale, Game::store_supersalePosition},
               {"store_hotdeal", *slot_hotDeal, Game::store_hotdealPosition},
               {"store_steal", *slot_steal, Game::store_stealPosition},
               {"store_bargain", *slot_bargain, Game::store_bargainPosition},
               {"store_budget", *slot_budget, Game::store_budgetPosition},
               {"store_watchvideo", *slot_watchVideo, Game::store_watchVideoPosition},
               {"store_noads", *slot_noAds, Game::store_noadsPosition},
               {"store_moreoffers", *slot_moreOffer, Game::store_moreOfferPosition}};
  std::vector<std::string> order = Split(Game::StoreOrderData, ",");
  if (!Game::ShowWatchVideoInStore) std::erase(order, "store_watchvideo");
  for (const auto& slot : slots) {
    const auto place = static_cast<size_t>(std::ranges::find(order, slot.name) - order.begin());
    const bool isListed = place < order.size();
    // One that is listed beyond the last place keeps the place that it had.
    if (isListed && place < allSlotPositions.size()) slot.position = static_cast<int>(place);
    slot.node.SetActive(isListed);
    if (const auto at = static_cast<size_t>(slot.position); at < allSlotPositions.size())
      slot.node.SetAnchoredPosition(allSlotPositions[at]);
  }
}
