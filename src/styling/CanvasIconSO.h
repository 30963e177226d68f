#pragma once

#include <string>

#include "core/data/GameTypes.h"
#include "engine/graphics/Sprite.h"

// The icon of each category of items, by its picture's path. A man has some of his own.
struct CanvasIconSO {
  std::string Accessory, Bag, Beach, BG, Bottom, Dress, Eyes, Hair, Jewellery, Lips, Face, Prop, Shoes,
      Skintone, Top, Wheelchair, TopMale, BottomMale, ShoesMale, JewelleryMale, BGMale, Dressup, DressupMale,
      Addons, Crown, Blush;
  FIELDS(Accessory, Bag, Beach, BG, Bottom, Dress, Eyes, Hair, Jewellery, Lips, Face, Prop, Shoes, Skintone,
         Top, Wheelchair, TopMale, BottomMale, ShoesMale, JewelleryMale, BGMale, Dressup, DressupMale, Addons,
         Crown, Blush)

  // "CanvasIconRef"
  static const CanvasIconSO& OfTheGame();

  // For the model of the level in hand. A category without an icon has the dress.
  SpritePointer GetIcon(MyGame::Category category) const;
  SpritePointer GetDressupIcon() const;
};
