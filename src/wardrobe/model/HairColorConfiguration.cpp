#include "wardrobe/model/HairColorConfiguration.h"

#include <algorithm>

#include "engine/Resources.h"

const std::vector<ColorOption>& HairColorConfiguration::GetColorOptions(std::string_view itemName) const {
  const auto found = std::ranges::find(hairColorData, itemName, &HairData::key);
  return found == hairColorData.end() ? defaultColorOptions : found->hairColorOptions;
}

const HairColorConfiguration& HairColorConfiguration::OfTheGame() {
  static const HairColorConfiguration none;
  const auto shared = Resources::Data<HairColorConfiguration>("HairColorConfiguration");
  return shared ? *shared : none;
}
