/*
 * Keeps the fixed palette of skins in a list built on first use, and finds one by its name.
 */
#include <stdexcept>

#include "body/Skin.h"

const std::vector<Skin>& Skins() {
  // Colours follow the order of the struct's members: base, shade, deep shade, light, line, warm.
  static const std::vector<Skin> skins{
      {"porcelain", "#fbe0d0", "#eebba4", "#cf8c78", "#fff3ea", "#9c5a4c", "#f09a8c"},
      {"peach", "#f6cfb4", "#e3a685", "#bd7a5e", "#ffe9d6", "#8a4a38", "#e88870"},
      {"honey", "#e6b288", "#cc8c60", "#a1633f", "#f9d4ae", "#6f3b22", "#d97a56"},
      {"caramel", "#c98d62", "#a96c45", "#7f4a2d", "#e6b48a", "#54291a", "#bd6044"},
      {"cocoa", "#9a6444", "#7b4a31", "#573122", "#c08a66", "#371a12", "#98493a"},
      {"espresso", "#6f4533", "#553124", "#3a1f19", "#9a6a52", "#22100d", "#7a3630"},
  };
  return skins;
}

const Skin& SkinNamed(const std::string& name) {
  for (const Skin& skin : Skins())
    if (skin.name == name) return skin;
  // Throws instead of falling back to some other skin.
  throw std::invalid_argument("No skin is called " + name);
}
