#pragma once

#include <string>
#include <string_view>

#include "base/Request.h"

// Values that the makers change without a new version of the app. The stand-in's server offers what stands in
// "remote-configuration.json" of the packed folder; the setting "remote.value.KEY" takes the place of one
// value. The values activated last outlive the app's end. Setting: "remote.fetch".
namespace RemoteConfiguration {

// Answered from what is already there when that is younger than so many seconds.
Request<Nothing> Fetch(float cacheSeconds);
bool LastFetchSucceeded();
// What was fetched counts from the request's end.
Request<Nothing> Activate();

// An empty text for an unknown key.
std::string Text(std::string_view key);

}  // namespace RemoteConfiguration
