#include "core/GameManager.h"

#include <utility>

#include "ads/ZelqAdHelper.h"
#include "analytics/GAHelper.h"
#include "analytics/catalogue/StartEvents.h"
#include "base/Text.h"
#include "content/AssetBundleAPI.h"
#include "content/AssetBundleLevelInfo.h"
#include "content/EventHeaders.h"
#include "core/GameDatas.h"
#include "core/LevelLoader.h"
#include "core/data/ByMode.h"
#include "core/data/GameVariables.h"
#include "core/data/Strings.h"
#include "core/helpers/ZelqTrace.h"
#include "core/services/RemoteConfigManager.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/Scenes.h"
#include "engine/World.h"
#include "home/FeedbackConfig.h"
#include "home/InternalAppRaterConfig.h"
#include "levels/ChapterUnlockHandler.h"
#include "levels/CustomerRequestConfig.h"
#include "levels/Mode.h"
#include "levels/NewThemeLevelsSO.h"
#include "levels/SuperStarStudioUnlockHandler.h"
#include "minigames/MiniGameTimersUpdater.h"
#include "platform/Device.h"
#include "platform/Preferences.h"
#include "results/Scoring.h"
#include "rewards/SurpriseRewardConfig.h"
#include "state/RestoreLostProgressHandler.h"
#include "state/SaveGameManager.h"
#include "state/facades/PlayCounters.h"
#include "state/records/ScriptableObjectHolder.h"
#include "store/DiscountBonusReward.h"
#include "store/InAppPurchase.h"
#include "store/InGameScreenPromotionSeqHandler.h"
#include "ui/ExtensionsUtility.h"
#include "ui/popups/PopUp.h"
#include "ui/popups/ProgressFoundData.h"
#include "voting/VotingEventHandler.h"
#include "voting/VotingUnlockHandler.h"
#include "wardrobe/ItemPriceConfig.h"
#include "wardrobe/ModelDefaults.h"

namespace Zelq {

using ZelqPlugin::SaveGameManager;
using ZelqPlugin::Social;

namespace {

const ComponentType<GameManager> type;

Ref<GameManager> instance;
bool isLoading = true;

// Whose copy has been read: another player's copy must not be overwritten unread.
constexpr std::string_view cloudOwner = "cloudSaveOwner";
// Nobody waits longer for the copy; one that comes later is still taken.
constexpr float cloudPatience = 10;

template <class Config>
void Load(Config& config, std::string_view path) {
  if (const auto built = Resources::Data<Config>(path)) config = *built;
}

}  // namespace

ItemPriceConfig GameManager::m_itemPriceConfig;
ZelqPlugin::ItemReduction GameManager::itemReduction;
ZelqPlugin::Scoring GameManager::scoringSE, GameManager::scoringSSS, GameManager::scoringSP,
    GameManager::scoringMP;
CustomerRequestConfig GameManager::customerRequestConfig;
NewThemeLevelsSO GameManager::m_newThemeLevelsSO;
FeedbackConfig GameManager::feedbackConfig;
InternalAppRaterConfig GameManager::internalAppRaterConfig;
Multiplayer::ChapterUnlockHandler GameManager::m_chapterUnlockHandler_MP;
Voting::VotingUnlockHandler GameManager::m_votingUnlockHandler;
RestoreLostProgressHandler GameManager::restoreLostProgressHandler;
Event<> GameManager::CMPCallbackEvent;
Event<Social::State> GameManager::OnSocialInitProgressEvent;
Event<bool> GameManager::OnCloudDataLoadedEvent;

GameManager& GameManager::Instance() {
  if (!instance) World::Root().AddChild("GameManager").Add<GameManager>();
  return *instance;
}

void GameManager::LoadConfigurations() {
  using namespace ZelqPlugin;
  Load(scoringSE, Scoring::AssetPath_SE);
  Load(scoringSSS, Scoring::AssetPath_SSS);
  Load(scoringSP, Scoring::AssetPath_SP);
  Load(scoringMP, Scoring::AssetPath_MP);
  Load(itemReduction, ItemReduction::AssetPath);
  Load(customerRequestConfig, "CustomerRequestConfigSO");
  Load(m_newThemeLevelsSO, "NewThemeLevelsSO");
  m_itemPriceConfig.InitConfig();
  feedbackConfig.InitConfig();
  RemoteConfigManager::WhenLoaded([] { feedbackConfig.OnRemoteConfigLoaded(); });
  internalAppRaterConfig.InitConfig();
  SupriseReward::SurpriseRewardConfig::Init();
  DiscountBonusReward::Handler::Init();
  InGameScreenPromotionSeqHandler::Init();
  if (AssetBundleLevelInfo::offlineAssetBundleLevelInfoDataList.empty()) AssetBundleLevelInfo();
  EventHeaders::EventHeadersHandler::Init();
  m_chapterUnlockHandler_MP.Init();
  SuperStarStudioUnlockHandler::Instance.Init();
  m_votingUnlockHandler.Init();
}

ZelqPlugin::Scoring& GameManager::GetScoring(GameMode gameMode) {
  constexpr ByMode<ZelqPlugin::Scoring*> scoring{&scoringSP, &scoringMP,  &scoringSSS,
                                                 &scoringSE, &scoringSSS, nullptr};
  const Mode& mode = Mode::Of(gameMode);
  // A challenge's level is scored as the mode is that it is played as.
  return scoring[gameMode] ? *scoring[gameMode] : *scoring[mode.PlayedAs(mode.SelectedLevel())];
}

bool GameManager::IsLoading() { return isLoading; }

void GameManager::OnCreate() {
  if (instance) return Destroy();
  instance = *this;
  Scenes::Keep(node());
  CMP::GoogleCMPHandler::USE_DEBUG_MODE = false;
  Trace::Logger::DisableLog();
  node().Add<ZelqPlugin::IAP::InAppPurchase>();
  Social::Instance().ReportNextAttempt();
  GAHelper::LogFireBaseEvent("internet", "status", Device::IsOnline() ? "1" : "0", true);
  Start(StartGame());
}

Routine GameManager::StartGame() {
  co_await NextFrame();  // the first picture comes before the reading
  for (const Request<Nothing>& file : GameDatas::ReadAhead()) co_await file;
  GameDatas::instance.Init();
  ZelqAdHelper::Create();
  MiniGameTimersUpdater::Create();
  Voting::VotingEventHandler::Instance().CheckForServerResult();
  PlayCounters::VotingProgressInfo().CheckMaxLevelChanged(Voting::VotingEventHandler::MaxLevel());
  isLoading = false;
  co_await NextFrame();
  SignIn();
  co_await Seconds(1);
  GAHelper::LogFireBaseEvent("mark_test_user", "is_tester", "no", true);
}

// ---- Consent

static constexpr float settling = 0.5f;

void GameManager::ManageCMPRequest() {
  if (CMP::GoogleCMPHandler::CONSENT_REQUESTED()) return;
  CMP::GoogleCMPHandler::Instance().SendRequest([this](CMP::ConsentResult result) { OnCMPResult(result); });
}

void GameManager::OnCMPResult(CMP::ConsentResult result) {
  if (result == CMP::ConsentResult::Unknown || result == CMP::ConsentResult::Required)
    return After(settling, &GameManager::ShowCMPLoading);
  CancelCalls(&GameManager::ShowCMPLoading);
  ZelqFireBaseEvents::TriggerGoogleCMPEvet(true);
  CMPCallBack();
}

void GameManager::ShowCMPLoading() {
  LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_CMP_LOADING);
}

