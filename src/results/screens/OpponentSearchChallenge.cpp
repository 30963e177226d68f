#include "results/screens/OpponentSearchChallenge.h"

#include "ads/ZelqAdHelper.h"
#include "analytics/catalogue/LevelEvents.h"
#include "base/Format.h"
#include "core/GameDatas.h"
#include "engine/ComponentKind.h"
#include "engine/Scenes.h"
#include "engine/input/Presses.h"
#include "engine/ui/GraphicTweens.h"
#include "levels/BriefReports.h"
#include "levels/LevelTexts.h"
#include "levels/screens/CRPatchUI.h"
#include "state/facades/DeviceQueries.h"
#include "state/facades/PlayerFlags.h"
#include "state/facades/PlayerLooks.h"
#include "styling/screens/InGameScript.h"
#include "ui/BackKey.h"
#include "ui/TextLocalization.h"

namespace Zelq::SpecialChallenge {

using ZelqPlugin::AnimTween::AnimationSequence;
using Sequences = ZelqPlugin::AnimTween::AnimationSequenceHandler;

static const ComponentType<OpponentSearchChallenge> type;

void OpponentSearchChallenge::OnCreate() {
  BackKey::Take(rank_, *this, &OpponentSearchChallenge::OnBackButtonHandler);
  letStyleBtn->interactable = false;
  closeBtn->SetActive(false);
}

void OpponentSearchChallenge::OnStart() {
  Sequences::OnCompleteSequenceEvent.Add(*this, [this](AnimationSequence& element) {
    if (element.node().name() == "Player") onCompleteBotAnimation_ = true;
  });
  Sequences::OnCompleteAllSequence.Add(*this,
                                       [this] { closeBtn->SetActive(!animSequencehandler->IsPlaying()); });
  ShowLevel();
  InitCustomerRequest();
  animSequencehandler->InitSequenceObject();
  Start(GetRandomOpponents());
  animSequencehandler->StartTween();
  RunGlobals::AppRatorShown = RunGlobals::InstaPopupShown = false;
}

void OpponentSearchChallenge::OnDestroy() {
  BackKey::Release(BackRank::OpponentSearchChallenge, *this);
  ZelqAdHelper::ToggleBanner(true);
}

// ---- The level

void OpponentSearchChallenge::ShowLevel() {
  constexpr int lastWithNought = 8;
  const GameMode mode = GameDatas::instance.GameMode;
  const int level = PlayerLooks::SelectedEventID, number = GameDatas::instance.contestId + 1;
  header->Show(level, mode);
  m_levelNo->SetText(Format(number <= lastWithNought ? "0{0}" : "{0}", number));
  TextLocalization::GetText(LevelTexts::NameKey(mode, level), eventName.get());
  TextLocalization::GetText(LevelTexts::DescriptionKey(mode, level), eventDescription.get());
  themeTagHandler->HandleThemeTag(mode, level);
  if (themeTagHandler->IsNewTheme()) BriefReports::NewTheme();
}

void OpponentSearchChallenge::InitCustomerRequest() {
  constexpr int mostWithoutScrolling = 4;
  constexpr float rowPitch = 102;
  Node& list = *customerRequestScrollRect->content;
  const int wishes = CRPatchUI::ListRequests(list);
  const size_t rows = list.children().size();
  customerRequestScrollRect->draggable = wishes > mostWithoutScrolling || rows > 2;
  if (rows > 1) customerRequestPanel->minSize.y += rowPitch;
  std::vector<CRPatchUI*> requests;
  list.Collect(requests);
  for (CRPatchUI* request : requests)
    animSequencehandler->AddRuntimeSequence(request->node().GetOrAdd<AnimationSequence>());
}

// ---- The opponent

Routine OpponentSearchChallenge::GetRandomOpponents() {
  Sequences::OnTriggerWaitCallback.Raise("ShowDescription");
  co_await Until([this] { return onCompleteBotAnimation_; });
  co_await reel->Shuffle();
  SetOpponent(Opponent::Next());
}

void OpponentSearchChallenge::CancelFindingOpponent() {
  StopRoutines();
  if (!setBotDetails_) SetOpponent(Opponent::Any());
}

void OpponentSearchChallenge::SetOpponent(const Opponent& opponent) {
  setBotDetails_ = true;
  opponent.EnterTheDuel();
  reel->StopOn(opponent);
  TextLocalization::GetText("duel_found", status.get());
  letStyleBtn->interactable = true;
  PunchScale(letStyleBtn->node(), {0.1f, 0.1f, 0}, 0.4f, 4, 0.3f);
}

// ---- The ways out: all lead into the level

void OpponentSearchChallenge::OnClickCloseButton() {
  RunGlobals::clickedOnStyleEvent = false;
  ZelqFireBaseEvents::DisplayLevelInfoPopup(GameAction::tap, "close", "start_level");
  OpenGameplay("close");
}

void OpponentSearchChallenge::OnBackButtonHandler() {
  if (!animSequencehandler->IsPlaying()) OpenGameplay("close_device_back_button");
}

void OpponentSearchChallenge::OpenGameplay(std::string_view buttonName) {
  CancelFindingOpponent();
  BriefReports::DuelBegins(buttonName, ReportedSource());
  // The other ways lead on without a network, too: nobody is held here.
  if (buttonName == "start" && !DeviceQueries::NetworkAvailable(true)) return;
  PlayerFlags::SetLevelStarted(GameDatas::instance.contestId);
  Start(Leave());
}

void OpponentSearchChallenge::StartLevel() {
  if (InGameScript::instance) InGameScript::instance->StartOnlineTimer();
}

Routine OpponentSearchChallenge::Leave() {
  Presses::Hold(*this);
  StartLevel();
  co_await Fade(*view, 0, 0.25f, Ease::InQuad).InRealTime();
  Scenes::Unload(node());
}

}  // namespace Zelq::SpecialChallenge
