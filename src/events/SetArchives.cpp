#include "events/SetArchives.h"

#include <algorithm>

#include "base/Jobs.h"
#include "base/Log.h"
#include "content/ArchiveStore.h"
#include "platform/Files.h"
#include "platform/Http.h"
#include "platform/Preferences.h"

namespace SetArchives {
namespace {

// In seconds. A slow download goes on.
constexpr int longestSilence = 20;
// Room that must be free, in sizes of the archive.
constexpr double reserve = 1.5;

using Opener = std::function<Result<AssetBundlePointer>()>;

// Refused: it is damaged. Failed: the device couldn't read it.
Request<Nothing> ReadLater(const Order& order, Opener open) {
  const Request<Nothing> request;
  const auto error = std::make_shared<std::optional<std::string>>();
  const auto wasRead = std::make_shared<bool>(false);
  Jobs::Run(
      [error, wasRead, open = std::move(open), read = order.read] {
        try {
          const Result<AssetBundlePointer> archive = open();
          *wasRead = true;
          archive ? read(*archive) : void(*error = archive.error());
        } catch (const std::exception& thrown) {
          *error = thrown.what();
        }
      },
      [error, wasRead, request, name = order.name] {
        if (!*error) return request.Finish({});
        LogWarning("the archive " + name + (*wasRead ? " is damaged: " : " can't be read: ") + **error);
        *wasRead ? request.Refuse(**error) : request.Fail(**error);
      });
  return request;
}

Request<Nothing> ReadFile(const Order& order, const Folder& folder) {
  return ReadLater(
      order, [name = order.name, path = folder.PathOf(order.name)] { return AssetBundle::Open(name, path); });
}

bool IsStored(const Order& order) {
  return Files::Data().HasFile(order.name) && Preferences::Int(order.name, -1) >= order.version;
}

void Keep(const Order& order, std::function<std::string()> bytes) {
  Files::Data().WriteLater(order.name, std::move(bytes),
                           [name = order.name, version = order.version](bool written) {
                             if (written) Preferences::SetInt(name, version);
                           });
}

Routine Watch(const Order& order, Request<WebReply> download) {
  do {
    order.onDownload(std::min(download.progress(), 0.99f));
    co_await NextFrame();
  } while (!download.ended());
}

RoutineFor<Outcome> Fetch(const Order& order) {
  const Http::Download download{Http::Send({.address = order.address, .longestSilence = longestSilence})};
  const Request<WebReply> reply = download.reply;
  co_await Watch(order, reply);
  if (reply.answer().fellSilent) co_return Outcome::Stalled;
  if (!reply.done() || reply.answer().body.empty()) co_return Outcome::Failed;

  const double megabytes = static_cast<double>(reply.answer().body.size()) / 1'000'000;
  if (!order.isMeta && Files::FreeMegabytes() <= reserve * megabytes) co_return Outcome::NoRoom;
  order.onDownload(1);
  const auto bytes = [reply] { return reply.answer().body; };
  const Request<Nothing> reading =
      ReadLater(order, [name = order.name, bytes] { return AssetBundle::OpenBytes(name, bytes()); });
  co_await reading;
  if (!reading.done()) co_return Outcome::Failed;
  Keep(order, bytes);
  co_return Outcome::Read;
}

}  // namespace

bool IsName(std::string_view name) {
  // Folders are made when they are first needed, and a file of their name would stand in their way.
  constexpr std::string_view folders[] = {"Profile", "Inventory", "eventheaders"};
  const bool isFolder = Files::Data().Has(name) && !Files::Data().HasFile(name);
  return ArchiveStore::IsArchiveName(name) && !isFolder && !std::ranges::count(folders, name);
}

void Forget(const std::string& name) {
  if (!IsName(name)) return;
  Files::Data().Delete(name);
  Preferences::Delete(name);
}

bool IsOnDevice(const Order& order) {
  return IsName(order.name) && (IsStored(order) || Files::Packed().HasFile(order.name));
}

RoutineFor<Outcome> Obtain(Order order) {
  if (!IsName(order.name)) co_return Outcome::BadName;
  if (IsStored(order)) {
    const Request<Nothing> stored = ReadFile(order, Files::Data());
    co_await stored;
    if (stored.done()) co_return Outcome::Read;
    if (stored.ending() == Ending::Failed) co_return Outcome::Failed;
  }
  if (Files::Data().HasFile(order.name)) Forget(order.name);
  if (Files::Packed().HasFile(order.name)) {
    const Request<Nothing> packed = ReadFile(order, Files::Packed());
    co_await packed;
    if (packed.done() && order.isMeta)
      Keep(order, [name = order.name] { return Files::Packed().Read(name).value_or(""); });
    if (packed.done()) co_return Outcome::Read;
  }
  co_return co_await Fetch(order);
}

}  // namespace SetArchives
