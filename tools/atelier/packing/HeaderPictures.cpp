#include "packing/HeaderPictures.h"

#include <algorithm>
#include <cmath>
#include <sstream>

#include "content/Drawings.h"
#include "content/Wants.h"
#include "draw/Encoding.h"
#include "draw/Random.h"
#include "models/Model.h"
#include "skin/Skin.h"
#include "skin/Style.h"
#include "work/Frame.h"

namespace {

constexpr int width = headerWidth, height = headerHeight;

// Where the crown of the head is on the picture, and how large the figure.
struct Framing {
  double crown, scale;
};
constexpr Framing toTheKnees{118, .74}, toTheHem{56, .45}, closeUp{128, 1.5};
// The height in a place from which it is shown: what makes it known lies above the floor.
constexpr int placeFrom = 640;

const Framing& FramingOf(const GameLevel& level) {
  if (level.line->kind == "Makeup") return closeUp;
  return IsForTheHem(level) ? toTheHem : toTheKnees;
}

// ---- What she wears

template <class Test>
const GameItem* FirstItem(const std::string& model, std::string_view category, const Test& test) {
  const auto found = std::ranges::find_if(Catalogue(), [&](const GameItem& item) {
    return item.category == category && item.model == model && test(item);
  });
  return found == Catalogue().end() ? nullptr : &*found;
}

// The level's best look, and whatever a photograph needs that the level doesn't ask for.
GameLevel::Items Outfit(const GameLevel& level) {
  const Model& model = ModelNamed(level.model);
  GameLevel::Items worn = level.picture;
  std::erase_if(worn,
                [](const GameItem* item) { return item->category == "bg" || item->category == "companion"; });
  const auto has = [&](std::string_view category) {
    return std::ranges::count(worn, category, &GameItem::category) > 0;
  };
  const auto add = [&](std::string_view category, const auto& test) {
    if (const GameItem* item = has(category) ? nullptr : FirstItem(model.name, category, test))
      worn.push_back(item);
  };
  const auto called = [](const std::string& name) {
    return [name](const GameItem& item) { return item.tags.front() == name; };
  };
  const auto ofTheme = [&](const GameItem& item) { return item.theme == level.line->theme; };

  add("skintone", called(model.skin));
  if (!has("face")) {
    add("eyes", called(model.eyes));
    add("lips", called(model.lips));
    if (model.build.hasBust) add("blush", called("natural"));
  }
  if (level.line->kind == "Makeup") {
    add("dress", [&](const GameItem& item) { return ofTheme(item) && Suits(item, level.line->wants) > 0; });
    add("dress", ofTheme);
  }
  if (model.stance.isSeated) add("wheelchair", ofTheme);
  return worn;
}

struct Layer {
  Slot slot;
  PictureFile picture;
  double detail;
  bool isHair;
};

std::vector<Layer> LayersOf(const GameLevel::Items& worn) {
  const bool isHairHidden = std::ranges::any_of(worn, [](const GameItem* each) {
    return each->item && (each->item->slot == Slot::Hijab || each->item->slot == Slot::Turban);
  });
  const bool hasHijabDress =
      std::ranges::any_of(worn, [](const GameItem* each) { return each->item && IsHijabDress(*each->item); });
  std::vector<Layer> layers;
  for (const GameItem* each : worn) {
    const bool isHair = each->category == "hair";
    if (isHair && isHairHidden) continue;
    const Slot slot = each->item ? SlotOf(*each->item, hasHijabDress) : Slot::Body;
    layers.push_back({slot, PictureOf(*each), DetailOf(*each), isHair});
    if (HasBack(*each))
      layers.push_back({isHair ? Slot::HairBehind : Slot::Behind, BackOf(*each), DetailOf(*each), isHair});
  }
  std::erase_if(layers, [](const Layer& layer) { return layer.picture.IsEmpty(); });
  std::ranges::stable_sort(layers, {}, &Layer::slot);
  return layers;
}

std::vector<Layer> MasksOf(const GameLevel::Items& worn) {
  std::vector<Layer> masks;
  for (const GameItem* each : worn)
    if (HasMask(*each)) masks.push_back({each->item->slot, MaskOf(*each), DetailOf(*each), false});
  return masks;
}

// ---- Laying it together

void CutAway(Picture& picture, const Picture& mask) {
  for (int y = std::max(0, mask.y - picture.y);
       y < std::min(picture.height, mask.y + mask.height - picture.y); ++y)
    for (int x = std::max(0, mask.x - picture.x);
         x < std::min(picture.width, mask.x + mask.width - picture.x); ++x) {
      const uint32_t left = 255 - (mask.Row(y + picture.y - mask.y)[x + picture.x - mask.x] >> 24);
      auto* channels = reinterpret_cast<uint8_t*>(picture.Row(y) + x);
      for (int i = 0; i < 4; ++i) channels[i] = uint8_t(channels[i] * left / 255);
    }
}

// Ribbons are pale and keep their colour.
bool IsRibbon(uint32_t pixel) {
  const int parts[] = {int(pixel >> 16 & 255), int(pixel >> 8 & 255), int(pixel & 255)};
  const auto [least, most] = std::ranges::minmax(parts);
  const int cover = int(pixel >> 24);
  return parts[0] + parts[1] + parts[2] > cover * 2.2 && most - least > cover * .05;
}

// As the game does it: each tone of the grey hair becomes one of the colour's.
void Dye(Picture& hair, const HairColour& colour) {
  constexpr Colour HairColour::*tones[] = {&HairColour::darkest, &HairColour::middle, &HairColour::light,
                                           &HairColour::shine};
  const HairColour& grey = HairColourNamed("grey");
  for (uint32_t& pixel : hair.pixels) {
    const uint32_t cover = pixel >> 24;
    if (cover == 0 || IsRibbon(pixel)) continue;
    const double tone = double(pixel >> 16 & 255) / cover;
    size_t i = 0;
    while (i + 2 < std::size(tones) && tone > (grey.*tones[i + 1]).red) ++i;
    const double from = (grey.*tones[i]).red, to = (grey.*tones[i + 1]).red;
    const Colour dyed =
        Mix(colour.*tones[i], colour.*tones[i + 1], std::clamp((tone - from) / (to - from), 0.0, 1.0));
    const auto byte = [&](double part) { return uint32_t(part * cover + .5); };
    pixel = cover << 24 | byte(dyed.red) << 16 | byte(dyed.green) << 8 | byte(dyed.blue);
  }
}

Picture Rows(const Picture& picture, int top, int count) {
  Picture part(0, 0, picture.width, count);
  std::copy_n(picture.Row(top), part.pixels.size(), part.Row(0));
  return part;
}

double TopOf(const Layer& layer, Point head, const Framing& framing) {
  return framing.crown + (layer.picture.y / layer.detail - head.y - margin) * framing.scale;
}

// A witch's hat has its tip.
Framing WithRoomForHats(Framing framing, const std::vector<Layer>& layers, Point head) {
  constexpr double above = 12;
  for (const Layer& layer : layers)
    if (layer.slot == Slot::Hat) framing.crown += std::max(0.0, above - TopOf(layer, head, framing));
  return framing;
}

// At its size and place on the header, without what would hang out below.
Picture Placed(const Layer& layer, Point head, const Framing& framing) {
  const PictureFile& file = layer.picture;
  const double scale = framing.scale / layer.detail;
  const double left = width / 2.0 - (head.x + margin) * framing.scale + file.x * scale;
  const double top = TopOf(layer, head, framing);
  const int rows = std::min(file.height, int((height - top) / scale) + 4);
  if (rows <= 4) return {};
  const auto span = [&](double from, int pixels) {
    return std::max(1, int(std::lround(from + pixels * scale) - std::lround(from)));
  };
  Picture placed = Resized(Rows(file.Decoded(), 0, rows), span(left, file.width), span(top, rows));
  placed.x = int(std::lround(left));
  placed.y = int(std::lround(top));
  return placed;
}

// A light behind her, and a few twinkles on either side.
Drawing DrawLight(int number) {
  const Point heart{width / 2.0, 330};
  Drawing light = Fill(Circle(heart, 400), Glow(heart, 400, "#fff6ea", .6));
  const SkinPicture& twinkle = SkinPictureNamed("twinkle");
  Random random(number);
  for (int i = 0; i < 6; ++i) {
    const Point at{heart.x + (i % 2 ? 1 : -1) * (190 + 190 * random.Share()),
                   110 + 85 * i + 50 * random.Share()};
    const double size = 26 + 46 * random.Share();
    light += twinkle.drawing.Placed(Move(at) * Scale(size / twinkle.width) *
                                    Move({-twinkle.width / 2.0, -twinkle.height / 2.0}));
  }
  return light;
}

}  // namespace

