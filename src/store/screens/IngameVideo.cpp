#include "store/screens/IngameVideo.h"

#include <algorithm>
#include <memory>

#include "ads/ZelqAdHelper.h"
#include "ads/screens/PromotionCarouselManager.h"
#include "analytics/catalogue/ItemEvents.h"
#include "analytics/catalogue/RewardEvents.h"
#include "base/EnumNames.h"
#include "base/Text.h"
#include "core/GameDatas.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "state/facades/ZelqGameConstants.h"
#include "store/DiscountBonusReward.h"
#include "store/screens/ViewParts.h"
#include "store/screens/WatchVideoForDiscountButton.h"
#include "styling/StylingState.h"
#include "ui/TextLocalization.h"

namespace {

namespace Events = ZelqFireBaseEvents;
using Discounts = Zelq::DiscountBonusReward::Handler;
using Game = ZelqGameConstants;
using enum LockedPiece::Kind;

// The face of the plain video button.
class VideoOffer final : public Component {
 public:
  Ref<Text> videoCount, watchVideoText;
  Ref<Node> freeTag;
  FIELDS(videoCount, watchVideoText, freeTag)
};

const ComponentType<IngameVideo> type;
const ComponentType<VideoOffer> offerType;

bool HasVideoBesideThePrice(const LockedPiece& piece) {
  if (piece.kind == TimedItem) return true;
  if (piece.kind != HairColor) return ItemShop::IsOfferedForVideos(piece.listed);
  if (piece.listed.currencyValue < 1 || Game::UnlockHairColorOption == 1) return true;
  return Game::UnlockHairColorOption == 2 &&
         Game::HandleOutfitUnlockByViedo(GameDatas::instance.GameMode) == 1;
}

// Where the videos were, once they have done all they can. Only the styling screen has a carousel for it.
Node* MakeOfferButton(Node& parent) {
  if (!StylingState::Current() || PromotionCarouselManager::ReadyOffers().empty()) return nullptr;
  Node& button = Resources::Instantiate("OfferCard", parent);
  // The player may have bought the last offer.
  Discounts::OnToggleShowWinRewardsEvent.Add(*button.Get<Button>(), [&button] {
    button.SetActive(!PromotionCarouselManager::ReadyOffers().empty());
  });
  return &button;
}

}  // namespace

void IngameVideo::Show(LockedPiece piece, bool isSufficient) {
  piece_ = std::move(piece);
  isSufficient_ = isSufficient;
  Game::InGameVideoFrom = isSufficient ? Game::INGAME_COIN_VIDEO : Game::INGAME_COIN_STORE;
  m_EnoughCoinSlot->SetActive(isSufficient);
  adRemoveMsg->SetActive(!isSufficient);
  HandleButtonPlacements();
}

bool IngameVideo::CanPayForThePiece() const {
  return piece_.kind == HairColor || piece_.kind == TimedItem ||
         Game::UnlockItemVideoThreshold(piece_.listed.currencyValue, piece_.listed.currencyType);
}

void IngameVideo::HandleButtonPlacements() {
  if (videoButton_) videoButton_->DestroyNow();
  if (!isSufficient_ || !HasVideoBesideThePrice(piece_)) return;
  if (Node* button = MakeButton(*m_EnoughCoinSlot)) videoButton_ = *button;
  if (Game::WatchVideoButtonPos == 0) useButton->MoveToFront();
}

Node* IngameVideo::MakeButton(Node& parent, bool isVoting) {
  if (!piece_.TakesDiscounts()) return &MakePlainButton(parent);
  if (piece_.IsDiscounted()) return MakeOfferButton(parent);
  if (!isVoting && !WatchVideoForDiscountButton::HasLayout()) return nullptr;
  WatchVideoForDiscountButton& button = WatchVideoForDiscountButton::Make(parent);
  isVoting ? button.InitVotingButton(piece_) : button.InitDiscountVideoButton(piece_);
  button.tap.Add(*this, [this] {
    Discounts::StepsOf(piece_.listed).CanShowRVDRelay() ? OnRelayWanted.Raise() : WatchDiscountVideo();
  });
  return &button.node();
}

Node& IngameVideo::MakePlainButton(Node& parent) {
  Node& button = Resources::Instantiate("VideoOffer", parent);
  button.SetName("videoButton");
  const VideoOffer& face = *button.Get<VideoOffer>();
  face.videoCount->SetText(
      ToText(std::max(VideoUnlock::ItemUnlockCount(piece_) - piece_.VideosWatched(), 1)));
  TextLocalization::GetText(DynamicLocalization::Watch_Video_Key, face.watchVideoText.get());
  face.freeTag->SetActive(Game::ShowFreeTag == 1);
  button.Get<Button>()->tap.Add(
      *this, [this] { WatchVideoToUnlockOutfit(VideoUnlock::Placement(piece_, !isSufficient_)); });
  return button;
}

void IngameVideo::WatchVideoToUnlockOutfit(std::string_view placemeId) {
  ReportTap();
  Play(placemeId);
}

void IngameVideo::WatchDiscountVideo() { Play(Discounts::GetPlacementId(piece_.listed)); }

void IngameVideo::ReportTap() const {
  const LockedItemCategory& listed = piece_.listed;
  const bool isTimed = piece_.kind == TimedItem;
  const std::string_view category = NameOf(piece_.row ? piece_.row->GetCategory : MyGame::Category::Hair);
  if (isTimed)
    Events::LogSufficientCurrencyDisplay(GameAction::tap, "ingame", "timer_video", "none", "relevant_free",
                                         category, listed.itemName, ButtonName::video);
  const bool isCovered = isTimed || ItemShop::CanAfford({listed.currencyType, listed.currencyValue});
  const std::string button = std::string(isCovered ? "video_button_enough_" : "video_button_not_enough_") +
                             (listed.IsCoin() ? "coins" : "diamonds");
  if (piece_.kind != ItemOfALook)
    Events::TapItemButton(button, listed.itemName, category, piece_.itemType == "hot",
                          piece_.itemType == "perfect", piece_.itemType == "relevant_free");
  Events::TapVideoButton(button, isTimed || listed.IsCoin(),
                         isCovered ? "sufficient_tray" : "insufficient_tray");
}

// A video that was given up on may still come and pay; then nothing more tells that it has closed.
void IngameVideo::Play(std::string_view placement) {
  const auto isOverdue = std::make_shared<bool>(false);
  ZelqAdHelper::ShowRewardedVideo(*this, placement, [this, piece = piece_, isOverdue] {
    VideoUnlock::CountVideo(piece);
    if (*isOverdue) OnVideoWatchedCallback.Raise(piece);
  }).Then(*this, [this, piece = piece_, isOverdue](const Request<Nothing>& video) {
    *isOverdue = !video.done();
    if (video.done()) OnVideoWatchedCallback.Raise(piece);
  });
}
