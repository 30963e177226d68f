#include "core/services/RemoteConfigManager.h"

#include "base/Text.h"
#include "core/GameManager.h"
#include "core/data/Strings.h"
#include "core/helpers/OnlyOne.h"
#include "core/services/RemoteReading.h"
#include "core/start/ZelqCoreServicesMain.h"
#include "engine/ComponentKind.h"
#include "engine/Messenger.h"
#include "engine/Scenes.h"
#include "platform/Analytics.h"
#include "platform/CrashReports.h"
#include "platform/InstallationId.h"
#include "platform/RemoteConfiguration.h"
#include "state/facades/ZelqGameConstants.h"

namespace {

const ComponentType<RemoteConfigManager, BaseManager> type;

constexpr float cacheTime = 30;  // in seconds: younger values are not fetched anew
constexpr float pollTime = 0.5f;

}  // namespace

Ref<RemoteConfigManager> RemoteConfigManager::instance;
bool RemoteConfigManager::IsFirebaseInitialized = false;
bool RemoteConfigManager::HasFetchCompleted = false;
SharedEvent<> RemoteConfigManager::OnFirebaseInitedAction, RemoteConfigManager::OnRemoteConfigLoadedAction;
SharedEvent<const std::string&> RemoteConfigManager::OnUserIdFetchedAction;

int RemoteConfigManager::FetchInt(std::string_view paramName, int defaultValue) {
  RemoteReading::keysAskedFor.emplace(paramName);
  if (!ZelqCoreServicesMain::IsFirebaseInitied) return defaultValue;
  const auto number = ParseWhole(RemoteConfiguration::Text(paramName));
  return number ? static_cast<int>(*number) : defaultValue;
}

std::string RemoteConfigManager::FetchString(std::string_view paramName, std::string_view defaultValue) {
  RemoteReading::keysAskedFor.emplace(paramName);
  if (!ZelqCoreServicesMain::IsFirebaseInitied) return std::string(defaultValue);
  std::string text = RemoteConfiguration::Text(paramName);
  return text.empty() ? std::string(defaultValue) : text;
}

void RemoteConfigManager::OnCreate() { StayAsTheOnlyOne(*this, instance); }

void RemoteConfigManager::OnStart() {
  if (IsFirebaseInitialized)
    Initialize();
  else
    OnFirebaseInitedAction.Add(*this, &RemoteConfigManager::Initialize);
  // Timed calls of its own: slow services must not be forgotten when the next scene is loaded.
  Every(pollTime, pollTime, &RemoteConfigManager::CheckIfFirebaseComplete);

  const Request<Nothing> preparation = Analytics::Prepare();
  Messenger::Broadcast("DownloadResponse", "RemoteConfig Initialized");
  preparation.Then(*this, [](const Request<Nothing>& prepared) {
    if (!prepared.done()) return Messenger::Broadcast("DownloadResponse", "RemoteConfig Not Initialized");
    CrashReports::CountUncaughtErrorsAsFatal(true);
    IsFirebaseInitialized = true;
  });
}

void RemoteConfigManager::OnDisable() { OnFirebaseInitedAction.Clear(); }

void RemoteConfigManager::CheckIfFirebaseComplete() {
  if (!IsFirebaseInitialized) return;
  CancelCalls(&RemoteConfigManager::CheckIfFirebaseComplete);
  OnFirebaseInitedAction.Raise();
}

void RemoteConfigManager::Initialize() {
  InstallationId::Token();
  InstallationId::Id().Then(*this, [this](const Request<std::string>& id) {
    if (!id.done()) return SetUserId("N");
    Log("Installations ID " + id.answer());
    if (id.answer() != "FakeId") SetUserId(id.answer());
  });
  Every(2 * pollTime, pollTime, &RemoteConfigManager::TryFireCompletionAction);
  fetchAgain();
}

void RemoteConfigManager::fetchAgain() {
  ZelqCoreServicesMain::IsFirebaseInitied = IsFirebaseInitialized;
  if (IsFirebaseInitialized) Fetch();
}

void RemoteConfigManager::Fetch() {
  RemoteConfiguration::Fetch(cacheTime).Then(
      *this, [this](const Request<Nothing>& fetch) { OnFetchComplete(fetch); });
}

void RemoteConfigManager::OnFetchComplete(const Request<Nothing>& fetch) {
  if (fetch.done()) HasFetchCompleted = true;
  if (RemoteConfiguration::LastFetchSucceeded())
    RemoteConfiguration::Activate().ThenForever([](const auto&) { RemoteReading::isSettled = true; });
  else
    RemoteReading::isSettled = true;
}

void RemoteConfigManager::TryFireCompletionAction() {
  // The values go into the saved records and over the built-in tables, so those must have been read.
  const bool isReading = Scenes::IsLoaded(Strings::SCENE_PRELOADER) && Zelq::GameManager::IsLoading();
  if (!HasFetchCompleted || isReading) return;
  CancelCalls(&RemoteConfigManager::TryFireCompletionAction);
  OnRemoteConfigLoadedAction.Raise();
  OnRemoteConfigLoadedAction.Clear();
}

void RemoteConfigManager::SetUserId(const std::string& userID) {
  ZelqGameConstants::FirebaseUserID = userID;
  OnUserIdFetchedAction.Raise(userID);
  if (!IsFirebaseInitialized) return;
  Analytics::SetUserId(userID);
  CrashReports::SetUserId(userID);
}
