#include "home/InternalAppRaterConfig.h"

#include "core/data/GameDataManager.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/records/SavedFile.h"

using Game = ZelqGameConstants;

void InternalAppRaterConfig::InitConfig() {
  constexpr std::string_view FILE_PATH = "internalAppRaterProgressData.json";
  if (!SavedFile::Read(FILE_PATH, remoteData)) SavedFile::Write(FILE_PATH, remoteData);
}

void InternalAppRaterConfig::InitInternalAppRater() {
  constexpr int everySoManyLooks = 3, lastLook = 12;
  const int looks = Game::LevelsPlayedPerSession;
  if (Game::RateUsDone) return;
  if (looks == Game::APP_RATER_LEVEL) {
    canShowAppRateUs_ = true;
    return;
  }
  if (looks % everySoManyLooks != 0 || Game::RateUsSequenceDone) return;
  canShowAppRateUs_ = true;
  if (looks != lastLook) return;
  Game::RateUsSequenceDone = true;
  Game::RateUsSessionCount = *Game::SessionCount;
}

void InternalAppRaterConfig::HandleUpdateScenario() {
  Game::RateUsDone = false;
  GameDataManager::SavePlayerData(false);
}
