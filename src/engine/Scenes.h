#pragma once

#include <string>
#include <string_view>

#include "base/Event.h"
#include "base/Request.h"
#include "engine/Node.h"

// Opens and closes scenes. What is asked for is carried out at the start of the next frame, in the order
// asked: all components of the scene are created and enabled, `Loaded` is raised, they are started, the first
// frame runs.
namespace Scenes {

// Answers with the scene's top node. It fails, and all stays as it is, when the file is missing or broken.
using Opening = Request<Ref<Node>>;

// Closes every other scene.
Opening Load(std::string_view name);
// On top of the others; a scene that is open already is opened once more.
Opening LoadAdditive(std::string_view name);
// A scene that isn't loaded gives a line in the log; of one that is open twice, the first is closed.
void Unload(std::string_view name);
// The one with this top node, if it is still there.
void Unload(const Node& top);

bool IsLoaded(std::string_view name);
// One that was asked for takes the place of all others in the next frame.
bool AreReplaced();
// The one that was last loaded alone.
const std::string& Active();
// The scene's top node; null when it isn't loaded.
Node* Find(std::string_view name);

// The pictures of one that will be opened soon are on their way from now on.
void Prepare(std::string_view name);

// Keeps a node across scene loads.
void Keep(Node& node);

Event<const std::string&>& Loaded();
Event<const std::string&>& Unloaded();

// Called by the main loop at the start of each frame. True: a scene was opened.
bool CarryOut();

}  // namespace Scenes
