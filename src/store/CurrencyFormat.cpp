#include "store/CurrencyFormat.h"

#include "base/Text.h"
#include "engine/ui/Characters.h"
#include "platform/Currencies.h"

std::string InitCurrencySymbolFormat(std::string_view isoCode, std::string_view localisedPrice) {
  constexpr char digit = '0';
  constexpr std::string_view unbreakable = "\u00a0", narrow = "\u202f";
  const std::string price =
      Replace(Replace(Characters::FormOf(localisedPrice), unbreakable, " "), narrow, " ");
  const size_t first = price.find(digit);
  const std::string before = price.substr(0, first);
  const std::string after = first == std::string::npos ? "" : price.substr(price.rfind(digit) + 1);

  const bool isAfter = Trim(before).empty() && !Trim(after).empty();
  const bool isApart = isAfter ? after.starts_with(' ') : before.ends_with(' ');
  std::string sign = CurrencySymbol(isoCode);
  if (sign.empty()) sign = Trim(isAfter ? after : before);
  if (sign.empty()) sign = "$";
  const std::string space = isApart ? " " : "";
  return isAfter ? "{0}" + space + sign : sign + space + "{0}";
}
