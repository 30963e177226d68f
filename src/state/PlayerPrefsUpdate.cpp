#include "state/PlayerPrefsUpdate.h"

#include <algorithm>
#include <string>

#include "core/GameDatas.h"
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
}

}  // namespace ChassisUpdate
