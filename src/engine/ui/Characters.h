#pragma once

// What kind of character something is, by Unicode's general categories.
namespace Characters {

// A mark that takes no room of its own, a modifier symbol, or any of the "other symbols", which emoji are.
bool IsMarkOrPictograph(char32_t character);

}  // namespace Characters
