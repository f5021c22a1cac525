/*
 * Answers questions about the chosen level by looking at CurrentLevel afresh in each call, so
 * nothing is kept here between calls. What belongs to the level itself comes from the LevelSource
 * of the current mode or from the contest tables, and the player's record comes from
 * QorvPlayerState. CurrentLevel, and for the event modes the ids in GameDatas, must therefore be
 * set before anything is asked.
 */
#include "game/levels/start/level_facts.h"

#include "game/foundation/levels/level_source.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/persistence/player/qorv_player_state.h"

using MyGame::EventCategory;

namespace {
const LevelSource* Source() { return LevelSource::Of(CurrentLevel::mode); }
}  // namespace

// A mode without a source gives an empty text here and in Theme.
std::string LevelFacts::Model() { return Source() ? Source()->ModelId(CurrentLevel::id) : ""; }
std::string LevelFacts::Theme() { return Source() ? Source()->EventType(CurrentLevel::id) : ""; }

std::vector<MyGame::Category> LevelFacts::Canvases() {
  if (CurrentLevel::mode == GameMode::MakeYourDress) return Source()->GetItemCategory();
  return GameDataManager::EventsContest(CurrentLevel::mode).Category(CurrentLevel::id);
}

// Three modes look their record up by an id in GameDatas, two by CurrentLevel::id. In the
// remaining modes each call makes a new, blank EventInfo, so two calls do not share changes.
std::shared_ptr<EventInfo> LevelFacts::SavedLook() {
  auto look = [](EventCategory list, int id) { return QorvPlayerState::GetEventInfo(list, id, false); };
  switch (CurrentLevel::mode) {
    case GameMode::Multiplayer: return look(EventCategory::OnlineContest, GameDatas::MultiPlayerEventID);
    case GameMode::SpecialEvents: return look(EventCategory::SpecialEvents, GameDatas::SpecialEventID);
    case GameMode::SpecialChallenge:
      return look(EventCategory::SpecialChallenge, GameDatas::SpecialChallengeID);
    case GameMode::MakeYourDress: return look(EventCategory::Makeyourdress, CurrentLevel::id);
    case GameMode::SinglePlayer: return look(EventCategory::StyleDiary, CurrentLevel::id);
    default: return std::make_shared<EventInfo>();
  }
}

bool LevelFacts::IsPlayedAlone() {
  switch (CurrentLevel::mode) {
    case GameMode::SinglePlayer: return true;
    // Without a source the event counts as not played alone.
    case GameMode::SpecialEvents: return Source() && Source()->IsLevelSinglePlayer(GameDatas::SpecialEventID);
    case GameMode::SpecialChallenge:
      return Source() && Source()->IsLevelSinglePlayer(GameDatas::SpecialChallengeID);
    default: return false;
  }
}
