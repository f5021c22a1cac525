#pragma once
// Plays videos into a texture.
#include <memory>
#include <string>

#include "engine/audio/sound_source.h"
#include "engine/core/event.h"
#include "engine/net/http.h"
#include "engine/object/component.h"
#include "engine/render/texture.h"

struct AVFrame;
struct SwsContext;

namespace engine {

class MediaStream;

// A Picture on the same object shows it by itself, so that a layout needs no code for it:
//
//   <picture at="0 0 540 960">
//     <VideoPlayer source="videos/waltz.mp4" loop="yes" playOnStart="yes"/>
//   </picture>
//
//   player->source = "https://example.com/look.mp4";
//   if (co_await player->Prepare()) player->Play();
//
// It follows real time, and everything ends when the object is hidden.
class VideoPlayer : public Component {
 public:
  COMPONENT_TYPE(VideoPlayer)
  VideoPlayer();
  ~VideoPlayer() override;

  // A file that ships with the game ("videos/waltz.mp4"), a path, also after "file://", or a web address.
  std::string source;
  bool loop = false;
  // Prepares and plays by itself whenever the object appears.
  bool playOnStart = false;
  // Whose volume counts for the video's sound; without one it has its full volume.
  Ref<SoundSource> sound;

  // Fetches and opens the source, in the next frames. Ends with false when that fails.
  std::shared_ptr<Completion> Prepare();
  bool IsPrepared() const { return pictures_ != nullptr; }
  // Goes on from its position; prepares first when that was not done.
  void Play();
  void Pause();
  // Gives up the video and its picture.
  void Stop();
  bool IsPlaying() const { return playing_ && IsPrepared(); }

  // In seconds.
  float Position() const { return static_cast<float>(clock_); }
  float Length() const;
  // What is shown; from the first picture on as soon as it is prepared. Null before.
  Texture* Picture() const { return texture_.get(); }

  Event<> prepared;
  Event<> ended;                     // also at the end of each round of a loop
  Event<const std::string&> failed;  // with the reason, which is in the log too

  void OnEnable() override;
  void OnUpdate() override;
  void OnDisable() override;

 private:
  void Open(Bytes file);
  void Fail(const std::string& reason);
  void StepPictures();
  void StepSound();
  void Restart();
  bool ReadPicture();
  void UnpackPicture();

  std::shared_ptr<Completion> preparing_;
  Http::Request download_;
  std::unique_ptr<MediaStream> pictures_;
  std::unique_ptr<Voice> voice_;
  std::unique_ptr<Texture> texture_;
  SwsContext* converter_ = nullptr;
  Bytes pixels_;
  AVFrame* next_ = nullptr;  // unpacked, but not due yet
  bool playing_ = false;
  double clock_ = 0;
};

}  // namespace engine
