#include "content/PriceList.h"

#include <algorithm>
#include <sstream>
#include <stdexcept>

#include "content/Published.h"

namespace {

constexpr std::string_view letters = "cdt";  // in the order of the currencies

std::string TextOf(const std::optional<Cost>& cost) {
  if (!cost) return "";
  if (cost->currency == Currency::None) return "=t";
  return "=" + std::to_string(cost->amount) + letters[size_t(cost->currency)];
}

PriceList Read() {
  PriceList prices;
  for (const std::string& line : PublishedLines("prices")) {
    std::istringstream words(line);
    std::string theme, category;
    words >> theme >> category;
    for (std::string entry; words >> entry;) {
      const size_t sign = std::min(entry.find('='), entry.size());
      const std::string id = category + "_" + entry.substr(0, sign);
      if (!FindItem(id)) throw std::invalid_argument("prices.txt: there is no " + id);
      prices[id] = ReadCost(entry.substr(std::min(sign + 1, entry.size())));
    }
  }
  return prices;
}

}  // namespace

std::optional<Cost> ReadCost(const std::string& text) {
  if (text.empty()) return std::nullopt;
  const size_t currency = letters.find(text.back());
  if (currency == std::string::npos) throw std::invalid_argument("nobody pays in \"" + text + "\"");
  if (text.size() == 1) return Cost{Currency::None, 0};
  return Cost{Currency(currency), std::stoi(text)};
}

const PriceList& PublishedPrices() {
  static const PriceList prices = Read();
  return prices;
}

void Publish(const PriceList& prices) {
  std::map<std::string, std::map<int, std::optional<Cost>>> shelves;
  for (const GameItem& item : Catalogue())
    if (const auto found = prices.find(item.Id()); found != prices.end())
      shelves[item.theme + " " + item.category][item.number] = found->second;
  std::ostringstream text;
  for (const auto& [shelf, items] : shelves) {
    text << shelf;
    for (const auto& [number, cost] : items) text << ' ' << number << TextOf(cost);
    text << '\n';
  }
  WritePublished("prices", text.str());
}
