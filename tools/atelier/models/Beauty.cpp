#include "models/Beauty.h"

#include "face/Face.h"
#include "hair/Hair.h"

namespace {

// One item for each look; it is drawn for the face of whoever wears it.
template <typename Look>
void Add(std::vector<Item>& items, Category category, Slot slot, const std::vector<Look>& looks,
         Drawing (*draw)(const Features&, const Look&)) {
  int number = 0;
  for (const Look& look : looks) {
    Part part = [&look, draw](const Body& body) { return draw(body.Table().face, look).Placed(body.Head()); };
    items.push_back({.name = NameOf(category) + ("_" + look.name),
                     .slot = slot,
                     .parts = {part},
                     .category = category,
                     .number = ++number,
                     .tags = {look.name},
                     .colours = {look.name}});
  }
}

}  // namespace

std::vector<Item> Hair() {
  const HairColour& grey = HairColourNamed("grey");
  std::vector<Item> items;
  for (const HairStyle& style : HairStyles()) {
    Part front = [&](const Body& body) { return DrawHairInFront(body, style, grey); };
    Part behind = [&](const Body& body) { return DrawHairBehind(body, style, grey); };
    items.push_back({.name = "hair_" + style.name,
                     .slot = Slot::Hair,
                     .parts = {front},
                     .behind = {behind},
                     .category = Category::Hair,
                     .number = int(items.size()) + 1,
                     .tags = {style.name}});
  }
  return items;
}

std::vector<Item> MakeUp() {
  std::vector<Item> items;
  Add(items, Category::Eyes, Slot::Eyes, EyeLooks(), DrawEyes);
  Add(items, Category::Lips, Slot::Lips, LipLooks(), DrawLips);
  Add(items, Category::Blush, Slot::Blush, BlushLooks(), DrawBlush);
  Add(items, Category::Face, Slot::Face, FaceLooks(), DrawFaceLook);
  return items;
}
