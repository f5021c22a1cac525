/*
 * Unpacks one stream of a video file held in memory with FFmpeg. The constructor sets up a chain:
 * Read and Seek serve the bytes, the container cuts them into packets, and the decoder turns
 * packets into frames. Next pulls frames through that chain and keeps their times, and Seek moves
 * the container and empties the decoder. Parts owns all of it, so an exception halfway through the
 * constructor still gives everything back.
 */
#include "engine/video/media_stream.h"

#include <algorithm>
#include <cstring>
#include <stdexcept>

#include "engine/video/decoders.h"

namespace engine {

namespace {

// Plain containers only: others are lists that lead to further files.
constexpr const char* containers = "mov,matroska,ogg,avi";
constexpr std::int64_t mostPixels = 4096 * 4096;
// Gives frames without a duration some length, so that the time still goes forward when they have
// no timestamp either.
constexpr double shortestFrame = 0.001;  // seconds

// Makes a deleter for unique_ptr out of a library function that takes the address of a pointer.
// The function sets only the local copy to null.
template <auto release>
struct Release {
  template <class T>
  void operator()(T* thing) const {
    (Decoders::Get().*release)(&thing);
  }
};

// The buffer goes first, because avio_context_free does not free it. It is taken from the context,
// since the library may have replaced the one it was given.
struct FreeInput {
  void operator()(AVIOContext* input) const {
    Decoders::Get().av_freep(&input->buffer);
    Decoders::Get().avio_context_free(&input);
  }
};

// FFmpeg reports failures as negative numbers; this turns them into exceptions with its own
// description.
void Check(int result, const char* what) {
  if (result >= 0) return;
  char reason[AV_ERROR_MAX_STRING_SIZE] = "";
  Decoders::Get().av_strerror(result, reason, sizeof reason);
  throw std::runtime_error(std::string(what) + ": " + reason);
}

}  // namespace

struct MediaStream::Parts {
  // Has to stay the first member: packet and frame below are made with it.
  const Decoders& av = Decoders::Get();
  std::shared_ptr<const Bytes> file;
  std::int64_t at = 0;
  // Given back from the last to the first.
  std::unique_ptr<AVIOContext, FreeInput> input;
  std::unique_ptr<AVFormatContext, Release<&Decoders::avformat_close_input>> container;
  std::unique_ptr<AVCodecContext, Release<&Decoders::avcodec_free_context>> decoder;
  std::unique_ptr<AVPacket, Release<&Decoders::av_packet_free>> packet{av.av_packet_alloc()};
  std::unique_ptr<AVFrame, Release<&Decoders::av_frame_free>> frame{av.av_frame_alloc()};
  // Belongs to the container and is not freed here.
  AVStream* stream = nullptr;
  // The decoder was told that no more packets come; only a Seek lifts this.
  bool readToEnd = false;

  // Streams need not begin at 0, so times are counted from here.
  std::int64_t Start() const { return stream->start_time == AV_NOPTS_VALUE ? 0 : stream->start_time; }

