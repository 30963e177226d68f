#pragma once

#include <string_view>

// Tells the makers what went wrong on the player's device. Reports stand in the Outbox.
namespace CrashReports {

// Errors that nobody handled count as crashes.
void CountUncaughtErrorsAsFatal(bool fatal);
void SetUserId(std::string_view id);
void Report(std::string_view error);

}  // namespace CrashReports
