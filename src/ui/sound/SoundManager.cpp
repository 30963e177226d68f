#include "ui/sound/SoundManager.h"

#include <algorithm>

#include "base/Random.h"
#include "base/Text.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/Scenes.h"
#include "engine/sound/Audio.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"

namespace {

const ComponentType<SoundManager> type;

constexpr float crossFade = 0.6f;

bool IsThere(const std::string& clip) { return !Resources::File(clip, {".ogg"}).empty(); }

}  // namespace

Ref<SoundManager> SoundManager::instance;

void SoundManager::OnCreate() {
  Scenes::Keep(node());
  if (!instance) instance = *this;
}

void SoundManager::OnStart() {
  if (!musicTrack.empty()) Audio::Prepare(ClipOf(musicTrack.front()));
}

void SoundManager::ToggleSound(bool turnOn, bool /*saveState*/) {
  Audio::SetVolume(turnOn ? 1 : 0);
  ZelqPlayerState::IsSoundOn = turnOn;
  if (instance && instance->OnToggleSound) instance->OnToggleSound(turnOn);
}

void SoundManager::PauseSound(bool isPause) { Audio::SetPaused(isPause); }

void SoundManager::PlayMusicInSequence() {
  if (!instance) return;
  StopSequenceMusic();
  instance->sequence_ = instance->Start(instance->PlayList());
}

Routine SoundManager::PlayList() {
  for (size_t currentTrack = 0; !musicTrack.empty(); currentTrack = (currentTrack + 1) % musicTrack.size()) {
    if (!PlayTrack(musicTrack[currentTrack], false)) co_return;
    Audio::Prepare(ClipOf(musicTrack[(currentTrack + 1) % musicTrack.size()]));
    co_await Until([this] { return !source01->playing(); });
  }
}

void SoundManager::PlayMusicInSequence(GameSounds gameSound) {
  if (!instance) return;
  StopSequenceMusic();
  const std::vector<GameSounds>* tracks = GetGameSounds(gameSound);
  if (tracks && !tracks->empty()) instance->sequence_ = instance->Start(instance->PlayGroup(gameSound));
}

Routine SoundManager::PlayGroup(GameSounds group) {
  const std::vector<GameSounds>& tracks = *GetGameSounds(group);
  bool plays = true;
  while (plays) {
    MusicSequenceTrack& place = GetMusicSequenceTrack(group);
    plays = PlayTrack(NameOf(tracks[place.currentIndex]), false);
    place.IncrementIndex(tracks.size());
    if (plays) co_await Until([this] { return !source01->playing(); });
  }
}

void SoundManager::PlayRandomGameSound(GameSounds gameSound) {
  if (!instance) return;
  const std::vector<GameSounds>* tracks = GetGameSounds(gameSound);
  if (!tracks) tracks = &instance->availableIntroSound;
  if (tracks->empty()) return;
  const int count = static_cast<int>(tracks->size());
  if (gameSound != GameSounds::intro)
    return instance->PlayAnyOf(*tracks, static_cast<size_t>(Random::Below(0, count)));
  // Each launch opens with the next one.
  if (!Contains(instance->source01->clip, "intro"))
    instance->PlayAnyOf(*tracks, static_cast<size_t>(std::max(0, *ZelqGameConstants::SessionCount) % count));
}

void SoundManager::PlayAnyOf(const std::vector<GameSounds>& tracks, size_t index) {
  if (PlayTrack(NameOf(tracks[index]), true)) StopSequenceMusic();
}

void SoundManager::PlayGameSound(GameSounds gameSound) {
  if (!instance) return;
  StopSequenceMusic();
  instance->PlayTrack(NameOf(gameSound), true);
}

bool SoundManager::PlayTrack(std::string_view name, bool loop) {
  const std::string clip = ClipOf(name);
  if (!IsThere(clip)) return false;
  source01->loop = loop;
  if (source01->playing())
    source01->FadeTo(clip, crossFade);
  else
    source01->clip = clip, source01->Play();
  return true;
}

void SoundManager::StopSequenceMusic() {
  if (instance) instance->sequence_.Stop();
}

void SoundManager::ToggleSoundLocal(bool turnOn) {
  if (instance) instance->source01->volume = turnOn && ZelqPlayerState::IsSoundOn ? 1 : 0;
}

void SoundManager::SetLoop(bool loop) {
  if (instance && instance->source01) instance->source01->loop = loop;
}

void SoundManager::PlayOneShot(GameSounds gameSounds) {
  if (instance) PlayOneShot(instance->ClipOf(NameOf(gameSounds)));
}
void SoundManager::PlayOneShot(const std::string& audioClip) {
  if (instance && IsThere(audioClip)) instance->source01->PlayOnce(audioClip);
}

static void PlayUnlessItDoes(AudioSource& source) {
  if (!source.playing()) source.Play();
}
void SoundManager::PlayCoinSplash() { PlayUnlessItDoes(*coinCollection); }
void SoundManager::StopSplashSound() { coinCollection->Stop(); }
void SoundManager::PlayCoinCollectCompletion() { PlayUnlessItDoes(*coinCollectCompletion); }
void SoundManager::StopCoinCollectCompletion() { coinCollectCompletion->Stop(); }

const std::vector<GameSounds>* SoundManager::GetGameSounds(GameSounds gameSounds) {
  if (!instance) return nullptr;
  switch (gameSounds) {
    case GameSounds::minigame: return &instance->availableMinigameSound;
    case GameSounds::intro: return &instance->availableIntroSound;
    case GameSounds::sp_ingame: return &instance->availableSPGameplaySound;
    case GameSounds::mp_ingame: return &instance->availableMPGameplaySound;
    case GameSounds::sss_ingame: return &instance->availableSSSGameplaySound;
    default: return nullptr;
  }
}

SoundManager::MusicSequenceTrack& SoundManager::GetMusicSequenceTrack(GameSounds gameSounds) {
  for (MusicSequenceTrack& each : musicSequenceTrackList_) {
    if (each.gameSound == gameSounds) return each;
  }
  return musicSequenceTrackList_.emplace_back(gameSounds);
}
