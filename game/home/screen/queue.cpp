// What the home screen opens by itself comes one after another.
#include "engine/scene/scenes.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/strings.h"
#include "game/home/screen/main_menu.h"
#include "game/home/sections/home_screen_manager.h"
#include "game/levels/info/level_info_popup.h"
#include "game/levels/start/pre_game.h"
#include "platform/consent/consent.h"

using namespace engine;

void MainMenuScript::WhenFree(std::function<void()> show) { waiting_.push_back(std::move(show)); }

// One a frame: a scene that it asks for is open by the next.
void MainMenuScript::OnUpdate() {
  if (waiting_.empty() || IsCovered()) return;
  auto show = std::move(waiting_.front());
  waiting_.pop_front();
  show();
}

bool MainMenuScript::IsEnteringLevel() const {
  return PreGameScript::IsPreparing() || LevelInfoPopup::Instance ||
         Get<Qorv::HomeScreenManager>()->loadingPatchGameObject->IsActive();
}

bool MainMenuScript::IsCovered() const {
  return IsEnteringLevel() || IsStartGrantOpen() || IsShowingWelcomeScreen() ||
         checkingForProgressObject->IsActive() || Scenes::WillBeOpen(Strings::SCENE_CONSENT) ||
         Scenes::Open().size() > 1 || BackButtonScript::IsCovered(*this) ||
         IsCallPending("ConsentUnderway") || platform::Consent().IsFormShown();
}
