#include "gallery/GalleryWardrobe.h"

#include "engine/Tween.h"

namespace {
const ComponentType<GalleryWardrobe> type;
}

void GalleryWardrobe::Filter(const std::string& kind) {
  float wait = 0;
  for (const Ref<Node>& item : items) {
    const bool isOwned = item->Find("Chip");
    const bool shown = kind == "All" || (kind == "Owned" ? isOwned : item->name().starts_with(kind));
    item->SetActive(shown);
    if (!shown) continue;
    item->SetScale(0.6f);
    Scale(*item, 1, 0.25f, Ease::OutBack).After(wait);
    wait += 0.02f;
  }
}
