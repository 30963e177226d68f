#include "results/screens/RewardTally.h"

#include <algorithm>

#include "base/Text.h"
#include "core/GameDatas.h"
#include "engine/ComponentKind.h"
#include "engine/ui/GraphicTweens.h"
#include "state/facades/ZelqGameConstants.h"
#include "ui/currency/RewardMultiplier.h"
#include "ui/sound/AudioPlayerController.h"

namespace {

using Game = ZelqGameConstants;
using MyGame::CurrencyType;

const ComponentType<RewardTally> type;

void Flip(Node& icon, float seconds) {
  Sequence(icon).Append(ScaleX(icon, -1, seconds)).Append(ScaleX(icon, 1, 0.2f));
}

}  // namespace

void RewardTally::OnCreate() {
  if (rewardMultipier == 0) rewardMultipier = NextRewardMultiplier(2);
}

bool RewardTally::HasDiamonds() { return Game::DiamondRange >= 1; }

void RewardTally::ShowAmount(Text& number, int amount, bool isShown) {
  number.SetText(ToText(amount));
  number.node().parent()->SetActive(isShown);
}

void RewardTally::PopUp(Node& node) {
  node.SetActive(true);
  GrowIn(node, 0.6f, 0.3f);
}

void RewardTally::HoldBack(const Payout& payout) {
  coinFlight->HoldBack(CurrencyType::Coin, payout.Coins());
  diamondFlight->HoldBack(CurrencyType::Diamond, payout.Diamonds());
}

Tween RewardTally::Tally(Text& text, int amount) {
  const float seconds = scoreUpdateDuration * static_cast<float>(std::min(amount, 10)) / 10;
  const auto show = [&text, amount](float share) {
    text.SetText(ToText(static_cast<int>(double{share} * amount)));
  };
  return Number(text, 0, 1, seconds, show, Ease::Linear);
}

Routine RewardTally::DisplayRewardClaim(Payout payout) {
  ShowAmount(*rewardsCoinCountText, 0);
  const bool isVote = GameDatas::instance.GameMode == GameMode::Voting;
  ShowAmount(*rewardsDiamondCountText, 0, HasDiamonds() && (!isVote || payout.rewardDiamonds > 0));
  PopUp(*rewardsContainer);
  AudioPlayerController::Instance().PlayEffect(AudioClipType::EndScreenCoinReward);
  if (payout.rewardDiamonds > 0) Flip(*rewardsDiamondImage, 0.3f);
  Flip(*rewardsCoinImage, 0.2f);
  Tally(*rewardsDiamondCountText, payout.rewardDiamonds);
  co_await Tally(*rewardsCoinCountText, payout.rewardCoins);
  if (payout.bonusCoins > 0 || payout.bonusDiamonds > 0) co_await AddBonus(payout);
}

Routine RewardTally::AddBonus(Payout payout) {
  ShowAmount(*bonusCoinCountText, 0);
  ShowAmount(*bonusDiamondCountText, 0, HasDiamonds());
  bonusRibbon->SetActive(true);
  bonusRibbon->SetScale({0, 1, 1});
  ScaleX(*bonusRibbon, 1, bonusRibbonFadeInDuration / 2, Ease::OutBack);
  co_await Seconds(bonusRibbonFadeInDuration);
  Tally(*bonusDiamondCountText, payout.bonusDiamonds);
  co_await Tally(*bonusCoinCountText, payout.bonusCoins);

  const Request<Nothing> added;
  const std::function<void()> done = Finishing(added), nothing;
  coinTransactionAnimator->CreditRewards({CurrencyType::Coin, payout.bonusCoins, bonusCoinImage.get(),
                                          rewardsCoinImage.get(), rewardsCoinCountText, payout.rewardCoins,
                                          true, done});
  diamondTransactionAnimator->CreditRewards(
      {CurrencyType::Diamond, payout.bonusDiamonds, bonusDiamondImage.get(), rewardsDiamondImage.get(),
       rewardsDiamondCountText, payout.rewardDiamonds, true, payout.bonusCoins > 0 ? nothing : done});
  co_await added;
  co_await ScaleX(*bonusRibbon, 0, bonusRibbonFadeOutDuration, Ease::InBack);
  bonusRibbon->SetActive(false);
}

Routine RewardTally::FlyToHeader(Payout payout, bool isMultiplied) {
  Node& coins = isMultiplied ? *additionalRewardCoinImage : *rewardsCoinImage;
  Node& diamonds = isMultiplied ? *additionalRewardDiamondImage : *rewardsDiamondImage;
  const Request<Nothing> landed;
  if (payout.Diamonds() > 0 && HasDiamonds())
    diamondFlight->StartAnimation(CurrencyType::Diamond, payout.Diamonds(), &diamonds,
                                  currencyHeader->DiamondEffectPoint());
  if (payout.Coins() > 0) {
    coinFlight->StartAnimation(CurrencyType::Coin, payout.Coins(), &coins, currencyHeader->CoinEffectPoint(),
                               [landed](bool isOver) {
                                 if (isOver) landed.Finish({});
                               });
    co_await landed;
  }
}
