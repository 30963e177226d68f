#pragma once

#include <string>
#include <string_view>
#include <vector>

// A theme of the game: its name there, who dresses for it, and what there is to wear.
struct Theme {
  std::string name;
  std::string title;
  std::vector<std::string> models;
  // Lines of words under headings such as "dress:". Items keep their number as long as new ones are added at
  // the end of their category.
  std::string_view items;
  // An exclusive collection is only offered by the levels that ask for it. To the game it is of this theme.
  std::string exclusiveIn = {};
};

const std::vector<Theme>& Themes();
const Theme& ThemeNamed(std::string_view name);
