#include "state/records/ScriptableObjectHolder.h"

#include <algorithm>
#include <stdexcept>
#include <utility>

#include "ads/ZelqAdHelper.h"
#include "analytics/catalogue/PopupEvents.h"
#include "base/Find.h"
#include "base/Jobs.h"
#include "base/Log.h"
#include "base/Saturate.h"
#include "base/Text.h"
#include "content/ResourceLoader.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/helpers/BetterList.h"
#include "core/helpers/ZelqTrace.h"
#include "core/services/Social.h"
#include "core/start/UpdateScenario.h"
#include "events/SetHandler.h"
#include "platform/Device.h"
#include "platform/Files.h"
#include "platform/Http.h"
#include "platform/Pictures.h"
#include "platform/Preferences.h"
#include "platform/SavedTogether.h"
#include "state/LateSave.h"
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

// Of all files on a full device the two records are the ones that the makers hear of.
void ReportFullDisk() {
  if (!GameDatas::DiskSpaceAvailable()) ZelqFireBaseEvents::TriggerDiskSpaceFullEvent("shown", "background");
}

void SetAsideDamaged(std::string_view file) {
  if (Files::Data().Has(file)) Files::Data().SetAside(file);
}

// Of a garbled copy no amount may take money from the player.
bool ReadCopy(PlayerStateScriptObj& copy, std::string_view json) {
  using Record = PlayerStateScriptObj;
  using Payment = Record::Payment;
  if (!FromJson(copy, json)) return false;
  const auto mend = [](auto& record, auto... amounts) {
    ((record.*amounts = std::max(record.*amounts, 0)), ...);
  };
  mend(copy, &Record::CoinBalance, &Record::DiamondBalance, &Record::TicketBalance, &Record::BoughtCoin,
       &Record::BoughtDiamond, &Record::BoughtTicket, &Record::EarnedCoin, &Record::EarnedDiamond,
       &Record::EarnedTicket, &Record::PendingReward, &Record::PendingDiamonds);
  for (Payment& paid : copy.payments) mend(paid, &Payment::coins, &Payment::diamonds, &Payment::tickets);
  return true;
}

void KeepPaid(PlayerStateScriptObj& player, const PlayerStateScriptObj& other) {
  for (const auto& paid : other.payments) {
    if (FindBy(player.payments, paid.transactionId, &PlayerStateScriptObj::Payment::transactionId)) continue;
    player.payments.push_back(paid);
    const auto add = [](int amount, int& balance, int& bought) {
      balance = SaturatedSum(balance, amount);
      bought = SaturatedSum(bought, amount);
    };
    add(paid.coins, player.CoinBalance, player.BoughtCoin);
    add(paid.diamonds, player.DiamondBalance, player.BoughtDiamond);
    add(paid.tickets, player.TicketBalance, player.BoughtTicket);
  }
}

void KeepBought(PlayerStateScriptObj& player, const PlayerStateScriptObj& before) {
  using Names = std::vector<std::string>;
  const auto keep = [&](Names PlayerStateScriptObj::*list) {
    for (const std::string& name : before.*list) BetterList::AddSafely(player.*list, name);
  };
  keep(&PlayerStateScriptObj::iapPurchased);
  keep(&PlayerStateScriptObj::itemsUnlocked);
  keep(&PlayerStateScriptObj::itemsUnlocked_SSS);
  keep(&PlayerStateScriptObj::itemsUnlocked_SE);
  if (before.RemoveAdsPurchased == 1) player.RemoveAdsPurchased = player.RemoveAds = 1;
  player.RemoveAds = std::max(player.RemoveAds, before.RemoveAds);  // hers also by four hundred videos
  player.AchievementUnlockedAll = player.AchievementUnlockedAll || before.AchievementUnlockedAll;
  KeepPaid(player, before);
}

}  // namespace

void ScriptableObjectHolder::Init() {
  awaitingSave_.clear();
  isPushDue_ = false;
  if (!SavedFile::Read(playerStateFile, PlayerStateScriptObj)) {
    const bool lost = Files::Data().Has(playerStateFile) || Preferences::Int("NEWUSER") == 1;
    // The player is offered the copy in the cloud again. That must be on the disk before the new file is, or
    // its starting values could replace the copy.
    if (lost) SetHasLoadedCloudSave(false);
    // The built-in value is for files from before versions were noted. A new record has nothing to update.
    PlayerStateScriptObj.INSTALLED_VERSION = ZelqGameConstants::APPLICATION_VERSION();
    SetAsideDamaged(playerStateFile);
    SavePlayerState(false);
  }
  if (!SavedFile::Read(gameDataFile, GameDataScriptObj)) {
    SetAsideDamaged(gameDataFile);
    SaveGameData();
  }
}

void ScriptableObjectHolder::SavePlayerState(bool shouldSaveToCloud) {
  ReportFullDisk();
  SaveSilently(shouldSaveToCloud);
}

