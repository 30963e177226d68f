#pragma once

#include <string>
#include <string_view>

// Which set runs, where its meta archive lies, and from when on the mode is open. It comes from afar and is
// kept between runs.
class SetConfig {
 public:
  // What differs between events and challenges.
  struct Names {
    const char* idKey;  // in its JSON
    const char* file;
    const char *builtIn, *builtInDefault;  // in the app
    const char* remoteKey;
  };
  explicit SetConfig(const Names& names) : names_(names) {}

  // 0 or less: no set runs.
  int setId = 0;
  std::string eventSetBundleName;
  int eventSetBundleVersion = 0;
  // The first is the app's own, and wins over what comes from afar.
  std::string bundleUrl, bundleUrl_Android;
  int unlocksAfterLevel = 0, hasNewEvent = 0;
  float coinMultiplier = 0;

  const std::string& BundleUrl() const { return bundleUrl.empty() ? bundleUrl_Android : bundleUrl; }
  bool hasNewEventInSet() const { return hasNewEvent == 1; }

  // The app's own values, and over them the stored ones. False: none are stored.
  bool InitConfig();
  // The remote service's values, or the app's default ones when it has none. False: they can't be read.
  bool TakeRemote();
  void SaveData() const;

  // All or nothing. False: the text is no configuration.
  bool setJson(std::string_view json);
  std::string getJson() const;

  // Both save.
  void SetUnlocksAfterLevel(int level);
  void SetCoinMultiplier(float multiplier);

 private:
  Names names_;
};
