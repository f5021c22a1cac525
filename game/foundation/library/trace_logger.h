#pragma once
// The game's way to quieten the log's console, and to say what must be seen all the same. The log file has
// every line in any case.
#include <stdexcept>
#include <string>
#include <string_view>

namespace Qorv::Trace {

// A failure that its caller reports and gets over, with what caused it.
struct HandledException : std::runtime_error {
  using std::runtime_error::runtime_error;
  HandledException(const std::string& message, const std::exception& inner)
      : std::runtime_error(message + "\n" + inner.what()) {}
};

struct Logger {
  static void EnableLog();
  // From now on only exceptions and what is forced are shown.
  static void DisableLog();
  static void ForceLogError(std::string_view message);
  // A long text in numbered lines of so many characters.
  static void LogInLines(std::string_view data, std::string_view tag, int charactersPerLine);
  static void LogException(const std::exception& error);
};

}  // namespace Qorv::Trace
