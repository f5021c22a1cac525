#pragma once
// What lies below Files, for whoever cannot wait for the disk. False, with an error in the log, when it fails.
#include <memory>
#include <string>
#include <string_view>

namespace engine {

struct Disk {
  // The two halves of a write: what is handed over survives the end of the process, what is flushed a loss of
  // power too.
  static bool HandOver(const std::string& path, std::string_view content);
  static bool Flush(const std::string& path);
  // What a file holds now is freed only when the answer goes. That takes its time, so whoever puts another file in its
  // place can leave it to another thread.
  static std::shared_ptr<const void> Hold(const std::string& path);
  // Puts a file that stays as it is into another place too: as a link, which takes no room there or in a backup,
  // or where the disk knows no links as a copy. It is whole or not there.
  static bool Link(const std::string& from, const std::string& to);

  // Takes a folder for this process until it ends. False while another one has it.
  static bool Claim(const std::string& folder);
};

}  // namespace engine
