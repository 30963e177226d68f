#include "levels/CustomerRequestConfig.h"

#include <algorithm>

#include "base/Find.h"
#include "base/Text.h"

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
  switch (mode) {
    case GameMode::Multiplayer: return customerRequestData_MP;
    case GameMode::SuperstarStudio:
    case GameMode::Voting: return customerRequestData_SSS;
    default: return customerRequestData_SP;
  }
}

std::vector<std::string> CustomerRequestConfig::GetCustomerRequest(int level, GameMode mode) const {
  const CustomerRequest* request = GetCustomerRequestData(mode).GetCustomerRequest(level);
  return request ? request->requests : std::vector<std::string>();
}
