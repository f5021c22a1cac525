#include "engine/video/decoders.h"

#include <dlfcn.h>

#include <stdexcept>
#include <string>

namespace engine {

const Decoders& Decoders::Get() {
  static const Decoders decoders;
  return decoders;
}

void* Decoders::Find(const char* function) {
  // The version whose headers we have. The codecs come with it.
  constexpr const char* name = "libavformat.so." AV_STRINGIFY(LIBAVFORMAT_VERSION_MAJOR);
  static void* const library = dlopen(name, RTLD_LAZY);
  void* found = library ? dlsym(library, function) : nullptr;
  if (!found) throw std::runtime_error(std::string(name) + " is not installed, or lacks " + function);
  return found;
}

}  // namespace engine
