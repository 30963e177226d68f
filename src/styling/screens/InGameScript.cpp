#include "styling/screens/InGameScript.h"

#include <algorithm>

#include "ads/ZelqAdHelper.h"
#include "ads/screens/InGameCheckAdBreak.h"
#include "analytics/catalogue/LevelEvents.h"
#include "analytics/catalogue/StylingEvents.h"
#include "content/AssetBundleAPI.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "core/screens/StoragePermission.h"
#include "engine/ComponentKind.h"
#include "engine/Scenes.h"
#include "events/SetMode.h"
#include "home/screens/PauseScreen.h"
#include "levels/Mode.h"
#include "levels/screens/LevelInfoPanel.h"
#include "platform/Device.h"
#include "results/BotPreLoaderAssets.h"
#include "results/RewardTables.h"
#include "results/Scoring.h"
#include "rewards/screens/SurpriseRewardPopup.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "styling/MandatoryItems.h"
#include "styling/RecycleManager.h"
#include "styling/screens/Backdrop.h"
#include "styling/screens/BeforeAndAfter.h"
#include "styling/screens/CanvasCamera.h"
#include "styling/screens/CategoryTabs.h"
#include "styling/screens/CompanionFlowHandler.h"
#include "styling/screens/LockPanels.h"
#include "styling/screens/LookPreview.h"
#include "styling/screens/RecycleButtonHandler.h"
#include "styling/screens/TogglePreviewLockedPopup.h"
#include "styling/screens/TryOn.h"
#include "styling/screens/TutorialManager.h"
#include "ui/BackKey.h"
#include "ui/Devices.h"
#include "ui/popups/ToastMessage.h"
#include "voting/VotingEventHandler.h"
#include "wardrobe/HotPerfectColorManager.h"
#include "wardrobe/model/CharacterModel.h"

namespace {

const ComponentType<InGameScript> type;

using Game = ZelqGameConstants;
using Player = ZelqPlayerState;
using Zelq::GameManager;
using Zelq::SupriseReward::SurpriseRewardPopup;

CatalogueRow Level() { return Mode::Played().Row(Player::SelectedEventID); }

void ForgetTheLastLevel() {
  Player::ClearIrrelevantItemCache();
  Zelq::RecycledOutfit::RecycleManager::Instance().ResetRecycledItems();
  for (ZelqPlugin::Scoring* scoring :
       {&GameManager::scoringSSS, &GameManager::scoringSP, &GameManager::scoringMP, &GameManager::scoringSE})
    scoring->InitScoring();
  Zelq::EndScreenSurpriseRewardManager::InitilizeRemote();
  Zelq::MPWinnerBountyRewardManager::InitilizeRemote();
  Game::AppRatorShown = Game::InstaPopupShown = Game::showTimeUpLoseScreen = Game::isGamePaused = false;
  GameDatas::instance.timeSpent = GameDatas::instance.HairColorNo = 0;
  ToastMessage::gotOriginalValue = false;
  ZelqFireBaseEvents::SE_RewardSource = GameScreen::none;

  MatchState& match = GameManager::Instance();
  match.InitUpdateParticleEffectDict();
  match.InitHairColorVideoCount();
  match.currentRewardedVideoCount = 0;
}

}  // namespace

Ref<InGameScript> InGameScript::instance;

EventInfo& InGameScript::myEvent() { return *GameManager::Instance().currentPlayerEvent; }
const std::vector<MyGame::Category>& InGameScript::ItemCategory() {
  return GameManager::Instance().ItemCategory;
}
bool InGameScript::IsMakeupLevel() { return Player::GetLevelType() == MyGame::LevelType::Makeup; }
CharacterModel& InGameScript::ingameModel() const { return *m_playerCharacter; }

// ---- Setting the level up

void InGameScript::OnCreate() {
  instance = *this;
  mandatoryState = 0;
  StyleScoreEventTriggered = false;
  Game::HairColorFeatureAlertShown = 1;
  if (!Device::IsOnline()) Game::ShowWatchVideoSD = 1;
  ForgetTheLastLevel();
  setEventDetails();

  OnUpdateMandatoryItem.Add(*this, &InGameScript::UpdateMandatoryItem);
  BackKey::Take(BackRank::InGame, *this, &InGameScript::OnBackButtonHandler);
  canvasShiftButton->SetActive(Game::CanvasShiftButton);
  SetCanvasPanelPos();
  LeaveRoomForTheBanner();
  ZelqAdHelper::ToggleBanner(true);
}

