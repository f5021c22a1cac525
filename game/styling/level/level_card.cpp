// The level's card in the styling screen: before a duel its clock starts with it, and later it gives a second look.
#include "game/levels/info/level_info_panel.h"
#include "game/results/opponent/bot_preloader_assets.h"
#include "game/styling/clock/time_keeper.h"
#include "game/styling/in_game_script.h"
#include "game/ui/tips/timer_tutorial.h"

void InGameScript::OnClickShowTip() { m_levelInfoPanel->ShowTipPanel(true, false); }

void InGameScript::StartOnlineTimer() {
  m_levelInfoPanel->isShowingAtLevelStart = false;
  if (FtueMPTutorialPopup::IsDue()) ftueMPTutorialPopup->SetActive(true);
  TimeKeeper::instance->StartTimer();
  m_levelInfoPanel->StartOnlineTimer();
  BotPreLoaderAssets::InitBotPreLoaderAssets();
}

void InGameScript::ShowTimeDescription(int secondsLeft) {
  if (secondsLeft <= 0 && m_levelInfoPanel->IsActive()) m_levelInfoPanel->HideTipPanel();
  else m_levelInfoPanel->ShowTimeDescription(secondsLeft);
}
