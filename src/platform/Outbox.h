#pragma once

#include <deque>
#include <string>
#include <string_view>
#include <vector>

#include "base/Json.h"

// All that the app has told the world outside, in order: analytics, attribution, crash reports, opened links,
// shared pictures. One line of JSON for each, in memory and in the file "outbox.jsonl" of the outside folder.
namespace Outbox {

// The line begins with the kind: {"sent":"analytics","event":…}.
void Send(std::string_view kind, Json::Members details);

// The latest ones, the oldest first.
const std::deque<std::string>& Lines();
void Clear();
// As far as the file reaches back, so with those of earlier runs.
std::vector<Json> Everything();

}  // namespace Outbox
