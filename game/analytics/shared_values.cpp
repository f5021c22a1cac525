// The values that events all over the catalogue share: mode, level, names of special events and challenges.
#include "game/analytics/shared_values.h"

#include <algorithm>
#include <array>

#include "engine/core/log.h"
#include "engine/core/text.h"
#include "game/analytics/context.h"
#include "game/analytics/ga_helper.h"
#include "game/analytics/report.h"

namespace analytics {

std::string_view ContentName(const State& now) {
  switch (now.level.mode) {
    case GameMode::SinglePlayer: return QorvFireBaseEvents::SINGLEPLAYER_MODE;
    case GameMode::Multiplayer: return QorvFireBaseEvents::MULTIPLAYER_MODE;
    case GameMode::SpecialEvents:
      // The kind of the selected event decides first; the difference between the two treat names
      // then comes from the active event's type.
      if (!IsTreat(now)) return "specialevents";
      return now.specialEvent.frenzy ? "zozivud_uruzid" : "wedding_treats";
    case GameMode::SpecialChallenge: return QorvFireBaseEvents::SPECIAL_CHALLENGE;
    case GameMode::MakeYourDress: return QorvFireBaseEvents::GetMYDEventName();
    case GameMode::NONE: break;
  }
  return "no_chapter";
}

// Differs from ContentName in the two basic modes and passes the others through.
std::string_view ChapterName(const State& now) {
  if (now.level.mode == GameMode::SinglePlayer) return QorvFireBaseEvents::SINGLEPLAYER_NAME;
  if (now.level.mode == GameMode::Multiplayer) return QorvFireBaseEvents::MULTIPLAYER_NAME;
  return ContentName(now);
}

// The stored places count from 0, so place 0 is reported as level 1. Each special mode keeps its
// own place; the default covers single player, versus and no mode.
int CurrentLevel(const State& now) {
  switch (now.level.mode) {
    case GameMode::SpecialEvents: return now.level.specialEvent + 1;
    case GameMode::SpecialChallenge: return now.level.specialChallenge + 1;
    case GameMode::MakeYourDress: return now.level.selected + 1;
    default: return now.level.position + 1;
  }
}

// A versus level with number 12 gives "mp_level_id_12". An event or challenge whose level source
// gave no answer is not ready and falls to the last line, which reports the selected level with
// the "sp_" prefix.
std::string LevelId(const State& now) {
  auto id = [](bool versus, int level) {
    return (versus ? "mp_level_id_" : "sp_level_id_") + std::to_string(level);
  };
  if (now.level.mode == GameMode::Multiplayer) return id(true, now.level.versus);
  if (now.level.mode == GameMode::SpecialEvents && now.specialEvent.ready)
    return id(now.specialEvent.versusLevel, now.specialEvent.actualLevel);
  if (now.level.mode == GameMode::SpecialChallenge && now.specialChallenge.ready)
    return id(true, now.specialChallenge.actualLevel);
  return id(false, now.level.selected);
}

// The selected event's kind wins; the game manager's flag stands in while no level source has told
// the kind.
bool IsTreat(const State& now) { return now.specialEvent.selectedTreat.value_or(now.specialEvent.treat); }

// Treat events have a name for each level: the id "abc" with level 4 selected asks for the text
// "abc_se_eventname_4". Other events have one name, built from the event's id.
std::string SpecialEventName(const State& now) {
  const auto& event = now.specialEvent;
  if (event.treat && !event.treatId.empty())
    return Ask().english(event.treatId + "_se_eventname_" + std::to_string(now.level.selected));
  if (!event.treat && event.ready) return Ask().english(event.id + "_specialevents");
  // Reached by a treat event without an id or another event that is not ready. The event is still
  // reported, under a general name.
  engine::LogError("Error in GetSpecialEventName: no special event is selected");
  return event.treat ? "wedding_treat_event" : "special_events";
}

std::string SpecialChallengeName(const State& now) {
  return Ask().english(now.specialChallenge.id + "_specialchallenges");
}

// When several scenes are open the first match wins, so a store opened over the styling screen is
// reported as "store". The level lists are "level_select" here but "levelselect" in
// ScreenBehindCatalogue.
std::string_view Scene(const State& now) {
  const auto& open = now.open;
  if (open.store) return "store";
  if (open.gifts) return "gift_box";
  if (open.profile) return "profile";
  if (open.home) return now.tuning.fromHomeButton ? "home_thumbnail" : "home";
  if (open.styling) return "ingame";
  if (open.result) return "levelend";
  if (open.levelList || open.specialEventList) return "level_select";
  return "none";
}

}  // namespace analytics

using namespace analytics;

