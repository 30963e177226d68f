#include "events/SetHandler.h"

#include <algorithm>
#include <map>

#include "base/Text.h"
#include "base/TimeLimit.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "core/services/RemoteConfigManager.h"
#include "engine/Resources.h"
#include "events/LevelsDownload.h"
#include "events/SetArchives.h"
#include "levels/Mode.h"
#include "platform/Preferences.h"
#include "platform/RemoteConfiguration.h"
#include "state/facades/DeviceQueries.h"
#include "ui/TextLocalization.h"

namespace {

std::map<GameMode, Ref<SetHandler>> handlers;

// For the remote service.
constexpr float patience = 10;

// What a worker takes from a meta archive.
struct Meta {
  AssetBundlePointer archive;
  EntrySet set;
  std::map<int, std::string> texts;  // by the entries' ids
};

Meta ReadMeta(const AssetBundlePointer& archive, EntrySet set) {
  if (set.entries.empty()) throw std::runtime_error("it holds no set");
  Meta meta{archive, std::move(set), {}};
  for (const auto& entry : meta.set.entries) {
    const std::string& file = entry->localisationFile;
    const int id = entry->Config().eventId;
    if (id < 0 || !meta.texts.emplace(id, file.empty() ? "" : archive->Text(file)).second)
      throw std::runtime_error("an entry has no id of its own");
  }
  return meta;
}

bool IsSameSet(const std::optional<SetConfig>& a, const SetConfig& b) {
  return a && a->setId == b.setId && a->eventSetBundleName == b.eventSetBundleName &&
         a->eventSetBundleVersion == b.eventSetBundleVersion;
}

Color GetColorFromHexString(std::string_view hex, std::string_view otherwise = "") {
  if (hex.empty()) hex = otherwise;
  Color color;
  const bool isColor = ParseColor((hex.starts_with('#') ? "" : "#") + std::string(hex), color);
  return isColor ? color : Color{0.5f, 0.5f, 0.5f, 1};
}

}  // namespace

SetHandler* SetHandler::Of(GameMode mode) {
  const auto found = handlers.find(mode);
  return found == handlers.end() ? nullptr : found->second.get();
}

SetHandler* SetHandler::Played() { return Of(GameDatas::instance.GameMode); }

// ---- The set

void SetHandler::OnCreate() {
  handlers[twin.mode] = *this;
  download_ = node().Add<LevelsDownload>();
  download_->handler = *this;
  isConfigStored_ = configSet.InitConfig();
  RemoteConfigManager::WhenLoaded(*this, &SetHandler::ActivateValues);
}

// The fetch is told of before what it has brought counts. Former values could name a set that has gone.
void SetHandler::ActivateValues() {
  Within(patience, RemoteConfiguration::Activate()).Then(*this, [this](const Request<Nothing>& activation) {
    haveValuesCome_ = activation.done() || Progression().eventSetID == -1;
  });
}

void SetHandler::OnStart() { Start(InitSpecialEventHandler()); }

Routine SetHandler::InitSpecialEventHandler() {
  co_await Until([] { return !Zelq::GameManager::IsLoading(); });
  // The set that the player knows needn't wait for an answer that may never come.
  if (!haveValuesCome_ && Progression().eventSetID != -1) LoadValuesForOffline();
  co_await Until([this] { return haveValuesCome_; });
  LoadValuesForOffline();
}

void SetHandler::TakeConfiguration() {
  isLoadedConfigration = true;
  if (isConfigStored_ && !haveValuesCome_) return;
  SetConfig fresh = configSet;
  if (!fresh.TakeRemote()) return;
  if (IsOnlyAGuess(fresh)) return;
  configSet = fresh;
  configSet.SaveData();
  isConfigStored_ = true;
}

bool SetHandler::IsOnlyAGuess(const SetConfig& config) const {
  const int tracked = Progression().eventSetID;
  return !haveValuesCome_ && tracked != -1 && tracked != config.setId;
}

Request<Nothing> SetHandler::LoadValuesForOffline() {
  TakeConfiguration();
  if (IsSameSet(wanted_, configSet) && (!loading_.ended() || loading_.done())) return loading_;

  // Who waits for an earlier configuration's set gets this one's.
  loader_.Stop();
  if (loading_.ended()) loading_ = {};
  wanted_ = configSet;
  const Request<Nothing> request = loading_;
  loader_ = Start(checkAndDownloadMetaAssetBundle(configSet, request));
  return request;
}

bool SetHandler::IsInUse() const {
  const bool isPlayed = Played() == this && LevelLoader::ActiveSceneName() != Strings::SCENE_MAIN_MENU;
  return IsAvailable() && (isPlayed || IsEntering());
}

