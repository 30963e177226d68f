#include "content/EventHeaders.h"

#include <algorithm>
#include <array>
#include <map>

#include "base/Find.h"
#include "base/Log.h"
#include "content/ArchiveStore.h"
#include "engine/Resources.h"
#include "events/SetMode.h"
#include "levels/Mode.h"
#include "platform/Files.h"

namespace EventHeaders {

namespace {

// In the order of `GameMode`.
constexpr std::array<std::string_view, 3> tableNames = {"SP", "MP", "SS"};
std::array<EventHeadersConfig, tableNames.size()> tables;

// Headers on their way, and those that somebody shows. Each archive is closed once its picture is here: the
// lists go through more of them than a phone lets a game keep open.
std::map<std::string, Request<SpritePointer>> underWay;
std::map<std::string, std::weak_ptr<const Sprite>> shown;

const std::vector<EventHeaderInfo>& RowsOf(GameMode gameMode) {
  static const std::vector<EventHeaderInfo> none;
  const EventHeadersConfig* table = EventHeadersHandler::GetEventHeadersConfig(gameMode);
  return table ? table->eventHeaderInfos : none;
}

void ThrowAway(const std::string& name, const std::string& why) {
  LogWarning("the header " + name + " is damaged: " + why);
  Files::Data().Delete(Utility::GetBundlePath(name));
  EventHeadersHandler::UpdateDownloadedBundle(name);
}

Request<SpritePointer> LoadBundle(const std::string& name) {
  const auto [entry, isNew] = underWay.try_emplace(name);
  const Request<SpritePointer> request = entry->second;
  if (!isNew) return request;
  request.ThenForever([name](const Request<SpritePointer>& ended) {
    underWay.erase(name);
    if (ended.done()) shown[name] = ended.answer();
  });
  if (const SpritePointer held = shown[name].lock()) {
    request.Finish(held);
    return request;
  }
  const auto refuse = [=](const std::string& why) {
    ThrowAway(name, why);
    request.Refuse(why);
  };
  AssetBundle::OpenLater(name, Files::Data().PathOf(Utility::GetBundlePath(name)))
      .ThenForever([=](const Request<AssetBundlePointer>& opening) {
        if (opening.ending() == Ending::Refused) return refuse(opening.error());
        if (!opening.done()) return request.Fail(opening.error());
        opening.answer()->LoadSprite(name).ThenForever([=](const Request<SpritePointer>& loading) {
          loading.done() ? request.Finish(loading.answer()) : refuse(loading.error());
        });
      });
  return request;
}

}  // namespace

std::string Utility::GetBundlePath(std::string_view bundleName) {
  return std::string(SUB_FOLDER_NAME) + "/" + std::string(bundleName);
}

bool Utility::IsBundleAvailableInLocal(std::string_view bundleName) {
  return ArchiveStore::IsArchiveName(bundleName) && Files::Data().Has(GetBundlePath(bundleName));
}

void EventHeaderInfo::CheckBundleIsAvailable() {
  isBundleAvailable = !localEventHeaderSprite.empty() || Utility::IsBundleAvailableInLocal(name);
}

std::string EventHeadersConfig::GetAssetPath(GameMode gameMode) {
  const auto index = static_cast<size_t>(gameMode);
  return "EventHeaderConfigs/EventHeadersConfig_" +
         std::string(tableNames[index < tableNames.size() ? index : 0]);
}

void EventHeadersHandler::Init() {
  underWay.clear();
  shown.clear();
  for (size_t i = 0; i < tables.size(); ++i) {
    const std::string path = EventHeadersConfig::GetAssetPath(static_cast<GameMode>(i));
    const auto built = Resources::Data<EventHeadersConfig>(path);
    tables[i] = built ? *built : EventHeadersConfig();
    std::ranges::for_each(tables[i].eventHeaderInfos, &EventHeaderInfo::CheckBundleIsAvailable);
  }
}

const EventHeadersConfig* EventHeadersHandler::GetEventHeadersConfig(GameMode gameMode) {
  const auto index = static_cast<size_t>(gameMode);
  return index < tables.size() ? &tables[index] : nullptr;
}

std::string EventHeadersHandler::GetBundlename(int level, GameMode gameMode, bool notDownload) {
  if (gameMode == GameMode::Multiplayer) ++level;
  for (const EventHeaderInfo& row : RowsOf(gameMode))
    if (row.level == level && !(notDownload && row.isBundleAvailable)) return row.name;
  return {};
}

std::vector<std::string> EventHeadersHandler::GetBundleList(GameMode gameMode, bool notDownload) {
  std::vector<std::string> names;
  for (const EventHeaderInfo& row : RowsOf(gameMode))
    if (!(notDownload && row.isBundleAvailable)) names.push_back(row.name);
  return names;
}

DownloadBundleInfo EventHeadersHandler::HeaderOf(int level, GameMode gameMode) {
  if (gameMode == GameMode::NONE) return {};
  const SetMode* set = SetMode::Of(gameMode);
  const CatalogueRow row = set ? set->BaseRow(level) : Mode::Of(gameMode).Row(level);
  return {GetBundlename(row.id, row.owner), row.owner};
}

bool EventHeadersHandler::IsBundleAvailable(std::string_view bundleName, GameMode gameMode) {
  const EventHeaderInfo* row = FindBy(RowsOf(gameMode), bundleName, &EventHeaderInfo::name);
  return row && row->isBundleAvailable;
}

void EventHeadersHandler::UpdateDownloadedBundle(const std::string& bundleName) {
  for (EventHeadersConfig& table : tables) {
    for (EventHeaderInfo& row : table.eventHeaderInfos)
      if (row.name == bundleName) row.CheckBundleIsAvailable();
  }
  if (Utility::IsBundleAvailableInLocal(bundleName)) OnBundleDownloaded.Raise(bundleName);
}

void EventHeadersHandler::LoadEventHeader(const std::string& bundleName, GameMode gameMode, Loaded callback) {
  if (bundleName.empty()) LogError("Bundle name is empty for " + std::string(NameOf(gameMode)));
  const EventHeaderInfo* row = FindBy(RowsOf(gameMode), bundleName, &EventHeaderInfo::name);
  if (!row || !row->isBundleAvailable) return callback(bundleName, nullptr);
  const Request<SpritePointer> picture = row->localEventHeaderSprite.empty()
                                             ? LoadBundle(bundleName)
                                             : Resources::SpriteWhenReady(row->localEventHeaderSprite);
  picture.ThenForever([=](const Request<SpritePointer>& loading) {
    callback(bundleName, loading.done() ? loading.answer() : nullptr);
  });
}

}  // namespace EventHeaders
