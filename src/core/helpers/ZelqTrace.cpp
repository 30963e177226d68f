#include "core/helpers/ZelqTrace.h"

#include "base/Format.h"
#include "base/Log.h"

void Zelq::Trace::Logger::DisableLog() { SetLogFilter(LogKind::Exception); }
void Zelq::Trace::Logger::ForceLogError(std::string_view message) { ::LogError(message); }
void Zelq::Trace::Logger::LogException(const std::exception& exception) {
  ::LogException(exception, "the game");
}

void DontDebug::LogError(std::string_view message) { ::LogError(message); }

void DebugWrapper::LogInLines(std::string_view data, std::string_view tag, size_t charactersPerLine) {
  for (int line = 1; !data.empty(); ++line) {
    const std::string_view slice = data.substr(0, charactersPerLine);
    ::Log(Format("{0} LINE #{1} - {2}", tag, line, slice));
    data.remove_prefix(slice.size());
  }
}
