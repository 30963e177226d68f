#include "ads/screens/PromotionCarouselManager.h"

#include <algorithm>
#include <cstdlib>
#include <utility>

#include "ads/ScreenCover.h"
#include "ads/offers/SpecialOfferHandler.h"
#include "ads/screens/AdRemoveOfferMessage.h"
#include "ads/screens/PromotionPages.h"
#include "analytics/catalogue/PopupEvents.h"
#include "analytics/catalogue/PromotionEvents.h"
#include "base/Random.h"
#include "base/Text.h"
#include "content/PromotionPictures.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/ui/GraphicTweens.h"
#include "platform/Preferences.h"
#include "state/facades/ZelqGameConstants.h"
#include "store/BuyFlow.h"
#include "styling/StylingState.h"
#include "ui/BackKey.h"

using MyGame::OfferType;
using MyGame::PromotionType;
using Zelq::SpecialOffer::GamePromotionData;
using Zelq::SpecialOffer::OfferPack;
using Game = ZelqGameConstants;
namespace Events = ZelqFireBaseEvents;

namespace {

const ComponentType<PromotionCarouselManager> type;

// Like a recommendation it lies over the store, and under all alerts.
constexpr BackRank rank = BackRank::Recommendation;

// Empty: there is no page for its kind.
std::string TemplateFor(const OfferPack& offer) {
  const bool isLimited = offer.type == OfferType::LimitedTime;
  if (!isLimited && offer.type != OfferType::UnlimitedTime) return {};
  const std::string time = isLimited ? "LT" : "UT";
  if (offer.promotionType == PromotionType::MoreValueIAP) return time + "MoreValuePromotion";
  return offer.promotionType == PromotionType::DiscountIAP ? time + "DiscountPromotion" : "";
}

// A batch moves on once in a run. Null: it has nothing to show.
const GamePromotionData* TurnOf(int batch) {
  static bool hasMovedOn[2] = {};
  auto candidates = PromotionCacheManager::GetActiveGamePromotionPacks();
  std::erase_if(candidates, [batch](const GamePromotionData* each) { return each->BatchID != batch; });
  if (candidates.empty()) return nullptr;
  const std::string key = "GamePromotionBatch_" + ToText(batch);
  const bool movesOn = !std::exchange(hasMovedOn[batch - 1], true);
  int64_t index = movesOn ? int64_t{Preferences::Int(key, -1)} + 1 : Preferences::Int(key);
  if (index < 0 || index >= std::ssize(candidates)) index = 0;
  if (movesOn) Preferences::SetInt(key, static_cast<int>(index));
  return candidates[static_cast<size_t>(index)];
}

std::string_view SwipeBetween(int from, int to, int count) {
  const bool wraps = count > 2 && std::abs(to - from) == count - 1;
  return (to > from) != wraps ? "right_swipe" : "left_swipe";
}

}  // namespace

void PromotionCarouselManager::OnCreate() {
  carousel->InitComponent();
  carousel->OnPageChanged.Add(*this, &PromotionCarouselManager::OnPageChanged);
}

void PromotionCarouselManager::OnDestroy() {
  if (IsActive()) Cover(false);
}

// ---- Its pages

std::vector<const OfferPack*> PromotionCarouselManager::ReadyOffers(std::string_view sku) {
  auto offers = PromotionCacheManager::GetReadyToDisplaySpecialOffers(sku);
  std::erase_if(offers, [](const OfferPack* each) {
    return !SpecialOfferHandler::IsSpecialOfferActive(*each) || TemplateFor(*each).empty() ||
           !BuyFlow::CanSell(each->sku);
  });
  std::ranges::stable_sort(offers, {}, &OfferPack::carouselSequence);
  return offers;
}

bool PromotionCarouselManager::Load() {
  const auto offers = ReadyOffers(opening_.sku);
  const int count = static_cast<int>(offers.size());
  const int only = opening_.showRandom && count > 0 ? Random::Below(0, count) : opening_.currentIndex;
  for (int i = 0; i < count; ++i)
    if (only == -1 || only == i) AddOfferPage(*offers[static_cast<size_t>(i)]);
  if (pages_.empty()) return false;
  AddGamePages();
  return true;
}

Node& PromotionCarouselManager::AddPage(std::string_view pageTemplate) {
  Node& page = Resources::Instantiate(pageTemplate, *offerSheet);
  pages_.emplace_back(page);
  page.SetName("Promotion_" + ToText(static_cast<int>(pages_.size())));
  carousel->AddPage(page);
  return page;
}

void PromotionCarouselManager::AddOfferPage(const OfferPack& offer) {
  auto& page = *AddPage(TemplateFor(offer)).Get<InAppPromotion>();
  page.Init(offer);
  page.OnPurchaseSucces.Add(*this, [this] {
    offerFlights->FlyBought(offerFlights->node());
    Hide(byButton);
  });
}

void PromotionCarouselManager::AddGamePages() {
  std::vector<const GamePromotionData*> games{TurnOf(1), TurnOf(2)};
  std::erase(games, nullptr);
  std::ranges::stable_sort(games, {}, &GamePromotionData::SequenceOrder);
  for (const GamePromotionData* game : games) {
    if (game->PromotionType == PromotionType::CrossGame)
      AddPage("CrossGamePromotion").Get<GamePromotion>()->Init(*game);
    else if (game->PromotionType == PromotionType::Instagram && !Game::FollowInstagram)
      AddPage("SocialMediaPromotion").Get<GamePromotion>()->Init(*game);
  }
}

