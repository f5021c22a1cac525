#pragma once
// The libraries that read containers and codecs. They bring a hundred others along, which would take a good part
// of the program's start, so they are loaded with the first video. For engine/video only.
extern "C" {
#include <libavcodec/avcodec.h>
#include <libavformat/avformat.h>
}

namespace engine {

// Their functions under their own names: Decoders::Get().av_read_frame(container, packet).
class Decoders {
 public:
  // Throws std::runtime_error when they are not installed.
  static const Decoders& Get();

#define FUNCTION(name) decltype(&::name) const name = reinterpret_cast<decltype(&::name)>(Find(#name))
  FUNCTION(av_find_best_stream);
  FUNCTION(av_packet_alloc);
  FUNCTION(av_packet_free);
  FUNCTION(av_packet_unref);
  FUNCTION(av_read_frame);
  FUNCTION(av_seek_frame);
  FUNCTION(avcodec_alloc_context3);
  FUNCTION(avcodec_flush_buffers);
  FUNCTION(avcodec_free_context);
  FUNCTION(avcodec_open2);
  FUNCTION(avcodec_parameters_to_context);
  FUNCTION(avcodec_receive_frame);
  FUNCTION(avcodec_send_packet);
  FUNCTION(avformat_alloc_context);
  FUNCTION(avformat_close_input);
  FUNCTION(avformat_find_stream_info);
  FUNCTION(avformat_open_input);
  FUNCTION(avio_alloc_context);
  FUNCTION(avio_context_free);
#undef FUNCTION

 private:
  Decoders() = default;
  static void* Find(const char* function);
};

}  // namespace engine
