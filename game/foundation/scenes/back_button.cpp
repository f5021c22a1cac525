#include "game/foundation/scenes/back_button.h"

#include <algorithm>
#include <map>
#include <ranges>

#include "engine/core/log.h"
#include "engine/ui/keyboard.h"
#include "engine/ui/pointer.h"
#include "game/foundation/constants/tunables.h"
#include "game/foundation/scenes/go.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/foundation/timing/singleton.h"
#include "game/persistence/saved.h"

using engine::Component;
using MyGame::FTUEStates;

COMPONENT(BackButtonScript, (), ())
COMPONENT(ClosedByBack, (order_, onBack_), ())

namespace {

struct Screen {
  engine::Ref<Component> component;
  std::function<bool()> back, isShown;
  engine::Scene* GetScene() const { return component->GetObject()->GetScene(); }
  bool IsOpen() const { return component && component->IsActiveAndEnabled() && (!isShown || isShown()); }
  // Whether it took the press; also when it failed.
  bool Takes() const {
    bool isTaken = true;
    engine::Guard("Back key", [&] { isTaken = back(); });
    return isTaken;
  }
};

std::multimap<BackOrder, Screen>& Screens() {
  static std::multimap<BackOrder, Screen> screens;
  std::erase_if(screens, [](auto& entry) { return !entry.second.component; });
  return screens;
}

// A copy: an answer may open or close others.
std::multimap<BackOrder, Screen> OpenScreens() {
  auto open = Screens();
  std::erase_if(open, [](auto& entry) { return !entry.second.IsOpen(); });
  return open;
}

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
  Screens().insert({order, {screen, std::move(back), std::move(isShown)}});
}

bool BackButtonScript::IsCovered(BackOrder screen) {
  const auto open = OpenScreens();
  const auto below = open.find(screen);
  return below != open.end() && std::ranges::any_of(open, [&](const auto& entry) {
           return entry.first != screen && entry.second.GetScene() == below->second.GetScene();
         });
}

void ClosedByBack::OnCreate() {
  BackButtonScript::Answer(order_, this, [this] {
    for (const engine::Action& action : onBack_) action.Run();
    GetObject()->SetActive(false);
    return true;
  });
}

bool BackButtonScript::IsFTUE_On() {
  return Tunables::CurrentFTUEFlow != 1 && std::ranges::find(kBlocking, Saved::FTUE) != std::end(kBlocking);
}

void BackButtonScript::backButtonPressed(bool isButtonPress) {
  const auto open = OpenScreens();
  if (isButtonPress && IsFTUE_On() && !open.contains(BackOrder::Styling) && !open.contains(BackOrder::Intro))
    return;
  CloseTopmost(BackOrder::Ad);
}

bool BackButtonScript::CloseTopmost(BackOrder from) {
  const auto open = OpenScreens();
  for (const auto& [order, screen] : std::ranges::subrange(open.lower_bound(from), open.end())) {
    if (!screen.IsOpen()) continue;  // one before it has closed it
    for (auto [on, end] = open.equal_range(BackOrder::OnItsScreen); on != end; ++on)
      if (on->second.IsOpen() && on->second.GetScene() == screen.GetScene() && on->second.Takes())
        return true;
    if (screen.Takes()) return true;
  }
  return false;
}

void BackButtonScript::showStyleEvents() {
  LevelLoader::UnloadAdditive(Strings::SCENE_POPUP);
  GoStraightTo(Place::home, {.then = Place::style_events, .isFromLevel = true});
}
