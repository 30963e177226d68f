#pragma once

#include <memory>
#include <span>
#include <string>

// Decodes a sound in Ogg Vorbis bit by bit, whatever its rate and channels, into the form that all sounds are
// mixed in: stereo, 44,100 pairs a second.
class OggReader {
 public:
  static constexpr int rate = 44100;

  // How long a file sounds, without decoding it; 0 when it is no such sound.
  static float SecondsOf(const std::string& file);

  // The bytes of the whole file. Anything else than a sound reads as one that is over.
  explicit OggReader(std::shared_ptr<const std::string> bytes);
  OggReader(OggReader&&) noexcept;
  OggReader& operator=(OggReader&&) noexcept;
  ~OggReader();

  // Fills in left and right, one after the other; how many numbers there were. Less than asked for: it is
  // over.
  size_t Read(std::span<float> samples);
  // Numbers until it is over.
  size_t left() const { return left_; }
  void GoTo(double seconds);

 private:
  struct Decoder;
  std::unique_ptr<Decoder> decoder_;
  size_t left_ = 0;
};
