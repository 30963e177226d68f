#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <tuple>

#include "base/Event.h"
#include "engine/ComponentKind.h"

// Events among a component's FIELDS. Scene files connect them to operations that a component above lists in
// its own: tap="OnBack", or with an argument, tap="ShowPage 2". Copies of a node stay connected.
class EventType : public ValueType {
 public:
  // Takes the place of what a scene file has connected before. Not empty: why it can't be done.
  virtual std::string Connect(void* event, Component& receiver, FoundField operation,
                              std::string_view argument) const = 0;
  virtual void Disconnect(void* event) const = 0;

  void WriteJson(const void*, std::string& json) const override { json += "null"; }
  void ReadJson(void*, const boost::json::value&) const override {}
  bool Parse(void*, std::string_view) const override { return false; }
};

namespace detail {

struct Connection {
  Ref<Component> receiver;
  FoundField operation;
  std::shared_ptr<void> argument;  // when the file gives one; else the event's own is passed on

  // Not empty: the operation can't be called that way.
  std::string SetArgument(std::string_view text, const ValueType* passedOn);
  void Call(const void* passedOn) const;
  // The same connection to the receiver's copy; none when that has gone.
  bool Redirect(const ValueType::Redirection& where);
};

template <class... Args>
struct ConnectionOf : Connection {
  void operator()(Args... args) const {
    if constexpr (sizeof...(Args) == 0)
      Call(nullptr);
    else
      Call(&std::get<0>(std::forward_as_tuple(args...)));
  }
  static const ValueType* PassedOn() {
    if constexpr (sizeof...(Args) == 0)
      return nullptr;
    else
      return &TypeOf(Tag<std::remove_cvref_t<std::tuple_element_t<0, std::tuple<Args...>>>>{});
  }
};

}  // namespace detail

template <class... Args>
const ValueType& TypeOf(Tag<Event<Args...>>) {
  using Connection = detail::ConnectionOf<Args...>;
  class Type final : public EventType {
    std::string Connect(void* event, Component& receiver, FoundField operation,
                        std::string_view argument) const override {
      Connection connection{{receiver, operation, nullptr}};
      std::string mistake = connection.SetArgument(argument, Connection::PassedOn());
      if (!mistake.empty()) return mistake;
      Disconnect(event);
      Of(event).Add(receiver, connection);
      return {};
    }
    void Disconnect(void* event) const override { Of(event).template RemoveHandlersOf<Connection>(); }
    void Copy(void* to, const void* from) const override {
      Disconnect(to);
      for (const Connection& each :
           static_cast<const Event<Args...>*>(from)->template HandlersOf<Connection>()) {
        if (each.receiver) Of(to).Add(*each.receiver, each);
      }
    }
    void Redirect(void* event, const Redirection& where) const override {
      const std::vector<Connection> connections = Of(event).template HandlersOf<Connection>();
      Disconnect(event);
      for (Connection each : connections) {
        if (each.Redirect(where)) Of(event).Add(*each.receiver, each);
      }
    }
    static Event<Args...>& Of(void* event) { return *static_cast<Event<Args...>*>(event); }
  };
  static const Type type;
  return type;
}