void GameManager::CMPCallBack() {
  ZelqAdHelper::InitializeIronSource();
  After(settling, &GameManager::FinishCMP);
}

void GameManager::FinishCMP() {
  PopUp::Dismiss(Strings::POPUP_CMP_LOADING);
  CMPCallbackEvent.Raise();
}

// ---- Who plays

void GameManager::SignIn() {
  Social::Instance().Init([this](Social::State state) { OnSocialInitProgress(state); });
}

void GameManager::OnSocialInitProgress(Social::State state) {
  OnSocialInitProgressEvent.Raise(state);
  if (state == Social::State::INITIALIZED) {
    UseAccount();
    InitCloudSave();
  } else if (Device::IsOnline()) {
    // A screen that asked the player to sign in had the reports for itself until now.
    After(1, &GameManager::SignIn);
  }
}

// ---- The progress kept elsewhere

void GameManager::InitCloudSave() {
  if (!Social::Instance().IsLoggedIn()) return OnCloudDataLoadedEvent.Raise(false);
  if (std::exchange(isFetchingCloudData_, true)) return;
  After(cloudPatience, &GameManager::OnCloudDataFailed);

  const std::string& player = Social::Instance().PlayerId();
  const bool isAnother = Preferences::Has(cloudOwner) && Preferences::Text(cloudOwner) != player;
  if (isAnother || ScriptableObjectHolder::isRestoreOffered())
    ScriptableObjectHolder::SetHasLoadedCloudSave(false);

  SaveGameManager& copy = SaveGameManager::Instance();
  copy.OnLoadGameProgressEvent.RemoveAll(*this);
  copy.OnLoadGameFailedEvent.RemoveAll(*this);
  copy.OnLoadGameProgressEvent.Add(*this, &GameManager::OnCloudDataLoaded);
  copy.OnLoadGameFailedEvent.Add(*this, &GameManager::OnCloudDataFailed);
  copy.OnForeignCopyEvent.RemoveAll(*this);
  copy.OnForeignCopyEvent.Add(*this, &GameManager::InitCloudSave);
  copy.Load();
}

