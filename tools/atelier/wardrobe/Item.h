#pragma once

#include <string>

#include "garments/Part.h"

// The places of a figure's pictures, from the lowest to the highest.
enum class Slot {
  GroundShadow,
  Behind,
  Wheelchair,
  HairBehind,
  Body,
  Painting,
  UnderwearBottom,
  UnderwearTop,
  Stockings,
  Gloves,
  Bracelet,
  TuckedTop,
  Leggings,
  Shoes,
  LegWarmers,
  Bottom,
  Top,
  Dress,
  Belt,
  Bag,
  Necklace,
  Hand,
  Scarf,
  Blush,
  Eyes,
  Lips,
  Face,
  FaceJewel,
  Hair,
  Earrings,
  Glasses,
  Hat,
  Hijab,
  Turban,
  Crown
};

// What lies below a thing is hidden by its mask: wide sleeves beside wraps, skirts beside coats. Hats hide
// hair, and a turban also the hijab of a dress.
constexpr bool IsHiddenBy(Slot slot, Slot mask) {
  const bool isOnFeet = slot == Slot::Shoes || slot == Slot::LegWarmers;
  const bool isClothing = slot >= Slot::TuckedTop && slot <= Slot::Dress && !isOnFeet;
  const bool isOnHead = slot == Slot::Hair || slot == Slot::HairBehind || slot == Slot::Hijab;
  return slot < mask && (isClothing || (isOnHead && mask >= Slot::Hat));
}

const char* NameOf(Slot slot);
// The order in which the game draws a slot.
int LayerOf(Slot slot);

enum class Category {
  Dress,
  Top,
  Bottom,
  Swimwear,
  Shoes,
  Bag,
  Accessory,
  Jewellery,
  Prop,
  Wheelchair,
  Companion,
  Crown,
  Silhouette,
  Hair,
  Eyes,
  Lips,
  Face,
  Blush
};

// The word for a category in the game's item names.
const char* NameOf(Category category);

// What an item costs: some are there from the start, the finest ask for diamonds.
enum class Price { Free, Low, Fair, High, Diamonds };

// Something to wear: one or more parts that make one picture, and perhaps a second one behind the figure.
struct Item {
  std::string name;
  Slot slot;
  std::vector<Part> parts;
  std::vector<Part> behind = {};
  // Hides what clothes or hair would show under it.
  std::function<Path(const ::Body&)> hides = {};

  Category category = Category::Dress;
  // Where on the body an accessory or a piece of jewellery is worn.
  std::string placement = {};
  std::string theme = {};
  // Its place among the items of its category in its theme. It stays as long as new lines are added at the
  // end.
  int number = 0;
  Price price = Price::Free;
  // What its line asks for it until its price is published: "24000c".
  std::string costs = {};
  // The words it was made from: cut, cloth, colours and details.
  std::vector<std::string> tags = {};
  // What one calls it by: its cloth's own colour, not that of a print or a bow. Jewellery is of all its
  // colours.
  std::vector<std::string> colours = {};

  // In the tray an item is seen whole.
  Drawing DrawOn(const ::Body& body) const;
  Drawing DrawBehind(const ::Body& body) const;
  bool HasBack() const { return !behind.empty(); }
};

// Whether one is a wrap or a cape and the other a coat: a layer too many for a good look.
bool AreBothOuter(const Item& one, const Item& other);

bool IsHijabDress(const Item& item);
// Where its picture lies on a figure: a hijab dress covers all other clothes, but not what is carried or put
// on it.
Slot SlotOf(const Item& item, bool isWithHijabDress);

// Whether it falls to the floor, so that nobody sees the shoes.
bool CoversShoes(const Item& garment);

// Everything that can be worn.
const std::vector<Item>& Wardrobe();
const Item& ItemNamed(const std::string& name);
