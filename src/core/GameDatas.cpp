#include "core/GameDatas.h"

#include "platform/Files.h"

GameDatas GameDatas::instance;

static void Replace(Json& toggles, std::string_view json) {
  if (!json.empty()) toggles = Json::Parse(json);
}

void GameDatas::UpdatePlayAndEarnValues(std::string_view json) {
  Replace(DynamicPlayAndEarnToggleData, json);
}
void GameDatas::UpdateFreeRelevantValues(std::string_view json) {
  Replace(DynamicFreeRelevantToggleData, json);
}

bool GameDatas::DiskSpaceAvailable() { return Files::FreeMegabytes() > 20; }
