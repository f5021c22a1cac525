/*
 * Reports what the home screen offers and what the player picks there, and turns modes and events
 * into the names used in analytics. The upsell popup is the most involved: its one or two
 * recommendations, called slabs here, decide the event names, the popup name and the numbering of
 * the button. Some reports also depend on shared variables of the namespace, such as FeaturedEvent
 * and SECarouselSource, which are read but not changed here. The mapping functions at the end send
 * nothing and only return a name.
 */
#include "game/analytics/events/home.h"

#include <algorithm>
#include <array>

#include "engine/core/text.h"
#include "game/analytics/context.h"
#include "game/analytics/report.h"
#include "game/analytics/shared_values.h"
#include "game/foundation/constants/formats.h"

using analytics::Recommendation;
using analytics::Report;

namespace {

// These are the values of Recommendation::modeOption. Their order matters: IsEvent needs the two
// events first, and PopupName uses the value as an index.
enum Mode { SpecialEvents, SpecialChallenge, Voting, VotingEvent, MiniGame, AlsoPlay };

// Relies on SpecialEvents and SpecialChallenge being the lowest values; a new mode placed before
// them would count as an event.
bool IsEvent(const Recommendation& slab) { return slab.modeOption <= SpecialChallenge; }

// Call this for events only, since anything but a challenge is looked up as a special event.
std::string NameOfEvent(const Recommendation& slab) {
  return slab.modeOption == SpecialChallenge ? QorvFireBaseEvents::GetSpecialChallengeName(slab.sequence)
                                             : QorvFireBaseEvents::GetSpecialEventName(slab.sequence);
}

// The names of the events on both slabs; two of one kind are numbered.
void AddEventNames(Report& report, const Recommendation& first, const Recommendation& second) {
  // The first slab decides for both: when it is no event, no names are added.
  if (!IsEvent(first)) return;
  // Two special events give spl_event_name_1 and spl_event_name_2, two challenges bfo_event_name_1
  // and bfo_event_name_2, in slab order.
  if (first.modeOption == second.modeOption) {
    const std::string key = first.modeOption == SpecialChallenge ? "bfo_event_name_" : "spl_event_name_";
    report.Add(key + "1", NameOfEvent(first)).Add(key + "2", NameOfEvent(second));
    return;
  }
  // With one slab of each kind the keys already tell them apart, so the slabs are sorted by kind
  // and their order does not affect the keys.
  const bool challengeFirst = first.modeOption == SpecialChallenge;
  const auto& challenge = challengeFirst ? first : second;
  const auto& event = challengeFirst ? second : first;
  report.Add("spl_event_name", QorvFireBaseEvents::GetSpecialEventName(event.sequence))
      .Add("bfo_event_name", QorvFireBaseEvents::GetSpecialChallengeName(challenge.sequence));
}

// The table follows the order of Mode, so a new mode needs an entry at the same place.
std::string_view PopupName(int modeOption) {
  static constexpr std::array<std::string_view, 6> names = {"events", "events",   "voting",
                                                            "voting", "minigame", "alsoplay"};
  // The cast turns a negative option into a huge index, so one bounds check covers both ends and
  // such values fall back to "spl_event".
  const auto option = static_cast<std::size_t>(modeOption);
  return option < names.size() ? names[option] : "spl_event";
}

// Events get a fixed name by kind; other slabs are named after their button, in lower case.
std::string SlabName(const Recommendation& slab) {
  if (slab.modeOption == SpecialEvents) return "spl_event";
  if (slab.modeOption == SpecialChallenge) return "bfo_event";
  return engine::Lower(engine::NameOf(slab.button));
}

std::string LowerOrNone(std::string_view text) { return text.empty() ? "none" : engine::Lower(text); }

}  // namespace

void QorvFireBaseEvents::TriggerHomeScreen() {
  Report("home_screen")
      .Add("featured_event", LowerOrNone(FeaturedEvent))
      .Add("special_recommendation", LowerOrNone(SpecialRecommendation))
      .Send();
}

// The challenge's name is added only in that mode. The second argument, the index, is not
// reported.
void QorvFireBaseEvents::TriggerFeaturedEventCarouselEvent(GameAction action, int) {
  Report report("featured_event_carousel");
  report.ContentName().Level().Add("action", action);
  if (report.now.level.mode == GameMode::SpecialChallenge)
    report.Add("ffo_event_name", SpecialChallengeName(report.now));
  report.SpecialEventNameInMode().Send();
}

