#include "wardrobe/themes/Themes.h"

const std::string_view midsummerMeadow = R"(dress:
ball organza lavender sweetheart straps appliques:butterfly,white overskirt:lilac,tulle
tea organza white heart puff appliques:flower,yellow
crown:
lushflowers:lavender mint
jewellery:
danglers:violet,butterfly
shoes:
ballerinas yellow flower:white
)";
