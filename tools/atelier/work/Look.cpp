#include "work/Look.h"

#include <algorithm>

#include "garments/Underwear.h"
#include "models/Model.h"
#include "work/PictureFile.h"

namespace {

bool Covers(const Look& look, std::initializer_list<Slot> slots) {
  return std::any_of(look.items.begin(), look.items.end(), [&](const std::string& name) {
    return std::find(slots.begin(), slots.end(), ItemNamed(name).slot) != slots.end();
  });
}

template <typename T>
const T& Named(const std::vector<T>& all, const std::string& name) {
  for (const T& one : all)
    if (one.name == name) return one;
  throw std::invalid_argument("Nothing is called " + name);
}

}  // namespace

std::vector<Layer> LayersOf(const Look& look, const Body& body) {
  const Model& model = ModelNamed(look.model);
  auto chosen = [](const std::string& own, const std::string& usual) { return own.empty() ? usual : own; };
  const Skin& skin = SkinNamed(chosen(look.skin, model.skin));
  const Features& face = body.Table().face;
  Transform head = body.Head();
  Nails nails = model.polish ? Nails{*model.polish} : Nails{Mix(skin.base, skin.light, .6), 1};
  std::vector<Layer> layers{
      {Slot::GroundShadow, DrawGroundShadow(body)},
      {Slot::Body, DrawBody(body, skin, nails) + DrawHead(face, skin).Placed(head)},
      {Slot::Eyes, DrawEyes(face, Named(EyeLooks(), chosen(look.eyes, model.eyes))).Placed(head)},
      {Slot::Lips, DrawLips(face, Named(LipLooks(), chosen(look.lips, model.lips))).Placed(head)}};
  if (body.HasBust()) layers.push_back({Slot::Blush, DrawBlush(face, BlushLooks().front()).Placed(head)});

  bool hidesHair = Covers(look, {Slot::Hijab, Slot::Turban});
  if (!hidesHair) {
    const HairStyle& style = HairStyleNamed(chosen(look.hair, model.hair));
    const HairColour& colour = HairColourNamed(chosen(look.hairColour, model.hairColour));
    layers.push_back({Slot::HairBehind, DrawHairBehind(body, style, colour)});
    layers.push_back({Slot::Hair, DrawHairInFront(body, style, colour)});
  }
  if (!Covers(look, {Slot::Dress, Slot::Top, Slot::TuckedTop}))
    layers.push_back({Slot::UnderwearTop, DrawUnderwearTop(body)});
  if (!Covers(look, {Slot::Dress, Slot::Bottom}))
    layers.push_back({Slot::UnderwearBottom, DrawUnderwearBottom(body)});
  if (model.stance.isSeated && !Covers(look, {Slot::Wheelchair})) layers.push_back({Slot::Wheelchair, ItemNamed("wheelchair_rose").DrawOn(body)});
  for (const std::string& name : look.items) {
    const Item& item = ItemNamed(name);
    layers.push_back({item.slot, item.DrawOn(body)});
  }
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

const std::vector<Look>& Looks() {
  static const std::vector<Look> looks{
      {.name = "gala", .model = "exotic_a", .items = {"gown_crimson", "clutch", "ruby_chain", "ear_ruby"}, .lips = "red"},
      {.name = "paris", .model = "fg_a", .items = {"jeans_slim", "trench", "sneakers", "tote", "beret"}},
      {.name = "office", .model = "brd_a", .items = {"trousers_navy", "blazer_navy", "pumps_black", "satchel", "glasses_round", "ear_pearl"}, .hair = "bob"},
      {.name = "garden", .model = "brdxl_a", .items = {"dress_sun", "sandals_flat", "basket", "ear_hoop"}},
      {.name = "modest", .model = "brm_a", .items = {"dress_teal", "hijab_rose", "sandals_gold", "satchel"}},
      {.name = "weekend", .model = "male_a", .items = {"tee_stripe", "jeans_slim", "sneakers"}},
      {.name = "school", .model = "bms_a", .items = {"sweater_cable", "skirt_plaid", "boots_ankle"}},
      {.name = "picnic", .model = "mob_a", .items = {"dress_gingham", "flats"}},
  };
  return looks;
}
