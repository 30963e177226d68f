#pragma once

#include "garments/Sleeve.h"
#include "wardrobe/Recipe.h"

// Necklines and sleeves have the same words for dresses, tops and swimwear.

std::optional<Neck> NeckNamed(std::string_view name);
std::optional<Sleeve> SleeveNamed(std::string_view name);

template <typename Garment>
bool TakeNeckOrSleeves(Garment& garment, const Word& word) {
  if (word.name == "straps") {
    garment.straps = 6;
    return true;
  }
  if (word.name == "broadstraps") {
    garment.straps = 15;
    return true;
  }
  if (auto neck = NeckNamed(word.name)) {
    garment.neck = *neck;
    return true;
  }
  if (auto sleeve = SleeveNamed(word.name)) {
    garment.sleeves = *sleeve;
    // Sleeves may be of another colour, or thin.
    if (word.Has(0)) {
      bool isSheer = word.values.back() == "sheer";
      Colour colour = IsColour(word.values[0]) ? ColourNamed(word.values[0]) : garment.cloth.colour;
      garment.sleeves->cloth = isSheer ? Cloth{colour, organza} : Cloth{colour, garment.cloth.fabric};
    }
    return true;
  }
  return false;
}
