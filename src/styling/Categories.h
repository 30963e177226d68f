#pragma once

#include "core/data/GameTypes.h"

// How the styling screen sorts the categories of items.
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

}  // namespace Categories
