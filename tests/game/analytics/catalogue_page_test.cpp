// Writes the page that lists every event with its parameters: each function of the catalogue is called in many
// states with many arguments, and what was sent is collected. The test fails when the page in docs/ says
// something else.
//
//   UPDATE_PAGES=1 build/tests/prismavow_tests --gtest_filter='AnalyticsPage.*'
#include <fmt/format.h>
#include <gtest/gtest.h>

#include <algorithm>
#include <cstdlib>
#include <map>
#include <set>

#include "analytics_calls.h"
#include "engine/core/text.h"
#include "engine/files/files.h"
#include "game/analytics/context.h"
#include "game/analytics/state.h"
#include "game/foundation/services/remote_config_manager.h"
#include "platform/analytics/analytics.h"

using namespace analytics;
using MyGame::CurrencyType;
using Text = std::string_view;
using Parameters = std::vector<platform::AnalyticsParameter>;

namespace {

// ---- What was sent

// A number at the end of a name usually counts something.
std::string Counted(const std::string& name) {
  // For a name of digits alone the search gives npos, and adding 1 wraps to 0, so the whole name
  // becomes <number>. Otherwise reward_10 becomes reward_<number>, and a name without digits at
  // its end comes back unchanged.
  const auto end = name.find_last_not_of("0123456789") + 1;
  return end == name.size() ? name : name.substr(0, end) + "<number>";
}

// The running special event and the running challenge are reported in the same place.
std::string Place(const std::string& name) {
  return name == "spl_event_name" || name == "bfo_event_name" ? "*mode name*" : Counted(name);
}

// Gathers one parameter of an event over the calls that sent it. The same name twice in one call
// gives two of these, told apart by occurrence. The field before holds indexes and not pointers,
// because the list of parameters grows while it is filled.
struct Parameter {
  std::string name;
  int occurrence = 0;           // among those of the same name
  std::set<std::string> names;  // as they were sent
  char kind = 0;                // of its value: t, i or d
  int seen = 0;
  std::set<std::string> texts;   // values; no more than two are kept
  std::set<std::size_t> before;  // parameters that stood directly in front of it
  bool listed = false;
};

// Merges the calls that sent one event. Add takes in one call at a time, InOrder works out a
// sequence from them, and comparing sent with a parameter's seen tells whether it can be lacking.
struct Event {
  std::vector<std::string> names;  // those that differ only in their number are one
  std::vector<Parameter> parameters;
  int sent = 0;

  void Add(const Parameters& sentNow) {
    ++sent;
    std::map<std::string, int> occurrences;
    std::size_t last = 0;
    for (const auto& [fullName, value] : sentNow) {
      const std::string name = Place(fullName);
      const int occurrence = occurrences[name]++;
      // Of numbered parameters in one call the first stands for the rest: item_1, item_2 and
      // item_3 leave one entry, item_<number>.
      if (name.ends_with("<number>") && occurrence > 0) continue;
      std::size_t i = 0;
      while (i < parameters.size() && (parameters[i].name != name || parameters[i].occurrence != occurrence))
        ++i;
      if (i == parameters.size()) parameters.push_back({name, occurrence});
      // The first parameter has none in front of it, and last is still a meaningless 0 then.
      // Comparing addresses tells the first element even from a later one with an equal name.
      if (&fullName != &sentNow.front().name) Order(last, i);
      last = i;
      Parameter& parameter = parameters[i];
      // Picks the letter by the variant's index: 0 is i, 1 is d, 2 is t. This depends on the order
      // of the alternatives in the parameter's type.
      parameter.kind = "idt"[value.index()];
      ++parameter.seen;
      // Place may have merged two names, so the one that was sent is kept as well: if it stayed
      // the only one, Write shows it instead of *mode name*.
      parameter.names.insert(Counted(fullName));
      auto* text = std::get_if<std::string>(&value);
      if (text && parameter.texts.size() < 2) parameter.texts.insert(*text);
    }
  }

