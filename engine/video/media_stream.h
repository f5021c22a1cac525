#pragma once
// Reads the pictures or the sound of a video file. For engine/video only.
#include <cstdint>
#include <memory>

#include "engine/files/files.h"

struct AVFrame;

namespace engine {

// One stream of a file in memory, unpacked frame by frame.
// Throws std::runtime_error where the file is damaged.
class MediaStream {
 public:
  enum class Kind { Picture, Sound };
  MediaStream(std::shared_ptr<const Bytes> file, Kind kind);
  ~MediaStream();
  MediaStream(const MediaStream&) = delete;

  // The next frame, valid until the next call; null at the end. Damaged ones in the middle are left out.
  AVFrame* Next();
  // When that frame is due and when it is over, in seconds from the start.
  double Time() const { return time_; }
  double EndTime() const { return endTime_; }
  // To the last frame from which one can start before this time.
  void Seek(double seconds);

  // Of the whole file, in seconds; 0 when it does not say.
  double Length() const;
  int Width() const;
  int Height() const;

 private:
  struct Parts;
  std::unique_ptr<Parts> parts_;
  double time_ = 0, endTime_ = 0;
};

}  // namespace engine
