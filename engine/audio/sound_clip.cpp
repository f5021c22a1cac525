/*
 * Turns sound files into clips and opens a stream for whoever plays them. OfFile leaves a long Ogg
 * song on the disk and sends everything else to Decode, which measures the length and has a short
 * sound unpacked by a background job into a WAV in memory. Open then reads whichever form the clip
 * holds. The end of that job and Open share isUnpacked_ and file_: the first to set the flag
 * decides what file_ becomes. Load keeps the game's own clips by their path.
 */
#include "engine/audio/sound_clip.h"

#include <bit>
#include <filesystem>
#include <map>
#include <stdexcept>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/core/log.h"
#include "engine/resources/resources.h"
#include "engine/scene/background.h"

namespace engine {

namespace {

// Decoding takes a few milliseconds: too long for a sound that answers each move of a finger.
constexpr float kLongestUnpacked = 3;  // seconds

// Writing the samples out as a WAV again lets an unpacked sound go through the same OpenSoundFile
// as a packed one.
std::shared_ptr<const Bytes> WavFile(const std::vector<std::int16_t>& samples, int channels, int rate) {
  Bytes file;
  const auto name = [&](std::string_view text) { file.insert(file.end(), text.begin(), text.end()); };
  const auto number = [&](int value, int bytes) {
    for (int i = 0; i < bytes; ++i) file.push_back(static_cast<std::uint8_t>(value >> 8 * i));
  };
  const int size = 2 * static_cast<int>(samples.size()), frameSize = 2 * channels;
  name("RIFF");
  // The header is 44 bytes long, and this number counts what comes after its first 8: 36 and the
  // samples.
  number(36 + size, 4);
  name("WAVEfmt ");
  // For two channels at 44100, frameSize is 4 and the bytes a second are 176400.
  for (auto [value, bytes] :
       {std::pair{16, 4}, {1, 2}, {channels, 2}, {rate, 4}, {rate * frameSize, 4}, {frameSize, 2}, {16, 2}})
    number(value, bytes);
  name("data");
  number(size, 4);
  // The samples are copied as they lie in memory, while a WAV wants the low byte first.
  static_assert(std::endian::native == std::endian::little);
  const auto* first = reinterpret_cast<const std::uint8_t*>(samples.data());
  file.insert(file.end(), first, first + size);
  return std::make_shared<const Bytes>(std::move(file));
}

// What is found damaged when it is to play is silent for a second, and whoever waits for its end goes on.
std::shared_ptr<const Bytes> Silence(const std::string& name, const std::exception& error) {
  LogError("The sound {} is damaged: {}", name, error.what());
  return WavFile(std::vector<std::int16_t>(44100), 1, 44100);
}

std::shared_ptr<const Bytes> Unpacked(const std::shared_ptr<const Bytes>& file, const std::string& name) {
  try {
    const auto stream = OpenSoundFile(file);
    // The length known so far may come from the ends of the file alone. Checked before the samples
    // get their memory: three seconds of stereo at 44100 are 529200 bytes, but a wrong length
    // could hide far more.
    if (static_cast<float>(stream->length) > kLongestUnpacked * static_cast<float>(stream->rate))
      throw std::runtime_error("it is longer than it says");
    std::vector<std::int16_t> samples(static_cast<std::size_t>(stream->length * stream->channels));
    stream->Read(samples.data(), stream->length);
    return WavFile(samples, stream->channels, stream->rate);
  } catch (const std::exception& error) {
    return Silence(name, error);
  }
}

}  // namespace

std::unique_ptr<SoundClip> SoundClip::Decode(Bytes file, std::string name) {
  auto shared = std::make_shared<const Bytes>(std::move(file));
  try {
    const auto length = static_cast<float>(LengthOfSoundFile(shared));
    std::unique_ptr<SoundClip> clip(new SoundClip(std::move(name), length, shared));
    if (length > kLongestUnpacked) return clip;
    // Beside the frames, so that it is most often done before its first use.
    const auto unpacked = std::make_shared<std::shared_ptr<const Bytes>>();
    // The job holds the file and a copy of the name, so it can finish even when the clip is gone;
    // self is null then.
    Background::Run([=, name = clip->name] { *unpacked = Unpacked(shared, name); },
                    [unpacked, self = Ref(clip.get())] {
                      // When Open was quicker, its result stays and this one is dropped.
                      if (self && !std::exchange(self->isUnpacked_, true)) self->file_ = *unpacked;
                    });
    return clip;
  } catch (const std::exception& error) {
    LogError("The sound {} is damaged: {}", name, error.what());
    return nullptr;
  }
}

std::unique_ptr<SoundClip> SoundClip::OfFile(const std::string& path, std::string name) {
  const auto length = static_cast<float>(LengthOfSong(path));
  // The length is also 0 for a WAV, a small file or a missing one. The missing one goes on as
  // empty Bytes, which Decode answers with null.
  if (length <= kLongestUnpacked) return Decode(Files::Read(path).value_or(Bytes()), std::move(name));
  std::unique_ptr<SoundClip> clip(new SoundClip(std::move(name), length, nullptr));
  clip->path_ = path;
  return clip;
}

std::unique_ptr<SoundStream> SoundClip::Open() const {
  // Short clips come from Decode, so file_ is set here. The flag is raised first, which keeps a
  // late background result from replacing this one.
  if (length <= kLongestUnpacked && !std::exchange(isUnpacked_, true)) file_ = Unpacked(file_, name);
  try {
    return file_ ? OpenSoundFile(file_) : OpenSoundFile(path_);
  } catch (const std::exception& error) {
    // Kept in file_, which goes before path_, so the next Open plays the silence without another
    // error.
    file_ = Silence(name, error);
    return OpenSoundFile(file_);
  }
}

namespace {

// Those that ship with the game: Resources::Get<SoundClip>("sounds/waltz").
Referable* Load(const std::string& path) {
  static auto* clips = new std::map<std::string, std::unique_ptr<SoundClip>>;
  // A load that throws leaves a null entry behind, so the next request tries again.
  auto& clip = (*clips)[path];
  if (clip) return clip.get();
  std::string file = Resources::Find(path, {".ogg", ".wav"});
  if (file.empty()) throw ResourceError::Missing("sound", path);
  clip = SoundClip::OfFile(file, std::filesystem::path(path).filename().string());
  if (!clip) throw ResourceError(file + " is damaged");
  return clip.get();
}

[[maybe_unused]] const bool registered = Resources::Register(typeid(SoundClip), &Load);

}  // namespace

}  // namespace engine
