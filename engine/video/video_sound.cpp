/*
 * Turns the sound of a video into interleaved 16-bit stereo for whoever reads the SoundStream.
 * Read hands out samples from one buffer, which Convert refills from the media stream whenever it
 * is used up. Seek moves the stream and leaves the buffer at the wanted place, so the next Read
 * goes on from there.
 */
#include "engine/video/video_sound.h"

#include <algorithm>
#include <stdexcept>
#include <vector>

#include "engine/video/decoders.h"
#include "engine/video/media_stream.h"

namespace engine {

namespace {

class VideoSound : public SoundStream {
 public:
  explicit VideoSound(std::shared_ptr<const Bytes> file)
      : stream_(std::move(file), MediaStream::Kind::Sound) {
    // In frames, and at least 1: 2.5 s at a rate of 48000 are 120000.
    length = std::max<std::int64_t>(static_cast<std::int64_t>(stream_.Length() * rate), 1);
  }
  ~VideoSound() override { av_.swr_free(&converter_); }

  std::int64_t Read(std::int16_t* to, std::int64_t frames) override {
    std::int64_t filled = 0;
    while (filled < frames) {
      if (used_ == ready_.size() && !Convert()) break;
      // Samples, two a frame. With 100 frames wanted and 30 samples left it copies 30, which is 15
      // frames, and converts more for the other 85.
      auto count =
          std::min<std::size_t>(2 * static_cast<std::size_t>(frames - filled), ready_.size() - used_);
      std::copy_n(ready_.data() + used_, count, to + 2 * filled);
      used_ += count;
      filled += static_cast<std::int64_t>(count / 2);
    }
    return filled;
  }

  void Seek(std::int64_t frame) override {
    const double wanted = static_cast<double>(frame) / rate;
    stream_.Seek(wanted);
    // The converter can still hold sound from the old place. Freeing also nulls the pointer, so
    // Convert makes a new one.
    av_.swr_free(&converter_);
    // It starts a little earlier: what comes before is left out.
    while (Convert()) {
      // Wanted 2 s and a piece at 1.75 s, at 48000: 12000 frames are early. A piece of 1024 is
      // dropped whole, and the next one is tried.
      auto early = static_cast<std::int64_t>((wanted - stream_.Time()) * rate);
      if (early <= 0) return;
      used_ = std::min(2 * static_cast<std::size_t>(early), ready_.size());
      if (used_ < ready_.size()) return;
    }
  }

 private:
  // Unpacks the next piece; false at the end.
  bool Convert() {
    ready_.clear();
    used_ = 0;
    // The converter may keep a frame's samples back at first, so one frame can yield nothing.
    while (ready_.empty()) {
      AVFrame* frame = stream_.Next();
      if (!frame) return false;
      if (!converter_ && !MakeConverter(*frame)) return false;
      // An upper bound for the room needed; the buffer shrinks below to what was really made.
      ready_.resize(
          2 * static_cast<std::size_t>(std::max(av_.swr_get_out_samples(converter_, frame->nb_samples), 0)));
      auto* out = reinterpret_cast<std::uint8_t*>(ready_.data());
      int made = av_.swr_convert(converter_, &out, static_cast<int>(ready_.size() / 2),
                                 const_cast<const std::uint8_t**>(frame->extended_data), frame->nb_samples);
      ready_.resize(2 * static_cast<std::size_t>(std::max(made, 0)));
    }
    return true;
  }

  bool MakeConverter(AVFrame& frame) {
    AVChannelLayout stereo = AV_CHANNEL_LAYOUT_STEREO;
    return av_.swr_alloc_set_opts2(&converter_, &stereo, AV_SAMPLE_FMT_S16, rate, &frame.ch_layout,
                                   static_cast<AVSampleFormat>(frame.format), frame.sample_rate, 0,
                                   nullptr) >= 0 &&
           av_.swr_init(converter_) >= 0;
  }

  const Decoders& av_ = Decoders::Get();
  MediaStream stream_;
  SwrContext* converter_ = nullptr;
  std::vector<std::int16_t> ready_;
  std::size_t used_ = 0;
};

}  // namespace

// A std::runtime_error from opening the stream becomes null; other exceptions pass through.
std::unique_ptr<SoundStream> OpenVideoSound(std::shared_ptr<const Bytes> file) {
  try {
    return std::make_unique<VideoSound>(std::move(file));
  } catch (const std::runtime_error&) {
    return nullptr;
  }
}

}  // namespace engine
