#pragma once

#include "engine/scenes/Blueprint.h"

// Knows which nodes are made of which blueprint, so that a file saved while the game runs can change them.
namespace LiveNodes {

// Costs a little memory for each node; on stepped runs only when the setting "live.reload" asks for it.
bool AreFollowed();
void Follow(Node& node, const Blueprint& blueprint, size_t element);

// Sets what differs between the two on all nodes made of the old one, copies included. What code has changed
// meanwhile stays as it is, unless the file changed it too.
void Update(const Blueprint& old, const Blueprint& now, Mistakes& mistakes);

}  // namespace LiveNodes
