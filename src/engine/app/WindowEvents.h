#pragma once

// What the player and the system do to the window: fingers, mouse and keys become the game's input, a window
// out of sight is an app in the background.
namespace WindowEvents {

// Called once, when the window is open.
void Begin();
// Called by the main loop in each frame.
void Take();
// Returns when something has happened. In the background there is nothing else to do.
void Await();

}  // namespace WindowEvents
