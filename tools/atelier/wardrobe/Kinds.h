#pragma once

#include "wardrobe/Item.h"
#include "wardrobe/Recipe.h"

// What becomes of a line of the wardrobe: the parts in front of the body, and those behind it.
struct Made {
  Slot slot;
  std::vector<Part> parts;
  std::vector<Part> behind = {};
  std::string placement = {};
};

Made MakeDress(const Recipe& recipe);
Made MakeTop(const Recipe& recipe);
Made MakeJacket(const Recipe& recipe);
Made MakeSkirt(const Recipe& recipe);
Made MakeTrousers(const Recipe& recipe);
Made MakeSwimwear(const Recipe& recipe);
Made MakeShoes(const Recipe& recipe);

// Makes a line of some kind: "dress", "shoes", "necklace".
Made Make(std::string_view kind, const Recipe& recipe);
