#include "analytics/Detail.h"

#include <utility>

Detail::Detail(std::string_view name, std::string_view text)
    : parameters_{{std::string(name), std::string(text)}} {}
Detail::Detail(std::string_view name, int number) : parameters_{{std::string(name), int64_t{number}}} {}
Detail::Detail(std::string_view name, float number) : parameters_{{std::string(name), double{number}}} {}

void Detail::AddTo(Parameters& parameters) const {
  if (reader_) return reader_(parameters);
  parameters.insert(parameters.end(), parameters_.begin(), parameters_.end());
}

Detail IfAny(std::string_view name, std::string_view text) {
  return text.empty() ? Detail() : Detail(name, text);
}
Detail IfPositive(std::string_view name, int number) { return number > 0 ? Detail(name, number) : Detail(); }

Detail Currencies(int coins, int diamonds, int tickets) {
  std::string type;
  for (const auto& [name, amount] :
       {std::pair("coins", coins), {"diamonds", diamonds}, {"tickets", tickets}}) {
    if (amount > 0) type += (type.empty() ? "" : "_") + std::string(name);
  }
  Detail all = IfAny("currency_type", type);
  const auto add = [&](const char* name, int amount) { IfPositive(name, amount).AddTo(all.parameters_); };
  // With one other currency the tickets come first, with both they come last.
  const bool ticketsLast = coins > 0 && diamonds > 0;
  if (!ticketsLast) add("count_tickets", tickets);
  add("count_coins", coins);
  add("count_diamonds", diamonds);
  if (ticketsLast) add("count_tickets", tickets);
  return all;
}
