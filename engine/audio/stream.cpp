/*
 * Reads sound files through libsndfile, from memory or from the disk, and measures their length.
 * Both OpenSoundFile functions make a FileStream, whose constructors pass through Take, so a
 * stream that exists has a playable rate, channel count and length. The length functions first try
 * LengthOfOgg, which needs only the two ends of a file. LengthOfSoundFile falls back on opening
 * the file, while LengthOfSong gives 0 instead.
 */
#include "engine/audio/stream.h"

#include <sndfile.h>

#include <algorithm>
#include <cstring>
#include <fstream>
#include <stdexcept>
#include <string_view>

namespace engine {

namespace {

// What the sound library asks of a file, answered from memory.
struct Memory {
  // Shared, so the bytes last as long as the stream that reads them.
  std::shared_ptr<const Bytes> file;
  sf_count_t at = 0;

  static Memory& Of(void* data) { return *static_cast<Memory*>(data); }
  static sf_count_t Size(void* data) { return static_cast<sf_count_t>(Of(data).file->size()); }
  static sf_count_t Tell(void* data) { return Of(data).at; }
  static sf_count_t Seek(sf_count_t offset, int from, void* data) {
    Memory& memory = Of(data);
    sf_count_t base = from == SEEK_SET ? 0 : from == SEEK_CUR ? memory.at : Size(data);
    // The place stays within the file, so Read never sees a negative rest: in 100 bytes, 30 on
    // from 90 ends at 100.
    return memory.at = std::clamp<sf_count_t>(base + offset, 0, Size(data));
  }
  static sf_count_t Read(void* to, sf_count_t count, void* data) {
    Memory& memory = Of(data);
    count = std::clamp<sf_count_t>(count, 0, Size(data) - memory.at);
    if (count > 0) std::memcpy(to, memory.file->data() + memory.at, static_cast<std::size_t>(count));
    memory.at += count;
    return count;
  }
  // Files are only opened for reading, but the table of functions has a place for this one.
  static sf_count_t Write(const void*, sf_count_t, void*) { return 0; }
};

// Also keeps the divisions by the rate away from 0.
bool IsPlayable(std::int64_t length, int channels, int rate) {
  return length > 0 && (channels == 1 || channels == 2) && rate >= 1000 && rate <= 192000;
}

class FileStream : public SoundStream {
 public:
  explicit FileStream(std::shared_ptr<const Bytes> file) : memory_{std::move(file)} {
    SF_VIRTUAL_IO access{&Memory::Size, &Memory::Seek, &Memory::Read, &Memory::Write, &Memory::Tell};
    SF_INFO info{};
    // The library keeps the address of memory_, so this object must stay where it is; with the
    // copy constructor deleted it cannot be moved either.
    file_ = sf_open_virtual(&access, SFM_READ, &info, &memory_);
    Take(info);
  }
  explicit FileStream(const std::string& path) {
    SF_INFO info{};
    file_ = sf_open(path.c_str(), SFM_READ, &info);
    Take(info);
  }
  ~FileStream() override { sf_close(file_); }
  FileStream(const FileStream&) = delete;

  std::int64_t Read(std::int16_t* to, std::int64_t frames) override {
    return std::max<sf_count_t>(sf_readf_short(file_, to, frames), 0);
  }
  void Seek(std::int64_t frame) override { sf_seek(file_, frame, SEEK_SET); }

 private:
  void Take(const SF_INFO& info) {
    if (!file_) throw std::runtime_error(sf_strerror(nullptr));
    rate = info.samplerate;
    channels = info.channels;
    length = info.frames;
    if (IsPlayable(length, channels, rate)) return;
    // A constructor that throws gets no destructor call, so the file is closed by hand.
    sf_close(file_);
    throw std::runtime_error("it holds no sound for one or two loudspeakers");
  }

  Memory memory_;
  SNDFILE* file_;
};

// By the first page of an Ogg file, which holds nothing but the facts of the sound, and the last one, which tells how
// many frames there are up to its end. 0 for any other file.
double LengthOfOgg(const Bytes& file) {
  const std::string_view text = AsText(file);
  // Puts a number together whose lowest byte comes first, starting from the highest: 44 AC 00 00
  // in hexadecimal gives 44100.
  const auto number = [&](std::size_t at, int bytes) {
    std::uint64_t value = 0;
    while (bytes-- > 0) value = value << 8 | file[at + static_cast<std::size_t>(bytes)];
    return static_cast<std::int64_t>(value);
  };
  // A page header of 27 bytes and one byte for its single segment make 28; the 30 bytes of facts
  // after it end at 58.
  constexpr std::size_t facts = 28, firstPage = 58, frames = 6;
  if (file.size() < firstPage || !text.starts_with("OggS") || text.substr(facts, 7) != "\1vorbis") return 0;
  // Starts 14 bytes before the end, so that the 8 bytes at offset 6 of the page found still lie
  // inside the file. The page at the start is found at the latest.
  const std::size_t last = text.rfind("OggS", file.size() - frames - 8);
  const std::int64_t length = number(last + frames, 8);
  const int channels = static_cast<int>(number(facts + 11, 1)),
            rate = static_cast<int>(number(facts + 12, 4));
  return IsPlayable(length, channels, rate) ? static_cast<double>(length) / rate : 0;
}

}  // namespace

std::unique_ptr<SoundStream> OpenSoundFile(std::shared_ptr<const Bytes> file) {
  return std::make_unique<FileStream>(std::move(file));
}

std::unique_ptr<SoundStream> OpenSoundFile(const std::string& path) {
  return std::make_unique<FileStream>(path);
}

double LengthOfSong(const std::string& path) {
  // No Ogg page is longer than 27 + 255 + 255 * 255 = 65307 bytes, so the last one begins within
  // that distance of the end.
  constexpr std::streamoff facts = 64, longestPage = 65307;
  std::ifstream file(path, std::ios::binary | std::ios::ate);
  // A file that cannot be opened gives -1 here and so ends with 0 as well.
  if (file.tellg() < facts + longestPage) return 0;
  Bytes ends(facts + longestPage);
  auto* to = reinterpret_cast<char*>(ends.data());
  // Both ends are put side by side and look like one small file to LengthOfOgg, which reads
  // nothing between the first page and the last.
  file.seekg(0).read(to, facts);
  file.seekg(-longestPage, std::ios::end).read(to + facts, longestPage);
  return file ? LengthOfOgg(ends) : 0;
}

double LengthOfSoundFile(std::shared_ptr<const Bytes> file) {
  if (const double length = LengthOfOgg(*file); length > 0) return length;
  const auto stream = OpenSoundFile(std::move(file));
  return static_cast<double>(stream->length) / stream->rate;
}

}  // namespace engine
