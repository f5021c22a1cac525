/*
 * Adds the design mode controls to the styling screen and passes their taps on to popups, gallery
 * and sound. AddTo builds the layout, publishes it as Instance and moves two of its parts into the
 * screen's panel. From then on HandleBottomUI follows the opened canvas, and OnBack decides which
 * open thing a press closes.
 */
#include "game/boutique_gameplay/level/hud.h"

#include "engine/layout/layouts.h"
#include "engine/object/object.h"
#include "engine/scene/scenes.h"
#include "game/analytics/events/navigation.h"
#include "game/boutique_gameplay/gallery/creations_host.h"
#include "game/boutique_gameplay/level/pattern_switch.h"
#include "game/boutique_gameplay/level/questions.h"
#include "game/boutique_gameplay/level/toast_manager.h"
#include "game/boutique_gameplay/session/myd_manager.h"
#include "game/foundation/strings.h"
#include "game/persistence/saved.h"
#include "game/services/sound/sound_manager.h"

using namespace engine;

COMPONENT(MYDIngameHUDHandler,
          (handles, controls, tipsButtonMYD, myCreationsButton, musicIcon, soundOn, soundOff, instructions,
           patternSwitchHandler, quitPopup, dressUndoPopup, creations, petals),
          (OnBack, OnClickTips, OnClickMusic, OnClickMyCreations))

MYDIngameHUDHandler& MYDIngameHUDHandler::AddTo(Object& screen, Object& panel) {
  auto& hud = *Layouts::Make("design/level", &screen)->Get<MYDIngameHUDHandler>();
  // TellOfCanvas reaches the tips button through Instance, so this has to be set before a canvas
  // is told of.
  Instance = &hud;
  for (const auto& part : {hud.handles, hud.controls}) part->SetParent(&panel, false);
  hud.handles->SetSiblingIndex(0);

  hud.ShowSound();
  const bool hasCreations = MYDManager::SubmittedCount() > 0;
  hud.myCreationsButton->GetObject()->SetActive(hasCreations);
  if (hasCreations) hud.StartRoutine(hud.PointAtCreations());
  return hud;
}

Routine MYDIngameHUDHandler::PointAtCreations() {
  // The tip is shown once per installation, so it waits until the loader scene has gone and cannot
  // be spent behind it.
  co_await Until([] { return !Scenes::IsOpen(Strings::SCENE_GAMEPLAY_LOADER); });
  const char* tip = MYDStringConstants::MyCreationsBtnInfo;
  MYDToastManager::Tell(tip, tip, myCreationsButton.Get());
}

void MYDIngameHUDHandler::HandleBottomUI(MyGame::Category canvas) {
  // An empty list hides the row of garments.
  if (canvas != MyGame::Category::MYDPattern) patternSwitchHandler->Enable({});
  else patternSwitchHandler->Enable(MYDGameplayManager::Instance->GetMYDPatternSupportedRenderers());
}

bool MYDIngameHUDHandler::OnBack() {
  const bool asks = !quitPopup->GetObject()->IsActive();
  // One press closes one thing: the gallery is asked first, and the undo question just when the
  // gallery had nothing to close. With the quit question open, both are passed over and
  // OnBackPressed takes that question back.
  if (asks && (creations->HandleBackButton() || dressUndoPopup->HandleBackButton())) return false;
  quitPopup->OnBackPressed();
  return asks;
}

void MYDIngameHUDHandler::OnClickMusic() {
  SoundManager::Instance().ToggleSound(!Saved::IsSoundOn, true);
  QorvFireBaseEvents::TapMusic();
  // Comes after the toggle because the icon is chosen from the saved setting.
  ShowSound();
}

void MYDIngameHUDHandler::ShowSound() { musicIcon->SetSprite((Saved::IsSoundOn ? soundOn : soundOff).Get()); }

void MYDIngameHUDHandler::OnClickMyCreations() { creations->OpenGallery(); }
