#include "engine/sound/AudioSource.h"

#include "engine/ComponentKind.h"
#include "engine/sound/Audio.h"

static const ComponentType<AudioSource> type;

void AudioSource::Play() {
  if (running()) main_ = Playback(clip, loop);
}
void AudioSource::Stop() { main_ = Playback(); }
void AudioSource::Pause() { main_.SetPaused(true); }
void AudioSource::Resume() { main_.SetPaused(false); }
bool AudioSource::playing() const { return !main_.over() && !main_.paused(); }

float AudioSource::position() const { return main_.position(); }
void AudioSource::SetPosition(float seconds) { main_.GoTo(seconds); }

void AudioSource::PlayOnce(const std::string& otherClip) {
  if (running()) others_.emplace_back(otherClip, false);
}

void AudioSource::FadeTo(const std::string& nextClip, float seconds) {
  FadeOut(seconds);
  clip = nextClip;
  Play();
  main_.Fade(0, 0);
  main_.Fade(1, seconds);
}

void AudioSource::FadeOut(float seconds) {
  main_.Fade(0, seconds);
  others_.push_back(std::move(main_));
  main_ = Playback();
}

void AudioSource::OnEnable() {
  if (!clip.empty()) Audio::Prepare(clip);
  if (playOnEnable) Play();
}

void AudioSource::OnLateFrame() {
  const float loudness = mute ? 0 : volume * Audio::Volume();
  main_.SetLoop(loop);
  main_.Carry(loudness);
  for (Playback& other : others_) other.Carry(loudness);
  std::erase_if(others_, [](const Playback& other) { return other.over(); });
}

void AudioSource::OnDisable() {
  Stop();
  others_.clear();
}
