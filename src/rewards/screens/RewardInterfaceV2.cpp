#include "analytics/catalogue/RewardEvents.h"
#include "analytics/catalogue/VideoEvents.h"
#include "core/GameDatas.h"
#include "engine/ComponentKind.h"
#include "rewards/screens/GiftScreen.h"
#include "state/facades/VideoPlacements.h"

namespace {

namespace Events = ZelqFireBaseEvents;

// The gift screen of the scene "Rewards". Each gift goes round its own table, and a video adds twice the
// gift.
class RewardInterfaceV2 final : public GiftScreen {
 public:
  RewardInterfaceV2() : GiftScreen(BackRank::RewardInterfaceV2, FreeGift::Layout::Second) {}

  void OnClickClaimFreeGift() override {
    const FreeGift gift = freeGift();
    ++freeRewardCounter;
    FreeGift::giftSelected = gift.Name();
    Events::FreeGiftEvent(gift.Name(), true, gift.amount, 0);
    GiftSelected(gift);
  }

  void OnClickClaimVipGift() override {
    const bool isCoin = vipGift().IsCoin();
    const std::string_view placement =
        isCoin ? VideoPlacements::REWARD_VIP_BOX_ID : VideoPlacements::REWARD_VIP_BOX_ID_DIAMOND;
    Events::TapVideoButton(placement, isCoin, "gift_box");
    WatchVideo(placement, [this, placement] {
      const FreeGift gift = vipGift();
      ++vipRewardCounter;
      FreeGift::giftSelected = gift.Name();
      Events::RewardsByWatchVideo(placement, Events::VIDEO_WATCHED, freeGift().amount, freeGift().amount,
                                  gift.amount, 0, "", 0);
      Events::FreeGiftEvent(gift.Name(), false, 0, gift.amount);
      GiftSelected(gift);
    });
  }

  void OnClickDoubleItReward() override {
    const std::string_view placement = DoublingPlacement();
    Events::TapVideoButton(placement, taken().IsCoin(), "gift_box");
    WatchVideo(placement, [this, placement] {
      const int twice = taken().Times(2).Amount, coins = taken().isVip ? 0 : twice;
      Events::DoubleCoins();
      Events::RewardsByWatchVideo(placement, Events::VIDEO_WATCHED, coins, coins, twice - coins, 2, "", 0);
      Double(2);
    });
  }

  void OnClickCloseButton() override {
    if (claimedGiftPanel->activeSelf())
      ShowRewardScreen();
    else
      Close();
  }

 private:
  FreeGift NextFree() const override { return FreeGift::Free(freeRewardCounter); }
  FreeGift NextVip() const override { return FreeGift::Vip(vipRewardCounter); }

  std::string_view DoublingPlacement() const {
    if (!taken().isVip) return VideoPlacements::DOUBLE_BONUS_ID;
    return taken().IsCoin() ? VideoPlacements::DOUBLE_BONUS_VIP_ID
                            : VideoPlacements::DOUBLE_BONUS_VIP_ID_DIAMOND;
  }

  void GiftSelected(const FreeGift& gift) {
    Events::GiftBoxCollected(GameDatas::instance.GameMode, gift.IsCoin(), gift.amount);
    Events::CollectedFreeGift(gift.IsCoin(), gift.Name(), gift.amount);
    Take(gift);
  }

  static inline int freeRewardCounter = 0, vipRewardCounter = 0;
};

const ComponentType<RewardInterfaceV2, GiftScreen> type;

}  // namespace
