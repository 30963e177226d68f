#pragma once

#include <atomic>
#include <memory>
#include <mutex>
#include <optional>
#include <span>
#include <string>
#include <vector>

#include "engine/sound/OggReader.h"

// One sound on its way to the loudspeaker. The game sets it, the device's own thread reads it.
struct Voice {
  std::shared_ptr<const std::string> bytes;
  double startAt = 0;  // seconds into the sound
  std::atomic<float> volume = 0;
  std::atomic<bool> loop = false, paused = false, stopped = false;
};

// Mixes all voices, without ever a step in their loudness that would be heard as a click. It knows no device.
class Mixer {
 public:
  void Add(std::shared_ptr<Voice> voice);
  // All voices stay where they are, and go on from there.
  void Halt(bool halted) { halted_ = halted; }
  // Left and right, one after the other. On the thread of whoever plays them.
  void Mix(std::span<float> samples);

 private:
  struct Playing {
    std::shared_ptr<Voice> voice;
    std::optional<OggReader> reader;
    float volume = 0;  // follows the voice's own
    size_t heard = 0;
  };
  // False when it is over.
  bool MixOne(Playing& playing, std::span<float> samples);

  std::mutex mutex_;
  std::vector<std::shared_ptr<Voice>> arriving_;
  std::vector<Playing> playing_;
  std::vector<float> decoded_;
  std::atomic<bool> halted_ = false;
  float level_ = 1;  // of all together
};

// The device that the player hears. It is opened on a worker thread when the first sound is to be heard;
// without one the game goes on silently. On the stepped clock there is none.
namespace SoundOutput {

// Null while there is no device.
Mixer* Find();
// Somebody plugs in ear-phones, or pulls them out: all sounds go on from where they were on the next device.
void DeviceHasCome();
void DeviceHasGone(uint32_t device);
void Halt(bool halted);
// Sounds go to this mixer instead, on the stepped clock too, for whoever wants to listen; null: to the
// device.
void Redirect(Mixer* mixer);

}  // namespace SoundOutput
