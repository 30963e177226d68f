#pragma once

#include <string>

#include "base/Request.h"

// The consent kit: whether the law where the player lives asks for a choice about ads, the form for it and
// the choice made. It always answers, if need be that it could not. Settings: "consent.update",
// "consent.form".
namespace Consent {

enum class Status { Unknown, NotRequired, Required, Obtained };

struct Parameters {
  bool underAge = false;
  // For tests: behave as in the European Economic Area. Only for the device of this id.
  bool inEurope = false;
  std::string testDevice;
};

Request<Nothing> Update(const Parameters& parameters);
Request<Nothing> ShowFormIfRequired();

Status CurrentStatus();
bool CanRequestAds();
// The published additional-consent text: "2~" and the ids of the providers the player agreed to.
std::string AdditionalConsent();

void Reset();

}  // namespace Consent
