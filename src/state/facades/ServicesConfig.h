#pragma once

#include <string>

#include "base/Json.h"

// How the app is known outside and which pages it opens: from the built-in text "ZelqServicesConfig".
struct ServicesConfig {
  struct AppConfig {
    std::string AppName, FeedbackUrl, WorldClockUrl, WorldClockUrlJSON, GameId;
    float AppVersion = 0;
  };
  struct DefaultValues {
    // The data of the games that are promoted, and the pages behind the game's own buttons.
    std::string InterstitialLink, MoreGameUrl, AlsoPlayUrl, UpdateUrl, ExitAdURL;
  };
  struct PrivacyConfig {
    std::string PrivacyPolicyURL, TermsOfServiceURL;
  };
  struct InstagramConfig {
    std::string PageURL;
  };
  struct RateUsConfig {
    std::string Android, iOS, iOSPre7;
    const std::string& RateUsLink() const { return Android; }
  };
  struct PNSConfig {
    std::string Host, PNSId, GCMId, Environment;
  };
  struct IAPConfig {
    bool DoesPurchaseUnlockNoAds = false;
  };
  // An advertising service's name for the app.
  struct AdConfig {
    std::string AppKey;
  };

  static Json ConfigJson;
  static AppConfig APP_CONFIG;
  static DefaultValues DEFAULT_VALUES;
  static PrivacyConfig PRIVACY_CONFIG;
  static InstagramConfig INSTAGRAM_CONFIG;
  static RateUsConfig RATE_US_CONFIG;
  static PNSConfig PNS_CONFIG;
  static IAPConfig IAP_CONFIG;
  static AdConfig IRONSOURCE_CONFIG, AMAZON_CONFIG;
  static constexpr const char* PNS_ENVIRONMENT = "production";
  static constexpr const char* GET_COUNTRY_WEBSERVICE_URL =
      "https://country.styling.example/users/get_country";

  // Once, by the first scene. The remote values follow as soon as they have arrived.
  static void InitConfig();
};
