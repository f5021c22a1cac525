/*
 * Hands out copies of an icon and takes them back: GiveBack hides a copy and queues it, and the
 * next Take shows it again instead of making another.
 */
#include "game/ui/flights/icons.h"

#include "engine/tween/interface.h"
#include "engine/ui/canvas.h"

using namespace engine;

COMPONENT(ItemHandler, (img, normalColor, fadeColor), ())

void ItemHandler::resetColor(Image* image) {
  img = image;
  img->SetColor(normalColor);
  img->GetObject()->SetLocalScale(glm::vec3(1));
}

Tween ItemHandler::Fade(float time) { return tween::Tint(img.Get(), fadeColor, time); }

Object* IconPool::Take(const Object& icon, Object* below, glm::vec3 position) {
  // A copy that was destroyed while it waited leaves an empty reference, which must go before
  // front() is used.
  std::erase_if(idle_, [](const Ref<Object>& idle) { return !idle; });
  Object* taken = nullptr;
  if (idle_.empty()) {
    taken = Object::Copy(&icon, below);
  } else {
    taken = idle_.front().Get();
    // A reused icon keeps the parent it has; below matters only for a new copy.
    idle_.erase(idle_.begin());
  }
  taken->SetWorldPosition(position);
  taken->SetActive(true);
  return taken;
}

void IconPool::GiveBack(Object* icon) {
  icon->SetActive(false);
  idle_.push_back(icon);
}

float UnitSize(const Object& object) {
  const Rect* rect = object.GetRect();
  const Canvas* canvas = rect ? rect->GetCanvas() : nullptr;
  return canvas ? canvas->Root().GetObject()->LocalScale().x : 1;
}
