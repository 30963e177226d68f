#pragma once

#include <map>
#include <string>

#include "base/Event.h"

// Messages that the makers send to players' phones. Setting: "push.token". The setting "push.message", a JSON
// object of texts such as {"open_url":"https://…"}, lets one arrive when it is set: a notification that the
// player may tap.
namespace Push {

struct Message {
  std::string sender;
  std::map<std::string, std::string> data;
  // The player tapped its notification.
  bool opened = false;
};

// From here on the device's token and messages arrive.
void Register();

Event<const std::string&>& TokenReceived();
Event<const Message&>& MessageReceived();

}  // namespace Push
