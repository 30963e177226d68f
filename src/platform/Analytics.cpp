#include "platform/Analytics.h"

#include <stdexcept>

#include "platform/Outbox.h"
#include "platform/StandIn.h"

namespace Analytics {

Request<Nothing> Prepare() {
  return StandIn::Ask<Nothing>("analytics.start",
                               [](const Request<Nothing>& request) { request.Finish({}); });
}

void LogEvent(std::string_view name, const std::vector<Parameter>& parameters) {
  const StandIn::Manner manner = StandIn::MannerOf("analytics.log");
  if (manner.ending != Ending::Done) throw std::runtime_error(manner.words);
  Json::Members values;
  for (const Parameter& each : parameters)
    values.emplace_back(each.name, std::visit([](const auto& value) { return Json(value); }, each.value));
  Outbox::Send("analytics", {{"event", name}, {"parameters", std::move(values)}});
}

void SetUserProperty(std::string_view name, std::string_view value) {
  Outbox::Send("analytics", {{"property", name}, {"value", value}});
}

void SetUserId(std::string_view id) { Outbox::Send("analytics", {{"userId", id}}); }

}  // namespace Analytics
