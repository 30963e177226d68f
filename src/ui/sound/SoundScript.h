#pragma once

#include "base/Event.h"
#include "engine/References.h"
#include "engine/ui/Image.h"

// The button that turns all sounds of the game on and off.
class SoundScript final : public Component {
 public:
  SpritePointer soundOn, soundOff;
  Ref<Image> myImg;
  FIELDS(soundOn, soundOff, myImg, ToggleSound)

  // After every tap on any of these buttons: several may be seen, one behind the other.
  static Event<> HandleSoundEvent;

  void ToggleSound();

 protected:
  void OnCreate() override { HandleSoundEvent.Add(*this, &SoundScript::ManageSoundState); }
  void OnEnable() override { ManageSoundState(); }

 private:
  void ManageSoundState();
};
