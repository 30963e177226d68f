#include "ui/sound/PlaySound.h"

#include "engine/ComponentKind.h"
#include "engine/ui/Button.h"
#include "engine/ui/SnappingPages.h"
#include "engine/ui/Toggle.h"
#include "ui/sound/SoundManager.h"

static const ComponentType<PlaySound> type;

void PlaySound::OnStart() {
  if (auto* TargetBtn = Get<Button>()) TargetBtn->tap.Add(*this, &PlaySound::Play);
  if (auto* toggle = Get<Toggle>()) toggle->touched.Add(*this, &PlaySound::PlayTurn);
  if (auto* pages = Get<SnappingPages>()) pages->swiped.Add(*this, &PlaySound::PlayTurn);
}

void PlaySound::PlayTurn() { SoundManager::PlayOneShot("sounds/tab"); }
