// How a canvas writes what is below it into its list.
#include <algorithm>
#include <cmath>
#include <glm/common.hpp>
#include <glm/geometric.hpp>
#include <glm/matrix.hpp>
#include <span>

#include "engine/core/log.h"
#include "engine/ui/canvas.h"
#include "engine/ui/clip.h"
#include "engine/ui/fade_group.h"
#include "engine/ui/graphic.h"

namespace engine {

// Writes the meshes of all elements into the canvas's list.
struct CanvasWriter {
  using Inherited = Canvas::Inherited;

  Canvas& canvas;
  DrawList& list;
  glm::mat4 toCanvas;  // from the world
  glm::vec2 origin;    // of the canvas, in pixels of the screen
  float pixelsPerUnit;
  // Nesting depth: 0 outside of all shapes, 1 inside one, 2 inside a shape within a shape.
  std::uint8_t masks = 0;  // shapes that cut what is visited now

  // Opacities multiply: 0.5 below 0.5 gives 0.25. A group that ignores its parents starts again
  // from 1 and gives 0.5.
  static void EnterFade(const Rect& rect, Inherited& state) {
    if (rect.fade_ && rect.fade_->IsEnabled())
      state.alpha = (rect.fade_->IgnoresParents() ? 1 : state.alpha) * rect.fade_->Alpha();
  }

  // Rectangles can just shrink on the way down. Shaped clips are left out here, because Visit cuts
  // with them by masks.
  static void EnterClip(const Rect& rect, const glm::mat4& toCanvas, Inherited& state) {
    if (rect.clip_ && rect.clip_->IsEnabled() && !rect.clip_->IsShaped())
      state.clip = state.clip.Common(rect.clip_->AreaIn(toCanvas));
  }

  // All above an element, and itself.
  static void EnterAll(const Rect& rect, const glm::mat4& toCanvas, Inherited& state) {
    // The parent comes first, since a fade group that ignores its parents must discard what was
    // gathered above it.
    if (const Rect* parent = rect.Parent()) EnterAll(*parent, toCanvas, state);
    EnterFade(rect, state);
    EnterClip(rect, toCanvas, state);
  }

  // The state is a copy, so what an element adds reaches its children but not its siblings.
  void Visit(const Object& object, Inherited state) {
    const Rect* rect = object.GetRect();
    if (!rect) return VisitChildren(object, state);
    // Prepare has already entered the fade and clip of the canvas's own object through EnterAll.
    // Entering them again would turn an opacity of 0.5 into 0.25.
    const bool isCanvas = &object == canvas.GetObject();
    if (rect->canvas_ && !isCanvas && (rect->canvas_->IsSeparate() || !rect->canvas_->IsEnabled())) return;
    if (!isCanvas) EnterFade(*rect, state);
    Graphic* graphic = rect->graphic_ && rect->graphic_->IsEnabled() ? rect->graphic_ : nullptr;
    const Clip* shape =
        graphic && rect->clip_ && rect->clip_->IsEnabled() && rect->clip_->IsShaped() ? rect->clip_ : nullptr;
    // Comes before EnterClip, so an element's own picture is not cut by its own rectangle, just by
    // those above.
    if (graphic && (!shape || shape->ShowsShape())) Add(*graphic, state, Inside());
    if (!isCanvas) EnterClip(*rect, toCanvas, state);
    if (!shape) return VisitChildren(object, state);
    // The shape is written at full opacity because Add drops anything at 0. The mask would then be
    // missing for a child whose fade group ignores its parents.
    Inherited opaque = state;
    opaque.alpha = 1;
    // Raise passes the depth before the step and Lower the depth before going back: for an
    // outermost shape 0, then children inside 1, then 1. The two must enclose the children, or
    // later elements would be tested against the wrong depth.
    Add(*graphic, opaque, {Mask::Raise, masks++});
    VisitChildren(object, state);
    Add(*graphic, opaque, {Mask::Lower, masks--});
  }

  void VisitChildren(const Object& object, const Inherited& state) {
    for (const Object* child : object.Children())
      if (child->IsActive()) Visit(*child, state);
  }

  Mask Inside() const { return masks ? Mask{Mask::Inside, masks} : Mask{}; }

