// What the challenges answer to the reports.
#include "game/analytics/state.h"
#include "game/special_challenge/main_challenge_handler.h"

namespace {

// Bound by reference to the pointer itself, so a handler that appears after start-up is seen here
// too; a copy would stay as empty as it was when this line ran.
const auto& challenges = Qorv::SpecialChallenge::MainChallengeHandler::instance;

std::string IdOf(int index) {
  const TimedModes::ChapterMeta* chapter = challenges ? challenges->ChapterAt(index) : nullptr;
  return chapter ? std::to_string(chapter->config.eventId) : "";
}

void Describe(analytics::State& now) {
  if (!challenges) return;
  now.specialChallenge.id = IdOf(challenges->selected);
  if (const auto progress = challenges->Progress()) now.specialChallenge.played = progress->levelsPlayed;
}

// Runs during static initialization, so both answers are registered without a call from anywhere.
[[maybe_unused]] const bool isConnected = [] {
  analytics::AddSource(Describe);
  analytics::Ask().specialChallengeId = IdOf;
  return true;
}();

}  // namespace
