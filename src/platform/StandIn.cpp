#include "platform/StandIn.h"

#include "base/AppSettings.h"
#include "base/Jobs.h"
#include "base/Text.h"
#include "platform/Files.h"

namespace StandIn {

Manner MannerOf(std::string_view setting) {
  Manner manner;
  for (const std::string& part : Split(AppSettings::Get(setting), ",")) {
    const size_t colon = std::min(part.find(':'), part.size());
    const std::string_view what = Trim(std::string_view(part).substr(0, colon));
    const std::string detail = part.substr(std::min(colon + 1, part.size()));
    if (what == "late") {
      manner.delay = ParseFloat(detail).value_or(0);
    } else if (what == "never") {
      manner.ending = Ending::None;
    } else if (what == "fail" || what == "refuse") {
      manner.ending = what == "fail" ? Ending::Failed : Ending::Refused;
      const std::string usual = what == "refuse" ? "Cancelled" : std::string(setting) + " is not available";
      manner.words = detail.empty() ? usual : detail;
    }
  }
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
  Files::Outside().WriteLater(std::string(service) + ".json", memory.Write(true));
}

}  // namespace StandIn
