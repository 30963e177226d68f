#pragma once

#include <functional>

// Work that must not hold up a frame. It is done on worker threads, and what follows from it runs on the main
// thread at the start of a frame; what is ready together runs in the order in which the work was given.
namespace Jobs {

using Task = std::function<void()>;

// An error that escapes the work is logged, and `then` is not called: work that can fail catches for itself.
void Run(Task work, Task then = {});

// Like Run, but one after the other in the order given: for writing files.
void RunInOrder(Task work, Task then = {});

// Holds `then` back by so many seconds of game time, as a slow device or network would.
void RunDelayed(float seconds, Task work, Task then);

// From any thread: runs the task on the main thread at the start of the next frame.
void OnMainThread(Task task);

// Called by the main loop at the start of each frame. On the stepped clock it waits for all work that is not
// delayed, so that the same script gives the same run.
void Deliver();

// Blocks until everything given to RunInOrder is done: before the app pauses or ends. From such work itself
// it returns at once, as all that came before is done.
void FinishOrdered();

}  // namespace Jobs
