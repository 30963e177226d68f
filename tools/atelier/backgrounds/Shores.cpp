#include "backgrounds/Backgrounds.h"
#include "backgrounds/Scenery.h"

std::vector<Background> Shores() { return {}; }
