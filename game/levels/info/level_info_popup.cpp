/*
 * Keeps one popup with a level card in it and makes its four buttons start the level.
 * CreateInfoPopup makes the popup if there is none, and ShowTip fills and wires it the first time
 * only. A tap then closes the card and runs the stored action; when the level opens, the
 * levelOpening event leads to the reports in TriggerFirebase.
 */
#include "game/levels/info/level_info_popup.h"

#include <utility>

#include "engine/core/log.h"
#include "engine/core/text.h"
#include "engine/layout/layouts.h"
#include "game/analytics/events/first_steps.h"
#include "game/analytics/events/level_start_end.h"
#include "game/analytics/events/navigation.h"
#include "game/analytics/shared_values.h"
#include "game/foundation/scenes/gameplay_loading.h"
#include "game/gamedata/state/game_datas.h"
#include "game/levels/info/level_info_panel.h"
#include "game/persistence/saved.h"

using namespace engine;

COMPONENT(LevelInfoPopup,
          (m_LevelInfoPanel, m_CloseButton, m_CloseButtonBack, m_FtueCloseButton, m_CoolButton), ())

void LevelInfoPopup::CreateInfoPopup(std::function<void()> onClose) {
  LogInfo("CallingPopup");
  if (!Instance) {
    LogInfo("No popup");
    Object* popup = Layouts::Make("Prefab/Popups/LevelInfoPopup");
    // Without a popup the action is not run either, so nothing starts.
    if (!popup) return;
    Instance = popup->Get<LevelInfoPopup>();
    LogInfo("CreatingNewPopup");
  }
  Instance->ShowTip(std::move(onClose));
}

void LevelInfoPopup::ShowTip(std::function<void()> onClose) {
  if (!std::exchange(m_NotFirstTime, true)) {
    m_LevelInfoPanel->InitCustomerRequest();
    onClose_ = std::move(onClose);
    StartLevelBy(*m_CloseButton, &LevelInfoPanel::OnClickCloseButton);
    StartLevelBy(*m_CloseButtonBack, &LevelInfoPanel::OnClickCloseButton);
    StartLevelBy(*m_FtueCloseButton, &LevelInfoPanel::HideTipPanel);
    StartLevelBy(*m_CoolButton, &LevelInfoPanel::HideTipPanel);
    // Added once, together with the buttons, so a second showing does not report the same start
    // twice.
    GameplayLoading::levelOpening.Add(this, &LevelInfoPopup::TriggerFirebase);
  }
  isAnswered_ = false;
  m_LevelInfoPanel->ShowTipPanel(false, true);
}

// The card closes first: that marks a new player's first level, which the start then reports.
void LevelInfoPopup::StartLevelBy(Button& button, void (LevelInfoPanel::*close)()) {
  button.Actions().clear();
  button.clicked.Add(this, [this, close] {
    // The answer is marked last, so a tap while the lines come in is ignored without being used
    // up: the next tap starts the level, and one after that finds the mark and does nothing.
    if (!onClose_ || m_LevelInfoPanel->IsAppearing() || std::exchange(isAnswered_, true)) return;
    (m_LevelInfoPanel.Get()->*close)();
    // Called where it is kept and not moved out, because a later showing runs it again.
    onClose_();
  });
}

void LevelInfoPopup::CloseButtonHandler(const std::string& buttonsource) {
  QorvFireBaseEvents::DisplayLevelInfoPopup("tap", buttonsource, LevelInfoSource(true));
}

void LevelInfoPopup::TriggerFirebase() {
  QorvFireBaseEvents::LogLevelStart(LevelInfoSource(true), GameDatas::eventName);
  QorvFireBaseEvents::TriggerLoadingScreenEvent("before_gameplay_screen");
  if (std::exchange(Saved::FTUEStartLevel, 1) != 1)
    QorvFireBaseEvents::FTUE_Level("ftue_start_level", QorvFireBaseEvents::CurrentLevel(),
                                   Lower(GameDatas::tagText()));
}
