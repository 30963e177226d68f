#include "wardrobe/themes/Themes.h"

const std::string_view awardsNight = R"(dress:
mermaid sequin gold deepv crystals:white train:champagne
trumpet velvet royal oneshoulder crystals cape:midnight,silver
gown satin red sweetheart feathers-hem:ruby train:red
column chiffon white high crystals cape:gold,sheer embroidery:gold
crown:
stars:ruby gold
jewellery:
set:ruby gold
)";
