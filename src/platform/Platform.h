#pragma once

#include <string>

// The beginning and the end of everything that comes from outside the app.
namespace Platform {

struct Folders {
  // See Files::Places.
  std::string data, outside, packed;
  // What the content server offers.
  std::string content;
  // Where the offers are that the stand-in of the remote configuration publishes.
  std::string offers = {};
};
void Start(const Folders& folders);

// Before the app pauses or ends: returns once nothing that was to be kept can be lost.
void KeepEverything();

}  // namespace Platform
