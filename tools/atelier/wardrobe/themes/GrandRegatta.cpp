#include "wardrobe/themes/Themes.h"

const std::string_view grandRegatta = R"(jacket:
doublebreasted velvet navy epaulettes brass piping:gold
blazer satin white brass piping:gold shirt
trousers:
straight satin white sidestripes:gold crease
accessory:
sailorcap:gold white
jewellery:
links:gold,anchor
shoes:
brogues white with:navy
)";
