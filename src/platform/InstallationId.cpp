#include "platform/InstallationId.h"

#include <random>

#include "base/Clock.h"
#include "platform/Files.h"
#include "platform/StandIn.h"

namespace InstallationId {
namespace {

constexpr std::string_view fileName = "installation.id";

// From the moment of the first start, so that a script's run always gives the same one.
std::string NewId() {
  constexpr std::string_view letters = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-_";
  std::mt19937_64 generator(static_cast<uint64_t>(Clock::DeviceMilliseconds()));
  std::string id = "f";
  while (id.size() < 22) id.push_back(letters[generator() % letters.size()]);
  return id;
}

// A full disk didn't take it: it counts for this run, and each call tries again.
std::string unsaved;

std::string CurrentId() {
  std::string id = Files::Data().Read(fileName).value_or("");
  if (!id.empty()) return id;
  id = unsaved.empty() ? NewId() : unsaved;
  Files::Data().WriteLater(fileName, id, [id](bool written) { unsaved = written ? "" : id; });
  return id;
}

}  // namespace

Request<std::string> Id() {
  return StandIn::Ask<std::string>("installation.id",
                                   [](const auto& request) { request.Finish(CurrentId()); });
}

Request<std::string> Token() {
  return StandIn::Ask<std::string>("installation.token",
                                   [](const auto& request) { request.Finish(CurrentId() + ":token"); });
}

}  // namespace InstallationId