// Before any part of the screen starts.
void InGameScript::setEventDetails() {
  const auto [catalogue, owner, id] = Level();
  EventType = catalogue.EventType(id);
  Game::CurrentModelName = catalogue.ModelId(id);
  Game::CurrentCompanionName = catalogue.GetCompanionName(id);
  IsCompanionMode = Game::CurrentCompanionName != "None";
  Game::IsCompanionMode = false;

  MatchState& match = GameManager::Instance();
  match.ItemCategory = catalogue.Category(id);
  match.currentPlayerEvent = Player::GetEventInfo(Mode::Played().family, Player::SelectedEventID, false);
  myEvent().ResetItemId();
}

void InGameScript::OnStart() {
  Game::levelStartTime = Date::Now();
  ZelqAdHelper::isIngameTimeStarted = true;
  Zelq::HotPerfectColorManager::Instance->InitilizeRemote();

  m_playerCharacter = CreateModel();
  m_playerCharacter->showBackground = [this](SpritePointer picture) {
    canvasCamera->backdrop->Show(std::move(picture));
  };
  canvasCamera->Watch(m_playerCharacter->node());
  beforeAndAfter->LoadDuplicateModel(CreateModel());
  SetDefaultBg();
  if (IsCompanionMode) companionFlow->SetDefaultCompanion();
  recycleButtonHandler->InitRecycleOutfitAssets();

  levelInfoPanel->InitCustomerRequest();
  if (Mode::Played().id == GameMode::Voting)
    levelInfoPanel->InitRewardsPanel(Zelq::Voting::VotingEventHandler::GetDefaultValues().rewards);
  tabs->Open();
  if (Game::isMultiPlayerGameplay()) levelInfoPanel->InitTipBatchColor();
  levelInfoPanel->OnHidden.Add(*this, [](bool atLevelStart) {
    if (atLevelStart) SurpriseRewardPopup::ShowSurprisePopup();
  });
  levelInfoPanel->ShowTipPanel(false, true);
  // The back key takes the toast along, also from under the pause.
  pauseScreen->m_panel->back.Add(*this, [this] { lockPanels->HideToast(); });

  if (std::ranges::count(ItemCategory(), MyGame::Category::BG) > 0)
    AssetBundleAPIBehaviour::instance->LoadBundleForCanvas(ItemCanvas::BG);
}

void InGameScript::OnDestroy() { ZelqFireBaseEvents::votingSourceIsFromResultPlay = false; }

CharacterModel& InGameScript::CreateModel() {
  CharacterModel& model =
      CharacterModel::SetCharacterDressCoords(Game::CurrentModelName, true, *m_gamelayArea);
  model.SetPosition();
  model.ShowThemedProps(SetMode::ThemeOfProps());
  model.LoadModelPose("skintone_" + std::to_string(Game::CurrentSkintone));
  model.LoadInnerwear(Game::CurrentInnerWear);
  return model;
}

void InGameScript::SetDefaultBg() {
  const auto show = [screen = Ref<InGameScript>(*this)](const SpritePointer& picture) {
    if (!screen || !picture) return;
    screen->beforeAndAfter->LoadDuplicateBG(picture);
    // The player may have chosen another while this one was on its way.
    if (myEvent().getDressIndex(MyGame::Category::BG) < 1) screen->canvasCamera->backdrop->Show(picture);
  };
  GameManager::Instance().GetBGSprite(GameDatas::instance.GameMode, Player::SelectedEventID, show);
}

// For the whole level, so that no control moves when the banner comes.
void InGameScript::LeaveRoomForTheBanner() {
  constexpr float bannerHeight = 150;
  const bool mayCome =
      !ZelqAdHelper::AreAdsRemoved() && Devices::GetDeviceType() != Devices::DeviceType::IPAD;
  for (const Ref<Node>& area : {HUD, purseArea}) area->SetOffsets({}, {0, mayCome ? -bannerHeight : 0});
}

// ---- The brief

void InGameScript::OnClickShowTip() { levelInfoPanel->ShowTipPanel(true, false); }

void InGameScript::StartOnlineTimer(bool offersSurprise) {
  levelInfoPanel->InitLevelInfo();
  levelInfoPanel->StartOnlineTimer();
  BotPreLoaderAssets::InitBotPreLoaderAssets();
  if (offersSurprise) SurpriseRewardPopup::ShowSurprisePopup();
}

// ---- What is mandatory

void InGameScript::UpdateMandatoryItem(bool /*canRefresh*/, int /*state*/) {
  allMandatoryItemApplied_ = MandatoryItems::Missing().empty();
  InitPreviewButton();
}

void InGameScript::InitPreviewButton() {
  const bool ready = !lockedItemApplied && (Game::PreviewGreyButtonActive != 1 || AllMandatoryItemApplied());
  PreviewButton->SetActive(ready);
  PreviewButtonGrey->SetActive(!ready && !lockPanels->IsOpen());
  if (!PreviewButtonGrey->activeSelf()) togglePreviewLockPopup->forcedDisable();
}

