#pragma once
// A stream that is being played. For sound sources and videos; the game uses SoundSource.
#include <deque>
#include <memory>

#include "engine/audio/stream.h"

namespace engine {

class Voice {
 public:
  explicit Voice(std::unique_ptr<SoundStream> stream);
  ~Voice();
  Voice(const Voice&) = delete;

  // Starts where it stands, or anew after its end.
  void Play();
  void Pause();
  // Neither paused nor at its end.
  bool IsPlaying() const { return playing_; }

  // In seconds; 0 again after the end.
  double Position() const;
  void SetPosition(double seconds);
  void SetLoop(bool loop);
  void SetVolume(float volume);

 private:
  friend struct Audio;
  void Attach();  // to the device
  void Detach();
  void Step();  // reads on, and notices the end
  void Fill();
  void TakeBack();  // what is waiting
  void GoTo(std::int64_t frame);
  std::int64_t Frame() const;

  struct Part {
    std::int64_t start, frames;
  };

  std::unique_ptr<SoundStream> stream_;
  bool playing_ = false, loop_ = false;
  bool readToEnd_ = false;
  float volume_ = 1;
  std::int64_t next_ = 0;     // the frame that is read next
  std::deque<Part> waiting_;  // handed to the device, in its order
  unsigned source_ = 0;       // of the device; 0 when it has none left
};

}  // namespace engine
