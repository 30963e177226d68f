#include "ads/screens/AdRemoveOfferMessage.h"

#include "analytics/catalogue/PopupEvents.h"
#include "engine/ComponentKind.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "store/InAppPurchase.h"
#include "styling/StylingState.h"
#include "ui/BackKey.h"

static const ComponentType<AdRemoveOfferMessage> type;

bool AdRemoveOfferMessage::IsTrue() {
  return ZelqGameConstants::ShowRemoveAdOfferMessage && ZelqPlayerState::RemoveAds != 1;
}

void AdRemoveOfferMessage::OnCreate() {
  ZelqPlugin::IAP::InAppPurchase::UpdateUIsAfterPurchase.Add(*this, &AdRemoveOfferMessage::Hide);
}

std::string AdRemoveOfferMessage::Source() const {
  if (const StylingState* styling = StylingState::Current(); styling && styling->lockedItemCategory)
    return styling->lockedItemCategory->IsCoin() ? "not_enough_coins_popup" : "not_enough_diamonds_popup";
  return BackKey::IsTaken(BackRank::SpecialEventsLists) ? "spl_events_levelselect" : WordFor(screen);
}

void AdRemoveOfferMessage::Show() {
  if (EnableCloudLogs)
    ZelqFireBaseEvents::LogInGameAction(Source(), GameItemCategory::no_ads_text, GameAction::shown);
  line().SetActive(true);
  if (ticker) ticker->Initialize();
}

void AdRemoveOfferMessage::Hide() { line().SetActive(false); }
