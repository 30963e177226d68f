#include "rewards/screens/GiftScreen.h"

#include "analytics/catalogue/RewardEvents.h"
#include "analytics/catalogue/VideoEvents.h"
#include "base/Random.h"
#include "engine/ComponentKind.h"
#include "rewards/RewardSystem.h"
#include "state/facades/RunGlobals.h"
#include "state/facades/VideoPlacements.h"
#include "ui/TextLocalization.h"
#include "ui/sound/SoundManager.h"

namespace Events = ZelqFireBaseEvents;

static const ComponentType<GiftScreen, RewardScreen> type;

// ---- The choice, or the wait

void GiftScreen::OnStart() {
  FreeGift::openLayout = layout_;
  FreeGift::isVIPButtonTapped = RunGlobals::RewardClamed = false;
  ShowRewardScreen();
}

void GiftScreen::ShowRewardScreen() {
  StopRevealing();
  claimedGiftPanel->SetActive(false);
  selectGiftPanel->SetActive(true);
  free_ = NextFree();
  vip_ = NextVip();
  freeGiftValue->Show({free_.Times(1)});
  vipGiftValue->Show({vip_.Times(1)});
  ShowWhetherItWaits();
}

void GiftScreen::OnFrame() {
  if (selectGiftPanel->activeSelf()) ShowWhetherItWaits();
}

// Until the clock knows the hour there is neither.
void GiftScreen::ShowWhetherItWaits() {
  RewardSystem& clock = *RewardSystem::instance;
  const bool isDue = clock.isInitialized() && clock.IsGiftWaiting(),
             isLocked = clock.isInitialized() && !isDue;
  selectGiftTitleText->SetActive(isDue);
  activeGiftBoxPanel->SetActive(isDue);
  freeBox->SetRattling(isDue);
  vipBox->SetRattling(isDue);
  timeRemainingPanel->SetActive(isLocked);
  collectNowButton->SetActive(isLocked && RewardSystem::IsRewardsUnlockablebyVideo());
  if (isLocked) timerText->SetText(CountdownText(RewardSystem::GetRemainingTime()));
}

void GiftScreen::OnClickResetRewardTimer() {
  constexpr std::string_view placement = VideoPlacements::COLLECT_NOW_ID;
  WatchVideo(placement, [placement] {
    Events::RewardsByWatchVideo(placement, Events::VIDEO_WATCHED, 0, 0, 0, 0, "", 0);
    FreeGift::SkipTheWait();
  });
}

// ---- The opened box

void GiftScreen::Take(const FreeGift& gift) {
  taken_ = gift;
  gift.Take();
  const Zelq::RewardType reward = gift.Times(1);
  Events::CurrencyEarned("gift_box", reward.Currency(), reward.Amount);

  selectGiftPanel->SetActive(false);
  claimedGiftPanel->SetActive(true);
  for (Node* later : {&claimedText->node(), doubleItButton.get(), done.get()}) later->SetActive(false);
  giftBox->Wrap((gift.isVip ? vipBox : freeBox)->paper);
  prize->Show({});
  m_doubleItPanel->Show({gift.Times(2)});
  TextLocalization::GetText("giftbox_header_" + std::to_string(Random::Between(1, 3)), titleText.get());
  Reveal({reward}, {reward}, [this] {
    SoundManager::PlayOneShot(taken_.IsCoin() ? "sounds/coin" : "sounds/diamond");
    TextLocalization::GetText("wowtext", titleText.get());
    TextLocalization::GetText("its_yours_text", claimedText.get());
    for (Node* later : {&claimedText->node(), doubleItButton.get(), done.get()}) later->SetActive(true);
  });
}

void GiftScreen::Double(int times) {
  taken_.PayMore(times);
  const Zelq::RewardType twice = taken_.Times(2);
  Events::CurrencyEarned("gift_box_double", twice.Currency(), twice.Amount);
  doubleItButton->SetActive(false);
  if (!claimedGiftPanel->activeSelf()) return;  // the video came after she had given up on it
  Reveal({twice}, {taken_.Times(times)},
         [this] { TextLocalization::GetText("you_claimed", claimedText.get()); });
}

void GiftScreen::Close() {
  Leave([] { Events::LogDisplayGiftBox(GameAction::close, GameScreen::levelend_auto); });
}
