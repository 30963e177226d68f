#include <algorithm>
#include <cmath>
#include <iterator>
#include <numbers>
#include <span>
#include <vector>

#include <gtest/gtest.h>

#include "../Frames.h"
#include "../scenes/TestAssets.h"
#include "engine/sound/Audio.h"
#include "engine/sound/AudioSource.h"
#include "engine/sound/Clips.h"
#include "engine/sound/SoundOutput.h"
#include "sound/OggFile.h"

namespace {

constexpr int samplesPerFrame = 2 * OggReader::rate / 60;

class SoundTest : public testing::Test {
 protected:
  void SetUp() override {
    WriteTone("low", 0.5, 440);
    WriteTone("high", 0.5, 880);
    source = &World::Root().AddChild("radio").Add<AudioSource>();
    source->clip = "low";
  }
  void TearDown() override {
    SoundOutput::Redirect(nullptr);
    World::Root().DestroyChildren(), World::EndFrame();
  }

  void WriteTone(const std::string& name, double seconds, double hertz) {
    sound::Audio tone(sound::Samples(seconds));
    for (auto& channel : tone.channels)
      for (size_t i = 0; i < channel.size(); ++i)
        channel[i] = static_cast<float>(loudest *
                                        std::cos(2 * std::numbers::pi * hertz * double(i) / OggReader::rate));
    assets.Write(name + ".ogg", "");
    sound::WriteOgg(Resources::File(name, {".ogg"}), tone);
  }

  // What comes out of the loudspeaker meanwhile.
  std::vector<float> Listen(float seconds) {
    SoundOutput::Redirect(&mixer);
    std::vector<float> heard;
    for (int frame = 0; frame < std::lround(seconds * 60); ++frame) {
      RunFrames(1);
      heard.resize(heard.size() + samplesPerFrame);
      mixer.Mix(std::span(heard).last(samplesPerFrame));
    }
    return heard;
  }

  static constexpr double loudest = 0.25;
  TestAssets assets;
  Mixer mixer;
  AudioSource* source = nullptr;
};

float Loudest(std::span<const float> samples) {
  float loudest = 0;
  for (const float sample : samples) loudest = std::max(loudest, std::abs(sample));
  return loudest;
}

// The hardest bend of the wave: what is heard as a click.
float Bend(std::span<const float> samples) {
  float bend = 0;
  for (size_t i = 4; i < samples.size(); ++i)
    bend = std::max(bend, std::abs(samples[i] - 2 * samples[i - 2] + samples[i - 4]));
  return bend;
}

TEST_F(SoundTest, SoundsEndByTheClockWhereNobodyListens) {
  source->Play();
  source->PlayOnce("high");
  RunSeconds(0.25f);
  EXPECT_TRUE(source->playing());
  EXPECT_NEAR(source->position(), 0.25f, 0.02f);

  Audio::SetPaused(true);
  RunSeconds(1);
  Audio::SetPaused(false);
  source->Pause();
  RunSeconds(1);
  EXPECT_FALSE(source->playing());
  source->Resume();
  EXPECT_NEAR(source->position(), 0.25f, 0.02f) << "it halts with all sounds, and alone";

  source->loop = true;
  RunSeconds(0.5f);
  EXPECT_TRUE(source->playing());
  source->loop = false;
  RunSeconds(0.5f);
  EXPECT_FALSE(source->playing());

  source->Play();
  RunSeconds(0.25f);
  const std::vector<float> heard = Listen(0.4f);
  EXPECT_GT(Loudest(std::span(heard).last(samplesPerFrame)), 0.1f) << "a long frame takes nothing away";
}

TEST_F(SoundTest, ALoopIsHeardWithoutASeam) {
  source->loop = true;
  source->Play();
  const std::vector<float> heard = Listen(2);
  EXPECT_NEAR(Loudest(heard), loudest, 0.05);
  EXPECT_LT(Bend(std::span(heard).subspan(2 * samplesPerFrame)), 0.02f);
}

TEST_F(SoundTest, NothingIsSwitchedWithAClick) {
  source->loop = true;
  source->Play();
  Listen(0.25f);
  const auto quiet = [&] {
    const std::vector<float> sounds = Listen(0.1f);
    return Loudest(std::span(sounds).last(samplesPerFrame)) == 0;
  };

  std::vector<float> heard;
  const auto hear = [&] { std::ranges::copy(Listen(0.1f), std::back_inserter(heard)); };
  source->mute = true, hear();
  EXPECT_TRUE(quiet());
  source->mute = false, hear();
  Audio::SetVolume(0), hear();
  EXPECT_TRUE(quiet());
  Audio::SetVolume(1), hear();
  Audio::SetPaused(true), hear();
  EXPECT_TRUE(quiet());
  Audio::SetPaused(false), hear();
  source->SetPosition(0.1f), hear();
  source->Stop(), hear();
  EXPECT_TRUE(quiet());
  source->PlayOnce("high");
  for (int i = 0; i < 6; ++i) hear();
  EXPECT_TRUE(quiet());
  EXPECT_LT(Bend(heard), 0.02f);
}

TEST_F(SoundTest, MusicFadesOverWithoutAHoleAndIsLetGo) {
  source->loop = true;
  source->Play();
  Listen(0.25f);
  source->FadeTo("high", 1);
  const std::vector<float> heard = Listen(1.1f);
  for (size_t from = 0; from + 6 * samplesPerFrame <= heard.size(); from += 6 * samplesPerFrame)
    EXPECT_GT(Loudest(std::span(heard).subspan(from, 6 * samplesPerFrame)), 0.8 * loudest);
  EXPECT_EQ(source->clip, "high");
  EXPECT_EQ(Clips::Bytes("low").use_count(), 2) << "nobody decodes what is silent for good";
}

TEST_F(SoundTest, ManySoundsAtOnceStayWhole) {
  for (int i = 0; i < 40; ++i) source->PlayOnce("low");
  const std::vector<float> heard = Listen(0.25f);
  EXPECT_GT(Loudest(heard), 0.9f);
  EXPECT_LE(Loudest(heard), 1.0f);
}

TEST_F(SoundTest, SceneFilesPlaySounds) {
  assets.Scene("Home", R"(<Node name="music"><AudioSource clip="low" loop="true" playOnEnable="true"/></Node>
                          <Node name="broken"><AudioSource clip="missing" playOnEnable="true"/></Node>)");
  assets.Write("missing.ogg", "no sound at all");
  Scenes::Load("Home");
  EXPECT_GT(Loudest(Listen(0.1f)), 0.1f);
  EXPECT_TRUE(assets.Logged("missing"));
}

}  // namespace