  // The parameters in the order in which they are sent.
  std::vector<Parameter*> InOrder() {
    std::vector<Parameter*> order;
    while (order.size() < parameters.size()) {
      // There is a next one as long as the before links form no circle, which Order sees to; the
      // result is used without a check for the end.
      auto next = std::ranges::find_if(parameters, [&](const Parameter& parameter) {
        return !parameter.listed &&
               std::ranges::all_of(parameter.before, [&](std::size_t i) { return parameters[i].listed; });
      });
      next->listed = true;
      order.push_back(&*next);
    }
    return order;
  }

 private:
  // Two parameters may change places from case to case: the first case then decides.
  void Order(std::size_t first, std::size_t second) {
    // A pair that is known already, or whose reverse follows from earlier calls, adds nothing.
    // Without the second check, a, b in one call and b, a in another would leave both waiting for
    // each other.
    auto& before = parameters[second].before;
    if (!before.contains(first) && !StandsBefore(second, first)) before.insert(first);
  }
  bool StandsBefore(std::size_t first, std::size_t second) const {
    return std::ranges::any_of(parameters[second].before,
                               [&](std::size_t i) { return i == first || StandsBefore(first, i); });
  }
};

// Receives the reports and keeps the events in memory for Page to read. User properties and the
// user id are no events and are dropped.
struct Recorder : platform::AnalyticsService {
  std::vector<std::pair<std::string, Parameters>> events;
  void SendEvent(const std::string& name, const Parameters& parameters) override {
    events.emplace_back(name, parameters);
  }
  void SetUserProperty(const std::string&, const std::string&) override {}
  void SetUserId(const std::string&) override {}
};

// ---- What it is called with

// Texts that make a function report more than usual.
const std::map<Text, std::vector<Text>> telling = {{"action", {"tap", "shown"}},
                                                   {"buttonname", {"shop_now", "bonus_reward"}},
                                                   {"chapterName", {"style_events"}},
                                                   {"currencyType", {"Coin"}},
                                                   {"indicator", {"red"}},
                                                   {"minigame", {"redeem_insta"}},
                                                   {"rewardType", {"rewards_video"}},
                                                   {"source", {"auto", "start", "home"}},
                                                   {"unlockedchapter", {"multiplayer"}},
                                                   {"itemType", {""}}};

// The arguments of a call; each round gives others.
struct Sample {
  std::string name;
  int round;

  // Goes round the choices, one per round. The list lasts until the end of the caller's full
  // expression, so the result has to be copied there, as the conversions below do.
  template <class T>
  const T& Of(std::initializer_list<T> choices) const {
    return choices.begin()[static_cast<std::size_t>(round) % choices.size()];
  }

