#include "wardrobe/Theme.h"

#include <stdexcept>

#include "wardrobe/themes/Themes.h"

const std::vector<Theme>& Themes() {
  static const std::vector<Theme> themes = {
      {"RedCarpet", "The red carpet", {"exotic_a"}, redCarpet},
  };
  return themes;
}

const Theme& ThemeNamed(std::string_view name) {
  for (const Theme& theme : Themes())
    if (theme.name == name) return theme;
  throw std::invalid_argument("No theme is called " + std::string(name));
}
