#pragma once

#include <span>

#include "engine/Component.h"

// A reference that may well stay empty: scene files bind it like any other, but nobody misses it.
template <class T>
class Maybe : public Ref<T> {
 public:
  using Ref<T>::Ref;
};

// References among a component's fields, single ones and lists. Scene files bind them to nodes, or to
// components on these; they follow into copies, and are not saved.
class ReferenceType : public ValueType {
 public:
  // A single one takes the first of the nodes that has what is asked for, a list takes them all. False: none.
  virtual bool Bind(void* reference, std::span<Node* const> nodes) const = 0;
  virtual bool isList() const { return false; }
  virtual bool needed() const { return true; }

  void WriteJson(const void*, std::string& json) const override { json += "null"; }
  void ReadJson(void*, const boost::json::value&) const override {}
  bool Parse(void*, std::string_view) const override { return false; }
};

namespace detail {

template <class T>
T* On(Node& node) {
  if constexpr (std::is_same_v<T, Node>)
    return &node;
  else
    return node.Get<T>();
}

template <class T, class Reference>
class SingleReferenceType final : public ReferenceType {
  bool Bind(void* reference, std::span<Node* const> nodes) const override {
    for (Node* node : nodes) {
      if (T* found = On<T>(*node)) return Of(reference) = found, true;
    }
    return false;
  }
  bool needed() const override { return std::is_same_v<Reference, Ref<T>>; }
  void Copy(void* to, const void* from) const override { Of(to) = *static_cast<const Reference*>(from); }
  void Redirect(void* reference, const Redirection& where) const override {
    if (T* target = Of(reference).get()) Of(reference) = dynamic_cast<T*>(where(target));
  }
  static Reference& Of(void* reference) { return *static_cast<Reference*>(reference); }
};

template <class T>
class ReferenceListType final : public ReferenceType {
  using List = std::vector<Ref<T>>;

  bool Bind(void* list, std::span<Node* const> nodes) const override {
    Of(list).clear();
    for (Node* node : nodes) {
      if (T* found = On<T>(*node)) Of(list).emplace_back(found);
    }
    return !Of(list).empty();
  }
  bool isList() const override { return true; }
  void Copy(void* to, const void* from) const override { Of(to) = *static_cast<const List*>(from); }
  void Redirect(void* list, const Redirection& where) const override {
    for (Ref<T>& each : Of(list)) {
      if (T* target = each.get()) each = dynamic_cast<T*>(where(target));
    }
  }
  static List& Of(void* list) { return *static_cast<List*>(list); }
};

}  // namespace detail

template <class T>
  requires std::is_base_of_v<Object, T>
const ValueType& TypeOf(Tag<Ref<T>>) {
  static const detail::SingleReferenceType<T, Ref<T>> type;
  return type;
}
template <class T>
  requires std::is_base_of_v<Object, T>
const ValueType& TypeOf(Tag<Maybe<T>>) {
  static const detail::SingleReferenceType<T, Maybe<T>> type;
  return type;
}
template <class T>
const ValueType& TypeOf(Tag<std::vector<Ref<T>>>) {
  static const detail::ReferenceListType<T> type;
  return type;
}
