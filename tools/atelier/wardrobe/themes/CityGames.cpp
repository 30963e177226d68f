#include "wardrobe/themes/Themes.h"

const std::string_view cityGames = R"(jacket:
trackjacket:gold satin white epaulettes brass tee:gold appliques:star,gold
trackjacket:white satin blue tee:white embroidery:white,silver
skirt:
skater satin white twobands:gold,gold
accessory:
ribbonsash:gold blue
jewellery:
links:gold,disc
shoes:
hightops metallic yellow wings
)";