Routine SetHandler::checkAndDownloadMetaAssetBundle(SetConfig config, Request<Nothing> request) {
  // No list or level loses its set under the player's hands.
  while (IsInUse()) co_await NextFrame();
  const int chosen = Config().eventId;
  LetGo();
  if (config.setId <= 0) co_return request.Refuse("no set runs");
  if (IsOnlyAGuess(config)) co_return request.Fail("it is unknown which set runs");
  co_await RecallGifts(config.eventSetBundleName);
  CheckAndReset(false);

  const auto meta = std::make_shared<Meta>();
  const auto read = [meta, reader = Reader(),
                     object = std::string(twin.setObject)](const AssetBundlePointer& archive) {
    *meta = ReadMeta(archive, reader(archive->Text(object + ".json")));
  };
  const std::string base = config.BundleUrl().empty() ? twin.metaAddress : config.BundleUrl();
  const SetArchives::Order order{config.eventSetBundleName, base + config.eventSetBundleName,
                                 config.eventSetBundleVersion, read, true};
  const SetArchives::Outcome outcome = co_await SetArchives::Obtain(order);
  if (outcome == SetArchives::Outcome::BadName) co_return request.Refuse("the set has no archive");
  if (outcome != SetArchives::Outcome::Read) co_return request.Fail("the set didn't arrive");

  for (const auto& [id, csv] : meta->texts)
    if (!csv.empty() && !TextLocalization::Load(csv, id))
      LogWarning("the texts of " + ToText(id) + " can't be read");
  set_ = std::move(meta->set);
  meta_ = meta->archive;
  loaded_ = config;
  selected_ = std::max(GetSpecialEventIndex(chosen), 0);
  CheckAndReset(true);
  request.Finish({});
  OnSetReady.Raise();
}

// Progress that was saved before it kept its gifts learns them from the former set, if that is still here.
Routine SetHandler::RecallGifts(std::string runningSet) {
  SetProgression& saved = Progression();
  const auto records = saved.Records();
  const bool areKnown =
      std::ranges::none_of(records, [](const auto* record) { return record->gifts.empty(); });
  const auto former = std::make_shared<EntrySet>();
  const auto read = [former, reader = Reader(),
                     object = std::string(twin.setObject)](const AssetBundlePointer& archive) {
    *former = reader(archive->Text(object + ".json"));
  };
  const SetArchives::Order order{saved.bundleName, twin.metaAddress + saved.bundleName, 0, read};
  if (areKnown || saved.bundleName == runningSet || !SetArchives::IsOnDevice(order)) co_return;
  co_await SetArchives::Obtain(order);
  for (const auto& entry : former->entries)
    if (EntryProgression* record = Progression().getEventProgression(entry->Config().eventId))
      record->gifts = entry->Config().milestoneRewards;
}

void SetHandler::LetGo() {
  if (!IsAvailable()) return;
  set_ = {};
  meta_ = nullptr;
  header_ = {};
  OnSetGone.Raise();
}

void SetHandler::OnRestored() {
  const int tracked = Progression().eventSetID;
  if (!wanted_ || tracked == -1 || tracked == wanted_->setId) return CheckAndReset(true);
  loader_.Stop();
  wanted_.reset();
  haveValuesCome_ = false;
  LetGo();
  Start(AskWhichSetRuns());
}

// Until there is an answer the set stays away.
Routine SetHandler::AskWhichSetRuns() {
  constexpr float pause = 10;
  while (!haveValuesCome_) {
    const Request<Nothing> fetch = Within(patience, RemoteConfiguration::Fetch(0));
    co_await fetch;
    if (fetch.done()) {
      const Request<Nothing> activation = Within(patience, RemoteConfiguration::Activate());
      co_await activation;
      haveValuesCome_ = activation.done();
    }
    if (!haveValuesCome_) co_await Seconds(pause);
  }
  LoadValuesForOffline();
}

void SetHandler::CheckAndReset(bool resetProgression) {
  SetProgression& saved = Progression();
  const SetConfig& running = IsAvailable() ? *loaded_ : configSet;
  const bool isRunning = IsAvailable() && saved.bundleName == running.eventSetBundleName;
  if (saved.eventSetID != -1 && saved.eventSetID != running.setId && !isRunning)
    SetArchives::Forget(saved.bundleName);
  if (!resetProgression || !IsAvailable()) return;

  std::vector<const EntryConfig*> configs;
  configs.reserve(set_.entries.size());
  for (const auto& entry : set_.entries) configs.push_back(&entry->Config());
  saved.resetProgression(configs, running.setId, running.eventSetBundleName);
}

