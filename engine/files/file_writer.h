#pragma once
// Saves files without waiting for the disk.
#include <string>

#include "engine/core/event.h"
#include "engine/files/files.h"

namespace engine {

struct FileWriter {
  // Replaces a file as a whole. When this returns true, the content survives the death of the process; the
  // flush to the disk follows beside the game. The last content that had been flushed stays too: see Previous.
  //
  // What cannot be written is an error in the log and leaves both files as they were. It is tried again with
  // the next file, by Finish, and before the application rests or ends.
  static bool Replace(const std::string& path, Bytes content);

  // What is replaced in the persistent folder while one of these lives counts together, whenever the process
  // dies: all of it or none.
  //
  //   const FileWriter::Step step;
  //   SaveThePurse();
  //   SaveTheWardrobe();
  //
  // It counts from the end of the outermost step. When one of its files cannot be written none counts, until
  // a later try writes them all. They are flushed in the order in which they were replaced: put first what
  // the player would miss most after a loss of power, which may still keep only some of them. Settings that
  // have changed belong to every step.
  //
  // For the main thread.
  class Step {
   public:
    Step();
    ~Step();
    Step(const Step&) = delete;
    static bool IsOpen();
    // The outermost step is about to end: whoever has gathered changes replaces his file now.
    static inline Event<> ending;
  };
  // A file of this step has changed, but must not be written yet, such as for want of room. Until it is
  // replaced the step does not count.
  static void Withhold(const std::string& path);
  // Ends the step that the death of the last process has cut short. For the start, before anything else reads
  // the persistent folder.
  static void Recover();

  // Waits until all is on the disk. False when something could not be written.
  static bool Finish();

  // The file that holds what a file held before.
  static std::string Previous(const std::string& path) { return path + ".previous"; }
};

}  // namespace engine
