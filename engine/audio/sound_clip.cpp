#include "engine/audio/sound_clip.h"

#include <bit>
#include <filesystem>
#include <map>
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

// All that a stream holds, as a WAV file.
Bytes Unpacked(SoundStream& stream) {
  std::vector<std::int16_t> samples(static_cast<std::size_t>(stream.length * stream.channels));
  stream.Read(samples.data(), stream.length);

  Bytes file;
  const auto name = [&](std::string_view text) { file.insert(file.end(), text.begin(), text.end()); };
  const auto number = [&](int value, int bytes) {
    for (int i = 0; i < bytes; ++i) file.push_back(static_cast<std::uint8_t>(value >> 8 * i));
  };
  const int size = 2 * static_cast<int>(samples.size()), frameSize = 2 * stream.channels;
  name("RIFF");
  number(36 + size, 4);
  name("WAVEfmt ");
  for (auto [value, bytes] : {std::pair{16, 4},
                              {1, 2},
                              {stream.channels, 2},
                              {stream.rate, 4},
                              {stream.rate * frameSize, 4},
                              {frameSize, 2},
                              {16, 2}})
    number(value, bytes);
  name("data");
  number(size, 4);
  static_assert(std::endian::native == std::endian::little);
  const auto* first = reinterpret_cast<const std::uint8_t*>(samples.data());
  file.insert(file.end(), first, first + size);
  return file;
}

}  // namespace

std::unique_ptr<SoundClip> SoundClip::Decode(Bytes file, std::string name) {
  auto shared = std::make_shared<const Bytes>(std::move(file));
  try {
    auto stream = OpenSoundFile(shared);
    float length = static_cast<float>(stream->length) / static_cast<float>(stream->rate);
    std::unique_ptr<SoundClip> clip(new SoundClip(std::move(name), length, shared));
    if (length > kLongestUnpacked) return clip;
    // Beside the frames, so that it is most often done before its first use.
    const auto unpacked = std::make_shared<Bytes>();
    Background::Run([=] { *unpacked = Unpacked(*OpenSoundFile(shared)); },
                    [unpacked, self = Ref(clip.get())] {
                      if (self && !std::exchange(self->isUnpacked_, true)) self->file_ = unpacked;
                    });
    return clip;
  } catch (const std::exception& error) {
    LogError("The sound {} is damaged: {}", name, error.what());
    return nullptr;
  }
}

std::unique_ptr<SoundStream> SoundClip::Open() const {
  if (length <= kLongestUnpacked && !std::exchange(isUnpacked_, true))
    file_ = std::make_shared<const Bytes>(Unpacked(*OpenSoundFile(file_)));
  return OpenSoundFile(file_);
}

namespace {

// Those that ship with the game: Resources::Get<SoundClip>("sounds/waltz").
Referable* Load(const std::string& path) {
  static auto* clips = new std::map<std::string, std::unique_ptr<SoundClip>>;
  auto& clip = (*clips)[path];
  if (clip) return clip.get();
  std::string file = Resources::Find(path, {".ogg", ".wav"});
  if (file.empty()) throw ResourceError::Missing("sound", path);
  clip =
      SoundClip::Decode(Files::Read(file).value_or(Bytes()), std::filesystem::path(path).filename().string());
  if (!clip) throw ResourceError(file + " is damaged");
  return clip.get();
}

[[maybe_unused]] const bool registered = Resources::Register(typeid(SoundClip), &Load);

}  // namespace

}  // namespace engine
