#include "engine/render/pixels.h"

#include <SDL_image.h>
#include <webp/decode.h>

#include <algorithm>
#include <cmath>
#include <cstring>
#include <memory>

#include "engine/core/log.h"
#include "engine/render/picture_size.h"
#include "engine/render/spare_pixels.h"

namespace engine {
namespace {

using SdlSurface = std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)>;

// The format by the first bytes: a file's name may lie.
const char* FormatOf(SDL_RWops* source) {
  if (IMG_isPNG(source)) return "PNG";
  if (IMG_isJPG(source)) return "JPG";
  if (IMG_isWEBP(source)) return "WEBP";
  return nullptr;
}

// More than any picture of the game has. A few bytes can claim a size that no memory holds, so they are asked
// before anything is decoded.
constexpr std::uint64_t mostPixels = 64 << 20;

std::optional<glm::ivec2> SizeClaimed(std::span<const std::uint8_t> bytes, std::string_view format) {
  auto size = [](std::uint64_t width, std::uint64_t height) -> std::optional<glm::ivec2> {
    if (width * height == 0 || width * height > mostPixels) return {};
    return glm::ivec2(width, height);
  };
  auto number = [&](std::size_t at, int length) {
    std::uint64_t value = 0;
    for (int i = 0; i < length; ++i) value = value << 8 | (at + i < bytes.size() ? bytes[at + i] : 0);
    return value;
  };
  // Behind the end of a file the decoder reads the same bytes again and again, for seconds or for ever: all chunks must
  // be there, up to the last. It would also look for the header behind other ones.
  if (format == "PNG") {
    constexpr std::uint64_t kHeader = 0x49484452, kEnd = 0x49454e44;
    constexpr int kFrame = 12;  // length, kind and checksum
    std::uint64_t at = 8;       // with 32 bits a length could lead back
    while (at + kFrame <= bytes.size() && number(at + 4, 4) != kEnd) at += kFrame + number(at, 4);
    const bool isWhole = at + kFrame <= bytes.size() && number(12, 4) == kHeader;
    return isWhole ? size(number(16, 4), number(20, 4)) : std::nullopt;
  }
  if (format == "WEBP") {
    int width = 0, height = 0;
    return WebPGetInfo(bytes.data(), bytes.size(), &width, &height) ? size(width, height) : std::nullopt;
  }
  // JPEG: the size is in the first segment of its kind. As the decoder does, this passes over bytes between two
  // segments, and over any number of 0xff before a segment's kind.
  for (std::size_t at = 2; at < bytes.size();) {
    if (bytes[at++] != 0xff) continue;
    while (at < bytes.size() && bytes[at] == 0xff) ++at;
    const auto kind = number(at++, 1);
    const bool isAlone = kind <= 0x01 || (kind >= 0xd0 && kind <= 0xd7);
    if (isAlone) continue;
    if (kind >= 0xc0 && kind <= 0xcf && kind != 0xc4 && kind != 0xc8 && kind != 0xcc)
      return size(number(at + 5, 2), number(at + 3, 2));
    at += number(at, 2);
  }
  return {};
}

std::uint8_t Times(int part, int alpha) { return static_cast<std::uint8_t>((part * alpha + 127) / 255); }

// Lets a library write a file into memory.
std::vector<std::uint8_t> Written(const auto& write) {
  std::vector<std::uint8_t> bytes;
  SDL_RWops* sink = SDL_AllocRW();
  sink->hidden.unknown.data1 = &bytes;
  sink->size = [](SDL_RWops* self) -> Sint64 {
    return static_cast<std::vector<std::uint8_t>*>(self->hidden.unknown.data1)->size();
  };
  sink->seek = [](SDL_RWops* self, Sint64, int) -> Sint64 { return self->size(self); };
  sink->read = [](SDL_RWops*, void*, size_t, size_t) -> size_t { return 0; };
  sink->write = [](SDL_RWops* self, const void* data, size_t size, size_t count) -> size_t {
    auto* from = static_cast<const std::uint8_t*>(data);
    auto& bytes = *static_cast<std::vector<std::uint8_t>*>(self->hidden.unknown.data1);
    bytes.insert(bytes.end(), from, from + size * count);
    return count;
  };
  sink->close = [](SDL_RWops* self) {
    SDL_FreeRW(self);
    return 0;
  };
  if (write(sink) != 0) {
    LogError("a picture could not be written: {}", SDL_GetError());
    bytes.clear();
  }
  sink->close(sink);
  return bytes;
}

SdlSurface View(std::vector<std::uint8_t>& rgba, int width, int height, Uint32 format) {
  return SdlSurface(SDL_CreateRGBSurfaceWithFormatFrom(rgba.data(), width, height, 32, width * 4, format),
                    &SDL_FreeSurface);
}

// How much of each old pixel goes into the new ones along one side.
struct Share {
  int first;
  std::vector<float> weights;
};

std::vector<Share> SharesOf(int from, int to) {
  std::vector<Share> shares(to);
  float step = float(from) / to, reach = std::max(step, 1.0f);
  for (int i = 0; i < to; ++i) {
    float middle = (i + 0.5f) * step, total = 0;
    int first = std::max(0, int(std::floor(middle - reach / 2 - 0.5f)));
    int last = std::min(from - 1, int(std::ceil(middle + reach / 2 + 0.5f)));
    shares[i].first = first;
    for (int k = first; k <= last; ++k) {
      // The overlap of the old pixel with the new one's reach, softened to a tent where the picture grows.
      float distance = std::abs(k + 0.5f - middle);
      float weight = std::clamp((reach + 1) / 2 - distance, 0.0f, 1.0f);
      shares[i].weights.push_back(weight);
      total += weight;
    }
    for (float& weight : shares[i].weights) weight /= total;
  }
  return shares;
}

// For whoever fills all of it.
Pixels Uncleared(int width, int height) {
  return {width, height, SparePixels::Take(std::size_t(width) * height * 4)};
}

// Where one of two neighbours ends and the other begins, for each place along a halved side.
struct Pair {
  int first;
  unsigned second;  // how much of the second one is in it, of 256
};

std::vector<Pair> PairsOf(int from, int to) {
  std::vector<Pair> pairs(to);
  for (int i = 0; i < to && from > 1; ++i) {
    // Between the middles of the pair: an odd side shifts it a little further with each place.
    const std::int64_t place = (std::int64_t{i} * 2 + 1) * from * 128 / to - 128;
    pairs[i] = {static_cast<int>(place / 256), static_cast<unsigned>(place % 256)};
  }
  return pairs;
}

// Straight into its place: the game's large pictures are of this kind, and a copy of one is megabytes.
Pixels DecodeWebp(std::span<const std::uint8_t> bytes, const std::string& name) {
  WebPDecoderConfig config;
  Pixels pixels;
  if (WebPInitDecoderConfig(&config) &&
      WebPGetFeatures(bytes.data(), bytes.size(), &config.input) == VP8_STATUS_OK) {
    pixels = Uncleared(config.input.width, config.input.height);
    config.output.colorspace = MODE_rgbA;  // multiplied with alpha
    config.output.is_external_memory = 1;
    config.output.u.RGBA = {pixels.rgba.data(), pixels.width * 4, pixels.rgba.size()};
    if (WebPDecode(bytes.data(), bytes.size(), &config) == VP8_STATUS_OK) return pixels;
  }
  LogError("picture {}: damaged WEBP", name);
  return {};
}

}  // namespace

