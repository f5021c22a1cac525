#include "engine/core/log.h"

#include <cstdio>
#include <mutex>
#include <vector>

namespace engine {

namespace {

constexpr std::size_t kMostEarlyBytes = 64 << 10;  // a file may never be opened

struct Output {
  std::recursive_mutex mutex;  // lines come from several threads; a listener may log too
  std::FILE* file = nullptr;
  std::string early;  // lines from before the file was open
  std::vector<std::function<void(LogLevel, std::string_view)>> listeners;
};

// Never destroyed: static objects may still log while the program ends.
Output& Out() {
  static auto* output = new Output;
  return *output;
}

constexpr std::string_view Name(LogLevel level) {
  constexpr std::string_view names[] = {"info", "warning", "error", "exception"};
  return names[static_cast<int>(level)];
}

}  // namespace

void Log::Write(LogLevel level, std::string_view text) {
  Output& out = Out();
  std::string line = fmt::format("{}: {}\n", Name(level), text);
  std::lock_guard lock(out.mutex);
  if (out.file) {
    std::fwrite(line.data(), 1, line.size(), out.file);
    std::fflush(out.file);
  } else if (out.early.size() < kMostEarlyBytes) {
    out.early += line;
  }
  if (enabled && level >= filter) std::fwrite(line.data(), 1, line.size(), stderr);
  for (std::size_t i = 0; i < out.listeners.size(); ++i) out.listeners[i](level, text);
}

void Log::OpenFile(const std::string& path) {
  Output& out = Out();
  const std::lock_guard lock(out.mutex);
  if (out.file) std::fclose(out.file);
  out.file = std::fopen(path.c_str(), "w");
  if (!out.file) {
    LogWarning("The log file {} cannot be written", path);
    return;
  }
  std::fwrite(out.early.data(), 1, out.early.size(), out.file);
  out.early.clear();
}

void Log::Listen(std::function<void(LogLevel, std::string_view)> listener) {
  const std::lock_guard lock(Out().mutex);
  Out().listeners.push_back(std::move(listener));
}

}  // namespace engine