  static int Read(void* data, std::uint8_t* to, int size) {
    Parts& self = *static_cast<Parts*>(data);
    auto length = std::min<std::int64_t>(size, static_cast<std::int64_t>(self.file->size()) - self.at);
    // The end has to be told by AVERROR_EOF, not by 0. With 100000 bytes and at = 98304, a request
    // for 32768 gets the last 1696, and the next one ends here.
    if (length <= 0) return AVERROR_EOF;
    std::memcpy(to, self.file->data() + self.at, static_cast<std::size_t>(length));
    self.at += length;
    return static_cast<int>(length);
  }
  static std::int64_t Seek(void* data, std::int64_t offset, int from) {
    Parts& self = *static_cast<Parts*>(data);
    const auto size = static_cast<std::int64_t>(self.file->size());
    // Only asks for the size; the place must not move.
    if (from & AVSEEK_SIZE) return size;
    offset += from == SEEK_CUR ? self.at : from == SEEK_END ? size : 0;
    if (offset < 0 || offset > size) return AVERROR(EINVAL);
    return self.at = offset;
  }
};

MediaStream::MediaStream(std::shared_ptr<const Bytes> file, Kind kind) : parts_(std::make_unique<Parts>()) {
  Parts& parts = *parts_;
  const Decoders& av = parts.av;
  av.av_log_set_level(AV_LOG_QUIET);  // what matters is in the errors
  parts.file = std::move(file);

  constexpr int buffer = 32 * 1024;
  // The library keeps the address of parts for its callbacks. It stays the same because Parts
  // lives on the heap.
  parts.input.reset(av.avio_alloc_context(static_cast<unsigned char*>(av.av_malloc(buffer)), buffer, 0,
                                          &parts, &Parts::Read, nullptr, &Parts::Seek));
  AVFormatContext* container = av.avformat_alloc_context();
  container->pb = parts.input.get();
  av.av_opt_set(container, "format_whitelist", containers, 0);
  // It frees the container when it fails.
  Check(av.avformat_open_input(&container, nullptr, nullptr, nullptr), "it is no video");
  // Owned only from here on: a failed opening has already freed it, and a second release would be
  // an error.
  parts.container.reset(container);
  Check(av.avformat_find_stream_info(container, nullptr), "it cannot be read");

  const AVCodec* codec = nullptr;
  int index = av.av_find_best_stream(
      container, kind == Kind::Picture ? AVMEDIA_TYPE_VIDEO : AVMEDIA_TYPE_AUDIO, -1, -1, &codec, 0);
  Check(index, kind == Kind::Picture ? "it has no pictures that can be shown" : "it has no sound");
  // Lets the container skip packets of the other streams. Next still checks the index of those
  // that come.
  for (unsigned i = 0; i < container->nb_streams; ++i)
    if (static_cast<int>(i) != index) container->streams[i]->discard = AVDISCARD_ALL;
  parts.stream = container->streams[index];

  parts.decoder.reset(av.avcodec_alloc_context3(codec));
  Check(av.avcodec_parameters_to_context(parts.decoder.get(), parts.stream->codecpar), "it cannot be read");
  parts.decoder->max_pixels = mostPixels;
  // Each thread has frames of its own: one for every core would take tens of megabytes.
  parts.decoder->thread_count = kind == Kind::Picture ? 3 : 1;
  Check(av.avcodec_open2(parts.decoder.get(), codec, nullptr), "it cannot be unpacked");
}

MediaStream::~MediaStream() = default;

// Asks the decoder for a frame first and feeds it one packet when there is none. Errors before the
// end of the file only lead to the next packet, which is how damaged frames are passed over.
AVFrame* MediaStream::Next() {
  Parts& parts = *parts_;
  const Decoders& av = parts.av;
  for (;;) {
    int result = av.avcodec_receive_frame(parts.decoder.get(), parts.frame.get());
    if (result >= 0) {
      const double unit = av_q2d(parts.stream->time_base);
      std::int64_t due = parts.frame->best_effort_timestamp;
      // One without a time follows the one before it.
      time_ = due == AV_NOPTS_VALUE ? endTime_ : static_cast<double>(due - parts.Start()) * unit;
      // With a unit of 1/25 s, a frame due at 50 and 1 long runs from 2 to 2.04 seconds.
      endTime_ = time_ + std::max(static_cast<double>(DurationOf(*parts.frame)) * unit, shortestFrame);
      return parts.frame.get();
    }
    if (result == AVERROR_EOF || parts.readToEnd) return nullptr;
    if (av.av_read_frame(parts.container.get(), parts.packet.get()) < 0) {
      parts.readToEnd = true;
      av.avcodec_send_packet(parts.decoder.get(), nullptr);  // gives out what it still holds
      continue;
    }
    if (parts.packet->stream_index == parts.stream->index)
      av.avcodec_send_packet(parts.decoder.get(), parts.packet.get());
    // Each packet read holds a reference, also one of another stream, and must give it back before
    // the next.
    av.av_packet_unref(parts.packet.get());
  }
}

void MediaStream::Seek(double seconds) {
  Parts& parts = *parts_;
  const Decoders& av = parts.av;
  // From seconds to the stream's units: 2 s at 1/90000 with a start of 900 gives 180900. Next may
  // then return frames from before that time, which the caller has to pass over.
  auto to = parts.Start() + static_cast<std::int64_t>(seconds / av_q2d(parts.stream->time_base));
  av.av_seek_frame(parts.container.get(), parts.stream->index, to, AVSEEK_FLAG_BACKWARD);
  // Drops frames from the old place and lets a decoder that has reached the end take packets
  // again.
  av.avcodec_flush_buffers(parts.decoder.get());
  parts.readToEnd = false;
}

double MediaStream::Length() const {
  // In microseconds, and negative when unknown: 2500000 gives 2.5.
  std::int64_t length = parts_->container->duration;
  return length > 0 ? static_cast<double>(length) / AV_TIME_BASE : 0;
}

int MediaStream::Width() const { return parts_->decoder->width; }
int MediaStream::Height() const { return parts_->decoder->height; }

}  // namespace engine
