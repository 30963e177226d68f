#include "state/facades/ZelqPlayerState.h"

#include "state/PlayerPrefsUpdate.h"

void ZelqPlayerState::Init() {
  ParseItemJsons();
  if (ChassisUpdate::PlayerPrefsUpdate::IsNeeded()) ChassisUpdate::PlayerPrefsUpdate::UpdateLevelPrefs();
}
