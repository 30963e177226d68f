#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

// What is done with texts and numbers everywhere. Nothing here depends on the device's language.

// Empty pieces are kept: "a,,b" has three.
std::vector<std::string> Split(std::string_view text, std::string_view separator);
std::string Join(const std::vector<std::string>& pieces, std::string_view separator);
std::string_view Trim(std::string_view text);
std::string Replace(std::string_view text, std::string_view what, std::string_view with);
bool Contains(std::string_view text, std::string_view part);
std::string ToLower(std::string_view text);
std::string ToUpper(std::string_view text);

// White space around the number and a sign are allowed; anything else that is no number gives none.
std::optional<int64_t> ParseWhole(std::string_view text);
std::optional<double> ParseNumber(std::string_view text);
std::optional<float> ParseFloat(std::string_view text);

// The shortest text that reads back as the same number.
std::string ToText(int64_t number);
std::string ToText(double number);
std::string ToText(float number);
inline std::string ToText(int number) { return ToText(static_cast<int64_t>(number)); }
