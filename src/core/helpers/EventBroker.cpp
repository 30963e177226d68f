#include "core/helpers/EventBroker.h"

#include <algorithm>
#include <deque>
#include <map>
#include <string>

#include "base/Log.h"

namespace {

struct Listener {
  Ref<const Object> owner;
  std::array<char, 2 * sizeof(void*)> method;
  std::function<void()> call;
};

struct Listeners {
  std::deque<Listener> list;
  int raises = 0;  // under way; meanwhile nobody changes places

  void Tidy() {
    if (raises == 0) std::erase_if(list, [](const Listener& each) { return !each.owner; });
  }
  std::deque<Listener>::iterator Find(const Object& owner, const auto& method) {
    return std::ranges::find_if(
        list, [&](const Listener& each) { return each.owner == &owner && each.method == method; });
  }
};

Listeners& ListenersTo(std::string_view eventName) {
  static std::map<std::string, Listeners, std::less<>> eventListeners;
  const auto found = eventListeners.find(eventName);
  return found != eventListeners.end() ? found->second : eventListeners[std::string(eventName)];
}

}  // namespace

namespace Zelq::Events {

void EventBroker::Add(std::string_view eventName, const Object& owner, MethodIdentity method,
                      std::function<void()> call) {
  Listeners& listeners = ListenersTo(eventName);
  if (listeners.Find(owner, method) == listeners.list.end())
    listeners.list.push_back({owner, method, std::move(call)});
}

void EventBroker::Remove(std::string_view eventName, const Object& owner, MethodIdentity method) {
  Listeners& listeners = ListenersTo(eventName);
  const auto found = listeners.Find(owner, method);
  if (found == listeners.list.end()) return;
  found->owner = nullptr;
  listeners.Tidy();
}

void EventBroker::RaiseEvent(std::string_view eventName) {
  Listeners& listeners = ListenersTo(eventName);
  ++listeners.raises;
  for (size_t i = 0; i < listeners.list.size(); ++i) {
    if (listeners.list[i].owner) Guarded(eventName, std::function(listeners.list[i].call));
  }
  --listeners.raises;
  listeners.Tidy();
}

}  // namespace Zelq::Events
