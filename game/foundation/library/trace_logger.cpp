#include "game/foundation/library/trace_logger.h"

#include <utility>

#include "engine/core/log.h"

using engine::Log;
using engine::LogLevel;

namespace Qorv::Trace {

void Logger::EnableLog() { Log::filter = LogLevel::Info; }
void Logger::DisableLog() { Log::filter = LogLevel::Exception; }

void Logger::ForceLogError(std::string_view message) {
  LogLevel filter = std::exchange(Log::filter, LogLevel::Error);
  Log::Write(LogLevel::Error, message);
  Log::filter = filter;
}

void Logger::LogException(const std::exception& error) { Log::Write(LogLevel::Exception, error.what()); }

}  // namespace Qorv::Trace