std::optional<glm::ivec2> SizeClaimed(std::span<const std::uint8_t> bytes) {
  SDL_RWops* source = SDL_RWFromConstMem(bytes.data(), int(bytes.size()));
  if (!source) return {};
  const char* format = FormatOf(source);
  SDL_RWclose(source);
  return format ? SizeClaimed(bytes, format) : std::nullopt;
}

Pixels DecodeAs(glm::ivec2 size, std::span<const std::uint8_t> bytes, const std::string& name) {
  Pixels pixels = Pixels::Decode(bytes, name);
  return pixels.width == size.x && pixels.height == size.y ? std::move(pixels)
                                                           : Pixels::Blank(size.x, size.y);
}

Pixels Pixels::Blank(int width, int height) {
  return {width, height, std::vector<std::uint8_t>(std::size_t(width) * height * 4)};
}

Pixels Pixels::Decode(std::span<const std::uint8_t> bytes, const std::string& name) {
  std::unique_ptr<SDL_RWops, int (*)(SDL_RWops*)> source(SDL_RWFromConstMem(bytes.data(), int(bytes.size())),
                                                         [](SDL_RWops* ops) { return SDL_RWclose(ops); });
  const char* format = source ? FormatOf(source.get()) : nullptr;
  if (!format) {
    LogError("picture {}: neither PNG, JPEG nor WebP", name);
    return {};
  }
  if (!SizeClaimed(bytes, format)) {
    LogError("picture {}: is too large, cut short, or names no size", name);
    return {};
  }
  if (format == std::string_view("WEBP")) return DecodeWebp(bytes, name);
  // Left to itself, the library would set up its decoders on whichever threads come first, without a lock.
  [[maybe_unused]] static const int decoders = IMG_Init(IMG_INIT_PNG | IMG_INIT_JPG);
  SdlSurface surface(IMG_LoadTyped_RW(source.get(), 0, format), &SDL_FreeSurface);
  if (surface && surface->format->format != SDL_PIXELFORMAT_RGBA32)
    surface.reset(SDL_ConvertSurfaceFormat(surface.get(), SDL_PIXELFORMAT_RGBA32, 0));
  if (!surface) {
    LogError("picture {}: damaged {}: {}", name, format, SDL_GetError());
    return {};
  }
  Pixels pixels = Blank(surface->w, surface->h);
  for (int y = 0; y < pixels.height; ++y) {
    std::uint8_t* row = pixels.At(0, y);
    std::memcpy(row, static_cast<std::uint8_t*>(surface->pixels) + std::size_t(y) * surface->pitch,
                std::size_t(pixels.width) * 4);
    for (std::uint8_t* pixel = row; pixel < row + std::size_t(pixels.width) * 4; pixel += 4)
      if (int alpha = pixel[3]; alpha != 255)
        for (int part = 0; part < 3; ++part) pixel[part] = Times(pixel[part], alpha);
  }
  return pixels;
}

