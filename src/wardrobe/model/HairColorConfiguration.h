#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/graphics/Material.h"
#include "engine/graphics/Sprite.h"

// A colour in which hair can be worn.
struct ColorOption {
  enum class ColorThumbnail {
    default_thumb_1_color_1,
    default_thumb_1_color_2,
    default_thumb_1_color_3,
    default_thumb_1_color_4,
    default_thumb_1_color_5,
    default_thumb_1_color_6,
    default_thumb_1_color_7,
    default_thumb_1_color_8,
  };

  SpritePointer colorImage;  // the hair itself in this colour; none: the gradient dyes it
  ColorThumbnail thumbnailName = ColorThumbnail::default_thumb_1_color_1;
  Gradient gradient;
  FIELDS(colorImage, thumbnailName, gradient)

  SpritePointer Swatch() const;
};

// The colours of each hair item; those without an entry of their own share the default ones.
struct HairColorConfiguration {
  struct HairData {
    std::string key;
    std::vector<ColorOption> hairColorOptions;
    FIELDS(key, hairColorOptions)
  };
  std::vector<HairData> hairColorData;
  std::vector<ColorOption> defaultColorOptions;
  FIELDS(hairColorData, defaultColorOptions)

  const std::vector<ColorOption>& GetColorOptions(std::string_view itemName) const;
  const std::vector<ColorOption>& GetDefaultColorOptions() const { return defaultColorOptions; }

  // The game's own; events and challenges bring others.
  static const HairColorConfiguration& OfTheGame();
};
