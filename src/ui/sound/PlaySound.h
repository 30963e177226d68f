#pragma once

#include "engine/Component.h"
#include "ui/sound/AudioPlayerController.h"

// Makes the button, the switch or the pages that it is put on audible: <Button …><PlaySound/></Button>
class PlaySound final : public Component {
 public:
  ::AudioClipType AudioClipType = ::AudioClipType::ButtonTap;
  FIELDS(AudioClipType)

 protected:
  void OnStart() override;

 private:
  void Play() { AudioPlayerController::Instance().PlayEffect(AudioClipType); }
  void PlayTurn();
};
