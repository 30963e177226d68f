#include "ui/sound/AudioPlayerController.h"

#include <algorithm>

#include "core/helpers/OnlyOne.h"
#include "engine/ComponentKind.h"
#include "engine/World.h"

namespace {
const ComponentType<AudioPlayerController> type;
Ref<AudioPlayerController> instance;
}  // namespace

AudioPlayerController& AudioPlayerController::Instance() {
  if (!instance) World::Root().AddChild("AudioPlayerController").Add<AudioPlayerController>();
  return *instance;
}

void AudioPlayerController::OnCreate() { StayAsTheOnlyOne(*this, instance); }

void AudioPlayerController::PlayEffect(AudioClipType audioClipRef) {
  const std::string clip = ClipOf(audioClipRef);
  if (clip.empty()) return;
  AudioSource& source = TakeSource();
  source.clip = clip;
  source.Play();
}

void AudioPlayerController::StopEffect(AudioClipType audioClipRef) {
  const std::string clip = ClipOf(audioClipRef);
  for (const Ref<AudioSource>& each : sources_) {
    if (each->clip == clip) each->Stop();
  }
}

std::string AudioPlayerController::ClipOf(AudioClipType audioClipRef) const {
  const auto found = std::ranges::find(AudioClipInfoList, audioClipRef, &AudioClipInfo::AudioClipType);
  return found == AudioClipInfoList.end() ? std::string() : found->AudioClip;
}

AudioSource& AudioPlayerController::TakeSource() {
  const auto isFree = [](const Ref<AudioSource>& each) { return !each->playing(); };
  const auto free = std::ranges::find_if(sources_, isFree);
  if (free != sources_.end()) return **free;
  Node& added = node().AddChild("AudioSource_" + std::to_string(sources_.size() + 1));
  return *sources_.emplace_back(added.Add<AudioSource>());
}
