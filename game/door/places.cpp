/*
 * Holds the table that tells the door how each place is reached, and the two functions that read
 * it. The door picks its road by which fields of a row are filled: a screen replaces the open
 * scenes, an overlay lies on top, an opener is a plain function, and atHome hands the visit to the
 * home screen. The marks are pointers to flags kept elsewhere, so the table itself stays constant
 * while the door sets and clears the flags through it. The sources work the same way for the texts
 * used in reports.
 */
#include "game/door/places.h"

#include <algorithm>

#include "game/analytics/context.h"
#include "game/door/door.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/strings.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/home/screen/main_menu.h"
#include "game/services/sign_in/games_account.h"

using MyGame::CurrentMiniGame;
using Qorv::GameManager;

namespace {

// Places without marks of their own in the game's state.
struct Asked {
  // The flags exist so that AskedFor can recognise these places later. wedding_treats and
  // zozivud_uruzid load the same scene with the same mode, and only treats and clock tell them
  // apart. Being static, the flags have fixed addresses, which the constant table below needs.
  static inline bool treats = false, clock = false, design = false, daily = false, catalogue = false;
};

// Order matters where rows share a flag, because AskedFor returns the first marked one:
// special_events has to stand before special_event_levels, and special_challenge before its
// levels. Marks are filled from the front, as the door tests the first slot of an overlay. A row
// with both over and open fetches its content when its button is pressed and loads the overlay
// when visited straight. The values of game are the id, the lock, and whether a play is reported
// away from the home banner and from it; {spot_the_difference} alone means no lock and no such
// report.
constexpr PlaceRow kPlaces[] = {
    // --- The modes ---
    {.place = Place::home, .screen = Strings::SCENE_MAIN_MENU},
    {.place = Place::style_diary,
     .screen = Strings::SCENE_OFFLINE_EVENTS_LISTS,
     .mode = GameMode::SinglePlayer,
     .marks = {&GameManager::doOpenStyleDiary, &RunState::clickedOnStyleDiary},
     .atHome = [](MainMenuScript& home) { home.onClickStyleDiary(); }},
    {.place = Place::style_events,
     .screen = Strings::SCENE_ONLINE_EVENTS_LISTS,
     .mode = GameMode::Multiplayer,
     .marks = {&GameManager::doOpenStyleEvent, &RunState::clickedOnStyleEvent},
     .page = 2,
     .atHome = [](MainMenuScript& home) { home.onClickOnlineEvents(); }},
    {.place = Place::winners,
     .over = Strings::SCENE_LOADING,
     .marks = {&GameManager::doOpenWinner},
     .page = 4,
     .atHome = [](MainMenuScript& home) { home.onClickWin(); }},
    {.place = Place::special_events,
     .screen = Strings::SCENE_SPECIAL_EVENTS,
     .mode = GameMode::SpecialEvents,
     .marks = {&GameManager::doOpenSpecialEvents, &GameManager::doEnterSpecialEvent,
               &RunState::clickedOnSpecialEvent},
     .atHome = [](MainMenuScript& home) { home.onClickSpecialEvent(); },
     .sources = {&QorvFireBaseEvents::DisplaySpecialEventsSource,
                 &QorvFireBaseEvents::SpecialEventLevelSelectSource}},
    {.place = Place::special_challenge,
     .screen = Strings::SCENE_SPECIAL_CHALLENGE,
     .mode = GameMode::SpecialChallenge,
     .marks = {&GameManager::doOpenSpecialChallenge, &GameManager::doEnterSpecialChallenge,
               &RunState::clickedOnSpecialChallenge},
     .atHome = [](MainMenuScript& home) { home.OpenSpecialChallenge(); },
     .sources = {&QorvFireBaseEvents::DisplaySpecialChallengeSource}},
    {.place = Place::wedding_treats,
     .screen = Strings::SCENE_FASHION_TREAT_EVENTS,
     .mode = GameMode::SpecialEvents,
     .marks = {&Asked::treats},
     .atHome = [](MainMenuScript& home) { home.OpenVuvudorEdade(); },
     .sources = {&QorvFireBaseEvents::SpecialEventLevelSelectSource}},
    {.place = Place::zozivud_uruzid,
     .screen = Strings::SCENE_FASHION_TREAT_EVENTS,
     .mode = GameMode::SpecialEvents,
     .marks = {&Asked::clock},
     .atHome = [](MainMenuScript& home) { home.OpenZozivudUruzid(); },
     .sources = {&QorvFireBaseEvents::SpecialEventLevelSelectSource}},
    {.place = Place::make_your_dress,
     .screen = Strings::SCENE_MYDScreen,
     .marks = {&Asked::design},
     .atHome = [](MainMenuScript& home) { home.OpenMakeYourDress(); },
     .sources = {&QorvFireBaseEvents::MYD_Source}},
    // The levels of the chosen event or challenge, which a button reaches by way of the mode.
    {.place = Place::special_event_levels,
     .screen = Strings::SCENE_SPECIAL_EVENTS_LISTS,
     .mode = GameMode::SpecialEvents,
     .marks = {&GameManager::doOpenSpecialEvents},
     .atHome = [](MainMenuScript& home) { home.onClickSpecialEvent(); },
     .sources = {&QorvFireBaseEvents::SpecialEventLevelSelectSource}},
    {.place = Place::special_challenge_levels,
     .screen = Strings::SCENE_SPECIAL_CHALLENGE_LISTS,
     .mode = GameMode::SpecialChallenge,
     .marks = {&GameManager::doOpenSpecialChallenge},
     .atHome = [](MainMenuScript& home) { home.OpenSpecialChallenge(); }},

    // --- Mini-games and their hub. The gift has a name for each way to it, by which it is reported ---
    {.place = Place::free_rewards, .open = door::OpenTheHub, .needsNetwork = true},
    {.place = Place::spin_wheel,
     .over = Strings::SCENE_MINI_GAME_SPINWHEEL,
     .needsNetwork = true,
     .game = {CurrentMiniGame::spin_wheel, true, true, true}},
    {.place = Place::scratch_card,
     .over = Strings::SCENE_MINI_GAME_SCRATCHCARD,
     .needsNetwork = true,
     .game = {CurrentMiniGame::scratch_card, true, true, true}},
    {.place = Place::spot_the_difference,
     .over = Strings::SCENE_MINI_GAME_STD,
     .open = door::FetchTheDifferences,
     .needsNetwork = true,
     .game = {CurrentMiniGame::spot_the_difference}},
    {.place = Place::word_connect,
     .over = Strings::SCENE_MINI_GAME_WORD_CONNECT,
     .needsNetwork = true,
     .game = {CurrentMiniGame::word_connect}},
    {.place = Place::special_gift,
     .over = Strings::SCENE_REWARDS,
     .needsNetwork = true,
     .game = {CurrentMiniGame::special_gift, false, true, true}},
    {.place = Place::surprise_gift,
     .over = Strings::SCENE_REWARDS,
     .needsNetwork = true,
     .game = {CurrentMiniGame::special_gift, false, true, true}},
    {.place = Place::reward_streak,
     .over = Strings::SCENE_REWARD_STREAK,
     .needsNetwork = true,
     .game = {CurrentMiniGame::reward_streak, false, true, false}},
    {.place = Place::redeem_insta,
     .open = door::OpenRedeemCodes,
     .needsNetwork = true,
     .game = {CurrentMiniGame::redeem_insta, false, true, true}},
    {.place = Place::play_and_earn, .open = door::OpenPlayAndEarn},

    // --- Beside the game ---
    {.place = Place::intro, .screen = Strings::SCENE_INTRO},
    {.place = Place::store, .over = Strings::SCENE_STORE, .sources = {&RunState::storeAccessed}},
    {.place = Place::settings,
     .over = Strings::SCENE_SETTINGS,
     .sources = {&RunState::SettingSource, &RunState::Firebase_Event_OpenEventSource}},
    {.place = Place::tutorial, .over = Strings::SCENE_TUTORIAL},
    {.place = Place::profile, .over = Strings::SCENE_LOADING, .marks = {&RunState::openProfile}},
    {.place = Place::catalogue, .open = door::OpenTheCatalogue, .marks = {&Asked::catalogue}},
    {.place = Place::daily_reward,
     .needsNetwork = true,
     .marks = {&Asked::daily},
     .atHome =
         [](MainMenuScript& home) {
           // The row has no scene and no opener, so this is the one road to the daily reward. Both
           // calls are handed to WhenFree together, which keeps their order: the popup is asked
           // for first and the reward after it. The lambda holds home by reference, so it must not
           // run once that screen is gone.
           home.WhenFree([&home] {
             home.OpenDailyRewards();
             home.AskForDailyReward();
           });
         }},
    {.place = Place::gifts, .over = Strings::SCENE_REWARDS, .needsNetwork = true},
    {.place = Place::feedback,
     .over = Strings::SCENE_POPUP,
     .panel = Strings::POPUP_FEEDBACK,
     .sources = {&RunState::FeedbackSource}},
    {.place = Place::follow_us,
     .over = Strings::SCENE_POPUP,
     .panel = Strings::POPUP_INSTAGRAM_SCREEN,
     .sources = {&RunState::Firebase_Event_No_Internet_Source}},
    {.place = Place::achievements, .open = [](const Visit&) { GooglePlus::AchievementDashboard(); }},
};

}  // namespace

// The span looks into a static table, so it and references to its rows stay valid for as long as
// the program runs. The door depends on this when it keeps a row in a callback.
std::span<const PlaceRow> PlaceRow::All() { return kPlaces; }
// A place must have its row before it is asked for: a new value of Place needs an entry in the
// table first. The search goes through the table from the top, and each place stands there once,
// so the order of the rows does not change the answer here.
const PlaceRow& PlaceRow::Of(Place place) { return *std::ranges::find(kPlaces, place, &PlaceRow::place); }