// ---- Coming

bool PromotionCarouselManager::Show(Opening opening) {
  if (IsActive() || !running()) return false;
  opening_ = std::move(opening);
  isBusy_ = true;
  if (!Load()) return false;
  const int first = opening_.lastPage ? *opening_.lastPage + 1 : 0;
  SetPage(first < std::ssize(pages_) ? first : 0);
  carousel->scrollSnap->RestOn(currentActivePageIndex_);
  isBusy_ = false;

  if (!Game::IsAutoOffer) Game::Firebase_Event_IAP_Source = WordFor(Events::UpsellPopupSource);
  BackKey::Take(rank, *this, [this] { Hide(opening_.backAction, true); });
  Cover(true);
  Present();
  ReportOpening();
  Start(WatchTheTime());
  return true;
}

void PromotionCarouselManager::Present() {
  constexpr float seconds = 0.22f;
  PopUpBG->node().SetActive(true);
  PopUpBG->alpha = 0.3f;
  offerSheet->SetScale(0.9f);
  Fade(*PopUpBG, 1, seconds).InRealTime();
  Scale(*offerSheet, 1, seconds, Ease::OutBack).InRealTime();
}

void PromotionCarouselManager::Cover(bool covers) {
  StylingState::SetShown(StylingPanel::Promotion, covers);
  CoverScreen(covers);
  if (!covers) Events::CarouselPage.reset();
}

void PromotionCarouselManager::ReportOpening() {
  const Node& shown = CurrentPage();
  for (const Ref<Node>& page : pages_) {
    const auto* offer = page->Get<InAppPromotion>();
    if (offer && (!opening_.lastPage || page.get() == &shown)) offer->TriggerLogIAPUpsellPopupEvent("");
  }
  if (const auto* offer = shown.Get<InAppPromotion>())
    Events::LogSpecialOffersDisplay("shown", currentActivePageIndex_ + 1, WordFor(opening_.source),
                                    offer->CurrentPromotion());
  else
    shown.Get<GamePromotion>()->Report("shown", "shown");
  if (AdRemoveOfferMessage::IsTrue())
    Events::LogInGameAction(opening_.source, GameItemCategory::no_ads_text, GameAction::shown);
}

// ---- While it is open

void PromotionCarouselManager::SetPage(int pageIndex) {
  currentActivePageIndex_ = std::clamp(pageIndex, 0, static_cast<int>(pages_.size()) - 1);
  Events::CarouselPage = currentActivePageIndex_ + 1;
  if (opening_.lastPage) *opening_.lastPage = currentActivePageIndex_;
  if (auto* game = CurrentPage().Get<GamePromotion>()) game->Source = "carousel_" + WordFor(opening_.source);
}

void PromotionCarouselManager::OnPageChanged(int pageIndex) {
  if (isBusy_ || !IsActive()) return;
  const int before = currentActivePageIndex_;
  SetPage(pageIndex);
  if (const auto* game = CurrentPage().Get<GamePromotion>())
    game->Report("shown", "shown");
  else if (opening_.lastPage)
    CurrentPage().Get<InAppPromotion>()->TriggerLogIAPUpsellPopupEvent(
        SwipeBetween(before, currentActivePageIndex_, static_cast<int>(pages_.size())));
}

Routine PromotionCarouselManager::WatchTheTime() {
  const auto isOver = [](const Ref<Node>& page) {
    const auto* offer = page->Get<InAppPromotion>();
    return offer && !SpecialOfferHandler::IsSpecialOfferActive(offer->CurrentPromotion());
  };
  for (;;) {
    co_await Until([&] { return std::ranges::any_of(pages_, isOver); });
    if (pages_.size() == 1) co_return Hide(byButton);
    const auto over = std::ranges::find_if(pages_, isOver);
    isBusy_ = true;
    carousel->RemovePage(static_cast<int>(over - pages_.begin()))->Destroy();
    isBusy_ = false;
    pages_.erase(over);
    SetPage(carousel->CurrentPage());
  }
}

// ---- Going

void PromotionCarouselManager::CloseButton_Click() {
  if (!IsActive()) return;
  if (const auto* offer = CurrentPage().Get<InAppPromotion>()) offer->TriggerFirebaseEventForClose();
  Hide(byButton);
}

void PromotionCarouselManager::Hide(std::string_view actionSource, bool wasBackKey) {
  if (!IsActive()) return;
  if (const auto* game = CurrentPage().Get<GamePromotion>()) game->Report(actionSource, "hide");
  pages_.clear();
  for (Node* page : carousel->RemoveAllPages()) page->Destroy();
  Tweens::StopOf(*PopUpBG);
  Tweens::StopOf(*offerSheet);
  PopUpBG->node().SetActive(false);
  StopRoutines();
  BackKey::Release(rank, *this);
  Cover(false);
  if (const auto closed = std::exchange(opening_.closed, {})) closed(wasBackKey);
}
