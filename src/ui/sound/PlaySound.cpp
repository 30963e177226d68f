#include "ui/sound/PlaySound.h"

#include "engine/ComponentKind.h"
#include "engine/ui/Button.h"

static const ComponentType<PlaySound> type;

void PlaySound::OnStart() {
  if (auto* TargetBtn = Get<Button>()) TargetBtn->tap.Add(*this, &PlaySound::Play);
}
