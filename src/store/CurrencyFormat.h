#pragma once

#include <string>
#include <string_view>

// How amounts are written in the store's currency, learnt from one of its prices: "{0} €" from "1.234,50 €".
std::string InitCurrencySymbolFormat(std::string_view isoCode, std::string_view localisedPrice);
