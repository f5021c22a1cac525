#pragma once
// Sounds and music as files.
#include <memory>
#include <string>

#include "engine/audio/stream.h"
#include "engine/core/ref.h"

namespace engine {

// A sound that sources can play. Music stays in its packed form and is unpacked while it plays, so it costs
// little memory; a short sound is unpacked once, at its first use. Whoever made it owns it; when it goes,
// those that play it fall silent.
class SoundClip : public Referable {
 public:
  // From an Ogg or WAV file. None, with an error in the log, when it is none. Damage inside is found when it is
  // unpacked: it is then silent, with an error in the log.
  static std::unique_ptr<SoundClip> Decode(Bytes file, std::string name);

  // The same from a file that stays where it is: a song is read as it plays.
  static std::unique_ptr<SoundClip> OfFile(const std::string& path, std::string name);

  const std::string name;
  const float length;  // in seconds

  std::unique_ptr<SoundStream> Open() const;

 private:
  SoundClip(std::string name, float length, std::shared_ptr<const Bytes> file)
      : name(std::move(name)), length(length), file_(std::move(file)) {}
  mutable std::shared_ptr<const Bytes> file_;
  std::string path_;  // of a song on the disk, which has no file_
  mutable bool isUnpacked_ = false;
};

}  // namespace engine
