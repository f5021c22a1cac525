#include "engine/audio/sound_clip.h"

#include "engine/core/log.h"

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

}  // namespace engine