void SetHandler::Explain(const Request<Nothing>& failed) {
  if (!DeviceQueries::NetworkAvailable(true)) return;
  if (failed.ending() == Ending::Refused)
    LevelLoader::LoadLevelAdditive(Strings::SCENE_NO_INTERNET, Strings::POPUP_FEATURE_UNAVAILABLE);
  else
    LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_DOWNLOAD_TIMEOUT);
}

const SetEntry* SetHandler::Entry(int index) const {
  return index >= 0 && index < Count() ? set_.entries[static_cast<size_t>(index)].get() : nullptr;
}

int SetHandler::GetSpecialEventIndex(int eventID) const {
  for (int index = 0; index < Count(); ++index)
    if (Entry(index)->Config().eventId == eventID) return index;
  return -1;
}

EntryProgression* SetHandler::Progress(int index) const {
  return Entry(index) ? Progression().getEventProgression(Entry(index)->Config().eventId) : nullptr;
}

int SetHandler::FirstThatRuns() const {
  for (int index = 0; index < Count(); ++index)
    if (const auto* progress = Progress(index); progress && progress->isCurrentEventRunning()) return index;
  return 0;
}

// ---- How an entry looks

std::string SetHandler::TitleKey(int index) const {
  return Entry(index) ? ToText(Entry(index)->Config().eventId) + twin.titleKey : "";
}

Request<SpritePointer> SetHandler::Picture(int index, std::string EntryFace::*which) const {
  const std::string name = Entry(index) ? Entry(index)->Face().*which : "";
  if (meta_ && meta_->Contains(name)) return meta_->LoadSprite(name);
  if (which != &EntryFace::model && which != &EntryFace::modelInPopup)
    return Resources::SpriteWhenReady(twin.defaultBanner);
  const Request<SpritePointer> none;
  none.Fail("it has no model");
  return none;
}

Color SetHandler::BgColor(int index) const {
  return GetColorFromHexString(Entry(index) ? Entry(index)->levelSelectBgColor : "", "#fff1f5");
}

Color SetHandler::FrontPatchColor(int index) const {
  return GetColorFromHexString(Entry(index) ? Entry(index)->levelSelectFrontPatchColor : twin.defaultColor);
}

SpritePointer SetHandler::getRewardIcon(EventRewardType type) {
  if (type == EventRewardType::Coins_Dimonds) return Resources::Sprite("ui/gift-gold");
  return Resources::Sprite(type == EventRewardType::Dimonds ? "ui/diamond" : "ui/coin");
}

// ---- The chosen entry

void SetHandler::Select(int index) {
  if (IsEntering()) return;
  // The level in hand is of the entry that was chosen before.
  if (index != selected_) Mode::Of(twin.mode).opened.reset();
  selected_ = Entry(index) ? index : 0;
}

const EntryConfig& SetHandler::Config() const {
  static const struct None final : EntryConfig {
    None() { eventId = -1; }
    int Kind() const override { return -1; }
    std::string LevelsAddress() const override { return ""; }
  } none;
  return Selected() ? Selected()->Config() : none;
}

SpecialEventLevelsData* SetHandler::LevelsData() const {
  return Selected() ? Selected()->levelsData.get() : nullptr;
}

Request<Nothing> SetHandler::Enter() { return download_->Enter(); }
bool SetHandler::IsEntering() const { return download_->IsRunning(); }

bool SetHandler::CurrentEventInfoPanelShown() const { return !Current() || Current()->infoPopupSeen; }

void SetHandler::SetCurrentEventInfoPanelShown(bool shown) const {
  if (!Current()) return;
  Current()->infoPopupSeen = shown;
  EntryProgression::Save();
}

int SetHandler::InGameScore() const { return Preferences::Int(ToText(Config().eventId) + twin.scoreKey); }

void SetHandler::SetInGameScore(int stars) const {
  Preferences::SetInt(ToText(Config().eventId) + twin.scoreKey, stars);
  Preferences::Save();
}

// ---- Its gifts

std::vector<int> SetHandler::DueMilestones() const {
  return Current() ? Current()->DueMilestones() : std::vector<int>();
}

bool SetHandler::Claim(int milestone, int times) const {
  EntryProgression* progress = Current();
  const auto index = static_cast<size_t>(milestone);
  if (!progress || index >= Config().milestoneRewards.size() || progress->isRewardClaimedForIndex(milestone))
    return false;
  Wallet::Earn(Config().milestoneRewards[index].Amounts(times),
               [&] { progress->rewardsClaimed.push_back(milestone); });
  return true;
}

bool SetHandler::IsMegaRewardClaimed() const {
  return Current() && Config().MegaReward() && Current()->isRewardClaimedForIndex(Config().MegaRewardIndex());
}
