#include "engine/audio/audio.h"

#include <AL/al.h>
#include <AL/alc.h>
#include <AL/alext.h>
#include <fcntl.h>
#include <unistd.h>

#include <algorithm>
#include <chrono>
#include <cstdlib>
#include <cstring>
#include <future>
#include <memory>
#include <optional>
#include <type_traits>
#include <vector>

#include "engine/audio/voice.h"
#include "engine/core/log.h"
#include "engine/scene/background.h"
#include "engine/scene/scenes.h"
#include "engine/time/clock.h"

namespace engine {

namespace {

constexpr int rate = 44100;  // of the stand-in
constexpr double longestFrame =
    10;  // seconds; after a longer one, as of a suspended machine, sound does not catch up
constexpr double secondsToNextLook = 3;  // for a device, while there is none

template <class Function>
Function Extension(const char* name) {
  return reinterpret_cast<Function>(alcGetProcAddress(nullptr, name));
}

// The sound library's own lines are switched off before the program begins. Later other threads read the environment,
// if only for the time zone, and a change could take it from under them.
[[maybe_unused]] const int isLibraryQuiet = setenv("ALSOFT_LOGLEVEL", "0", 0);

// The system's libraries write a dozen lines about each kind of device that is missing.
// One of ours says it all.
class Hush {
 public:
  Hush() : errors_(dup(STDERR_FILENO)) {
    int nowhere = open("/dev/null", O_WRONLY | O_CLOEXEC);
    dup2(nowhere, STDERR_FILENO);
    close(nowhere);
  }
  ~Hush() {
    dup2(errors_, STDERR_FILENO);
    close(errors_);
  }
  Hush(const Hush&) = delete;

 private:
  int errors_;
};

// A device that is heard, or none.
ALCdevice* OpenDevice() {
  Hush hush;
  ALCdevice* device = Audio::useDevice ? alcOpenDevice(nullptr) : nullptr;
  // The library has a stand-in too, but that one follows a clock of its own.
  if (!device || std::strcmp(alcGetString(device, ALC_DEVICE_SPECIFIER), "No Output") != 0) return device;
  alcCloseDevice(device);
  return nullptr;
}

// What plays: a device that is heard, or the stand-in.
struct Opened {
  ALCdevice* device = nullptr;
  ALCcontext* context = nullptr;
  bool real = false;

  Opened() = default;
  explicit Opened(ALCdevice* heard) : device(heard), real(heard) {
    if (real) {
      context = alcCreateContext(device, nullptr);
      return;
    }
    if (Audio::useDevice) LogInfo("No sound device: the game goes on silently");
    device = Extension<LPALCLOOPBACKOPENDEVICESOFT>("alcLoopbackOpenDeviceSOFT")(nullptr);
    const ALCint form[] = {ALC_FORMAT_CHANNELS_SOFT,
                           ALC_STEREO_SOFT,
                           ALC_FORMAT_TYPE_SOFT,
                           ALC_SHORT_SOFT,
                           ALC_FREQUENCY,
                           rate,
                           0};
    context = alcCreateContext(device, form);
  }
};

// On another thread: to ask the system for a device takes longer than a frame may.
template <class Work>
auto Beside(Work work) {
  const auto task = std::make_shared<std::packaged_task<std::invoke_result_t<Work>()>>(work);
  Background::Run([=] { (*task)(); });
  return task->get_future();
}

struct Output : Opened {
  std::future<Opened> coming;       // the first one
  std::future<ALCdevice*> looking;  // for another one, while there is none
  bool paused = false;
  std::vector<Voice*> voices;
  std::vector<std::int16_t> heard;
  double due = 0;  // frames that the stand-in still has to play
  double nextLook = 0;

  void Use(const Opened& opened) {
    static_cast<Opened&>(*this) = opened;
    alcMakeContextCurrent(context);
    Hold();
  }

  void Close() {
    alcMakeContextCurrent(nullptr);
    alcDestroyContext(context);
    alcCloseDevice(device);
  }

  // Stops or releases a real device; the stand-in just does not play on.
  void Hold() const {
    if (real) Extension<LPALCDEVICEPAUSESOFT>(paused ? "alcDevicePauseSOFT" : "alcDeviceResumeSOFT")(device);
  }

  // Unplugged headphones, for example.
  bool IsLost() const {
    ALCint connected = 1;
    if (real) alcGetIntegerv(device, ALC_CONNECTED, 1, &connected);
    return !connected;
  }

  // What to change to, if anything. After a loss the stand-in plays for a frame. Then there may be another device;
  // or the same one is plugged in again, or its sound server has started anew.
  std::optional<ALCdevice*> Next() {
    if (IsLost()) return nullptr;
    if (real || !Audio::useDevice) return {};
    if (!looking.valid() && Time::RealNow() >= nextLook) {
      nextLook = Time::RealNow() + secondsToNextLook;
      looking = Beside(OpenDevice);
    }
    if (!looking.valid() || looking.wait_for(std::chrono::seconds(0)) != std::future_status::ready) return {};
    ALCdevice* found = looking.get();
    return found ? std::optional(found) : std::nullopt;
  }
};

// Never destroyed: sources that end with the program still use it.
Output& TheOutput() {
  static auto* output = new Output;
  return *output;
}

}  // namespace

void Audio::SetPaused(bool paused) {
  Output& output = TheOutput();
  output.paused = paused;
  if (output.device) output.Hold();
}

bool Audio::IsPaused() { return TheOutput().paused; }
std::span<const std::int16_t> Audio::Heard() { return TheOutput().heard; }

void Audio::GetReady() {
  Output& output = TheOutput();
  if (output.device || output.coming.valid()) return;
  output.coming = Beside([] { return Opened(OpenDevice()); });
}

void Audio::Add(Voice* voice) {
  Output& output = TheOutput();
  if (!output.device) {
    output.Use(output.coming.valid() ? output.coming.get() : Opened(OpenDevice()));
    World::beforeUpdate.Add(&Audio::Step);
  }
  output.voices.push_back(voice);
}

void Audio::Remove(Voice* voice) { std::erase(TheOutput().voices, voice); }

void Audio::Step() {
  Output& output = TheOutput();
  output.heard.clear();
  if (const auto next = output.Next()) {
    for (Voice* voice : output.voices) voice->Detach();
    output.Close();
    output.Use(Opened(*next));
    for (Voice* voice : output.voices) voice->Attach();
  }
  auto stepAll = [&] {
    for (Voice* voice : output.voices) voice->Step();
  };
  if (output.real || output.paused) return stepAll();

  output.due += std::min<double>(Time::RealDelta(), longestFrame) * rate;
  if (std::ranges::none_of(output.voices, &Voice::IsPlaying)) output.due = 0;
  static const auto play = Extension<LPALCRENDERSAMPLESSOFT>("alcRenderSamplesSOFT");
  // In steps, so that the voices can read on within a long frame.
  while (output.due >= 1) {
    int frames = std::min(static_cast<int>(output.due), rate / 10);
    std::size_t start = output.heard.size();
    output.heard.resize(start + 2 * static_cast<std::size_t>(frames));
    play(output.device, output.heard.data() + start, frames);
    output.due -= frames;
    stepAll();
  }
}

}  // namespace engine
