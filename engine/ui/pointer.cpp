/*
 * Turns presses, moves, releases and wheel steps into calls on the interface components that take
 * them. An event looks for the foremost element at its place, canvas by canvas from the last to
 * the first, and then climbs the parents to the nearest component that takes that kind. What a
 * pointer holds is kept by its id in one shared state, so the targets chosen by Press serve the
 * later Move and Release. Targets are held as references and checked again before a call, because
 * an earlier handler may have removed or disabled them.
 */
#include "engine/ui/pointer.h"

#include <algorithm>
#include <glm/geometric.hpp>
#include <map>

#include "engine/core/log.h"
#include "engine/render/screen.h"
#include "engine/scene/scenes.h"
#include "engine/time/clock.h"
#include "engine/ui/canvas.h"
#include "engine/ui/clip.h"
#include "engine/ui/fade_group.h"
#include "engine/ui/graphic.h"

namespace engine {

COMPONENT(TapArea, (takes_), ())

void PointerTarget::OnAttach() { GetObject()->GetOrAdd<Rect>(); }

namespace {

// What a pointer is about.
struct Track : Pointer {
  // click and drag are chosen at the press and dropped when the pointer lets go. hover is renewed
  // by a press, a release and a move while up, so it stays as it is during a drag.
  Ref<PointerTarget> click, drag, hover;
  bool onInterface = false;
};

struct State {
  std::map<int, Track> pointers;
  bool enabled = true;
  // Of the last click.
  std::int64_t clickFrame = -1;
  int clickFinger = 0;
};
// Created at first use and never deleted, so it can still be used while other statics are
// destroyed at exit.
State& TheState() {
  static auto* state = new State;
  return *state;
}

template <class Call>
void Tell(const Ref<PointerTarget>& target, Call call) {
  if (PointerTarget* alive = target.Get(); alive && alive->IsActiveAndEnabled())
    Guard(alive->TypeName(), [&] { call(*alive); });
}

// The first enabled component whose kinds share a bit with the wanted ones. One that takes Clicks
// and Drags has 3: 3 & 2 finds it for a drag, 3 & 8 does not for the wheel. IsUsable is not asked,
// so an unusable one is found too and swallows the event.
PointerTarget* TargetOn(const Object& object, unsigned kind) {
  for (const auto& component : object.Components())
    if (auto* target = dynamic_cast<PointerTarget*>(component.get()))
      if (target->IsEnabled() && target->Takes() & kind) return target;
  return nullptr;
}

PointerTarget* TargetFrom(const Object* object, unsigned kind) {
  for (; object; object = object->Parent())
    if (PointerTarget* target = TargetOn(*object, kind)) return target;
  return nullptr;
}

// The nearest one that takes a drag or the wheel in this direction, else the nearest of all.
PointerTarget* DragTargetFrom(PointerTarget* nearest, glm::vec2 way, unsigned kind = PointerTarget::Drags) {
  // Goes on from the parent, since a search from the same object would find this target again and
  // never end.
  for (PointerTarget* at = nearest; at; at = TargetFrom(at->GetObject()->Parent(), kind))
    if (at->TakesDrag(way)) return at;
  return nearest;
}

void Hover(Track& track, PointerTarget* target) {
  if (track.hover == target) return;
  // The new target is stored before the old one hears of it, so a handler that asks the pointer
  // meets the new state.
  Tell(std::exchange(track.hover, target), [&](PointerTarget& left) { left.OnLeave(track); });
  Tell(track.hover, [&](PointerTarget& entered) { entered.OnEnter(track); });
}

void MoveTo(Track& track, glm::vec2 position) {
  // Needs the old position, so it comes before the next line.
  track.moved = position - track.position;
  track.position = position;
}

// A scene goes only between two frames: until then a quick second tap still finds it.
bool IsLeaving(const PointerTarget& target) {
  const std::string& scene = target.GetObject()->GetScene()->name;
  return Scenes::IsOpen(scene) && !Scenes::WillBeOpen(scene);
}

// Ends a press: release first, then the click, then the end of the drag. Each target is taken out
// of the track before its handler runs, so a handler that calls back into Pointer cannot cause the
// same event twice. A drag target that was only touched hears no OnDragEnd.
void LetGo(Track& track, bool click) {
  track.down = false;
  auto clicked = std::exchange(track.click, {});
  Tell(clicked, [&](PointerTarget& target) { target.OnRelease(track); });
  if (click && clicked && clicked->IsUsable() && !IsLeaving(*clicked))
    Tell(clicked, [&](PointerTarget& target) { target.OnClick(track); });
  auto dragged = std::exchange(track.drag, {});
  if (std::exchange(track.dragging, false))
    Tell(dragged, [&](PointerTarget& target) { target.OnDragEnd(track); });
}

}  // namespace

// ------------------------------------------------------------------------------------- what lies where

// Looks for the foremost element, children before their parent and later ones before earlier ones.
struct PointerSearch {
  const Canvas& canvas;
  glm::vec3 place;

