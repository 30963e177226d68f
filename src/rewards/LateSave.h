#pragma once

#include <functional>

#include "engine/Component.h"

// After a reward was settled on a full disk, where it only counts in memory: as soon as there is room, saves
// what else belongs to it and then the player. With room it does nothing. The keeper must outlive the
// screens.
void SaveWhenThereIsRoom(Component& keeper, std::function<void()> saveTheRest = {});
