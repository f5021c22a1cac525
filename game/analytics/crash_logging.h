#pragma once
#include <string_view>

#include "engine/core/log.h"

// Notes that help to understand a later crash.
struct QorvCrashLogging {
  static void Log(std::string_view message) { engine::Log::Write(engine::LogLevel::Info, message); }
};
