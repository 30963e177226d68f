#include "store/PurchaseNews.h"

#include <string_view>
#include <utility>

#include "platform/Preferences.h"

namespace PurchaseNews {
namespace {

constexpr std::string_view key = "arrived_purchases";

struct Arrivals {
  std::vector<Arrival> list;
  FIELDS(list)
};

}  // namespace

void Add(std::string sku, const std::vector<RewardStruct>& rewards) {
  Arrivals arrivals;
  FromJson(arrivals, Preferences::Text(key));
  Arrival& arrival = arrivals.list.emplace_back();
  arrival.sku = std::move(sku);
  for (const auto& [currency, amount] : rewards) arrival.Add(currency, amount);
  Preferences::SetText(key, ToJson(arrivals));
}

bool Any() { return Preferences::Has(key); }

std::vector<Arrival> Take() {
  Arrivals arrivals;
  FromJson(arrivals, Preferences::Text(key));
  Preferences::Delete(key);
  return std::move(arrivals.list);
}

}  // namespace PurchaseNews
