#pragma once
// Writes files beside the running game: whoever saves hands over the content and goes on at once.
#include <string>

#include "engine/files/files.h"

namespace engine {

struct FileWriter {
  // Replaces a file as Files::Write does, soon. What it held before stays beside it: see Previous.
  //
  // Files are written in the order in which they were handed over; of several contents for one file only the
  // newest counts. What cannot be written is an error in the log, and is tried again with the next file. All
  // is written before the application rests or ends.
  static void Replace(const std::string& path, Bytes content);

  // Waits until all is written. False when something could not be.
  static bool Finish();

  // The file that holds what a file held before.
  static std::string Previous(const std::string& path) { return path + ".previous"; }
};

}  // namespace engine
