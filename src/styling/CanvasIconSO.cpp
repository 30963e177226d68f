#include "styling/CanvasIconSO.h"

#include <algorithm>

#include "base/Text.h"
#include "engine/Resources.h"
#include "state/facades/RunGlobals.h"

namespace {

using enum MyGame::Category;
using Icons = CanvasIconSO;

constexpr struct Row {
  MyGame::Category category;
  std::string Icons::*icon;
  std::string Icons::*his = nullptr;
} rows[] = {{Top, &Icons::Top, &Icons::TopMale},
            {Bottom, &Icons::Bottom, &Icons::BottomMale},
            {Shoes, &Icons::Shoes, &Icons::ShoesMale},
            {Jewellery, &Icons::Jewellery, &Icons::JewelleryMale},
            {BG, &Icons::BG, &Icons::BGMale},
            {Bag, &Icons::Bag},
            {Hair, &Icons::Hair},
            {Accessory, &Icons::Accessory},
            {Prop, &Icons::Prop},
            {Eyes, &Icons::Eyes},
            {Lips, &Icons::Lips},
            {Skintone, &Icons::Skintone},
            {Beach, &Icons::Beach},
            {Wheelchair, &Icons::Wheelchair},
            {Face, &Icons::Face},
            {Addons, &Icons::Addons},
            {Crown, &Icons::Crown},
            {Blush, &Icons::Blush}};

bool IsMaleModel() { return Contains(RunGlobals::CurrentModelName, "male"); }

}  // namespace

const CanvasIconSO& CanvasIconSO::OfTheGame() {
  static const auto icons = Resources::Data<CanvasIconSO>("CanvasIconRef");
  return *icons;
}

SpritePointer CanvasIconSO::GetIcon(MyGame::Category category) const {
  const Row* row = std::ranges::find(rows, category, &Row::category);
  if (row == std::end(rows)) return Resources::Sprite(Dress);
  return Resources::Sprite(this->*(row->his && IsMaleModel() ? row->his : row->icon));
}

SpritePointer CanvasIconSO::GetDressupIcon() const {
  return Resources::Sprite(IsMaleModel() ? DressupMale : Dressup);
}
