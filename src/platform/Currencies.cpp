#include "platform/Currencies.h"

namespace {

struct Currency {
  std::string_view code, symbol;
};
constexpr Currency currencies[] = {
    {"USD", "$"},    {"EUR", "€"},    {"GBP", "£"},    {"JPY", "¥"},    {"CNY", "¥"},    {"KRW", "₩"},
    {"INR", "₹"},    {"RUB", "₽"},    {"TRY", "₺"},    {"UAH", "₴"},    {"KZT", "₸"},    {"VND", "₫"},
    {"THB", "฿"},    {"PHP", "₱"},    {"IDR", "Rp"},   {"MYR", "RM"},   {"PLN", "zł"},   {"CZK", "Kč"},
    {"HUF", "Ft"},   {"RON", "lei"},  {"BGN", "лв."},  {"SEK", "kr"},   {"NOK", "kr"},   {"DKK", "kr."},
    {"ISK", "kr."},  {"CHF", "CHF"},  {"BRL", "R$"},   {"MXN", "$"},    {"ARS", "$"},    {"CLP", "$"},
    {"COP", "$"},    {"PEN", "S/"},   {"CAD", "$"},    {"AUD", "$"},    {"NZD", "$"},    {"HKD", "HK$"},
    {"TWD", "NT$"},  {"SGD", "$"},    {"ZAR", "R"},    {"NGN", "₦"},    {"KES", "Ksh"},  {"ILS", "₪"},
    {"EGP", "ج.م."}, {"SAR", "ر.س."}, {"AED", "د.إ."}, {"QAR", "ر.ق."}, {"KWD", "د.ك."}, {"MAD", "د.م."},
    {"PKR", "Rs"},   {"BDT", "৳"},    {"LKR", "රු."},   {"GEL", "₾"},    {"PYG", "₲"},    {"CRC", "₡"},
    {"GHS", "GH₵"},  {"MNT", "₮"}};

}  // namespace

std::string CurrencySymbol(std::string_view isoCode) {
  for (const Currency& each : currencies) {
    if (each.code == isoCode) return std::string(each.symbol);
  }
  return {};
}
