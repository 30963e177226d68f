#pragma once

#include <array>

#include "core/data/GameTypes.h"

// How the categories of items are sorted.
namespace Categories {

// What an item can be. A new category goes before Makeup, which is only a way of looking at a face.
constexpr int count = static_cast<int>(MyGame::Category::Makeup);
constexpr auto all = [] {
  std::array<MyGame::Category, count> each{};
  for (int i = 0; i < count; ++i) each[static_cast<size_t>(i)] = static_cast<MyGame::Category>(i);
  return each;
}();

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
