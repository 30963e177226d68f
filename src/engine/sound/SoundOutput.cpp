#include "engine/sound/SoundOutput.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include <SDL.h>

#include "base/Clock.h"
#include "base/Jobs.h"
#include "base/Log.h"

namespace {

// Many sounds at once come near the loudest that can be played. There they are bent rather than cut off.
float Soften(float sample) {
  constexpr float untouched = 0.8f, room = 1 - untouched;
  const float above = std::abs(sample) - untouched;
  return above > 0 ? std::copysign(untouched + room * std::tanh(above / room), sample) : sample;
}

// A recording that begins or ends within a wave would click.
float Edge(size_t sinceStart, size_t untilEnd) {
  constexpr size_t rounded = 2 * OggReader::rate * 3 / 1000;
  return std::min(1.0f, float(std::min(sinceStart, untilEnd)) / rounded);
}

}  // namespace

void Mixer::Add(std::shared_ptr<Voice> voice) {
  const std::lock_guard lock(mutex_);
  arriving_.push_back(std::move(voice));
}

void Mixer::Mix(std::span<float> samples) {
  std::fill(samples.begin(), samples.end(), 0.0f);
  const float goal = halted_ ? 0 : 1;
  if (goal == 0 && level_ == 0) return;
  {
    const std::lock_guard lock(mutex_);
    for (std::shared_ptr<Voice>& voice : arriving_) playing_.push_back({std::move(voice), std::nullopt});
    arriving_.clear();
  }
  decoded_.resize(samples.size());
  std::erase_if(playing_, [&](Playing& playing) { return !MixOne(playing, samples); });

  const float step = (goal - level_) / static_cast<float>(samples.size());
  for (float& sample : samples) sample = Soften(sample * (level_ += step));
  level_ = goal;
}

bool Mixer::MixOne(Playing& playing, std::span<float> samples) {
  const Voice& voice = *playing.voice;
  const float volume = voice.stopped || voice.paused ? 0 : voice.volume.load();
  if (volume == 0 && playing.volume == 0 && (voice.stopped || voice.paused)) return !voice.stopped;
  if (!playing.reader) {
    playing.reader.emplace(voice.bytes);
    if (voice.startAt > 0) playing.reader->GoTo(voice.startAt);
    playing.volume = voice.startAt > 0 ? 0 : volume;
  }

  const size_t left = voice.loop ? SIZE_MAX : playing.reader->left();
  size_t count = playing.reader->Read(decoded_);
  while (voice.loop && count < decoded_.size()) {
    playing.reader->GoTo(0);
    const size_t more = playing.reader->Read(std::span(decoded_).subspan(count));
    if (more == 0) break;
    count += more;
  }
  const float step = (volume - playing.volume) / static_cast<float>(samples.size());
  for (size_t i = 0; i < count; ++i)
    samples[i] += decoded_[i] * (playing.volume += step) * Edge(playing.heard + i, left - std::min(left, i));
  playing.heard += count;
  playing.volume = volume;
  return count == decoded_.size() && !voice.stopped;
}

namespace {

class Device {
 public:
  ~Device() {
    if (id_ != 0) SDL_CloseAudioDevice(id_);
  }

  // On a worker: some systems take their time.
  void Open() {
    const std::lock_guard lock(mutex_);
    if (open) return;
    SDL_AudioSpec wanted{};
    wanted.freq = OggReader::rate;
    wanted.format = AUDIO_F32SYS;
    wanted.channels = 2;
    wanted.samples = 1024;
    wanted.userdata = this;
    wanted.callback = [](void* self, Uint8* bytes, int length) {
      static_cast<Device*>(self)->mixer.Mix(
          {reinterpret_cast<float*>(bytes), static_cast<size_t>(length) / sizeof(float)});
    };
    if (SDL_InitSubSystem(SDL_INIT_AUDIO) == 0) id_ = SDL_OpenAudioDevice(nullptr, 0, &wanted, nullptr, 0);
    if (id_ == 0) return LogWarning(std::string("There is no sound: ") + SDL_GetError());
    SDL_PauseAudioDevice(id_, 0);
    open = true;
  }

  void Close(uint32_t device) {
    const std::lock_guard lock(mutex_);
    if (!open || device != id_) return;
    open = false;
    SDL_CloseAudioDevice(std::exchange(id_, 0));
  }

  Mixer mixer;
  std::atomic<bool> open = false;

 private:
  std::mutex mutex_;
  SDL_AudioDeviceID id_ = 0;
};

const std::shared_ptr<Device>& TheDevice() {
  static const auto device = std::make_shared<Device>();
  return device;
}

Mixer* listener = nullptr;
bool isWanted = false;

void OpenLater() {
  Jobs::Run([device = TheDevice()] { device->Open(); });
}

}  // namespace

Mixer* SoundOutput::Find() {
  if (listener) return listener;
  if (Clock::Stepped()) return nullptr;
  if (!std::exchange(isWanted, true)) OpenLater();
  return TheDevice()->open ? &TheDevice()->mixer : nullptr;
}

void SoundOutput::DeviceHasCome() {
  if (isWanted && !TheDevice()->open) OpenLater();
}

void SoundOutput::DeviceHasGone(uint32_t device) {
  Jobs::Run([output = TheDevice(), device] {
    output->Close(device);
    output->Open();
  });
}

void SoundOutput::Halt(bool halted) { (listener ? *listener : TheDevice()->mixer).Halt(halted); }
void SoundOutput::Redirect(Mixer* mixer) { listener = mixer; }
