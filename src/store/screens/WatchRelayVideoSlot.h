#pragma once

#include <vector>

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "rewards/RewardType.h"
#include "store/screens/MoneyFlights.h"
#include "store/screens/StoreSlot.h"

enum class RelayVideoPackState { ReadyToClaim, Claimed, CannotClaim };

// One step of a chain of videos. The chain's owner counts the steps and gives each its state.
class WatchRelayVideoSlot final : public StoreSlot {
 public:
  using Rewards = std::vector<Zelq::RewardType>;

  Ref<Text> sequenceText, coinText, diamondText, ticketText;
  Ref<Node> coinPatch, DiamondPatch, TicketPatch;
  Ref<Image> currencyIcon;
  Ref<Button> watchButton;
  Ref<Node> claimedIcon, cantClaimedIcon, relayIcon, selectedOutline;
  Ref<MoneyFlights> moneyFlights;
  float selectionAnimationSpeed = 0.6f, selectionAnimationScale = 1.2f;
  FIELDS(sequenceText, coinText, diamondText, ticketText, coinPatch, DiamondPatch, TicketPatch, currencyIcon,
         watchButton, claimedIcon, cantClaimedIcon, relayIcon, selectedOutline, moneyFlights,
         selectionAnimationSpeed, selectionAnimationScale)

  // Where the video was placed that was last asked for.
  static std::string RelayPlacement;
  // With the step's number and rewards. What its listeners change is saved together with the credit.
  Event<int, const Rewards&> OnWatchedVideo;

  void InitWatchVideoSlot(Type type, Rewards relayData, int sequence, bool showRelayIcon);
  void SetState(RelayVideoPackState state);
  void OnClickBuyProduct() override;

 private:
  MyGame::CurrencyType currencyType() const;
  void Pay();

  Rewards rewardData_;
  int sequence_ = 0;
};
