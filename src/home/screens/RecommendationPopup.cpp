#include "home/screens/RecommendationPopup.h"

#include <algorithm>
#include <memory>
#include <utility>

#include "ads/ScreenCover.h"
#include "ads/offers/SpecialOfferHandler.h"
#include "analytics/catalogue/PromotionEvents.h"
#include "base/Random.h"
#include "base/Text.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "home/screens/MainMenuScript.h"
#include "home/screens/RecommendationThumbnail.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "store/BuyFlow.h"
#include "store/screens/MoneyFlights.h"
#include "store/screens/OfferView.h"
#include "store/screens/StoreScene.h"
#include "store/screens/StoreSlots.h"
#include "ui/BackKey.h"
#include "ui/Devices.h"
#include "ui/TextLocalization.h"

using Zelq::RecommendationList;
using Zelq::RecommendationManager;
using Player = ZelqPlayerState;
namespace Events = ZelqFireBaseEvents;

namespace {

const ComponentType<RecommendationPopup> type;

std::string TitleKeyFor(MODEOPTION option) {
  const std::string kind = option == MODEOPTION::MiniGame   ? "minigame"
                           : option == MODEOPTION::AlsoPlay ? "also_play"
                           : option == MODEOPTION::IAP      ? "iap"
                                                            : "events";
  return "rec_" + kind + "_text_" + ToText(Random::Between(1, 4));
}

const Zelq::SpecialOffer::OfferPack* OfferOf(const RecommendationList& entry) {
  if (entry.ModeOption != MODEOPTION::IAP) return nullptr;
  const auto* banner = RecommendationManager::GetDataPerMode(MODEOPTION::IAP, entry.Sequence);
  return banner ? SpecialOfferHandler::GetOfferPackByName(banner->iapName) : nullptr;
}

bool IsLeftOut(const RecommendationList& entry) {
  if (entry.ModeOption < MODEOPTION::SpecialEvents || entry.ModeOption > MODEOPTION::IAP) return true;
  const auto* offer = OfferOf(entry);
  return offer && !SpecialOfferHandler::IsSpecialOfferActive(*offer);
}

}  // namespace

// ---- What it shows

void RecommendationPopup::OnStart() {
  BackKey::Take(BackRank::Recommendation, *this, &RecommendationPopup::OnClickDeviceBackButton);
  CoverScreen(true);
  OnClickNext();
}

void RecommendationPopup::OnDestroy() { CoverScreen(false); }

void RecommendationPopup::OnClickNext() {
  ChooseSet();
  if (!ManageLayout()) return Close();
  Events::TriggerModeUpsellPopup(GameAction::shown, shownRecommendationListDatas_, 0, "");
}

void RecommendationPopup::ChooseSet() {
  const bool isFTUE = !Player::FTUERecommmedationPopupShown;
  Events::RecommendationSource =
      isFTUE ? GameScreen::ftue_mode_upsell_popup : GameScreen::recommended_mode_upsell_popup;
  shownRecommendationListDatas_ = RecommendationManager::GetCurrentRecommendation(isFTUE).RecommendationList;
  if (!isFTUE) return;
  Player::FTUERecommmedationPopupShown = true;
  Player::Save(false);
}

// False: there is nothing to show, or an entry names what doesn't exist.
bool RecommendationPopup::ManageLayout() {
  Node& panel = Devices::IsIPhoneX() ? *iPhoneXPanel : *iPADPanel;
  panel.SetActive(true);
  Node& container = *panel.FindBelow("m_container");
  while (Node* old = container.child(0)) old->DestroyNow();

  const RecommendationList* last = nullptr;
  for (int position = 0; const RecommendationList& entry : shownRecommendationListDatas_) {
    ++position;
    if (IsLeftOut(entry)) continue;
    const bool isMade = entry.ModeOption == MODEOPTION::IAP
                            ? AddOffer(entry, container)
                            : RecommendationThumbnail::InitRecommendationLayout(entry, position, container);
    if (!isMade) return false;
    last = &entry;
  }
  if (!last) return false;
  TextLocalization::GetText(TitleKeyFor(last->ModeOption), panel.FindBelow("m_titleText")->Get<Text>());
  return true;
}

bool RecommendationPopup::AddOffer(const RecommendationList& entry, Node& container) {
  const auto* offer = OfferOf(entry);
  if (!offer || !BuyFlow::CanSell(offer->sku)) return false;
  const auto* banner = RecommendationManager::GetDataPerMode(MODEOPTION::IAP, entry.Sequence);
  Node& slot = Resources::Instantiate("RecommendationSpecialOfferSlot", container);
  slot.SetName(offer->offerName);
  OfferView& view = *slot.Get<OfferView>();
  view.smallPicture = Resources::Sprite(banner->bannerImage);
  Node& picture = view.m_offerImage->node();
  picture.SetAnchoredPosition(picture.anchoredPosition() + banner->bannerPosition);
  slot.SetActive(true);
  slot.Get<StoreSlot>()->InitSlot(offer->sku, StoreSlot::Type::SPECIALOFFERS);
  // The slot, which hears it first, folds itself away.
  view.OnExpired.Add(*this, [this, &container] {
    const auto isOver = [](const std::unique_ptr<Node>& each) {
      const auto* sold = each->Get<OfferSlot>();
      return sold && sold->IsOfferRemoved;
    };
    if (std::ranges::all_of(container.children(), isOver)) Close();
  });
  return true;
}

// ---- What the player does

void RecommendationPopup::ReportTap(int position, std::string buttonName) const {
  Events::TriggerModeUpsellPopup(GameAction::tap, shownRecommendationListDatas_, position,
                                 std::move(buttonName));
}

void RecommendationPopup::BuyProduct(StoreSlot& slot) {
  const auto entry = std::ranges::find_if(shownRecommendationListDatas_, [&](const RecommendationList& each) {
    const auto* offer = OfferOf(each);
    return offer && offer->sku == slot.productId;
  });
  ReportTap(static_cast<int>(entry - shownRecommendationListDatas_.begin()) + 1, "specialoffer");
  const BuyFlow::Order order{.sku = slot.productId,
                             .source = "recommendation",
                             .packName = std::string(StoreScene::GetProductName(slot.productId)),
                             .boughtSource = Events::iapSource};
  BuyFlow::Buy(*this, order, [this](bool success, const std::string&) {
    if (!success) return;
    Events::iapSource.clear();
    if (MainMenuScript::instance)
      if (auto* flights = MainMenuScript::instance->node().GetBelow<MoneyFlights>())
        flights->FlyBought(flights->node());
    Close();
  });
}

void RecommendationPopup::CloseBy(std::string buttonName) {
  if (!isClosing_) ReportTap(0, std::move(buttonName));
  Close();
}

void RecommendationPopup::Close() {
  if (!isClosing_) Events::RecommendationSource = GameScreen::none;
  MakeWay();
}

void RecommendationPopup::MakeWay() {
  if (std::exchange(isClosing_, true)) return;
  LevelLoader::UnloadAdditive(Strings::SCENE_RECOMMENDATION);
  RecommendationManager::OnClose.Raise();
}
