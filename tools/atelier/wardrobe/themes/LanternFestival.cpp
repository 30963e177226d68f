#include "wardrobe/themes/Themes.h"

const std::string_view lanternFestival = R"(dress:
column satin red high cap appliques:lantern,gold hemband:gold cape:ruby,gold
bubble organza gold sweetheart straps charmhem:lantern,red crystalhem
accessory:
flowerband:gold red
jewellery:
longdanglers:red,lantern gold
shoes:
pumps satin red bow:gold
)";
