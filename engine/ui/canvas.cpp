#include "engine/ui/canvas.h"

#include <algorithm>
#include <cmath>
#include <glm/gtc/matrix_transform.hpp>

#include "engine/core/log.h"
#include "engine/render/screen.h"
#include "engine/ui/clip.h"
#include "engine/ui/fade_group.h"
#include "engine/ui/graphic.h"
#include "engine/ui/label.h"

namespace engine {

COMPONENT(Canvas,
          (order_, overrideOrder_, pointer_, camera_, distance_, sortingLayer_, scaleMode_, referenceWidth_,
           referenceHeight_, match_),
          ())
COMPONENT(SafeArea, (left, right, top, bottom), ())
COMPONENT(Clip, (padding_, shaped_, showShape_), ())

namespace {

// Enabled canvases from back to front.
struct State {
  std::vector<Canvas*> canvases;
  bool sorted = true;
  Edges covered;
};
State& TheState() {
  static auto* state = new State;
  return *state;
}

constexpr Box everywhere{{-1e9f, -1e9f}, {1e9f, 1e9f}};

Box Common(const Box& a, const Box& b) {
  glm::vec2 min = glm::max(a.min, b.min);
  return {min, glm::max(min, glm::min(a.max, b.max))};
}

}  // namespace

// ---------------------------------------------------------------------------------------------- lists

// What an element has from those above it.
struct Canvas::Inherited {
  float alpha = 1;
  Box clip = everywhere;  // in the canvas's space
  bool operator==(const Inherited&) const = default;
};

// Writes the meshes of all elements into the canvas's list.
struct Canvas::Composer {
  Canvas& canvas;
  DrawList& list;
  glm::mat4 toCanvas;  // from the world
  glm::vec2 origin;    // of the canvas, in pixels of the screen
  float pixelsPerUnit;
  std::uint8_t masks = 0;  // shapes that cut what is visited now

  static void EnterFade(const Rect& rect, Inherited& state) {
    if (rect.fade_ && rect.fade_->IsEnabled())
      state.alpha = (rect.fade_->IgnoresParents() ? 1 : state.alpha) * rect.fade_->Alpha();
  }

  static void EnterClip(const Rect& rect, const glm::mat4& toCanvas, Inherited& state) {
    if (rect.clip_ && rect.clip_->IsEnabled() && !rect.clip_->IsShaped())
      state.clip = Common(state.clip, rect.clip_->AreaIn(toCanvas));
  }

  // All above an element, and itself.
  static void EnterAll(const Rect& rect, const glm::mat4& toCanvas, Inherited& state) {
    if (const Rect* parent = rect.Parent()) EnterAll(*parent, toCanvas, state);
    EnterFade(rect, state);
    EnterClip(rect, toCanvas, state);
  }

  void Visit(const Object& object, Inherited state) {
    const Rect* rect = object.GetRect();
    if (!rect) return VisitChildren(object, state);
    const bool isCanvas = &object == canvas.GetObject();
    if (rect->canvas_ && !isCanvas && rect->canvas_->IsSeparate()) return;
    if (!isCanvas) EnterFade(*rect, state);
    Graphic* graphic = rect->graphic_ && rect->graphic_->IsEnabled() ? rect->graphic_ : nullptr;
    const Clip* shape =
        graphic && rect->clip_ && rect->clip_->IsEnabled() && rect->clip_->IsShaped() ? rect->clip_ : nullptr;
    if (graphic && (!shape || shape->ShowsShape())) Add(*graphic, state, Inside());
    if (!isCanvas) EnterClip(*rect, toCanvas, state);
    if (!shape) return VisitChildren(object, state);
    Inherited opaque = state;
    opaque.alpha = 1;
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
    const Mesh& mesh = Renewed(graphic);
    if (mesh.indices.empty()) return;
    glm::mat4 place = toCanvas * graphic.GetObject()->WorldMatrix();
    if (mesh.pixelAnchor) Align(place, *mesh.pixelAnchor);
    ClipBox clip = noClip;
    if (state.clip != everywhere) {
      Box bounds = BoundsOf(mesh.bounds, place);
      if (!bounds.Overlaps(state.clip)) return;
      // What lies inside needs no clipping, and can be drawn together with its neighbours.
      if (Common(bounds, state.clip) != bounds)
        clip = {state.clip.min.x, state.clip.min.y, state.clip.max.x, state.clip.max.y};
    }
    Write(mesh, place, state.alpha, clip, mask);
  }

