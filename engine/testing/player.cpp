/*
 * Plays the game from code the way a person would: it finds objects by name, makes sure a finger
 * can get at them, sends pointer and key input and runs frames. A tap goes from Find through Reach
 * to TapAt, which presses, runs a frame, releases and runs another. Time passes only through
 * Frame, on which the waiting and touching functions build. What cannot be done throws a
 * PlayerError that says why.
 */
#include "engine/testing/player.h"

#include <fmt/core.h>

#include <algorithm>

#include "engine/app/engine.h"
#include "engine/core/nearest.h"
#include "engine/files/files.h"
#include "engine/render/camera.h"
#include "engine/render/screen.h"
#include "engine/scene/background.h"
#include "engine/scene/scenes.h"
#include "engine/ui/canvas.h"
#include "engine/ui/keyboard.h"
#include "engine/ui/label.h"
#include "engine/ui/pointer.h"
#include "engine/ui/scroll_view.h"

namespace engine {

namespace {

template <class... Args>
[[noreturn]] void Fail(fmt::format_string<Args...> text, Args&&... args) {
  throw PlayerError(fmt::format(text, std::forward<Args>(args)...));
}

// Parents come before their children, and the persistent objects after those of the open scenes;
// Find relies on this order when several objects match. The call must not add or remove top
// objects, because the lists are walked in place.
void ForEachObject(const std::function<void(Object*)>& call) {
  std::function<void(Object*)> visit = [&](Object* object) {
    call(object);
    for (Object* child : object->Children()) visit(child);
  };
  std::vector<Scene*> scenes = Scenes::Open();
  scenes.push_back(&World::Persistent());
  for (const Scene* scene : scenes)
    for (Object* top : scene->Roots()) visit(top);
}

bool Matches(const Object& object, const std::string& name) {
  if (object.name == name) return true;
  // The cheap test of the ending avoids building the path for most objects that do not match.
  if (name.find('/') == name.npos || !name.ends_with(object.name)) return false;
  const std::string path = object.Path();
  // The added slash lets only whole names match: for Menu/Panel/Play, "Panel/Play" fits and
  // "nel/Play" does not.
  return path == name || path.ends_with("/" + name);
}

// In pixels from the lower left, at fractions of an element; the place of what is no element.
glm::vec2 ScreenPlace(const Object& object, glm::vec2 share) {
  const Rect* rect = object.GetRect();
  Camera* camera = Camera::Main();
  if (!rect) return camera ? glm::vec2(camera->WorldToScreen(object.WorldPosition())) : glm::vec2(0);
  auto corners = rect->WorldCorners();
  // Goes along the two edges from corner 0, so it also holds for a turned element. With corner 0
  // at (100, 50), corner 3 at (300, 50) and corner 1 at (100, 90), the share (0.2, 0.5) gives
  // (140, 70).
  glm::vec3 place = corners[0] + (corners[3] - corners[0]) * share.x + (corners[1] - corners[0]) * share.y;
  if (const Canvas* canvas = rect->GetCanvas()) return canvas->ToScreen(place);
  return glm::vec2(place);
}

// The object counts as inside itself; null is inside nothing.
bool IsInside(const Object* object, const Object& whole) {
  while (object && object != &whole) object = object->Parent();
  return object;
}

// Where a finger reaches an object, to tap it or to drag it by whatever lies on it; throws where it does not.
glm::vec2 Reach(const Object& object, bool toDrag = false) {
  if (!object.IsActiveInHierarchy()) {
    // Climbs to the nearest switched-off object. There must be one, or the test above would not
    // have led here, so the climb ends before null.
    const Object* hidden = &object;
    while (hidden->IsActive()) hidden = hidden->Parent();
    Fail("{} cannot be pressed: {} is hidden", object.Path(), hidden == &object ? "it" : hidden->Path());
  }
  Interface::Prepare();
  // May belong to a parent: tapping the text on a button means tapping the button.
  auto* wanted = object.GetInParents<PointerTarget>();
  glm::vec2 screen(Screen::Size()), middle = ScreenPlace(object, {0.5f, 0.5f});
  // A player also finds what is only partly covered.
  for (glm::vec2 share : {glm::vec2(0.5f), {0.2f, 0.5f}, {0.8f, 0.5f}, {0.5f, 0.2f}, {0.5f, 0.8f}}) {
    glm::vec2 place = ScreenPlace(object, share);
    if (place.x < 0 || place.y < 0 || place.x >= screen.x || place.y >= screen.y) continue;
    // What is no element needs a place that no interface object covers. A drag accepts anything
    // within the object, while a tap must arrive at exactly the wanted target.
    bool free = !object.GetRect() ? !Pointer::ObjectAt(place)
                : toDrag          ? IsInside(Pointer::ObjectAt(place), object)
                                  : wanted && Pointer::ClickTargetAt(place) == wanted;
    if (free && Pointer::IsEnabled()) return place;
  }
  // No place was free. From here on the reasons are told apart, judged by the middle alone;
  // switched-off input comes late, so that a more particular reason is named first.
  if (middle.x < 0 || middle.y < 0 || middle.x >= screen.x || middle.y >= screen.y)
    Fail("{} cannot be pressed: it is outside the screen, at {:.0f} {:.0f}", object.Path(), middle.x,
         middle.y);
  if (object.GetRect() && !wanted) Fail("{} cannot be pressed: nothing there takes a tap", object.Path());
  if (wanted && !wanted->IsUsable()) Fail("{} cannot be pressed: it is disabled", object.Path());
  const Object* above = Pointer::ObjectAt(middle);
  Fail("{} cannot be pressed: {}", object.Path(),
       !Pointer::IsEnabled() ? "input is switched off"
       : above               ? above->Path() + " covers it"
                             : "the pointer goes through it");
}

}  // namespace

// ---------------------------------------------------------------------------------------------- time

void Player::Load(const std::string& scene) {
  // This only queues the request; the scene has to be open once the frame has ended, which the
  // next check demands.
  Scenes::Load(scene);
  Engine::EndFrame();
  if (!Scenes::IsOpen(scene)) Fail("there is no scene {}", scene);
  // Runs the starts of the new objects before the caller goes on.
  Frame();
}

void Player::Frame(double seconds) {
  constexpr double kMostBehind = 1;
  // Game time since background work was last waited for, shared by all callers. Three frames of
  // 0.4 add up to 1.2, so the third waits for the work and sets this back to 0.
  static double behind = 0;
  behind += seconds;
  if (waitsForWork || behind > kMostBehind) {
    Background::Finish();
    behind = 0;
  }
  Engine::Step(seconds);
  Engine::EndFrame();
}

void Player::Wait(double seconds) {
  constexpr double frame = 1.0 / 60;
  // The last frame takes the rest: 0.02 seconds become one frame of 1/60 and one of about 0.0033.
  // The small limit keeps rounding from adding a frame of almost no length.
  for (; seconds > 1e-9; seconds -= frame) Frame(std::min(seconds, frame));
}

void Player::WaitFor(const std::function<bool()>& condition, double limit) {
  constexpr double frame = 1.0 / 60;
  // The condition is asked before the first frame, so one that already holds costs no time.
  for (double waited = 0; !condition(); waited += frame) {
    if (waited > limit) Fail("waited {} seconds in vain", limit);
    Frame(frame);
  }
}

// ---------------------------------------------------------------------------------------------- seeing

Object& Player::Find(const std::string& name) {
  // The first match that is shown wins; a hidden one is returned only when none is shown. The
  // reference is good as long as the object lives, so look it up again after frames that may
  // destroy it.
  Object *shown = nullptr, *hidden = nullptr;
  std::vector<std::string> names;
  ForEachObject([&](Object* object) {
    names.push_back(object->name);
    if (!Matches(*object, name)) return;
    Object*& place = object->IsActiveInHierarchy() ? shown : hidden;
    if (!place) place = object;
  });
  if (!shown && !hidden) Fail("there is no object {}{}", name, DidYouMean(name, names));
  return shown ? *shown : *hidden;
}

// An unknown name gives false here, where Find would throw.
bool Player::IsShown(const std::string& name) {
  bool shown = false;
  ForEachObject([&](Object* object) { shown |= object->IsActiveInHierarchy() && Matches(*object, name); });
  return shown;
}

std::string Player::TextOf(const std::string& name) {
  const Object& object = Find(name);
  auto* label = object.GetInChildren<Label>(false);
  if (!label) label = object.GetInChildren<Label>(true);
  if (!label) Fail("{} shows no text", object.Path());
  return label->Text();
}

Pixels Player::Look() {
  Interface::Prepare();
  Engine::Draw();
  return Screen::TakePicture();
}

void Player::SaveLook(const std::string& file) {
  if (!Files::Write(file, Look().EncodePng())) Fail("{} cannot be written", file);
}

// ---------------------------------------------------------------------------------------------- touching

void Player::ScrollTo(const Object& element) {
  // The element must lie in a canvas; this is not checked.
  const Object& canvas = *element.GetInParents<Canvas>()->GetObject();
  // Dividing by the canvas's scale turns the world distance into canvas units: canvas at 540,
  // element at 240 and scale 2 give 150.
  const float belowTheMiddle =
      (canvas.WorldPosition().y - element.WorldPosition().y) / canvas.WorldMatrix()[1].y;
  for (const Object* around = element.Parent(); around; around = around->Parent())
    if (auto* list = around->Get<ScrollView>()) {
      // Vertical content moves up by that distance, bringing the element towards the middle, but
      // never below 0: from 100 it goes to 250.
      if (!list->vertical) list->Show(*element.GetRect());
      else list->content->SetAnchoredY(std::max(list->content->AnchoredPosition().y + belowTheMiddle, 0.f));
    }
  Wait(0.5);
}

// The frame between press and release lets the game see the finger down; the one after lets it
// react before the caller looks.
void Player::TapAt(glm::vec2 position) {
  Pointer::Press(0, position);
  Frame();
  Pointer::Release(0, position);
  Frame();
}

void Player::DragAt(glm::vec2 from, glm::vec2 to, double seconds) {
  Pointer::Press(0, from);
  // Half a second gives 30 steps. For 0.01 seconds the product is cut to 0, so 2 steps of 0.005
  // are taken.
  int steps = std::max(2, static_cast<int>(seconds * 60));
  for (int i = 1; i <= steps; ++i) {
    Frame(seconds / steps);
    // Moves after the frame, so the first frame sees the finger resting at the start; the last
    // step lands on the end.
    Pointer::Move(0, from + (to - from) * (static_cast<float>(i) / static_cast<float>(steps)));
  }
  Pointer::Release(0, to);
  Frame();
}

void Player::Tap(const std::string& name) { TapAt(Reach(Find(name))); }

void Player::Hold(const std::string& name, double seconds) {
  // Worked out once: the finger stays there even if the object moves away.
  glm::vec2 place = Reach(Find(name));
  Pointer::Press(0, place);
  Wait(seconds);
  Pointer::Release(0, place);
  Frame();
}

void Player::Drag(const std::string& name, glm::vec2 by, double seconds) {
  const Object& object = Find(name);
  glm::vec2 from = Reach(object, true);
  const Canvas* canvas = object.GetRect() ? object.GetRect()->GetCanvas() : nullptr;
  // The distance is in canvas units for an element and in pixels otherwise. At 2 pixels per unit,
  // 100 becomes 200.
  float scale = canvas ? const_cast<Canvas*>(canvas)->Root().PixelsPerUnit() : 1;
  DragAt(from, from + by * scale, seconds);
}

void Player::Type(const std::string& name, const std::string& text) {
  // The tap ends with a frame, so the field has had its chance to react before the text arrives.
  Tap(name);
  Keyboard::Type(text);
  Frame();
}

void Player::PressBack() {
  Keyboard::Press(Key::Back);
  Frame();
}

}  // namespace engine
