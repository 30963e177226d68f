#pragma once

#include <cstdint>

// The time that everything in the game goes by. It moves once a frame; on the stepped clock, which scripts
// and tests use, every frame is a sixtieth of a second however long it takes.
namespace Clock {

// Seconds of the current frame and since the start, as the game feels them (see SetTimeScale).
float DeltaTime();
double GameTime();

// The frame's seconds and those since the start, unmoved by pauses and slow motion.
float UnscaledDeltaTime();
double RealTime();

int64_t FrameCount();

// 1 is normal, 0 stands still.
void SetTimeScale(float scale);

// The device's own date: milliseconds since the first of January 1970, universal time.
int64_t DeviceMilliseconds();
// Moves the device's date, as a player may do in the device's settings.
void MoveDeviceDate(int64_t milliseconds);

void UseSteppedClock(int framesPerSecond = 60);
bool Stepped();

// Called once by the main loop at the start of each frame.
void BeginFrame();
// What has passed since then doesn't count: the game stood still.
void StoodStill();

}  // namespace Clock
