#include "wardrobe/themes/Themes.h"

const std::string_view roseCup = R"(dress:
ball satin blush sweetheart offshoulder appliques:rosebud,red train:rose
tea organza blue heart puff appliques:rosebud,white
accessory:
sunhat:white,rosebud,white red
jewellery:
garland:ruby rose
shoes:
pumps satin blush flower:red
)";
