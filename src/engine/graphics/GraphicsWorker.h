#pragma once

#include <functional>
#include <future>

// Work for the graphics driver that would hold up a frame, such as getting memory for large pictures. A
// worker thread does it through a drawing context of its own, which shares all textures with the window's.
namespace GraphicsWorker {

// Not valid: there is no second context to be had, and nothing is done.
std::future<void> Run(std::function<void()> work);

// Before the window closes.
void End();

}  // namespace GraphicsWorker
