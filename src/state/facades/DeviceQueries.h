#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "base/Request.h"
#include "core/data/GameTypes.h"
#include "state/facades/Preference.h"

// What the game asks of the device it runs on.
struct DeviceQueries {
  // Versions are decimal numbers: 15.3. One that is none counts as 0.
  static float APPLICATION_VERSION();

  // "fi_FI"
  static std::string GetLocaleCode();
  // The game's language that suits the device; English when none does.
  static MyGame::Languages GetMyGameLanguage();

  // Offline, the player may be told so.
  static bool NetworkAvailable(bool showPrompt);
  static bool NetworkAvailableAlert();
  // Offline the player is told so instead.
  static void OpenLink(const std::string& address);

  // The file for today's picture of a look; a later one takes its place.
  static std::string ScreenShotName();
  // Ends with the picture's address in the player's gallery.
  static Request<std::string> SaveImageToGallery(std::string png, std::string_view title,
                                                 std::string_view description);

  static constexpr Preference<int> ftue_intro_shown{"ftue_intro_shown"};
  static constexpr Preference<bool> HasAgreedConsent{"HasAgreedConsent"};

  struct TimeHelper {
    // Milliseconds since the first of January 1970, universal time.
    static int64_t GetCurrentEpochTime();
    // A time span as "01d:02h:03m:04s"; nothing for a negative one.
    static std::string formatEpochTime(int64_t epoch);
    static std::string PrintEpochToLocalTime(int64_t epoch);
  };
};
