#include "results/screens/SpecialChallengeCompareScreen.h"

#include "ads/ScreenCover.h"
#include "ads/ZelqAdHelper.h"
#include "analytics/catalogue/ResultEvents.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/input/Presses.h"
#include "engine/ui/GraphicTweens.h"
#include "levels/Mode.h"
#include "results/FaceOff.h"
#include "results/Payout.h"
#include "state/facades/LookScores.h"
#include "state/facades/ZelqPlayerState.h"
#include "ui/BackKey.h"

namespace Zelq::SpecialChallenge {

namespace Events = ZelqFireBaseEvents;

namespace {

const ComponentType<SpecialChallengeCompareScreen> type;

constexpr float zoomSeconds = 0.35f;

}  // namespace

void SpecialChallengeCompareScreen::OnCreate() {
  BackKey::Take(BackRank::SpecialChallengeCompareScreen, *this, [] {});
  CoverScreen(true);
}

void SpecialChallengeCompareScreen::OnStart() {
  show->InitAnimationObjects();
  for (const bool isPlayer : {true, false}) stage->Of(isPlayer).Dress();
  Mode::Played().BookStars(StarsOf(LookScores::RoundOffScore()), FaceOff::IsPlayerWin());
  FaceOff::CountDuel();
  ZelqPlayerState::Save(false);
  stage->ShowAlone(true, 0);
  Start(Present());
  Events::FaceOffScreen(GameAction::shown, "");
}

void SpecialChallengeCompareScreen::OnDestroy() { CoverScreen(false); }

Routine SpecialChallengeCompareScreen::Present() {
  co_await countdown->Count();
  show->Play();
}

void SpecialChallengeCompareScreen::OpenFullViewOfModel(bool isPlayer) {
  isPlayerZoomed_ = isPlayer;
  stage->ShowFullView(isPlayer, zoomSeconds);
  stage->Of(isPlayer).Light(true, zoomSeconds);
  stage->Of(isPlayer).godRays->SetActive(false);
  ShowFullView(true);
}

void SpecialChallengeCompareScreen::OnClickClosFullViewButton() {
  stage->ShowBoth(zoomSeconds);
  stage->Of(isPlayerZoomed_).Light(isPlayerZoomed_ == FaceOff::IsPlayerWin(), zoomSeconds);
  ShowFullView(false);
}

void SpecialChallengeCompareScreen::ShowFullView(bool shown) {
  fullViewCanvas->SetActive(shown);
  mainCanvas->blocksTouches = !shown;
  Tweens::StopOf(*mainCanvas);
  Fade(*mainCanvas, shown ? 0 : 1, zoomSeconds, shown ? Ease::OutCubic : Ease::InCubic);
  Events::LogZoomFeatureAccessInCompareScreen(shown ? GameAction::zoom_in : GameAction::zoom_out,
                                              isPlayerZoomed_ ? "you" : "bot", "preview");
}

void SpecialChallengeCompareScreen::OnClickNextButton() {
  Presses::Hold(*this);
  Events::MPCCompareScreen(GameAction::tap, {.screen = "final screen", .buttonName = "next"});
  FaceOff::Conclude();
  ZelqAdHelper::CheckForInterstitial(ButtonName::submit);
  LevelLoader::LoadLevel(Strings::SCENE_END_SCENE, Strings::SCENE_MAIN_MENU);
}

}  // namespace Zelq::SpecialChallenge
