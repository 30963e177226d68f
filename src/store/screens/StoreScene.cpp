#include "store/screens/StoreScene.h"

#include <algorithm>
#include <utility>

#include "ads/ZelqAdHelper.h"
#include "ads/offers/PromotionsManager.h"
#include "ads/offers/SpecialOfferHandler.h"
#include "analytics/FirstTime.h"
#include "analytics/catalogue/HomeEvents.h"
#include "analytics/catalogue/StartEvents.h"
#include "base/Clock.h"
#include "base/Text.h"
#include "core/GameDatas.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/Scenes.h"
#include "engine/input/Input.h"
#include "engine/input/Presses.h"
#include "engine/ui/GraphicTweens.h"
#include "engine/ui/Layout.h"
#include "platform/Preferences.h"
#include "platform/PurchaseService.h"
#include "state/facades/ZelqGameConstants.h"
#include "store/BuyFlow.h"
#include "store/InAppPurchase.h"
#include "store/StoreSpecialOfferHandler.h"
#include "ui/BackKey.h"

using ZelqPlugin::IAP::InAppPurchase;
using Game = ZelqGameConstants;
using Type = StoreSlot::Type;
namespace Events = ZelqFireBaseEvents;

namespace {

const ComponentType<StoreScene> componentType;

constexpr float fadeSeconds = 0.16f, look = 0.5f;  // at the shelves, before anything moves

// In both tables the first part that the SKU contains counts.
constexpr std::pair<std::string_view, Type> sections[] = {{".removeads", Type::NOADS},
                                                          {".coinpack", Type::COIN},
                                                          {".diamondpack", Type::DIAMOND},
                                                          {".ticketpack", Type::TICKET},
                                                          {".offers", Type::SPECIALOFFERS}};
constexpr std::pair<std::string_view, std::string_view> packNames[] = {
    {".removeads", "removeads"},       {".offers", "special_offer"},
    {".coinpack1", "budget"},          {".diamondpack1", "budget"},
    {".coinpack2", "bargain"},         {".diamondpack2", "bargain"},
    {".coinpack3", "steal"},           {".diamondpack3", "steal"},
    {".coinpack4", "hot_deal"},        {".diamondpack4", "hot_deal"},
    {".coinpack5", "super_sale"},      {".diamondpack5", "super_sale"},
    {".coinpack6", "buys_everything"}, {".diamondpack6", "buys_everything"},
    {".coinpack7", "value_pack"},      {".diamondpack7", "value_pack"},
    {".coinpack8", "value_pack"},      {".diamondpack8", "value_pack"}};

template <class Value, size_t count>
Value FirstIn(std::string_view sku, const std::pair<std::string_view, Value> (&table)[count]) {
  for (const auto& [part, value] : table)
    if (Contains(sku, part)) return value;
  return {};
}

std::string OpenedFrom() {
  const std::string& screen = Game::storeAccessed;
  if (screen == "Ingame Screen") return "ingame";
  if (screen == "End Screen") return Scenes::IsLoaded(Strings::SCENE_REWARDS) ? "gift_box" : "levelend";
  if (screen == "Level Select") return "levelselect";
  if (screen == "MainMenu") return Events::iapSource.empty() ? "home" : Events::iapSource;
  return screen;
}

// From visit to visit, the carousel's offers from the last to the first. Below 0: none. While none is ready
// it is the first, which has its turn in vain.
int GetCurrentIndex() {
  constexpr std::string_view key = "storeScreenOpenedCount";
  const int count = static_cast<int>(PromotionCarouselManager::ReadyOffers().size());
  if (count == 0) return 0;
  const int visits = std::max(0, Preferences::Int(key));
  Preferences::SetInt(key, visits < count - 1 ? visits + 1 : 0);
  return count - 1 - visits;
}

}  // namespace

Ref<StoreScene> StoreScene::Instance;

Type StoreScene::GetSlotType(std::string_view sku) { return FirstIn(sku, sections); }
std::string_view StoreScene::GetProductName(std::string_view sku) { return FirstIn(sku, packNames); }

// ---- Coming and going

void StoreScene::OnCreate() {
  Instance = *this;
  BackKey::Take(BackRank::Store, *this, &StoreScene::OnBackButtonHandler);
}

void StoreScene::OnStart() {
  if (Game::currentMiniGame == MyGame::CurrentMiniGame::scratch_card)
    canvasToChange->sortingOrder = newSortingOrder;
  if (GameDatas& run = GameDatas::instance; run.GameMode == GameMode::Multiplayer && run.EventCount.empty())
    run.EventCount = "0";
  ReportOpening();
  Start(InitOffers());  // first: their pictures are the ones in view
  InitCurrencySlot();
  UpdateStoreScreen();
  Start(LeadOn(std::exchange(scrollPointSlotType, Type::NONE)));

  window->alpha = 0;
  Fade(*window, 1, fadeSeconds).InRealTime();
  Node& list = m_scrollRect->node();
  const Vec2 place = list.anchoredPosition();
  list.SetAnchoredPosition(place - Vec2{0, 90});
  Move(list, place, 0.28f, Ease::OutCubic).InRealTime();
}

