#pragma once
// A shared library that is loaded when it is first needed. Some bring dozens of others along, which would take a
// good part of the program's start.
//
//   struct Zlib : LateLibrary {
//     Zlib() : LateLibrary({"libz.so.1"}) {}
//     LATE_FUNCTION(crc32);
//   };
//   static const Zlib zlib;
//   zlib.crc32(0, bytes, length);
#include <initializer_list>
#include <vector>

namespace engine {

class LateLibrary {
 protected:
  // Both throw std::runtime_error for what is not installed.
  explicit LateLibrary(std::initializer_list<const char*> files);
  void* Find(const char* function) const;

 private:
  std::vector<void*> files_;  // stay until the program ends
};

}  // namespace engine

// A function of the library, with the name and the type that its header gives it.
#define LATE_FUNCTION(name) decltype(&::name) const name = reinterpret_cast<decltype(&::name)>(Find(#name))
