/*
 * Carries stereo sound to and from Ogg Vorbis files through libsndfile. Audio keeps one array per
 * channel while the library wants left and right interleaved, so both directions go through a
 * small buffer, a portion at a time. The file handle closes itself when it goes out of scope, also
 * after an exception, and failures are thrown with the path in the message.
 */
#include "sound/OggFile.h"

#include <algorithm>
#include <array>
#include <memory>
#include <stdexcept>

#include <sndfile.h>

namespace sound {
namespace {

constexpr size_t portion = 4096;  // frames at a time: the encoder keeps them on the stack

using File = std::unique_ptr<SNDFILE, int (*)(SNDFILE*)>;

File Open(const std::filesystem::path& path, int mode, SF_INFO& info) {
  File file(sf_open(path.c_str(), mode, &info), sf_close);
  // Without a handle to ask, libsndfile reports the error of the last failed open.
  if (!file) throw std::runtime_error(path.string() + ": " + sf_strerror(nullptr));
  return file;
}

}  // namespace

void WriteOgg(const std::filesystem::path& path, const Audio& audio) {
  SF_INFO info{.frames = 0,
               .samplerate = sampleRate,
               .channels = 2,
               .format = SF_FORMAT_OGG | SF_FORMAT_VORBIS,
               .sections = 0,
               .seekable = 0};
  const File file = Open(path, SFM_WRITE, info);
  double quality = 0.05;  // of 1: enough for the loudspeakers of phones
  // This has to come before the first frames are written.
  sf_command(file.get(), SFC_SET_VBR_ENCODING_QUALITY, &quality, sizeof quality);

  std::vector<float> frames;
  // 10000 frames go out as 4096, 4096 and 1808.
  for (size_t start = 0; start < audio.Length(); start += portion) {
    const size_t end = std::min(start + portion, audio.Length());
    frames.clear();
    for (size_t i = start; i < end; ++i)
      for (const auto& channel : audio.channels) frames.push_back(channel[i]);
    if (sf_writef_float(file.get(), frames.data(), long(end - start)) != long(end - start))
      throw std::runtime_error(path.string() + ": " + sf_strerror(file.get()));
  }
}

Audio ReadOgg(const std::filesystem::path& path) {
  SF_INFO info{};
  const File file = Open(path, SFM_READ, info);
  Audio audio(static_cast<size_t>(info.frames));
  std::array<float, 2 * portion> frames;
  for (size_t start = 0; start < audio.Length();) {
    // A read may bring fewer frames than asked for, so the position moves on by what came.
    const auto count = static_cast<size_t>(sf_readf_float(file.get(), frames.data(), portion));
    if (count == 0) throw std::runtime_error(path.string() + " ends early");
    for (size_t i = 0; i < count; ++i)
      for (const size_t side : {0, 1}) audio.channels[side][start + i] = frames[i * 2 + side];
    start += count;
  }
  return audio;
}

}  // namespace sound
