#include "work/Look.h"

#include <algorithm>

#include "face/Face.h"
#include "garments/Underwear.h"
#include "hair/Hair.h"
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

std::vector<Layer> LayersOf(const Look& look) {
  Body body(FigureNamed(look.model));
  const Skin& skin = SkinNamed(look.skin);
  Transform head = body.Head();
  Drawing face = DrawHead(skin, body.Table().faceHalf) + DrawNose(skin);
  std::vector<Layer> layers{{Slot::GroundShadow, DrawGroundShadow(body)},
                            {Slot::Body, DrawBody(body, skin) + face.Placed(head)},
                            {Slot::Blush, DrawBlush(skin).Placed(head)},
                            {Slot::Eyes, DrawEyes(skin, Named(EyeLooks(), look.eyes)).Placed(head)},
                            {Slot::Lips, DrawLips(skin, Named(LipLooks(), look.lips)).Placed(head)}};

  bool hidesHair = Covers(look, {Slot::Hijab, Slot::Turban});
  if (!hidesHair && !look.hair.empty()) {
    const HairStyle& style = HairStyleNamed(look.hair);
    const HairColour& colour = HairColourNamed(look.hairColour);
    layers.push_back({Slot::HairBehind, DrawHairBehind(body, style, colour)});
    layers.push_back({Slot::Hair, DrawHairInFront(body, style, colour)});
  }
  if (!Covers(look, {Slot::Dress, Slot::Top, Slot::TuckedTop}))
    layers.push_back({Slot::UnderwearTop, DrawUnderwearTop(body)});
  if (!Covers(look, {Slot::Dress, Slot::Bottom}))
    layers.push_back({Slot::UnderwearBottom, DrawUnderwearBottom(body)});
  for (const std::string& name : look.items) {
    const Item& item = ItemNamed(name);
    layers.push_back({item.slot, item.DrawOn(body)});
  }
  std::stable_sort(layers.begin(), layers.end(),
                   [](const Layer& a, const Layer& b) { return a.slot < b.slot; });
  return layers;
}

Picture Photograph(const Look& look, const Box& view, double scale, Colour ground) {
  auto byte = [](double part) { return uint32_t(part * 255 + .5); };
  uint32_t pixel = 255u << 24 | byte(ground.red) << 16 | byte(ground.green) << 8 | byte(ground.blue);
  Picture photograph(0, 0, int(view.Width() * scale + .5), int(view.Height() * scale + .5), pixel);
  for (const Layer& layer : LayersOf(look)) Lay(photograph, Drawn(layer.drawing, view, scale).Decoded());
  return photograph;
}

const std::vector<Look>& Looks() {
  static const std::vector<Look> looks{
      {"gala",
       "lena",
       "honey",
       "long_waves",
       "black",
       "gold",
       "red",
       {"gown_crimson", "clutch", "ruby_chain", "ear_ruby"}},
      {"paris",
       "lena",
       "porcelain",
       "sleek",
       "chestnut",
       "natural",
       "coral",
       {"jeans_slim", "trench", "sneakers", "tote", "beret"}},
      {"office",
       "lena",
       "porcelain",
       "bob",
       "blonde",
       "natural",
       "rose",
       {"trousers_navy", "blazer_navy", "pumps_black", "satchel", "glasses_round", "ear_pearl"}},
      {"garden",
       "rosa",
       "cocoa",
       "curls",
       "black",
       "rose",
       "berry",
       {"dress_sun", "sandals_flat", "basket", "ear_hoop"}},
      {"modest",
       "mira",
       "honey",
       "",
       "",
       "plum",
       "nude",
       {"dress_teal", "hijab_rose", "sandals_gold", "satchel"}},
      {"weekend",
       "hugo",
       "caramel",
       "crop",
       "black",
       "plain",
       "plain",
       {"tee_stripe", "jeans_slim", "sneakers"}},
  };
  return looks;
}
