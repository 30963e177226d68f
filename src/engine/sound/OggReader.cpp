#include "engine/sound/OggReader.h"

#include <algorithm>
#include <array>
#include <cstring>
#include <string_view>
#include <utility>

#include <SDL_audio.h>

#define OV_EXCLUDE_STATIC_CALLBACKS
#include <vorbis/vorbisfile.h>

namespace {

struct FreeStream {
  void operator()(SDL_AudioStream* stream) const { SDL_FreeAudioStream(stream); }
};

}  // namespace

struct OggReader::Decoder {
  std::shared_ptr<const std::string> bytes;
  size_t place = 0;
  OggVorbis_File file{};
  bool open = false;
  std::unique_ptr<SDL_AudioStream, FreeStream> converter;

  explicit Decoder(std::shared_ptr<const std::string> all) : bytes(std::move(all)) {
    const ov_callbacks callbacks{ReadBytes, Seek, nullptr, Tell};
    open = ov_open_callbacks(this, &file, nullptr, 0, callbacks) == 0;
    if (!open) return;
    const vorbis_info* info = ov_info(&file, -1);
    converter.reset(SDL_NewAudioStream(AUDIO_S16SYS, static_cast<Uint8>(info->channels),
                                       static_cast<int>(info->rate), AUDIO_F32SYS, 2, rate));
    if (!converter) Close();
  }
  ~Decoder() { Close(); }

  void Close() {
    if (std::exchange(open, false)) ov_clear(&file);
  }

  size_t Left() {
    if (!open) return 0;
    return 2 * static_cast<size_t>(std::max(0.0, ov_time_total(&file, -1) - ov_time_tell(&file)) * rate);
  }

  // Decodes a little more; false when there is nothing left.
  bool Feed() {
    std::array<char, 4096> decoded;
    int section = 0;
    constexpr int bigEndian = SDL_BYTEORDER == SDL_BIG_ENDIAN;
    const long count =
        ov_read(&file, decoded.data(), static_cast<int>(decoded.size()), bigEndian, 2, 1, &section);
    if (count == OV_HOLE) return true;  // a damaged stretch; it goes on behind it
    if (count > 0) return SDL_AudioStreamPut(converter.get(), decoded.data(), static_cast<int>(count)) == 0;
    SDL_AudioStreamFlush(converter.get());
    return false;
  }

  static size_t ReadBytes(void* to, size_t size, size_t count, void* decoder) {
    Decoder& self = *static_cast<Decoder*>(decoder);
    const size_t length = std::min(size * count, self.bytes->size() - self.place);
    std::memcpy(to, self.bytes->data() + self.place, length);
    self.place += length;
    return size > 0 ? length / size : 0;
  }
  static int Seek(void* decoder, ogg_int64_t offset, int from) {
    Decoder& self = *static_cast<Decoder*>(decoder);
    const auto size = static_cast<ogg_int64_t>(self.bytes->size());
    const ogg_int64_t start = from == SEEK_SET   ? 0
                              : from == SEEK_END ? size
                                                 : static_cast<ogg_int64_t>(self.place);
    if (start + offset < 0 || start + offset > size) return -1;
    self.place = static_cast<size_t>(start + offset);
    return 0;
  }
  static long Tell(void* decoder) { return static_cast<long>(static_cast<Decoder*>(decoder)->place); }
};

float OggReader::SecondsOf(const std::string& path) {
  OggVorbis_File file{};
  if (path.empty() || ov_fopen(path.c_str(), &file) != 0) return 0;
  const double seconds = ov_time_total(&file, -1);
  ov_clear(&file);
  return static_cast<float>(std::max(seconds, 0.0));
}

OggReader::OggReader(std::shared_ptr<const std::string> bytes)
    : decoder_(std::make_unique<Decoder>(std::move(bytes))), left_(decoder_->Left()) {}
OggReader::OggReader(OggReader&&) noexcept = default;
OggReader& OggReader::operator=(OggReader&&) noexcept = default;
OggReader::~OggReader() = default;

size_t OggReader::Read(std::span<float> samples) {
  if (!decoder_->open) return 0;
  SDL_AudioStream* converter = decoder_->converter.get();
  const int wanted = static_cast<int>(samples.size_bytes());
  while (SDL_AudioStreamAvailable(converter) < wanted && decoder_->Feed()) {}
  const int got = SDL_AudioStreamGet(converter, samples.data(), wanted);
  const size_t count = got > 0 ? static_cast<size_t>(got) / sizeof(float) : 0;
  left_ -= std::min(left_, count);
  return count;
}

void OggReader::GoTo(double seconds) {
  if (!decoder_->open) return;
  SDL_AudioStreamClear(decoder_->converter.get());
  ov_time_seek(&decoder_->file, seconds);
  left_ = decoder_->Left();
}
