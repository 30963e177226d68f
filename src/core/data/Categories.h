#pragma once

#include "core/data/GameTypes.h"

// How the categories of items are sorted.
namespace Categories {

// What the make-up column holds.
constexpr bool IsMakeup(MyGame::Category category) {
  using enum MyGame::Category;
  return category == Hair || category == Eyes || category == Lips || category == Skintone ||
         category == Face || category == Addons || category == Blush;
}

// Styled from near by.
constexpr bool IsCloseUp(MyGame::Category category) {
  return IsMakeup(category) || category == MyGame::Category::Jewellery;
}

// Several at once, each on a place of its own.
constexpr bool IsWornSeveralTimes(MyGame::Category category) {
  return category == MyGame::Category::Accessory || category == MyGame::Category::Jewellery;
}

}  // namespace Categories
