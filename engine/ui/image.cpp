/*
 * Turns a sprite, a plain colour or a texture into the triangles of a mesh. Setters store a value
 * and mark the graphic as changed; Build later finds the place, chooses how to cover it and lays
 * the shine over the finished triangles. Paint travels along and gives each corner its colour by
 * its height. A new sprite of the image's own also reports to the layout, while a worn one changes
 * the look alone.
 */
#include "engine/ui/image.h"

#include <algorithm>
#include <cmath>
#include <glm/common.hpp>
#include <glm/geometric.hpp>
#include <glm/trigonometric.hpp>
#include <vector>

namespace engine {

COMPONENT_DERIVED(Image, Graphic,
                  (sprite_, type_, fillMethod_, fillReversed_, keepAspect_, fill_, shine_, gradient_,
                   sliceScale_),
                  ())
COMPONENT_DERIVED(Picture, Graphic, (texture_, partMin_, partMax_), ())

namespace {

// A part of a sprite, given in pixels from its upper left, in fractions of the texture.
// The lower left comes first.
Box PartOf(const Sprite& sprite, float left, float top, float right, float bottom) {
  const Texture& texture = *sprite.texture;
  glm::vec2 size(texture.width, texture.height), corner(sprite.x, sprite.y);
  // Rows count downwards in the texture, so the lower edge has the larger value. A sprite 20 high
  // at y 10 in a texture 100 high runs from 0.3 at its lower edge to 0.1 at its upper one.
  return {(corner + glm::vec2(left, bottom)) / size, (corner + glm::vec2(right, top)) / size};
}

Box WholeOf(const Sprite& sprite) { return PartOf(sprite, 0, 0, sprite.width, sprite.height); }

// The place of what is left of a picture whose transparent edges were cut off.
Box Trimmed(const Sprite& sprite, const Box& place) {
  // Units of the place for one pixel of the untrimmed sprite. If that is 100 wide and the place
  // 200, a cut of 10 on the left moves the start by 20.
  glm::vec2 scale = place.Size() / sprite.FullSize();
  const Edges& cut = sprite.trimmed;
  return {place.min + glm::vec2(cut.left, cut.bottom) * scale,
          place.max - glm::vec2(cut.right, cut.top) * scale};
}

Color Mix(const Color& a, const Color& b, float share) {
  return {std::lerp(a.r, b.r, share), std::lerp(a.g, b.g, share), std::lerp(a.b, b.b, share),
          std::lerp(a.a, b.a, share)};
}

}  // namespace

void Image::SetSprite(Sprite* sprite) {
  if (sprite_ == sprite) return;
  sprite_ = sprite;
  ContentChanged();
}

void Image::Wear(Sprite* sprite) {
  if (wornSprite_ == sprite) return;
  wornSprite_ = sprite;
  // The layout is not told, because Wanted asks sprite_ and not the worn one.
  Changed();
}

void Image::SetType(ImageType type) {
  type_ = type;
  Changed();
}

void Image::SetFillMethod(FillMethod method, bool reversed) {
  type_ = ImageType::Filled;
  fillMethod_ = method;
  fillReversed_ = reversed;
  Changed();
}

void Image::SetFill(float fill) {
  // Clamped before it is compared, so that 1.2 on a full image causes no new mesh.
  fill = std::clamp(fill, 0.0f, 1.0f);
  if (fill_ == fill) return;
  fill_ = fill;
  Changed();
}

void Image::SetGradient(Color lower) {
  gradient_ = lower;
  Changed();
}

void Image::SetShine(float place) {
  if (shine_ == place) return;
  shine_ = place;
  Changed();
}

glm::vec2 Image::NativeSize() const {
  return sprite_ ? sprite_->FullSize() * Length::perPixel : glm::vec2(0);
}

LayoutSize Image::Wanted(int axis) const {
  const Sprite* sprite = sprite_.Get();
  if (!sprite) return {};
  const Edges& border = sprite->border;
  // Sliced pictures only need room for their corners.
  if (type_ == ImageType::Sliced || (type_ == ImageType::Auto && border != Edges{}))
    return {0, (axis ? border.top + border.bottom : border.left + border.right) * Length::perPixel, -1};
  return {0, NativeSize()[axis], -1};
}

// Colours run from the upper to the lower edge of the element.
struct Image::Paint {
  Color upper, lower;
  bool gradient;
  Box place;
  std::uint32_t plain;

