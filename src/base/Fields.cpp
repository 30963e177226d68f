#include "base/Fields.h"

#include <charconv>
#include <cmath>

#include <boost/json.hpp>

#include "base/Log.h"
#include "base/Saturate.h"

namespace json = boost::json;

namespace {

template <class Number>
void AppendNumber(Number number, std::string& text) {
  char digits[40];
  const auto end = std::to_chars(digits, digits + sizeof digits, number).ptr;
  text.append(digits, end);
}

template <class Number>
bool ParseNumber(std::string_view text, Number& number) {
  if (text.starts_with('+')) text.remove_prefix(1);
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
  return error == std::errc{} && end == text.data() + text.size();
}

template <class Number>
Number ToNumber(const json::value& value, Number otherwise) {
  if (const int64_t* whole = value.if_int64()) return Saturated<Number>(*whole);
  if (const uint64_t* whole = value.if_uint64()) return Saturated<Number>(*whole);
  if (const double* real = value.if_double()) return Saturated<Number>(*real);
  return otherwise;
}

template <class Number>
class NumberType : public detail::TypeBase<Number> {
 public:
  void WriteJson(const void* value, std::string& text) const override {
    const Number number = *static_cast<const Number*>(value);
    // JSON has no word for these, and the whole record would be unreadable.
    AppendNumber(std::isfinite(number) ? number : Number{}, text);
  }
  void ReadJson(void* value, const json::value& source) const override {
    Number& target = *static_cast<Number*>(value);
    target = ToNumber(source, target);
  }
  bool Parse(void* value, std::string_view text) const override {
    return ParseNumber(text, *static_cast<Number*>(value));
  }
};

class BoolType : public detail::TypeBase<bool> {
 public:
  void WriteJson(const void* value, std::string& text) const override {
    text += *static_cast<const bool*>(value) ? "true" : "false";
  }
  void ReadJson(void* value, const json::value& source) const override {
    bool& target = *static_cast<bool*>(value);
    if (const bool* truth = source.if_bool())
      target = *truth;
    else
      target = ToNumber<int64_t>(source, target) != 0;
  }
  bool Parse(void* value, std::string_view text) const override {
    const bool yes = text == "yes" || text == "true" || text == "1" || text == "on";
    const bool no = text == "no" || text == "false" || text == "0" || text == "off";
    if (yes || no) *static_cast<bool*>(value) = yes;
    return yes || no;
  }
};

class StringType : public detail::TypeBase<std::string> {
 public:
  void WriteJson(const void* value, std::string& text) const override {
    detail::WriteText(*static_cast<const std::string*>(value), text);
  }
  void ReadJson(void* value, const json::value& source) const override {
    if (const json::string* string = source.if_string())
      *static_cast<std::string*>(value) = std::string(*string);
  }
  bool Parse(void* value, std::string_view text) const override {
    *static_cast<std::string*>(value) = text;
    return true;
  }
};

}  // namespace

template <class Type>
static const ValueType& Only() {
  static const Type type;
  return type;
}

const ValueType& TypeOf(Tag<bool>) { return Only<BoolType>(); }
const ValueType& TypeOf(Tag<int>) { return Only<NumberType<int>>(); }
const ValueType& TypeOf(Tag<int64_t>) { return Only<NumberType<int64_t>>(); }
const ValueType& TypeOf(Tag<float>) { return Only<NumberType<float>>(); }
const ValueType& TypeOf(Tag<double>) { return Only<NumberType<double>>(); }
const ValueType& TypeOf(Tag<std::string>) { return Only<StringType>(); }

const Field* FieldTable::Find(std::string_view name) const {
  for (const Field& field : fields) {
    if (name == field.name) return &field;
  }
  return nullptr;
}

std::string WriteRecord(const void* record, const FieldTable& fields) {
  std::string text = "{";
  for (const Field& field : fields.fields) {
    if (field.IsOperation()) continue;
    if (text.size() > 1) text.push_back(',');
    detail::WriteText(field.name, text);
    text.push_back(':');
    field.type->WriteJson(field.In(record), text);
  }
  text.push_back('}');
  return text;
}

bool ReadRecord(void* record, const FieldTable& fields, std::string_view text) {
  json::error_code error;
  json::parse_options lenient;
  // A text that was cut within a letter must not cost the player everything around it.
  lenient.allow_invalid_utf8 = true;
  json::monotonic_resource memory;  // large tables are freed at once
  const json::value value = json::parse({text.data(), text.size()}, error, &memory, lenient);
  if (error || !value.is_object()) return false;
  detail::ReadFields(record, fields, value);
  return true;
}

namespace detail {

int64_t WholeNumber(const json::value& value, int64_t otherwise) { return ToNumber(value, otherwise); }
bool ParseWholeNumber(std::string_view text, int64_t& number) { return ParseNumber(text, number); }
void WriteWholeNumber(int64_t number, std::string& text) { AppendNumber(number, text); }

void WriteText(std::string_view text, std::string& out) {
  constexpr char hex[] = "0123456789abcdef";
  out.push_back('"');
  for (const char each : text) {
    switch (each) {
      case '"': out += "\\\""; break;
      case '\\': out += "\\\\"; break;
      case '\n': out += "\\n"; break;
      case '\r': out += "\\r"; break;
      case '\t': out += "\\t"; break;
      case '\b': out += "\\b"; break;
      case '\f': out += "\\f"; break;
      default:
        if (static_cast<unsigned char>(each) >= 0x20)
          out.push_back(each);
        else
          out.append("\\u00").append({hex[each >> 4], hex[each & 15]});
    }
  }
  out.push_back('"');
}

std::string_view NextInList(std::string_view& text) {
  const size_t comma = text.find(',');
  std::string_view item = text.substr(0, comma);
  text = comma == text.npos ? std::string_view() : text.substr(comma + 1);
  while (item.starts_with(' ')) item.remove_prefix(1);
  while (item.ends_with(' ')) item.remove_suffix(1);
  return item;
}

bool IsList(const json::value& value) { return value.is_array(); }
void EachInList(const json::value& value, void* context, void (*take)(void*, const json::value&)) {
  for (const json::value& item : value.get_array()) take(context, item);
}

bool IsObject(const json::value& value) { return value.is_object(); }
void EachInObject(const json::value& value, void* context,
                  void (*take)(void*, std::string_view, const json::value&)) {
  for (const auto& [key, item] : value.get_object()) take(context, {key.data(), key.size()}, item);
}

void ReadFields(void* record, const FieldTable& fields, const json::value& source) {
  const json::object* object = source.if_object();
  if (!object) return;
  for (const Field& field : fields.fields) {
    if (field.IsOperation()) continue;
    if (const json::value* value = object->if_contains(field.name))
      field.type->ReadJson(field.In(record), *value);
  }
}

void RedirectFields(void* record, const FieldTable& fields, const ValueType::Redirection& where) {
  for (const Field& field : fields.fields) {
    if (!field.IsOperation()) field.type->Redirect(field.In(record), where);
  }
}

}  // namespace detail
