#include "state/facades/ServicesConfig.h"

#include <stdexcept>

#include "core/services/RemoteConfigManager.h"
#include "state/facades/RemoteValues.h"
#include "state/facades/Values.h"

using Config = ServicesConfig;

Json Config::ConfigJson;
Config::AppConfig Config::APP_CONFIG;
Config::DefaultValues Config::DEFAULT_VALUES;
Config::PrivacyConfig Config::PRIVACY_CONFIG;
Config::InstagramConfig Config::INSTAGRAM_CONFIG;
Config::RateUsConfig Config::RATE_US_CONFIG;
Config::PNSConfig Config::PNS_CONFIG;
Config::IAPConfig Config::IAP_CONFIG;
Config::AdConfig Config::IRONSOURCE_CONFIG, Config::AMAZON_CONFIG;

void Config::InitConfig() {
  ConfigJson = Values::LoadTextAsset("ZelqServicesConfig");
  if (!ConfigJson.IsObject()) throw std::runtime_error("the app has no ZelqServicesConfig");

  const Json &app = ConfigJson["App"], &pages = ConfigJson.At("DefaultValues/Android"),
             &permission = ConfigJson["PermissionLinks"], &rating = ConfigJson["RateUsLinks"],
             &push = ConfigJson.At("PNS/Android");
  APP_CONFIG = {.AppName = app["Name"].Text(),
                .FeedbackUrl = app["FeedbackUrl"].Text(),
                .WorldClockUrl = app["WorldClockUrl"].Text(),
                .WorldClockUrlJSON = app["WorldClockUrlJSON"].Text(),
                .GameId = app["GameIdAndroid"].Text(),
                .AppVersion = static_cast<float>(app["Android"].Number())};
  DEFAULT_VALUES = {.InterstitialLink = pages["InterstitialLink"].Text(),
                    .MoreGameUrl = pages["MoreGamesUrl"].Text(),
                    .AlsoPlayUrl = pages["AlsoPlayUrl"].Text(),
                    .UpdateUrl = pages["UpdateUrl"].Text(),
                    .ExitAdURL = pages["ExitAdURL"].Text()};
  PRIVACY_CONFIG = {permission["PrivacyLink"].Text(), permission["ToSLink"].Text()};
  INSTAGRAM_CONFIG = {ConfigJson.At("InstagramLinks/PageLink").Text()};
  RATE_US_CONFIG = {rating["Android"].Text(), rating["iOS"].Text(), rating["iOSPre7"].Text()};
  PNS_CONFIG = {push["Host"].Text(), push["Id"].Text(), push["GCMId"].Text(), PNS_ENVIRONMENT};
  IAP_CONFIG = {ConfigJson.At("IAP/Android/DoesPurchaseUnlockNoAds").Flag()};
  IRONSOURCE_CONFIG = {ConfigJson.At("Ads/IronSource/Android/AppKey").Text()};
  AMAZON_CONFIG = {ConfigJson.At("Ads/Amazon/Android/AppKey").Text()};

  RemoteConfigManager::WhenLoaded(RemoteValues::OnRemoteConfigLoaded);
}