void InGameScript::showTogglePreviewLockPopup() {
  if (Game::PreviewGreyButtonActive == 1) {
    mandatoryState = 1;
    OnUpdateMandatoryItem.Raise(true, 1);
  }
  if (lockedItemApplied) return lockPanels->showTogglePreviewLockPopup();
  if (AllMandatoryItemApplied()) return;
  if (recycleButtonHandler->recycleToast->active()) recycleButtonHandler->OnClickCloseToastMessage();
  togglePreviewLockPopup->TurnOnPopup(*PreviewButtonGrey);
}

void InGameScript::LetsStyle() {
  const MandatoryItems::CategoryList missing = MandatoryItems::Missing();
  if (missing.empty()) return;
  tabs->OpenSelectedCanvas(missing.front());
  TriggerFirebaseEventToastPopup(true);
}

void InGameScript::TriggerFirebaseEventToastPopup(bool letStyle) {
  ZelqFireBaseEvents::DisplayToastPopup(MandatoryItems::Names(MandatoryItems::Missing()), letStyle);
}

void InGameScript::ToggleParticleEffect() {
  const auto sparkles = [](const auto& worn) { return worn.second > 0; };
  const bool on = !Shows(StylingPanel::UpcycledOutfit) &&
                  std::ranges::any_of(GameManager::Instance().GetAllParticleEffect(), sparkles);
  m_particleSystemEffect->SetActive(on && !canvasCamera->isZoomedCamera());
  m_particleSystemEffectMakeup->SetActive(on && canvasCamera->isZoomedCamera());
}

// ---- On which side the categories are

void InGameScript::SetCanvasPanelPos() {
  recycleButtonHandler->TogglePanelShift(Player::ToggleCanvasPanelShift);
  const bool isOnTheRight = sidePanel->anchorMin().x > 0.5f;
  if (isOnTheRight == Player::ToggleCanvasPanelShift) return;
  GameManager::ShiftPanel(*sidePanel);
  GameManager::ShiftPanel(*toolPanel);
  // It points at a button that has just moved.
  if (ToastMessage& hint = *lockPanels->m_UndoToastMessage; hint.node().activeSelf()) hint.Hide();
  if (InGameCheckAdBreak::instance) InGameCheckAdBreak::instance->ChangeSides();
  canvasShiftButton->Find("icon")->SetScale({isOnTheRight ? 1.0f : -1.0f, 1, 1});
}

void InGameScript::ShowCanvasShiftPopup() {
  if (!Player::FtueCanvasPanelShift)
    return LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_CANVAS_SHIFT);
  ZelqFireBaseEvents::TriggerTapArrowGameplay(GameScreen::ingame, GameAction::tap);
  Player::ToggleCanvasPanelShift = !Player::ToggleCanvasPanelShift;
  SetCanvasPanelPos();
}

// ---- Leaving

void InGameScript::UnloadBundles() {
  AssetBundleAPIBehaviour& loader = *AssetBundleAPIBehaviour::instance;
  loader.Start(loader.DelayedUnloadBundles());
}

// Closes what lies uppermost.
void InGameScript::OnBackButtonHandler() {
  if (preview->IsSubmitting()) return;
  lockPanels->HideToast();
  if (beforeAndAfter->IsAlertShown()) return beforeAndAfter->HideBeforeAfterPanel();
  if (levelInfoPanel->IsActive()) return levelInfoPanel->HandleDeviceBackButton();
  if (lockPanels->IsOpen()) return lockPanels->OnBackButtonHandler();
  if (preview->IsShown()) return preview->OnBackButtonHandler();
  if (CompanionFlowHandler::isCompanionLoaded()) return companionFlow->OnClickCompanionBack();
  if (Shows(StylingPanel::UpcycledOutfit)) return recycleButtonHandler->CloseView("device_back");
  PauseGame("back_button");
}

bool InGameScript::CanPause() const {
  constexpr std::string_view covers[] = {Strings::SCENE_OPPONENT_SEARCH_MPC, Strings::SCENE_OPPONENT_SEARCH,
                                         Strings::SCENE_MINI_GAME_LEVELSELECT};
  return std::ranges::none_of(covers, Scenes::IsLoaded) && !preview->IsShown() && !levelInfoPanel->IsActive();
}

void InGameScript::PauseGame(std::string_view source) {
  if (!CanPause()) return;
  pauseScreen->SetActivatePauseScreen(true);
  pauseScreen->Report("shown", source);
}
