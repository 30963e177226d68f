#include "platform/CrashReports.h"

#include "platform/Outbox.h"

namespace CrashReports {
namespace {

bool uncaughtIsFatal = false;

}  // namespace

void CountUncaughtErrorsAsFatal(bool fatal) { uncaughtIsFatal = fatal; }
void SetUserId(std::string_view id) { Outbox::Send("crash", {{"userId", id}}); }
void Report(std::string_view error) { Outbox::Send("crash", {{"error", error}, {"fatal", uncaughtIsFatal}}); }

}  // namespace CrashReports