  void Add(Graphic& graphic, const Inherited& state, Mask mask) {
    if (state.alpha <= 0) return;
    glm::mat4 place = toCanvas * graphic.GetObject()->WorldMatrix();
    // Just for graphics not yet built, which have no bounds to test. It stays stale, so a later
    // pass can build it.
    if (graphic.stale_ && IsFarOutside(graphic.GetRect().Area().In(place), state.clip)) return;
    const Mesh& mesh = Renewed(graphic);
    if (mesh.indices.empty()) return;
    // Before the bounds are taken, so that clipping is decided for the place where it is really
    // drawn.
    if (mesh.pixelAnchor) Align(place, *mesh.pixelAnchor);
    ClipBox clip = noClip;
    if (state.clip != Box::Everywhere()) {
      Box bounds = mesh.bounds.In(place);
      if (!bounds.Overlaps(state.clip)) return;
      // What lies inside needs no clipping, and can be drawn together with its neighbours.
      if (bounds.Common(state.clip) != bounds)
        clip = {state.clip.min.x, state.clip.min.y, state.clip.max.x, state.clip.max.y};
    }
    Write(mesh, place, state.alpha, clip, mask);
  }

  // The rows of a long list are built as they come near, not all in one frame. A graphic may reach beyond its
  // element, hence the margin.
  static bool IsFarOutside(const Box& area, const Box& clip) {
    if (clip == Box::Everywhere()) return false;
    // A clip 400 wide counts as near up to 100 beyond each side.
    const glm::vec2 margin = clip.Size() / 4.f;
    return !area.Overlaps({clip.min - margin, clip.max + margin});
  }

  const Mesh& Renewed(Graphic& graphic) const {
    const Box area = graphic.GetRect().Area();
    Mesh& mesh = graphic.mesh_;
    // The mesh also depends on the element's area and the pixel scale, so a change of either
    // rebuilds it without a call to mark it stale.
    if (graphic.stale_ || graphic.builtFor_ != area || mesh.pixelsPerUnit != pixelsPerUnit) {
      mesh.Clear();
      mesh.pixelsPerUnit = pixelsPerUnit;
      Guard(graphic.TypeName(), [&] { graphic.Build(mesh); });
      graphic.builtFor_ = area;
      graphic.stale_ = false;
    }
    return mesh;
  }

  void Write(const Mesh& mesh, const glm::mat4& place, float alpha, const ClipBox& clip, Mask mask) {
    const glm::vec3 x(place[0]), y(place[1]), start(place[3]);
    // Opacity as 0 to 256, where 256 leaves colours as they are; 0.5 becomes 128.
    const auto fade = static_cast<std::uint32_t>(std::lround(std::min(alpha, 1.0f) * 256));
    // Indices in a mesh count from its own first corner. With 100 vertices already in the list,
    // its index 2 becomes 102.
    const auto first = static_cast<std::uint32_t>(list.vertices.size());
    list.vertices.resize(first + mesh.corners.size());
    Vertex* vertex = list.vertices.data() + first;
    for (const Mesh::Corner& corner : mesh.corners)
      *vertex++ = {start + x * corner.position.x + y * corner.position.y, corner.uv,
                   Faded(corner.color, fade)};
    for (const Mesh::Part& part : mesh.parts) {
      if (part.count == 0 || (part.pictured && !part.texture)) continue;
      list.Use(part.texture.Get(), part.material.Get(), clip, mask);
      const std::size_t end = list.indices.size();
      list.indices.resize(end + part.count);
      for (std::uint32_t i = 0; i < part.count; ++i)
        list.indices[end + i] = first + mesh.indices[part.first + i];
      list.batches.back().count += part.count;
    }
    // Must follow the parts directly: Soften extends the last batch, which is this picture's, as
    // RimOf accepts just meshes with a single part.
    if (const auto rim = RimOf(mesh); !rim.empty() && IsAslant(x, y)) Soften(first, rim, x, y);
  }

  // The corners around a picture, counter-clockwise; none when it is no single rectangle.
  static std::span<const std::uint32_t> RimOf(const Mesh& mesh) {
    // The second is the outline of a grid of 4 x 4 corners numbered row by row: 0 to 3, up through
    // 7 and 11 to 15, back to 12, and down through 8 and 4.
    static constexpr std::uint32_t quad[] = {0, 1, 2, 3}, net[] = {0, 1, 2, 3, 7, 11, 15, 14, 13, 12, 8, 4};
    if (mesh.parts.size() != 1 || (mesh.parts[0].pictured && !mesh.parts[0].texture)) return {};
    if (mesh.corners.size() == 4 && mesh.indices.size() == 6) return quad;
    return mesh.corners.size() == 16 ? std::span<const std::uint32_t>(net) : std::span<const std::uint32_t>();
  }

