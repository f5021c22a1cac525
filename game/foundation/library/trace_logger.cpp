/*
 * Steers the log through its one shared filter, which decides what is shown, and cuts long texts
 * into numbered lines.
 */
#include "game/foundation/library/trace_logger.h"

#include <algorithm>
#include <utility>

#include "engine/core/log.h"

using engine::Log;
using engine::LogLevel;

namespace Qorv::Trace {

void Logger::EnableLog() { Log::filter = LogLevel::Info; }
void Logger::DisableLog() { Log::filter = LogLevel::Exception; }

// Lowers the filter for this one line and then puts back whatever was set before.
void Logger::ForceLogError(std::string_view message) {
  LogLevel filter = std::exchange(Log::filter, LogLevel::Error);
  Log::Write(LogLevel::Error, message);
  Log::filter = filter;
}

void Logger::LogInLines(std::string_view data, std::string_view tag, int charactersPerLine) {
  // A width below 1 counts as 1; with 0 the text would never get shorter and the loop would not
  // end.
  const auto length = static_cast<std::size_t>(std::max(charactersPerLine, 1));
  // Ten characters at a width of 4 make lines of 4, 4 and 2; an empty text writes none.
  for (int line = 1; !data.empty(); ++line) {
    engine::LogInfo("{} LINE #{} - {}", tag, line, data.substr(0, length));
    data.remove_prefix(std::min(length, data.size()));
  }
}

void Logger::LogException(const std::exception& error) { Log::Write(LogLevel::Exception, error.what()); }

}  // namespace Qorv::Trace
