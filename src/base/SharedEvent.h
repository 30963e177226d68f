#pragma once

#include <mutex>

#include "base/Event.h"

// An event to which any thread may subscribe. Its handlers run on the thread that raises it.
template <class... Args>
class SharedEvent {
 public:
  template <class Owner, class Handler>
  void Add(Owner& owner, Handler handler) {
    Change([&](Event<Args...>& event) { event.Add(owner, handler); });
  }
  void AddForever(typename Event<Args...>::Handler handler) {
    Change([&](Event<Args...>& event) { event.AddForever(std::move(handler)); });
  }
  template <class Owner, class Method>
  void Remove(Owner& owner, Method method) {
    Change([&](Event<Args...>& event) { event.Remove(owner, method); });
  }
  void RemoveAll(const Object& owner) {
    Change([&](Event<Args...>& event) { event.RemoveAll(owner); });
  }
  void Clear() {
    Change([](Event<Args...>& event) { event.Clear(); });
  }

  void Raise(Args... args) const {
    std::unique_lock lock(mutex_);
    const Event<Args...> asItIs = event_;
    lock.unlock();
    asItIs.Raise(args...);
  }

 private:
  void Change(const auto& change) {
    const std::lock_guard lock(mutex_);
    change(event_);
  }

  mutable std::mutex mutex_;
  Event<Args...> event_;
};