  const Mesh& Renewed(Graphic& graphic) const {
    glm::vec2 size = graphic.GetRect().Size();
    Mesh& mesh = graphic.mesh_;
    if (graphic.stale_ || graphic.builtFor_ != size || mesh.pixelsPerUnit != pixelsPerUnit) {
      mesh.Clear();
      mesh.pixelsPerUnit = pixelsPerUnit;
      Guard(graphic.TypeName(), [&] { graphic.Build(mesh); });
      graphic.builtFor_ = size;
      graphic.stale_ = false;
    }
    return mesh;
  }

  void Write(const Mesh& mesh, const glm::mat4& place, float alpha, const ClipBox& clip, Mask mask) {
    const glm::vec3 x(place[0]), y(place[1]), start(place[3]);
    const auto fade = static_cast<std::uint32_t>(std::lround(std::min(alpha, 1.0f) * 256));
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
  }

  // All four parts of a premultiplied colour at once.
  static std::uint32_t Faded(std::uint32_t color, std::uint32_t fade) {
    if (fade == 256) return color;
    return ((color & 0xff00ff) * fade >> 8 & 0xff00ff) | ((color >> 8 & 0xff00ff) * fade & 0xff00ff00);
  }

  static Box BoundsOf(const Box& box, const glm::mat4& place) {
    glm::vec2 center = place * glm::vec4(box.Center(), 0, 1), half = box.Size() * 0.5f;
    glm::vec2 reach = glm::abs(glm::vec2(place[0])) * half.x + glm::abs(glm::vec2(place[1])) * half.y;
    return {center - reach, center + reach};
  }

