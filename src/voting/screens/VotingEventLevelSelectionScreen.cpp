#include "voting/screens/VotingEventLevelSelectionScreen.h"

#include <algorithm>
#include <utility>

#include "ads/ZelqAdHelper.h"
#include "analytics/catalogue/LevelEvents.h"
#include "analytics/catalogue/PopupEvents.h"
#include "analytics/catalogue/SetEvents.h"
#include "analytics/catalogue/StartEvents.h"
#include "analytics/catalogue/VotingEvents.h"
#include "content/EventHeadersDownloader.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/ui/GraphicTweens.h"
#include "levels/ChapterUnlockHandler.h"
#include "levels/Mode.h"
#include "platform/Device.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "ui/BackKey.h"
#include "ui/TextLocalization.h"
#include "voting/screens/VotingCells.h"
#include "voting/screens/VotingResultScreen.h"
#include "voting/screens/VotingScreen.h"

namespace {

using Game = ZelqGameConstants;
using List = VotingEventLevelSelectionScreen;
using Zelq::GameManager;
using Zelq::Voting::EventResult;
using Zelq::Voting::VotingEventHandler;
using enum VotingLevelSelectTab;
namespace Events = ZelqFireBaseEvents;

const ComponentType<List> type;

constexpr const char* noResults = "no_design_submited";

VotingEventHandler& Handler() { return VotingEventHandler::Instance(); }
int EntryCost() { return VotingEventHandler::GetDefaultValues().costToEnter.amount; }

}  // namespace

Ref<List> List::Instance;

void List::OnCreate() {
  Instance = *this;
  BackKey::Take(BackRank::VotingEventsLists, *this, &List::HandleBackButton);
  GameDatas::instance.GameMode = GameMode::Voting;
  Game::clickedOnVoting = Game::AppRatorShown = false;
  GameManager::doOpenSpecialEvents = GameManager::doEnterSpecialEvent = false;
  Handler().currentEventData.reset();
  Handler().currentResultData.reset();
  ZelqAdHelper::ToggleBanner(false);
  EventHeaders::EventHeadersDownloader::Instance().StartDownloadBundles(GameMode::Voting);
  LevelLoader::OnSceneUnloadedAction.Add(*this, &List::OnSceneUnloaded);
}

void List::OnStart() {
  if (EventResult::CanShowNotification()) Events::GetBlipNotificationVoting("notification");
  CheckResultTag();
  ToggleVotingEventsPanel(Handler().defaultTabLevelSelect);

  auto& progress = Game::VotingProgressInfo();
  progress.HasUserEnteredEvent = true;
  if (CurrentLevelSelectTab == RESULTS || progress.levelSelectEventsFtue) return;
  ZelqPlayerState::Save(false);
  Events::DisplayFtueLevelselect(GameMode::Voting, GameAction::shown);
  LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_VOTING_HOW_TO_PLAY);
}

void List::OnDestroy() {
  Events::resultPlaySource.clear();
  Events::votingLevelSelectOpenedSource.clear();
  VotingEventHandler::oopsPopupEventDataLevelClicked = -1;
}

// ---- The tabs

void List::ToggleVotingEventsPanel(VotingLevelSelectTab panelType) {
  (panelType == VOTING ? votingToggle : panelType == RESULTS ? resultsToggle : eventsToggle)->SetOn(true);
  OnValueChanged_Toggle();
}

void List::OnValueChanged_Toggle() {
  const VotingLevelSelectTab tab = votingToggle->on ? VOTING : resultsToggle->on ? RESULTS : EVENTS;
  const VotingLevelSelectTab former = std::exchange(CurrentLevelSelectTab, tab);
  if (tab == former) return;
  if (former == EVENTS) Events::resultPlaySource.clear();
  noResultsMessagePanel->SetActive(false);
  const auto& progress = Game::VotingProgressInfo();
  const int next = tab == VOTING ? progress.levelVoted : progress.levelPlayed;
  letsGoBtn->SetActive(tab != RESULTS && next < VotingEventHandler::MaxLevel());
  if (tab == EVENTS) {
    ListLevels<VotingEventButtonCell>("PlayCell", progress.currentLevelPlaying);
    if (progress.levelPlayed >= VotingEventHandler::MaxLevel()) AddNote("vf_enter_again");
    Events::LogVotingDisplayLevelSelectEvent(GameAction::shown, ButtonName::none, EntryCost(), "");
  } else if (tab == VOTING) {
    ListLevels<VotingPanelButtonCell>("VoteCell", progress.currentLevelVoting);
    if (progress.levelVoted >= VotingEventHandler::MaxLevel()) AddNote("vf_vote_again");
    Events::LogVotingDisplayLevelSelectVote(GameAction::shown, "", "");
  } else {
    ShowResults();
  }
  auto& cells = scroll->content->GetOrAdd<CanvasGroup>();
  cells.alpha = 0;
  Tweens::StopOf(cells);
  Fade(cells, 1, 0.2f);
}

