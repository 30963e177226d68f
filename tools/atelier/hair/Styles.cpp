/*
 * Joins the styles of all five kinds into one list, built at the first call and kept.
 */
#include "hair/Styles.h"

const std::vector<HairStyle>& HairStyles() {
  static const std::vector<HairStyle> styles = [] {
    std::vector<HairStyle> all;
    for (auto* kind : {LooseHair, ShortHair, TiedHair, TexturedHair, MensHair})
      for (const HairStyle& style : kind()) all.push_back(style);
    return all;
  }();
  return styles;
}
