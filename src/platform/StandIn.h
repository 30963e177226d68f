#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "base/Json.h"
#include "base/Request.h"

// How the stand-ins of the outside services misbehave when they are told to. Each operation has a setting of
// its name, such as "ads.video": "refuse", "fail", "fail:with these words", "never", "late:5" (seconds), or
// two of them, "late:5,fail". Without a setting, or with "works", it works.
namespace StandIn {

struct Manner {
  // None: it never answers.
  Ending ending = Ending::Done;
  float delay = 0;
  std::string words;
};
Manner MannerOf(std::string_view setting);
bool IsManner(std::string_view text);

// Calls back on the main thread, at the earliest with the next frame.
void After(float seconds, std::function<void()> task);

// Behaves as the setting says at this moment. `answer` is not called by one that never answers.
void Respond(std::string_view setting, std::function<void(const Manner&)> answer);

// A request that ends as the setting says; when nothing is wrong, `carryOut` ends it.
template <class Answer>
Request<Answer> Ask(std::string_view setting, std::function<void(const Request<Answer>&)> carryOut) {
  const Request<Answer> request;
  Respond(setting, [request, carryOut = std::move(carryOut)](const Manner& manner) {
    if (manner.ending == Ending::Refused) return request.Refuse(manner.words);
    if (manner.ending == Ending::Failed) return request.Fail(manner.words);
    if (!request.ended()) carryOut(request);
  });
  return request;
}

// What a service keeps between runs, in a file of its name in the outside folder. Nothing, if it never kept
// any. It is written at once, as a real service doesn't wait for the game's own files: what the game tells it
// too early is known there though the game may have lost it.
Json Remembered(std::string_view service);
void Remember(std::string_view service, const Json& memory);

}  // namespace StandIn