std::vector<std::uint8_t> Pixels::EncodePng() const {
  std::vector<std::uint8_t> straight = rgba;
  for (std::size_t i = 0; i < straight.size(); i += 4)
    if (int alpha = straight[i + 3]; alpha != 0 && alpha != 255)
      for (int part = 0; part < 3; ++part)
        straight[i + part] =
            static_cast<std::uint8_t>(std::min(255, (straight[i + part] * 255 + alpha / 2) / alpha));
  SdlSurface surface = View(straight, width, height, SDL_PIXELFORMAT_RGBA32);
  return Written([&](SDL_RWops* sink) { return IMG_SavePNG_RW(surface.get(), sink, 0); });
}

std::vector<std::uint8_t> Pixels::EncodeJpeg(int quality) const {
  std::vector<std::uint8_t> copy = rgba;
  SdlSurface surface = View(copy, width, height,
                            SDL_PIXELFORMAT_RGBX8888 == SDL_PIXELFORMAT_RGBA32 ? SDL_PIXELFORMAT_RGBX8888
                                                                               : SDL_PIXELFORMAT_XBGR8888);
  return Written([&](SDL_RWops* sink) { return IMG_SaveJPG_RW(surface.get(), sink, 0, quality); });
}

Pixels Pixels::Cropped(int x, int y, int partWidth, int partHeight) const {
  int left = std::clamp(x, 0, width), right = std::clamp(x + partWidth, left, width);
  int top = std::clamp(y, 0, height), bottom = std::clamp(y + partHeight, top, height);
  Pixels part = Blank(right - left, bottom - top);
  for (int row = 0; row < part.height && part.width > 0; ++row)
    std::memcpy(part.At(0, row), At(left, top + row), std::size_t(part.width) * 4);
  return part;
}

Pixels Pixels::Halved() const {
  Pixels half = Uncleared(std::max(width / 2, 1), std::max(height / 2, 1));
  const auto columns = PairsOf(width, half.width), rows = PairsOf(height, half.height);
  const std::size_t next = width > 1 ? 4 : 0, length = std::size_t(width) * 4;
  std::vector<std::uint16_t> line(length);
  for (int y = 0; y < half.height; ++y) {
    const std::uint8_t* upper = At(0, rows[y].first);
    const std::uint8_t* lower = height > 1 ? upper + length : upper;
    const unsigned ofLower = rows[y].second, ofUpper = 256 - ofLower;
    for (std::size_t i = 0; i < length; ++i)
      line[i] = static_cast<std::uint16_t>(upper[i] * ofUpper + lower[i] * ofLower);
    std::uint8_t* to = half.At(0, y);
    for (const auto [first, ofRight] : columns) {
      const std::uint16_t* from = &line[std::size_t(first) * 4];
      for (std::size_t part = 0; part < 4; ++part)
        *to++ = static_cast<std::uint8_t>(
            (from[part] * (256 - ofRight) + from[next + part] * ofRight + 32768) >> 16);
    }
  }
  return half;
}

Pixels Pixels::Scaled(int newWidth, int newHeight) const {
  if (Empty() || newWidth <= 0 || newHeight <= 0) return {};
  if (newWidth == width && newHeight == height) return *this;
  auto columns = SharesOf(width, newWidth), rows = SharesOf(height, newHeight);
  Pixels scaled = Blank(newWidth, newHeight);
  // Row by row: the old rows that it covers become one line, and that gets its new width.
  std::vector<float> line(std::size_t(width) * 4);
  for (int y = 0; y < newHeight; ++y) {
    std::ranges::fill(line, 0.f);
    const std::uint8_t* old = At(0, rows[y].first);
    for (float weight : rows[y].weights)
      for (float& sum : line) sum += weight * *old++;
    for (int x = 0; x < newWidth; ++x) {
      float sums[4] = {0.5f, 0.5f, 0.5f, 0.5f};
      const float* from = &line[std::size_t(columns[x].first) * 4];
      for (float weight : columns[x].weights)
        for (float& sum : sums) sum += weight * *from++;
      std::ranges::transform(sums, scaled.At(x, y), [](float sum) { return std::uint8_t(sum); });
    }
  }
  return scaled;
}

std::vector<Pixels> WithSmallerCopies(Pixels pixels, int count) {
  std::vector<Pixels> sizes;
  sizes.push_back(std::move(pixels));
  for (; count > 0; --count) sizes.push_back(sizes.back().Halved());
  return sizes;
}

}  // namespace engine
