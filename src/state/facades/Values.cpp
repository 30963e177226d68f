#include "state/facades/Values.h"

#include <limits>

#include "base/Text.h"
#include "engine/Resources.h"

bool Values::FloatTryParse(std::string_view text, float& result) {
  const std::optional<float> number = ParseFloat(text);
  result = number.value_or(0);
  return number.has_value();
}

float Values::TryParseToFloat(std::string_view value) {
  const bool plain = value.find_first_not_of("0123456789.") == value.npos;
  return plain ? ParseFloat(value).value_or(0) : 0;
}

int Values::TryParseToInt(std::string_view value) {
  const int64_t number = ParseWhole(value).value_or(0);
  const auto asInt = static_cast<int>(number);
  return asInt == number ? asInt : 0;
}

std::vector<int> Values::WholeNumbers(std::string_view list) {
  std::vector<int> numbers;
  for (const std::string& piece : Split(list, ",")) numbers.push_back(TryParseToInt(piece));
  return numbers;
}

std::vector<float> Values::Numbers(std::string_view list) {
  std::vector<float> numbers;
  for (const std::string& piece : Split(list, ",")) numbers.push_back(ParseFloat(piece).value_or(0));
  return numbers;
}

Json Values::LoadTextAsset(std::string_view path) {
  return Json::Parse(Resources::Text(path).value_or(std::string()));
}

std::vector<int> Values::GetIntList(const Json& json, std::string_view key) {
  std::vector<int> numbers;
  for (const Json& item : json[key].items()) numbers.push_back(static_cast<int>(item.Whole()));
  return numbers;
}
