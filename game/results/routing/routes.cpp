/*
 * Decides where the player goes after a result: the next step, the list to return to, and the
 * popup to show. The functions work on the facts handed to them, change nothing and open nothing,
 * so the caller has to act on the answer.
 */
#include "game/results/routing/routes.h"

#include "game/foundation/scenes/go.h"
#include "game/foundation/strings.h"

NextStep RouteOfNext(const RouteFacts& facts) {
  // With graceLevels at 5, the diary levels 0 to 4 can be played offline and level 5 needs the
  // network.
  const auto needsNetwork = [&](int diaryLevel) {
    return !facts.isOnline && diaryLevel >= facts.graceLevels;
  };
  bool isOver = facts.position >= facts.levels - 1;
  switch (facts.mode) {
    case GameMode::SinglePlayer:
      // Comes before the test for the end, so an offline player past the grace levels gets the
      // panel even after the last level.
      if (needsNetwork(facts.position + 1)) return NextStep::GracePanel;
      break;
    case GameMode::Multiplayer:
      isOver |= !facts.isNextOpen;
      // When the events are used up, the player is sent on to the diary as long as it has unplayed
      // levels. Otherwise the common ending below decides.
      if (!isOver || facts.diaryPlayed >= facts.diaryLevels) break;
      return needsNetwork(facts.diaryPlayed) ? NextStep::GracePanel : NextStep::Diary;
    case GameMode::SpecialEvents:
    case GameMode::SpecialChallenge: {
      // Who came through the chapter's own list goes on collecting stars.
      const bool isGuest =
          facts.isFromCarousel || (facts.mode == GameMode::SpecialEvents && facts.isTreatEvent);
      // Once all is played, a guest goes back to the list from any position. Others do so early
      // only when they have the mega stars, and may otherwise go on to the next level.
      isOver |= facts.chapter.isAllPlayed && (isGuest || facts.chapter.hasMegaStars);
      break;
    }
    default: return NextStep::Nothing;
  }
  return isOver ? NextStep::LevelList : NextStep::NextLevel;
}

std::optional<Place> ListOf(const RouteFacts& facts, bool askedForLevels) {
  // The next set takes away what was not collected.
  const bool showsLevels = askedForLevels || facts.chapter.hasMegaStars || facts.chapter.hasGift;
  switch (facts.mode) {
    case GameMode::SinglePlayer: return Place::style_diary;
    case GameMode::Multiplayer: return Place::style_events;
    case GameMode::SpecialEvents:
      // A treat event has a single list, so this comes before the choice between levels and
      // overview.
      if (facts.isTreatEvent) return Place::wedding_treats;
      return showsLevels ? Place::special_event_levels : Place::special_events;
    case GameMode::SpecialChallenge:
      return showsLevels ? Place::special_challenge_levels : Place::special_challenge;
    default: return {};
  }
}

// The order is the priority, and one name is returned at a time. A fast track holds back all but
// the request for notifications. An unlock without a popup of its own does not block the event
// news below it. Null means that nothing is to be shown.
const char* PopupQueue::First(Switches switches) const {
  if (asksForNotifications) return Strings::POPUP_PNS_ALLOW_POPUP;
  if (switches.isFastTrack) return nullptr;
  if (hasVersusUnlock && switches.unlockHasPopup) return Strings::POPUP_MULTIPLAYER_UNLOCK_ENDSCREEN;
  switch (eventNews) {
    case EventNews::Unlocked: return Strings::POPUP_UNLOCKED_SPECIAL_EVENT;
    case EventNews::UnlockedComingSoon: return Strings::POPUP_UNLOCKED_COMING_SOON_SPECIAL_EVENT;
    case EventNews::Ended: return Strings::POPUP_END_SPECIAL_EVENT;
    default: return nullptr;
  }
}
