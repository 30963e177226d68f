#pragma once

#include <string>
#include <string_view>

#include "base/Jobs.h"
#include "base/Request.h"

inline constexpr std::string_view noAnswerInTime = "no answer came in time";

// An outside service may take the call and never answer. `Within(5, Http::Get(address))` fails after so many
// seconds, so that whoever waits goes on; what comes later doesn't count.
template <class Answer>
Request<Answer> Within(float seconds, Request<Answer> request) {
  Jobs::RunDelayed(
      seconds, [] {}, [request] { request.Fail(std::string(noAnswerInTime)); });
  return request;
}
