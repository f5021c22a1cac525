#pragma once
// The libraries that read and convert videos, loaded with the first one. For engine/video only.
extern "C" {
#include <libavcodec/avcodec.h>
#include <libavformat/avformat.h>
#include <libavutil/opt.h>
#include <libswresample/swresample.h>
#include <libswscale/swscale.h>
}

#include <cstdint>

#include "engine/core/late_library.h"

namespace engine {

// Of a frame, in its stream's units. The field's name changed with the libraries' sixth edition.
inline std::int64_t DurationOf(const AVFrame& frame) {
#if LIBAVUTIL_VERSION_MAJOR < 58
  return frame.pkt_duration;
#else
  return frame.duration;
#endif
}

class Decoders : LateLibrary {
 public:
  // Throws std::runtime_error when they are not installed.
  static const Decoders& Get();

  LATE_FUNCTION(av_find_best_stream);
  LATE_FUNCTION(av_frame_alloc);
  LATE_FUNCTION(av_frame_free);
  LATE_FUNCTION(av_freep);
  LATE_FUNCTION(av_log_set_level);
  LATE_FUNCTION(av_malloc);
  LATE_FUNCTION(av_opt_set);
  LATE_FUNCTION(av_packet_alloc);
  LATE_FUNCTION(av_packet_free);
  LATE_FUNCTION(av_packet_unref);
  LATE_FUNCTION(av_read_frame);
  LATE_FUNCTION(av_seek_frame);
  LATE_FUNCTION(av_strerror);
  LATE_FUNCTION(avcodec_alloc_context3);
  LATE_FUNCTION(avcodec_flush_buffers);
  LATE_FUNCTION(avcodec_free_context);
  LATE_FUNCTION(avcodec_open2);
  LATE_FUNCTION(avcodec_parameters_to_context);
  LATE_FUNCTION(avcodec_receive_frame);
  LATE_FUNCTION(avcodec_send_packet);
  LATE_FUNCTION(avformat_alloc_context);
  LATE_FUNCTION(avformat_close_input);
  LATE_FUNCTION(avformat_find_stream_info);
  LATE_FUNCTION(avformat_open_input);
  LATE_FUNCTION(avio_alloc_context);
  LATE_FUNCTION(avio_context_free);
  LATE_FUNCTION(swr_alloc_set_opts2);
  LATE_FUNCTION(swr_convert);
  LATE_FUNCTION(swr_free);
  LATE_FUNCTION(swr_get_out_samples);
  LATE_FUNCTION(swr_init);
  LATE_FUNCTION(sws_freeContext);
  LATE_FUNCTION(sws_getCachedContext);
  LATE_FUNCTION(sws_scale);

 private:
  Decoders();
};

}  // namespace engine
