/*
 * Asks the engine's own hit test what a finger would meet, so that a control covered by another or
 * lying off the screen is not offered. Reachable tries several points of each target and keeps the
 * first that lands. InTheLists builds on it with drags, View with clicks. Nothing is kept between
 * calls, so a result describes only the moment it was taken.
 */
#include "tests/monkey/reach.h"

#include "engine/render/camera.h"
#include "engine/render/screen.h"
#include "engine/render/sprite_renderer.h"
#include "engine/scene/scenes.h"
#include "engine/ui/button.h"
#include "engine/ui/canvas.h"
#include "engine/ui/scroll_view.h"

using namespace engine;

namespace monkey {
namespace {

bool IsOnTheScreen(glm::vec2 place) {
  const glm::vec2 screen(Screen::Size());
  return place.x >= 0 && place.y >= 0 && place.x < screen.x && place.y < screen.y;
}

bool Meets(PointerTarget& target, PointerTarget::Kind kind, glm::vec2 place) {
  if (!IsOnTheScreen(place)) return false;
  if (kind == PointerTarget::Clicks) return Pointer::ClickTargetAt(place) == &target;
  // The object hit may be a child of the target, so the climb through its parents accepts the
  // target itself or whatever lies inside it.
  const Object* at = Pointer::ObjectAt(place);
  while (at && at != target.GetObject()) at = at->Parent();
  return at != nullptr;
}

}  // namespace

std::vector<Control> Reachable(PointerTarget::Kind kind) {
  std::vector<Control> found;
  if (!Pointer::IsEnabled()) return found;
  Interface::Prepare();
  for (PointerTarget* target : Object::FindAll<PointerTarget>()) {
    const Rect* rect = target->GetObject()->GetRect();
    if (!target->IsActiveAndEnabled() || !target->IsUsable() || !(target->Takes() & kind)) continue;
    if (!rect || !rect->GetCanvas()) continue;
    const auto corner = rect->WorldCorners();
    // The middle comes first, then points a tenth in from each edge, for a target whose middle is
    // covered. With corners 0, 1 and 3 at (0,0), (0,100) and (200,0), the share {0.1, 0.5} gives
    // (20,50) on the canvas.
    for (glm::vec2 share : {glm::vec2(0.5f), {0.1f, 0.5f}, {0.9f, 0.5f}, {0.5f, 0.1f}, {0.5f, 0.9f}}) {
      const glm::vec2 place = rect->GetCanvas()->ToScreen(corner[0] + (corner[3] - corner[0]) * share.x +
                                                          (corner[1] - corner[0]) * share.y);
      if (!Meets(*target, kind, place)) continue;
      found.push_back({target->GetObject()->Path(), place});
      break;
    }
  }
  return found;
}

std::vector<Control> InTheWorld() {
  std::vector<Control> found;
  for (const Camera* camera : Object::FindAll<Camera>())
    for (const SpriteRenderer* sprite : Object::FindAll<SpriteRenderer>()) {
      if (!camera->IsActiveAndEnabled() || !sprite->IsActiveAndEnabled()) continue;
      const glm::vec2 place = camera->WorldToScreen(sprite->GetObject()->WorldPosition());
      if (IsOnTheScreen(place) && !Pointer::ObjectAt(place))
        found.push_back({sprite->GetObject()->Path(), place});
    }
  return found;
}

std::vector<const Object*> InTheLists() {
  std::vector<const Object*> found;
  // Two drag targets within one list add its buttons twice.
  for (const Control& control : Reachable(PointerTarget::Drags))
    if (const auto* list = Pointer::ObjectAt(control.place)->GetInParents<ScrollView>())
      for (const Button* button : list->GetObject()->GetAllInChildren<Button>(false))
        found.push_back(button->GetObject());
  return found;
}

std::string OpenScenes() {
  std::string names;
  for (const Scene* scene : Scenes::Open()) names += (names.empty() ? "" : "+") + scene->name;
  return names;
}

std::string View() {
  std::string view = OpenScenes();
  // Only paths go in, not places, so a control that merely shifts leaves the text the same.
  for (const Control& control : Reachable(PointerTarget::Clicks)) view += " " + control.path;
  return view;
}

}  // namespace monkey
