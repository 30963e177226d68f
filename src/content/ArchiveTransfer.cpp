#include "content/ArchiveTransfer.h"

#include <algorithm>
#include <cmath>
#include <map>

#include "base/Format.h"
#include "base/Jobs.h"
#include "content/ArchiveStore.h"
#include "content/KnownArchive.h"
#include "platform/Device.h"
#include "platform/Files.h"
#include "platform/Http.h"

namespace {

struct Transfer {
  Request<WebReply> download;
  Request<double> whole;
  int askers = 0;
};
std::map<std::string, Transfer> underWay;

void Keep(const std::string& path, const Request<WebReply>& download, double budget,
          const Request<double>& whole) {
  constexpr double reserve = 1.5;
  const double size = static_cast<double>(download.answer().body.size()) / 1'000'000;
  if (budget <= size * reserve)
    return whole.Refuse(
        Format("MEMEORY IS FULL AVAILABLE: {0} (fileSize * 1.5f): {1}", budget, size * reserve));
  Files::Data().WriteLater(
      path, [download] { return download.answer().body; },
      [=](bool written) { written ? whole.Finish(size) : whole.Refuse("there is no room for " + path); });
}

void CheckAndKeep(const std::string& path, const Request<WebReply>& download, double budget,
                  const Request<double>& whole) {
  if (!download.done()) return whole.Fail(download.error());
  const auto damage = std::make_shared<std::string>();
  Jobs::Run(
      [=, known = KnownArchive(path)] {
        const std::string& bytes = download.answer().body;
        const auto archive = AssetBundle::OpenBytes(path.substr(path.rfind('/') + 1), bytes);
        // Another one under this name would be kept for ever.
        if (!archive)
          *damage = archive.error();
        else if (!known.IsServedBy(**archive, bytes))
          *damage = path + " is another archive";
      },
      [=] { damage->empty() ? Keep(path, download, budget, whole) : whole.Fail(*damage); });
}

void Forget(const std::string& path) {
  underWay.erase(path);
  Device::KeepAwake(!underWay.empty());
}

// What has arrived whole is kept, also when nobody waits for it any more.
void Leave(const std::string& path) {
  const auto found = underWay.find(path);
  if (found == underWay.end() || --found->second.askers > 0 || found->second.download.ended()) return;
  found->second.download.Abandon();
  Forget(path);
}

void PassOn(const Request<double>& from, const Request<double>& to) {
  if (from.done()) return to.Finish(from.answer());
  from.ending() == Ending::Refused ? to.Refuse(from.error()) : to.Fail(from.error());
}

}  // namespace

Request<double> ArchiveTransfer::Begin(const std::string& path, Terms terms) {
  const auto [entry, isNew] = underWay.try_emplace(path);
  const Request<double> whole = entry->second.whole, share;
  ++entry->second.askers;
  share.OnAbandon([path] { Leave(path); });
  if (isNew) whole.ThenForever([path](const auto&) { Forget(path); });
  whole.ThenForever([share](const Request<double>& ended) { PassOn(ended, share); });
  if (!isNew) return share;

  Device::KeepAwake(true);
  const Request<WebReply> download = entry->second.download =
      Http::Send({.address = ArchiveStore::address + path, .longestSilence = terms.longestSilence});
  download.ThenForever(
      [=](const Request<WebReply>& ended) { CheckAndKeep(path, ended, terms.budget, whole); });
  return share;
}

float ArchiveTransfer::Progress(const std::string& path) {
  const auto found = underWay.find(path);
  return found == underWay.end() ? 0 : found->second.download.progress();
}

double ArchiveTransfer::DiskBudget() {
  constexpr int margin = 5;
  return Files::FreeMegabytes() - margin;
}

double ArchiveTransfer::PauseAfter(int failures) {
  constexpr double first = 0.5, longest = 60;
  return std::min(first * std::exp2(failures - 1), longest);
}
