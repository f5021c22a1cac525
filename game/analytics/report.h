#pragma once
// Builds one event of the catalogue: parameters in the order of the calls, then Send. What many events share
// has a method here.
//
//   Report("preview").ContentName().LevelName().Add("source", source).Send();
#include <string_view>

#include "game/analytics/context.h"
#include "game/analytics/shared_values.h"
#include "game/analytics/state.h"
#include "platform/analytics/analytics.h"

namespace analytics {

// The values behind the catalogue's shared getters.
std::string_view ContentName(const State& now);
std::string_view ChapterName(const State& now);
int CurrentLevel(const State& now);  // 1-based
std::string LevelId(const State& now);
std::string SpecialEventName(const State& now);
std::string SpecialChallengeName(const State& now);
std::string_view Scene(const State& now);
// Whether the running special event is of the treat kind.
bool IsTreat(const State& now);

class Report {
 public:
  explicit Report(std::string_view event) : now(Now()), event_(event) {}

  // The facts that this event reports.
  const State now;

  // Sends the event with all its parameters.
  void Send() { Pass(true); }
  // Passes the parameters on; somebody else adds the last one and sends.
  void Hold() { Pass(false); }

  Report& Add(std::string_view name, std::string_view value);
  Report& Add(std::string_view name, int value);
  Report& Add(std::string_view name, float value);
  // An enumeration is reported by the name of its member.
  template <class E>
  requires std::is_enum_v<E> Report& Add(std::string_view name, E value) {
    return Add(name, engine::NameOf(value));
  }
  // Leaves the parameter out when the text is empty.
  Report& AddGiven(std::string_view name, std::string_view value);
  Report& Add(const CustomParameters& parameters);
  // A list joined with "," in parts of at most 89 characters: name, name_1, name_2 and so on.
  Report& AddInParts(std::string_view name, std::string_view list);

  // Where the player is.
  Report& ContentName() { return Add("content_name", analytics::ContentName(now)); }
  Report& ChapterName() { return Add("chapter_name", analytics::ChapterName(now)); }
  Report& Level() { return Add("level", CurrentLevel(now)); }
  Report& LevelId() { return Add("level_id", analytics::LevelId(now)); }
  Report& LevelName() { return Add("level_name", now.level.name); }
  Report& LevelNameGiven() { return AddGiven("level_name", now.level.name); }
  Report& LevelCategory();
  Report& LevelCategoryIfAny() { return now.level.tag.empty() ? *this : LevelCategory(); }
  Report& NewTheme() { return AddGiven("tag_text", now.level.newTheme); }
  Report& LastPlayed();  // mode and level of the level played last

  // The name of the running special event or challenge; nothing in other modes. Events of the treat kind have
  // a key of their own: the first form asks the special-event handler for the kind,
  // the second one the game manager.
  Report& ModeName() { return ModeName(IsTreat(now)); }
  Report& ModeNameByManager() { return ModeName(now.specialEvent.treat); }
  // The special event's name alone: whatever the mode, or only in special events.
  Report& SpecialEventName() { return SpecialEventName(now.specialEvent.treat); }
  Report& SpecialEventNameInMode();

  Report& CanvasPanel() { return Add("canvas_panel", now.tuning.panelRight ? "right" : "left"); }
  Report& ModelType() { return Add("model_type", QorvFireBaseEvents::GetModelType(0)); }
  // seasonal_tag_text: whether the level has items of the season.
  Report& SeasonalTag();
  Report& TimeSpent() { return Add("time_spent", now.level.seconds); }
  Report& GetTime();  // whether the time of the versus level ran out
  Report& SessionCount(std::string_view name) { return Add(name, now.player.sessions); }

  // The screen that the mini-game was opened from.
  Report& PopupSource() { return Add("source", QorvFireBaseEvents::MinigamePopupSource); }

  // How the last video was shown, and whether it came from a second try.
  Report& VideoAction();
  Report& RetryMarker();

  // currency_type with count_coins and count_diamonds, for those that are given.
  Report& Currencies(int coins, int diamonds);
  Report& Catalogue(const CatalogueItem& item);  // its name and theme
  // The selected catalogue, only while the catalogue's screen is open.
  Report& OpenCatalogue();
  // The mini-game that an ad belongs to, and its level.
  Report& MiniGameOfAd(std::string_view placement);

 private:
  void Pass(bool send);
  Report& ModeName(bool treat);
  Report& SpecialEventName(bool treat);

  std::string event_;
  std::vector<platform::AnalyticsParameter> parameters_;
};

// An event about something unlocked, with the place where it happened.
Report Unlock(std::string_view event);

// "bought" when bought money covers most of an amount, else "earned".
std::string_view BoughtOrEarned(const State& now, Money money);
// The screen that the catalogue's was opened on; empty when it is none of those with items.
std::string_view ScreenBehindCatalogue(const State& now);
// "_morecatalog" behind the source of a catalogue that was opened from the list of more catalogues.
std::string WithMoreCatalogues(const State& now, std::string_view source);

}  // namespace analytics
