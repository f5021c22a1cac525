// Draws lists: keeps a copy of each on the device and as few draw calls as possible.
#include <algorithm>
#include <array>
#include <cmath>
#include <span>

#include "engine/app/window.h"
#include "engine/render/device.h"
#include "engine/render/draw_list.h"
#include "engine/render/rehearsal.h"
#include "engine/render/shader.h"
#include "engine/render/surface.h"

namespace engine {
namespace {

unsigned drawCalls = 0;

// Several batches that differ in their textures only.
struct Call {
  std::array<Ref<Texture>, device::units> textures;
  // Which of the textures a batch really had: when it is gone, nothing is drawn in its place.
  std::array<bool, device::units> real{};
  int units = 0;
  Ref<Material> material;
  ClipBox clip;
  Mask mask;
  std::uint32_t first = 0, count = 0;

  // The unit of a texture; -1 when so many are taken.
  int UnitOf(const Ref<Texture>& texture, int most) {
    for (int unit = 0; unit < units; ++unit)
      if (textures[unit] == texture) return unit;
    if (units == most) return -1;
    textures[units] = texture;
    real[units] = bool(texture);
    return units++;
  }
};

// A single pixel for batches without a texture.
unsigned PixelHandle(std::uint8_t value) {
  static Texture* pixels[2];
  Texture*& pixel = pixels[value != 0];
  if (!pixel) pixel = Texture::Make({1, 1, {value, value, value, value}}, "pixel").release();
  return pixel->Handle();
}

// A clipping box of the list's space in pixels of the surface.
glm::ivec4 ToPixels(const ClipBox& clip, const glm::mat4& projection) {
  glm::ivec4 viewport = device::Viewport();
  if (clip == noClip) return viewport;
  glm::vec2 low{1e9f}, high{-1e9f};
  for (glm::vec2 corner : {glm::vec2(clip.x, clip.y), {clip.z, clip.y}, {clip.x, clip.w}, {clip.z, clip.w}}) {
    glm::vec4 at = projection * glm::vec4(corner, 0, 1);
    glm::vec2 place = glm::vec2(at) / at.w;
    low = glm::min(low, place);
    high = glm::max(high, place);
  }
  glm::vec2 start(viewport.x, viewport.y), size(viewport.z, viewport.w);
  auto pixel = [&](glm::vec2 place) {
    return glm::round(start + (glm::clamp(place, -1.f, 1.f) * 0.5f + 0.5f) * size);
  };
  glm::ivec2 from(pixel(low)), to(pixel(high));
  return {from, glm::max(to - from, 0)};
}

// False when all of a call's corners lie beyond one side of a rectangle of the surface.
bool MayTouch(glm::ivec4 pixels, const Call& call, const DrawList& list, const glm::mat4& projection) {
  const glm::ivec4 viewport = device::Viewport();
  const glm::vec2 start(viewport.x, viewport.y), size(viewport.z, viewport.w);
  glm::vec2 low{1e9f}, high{-1e9f};
  for (std::uint32_t index : std::span(list.indices).subspan(call.first, call.count)) {
    const glm::vec4 at = projection * glm::vec4(list.vertices[index].position, 1);
    if (at.w <= 0) return true;
    const glm::vec2 place = start + (glm::vec2(at) / at.w * 0.5f + 0.5f) * size;
    low = glm::min(low, place), high = glm::max(high, place);
  }
  return high.x >= pixels.x && high.y >= pixels.y && low.x <= pixels.x + pixels.z &&
         low.y <= pixels.y + pixels.w;
}

// Draws into the picture of the surface's masks: each level has one of its four colours.
class MaskPainter {
 public:
  explicit MaskPainter(Surface& surface) : surface_(surface), part_(device::Viewport()) {}

