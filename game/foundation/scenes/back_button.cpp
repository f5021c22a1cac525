/*
 * Gathers answers to the back key from components anywhere in the game and offers a press to the
 * open ones, topmost first, until one takes it. Components register through Answer, or by being a
 * ClosedByBack. A press runs from OnUpdate through backButtonPressed, which may drop it during the
 * tutorial states, to CloseTopmost.
 */
#include "game/foundation/scenes/back_button.h"

#include <algorithm>

#include "engine/core/log.h"
#include "engine/ui/keyboard.h"
#include "engine/ui/pointer.h"
#include "game/foundation/constants/tunables.h"
#include "game/foundation/scenes/go.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/scenes/screens.h"
#include "game/foundation/strings.h"
#include "game/foundation/timing/singleton.h"
#include "game/persistence/saved.h"

using engine::Component;
using MyGame::FTUEStates;

COMPONENT(BackButtonScript, (), ())
COMPONENT(ClosedByBack, (order_, onBack_), ())

namespace {

// One registered answer. `back` says whether it used up the press; `isShown` may be empty and
// narrows down when the component counts as open.
struct Closable {
  BackOrder order;
  engine::Ref<Component> component;
  std::function<bool()> back, isShown;
  engine::Scene* GetScene() const { return component->GetObject()->GetScene(); }
  bool IsOpen() const { return component && component->IsActiveAndEnabled() && (!isShown || isShown()); }
  // Whether it took the press; also when it failed.
  bool Takes() const {
    // Stays true if the answer throws inside Guard, so a failure does not pass the press on to a
    // screen below.
    bool isTaken = true;
    engine::Guard("Back key", [&] { isTaken = back(); });
    return isTaken;
  }
};

std::vector<Closable>& Screens() {
  static std::vector<Closable> screens;
  // Entries are dropped here once their component is destroyed, so nobody has to unregister.
  // IsCovered needs this, as GetScene goes through the component unchecked.
  std::erase_if(screens, [](const Closable& screen) { return !screen.component; });
  return screens;
}

// The topmost first. A copy: an answer may open or close others.
std::vector<Closable> OpenScreens() {
  std::vector<Closable> open = Screens();
  std::erase_if(open, [](const Closable& screen) { return !screen.IsOpen(); });
  const std::vector<engine::Scene*> scenes = engine::Scenes::Open();
  std::ranges::stable_sort(open, {}, [&](const Closable& screen) {
    // What lies over all scenes may belong to any of them, or to none.
    const bool isOverAll = screen.order < BackOrder::OnItsScreen;
    // Lower comes first. With three open scenes, a screen in the last one gets 1 and in the first
    // one 3, and BackOrder decides within a scene. A scene that is not in the list gives 0, level
    // with what lies over all.
    return std::pair(isOverAll ? 0 : scenes.end() - std::ranges::find(scenes, screen.GetScene()),
                     screen.order);
  });
  return open;
}

// While Saved::FTUE is one of these, the key is ignored, apart from the exceptions in
// backButtonPressed.
constexpr FTUEStates kBlocking[] = {FTUEStates::Start,           FTUEStates::WelcomeScreen,
                                    FTUEStates::LevelInfoScreen, FTUEStates::GameplayScreen,
                                    FTUEStates::FTUE2Start,      FTUEStates::FTUE2WelcomeScreen,
                                    FTUEStates::FTUE2Level};

// The key is off whenever taps are: while a level is prepared, and on a screen that has been asked to go.
bool TakesInput() {
  const engine::Scene* screen = engine::Scenes::Active();
  return engine::Pointer::IsEnabled() && (!screen || engine::Scenes::WillBeOpen(screen->name));
}

}  // namespace

void BackButtonScript::OnCreate() { BecomeTheOne(instance, this); }

void BackButtonScript::OnUpdate() {
  if (engine::Keyboard::BackPressed() && TakesInput()) backButtonPressed(true);
}

void BackButtonScript::Answer(BackOrder order, Component* screen, std::function<bool()> back,
                              std::function<bool()> isShown) {
  Screens().push_back({order, screen, std::move(back), std::move(isShown)});
}

bool BackButtonScript::IsCovered(const Component& screen) {
  return std::ranges::any_of(Screens(), [&](const Closable& other) {
    // Entries of the order Screen are passed over, so plain screens do not cover one another.
    return other.order != BackOrder::Screen && other.GetScene() == screen.GetObject()->GetScene() &&
           other.IsOpen();
  });
}

void ClosedByBack::OnCreate() {
  // Holding `this` works because the entry is skipped once the component is gone. If an action
  // throws, the object stays active, yet the press counts as taken.
  BackButtonScript::Answer(order_, this, [this] {
    for (const engine::Action& action : onBack_) action.Run();
    GetObject()->SetActive(false);
    return true;
  });
}

bool BackButtonScript::IsFTUE_On() {
  // Flow 1 is never blocked, whatever state is saved.
  return Tunables::CurrentFTUEFlow != 1 && std::ranges::find(kBlocking, Saved::FTUE) != std::end(kBlocking);
}

void BackButtonScript::backButtonPressed(bool isButtonPress) {
  // Only a real key press is held back; a call with false goes straight on. StylingScreen and the
  // intro scene answer the key even in a blocking state.
  if (isButtonPress && IsFTUE_On() && !OpenScreen<StylingScreen>() &&
      !engine::Scenes::IsOpen(Strings::SCENE_INTRO))
    return;
  CloseTopmost(BackOrder::Ad);
}

bool BackButtonScript::CloseTopmost(BackOrder from) {
  // Stops at the first screen that takes the press; one that answers false lets it go on to the
  // next. False in the end means that nobody took it.
  return std::ranges::any_of(OpenScreens(), [from](const Closable& screen) {
    // One before it may have closed it.
    return screen.order >= from && screen.IsOpen() && screen.Takes();
  });
}

void BackButtonScript::showStyleEvents() {
  LevelLoader::UnloadAdditive(Strings::SCENE_POPUP);
  GoStraightTo(Place::home, {.then = Place::style_events, .isFromLevel = true});
}
