/*
 * Decides which style events can be opened, from a snapshot of the saved records and the milestone
 * rules. After builds the snapshot and IsOpen answers from its fields alone, so a snapshot kept
 * over a purchase or a finished level is out of date. Positions count from 0 in the multiplayer
 * order and are turned into level ids only to look up a played look. BuyStyleEvents writes the
 * saved flag that makes the next snapshot report everything as unlocked.
 */
#include "game/gamedata/levels/style_event_access.h"

#include <algorithm>

#include "game/analytics/events/unlocks.h"
#include "game/foundation/constants/level_rules.h"
#include "game/foundation/constants/tunables.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/screens.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/persistence/spending.h"

namespace {

bool WasPlayed(int position) {
  const int id = GameDataManager::GetLevelOrder(GameMode::Multiplayer, position);
  const auto look = QorvPlayerState::GetEventInfo(MyGame::EventCategory::OnlineContest, id, true);
  return look && look->isCracked;
}

// Their number, unless one beyond it was played: bought ones are played in any order, and leave a gap.
int FirstUnplayed(int levels) {
  // The count is right as long as nothing at or past it was played. With positions 0, 1 and 4
  // played the count is 3; the search from 3 meets 4, so the scan from 0 runs and returns 2. With
  // 0, 1 and 2 played it finds nothing and 3 stands.
  const int played = Saved::MultiPlayerLevelsPlayed;
  int position = played;
  while (position < levels && !WasPlayed(position)) ++position;
  if (position >= levels) return played;
  for (position = 0; position < levels && WasPlayed(position);) ++position;
  return position;
}

}  // namespace

bool StyleEventAccess::IsOpen(int position, bool wasPlayed) const {
  if (position < 0 || position >= levels) return false;
  // Everything before next counts as open. With next 3, openFromStart 1 and unlocked 6, positions
  // 0 to 2 pass here; 3 passes below, and 4 and 5 only when isInOrder is false.
  if (wasPlayed || AreAllOpen() || position < std::max(next, openFromStart)) return true;
  // Here unlocked plays no part: the next one is open even if no milestone was reached.
  if (isFree) return position == next;
  return position < unlocked && (position == next || !isInOrder);
}

StyleEventAccess StyleEventAccess::After(int diaryLevels) {
  const MultiplayerUnlockConfiguration& rule = GameDatas::MPUnlockConfig;
  const int levels = LevelRules::GetMaxLevel(GameMode::Multiplayer);
  // A purchase is read as the present number of levels, not the number at the time of buying, so
  // levels added later are open too.
  return {.levels = levels,
          .next = FirstUnplayed(levels),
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
  // IsOpen tests the range as well, but its argument is worked out first, and WasPlayed must not
  // look up a position outside the order.
  if (position < 0 || position >= now.levels) return false;
  return now.IsOpen(position, WasPlayed(position));
}

int StyleEventAccess::DiaryLevelsFor(int position) {
  // LevelsUnlocked is a count and position starts at 0, hence the strict comparison. If 5 diary
  // levels unlock 1 event and 10 unlock 3, position 0 gives 5, position 2 gives 10 and position 3
  // gives 0. The first match wins, so the order of the milestones matters.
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
  // This flag alone makes After report all levels as unlocked; the counts below are stored beside
  // it.
  Saved::AreStyleEventsBought = true;
  MultiplayerUnlockConfiguration::SetUnlockedMPLevels(levels);
  Saved::NoOfMPLevelsUnlocked = levels;
  Saved::MultiPlayerUnlocked = 1;
  if (Saved::WinnerUnlockViaMultiplayer == 1) Saved::WinnerUnlocked = true;
  GameDataManager::SetHasUnplayedMultiplayerMilestones(true);
  // Comes last so that the home screen checks against the state written above; there may be no
  // such screen.
  if (auto* home = OpenScreen<HomeScreen>()) home->checkForUnlock();
}
