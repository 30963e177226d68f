#include "wardrobe/model/HairColorConfiguration.h"

#include <algorithm>

#include "base/EnumNames.h"
#include "engine/Resources.h"

SpritePointer ColorOption::Swatch() const {
  return Resources::Sprite("HairColors/" + std::string(NameOf(thumbnailName)));
}

const std::vector<ColorOption>& HairColorConfiguration::GetColorOptions(std::string_view itemName) const {
  const auto found = std::ranges::find(hairColorData, itemName, &HairData::key);
  return found == hairColorData.end() ? defaultColorOptions : found->hairColorOptions;
}

const HairColorConfiguration& HairColorConfiguration::OfTheGame() {
  static const HairColorConfiguration none;
  const auto shared = Resources::Data<HairColorConfiguration>("HairColorConfiguration");
  return shared ? *shared : none;
}
