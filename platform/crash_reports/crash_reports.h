#pragma once
// Reports of errors that ended something: one line each in "crashes.log" in the persistent folder.
#include <string>

namespace platform {

struct CrashReports {
  // From now on, caught exceptions and the end of the program by an error are reported.
  static void Start();
  // Whose installation the reports are from.
  static void SetUserId(const std::string& id);
};

}  // namespace platform
