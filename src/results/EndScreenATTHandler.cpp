#include "results/EndScreenATTHandler.h"

#include "ads/ZelqAdHelper.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"

void EndScreenATTHandler::HandleATT() {
  ZelqAdHelper::CheckForInterstitial(ButtonName::submit);
  AttPopupClosed();
}

void EndScreenATTHandler::AttPopupClosed() {
  LevelLoader::LoadLevel(Strings::SCENE_END_SCENE, Strings::SCENE_MAIN_MENU);
}
