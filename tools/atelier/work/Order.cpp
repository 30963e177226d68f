#include "work/Order.h"

#include <algorithm>

bool Order::Wants(const std::string& name) const {
  return names.empty() || std::any_of(names.begin(), names.end(),
                                      [&](const std::string& wanted) { return name.starts_with(wanted); });
}
