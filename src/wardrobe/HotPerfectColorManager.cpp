#include "wardrobe/HotPerfectColorManager.h"

#include "base/Json.h"
#include "base/Log.h"
#include "core/services/RemoteConfigManager.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"

void HotPerfectColorConfig::FromJson(std::string_view json) {
  if (json.empty()) return;
  RemoteHPData colours;
  if (Json::Parse(json).IsObject() && ::FromJson(colours, json))
    remoteHPData = colours;
  else
    LogWarning("the colours of hot and perfect tags can't be read");
}

namespace Zelq {
namespace {

const ComponentType<HotPerfectColorManager> type;

// One for the whole run: what came from afar stays for later screens.
HotPerfectColorConfig& Config() {
  static HotPerfectColorConfig builtIn;
  const auto asset = Resources::Data<HotPerfectColorConfig>("HotPerfectColorConfig");
  return asset ? *asset : builtIn;
}

Color Parsed(const std::string& text, Color otherwise) {
  ParseColor(text, otherwise);
  return otherwise;
}
constexpr Color red{1, 0, 0, 1}, white{1, 1, 1, 1};

}  // namespace

Ref<HotPerfectColorManager> HotPerfectColorManager::Instance;

void HotPerfectColorManager::OnCreate() {
  if (Instance)
    node().Destroy();
  else
    Instance = *this;
}

void HotPerfectColorManager::InitilizeRemote() {
  RemoteConfigManager::WhenLoaded(*this, &HotPerfectColorManager::OnRemoteConfigLoaded);
}
void HotPerfectColorManager::OnRemoteConfigLoaded() {
  Config().FromJson(RemoteConfigManager::FetchString("hot_perfect_color_data", ""));
}

Color HotPerfectColorManager::GetHotImageColor() { return Parsed(Config().remoteHPData.hot_tag_color, red); }
Color HotPerfectColorManager::GetPerfectImageColor() {
  return Parsed(Config().remoteHPData.perfect_tag_color, red);
}
Color HotPerfectColorManager::GetHotFontColor() {
  return Parsed(Config().remoteHPData.hot_tag_font_color, white);
}
Color HotPerfectColorManager::GetPerfectFontColor() {
  return Parsed(Config().remoteHPData.perfect_tag_font_color, white);
}

}  // namespace Zelq