void StoreScene::ReportOpening() {
  Game::Firebase_Event_OpenEventSource = OpenedFrom();
  Events::TriggerOpenEvent("open_store", "shown");
  const bool isFromTray = Scenes::IsLoaded(Strings::SCENE_IN_GAME) && !Events::IngameStoreSource.empty();
  m_fireBaseSource_ = isFromTray ? Events::IngameStoreSource : "store";
  const bool isInEvent = GameDatas::instance.GameMode == GameMode::SpecialEvents;
  if (IsFirstTime(Game::FTUEOpenStore))
    Events::FTUE_Tap("ftue_open_store", isInEvent ? "spl_events_levelselect" : "store");
}

// An offer once in a run, and not over what she has begun meanwhile; then the section that was asked for.
Routine StoreScene::LeadOn(Type scrollPoint) {
  static bool onePromotionShown = false;
  const int index = GetCurrentIndex();
  co_await RealSeconds(look);
  if (index >= 0 && !onePromotionShown && PromotionsManager::MayComeUnasked()) {
    co_await Until([] { return Input::Touches().empty(); });
    const bool isBusy = hasChosen_ || PurchaseService::IsAsking() || ZelqAdHelper::IsVideoUnderWay();
    if (isLeaving_ || isBusy || !BackKey::Reaches(*this)) co_return;
    onePromotionShown = true;
    if (ShowSpecialOfferPopup(index)) {
      co_await Until([this] { return !promotionCarousel->IsActive(); });
      co_await RealSeconds(look);
    }
  }
  co_await ScrollToSlot(scrollPoint);
}

// False: there is none to show. From then on the store's own don't shine.
bool StoreScene::ShowSpecialOfferPopup(int index) {
  Game::IsAutoOffer = true;
  if (!Scenes::IsLoaded(Strings::SCENE_IN_GAME)) Events::UpsellPopupSource = GameScreen::store;
  specialOfferTwirlo->OnHide.Clear();
  const auto closed = [](bool wasBackKey) {
    if (wasBackKey) Events::TriggerOpenEvent("open_store", "close");
  };
  const bool isShown =
      promotionCarousel->Show({.source = GameScreen::store, .currentIndex = index, .closed = closed});
  if (isShown) DisableSpecialOfferVFX();
  return isShown;
}

void StoreScene::ForEachOffer(void (OfferSlot::*action)()) const {
  for (const auto& each : m_specialOfferParent->children()) (each->Get<OfferSlot>()->*action)();
}

void StoreScene::OnBackButtonHandler() {
  if (std::exchange(isLeaving_, true)) return;
  Events::TriggerOpenEvent("open_store", "close");
  Start(Leave());
}

Routine StoreScene::Leave() {
  Presses::Hold(*this);
  Tweens::StopOf(*window);
  co_await Fade(*window, 0, fadeSeconds).InRealTime();
  LevelLoader::UnloadAdditive(Strings::SCENE_STORE);
}

void StoreScene::OnDestroy() {
  Events::iapSource.clear();
  ZelqAdHelper::ToggleBanner(true);
}

// ---- The shelves

Node* StoreScene::SectionOf(Type type) const {
  switch (type) {
    case Type::SPECIALOFFERS: return m_specialOfferParent.get();
    case Type::COIN: return m_coinParent.get();
    case Type::DIAMOND: return m_diamondParent.get();
    case Type::TICKET: return m_ticketParent.get();
    default: return nullptr;
  }
}

void StoreScene::AddSlot(const Node& prefab, const std::string& sku, const std::string& name) {
  Node* section = SectionOf(GetSlotType(sku));
  if (!section) return;
  section->SetActive(true);
  Node& slot = prefab.Clone(*section);
  slot.SetName(name);
  slot.SetActive(true);
  slot.Get<StoreSlot>()->InitSlot(sku, GetSlotType(sku));
}

