#pragma once

#include "engine/Routine.h"

class Mode;
class SetHandler;

// The level that the settings "level.number" and, among the events or challenges of a set, "level.entry" name
// becomes the selected one.
void SelectChosenLevel(Mode& mode);
// An entry's levels come with its list, which takes the place of the scene. False: it can't be entered.
RoutineFor<bool> EnterChosenEntry(SetHandler& set);
