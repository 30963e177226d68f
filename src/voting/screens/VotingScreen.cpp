#include "voting/screens/VotingScreen.h"

#include <algorithm>
#include <utility>

#include "ads/ZelqAdHelper.h"
#include "analytics/catalogue/ResultEvents.h"
#include "analytics/catalogue/VotingEvents.h"
#include "base/Format.h"
#include "core/GameDatas.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/ui/GraphicTweens.h"
#include "platform/Device.h"
#include "results/Opponent.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "ui/BackKey.h"
#include "ui/TextLocalization.h"
#include "ui/popups/PopUp.h"
#include "ui/sound/SoundManager.h"
#include "voting/screens/VotingCells.h"

namespace {

using Game = ZelqGameConstants;
using Zelq::Voting::VotingEventHandler;
namespace Events = ZelqFireBaseEvents;

const ComponentType<VotingSide> sideType;
const ComponentType<VotingScreen> type;

constexpr int votesNeeded = VotingEventHandler::votesPerLevel;
constexpr float zoomSeconds = 0.3f;

VotingEventHandler& Handler() { return VotingEventHandler::Instance(); }

void Report(GameAction action, std::string_view user, std::string_view button) {
  Events::LogDisplayVotingGameplay(action, Handler().totalVotingDone,
                                   VotingEventHandler::GetDefaultValues().awardForVoting, user, button);
}

}  // namespace

// ---- A side

void VotingSide::Introduce() {
  user_ = VotingEventHandler::GetUserNameForAutoLook();
  nameText->SetText(user_);
  const SpritePointer face = Opponent::Any().profile;
  picture->SetPicture(face);
  picture->node().SetActive(face != nullptr);
}

void VotingSide::ShowHeart() {
  heartHighlight->alpha = 1;
  heartHighlight->node().SetActive(true);
  heart->SetScale(0.4f);
  Scale(*heart, 1, 0.35f, Ease::OutBack);
}

void VotingSide::Veil(bool isVeiled, float seconds) {
  Fade(*semiTransparentImage, isVeiled ? 1 : 0, seconds);
  if (isVeiled) Fade(*heartHighlight, 0, seconds).OnEnd([this] { heartHighlight->node().SetActive(false); });
}

// ---- Coming and going

Ref<VotingScreen> VotingScreen::instance;

void VotingScreen::Open(const Zelq::Voting::VotingEventData& level) {
  GameDatas::AssignEventHeaderSprite(level.actualLevel, GameMode::Voting);
  LevelLoader::LoadLevel(Strings::SCENE_VOTING_SCREEN, Strings::SCENE_VOTING_EVENTS_LISTS);
}

void VotingScreen::OnCreate() {
  instance = *this;
  level_ = Handler().currentEventData.value_or(level_);
  Handler().totalVotingDone = 0;
  BackKey::Take(BackRank::VotingScreen, *this, &VotingScreen::HandleDeviceBackButton);
}

void VotingScreen::OnStart() {
  Device::KeepAwake(true);
  ZelqAdHelper::ToggleBanner(true);
  LevelLoader::OnSceneLoadedAction.Add(*this, [this](const std::string& scene) { FollowStore(scene, true); });
  LevelLoader::OnSceneUnloadedAction.Add(*this,
                                         [this](const std::string& scene) { FollowStore(scene, false); });
  HandleEventsData(level_.actualLevel, m_eventName.get());
  ShowCount();
  tipsPanel_Voting->InitCustomerRequest();
  tipsPanel_Voting->ShowTipPanel(false, true);
  if (!Handler().currentVotingEventDatasList.empty()) Start(Begin());
  Report(GameAction::shown, "", "");
  ZelqAdHelper::isIngameTimeStarted = true;
}

void VotingScreen::OnDestroy() {
  Device::KeepAwake(false);
  ZelqAdHelper::ToggleBanner(false);
}

// ---- The pairs

Routine VotingScreen::Begin() {
  co_await SetUpPair();
  co_await Until([this] { return !tipsPanel_Voting->IsActive(); });
  if (!std::exchange(Game::VotingProgressInfo().voteGameplayFtue, true)) {
    LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_VOTING_FTUE_VOTEGAMEPLAY);
    ZelqPlayerState::Save(false);
  }
  co_await FadeIn();
}

// The figures are dressed out of sight, and then take their places unseen.
Routine VotingScreen::SetUpPair() {
  for (const bool isLeft : {true, false}) {
    stage->Of(isLeft).Dress(CharacterModel::Stage::Voting);
    SideOf(isLeft).Introduce();
  }
  // The left figure is on the player's side, but hasn't the colour that the player's hair had last.
  const EventInfo& left = VotingEventHandler::GetEventInfo(level_.actualLevel);
  stage->Of(true).figure().ApplyHairColor(Opponent::AnyHairColor(left.GetOutfitID(MyGame::Category::Hair)));
  co_await Until(
      [this] { return stage->Of(true).figure().IsComplete() && stage->Of(false).figure().IsComplete(); });
  for (const bool isLeft : {true, false}) {
    stage->Of(isLeft).figure().SetModelAlpha(0);
    stage->Of(isLeft).StandStill();
  }
  stage->ShowBoth(0);
}

