#pragma once

// Memory that the game has done with: kept while it will soon be wanted again, and else given back to the
// system, which ends the apps that hold most. A scene with a `<KeepsMemory/>` keeps it for as long as it is
// played.
namespace FreeMemory {

// At the very start.
void KeepLargeBlocks();
// Gives it back once, when pictures and fingers have been still for a while.
void EndFrame();
void GiveBack();

}  // namespace FreeMemory