void StoreScene::InitCurrencySlot() {
  for (const auto& pack : InAppPurchase::GetRemoteIPAConfig().remoteIAPProductList) {
    if (pack.isActive != 1 || !BuyFlow::CanSell(pack.productId)) continue;
    switch (GetSlotType(pack.productId)) {
      case Type::COIN: AddSlot(*m_coinSlotPrefab, pack.productId, pack.productName); break;
      case Type::DIAMOND: AddSlot(*m_diamondSlotPrefab, pack.productId, pack.productName); break;
      case Type::TICKET: AddSlot(*m_ticketSlotPrefab, pack.productId, pack.productName); break;
      case Type::NOADS:
        m_removeAdsButton->node().SetActive(true);
        m_removeAdsButton->InitSlot(pack.productId, Type::NOADS);
        break;
      default: break;
    }
  }
}

Node* StoreScene::TemplateFor(const Zelq::SpecialOffer::OfferPack& offer) const {
  const bool isLimited = offer.type == MyGame::OfferType::LimitedTime;
  if (!isLimited && offer.type != MyGame::OfferType::UnlimitedTime) return nullptr;
  if (offer.promotionType == MyGame::PromotionType::MoreValueIAP)
    return (isLimited ? LimitedTimeMoreValueSpecialOffer : UnLimitedTimeMoreValueSpecialOffer).get();
  if (offer.promotionType != MyGame::PromotionType::DiscountIAP) return nullptr;
  return (isLimited ? LimitedTimeDiscountSpecialOffer : UnLimitedTimeDiscountSpecialOffer).get();
}

Routine StoreScene::InitOffers() {
  constexpr float lookAgain = 2;
  while (!Game::NetworkAvailable(false) || !SpecialOfferHandler::CanShowSpecialOfferInStore()) {
    co_await RealSeconds(lookAgain);
    co_await Until([] { return Input::Touches().empty(); });
  }
  for (const std::string& sku : StoreSpecialOfferHandler::visibleOfferList) {
    const auto* offer = SpecialOfferHandler::OnSaleAt(MyGame::OfferScreenType::Store, sku);
    if (const Node* prefab = offer ? TemplateFor(*offer) : nullptr) AddSlot(*prefab, sku, offer->offerName);
  }
  UpdateStoreScreen();

  // Late ones come in above what she is looking at, which stays in its place.
  Node& list = *m_scrollRect->content;
  const Vec2 place = list.anchoredPosition();
  if (place.y <= 0) co_return Presses::Changed();
  const float before = list.size().y;
  Layouts::Rebuild(list);
  list.SetAnchoredPosition(place + Vec2{0, (list.size().y - before) * list.scale().y});
}

void StoreScene::UpdateStoreScreen() {
  bool isFirst = true;
  for (const Ref<ScrollHeader>& header : m_scrollHeaderList) {
    Node* section = SectionOf(header->m_headerType);
    if (section) section->SetActive(std::ranges::any_of(section->children(), &Node::activeSelf));
    if (header->m_headerType == Type::NOADS) section = &m_removeAdsButton->node();
    const bool isShown = !section || section->activeSelf();
    header->node().SetActive(isShown);
    if (isShown) header->SetActiveSeperatorLine(!std::exchange(isFirst, false));
  }
}

// A finger that moves the list ends the glide, or keeps it from beginning.
Routine StoreScene::ScrollToSlot(Type type) {
  const auto header = std::ranges::find(m_scrollHeaderList, type, &ScrollHeader::m_headerType);
  if (type == Type::NONE || header == m_scrollHeaderList.end()) co_return;
  Node& list = *m_scrollRect->content;
  const Node& heading = (*header)->node();
  if (!heading.active()) co_return;
  const float depth = list.rect().height * (1 - list.pivot().y) - heading.localPosition().y -
                      heading.size().y * (1 - heading.pivot().y);
  const float room = std::max(0.f, list.size().y * list.scale().y - m_scrollRect->node().size().y);
  const float target = std::min(depth * list.scale().y, room);
  const double begun = Clock::RealTime();
  for (float y = 0, share = 0; share < 1 && std::abs(list.anchoredPosition().y - y) < 1;) {
    share = std::min(1.f, static_cast<float>(Clock::RealTime() - begun) / m_scrollSpeed);
    y = target * share * share * (3 - 2 * share);
    list.SetAnchoredPosition({0, y});
    co_await NextFrame();
  }
}

// ---- Buying

void StoreScene::BuyProduct(StoreSlot& slot) {
  hasChosen_ = true;
  const std::string& sku = slot.productId;
  const BuyFlow::Order order{.sku = sku,
                             .source = m_fireBaseSource_,
                             .packName = std::string(GetProductName(sku)),
                             .boughtSource = Events::iapSource};
  BuyFlow::Buy(slot, order, [this, &slot](bool success, const std::string& bought) {
    slot.OnPurchaseCallback(success, bought);
    if (!success) return;
    if (!Events::iapSource.empty()) m_fireBaseSource_ = std::exchange(Events::iapSource, {});
    moneyFlights->FlyBought(slot.node());
  });
}
