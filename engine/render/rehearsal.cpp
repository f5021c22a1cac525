/*
 * Finds out which parts of a picture would change between two drawings. Of makes a Rehearsal the
 * current one while the draw function runs; what reaches its Draw and Clear goes through Note,
 * which mixes a fingerprint into the tiles that it touches, or into elsewhere_ when it is meant
 * for another surface. Copy goes straight to elsewhere_. DifferenceTo then compares two such
 * records and gives the rectangles that differ.
 */
#include "engine/render/rehearsal.h"

#include <glm/common.hpp>
#include <string_view>
#include <vector>

#include "engine/render/device.h"
#include "engine/render/draw_list.h"
#include "engine/render/surface.h"

namespace engine {
namespace {

// Set only while Of runs its draw function. An inner Of would leave it null for the rest of the
// outer one.
Rehearsal* running = nullptr;

// The order counts: the same triangles drawn in another order give another value, as they may
// cover each other differently.
void Mix(std::uint64_t& fingerprint, std::uint64_t more) { fingerprint = fingerprint * 0x100000001b3 + more; }

// Of plain values without padding.
template <class... Values>
std::uint64_t Fingerprint(const Values&... values) {
  std::uint64_t all = 1;
  (Mix(all, std::hash<std::string_view>()({reinterpret_cast<const char*>(&values), sizeof values})), ...);
  return all;
}

glm::vec4 AreaOf(glm::ivec4 part) { return {part.x, part.y, part.x + part.z, part.y + part.w}; }

// Where a point lands, in pixels from the upper left.
glm::vec2 Project(glm::vec3 point, const glm::mat4& projection, glm::ivec4 part) {
  const glm::vec4 at = projection * glm::vec4(point, 1);
  // Upwards in clip space is downwards in pixels. The lower bound for w avoids a division by zero
  // or less.
  const glm::vec2 place = glm::vec2(at.x, -at.y) / std::max(at.w, 1e-6f);
  return glm::vec2(part.x, part.y) + (place * 0.5f + 0.5f) * glm::vec2(part.z, part.w);
}

}  // namespace

Rehearsal Rehearsal::Of(void (*draw)(), const Surface& picture) {
  Rehearsal rehearsal;
  rehearsal.picture_ = &picture;
  rehearsal.size_ = picture.Size();
  running = &rehearsal;
  draw();
  running = nullptr;
  return rehearsal;
}

Rehearsal* Rehearsal::Current() { return running; }

void Rehearsal::Draw(const DrawList& list, const glm::mat4& projection) {
  struct Corner {
    glm::vec2 place;
    std::uint64_t fingerprint;
  };
  static std::vector<Corner> corners;
  const glm::ivec4 part = device::Viewport();
  corners.clear();
  for (const Vertex& vertex : list.vertices)
    corners.push_back({Project(vertex.position, projection, part), Fingerprint(vertex)});

  const std::uint64_t view = Fingerprint(projection, part);
  for (const DrawBatch& batch : list.batches) {
    // A rehearsal counts as showing: if nothing differs and nothing is drawn, a PackedTexture on
    // the screen must still not look unused.
    if (batch.texture) batch.texture->NoteUse();
    const Material* material = batch.material.Get();
    const std::uint64_t paint =
        Fingerprint(view, batch.texture.Get(), material, material ? material->Version() : 0, batch.clip,
                    batch.mask.kind, batch.mask.level, batch.mask.cut);
    // What is scrolled out of its view changes nothing.
    glm::vec4 seen = AreaOf(part);
    if (batch.clip != noClip) {
      // All four corners are needed, as the projection may turn the clip; the box around them can
      // only be too large.
      glm::vec2 low{1e9f}, high{-1e9f};
      for (float x : {batch.clip.x, batch.clip.z})
        for (float y : {batch.clip.y, batch.clip.w}) {
          const glm::vec2 place = Project({x, y, 0}, projection, part);
          low = glm::min(low, place), high = glm::max(high, place);
        }
      seen = {low, high};
    }
    for (std::uint32_t i = batch.first; i + 2 < batch.first + batch.count; i += 3) {
      const Corner &a = corners[list.indices[i]], &b = corners[list.indices[i + 1]],
                   &c = corners[list.indices[i + 2]];
      std::uint64_t triangle = paint;
      for (const Corner* corner : {&a, &b, &c}) Mix(triangle, corner->fingerprint);
      const glm::vec2 low = glm::min(a.place, glm::min(b.place, c.place)),
                      high = glm::max(a.place, glm::max(b.place, c.place));
      Note(*Surface::Current(),
           {glm::max(low, glm::vec2(seen.x, seen.y)), glm::min(high, glm::vec2(seen.z, seen.w))}, triangle);
    }
  }
}

void Rehearsal::Clear(const Surface& surface, Color color) {
  Note(surface, AreaOf(device::Viewport()), Fingerprint(device::Viewport(), color));
}

void Rehearsal::Copy(const Surface& from, const Surface& to, glm::ivec2 fromPlace, glm::ivec2 toPlace) {
  Mix(elsewhere_, Fingerprint(&from, &to, fromPlace, toPlace));
}

void Rehearsal::Note(const Surface& surface, glm::vec4 area, std::uint64_t fingerprint) {
  // Tiles exist for one picture only. On other surfaces the area is ignored, so even a clipped
  // triangle counts.
  if (&surface != picture_) return Mix(elsewhere_, fingerprint);
  // A pixel more all round, for rounding.
  const glm::vec2 low = glm::max(glm::vec2(area.x, area.y) - 1.f, 0.f),
                  high = glm::min(glm::vec2(area.z, area.w) + 1.f, glm::vec2(size_ - 1));
  // Nothing is left when the triangle lies outside its clip or the picture; the negation also
  // catches NaN.
  if (!(low.x <= high.x && low.y <= high.y)) return;
  const glm::ivec2 tiles(kColumns, kRows), first = glm::ivec2(low) * tiles / size_,
                                           last = glm::ivec2(high) * tiles / size_;
  for (int row = first.y; row <= last.y; ++row)
    for (int column = first.x; column <= last.x; ++column) Mix(tiles_[row * kColumns + column], fingerprint);
}

std::vector<glm::ivec4> Rehearsal::DifferenceTo(const Rehearsal& earlier) const {
  const glm::ivec4 whole{0, 0, size_};
  if (size_ != earlier.size_ || elsewhere_ != earlier.elsewhere_) return {whole};
  // Comes before the next check, so an unchanged picture gives no rectangles even with a filter.
  if (tiles_ == earlier.tiles_) return {};
  // A filter takes the finished picture, so all of it must be there unfiltered.
  if (elsewhere_) return {whole};

  // Changed rows that touch make a band, so that what lies between a banner above and a blip below is spared.
  // Each band costs a pass over all that is drawn: the last one takes whatever is left.
  constexpr std::size_t mostBands = 3;
  struct Band {
    glm::ivec2 first, last;  // tiles
  };
  std::vector<Band> bands;
  for (int i = 0; i < kColumns * kRows; ++i) {
    if (tiles_[i] == earlier.tiles_[i]) continue;
    const glm::ivec2 tile(i % kColumns, i / kColumns);
    // Tiles come row by row. Changes in rows 0, 1, 5, 9 and 12 give the bands 0 to 1, 5, and 9 to
    // 12.
    if (bands.empty() || (tile.y > bands.back().last.y + 1 && bands.size() < mostBands))
      bands.push_back({tile, tile});
    bands.back() = {glm::min(bands.back().first, tile), glm::max(bands.back().last, tile)};
  }
  std::vector<glm::ivec4> rectangles;
  for (const auto& [first, last] : bands) {
    // The end gets one pixel more for rounding: with 16 tiles over 100 pixels, tile 5 runs from 31
    // to 38, as pixel 37 still belongs to it.
    const glm::ivec2 tiles(kColumns, kRows), from = first * size_ / tiles,
                                             to = glm::min((last + 1) * size_ / tiles + 1, size_);
    rectangles.emplace_back(from, to - from);
  }
  return rectangles;
}

}  // namespace engine
