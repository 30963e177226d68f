#pragma once

#include <string>
#include <vector>

#include "engine/Component.h"
#include "engine/sound/Playback.h"

// Plays one clip at a time, music or a sound, and others once over it. It is silent when it is disabled.
class AudioSource : public Component {
 public:
  std::string clip;  // "GameMusic/intro_1"
  float volume = 1;
  bool mute = false;
  bool loop = false;
  bool playOnEnable = false;
  FIELDS(clip, volume, mute, loop, playOnEnable, Play, Stop, Pause, Resume, PlayOnce)

  // From its start, also when it is playing.
  void Play();
  void Stop();
  void Pause();
  void Resume();
  bool playing() const;

  float position() const;  // of what it plays, in seconds
  void SetPosition(float seconds);

  // Over what it plays, at this source's volume.
  void PlayOnce(const std::string& otherClip);
  // Goes over to another clip: the one fades while the other rises.
  void FadeTo(const std::string& nextClip, float seconds);
  void FadeOut(float seconds);

 protected:
  void OnEnable() override;
  void OnLateFrame() override;
  void OnDisable() override;

 private:
  Playback main_;
  std::vector<Playback> others_;  // played once, or fading out
};
