#pragma once
// The one door between screens. Every place has a name, and whoever wants to be there asks for it:
//
//   on-click="Go.To(reward_streak)"                 a button
//   GoTo(Place::store, {.from = "level_end"});      code
//
// The table game/door/places.cpp says what each place is. Only the door writes the marks by which the next screen
// knows where the player comes from.
#include <functional>
#include <optional>
#include <source_location>
#include <string>
#include <utility>

#include "engine/core/describe.h"

DEFINE_ENUM(Place,
            // The modes, and the levels of the chapter that is chosen.
            home, style_diary, style_events, winners, special_events, special_event_levels, wedding_treats,
            zozivud_uruzid, special_challenge, special_challenge_levels, make_your_dress,
            // The hub of the mini-games, and what it leads to.
            free_rewards, spin_wheel, scratch_card, spot_the_difference, word_connect, special_gift,
            surprise_gift, reward_streak, redeem_insta, play_and_earn,
            // Beside the game.
            intro, store, settings, tutorial, profile, catalogue, daily_reward, gifts, feedback, follow_us,
            achievements)

// How the player comes to a place. A button needs nothing of it.
struct Visit {
  std::string from = {};           // for the reports; unless given, the screen that is open
  std::optional<Place> then = {};  // the home screen, or the hub of the mini-games, goes on to this by itself
  bool isFromLevel = false;        // out of a level
  bool isReported = false;         // whoever asks has reported the choice of the mode
  bool isOnward = false;           // the second half of such a way: where it began is known
  std::function<void()> onceThere = {};  // after a way by the loading screen
};

// Opens a place as its own button would, whatever screen is open: with its lock, its downloads and its reports.
void GoTo(Place place, const Visit& visit = {}, std::source_location by = std::source_location::current());
// Opens its scene at once, for whoever has seen to all that.
void GoStraightTo(Place place, const Visit& visit = {},
                  std::source_location by = std::source_location::current());
// The same by way of the loading screen, out of a level.
void GoSlowlyTo(Place place, const Visit& visit = {},
                std::source_location by = std::source_location::current());

// For the screen that a mark is meant for: reads it once.
inline bool Take(bool& mark) { return std::exchange(mark, false); }
