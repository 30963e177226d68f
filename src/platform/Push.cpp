/*
 * Lets a push token and push messages reach the game through two events. Register starts both
 * paths: the token comes as the setting "push.token" allows, and each change of "push.message"
 * goes to Arrive, which shows a notification sheet and raises MessageReceived only once that sheet
 * is answered. Listeners should be added before Register is called, or before its answers come.
 */
#include "platform/Push.h"

#include "base/AppSettings.h"
#include "platform/Device.h"
#include "platform/StandIn.h"
#include "platform/SystemSheet.h"

namespace Push {
namespace {

void Arrive(const std::string& json) {
  Message message{.sender = "the makers"};
  const Json data = Json::Parse(json);
  for (const auto& [key, value] : data.members()) message.data.emplace(key, value.Text());
  const SheetAnswer answer = SystemSheets::Show({.kind = SystemSheet::Kind::Notification,
                                                 .title = "New message",
                                                 .text = data["text"].Text("There is something new for you!"),
                                                 .buttons = {{"open", "Open"}, {"dismiss", "Dismiss"}},
                                                 .countdown = 5});
  answer.ThenForever([message](const SheetAnswer& pressed) mutable {
    // Only the button "open" counts as a tap; "dismiss" or another ending with an answer still
    // delivers the message, with opened false.
    message.opened = pressed.answer() == "open";
    MessageReceived().Raise(message);
  });
}

}  // namespace

void Register() {
  static bool registered = false;
  // A second call does nothing; otherwise another listener would be added and each message would
  // arrive twice.
  if (std::exchange(registered, true)) return;
  StandIn::Respond("push.token", [](const StandIn::Manner& manner) {
    if (manner.ending == Ending::Done) TokenReceived().Raise("token-" + Device::Id());
  });
  AppSettings::Changed().AddForever([](const std::string& key) {
    if (key == "push.message") Arrive(AppSettings::Get(key));
  });
}

Event<const std::string&>& TokenReceived() {
  static Event<const std::string&> received;
  return received;
}

Event<const Message&>& MessageReceived() {
  static Event<const Message&> received;
  return received;
}

}  // namespace Push