void List::Clear() {
  while (Node* former = scroll->content->child(0)) former->DestroyNow();
  scroll->SetVelocity({});
  scroll->content->SetAnchoredPosition({});
}

template <class Cell>
void List::ListLevels(std::string_view cellTemplate, int openAt) {
  Clear();
  Node& content = *scroll->content;
  for (int position = 0; position < VotingEventHandler::MaxLevel(); ++position)
    Resources::Instantiate(cellTemplate, content).Get<Cell>()->ConfigureCell(position);
  Start(ScrollTo(openAt));
}

// For a list that is all ticks: that she may begin again.
void List::AddNote(std::string_view key) {
  Node& note = Resources::Instantiate("VotingNote", *scroll->content);
  note.MoveToBack();
  TextLocalization::GetText(key, note.GetBelow<Text>(true));
}

// Once the cells have their places; with the one after it, if there is room.
Routine List::ScrollTo(int position) {
  co_await NextFrame();
  const Node& content = *scroll->content;
  for (const int each : {position + 1, position})
    if (each >= 0 && each < std::ssize(content.children())) scroll->Show(*content.child(each));
}

void List::ShowResults() {
  RefreshResultContent();
  EventResult::MarkNotificationsAsShown();
  CheckResultTag();
  ReportResults();
  if (!Handler().updatedUserRewardPacks.empty() && !popups->child(0))
    Resources::Instantiate("VotingUpdateScenarioResultRewardPopup", *popups);
}

void List::RefreshResultContent() {
  Clear();
  noResultsMessagePanel->SetActive(!EventResult::CanShowDataInLevelSelect());
  for (const EventResult::Look& look : EventResult::GetEvents())
    Resources::Instantiate("ResultCell", *scroll->content).Get<VotingResultCell>()->ConfigureCell(look);
  CheckResultTag();
}

void List::ReportResults() const {
  Events::LogVotingDisplayLevelSelectResult(GameAction::shown, "",
                                            noResultsMessagePanel->activeSelf() ? noResults : "");
}

void List::CheckResultTag() { resultTag->SetActive(EventResult::CanShowNotification()); }

void List::OnClickPlayEvent() {
  Events::resultPlaySource = "result_play";
  Events::LogVotingDisplayLevelSelectResult(GameAction::tap, "play", noResults);
  ToggleVotingEventsPanel(EVENTS);
}

void List::OnClickHowToPlay() {
  if (CurrentLevelSelectTab == VOTING)
    return LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_VOTING_HOW_TO_VOTE);
  Events::LogHowToPlay(false, GameAction::shown, "", Events::GetSpecialEventName(), GameScreen::levelselect);
  LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, CurrentLevelSelectTab == EVENTS
                                                           ? Strings::POPUP_VOTING_HOW_TO_PLAY
                                                           : Strings::POPUP_VOTING_HOW_TO_GET_RESULT);
}

// ---- Into a level, a vote or a result

void List::SetActiveLoadingPatch(bool active) {
  loadingPatch->node().SetActive(active);
  // The cover takes the touches at once, but is seen only when there really is a wait.
  Tweens::StopOf(*loadingPatch);
  loadingPatch->alpha = 0;
  if (active) Fade(*loadingPatch, 1, 0.2f).After(0.2f);
}

void List::Play(const Level& level) {
  VotingEventHandler::oopsPopupEventDataLevelClicked = -1;
  if (!Device::IsOnline() && level.indexLevel >= ZelqPlayerState::GracePlay)
    return LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_GRACEPLAY);
  if (GameManager::IsStartingLevel()) return;
  Choose(level);
  if (!Game::NetworkAvailable(true)) {
    ++Game::GamePlayCount;  // the others are counted as they begin
    return;
  }
  Events::LogVotingDisplayLevelSelectEvent(GameAction::tap, ButtonName::play, EntryCost(), "");
  Events::votingSourceIsFromResultPlay = !Events::resultPlaySource.empty();
  StartLevel();
}

