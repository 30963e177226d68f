#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <variant>
#include <vector>

#include "base/Request.h"

// The analytics service. What it is told stands in the Outbox, in order.
namespace Analytics {

struct Parameter {
  std::string name;
  std::variant<std::string, int64_t, double> value;
};

// Whether the service can be used on this device. Setting: "analytics.start".
Request<Nothing> Prepare();

// Parameters keep their order, and a name may come twice. Throws when the service fails: "analytics.log".
void LogEvent(std::string_view name, const std::vector<Parameter>& parameters);
void SetUserProperty(std::string_view name, std::string_view value);
void SetUserId(std::string_view id);

}  // namespace Analytics
