#pragma once

#include <string>
#include <string_view>

#include "engine/Node.h"

// What somebody in front of the screen sees, and calls by name. Places are pixels from the lower left corner.
namespace Sight {

// By the tail of its path, "Header/coinText", each part of it with an index where several have the name:
// "thumbnail[3]/price". Hidden nodes are found only when nothing of that name is seen; null: there is none.
Node* Find(std::string_view name);

bool Sees(const Node& node);
// The part of the screen on which it can be seen.
Rect AreaOf(const Node& node);

// All texts on the node and below it, one after the other.
std::string TextOn(const Node& node);

// What can be seen at or below the node: names, components, texts, and rectangles as pictures have them, from
// the upper left corner.
std::string Describe(const Node& top);

}  // namespace Sight
