#pragma once

#include <bit>
#include <cstddef>
#include <functional>
#include <list>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <type_traits>
#include <utility>
#include <vector>

#include "base/ForEach.h"

namespace boost::json {
class value;
}
class Object;

// What the game's tools know of a type: how its values are saved, read, written as an attribute and copied.
class ValueType {
 public:
  virtual ~ValueType() = default;
  virtual void WriteJson(const void* value, std::string& json) const = 0;
  // A value of another kind leaves what is there.
  virtual void ReadJson(void* value, const boost::json::value& json) const = 0;
  // As it stands in scene files, settings and the developer console. False: the text makes no sense.
  virtual bool Parse(void* value, std::string_view text) const = 0;
  virtual void Copy(void* to, const void* from) const = 0;
  // A value of its own; none of a type that only stands within others.
  virtual std::shared_ptr<void> Make() const { return nullptr; }
  // Turns the references within the value elsewhere, as a copied component needs it.
  using Redirection = std::function<Object*(Object* target)>;
  virtual void Redirect(void* /*value*/, const Redirection& /*where*/) const {}
};

// TypeOf(Tag<T>{}) answers for T. Declare an overload beside a type of your own to make it known here.
template <class T>
struct Tag {};

const ValueType& TypeOf(Tag<bool>);
const ValueType& TypeOf(Tag<int>);
const ValueType& TypeOf(Tag<int64_t>);
const ValueType& TypeOf(Tag<float>);
const ValueType& TypeOf(Tag<double>);
const ValueType& TypeOf(Tag<std::string>);
template <class T>
  requires std::is_enum_v<T>
const ValueType& TypeOf(Tag<T>);
template <class T>
const ValueType& TypeOf(Tag<std::vector<T>>);
template <class T>
const ValueType& TypeOf(Tag<std::list<T>>);
template <class R>
  requires requires(const R& record) { record.Fields(); }
const ValueType& TypeOf(Tag<R>);

// One name in a FIELDS list: a value, or an operation that scene files and tools call by name.
class Field {
 public:
  template <class Class, class T>
    requires std::is_object_v<T>
  Field(const char* fieldName, T Class::*member)
      : name(fieldName), type(&TypeOf(Tag<T>{})), offset_(std::bit_cast<std::ptrdiff_t>(member)) {}

  template <class Class>
  Field(const char* fieldName, void (Class::*operation)())
      : Field(fieldName, std::bit_cast<Method>(operation), nullptr,
              [](void* object, Method method, const void*) {
                (static_cast<Class*>(object)->*std::bit_cast<void (Class::*)()>(method))();
              }) {}

  template <class Class, class Argument>
  Field(const char* fieldName, void (Class::*operation)(Argument))
      : Field(fieldName, std::bit_cast<Method>(operation), &TypeOf(Tag<std::remove_cvref_t<Argument>>{}),
              [](void* object, Method method, const void* argument) {
                (static_cast<Class*>(object)->*std::bit_cast<void (Class::*)(Argument)>(method))(
                    *static_cast<const std::remove_cvref_t<Argument>*>(argument));
              }) {}

  const char* name;
  // The value's type; an operation has that of its argument, if it takes one.
  const ValueType* type;

  bool IsOperation() const { return call_ != nullptr; }
  void* In(void* object) const { return static_cast<char*>(object) + offset_; }
  const void* In(const void* object) const { return static_cast<const char*>(object) + offset_; }
  // The argument points to a value of `type`, or is null when the operation takes none.
  void Call(void* object, const void* argument) const { call_(object, method_, argument); }

 private:
  struct Method {
    void* parts[2];
  };
  using Caller = void (*)(void* object, Method method, const void* argument);

  Field(const char* fieldName, Method method, const ValueType* argument, Caller call)
      : name(fieldName), type(argument), method_(method), call_(call) {}

  std::ptrdiff_t offset_ = 0;
  Method method_{};
  Caller call_ = nullptr;
};

struct FieldTable {
  std::vector<Field> fields;
  const Field* Find(std::string_view name) const;
};

// Lists what of a struct is saved, bound, shown and copied, once, in order. Stands in its public part.
// `Fields` is a template so that only those files compile the table that use it, not all with the struct.
#define FIELDS(...)       \
  template <class = void> \
  const FieldTable& Fields() const FIELDS_TABLE(__VA_ARGS__)
// A long list stands in the source file, to keep the header quick; the struct declares Fields() alone.
#define FIELDS_OF(type, ...) const FieldTable& type::Fields() const FIELDS_TABLE(__VA_ARGS__)
#define FIELDS_TABLE(...)                                                 \
  {                                                                       \
    using Self = std::remove_cvref_t<decltype(*this)>;                    \
    static const FieldTable table{{FOR_EACH(FIELDS_ENTRY, __VA_ARGS__)}}; \
    return table;                                                         \
  }
#define FIELDS_ENTRY(name) Field(#name, &Self::name),

// Compact JSON with the fields in their order.
std::string WriteRecord(const void* record, const FieldTable& fields);
template <class Record>
std::string ToJson(const Record& record) {
  return WriteRecord(&record, record.Fields());
}

// Overwrites the fields whose keys are present; lists and nested records are replaced whole, unknown keys
// ignored. False, and nothing changed: the text is no JSON object.
bool ReadRecord(void* record, const FieldTable& fields, std::string_view json);
template <class Record>
bool FromJson(Record& record, std::string_view json) {
  return ReadRecord(&record, record.Fields(), json);
}

#include "base/FieldTypes.h"