PictureFile HeaderPicture(const Header& header, const Drawing& ornament) {
  const GameLevel& level = *header.level;
  const HairColour& hairColour = HairColourNamed(ModelNamed(level.model).hairColour);
  const Point head = Body(FigureNamed(level.model)).Head()(Point{0, 0});
  const PictureFile place = PictureOf(GameItem{.category = "bg", .drawing = level.line->place});
  const GameLevel::Items outfit = Outfit(level);
  const std::vector<Layer> layers = LayersOf(outfit), masks = MasksOf(outfit);
  const Framing framing = WithRoomForHats(FramingOf(level), layers, head);
  const Drawing light = DrawLight(header.number) + ornament;

  const std::hash<std::string> hash;
  std::ostringstream all;
  all << width << ' ' << height << ' ' << placeFrom << ' ' << framing.crown << ' ' << framing.scale << ' '
      << hairColour.name << ' ' << Fingerprint(light) << ' ' << hash(place.bytes);
  for (const auto* pictures : {&layers, &masks})
    for (const Layer& each : *pictures) all << ' ' << hash(each.picture.bytes);

  return Kept("header-" + std::to_string(hash(all.str())), [&] {
    Picture picture = Resized(Rows(place.Decoded(), placeFrom, place.width * height / width), width, height);
    Lay(picture, Render(light, {0, 0, width, height}));
    for (const Layer& layer : layers) {
      Picture placed = Placed(layer, head, framing);
      if (layer.isHair) Dye(placed, hairColour);
      for (const Layer& mask : masks)
        if (IsHiddenBy(layer.slot, mask.slot)) CutAway(placed, Placed(mask, head, framing));
      Lay(picture, placed);
    }
    return PictureFile{0, 0, width, height, EncodeWebp(picture)};
  });
}
