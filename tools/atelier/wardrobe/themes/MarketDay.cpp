#include "wardrobe/themes/Themes.h"

const std::string_view marketDay = R"(dress:
tea organza yellow square puff appliques:strawberry,red belt:red
midi cotton red lemons:yellow,green heart straps belt:yellow
accessory:
sunhat:red,strawberry,red yellow
jewellery:
charmbracelet:red,strawberry
shoes:
ballerinas red flower:white
)";
