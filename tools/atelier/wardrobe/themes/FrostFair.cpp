#include "wardrobe/themes/Themes.h"

const std::string_view frostFair = R"(dress:
princess velvet ice high long appliques:snowflake,white crystalhem cape:white,silver
jacket:
swingcoat velvet sky fur:white brass appliques:snowflake,white
crown:
ice:sky silver
shoes:
boots red fur:white laces:white bow:white
)";
