#pragma once

#include <string>

#include "engine/References.h"
#include "engine/SceneEvents.h"

// The page that looks like the game's own wardrobe.
class GalleryWardrobe : public Component {
 public:
  std::vector<Ref<Node>> items;  // their names begin with their kind

  // Shows the items of that kind only, or "All", or those that are "Owned".
  void Filter(const std::string& kind);

  FIELDS(items, Filter)
};
