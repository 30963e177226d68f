#pragma once

#include <string>
#include <vector>

#include "engine/Component.h"
#include "engine/sound/AudioSource.h"

enum class AudioClipType { None, ButtonTap, EndScreenCoinReward, EndScreenStarReward };

// Plays the short sounds of buttons and results, as many at once as there are.
class AudioPlayerController final : public Component {
 public:
  // The one of the whole run, made when it is first asked for.
  static AudioPlayerController& Instance();

  struct AudioClipInfo {
    ::AudioClipType AudioClipType = ::AudioClipType::None;
    std::string AudioClip;
  };
  std::vector<AudioClipInfo> AudioClipInfoList = {
      {AudioClipType::ButtonTap, "sounds/ButtonTap"},
      {AudioClipType::EndScreenCoinReward, "sounds/EndScreenCoinReward"},
      {AudioClipType::EndScreenStarReward, "sounds/EndScreenStarReward"},
  };

  void PlayEffect(AudioClipType audioClipRef);
  void StopEffect(AudioClipType audioClipRef);

 protected:
  void OnCreate() override;

 private:
  // Empty: this kind has none.
  std::string ClipOf(AudioClipType audioClipRef) const;
  AudioSource& TakeSource();

  std::vector<Ref<AudioSource>> sources_;
};