  // For a source, round 0 gives "<source>", round 1 an empty text, rounds 2 and 3 the first
  // telling text, auto; rounds 6 and 7 give start, 10 and 11 home. Names of events, screens and
  // params stay the same in all rounds and are not left empty.
  operator std::string() const {
    auto found = telling.find(name);
    const int choice = round % 4;
    const bool isName = name.starts_with("event") || name == "screen" || name == "param";
    if (isName) return "<" + name + ">";
    if (choice == 1) return "";
    if (choice >= 2 && found != telling.end())
      return std::string(found->second[round / 4 % found->second.size()]);
    return "<" + name + ">";
  }
  operator int() const {
    // Among them the milestones of everything that is counted.
    constexpr int numbers[] = {1, 5, 4, 10, 45, 0};
    // The name's length shifts the index, so arguments of one call can differ. With five letters
    // round 0 gives index 5, the number 0, and round 1 index 0, the number 1.
    return name == "eventType" ? round % 3 : numbers[(round + round / 5 * 2 + name.size()) % 6];
  }
  operator float() const { return 1.5f; }
  // The length of the name decides how slowly the flag changes: every round, every second or every
  // fourth. Three flags whose lengths differ in this way go through all eight combinations in
  // eight rounds.
  operator bool() const { return (round >> (name.size() % 3)) % 2 == 0; }
  operator GameMode() const { return static_cast<GameMode>(round % 5); }
  // An action lasts three rounds while the screen below changes with each, so nine rounds bring
  // all nine pairs.
  operator GameAction() const {
    constexpr GameAction actions[] = {GameAction::shown, GameAction::change_language, GameAction::tap};
    return actions[round / 3 % 3];
  }
  operator GameScreen() const {
    return Of({GameScreen::home, GameScreen::Motivational, GameScreen::ThankYou});
  }
  operator GameItemCategory() const {
    return round % 4 < 2 ? GameItemCategory::hair : GameItemCategory::reward_coins;
  }
  operator MiniGameStatus() const { return Of({MiniGameStatus::start, MiniGameStatus::complete}); }
  operator MyGame::Category() const { return Of({MyGame::Category::Hair, MyGame::Category::Eyes}); }
  operator CurrencyType() const {
    if (name == "currency") return Of({CurrencyType::Coin, CurrencyType::Diamond});
    return Of({CurrencyType::Coin, CurrencyType::Diamond, CurrencyType::None});
  }
  operator AdType() const { return static_cast<AdType>(round % 5); }
  operator AdStatus() const { return static_cast<AdStatus>(round % 7); }
  operator Money() const { return {*this, 2}; }
  operator CatalogueItem() const {
    return {.key = "<catalogue>",
            .theme = Of({MyGame::SubCategory::Vintage, MyGame::SubCategory::Modern}),
            .item = "<item>",
            .category = *this,
            .price = *this};
  }
  operator NamedTexts() const { return {{"<category>", "<items>"}}; }
  operator NamedNumbers() const { return {{"<category>", round % 2}}; }
  operator CustomParameters() const { return {{"<" + name + ">", 1}}; }
  operator std::vector<std::string>() const { return {"<a>", "<b>"}; }
  operator std::vector<Money>() const {
    return {{CurrencyType::Coin, 1}, {Of({CurrencyType::Diamond, CurrencyType::None}), 2}};
  }
  operator std::vector<Recommendation>() const {
    Recommendation slab{Of({0, 1, 4}), 0, EventTriggerSource::back,
                        Of<std::string>({"FTUE", "RECOMMENDATION"}), "LevelSelect"};
    return {slab, {Of({0, 1}), 1}};
  }
  operator std::optional<Text>() const { return "<review>"; }
};

// Forty states: i % 5 picks the mode and i / 5 the screen, so each mode meets each screen once.
// For i = 17 that is mode 2 on screen 3, with the odd settings. Five being odd, a mode has the
// even settings on one screen and the odd ones on the next.
std::vector<State> States() {
  std::vector<State> states;
  for (int i = 0; i < 5 * 8; ++i) {
    const int screen = i / 5;
    const bool odd = i % 2 == 1;
    State now;
    now.level = {.mode = static_cast<GameMode>(i % 5), .name = "<level>", .tag = "<tag>"};
    now.level.newTheme = odd ? "<theme>" : "";
    now.level.ai = now.level.timer = now.level.lostOnTime = now.level.withoutMusic =
        now.level.withoutCompanion = odd;
    now.player.gamesPlayed = odd ? 5 : 10;
    now.player.sound = now.player.returned = now.player.playAndEarn = now.player.surpriseGift = odd;
    now.player.consents = odd;
    now.player.boughtCoins = now.player.boughtDiamonds = odd ? 1000 : -1;
    now.player.wordPuzzleLevel = now.player.spotTheDifferenceLevel = 3;
    // From here on several counters run from 0 to 39 with the states, so that reports due at
    // certain counts get their chance.
    now.player.lastMode = static_cast<GameMode>(i % 5);
    now.player.lastLevel = now.player.levelsPlayed = now.player.onlineLevelsPlayed = now.specialEvent.played =
        i;
    now.player.rewardedVideos = now.player.interstitials = now.player.rewardedInterstitials = i;
    now.player.language = odd ? MyGame::Languages::French : MyGame::Languages::English;
    now.level.canvas = odd ? MyGame::Category::Hair : MyGame::Category::Dress;
    now.styling.category = now.level.canvas;
    now.tuning.extraTimeCost = now.tuning.singlePlayerCost = now.tuning.versusCost = 500;
    now.tuning.panelRight = now.tuning.scoreInCard = now.tuning.moreCatalogues = now.tuning.inMiniGame = odd;
    now.tuning.freeLevels = 1000;
    now.tuning.version = odd ? 1 : 0;
    now.tuning.videoPanel = i % 3;
    now.tuning.videoSource = now.tuning.storeSource = now.tuning.lookSource = now.tuning.feedbackSource =
        "<source>";
    now.tuning.itemWord = "<category>";
    // Screen 0 opens nothing. Screen 2 is the store with the catalogue, 3 the catalogue along with
    // styling; 4 and 5 are styling alone.
    now.open.home = screen == 1;
    now.open.store = screen == 2;
    now.open.catalogue = screen == 2 || screen == 3;
    now.open.styling = screen >= 3 && screen <= 5;
    now.open.result = screen == 6;
    now.open.comparison = screen == 7;
    now.open.gifts = screen == 2 && odd;
    if (now.open.styling || now.open.comparison) {
      now.styling.locked =
          now.styling.popupLocked = {"<item>", odd ? CurrencyType::Coin : CurrencyType::Diamond, 9};
      now.styling.aiPanel = odd;
      now.styling.aiLook = "<look>";
    }
    now.styling.item = now.styling.itemType = "<item>";
    now.result.doubledAutomatically = true;
    now.ads.lastVideo = odd ? "video" : "rv_to_Interstitial_video";
    now.ads.placement = "<placement>";
    now.ads.miniGame = i % 3 == 0 ? "word_connect" : "spot_the_difference";
    now.ads.discount = odd;
    now.ads.stepButton = "<button>";
    now.specialEvent.ready = true;
    now.specialEvent.versusLevel = odd;
    now.specialEvent.levelType = "<theme>";
    now.design.ready = true;
    now.design.order = odd;
    now.design.skintone = "<skintone>";
    now.catalogue.selected = CatalogueItem(Sample{"", i});
    now.catalogue.ownership = "<state>";
    now.catalogue.whole = odd;
    now.catalogue.locked = LockedItem{"<item>", CurrencyType::Diamond, 9};
    now.differences = {.hints = odd};
    now.styling.lockedPanel = odd;
    now.tuning.miniGame = odd ? MyGame::CurrentMiniGame::word_connect : MyGame::CurrentMiniGame::spin_wheel;
    states.push_back(now);
  }
  return states;
}

// Supplies the answers that reports ask of the rest of the game, either fixed or chosen by the
// flag. The lambdas refer to the caller's own bool: they see its later changes, and it has to live
// as long as they may be asked.
void ConnectOwners(const bool& odd) {
  Ask() = Owners();
  Ask().english = [](auto&) { return std::string("<event>"); };
  Ask().title = [](auto...) { return Owners::Title{"<level>", "<theme>"}; };
  Ask().levelType = [&] { return std::string(odd ? "solo" : ""); };
  Ask().seasonal = [&](int) { return odd; };
  Ask().arrival = [&](auto&) { return Owners::Arrival{odd, true}; };
  Ask().price = [&](const LockedItem& item, int) { return item.price - 1; };
  Ask().worn = [&](auto) { return odd ? std::optional<Owners::Worn>({"<item>", "<type>"}) : std::nullopt; };
  Ask().place = [](auto&) { return std::string("<place>"); };
  Ask().lookScore = [&] { return odd ? 90.f : 10.f; };
  Ask().applied = [&](Look, Section, Kind kind) {
    // In an odd state the priced kinds come out as 0 and the others as 2, in an even one the
    // reverse, so both the empty and the filled case occur for each kind.
    const bool priced = kind == Kind::Locked || kind == Kind::Hot || kind == Kind::Perfect;
    return Applied{"<items>", "<places>", priced == odd ? 0 : 2};
  };
  Ask().closetTypes = Ask().appliedCatalogue = [] { return std::string("<closet>"); };
  Ask().outfitIds = [] { return std::vector<std::string>{"<items>"}; };
  Ask().noneItems = [] { return Owners::None{"<items>", 1}; };
  Ask().surpriseRewards = [](bool) {
    return std::vector<Money>{{CurrencyType::Coin, 1}, {CurrencyType::Diamond, 1}};
  };
  Ask().allContentLoaded = [] { return true; };
}

// ---- The page

void SetContext(int round, bool odd) {
  // These globals outlast a call, so they are set anew before the next. The common text comes
  // first, as two of the settings below replace it in a third of the rounds.
  for (std::string* source :
       {&QorvFireBaseEvents::MYD_Source, &QorvFireBaseEvents::MYDCreateEntrySource,
        &QorvFireBaseEvents::DisplaySpecialEventsSource, &QorvFireBaseEvents::DisplaySpecialChallengeSource,
        &QorvFireBaseEvents::SpecialEventLevelSelectSource, &QorvFireBaseEvents::SEARCHING_FOR_ADS_SOURCE,
        &QorvFireBaseEvents::transitionToEndScreen, &QorvFireBaseEvents::RewardId, &QorvFireBaseEvents::timer,
        &QorvFireBaseEvents::AdsStatusButtonName, &QorvFireBaseEvents::catalogButtonType,
        &QorvFireBaseEvents::FeaturedEvent, &QorvFireBaseEvents::SpecialRecommendation,
        &QorvFireBaseEvents::CATALOG_TYPE_PLACEMENT})
    *source = "<text>";
  if (round % 3 == 0) QorvFireBaseEvents::SEARCHING_FOR_ADS_SOURCE = "endscreen_double_coins";
  if (round % 3 == 1) QorvFireBaseEvents::CATALOG_TYPE_PLACEMENT = "rv_store_ctlg_itm_diamond";
  QorvFireBaseEvents::adsEventIngameScource = round % 3 == 1 ? "retry_yes" : "";
  QorvFireBaseEvents::MinigamePopupSource = QorvFireBaseEvents::SE_RewardSource =
      odd ? GameScreen::home : GameScreen::ingame;
  QorvFireBaseEvents::IsTimeOverForMultiplayer = round % 2 == 0;
  QorvFireBaseEvents::alreadyTriggeredNoInternet = QorvFireBaseEvents::EventforNetConnected = false;
}

// Builds the page's text. Section opens a table; Call runs one function through the rounds and
// states and appends its events as rows. State, flag and context are set before a call, and what
// it sent is read right after it.
class Page {
 public:
  // The source and the owners' answers refer to state_ and odd_ of this very object, so a Page
  // must not be copied or moved. The recorder is shared with the platform, which sends to it while
  // the Page reads it.
  Page() : recorder_(std::make_shared<Recorder>()), states_(States()) {
    platform::SetAnalytics(recorder_);
    RemoteConfigManager::IsFirebaseInitialized = true;
    AddSource([this](State& now) { now = state_; });
    ConnectOwners(odd_);
  }

