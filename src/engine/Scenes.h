#pragma once

#include <string>
#include <string_view>

#include "base/Event.h"
#include "engine/Node.h"

// Opens and closes scenes. What is asked for is carried out at the start of the next frame, in the order
// asked: all components of the scene are created and enabled, `Loaded` is raised, they are started, the first
// frame runs.
namespace Scenes {

// Closes every other scene.
void Load(std::string_view name);
void LoadAdditive(std::string_view name);
// Of a scene that isn't loaded: a line in the log.
void Unload(std::string_view name);

bool IsLoaded(std::string_view name);
// The one that was last loaded alone.
const std::string& Active();
// Its top node; null when it isn't loaded.
Node* Find(std::string_view name);

// Keeps a node across scene loads.
void Keep(Node& node);

Event<const std::string&>& Loaded();
Event<const std::string&>& Unloaded();

// Called by the main loop at the start of each frame.
void CarryOut();

}  // namespace Scenes
