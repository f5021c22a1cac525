/*
 * Writes logged exceptions, uncaught errors and four fatal signals to one file. Start hooks into
 * the log, the terminate handler and the signals, and what they catch ends in Report, which adds
 * the time and the user id known at that moment.
 */
#include "platform/crash_reports/crash_reports.h"

#include <fmt/format.h>

#include <csignal>
#include <exception>
#include <utility>

#include "engine/core/log.h"
#include "engine/files/files.h"
#include "engine/files/places.h"
#include "engine/time/date_time.h"

using namespace engine;

namespace platform {

namespace {

std::string userId = "unknown";

void Report(std::string_view what) {
  Files::Append(Places::Persistent() + "/crashes.log",
                fmt::format("{} {} {}\n", DateTime::UtcNow().Text("%Y-%m-%dT%H:%M:%SZ"), userId, what));
}

void EndByError() {
  std::string what = "ended by an error";
  try {
    // Thrown again only to learn its type; without an exception, or with one of a foreign type,
    // the general text stays.
    if (auto error = std::current_exception()) std::rethrow_exception(error);
  } catch (const std::exception& error) {
    what = std::string("ended by: ") + error.what();
  } catch (...) {
  }
  Report(what);
  std::abort();
}

// Writing a file is more than a signal handler may do by the book, but the program is lost anyway.
void EndBySignal(int signal) {
  // The default handling must be back before the raise below, which would otherwise not end the
  // program.
  std::signal(signal, SIG_DFL);
  Report(fmt::format("ended by signal {}", signal));
  std::raise(signal);
}

}  // namespace

void CrashReports::Start() {
  static bool started = false;
  // A second listener would write each logged exception twice.
  if (std::exchange(started, true)) return;
  Log::Listen([](LogLevel level, std::string_view text) {
    if (level == LogLevel::Exception) Report(text);
  });
  std::set_terminate(EndByError);
  for (int signal : {SIGSEGV, SIGFPE, SIGILL, SIGBUS}) std::signal(signal, EndBySignal);
}

void CrashReports::SetUserId(const std::string& id) { userId = id; }

}  // namespace platform
