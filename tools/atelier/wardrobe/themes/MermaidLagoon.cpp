#include "wardrobe/themes/Themes.h"

const std::string_view mermaidLagoon = R"(dress:
mermaid sequin blue sweetheart ombre:aqua appliques:shell,blush flounce:aqua crystals
trumpet sequin coral sweetheart straps appliques:shell,pink flounce:peach
accessory:
flowerband:blush aqua
jewellery:
set:turquoise,shell pearl
shoes:
sandals metallic turquoise gem:ice
)";
