#include "levels/CustomerRequestConfig.h"

#include <algorithm>

#include "base/Find.h"
#include "base/Text.h"
#include "core/data/ByMode.h"
#include "events/SetMode.h"
#include "events/SpecialEventLevelsData.h"

const CustomerRequestConfig::CustomerRequest* CustomerRequestConfig::CustomerRequestData::GetCustomerRequest(
    int level) const {
  return FindBy(customerRequestList, level, &CustomerRequest::level);
}

void CustomerRequestConfig::CustomerRequestData::AddOrUpdate(int level, std::string_view data) {
  const auto found = std::ranges::find(customerRequestList, level, &CustomerRequest::level);
  CustomerRequest& request =
      found == customerRequestList.end() ? customerRequestList.emplace_back(level) : *found;
  if (!data.empty()) request.requests = Split(data, ",");
}

const CustomerRequestConfig::CustomerRequestData& CustomerRequestConfig::GetCustomerRequestData(
    GameMode mode) const {
  // Events and challenges bring their own, or name the mode whose level they borrow.
  if (const SpecialEventLevelsData* own = SetMode::LevelsOf(mode))
    return own->customerRequests.customerRequestData_SE;
  static const CustomerRequestData none;
  const ByMode<const CustomerRequestData*> requests{&customerRequestData_SP,  &customerRequestData_MP,
                                                    &customerRequestData_SSS, &none,
                                                    &customerRequestData_SSS, &none};
  return *requests[mode];
}

std::vector<std::string> CustomerRequestConfig::GetCustomerRequest(int level, GameMode mode) const {
  if (SetMode::LevelsOf(mode) && !SetMode::NewLevelsOf(mode)) {
    const CatalogueRow row = Mode::Of(mode).Row(level);
    return GetCustomerRequest(row.id, row.owner);
  }
  const CustomerRequest* request = GetCustomerRequestData(mode).GetCustomerRequest(level);
  return request ? request->requests : std::vector<std::string>();
}