  // open tells whether elements here may stop the pointer; it is passed by value, so a fade group
  // affects only its own branch. Children are searched even when the place is outside their
  // parent, because they may reach beyond it.
  Object* In(Object& object, bool open) const {
    if (Rect* rect = object.GetRect()) {
      // A separate canvas is left out here because ObjectAt searches it by itself; an enabled one
      // that is not separate is walked as part of this canvas.
      if (rect->canvas_ && rect->canvas_ != &canvas &&
          (rect->canvas_->IsSeparate() || !rect->canvas_->IsEnabled()))
        return nullptr;
      // A group that ignores its parents starts afresh: with open false, it takes the pointer
      // again if it blocks it, while any other group stays closed.
      if (rect->fade_ && rect->fade_->IsEnabled())
        open = (open || rect->fade_->IgnoresParents()) && rect->fade_->BlocksPointer();
      if (rect->clip_ && rect->clip_->IsEnabled() && !rect->clip_->Shows(place)) return nullptr;
    }
    auto children = object.Children();
    for (std::size_t i = children.size(); i-- > 0;)
      if (children[i]->IsActive())
        if (Object* found = In(*children[i], open)) return found;
    return open && Stops(object) ? &object : nullptr;
  }

  // Whether a clip above a canvas of its own order hides the place.
  bool Hidden(const Object& object) const {
    // Begins at the parent, because In looks at the clip on the canvas object itself.
    for (const Object* above = object.Parent(); above; above = above->Parent()) {
      const Rect* rect = above->GetRect();
      if (rect && rect->clip_ && rect->clip_->IsEnabled() && !rect->clip_->Shows(place)) return true;
    }
    return false;
  }

