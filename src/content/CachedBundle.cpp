/*
 * Sorts the names in an opened archive into thumbnails and contents, and looks them up by whole
 * name.
 */
#include "content/CachedBundle.h"

#include <algorithm>

#include "base/Text.h"
#include "core/helpers/BetterList.h"

// Name is declared before bundle and so is set first, while the pointer, which mustn't be null,
// hasn't been moved yet.
CachedBundle::CachedBundle(AssetBundlePointer opened) : Name(opened->name()), bundle(std::move(opened)) {
  for (std::string& name : bundle->AssetNames())
    (Contains(name, "thumb") ? ThumbNames : ContentNames).push_back(std::move(name));
  BetterList::Shuffle(ThumbNames);
}

bool CachedBundle::HasThumb(std::string_view itemName) const {
  return std::ranges::find(ThumbNames, itemName) != ThumbNames.end();
}
bool CachedBundle::HasItem(std::string_view itemName) const {
  return std::ranges::find(ContentNames, itemName) != ContentNames.end();
}
