#include "events/packs/screens/PackButton.h"

#include <algorithm>

#include "base/Saturate.h"
#include "base/Text.h"
#include "core/GameDatas.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/Tween.h"
#include "events/SetHandler.h"
#include "events/packs/PackCatalogue.h"
#include "events/packs/screens/PackPopup.h"
#include "state/facades/RunGlobals.h"
#include "state/facades/ZelqPlayerState.h"
#include "store/BuyFlow.h"
#include "styling/screens/InGameScript.h"
#include "styling/screens/LockPanels.h"
#include "styling/screens/TryOn.h"
#include "wardrobe/screens/ThumbnailContentHolderHandler.h"

namespace {

const ComponentType<PackButton> type;

bool IsEvent() { return GameDatas::instance.GameMode == GameMode::SpecialEvents; }

// Null: it has none that can be bought.
const LevelIAPPack* PackOfThisLevel(const ItemPack& pack) {
  const int level = ZelqPlayerState::SelectedEventID;
  if (pack.layoutId != 2 || level < 0 || level >= std::ssize(pack.levelIAPPacks)) return nullptr;
  const LevelIAPPack& own = pack.levelIAPPacks[static_cast<size_t>(level)];
  return BuyFlow::CanSell(own.sku) ? &own : nullptr;
}

// Empty: the pack has no popup.
std::string_view TemplateOf(const ItemPack& pack) {
  if (IsEvent() && pack.promotionType != MyGame::PromotionType::DiscountIAP) return {};
  switch (pack.layoutId) {
    case 0: return IsEvent() ? "EventPackOffer" : "ChallengePackOffer";
    case 1:
      if (!IsEvent()) return "ChallengePackShowcase";
      return PackId(pack.sku).kind == PackId::Kind::HotAndPerfect ? "EventPackShowcaseHot"
                                                                  : "EventPackShowcase";
    case 2: return !PackOfThisLevel(pack) ? "" : IsEvent() ? "EventPackChoice" : "ChallengePackChoice";
    default: return {};
  }
}

std::string SourceOfTap() {
  if (!IsEvent() || !StylingState::Shows(StylingPanel::ItemLock)) return "ingame";
  std::string tray = StylingScreen().event_notEnoughOpen ? "insufficient_tray" : "sufficient_tray";
  const std::optional<LockedItemCategory>& item = StylingScreen().lockedItemCategory;
  if (!item || item->IsTicket()) return tray;
  return tray + (item->IsCoin() ? "_coin" : "_diamond");
}

}  // namespace

const ItemPack* PackButton::OnSale() {
  const SetHandler* set = SetHandler::Played();
  if (!set) return nullptr;
  PackCatalogue& packs = *PackCatalogue::Of(GameDatas::instance.GameMode);
  const ItemPack* pack = packs.OnSaleWith(set->Config().levelsBundleName);
  if (!pack || !BuyFlow::CanSell(pack->sku) || TemplateOf(*pack).empty()) return nullptr;
  const LevelIAPPack* ofLevel = PackOfThisLevel(*pack);
  return packs.IsWorthBuying(*pack) || (ofLevel && packs.IsWorthBuying(*ofLevel)) ? pack : nullptr;
}

void PackButton::OnStart() {
  PackCatalogue::OnUnlocked.Add(*this, &PackButton::HandleButtonOnPurchase);
  StylingScreen().lockPanels->tryOn->OnItemTried.Add(*this, &PackButton::OnItemTapped);
  StylingScreen().lockPanels->OnBought.Add(*this, [this] { unlockAllBtn->SetActive(OnSale() != nullptr); });
  if (!OnSale()) return;
  unlockAllBtn->SetActive(true);
  Scale(*heartIcon, 0.75f, 1, Ease::Linear).ThereAndBack(-1);
}

void PackButton::OnClickUnlockAll() { UnlockAll(SourceOfTap()); }

void PackButton::UnlockAll(std::string source) {
  const ItemPack* pack = OnSale();
  unlockAllBtn->SetActive(pack != nullptr);
  if (!pack || StylingState::Shows(StylingPanel::PackOffer)) return;
  PackWords::Of(GameDatas::instance.GameMode).source = std::move(source);
  popup_ = *Resources::Instantiate(TemplateOf(*pack), *iapPopContainer).Get<PackPopup>();
  popup_->Open(*pack);
}

// The taps are counted through all levels of the event.
void PackButton::OnItemTapped(bool isLocked) {
  EntryProgression* progress = SetHandler::Played() ? SetHandler::Played()->Current() : nullptr;
  if (!progress) return;
  const int taps = progress->ItemTaps() = SaturatedSum(progress->ItemTaps(), 1);
  const std::vector<int>& triggers =
      IsEvent() ? RunGlobals::SEIAPPopupTriggerData : RunGlobals::SCIAPPopupTriggerData;
  if (!progress->OfferShown() && std::ranges::count(triggers, taps) > 0 && OnSale()) {
    progress->OfferShown() = taps >= triggers.back();
    UnlockAll(ToText(taps) + (StylingScreen().event_notEnoughOpen ? "_locked_item_insufficent"
                              : isLocked                          ? "_locked_item_sufficient"
                                                                  : "_free_item_sufficient"));
  }
  EntryProgression::Save();
}

void PackButton::HandleButtonOnPurchase() {
  unlockAllBtn->SetActive(OnSale() != nullptr);
  LockPanels& locks = *StylingScreen().lockPanels;
  const Table* onTrial = locks.tryOn->itemOnTrial();
  onTrial && onTrial->IsUnlocked() ? locks.HandleUI() : locks.itemTray->RefreshPrices();
}
