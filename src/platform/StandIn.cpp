/*
 * Turns a setting's text into the way an operation ends, and keeps the services' memory in JSON
 * files. ReadManner takes the text apart, MannerOf fills in missing words, and Respond delays the
 * answer or drops it; Ask builds its requests on Respond. The setting is read when the operation
 * starts, so a later change doesn't touch an answer under way.
 */
#include "platform/StandIn.h"

#include <cmath>

#include "base/AppSettings.h"
#include "base/Jobs.h"
#include "base/Text.h"
#include "platform/Files.h"

namespace StandIn {

static std::optional<Manner> ReadManner(std::string_view text) {
  Manner manner;
  for (const std::string& part : Split(text, ",")) {
    // Without a colon the whole part is the word and the detail is empty. "late:5,fail" gives a
    // delay of 5 and the ending Failed. Words of a failure can't contain a comma, as the text was
    // split there already.
    const size_t colon = std::min(part.find(':'), part.size());
    const std::string_view what = Trim(std::string_view(part).substr(0, colon));
    const std::string detail = part.substr(std::min(colon + 1, part.size()));
    if (what == "late") {
      manner.delay = ParseFloat(detail).value_or(-1);
      if (!std::isfinite(manner.delay) || manner.delay < 0) return std::nullopt;
    } else if (what == "never") {
      manner.ending = Ending::None;
    } else if (what == "fail" || what == "refuse") {
      manner.ending = what == "fail" ? Ending::Failed : Ending::Refused;
      manner.words = detail;
    } else if (!what.empty() && what != "works") {
      return std::nullopt;
    }
  }
  return manner;
}

bool IsManner(std::string_view text) { return ReadManner(text).has_value(); }

Manner MannerOf(std::string_view setting) {
  // A text that can't be read counts as "works".
  Manner manner = ReadManner(AppSettings::Get(setting)).value_or(Manner());
  if (manner.words.empty() && manner.ending == Ending::Refused) manner.words = "Cancelled";
  if (manner.words.empty() && manner.ending == Ending::Failed)
    manner.words = std::string(setting) + " is not available";
  return manner;
}

void After(float seconds, std::function<void()> task) {
  if (seconds > 0)
    Jobs::RunDelayed(
        seconds, [] {}, std::move(task));
  else
    Jobs::OnMainThread(std::move(task));
}

void Respond(std::string_view setting, std::function<void(const Manner&)> answer) {
  const Manner manner = MannerOf(setting);
  if (manner.ending == Ending::None) return;
  After(manner.delay, [manner, answer = std::move(answer)] { answer(manner); });
}

Json Remembered(std::string_view service) {
  return Json::Parse(Files::Outside().Read(std::string(service) + ".json").value_or("{}"));
}

void Remember(std::string_view service, const Json& memory) {
  Files::Outside().Write(std::string(service) + ".json", memory.Write(true));
}

}  // namespace StandIn
