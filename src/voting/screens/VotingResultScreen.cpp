#include "voting/screens/VotingResultScreen.h"

#include "analytics/catalogue/ResultEvents.h"
#include "analytics/catalogue/VotingEvents.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/ui/GraphicTweens.h"
#include "state/facades/VideoPlacements.h"
#include "state/facades/ZelqGameConstants.h"
#include "ui/BackKey.h"
#include "ui/sound/SoundManager.h"
#include "voting/Complexion.h"
#include "voting/screens/VotingCells.h"
#include "voting/screens/VotingEventLevelSelectionScreen.h"

namespace {

using Game = ZelqGameConstants;
using Zelq::Voting::VotingEventHandler;
using Zelq::Voting::VotingUtils;
namespace Events = ZelqFireBaseEvents;

const ComponentType<VotingResultScreen> type;

constexpr float slideSeconds = 0.4f;

// From beyond the right edge of the widest screen.
Tween SlideIn(Node& panel) {
  constexpr float away = 1400;
  const Vec2 rest = panel.anchoredPosition();
  panel.SetActive(true);
  panel.SetAnchoredPosition({rest.x + away, rest.y});
  return MoveX(panel, rest.x, slideSeconds, Ease::OutCubic);
}

}  // namespace

Ref<VotingResultScreen> VotingResultScreen::Instance;

void VotingResultScreen::ShowPanel(bool modelDisplay, std::string_view currentScene) {
  isModelDisplay = modelDisplay;
  LevelLoader::LoadLevelAdditive(Strings::SCENE_VOTING_RESULTS, currentScene);
}

void VotingResultScreen::OnCreate() {
  Instance = *this;
  BackKey::Take(BackRank::VotingResults, *this, &VotingResultScreen::HandleDeviceBackButton);
}

void VotingResultScreen::OnStart() {
  const auto& level = VotingEventHandler::Instance().currentResultData;
  const auto* look = level ? Game::VotingProgressInfo().GetEventsData(level->actualLevel) : nullptr;
  if (!look) return LevelLoader::UnloadAdditive(Strings::SCENE_VOTING_RESULTS);
  look_ = *look;
  HandleEventsData(look_.level, titleText.get());
  modelDisplayPanel->SetActive(isModelDisplay);
  mainResultPanel->SetActive(!isModelDisplay);
  if (isModelDisplay) {
    Start(countdown->Count(look_.resultTime));
    Events::DisplayWaitForResultLevelCard(GameAction::shown, "");
  } else {
    PrepareVerdict();
    Events::DisplayCheckResultLevelCard(GameAction::shown, look_.score, "", {});
  }
  Start(Present());
}

Routine VotingResultScreen::Present() {
  Zelq::Voting::Complexion::Restore(look_.level);
  podium->Dress(CharacterModel::Stage::Voting);
  // No hair is dyed in voting, whatever colour the player has worn since.
  podium->figure().ApplyHairColor(nullptr);
  podium->StandStill();
  co_await Until([this] { return podium->figure().IsComplete(); });
  if (isModelDisplay)
    podium->FrameAlone(*waitingFrame, 0);
  else
    podium->FrameAlone(*resultFrame, 0, resultPanels.get());
  if (const auto& list = VotingEventLevelSelectionScreen::Instance) list->GiveWay();
  LevelLoader::UnloadAdditive(Strings::SCENE_LOADING);
  mainCanvas->alpha = 1;
  if (!isModelDisplay) co_await Verdict();
  Fade(*closeButton, 1, 0.3f);
  mainCanvas->blocksTouches = true;
}

// ---- The verdict

