#include "wardrobe/Kinds.h"

#include <stdexcept>

Made Make(std::string_view kind, const Recipe& recipe) {
  static const std::map<std::string_view, Made (*)(const Recipe&)> kinds = {
      {"dress", MakeDress}, {"top", MakeTop}, {"jacket", MakeJacket}, {"skirt", MakeSkirt}, {"trousers", MakeTrousers}, {"swim", MakeSwimwear},
      {"shoes", MakeShoes},
  };
  auto found = kinds.find(kind);
  if (found == kinds.end()) throw std::invalid_argument("The wardrobe has no kind " + std::string(kind));
  return found->second(recipe);
}
