#pragma once

#include <vector>

#include "engine/graphics/Sprite.h"

// A data asset that holds pictures of one kind for whoever picks one: the opponents' faces, the items of an
// offer.
struct AssetsReferenceHolder {
  std::vector<SpritePointer> m_assetsObjectsList;
  FIELDS(m_assetsObjectsList)

  int GetCount() const { return static_cast<int>(m_assetsObjectsList.size()); }
  const std::vector<SpritePointer>& GetObject() const { return m_assetsObjectsList; }
  const SpritePointer& GetObject(int index) const {
    return m_assetsObjectsList.at(static_cast<size_t>(index));
  }
};
