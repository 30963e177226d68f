#include "rewards/screens/SurpriseRewardPopup.h"

#include <memory>

#include "ads/ScreenCover.h"
#include "ads/ZelqAdHelper.h"
#include "analytics/catalogue/RewardEvents.h"
#include "base/Format.h"
#include "core/GameDatas.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "rewards/RewardCurrencyPrefab.h"
#include "rewards/SurpriseRewardConfig.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "styling/StylingState.h"
#include "ui/TextLocalization.h"

namespace Zelq::SupriseReward {
namespace {

const ComponentType<SurpriseRewardPopup> type;

using Game = ZelqGameConstants;
using MyGame::CurrencyType;
using Kind = Zelq::RewardType::Type;

std::string_view Placement() {
  const std::pair<GameMode, std::string_view> placements[] = {
      {GameMode::SinglePlayer, Game::SURPRICE_REWARD_RV_SP},
      {GameMode::Multiplayer, Game::SURPRICE_REWARD_RV_MP},
      {GameMode::SpecialEvents, Game::SURPRICE_REWARD_RV_SE},
      {GameMode::Voting, Game::SURPRICE_REWARD_RV_VF}};
  for (const auto& [mode, placement] : placements)
    if (mode == GameDatas::instance.GameMode) return placement;
  return Game::SURPRICE_REWARD_RV;
}

// When a level begins, no locked item is in hand.
constexpr std::string_view SourceForFirebase = "sufficient_tray_coins";

void Report(std::string_view action, std::string_view button, const std::vector<Zelq::RewardType>& rewards) {
  ZelqFireBaseEvents::SurpriseRewardPopup(action, button, "surprise_reward", "rewards", SourceForFirebase,
                                          rewards);
}

// The holder has a badge for each currency, in their order.
void ShowBadges(Node& holder, const std::vector<Zelq::RewardType>& rewards) {
  for (const auto& badge : holder.children()) {
    const auto kind = static_cast<Kind>(badge->SiblingIndex() + 1);
    const int amount = TotalOf(rewards, kind);
    badge->SetActive(amount > 0);
    if (amount > 0) badge->Get<RewardCurrencyPrefab>()->InitShowCurrency(kind, amount);
  }
}

void Cover(bool covers) {
  StylingState::SetShown(StylingPanel::SurpriseReward, covers);
  CoverScreen(covers);
}

}  // namespace

void SurpriseRewardPopup::ShowSurprisePopup() {
  if (instance && !instance->surprise->IsShown() &&
      SurpriseRewardConfig::CanShowPopup(GameDatas::instance.GameMode))
    instance->ShowPopup();
}

void SurpriseRewardPopup::OnDestroy() {
  if (isUnclaimed_ || (surprise && surprise->IsShown())) Game::tutorialVisible = false;
}

void SurpriseRewardPopup::ShowPopup() {
  const size_t turn = surprisePopupCount++;
  defaultRewardDatas_ = SurpriseRewardConfig::Instance().GetRewards(false);
  bonusRewardDatas_ = SurpriseRewardConfig::Instance().GetRewards(true);
  isUnclaimed_ = true;
  surprise->Show();
  modelImage->SetPicture(Resources::Sprite(modelImageList[turn % modelImageList.size()]));
  for (const auto& [keys, text] : {std::pair{&headerKeys, &headerText},
                                   {&description1Keys, &descriptionText1},
                                   {&description2Keys, &descriptionText2}})
    TextLocalization::GetText((*keys)[turn % keys->size()], text->get());
  ShowBadges(*claimRewards, defaultRewardDatas_);
  ShowBadges(*bonusRewards, bonusRewardDatas_);
  Cover(true);
  Report("shown", "", defaultRewardDatas_);
}

void SurpriseRewardPopup::Claim(std::string_view buttonName) {
  if (!isUnclaimed_) return;
  Report("tap", buttonName, defaultRewardDatas_);
  Start(Collect(defaultRewardDatas_, claimRewards));
}

void SurpriseRewardPopup::OnClickBonusButton() {
  if (!isUnclaimed_) return;
  Report("tap", "bonus_reward", bonusRewardDatas_);
  if (!Game::NetworkAvailable(true)) return;
  ZelqAdHelper::ShowRewardedVideo(*this, Placement(), [this] { PayBonus(); });
}

// A video that came very late may find the small present taken already; it then adds the rest.
void SurpriseRewardPopup::PayBonus() {
  for (const bool isAttempt : {false, true})
    ZelqFireBaseEvents::SurpriseRewardBonusRewardVideo(Placement(), SourceForFirebase, isAttempt,
                                                       bonusRewardDatas_);
  if (isUnclaimed_)
    Start(Collect(bonusRewardDatas_, bonusRewards));
  else
    Wallet::Grant(AmountsOf(Missing(bonusRewardDatas_, defaultRewardDatas_)));
}

Routine SurpriseRewardPopup::Collect(Rewards rewards, Ref<Node> from) {
  isUnclaimed_ = false;
  Wallet::Grant(AmountsOf(rewards), [] { SurpriseRewardConfig::Instance().UpdatePopupShown(); });

  const auto inTheAir = std::make_shared<int>(0);
  const auto fly = [&](Kind kind, CurrencyTransactionAnim& flight, Node* purse) {
    const Zelq::RewardType sum{kind, TotalOf(rewards, kind)};
    if (sum.Amount <= 0) return;
    ++*inTheAir;
    flight.StartAnimation(sum.Currency(), sum.Amount, from.get(), purse, [inTheAir](bool ended) {
      if (ended) --*inTheAir;
    });
  };
  fly(Kind::COIN, *m_CoinAnimation, surprisePurse->CoinEffectPoint());
  fly(Kind::DIAMOND, *m_diamondAnimation, surprisePurse->DiamondEffectPoint());
  fly(Kind::TICKET, *m_ticketAnimation, surprisePurse->TicketEffectPoint());
  while (*inTheAir > 0) co_await NextFrame();

  surprise->Hide();
  Cover(false);
}

}  // namespace Zelq::SupriseReward
