/*
 * Plays a stream through an OpenAL source by keeping a queue of short buffers filled. Fill reads
 * parts ahead and notes each in waiting_, Step takes away those that were played and fills up
 * again, and GoTo throws the queue away and begins reading elsewhere. waiting_ must match the
 * source's queue part by part, since Frame works out the position from its front. Detach and
 * Attach let a voice lose its source and go on with another from the same place.
 */
#include "engine/audio/voice.h"

#include <AL/al.h>
#include <AL/alext.h>

#include <algorithm>
#include <vector>

#include "engine/audio/audio.h"
#include "engine/core/log.h"

namespace engine {

namespace {
// A second and a half is read ahead: a frame may take that long before the sound breaks off.
constexpr int partsAhead = 6;
constexpr int partsASecond = 4;
}  // namespace

Voice::Voice(std::unique_ptr<SoundStream> stream) : stream_(std::move(stream)) {
  Audio::Add(this);
  Attach();
}

Voice::~Voice() {
  Detach();
  Audio::Remove(this);
}

void Voice::Attach() {
  // Clears an older error, so that the check below speaks of this source alone.
  alGetError();
  alGenSources(1, &source_);
  if (alGetError() != AL_NO_ERROR) {
    source_ = 0;
    LogWarning("Too many sounds play at once");
    return;
  }
  alSourcei(source_, AL_DIRECT_CHANNELS_SOFT, AL_TRUE);  // as it was recorded, not placed in a room
  alSourcef(source_, AL_GAIN, volume_);
  if (!playing_) return;
  Fill();
  alSourcePlay(source_);
}

void Voice::Detach() {
  if (!source_) return;
  // Takes the stream back from what was read to what was heard. This needs the source, so it comes
  // before the source is deleted; playing_ stays as it is for Attach.
  GoTo(Frame());
  alDeleteSources(1, &source_);
  source_ = 0;
}

void Voice::Play() {
  // Without a source playing_ stays false, so nobody waits for an end that never comes.
  if (!source_) return;
  playing_ = true;
  Fill();
  alSourcePlay(source_);
}

void Voice::Pause() {
  playing_ = false;
  if (source_) alSourcePause(source_);
}

std::int64_t Voice::Frame() const {
  if (waiting_.empty()) return next_;
  ALint offset = 0;
  alGetSourcei(source_, AL_SAMPLE_OFFSET, &offset);
  // The offset counts from the front of the queue, and a part may run over the end of a loop. With
  // 100000 frames, a front part from 95000 and an offset of 8000, the position is 3000.
  return (waiting_.front().start + offset) % std::max<std::int64_t>(stream_->length, 1);
}

double Voice::Position() const { return static_cast<double>(Frame()) / stream_->rate; }

void Voice::SetPosition(double seconds) {
  // GoTo stops the source, so one that was playing has to be started again.
  GoTo(static_cast<std::int64_t>(seconds * stream_->rate + 0.5));
  if (playing_) Play();
}

void Voice::GoTo(std::int64_t frame) {
  TakeBack();
  readToEnd_ = false;
  next_ = std::clamp<std::int64_t>(frame, 0, stream_->length);
  stream_->Seek(next_);
}

void Voice::TakeBack() {
  waiting_.clear();
  if (!source_) return;
  // Stopping marks the queued buffers as played; only such buffers can be taken off the queue.
  alSourceStop(source_);
  ALint count = 0;
  alGetSourcei(source_, AL_BUFFERS_QUEUED, &count);
  std::vector<ALuint> buffers(static_cast<std::size_t>(count));
  alSourceUnqueueBuffers(source_, count, buffers.data());
  alDeleteBuffers(count, buffers.data());
  alSourceRewind(source_);
}

void Voice::SetLoop(bool loop) {
  if (loop_ == loop) return;
  loop_ = loop;
  // What was read ahead may already be beyond the end.
  if (waiting_.empty()) return;
  GoTo(Frame());
  if (playing_) Play();
}

void Voice::SetVolume(float volume) {
  if (volume_ == volume) return;
  volume_ = volume;
  if (source_) alSourcef(source_, AL_GAIN, std::clamp(volume, 0.0f, 1.0f));
}

void Voice::Fill() {
  const std::int64_t size = stream_->rate / partsASecond;
  std::vector<std::int16_t> samples;
  while (!readToEnd_ && waiting_.size() < partsAhead) {
    // Room for two channels even if the stream has one, since mono is spread out in place below.
    samples.resize(static_cast<std::size_t>(2 * size));
    std::int64_t filled = 0;
    const std::int64_t start = next_;
    // A short loop may fit in several times: of 5000 frames, a part of 11025 holds two rounds and
    // the first 1025 of a third.
    while (filled < size) {
      std::int64_t got = stream_->Read(samples.data() + filled * stream_->channels, size - filled);
      filled += got;
      next_ += got;
      if (filled == size) break;
      // The end. A stream that is empty from its start must not be begun again and again.
      readToEnd_ = !loop_ || next_ == 0;
      if (readToEnd_) break;
      stream_->Seek(next_ = 0);
    }
    if (filled == 0) break;
    // From back to front, so that no sample is overwritten before it is read: frame 1 goes to
    // places 2 and 3, then frame 0 to 0 and 1.
    if (stream_->channels == 1)
      for (std::int64_t i = filled; i-- > 0;) samples[2 * i] = samples[2 * i + 1] = samples[i];
    ALuint buffer = 0;
    alGenBuffers(1, &buffer);
    // Two channels of 16 bits make 4 bytes a frame. OpenAL copies them, so samples can be used
    // again for the next part.
    alBufferData(buffer, AL_FORMAT_STEREO16, samples.data(), static_cast<ALsizei>(4 * filled), stream_->rate);
    alSourceQueueBuffers(source_, 1, &buffer);
    waiting_.push_back({start, filled});
  }
}

void Voice::Step() {
  if (!playing_) return;
  ALint played = 0, state = 0;
  alGetSourcei(source_, AL_SOURCE_STATE, &state);
  alGetSourcei(source_, AL_BUFFERS_PROCESSED, &played);
  for (; played > 0; --played) {
    ALuint buffer = 0;
    alSourceUnqueueBuffers(source_, 1, &buffer);
    alDeleteBuffers(1, &buffer);
    // Keeps waiting_ in step with the queue; Frame would be wrong otherwise.
    waiting_.pop_front();
  }
  if (readToEnd_ && waiting_.empty()) {
    playing_ = false;
    // Also clears readToEnd_, so that Play can begin anew.
    return GoTo(0);
  }
  Fill();
  // After a frame that was longer than what had been read ahead.
  if (state == AL_STOPPED) alSourcePlay(source_);
}

}  // namespace engine
