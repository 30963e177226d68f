#include "models/Beauty.h"

#include "face/Face.h"
#include "hair/Hair.h"

namespace {

// One item for each look; it is drawn for the face of whoever wears it.
template <typename Look>
void Add(std::vector<Item>& items, const char* kind, Slot slot, const std::vector<Look>& looks, Drawing (*draw)(const Features&, const Look&)) {
  for (const Look& look : looks) {
    Part part = [&look, draw](const Body& body) { return draw(body.Table().face, look).Placed(body.Head()); };
    items.push_back({.name = kind + ("_" + look.name), .slot = slot, .parts = {part}});
  }
}

}  // namespace

std::vector<Item> Hair() {
  const HairColour& grey = HairColourNamed("grey");
  std::vector<Item> items;
  for (const HairStyle& style : HairStyles()) {
    Part front = [&](const Body& body) { return DrawHairInFront(body, style, grey); };
    Part behind = [&](const Body& body) { return DrawHairBehind(body, style, grey); };
    items.push_back({.name = "hair_" + style.name, .slot = Slot::Hair, .parts = {front}, .behind = {behind}});
  }
  return items;
}

std::vector<Item> MakeUp() {
  std::vector<Item> items;
  Add(items, "eyes", Slot::Eyes, EyeLooks(), DrawEyes);
  Add(items, "lips", Slot::Lips, LipLooks(), DrawLips);
  Add(items, "blush", Slot::Blush, BlushLooks(), DrawBlush);
  Add(items, "face", Slot::Face, FaceLooks(), DrawFaceLook);
  return items;
}