  void Section(const std::string& title) {
    // Noted before the heading is added: Write looks for repeated rows from here on, so the same
    // row may stand in two sections.
    section_ = text.size();
    text += "\n## " + title + "\n\n| Event | Parameters |\n|---|---|\n";
  }

  // Lists the events that a function sends, those of its first call first.
  template <class... Args, class... Names>
  void Call(void (*method)(Args...), Names... names) {
    std::vector<Event> events;
    // 24 rounds with 40 states make 960 calls of the function. The names have to match its
    // parameters in number and order.
    for (int round = 0; round < 24; ++round)
      for (std::size_t i = 0; i < states_.size(); ++i) {
        state_ = states_[i];
        // Has to follow the same rule as in States, or the owners' answers would not fit the
        // state.
        odd_ = i % 2 == 1;
        recorder_->events.clear();
        SetContext(round, odd_);
        // The temporary arguments last until the call is over, which keeps the texts behind the
        // text views alive.
        method(std::remove_cvref_t<Args>(Argument<std::remove_cvref_t<Args>>{names, round})...);
        for (const auto& [name, parameters] : recorder_->events) Find(events, name).Add(parameters);
      }
    for (Event& event : events) Write(event);
  }

  std::string text;

 private:
  // A text view needs a text that outlives the call.
  template <class T>
  struct Argument {
    Sample sample;
    std::string text;
    Argument(const char* name, int round) : sample{name, round}, text(sample) {}
    operator T() const {
      if constexpr (std::is_same_v<T, Text>) return text;
      else return sample.operator T();
    }
  };

