/*
 * Answers lookups from a map of texts, with a setting of this device ahead of it. The shipped
 * text, the kept copy and a download all pass through Read into the fetched values, and Get sees
 * these only after Activate has copied them. So even the shipped values need an Activate after
 * construction, or Get finds nothing but settings.
 */
#include "platform/remote_config/file_remote_config.h"

#include <fmt/format.h>

#include <cmath>
#include <limits>
#include <nlohmann/json.hpp>

#include "engine/core/json.h"
#include "engine/core/log.h"
#include "engine/files/files.h"
#include "engine/files/places.h"
#include "engine/net/http.h"
#include "engine/settings/settings.h"
#include "engine/time/clock.h"

using namespace engine;

namespace platform {

static std::string KeptCopy() { return Places::Persistent() + "/remote_configuration.json"; }

// What a setting says in place of a value, as text.
static std::optional<std::string> OfThisDevice(const std::string& key) {
  const std::string name = "remote." + key;
  if (!Settings::Has(name)) return {};
  // Asked for as another kind than it is, a setting answers as if it were missing.
  constexpr int none = std::numeric_limits<int>::min();
  if (const int whole = Settings::GetInt(name, none); whole != none) return fmt::to_string(whole);
  if (const float real = Settings::GetFloat(name, NAN); !std::isnan(real)) return fmt::to_string(real);
  return Settings::GetText(name);
}

FileRemoteConfig::FileRemoteConfig(const std::string& shipped, std::string address)
    : address_(std::move(address)) {
  Read(shipped);
  if (address_.empty()) return;
  // Read second, so that the kept values replace the shipped ones as a whole. A kept text that is
  // no JSON object leaves the shipped ones.
  if (auto kept = Files::ReadText(KeptCopy())) Read(*kept);
}

bool FileRemoteConfig::Read(const std::string& text) {
  return Guard("Remote configuration", [&] {
    Json values = ParseJson(text);
    if (!values.is_object()) throw JsonError("is no JSON object");
    std::map<std::string, std::string> read;
    for (const auto& [key, value] : values.items())
      read[key] = value.is_string() ? value.get<std::string>() : value.dump();
    // Assigned last, so that a text that fails halfway leaves the earlier values whole.
    fetched_ = std::move(read);
  });
}

Routine FileRemoteConfig::Fetch(double cacheSeconds, Outcome& outcome) {
  outcome = Outcome::Success;
  // With a cache time of 60, a download of 59 seconds ago is fresh and one of 60 is not.
  bool isFresh = fetchedAt_ >= 0 && Time::RealNow() - fetchedAt_ < cacheSeconds;
  if (isFresh || address_.empty()) co_return;
  auto request = Http::Get(address_, {.timeout = 20});
  if (!co_await request->End()) {
    LogWarning("The remote configuration stays as it was: {}", request->Error());
    co_return;
  }
  fetchedAt_ = Time::RealNow();
  std::string text(request->Text());
  // The copy is written only after Read took the text, so a bad answer does not replace a good one
  // on disk.
  if (Read(text)) Files::Write(KeptCopy(), text);
}

std::optional<std::string> FileRemoteConfig::Get(const std::string& key) const {
  if (auto own = OfThisDevice(key)) return own;
  auto found = inForce_.find(key);
  return found == inForce_.end() ? std::nullopt : std::optional(found->second);
}

}  // namespace platform