  void Raise(int level) {
    raised_ |= 1 << level;
    Begin(level);
  }
  // A shape of this level is left out. When all are, there is nothing to lower.
  void Skip(int level) { skipped_ |= 1 << level; }
  void Lower(int level) {
    const int bit = 1 << (level - 1);
    const bool isUntouched = (skipped_ & bit) && !(raised_ & bit);
    skipped_ &= ~bit, raised_ &= ~bit;
    if (isUntouched) return;
    Begin(level - 1);
    device::Clip(part_);
    glClearColor(0, 0, 0, 0);
    glClear(GL_COLOR_BUFFER_BIT);
  }
  void End() {
    if (level_ < 0) return;
    level_ = -1;
    glBlendEquation(GL_FUNC_ADD);
    glColorMask(true, true, true, true);
    surface_.Use(part_.x, part_.y, part_.z, part_.w);
  }

 private:
  void Begin(int level) {
    if (level_ == level) return;
    if (level_ < 0) surface_.Masks().Use(part_.x, part_.y, part_.z, part_.w);
    level_ = level;
    glBlendEquation(GL_MAX);  // several shapes are one mask
    glColorMask(level == 0, level == 1, level == 2, level == 3);
  }

  Surface& surface_;
  glm::ivec4 part_;
  int level_ = -1;                // below 0: draws into the surface itself
  int raised_ = 0, skipped_ = 0;  // a bit for each level
};

}  // namespace

struct DrawList::DeviceCopy {
  GLuint array = 0, vertices = 0, indices = 0, slots = 0;
  unsigned version = 0;
  std::vector<Call> calls;
  std::vector<std::uint8_t> slotOf;  // the texture unit of each vertex

  DeviceCopy() {
    glGenVertexArrays(1, &array);
    glBindVertexArray(array);
    for (GLuint* buffer : {&vertices, &indices, &slots}) glGenBuffers(1, buffer);
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, indices);
    glBindBuffer(GL_ARRAY_BUFFER, vertices);
    auto at = [](std::size_t offset) { return reinterpret_cast<const void*>(offset); };
    glVertexAttribPointer(0, 3, GL_FLOAT, GL_FALSE, sizeof(Vertex), at(offsetof(Vertex, position)));
    glVertexAttribPointer(1, 2, GL_FLOAT, GL_FALSE, sizeof(Vertex), at(offsetof(Vertex, uv)));
    glVertexAttribPointer(2, 4, GL_UNSIGNED_BYTE, GL_TRUE, sizeof(Vertex), at(offsetof(Vertex, color)));
    glBindBuffer(GL_ARRAY_BUFFER, slots);
    glVertexAttribPointer(3, 1, GL_UNSIGNED_BYTE, GL_FALSE, 1, at(0));
    for (GLuint place = 0; place < 4; ++place) glEnableVertexAttribArray(place);
  }

  ~DeviceCopy() {
    glDeleteVertexArrays(1, &array);
    for (GLuint* buffer : {&vertices, &indices, &slots}) glDeleteBuffers(1, buffer);
  }

  // Calls cost the processor, several textures in a call cost the graphics device. So lists are joined only
  // as far as it takes to stay at about 16 calls.
  static int TexturesPerCall(const DrawList& list) {
    // The software driver would read all of them for each pixel, and compile and keep a program for each new mix.
    if (device::IsSoftware()) return 1;
    std::size_t batches = list.batches.size();
    return batches <= 16 ? 1 : batches <= 32 ? 2 : batches <= 64 ? 4 : device::units;
  }

  // Joins the list's batches to calls and gives each vertex its texture unit.
  void Join(const DrawList& list) {
    calls.clear();
    slotOf.assign(list.vertices.size(), 0);
    int most = TexturesPerCall(list);
    for (const DrawBatch& batch : list.batches) {
      if (batch.count == 0) continue;
      Call* call = calls.empty() ? nullptr : &calls.back();
      int unit = -1;
      if (call && !call->material && !batch.material && call->clip == batch.clip && call->mask == batch.mask)
        unit = call->UnitOf(batch.texture, most);
      if (unit < 0) {
        call = &calls.emplace_back();
        call->material = batch.material;
        call->clip = batch.clip;
        call->mask = batch.mask;
        call->first = batch.first;
        unit = call->UnitOf(batch.texture, most);
      }
      call->count = batch.first + batch.count - call->first;
      if (unit > 0)
        for (std::uint32_t i = batch.first; i < batch.first + batch.count; ++i)
          slotOf[list.indices[i]] = unit;
    }
  }

