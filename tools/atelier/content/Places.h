#pragma once

#include <string>
#include <vector>

// Whether something to carry makes sense in a place: nobody takes a surfboard to the office.
bool BelongsTo(const std::string& place, const std::vector<std::string>& tags);
