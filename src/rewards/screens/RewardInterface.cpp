#include "analytics/catalogue/RewardEvents.h"
#include "analytics/catalogue/VideoEvents.h"
#include "core/GameDatas.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "rewards/screens/GiftScreen.h"
#include "state/facades/RunGlobals.h"
#include "state/facades/VideoPlacements.h"

namespace {

namespace Events = ZelqFireBaseEvents;

// The gift screen's first layout: one counter for both tables, boxes of fixed coins beside them, and a video
// adds the gift once more. Nothing in the game leads here: `./play --scene RewardsFirstLayout`.
class RewardInterface final : public GiftScreen {
 public:
  RewardInterface() : GiftScreen(BackRank::RewardInterface, FreeGift::Layout::First) {}
  FIELDS(RewardBoxOpened, openStore)

  void OnClickClaimFreeGift() override {
    Events::FreeGiftEvent("free_gift", true, 0, 0);
    ++RewardCounter;
    OpenBox(freeGift());
  }

  void OnClickClaimVipGift() override {
    constexpr std::string_view placement = VideoPlacements::REWARD_VIP_BOX_ID;
    Events::TapVideoButton(placement, "");
    WatchVideo(placement, [this, placement] {
      Events::FreeGiftEvent("vip_gift", true, 0, 0);
      Events::RewardsByWatchVideo(placement, Events::VIDEO_WATCHED, 0, 0, 0, 0, "", 0);
      ++RewardCounter;
      OpenBox(vipGift());
    });
  }

  void RewardBoxOpened(int coins) { OpenBox({.isVip = false, .amount = coins}); }

  void OnClickDoubleItReward() override {
    const std::string_view placement =
        taken().isVip ? VideoPlacements::DOUBLE_BONUS_VIP_ID : VideoPlacements::DOUBLE_BONUS_ID;
    Events::TapVideoButton(placement, "");
    WatchVideo(placement, [this, placement] {
      Events::DoubleCoins();
      Events::RewardsByWatchVideo(placement, Events::VIDEO_WATCHED, taken().amount, taken().Times(2).Amount,
                                  0, 2, "", 0);
      Double(1);
    });
  }

  void OnClickCloseButton() override { Close(); }

  void openStore() {
    RunGlobals::storeAccessed = "freegift";
    LevelLoader::LoadLevelAdditive(Strings::SCENE_STORE, "");
  }

 private:
  FreeGift NextFree() const override { return FreeGift::Free(RewardCounter); }
  FreeGift NextVip() const override { return FreeGift::Vip(RewardCounter); }

  void OpenBox(const FreeGift& gift) {
    FreeGift::isVIPButtonTapped = gift.isVip;  // its video may have been begun and not watched
    Events::GiftBoxCollected(GameDatas::instance.GameMode, true, gift.amount);
    Events::CollectedFreeGift(true, gift.Name(), gift.amount);
    Take(gift);
  }

  static inline int RewardCounter = 0;
};

const ComponentType<RewardInterface, GiftScreen> type;

}  // namespace
