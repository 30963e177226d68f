#include "platform/Device.h"

#include <algorithm>
#include <utility>

#include "base/AppSettings.h"
#include "base/AppVersion.h"
#include "base/Date.h"
#include "base/Format.h"
#include "base/Json.h"
#include "platform/Files.h"
#include "platform/Outbox.h"
#include "platform/StandIn.h"
#include "platform/SystemSheet.h"

namespace Device {
namespace {

using Kind = SystemSheet::Kind;

bool staysAwake = false;

int Whole(std::string_view setting, int otherwise) {
  return static_cast<int>(AppSettings::Number(setting, otherwise));
}

}  // namespace

Network Reachability() {
  const std::string network = AppSettings::Get("device.network", "wifi");
  if (network == "none") return Network::None;
  return network == "mobile" ? Network::Mobile : Network::Wifi;
}

bool IsOnline() { return Reachability() != Network::None; }

int DotsPerInch() { return Whole("device.dpi", 420); }
int MemoryMegabytes() { return Whole("device.memory", 6000); }
int SdkLevel() { return Whole("device.sdk", 33); }
std::string AppVersion() { return AppSettings::Get("device.version", appVersion); }
std::string Id() { return AppSettings::Get("device.id", "5e1f0c3a9b7d4286"); }
std::string Model() { return AppSettings::Get("device.model", "Paper Phone 5"); }
std::string Name() { return AppSettings::Get("device.name", "My phone"); }
std::string System() { return AppSettings::Get("device.system", "Android OS 13 / API-33"); }
std::string Locale() { return AppSettings::Get("device.locale", "en_US"); }
std::string Language() {
  constexpr std::pair<std::string_view, const char*> byCode[] = {
      {"ar", "Arabic"},     {"da", "Danish"},     {"de", "German"},
      {"es", "Spanish"},    {"fr", "French"},     {"id", "Indonesian"},
      {"it", "Italian"},    {"ja", "Japanese"},   {"ko", "Korean"},
      {"nl", "Dutch"},      {"no", "Norwegian"},  {"pl", "Polish"},
      {"pt", "Portuguese"}, {"ro", "Romanian"},   {"ru", "Russian"},
      {"sv", "Swedish"},    {"th", "Thai"},       {"tr", "Turkish"},
      {"uk", "Ukrainian"},  {"vi", "Vietnamese"}, {"zh", "ChineseSimplified"}};
  const std::string locale = Locale();
  const auto known = std::ranges::find(byCode, std::string_view(locale).substr(0, locale.find('_')),
                                       &std::pair<std::string_view, const char*>::first);
  return AppSettings::Get("device.language", known == std::end(byCode) ? "English" : known->second);
}
std::string Country() {
  const std::string locale = Locale();
  return AppSettings::Get("device.country", locale.substr(std::min(locale.find('_') + 1, locale.size())));
}

void OpenLink(std::string_view address) {
  Outbox::Send("link", {{"address", address}});
  SystemSheets::Show({.kind = Kind::Link,
                      .title = "Browser",
                      .text = std::string(address),
                      .buttons = {{"back", "Back to the game"}},
                      .backButton = "back"});
}

void Share(std::string_view text, std::string_view picture, std::string_view subject,
           std::string_view title) {
  Outbox::Send(
      "share",
      {{"text", text}, {"subject", subject}, {"pictureBytes", static_cast<int64_t>(picture.size())}});
  SystemSheets::Show({.kind = Kind::Share,
                      .title = title.empty() ? "Share" : std::string(title),
                      .text = std::string(text),
                      .buttons = {{"share", "Send"}, {"cancel", "Cancel"}},
                      .backButton = "cancel",
                      .picture = std::string(picture)});
}

Request<std::string> AddToGallery(std::string png, std::string_view title, std::string_view description) {
  const Date::Reading now = Date::Now().Read();
  const std::string stamp = Format("{0:D4}{1:D2}{2:D2}-{3:D2}{4:D2}{5:D2}", now.year, now.month, now.day,
                                   now.hour, now.minute, now.second);
  std::string name = "gallery/" + stamp + ".png";
  for (int copy = 2; Files::Outside().Has(name); ++copy) name = Format("gallery/{0}-{1}.png", stamp, copy);
  Outbox::Send("gallery", {{"file", name}, {"title", title}, {"description", description}});
  return StandIn::Ask<std::string>("device.gallery", [name, png = std::move(png)](const auto& request) {
    Files::Outside().WriteLater(name, png, [name, request](bool written) {
      if (written)
        request.Finish("content://media/" + name);
      else
        request.Fail("no space left");
    });
  });
}

void ShowToast(std::string_view text) {
  Outbox::Send("toast", {{"text", text}});
  SystemSheets::Show({.kind = Kind::Toast, .text = std::string(text), .countdown = 2});
}

void SetClipboard(std::string_view text) { Outbox::Send("clipboard", {{"text", text}}); }

void KeepAwake(bool awake) { staysAwake = awake; }
bool StaysAwake() { return staysAwake; }

}  // namespace Device
