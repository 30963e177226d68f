#include "content/ArchiveStore.h"

#include <algorithm>

#include "base/Log.h"
#include "content/ArchiveTransfer.h"
#include "engine/ComponentKind.h"
#include "platform/Files.h"

namespace {

const ComponentType<ArchiveStore> type;

// In seconds, before each further try. A player who waits for a level is told after about ten.
constexpr double pauses[] = {1, 2, 4};
constexpr int longestSilence = 10;

std::string PathOf(const std::string& name) {
  const Folder& folder = Files::Data().HasFile(name) ? Files::Data() : Files::Packed();
  return folder.PathOf(name);
}

}  // namespace

std::string ArchiveStore::address;

bool ArchiveStore::IsArchiveName(std::string_view name) {
  const auto isPlain = [](unsigned char c) { return std::isalnum(c) || c == '_' || c == '-'; };
  return !name.empty() && std::ranges::all_of(name, isPlain);
}

bool ArchiveStore::Has(std::string_view name) {
  return IsArchiveName(name) && (Files::Data().HasFile(name) || Files::Packed().HasFile(name));
}

Request<Nothing> ArchiveStore::Fetch(const std::string& name) {
  const auto found = fetching_.find(name);
  if (found != fetching_.end()) return found->second;
  const Request<Nothing> request;
  if (!IsArchiveName(name)) {
    request.Fail("\"" + name + "\" is no archive's name");
    return request;
  }
  fetching_.emplace(name, request);
  request.ThenForever([this, alive = life(), name](const auto&) {
    if (!alive.expired()) fetching_.erase(name);
  });
  Start(FetchPatiently(name, request));
  return request;
}

Routine ArchiveStore::FetchPatiently(std::string name, Request<Nothing> request) {
  std::string error;
  for (size_t tries = 0; tries <= std::size(pauses); ++tries) {
    if (tries > 0) co_await RealSeconds(pauses[tries - 1]);
    const Request<double> transfer = ArchiveTransfer::Begin(name, {.longestSilence = longestSilence});
    co_await transfer;
    if (transfer.done()) co_return request.Finish({});
    error = transfer.error();
    if (transfer.ending() == Ending::Refused) break;
    LogWarning("the archive " + name + " didn't arrive: " + error);
  }
  request.Fail(error);
}

Request<AssetBundlePointer> ArchiveStore::Open(const std::string& name) {
  const auto found = open_.find(name);
  if (found != open_.end()) {
    const Request<AssetBundlePointer>& known = found->second;
    const bool isOpen = known.done() && !known.answer()->unloaded();
    if (!known.ended() || isOpen) return known;
  }
  const Request<AssetBundlePointer> request;
  open_.insert_or_assign(name, request);
  Start(OpenOrFetch(name, request));
  return request;
}

Routine ArchiveStore::OpenOrFetch(std::string name, Request<AssetBundlePointer> request) {
  std::string error;
  // The copy in storage, the one in the app and the server's: each is tried once.
  bool mustFetch = false, isFetched = false;
  while (!isFetched) {
    const bool isStored = Files::Data().Has(name);
    if (!Has(name) || mustFetch) {
      isFetched = true;
      const Request<Nothing> fetch = Fetch(name);
      co_await fetch;
      if (!fetch.done()) co_return request.Fail(fetch.error());
    }
    const Request<AssetBundlePointer> opening = AssetBundle::OpenLater(name, PathOf(name));
    co_await opening;
    if (opening.done()) co_return request.Finish(opening.answer());
    error = opening.error();
    if (opening.ending() == Ending::Failed) break;
    LogWarning("the archive " + name + " is damaged: " + error);
    Files::Data().Delete(name);
    mustFetch = !isStored || Files::Data().Has(name);
  }
  request.Fail(error);
}

void ArchiveStore::UnloadCachedAssetBundlesAsync() {
  for (const auto& [name, request] : open_)
    if (request.done()) request.answer()->Unload();
  std::erase_if(open_, [](const auto& each) { return each.second.ended(); });
}
