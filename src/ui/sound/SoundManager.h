#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/References.h"
#include "engine/sound/AudioSource.h"
#include "ui/sound/GameSounds.h"

// The game's one music player, and the sounds of coins. It plays through all screens; which tracks there are
// stands in the template "SoundManager".
class SoundManager final : public Component {
 public:
  static Ref<SoundManager> instance;

  // ---- The order in which the app begins, and the tracks of each group
  std::vector<std::string> musicTrack;
  std::vector<GameSounds> availableIntroSound, availableMinigameSound, availableSPGameplaySound,
      availableMPGameplaySound, availableSSSGameplaySound;
  std::string musicResourceFolder = "GameMusic";
  Ref<AudioSource> source01, coinCollection, coinCollectCompletion;
  FIELDS(musicTrack, availableIntroSound, availableMinigameSound, availableSPGameplaySound,
         availableMPGameplaySound, availableSSSGameplaySound, musicResourceFolder, source01, coinCollection,
         coinCollectCompletion)

  // ---- All sounds of the game
  // The player's choice; whoever calls has it saved.
  static void ToggleSound(bool turnOn, bool saveState);
  // While an advertisement has its own.
  static void PauseSound(bool isPause);
  std::function<void(bool)> OnToggleSound;

  // ---- Music
  static void PlayMusicInSequence();
  // Goes through the group's tracks from where it was last left.
  static void PlayMusicInSequence(GameSounds gameSound);
  static void PlayRandomGameSound(GameSounds gameSound);
  static void PlayGameSound(GameSounds gameSound);
  // The track that plays goes on to its end.
  static void StopSequenceMusic();
  static void ToggleSoundLocal(bool turnOn);
  static void SetLoop(bool loop);

  // ---- Over the music
  static void PlayOneShot(GameSounds gameSounds);
  static void PlayOneShot(const std::string& audioClip);
  void PlayCoinSplash();
  void StopSplashSound();
  void PlayCoinCollectCompletion();
  void StopCoinCollectCompletion();

  // Null: it is no group.
  static const std::vector<GameSounds>* GetGameSounds(GameSounds gameSounds);

 protected:
  void OnCreate() override;
  void OnStart() override;

 private:
  struct MusicSequenceTrack {
    GameSounds gameSound;
    size_t currentIndex = 0;
    void IncrementIndex(size_t maxIndex) { currentIndex = (currentIndex + 1) % maxIndex; }
  };
  MusicSequenceTrack& GetMusicSequenceTrack(GameSounds gameSounds);

  Routine PlayList();
  Routine PlayGroup(GameSounds group);
  std::string ClipOf(std::string_view name) const { return musicResourceFolder + "/" + std::string(name); }
  // False: there is no such clip.
  bool PlayTrack(std::string_view name, bool loop);
  void PlayAnyOf(const std::vector<GameSounds>& tracks, size_t index);

  std::vector<MusicSequenceTrack> musicSequenceTrackList_;
  Running sequence_;
};