void List::OpenLastPlayedLevel() {
  if (GameManager::IsStartingLevel() || !Game::NetworkAvailable(true)) return;
  Choose(Level::At(Game::VotingProgressInfo().levelPlayed));
  StartLevel();
}

void List::Choose(const Level& level) {
  Game::LEVELSTARTSOURCE = "level_select";
  Mode::Of(GameMode::Voting).Select(level.indexLevel);
  if (!std::exchange(Game::VotingProgressInfo().levelSelectEventsTapLevelFTUE, true))
    Events::FTUE_Level("tap_ftue_levelselect_vf", ReportedLevel::InHand(), GameAction::tap, false);
}

void List::StartLevel() {
  SetActiveLoadingPatch(true);
  GameManager::Instance().StartLevel([](bool ready) {
    if (Instance && !ready) Instance->SetActiveLoadingPatch(false);
  });
}

bool List::Vote(const Level& level) {
  if (IsLoadingPatchActive()) return false;
  VotingEventHandler::oopsPopupEventDataLevelClicked = -1;
  if (!Device::IsOnline()) return Game::NetworkAvailableAlert();
  SetActiveLoadingPatch(true);
  const auto open = [level](bool ready) {
    if (ready) return VotingScreen::Open(level);
    if (Instance) Instance->SetActiveLoadingPatch(false);
  };
  Handler().StartVotingScreen(level, open, true);
  return true;
}

void List::CheckResult(const Level& resultData) {
  SetActiveLoadingPatch(true);
  Handler().ShowResultScreen(resultData, [level = resultData.actualLevel](bool ready) {
    if (!Instance) return;
    Instance->SetActiveLoadingPatch(false);
    if (!ready) return;
    Instance->page->blocksTouches = false;
    VotingResultScreen::ShowPanel(!Game::VotingProgressInfo().GetEventsData(level)->IsTimerEnded(),
                                  Strings::SCENE_VOTING_EVENTS_LISTS);
  });
}

Tween List::ComeBack() {
  RefreshResultContent();
  return Fade(*page, 1, 0.25f);
}

void List::OnSceneUnloaded(const std::string& scene) {
  if (scene != Strings::SCENE_VOTING_RESULTS) return;
  page->blocksTouches = true;
  ReportResults();
}

// ---- A locked level

void List::DisplayOopsPanel(const Level& level) {
  VotingEventHandler::oopsPopupEventDataLevelClicked = level.actualLevel;
  Events::DisplayCommonPopup("complete_previous_level", GameAction::shown);
  oopsPanel->Show();
}

void List::OnHideOopsPanel() {
  Events::DisplayCommonPopup("complete_previous_level", GameAction::close);
  oopsPanel->Hide();
}

void List::OnClickLetsGoBtn() {
  oopsPanel->Hide();
  if (CurrentLevelSelectTab == EVENTS) OpenLastPlayedLevel();
  if (CurrentLevelSelectTab == VOTING) Vote(Level::At(Game::VotingProgressInfo().levelVoted));
}

// ---- Home

GameScreen List::GetCurrentInternalScreen() const {
  if (CurrentLevelSelectTab == EVENTS) return GameScreen::vf_event;
  return CurrentLevelSelectTab == VOTING ? GameScreen::vf_voting : GameScreen::vf_result;
}

void List::OnClickBackBtn() {
  GameManager::fromSECongratsPopup = GameManager::fromVotingCongratsPopup = false;
  GameManager::ResetAllDoOpenValue();
  Game::ResetAllClickedOnValue(false);
  Zelq::Multiplayer::ChapterUnlockHandler::SetUnlockTypeEventsBUD("");
  Game::LEVELSTARTSOURCE.clear();
  Events::TapLevelselectBackButton(GameAction::tap, GameMode::Voting, WordFor(GameScreen::voting_levelselect),
                                   false);
  GoHome(Strings::SCENE_INTRO);
}

void List::HandleBackButton() {
  if (IsLoadingPatchActive() || !page->blocksTouches) return;
  Events::TapLevelselectBackButton(GameAction::tap, GameMode::Voting, WordFor(GetCurrentInternalScreen()),
                                   true);
  GameManager::fromIngame = GameManager::doOpenSpecialEvents = Game::clickedOnSpecialEvent = false;
  GoHome(Strings::SCENE_VOTING_EVENTS_LISTS);
}

void List::GoHome(std::string_view previousScene) {
  GameManager::MainMenuScreenNum = 1;
  LevelLoader::LoadLevel(Strings::SCENE_MAIN_MENU, previousScene);
}
