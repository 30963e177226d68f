#pragma once

#include <string>
#include <string_view>

#include "core/data/GameVariables.h"
#include "engine/Tween.h"
#include "engine/graphics/SpriteRenderer.h"
#include "wardrobe/OutfitDatas.h"

class SpriteMask;

// A place on a figure that shows one thing: the dress, a glove, the hair. Pictures arrive when they have been
// loaded, in any order; only what was last asked for is ever shown.
class FigureSlot : public SpriteRenderer {
 public:
  // The item with all that belongs to it: what hangs behind the figure, and what hides clothes. The answer
  // comes once they are shown; it is Gone when something else was asked for in the meantime.
  Request<Nothing> Ask(const OutfitInfo& wanted, ItemCanvas canvas, std::string_view modelId);
  // At once.
  void Show(const OutfitInfo& shown, SpritePointer picture, std::string_view modelId);
  void Clear();

  // Null: it is empty, or shows what its template gave it.
  const OutfitInfo* item() const { return item_; }
  bool IsFilled() const { return sprite != nullptr; }
  // The slot shows the item, or waits for its picture.
  bool IsAskedFor(const OutfitInfo& wanted) const { return askedId_ == wanted.id; }
  // The item hides clothes or hair where it lies.
  bool HasMask() const;

  // Also of what hangs behind.
  void SetMaterial(const Material& look);
  void SetColor(Color tint);
  void SetMaskInteraction(MaskInteraction interaction);
  // Shown as it is in the place of the item's own picture, which comes back with null.
  void Repaint(SpritePointer picture);

  // Grows for a moment, and ends at the item's own size.
  void AnimateItem(float amount, float seconds);

 private:
  struct Pictures;
  void Put(const OutfitInfo& shown, const Pictures& pictures, std::string_view modelId);
  std::vector<SpriteRenderer*> Renderers() const;
  void CheckAndApplyOutfitLayerItem(SpritePointer picture);
  void CheckAndApplyOutfitMask(SpritePointer picture, const OutfitInfo& shown, std::string_view modelId);
  void PlaceOnFigure(Node& hung, Vec3 place) const;

  const OutfitInfo* item_ = nullptr;
  SpritePointer picture_;  // the item's own
  Request<Nothing> asked_;
  std::string askedId_;
  float size_ = 1;  // its own, that of the item's layout
  Ref<SpriteRenderer> back_;
  Ref<SpriteMask> mask_;
  Tween popping_;
};