void VotingResultScreen::PrepareVerdict() {
  const auto& bands = VotingEventHandler::GetDefaultValues().rewards;
  for (const Zelq::Voting::RewardsPack& band : bands) {
    auto& row = *Resources::Instantiate("LevelInfoRewardPatch", *rewardRows).Get<LevelInfoRewardPatch>();
    row.InitRewardData(band.packType, band.awards);
    if (VotingUtils::IsScoreInRange(look_.score, VotingUtils::GetScoreRangeByPackType(band.packType)))
      reached_.emplace_back(row);
  }
  prize->Offer(Zelq::Voting::PrizeFor(look_.score, bands));
  titlePanel->SetActive(false);
}

Routine VotingResultScreen::Verdict() {
  const bool hasWon = !prize->Times(1).empty();
  co_await Seconds(0.4);
  SlideIn(*titlePanel);
  co_await Seconds(0.5);
  SlideIn(*starScorePanel);
  co_await Seconds(0.25);
  co_await stars->StarAnimation(static_cast<float>(look_.score), false);
  co_await Seconds(0.5);
  SlideIn(*rewardsBoxPanel);
  co_await Seconds(0.5);
  for (const Ref<LevelInfoRewardPatch>& row : reached_) row->SetActiveTickIcon(true);
  if (hasWon) SoundManager::PlayOneShot("sounds/win");
  co_await Seconds(0.3);
  co_await SlideIn(*claimButton);
  Fade(*previewBtn, 1, 0.3f);
  if (!hasWon) co_return;
  SlideIn(*wonPanel);
  co_await SlideIn(*claim2XButton);
}

// ---- Its prize

void VotingResultScreen::Report(std::string_view button) const {
  Events::DisplayCheckResultLevelCard(GameAction::tap, look_.score, button, prize->Times(1));
}

void VotingResultScreen::OnClickClaimRewardBtn() {
  Collect(1);
  Report("claim");
}

void VotingResultScreen::OnClickDoubleRewardBtn() {
  constexpr const char* placement = VideoPlacements::DOUBLE_VOTING_RESULT_CLAIM;
  if (Game::NetworkAvailable(true)) {
    prize->OfferVideo(placement, [this] {
      for (const bool isAttempt : {true, false})
        Events::LogVotingResultVideo("multiplier_2", placement, isAttempt, prize->Times(1));
      Collect(2);
    });
  }
  Report("claim_2x");
}

void VotingResultScreen::OnClickCloseBtn() {
  if (!isModelDisplay) {
    Report("close_claim");
    return Collect(1);
  }
  Events::DisplayWaitForResultLevelCard(GameAction::tap, "close");
  leaving_ = Start(Leave());
}

void VotingResultScreen::Collect(int multiply) {
  prize->Pay(multiply, [this] { Game::VotingProgressInfo().RemoveEventsData(look_.level); });
  leaving_.Stop();
  leaving_ = Start(Leave());
}

Routine VotingResultScreen::Leave() {
  mainCanvas->blocksTouches = false;
  co_await prize->Fly(headerCoinHandler);
  if (prize->timesPaid() > 0) co_await Seconds(0.4);
  if (const auto& list = VotingEventLevelSelectionScreen::Instance) list->ComeBack();
  co_await Fade(*mainCanvas, 0, 0.25f);
  LevelLoader::UnloadAdditive(Strings::SCENE_VOTING_RESULTS);
}

// ---- The look alone

void VotingResultScreen::TogglePreviewLooks(bool preview) {
  for (const Ref<Node>& panel : {headerPanel, mainResultPanel}) panel->SetActive(!preview);
  closePreviewBtn->SetActive(preview);
  podium->FrameAlone(preview ? *previewFrame : *resultFrame, 0.3f, preview ? nullptr : resultPanels.get());
  const GameAction action = preview ? GameAction::zoom_in : GameAction::zoom_out;
  Events::LogZoomFeatureAccessInCompareScreen(action, WordFor(action), "voting_result_screen");
}

void VotingResultScreen::HandleDeviceBackButton() {
  if (!mainCanvas->blocksTouches) return;
  closePreviewBtn->activeSelf() ? ClosePreview() : OnClickCloseBtn();
}
