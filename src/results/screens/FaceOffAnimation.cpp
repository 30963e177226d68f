#include "results/screens/FaceOffAnimation.h"

#include <algorithm>

#include "base/Format.h"
#include "base/Saturate.h"
#include "engine/ComponentKind.h"
#include "engine/ui/GraphicTweens.h"
#include "results/FaceOff.h"

namespace Events = ZelqFireBaseEvents;

namespace {

const ComponentType<FaceOffAnimation> type;

constexpr float beat = 0.2f;
constexpr float fullBar = 10;

int ScoreOf(bool isPlayer) { return FaceOff::ShownScore(!isPlayer); }

Events::CompareDetails RevealOf(bool isPlayer) {
  const std::string_view who = isPlayer ? "player 1" : "player 2";
  return {.screen = who, .user = who, .score = ScoreOf(isPlayer)};
}

Tween Tally(Text& text, int to, float inTime) {
  const auto show = [&text](float number) { text.SetText(ToText(Saturated<int>(number))); };
  return Number(text, 0, static_cast<float>(to), inTime, show, Ease::Linear);
}

void StopAllBelow(const Node& node) {
  Tweens::StopOf(node);
  for (const auto& component : node.components()) Tweens::StopOf(*component);
  for (const auto& child : node.children()) StopAllBelow(*child);
}

}  // namespace

void FaceOffAnimation::InitAnimationObjects() {
  const Opponent opponent = Opponent::OfTheDuel();
  for (const Ref<Contender>& each : {botProfileObjBig, botProfilePanel2, botScorePanel})
    each->Introduce(opponent);
  for (const Ref<Node>& each : {versusIcon, versusLine, vsObject, winPatchObj}) each->SetScale(0);
  // It lies ready below the countdown, which doesn't uncover an empty stage.
  for (const Ref<Contender>& each : {playerProfileObjBig, botProfileObjBig}) each->Withdraw();
}

Routine FaceOffAnimation::StartAnimation() {
  skipped_ = {.screen = "faceoff", .source = "faceoffscreen_skip"};
  co_await StartFirstPanelAnimation();
  for (const bool isPlayer : {true, false}) {
    skipped_ = RevealOf(isPlayer);
    skipped_.source = isPlayer ? "player1_skip" : "player2_skip";
    co_await Reveal(isPlayer);
    co_await Seconds(2 * beat);
  }
  skipped_ = {.screen = "final screen", .source = "final_screen_skip"};
  co_await StartBothModelAnimation();
  DisplayFinalScore();
}

void FaceOffAnimation::OnClickTapToSkipButton() {
  mainAnimationCoroutine_.Stop();
  StopAllBelow(node());
  skipped_.buttonName = "tap_to_skip";
  Events::FaceOffScreen(GameAction::tap, skipped_.buttonName);
  Events::MPCCompareScreen(GameAction::tap, skipped_);

  ShowBoth(0);
  for (const Ref<Contender>& each : {playerScorePanel, botScorePanel}) each->Enter(0);
  vsObject->SetScale(1);
  ShowScores(0);
  ShowWinner();
  DisplayFinalScore();
}

// ---- The introduction

Routine FaceOffAnimation::StartFirstPanelAnimation() {
  tapToSkip->SetActive(true);
  for (const Ref<Contender>& each : {playerProfileObjBig, botProfileObjBig}) {
    each->Enter(tweenDuration);
    sounds->PlayOnce("sounds/whoosh");
    co_await Seconds(beat);
  }
  Scale(*versusIcon, 1, tweenDuration, Ease::OutBack).Shaped(4);
  sounds->PlayOnce("sounds/right");
  co_await Seconds(beat);
  co_await Scale(*versusLine, 1, tweenDuration);
  co_await Seconds(3 * beat);
  Fade(*animationPanel1, 0, beat).OnEnd([this] { animationPanel1->node().SetActive(false); });
}

// ---- One look at a time

Routine FaceOffAnimation::Reveal(bool isPlayer) {
  ResetSecondPanel();
  stage->ShowAlone(isPlayer, isPlayer ? 0 : tweenDuration);
  stage->Of(isPlayer).MoveModel(tweenDuration);
  sounds->PlayOnce("sounds/whoosh");
  Events::MPCCompareScreen(GameAction::shown, RevealOf(isPlayer));
  co_await SecondAnimationPanel();
  co_await Seconds(3 * beat);
  (isPlayer ? playerProfilePanel2 : botProfilePanel2)->Highlight(tweenDuration / 2);
  co_await Seconds(beat);
  co_await MoveStarFromModel(isPlayer);
}

void FaceOffAnimation::ResetSecondPanel() {
  for (const Ref<Contender>& each : {playerProfilePanel2, botProfilePanel2}) each->Withdraw();
  for (const Ref<CanvasGroup>& each : {versusIcon2, commonBar, commonScore}) each->alpha = 0;
  commonScoretext->SetText("0");
  commonScoreSlider->SetValue(0);
}

