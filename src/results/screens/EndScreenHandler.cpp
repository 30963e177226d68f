#include "results/screens/EndScreenHandler.h"

#include <utility>

#include "ads/ZelqAdHelper.h"
#include "analytics/catalogue/PopupEvents.h"
#include "analytics/catalogue/ResultEvents.h"
#include "analytics/catalogue/RewardEvents.h"
#include "content/AssetBundleAPI.h"
#include "content/PromotionPictures.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/ui/GraphicTweens.h"
#include "home/InternalAppRaterConfig.h"
#include "levels/ChapterUnlockHandler.h"
#include "platform/Device.h"
#include "results/screens/FastTrackModeHandler.h"
#include "state/LateSave.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "ui/BackKey.h"
#include "ui/TextLocalization.h"
#include "ui/sound/SoundManager.h"

using Game = ZelqGameConstants;
namespace Events = ZelqFireBaseEvents;

static const ComponentType<EndScreenHandler> type;

Ref<EndScreenHandler> EndScreenHandler::instance;

void EndScreenHandler::OnCreate() {
  instance = *this;
  Game::AppRatorShown = Game::InstaPopupShown = false;
  BackKey::Take(BackRank::EndScreen, *this, &EndScreenHandler::HandleBackButton);
}

void EndScreenHandler::OnStart() {
  if (const auto& archives = AssetBundleAPIBehaviour::instance)
    archives->Start(archives->DelayedUnloadBundles());
  result_ = LevelResult::OfLevelInHand();
  result_.Settle();
  Zelq::GameManager::internalAppRaterConfig.InitInternalAppRater();
  rewardsManager->HoldBack(result_.payout);
  duelSlab->OnRefused.Add(*this, &EndScreenHandler::OnSlabRefused);
  studioSlab->OnRefused.Add(*this, &EndScreenHandler::OnSlabRefused);
  Start(BeginAnimation());
}

// ---- The intro

Routine EndScreenHandler::BeginAnimation() {
  PrepareAnimation();
  co_await NextFrame();
  co_await Until([] { return !ZelqAdHelper::IsInterstitialShowing; });
  if (!m_votingEndPanel->activeSelf()) co_await stars->StarAnimation(result_.score, skipAnimation);
  co_await CongratulationEnterAnimation();
  co_await RewardsAnimation();
  EventSystem->blocksTouches = true;
  isAnimationPlaying_ = false;
  co_await Seconds(1.5f);
  AfterIntro();
}

void EndScreenHandler::PrepareAnimation() {
  EventSystem->blocksTouches = false;
  scorePanel->SetActive(Game::ScoreVisibility);
  DisplayText(result_.titleTextKey);
  ParseColor(result_.titleColor, m_titleText->color);
  restingHeight_ = m_firstTransPanel->anchoredPosition().y;
  m_firstTransPanel->SetAnchoredPosition({0, 0});
  if (GameDatas::instance.GameMode == GameMode::Voting) InitTimer();
}

void EndScreenHandler::InitTimer() {
  m_votingEndPanel->SetActive(true);
  scorePanel->SetActive(false);
  DisplayText("vf_entered");
  ParseColor("#d8466e", m_titleText->color);
  if (const auto* look = Game::VotingProgressInfo().GetEventsData(GameDatas::instance.VotingEventID))
    timerTagHandler->HandleTimerDisplay(look->resultTime, {});
}

void EndScreenHandler::DisplayText(const std::string& key) {
  TextLocalization::GetText(key, m_titleText.get());
}

Routine EndScreenHandler::CongratulationEnterAnimation() {
  if (result_.score >= 7 || result_.isDuelWon || m_votingEndPanel->activeSelf()) {
    confetti->SetActive(true);
    SoundManager::PlayOneShot("sounds/win");
  }
  title->node().SetScale(0.7f);
  Scale(title->node(), 1, 0.5f, Ease::OutBack);
  co_await Fade(*title, 1, skipAnimation ? 0 : 1 / m_starAlphaSpeed, Ease::OutQuint);
}

Routine EndScreenHandler::RewardsAnimation() {
  co_await MoveY(*m_firstTransPanel, restingHeight_, 0.15f);
  co_await rewardsManager->DisplayRewardClaim(result_.payout);
  if (!ShowUnlockSlab()) co_return rewardsManager->DisplayClaimRewards(result_.payout);
  isClaimed_ = true;
  Start(rewardsManager->OnRewardClaimed(result_.payout, false));
}

// The slab was the only way on.
void EndScreenHandler::OnSlabRefused() {
  duelSlab->node().SetActive(false);
  studioSlab->node().SetActive(false);
  Start(DisplayInstantBottomPanel());
}

bool EndScreenHandler::ShowUnlockSlab() {
  if (GameDatas::instance.GameMode == GameMode::SinglePlayer &&
      Zelq::GameManager::m_chapterUnlockHandler_MP.CanShowUnlockSlab()) {
    duelSlab->Show();
    return true;
  }
  if (!UnLockNotifactionSSS::IsDue()) return false;
  studioSlab->Show();
  return true;
}

