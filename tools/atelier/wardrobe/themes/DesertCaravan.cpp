#include "wardrobe/themes/Themes.h"

const std::string_view desertCaravan = R"(hijabdress:
kaftan silk red embroidery:gold,teal high bishop cape:gold,sheer hijab:ivory
maxi chiffon violet high bishop appliques:star,gold hijab:lilac
jewellery:
layers:ruby,sun gold
shoes:
boots suede sand gem:turquoise
)";
