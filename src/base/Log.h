#pragma once

#include <exception>
#include <functional>
#include <string_view>

enum class LogKind { Info, Warning, Error, Exception };

void Log(std::string_view text);
void LogWarning(std::string_view text);
void LogError(std::string_view text);
void LogException(const std::exception& error, std::string_view where);

// Lines less grave than this are dropped.
void SetLogFilter(LogKind least);
// For a run that a maker watches: no filter counts any more.
void KeepLogOn();

// Sees every line that passes the filter, beside the standard error stream. Empty: nobody.
void SetLogListener(std::function<void(LogKind, std::string_view)> listener);

// Runs something that may fail without taking its caller along: the failure is logged, and false returned.
template <class Action>
bool Guarded(std::string_view where, Action&& action) {
  try {
    action();
    return true;
  } catch (const std::exception& error) {
    LogException(error, where);
    return false;
  }
}
