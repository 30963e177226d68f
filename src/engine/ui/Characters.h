#pragma once

#include <string>
#include <string_view>

// What kind of character something is, by Unicode's general categories.
namespace Characters {

// A mark that takes no room of its own, a modifier symbol, or any of the "other symbols", which emoji are.
bool IsMarkOrPictograph(char32_t character);

// With a 0 for each number of whatever script, and without the invisible marks that say in which direction it
// is read: for whoever looks at the form of a text.
std::string FormOf(std::string_view text);

}  // namespace Characters