void QorvFireBaseEvents::LogSelectContent(Text state, Text itemName, Text source, int position, Text action) {
  // The first screen that is set wins: the carousel's, then the recommendation's, then the
  // argument. Both variables keep their value here, so the argument counts only while both are
  // none.
  const Text from = SECarouselSource != GameScreen::none       ? engine::NameOf(SECarouselSource)
                    : RecommendationSource != GameScreen::none ? engine::NameOf(RecommendationSource)
                                                               : source;
  Report("select_content")
      .ContentName()
      .ModeNameByManager()
      .Level()
      .Add("state", state)
      .Add("item_name", itemName)
      .Add("source", from)
      .Add("position", std::to_string(position))
      .Add("action", action)
      .Send();
}

void QorvFireBaseEvents::TriggerModeUpsellPopup(GameAction action, const std::vector<Recommendation>& data,
                                                int buttonPos, Text buttonName) {
  // An empty list sends nothing, and the check must stay ahead of front(), which needs at least
  // one element.
  if (data.empty()) return;
  const Recommendation& first = data.front();
  Report report("mode_upsell_popup");
  report.Add("action", action);
  std::string button(buttonName);
  Text popup = "spl_event";
  // Slab names, positions and a popup name by mode belong to exactly two slabs. With any other
  // number the popup is reported as "spl_event" and the button stays unnumbered.
  if (data.size() == 2) {
    const Recommendation& second = data[1];
    AddEventNames(report, first, second);
    // The number tells apart slabs that the event keys do not: a tap on "play" in the second of
    // two voting slabs becomes "play_2". One event of each kind needs no number, and position 0,
    // the close button, gets none.
    const bool numbered = !IsEvent(first) || first.modeOption == second.modeOption;
    if (numbered && buttonPos != 0 && !button.empty()) button += "_" + std::to_string(buttonPos);
    popup = PopupName(first.modeOption);
    report.Add("top_pos", SlabName(first)).Add("bottom_pos", SlabName(second));
  }
  // A popup of type "FTUE" always has sequence number 0; the others report the player's
  // recommendation count. Type and redirection come from the first slab even when there are two.
  report.AddGiven("button_name", engine::Lower(button))
      .Add("popup_name", popup)
      .Add("popup_type", first.popupType)
      .Add("sequence_no", first.popupType == "FTUE" ? 0 : report.now.player.recommendations)
      .Add("mode_type", first.redirection)
      .Send();
}

void QorvFireBaseEvents::EventInfoPopup(Text source, Text action, Text buttonname) {
  Report("event_info_popup")
      .ContentName()
      .Level()
      .AddGiven("button_name", buttonname)
      .Add("action", action)
      .ModeNameByManager()
      .Add("source", source)
      .Send();
}

// For "spot_the_difference" the level argument is ignored and the player's stored level is
// reported.
void QorvFireBaseEvents::LogMiniGameStartLevel(Text minigameName, int level) {
  Report report("start_level");
  report.Add("content_name", minigameName)
      .Add("level", minigameName == "spot_the_difference" ? report.now.player.spotTheDifferenceLevel : level)
      .Send();
}

// A special event gets a name of its own only while treat is set, and frenzy then picks between
// the two. Without treat, frenzy has no effect and the general name of the mode is used.
std::string QorvFireBaseEvents::ChapterEventName(GameMode gameMode) {
  const auto now = analytics::Now();
  if (gameMode == GameMode::SpecialChallenge) return "fashion_faceoff";
  if (gameMode == GameMode::SpecialEvents && now.specialEvent.treat)
    return now.specialEvent.frenzy ? "zozivud_uruzid" : "wedding_treats";
  return std::string(GameModeEventName(gameMode));
}

std::string QorvFireBaseEvents::MapSpecialRecommendationAnalytics(Text mode, SE_EVENT_TYPE seEventType) {
  static constexpr std::pair<Text, Text> names[] = {{"SpecialEvents", "special_events"},
                                                    {"SpecialChallenge", "bridal_faceoff"},
                                                    {"StyleChallenge", "style_challenge"},
                                                    {"StyleDiary", "style_diary"},
                                                    {"MakeYourDress", "make_your_dress"}};
  // This name is tested before the table because its result depends on the event type, which the
  // other modes ignore.
  if (mode == "VuvudorEdade") return Formats::FormatTextWithSEEventLongName(seEventType);
  // The match is exact and case-sensitive. A mode outside the table is not an error: "Voting"
  // simply becomes "voting".
  auto found = std::ranges::find(names, mode, &std::pair<Text, Text>::first);
  return found != std::end(names) ? std::string(found->second) : engine::Lower(mode);
}

// When the flag is set, the mode argument is ignored and the name comes from the event type.
std::string QorvFireBaseEvents::MapFeaturedEventAnalytics(bool isVuvudorEdadeEvent, SE_EVENT_TYPE seEventType,
                                                          Text mode) {
  return MapSpecialRecommendationAnalytics(isVuvudorEdadeEvent ? "VuvudorEdade" : mode, seEventType);
}
