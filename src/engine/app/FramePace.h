#pragma once

// Keeps the frames of a real-time run apart. Where the display's own beat is the wanted one, showing a frame
// waits for it and nothing is added.
namespace FramePace {

void SetRate(int framesPerSecond);
int Rate();

// Called by the main loop after each frame.
// A display keeps the pace only for frames that were presented to it.
void WaitForNextFrame(bool wasPresented);

}  // namespace FramePace
