#pragma once

#include <string>

#include "engine/graphics/Painter.h"
#include "engine/graphics/TextureMemory.h"
#include "platform/Pictures.h"

// The picture of one frame: what all cameras see, and the canvases over it. It is first taken down whole,
// then sent to the graphics driver.
namespace Frame {

// Who draws over the cameras' pictures.
void SetOverlays(void (*draw)(Painter& painter));

// The two steps of drawing. When nobody looks at a frame neither is needed.
void TakeDown(TextureMemory::Budget budget = TextureMemory::Budget::OneFrame);
// False: it equals the frame that is on the screen, and nothing was drawn.
bool Send();
// The window has lost what it showed.
void Invalidate();

// What the screen shows as things stand now; it is drawn for that. A rectangle in pixels from the lower left
// corner.
Pixels Capture(int x, int y, int width, int height);
Pixels Capture();
// Saves that as a PNG file. False: the log says why not.
bool Save(const std::string& path);

// Shows what has been sent, and ends the frame.
void Present();

struct Counters {
  int64_t framesDrawn = 0;  // since the start
  int drawCalls = 0;
  double textureMegabytes = 0;
  // What the last frame has cost before the driver began to draw: taking it down, and bringing new pictures
  // into the graphics memory with thinning it out.
  double takeDownMilliseconds = 0, uploadMilliseconds = 0;
};
const Counters& Last();
// How many times over the last frame has filled the screen.
float Overdraw();

}  // namespace Frame
