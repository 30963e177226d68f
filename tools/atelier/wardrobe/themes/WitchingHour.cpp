#include "wardrobe/themes/Themes.h"

const std::string_view witchingHour = R"(dress:
gown velvet black heart mutton appliques:moon,gold cape:purple,gold
skater sequin silver sweetheart appliques:star,violet
accessory:
witchhat:gold,moon black
jewellery:
statement:ruby,moon silver
shoes:
ankleboots velvet black buckle:gold
)";
