#pragma once
// Where sound comes from.
#include <cstdint>
#include <memory>

#include "engine/files/files.h"

namespace engine {

// Samples of 16 bits in their order, one for each channel at a time: a "frame".
class SoundStream {
 public:
  virtual ~SoundStream() = default;
  int rate = 44100;         // frames a second
  int channels = 2;         // 1 or 2
  std::int64_t length = 0;  // in frames

  // Fills in so many frames; fewer only at the end.
  virtual std::int64_t Read(std::int16_t* to, std::int64_t frames) = 0;
  // Goes on reading there.
  virtual void Seek(std::int64_t frame) = 0;
};

// Reads an Ogg or WAV file in memory. Throws std::runtime_error when it is none or damaged.
std::unique_ptr<SoundStream> OpenSoundFile(std::shared_ptr<const Bytes> file);
// The same for one on the disk, which is read as it plays.
std::unique_ptr<SoundStream> OpenSoundFile(const std::string& path);

// How long such a file plays, in seconds. Far quicker than opening it: what lies between its ends is not looked at, and
// may turn out damaged later. Throws like the above.
double LengthOfSoundFile(std::shared_ptr<const Bytes> file);
// The same for a large Ogg file on the disk, of which only the ends are read. 0 for any other.
double LengthOfSong(const std::string& path);

}  // namespace engine
