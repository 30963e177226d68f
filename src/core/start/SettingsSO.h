#pragma once

#include <memory>
#include <string>

#include "base/Fields.h"

namespace ZelqPlugin::CustomProjectSettings {

// Which build of the app this is, from the asset "CustomProjectSettingsSO".
class SettingsSO {
 public:
  struct ProjectSettings {
    std::string appName_Android, bundleVersion_Android;
    int bundleVersionCode = 0;
    std::string bundleIdentifier_Android, texturePath_Android;
    bool muteOtherAudioSources_Android = false;
    std::string appName_iOS, bundleVersion_iOS, buildNumber, bundleIdentifier_iOS, texturePath_iOS;
    bool muteOtherAudioSources_iOS = false;
    FIELDS(appName_Android, bundleVersion_Android, bundleVersionCode, bundleIdentifier_Android,
           texturePath_Android, muteOtherAudioSources_Android, appName_iOS, bundleVersion_iOS, buildNumber,
           bundleIdentifier_iOS, texturePath_iOS, muteOtherAudioSources_iOS)
  };
  ProjectSettings projectSettings;
  FIELDS(projectSettings)

  static std::shared_ptr<const SettingsSO> Load();

  const std::string& bundleVersion() const { return projectSettings.bundleVersion_Android; }
  std::string versionCode() const { return std::to_string(projectSettings.bundleVersionCode); }
  const std::string& productName() const { return projectSettings.appName_Android; }
  const std::string& bundleIdentifier() const { return projectSettings.bundleIdentifier_Android; }
};

}  // namespace ZelqPlugin::CustomProjectSettings
