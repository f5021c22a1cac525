/*
 * Shows tips in a single bubble and remembers in the settings which ones were used. Tell is the
 * once-only way in and leads to ShowToast, which fills, places and animates the bubble. HideToast
 * ends it, called by any press or by a timer. The key, source and target are kept so that the
 * bubble can be placed again and its hiding logged.
 */
#include "game/boutique_gameplay/level/toast_manager.h"

#include "engine/object/object.h"
#include "engine/settings/settings.h"
#include "engine/tween/objects.h"
#include "engine/ui/pointer.h"
#include "game/analytics/events/design_mode.h"
#include "game/boutique_gameplay/level/hud.h"
#include "game/boutique_gameplay/session/myd_manager.h"
#include "game/foundation/styling/sections.h"

using namespace engine;
using Tips = MYDStringConstants;

COMPONENT(MYDToastManager, (toastUI, arrowRect, text, aboveHandles, belowDress), ())

bool IsFirstTimeFor(const std::string& key) {
  // Asking already uses the key up: the first call stores 1 and saves at once, and later calls
  // answer false. Ask just when the tip can really be shown.
  if (Settings::GetInt(key) == 1) return false;
  Settings::SetInt(key, 1);
  Settings::Save();
  return true;
}

void MYDToastManager::OnCreate() {
  Instance = this;
  defaultToastPos = toastUI->AnchoredPosition();
  Pointer::anyPressed.Add(this, [this](const Pointer&) { HideToast(); });
}

bool MYDToastManager::Tell(const std::string& key, const std::string& source, Rect* anchorTarget) {
  // The bubble is checked first, so a screen without one does not use the tip up.
  if (!Instance || !IsFirstTimeFor(key)) return false;
  Instance->ShowToast(key, source, anchorTarget);
  return true;
}

void MYDToastManager::TellOfCanvas(MyGame::Category canvas) {
  using enum MyGame::Category;
  switch (canvas) {
    case Skintone:
      if (IsFirstTimeFor("myd_skintone_toast")) Tell(Tips::MYD_Toast_Skintone, Tips::MYD_Toast_Skintone);
      break;
    case MYDDress: Tell(Tips::MYD_Toast_Dressup, "myd_dressup_help"); break;
    case MYDSleeve: Tell(Tips::MYD_Toast_Sleeves, "myd_sleeve_help"); break;
    case MYDPattern: Tell(Tips::MYD_Toast_Patterns, "myd_pattern_help"); break;
    default:
      // This tip points at a button of the level's HUD, which therefore has to exist when such a
      // canvas is opened.
      if (IsMYDCustomisableCategory(canvas) && MYDManager::SettingsOf(canvas).allowMultipleItems)
        Tell(Tips::Instructions, Tips::Instructions, MYDIngameHUDHandler::Instance->tipsButtonMYD.Get());
  }
}

void MYDToastManager::ShowToast(const std::string& key, const std::string& source, Rect* anchorTarget) {
  m_key = key;
  source_ = source;
  anchorTarget_ = anchorTarget;
  text->SetKey(key);
  Object* bubble = toastUI->GetObject();
  bubble->SetActive(true);
  RefreshAnchorPlacement();
  Tweens::Kill(bubble);
  bubble->SetLocalScale(glm::vec3(0));
  tween::Scale(bubble, 1, 0.3f).Ease(Ease::OutBack);
  // Drops the timer of an earlier tip, which would otherwise take this one away before its own 99
  // seconds are over.
  CancelCalls();
  CallLater("HideToast", 99, [this] { HideToast(); });
  QorvFireBaseEvents::MYD_DisplayToastPopup("shown", key, source);
}

void MYDToastManager::HideToast() {
  // Presses arrive here with no tip on show as well; without this check each would log a "hide".
  if (!toastUI->GetObject()->IsActive()) return;
  toastUI->GetObject()->SetActive(false);
  QorvFireBaseEvents::MYD_DisplayToastPopup("hide", m_key, source_);
}

void MYDToastManager::RefreshAnchorPlacement() {
  arrowRect->GetObject()->SetActive(static_cast<bool>(anchorTarget_));
  // These two tips have fixed places, which win over a button given as target.
  if (m_key == Tips::MYD_Toast_Customise || m_key == Tips::LookSaved) {
    const Rect& place = m_key == Tips::LookSaved ? *belowDress : *aboveHandles;
    return toastUI->GetObject()->SetLocalPosition(place.GetObject()->LocalPosition());
  }
  if (!anchorTarget_) return toastUI->SetAnchoredPosition(defaultToastPos);
  constexpr float ButtonTipGap = 32;
  const Rect& space = *toastUI->Parent();
  const Box button = anchorTarget_->BoundsIn(space);
  // A button exactly in the middle counts as right, and its bubble goes to the left.
  const float side =
      button.Center().x < space.Area().Center().x ? 1 : -1;  // of the button, where there is room
  // Measured from centre to centre. With the space centred on 0, a button 100 wide at -300 and a
  // bubble 400 wide, side is 1 and away is 250 + 32 = 282. The bubble goes to -18 and the arrow to
  // -200, the edge facing the button.
  const float away = (button.Size().x + toastUI->Size().x) / 2 + ButtonTipGap;
  toastUI->GetObject()->SetLocalPosition({button.Center() + glm::vec2(side * away, 0), 0});
  arrowRect->GetObject()->SetLocalPosition({-side * toastUI->Size().x / 2, 0, 0});
}
