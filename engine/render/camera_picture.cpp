/*
 * Turns the shapes and guest lists that a camera sees into a row of draw lists and draws them each
 * frame. Draw calls Build only when something that the row depends on has changed. Build takes the
 * sorted Items, and Add gathers neighbouring renderers in one list until a guest comes between
 * them. The raised masks are state that runs along this row, so Build has ChangeMask clear them
 * before a guest and at the end. ApplyEffects works afterwards on the finished surface.
 */
#include "engine/render/camera_picture.h"

#include <algorithm>
#include <cmath>
#include <iterator>
#include <ranges>
#include <tuple>

#include "engine/core/log.h"
#include "engine/render/camera_effect.h"
#include "engine/render/sprite_renderer.h"

namespace engine {

void CameraPicture::Draw(const Camera& camera) {
  unsigned version = Shape::Refresh();
  glm::vec3 direction(camera.GetObject()->WorldMatrix()[2]);
  newGuests_.clear();
  if (Camera::addGuests) Camera::addGuests(camera, newGuests_);
  // The camera's position is not compared: moving it shifts the distances of all renderers alike
  // and leaves their order as it is, while turning it can change the order. Position and zoom
  // reach the picture through the projection below.
  if (version != version_ || camera.layers != layers_ || direction != direction_ || newGuests_ != guests_) {
    version_ = version;
    layers_ = camera.layers;
    direction_ = direction;
    // Parts name their guests by index, so this list may only change together with a new build.
    std::swap(guests_, newGuests_);
    Build(camera);
  }
  glm::mat4 projection = camera.ViewProjection();
  for (const Part& part : parts_)
    part.own ? engine::Draw(*part.own, projection)
             : engine::Draw(*guests_[part.guest].list, projection * guests_[part.guest].place);
}

auto CameraPicture::Items(const Camera& camera, std::vector<const SpriteMask*>& masks) const
    -> std::vector<Item> {
  std::vector<Item> items;
  // A z axis scaled to zero cannot be normalized, so the world's z axis stands in.
  glm::vec3 forward = glm::length(direction_) > 0 ? glm::normalize(direction_) : glm::vec3(0, 0, 1);
  float start = glm::dot(forward, camera.GetObject()->WorldPosition());
  for (const Shape* shape : Shape::All()) {
    if (!camera.layers.Has(shape->layer_) || shape->indices_.empty()) continue;
    if (auto* renderer = dynamic_cast<const Renderer*>(shape)) {
      float distance = glm::dot(forward, shape->GetObject()->WorldPosition()) - start;
      // Negated, so that ascending order puts the farthest first: a distance of 10 gives -10000
      // and comes before 2.5 with -2500.
      items.push_back({SortingLayers::Rank(renderer->sortingLayer), renderer->sortingOrder,
                       -std::lround(distance * 1000), renderer, -1});
    } else if (auto* mask = dynamic_cast<const SpriteMask*>(shape)) {
      masks.push_back(mask);
    }
  }
  for (int i = 0; i < int(guests_.size()); ++i)
    items.push_back({SortingLayers::Rank(guests_[i].sortingLayer), guests_[i].sortingOrder,
                     -std::lround(guests_[i].distance * 1000), nullptr, i});
  // Full ties keep the order of insertion: renderers as Shape::All lists them, then guests.
  std::ranges::stable_sort(items, {},
                           [](const Item& item) { return std::tuple(item.layer, item.order, item.farness); });
  return items;
}

void CameraPicture::Build(const Camera& camera) {
  // Reversed because OwnList takes from the end: the first list of the last build becomes the
  // first again, with memory that probably suits it.
  for (Part& part : parts_ | std::views::reverse)
    if (part.own) spare_.push_back(std::move(part.own));
  parts_.clear();

  std::vector<const SpriteMask*> masks;
  for (const Item& item : Items(camera, masks)) {
    if (item.renderer) {
      Add(*item.renderer, masks);
    } else {
      // Masks are raised only while the last part is our own, so this still goes into the list
      // before the guest.
      if (!raised_.empty()) ChangeMask(OwnList(), {});
      parts_.push_back({nullptr, item.guest});
    }
  }
  // The same lists may be drawn again next frame, so they must end with nothing raised. It also
  // leaves no mask pointers behind after the build.
  if (!raised_.empty()) ChangeMask(OwnList(), {});
  spare_.clear();
}

void CameraPicture::Add(const Renderer& renderer, const std::vector<const SpriteMask*>& masks) {
  std::vector<const SpriteMask*> covering;
  if (renderer.maskInteraction != MaskInteraction::None)
    std::ranges::copy_if(masks, std::back_inserter(covering),
                         [&](const SpriteMask* one) { return one->Covers(renderer); });
  const bool isInside = renderer.maskInteraction == MaskInteraction::VisibleInside;
  // Without a mask nothing is inside. What nobody sees is not drawn, so its picture need not stay in memory.
  if (isInside && covering.empty()) return;
  DrawList& list = OwnList();
  Mask mask;
  // A renderer that needs no mask test leaves the raised masks alone, so the next one with the
  // same masks need not raise them again.
  if (!covering.empty()) {
    ChangeMask(list, std::move(covering));
    mask = {Mask::Inside, std::uint8_t(isInside)};
  }
  list.Use(renderer.texture_.Get(), renderer.material.Get(), noClip, mask);
  list.Triangles(renderer.vertices_, renderer.indices_);
}

DrawList& CameraPicture::OwnList() {
  if (parts_.empty() || !parts_.back().own) {
    parts_.push_back({spare_.empty() ? std::make_unique<DrawList>() : std::move(spare_.back())});
    if (!spare_.empty()) spare_.pop_back();
    parts_.back().own->Clear();
  }
  return *parts_.back().own;
}

// Takes the raised masks back and raises others.
void CameraPicture::ChangeMask(DrawList& list, std::vector<const SpriteMask*> next) {
  // Masks are always collected in the order of Shape::All, so the same set compares equal here.
  if (next == raised_) return;
  auto add = [&](const SpriteMask* mask, Mask::Kind kind, std::uint8_t level) {
    list.Use(mask->texture_.Get(), nullptr, noClip, {kind, level, mask->alphaCutoff});
    list.Triangles(mask->vertices_, mask->indices_);
  };
  if (!raised_.empty()) add(raised_.front(), Mask::Lower, 1);
  for (const SpriteMask* mask : next) add(mask, Mask::Raise, 0);
  raised_ = std::move(next);
}

void CameraPicture::ApplyEffects(const Camera& camera, Surface& surface, glm::ivec4 part) {
  glm::ivec2 size(part.z, part.w);
  for (const auto& component : camera.GetObject()->Components()) {
    auto* effect = dynamic_cast<CameraEffect*>(component.get());
    if (!effect || !effect->IsActiveAndEnabled() || !effect->ChangesPicture()) continue;
    // Two surfaces, since an effect reads one while it draws into the other.
    if (!finished_ || finished_->Size() != size) {
      finished_ = std::make_unique<Surface>(size.x, size.y, "camera picture");
      changed_ = std::make_unique<Surface>(size.x, size.y, "camera picture");
    }
    finished_->CopyFrom(surface, {part.x, part.y}, {0, 0});
    Guard(effect->TypeName(), [&] { effect->OnPicture(finished_->Picture(), *changed_); });
    // Copied back each time, so the next effect starts from this one's result.
    surface.CopyFrom(*changed_, {0, 0}, {part.x, part.y});
  }
}

}  // namespace engine