  // Names that differ in their number share an event, such as level_5 and level_10; one without a
  // number has to match exactly. The reference holds until the next new event is added, so Call
  // uses it at once.
  static Event& Find(std::vector<Event>& events, const std::string& name) {
    for (Event& event : events)
      for (std::string& known : event.names) {
        if (known == name) return event;
        if (Counted(known) != known && Counted(known) == Counted(name)) {
          // The list changes while it is being walked, so the function has to return right after
          // this.
          event.names.push_back(name);
          return event;
        }
      }
    return events.emplace_back(Event{{name}});
  }

  // Turns an event into a row. A lone numbered name stays as it was sent; with several, the number
  // becomes <number>. A whole number called count that was lacking in some call is shown as [count
  // #].
  void Write(Event& event) {
    const std::string name = event.names.size() > 1 ? Counted(event.names.front()) : event.names.front();
    std::vector<std::string> entries;
    for (const Parameter* parameter : event.InOrder()) {
      std::string entry = parameter->names.size() > 1 ? parameter->name : *parameter->names.begin();
      if (parameter->kind == 'i') entry += " #";
      if (parameter->kind == 'd') entry += " ~";
      // A text that was the same throughout is shown as fixed, unless it is empty or holds a <,
      // the sign of a text that the test made up itself.
      const std::string value = parameter->texts.size() == 1 ? *parameter->texts.begin() : "";
      if (!value.empty() && value.find('<') == std::string::npos) entry += " = \"" + value + "\"";
      if (parameter->seen < event.sent) entry = "[" + entry + "]";
      entries.push_back(entry);
    }
    const std::string line = "| `" + name + "` | " + engine::Join(entries, ", ") + " |\n";
    // Two functions may send the same event alike; within a section it is listed once.
    if (text.find(line, section_) == std::string::npos) text += line;
  }