void EndScreenHandler::AfterIntro() {
  if (Device::IsOnline())
    PromoCaching::LoadAllPromotionData();
  else
    ++Game::OfflineLevelPlayedCount;
  ZelqPlayerState::SortEventInfoOrder();
  if (GameDatas::DiskSpaceAvailable()) {
    ZelqPlayerState::Save(true);
  } else {
    Events::TriggerDiskSpaceFullEvent("shown", "endscreen");
    LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_SORAGE_FULL);
    SaveWhenThereIsRoom();
  }
  if (Game::FastTrackToggle == 1) FastTrackModeHandler::ReportUnlocks();
  Events::RecommendationSource = GameScreen::none;
  result_.Report("chapter_endscreen_1", GameAction::shown, "auto");
}

// ---- The claim

void EndScreenHandler::OnClickClaimButton() {
  if (isClaimed_) return;
  Start(Claim(false));
  Events::LogDisplayEndScreen(GameAction::tap, "claim", result_.payout.Coins(), result_.payout.Diamonds());
  result_.Report("chapter_endscreen_1", GameAction::tap, "claim");
}

void EndScreenHandler::OnClickBackButton() {
  if (isClaimed_) return;
  Start(Claim(false));
  Events::LogDisplayEndScreen(GameAction::tap, "device_backbutton");
}

void EndScreenHandler::OnClickClaim2XButton() {
  if (isClaimed_ || !Game::NetworkAvailable(true)) return;
  Events::TapVideoButton(LevelResult::GetPlacementID(), "multiplier");
  result_.Report("chapter_endscreen_1", GameAction::tap, "claim2X", 2);
  video_ = ZelqAdHelper::ShowRewardedVideo(*this, LevelResult::GetPlacementID(),
                                           [this] { ClaimMultipliedRewards(); });
}

// A video that came very late may find the plain prize claimed already; it pays the rest all the same.
void EndScreenHandler::ClaimMultipliedRewards() {
  result_.Multiply(rewardsManager->rewardMultipier);
  if (isClaimed_) return rewardsManager->ShowClaimed(result_.payout, true);
  rewardsManager->HoldBack(result_.payout);
  Start(Claim(true));
}

Routine EndScreenHandler::Claim(bool isMultiplied) {
  isClaimed_ = true;
  if (isMultiplied) co_await video_;  // it pays while it still covers the screen
  co_await rewardsManager->OnRewardClaimed(result_.payout, isMultiplied);
  result_.Report("chapter_endscreen_2", GameAction::shown, "auto");
  if (EndScreenGiftManager::IsDue()) {
    giftManager->OnGiftTap.Add(*navigation, &EndScreenNavigation::OnClickNextButton);
    co_await giftManager->ShowGiftMilestone(result_.score);
    co_await Seconds(0.5f);
  }
  co_await DisplayInstantBottomPanel();
}

// ---- The ways on

Routine EndScreenHandler::DisplayInstantBottomPanel() {
  co_await NavigationButtonsAnimation();
  BottomModeSlotAnimation();
  co_await Fade(*m_promoCanvasGroup, 1, 1 / m_starAlphaSpeed, Ease::Linear);
  m_promoCanvasGroup->blocksTouches = isBottomPanelShown_ = true;
}

Routine EndScreenHandler::NavigationButtonsAnimation() {
  navigation->Show(result_);
  for (const Ref<CanvasGroup>& group : {giftBoxGroup, miniGameGroup})
    Fade(*group, 1, 1 / m_starAlphaSpeed, Ease::OutQuint);  // the ways on don't wait for them
  miniGameGroup->node().SetAngles({90, 0, 0});
  Rotate(miniGameGroup->node(), {0, 0, 0}, 0.25f);
  Tween turn;
  float delay = 0;
  for (const Ref<Node>& button :
       {m_InstagramBtn, m_levelSelectButton, m_replayButton, m_nextButton, m_homeButton, m_feedbackButton}) {
    button->SetAngles({90, 0, 0});
    turn = Rotate(*button, {0, 0, 0}, 0.25f).After(delay += 0.1f);
  }
  co_await turn;
}

// A tall phone has that room; on others the result draws back towards its upper edge.
void EndScreenHandler::MakeRoomForTheBar() {
  constexpr float room = 204, seconds = 0.3f;
  const float height = column->size().y, y = column->anchoredPosition().y;
  const float lack = room - ((column->parent()->size().y - height) / 2 + y);
  if (lack <= 0) return;
  Scale(*column, 1 - lack / height, seconds);
  MoveY(*column, y + lack / 2, seconds);
}

void EndScreenHandler::BottomModeSlotAnimation() {
  if (GameDatas::instance.DynamicBUDVisibilityData["endscreen"].Whole() != 1) return;
  const Vec2 rest = modeBar->anchoredPosition();
  modeBar->SetActive(true);
  MakeRoomForTheBar();
  modeBar->SetAnchoredPosition({rest.x, -1500});
  MoveY(*modeBar, rest.y, 0.6f, Ease::OutBack);
}

void EndScreenHandler::HandleBackButton() {
  if (!isBottomPanelShown_) return;
  navigation->LoadLevelList();
}