Routine VotingScreen::FadeIn() {
  constexpr float pause = 0.5f;
  co_await Seconds(pause);
  for (const bool isLeft : {true, false}) {
    stage->Of(isLeft).figure().FadeAnimation(1, modelFadeDuration);
    SideOf(isLeft).Veil(false, modelFadeDuration);
    co_await Seconds(modelFadeDuration);
  }
  co_await Seconds(pause);
  SetButtons(true);
  isBetweenPairs_ = false;
  mainCanvas->blocksTouches = true;
}

void VotingScreen::SetButtons(bool areShown) {
  for (const bool isLeft : {true, false}) SideOf(isLeft).selectBtn->SetActive(areShown);
}

void VotingScreen::OnClickVotePlayerSelect(bool leftPlayer) {
  ++Handler().totalVotingDone;
  SideOf(leftPlayer).ShowHeart();
  SoundManager::PlayOneShot("sounds/right");
  SetButtons(false);
  ShowCount();
  Report(GameAction::tap, "autolook_" + SideOf(leftPlayer).user(), leftPlayer ? "leftpanel" : "rightpanel");
  Start(AfterVote());
}

Routine VotingScreen::AfterVote() {
  isBetweenPairs_ = true;
  mainCanvas->blocksTouches = false;
  co_await Seconds(0.8);
  for (const bool isLeft : {true, false}) {
    stage->Of(isLeft).figure().FadeAnimation(0, modelFadeDuration);
    SideOf(isLeft).Veil(true, modelFadeDuration);
  }
  co_await Seconds(modelFadeDuration);
  if (Handler().totalVotingDone >= votesNeeded)
    co_return LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_VOTING_SUBMITTED);

  const Request<bool> prepared;
  Handler().IsLoadingNextVotingScreen = true;
  Handler().StartVotingScreen(
      level_, [prepared](bool ready) { prepared.Finish(ready); }, false);
  co_await prepared;
  Handler().IsLoadingNextVotingScreen = false;
  // Without a new pair the last one comes back.
  if (prepared.answer()) {
    LevelLoader::UnloadAdditive(Strings::SCENE_LOADING);
    co_await SetUpPair();
  }
  co_await FadeIn();
}

void VotingScreen::CountAsVoted() const {
  Game::VotingProgressInfo().SetLevelVoted(level_.indexLevel, VotingEventHandler::MaxLevel());
}

void VotingScreen::ShowCount() {
  const int count = std::min(Handler().totalVotingDone, votesNeeded);
  const std::string word = TextLocalization::GetText("voteText", m_voteClaimText.get());
  const bool isArabic = TextLocalization::CurrentLanguage() == "Arabic";
  m_voteClaimText->SetText(isArabic ? Format("{0}/5 {1}", count, word) : Format("{0} {1}/5", word, count));
  for (int vote = 0; vote < std::ssize(voteMarks); ++vote)
    voteMarks[static_cast<size_t>(vote)]->SetActive(vote < count);
}

// ---- One figure alone

void VotingScreen::GetFullViewOfModel(bool isPlayer) {
  isPlayerZoomed_ = isPlayer;
  stage->ShowFullView(isPlayer, zoomSeconds);
  mainCanvas->node().SetActive(false);
  fullViewCanvas->SetActive(true);
  ReportZoom(GameAction::zoom_in);
}

void VotingScreen::CloseFullView() {
  stage->ShowBoth(zoomSeconds);
  fullViewCanvas->SetActive(false);
  mainCanvas->node().SetActive(true);
  ReportZoom(GameAction::zoom_out);
}

void VotingScreen::ReportZoom(GameAction action) const {
  Events::LogZoomFeatureAccessInCompareScreen(action, isPlayerZoomed_ ? "you" : "bot", "preview");
}

// ---- What comes over it

void VotingScreen::FollowStore(const std::string& scene, bool hasOpened) {
  if (scene != Strings::SCENE_STORE) return;
  if (hasOpened) {
    submitPopupWasActive = PopUp::IsShowing(Strings::POPUP_VOTING_SUBMITTED);
    PopUp::Dismiss(Strings::POPUP_VOTING_SUBMITTED);
  } else if (submitPopupWasActive) {
    LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_VOTING_SUBMITTED);
  }
}

void VotingScreen::OnBackClick() {
  LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_VOTING_DONT_GIVE_UP);
}

void VotingScreen::HandleDeviceBackButton() {
  if (isBetweenPairs_) return;
  if (tipsPanel_Voting->IsActive()) return tipsPanel_Voting->HandleDeviceBackButton();
  fullViewCanvas->activeSelf() ? CloseFullView() : OnBackClick();
}
