/*
 * Shows one look in large and lets the player share it, replay it or see more designs for its
 * level. showShareOption() hands the look to m_displayScreenShot, and the other methods read it
 * back from there, so it must have run before them.
 */
#include "game/analytics/report.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/foundation/texts/text_localization.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/state/game_datas.h"
#include "game/levels/level_choice.h"
#include "game/levels/start/pre_game.h"
#include "game/profile/page/profile_page.h"
#include "game/results/pictures/resource_loader.h"
#include "game/services/sharing/storage_permission.h"
#include "game/services/sharing/uni_share.h"
#include "game/ui/popups/popup_transaction.h"

using namespace engine;
using analytics::Report;

void ProfilePage::showShareOption(const SavedLook& look) {
  m_displayScreenShot->Show(look, "/10");
  // Replay and more designs are offered for diary looks only; a versus look can just be shared.
  btnReplay->SetActive(IsOffline());
  btnMoreDesigns->SetActive(IsOffline());
  Report(IsOffline() ? "view_looks_sd" : "view_looks_se").Add("tap", "tap").Hold();
  sharePanel->SetActive(true);
}

void ProfilePage::closeSharePanel() {
  CloseDialog(sharePanel.Get(), [this] {
    const SavedLook& look = m_displayScreenShot->Look();
    // Reported before Drop(), while the photo still has its look. A versus look gives -1 in place
    // of its level id.
    look.Report("close", IsOffline() ? look.levelId : -1);
    m_displayScreenShot->Drop();
  });
}

void ProfilePage::ShowNativeShare() {
  if (!storagePermission->IsAccessGranted()) return;
  Report(ShareEvent()).Add("tap", "tap").Hold();
  m_displayScreenShot->Look().Share();
}

void ProfilePage::ShareWith(const char* network) {
  Report(ShareEvent()).Add("source", network).Hold();
  // The path is captured by value, so the picture can still be read after the panel has dropped
  // its look. It has to be set before sharing starts on the next line.
  uniShare->preparedPicture = [path = m_displayScreenShot->Look().filePath] {
    return ResourceLoader::ReadProfile(path);
  };
  uniShare->TakeScreenshotAndShare();
}

void ProfilePage::ReplayStyleDiary() {
  // While a level is being prepared, ChooseLevel() is not even called.
  if (PreGameScript::IsPreparing() || !m_displayScreenShot->Look().ChooseLevel()) return;
  LevelChoice::SetSource("profile");
  Qorv::GameManager::StartLevel();
}

void ProfilePage::MoreDesigns() {
  const SavedLook& look = m_displayScreenShot->Look();
  CurrentLevel::mode = look.m_gameMode;
  LevelChoice::PointAt(look.level, look.levelId);
  GameDatas::eventName = TextLocalization::GetText(look.NameKey());
  // Levels count from 0 inside the game and from 1 in the report: level 4 is sent as 5.
  Report("select_sop").Add("level", look.level + 1).Add("source", "profile").Send();
  LevelLoader::LoadLevelAdditive(Strings::SCENE_MORE_DESIGNS);
}
