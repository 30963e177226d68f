#pragma once

#include <string>
#include <string_view>

// The sign that people of a currency write: "€" for "EUR". An unknown code gives an empty text.
std::string CurrencySymbol(std::string_view isoCode);
