#include "wardrobe/Item.h"

const char* NameOf(Slot slot) {
  constexpr const char* names[] = {
      "groundShadow", "behind",    "hairBehind", "body",   "painting",  "underwearBottom",
      "underwearTop", "stockings", "shoes",      "gloves", "tuckedTop", "bottom",
      "top",          "dress",     "belt",       "bag",    "necklace",  "bracelet",
      "scarf",        "blush",     "eyes",       "lips",   "face",      "hair",
      "earrings",     "glasses",   "hat",        "hijab",  "turban",    "crown"};
  return names[int(slot)];
}

int LayerOf(Slot slot) {
  constexpr int layers[] = {-6, -5, -4, 0,  4,  8,  9,  11, 12, 13, 14, 16, 18, 20, 22,
                            26, 30, 31, 33, 39, 40, 41, 42, 44, 46, 47, 50, 58, 59, 60};
  return layers[int(slot)];
}

const char* NameOf(Category category) {
  constexpr const char* names[] = {"dress",     "top",       "bottom", "swim",       "shoes",     "bag",
                                   "accessory", "jewellery", "prop",   "wheelchair", "companion", "crown",
                                   "hair",      "eyes",      "lips",   "face",       "blush"};
  return names[int(category)];
}

Drawing Item::DrawOn(const ::Body& body) const {
  return body.IsInTray() ? DrawBehind(body) + DrawAll(parts, body) : DrawAll(parts, body);
}

Drawing Item::DrawBehind(const ::Body& body) const { return DrawAll(behind, body); }
