#pragma once
// What the death of the process would leave at each moment of a step.
//
//   Kills kills;
//   game.Tap("Claim");
//   for (const std::string& folder : kills.Folders()) {
//     Places::Use(folder);
//     FileWriter::Recover();
//     ...
//   }
//
// Nothing that is saved counts before a file is renamed into its place. So the player's folder is copied before
// the first rename and after each one, in place of as many processes that are killed there.
#include <string>
#include <vector>

class Kills {
 public:
  Kills();
  ~Kills();
  // Ends the watch. For Places::Use, in the order of time; the last one is the folder as it is now.
  std::vector<std::string> Folders();
  // The files that have reached the disk since, in the order of time: what a loss of power leaves. By their names in
  // the player's folder.
  static std::vector<std::string> Flushed();
};
