#pragma once

#include <array>
#include <bit>
#include <functional>
#include <string_view>

#include "base/Ref.h"

namespace Zelq::Events {

// Events known by a name, for features that needn't know each other: the spin wheel tells
// "SpinWheel_Unlocked". A listener ends with its owner.
class EventBroker {
 public:
  // Whoever listens already is not added again.
  template <class Owner, class Class>
  static void AddListener(std::string_view eventName, Owner& owner, void (Class::*method)()) {
    Class* target = &owner;
    Add(eventName, owner, Identity(method), [target, method] { (target->*method)(); });
  }
  template <class Owner, class Class>
  static void RemoveListener(std::string_view eventName, Owner& owner, void (Class::*method)()) {
    Remove(eventName, owner, Identity(method));
  }
  // Calls each of them once, those too that are added meanwhile.
  static void RaiseEvent(std::string_view eventName);

 private:
  using MethodIdentity = std::array<char, 2 * sizeof(void*)>;
  template <class Class>
  static MethodIdentity Identity(void (Class::*method)()) {
    return std::bit_cast<MethodIdentity>(method);
  }
  static void Add(std::string_view eventName, const Object& owner, MethodIdentity method,
                  std::function<void()> call);
  static void Remove(std::string_view eventName, const Object& owner, MethodIdentity method);
};

}  // namespace Zelq::Events
