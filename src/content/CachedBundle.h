#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "content/AssetBundle.h"

// An archive that was opened for one kind of items, with the names of what is in it.
struct CachedBundle {
  std::string Name;
  AssetBundlePointer bundle;
  std::vector<std::string> ThumbNames;  // in another order each time
  std::vector<std::string> ContentNames;

  CachedBundle() = default;
  explicit CachedBundle(AssetBundlePointer opened);

  bool IsOpen() const { return bundle && !bundle->unloaded(); }
  // Only what has this very name: "top_7" isn't in "innerweartop_7".
  bool HasThumb(std::string_view itemName) const;
  bool HasItem(std::string_view itemName) const;
};
