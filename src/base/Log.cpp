#include "base/Log.h"

#include <cstdio>
#include <mutex>
#include <string>

namespace {

std::mutex mutex;
LogKind leastKind = LogKind::Info;
bool isKeptOn = false;
std::function<void(LogKind, std::string_view)> onLine;

void Write(LogKind kind, std::string_view text) {
  constexpr std::string_view marks[] = {"", "warning: ", "error: ", "exception: "};
  std::lock_guard lock(mutex);
  if (kind < leastKind && !isKeptOn) return;
  std::string line{marks[static_cast<int>(kind)]};
  line.append(text).push_back('\n');
  std::fwrite(line.data(), 1, line.size(), stderr);
  if (onLine) onLine(kind, text);
}

}  // namespace

void Log(std::string_view text) { Write(LogKind::Info, text); }
void LogWarning(std::string_view text) { Write(LogKind::Warning, text); }
void LogError(std::string_view text) { Write(LogKind::Error, text); }

void LogException(const std::exception& error, std::string_view where) {
  Write(LogKind::Exception, std::string(where) + ": " + error.what());
}

void SetLogFilter(LogKind least) {
  std::lock_guard lock(mutex);
  leastKind = least;
}

void KeepLogOn() {
  std::lock_guard lock(mutex);
  isKeptOn = true;
}

void SetLogListener(std::function<void(LogKind, std::string_view)> listener) {
  std::lock_guard lock(mutex);
  onLine = std::move(listener);
}
