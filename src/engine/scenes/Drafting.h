#pragma once

#include <functional>
#include <memory>
#include <string_view>

#include "engine/scenes/Blueprint.h"
#include "engine/scenes/SceneStyles.h"

// Where the drafting of a blueprint gets its other files.
struct SceneLibrary {
  const SceneStyles& styles;
  // Null: there is no such template.
  std::function<std::shared_ptr<const SceneFile>(std::string_view name)> findTemplate;
};

// Works a scene or a template out, whose top element is called `Scene` or `Template`. Mistakes in it are left
// out of the blueprint; null when nothing is left.
std::shared_ptr<const Blueprint> Draft(const SceneFile& file, std::string_view name,
                                       const SceneLibrary& library, Mistakes& mistakes);
