#include "engine/video/decoders.h"

namespace engine {

const Decoders& Decoders::Get() {
  static const Decoders decoders;
  return decoders;
}

// The versions whose headers we have. The codecs and the utilities come with the first.
Decoders::Decoders()
    : LateLibrary({"libavformat.so." AV_STRINGIFY(LIBAVFORMAT_VERSION_MAJOR),
                   "libswresample.so." AV_STRINGIFY(LIBSWRESAMPLE_VERSION_MAJOR),
                   "libswscale.so." AV_STRINGIFY(LIBSWSCALE_VERSION_MAJOR)}) {}

}  // namespace engine