  static bool IsAslant(glm::vec3 x, glm::vec3 y) {
    auto aslant = [](glm::vec3 axis) {
      // An axis is aslant when both parts exceed a thousandth of its length. A quarter turn leaves
      // one part at 0 and needs no softening.
      return std::min(std::abs(axis.x), std::abs(axis.y)) > 1e-3f * glm::length(axis);
    };
    return aslant(x) || aslant(y);
  }

  // The edge of a picture that lies aslant would show the steps of the pixels. So it fades out over the width
  // of a pixel: a frame of triangles around it, with the colours of its rim.
  void Soften(std::uint32_t first, std::span<const std::uint32_t> rim, glm::vec3 x, glm::vec3 y) {
    const auto outer = static_cast<std::uint32_t>(list.vertices.size()), count = std::uint32_t(rim.size());
    const glm::vec3 right = glm::normalize(x) / pixelsPerUnit, up = glm::normalize(y) / pixelsPerUnit;
    for (std::uint32_t i = 0; i < count; ++i) {
      // With 12 rim corners, each side has 3: 0 to 2 are side 0, and 3 begins side 1. Indices 0,
      // 3, 6 and 9 are the true corners; with 4, all are.
      const std::uint32_t side = i * 4 / count;  // below, right, above, left
      const bool isCorner = i * 4 % count == 0;
      glm::vec3 out = side == 0 ? -up : side == 1 ? right : side == 2 ? up : -right;
      // A true corner moves along both sides that meet there. The first goes down and left, so the
      // frame keeps its width around it.
      if (isCorner) out += side == 0 ? -right : side == 1 ? -up : side == 2 ? right : up;
      Vertex vertex = list.vertices[first + rim[i]];
      vertex.position += out;
      vertex.color = 0;
      list.vertices.push_back(vertex);
    }
    for (std::uint32_t i = 0; i < count; ++i) {
      const std::uint32_t next = (i + 1) % count, from = first + rim[i], to = first + rim[next];
      // Two triangles join each stretch of the rim to its outer copy, and the last stretch wraps
      // to the start. A plain quad adds 24 indices.
      for (std::uint32_t corner : {from, outer + i, outer + next, from, outer + next, to})
        list.indices.push_back(corner);
    }
    list.batches.back().count += 6 * count;
  }

  // All four parts of a premultiplied colour at once.
  static std::uint32_t Faded(std::uint32_t color, std::uint32_t fade) {
    if (fade == 256) return color;
    // Two channels are multiplied together, with 8 free bits above each to hold the product. At
    // fade 128, 0xff becomes 0x7f.
    return ((color & 0xff00ff) * fade >> 8 & 0xff00ff) | ((color >> 8 & 0xff00ff) * fade & 0xff00ff00);
  }

  void Align(glm::mat4& place, glm::vec2 anchor) const {
    auto near = [](float a, float b) { return std::abs(a - b) < 1e-3f; };
    // Snapping is for upright text or pictures at scale 1; others keep their exact place.
    if (!near(place[0].x, 1) || !near(place[1].y, 1) || !near(place[0].y, 0)) return;
    // At 2 pixels per unit, an anchor at pixel 10.3 rounds to 10 and moves the mesh by -0.15
    // units.
    glm::vec2 pixel = origin + glm::vec2(place * glm::vec4(anchor, 0, 1)) * pixelsPerUnit;
    glm::vec2 moved = (glm::round(pixel) - pixel) / pixelsPerUnit;
    place[3].x += moved.x;
    place[3].y += moved.y;
  }
};

void Canvas::Prepare() {
  Object& object = *GetObject();
  Rect& rect = *object.GetRect();
  Inherited state;
  glm::mat4 toCanvas = glm::inverse(object.WorldMatrix());
  CanvasWriter::EnterAll(rect, toCanvas, state);
  // The state is gathered anew on each call, so a fade or clip changed above this canvas is
  // noticed even when redraw_ is unset.
  if (!redraw_ && drawnSize_ == rect.Size() && state == drawnWith_) return;
  // Cleared before the visit, so a redraw asked for while meshes are built stays set for the next
  // call.
  redraw_ = false;
  drawnSize_ = rect.Size();
  drawnWith_ = state;
  list_.Clear();
  Canvas& root = Root();
  CanvasWriter{*this, list_, toCanvas, ToScreen(object.WorldPosition()), root.pixelsPerUnit_}.Visit(object,
                                                                                                    state);
}

}  // namespace engine
