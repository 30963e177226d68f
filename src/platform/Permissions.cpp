#include "base/AppSettings.h"
#include "base/Json.h"
#include "base/Text.h"
#include "platform/Device.h"
#include "platform/StandIn.h"
#include "platform/SystemSheet.h"

// What the player has allowed the app is remembered by the device, not by the app.
namespace Device {
namespace {

constexpr std::string_view memory = "permissions";
// After the second refusal the system asks no more.
constexpr int mostRefusals = 2;

std::string ShortName(std::string_view name) {
  return ToLower(name.substr(std::min(name.rfind('.') + 1, name.size())));
}

std::string Setting(std::string_view name) { return AppSettings::Get("permission." + ShortName(name)); }

void Remember(std::string_view name, const Json& choice) {
  Json choices = StandIn::Remembered(memory);
  choices.Set(name, choice);
  StandIn::Remember(memory, choices);
}

// Granted is remembered as true, refusals are counted.
Permission Read(const Json& choice) {
  if (choice.Flag()) return Permission::Granted;
  const int64_t refusals = choice.Whole();
  return refusals > 0 && refusals < mostRefusals ? Permission::ShouldAsk : Permission::Denied;
}

std::string Question(const std::string& shortName) {
  if (shortName == "post_notifications") return "Allow the game to send you notifications?";
  if (shortName == "write_external_storage") return "Allow the game to save pictures on your phone?";
  return "Allow the game to use " + Replace(shortName, "_", " ") + "?";
}

}  // namespace

Permission PermissionFor(std::string_view name) {
  const std::string setting = Setting(name);
  if (setting == "granted") return Permission::Granted;
  if (setting == "ask") return Permission::ShouldAsk;
  if (setting == "denied") return Permission::Denied;
  return Read(StandIn::Remembered(memory)[name]);
}

Request<Permission> AskPermission(std::string_view name) {
  const Request<Permission> request;
  const int64_t refusals = StandIn::Remembered(memory)[name].Whole();
  const Permission now = PermissionFor(name);
  if (now == Permission::Granted || refusals >= mostRefusals || !Setting(name).empty()) {
    request.Finish(now);
    return request;
  }
  const SheetAnswer answer = SystemSheets::Show({.kind = SystemSheet::Kind::Permission,
                                                 .text = Question(ShortName(name)),
                                                 .buttons = {{"allow", "Allow"}, {"deny", "Don't allow"}},
                                                 .backButton = "deny"});
  answer.ThenForever([request, refusals, name = std::string(name)](const SheetAnswer& pressed) {
    const bool allowed = pressed.answer() == "allow";
    Remember(name, allowed ? Json(true) : Json(refusals + 1));
    request.Finish(PermissionFor(name));
  });
  return request;
}

void OpenAppSettings() {
  const SheetAnswer answer =
      SystemSheets::Show({.kind = SystemSheet::Kind::AppSettings,
                          .title = "App settings",
                          .text = "Permissions of the game",
                          .buttons = {{"allow", "Allow all"}, {"back", "Back to the game"}},
                          .backButton = "back"});
  answer.ThenForever([](const SheetAnswer& pressed) {
    if (pressed.answer() != "allow") return;
    const Json choices = StandIn::Remembered(memory);
    for (const auto& [name, choice] : choices.members()) Remember(name, true);
  });
}

}  // namespace Device
