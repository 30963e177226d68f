#include "wardrobe/themes/Themes.h"

const std::string_view funfairNights = R"(dress:
ball satin white bands:red,white sweetheart swags:red,gold appliques:star,gold
skater satin blue halter appliques:star,yellow
accessory:
tophat:gold red
jewellery:
bighoops:gold,star
shoes:
maryjanes patent red platform heart:white
)";
