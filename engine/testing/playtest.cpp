/*
 * Puts the engine into a fixed state for a test and clears it away afterwards. The constructor
 * sets folder, log, seed, clock, network, sound and screen before the engine starts and a scene
 * loads. Log lines gather in one list for the whole process, which the static queries read.
 */
#include "engine/testing/playtest.h"

#include <unistd.h>

#include <algorithm>
#include <filesystem>

#include "engine/app/engine.h"
#include "engine/audio/audio.h"
#include "engine/core/random.h"
#include "engine/files/places.h"
#include "engine/net/http.h"
#include "engine/render/screen.h"
#include "engine/scene/background.h"
#include "engine/scene/scenes.h"
#include "engine/time/clock.h"

namespace engine {

namespace {
std::vector<Playtest::LogLine>& Lines() {
  // Never destroyed, so lines logged while the process exits still find their list.
  static auto* lines = new std::vector<Playtest::LogLine>;
  return *lines;
}
}  // namespace

Playtest::Playtest(const std::string& scene) {
  folder_ = (std::filesystem::temp_directory_path() / "playtest-XXXXXX").string();
  // mkdtemp replaces the X's in place, so folder_ names the real folder from here on.
  if (!mkdtemp(folder_.data())) throw PlayerError("no folder for the test's data: " + folder_);
  Places::Use(folder_);
  Log::Listen([](LogLevel level, std::string_view text) { Lines().push_back({level, std::string(text)}); });
  Random::Seed(1);
  WallClock::Set(1'735'819'200'000'000);
  Http::useNetwork = false;
  Audio::useDevice = false;
  Screen::SetSize(1080, 1920);
  Engine::Start();
  if (!scene.empty()) Load(scene);
}

Playtest::~Playtest() {
  Background::Finish();  // it may still write into the folder
  World::Quit();
  // With an error code, a folder that cannot be removed does not throw out of the destructor.
  std::error_code ignored;
  std::filesystem::remove_all(folder_, ignored);
}

const std::vector<Playtest::LogLine>& Playtest::LogLines() { return Lines(); }

bool Playtest::HasLogged(std::string_view part) {
  return std::ranges::any_of(Lines(),
                             [&](const LogLine& line) { return line.text.find(part) != line.text.npos; });
}

std::string Playtest::Errors() {
  std::string errors;
  for (const LogLine& line : Lines())
    if (line.level >= LogLevel::Error) errors += line.text + "\n";
  return errors;
}

void Playtest::ForgetLog() { Lines().clear(); }

}  // namespace engine
