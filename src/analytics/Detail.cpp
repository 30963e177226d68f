#include "analytics/Detail.h"

#include <utility>

Detail::Detail(std::string_view name, std::string_view text)
    : parameters_{{std::string(name), std::string(text)}} {}
Detail::Detail(std::string_view name, int number) : parameters_{{std::string(name), int64_t{number}}} {}
Detail::Detail(std::string_view name, float number) : parameters_{{std::string(name), double{number}}} {}

void Detail::Add(std::initializer_list<Detail> more) { more_.insert(more_.end(), more); }

void Detail::AddTo(Parameters& parameters) const {
  if (reader_) reader_(parameters);
  parameters.insert(parameters.end(), parameters_.begin(), parameters_.end());
  for (const Detail& each : more_) each.AddTo(parameters);
}

Detail All(std::initializer_list<Detail> details) {
  Detail all;
  all.Add(details);
  return all;
}
Detail When(bool condition, std::initializer_list<Detail> details) {
  return condition ? All(details) : Detail();
}

Detail IfAny(std::string_view name, std::string_view text) {
  return text.empty() ? Detail() : Detail(name, text);
}
Detail IfPositive(std::string_view name, int number) { return number > 0 ? Detail(name, number) : Detail(); }

Detail WhichCurrencies(bool coins, bool diamonds, bool tickets) {
  std::string type;
  for (const auto& [name, isThere] :
       {std::pair("coins", coins), {"diamonds", diamonds}, {"tickets", tickets}}) {
    if (isThere) type += (type.empty() ? "" : "_") + std::string(name);
  }
  return IfAny("currency_type", type);
}

Detail Currencies(int coins, int diamonds, int tickets) {
  // With one other currency the tickets come first, with both they come last.
  const bool ticketsLast = coins > 0 && diamonds > 0;
  const Detail ticketCount = IfPositive("count_tickets", tickets);
  return All({WhichCurrencies(coins > 0, diamonds > 0, tickets > 0), When(!ticketsLast, {ticketCount}),
              IfPositive("count_coins", coins), IfPositive("count_diamonds", diamonds),
              When(ticketsLast, {ticketCount})});
}
