#include "wardrobe/themes/Themes.h"

const std::string_view neonNights = R"(dress:
flapper sequin gold halter fringe:fuchsia crystals
sheath sequin lime oneshoulder appliques:bolt,yellow
accessory:
starglasses:fuchsia gold
jewellery:
set:fuchsia,bolt gold
shoes:
sandals metallic gold platform anklestrap
)";
