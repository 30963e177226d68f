#pragma once

#include "rewards/FreeGift.h"
#include "rewards/screens/RewardScreen.h"

// The free gift: a choice of two boxes or the wait for them, and the opened box with the offer to double it.
// Its two layouts differ in their counters, placements and reports.
class GiftScreen : public RewardScreen {
 public:
  Ref<Node> selectGiftPanel, claimedGiftPanel, selectGiftTitleText, activeGiftBoxPanel, timeRemainingPanel,
      collectNowButton, doubleItButton, done;
  Ref<GiftBox> freeBox, vipBox;
  Ref<RewardCurrencyPrefabHandler> freeGiftValue, vipGiftValue, m_doubleItPanel;
  Ref<Text> timerText, titleText, claimedText;
  FIELDS(selectGiftPanel, claimedGiftPanel, selectGiftTitleText, activeGiftBoxPanel, timeRemainingPanel,
         collectNowButton, doubleItButton, done, freeBox, vipBox, freeGiftValue, vipGiftValue,
         m_doubleItPanel, timerText, titleText, claimedText, OnClickClaimFreeGift, OnClickClaimVipGift,
         OnClickDoubleItReward, OnClickResetRewardTimer, ShowRewardScreen)

  virtual void OnClickClaimFreeGift() = 0;
  virtual void OnClickClaimVipGift() = 0;
  virtual void OnClickDoubleItReward() = 0;
  void OnClickResetRewardTimer();
  void ShowRewardScreen();

 protected:
  GiftScreen(BackRank rank, FreeGift::Layout layout) : RewardScreen(rank), layout_(layout) {}

  void OnStart() override;
  void OnFrame() override;
  void OnDestroy() override { FreeGift::openLayout = FreeGift::Layout::None; }

  // Whose turn it is.
  virtual FreeGift NextFree() const = 0;
  virtual FreeGift NextVip() const = 0;
  // What the boxes say, whatever the makers publish meanwhile.
  const FreeGift& freeGift() const { return free_; }
  const FreeGift& vipGift() const { return vip_; }

  void Take(const FreeGift& gift);
  // After its video: pays the gift that was taken last so many times more.
  void Double(int times);
  const FreeGift& taken() const { return taken_; }
  void Close();

 private:
  void ShowWhetherItWaits();

  FreeGift::Layout layout_;
  FreeGift free_, vip_, taken_;
};
