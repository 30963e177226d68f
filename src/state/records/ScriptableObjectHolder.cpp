#include "state/records/ScriptableObjectHolder.h"

#include <stdexcept>

#include "ads/ZelqAdHelper.h"
#include "analytics/catalogue/PopupEvents.h"
#include "base/Jobs.h"
#include "base/Log.h"
#include "content/ResourceLoader.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/helpers/ZelqTrace.h"
#include "core/services/Social.h"
#include "core/start/UpdateScenario.h"
#include "events/SetHandler.h"
#include "platform/Device.h"
#include "platform/Files.h"
#include "platform/Http.h"
#include "platform/Preferences.h"
#include "state/SaveGameManager.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "state/records/SavedFile.h"
#include "ui/sound/SoundManager.h"

ScriptableObjectHolder ScriptableObjectHolder::instance;

namespace {

constexpr std::string_view playerStateFile = "PlayerState.bin", gameDataFile = "GameData.bin";

// For whoever looks for lost progress.
void LogProgress(std::string_view what, std::string_view json) {
  constexpr size_t charactersPerLine = 600;
  DebugWrapper::LogInLines(json, "[CLOUD_SAVEMANAGER] :: " + std::string(what), charactersPerLine);
}

void ReadFile(std::string_view file, auto& record) {
  if (!Files::Data().Has(file))
    throw std::runtime_error("[SO_SAVEMANAGER] : No file found at " + Files::Data().PathOf(file));
  if (!SavedFile::Read(file, record))
    throw std::runtime_error("[SO_SAVEMANAGER] : No record in " + Files::Data().PathOf(file));
}

// Of all files on a full device these are the ones that the makers hear of.
void Save(std::string_view file, const auto& record) {
  if (!GameDatas::DiskSpaceAvailable()) ZelqFireBaseEvents::TriggerDiskSpaceFullEvent("shown", "background");
  SavedFile::Write(file, record);
}

void Begin(std::string_view file, const auto& record) {
  if (Files::Data().Has(file)) Files::Data().SetAside(file);
  Save(file, record);
}

}  // namespace

void ScriptableObjectHolder::Init() {
  if (!SavedFile::Read(playerStateFile, PlayerStateScriptObj)) {
    const bool lost = Files::Data().Has(playerStateFile) || Preferences::Int("NEWUSER") == 1;
    // The player is offered the copy in the cloud again. That must be on the disk before the new file is, or
    // its starting values could replace the copy.
    if (lost) SetHasLoadedCloudSave(false);
    // The built-in value is for files from before versions were noted. A new record has nothing to update.
    PlayerStateScriptObj.INSTALLED_VERSION = ZelqGameConstants::APPLICATION_VERSION();
    Begin(playerStateFile, PlayerStateScriptObj);
  }
  if (!SavedFile::Read(gameDataFile, GameDataScriptObj)) Begin(gameDataFile, GameDataScriptObj);
}

void ScriptableObjectHolder::SavePlayerState(bool shouldSaveToCloud) {
  Save(playerStateFile, PlayerStateScriptObj);
  if (shouldSaveToCloud) PushToCloud();
}

void ScriptableObjectHolder::SaveSilently(bool shouldSaveToCloud) {
  SavedFile::Write(playerStateFile, PlayerStateScriptObj);
  if (shouldSaveToCloud) PushToCloud();
}

void ScriptableObjectHolder::PushToCloud() {
  // While somebody signs in it isn't known yet whose copy would be replaced.
  const bool isReachable = Device::IsOnline() && ZelqPlugin::Social::Instance().IsSettled();
  const bool mayReplaceCopy = hasLoadedCloudSave() && !isRestoreOffered() && isReachable;
  if (!mayReplaceCopy) return;
  const auto copy = std::make_shared<const ::PlayerStateScriptObj>(PlayerStateScriptObj);
  const auto text = std::make_shared<std::string>();
  Jobs::RunInOrder(
      [copy, text] {
        *text = ToJson(*copy);
        LogProgress("SAVE JSON", *text);
      },
      [text] { ZelqPlugin::SaveGameManager::Instance().Save(std::move(*text)); });
}
void ScriptableObjectHolder::SaveGameData() { Save(gameDataFile, GameDataScriptObj); }
void ScriptableObjectHolder::SaveSOs() {
  SavePlayerState(false);
  SaveGameData();
}

void ScriptableObjectHolder::LoadPlayerState() { ReadFile(playerStateFile, PlayerStateScriptObj); }
void ScriptableObjectHolder::LoadGameData() { ReadFile(gameDataFile, GameDataScriptObj); }

void ScriptableObjectHolder::LoadPlayerImage() {
  const std::string& address = PlayerStateScriptObj.GooglePlayerAvatarUrl;
  const std::string file = address.substr(address.rfind('/') + 1);
  const auto show = [file] {
    if (SpritePointer picture = ResourceLoader::loadProfile(file))
      Zelq::GameManager::SetProfileImage(std::move(picture));
  };
  if (Files::Data().HasFile(file)) return show();
  if (!address.empty())
    Http::Get(address).ThenForever([file, show](const Request<WebReply>& reply) {
      if (reply.done() && Files::Data().Write(file, reply.answer().body)) show();
    });
}

void ScriptableObjectHolder::DeleteCloudSave() { ZelqPlugin::SaveGameManager::Instance().Delete(); }

bool ScriptableObjectHolder::hasLoadedCloudSave() { return Preferences::Int("hasLoadedCloudSave") == 1; }
void ScriptableObjectHolder::SetHasLoadedCloudSave(bool loaded) {
  Preferences::SetInt("hasLoadedCloudSave", loaded ? 1 : 0);
  Preferences::Save();
}

bool ScriptableObjectHolder::isRestoreOffered() { return Preferences::Int("cloudRestoreOffered") == 1; }
void ScriptableObjectHolder::SetRestoreOffered(bool offered) {
  Preferences::SetInt("cloudRestoreOffered", offered ? 1 : 0);
  Preferences::Save();
}

bool ScriptableObjectHolder::OnCloudDataLoaded(std::string_view cloudData) {
  ::PlayerStateScriptObj& player = PlayerStateScriptObj;
  ::PlayerStateScriptObj before = player;
  LogProgress("LOADED JSON", cloudData);
  if (!FromJson(player, cloudData)) return false;
  player.CurrentLanguage = before.CurrentLanguage;  // in which the screens are
  player.ChangedLanguage = false;
  player.IsFirstRun = false;
  player.FtueHandTapClaimNow = player.FtueTapToStyleMainMenu = player.FtueTapToStLevel = 1;
  if (!Guarded("a copy from the cloud", UpdateScenario::HandleRestore)) {
    player = std::move(before);
    return false;
  }
  SoundManager::ToggleSound(true, true);
  ZelqPlayerState::UpdateLockedItems();
  for (const GameMode mode : {GameMode::SpecialEvents, GameMode::SpecialChallenge})
    if (SetHandler* set = SetHandler::Of(mode)) set->CheckAndReset(true);
  SavePlayerState(true);
  if (player.RemoveAds == 1) ZelqAdHelper::DestroyBanners();
  LogProgress("UPDATED SO DATA", ToJson(player));
  return true;
}