bool GameManager::HasCloudData() const {
  const Social& social = Social::Instance();
  return social.IsSettled() && social.PlayerId() == Preferences::Text(cloudOwner) && !cloudData_.empty();
}

void GameManager::OnCloudDataLoaded(const std::string& loadedData) {
  // One that can't be read may be whole on another day, or for a newer version of the app.
  if (!loadedData.empty() && !ProgressFoundData::OfCopy(loadedData)) return OnCloudDataFailed();
  CancelCalls(&GameManager::OnCloudDataFailed);
  isFetchingCloudData_ = false;
  SaveGameManager& copy = SaveGameManager::Instance();
  const bool isNew = !ScriptableObjectHolder::hasLoadedCloudSave() || copy.IsForeign();
  if (isNew) {
    copy.SetSeen();
    cloudData_ = loadedData;
    Preferences::SetText(cloudOwner, Social::Instance().PlayerId());
    // Until the player has chosen, the copy stays as it is; an empty one leaves nothing to choose.
    ScriptableObjectHolder::SetRestoreOffered(!loadedData.empty());
    ScriptableObjectHolder::SetHasLoadedCloudSave(true);
  }
  OnCloudDataLoadedEvent.Raise(isNew);
  CheckForCloudData();
}

void GameManager::OnCloudDataFailed() {
  CancelCalls(&GameManager::OnCloudDataFailed);
  isFetchingCloudData_ = false;
  OnCloudDataLoadedEvent.Raise(false);
  CheckForCloudData();
}

void GameManager::RestoreProgress(std::function<void(bool)> callback) {
  if (!Social::Instance().IsLoggedIn() || !Device::IsOnline()) return callback(false);
  waitingForCloudData_.push_back(std::move(callback));
  if (!isFetchingCloudData_) CheckForCloudData();
}

void GameManager::CheckForCloudData() {
  const auto waiting = std::exchange(waitingForCloudData_, {});
  if (waiting.empty()) return;
  const bool restored = HasCloudData() && ScriptableObjectHolder::instance.OnCloudDataLoaded(cloudData_);
  for (const auto& answer : waiting) answer(restored);
}

// ---- What the screens of a level hand to each other

void GameManager::ResetAllDoOpenValue() {
  doOpenStyleDiary = doOpenStyleEvent = doOpenSuperStarStudio = false;
  doOpenSpecialEvents = doOpenVoting = doOpenSpecialChallenge = false;
}

int GameManager::GetCurrentLevel() { return Mode::Played().Position() + 1; }

void GameManager::GetBGSprite(GameMode gameMode, int level, std::function<void(SpritePointer)> callback) {
  const auto backgrounds = Resources::Data<DefaultBGConfig>("DefaultBGConfig");
  const std::string_view theme = MyGame::GameVariables::GetDefaultBG(gameMode, level);
  const auto* background = backgrounds ? backgrounds->GetBGData(theme) : nullptr;
  if (!background || !AssetBundleAPIBehaviour::instance) {
    Trace::Logger::ForceLogError("Developer Attention! Cannot find DefaultBGConfig in Resources");
    return callback(nullptr);
  }
  AssetBundleAPIBehaviour::instance->LoadDefaultBG(background->bundleName)
      .Then(*this, [this, callback, file = background->fileName](const Request<AssetBundlePointer>& opening) {
        if (!opening.done()) return callback(nullptr);
        opening.answer()->LoadSprite(file).Then(*this, [callback](const Request<SpritePointer>& loading) {
          callback(loading.done() ? loading.answer() : nullptr);
        });
      });
}

bool GameManager::CanShowClearButton(MyGame::Category category) {
  return GameDatas::instance.DynamicClearButtonData[ToLower(NameOf(category))].Whole() == 1;
}

void GameManager::ShiftPanel(Node& panel) {
  using enum ExtensionsUtility::AnchorPoint;
  constexpr std::pair<ExtensionsUtility::AnchorPoint, ExtensionsUtility::AnchorPoint> sides[] = {
      {TopLeft, TopRight}, {MiddleLeft, MiddleRight}, {BottomLeft, BottomRight}, {StretchLeft, StretchRight}};
  const auto now = ExtensionsUtility::GetAnchorPoint(panel);
  for (const auto& [left, right] : sides) {
    if (now != left && now != right) continue;
    const auto other = now == left ? right : left;
    panel.SetAnchors(ExtensionsUtility::GetAnchorVector(other, true),
                     ExtensionsUtility::GetAnchorVector(other, false));
    ExtensionsUtility::AnchoredPositionX(panel, -panel.anchoredPosition().x);
    return;
  }
}

}  // namespace Zelq
