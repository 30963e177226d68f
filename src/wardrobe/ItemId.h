#pragma once

#include <string_view>

// Items go by their category's word and a number: "innerweartop_7".
namespace ItemId {

std::string_view WordOf(std::string_view itemId);
// 0 when there is none.
int NumberOf(std::string_view itemId);

}  // namespace ItemId
