#include "wardrobe/themes/Themes.h"

const std::string_view redCarpet = R"(dress:
mermaid satin ruby sweetheart offshoulder
)";
