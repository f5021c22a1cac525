#pragma once
// The game's way to quieten the log's console, and to say what must be seen all the same. The log file has
// every line in any case.
#include <exception>
#include <string_view>

namespace Qorv::Trace {

struct Logger {
  static void EnableLog();
  // From now on only exceptions and what is forced are shown.
  static void DisableLog();
  static void ForceLogError(std::string_view message);
  static void LogException(const std::exception& error);
};

}  // namespace Qorv::Trace
