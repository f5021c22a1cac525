/*
 * Answers questions about the running level from CurrentLevel, and about the offers around it. A
 * mode with a handler of its own is asked through OwnSource, the others through the tables behind
 * Levels. Started levels and redeemed codes are lists in the player's record; adding to them saves
 * nothing, so the caller has to call Save.
 */
#include "game/foundation/levels/level_source.h"
#include "game/foundation/library/lists.h"
#include "game/foundation/scenes/screens.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/gamedata/tables/reward_tables.h"
#include "game/persistence/player/qorv_player_state.h"

// The handler of a mode that has one of its own;
// null for the two regular modes, whose levels are in the tables.
static const LevelSource* OwnSource() {
  bool isRegular =
      CurrentLevel::mode == GameMode::SinglePlayer || CurrentLevel::mode == GameMode::Multiplayer;
  // Null can also come from a mode without a handler; callers then use the tables as well.
  return isRegular ? nullptr : LevelSource::Of(CurrentLevel::mode);
}
static EventsContestScriptableObject& Levels() { return GameDataManager::EventsContest(CurrentLevel::mode); }

MyGame::LevelType QorvPlayerState::GetLevelType() {
  // The design mode is answered before either source is asked; GetModelId makes no such exception.
  if (CurrentLevel::mode == GameMode::MakeYourDress) return MyGame::LevelType::None;
  const LevelSource* source = OwnSource();
  return source ? source->GetLevelType(CurrentLevel::id) : Levels().GetLevelType(CurrentLevel::id);
}

std::string QorvPlayerState::GetModelId() {
  const LevelSource* source = OwnSource();
  return source ? source->ModelId(CurrentLevel::id) : Levels().ModelId(CurrentLevel::id);
}

int QorvPlayerState::GetRudeDizaTimer() {
  if (CurrentLevel::mode == GameMode::MakeYourDress) return 45;
  const LevelSource* source = OwnSource();
  return source ? source->GetRudeDizaTimer(CurrentLevel::id) : Levels().GetRudeDizaTimer(CurrentLevel::id);
}

bool QorvPlayerState::IsLevelStarted(int level) { return Contains(levelsStarted, level); }
void QorvPlayerState::SetLevelStarted(int level) { AddOnce(levelsStarted, level); }

bool QorvPlayerState::CanShowFreeCoinsFlow() {
  const auto* styling = OpenScreen<StylingScreen>();
  // Without an open styling screen the offer is allowed; only a preview that is showing holds it
  // back.
  return !styling || !styling->IsPreviewShown();
}
bool QorvPlayerState::CanShowSurpriseGift() {
  using Surprises = Qorv::EndScreenSurpriseRewardManager;
  // Both the global switch and the flag of the current mode must be on.
  return Surprises::EndScreenSurpriseRewardCollectionData().GlobalToggleSurpriseReward &&
         Surprises::GetFlagForMode(CurrentLevel::mode) == 1;
}

bool QorvPlayerState::isCodeRedeemed(const std::string& redeemcode) {
  return Contains(redeemedCodes, redeemcode);
}
void QorvPlayerState::AddRedeemedCode(const std::string& redeemcode) { AddOnce(redeemedCodes, redeemcode); }
