#include "levels/screens/OEventsListsManager.h"

#include <algorithm>

#include "ads/ZelqAdHelper.h"
#include "analytics/GAHelper.h"
#include "analytics/catalogue/HomeEvents.h"
#include "analytics/catalogue/LevelEvents.h"
#include "analytics/catalogue/PopupEvents.h"
#include "base/Format.h"
#include "content/AssetBundleAPI.h"
#include "content/EventHeadersDownloader.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "core/data/ByMode.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/GraphicTweens.h"
#include "home/SideDoors.h"
#include "levels/SuperStarStudioUnlockHandler.h"
#include "state/facades/ZelqGameConstants.h"
#include "ui/BackKey.h"
#include "ui/TextLocalization.h"

namespace {

using Game = ZelqGameConstants;
using Zelq::GameManager;
namespace Events = ZelqFireBaseEvents;

const ComponentType<OEventsListsManager> type;

constexpr ByMode<BackRank> backRank{BackRank::OfflineEventsLists,   BackRank::OnlineEventsLists,
                                    BackRank::SuperStarEventsLists, BackRank::SpecialEventsLists,
                                    BackRank::VotingEventsLists,    BackRank::SpecialChallengeLevelSelect};
constexpr const char* oops = "complete_previous_level";

}  // namespace

void OEventsListsManager::OnCreate() {
  instance = *this;
  BackKey::Take(backRank[gameMode], *this, &OEventsListsManager::HandleBackButton);
  GameDatas::instance.GameMode = gameMode;
  Game::AppRatorShown = Game::InstaPopupShown = false;
  GameManager::fromIngame = false;
  if (gameMode == GameMode::Multiplayer) GameDatas::instance.playedEventSort.clear();
  if (gameMode == GameMode::SuperstarStudio) Game::IsSSSLevelSelectionOpened = true;
  backButton->SetActive(gameMode == GameMode::Multiplayer || Game::CanShowBackButton);
  ZelqAdHelper::ToggleBanner(false);
  EventHeaders::EventHeadersDownloader::Instance().StartDownloadBundles(gameMode);
  // A popup that comes up in the place of the level has a veil of its own.
  LevelLoader::OnSceneLoadedAction.Add(*this, [this](const std::string&) { ShowLoading(false); });
  SuperStarStudioUnlockHandler::OnSuperStarStudioLevelUnLock.Add(*this,
                                                                 &OEventsListsManager::AddButtonToContest);
}

void OEventsListsManager::OnStart() {
  Canvases::LayOut();  // only then is it known for how many tiles there is room
  const LevelList list(gameMode);
  Node& content = *scroll->content;
  PrefabPool.resize(
      static_cast<size_t>(std::clamp(list.mode().MaxLevel(), 1, ScrollContentHandler::poolSize)));
  for (Ref<LevelTile>& tile : PrefabPool) tile = MakeTile(content);
  pages_.ExpandContainer(*scroll, list.mode().MaxLevel() + RowsAtTheEnd(), pitch, margin);
  pages_.AutoScrollToItem(OpeningPosition());
  AddButtonToContest();
  PresentTiles();
  ShowPlayerImage();

  AssetBundleAPIBehaviour& loader = *AssetBundleAPIBehaviour::instance;
  loader.Start(loader.DelayedUnloadBundles());
  GAHelper::LogFireBaseEvent("screen", "level_select_screen", std::string(Events::ChapterEventName(gameMode)),
                             true);
  if (GameDatas::DiskSpaceAvailable()) return;
  Events::TriggerDiskSpaceFullEvent("shown", "levelselect");
  LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_SORAGE_FULL);
}

// ---- The tiles

LevelTile& OEventsListsManager::MakeTile(Node& parent) {
  LevelTile& tile = *Resources::Instantiate(tileTemplate, parent).Get<LevelTile>();
  tile.OnTap.Add(*this, [this](int position) { Choose(position, LevelChoice::By::Tile); });
  tile.PutAway();
  return tile;
}

void OEventsListsManager::AddButtonToContest() {
  for (const Ref<LevelTile>& tile : PrefabPool)
    if (tile->position() >= 0) tile->initObject(gameMode, tile->position());
  LoadEventDetails();
  ShowProgress();
}

void OEventsListsManager::ShowProgress() {
  const LevelList list(gameMode);
  const int levels = list.mode().MaxLevel(), played = std::min(list.mode().LevelsPlayed(), levels);
  if (progressText) progressText->SetText(Format("{0} / {1}", played, levels));
  if (progressBar) progressBar->SetValue(static_cast<float>(played) / static_cast<float>(levels));
  startButton->GetBelow<Text>()->SetText(
      Format("{0} {1}", TextLocalization::Get("level"), list.NextPosition() + 1));
}

void OEventsListsManager::OnLateFrame() {
  // The room behind follows the whole list a little.
  constexpr float reach = 90;
  LoadEventDetails();
  place->SetAnchoredPosition({0, reach * (0.5f - std::clamp(scroll->NormalisedPosition().y, 0.f, 1.f))});
}

