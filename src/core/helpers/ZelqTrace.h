#pragma once

#include <exception>
#include <string_view>

// What the game writes to the engine's log. In a player's hands only reports of exceptions pass.
namespace Zelq::Trace {
class Logger {
 public:
  static void DisableLog();
  static void ForceLogError(std::string_view message);
  static void LogException(const std::exception& exception);
};
}  // namespace Zelq::Trace

// The features' own lines.
class DontDebug {
 public:
  static void Log(std::string_view) {}
  static void LogError(std::string_view message);
};

class DebugWrapper {
 public:
  // For texts too long for one line of a device's log.
  static void LogInLines(std::string_view data, std::string_view tag, size_t charactersPerLine);
};
