#include <gtest/gtest.h>

#include "../engine/Frames.h"
#include "../engine/scenes/TestAssets.h"
#include "../state/StateTest.h"
#include "engine/sound/Audio.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "ui/sound/AudioPlayerController.h"
#include "ui/sound/SoundManager.h"

namespace {

class Sounds : public StateTest {
 protected:
  Sounds() {
    // Too short to be heard: each is over with the next frame.
    for (const char* clip : {"intro_1", "intro_2", "intro_3", "spgameplay_1", "spgameplay_2"})
      assets.Write("GameMusic/" + std::string(clip) + ".ogg", "");
    Node& node = World::Root().AddChild("SoundManager");
    node.Add<AudioSource>();
    manager = node.Add<SoundManager>();
    manager->source01 = node.Get<AudioSource>();
    manager->availableIntroSound = {GameSounds::intro_1, GameSounds::intro_2, GameSounds::intro_3};
    manager->availableSPGameplaySound = {GameSounds::spgameplay_1, GameSounds::spgameplay_2};
  }
  const std::string& Clip() const { return manager->source01->clip; }

  TestAssets assets;
  Ref<SoundManager> manager;
};

TEST_F(Sounds, GoesThroughTheListAndRoundAgain) {
  manager->musicTrack = {"intro_1", "spgameplay_1"};
  SoundManager::PlayMusicInSequence();
  Story heard = {Clip()};
  for (int i = 0; i < 4; ++i) {
    RunFrames(1);
    if (Clip() != heard.back()) heard.push_back(Clip());
  }
  ASSERT_GE(heard.size(), 3u);
  EXPECT_EQ(heard[0], "GameMusic/intro_1");
  EXPECT_EQ(heard[1], "GameMusic/spgameplay_1");
  EXPECT_EQ(heard[2], "GameMusic/intro_1");
}

TEST_F(Sounds, EachLaunchOpensWithTheNextTrack) {
  ZelqGameConstants::SessionCount = 7;
  SoundManager::PlayRandomGameSound(GameSounds::intro);
  EXPECT_EQ(Clip(), "GameMusic/intro_2");
  ZelqGameConstants::SessionCount = 8;
  SoundManager::PlayRandomGameSound(GameSounds::intro);
  EXPECT_EQ(Clip(), "GameMusic/intro_2") << "it goes on";
  SoundManager::PlayGameSound(GameSounds::rioCarnival_1);
  EXPECT_EQ(Clip(), "GameMusic/intro_2") << "there is no such clip";
}

TEST_F(Sounds, TheSwitchIsRemembered) {
  SoundManager::ToggleSound(false, true);
  EXPECT_EQ(Audio::Volume(), 0);
  EXPECT_FALSE(ZelqPlayerState::IsSoundOn);
  SoundManager::ToggleSound(true, true);
  EXPECT_EQ(Audio::Volume(), 1);
}

}  // namespace
