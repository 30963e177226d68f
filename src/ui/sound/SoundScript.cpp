#include "ui/sound/SoundScript.h"

#include "core/GameDataManager.h"
#include "engine/ComponentKind.h"
#include "state/facades/ZelqPlayerState.h"
#include "ui/sound/SoundManager.h"

static const ComponentType<SoundScript> type;

Event<> SoundScript::HandleSoundEvent;

void SoundScript::ToggleSound() {
  SoundManager::ToggleSound(!ZelqPlayerState::IsSoundOn, true);
  ShowState();
  HandleSoundEvent.Raise();
  GameDataManager::SavePlayerData(false);
}

void SoundScript::ShowState() { myImg->SetPicture(ZelqPlayerState::IsSoundOn ? soundOn : soundOff); }
