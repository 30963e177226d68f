#include "core/start/SettingsSO.h"

#include "engine/Resources.h"

using ZelqPlugin::CustomProjectSettings::SettingsSO;

std::shared_ptr<const SettingsSO> SettingsSO::Load() {
  if (const auto settings = Resources::Data<SettingsSO>("CustomProjectSettingsSO")) return settings;
  return std::make_shared<const SettingsSO>();
}
