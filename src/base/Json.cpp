#include "base/Json.h"

#include <cmath>

#include <boost/json.hpp>

#include "base/Fields.h"
#include "base/Text.h"

namespace {

Json FromBoost(const boost::json::value& value) {
  switch (value.kind()) {
    case boost::json::kind::null: return {};
    case boost::json::kind::bool_: return value.get_bool();
    case boost::json::kind::int64: return value.get_int64();
    case boost::json::kind::uint64: return static_cast<double>(value.get_uint64());
    case boost::json::kind::double_: return value.get_double();
    case boost::json::kind::string: return std::string(value.get_string());
    case boost::json::kind::array: {
      Json::Items items;
      items.reserve(value.get_array().size());
      for (const boost::json::value& item : value.get_array()) items.push_back(FromBoost(item));
      return items;
    }
    case boost::json::kind::object: {
      Json::Members members;
      members.reserve(value.get_object().size());
      for (const auto& [key, member] : value.get_object()) members.emplace_back(key, FromBoost(member));
      return members;
    }
  }
  return {};
}

const Json nothing;

// Keeps numbers with and without a fraction apart when they are read again.
std::string WithFraction(double value) {
  if (!std::isfinite(value)) return "null";
  const std::string number = ToText(value);
  return number.find_first_of(".e") == std::string::npos ? number + ".0" : number;
}

void BreakLine(std::string& text, int depth) {
  if (depth >= 0) text.append("\n").append(static_cast<size_t>(depth) * 2, ' ');
}

}  // namespace

Json Json::Parse(std::string_view text) {
  boost::json::error_code error;
  boost::json::parse_options lenient;
  // A text that was cut within a letter must not make everything around it unreadable.
  lenient.allow_invalid_utf8 = true;
  boost::json::monotonic_resource memory;
  const boost::json::value value = boost::json::parse({text.data(), text.size()}, error, &memory, lenient);
  return error ? Json() : FromBoost(value);
}

std::string Json::Text(std::string_view otherwise) const {
  const auto* text = std::get_if<std::string>(&value_);
  return text ? *text : std::string(otherwise);
}

int64_t Json::Whole(int64_t otherwise) const {
  if (const auto* number = std::get_if<int64_t>(&value_)) return *number;
  const auto* number = std::get_if<double>(&value_);
  const bool fits = number && *number > -9.2e18 && *number < 9.2e18;
  return fits ? static_cast<int64_t>(*number) : otherwise;
}

double Json::Number(double otherwise) const {
  if (const auto* number = std::get_if<int64_t>(&value_)) return static_cast<double>(*number);
  const auto* number = std::get_if<double>(&value_);
  return number ? *number : otherwise;
}

bool Json::Flag(bool otherwise) const {
  const bool* truth = std::get_if<bool>(&value_);
  return truth ? *truth : otherwise;
}

const Json::Items& Json::items() const& {
  static const Items none;
  const auto* items = std::get_if<Items>(&value_);
  return items ? *items : none;
}

const Json::Members& Json::members() const& {
  static const Members none;
  const auto* members = std::get_if<Members>(&value_);
  return members ? *members : none;
}

const Json& Json::operator[](std::string_view key) const {
  for (const auto& [name, value] : members()) {
    if (name == key) return value;
  }
  return nothing;
}

const Json& Json::operator[](size_t index) const { return index < items().size() ? items()[index] : nothing; }

const Json& Json::At(std::string_view path) const {
  const Json* found = this;
  for (const std::string& key : Split(path, "/")) found = &(*found)[key];
  return *found;
}

void Json::Set(std::string_view key, Json value) {
  if (!IsObject()) value_ = Members{};
  auto& members = std::get<Members>(value_);
  for (auto& [name, old] : members) {
    if (name == key) return void(old = std::move(value));
  }
  members.emplace_back(key, std::move(value));
}

void Json::Add(Json item) {
  if (!IsList()) value_ = Items{};
  std::get<Items>(value_).push_back(std::move(item));
}

std::string Json::Write(bool indented) const {
  std::string text;
  WriteTo(text, indented ? 0 : -1);
  return text;
}

// A depth below 0 means: all on one line.
void Json::WriteTo(std::string& text, int depth) const {
  const int inner = depth < 0 ? depth : depth + 1;
  const auto writeEach = [&](char open, const auto& list, char close, auto writeOne) {
    text.push_back(open);
    for (const auto& one : list) {
      if (&one != &list.front()) text.push_back(',');
      BreakLine(text, inner);
      writeOne(one);
    }
    if (!list.empty()) BreakLine(text, depth);
    text.push_back(close);
  };
  if (IsObject()) {
    return writeEach('{', members(), '}', [&](const auto& member) {
      detail::WriteText(member.first, text);
      text += depth < 0 ? ":" : ": ";
      member.second.WriteTo(text, inner);
    });
  }
  if (IsList()) return writeEach('[', items(), ']', [&](const Json& item) { item.WriteTo(text, inner); });
  if (IsText()) return detail::WriteText(std::get<std::string>(value_), text);
  if (IsWhole()) return void(text += ToText(Whole()));
  if (IsNumber()) return void(text += WithFraction(Number()));
  text += !*this ? "null" : Flag() ? "true" : "false";
}