static bool MayReplaceCopy() {
  // While somebody signs in it isn't known yet whose copy would be replaced.
  const bool isReachable = Device::IsOnline() && ZelqPlugin::Social::Instance().IsSettled();
  return ScriptableObjectHolder::hasLoadedCloudSave() && !ScriptableObjectHolder::isRestoreOffered() &&
         isReachable;
}

void ScriptableObjectHolder::SaveSilently(bool shouldSaveToCloud) {
  if (!GameDatas::DiskSpaceAvailable()) return;
  const auto text = std::make_shared<std::string>();
  const auto make = [text, copy = std::make_shared<const ::PlayerStateScriptObj>(PlayerStateScriptObj)] {
    return *text = ToJson(*copy);
  };
  const bool isForCloud = shouldSaveToCloud && MayReplaceCopy();
  const auto end = [=, this, waiting = std::exchange(awaitingSave_, {})](bool written) {
    isPushDue_ = isPushDue_ || isForCloud;
    if (!written) {
      awaitingSave_.insert(awaitingSave_.begin(), waiting.begin(), waiting.end());
      return;
    }
    for (const auto& tell : waiting) tell();
    // Of several saves in one step only the last has a text.
    if (!text->empty() && std::exchange(isPushDue_, false)) PushToCloud(text);
  };
  SavedFile::WriteText(playerStateFile, make, end);
}

void ScriptableObjectHolder::PushToCloud(const std::shared_ptr<std::string>& text) {
  if (!MayReplaceCopy()) return;
  Jobs::RunInOrder([text] { LogProgress("SAVE JSON", *text); },
                   [text] { ZelqPlugin::SaveGameManager::Instance().Save(std::move(*text)); });
}

void ScriptableObjectHolder::SaveGameData() {
  ReportFullDisk();
  SavedFile::Write(gameDataFile, GameDataScriptObj);
}
void ScriptableObjectHolder::SaveSOs() {
  SavePlayerState(false);
  SaveGameData();
}

void ScriptableObjectHolder::LoadPlayerState() { ReadFile(playerStateFile, PlayerStateScriptObj); }
void ScriptableObjectHolder::LoadGameData() { ReadFile(gameDataFile, GameDataScriptObj); }

// The name comes from afar. With a picture's ending it is none of the game's own files.
static std::string PortraitFile(const std::string& address) {
  std::string name = address.substr(address.rfind('/') + 1);
  constexpr std::string_view endings[] = {".png", ".jpg", ".jpeg", ".webp"};
  const bool isPicture =
      std::ranges::any_of(endings, [&](std::string_view ending) { return ToLower(name).ends_with(ending); });
  return isPicture ? name : name + ".png";
}

void ScriptableObjectHolder::LoadPlayerImage() {
  const std::string& address = PlayerStateScriptObj.GooglePlayerAvatarUrl;
  if (address.empty()) return;
  const std::string file = PortraitFile(address);
  const auto show = [file] {
    if (SpritePointer picture = ResourceLoader::loadProfile(file))
      Zelq::GameManager::SetProfileImage(std::move(picture));
  };
  if (Files::Data().HasFile(file)) return show();
  Http::Get(address).ThenForever([file, show](const Request<WebReply>& reply) {
    if (!reply.done()) return;
    Pictures::DecodeLater(reply.answer().body).ThenForever([=](const Request<Pixels>& picture) {
      if (!picture.done()) return;
      Files::Data().WriteLater(file, reply.answer().body);
      show();
    });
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
  player.payments.clear();  // a copy that lists none doesn't hold hers
  if (!ReadCopy(player, cloudData)) {
    player = std::move(before);
    return false;
  }
  player.CurrentLanguage = before.CurrentLanguage;  // in which the screens are
  player.ChangedLanguage = false;
  player.IsFirstRun = false;
  player.FtueHandTapClaimNow = player.FtueTapToStyleMainMenu = player.FtueTapToStLevel = 1;
  if (!Guarded("a copy from the cloud", UpdateScenario::HandleRestore)) {
    player = std::move(before);
    return false;
  }
  KeepBought(player, before);
  SoundManager::ToggleSound(true, true);
  // Only together with the progress may it be noted that there is nothing left to offer: on a full disk both
  // wait for room, and the next start asks again if there was none.
  const Preferences::OneSave step;
  SetRestoreOffered(false);
  ZelqPlayerState::UpdateLockedItems();
  for (const GameMode mode : {GameMode::SpecialEvents, GameMode::SpecialChallenge})
    if (SetHandler* set = SetHandler::Of(mode)) set->OnRestored();
  SavePlayerState(true);
  SaveWhenThereIsRoom(ZelqPlayerState::SaveItemJsons);
  if (player.RemoveAds == 1) ZelqAdHelper::DestroyBanners();
  LogProgress("UPDATED SO DATA", ToJson(player));
  return true;
}

void ScriptableObjectHolder::OnDeviceChosen(std::string_view cloudData) {
  ::PlayerStateScriptObj copy;
  if (ReadCopy(copy, cloudData)) KeepPaid(PlayerStateScriptObj, copy);
  const Preferences::OneSave step;
  SetRestoreOffered(false);
  SavePlayerState(true);
  SaveWhenThereIsRoom();
}
