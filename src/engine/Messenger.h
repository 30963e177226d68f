#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "base/Ref.h"

// Messages known by a name, each with one text, for parts of the game that needn't know each other. A
// listener ends with its owner and with the next scene load, unless the message is marked permanent. A
// message that nobody listens to is lost.
namespace Messenger {

using Listener = std::function<void(const std::string& text)>;

void Add(std::string_view message, const Object& owner, Listener listener);
template <class Owner, class Class>
void Add(std::string_view message, Owner& owner, void (Class::*method)(const std::string&)) {
  Add(message, static_cast<const Object&>(owner),
      [target = &owner, method](const std::string& text) { (target->*method)(text); });
}
// Takes all of the owner's listeners to this message back.
void Remove(std::string_view message, const Object& owner);

void MarkPermanent(std::string_view message);

void Broadcast(std::string_view message, const std::string& text = {});

}  // namespace Messenger
