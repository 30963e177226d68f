#include "ads/screens/SideButtons.h"

#include <utility>

#include "ads/AdBreaks.h"
#include "ads/screens/PlayAndEarn.h"
#include "analytics/catalogue/AdBreakEvents.h"
#include "analytics/catalogue/RewardEvents.h"
#include "base/Format.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/Scenes.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "store/BuyFlow.h"
#include "store/InAppPurchase.h"

namespace {

const ComponentType<SlidingButton> slidingType;
const ComponentType<PlayAndEarnThumbnail, SlidingButton> thumbnailType;
const ComponentType<InGameAdIntimate, SlidingButton> intimateType;
const ComponentType<InGameRemoveAd, SlidingButton> removeAdType;

using Player = ZelqPlayerState;
using Kind = Zelq::RewardType::Type;
namespace Events = ZelqFireBaseEvents;

constexpr float slideSeconds = 0.8f;
constexpr const char* removeAdsSku = "com.morvane.qmst.removeads";

const char* OfferSource() {
  return Scenes::IsLoaded(Strings::SCENE_VOTING_SCREEN) ? "voting_gameplay_screen" : "ingame";
}

void ReportOffer(std::string_view action) {
  using ZelqPlugin::IAP::InAppPurchase;
  const auto* product = InAppPurchase::GetProduct(removeAdsSku);
  Events::TriggerDisplayIAPSEvent(action, OfferSource(), removeAdsSku,
                                  InAppPurchase::GetRemoteIPAConfig().GetProductName(removeAdsSku),
                                  product ? product->priceWithSymbol : "");
}

}  // namespace

float SlidingButton::RestingX() const {
  constexpr float inside = 82, outside = -100;
  return (isIn_ ? inside : outside) * (Player::ToggleCanvasPanelShift ? 1.f : -1.f);
}

void SlidingButton::StopAnimationAndReset() {
  const Vec2 edge{Player::ToggleCanvasPanelShift ? 0.f : 1.f, 0.5f};
  const float y = node().anchoredPosition().y;
  Tweens::StopOf(node());
  node().SetAnchors(edge, edge);
  node().SetAnchoredPosition({RestingX(), y});
  panelObject->SetActive(isIn_);
}

void SlidingButton::SlideIn(int pulses) {
  if (std::exchange(isIn_, true)) return;
  Tweens::StopOf(node());
  Tweens::StopOf(*panelObject);
  panelObject->SetActive(true);
  panelObject->SetScale(1);
  Scale(*panelObject, 0.85f, 1, Ease::OutQuad).ThereAndBack(pulses);
  MoveX(node(), RestingX(), slideSeconds, Ease::Linear);
}

void SlidingButton::SlideOut() {
  if (!std::exchange(isIn_, false)) return;
  Tweens::StopOf(node());
  Tweens::StopOf(*panelObject);
  MoveX(node(), RestingX(), slideSeconds, Ease::Linear).OnEnd([this] { panelObject->SetActive(false); });
}

void SlidingButton::Vanish() {
  if (!std::exchange(isIn_, false)) return;
  Tweens::StopOf(*panelObject);
  StopAnimationAndReset();
}

// ---- Play and earn

void PlayAndEarnThumbnail::ActivateButton(bool active) {
  if (!active) return Vanish();
  const bool leadsToCoins = Player::CanShowFreeCoinsFlow();
  FreeCoinsButton->SetActive(leadsToCoins);
  activeButton->SetActive(!leadsToCoins && *Player::CanShowIngameAds);
  deactiveButton->SetActive(!leadsToCoins && !*Player::CanShowIngameAds);
  if (!std::exchange(isReported_, true)) Events::PlayAndEarnBadge("shown", "");
  SlideIn(-1);
}

void PlayAndEarnThumbnail::OpenPopup(std::string_view state) {
  Events::PlayAndEarnBadge("tap", state);
  if (PlayAndEarn::instance) PlayAndEarn::instance->Show("ingame");
}

void PlayAndEarnThumbnail::OpenFreeRewards() {
  Events::MinigamePopupSource = GameScreen::minigame_ingame;
  Events::LogMiniGameRewardButton(GameAction::tap, GameScreen::ingame, "free_coins");
  LevelLoader::LoadLevelAdditive(Strings::SCENE_MINI_GAME_LEVELSELECT, Strings::SCENE_IN_GAME);
}

// ---- The break

Zelq::RewardType InGameAdIntimate::NextReward() {
  const auto& rewards = AdBreaks::Collection().rewards;
  if (rewards.empty()) return {};
  const auto& entry = rewards[currentRewardNum % rewards.size()].Rewards;
  return entry.empty() ? Zelq::RewardType{} : entry.front();
}

void InGameAdIntimate::Report(GameAction action) const {
  Events::TriggerAdStartingSoon(CurrentReward().SelectedType, CurrentReward().Amount, action);
}

Routine InGameAdIntimate::Countdown() {
  const Zelq::RewardType reward = CurrentReward();
  const int seconds = AdBreaks::Collection().TimerValue;
  m_adsInText->SetActive(!Player::CanShowPlayAndEarnFlow() || *Player::PlayAndEarnPopupShown);
  m_currencyCoin->SetActive(reward.SelectedType == Kind::COIN);
  m_currencyDiamond->SetActive(reward.SelectedType == Kind::DIAMOND);
  InGameAdReward->SetText(Format("+{0}", reward.Amount));
  countdownText->SetText(ToText(seconds));
  SlideIn();
  Report(GameAction::start);
  co_await Seconds(slideSeconds);
  for (int left = seconds; left > 0; --left) {
    countdownText->SetText(ToText(left));
    co_await Seconds(1);
  }
  SlideOut();
}

void InGameAdIntimate::ClaimReward(const HeaderCoinHandler& header, const std::function<void()>& landed) {
  const Zelq::RewardType reward = CurrentReward();
  Report(GameAction::complete);
  announced_.reset();
  ++currentRewardNum;
  const bool isCoin = reward.SelectedType == Kind::COIN;
  if (!isCoin && reward.SelectedType != Kind::DIAMOND) return landed();
  Wallet::Grant({{reward.Currency(), reward.Amount}}, {}, {.toCloud = true});
  (isCoin ? coinTransactionAnimator : diamondTransactionAnimator)
      ->StartAnimation(reward.Currency(), reward.Amount, startPoint.get(),
                       isCoin ? header.CoinEffectPoint() : header.DiamondEffectPoint(), [landed](bool ended) {
                         if (ended) landed();
                       });
}

// ---- No more breaks

void InGameRemoveAd::OnStart() {
  ZelqPlugin::IAP::InAppPurchase::UpdateUIsAfterPurchase.Add(*this, [this] {
    if (Player::RemoveAds == 1) Hide();
  });
}

void InGameRemoveAd::Show() {
  SlideIn(20);
  ReportOffer("shown");
  CancelCalls();
  After(static_cast<float>(*ZelqGameConstants::RemoveAdTimer), &InGameRemoveAd::Hide);
}

void InGameRemoveAd::Hide() {
  if (!IsActive()) return;
  CancelCalls();
  ReportOffer("close");
  SlideOut();
}

void InGameRemoveAd::Buy() {
  if (!ZelqGameConstants::NetworkAvailable(true)) return;
  ReportOffer("tap");
  BuyFlow::Buy(*this, {.sku = removeAdsSku, .source = OfferSource()});
}
