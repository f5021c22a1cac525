#pragma once
// The sound of a video. For engine/video only.
#include "engine/audio/stream.h"

namespace engine {

// None when the video has no sound.
std::unique_ptr<SoundStream> OpenVideoSound(std::shared_ptr<const Bytes> file);

}  // namespace engine
