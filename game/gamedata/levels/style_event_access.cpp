#include "game/gamedata/levels/style_event_access.h"

#include <algorithm>

#include "game/analytics/events.h"
#include "game/foundation/constants/level_rules.h"
#include "game/foundation/constants/tunables.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/screens.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/persistence/spending.h"

bool StyleEventAccess::IsOpen(int position, bool wasPlayed) const {
  if (position < 0 || position >= levels) return false;
  if (wasPlayed || AreAllOpen() || position < std::max(played, openFromStart)) return true;
  if (isFree) return position == played;
  return position < unlocked && (position == played || !isInOrder);
}

StyleEventAccess StyleEventAccess::After(int diaryLevels) {
  const MultiplayerUnlockConfiguration& rule = GameDatas::MPUnlockConfig;
  const int levels = LevelRules::GetMaxLevel(GameMode::Multiplayer);
  return {.levels = levels,
          .played = Saved::MultiPlayerLevelsPlayed,
          .openFromStart = Saved::Default_MP_LevelsUnlocked,
          .unlocked = Saved::AreStyleEventsBought
                          ? levels
                          : std::max(rule.UnlockedMPLevels(), rule.GetUnlockedMilestoneLevels(diaryLevels)),
          .isFree = Saved::MultiplayerUnlockCost == 0 || rule.MultiplayerMilestones.empty() ||
                    rule.UnlockMode == MyGame::MultiplayerUnlockMode::Threshold,
          .isInOrder = rule.ShouldPlayEarnedSequentially};
}

StyleEventAccess StyleEventAccess::Now() { return After(Saved::LevelsPlayed); }

bool StyleEventAccess::IsOpenNow(int position) {
  const StyleEventAccess now = Now();
  if (position < 0 || position >= now.levels) return false;
  const int id = GameDataManager::GetLevelOrder(GameMode::Multiplayer, position);
  const auto look = QorvPlayerState::GetEventInfo(MyGame::EventCategory::OnlineContest, id, true);
  return now.IsOpen(position, look && look->isCracked);
}

int StyleEventAccess::DiaryLevelsFor(int position) {
  for (const MilestoneData& milestone : GameDatas::MPUnlockConfig.MultiplayerMilestones)
    if (milestone.LevelsUnlocked > position) return milestone.MilestoneLevel;
  return 0;
}

bool StyleEventAccess::IsModeOpen() {
  const auto& tiles = Tunables::MainmenuPosition;  // the first of them is always open
  const StyleEventAccess now = Now();
  return now.isFree || now.unlocked > 0 || Saved::MultiPlayerUnlocked == 1 ||
         (!tiles.empty() && tiles.front() == "multiplayer");
}

void BuyStyleEvents(MyGame::CurrencyType currency, int price) {
  QorvFireBaseEvents::UnlockChapterPopup("style_events", CurrentLevel::mode);
  const SavedStep purchase = Spend(currency, price);
  const int levels = LevelRules::GetMaxLevel(GameMode::Multiplayer);
  Saved::AreStyleEventsBought = true;
  MultiplayerUnlockConfiguration::SetUnlockedMPLevels(levels);
  Saved::NoOfMPLevelsUnlocked = levels;
  Saved::MultiPlayerUnlocked = 1;
  if (Saved::WinnerUnlockViaMultiplayer == 1) Saved::WinnerUnlocked = true;
  GameDataManager::SetHasUnplayedMultiplayerMilestones(true);
  if (auto* home = OpenScreen<HomeScreen>()) home->checkForUnlock();
}
