#pragma once

#include "engine/Component.h"

// A service that runs from the first scene to the end of the app. `ZelqCoreServicesMain` creates one of each
// class that is made known by `ComponentType<TheClass, BaseManager>`.
class BaseManager : public Component {};
