#pragma once

#include "wardrobe/Item.h"
#include "wardrobe/Recipe.h"

// What becomes of a line of the wardrobe: the parts in front of the body, and those behind it.
struct Made {
  Slot slot;
  std::vector<Part> parts;
  std::vector<Part> behind = {};
  std::string placement = {};
  std::function<Path(const Body&)> hides = {};
};

Made MakeDress(const Recipe& recipe);
// With the hijab that belongs to it.
Made MakeHijabDress(const Recipe& recipe);
Made MakeTop(const Recipe& recipe);
Made MakeJacket(const Recipe& recipe);
Made MakeSkirt(const Recipe& recipe);
Made MakeTrousers(const Recipe& recipe);
Made MakeSwimwear(const Recipe& recipe);
Made MakeShoes(const Recipe& recipe);
Made MakeBag(const Recipe& recipe);
Made MakeProp(const Recipe& recipe);
Made MakeJewellery(const Recipe& recipe);
Made MakeAccessory(const Recipe& recipe);
Made MakeCrown(const Recipe& recipe);
Made MakeWheelchair(const Recipe& recipe);
Made MakeCompanion(const Recipe& recipe);
// A companion has a picture of its own, and stands where its screen puts it.
constexpr Point companionsPlace{540, 1660};

struct Kind {
  Category category;
  Made (*make)(const Recipe&);
};
const Kind& KindNamed(std::string_view name);
