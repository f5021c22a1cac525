#pragma once
// The wait between two gifts: a rule over the time of the last claim.
#include <optional>
#include <string>

#include "engine/time/date_time.h"

struct Cooldown {
  using Span = engine::DateTime::Span;
  std::optional<engine::DateTime> claimed;  // none: never, or the wait was called off
  Span interval{};

  // From the claim that is stored under a key. One that cannot be read is logged and forgotten.
  static Cooldown Stored(const char* key, double intervalSeconds);
  static void Store(const char* key, const engine::DateTime& claimed);
  static void Forget(const char* key);

  // A claim that lies a whole interval ahead was made by a wrong clock, and locks nobody out.
  bool IsOver(const engine::DateTime& now) const;
  // The whole interval without a claim; below 0 once it has passed.
  Span Remaining(const engine::DateTime& now) const;
};

// "25:05:09", from two days on "3 days"; zeros for a time that has passed.
std::string CountdownText(Cooldown::Span left);