  std::shared_ptr<Recorder> recorder_;
  std::vector<State> states_;
  State state_;
  bool odd_ = false;
  std::size_t section_ = 0;  // where the last one begins
};

TEST(AnalyticsPage, IsUpToDate) {
  Page page;
  page.text =
      "# Analytics events\n\n"
      R"(Every event of the catalogue (`game/analytics/events/`) with its parameters in the order in which they are sent.
A test writes this page from the code and fails when it is out of date: `tests/game/analytics/catalogue_page_test.cpp`.

- `#` a whole number, `~` a real number, everything else a text; `= "..."` always this text
- `[...]` only when there is something to report
- *mode name*: `bfo_event_name` in special challenges and `spl_event_name` in special events, which is `wt_event_name`
  or `ff_event_name` for those of the treat kind
- `<...>` stands for a name that the game gives

## To add one

Declare a function in the header of its family in `events/`, and let it send a `Report` (`report.h`) in the source beside it:

    void QorvFireBaseEvents::GuestBook(int visits) { Report("guest_book").Add("visits", visits).Send(); }

Then have this page written anew: the failing test says how.
)";
  CallAll(page);

  const std::string path = DOCS "/analytics-events.md";
  // Comes before the comparison, so that a run which updates the page also passes.
  if (std::getenv("UPDATE_PAGES")) engine::Files::Write(path, Text(page.text));
  // Comparing inside EXPECT_TRUE keeps a failure short, where EXPECT_EQ would print both pages. A
  // page that cannot be read counts as different.
  EXPECT_TRUE(engine::Files::ReadText(path) == page.text)
      << "docs/analytics-events.md is out of date. Write it anew with\n  UPDATE_PAGES=1 "
         "build/tests/prismavow_tests "
         "--gtest_filter='AnalyticsPage.*'";
}

}  // namespace
