#include "ui/sound/SoundScript.h"

#include "analytics/catalogue/HomeEvents.h"
#include "analytics/catalogue/LevelEvents.h"
#include "core/data/GameDataManager.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/Scenes.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "ui/sound/SoundManager.h"

static const ComponentType<SoundScript> type;

Event<> SoundScript::HandleSoundEvent;

// Empty: nothing is reported there.
static std::string_view Screen() {
  if (Scenes::IsLoaded(Strings::SCENE_IN_GAME))
    return ZelqGameConstants::isGamePaused ? "pause_settings" : "ingame";
  if (Scenes::IsLoaded(Strings::SCENE_SCORE_SCENE)) return "levelend_settings";
  return Scenes::IsLoaded(Strings::SCENE_MAIN_MENU) ? "home_settings" : "";
}

void SoundScript::ToggleSound() {
  SoundManager::ToggleSound(!ZelqPlayerState::IsSoundOn, true);
  const char* state = ZelqPlayerState::IsSoundOn ? "music_on" : "music_off";
  if (const std::string_view screen = Screen(); !screen.empty())
    ZelqFireBaseEvents::TapMusicGameplay(screen, state);
  else if (Scenes::IsLoaded(Strings::SCENE_VOTING_SCREEN))
    ZelqFireBaseEvents::TapMusicGameplayFromVotingScreen("voting_gameplay_screen", state);
  HandleSoundEvent.Raise();
  GameDataManager::SavePlayerData(false);
}

void SoundScript::ManageSoundState() { myImg->SetPicture(ZelqPlayerState::IsSoundOn ? soundOn : soundOff); }
