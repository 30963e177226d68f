#pragma once

#include <array>

class Component;

// One of a component's operations, without its class.
struct Operation {
  using Method = std::array<void*, 2>;
  Method method;
  void (*call)(Component& component, Method method);
  friend bool operator==(const Operation& a, const Operation& b) { return a.method == b.method; }
};

// Calls of components' operations at a later time of the game; see Component::After and Component::Every.
namespace TimedCalls {

// A period of 0 calls once.
void Add(Component& owner, Operation operation, float seconds, float period);
void Cancel(const Component& owner, Operation operation);
void CancelAll(const Component& owner);

// Called by the main loop.
void CallDue();

}  // namespace TimedCalls
