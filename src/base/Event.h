#pragma once

#include <array>
#include <cstring>
#include <functional>
#include <memory>
#include <vector>

#include "base/Log.h"
#include "base/Ref.h"

// Tells everyone who asked to be told. A subscription ends with its owner; handlers run in the order of
// subscription, on the list as it was when the event was raised; one that fails is logged and the rest run.
template <class... Args>
class Event {
 public:
  using Handler = std::function<void(Args...)>;

  // The same handler may be added twice; it then runs twice.
  template <class Owner, class Class>
  void Add(Owner& owner, void (Class::*method)(Args...)) {
    Class* target = &owner;
    Append({owner.life(), &owner, Identity(method),
            [target, method](Args... args) { (target->*method)(args...); }});
  }
  void Add(const Object& owner, Handler handler) { Append({owner.life(), &owner, {}, std::move(handler)}); }
  // For handlers that live as long as the app.
  void AddForever(Handler handler) { Append({Forever(), nullptr, {}, std::move(handler)}); }

  // Takes the last matching subscription back.
  template <class Owner, class Class>
  void Remove(Owner& owner, void (Class::*method)(Args...)) {
    const MethodIdentity identity = Identity(method);
    if (!subscriptions_) return;
    for (size_t i = subscriptions_->size(); i-- > 0;) {
      const Subscription& each = (*subscriptions_)[i];
      if (each.owner != static_cast<const Object*>(&owner) || each.method != identity) continue;
      Writable().erase(Writable().begin() + static_cast<std::ptrdiff_t>(i));
      return;
    }
  }
  void RemoveAll(const Object& owner) {
    if (subscriptions_)
      std::erase_if(Writable(), [&](const Subscription& each) { return each.owner == &owner; });
  }
  void Clear() { subscriptions_.reset(); }

  bool empty() const {
    if (!subscriptions_) return true;
    for (const Subscription& each : *subscriptions_) {
      if (!each.life.expired()) return false;
    }
    return true;
  }

  // The handlers of one class, for whoever carries them over into a copy.
  template <class Kind>
  std::vector<Kind> HandlersOf() const {
    std::vector<Kind> found;
    if (!subscriptions_) return found;
    for (const Subscription& each : *subscriptions_) {
      if (const Kind* handler = each.handler.template target<Kind>()) found.push_back(*handler);
    }
    return found;
  }
  template <class Kind>
  void RemoveHandlersOf() {
    const auto ofKind = [](const Subscription& each) { return each.handler.template target<Kind>(); };
    if (subscriptions_) std::erase_if(Writable(), ofKind);
  }

  void Raise(Args... args) const {
    const std::shared_ptr<Subscriptions> asItWas = subscriptions_;
    if (!asItWas) return;
    for (const Subscription& each : *asItWas) {
      if (!each.life.expired()) Guarded("an event's handler", [&] { each.handler(args...); });
    }
  }

 private:
  using MethodIdentity = std::array<char, 2 * sizeof(void*)>;
  struct Subscription {
    std::weak_ptr<void> life;
    const Object* owner;
    MethodIdentity method;
    Handler handler;
  };
  using Subscriptions = std::vector<Subscription>;

  template <class Method>
  static MethodIdentity Identity(Method method) {
    static_assert(sizeof(method) == sizeof(MethodIdentity));
    MethodIdentity identity;
    std::memcpy(identity.data(), &method, sizeof(method));
    return identity;
  }

  static std::weak_ptr<void> Forever() {
    static const std::shared_ptr<void> forever = std::make_shared<char>();
    return forever;
  }

  void Append(Subscription subscription) {
    std::erase_if(Writable(), [](const Subscription& each) { return each.life.expired(); });
    Writable().push_back(std::move(subscription));
  }

  // A list that is being called is left alone; changes go to a copy.
  Subscriptions& Writable() {
    if (!subscriptions_) subscriptions_ = std::make_shared<Subscriptions>();
    if (subscriptions_.use_count() > 1) subscriptions_ = std::make_shared<Subscriptions>(*subscriptions_);
    return *subscriptions_;
  }

  std::shared_ptr<Subscriptions> subscriptions_;
};
