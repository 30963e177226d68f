#include "wardrobe/Kinds.h"

#include <stdexcept>

const Kind& KindNamed(std::string_view name) {
  static const std::map<std::string_view, Kind> kinds = {
      {"dress", {Category::Dress, MakeDress}},
      {"hijabdress", {Category::Dress, MakeHijabDress}},
      {"silhouette", {Category::Silhouette, MakeDress}},
      {"top", {Category::Top, MakeTop}},
      {"jacket", {Category::Top, MakeJacket}},
      {"skirt", {Category::Bottom, MakeSkirt}},
      {"trousers", {Category::Bottom, MakeTrousers}},
      {"swim", {Category::Swimwear, MakeSwimwear}},
      {"shoes", {Category::Shoes, MakeShoes}},
      {"bag", {Category::Bag, MakeBag}},
      {"prop", {Category::Prop, MakeProp}},
      {"jewellery", {Category::Jewellery, MakeJewellery}},
      {"accessory", {Category::Accessory, MakeAccessory}},
      {"crown", {Category::Crown, MakeCrown}},
      {"wheelchair", {Category::Wheelchair, MakeWheelchair}},
      {"companion", {Category::Companion, MakeCompanion}},
  };
  auto found = kinds.find(name);
  if (found == kinds.end()) throw std::invalid_argument("The wardrobe has no kind " + std::string(name));
  return found->second;
}
