#include "wardrobe/model/BodyPlaces.h"

#include <algorithm>

namespace {

using enum MyGame::Category;

struct Rule {
  MyGame::Category category;
  std::string_view placement;
  // Places with blanks between them.
  std::string_view accessories, jewellery;
  // These only make way for what also covers the neck.
  std::string_view accessoriesOfNeck = {}, jewelleryOfNeck = {};
};

constexpr Rule rules[] = {
    // Hats bring the hair back, which would show through a hijab.
    {Accessory, "head_hand", "head hand left_hand right_hand hand_leg turban head_neck",
     "left_hand right_hand"},
    {Accessory, "wings", "head_wings", ""},
    {Accessory, "legs", "hand_leg", ""},
    {Accessory, "head_neck", "head_hand head_wings head turban", "", "neck", "neck ears"},
    {Accessory, "right_hand", "hand head_hand hand_leg", "right_hand"},
    {Accessory, "left_hand", "hand head_hand hand_leg", "left_hand"},
    {Accessory, "head", "head_neck head_hand head_wings turban", ""},
    {Accessory, "neck", "", "neck"},
    {Accessory, "head_wings", "head_neck head_hand wings head turban", ""},
    {Accessory, "hand", "left_hand right_hand head_hand hand_leg", ""},
    {Accessory, "hand_leg", "hand left_hand right_hand legs head_hand", "left_hand right_hand"},
    {Accessory, "turban", "head_hand head_wings head head_neck", ""},
    {Jewellery, "neck", "neck", "neck_ear"},
    {Jewellery, "right_hand", "right_hand head_hand hand_leg", ""},
    {Jewellery, "left_hand", "left_hand head_hand hand_leg", ""},
    {Jewellery, "left_finger", "", "fingers"},
    {Jewellery, "right_finger", "", "fingers"},
    {Jewellery, "neck_ear", "", "", "neck", "ears"},
    {Jewellery, "fingers", "", "right_finger left_finger"},
    {Jewellery, "ears", "", "neck_ear"},
};

void TakeOff(EventInfo& look, MyGame::Category category, std::string_view placements) {
  while (!placements.empty()) {
    const size_t end = std::min(placements.find(' '), placements.size());
    look.RemoveSpecificItem(category, placements.substr(0, end));
    placements.remove_prefix(std::min(end + 1, placements.size()));
  }
}

}  // namespace

void BodyPlaces::MakeRoomFor(EventInfo& look, MyGame::Category category, const OutfitInfo& item) {
  for (const Rule& rule : rules) {
    if (rule.category != category || rule.placement != item.placement) continue;
    TakeOff(look, Accessory, rule.accessories);
    TakeOff(look, Jewellery, rule.jewellery);
    if (item.layerName == "turban") continue;
    TakeOff(look, Accessory, rule.accessoriesOfNeck);
    TakeOff(look, Jewellery, rule.jewelleryOfNeck);
  }
}
