// Which modes are open, and what a screen before the home screen asked it to open.
#include "engine/ui/scroll_view.h"
#include "game/analytics/events/catalogues.h"
#include "game/catalog_system/data/progression.h"
#include "game/foundation/constants/tunables.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/foundation/texts/translated.h"
#include "game/gamedata/levels/style_event_access.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/state/game_datas.h"
#include "game/home/screen/main_menu.h"
#include "game/home/sections/section_row.h"
#include "game/home/widgets/banners.h"
#include "game/persistence/saved.h"

using namespace engine;
using Qorv::GameManager;

namespace {
bool IsVersusFirst() {
  return !Tunables::MainmenuPosition.empty() && Tunables::MainmenuPosition[0] == "multiplayer";
}
}  // namespace

void MainMenuScript::UnlockWhatIsFree() {
  Tunables::MultiPlayerPos = IsVersusFirst() ? 1 : 2;
  Tunables::SinglePlayerPos = IsVersusFirst() ? 2 : 1;
  if (Saved::GracePlay < 1) Saved::GracePlay = 0;
  if (Saved::MultiplayerUnlockCost == 0) Saved::WinnerUnlocked = Saved::WinnerUnlockViaMultiplayer == 1;
  if (Saved::SinglePlayeUnlockCost == 0) Saved::SinglePlayerUnlocked = 1;
  if (Saved::VotingUnlock == 0) Saved::VotingUnlocked = true;
  if (Saved::WinnerUnlock == 0 && Saved::WinnerUnlockViaMultiplayer == 0) Saved::WinnerUnlocked = true;
  // In this flow a new player chooses where she begins.
  if (Tunables::CurrentFTUEFlow == 1) Saved::SpecialEventSetProgression.unlockPopUpShown = true;
}

void MainMenuScript::checkForUnlock() {
  if (!IsVersusFirst()) Saved::SinglePlayerUnlocked = 1;  // the mode in the first place is always open
  for (auto* tile : homeScroll->GetObject()->GetAllInChildren<Qorv::SectionItemUI>()) tile->ShowLock();
  Get<ModeSceneImageHandler>()->ShowLocks(Saved::SinglePlayerUnlocked > 0, StyleEventAccess::IsModeOpen());
}

void MainMenuScript::ShowVersusDistance() {
  const int played = Saved::LevelsPlayed;
  const int left = GameDatas::MPUnlockConfig.GetNextMilestoneLevel(played) - played;
  const char* key = played < 1  ? "play_levels_lb_unlock"
                    : left == 1 ? "play_to_unlock_mp_cs1"
                                : "play_to_unlock_mp_cs";
  mpUnlockText = Translated(key, left);
}

// A mark on the catalogue, until the player has looked, for those who know it.
void MainMenuScript::ShowCatalogueBlip() {
  if (!Saved::CATALOG_BLIP_SHOWN) QorvFireBaseEvents::GetCatalogNotificationEvents("chapterselect");
  catalogBlip->SetActive(CatalogProgress::IsIntroduced() && !Saved::CATALOG_BLIP_SHOWN);
}

// Every few sessions, to players who can afford it.
void MainMenuScript::OfferVersusUnlock() {
  const int every = Saved::PopupSessionCount + 1;
  if (every > 0 && Saved::SessionCount % every == 0 && Saved::ShowUnlockPopup == 1 &&
      !StyleEventAccess::IsModeOpen() && Saved::CoinBalance >= Saved::MultiplayerUnlockCost)
    WhenFree([] { LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_REMOTE_PROMO); });
}
