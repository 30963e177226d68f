#pragma once

#include <string>
#include <string_view>

#include "base/Request.h"
#include "platform/Files.h"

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

// The stand-in publishes the offers that the app brings along in this folder. Those that are limited in time
// end, as of each fetch, at the first midnight (UTC) that is at least twelve hours away.
void PublishOffersOf(Folder folder);

}  // namespace RemoteConfiguration
