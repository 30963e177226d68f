#include "core/screens/PreloaderScript.h"

#include <algorithm>
#include <utility>

#include "analytics/GAHelper.h"
#include "analytics/ZelqFireBaseEvents.h"
#include "base/Date.h"
#include "content/PromotionPictures.h"
#include "content/Twirlocaching.h"
#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "core/helpers/OnlyOne.h"
#include "core/services/DateMaster.h"
#include "core/start/UpdateScenario.h"
#include "core/start/ZelqCoreServicesMain.h"
#include "devtools/console/DevConsoleHandler.h"
#include "engine/ComponentKind.h"
#include "engine/Messenger.h"
#include "engine/app/FramePace.h"
#include "events/packs/PackPictures.h"
#include "platform/Device.h"
#include "platform/Preferences.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "ui/sound/SoundManager.h"

namespace {

const ComponentType<PreloaderScript> type;
const ComponentType<BroadCastMessage> relayType;

constexpr std::string_view progressMessage = "DownloadResponse";
constexpr float full = 100;

bool IsShown() { return LevelLoader::ActiveSceneName() == Strings::SCENE_PRELOADER; }

void CountSession() {
  ++ZelqGameConstants::SessionCount;
  if (ZelqGameConstants::SessionCount >= 2) ++ZelqGameConstants::SingleOfferSessionCount;
}

void ReportSession() {
  const int session = ZelqGameConstants::SessionCount;
  if (Preferences::Int("GRACEPLAY_SHOWN") == 1 && Device::IsOnline())
    GAHelper::LogFireBaseEvent("graceplay_popup", "internet_on", "1", true);
  ZelqFireBaseEvents::Send("app_open", {{"version", Device::AppVersion()}, {"session_count", session}});
  GAHelper::LogFireBaseEvent("session_count", "session", session, true);
  GAHelper::UserProperty("session_count", session);
  if (*ZelqGameConstants::IAP_VIEW_COUNT >= 1) GAHelper::UserProperty("IAP_viewed", 1);
  GAHelper::UserProperty("intent_iap", Preferences::Int("IAP_clicked") == 1 ? 1 : 0);
}

// How many days in a row the player has come.
void CountDay() {
  const double days = DateMaster::instance ? DateMaster::instance->ConsecutiveDays() : 0;
  if (days == 1) {
    ++ZelqGameConstants::ConsecutiveDay;
    GAHelper::UserProperty("consec_days_played", ZelqGameConstants::ConsecutiveDay);
  }
  if (days > 1) {
    GAHelper::UserProperty("days_since_lastplay", static_cast<int>(days));
    ZelqGameConstants::ConsecutiveDay = 0;
  }
  const bool isNewDay = days >= 1 || !Preferences::Has("lastSavedDateString");
  if (isNewDay) Preferences::SetText("lastSavedDateString", Date::Now().Midnight().Packed());
}

}  // namespace

Ref<PreloaderScript> PreloaderScript::instance;
Ref<BroadCastMessage> BroadCastMessage::instance;

void PreloaderScript::OnCreate() {
  constexpr int memoryForFullRate = 1280;
  instance = *this;
  ZelqGameConstants::InitConfig();
  FramePace::SetRate(Device::MemoryMegabytes() > memoryForFullRate ? 60 : 45);
  ZelqCoreServicesMain::Initialize();
}

void PreloaderScript::UpdateProgress(float percent) {
  constexpr float stillLoading = 90;
  if (!instance) return;
  Slider& bar = *instance->progressBar;
  float progress = bar.value + percent;
  if (progress >= full && Zelq::GameManager::IsLoading()) {
    instance->Start(instance->LoadProgress());
    progress = stillLoading;
  }
  bar.SetValue(std::min(progress, full));
  if (Zelq::GameManager::IsLoading() || std::exchange(instance->isLeaving_, true)) return;
  constexpr float lastLook = 1;
  instance->After(lastLook, &PreloaderScript::LoadIntro);
}

Routine PreloaderScript::LoadProgress() {
  co_await Until([] { return !Zelq::GameManager::IsLoading(); });
  UpdateProgress(10);
}

void PreloaderScript::LoadIntro() {
  if (IsShown()) LevelLoader::LoadLevel(Strings::SCENE_INTRO, Strings::SCENE_PRELOADER);
}

Routine PreloaderScript::Launch() {
  co_await Until([] { return !Zelq::GameManager::IsLoading(); });
  PromotionCacheManager::Instance().Init();
  Twirlocaching::Instance().CheckForTwirlo();
  SpecialEventIAPCacheManager::Instance().Init();
  Zelq::SpecialChallenge::IAPCacheManager::Instance().Init();
  CountSession();
  ReportSession();
  CountDay();
  GAHelper::UserProperty("unlock_style_event", ZelqGameConstants::MultiPlayerUnlocked ? 1 : 0);
  UpdateScenario::HandleUpdateScenario();
  ZelqPlayerState::Save(false);
  ZelqPlugin::DevConsole::DevConsoleHandler::CreateIfWanted();
  SoundManager::PlayMusicInSequence();
  if (!ZelqPlayerState::IsSoundOn) SoundManager::ToggleSound(false, true);
  // A service that never reports must not keep the player out.
  constexpr float patience = 3;
  co_await Seconds(patience);
  UpdateProgress(full);
}

void BroadCastMessage::OnCreate() { StayAsTheOnlyOne(*this, instance); }

void BroadCastMessage::OnEnable() {
  constexpr float step = 50;
  Messenger::MarkPermanent(progressMessage);
  Messenger::Add(progressMessage, *this, [](const std::string&) {
    if (IsShown()) PreloaderScript::UpdateProgress(step);
  });
}
void BroadCastMessage::OnDisable() { Messenger::Remove(progressMessage, *this); }
