/*
 * Opens the listed shared libraries in order and looks functions up by name across them.
 */
#include "engine/core/late_library.h"

#include <dlfcn.h>

#include <stdexcept>
#include <string>

namespace engine {

LateLibrary::LateLibrary(std::initializer_list<const char*> files) {
  for (const char* file : files)
    if (!files_.emplace_back(dlopen(file, RTLD_LAZY))) throw std::runtime_error(dlerror());
}

void* LateLibrary::Find(const char* function) const {
  // The first file that has the name wins, so the order of the list matters.
  for (void* file : files_)
    if (void* found = dlsym(file, function)) return found;
  throw std::runtime_error(std::string("the installed library lacks ") + function);
}

}  // namespace engine
