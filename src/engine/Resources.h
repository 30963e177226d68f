#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "base/Request.h"
#include "engine/graphics/Sprite.h"

class Node;

// What is built into the app, by its path without an ending: "ui/panel", "texts/languages". Folders of assets
// are searched in the order in which they were added.
namespace Resources {

void AddFolder(std::string_view folder);

// Nothing there: a visible placeholder, and one line in the log.
SpritePointer Sprite(std::string_view path);
// The same; but the request ends when the picture is ready to be drawn.
Request<SpritePointer> SpriteWhenReady(std::string_view path);

std::optional<std::string> Text(std::string_view path);
// Never ends in the frame in which it was asked for.
Request<std::string> TextLater(std::string_view path);
// The paths of everything in a folder, sorted.
std::vector<std::string> List(std::string_view folder);

// A copy of a template file's nodes, below the parent.
Node& Instantiate(std::string_view templatePath, Node& parent);
bool HasTemplate(std::string_view templatePath);

}  // namespace Resources
