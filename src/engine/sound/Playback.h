#pragma once

#include <memory>
#include <string>
#include <string_view>

struct Voice;

// One sounding of a clip. It runs by the clock, and is heard as soon as there is a device and the file is
// read.
class Playback {
 public:
  Playback() = default;  // one that is over
  Playback(std::string_view clip, bool loop);
  Playback(Playback&&) = default;
  Playback& operator=(Playback&& other) noexcept;
  ~Playback();

  bool over() const { return ended() || (goal_ == 0 && level_ == 0); }
  float position() const;
  void GoTo(float seconds);
  void SetPaused(bool paused);
  bool paused() const { return pausedAt_ >= 0; }
  void SetLoop(bool loop);

  // The sound's own loudness beside that of its source, reached in so many seconds. At 0 it is over.
  void Fade(float to, float seconds);
  // Once a frame, with the loudness of its source.
  void Carry(float volume);

 private:
  bool ended() const;
  void Silence();

  std::string clip_;
  float seconds_ = 0;
  bool loop_ = false;
  double startedAt_ = 0;  // of the time in which sounds were not halted
  double pausedAt_ = -1;
  float level_ = 1, goal_ = 1, levelsPerSecond_ = 0;
  std::shared_ptr<Voice> voice_;
};
