// What the game's data tells the reports and the foundation.
#include <algorithm>

#include "game/analytics/state.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/owners.h"
#include "game/gamedata/levels/new_themes.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/persistence/saved.h"

using analytics::Kind;
using analytics::Look;
using analytics::Section;
using MyGame::Category;
using Qorv::GameManager;

namespace {

// None stands for no side canvas selected, so callers need no null check of their own.
Category Canvas() {
  return GameDatas::sideCanvasSelected ? GameDatas::sideCanvasSelected->myCat : Category::None;
}

// Copies the current values into the state that analytics hands in. Nothing is kept here, so the
// numbers are as fresh as the last call.
void TellLevel(analytics::State& now) {
  auto& level = now.level;
  level.versus = GameDatas::MultiPlayerEventID;
  level.name = GameDatas::eventName;
  level.tag = GameDatas::tagText();
  level.canvas = Canvas();
  level.seconds = GameDatas::timeSpent;
  level.playerScore = GameDatas::myCurrentScore;
  level.botScore = GameDatas::botScore;
  // The mode and the selected level are read from the state and not set here, so they must be
  // filled in before this source runs. For a level without a new theme, newTheme is left
  // untouched.
  if (NewThemeLevelsSO::isNewThemeLevel(level.mode, level.selected))
    level.newTheme = NewThemeLevelsSO::GetThemeNameForFirebaseEvent();
  now.tuning.versusCost = GameDatas::MPUnlockConfig.UnlockCurrencyAmount;
  // The milestone is worked out from the number of levels played, not from the level that is open.
  now.tuning.nextVersusMilestone = GameDatas::MPUnlockConfig.GetNextMilestoneLevel(Saved::LevelsPlayed);
}

std::optional<analytics::Owners::Title> TitleOf(GameMode mode, int level) {
  const EventData* data = GameDataManager::EventsContest(mode).Find(level);
  // A level that the table of this mode lacks gives no title at all, which differs from a title
  // with an empty name.
  if (!data) return std::nullopt;
  return analytics::Owners::Title{data->name, data->type};
}

analytics::Applied AppliedOf(Look look, Section section, Kind kind) {
  const AppliedItems::Group& group = GameManager::appliedItems.Of(look, section, kind);
  // Only the ids of the general closet group are joined with eachOnce. The places are joined
  // without it, and the count is the group's own, so neither can be derived from the joined ids.
  bool eachOnce = section == Section::General && kind == Kind::Closet;
  return {AppliedItems::Joined(group.ids, eachOnce), AppliedItems::Joined(group.places), group.count};
}

// The worn items of the level's canvases, as far as the layouts know them.
std::vector<std::string> WornItems() {
  // The ids follow the order of ItemCategory, but gaps are closed up: if the second of three
  // categories has an id that the outfit table does not know, two ids come back. A position in the
  // result therefore does not tell the category. Without a current event the list is empty.
  std::vector<std::string> ids;
  if (!GameManager::currentPlayerEvent) return ids;
  for (Category category : GameManager::ItemCategory) {
    std::string id = GameManager::currentPlayerEvent->GetOutfitID(category);
    if (GameDataManager::GetOutfitInfo(category, id)) ids.push_back(id);
  }
  return ids;
}

// The lambdas capture nothing and read the game's data when they are called. They can therefore be
// installed before a level is chosen, and they follow every later change of level or canvas.
void AnswerAnalytics(analytics::Owners& owners) {
  owners.title = TitleOf;
  owners.levelType = [] {
    return GameDataManager::EventsContest(CurrentLevel::mode).GetAnalyticsLevelTypeString(CurrentLevel::id);
  };
  // The placement depends on the side canvas selected at the time of the question, not on the item
  // alone.
  owners.place = [](const std::string& item) { return GameDataManager::GetOutfitPlacement(Canvas(), item); };

  owners.applied = AppliedOf;
  owners.appliedTotal = [](Look look, Section section) {
    return GameManager::appliedItems.Total(look, section);
  };
  owners.closetTypes = [] {
    // Reads the same group as the general closet ids in AppliedOf, and likewise joins with the
    // second argument true.
    return AppliedItems::Joined(
        GameManager::appliedItems.Of(Look::Player, Section::General, Kind::Closet).types, true);
  };
  owners.outfitIds = WornItems;
  owners.categories = [] { return GameManager::ItemCategory; };
  owners.apply = GameManager::InitModelAppliedItem;
  owners.forgetApplied = GameManager::ResetModelAppliedItem;
  owners.forgetPurchases = GameManager::ResetPurchaseList;
  owners.closetItems = [] { return GameManager::CLOSET_ITEM; };
  owners.noneItems = [] {
    return analytics::Owners::None{GameManager::noneAssetIds, GameManager::noneAssetCount};
  };
  // The counterpart of noneItems: ids and count travel together, so that they keep describing the
  // same cards.
  owners.setNoneItems = [](const analytics::Owners::None& cards) {
    GameManager::SetNoneSelectionsForAnalytics(cards.ids, cards.count);
  };
}

// The constant exists for its side effect, which happens during static initialization. The order
// of that between source files is not fixed, so this should only hand over functions and leave the
// reading of game data to later calls.
[[maybe_unused]] const bool isConnected = [] {
  analytics::AddSource(TellLevel);
  AnswerAnalytics(analytics::Ask());
  foundation::Ask().lastVariant = [] { return GameManager::sE_EVENT_TYPE; };
  return true;
}();

}  // namespace
