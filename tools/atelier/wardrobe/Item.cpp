#include "wardrobe/Item.h"

#include <iterator>
#include <stdexcept>

namespace {

// In the order of the slots.
constexpr struct {
  const char* name;
  int layer;
} slots[] = {{"groundShadow", -6}, {"behind", -5},   {"wheelchair", -5},     {"hairBehind", -4},
             {"body", 0},          {"painting", 4},  {"underwearBottom", 8}, {"underwearTop", 9},
             {"stockings", 11},    {"gloves", 12},   {"bracelet", 12},       {"tuckedTop", 13},
             {"leggings", 14},     {"shoes", 15},    {"legWarmers", 16},     {"bottom", 17},
             {"top", 18},          {"dress", 20},    {"belt", 22},           {"bag", 26},
             {"necklace", 30},     {"hand", 31},     {"scarf", 33},          {"blush", 39},
             {"eyes", 40},         {"lips", 41},     {"face", 42},           {"faceJewel", 43},
             {"hair", 44},         {"earrings", 46}, {"glasses", 47},        {"hat", 50},
             {"hijab", 58},        {"turban", 59},   {"crown", 60}};
static_assert(std::size(slots) == size_t(Slot::Crown) + 1);

}  // namespace

const char* NameOf(Slot slot) { return slots[int(slot)].name; }
int LayerOf(Slot slot) { return slots[int(slot)].layer; }

const char* NameOf(Category category) {
  switch (category) {
    case Category::Dress: return "dress";
    case Category::Top: return "top";
    case Category::Bottom: return "bottom";
    case Category::Swimwear: return "swim";
    case Category::Shoes: return "shoes";
    case Category::Bag: return "bag";
    case Category::Accessory: return "accessory";
    case Category::Jewellery: return "jewellery";
    case Category::Prop: return "prop";
    case Category::Wheelchair: return "wheelchair";
    case Category::Companion: return "companion";
    case Category::Crown: return "crown";
    case Category::Silhouette: return "silhouette";
    case Category::Hair: return "hair";
    case Category::Eyes: return "eyes";
    case Category::Lips: return "lips";
    case Category::Face: return "face";
    case Category::Blush: return "blush";
  }
  throw std::invalid_argument("no such category");
}

bool IsHijabDress(const Item& item) { return item.category == Category::Dress && item.slot == Slot::Hijab; }

Slot SlotOf(const Item& item, bool isWithHijabDress) {
  const bool isOnDresses = item.slot == Slot::Belt || item.slot == Slot::Bag || item.placement == "brooch";
  return isWithHijabDress && isOnDresses ? Slot::Crown : item.slot;
}

Drawing Item::DrawOn(const ::Body& body) const {
  return body.IsInTray() ? DrawBehind(body) + DrawAll(parts, body) : DrawAll(parts, body);
}

Drawing Item::DrawBehind(const ::Body& body) const { return DrawAll(behind, body); }