  // An element stops the pointer by a graphic that takes it or by an enabled target of any kind,
  // even one that shows nothing.
  bool Stops(const Object& object) const {
    const Rect* rect = object.GetRect();
    if (!rect || !rect->Area().Contains(rect->ToLocal(place))) return false;
    if (rect->graphic_ && rect->graphic_->IsEnabled() && rect->graphic_->TakesPointer()) return true;
    return TargetOn(object, ~0u) != nullptr;
  }
};

Object* Pointer::ObjectAt(glm::vec2 position) {
  // Pending layout has to run first, or the search would test outdated rectangles.
  Interface::Arrange();
  const auto& canvases = Canvas::InOrder();
  for (auto at = canvases.rbegin(); at != canvases.rend(); ++at) {
    Canvas& canvas = **at;
    if (!canvas.IsSeparate() || !canvas.TakesPointer()) continue;
    PointerSearch search{canvas, canvas.FromScreen(position)};
    if (search.Hidden(*canvas.GetObject())) continue;
    if (Object* found = search.In(*canvas.GetObject(), true)) return found;
  }
  return nullptr;
}

PointerTarget* Pointer::ClickTargetAt(glm::vec2 position) {
  // An unusable target gives null and not the next parent, as it swallows the tap.
  PointerTarget* target = TargetFrom(ObjectAt(position), PointerTarget::Clicks);
  return target && target->IsUsable() ? target : nullptr;
}

// ---------------------------------------------------------------------------------------------- what happens

void Pointer::Press(int id, glm::vec2 position) {
  if (!IsEnabled()) return;
  Track& track = TheState().pointers[id];
  // A second press without a release ends the first one without a click, so its targets still hear
  // the release.
  if (track.down) LetGo(track, false);
  track.id = id;
  MoveTo(track, position);
  // The way from where the pointer was last seen is no movement of this press.
  track.moved = {0, 0};
  track.pressedAt = position;
  track.down = true;
  // Comes before the search, so that what a listener closes is no longer found under the finger.
  anyPressed(track);
  Object* object = ObjectAt(position);
  track.onInterface = object != nullptr;
  Hover(track, TargetFrom(object, PointerTarget::Hovers));
  track.click = TargetFrom(object, PointerTarget::Clicks);
  track.drag = TargetFrom(object, PointerTarget::Drags);
  // OnTouch is told even to a target that is not usable; OnPress is not.
  Tell(track.drag, [&](PointerTarget& target) { target.OnTouch(track); });
  Tell(track.click, [&](PointerTarget& target) {
    if (target.IsUsable()) target.OnPress(track);
  });
}

void Pointer::Move(int id, glm::vec2 position) {
  if (!IsEnabled()) return;
  Track& track = TheState().pointers[id];
  track.id = id;
  MoveTo(track, position);
  if (!track.down) {
    Object* object = ObjectAt(position);
    track.onInterface = object != nullptr;
    return Hover(track, TargetFrom(object, PointerTarget::Hovers));
  }
  if (!track.drag) return;
  if (!track.dragging) {
    // A finger is never quite still.
    float slack = static_cast<float>(Screen::Size().x) / 90;
    // Measured from the press and not from the last event, so slow steps add up: on a screen 1080
    // pixels wide a drag begins at 12 pixels.
    glm::vec2 way = position - track.pressedAt;
    if (glm::length(way) < slack) return;
    // Only now is the direction known, so a parent that takes it may replace the target of the
    // press.
    track.drag = DragTargetFrom(track.drag.Get(), way);
    // An unusable target swallows the drag: without one, further moves do nothing until the next
    // press.
    if (!track.drag->IsUsable()) {
      track.drag = nullptr;
      return;
    }
    track.dragging = true;
    // What is dragged away under the finger is no longer clicked.
    if (track.click != track.drag)
      Tell(std::exchange(track.click, {}), [&](PointerTarget& target) { target.OnRelease(track); });
    Tell(track.drag, [&](PointerTarget& target) { target.OnDragBegin(track); });
  }
  // The move that begins a drag also delivers its first OnDrag.
  Tell(track.drag, [&](PointerTarget& target) { target.OnDrag(track); });
}

void Pointer::Release(int id, glm::vec2 position) {
  State& state = TheState();
  auto found = state.pointers.find(id);
  // Also ignores the release that comes after a Cancel.
  if (found == state.pointers.end() || !found->second.down) return;
  Track& track = found->second;
  MoveTo(track, position);
  Object* object = ObjectAt(position);
  // What one finger's click opens comes too late to be in the way of another one in the same frame.
  const bool isSecond = state.clickFrame == Time::Frame() && state.clickFinger != id;
  // The release must find the same target as the press, so a finger that slid to another button
  // clicks neither. If finger 0 clicked in this frame, finger 1 cannot, but finger 0 may again.
  const bool clicks =
      !isSecond && track.click && TargetFrom(object, PointerTarget::Clicks) == track.click.Get();
  if (clicks) {
    state.clickFrame = Time::Frame();
    state.clickFinger = id;
  }
  LetGo(track, clicks);
  // A finger that is up is nowhere.
  Hover(track, id == 0 ? TargetFrom(object, PointerTarget::Hovers) : nullptr);
}

void Pointer::Cancel(int id) {
  State& state = TheState();
  auto found = state.pointers.find(id);
  if (found == state.pointers.end()) return;
  if (found->second.down) LetGo(found->second, false);
  Hover(found->second, nullptr);
}

void Pointer::Scroll(glm::vec2 position, glm::vec2 steps) {
  if (!IsEnabled()) return;
  // The wheel belongs to no finger, so a temporary track carries the place and nothing is
  // remembered.
  Track track;
  track.position = position;
  Ref<PointerTarget> target =
      DragTargetFrom(TargetFrom(ObjectAt(position), PointerTarget::Scrolls), steps, PointerTarget::Scrolls);
  Tell(target, [&](PointerTarget& found) {
    if (found.IsUsable()) found.OnScroll(track, steps);
  });
}

void Pointer::SetEnabled(bool enabled) {
  // Cancel leaves the entries in the map, so this loop stays valid.
  if (!enabled)
    for (auto& [id, track] : TheState().pointers) Cancel(id);
  TheState().enabled = enabled;
}

bool Pointer::IsEnabled() { return TheState().enabled; }

int Pointer::Count() {
  return static_cast<int>(
      std::ranges::count_if(TheState().pointers, [](const auto& entry) { return entry.second.down; }));
}

const Pointer* Pointer::Find(int id) {
  auto found = TheState().pointers.find(id);
  return found == TheState().pointers.end() ? nullptr : &found->second;
}

bool Pointer::IsOverInterface(int id) {
  auto found = TheState().pointers.find(id);
  return found != TheState().pointers.end() && found->second.onInterface;
}

}  // namespace engine
