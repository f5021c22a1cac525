#include "engine/audio/sound_clip.h"

#include <filesystem>
#include <map>

#include "engine/core/log.h"
#include "engine/resources/resources.h"

namespace engine {

std::unique_ptr<SoundClip> SoundClip::Decode(Bytes file, std::string name) {
  auto shared = std::make_shared<const Bytes>(std::move(file));
  try {
    auto stream = OpenSoundFile(shared);
    float length = static_cast<float>(stream->length) / static_cast<float>(stream->rate);
    return std::unique_ptr<SoundClip>(new SoundClip(std::move(name), length, std::move(shared)));
  } catch (const std::exception& error) {
    LogError("The sound {} is damaged: {}", name, error.what());
    return nullptr;
  }
}

std::unique_ptr<SoundStream> SoundClip::Open() const { return OpenSoundFile(file_); }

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