// Each of these wrappers gathers a whole new snapshot for a single value. Code that holds a Report
// should read its snapshot instead, so that all parameters describe the same moment.
std::string QorvFireBaseEvents::CurrentMode() { return std::string(ContentName(Now())); }
std::string QorvFireBaseEvents::CurrentChapterName() { return std::string(ChapterName(Now())); }
int QorvFireBaseEvents::CurrentLevel() { return analytics::CurrentLevel(Now()); }
std::string QorvFireBaseEvents::GetLevelID() { return LevelId(Now()); }
bool QorvFireBaseEvents::IsVuvudorEdadeEventForAnalytics() { return IsTreat(Now()); }
std::string QorvFireBaseEvents::GetSpecialEventName() { return SpecialEventName(Now()); }
std::string QorvFireBaseEvents::GetSpecialChallengeName() { return SpecialChallengeName(Now()); }
std::string QorvFireBaseEvents::GetSceneForAnalytics() { return std::string(Scene(Now())); }

std::string_view QorvFireBaseEvents::GameModeEventName(GameMode gameMode) {
  // Indexed by the number of the mode, so the order must follow GameMode. A number outside the
  // table, including a negative one, which becomes huge as an unsigned value, gives "no_chapter".
  static constexpr std::array<std::string_view, 5> names = {
      SINGLEPLAYER_MODE, MULTIPLAYER_MODE, "special_event", "special_challenge", "make_your_dress"};
  const auto mode = static_cast<std::size_t>(gameMode);
  return mode < names.size() ? names[mode] : "no_chapter";
}

// Looks up the name by place in the set, whether or not that event is running, and uses the
// general key even for a treat event.
std::string QorvFireBaseEvents::GetSpecialEventName(int index) {
  return Ask().english(Ask().specialEventId(index) + "_specialevents");
}

std::string QorvFireBaseEvents::GetSpecialChallengeName(int index) {
  return Ask().english(Ask().specialChallengeId(index) + "_specialchallenges");
}

std::string QorvFireBaseEvents::GetLevelTypeTag() {
  // Case and surrounding blanks do not matter: " Solo " is "solo". Any other type is "none".
  return engine::Lower(engine::Trim(Ask().levelType())) == "solo" ? "solo" : "none";
}

std::string QorvFireBaseEvents::GetSeasonalTag(int level) {
  // Levels count from 1 here and from 0 in the question: level 5 asks about 4, and 0 is held at 0.
  auto seasonal = Ask().seasonal(std::max(level - 1, 0));
  if (!seasonal) engine::LogWarning("Fresh Arrival Config is null");
  // No answer is logged above and then reported like a level without seasonal items.
  return seasonal.value_or(false) ? "seasonal_summer" : "none";
}

// In modes without a special name this passes nothing on, so the caller cannot rely on it to open
// the event.
void QorvFireBaseEvents::GetSpecialModeName(Text eventName) { Report(eventName).ModeName().Hold(); }

void QorvFireBaseEvents::DivideEventParamInParts(Text eventName, Text paramNamebase, Text data) {
  Report(eventName).AddInParts(paramNamebase, data).Hold();
}

// ---- The mini-game behind an ad

void QorvFireBaseEvents::CacheJustPlayedMiniGameDisplayLevelForAds(int displayLevel, Text minigameType) {
  // Without a type the mini-game of the current ad state is taken. An unknown name or a level
  // below 1 leaves the stored value as it was, so the two can be updated by separate calls.
  const std::string name = minigameType.empty() ? Now().ads.miniGame : std::string(minigameType);
  if (!name.empty()) CachedMiniGameType = name;
  if (displayLevel > 0) CachedMiniGameLevel = displayLevel;
}

bool QorvFireBaseEvents::IsMiniGameAdContext(Text placementId) {
  static constexpr std::array<std::string_view, 7> marks = {
      "word_connect", "spot_the_difference", "int_std", "rv_std", "spinwheel", "scratch", "redeeminsta"};
  const State now = Now();
  // Inside a mini-game every ad belongs to it, whatever its placement is called.
  if (now.tuning.inMiniGame) return true;
  // Without a placement the one in the ad state is tested. The marks are in lower case, so the
  // placement must be lowered before the search; "RV_STD_2" then matches "rv_std".
  const std::string placement = engine::Lower(placementId.empty() ? Text(now.ads.placement) : placementId);
  return std::ranges::any_of(marks, [&](auto mark) { return placement.find(mark) != std::string::npos; });
}

void QorvFireBaseEvents::AppendMiniGameParamsForAds(Text eventName, Text placementId) {
  Report(eventName).MiniGameOfAd(placementId).Hold();
}
