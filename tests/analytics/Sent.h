#pragma once

#include <string>
#include <string_view>

#include "base/Json.h"
#include "platform/Outbox.h"

// What has gone out since the last time, without what all lines have in common.
inline std::string Sent(std::string_view kind = "analytics") {
  std::string sent;
  for (const std::string& line : Outbox::Lines()) {
    const Json report = Json::Parse(line);
    if (report["sent"].Text() != kind) continue;
    sent += (sent.empty() ? "" : " ") + report["event"].Text() + report["property"].Text();
    if (report["parameters"]) sent += report["parameters"].Write();
  }
  Outbox::Clear();
  return sent;
}
