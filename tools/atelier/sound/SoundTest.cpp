/*
 * Checks the notation reader on tiny scores whose pitches can be worked out by hand, and the
 * finished recordings by measurement. The second test writes the album, then reads each score's
 * file back, so what the encoding does to the sound counts too. Level, Bend and Shrillness turn
 * audio into numbers, and the Check functions hold these against limits that follow from how
 * Record levels, damps and cuts a mix.
 */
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

// The root mean square over both channels, in dB. A length past the end is cut to what is there,
// so callers may pass the full length to mean the rest; start must lie before the end.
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
      // The second difference: a straight ramp gives 0, a lone spike of 0, 1, 0 gives 2. Places
      // wrap round, so a stretch may run across the seam.
      hardest = std::max(hardest, std::abs(at(i) - 2 * at(i + 1) + at(i + 2)));
    }
  return hardest;
}

// How much of the sound lies where it would hurt, in dB below the whole.
double Shrillness(const Audio& audio) {
  double high = 0, whole = 0;
  for (const auto& channel : audio.channels) {
    // A new filter for each channel, as it carries state from sample to sample.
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
  // These 6 ms straddle the seam. They are held against up to a second on either side, which
  // leaves the seam itself out.
  EXPECT_LE(Bend(loop, before, 2 * around), 1.5 * usual) << "it clicks";
  EXPECT_GT(Level(loop, 0, around), Level(loop, before, around) - 12) << "its last notes are cut off";
}

void CheckMusic(const Audio& music, const Score& score) {
  EXPECT_GE(music.Length(), Samples(60));
  EXPECT_NEAR(Loudness(music), -19, 1);
  EXPECT_LT(Shrillness(music), -18);
  // No stretch of four seconds falls out of the piece.
  const size_t lastBar = Samples(score.TimeOf(score.beats - score.metre));
  // Ends before the last bar, since Record damps the music from there on and its level has to
  // fall.
  for (size_t start = 0; start + Samples(4) < lastBar; start += Samples(4))
    EXPECT_NEAR(Level(music, start, Samples(4)), Level(music, 0, music.Length()), 7)
        << start / sampleRate << " s";
}

// The last chord is at home, rings out, and leaves a moment of silence.
void CheckEnding(const Audio& music, const Score& score) {
  // Record appends 1 s of rest, so the last 0.95 s lie within it with 50 ms to spare.
  const size_t rest = music.Length() - Samples(0.95), tenth = Samples(0.1);
  EXPECT_LT(Level(music, rest, music.Length()), -80) << "the next piece falls into it";
  EXPECT_LT(Level(music, rest - 2 * tenth, tenth), -50) << "it is cut off";
  EXPECT_GT(rest, Samples(score.Seconds())) << "it is cut off";
  // Needs a part named exactly "bass" that has notes. Octaves don't matter below: 43 and 31 both
  // leave 7.
  const auto& bass = std::ranges::find(score.parts, "bass", &Part::name)->notes;
  EXPECT_EQ(bass.back().pitch % 12, bass.front().pitch % 12) << "it doesn't come home";
  EXPECT_GE(bass.back().length, score.metre);
}

void CheckEffect(const Audio& effect) {
  // Record brings the loudest moment to -10 LUFS plus the score's level, so an effect marked
  // between about -14 and 0 passes.
  EXPECT_GT(MomentaryLoudness(effect), -24) << "it lies under the music";
  EXPECT_LT(MomentaryLoudness(effect), -10);
  EXPECT_GT(Level(effect, 0, Samples(0.06)), -50) << "it comes late";
  EXPECT_LT(Level(effect, 0, Samples(0.0005)), -24) << "it starts with a crack";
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
low: Tuba, like bass, root E1
[A]
chords | G       | D7/F#  |
tune   | F2 =f ^^c, [Bd]4- | [Bd]8 |
guitar | *---.... |
bass   | 1-3->--- |
[B like A]
tune   | (3DEF z6 | Z |
bass   | 1------- | -------- |
)")
                          .at(0);
  EXPECT_EQ(score.beats, 16);
  // In G the plain F is sharp, 66, while =f is natural, 77, and ^^c, is 60 raised by two.
  EXPECT_EQ(Pitches(score.parts[0]), "66 77 62 71 74 62 64 66 ");
  // Four eighths and eight more make 2 + 4 beats.
  EXPECT_EQ(score.parts[0].notes[3].length, 6) << "tied over the bar";
  EXPECT_EQ(Pitches(score.parts[1]), "67 71 74 66 69 72 67 71 74 66 69 72 ") << "the hand moves little";
  EXPECT_EQ(Pitches(score.parts[2]), "43 50 43 42 48 42 43 ");
  EXPECT_EQ(score.parts[2].notes.back().length, 8) << "held over the bar";
  EXPECT_EQ(Pitches(score.parts[3]), "31 38 31 30 36 30 31 ");
  const auto steps = ReadScores(R"(
== step_?, each D e'
:Harp | ?2 |
)");
  // In the name ? becomes the number of the step, in the part its note.
  EXPECT_EQ(steps.at(1).name, "step_2");
  EXPECT_EQ(Pitches(steps[0].parts[0]) + Pitches(steps[1].parts[0]), "62 88 ");
  EXPECT_THROW(ReadScores("== etude, metre 4/4\ntune: Flute | D3 |"), std::runtime_error) << "a short bar";
}

TEST(Sound, PleasesTheEar) {
  const std::filesystem::path folder = std::filesystem::path(testing::TempDir()) / "album";
  WriteAlbum(folder);
  const auto album = Album();
  std::atomic<size_t> bytes = 0;
  InParallel(album.size(), [&](size_t i) {
    const Score& score = album[i];
    // A trace belongs to its thread, so it is set inside the work; bytes is shared by all threads
    // and therefore atomic.
    SCOPED_TRACE(score.name);
    const auto file = folder / (score.name + ".ogg");
    bytes += std::filesystem::file_size(file);
    const Audio audio = ReadOgg(file);
    EXPECT_LT(TruePeak(audio), -1);
    EXPECT_LT(Shrillness(audio), -6);
    if (score.isMusic)
      CheckMusic(audio, score), CheckEnding(audio, score);
    else if (score.loops)
      CheckLoop(audio, score);
    else
      CheckEffect(audio);
  });
  EXPECT_LT(bytes, 5'500'000);
}

}  // namespace
}  // namespace sound