  // In a place from 0 to 100, a corner at 25 gets a quarter of the upper colour and three quarters
  // of the lower. A place without height takes the lower one.
  std::uint32_t At(float y) const {
    if (!gradient) return plain;
    float height = place.Size().y;
    return Mix(lower, upper, height > 0 ? std::clamp((y - place.min.y) / height, 0.0f, 1.0f) : 0)
        .Premultiplied();
  }
  void Quad(Mesh& mesh, const Box& box, const Box& uv) const {
    // The order of the colours is that of Mesh::Quad: both lower corners, then both upper ones.
    std::uint32_t low = At(box.min.y), high = At(box.max.y);
    mesh.Quad(box, uv, {low, low, high, high});
  }
};

void Image::Build(Mesh& mesh) {
  const Sprite* sprite = ShownSprite();
  // A sprite without a texture is treated like none, which gives a plain rectangle.
  if (sprite && !sprite->texture) sprite = nullptr;
  Box place = GetRect().Area();
  if (sprite && keepAspect_) {
    glm::vec2 size = sprite->FullSize(), room = place.Size();
    // The smaller ratio makes both sides fit. A sprite of 200 by 100 in a room of 100 by 100 gets
    // 0.5, becomes 100 by 50 and stands 25 above the lower edge.
    size *= std::min(room.x / size.x, room.y / size.y);
    glm::vec2 start = place.min + (room - size) * 0.5f;
    place = {start, start + size};
  }
  mesh.Use(sprite ? sprite->texture.Get() : nullptr, material_.Get());
  // The mark for no gradient has an alpha of -1, so a lower edge that is fully transparent, with
  // alpha 0, still counts as a gradient.
  Paint paint{ShownColor(), gradient_, gradient_.a >= 0, place, ShownColor().Premultiplied()};
  ImageType type = type_;
  if (type == ImageType::Auto)
    type = sprite && sprite->border != Edges{} ? ImageType::Sliced : ImageType::Simple;
  // Filled comes first because it also works without a sprite; slices and tiles need one.
  if (type == ImageType::Filled) BuildFilled(mesh, paint, sprite);
  else if (!sprite) paint.Quad(mesh, place, {});
  else if (type == ImageType::Sliced) BuildSliced(mesh, paint, *sprite);
  else if (type == ImageType::Tiled) BuildTiled(mesh, paint, *sprite);
  else paint.Quad(mesh, Trimmed(*sprite, place), WholeOf(*sprite));
  // Half the width, 0.18, and the slant, 0.12, let the stripe reach 0.3 to either side of its
  // place. Beyond these limits it would not touch the picture.
  if (shine_ > -0.3f && shine_ < 1.3f) AddShine(mesh, place);
}

void Image::BuildSliced(Mesh& mesh, const Paint& paint, const Sprite& sprite) const {
  const Edges& border = sprite.border;
  const Box& place = paint.place;
  float scale = Length::perPixel * sliceScale_;
  glm::vec2 low = glm::vec2(border.left, border.bottom) * scale,
            high = glm::vec2(border.right, border.top) * scale;
  // Where there is no room for both corners they share what there is.
  glm::vec2 room = place.Size(), needed = low + high;
  for (int i : {0, 1}) {
    // Borders of 30 and 10 in a room of 20 become 15 and 5. The second test keeps a missing border
    // from dividing by zero.
    if (needed[i] <= room[i] || needed[i] <= 0) continue;
    low[i] *= room[i] / needed[i];
    high[i] *= room[i] / needed[i];
  }
  const float xs[] = {place.min.x, place.min.x + low.x, place.max.x - high.x, place.max.x};
  const float ys[] = {place.min.y, place.min.y + low.y, place.max.y - high.y, place.max.y};
  float width = sprite.width, height = sprite.height;
  Box whole = WholeOf(sprite),
      middle = PartOf(sprite, border.left, border.top, width - border.right, height - border.bottom);
  const float us[] = {whole.min.x, middle.min.x, middle.max.x, whole.max.x};
  const float vs[] = {whole.min.y, middle.min.y, middle.max.y, whole.max.y};
  // The 16 corners are shared by the nine cells and have to be added row by row from the lower
  // left, as Net counts on it.
  auto first = static_cast<std::uint32_t>(mesh.corners.size());
  for (int row = 0; row < 4; ++row) {
    std::uint32_t color = paint.At(ys[row]);
    for (int column = 0; column < 4; ++column)
      mesh.corners.push_back({{xs[column], ys[row]}, {us[column], vs[row]}, color});
  }
  mesh.Net(first);
}

void Image::BuildTiled(Mesh& mesh, const Paint& paint, const Sprite& sprite) const {
  const Box& place = paint.place;
  // A tile without a size would keep the loops below from ending. Tiles of 10 by 10 in a room of
  // 2000 by 1000 would be 20000, so the sprite is stretched once instead.
  glm::vec2 tile = sprite.FullSize() * Length::perPixel * sliceScale_, room = place.Size();
  // Against a slip of the pen that would ask for millions of tiles.
  if (tile.x <= 0 || tile.y <= 0 || room.x / tile.x * (room.y / tile.y) > 10000)
    return paint.Quad(mesh, place, WholeOf(sprite));
  // The small allowance keeps a rounding error from adding a sliver of one more tile.
  for (float y = 0; y < room.y - 0.01f; y += tile.y) {
    for (float x = 0; x < room.x - 0.01f; x += tile.x) {
      // The last ones are cut off.
      glm::vec2 start(x, y), shown = glm::min(tile, room - start), part = shown / tile;
      // A cut tile keeps its lower left part. In a room 25 wide with tiles of 10, the third shows
      // 5, so part.x is 0.5 and the left half of the sprite is taken.
      Box uv = PartOf(sprite, 0, sprite.height * (1 - part.y), sprite.width * part.x, sprite.height);
      paint.Quad(mesh, {place.min + start, place.min + start + shown}, uv);
    }
  }
}

void Image::BuildFilled(Mesh& mesh, const Paint& paint, const Sprite* sprite) const {
  if (fill_ <= 0) return;
  Box place = sprite ? Trimmed(*sprite, paint.place) : paint.place, uv = sprite ? WholeOf(*sprite) : Box{};
  if (fillMethod_ != FillMethod::Radial) {
    // True becomes 1, the y axis, and false 0, the x axis.
    int axis = fillMethod_ == FillMethod::Vertical;
    // Measured over the whole picture, with its cut-off edges.
    float edge = std::lerp(paint.place.min[axis], paint.place.max[axis], fillReversed_ ? 1 - fill_ : fill_);
    // The edge is carried over to the trimmed picture. With a whole from 0 to 100 and a rest from
    // 20 to 80, a fill of 0.5 gives a share of 0.5, while 0.1 ends in the cut-off margin and gives
    // 0.
    float size = place.Size()[axis],
          share = size > 0 ? std::clamp((edge - place.min[axis]) / size, 0.0f, 1.0f) : 0;
    Box shown = place, part = uv;
    // A reversed fill moves the near end and keeps the far one: a fill of 0.25 on an untrimmed
    // picture shows the stretch from 0.75 to 1. Place and texture are cut by the same share, so
    // the picture is not squeezed.
    glm::vec2& cut = fillReversed_ ? shown.min : shown.max;
    glm::vec2& cutUv = fillReversed_ ? part.min : part.max;
    cut[axis] = std::lerp(place.min[axis], place.max[axis], share);
    cutUv[axis] = std::lerp(uv.min[axis], uv.max[axis], share);
    if (shown.Size()[axis] > 0) paint.Quad(mesh, shown, part);
    return;
  }
  // A full turn needs no fan; one quad covers it.
  if (fill_ >= 1) return paint.Quad(mesh, place, uv);
  // A fan from the middle to the edge, clockwise from the top:
  // its corners are where the hand passes a corner.
  auto corner = [&](glm::vec2 at) {  // from -1 to 1
    glm::vec2 share = at * 0.5f + 0.5f, position = glm::mix(place.min, place.max, share);
    mesh.corners.push_back({position, glm::mix(uv.min, uv.max, share), paint.At(position.y)});
  };
  auto onEdge = [&](float turn) {
    // Sine for x and cosine for y make 0 point to the top and the angle grow clockwise. Reversing
    // mirrors x.
    float angle = turn * glm::radians(360.0f);
    glm::vec2 way(std::sin(angle) * (fillReversed_ ? -1 : 1), std::cos(angle));
    // The longer side becomes 1, which puts the point on the edge of the square: an eighth of a
    // turn gives the corner (1, 1).
    return way / std::max(std::abs(way.x), std::abs(way.y));
  };
  float done = 0;
  // A triangle that ran past a corner of the picture would cut it off, so each ends there at the
  // latest. A fill of 0.5 gives three: up to 0.125, 0.375 and 0.5.
  for (float stop : {0.125f, 0.375f, 0.625f, 0.875f, 1.0f}) {
    float end = std::min(stop, fill_);
    if (end <= done) break;
    auto first = static_cast<std::uint32_t>(mesh.corners.size());
    corner({0, 0});
    corner(onEdge(done));
    corner(onEdge(end));
    mesh.Fan(first);
    done = end;
  }
}

namespace {

struct ShinePoint {
  glm::vec2 position, uv;
  float across;  // 0 in the middle of the stripe, -1 and 1 at its sides
};

// What is left of a convex shape on one side of a line across the stripe.
std::vector<ShinePoint> Cut(const std::vector<ShinePoint>& shape, float line, bool keepAbove) {
  std::vector<ShinePoint> left;
  for (std::size_t i = 0; i < shape.size(); ++i) {
    const ShinePoint &from = shape[i], &to = shape[(i + 1) % shape.size()];
    // A point on the line counts as above it. When the lower side is kept it is dropped here, and
    // the crossing below puts it back.
    bool fromStays = (from.across >= line) == keepAbove, toStays = (to.across >= line) == keepAbove;
    if (fromStays) left.push_back(from);
    if (fromStays == toStays) continue;
    float share = (line - from.across) / (to.across - from.across);
    left.push_back({glm::mix(from.position, to.position, share), glm::mix(from.uv, to.uv, share), line});
  }
  return left;
}

}  // namespace

// A slanted stripe that is brightest in its middle: the triangles of the picture once more, as far as they
// lie in it.
void Image::AddShine(Mesh& mesh, const Box& place) const {
  constexpr float halfWidth = 0.18f, slant = 0.12f, strength = 0.55f;
  auto point = [&](const Mesh::Corner& corner) -> ShinePoint {
    // The lower limit avoids a division by zero in an element without width or height.
    glm::vec2 share = (corner.position - place.min) / glm::max(place.Size(), 0.001f);
    // The slant moves the middle of the stripe with the height: for a shine of 0.5 it lies at 0.38
    // on the lower edge and at 0.62 on the upper one.
    return {corner.position, corner.uv, (share.x - shine_ - slant * (2 * share.y - 1)) / halfWidth};
  };
  // A copy, because Fan adds to the mesh's indices during the loop, which would otherwise go on to
  // its own new triangles. These join the latest part and so use the picture's texture.
  const std::vector<std::uint32_t> picture = mesh.indices;
  for (std::size_t i = 0; i < picture.size(); i += 3) {
    const std::vector<ShinePoint> triangle{point(mesh.corners[picture[i]]),
                                           point(mesh.corners[picture[i + 1]]),
                                           point(mesh.corners[picture[i + 2]])};
    // The stripe is drawn in two halves, from -1 to 0 and from 0 to 1. Colours are blended between
    // corners, so the bright middle needs corners of its own.
    for (float side : {-1.0f, 0.0f}) {
      auto first = static_cast<std::uint32_t>(mesh.corners.size());
      for (const ShinePoint& part : Cut(Cut(triangle, side, true), side + 1, false)) {
        // Colour without cover: it is added to what is there, within the shape of the picture.
        float light = strength * (1 - std::abs(part.across)) * ShownColor().a;
        auto level = static_cast<std::uint32_t>(std::clamp(light, 0.0f, 1.0f) * 255);
        // The upper byte, the alpha, stays 0. Halfway to a side, at full alpha, the light is 0.275
        // and the level 70.
        mesh.corners.push_back({part.position, part.uv, level | level << 8 | level << 16});
      }
      if (mesh.corners.size() > first) mesh.Fan(first);
    }
  }
}

// ---------------------------------------------------------------------------------------------- textures

void Picture::SetTexture(Texture* texture) {
  texture_ = texture;
  Changed();
}

void Picture::SetPart(Box part) {
  partMin_ = part.min;
  partMax_ = part.max;
  Changed();
}

void Picture::Build(Mesh& mesh) {
  // Unlike an image, it shows no plain rectangle when there is nothing to show.
  if (!texture_) return;
  mesh.Use(texture_.Get(), material_.Get());
  // The part is measured from below but the texture from above, so y is turned round: a lower edge
  // of 0 becomes 1.
  mesh.Quad(GetRect().Area(), {{partMin_.x, 1 - partMin_.y}, {partMax_.x, 1 - partMax_.y}},
            ShownColor().Premultiplied());
}

}  // namespace engine
