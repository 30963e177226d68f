#pragma once

#include <functional>

// After something was settled on a full disk, where it only counts in memory: as soon as there is room, saves
// what else belongs to it and then the player, whatever screen is open by then. With room it does nothing.
void SaveWhenThereIsRoom(std::function<void()> saveTheRest = {});
