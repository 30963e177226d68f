/*
 * Turns the written scores into Ogg files, playing only those that no kept recording covers. Album
 * gathers the scores from their texts, and WriteAlbum records or copies them in parallel. The kept
 * name joins a hash of the score's source with the recording version, so a change to either leads
 * to a new recording.
 */
#include "sound/Album.h"

#include <algorithm>
#include <fstream>
#include <iterator>

#include "sound/Hash.h"
#include "sound/OggFile.h"
#include "sound/Scores.h"
#include "sound/Studio.h"
#include "work/KeptFiles.h"
#include "work/Workers.h"

namespace sound {
namespace {

std::string KeptName(const Score& score) {
  return "sound-" + std::to_string(Hash(score.source)) + "-" RECORDING_VERSION;
}

std::string ReadFile(const std::filesystem::path& path) {
  std::ifstream file(path, std::ios::binary);
  return {std::istreambuf_iterator<char>(file), {}};
}

void WriteFile(const std::filesystem::path& path, const std::string& bytes) {
  std::ofstream file(path, std::ios::binary);
  file.write(bytes.data(), static_cast<std::streamsize>(bytes.size()));
  if (!file.flush()) throw std::runtime_error("can't write " + path.string());
}

void WriteRecording(const Score& score, const std::filesystem::path& path) {
  std::filesystem::create_directories(path.parent_path());
  if (const auto kept = FindKept(KeptName(score))) return WriteFile(path, *kept);
  // Each thread builds its own at the first score it has to record, and later scores on that
  // thread use it again.
  thread_local Orchestra orchestra;
  WriteOgg(path, Record(score, orchestra));
  Keep(KeptName(score), ReadFile(path));
}

}  // namespace

std::vector<Score> Album() {
  std::vector<Score> album;
  for (const auto text : AllScores()) std::ranges::move(ReadScores(text), std::back_inserter(album));
  // Stable, so scores of equal length stay in the order they were read.
  std::ranges::stable_sort(album, std::greater(), &Score::Seconds);
  return album;
}

void WriteAlbum(const std::filesystem::path& folder) {
  const auto album = Album();
  InParallel(album.size(), [&](size_t i) { WriteRecording(album[i], folder / (album[i].name + ".ogg")); });
}

}  // namespace sound
