#pragma once

#include <memory>
#include <string_view>

#include "engine/scenes/Blueprint.h"

// The blueprints of all scenes and templates. Each file is read once, and once more when it was saved while
// the game runs.
namespace Blueprints {

// Null: there is no such file, or it is broken, which has been reported.
std::shared_ptr<const Blueprint> OfScene(std::string_view name);
std::shared_ptr<const Blueprint> OfTemplate(std::string_view name);

// The folders of assets have changed.
void Forget();

// Called by the main loop: brings files that were saved meanwhile to the nodes that are made of them.
void FollowFiles();

}  // namespace Blueprints
