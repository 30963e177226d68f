#include "content/MoveContent.h"

#include <algorithm>
#include <map>

#include "base/Jobs.h"
#include "base/Json.h"
#include "base/Log.h"
#include "content/ArchiveStore.h"
#include "content/AssetPackList.h"
#include "content/EventHeaders.h"
#include "core/helpers/OnlyOne.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "platform/Files.h"
#include "platform/PackedText.h"
#include "platform/Preferences.h"

namespace {

const ComponentType<MoveContent> type;

constexpr std::string_view moveStatus = "CONTENT_MOVED", cleanedVersion = "version_check";

std::map<std::string, int64_t> CheckSumsIn(std::string_view json) {
  AssetBundleInfoJSON list;
  FromJson(list, json);
  std::map<std::string, int64_t> sums;
  for (const auto& each : list.assetBundleInfoList) sums.try_emplace(each.Name, each.CRC);
  return sums;
}

void DeleteArchive(const std::string& name) {
  if (ArchiveStore::IsArchiveName(name)) Files::Data().Delete(name);
}

void DeleteHeader(const std::string& name) {
  using namespace EventHeaders;
  if (!Utility::IsBundleAvailableInLocal(name)) return;
  Files::Data().Delete(Utility::GetBundlePath(name));
  EventHeadersHandler::UpdateDownloadedBundle(name);
}

// The new list is stored last: should the app be ended before, all this is done again.
void DeleteChanged(const std::string& listName, void (*remove)(const std::string&)) {
  const std::optional<std::string> builtIn = Resources::Text("BundleInfoJSON/" + listName);
  if (!builtIn) return;
  const std::string file = listName + ".bin";
  if (const std::optional<std::string> stored = Files::Data().Read(file)) {
    const std::optional<std::string> text = UnpackText(*stored);
    if (text == builtIn) return;
    const std::map<std::string, int64_t> former =
        text ? CheckSumsIn(*text) : std::map<std::string, int64_t>();
    for (const auto& [name, sum] : CheckSumsIn(*builtIn)) {
      const auto found = former.find(name);
      if (found == former.end() || found->second != sum) remove(name);
    }
  }
  Files::Data().WriteLater(file, PackText(*builtIn));
}

void CleanUpAfterUpdate() {
  const float version = ZelqGameConstants::APPLICATION_VERSION();
  if (version <= Preferences::Float(cleanedVersion, version - 0.1f)) return;
  std::ranges::for_each(AssetPackList().list_to_update, DeleteArchive);
  Preferences::SetFloat(cleanedVersion, version);
}

bool IsMissing(const std::string& name) { return !Files::Data().HasFile(name); }

// The packed archive serves as well, so a copy never takes the room that saves and downloads need.
bool HasRoomFor(const std::string& name) {
  constexpr int megabytesLeftFree = 100;
  return Files::FreeMegabytes() - static_cast<int>(Files::Packed().SizeOf(name) / 1'000'000) >
         megabytesLeftFree;
}

Request<Nothing> Copy(const std::string& name) {
  const Request<Nothing> copy;
  const auto bytes = std::make_shared<std::string>();
  const auto write = [=] {
    if (bytes->empty()) return copy.Fail("it can't be read");
    Files::Data().WriteLater(
        name, [bytes] { return std::move(*bytes); },
        [copy](bool written) { written ? copy.Finish({}) : copy.Fail("it can't be written"); });
  };
  Jobs::Run([=] { *bytes = Files::Packed().Read(name).value_or(""); }, write);
  return copy;
}

}  // namespace

Ref<MoveContent> MoveContent::instance;

void MoveContent::OnCreate() {
  if (!StayAsTheOnlyOne(*this, instance)) return;
  DeleteChanged("BundleInfoJSON_Android", DeleteArchive);
  DeleteChanged("EH_BundleInfoJSON_Android", DeleteHeader);
  CleanUpAfterUpdate();
}

int MoveContent::GetAssetBundleMoveStatus() {
  const bool anyMissing = std::ranges::any_of(AssetPackList().list_to_stream, IsMissing);
  return anyMissing ? NOT_DOWNLOADED : Preferences::Int(moveStatus);
}
void MoveContent::SetAssetBundleMoveStatus(int status) { Preferences::SetInt(moveStatus, status); }

// Where it stops short, the next start tries again.
Routine MoveContent::MoveLocalBundles() {
  for (const std::string& name : AssetPackList().list_to_stream) {
    if (!IsMissing(name) || !Files::Packed().HasFile(name)) continue;
    if (!HasRoomFor(name)) co_return;
    const Request<Nothing> copy = Copy(name);
    co_await copy;
    if (!copy.done()) co_return LogWarning("the packed archive " + name + " stays packed: " + copy.error());
  }
  SetAssetBundleMoveStatus(IS_MOVED);
}
