#include "game/foundation/scenes/back_button.h"

#include <algorithm>
#include <map>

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

namespace {

struct Screen {
  engine::Ref<Component> component;
  std::function<bool()> back;
  bool IsOpen() const { return component && component->IsActiveAndEnabled(); }
};

std::multimap<BackOrder, Screen>& Screens() {
  static std::multimap<BackOrder, Screen> screens;
  std::erase_if(screens, [](auto& entry) { return !entry.second.component; });
  return screens;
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

void BackButtonScript::Answer(BackOrder order, Component* screen, std::function<bool()> back) {
  Screens().insert({order, {screen, std::move(back)}});
}

bool BackButtonScript::IsFTUE_On() {
  return Tunables::CurrentFTUEFlow != 1 && std::ranges::find(kBlocking, Saved::FTUE) != std::end(kBlocking);
}

void BackButtonScript::backButtonPressed(bool isButtonPress) {
  auto open = Screens();
  std::erase_if(open, [](auto& entry) { return !entry.second.IsOpen(); });
  if (isButtonPress && IsFTUE_On() && !open.contains(BackOrder::Styling) && !open.contains(BackOrder::Intro))
    return;
  for (auto& [order, screen] : open) {
    bool isTaken = true;  // also by one that fails
    engine::Guard("Back key", [&] { isTaken = screen.back(); });
    if (isTaken) return;
  }
}

void BackButtonScript::showStyleEvents() {
  LevelLoader::UnloadAdditive(Strings::SCENE_POPUP);
  GoStraightTo(Place::home, {.then = Place::style_events, .isFromLevel = true});
}