  void Align(glm::mat4& place, glm::vec2 anchor) const {
    auto near = [](float a, float b) { return std::abs(a - b) < 1e-3f; };
    if (!near(place[0].x, 1) || !near(place[1].y, 1) || !near(place[0].y, 0)) return;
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
  Composer::EnterAll(rect, toCanvas, state);
  if (!redraw_ && drawnSize_ == rect.Size() && state == *drawnWith_) return;
  redraw_ = false;
  drawnSize_ = rect.Size();
  *drawnWith_ = state;
  list_.Clear();
  Canvas& root = Root();
  Composer{*this, list_, toCanvas, ToScreen(object.WorldPosition()), root.pixelsPerUnit_}.Visit(object,
                                                                                                state);
}

// ---------------------------------------------------------------------------------------------- the canvas

Canvas::Canvas() : drawnWith_(std::make_unique<Inherited>()) {}
Canvas::~Canvas() { std::erase(TheState().canvases, this); }

void Canvas::OnAttach() { GetObject()->GetOrAdd<Rect>()->canvas_ = this; }

void Canvas::OnEnable() {
  TheState().canvases.push_back(this);
  TheState().sorted = false;
  redraw_ = arrange_ = true;
  FitScreen();
}

void Canvas::OnDisable() { std::erase(TheState().canvases, this); }

void Canvas::SetOrder(int order) {
  order_ = order;
  TheState().sorted = false;
}

void Canvas::SetOverrideOrder(bool overrides) {
  if (overrideOrder_ == overrides) return;
  overrideOrder_ = overrides;
  TheState().sorted = false;
  redraw_ = true;
  if (Rect* parent = GetObject()->GetRect()->Parent()) parent->Redraw();
}

void Canvas::SetScaling(ScaleMode mode, glm::vec2 reference, float match) {
  scaleMode_ = mode;
  referenceWidth_ = reference.x;
  referenceHeight_ = reference.y;
  match_ = match;
  FitScreen();
}

Canvas& Canvas::Root() const {
  Canvas* root = const_cast<Canvas*>(this);
  for (const Object* object = GetObject(); object; object = object->Parent())
    if (object->GetRect() && object->GetRect()->canvas_) root = object->GetRect()->canvas_;
  return *root;
}

bool Canvas::IsSeparate() const {
  if (overrideOrder_) return true;
  for (const Object* above = GetObject()->Parent(); above; above = above->Parent())
    if (above->GetRect() && above->GetRect()->canvas_) return false;
  return true;
}

const std::vector<Canvas*>& Canvas::InOrder() {
  State& state = TheState();
  if (!state.sorted) {
    state.sorted = true;
    std::ranges::stable_sort(state.canvases, {}, &Canvas::order_);
  }
  return state.canvases;
}

void Canvas::SetCamera(Camera* camera, float distance) {
  camera_ = camera;
  distance_ = distance;
  FitScreen();
}

void Canvas::FitScreen() {
  if (&Root() != this) return;
  const Camera* camera = camera_.Get();
  glm::vec2 pixels = camera ? camera->SizeInPixels() : glm::vec2(Screen::Size());
  glm::vec2 scale = pixels / glm::max(Reference(), glm::vec2(1));
  switch (scaleMode_) {
    case ScaleMode::Match:
      pixelsPerUnit_ = std::exp2(std::lerp(std::log2(scale.x), std::log2(scale.y), match_));
      break;
    case ScaleMode::Expand: pixelsPerUnit_ = std::min(scale.x, scale.y); break;
    case ScaleMode::Fixed: pixelsPerUnit_ = 1; break;
  }
  Object& object = *GetObject();
  Rect& rect = *object.GetRect();
  rect.SetPivot({0.5f, 0.5f});
  rect.SetSizeDelta(pixels / pixelsPerUnit_);
  if (camera) {
    const glm::mat4& view = camera->GetObject()->WorldMatrix();
    float worldPerPixel = 2 * camera->HalfHeightAt(distance_) / pixels.y;
    object.SetLocalRotation(camera->GetObject()->LocalRotation());
    object.SetWorldPosition(view * glm::vec4(0, 0, distance_, 1));
    object.SetLocalScale(glm::vec3(pixelsPerUnit_ * worldPerPixel));
  } else {
    rect.SetAnchoredPosition(pixels * 0.5f);
    object.SetLocalScale(glm::vec3(pixelsPerUnit_));
  }
}

glm::vec3 Canvas::FromScreen(glm::vec2 pixels) const {
  const Canvas& root = Root();
  if (const Camera* camera = root.camera_.Get()) return camera->ScreenToWorld({pixels, root.distance_});
  return {pixels, GetObject()->WorldPosition().z};
}

glm::vec2 Canvas::ToScreen(glm::vec3 world) const {
  const Camera* camera = Root().camera_.Get();
  return camera ? camera->WorldToScreen(world) : world;
}

namespace {
[[maybe_unused]] const bool guests = [] {
  Camera::addGuests = [](const Camera& camera, std::vector<Camera::Guest>& guests) {
    for (const Canvas* canvas : Canvas::InOrder())
      if (canvas->IsSeparate() && canvas->Root().GetCamera() == &camera &&
          camera.layers.Has(canvas->GetObject()->layer))
        guests.push_back({&canvas->List(), canvas->GetObject()->WorldMatrix(), canvas->SortingLayer(),
                          canvas->Order(), canvas->Root().Distance()});
  };
  return true;
}();
}  // namespace

// ---------------------------------------------------------------------------------------------- clips

void Clip::OnAttach() { GetObject()->GetOrAdd<Rect>()->clip_ = this; }
void Clip::OnEnable() { GetObject()->GetRect()->Redraw(); }
void Clip::OnDisable() { GetObject()->GetRect()->Redraw(); }

void Clip::SetPadding(Edges padding) {
  padding_ = padding;
  GetObject()->GetRect()->Redraw();
}

void Clip::SetShaped(bool shaped, bool showShape) {
  shaped_ = shaped;
  showShape_ = showShape;
  GetObject()->GetRect()->Redraw();
}

Box Clip::Area() const {
  Box area = GetObject()->GetRect()->Area();
  area.min += glm::vec2(padding_.left, padding_.bottom);
  area.max = glm::max(area.min, area.max - glm::vec2(padding_.right, padding_.top));
  return area;
}

Box Clip::AreaIn(const glm::mat4& space) const {
  return Canvas::Composer::BoundsOf(Area(), space * GetObject()->WorldMatrix());
}

bool Clip::Shows(glm::vec3 point) const { return Area().Contains(GetObject()->GetRect()->ToLocal(point)); }

// ---------------------------------------------------------------------------------------------- the screen

void SafeArea::Fit() {
  Rect* rect = GetObject()->GetRect();
  Canvas* canvas = rect ? rect->GetCanvas() : nullptr;
  if (!canvas) return;
  const Edges& covered = Interface::CoveredEdges();
  float scale = 1 / canvas->Root().PixelsPerUnit();
  rect->SetAnchors({0, 0}, {1, 1});
  rect->SetOffsetMin(glm::vec2(left ? covered.left : 0, bottom ? covered.bottom : 0) * scale);
  rect->SetOffsetMax(-glm::vec2(right ? covered.right : 0, top ? covered.top : 0) * scale);
}

const Edges& Interface::CoveredEdges() { return TheState().covered; }
void Interface::SetCoveredEdges(Edges pixels) { TheState().covered = pixels; }

void Interface::Arrange() {
  static glm::ivec2 screen{0};
  static Edges covered;
  if (screen != Screen::Size() || covered != CoveredEdges()) {
    screen = Screen::Size();
    covered = CoveredEdges();
    for (Canvas* canvas : Object::FindAll<Canvas>(true)) canvas->FitScreen();
    for (SafeArea* area : Object::FindAll<SafeArea>(true)) area->Fit();
  }
  const auto& canvases = Canvas::InOrder();
  for (Canvas* canvas : canvases)
    if (canvas->camera_) canvas->FitScreen();  // cameras move
  for (std::size_t i = 0; i < canvases.size(); ++i) {
    Canvas& canvas = *canvases[i];
    // Wishes may change while elements are placed; what is still open then waits for the next frame.
    if (canvas.arrange_ && &canvas.Root() == &canvas) {
      canvas.arrange_ = false;
      Layout::Arrange(*canvas.GetObject());
    }
  }
}

void Interface::Prepare() {
  Arrange();
  auto renew = [] {
    for (Canvas* canvas : Canvas::InOrder())
      if (canvas->IsSeparate()) canvas->Prepare();
  };
  unsigned letters = Typeface::Generation();
  renew();
  if (letters == Typeface::Generation()) return;
  // The pictures of all letters were dropped on the way: labels that were ready lost theirs.
  for (Label* label : Object::FindAll<Label>()) label->Refresh();
  renew();
}

void Interface::DrawOverlays() {
  glm::vec2 screen(Screen::Size());
  glm::mat4 pixels = glm::ortho(0.0f, screen.x, 0.0f, screen.y, -10000.0f, 10000.0f);
  for (const Canvas* canvas : Canvas::InOrder())
    if (canvas->IsSeparate() && !canvas->Root().GetCamera())
      Draw(canvas->List(), pixels * canvas->GetObject()->WorldMatrix());
}

}  // namespace engine
