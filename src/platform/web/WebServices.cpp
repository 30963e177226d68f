/*
 * Registers the built-in servers under their addresses; ServeAll starts all six, and only the
 * content needs a folder. Country and feedback are answered right here.
 */
#include "platform/web/WebServices.h"

#include "platform/BuiltInServer.h"
#include "platform/Device.h"
#include "platform/Outbox.h"

namespace WebServices {

void ServeContent(const Folder& folder) {
  BuiltInServer::ServeFolder("content", "https://content.styling.example/", folder);
}

void ServeCountry() {
  BuiltInServer::Serve("country", "https://country.styling.example/users/get_country",
                       [](const WebQuestion&) -> WebReply {
                         // Asked of the device at each question, so the answer follows a change of
                         // country.
                         return {200, Json(Json::Members{{"cc", Device::Country()}}).Write()};
                       });
}

void ServeFeedback() {
  BuiltInServer::Serve("feedback", "https://feedback.styling.example/", [](const WebQuestion& question) {
    if (!question.posted) return WebReply{405, "only forms are taken"};
    Json::Members details;
    // Fields keep their order, and a name that comes twice is passed on twice.
    for (const WebField& field : question.fields) details.emplace_back(field.name, field.value);
    Outbox::Send("feedback", std::move(details));
    return WebReply{200, R"({"success":"true"})"};
  });
}

void ServeAll(const Folder& content) {
  ServeContent(content);
  ServeGame();
  ServeWorldClock();
  ServeCountry();
  ServeFeedback();
  ServePromotions();
}

}  // namespace WebServices
