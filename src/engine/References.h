#pragma once

#include "engine/Component.h"

// References among a component's fields. They are bound to the node of the field's name, or to a component on
// it, and follow into copies; they are not saved.
class ReferenceType : public ValueType {
 public:
  // False: the node has nothing of the kind that is asked for.
  virtual bool Bind(void* reference, Node& node) const = 0;

  void WriteJson(const void*, std::string& json) const override { json += "null"; }
  void ReadJson(void*, const boost::json::value&) const override {}
  bool Parse(void*, std::string_view) const override { return false; }
};

template <class T>
  requires std::is_base_of_v<Object, T>
const ValueType& TypeOf(Tag<Ref<T>>) {
  class Type final : public ReferenceType {
    bool Bind(void* reference, Node& node) const override {
      T* found = nullptr;
      if constexpr (std::is_same_v<T, Node>)
        found = &node;
      else
        found = node.Get<T>();
      *static_cast<Ref<T>*>(reference) = found;
      return found != nullptr;
    }
    void Copy(void* to, const void* from) const override {
      *static_cast<Ref<T>*>(to) = *static_cast<const Ref<T>*>(from);
    }
    void Redirect(void* reference, const Redirection& where) const override {
      Ref<T>& target = *static_cast<Ref<T>*>(reference);
      if (target) target = dynamic_cast<T*>(where(target.get()));
    }
  };
  static const Type type;
  return type;
}
