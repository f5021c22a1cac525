/*
 * Writes a sine wave through libsndfile to a temporary file and returns the encoded bytes. Each
 * call overwrites the same path.
 */
#include "tests/support/sounds.h"

#include <sndfile.h>

#include <cmath>
#include <vector>

#include "engine/files/places.h"

engine::Bytes MakeTone(double seconds, SoundForm form, int rate) {
  const std::string path = engine::Places::Temporary() + "/tone";
  engine::Files::MakeFolder(engine::Places::Temporary());
  SF_INFO info{};
  info.samplerate = rate;
  info.channels = 1;
  info.format = form == SoundForm::Wav ? SF_FORMAT_WAV | SF_FORMAT_PCM_16 : SF_FORMAT_OGG | SF_FORMAT_VORBIS;
  SNDFILE* file = sf_open(path.c_str(), SFM_WRITE, &info);
  // Rounded to whole samples: 0.5 seconds at 44100 give 22050.
  std::vector<float> samples(static_cast<std::size_t>(std::lround(seconds * rate)));
  for (std::size_t i = 0; i < samples.size(); ++i)
    samples[i] = 0.5f * std::sin(static_cast<float>(i) * 440 * 6.2831853f / static_cast<float>(rate));
  sf_writef_float(file, samples.data(), static_cast<sf_count_t>(samples.size()));
  // Closing finishes the header and flushes the data, so it must come before the read.
  sf_close(file);
  return *engine::Files::Read(path);
}
