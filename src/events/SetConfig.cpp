#include "events/SetConfig.h"

#include "base/Json.h"
#include "base/Log.h"
#include "base/Text.h"
#include "core/services/RemoteConfigManager.h"
#include "engine/Resources.h"
#include "platform/Files.h"
#include "platform/PackedText.h"
#include "state/records/SavedFile.h"

namespace {

// Reads numbers, also such that stand in quotes. What is absent is 0.
struct Numbers {
  const Json& json;
  bool areSound = true;

  double operator[](std::string_view key) {
    const Json& value = json[key];
    const std::optional<double> number = value.IsNumber() ? value.Number() : ParseNumber(value.Text());
    if (number && std::abs(*number) <= INT32_MAX) return *number;
    areSound = areSound && !value;
    return 0;
  }
  int Whole(std::string_view key) { return static_cast<int>((*this)[key]); }
};

}  // namespace

bool SetConfig::InitConfig() {
  const std::string builtIn = Resources::Text(names_.builtIn).value_or("");
  setJson(builtIn);
  bundleUrl = Json::Parse(builtIn)["ownBundleUrl"].Text();
  const std::optional<std::string> bytes = Files::Data().Read(names_.file);
  return bytes && setJson(UnpackText(*bytes).value_or(""));
}

bool SetConfig::TakeRemote() {
  std::string text = RemoteConfigManager::FetchString(names_.remoteKey, "");
  if (text.empty()) text = Resources::Text(names_.builtInDefault).value_or("");
  if (setJson(text)) return true;
  if (!text.empty()) LogWarning(std::string(names_.remoteKey) + " can't be read");
  return false;
}

void SetConfig::SaveData() const {
  SavedFile::WriteText(names_.file, [json = getJson()] { return json; });
}

bool SetConfig::setJson(std::string_view text) {
  const Json json = Json::Parse(text);
  if (!json.IsObject()) return false;
  Numbers numbers{json};
  SetConfig read = *this;
  read.setId = numbers.Whole(names_.idKey);
  read.eventSetBundleName = json["metaBundleName"].Text();
  read.eventSetBundleVersion = numbers.Whole("metaBundleVersion");
  read.bundleUrl_Android = json["bundleUrl"].Text(bundleUrl_Android);
  read.unlocksAfterLevel = numbers.Whole("unlocksAfterLevel");
  if (json["hasNewEvent"]) read.hasNewEvent = numbers.Whole("hasNewEvent");
  read.coinMultiplier = static_cast<float>(numbers["coinMultiplier"]);
  if (numbers.areSound) *this = read;
  return numbers.areSound;
}

std::string SetConfig::getJson() const {
  return Json(Json::Members{{names_.idKey, setId},
                            {"metaBundleName", eventSetBundleName},
                            {"metaBundleVersion", eventSetBundleVersion},
                            {"bundleUrl", BundleUrl()},
                            {"unlocksAfterLevel", unlocksAfterLevel},
                            {"hasNewEvent", hasNewEvent},
                            {"coinMultiplier", ParseNumber(ToText(coinMultiplier)).value_or(0)}})
      .Write();
}

void SetConfig::SetUnlocksAfterLevel(int level) {
  unlocksAfterLevel = level;
  SaveData();
}

void SetConfig::SetCoinMultiplier(float multiplier) {
  coinMultiplier = multiplier;
  SaveData();
}
