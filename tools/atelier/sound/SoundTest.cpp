#include <algorithm>
#include <atomic>
#include <filesystem>

#include <gtest/gtest.h>

#include "sound/Album.h"
#include "sound/Filter.h"
#include "sound/Loudness.h"
#include "sound/OggFile.h"
#include "work/Workers.h"

namespace sound {
namespace {

double Level(const Audio& audio, size_t start, size_t length) {
  length = std::min(length, audio.Length() - start);
  double sum = 0;
  for (const auto& channel : audio.channels)
    for (size_t i = start; i < start + length; ++i) sum += double(channel[i]) * channel[i];
  return Decibels(std::sqrt(sum / double(length) / 2));
}

// The hardest bend of the wave in a stretch of the endless loop: a click is one that stands out.
float Bend(const Audio& loop, size_t start, size_t length) {
  float hardest = 0;
  for (const auto& channel : loop.channels)
    for (size_t i = start; i < start + length; ++i) {
      const auto at = [&](size_t place) { return channel[place % channel.size()]; };
      hardest = std::max(hardest, std::abs(at(i) - 2 * at(i + 1) + at(i + 2)));
    }
  return hardest;
}

// How much of the sound lies where it would hurt, in dB below the whole.
double Shrillness(const Audio& audio) {
  double high = 0, whole = 0;
  for (const auto& channel : audio.channels) {
    Filter filter = Filter::HighPass(5000);
    for (const float sample : channel) {
      const double passed = filter(sample);
      high += passed * passed;
      whole += double(sample) * sample;
    }
  }
  return Decibels(std::sqrt(high / whole));
}

void CheckLoop(const Audio& loop, const Score& score) {
  EXPECT_EQ(loop.Length(), Samples(score.Seconds())) << "it would stumble where it starts over";
  const size_t around = Samples(0.003), before = loop.Length() - around;
  const size_t near = std::min(Samples(1), loop.Length() / 2);
  const float usual = std::max(Bend(loop, before - near, near), Bend(loop, around, near));
  EXPECT_LE(Bend(loop, before, 2 * around), 1.5 * usual) << "it clicks";
  EXPECT_GT(Level(loop, 0, around), Level(loop, before, around) - 12) << "its last notes are cut off";
}

void CheckMusic(const Audio& music) {
  EXPECT_GE(music.Length(), Samples(60));
  EXPECT_NEAR(Loudness(music), -17, 1);
  EXPECT_LT(Shrillness(music), -18);
  // No stretch of four seconds falls out of the piece.
  for (size_t start = 0; start < music.Length(); start += Samples(4))
    EXPECT_NEAR(Level(music, start, Samples(4)), Level(music, 0, music.Length()), 7)
        << start / sampleRate << " s";
}

void CheckEffect(const Audio& effect) {
  EXPECT_GT(MomentaryLoudness(effect), -32);
  EXPECT_LT(MomentaryLoudness(effect), -16);
  EXPECT_GT(Level(effect, 0, Samples(0.06)), -50) << "it comes late";
  EXPECT_LT(Level(effect, 0, Samples(0.0005)), -30) << "it starts with a crack";
  EXPECT_LT(Level(effect, effect.Length() - Samples(0.005), Samples(0.005)), -60) << "it is cut off";
}

std::string Pitches(const Part& part) {
  std::string pitches;
  for (const Note& note : part.notes) pitches += std::to_string(note.pitch) + ' ';
  return pitches;
}

TEST(Score, IsReadAsMusiciansWriteIt) {
  const Score score = ReadScores(R"(
== etude, key G, metre 4/4, form A B
tune: Flute
guitar: Harp, from E4
bass: Cello, root E2
[A]
chords | G       | D7/F#  |
tune   | F2 =f ^^c, [Bd]4- | [Bd]8 |
guitar | *---.... |
bass   | 1-3->--- |
[B like A]
tune   | (3DEF z6 | Z |
)")
                          .at(0);
  EXPECT_EQ(score.beats, 16);
  EXPECT_EQ(Pitches(score.parts[0]), "66 77 62 71 74 62 64 66 ");
  EXPECT_EQ(score.parts[0].notes[3].length, 6) << "tied over the bar";
  EXPECT_EQ(Pitches(score.parts[1]), "67 71 74 66 69 72 67 71 74 66 69 72 ") << "the hand moves little";
  EXPECT_EQ(Pitches(score.parts[2]), "43 50 43 42 48 42 43 50 43 42 48 42 ");
  EXPECT_THROW(ReadScores("== etude, metre 4/4\ntune: Flute | D3 |"), std::runtime_error) << "a short bar";
}

TEST(Sound, PleasesTheEar) {
  const std::filesystem::path folder = std::filesystem::path(testing::TempDir()) / "album";
  WriteAlbum(folder);
  const auto album = Album();
  std::atomic<size_t> bytes = 0;
  InParallel(album.size(), [&](size_t i) {
    const Score& score = album[i];
    SCOPED_TRACE(score.name);
    const auto file = folder / (score.name + ".ogg");
    bytes += std::filesystem::file_size(file);
    const Audio audio = ReadOgg(file);
    EXPECT_LT(TruePeak(audio), -1);
    EXPECT_LT(Shrillness(audio), -6);
    if (score.loops) CheckLoop(audio, score);
    if (!score.loops) CheckEffect(audio);
    if (score.loops && score.name.starts_with("GameMusic/")) CheckMusic(audio);
  });
  EXPECT_LT(bytes, 5'000'000);
}

}  // namespace
}  // namespace sound
