#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "base/Fields.h"
#include "core/data/GameTypes.h"

// What the customers of the levels wish for, by the keys of the texts.
struct CustomerRequestConfig {
  struct CustomerRequest {
    int level = 0;
    std::vector<std::string> requests;
    FIELDS(level, requests)
  };
  struct CustomerRequestData {
    std::vector<CustomerRequest> customerRequestList;
    FIELDS(customerRequestList)

    // Null: the level has none.
    const CustomerRequest* GetCustomerRequest(int level) const;
    // The keys stand between commas; without any, the level keeps those that it has.
    void AddOrUpdate(int level, std::string_view data);
  };

  CustomerRequestData customerRequestData_SP, customerRequestData_MP, customerRequestData_SSS;
  FIELDS(customerRequestData_SP, customerRequestData_MP, customerRequestData_SSS)

  const CustomerRequestData& GetCustomerRequestData(GameMode mode) const;
  std::vector<std::string> GetCustomerRequest(int level, GameMode mode) const;
};

// The wishes of the levels that an event brings along.
struct CustomerRequestConfigSpecialEvents {
  CustomerRequestConfig::CustomerRequestData customerRequestData_SE;
  FIELDS(customerRequestData_SE)
};
