#pragma once

#include <string>
#include <string_view>

// Items go by their category's word and a number: "innerweartop_7".
namespace ItemId {

std::string_view WordOf(std::string_view itemId);
// 0 when there is none.
int NumberOf(std::string_view itemId);
// As archives call its small picture: "top_thumb_7" for "top_007".
std::string ThumbnailOf(std::string_view itemId);

}  // namespace ItemId