  // Each time into a new store: the device may still be drawing from the old one.
  template <class T>
  static void Fill(GLenum target, GLuint buffer, const std::vector<T>& items) {
    glBindBuffer(target, buffer);
    glBufferData(target, GLsizeiptr(items.size() * sizeof(T)), items.data(), GL_DYNAMIC_DRAW);
  }

  void Renew(const DrawList& list) {
    Join(list);
    Fill(GL_ELEMENT_ARRAY_BUFFER, indices, list.indices);
    Fill(GL_ARRAY_BUFFER, vertices, list.vertices);
    Fill(GL_ARRAY_BUFFER, slots, slotOf);
    version = list.version;
  }
};

DrawList::DrawList() = default;
DrawList::~DrawList() = default;
DrawList::DrawList(DrawList&&) noexcept = default;
DrawList& DrawList::operator=(DrawList&&) noexcept = default;

void Draw(const DrawList& list, const glm::mat4& projection) {
  Surface* surface = Surface::Current();
  if (list.indices.empty() || !surface || !Window::NeedContext()) return;
  if (Rehearsal* rehearsal = Rehearsal::Current()) return rehearsal->Draw(list, projection);
  ++device::textureChanges;
  if (!list.copy_) {
    list.copy_ = std::make_unique<DrawList::DeviceCopy>();
    list.copy_->version = list.version - 1;
  }
  DrawList::DeviceCopy& copy = *list.copy_;
  glBindVertexArray(copy.array);
  if (copy.version != list.version) copy.Renew(list);

  // The first row of a surface is its top one.
  glm::mat4 turned = projection;
  for (int column = 0; column < 4; ++column) turned[column][1] = -turned[column][1];
  glEnable(GL_BLEND);
  glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
  MaskPainter masks(*surface);
  for (const Call& call : copy.calls) {
    glm::ivec4 clip = ToPixels(call.clip, turned);
    if (clip.z <= 0 || clip.w <= 0) continue;
    if (call.mask.kind == Mask::Lower) {
      masks.Lower(call.mask.level);
      continue;
    }
    bool shape = call.mask.kind == Mask::Raise, inside = call.mask.kind == Mask::Inside;
    // Above all, this spares the changes between the masks and the surface, which make the device wait.
    if (const auto confines = device::Confines(); confines && !MayTouch(*confines, call, list, turned)) {
      if (shape) masks.Skip(call.mask.level);
      continue;
    }
    shape ? masks.Raise(call.mask.level) : masks.End();
    device::Clip(clip);
    auto use = shape ? Shader::MaskShape : inside ? Shader::Masked : Shader::Free;
    Shader& shader =
        call.material && !shape ? Shader::Of(*call.material, use) : Shader::Plain(call.units, use);
    shader.Begin(turned, call.material.Get());
    if (shape) shader.SetCut(call.mask.cut);
    if (inside) shader.SetMasks(surface->Masks().Picture(), call.mask.level);
    for (int unit = 0; unit < call.units; ++unit) {
      Texture* texture = call.textures[unit].Get();
      device::BindTexture(unit, texture ? texture->Handle() : PixelHandle(call.real[unit] ? 0 : 255));
    }
    glDrawElements(GL_TRIANGLES, GLsizei(call.count), GL_UNSIGNED_INT,
                   reinterpret_cast<const void*>(std::size_t(call.first) * sizeof(std::uint32_t)));
    ++drawCalls;
  }
  masks.End();
  device::Clip(device::Viewport());
}

unsigned DrawCalls() { return drawCalls; }

}  // namespace engine
