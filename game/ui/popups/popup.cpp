/*
 * Runs the popup scene from opening to unloading. On creation it pushes out an older popup and
 * signs up for the back key; on start it looks up the scene's argument and shows that panel.
 * Closing goes either at once through Unload or through a shrinking panel that ends in Unload, and
 * isLeaving_ makes sure the scene is asked to go only once. A callback waiting for the end of the
 * shrinking sits in afterClosing_.
 */
#include "game/ui/popups/popup.h"

#include <utility>

#include "engine/core/log.h"
#include "engine/scene/scenes.h"
#include "engine/settings/settings.h"
#include "engine/time/clock.h"
#include "engine/tween/interface.h"
#include "game/analytics/events/feedback.h"
#include "game/analytics/events/styling_screen.h"
#include "game/analytics/ga_helper.h"
#include "game/foundation/constants/level_rules.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/scenes/screens.h"
#include "game/foundation/strings.h"
#include "game/gamedata/state/game_datas.h"
#include "game/persistence/saved.h"
#include "game/persistence/scriptable_object_holder.h"
#include "game/ui/popups/dim.h"
#include "game/ui/popups/popup_transaction.h"

using namespace engine;

COMPONENT(PopUp, (dim, panels, shield),
          (Close, feedbackCloseClick, notEnoughSpaceOkCLick, onGracePlayPanelClick,
           closeMultiPlayerUnlockedPopup, closeMultiplayerPopup, openStore, onClickSTYLEDIARY,
           onClickSTYLEEVENT, closeUnlockPopup, getReward, goBack, onContinueClick, onLeaveClick,
           ShowMainmenu, HIDELOADING, onDownloadYesClick, Unload))

namespace {

// What is reported or noted when a panel opens.
void ReportPanel(const std::string& name) {
  if (name == Strings::POPUP_GRACEPLAY) {
    GAHelper::LogFireBaseEvent("graceplay_popup", "popup_shown", "1", true);
    Settings::SetInt("GRACEPLAY_SHOWN", 1);
  } else if (name == Strings::POPUP_CANVAS_SHIFT) {
    // While the saved value is 0 the first-time report is sent, otherwise the plain one.
    auto report = Saved::FTUECanvasShiftPopup != 0 ? &QorvFireBaseEvents::DisplayCanvasShiftPopup
                                                   : &QorvFireBaseEvents::DisplayFTUECanvasShiftPopup;
    report(GameScreen::ingame, "", GameAction::shown);
  } else if (name == Strings::POPUP_PNS_ALLOW_POPUP) {
    QorvFireBaseEvents::LogCustomPNS(GameAction::shown);
  }
}

}  // namespace

void PopUp::OnCreate() {
  // The older popup goes first, so its pending callback still runs while instance points to it.
  if (instance) instance->GiveWay();
  instance = this;
  BackButtonScript::Answer(BackOrder::Screen, this, [this] {
    // Without a panel nobody sees that there is a popup.
    if (!shown_) return false;
    OnBackButtonHandler();
    return true;
  });
}

void PopUp::OnStart() { activatePanel(); }

void PopUp::OnDestroy() {
  // Whatever it shows: another panel may have overtaken that one, which could then never come again.
  GameDatas::isStoragePopupActive = false;
  // A newer popup may have put itself here already, and must not be wiped out by the older one's
  // end.
  if (instance == this) instance = nullptr;
}

void PopUp::activatePanel() {
  const std::string& name = GetObject()->GetScene()->argument;
  LogInfo("[PopUp: ] activatePanel: {}", name);
  const PopupPanel* panel = PopupPanel::Find(name);
  if (!panel) {
    LogError("[PopUp: ] There is no panel {}", name);
    return Unload();  // nothing to see, so nothing that could be closed
  }
  Object* object = panels->Find(panel->object);
  back_ = panel->back;
  ReportPanel(name);
  SetActivePanel(object);
}

// back_ is left alone, so the key keeps the rule of the name the scene was opened with.
void PopUp::SetActivePanel(Object* panel) {
  if (shown_ && shown_ != panel) shown_->SetActive(false);
  shown_ = panel;
  panel->SetActive(true);
  dim->SetActive(true);
}

void PopUp::GiveWay() {
  if (!std::exchange(isLeaving_, true)) Scenes::Unload(Strings::SCENE_POPUP);
  GetObject()->SetActive(false);
  // Switching the object off cuts the shrinking short, and PopupTransaction drops its callback
  // when disabled, so the waiting one is called here.
  if (auto callback = std::exchange(afterClosing_, {})) callback();
}

void PopUp::Unload() {
  if (!std::exchange(isLeaving_, true)) LevelLoader::UnloadAdditive(Strings::SCENE_POPUP);
}

void PopUp::CloseWithTransition(std::function<void()> callback) {
  if (IsClosing()) return;
  auto* transaction = shown_ ? shown_->Get<PopupTransaction>() : nullptr;
  if (!transaction || !shown_->IsActive()) return Unload();
  afterClosing_ = std::move(callback);
  shield->SetActive(true);
  Dim::FadeOutIn(*GetObject());
  transaction->DisablePanel([this](bool) {
    Unload();
    // Emptied before the call, so that a popup opened from inside the callback cannot make GiveWay
    // run it a second time.
    if (auto closed = std::exchange(afterClosing_, {})) closed();
  });
}

// Covers both stages: the panel shrinking, and the scene on its way out.
bool PopUp::IsClosing() const {
  auto* transaction = shown_ ? shown_->Get<PopupTransaction>() : nullptr;
  return isLeaving_ || (transaction && transaction->IsClosing());
}

void PopUp::OnBackButtonHandler(std::function<void()> callback) {
  // Also ends the second call that comes when the result screen hands the key back while the panel
  // shrinks.
  if (back_ == PanelBack::StaysOpen || IsClosing()) return;
  if (Shows(Strings::POPUP_NOT_ENOUGH_SPACE) || Shows(ScriptableObjectHolder::POPUP_NOT_LOADED))
    QuitWithoutStorage();
  // First, because the result screen hands the key to this popup again.
  if (shown_ && shown_->IsActive()) CloseWithTransition(std::move(callback));
  auto* result = OpenScreen<ResultScreen>();
  if (back_ != PanelBack::ResultGoesOn || !result) return;
  const GameMode mode = CurrentLevel::mode;
  const bool isRegular = mode == GameMode::SinglePlayer || mode == GameMode::Multiplayer;
  const bool isEvent = mode == GameMode::SpecialEvents || mode == GameMode::SpecialChallenge;
  // With 20 levels the last position is 19: 19 >= 20 - 1 sends the key to HandleBackButton, while
  // 18 still goes on to the next level.
  const bool wasLast = isRegular && CurrentLevel::position >= LevelRules::GetMaxLevel(mode) - 1;
  wasLast || isEvent ? result->HandleBackButton() : result->OnClickNextButton();
}
