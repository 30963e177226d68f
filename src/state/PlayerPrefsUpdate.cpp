#include "state/PlayerPrefsUpdate.h"

#include <algorithm>
#include <string>

#include "core/GameDatas.h"
#include "core/data/Strings.h"
#include "platform/Device.h"
#include "platform/Files.h"
#include "platform/Preferences.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"

namespace ChassisUpdate {

namespace {

constexpr std::string_view marker = "CHASSIS_UPDATE_IS_NEEDED";

int Take(const std::string& key) {
  const int value = Preferences::Int(key);
  Preferences::Delete(key);
  return value;
}

void Port(MyGame::EventCategory family, int level) {
  const std::string ending = "-" + std::string(NameOf(family)) + "-" + std::to_string(level);
  EventInfo& look = *ZelqPlayerState::GetEventInfo(family, level, false);
  look.isCracked |= Take("isCracked" + ending) != 0;
  look.score = std::max(look.score, static_cast<float>(Take("Score" + ending)) / 10);
}

// Where the versions in between looked for them.
template <class Looks>
void WriteList(std::string_view name, const Looks& looks) {
  std::string json;
  for (const auto& look : looks) json += (json.empty() ? "" : ",") + ToJson(look);
  const std::string file = std::string(name) + ".json";
  Files::Data().WriteLater(file, "[" + json + "]", [file](bool written) {
    if (!written) Device::ShowToast(file + " could not be written");
  });
}

}  // namespace

// On a full device nothing could be saved, and the results must not be lost: they wait.
bool PlayerPrefsUpdate::IsNeeded() { return Preferences::Has(marker) && GameDatas::DiskSpaceAvailable(); }

void PlayerPrefsUpdate::UpdateLevelPrefs() {
  for (int level = 0; level < ZelqGameConstants::GetMaxLevel(GameMode::SinglePlayer); ++level) {
    Port(MyGame::EventCategory::StyleDiary, level);
    Port(MyGame::EventCategory::OnlineContest, level);
  }
  Preferences::Delete(marker);
  ZelqPlayerState::Save(false);
  const PlayerStateScriptObj& player = ScriptableObjectHolder::instance.PlayerStateScriptObj;
  WriteList(Strings::SINGLEPLAYER_EVENT_INFO_FILE_NAME, player.SinglePlayerEventInfos);
  WriteList(Strings::MULTIPLAYER_EVENT_INFO_FILE_NAME, player.MultiPlayerEventInfos);
  WriteList(Strings::SUPSERSTARSTUDIO_EVENT_INFO_FILE_NAME, player.SuperStarEventInfos);
}

}  // namespace ChassisUpdate
