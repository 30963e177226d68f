#include "results/screens/ResultScreen.h"

#include "ads/ZelqAdHelper.h"
#include "analytics/catalogue/PopupEvents.h"
#include "analytics/catalogue/ResultEvents.h"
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

static const ComponentType<ResultScreen> type;

Ref<ResultScreen> ResultScreen::instance;

void ResultScreen::OnCreate() {
  instance = *this;
  Game::AppRatorShown = Game::InstaPopupShown = false;
  BackKey::Take(rank_, *this, &ResultScreen::HandleBackButton);
}

void ResultScreen::OnStart() {
  if (const auto& archives = AssetBundleAPIBehaviour::instance)
    archives->Start(archives->DelayedUnloadBundles());
  result_ = Judge();
  result_.Settle();
  Zelq::GameManager::internalAppRaterConfig.InitInternalAppRater();
  tally().HoldBack(result_.payout);
  duelSlab->OnRefused.Add(*this, &ResultScreen::OnSlabRefused);
  studioSlab->OnRefused.Add(*this, &ResultScreen::OnSlabRefused);
  Start(BeginAnimation());
}

// ---- The intro

Routine ResultScreen::BeginAnimation() {
  PrepareAnimation();
  co_await NextFrame();
  MakeRoomForTheBar();
  co_await Until([] { return !ZelqAdHelper::IsInterstitialShowing; });
  if (!m_votingEndPanel->activeSelf()) co_await stars->StarAnimation(result_.score, skipAnimation);
  co_await CongratulationEnterAnimation();
  co_await RewardsAnimation();
  EventSystem->blocksTouches = true;
  isAnimationPlaying_ = false;
  co_await Seconds(1.5f);
  AfterIntro();
}

void ResultScreen::PrepareAnimation() {
  EventSystem->blocksTouches = false;
  scorePanel->SetActive(Game::ScoreVisibility);
  DisplayText(result_.titleTextKey);
  if (!result_.titleColor.empty()) ParseColor(result_.titleColor, m_titleText->color);
  restingHeight_ = m_firstTransPanel->anchoredPosition().y;
  m_firstTransPanel->SetAnchoredPosition({0, 0});
  if (GameDatas::instance.GameMode == GameMode::Voting) InitTimer();
}

void ResultScreen::InitTimer() {
  m_votingEndPanel->SetActive(true);
  scorePanel->SetActive(false);
  DisplayText("vf_entered");
  ParseColor("#d8466e", m_titleText->color);
  if (const auto* look = Game::VotingProgressInfo().GetEventsData(GameDatas::instance.VotingEventID))
    timerTagHandler->HandleTimerDisplay(look->resultTime, {});
}

void ResultScreen::DisplayText(const std::string& key) { TextLocalization::GetText(key, m_titleText.get()); }

Routine ResultScreen::CongratulationEnterAnimation() {
  if (result_.score >= 7 || result_.isDuelWon || m_votingEndPanel->activeSelf()) {
    confetti->SetActive(true);
    SoundManager::PlayOneShot("sounds/win");
  }
  title->node().SetScale(0.7f);
  Scale(title->node(), 1, 0.5f, Ease::OutBack);
  co_await FadeIn(*title, Ease::OutQuint);
}

Tween ResultScreen::FadeIn(CanvasGroup& group, Ease ease) const {
  return Fade(group, 1, skipAnimation ? 0 : 1 / m_starAlphaSpeed, ease);
}

bool ResultScreen::ShowUnlockSlab() {
  if (GameDatas::instance.GameMode == GameMode::SinglePlayer &&
      Zelq::GameManager::m_chapterUnlockHandler_MP.CanShowUnlockSlab()) {
    duelSlab->Show();
    return true;
  }
  if (!UnLockNotifactionSSS::IsDue()) return false;
  studioSlab->Show();
  return true;
}

void ResultScreen::OnSlabRefused() {
  duelSlab->node().SetActive(false);
  studioSlab->node().SetActive(false);
  OnSlabGone();
}

void ResultScreen::AfterIntro() {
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
  if (Game::FastTrackToggle == 1) ReportUnlocks();
  Events::RecommendationSource = GameScreen::none;
  result_.Report("chapter_endscreen_1", GameAction::shown, "auto");
}

void ResultScreen::ReportUnlocks() const {
  FastTrackModeHandler::ReportDuelsUnlock();
  if (GameDatas::instance.GameMode != GameMode::SpecialChallenge) FastTrackModeHandler::ReportEventsUnlock();
}

// ---- The ways on

Routine ResultScreen::DisplayBottomPanel() {
  skipAnimation = true;  // she has her prize, and may want to go on
  co_await NavigationButtonsAnimation();
  co_await FadeIn(*m_promoCanvasGroup);
  m_promoCanvasGroup->blocksTouches = isBottomPanelShown_ = true;
  BottomModeSlotAnimation();
}

Routine ResultScreen::NavigationButtonsAnimation() {
  const Ref<Node> games(miniGameGroup->node());
  const Ref<Node> turned[] = {games,        m_InstagramBtn, m_levelSelectButton, m_replayButton,
                              m_nextButton, m_homeButton,   m_feedbackButton};
  navigation->Show(result_);
  for (const Ref<Node>& each : turned) each->SetAngles({90, 0, 0});
  co_await FadeIn(*giftBoxGroup);
  co_await FadeIn(*miniGameGroup);
  Tween turn;
  float delay = 0;
  for (const Ref<Node>& each : turned) {
    turn = Rotate(*each, {0, 0, 0}, 0.25f).After(delay);
    delay += 0.1f;
  }
  co_await turn;
}

static bool HasBar() { return GameDatas::instance.DynamicBUDVisibilityData["endscreen"].Whole() == 1; }

// A tall phone has that room; on others the result stays nearer to its upper edge, and does so from the
// start: a button that moved when the bar comes would leave its place to another one, under a finger.
void ResultScreen::MakeRoomForTheBar() {
  constexpr float room = 204;
  const float height = column->size().y, y = column->anchoredPosition().y;
  const float lack = room - ((column->parent()->size().y - height) / 2 + y);
  if (lack <= 0 || !HasBar()) return;
  column->SetScale(1 - lack / height);
  column->SetAnchoredPosition({column->anchoredPosition().x, y + lack / 2});
}

void ResultScreen::BottomModeSlotAnimation() {
  if (!HasBar()) return;
  const float rest = modeBar->anchoredPosition().y;
  modeBar->SetActive(true);
  modeBar->SetLocalPosition({modeBar->localPosition().x, -1500, 0});
  // The bar shoots beyond its place, over the free perks: a tap there is meant for those.
  auto& touches = modeBar->GetOrAdd<CanvasGroup>();
  touches.blocksTouches = false;
  MoveY(*modeBar, rest, 0.6f, Ease::OutBack).OnEnd([&touches] { touches.blocksTouches = true; });
}

void ResultScreen::HandleBackButton() {
  if (TakesBackKey()) navigation->LoadLevelList();
}
