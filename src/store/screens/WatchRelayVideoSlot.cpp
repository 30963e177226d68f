#include "store/screens/WatchRelayVideoSlot.h"

#include <algorithm>

#include "ads/ZelqAdHelper.h"
#include "analytics/catalogue/RewardEvents.h"
#include "base/Format.h"
#include "core/GameDatas.h"
#include "core/data/ByMode.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "state/facades/ZelqGameConstants.h"
#include "store/screens/ViewParts.h"

using MyGame::CurrencyType;
using Kind = Zelq::RewardType::Type;

namespace {

const ComponentType<WatchRelayVideoSlot, StoreSlot> componentType;

std::string PlacementOf(int sequence) {
  constexpr ByMode<const char*> modes{"sp", "mp", "vf", "se", "vf", "ffo"};
  const GameMode mode = GameDatas::instance.GameMode;
  if (mode == GameMode::NONE) return {};
  return Format("rv_reward_relay_{0}_{1}", sequence == 1 || sequence == 2 ? sequence + 1 : 1, modes[mode]);
}

}  // namespace

std::string WatchRelayVideoSlot::RelayPlacement;

CurrencyType WatchRelayVideoSlot::currencyType() const {
  return rewardData_.size() == 1 ? rewardData_.front().Currency() : CurrencyType::None;
}

void WatchRelayVideoSlot::InitWatchVideoSlot(Type type, Rewards relayData, int sequence, bool showRelayIcon) {
  slotType = type;
  rewardData_ = std::move(relayData);
  sequence_ = sequence;
  sequenceText->SetText(ToText(sequence + 1));
  relayIcon->SetActive(showRelayIcon);

  const auto show = [this](Kind kind, Node& patch, Text& text, const auto& total) {
    const int amount = Zelq::TotalOf(rewardData_, kind);
    patch.SetActive(amount > 0);
    text.SetText(ToText(amount));
    if (rewardData_.size() == 1) total += amount;
  };
  show(Kind::COIN, *coinPatch, *coinText, ZelqGameConstants::TotalRelayVideoCoins);
  show(Kind::DIAMOND, *DiamondPatch, *diamondText, ZelqGameConstants::TotalRelayVideoDiamonds);
  show(Kind::TICKET, *TicketPatch, *ticketText, ZelqGameConstants::TotalRelayVideoTickets);

  const std::string heap =
      Format("{0}pack{1}", CurrencyPicture(currencyType()), std::clamp(sequence + 1, 1, 3));
  currencyIcon->SetPicture(Resources::Sprite(currencyType() == CurrencyType::None ? "ui/gift-gold" : heap));
}

void WatchRelayVideoSlot::SetState(RelayVideoPackState state) {
  const bool isReady = state == RelayVideoPackState::ReadyToClaim,
             isClaimed = state == RelayVideoPackState::Claimed;
  watchButton->interactable = isReady;
  watchButton->node().SetActive(!isClaimed);
  selectedOutline->SetActive(isReady);
  claimedIcon->SetActive(isClaimed);
  cantClaimedIcon->SetActive(!isReady && !isClaimed);
  if (isClaimed) relayIcon->SetActive(false);
  Tweens::StopOf(node());
  node().SetScale(1);
  if (isReady)
    Scale(node(), selectionAnimationScale, selectionAnimationSpeed, Ease::InOutSine).ThereAndBack(-1);
}

void WatchRelayVideoSlot::OnClickBuyProduct() {
  RelayPlacement = PlacementOf(sequence_);
  ZelqAdHelper::ShowRewardedVideo(*this, RelayPlacement, [this] { Pay(); });
  ZelqFireBaseEvents::TapVideoButton(RelayPlacement, currencyType(), "endscreen_video");
}

void WatchRelayVideoSlot::Pay() {
  const Rewards rewards = rewardData_;
  Wallet::Grant(Zelq::AmountsOf(rewards), [&] { OnWatchedVideo.Raise(sequence_, rewards); },
                {.toCloud = true});
  for (const Wallet::Amount& money : Zelq::AmountsOf(rewards)) moneyFlights->Fly(money, currencyIcon->node());
}