Routine FaceOffAnimation::SecondAnimationPanel() {
  animationPanel2->SetActive(true);
  co_await Seconds(beat);
  for (const Ref<Contender>& each : {playerProfilePanel2, botProfilePanel2}) each->Enter(tweenDuration);
  Fade(*versusIcon2, 1, 2 * tweenDuration);
  co_await Fade(*commonBar, 1, tweenDuration).After(0.1f);
}

Routine FaceOffAnimation::MoveStarFromModel(bool isPlayer) {
  // However many stars there are, their paths take no longer than this.
  constexpr float allPaths = 2;
  Podium& podium = stage->Of(isPlayer);
  const std::vector<FaceOff::ScoreHolder> scores = FaceOff::InitScoreHolder(!isPlayer);
  const auto count = static_cast<float>(scores.size()), score = static_cast<float>(ScoreOf(isPlayer));
  const float pathDuration = tweenDuration * count > allPaths ? allPaths / count : tweenDuration;

  float landed = 0;
  for (const FaceOff::ScoreHolder& each : scores) {
    if (each.category == MyGame::Category::BG) podium.PopBackground();
    co_await star->Fly(podium.PlaceOf(each.category), starTarget, pathDuration * 1.5f);
    // The chime rises with the bar.
    sounds->PlayOnce(Format("sounds/star_{0}", 1 + static_cast<int>(3 * landed / count)));
    ++landed;
    co_await Slide(*commonScoreSlider, score / fullBar * landed / count, pathDuration / 2, Ease::Linear);
  }
  co_await Fade(*commonScore, 1, tweenDuration).After(0.1f);
  co_await Tally(*commonScoretext, ScoreOf(isPlayer), tweenDuration);
  sounds->PlayOnce("sounds/EndScreenStarReward");
  PunchScale(*commonStar, {1.2f, 1.2f, 1.2f}, tweenDuration, 1, 0);
}

// ---- Both

Routine FaceOffAnimation::StartBothModelAnimation() {
  ShowBoth(tweenDuration);
  sounds->PlayOnce("sounds/whoosh");
  co_await Seconds(beat);
  for (const Ref<Contender>& each : {playerScorePanel, botScorePanel}) each->Enter(tweenDuration);
  Scale(*vsObject, 1, tweenDuration, Ease::OutBack);
  co_await Seconds(3 * beat);
  co_await ShowScores(tweenDuration);
  ShowWinner();
  co_await Seconds(5 * beat);
}

void FaceOffAnimation::ShowBoth(float seconds) {
  animationPanel1->node().SetActive(false);
  animationPanel2->SetActive(false);
  for (const bool isPlayer : {true, false}) stage->Of(isPlayer).StandStill();
  stage->ShowBoth(seconds);
  finalPanel->SetActive(true);
  for (const Ref<Contender>& each : {playerScorePanel, botScorePanel}) each->Withdraw();
}

Tween FaceOffAnimation::ShowScores(float seconds) {
  (FaceOff::IsPlayerWin() ? playerScorePanel : botScorePanel)->Highlight(seconds / 2);
  Tween counting;
  for (const Ref<Contender>& each : {playerScorePanel, botScorePanel}) {
    const int score = ScoreOf(each->isPlayer);
    Slide(*each->scoreSlider, static_cast<float>(score) / fullBar, seconds, Ease::Linear);
    counting = Tally(*each->scoreText, score, seconds);
  }
  return counting;
}

void FaceOffAnimation::ShowWinner() {
  const bool hasWon = FaceOff::IsPlayerWin();
  tapToSkip->SetActive(false);
  for (const bool isPlayer : {true, false}) stage->Of(isPlayer).Light(isPlayer == hasWon, tweenDuration);
  winEffectMain->SetActive(true);
  Scale(*winPatchObj, 1, 0.5f, Ease::OutBack).Shaped(3);
  sounds->PlayOnce(hasWon ? "sounds/win" : "sounds/loss");
}

void FaceOffAnimation::DisplayFinalScore() {
  finalButtons->node().SetActive(true);
  // The finger that skipped may well come down again.
  finalButtons->blocksTouches = false;
  Fade(*finalButtons, 1, tweenDuration).OnEnd([this] { finalButtons->blocksTouches = true; });
  Events::MPCCompareScreen(
      GameAction::shown,
      {.screen = "final screen", .playerScore = ScoreOf(true), .botScore = ScoreOf(false)});
}

// What belongs to the stage follows its cameras.
void FaceOffAnimation::OnLateFrame() {
  if (!finalPanel->active()) return;
  centerDividerLine->SetPosition(
      {stage->playerPodium->lens->ViewSize().x, centerDividerLine->position().y, 0});
  Vec3 frame[4];
  stage->splitFrame->WorldCorners(frame);
  const Vec3 head = stage->Of(FaceOff::IsPlayerWin()).AboveHead();
  winEffectMain->SetPosition({head.x, std::min(head.y, frame[1].y), 0});
}
