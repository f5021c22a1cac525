#include "engine/render/bands.h"

#include <algorithm>

#include "engine/files/files.h"
#include "engine/render/picture_size.h"

namespace engine {
namespace {

constexpr int step = 8;           // pixels: three times halved, a band still ends where the next one begins
constexpr int tallest = 1 << 14;  // more than graphics devices take

// How long the first of several files is, by its header.
std::size_t LengthOfFirst(std::span<const std::uint8_t> files) {
  if (files.size() < 12 || !AsText(files).starts_with("RIFF")) return files.size();
  const std::size_t length = 8 + (files[4] | files[5] << 8 | files[6] << 16 | std::size_t{files[7]} << 24);
  return std::min(length, files.size());
}

}  // namespace

std::vector<Band> BandsOf(std::span<const std::uint8_t> file) {
  std::vector<Band> bands;
  std::size_t begin = 0;
  do {
    const auto rest = file.subspan(begin);
    const auto size = SizeClaimed(rest);
    const int top = SizeOf(bands).y;
    if (!size || top > tallest) return {};
    if (!bands.empty() && (size->x != bands[0].size.x || top % step != 0)) return {};
    bands.push_back({top, *size, begin});
    begin += LengthOfFirst(rest);
  } while (AsText(file.subspan(begin)).starts_with("RIFF"));
  if (bands.size() > 1 && SizeOf(bands).y % step != 0) return {};
  return bands;
}

glm::ivec2 SizeOf(std::span<const Band> bands) {
  if (bands.empty()) return {0, 0};
  return {bands[0].size.x, bands.back().top + bands.back().size.y};
}

}  // namespace engine
