#include "wardrobe/ItemId.h"

#include "base/Text.h"

std::string_view ItemId::WordOf(std::string_view itemId) { return itemId.substr(0, itemId.find('_')); }

int ItemId::NumberOf(std::string_view itemId) {
  const size_t underscore = itemId.find('_');
  if (underscore == itemId.npos) return 0;
  const std::string_view rest = itemId.substr(underscore + 1);
  return static_cast<int>(ParseWhole(rest.substr(0, rest.find('_'))).value_or(0));
}

std::string ItemId::ThumbnailOf(std::string_view itemId) {
  return ToLower(WordOf(itemId)) + "_thumb_" + ToText(NumberOf(itemId));
}
