#pragma once

#include <set>
#include <string>

// How far this run has come with the remote configuration, for the developer console.
namespace RemoteReading {

// The run's fetch has been activated, or has failed.
inline bool isSettled = false;
inline std::set<std::string, std::less<>> keysAskedFor;

}  // namespace RemoteReading