void OEventsListsManager::LoadEventDetails() {
  const int levels = Mode::Of(gameMode).MaxLevel();
  const ScrollContentHandler::Window needed = pages_.Needed();
  for (const Ref<LevelTile>& tile : PrefabPool)
    if (tile->position() >= 0 && !needed.Has(tile->position())) tile->PutAway();
  for (int position = needed.first; position <= std::min(needed.last, levels - 1); ++position) {
    LevelTile& tile = *PrefabPool[static_cast<size_t>(position) % PrefabPool.size()];
    if (tile.position() == position) continue;
    tile.node().SetAnchoredPosition(pages_.PlaceOf(position));
    tile.initObject(gameMode, position);
  }
  m_prevButton->SetActive(pages_.HasMoreAbove());
  nextButton->SetActive(pages_.HasMoreBelow());
}

const LevelTile* OEventsListsManager::TileAt(int position) const {
  const LevelTile& tile = *PrefabPool[static_cast<size_t>(position) % PrefabPool.size()];
  return tile.position() == position ? &tile : nullptr;
}

void OEventsListsManager::PresentTiles() {
  constexpr float pause = 0.07f;
  for (const Ref<LevelTile>& tile : PrefabPool) {
    if (tile->position() < 0) continue;
    const int row = std::max(tile->position() - pages_.PositionAtTop(), 0);
    Present(tile->node(), 0.35f, pause * static_cast<float>(row));
  }
}

// ---- The way into a level

void OEventsListsManager::OpenLastPlayedLevel() {
  Choose(LevelList(gameMode).NextPosition(), LevelChoice::By::PlayButton);
}

void OEventsListsManager::Choose(int position, LevelChoice::By by) {
  if (LevelLoader::IsLevelLoading || GameManager::IsStartingLevel()) return;
  const LevelChoice::Answer answer = LevelChoice(gameMode, position, by).Make();
  if (answer == LevelChoice::Answer::Locked) {
    Events::DisplayCommonPopup(oops, GameAction::shown);
    m_oopsPanel->Show();
  }
  if (answer != LevelChoice::Answer::Selected) return;

  LevelLoader::IsLevelLoading = true;
  ShowLoading(true);
  GameManager::Instance().StartLevel([self = Ref(*this), mode = gameMode](bool ready) {
    if (ready) return LevelList(mode).MarkHintAsDone();
    if (self) self->ShowLoading(false);
  });
}

// The cover takes all touches at once, but is only seen when there is something to wait for.
void OEventsListsManager::ShowLoading(bool shown) {
  constexpr float delay = 0.25f, seconds = 0.2f;
  CanvasGroup& cover = *loadingPatchGameObject;
  Tweens::StopOf(cover);
  cover.alpha = 0;
  cover.node().SetActive(shown);
  if (shown) Fade(cover, 1, seconds).After(delay);
}

void OEventsListsManager::HideOopsPanel() {
  Events::DisplayCommonPopup(oops, GameAction::close);
  m_oopsPanel->Hide();
  AddButtonToContest();
  pages_.GlideTo(OpeningPosition());
}

void OEventsListsManager::FTUEScrollView() {
  if (FTUE_ScrollView->activeSelf()) return;
  scroll->content->SetAnchoredPosition({});
  LoadEventDetails();
  FTUE_ScrollView->SetActive(true);
  LevelTile& tile = MakeTile(*FTUE_ScrollView);
  tile.node().SetPosition(PrefabPool.front()->node().position());
  tile.initObject(gameMode, 0);
  tile.OnTap.Add(*this,
                 [this](int) { FTUE_ScrollView->DestroyChildren(), FTUE_ScrollView->SetActive(false); });
}

// ---- Everywhere else

void OEventsListsManager::OpenProfile() { SideDoors::OpenProfile("levelselect"); }

void OEventsListsManager::OpenStore() {
  Game::storeAccessed = "Level Select";
  LevelLoader::LoadLevelAdditive(Strings::SCENE_STORE, "");
}

bool OEventsListsManager::MayLeave() const {
  return backButton->activeSelf() && !GameManager::IsStartingLevel();
}

void OEventsListsManager::Back() {
  if (!MayLeave()) return;
  GameManager::fromSECongratsPopup = false;
  GoHome();
  Events::TriggerLevelSelectBack("levelselect", true);
}

void OEventsListsManager::HandleBackButton() {
  if (!MayLeave()) return;
  Events::TapLevelselectBackButton(GameAction::tap, gameMode, "levelselect", true);
  GoHome();
}

void OEventsListsManager::GoHome() { LeaveFor(Strings::SCENE_MAIN_MENU, Strings::SCENE_INTRO); }

// No wish for a mode may be left, or the home screen would lead straight back here.
void OEventsListsManager::LeaveFor(std::string_view scene, std::string_view previous) {
  GameManager::ResetAllDoOpenValue();
  Game::ResetAllClickedOnValue(false);
  GameManager::MainMenuScreenNum = 1;
  LevelLoader::LoadLevel(scene, previous);
}
