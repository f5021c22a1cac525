#pragma once
// The log. A file always receives every line; the filter and the switch only decide what the console shows.
#include <fmt/core.h>

#include <functional>
#include <string>
#include <string_view>

namespace engine {

enum class LogLevel { Info, Warning, Error, Exception };

struct Log {
  // What the console shows: nothing below this level.
  static inline LogLevel filter = LogLevel::Info;
  // Off: the console shows nothing at all.
  static inline bool enabled = true;

  // Writes a line at a level; "Exception" is for errors that ended a handler.
  static void Write(LogLevel level, std::string_view text);

  // Every line goes to this file from now on; what was written before is added at its start.
  static void OpenFile(const std::string& path);

  // Called with every line, before the filter: tests and the developer console read along.
  static void Listen(std::function<void(LogLevel, std::string_view)> listener);
};

template <class... Args>
void LogInfo(fmt::format_string<Args...> text, Args&&... args) {
  Log::Write(LogLevel::Info, fmt::format(text, std::forward<Args>(args)...));
}
template <class... Args>
void LogWarning(fmt::format_string<Args...> text, Args&&... args) {
  Log::Write(LogLevel::Warning, fmt::format(text, std::forward<Args>(args)...));
}
template <class... Args>
void LogError(fmt::format_string<Args...> text, Args&&... args) {
  Log::Write(LogLevel::Error, fmt::format(text, std::forward<Args>(args)...));
}

// Runs a step that must not end the caller: what it throws is logged with the name of the place.
// Answers whether the step came to its end.
template <class Step>
bool Guard(std::string_view place, Step&& step) {
  try {
    step();
    return true;
  } catch (const std::exception& error) {
    Log::Write(LogLevel::Exception, fmt::format("{}: {}", place, error.what()));
  } catch (...) {
    Log::Write(LogLevel::Exception, fmt::format("{}: unknown exception", place));
  }
  return false;
}

}  // namespace engine
