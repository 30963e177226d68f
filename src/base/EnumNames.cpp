#include "base/EnumNames.h"

#include <algorithm>

EnumNames::EnumNames(std::string_view listed) {
  listed.remove_prefix(std::min(listed.rfind('<') + 1, listed.size()));
  listed = listed.substr(0, listed.rfind('>'));
  while (!listed.empty()) {
    const size_t end = listed.find(", ");
    std::string_view name = listed.substr(0, end);
    name.remove_prefix(name.rfind(':') + 1);
    // Numbers without a name stand as "(Ease)35".
    names_.push_back(name.find(')') == name.npos ? name : std::string_view());
    listed = end == listed.npos ? std::string_view() : listed.substr(end + 2);
  }
}

std::string_view EnumNames::Name(int64_t value) const {
  const auto index = static_cast<size_t>(value - least);
  return index < names_.size() ? names_[index] : std::string_view();
}

bool EnumNames::Find(std::string_view name, int64_t& value) const {
  const auto lower = [](char each) {
    return each >= 'A' && each <= 'Z' ? static_cast<char>(each + 32) : each;
  };
  const auto same = [&](char a, char b) { return lower(a) == lower(b); };
  for (size_t i = 0; i < names_.size(); ++i) {
    if (names_[i].empty() || !std::equal(names_[i].begin(), names_[i].end(), name.begin(), name.end(), same))
      continue;
    value = static_cast<int64_t>(i) + least;
    return true;
  }
  return false;
}
