#pragma once

// The types that are made of others: enumerations, lists, maps by name and records.
#include "base/EnumNames.h"
#include "base/Fields.h"

namespace detail {

// Keeps Boost.JSON out of the headers.
int64_t WholeNumber(const boost::json::value& json, int64_t otherwise);
bool ParseWholeNumber(std::string_view text, int64_t& number);
void WriteWholeNumber(int64_t number, std::string& json);
void WriteText(std::string_view text, std::string& json);
// Takes the part before the next comma off the text, without the blanks around it.
std::string_view NextInList(std::string_view& text);
bool IsList(const boost::json::value& json);
void EachInList(const boost::json::value& json, void* context,
                void (*take)(void* context, const boost::json::value&));
bool IsObject(const boost::json::value& json);
void EachInObject(const boost::json::value& json, void* context,
                  void (*take)(void* context, std::string_view key, const boost::json::value&));
void ReadFields(void* record, const FieldTable& fields, const boost::json::value& json);
void RedirectFields(void* record, const FieldTable& fields, const ValueType::Redirection& where);

template <class T>
class TypeBase : public ValueType {
 public:
  void Copy(void* to, const void* from) const override {
    *static_cast<T*>(to) = *static_cast<const T*>(from);
  }
  bool Parse(void*, std::string_view) const override { return false; }
  std::shared_ptr<void> Make() const override { return std::make_shared<T>(); }
};

// Saved as its number; written by hand as its name.
template <class T>
class EnumType : public TypeBase<T> {
 public:
  void WriteJson(const void* value, std::string& json) const override {
    WriteWholeNumber(static_cast<int64_t>(*static_cast<const T*>(value)), json);
  }
  void ReadJson(void* value, const boost::json::value& json) const override {
    T& target = *static_cast<T*>(value);
    target = static_cast<T>(WholeNumber(json, static_cast<int64_t>(target)));
  }
  bool Parse(void* value, std::string_view text) const override {
    int64_t number = 0;
    if (!EnumNames::Of<T>().Find(text, number) && !ParseWholeNumber(text, number)) return false;
    *static_cast<T*>(value) = static_cast<T>(number);
    return true;
  }
};

template <class List>
class ListType : public TypeBase<List> {
  using T = typename List::value_type;

 public:
  void WriteJson(const void* value, std::string& json) const override {
    const ValueType& type = TypeOf(Tag<T>{});
    json.push_back('[');
    bool first = true;
    for (const T& each : *static_cast<const List*>(value)) {
      if (!std::exchange(first, false)) json.push_back(',');
      type.WriteJson(&each, json);
    }
    json.push_back(']');
  }
  void ReadJson(void* value, const boost::json::value& json) const override {
    if (!IsList(json)) return;
    List list;
    EachInList(json, &list, [](void* context, const boost::json::value& item) {
      T element{};
      TypeOf(Tag<T>{}).ReadJson(&element, item);
      static_cast<List*>(context)->push_back(std::move(element));
    });
    *static_cast<List*>(value) = std::move(list);
  }
  // "Easy, Normal, Hard"
  bool Parse(void* value, std::string_view text) const override {
    List list;
    while (!text.empty()) {
      T element{};
      if (!TypeOf(Tag<T>{}).Parse(&element, NextInList(text))) return false;
      list.push_back(std::move(element));
    }
    *static_cast<List*>(value) = std::move(list);
    return true;
  }
  void Redirect(void* value, const ValueType::Redirection& where) const override {
    if constexpr (!std::is_same_v<T, bool>) {
      for (T& each : *static_cast<List*>(value)) TypeOf(Tag<T>{}).Redirect(&each, where);
    }
  }
};

template <class T>
class MapType : public TypeBase<std::map<std::string, T>> {
 public:
  void WriteJson(const void* value, std::string& json) const override {
    const ValueType& type = TypeOf(Tag<T>{});
    json.push_back('{');
    bool first = true;
    for (const auto& [key, each] : *static_cast<const std::map<std::string, T>*>(value)) {
      if (!std::exchange(first, false)) json.push_back(',');
      WriteText(key, json);
      json.push_back(':');
      type.WriteJson(&each, json);
    }
    json.push_back('}');
  }
  void ReadJson(void* value, const boost::json::value& json) const override {
    if (!IsObject(json)) return;
    std::map<std::string, T> map;
    EachInObject(json, &map, [](void* context, std::string_view key, const boost::json::value& item) {
      T element{};
      TypeOf(Tag<T>{}).ReadJson(&element, item);
      static_cast<std::map<std::string, T>*>(context)->emplace(key, std::move(element));
    });
    *static_cast<std::map<std::string, T>*>(value) = std::move(map);
  }
};

template <class R>
class RecordType : public TypeBase<R> {
 public:
  void WriteJson(const void* value, std::string& json) const override {
    json += WriteRecord(value, static_cast<const R*>(value)->Fields());
  }
  void ReadJson(void* value, const boost::json::value& json) const override {
    if (!IsObject(json)) return;
    R record{};
    ReadFields(&record, record.Fields(), json);
    *static_cast<R*>(value) = std::move(record);
  }
  void Redirect(void* value, const ValueType::Redirection& where) const override {
    RedirectFields(value, static_cast<R*>(value)->Fields(), where);
  }
};

}  // namespace detail

template <class T>
  requires std::is_enum_v<T>
const ValueType& TypeOf(Tag<T>) {
  static const detail::EnumType<T> type;
  return type;
}
template <class T>
const ValueType& TypeOf(Tag<std::vector<T>>) {
  static const detail::ListType<std::vector<T>> type;
  return type;
}
template <class T>
const ValueType& TypeOf(Tag<std::list<T>>) {
  static const detail::ListType<std::list<T>> type;
  return type;
}
template <class T>
const ValueType& TypeOf(Tag<std::map<std::string, T>>) {
  static const detail::MapType<T> type;
  return type;
}
template <class R>
  requires requires(const R& record) { record.Fields(); }
const ValueType& TypeOf(Tag<R>) {
  static const detail::RecordType<R> type;
  return type;
}
