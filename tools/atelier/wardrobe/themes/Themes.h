#pragma once

#include <string_view>

// What there is to wear in each theme.
extern const std::string_view redCarpet;
