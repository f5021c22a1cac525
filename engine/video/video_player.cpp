/*
 * Plays a video from a file or the web into a texture, with its sound beside it. Prepare starts
 * the loading, and OnUpdate opens the file once it is there, then moves clock_ on each frame.
 * Pictures and sound both follow that clock: next_ holds the picture that is not yet due, and the
 * voice is moved when it drifts too far. Stop resets everything and is also the way out of every
 * failure.
 */
#include "engine/video/video_player.h"

#include <algorithm>
#include <cmath>

#include "engine/audio/audio.h"
#include "engine/audio/voice.h"
#include "engine/core/log.h"
#include "engine/files/places.h"
#include "engine/net/address.h"
#include "engine/time/clock.h"
#include "engine/ui/image.h"
#include "engine/video/decoders.h"
#include "engine/video/media_stream.h"
#include "engine/video/video_sound.h"

namespace engine {

COMPONENT(VideoPlayer, (source, loop, playOnStart, sound), (Play, Pause, Stop))

namespace {

// A machine that is too slow shows the video more slowly, instead of unpacking ever more pictures in a frame.
constexpr double longestFrame = 0.5;
// Sound that is further away from the picture than this is set right.
constexpr double mostDrift = 0.15;

std::string PathOf(const std::string& source) {
  constexpr std::string_view scheme = "file://";
  if (source.starts_with(scheme)) return source.substr(scheme.size());
  return source.starts_with('/') ? source : Places::Shipped(source);
}

}  // namespace

VideoPlayer::VideoPlayer() = default;
VideoPlayer::~VideoPlayer() {
  // Without the check, a player that never showed a picture would load the libraries here, which
  // throws when they are not installed.
  if (converter_) Decoders::Get().sws_freeContext(converter_);
}

std::shared_ptr<Completion> VideoPlayer::Prepare() {
  Stop();
  // The local copy is what the caller gets, since Fail clears preparing_ by way of Stop. A local
  // file is read only in the next OnUpdate.
  auto preparing = preparing_ = std::make_shared<Completion>();
  if (!IsActiveAndEnabled()) Fail("its object is hidden");
  else if (IsWebAddress(source)) download_ = Http::Get(source, {.limit = HttpOptions::kVideo});
  return preparing;
}

void VideoPlayer::Play() {
  if (!IsPrepared() && !preparing_) Prepare();
  // Set after Prepare, whose Stop clears it. A voice that does not exist yet is started by Open.
  playing_ = true;
  if (voice_) voice_->Play();
}

void VideoPlayer::Pause() {
  playing_ = false;
  if (voice_) voice_->Pause();
}

void VideoPlayer::Stop() {
  if (download_) download_->Abort();
  download_.reset();
  playing_ = false;
  voice_.reset();
  // Points to a frame that pictures_ owns, so it is cleared first.
  next_ = nullptr;
  pictures_.reset();
  texture_.reset();
  clock_ = 0;
  // Comes last and empties preparing_ first: whoever hears of it may call Prepare at once and
  // finds a clean state.
  if (auto preparing = std::exchange(preparing_, nullptr)) preparing->Finish(false);
}

float VideoPlayer::Length() const { return pictures_ ? static_cast<float>(pictures_->Length()) : 0; }

void VideoPlayer::OnEnable() {
  if (playOnStart) Play();
}

void VideoPlayer::OnDisable() { Stop(); }

void VideoPlayer::Fail(const std::string& reason) {
  LogError("The video {} cannot be shown: {}", source, reason);
  Stop();
  failed.Raise(reason);
}

void VideoPlayer::Open(Bytes file) {
  // Pictures and sound read the same bytes through streams of their own, so the file is in memory
  // once.
  auto shared = std::make_shared<const Bytes>(std::move(file));
  try {
    pictures_ = std::make_unique<MediaStream>(shared, MediaStream::Kind::Picture);
  } catch (const std::runtime_error& error) {
    return Fail(error.what());
  }
  if (!ReadPicture()) return Fail("it has no whole picture");
  texture_ = Texture::MakeBlank(next_->width, next_->height, source);
  StepPictures();
  if (auto* screen = Get<engine::Picture>()) screen->SetTexture(texture_.get());
  if (auto stream = OpenVideoSound(shared)) voice_ = std::make_unique<Voice>(std::move(stream));
  if (playing_ && voice_) voice_->Play();
  // Taken out before prepared is raised, so that a listener that calls Stop does not finish it as
  // failed.
  auto preparing = std::exchange(preparing_, nullptr);
  prepared.Raise();
  preparing->Finish();
}

void VideoPlayer::OnUpdate() {
  if (preparing_) {
    if (!download_) {
      std::string path = PathOf(source);
      auto file = path.empty() ? std::nullopt : Files::Read(path);
      return file ? Open(*std::move(file)) : Fail("there is no such file");
    }
    if (!download_->IsDone()) return;
    // Taken out first, so that a Stop within Open or Fail does not abort a request that is done.
    auto download = std::exchange(download_, nullptr);
    if (download->Result() != HttpRequest::State::Success) return Fail(download->Error());
    return Open(download->Body());
  }
  if (!IsPlaying()) return;

  clock_ += std::min<double>(Time::RealDelta(), longestFrame);
  StepPictures();
  StepSound();
  // The last picture stays for its full duration before the video counts as ended.
  if (next_ || clock_ < pictures_->EndTime()) return;
  // Before ended, so that a listener's Play or Stop is not undone by it.
  Restart();
  ended.Raise();
}

bool VideoPlayer::ReadPicture() { return (next_ = pictures_->Next()) != nullptr; }

// Shows the last of the pictures that are due.
void VideoPlayer::StepPictures() {
  if (!next_ || pictures_->Time() > clock_) return;
  // Each due picture is converted before ReadPicture overwrites its frame, but only the last is
  // uploaded. With the clock at 0.10 and pictures due at 0.04, 0.08 and 0.12, the second is shown
  // and the third waits in next_.
  do UnpackPicture();
  while (ReadPicture() && pictures_->Time() <= clock_);
  texture_->Update(0, 0, texture_->width, texture_->height, pixels_.data());
}

void VideoPlayer::UnpackPicture() {
  const int width = texture_->width, height = texture_->height;
  const Decoders& av = Decoders::Get();
  // Reuses the converter while sizes and format stay the same, and otherwise frees it and returns
  // another, so the result must be stored. Pictures of a new size are scaled to the texture, which
  // keeps the size of the first.
  converter_ = av.sws_getCachedContext(converter_, next_->width, next_->height,
                                       static_cast<AVPixelFormat>(next_->format), width, height,
                                       AV_PIX_FMT_RGBA, SWS_BILINEAR, nullptr, nullptr, nullptr);
  // The converter writes whole blocks of pixels, also past the end of a row.
  constexpr std::size_t spare = 256;
  pixels_.resize(static_cast<std::size_t>(width) * static_cast<std::size_t>(height) * 4 + spare);
  if (!converter_) return;
  std::uint8_t* rows[] = {pixels_.data()};
  const int length[] = {width * 4};
  av.sws_scale(converter_, next_->data, next_->linesize, 0, next_->height, rows, length);
}

void VideoPlayer::StepSound() {
  if (!voice_) return;
  voice_->SetVolume(sound ? sound->volume : 1);
  if (voice_->IsPlaying() && !Audio::IsPaused() && std::abs(voice_->Position() - clock_) > mostDrift)
    voice_->SetPosition(clock_);
}

// Back to the start, where a loop goes on at once.
void VideoPlayer::Restart() {
  // A loop carries over what ran past the end: 10.03 with an end at 10 goes on at 0.03. This must
  // come before ReadPicture, which changes EndTime.
  clock_ = loop ? std::min(clock_ - pictures_->EndTime(), longestFrame) : 0;
  playing_ = loop;
  pictures_->Seek(0);
  // Makes the first picture wait in next_. Without a loop, the last one stays on the texture until
  // Play.
  ReadPicture();
  if (!voice_) return;
  voice_->Pause();
  voice_->SetPosition(clock_);
  if (playing_) voice_->Play();
}

}  // namespace engine
