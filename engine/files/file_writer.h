#pragma once
// Saves files without waiting for the disk.
#include <string>

#include "engine/files/files.h"

namespace engine {

struct FileWriter {
  // Replaces a file as a whole. When this returns true, the content survives the death of the process; the
  // flush to the disk follows beside the game. The last content that had been flushed stays too: see Previous.
  //
  // What cannot be written is an error in the log and leaves both files as they were. It is tried again with
  // the next file, by Finish, and before the application rests or ends.
  static bool Replace(const std::string& path, Bytes content);

  // Waits until all is on the disk. False when something could not be written.
  static bool Finish();

  // The file that holds what a file held before.
  static std::string Previous(const std::string& path) { return path + ".previous"; }
};

}  // namespace engine
