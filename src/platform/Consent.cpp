#include "platform/Consent.h"

#include "base/Text.h"
#include "platform/Device.h"
#include "platform/StandIn.h"
#include "platform/SystemSheet.h"

namespace Consent {
namespace {

constexpr std::string_view memory = "consent";
constexpr std::string_view strictCountries =
    "AT BE BG CH CY CZ DE DK EE ES FI FR GB GR HR HU IE IS IT LI LT LU LV MT NL NO PL PT RO SE SI SK";
constexpr float patience = 10;

Status status = Status::Unknown;

void Set(Status newStatus, std::string_view additional) {
  status = newStatus;
  StandIn::Remember(memory, Json::Members{{"status", static_cast<int>(status)}, {"additional", additional}});
}

Request<Nothing> AskPatiently(std::string_view setting,
                              std::function<void(const Request<Nothing>&)> carryOut) {
  const Request<Nothing> request = StandIn::Ask<Nothing>(setting, std::move(carryOut));
  if (StandIn::MannerOf(setting).ending == Ending::None)
    StandIn::After(patience, [request] { request.Fail("the consent service does not answer"); });
  return request;
}

}  // namespace

Request<Nothing> Update(const Parameters& parameters) {
  const bool inEurope = parameters.inEurope || Contains(strictCountries, Device::Country());
  return AskPatiently("consent.update", [inEurope](const Request<Nothing>& request) {
    const auto last = static_cast<Status>(StandIn::Remembered(memory)["status"].Whole());
    status = !inEurope ? Status::NotRequired : last == Status::Obtained ? last : Status::Required;
    request.Finish({});
  });
}

Request<Nothing> ShowFormIfRequired() {
  return AskPatiently("consent.form", [](const Request<Nothing>& request) {
    if (status != Status::Required) return request.Finish({});
    const SheetAnswer answer = SystemSheets::Show(
        {.kind = SystemSheet::Kind::Consent,
         .title = "Your privacy",
         .text =
             "The ads in this game pay for it. May our partners use your data to show you ads that fit you?",
         .buttons = {{"accept", "Consent"}, {"decline", "Do not consent"}}});
    answer.ThenForever([request](const SheetAnswer& pressed) {
      Set(Status::Obtained, pressed.answer() == "accept" ? "2~70.89.93.2878~dv.1" : "2~~dv.70.89.93.2878");
      request.Finish({});
    });
  });
}

Status CurrentStatus() { return status; }
bool CanRequestAds() { return status == Status::NotRequired || status == Status::Obtained; }
std::string AdditionalConsent() { return StandIn::Remembered(memory)["additional"].Text(); }
void Reset() { Set(Status::Unknown, ""); }

}  // namespace Consent
