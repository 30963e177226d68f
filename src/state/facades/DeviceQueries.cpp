/*
 * Answers the game's questions about app version, language, connection, files and time, mostly by
 * turning what Device, Files and Date report into the game's own types and texts. The language is
 * derived from the locale first and from the system language after that. What needs a connection
 * goes through one check, which can also open a panel that tells the player.
 */
#include "state/facades/DeviceQueries.h"

#include "base/Clock.h"
#include "base/Date.h"
#include "base/Format.h"
#include "base/Text.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "platform/Device.h"
#include "platform/Files.h"
#include "state/facades/Values.h"

using MyGame::Languages;

float DeviceQueries::APPLICATION_VERSION() {
  float version = 0;
  Values::FloatTryParse(Device::AppVersion(), version);
  return version;
}

std::string DeviceQueries::GetLocaleCode() {
  const std::string locale = Device::Locale();
  // GetMyGameLanguage searches this text, so an unknown locale is replaced here and not left to
  // each caller.
  return locale.empty() ? "en_US" : locale;
}

Languages DeviceQueries::GetMyGameLanguage() {
  // Languages that devices don't name go by their locales.
  constexpr std::pair<std::string_view, Languages> byLocale[] = {{"fi", Languages::Finnish},
                                                                 {"fil", Languages::Filipino},
                                                                 {"kk", Languages::Kazakh},
                                                                 {"ms", Languages::MalayBahasa}};
  const std::string locale = GetLocaleCode();
  for (const auto& [code, language] : byLocale) {
    // The separator belongs to the search: "fil_PH" contains "fi" but not "fi_", so it passes the
    // Finnish entry and is found as Filipino. Both ways of writing a locale, with "_" and with
    // "-", count.
    if (Contains(locale, std::string(code) + "_") || Contains(locale, std::string(code) + "-"))
      return language;
  }
  const std::string system = Device::Language();
  // The two Chinese names differ from those in the enum, so the lookup by name below needs them
  // handled first.
  if (system == "ChineseSimplified") return Languages::Mandarin;
  if (system == "ChineseTraditional") return Languages::TraditionalChinese;
  int64_t value = 0;
  // The other languages are found by name, so the enum's names have to match those that Device
  // gives.
  return EnumNames::Of<Languages>().Find(system, value) ? static_cast<Languages>(value) : Languages::English;
}

static bool IsOnline(std::string_view panel) {
  if (Device::IsOnline()) return true;
  // An empty panel name asks for a silent check. Otherwise the scene is added to those already
  // open, with the panel's name passed along.
  if (!panel.empty()) LevelLoader::LoadLevelAdditive(Strings::SCENE_NO_INTERNET, panel);
  return false;
}
bool DeviceQueries::NetworkAvailable(bool showPrompt) {
  return IsOnline(showPrompt ? Strings::POPUP_NO_INTERNET_PANEL : std::string_view());
}
bool DeviceQueries::NetworkAvailableAlert() { return IsOnline(Strings::POPUP_OTHER_NO_INTERNET_PANEL); }
void DeviceQueries::OpenLink(const std::string& address) {
  if (NetworkAvailable(true)) Device::OpenLink(address);
}

std::string DeviceQueries::ScreenShotName() {
  const Date::Reading today = Date::Now().Read();
  // On the 7th of March 2024 the file is Bruq_2024-03-07.png. The padding keeps the names in order
  // of date when they are sorted as text.
  return Files::Data().PathOf(
      Format("Bruq_Gallery/Bruq_{0:D4}-{1:D2}-{2:D2}.png", today.year, today.month, today.day));
}

Request<std::string> DeviceQueries::SaveImageToGallery(std::string png, std::string_view title,
                                                       std::string_view description) {
  return Device::AddToGallery(std::move(png), title, description);
}

int64_t DeviceQueries::TimeHelper::GetCurrentEpochTime() { return Clock::DeviceMilliseconds(); }

std::string DeviceQueries::TimeHelper::formatEpochTime(int64_t epoch) {
  if (epoch < 0) return {};
  const int64_t seconds = epoch / 1000;
  // For 93,784,000 milliseconds, seconds is 93,784: 1 day, 26 hours % 24 = 2, 1563 minutes % 60 =
  // 3, and 4 seconds, so "01d:02h:03m:04s". Days aren't wrapped, and a part of a second is
  // dropped.
  return Format("{0:D2}d:{1:D2}h:{2:D2}m:{3:D2}s", seconds / 86'400, seconds / 3600 % 24, seconds / 60 % 60,
                seconds % 60);
}

std::string DeviceQueries::TimeHelper::PrintEpochToLocalTime(int64_t epoch) {
  return Date::FromEpochMilliseconds(epoch).Text();
}
