#include "wardrobe/Item.h"

#include <stdexcept>

const char* NameOf(Slot slot) {
  constexpr const char* names[] = {"groundShadow", "behind", "wheelchair", "hairBehind", "body", "underwearBottom", "underwearTop", "shoes", "tuckedTop",
                                   "bottom", "top", "dress", "bag", "necklace", "bracelet", "blush", "eyes", "lips", "hair",
                                   "earrings", "glasses", "hat", "hijab", "turban", "crown"};
  return names[int(slot)];
}

const std::vector<Item>& Wardrobe() {
  static const std::vector<Item> wardrobe = [] {
    std::vector<Item> all;
    for (auto* items : {Dresses, Tops, Bottoms, Shoes, Bags, Jewellery, Headwear, Wheelchairs})
      for (Item& item : items()) all.push_back(std::move(item));
    return all;
  }();
  return wardrobe;
}

const Item& ItemNamed(const std::string& name) {
  for (const Item& item : Wardrobe())
    if (item.name == name) return item;
  throw std::invalid_argument("Nothing in the wardrobe is called " + name);
}
