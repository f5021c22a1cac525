#pragma once
// Whole files in one block of memory, found again by their paths.
#include <string>
#include <vector>

#include "engine/files/files.h"

class ByteBuffer {
 public:
  // Takes the memory, so many MiB; it grows by itself in steps of 25. Before that nothing is kept.
  static void Initialize(int size = 100);
  static void ExpandBuffer(int increment);  // by so many MiB at once
  static float UsedPercent();
  static float FreePercent() { return 100 - UsedPercent(); }

  static void AddBytes(const std::string& fileName, const engine::Bytes& bytes);
  static bool HasBytes(const std::string& fileName) { return Find(fileName) != nullptr; }
  // A copy of what is kept under a name, or else, if wanted, of the file, which is then kept. Empty when
  // there is none.
  static engine::Bytes GetBytes(const std::string& fileName, bool autoAddIfNotExists);
  static void RemoveBytes(const std::string& fileName);

 private:
  struct BufferByteObject {
    std::string name;
    std::size_t startIndex, length;
  };
  static BufferByteObject* Find(const std::string& fileName);
  static bool IsInitialized();

  static inline engine::Bytes buffer;
  static inline std::vector<BufferByteObject> bufferedObjects;
  static inline std::size_t currentEndIndex = 0;  // everything before it is in use
};
