#include "engine/app/app.h"

#include <fmt/core.h>
#include <unistd.h>

#include <algorithm>
#include <chrono>
#include <csignal>
#include <optional>
#include <thread>

#include "engine/app/engine.h"
#include "engine/app/heap.h"
#include "engine/app/input.h"
#include "engine/app/options.h"
#include "engine/app/window.h"
#include "engine/audio/audio.h"
#include "engine/core/log.h"
#include "engine/core/random.h"
#include "engine/device/device.h"
#include "engine/files/disk.h"
#include "engine/files/file_writer.h"
#include "engine/files/files.h"
#include "engine/files/places.h"
#include "engine/layout/layouts.h"
#include "engine/render/screen.h"
#include "engine/scene/background.h"
#include "engine/scene/scenes.h"
#include "engine/testing/script.h"
#include "engine/tween/tween.h"
#include "engine/ui/canvas.h"

namespace engine {

namespace {

using Clock = std::chrono::steady_clock;

constexpr const char* nothingIsDrawn =
    "The graphics driver cannot draw this game. It needs OpenGL ES 3.0: an update of the driver may help.";

struct ScratchFolder {
  std::string path = fmt::format("{}-{}", Places::Temporary(), ::getpid());
  ~ScratchFolder() { Files::DeleteFolder(path); }
};

Pixels ShippedPicture(const std::string& name) {
  const auto file = Files::Read(Places::Shipped(name));
  return file ? Pixels::Decode(*file, name) : Pixels();
}

void DrawFrame(double seconds) {
  Engine::Step(seconds);
  if (Window::CanBeSeen() && Screen::DrawChanges(&Engine::Draw)) Screen::Present();
  Engine::EndFrame();
}

// Until the player closes the window or the game ends itself. False when nothing can be drawn.
bool Play(const std::string& icon) {
  // The first scene is shown as its file has it, before its starts read saves and tables. Its texts are laid out
  // while the graphics driver loads.
  Interface::Prepare();
  if (!Window::NeedContext()) return false;
  Interface::Prepare();  // the window may have more pixels than it was asked for
  if (Screen::DrawChanges(&Engine::Draw)) Screen::Present();
  LogInfo("The first scene is shown");
  Heap::EndWarmUp();
  Audio::GetReady();
  Window::SetIcon(ShippedPicture(icon));

  constexpr std::chrono::duration<double> longest(0.25);
  auto last = Clock::now();
  while (Input::Deliver() && !Device::IsQuitting()) {
    // The screen sets the pace, so that this wait ends a little before its next picture. Where it does not,
    // the game must not run hot.
    std::chrono::duration<double> shortest(0.9 / App::frameRate);
    std::this_thread::sleep_until(last + std::chrono::duration_cast<Clock::duration>(shortest));
    auto now = Clock::now();
    // After a halt the game goes on where it was.
    DrawFrame(std::min(std::chrono::duration<double>(now - last), longest).count());
    last = now;
  }
  return true;
}

// Frames without a break until nothing moves any more but what moves for ever.
void Settle() {
  constexpr double frame = 1.0 / 60;
  auto isMoving = [] {
    return std::ranges::any_of(Tweens::Playing(), [](const Tween& tween) { return tween.Length() < 5; });
  };
  int quiet = 0;
  for (int i = 0; i < 600 && quiet < 30; ++i) {
    Background::Finish();
    Engine::Step(frame);
    Engine::EndFrame();
    quiet = isMoving() ? 0 : quiet + 1;
  }
}

int TakeShot(const std::string& file) {
  Settle();
  Engine::Draw();
  if (!Files::Write(file, Screen::TakePicture().EncodePng())) return 1;
  fmt::print("{}\n", file);
  return 0;
}

}  // namespace

int App::Run(int argc, char** argv) const {
  auto options = Options::Read({argv + 1, argv + argc});
  if (!options) return 2;
  if (options->help) {
    fmt::print("{}\n\n{}", title, Options::explanation);
    return 0;
  }
  if (options->version) {
    fmt::print("{} {}\n", title, DeviceFacts().appVersion);
    return 0;
  }
  // A picture is no game: it neither needs nor disturbs the player's folder.
  std::optional<ScratchFolder> scratch;
  if (!options->data.empty()) Places::Use(options->data);
  else if (!options->shot.empty()) Places::Use(scratch.emplace().path);
  Files::MakeFolder(Places::Persistent());
  bool isUnseen = !options->shot.empty() || !options->script.empty();
  // Two games in one folder would overwrite each other's saves.
  if (!Disk::Claim(Places::Persistent())) {
    fmt::print(stderr, "{} is running already in {}. --data names another folder.\n", title,
               Places::Persistent());
    if (!isUnseen) Window::Tell(title, "The game is running already.");
    return 1;
  }
  // Whoever reads along in a terminal may stop: a line that nobody takes must not end the game. Not ignored, since the
  // programs that it starts would inherit that.
  std::signal(SIGPIPE, [](int) {});
  Log::OpenFile(Places::Persistent() + "/log.txt");
  Log::filter = LogLevel::Warning;  // the file has the rest
  FileWriter::Recover();

  Engine::Start();
  if (isUnseen) Random::Seed(1);  // the same pictures each time
  if (options->size.x > 0) Screen::SetSize(options->size.x, options->size.y);
  if (isUnseen && !Window::NeedContext()) {
    fmt::print(stderr, "{}\n", nothingIsDrawn);
    return 1;
  }
  if (!isUnseen && !Window::Open(title, options->size, ShippedPicture(launchPicture))) {
    fmt::print(stderr, "There is no display to show the game on. --shot and --script work without one.\n");
    return 1;
  }
  if (!isUnseen) Heap::WarmUp();
#ifndef NDEBUG
  Input::reload = &Layouts::Reload;
#endif
  auto first = Scenes::Load(options->scene.empty() ? firstScene : options->scene);
  Engine::EndFrame();

  int result = 0;
  if (!options->shot.empty()) result = Scenes::Active() ? TakeShot(options->shot) : 1;
  else if (!options->script.empty()) result = PlayScript(options->script) ? 0 : 1;
  else if (!Play(icon)) {
    fmt::print(stderr, "{}\n", nothingIsDrawn);
    Window::Tell(title, nothingIsDrawn);
    result = 1;
  }
  World::Quit();
  Background::Finish();  // a library that is just being loaded would meet its own end
  return result;
}

}  // namespace engine
