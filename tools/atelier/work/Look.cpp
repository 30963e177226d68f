#include "work/Look.h"

#include <algorithm>

#include "accessories/Wheelchair.h"
#include "garments/Underwear.h"
#include "work/PictureFile.h"

bool Look::Has(Category category) const {
  return std::any_of(items.begin(), items.end(),
                     [=](const Item* item) { return item->category == category; });
}

const Item* Look::In(Slot slot) const {
  auto found = std::find_if(items.begin(), items.end(), [=](const Item* item) { return item->slot == slot; });
  return found == items.end() ? nullptr : *found;
}

namespace {

// What the model wears where the look has nothing.
std::vector<const Item*> DefaultsFor(const Look& look, const Model& model) {
  std::vector<const Item*> defaults;
  auto add = [&](Category category, const std::string& name) {
    if (!look.Has(category)) defaults.push_back(&ItemNamed(NameOf(category) + ("_" + name)));
  };
  add(Category::Hair, model.hair);
  if (look.Has(Category::Face)) return defaults;
  add(Category::Eyes, model.eyes);
  add(Category::Lips, model.lips);
  if (model.build.hasBust) add(Category::Blush, "natural");
  return defaults;
}

void AddItem(std::vector<Layer>& layers, const Item& item, Slot slot, const Body& body) {
  layers.push_back({slot, item.DrawOn(body)});
  if (item.HasBack()) layers.push_back({Slot::Behind, item.DrawBehind(body)});
}

// Wide sleeves don't show beside what is laid over them, nor buns beside a hat.
void HideUnder(const Item& item, const Body& body, std::vector<Layer>& layers) {
  const Path hidden = item.hides(body);
  for (Layer& layer : layers)
    if (IsHiddenBy(layer.slot, item.slot)) layer.drawing = layer.drawing.Outside(hidden);
}

void AddHair(std::vector<Layer>& layers, const Item& hair, const Body& body, const HairColour& colour) {
  const HairStyle& style = HairStyleNamed(hair.tags.front());
  layers.push_back({Slot::HairBehind, DrawHairBehind(body, style, colour)});
  layers.push_back({Slot::Hair, DrawHairInFront(body, style, colour)});
}

}  // namespace

std::vector<Layer> LayersOf(const Look& look, const Body& body) {
  const Model& model = ModelNamed(look.model);
  const Skin& skin = SkinNamed(look.skin.empty() ? model.skin : look.skin);
  const HairColour& hairColour =
      HairColourNamed(look.hairColour.empty() ? model.hairColour : look.hairColour);
  Nails nails = model.polish ? Nails{*model.polish} : Nails{Mix(skin.base, skin.light, .6), 1};
  std::vector<Layer> layers{
      {Slot::GroundShadow, DrawGroundShadow(body)},
      {Slot::Body, DrawBody(body, skin, nails) + DrawHead(body.Table().face, skin).Placed(body.Head())}};
  if (!look.In(Slot::Dress) && !look.In(Slot::Top) && !look.In(Slot::TuckedTop))
    layers.push_back({Slot::UnderwearTop, DrawUnderwearTop(body)});
  if (!look.In(Slot::Dress) && !look.Has(Category::Bottom))
    layers.push_back({Slot::UnderwearBottom, DrawUnderwearBottom(body)});

  if (body.Table().isSeated && !look.Has(Category::Wheelchair))
    layers.push_back({Slot::Behind, Wheelchair{.frame = "#e8607f", .seat = {"#4a4458", leather}}(body)});

  std::vector<const Item*> worn = DefaultsFor(look, model);
  worn.insert(worn.end(), look.items.begin(), look.items.end());
  bool isHairHidden = look.In(Slot::Hijab) || look.In(Slot::Turban),
       hasHijabDress = look.In(Slot::Hijab) && IsHijabDress(*look.In(Slot::Hijab));
  for (const Item* item : worn) {
    if (item->category != Category::Hair) AddItem(layers, *item, SlotOf(*item, hasHijabDress), body);
    if (item->category == Category::Hair && !isHairHidden) AddHair(layers, *item, body, hairColour);
  }
  for (const Item* item : worn)
    if (item->hides) HideUnder(*item, body, layers);
  std::stable_sort(layers.begin(), layers.end(),
                   [](const Layer& a, const Layer& b) { return a.slot < b.slot; });
  return layers;
}

Picture Photograph(const std::vector<Layer>& layers, const Box& view, double scale, Colour ground) {
  auto byte = [](double part) { return uint32_t(part * 255 + .5); };
  uint32_t pixel = 255u << 24 | byte(ground.red) << 16 | byte(ground.green) << 8 | byte(ground.blue);
  Picture photograph(0, 0, int(view.Width() * scale + .5), int(view.Height() * scale + .5), pixel);
  for (const Layer& layer : layers) Lay(photograph, Drawn(layer.drawing, view, scale).Decoded());
  return photograph;
}

Picture Photograph(const Look& look, const Box& view, double scale) {
  return Photograph(LayersOf(look, Body(FigureNamed(look.model))), view, scale);
}
