#pragma once
// What the way to the home screen needs of services and modes that belong to others. Each owner sets its answer
// when it starts; until then the answers here hold.
#include <functional>
#include <string>

#include "game/foundation/vocabulary.h"

namespace engine {
class Object;
}

namespace home {

// What the consent platform has found out about the player and advertisements.
enum class ConsentResult { Unknown, NotRequired, Required, Obtained };

struct Owners {
  // --- Advertisements ---
  std::function<void(bool isShown)> showBanner = [](bool) {};
  std::function<void()> startAds = [] {};
  // The player has agreed to the game's own notice. Empty without advertisements.
  std::function<void()> handOverConsent;

  std::function<void()> startAdClock = [] {};  // the player plays: time counts toward the next one

  // --- The consent platform ---
  // It may answer more than once: first that its question is open, then what came of it.
  std::function<void(std::function<void(ConsentResult)>)> requestConsent =
      [](const std::function<void(ConsentResult)>& answer) { answer(ConsentResult::NotRequired); };
  std::function<bool()> wasConsentAnswered = [] { return false; };
  std::function<void(bool hasConsent)> forceConsent = [](bool) {};

  // --- Sound ---
  std::function<void()> playMusic = [] {};
  std::function<void()> pauseMusic = [] {};

  // --- Progress in the cloud ---
  std::function<bool()> hasCloudProgress = [] { return false; };
  // Shows both saved games below an object and carries out the choice; calls back when that is settled.
  std::function<void(engine::Object* screen, std::function<void()> settled)> askWhichProgress;
  std::function<bool()> isSignedIn = [] { return true; };
  std::function<void(engine::Object* screen)> inviteToSignIn;

  // --- Modes. An empty one is not there yet ---
  // The data of the special events has arrived; asks for it otherwise.
  std::function<bool()> hasSpecialEvents = [] { return false; };
  std::function<void()> loadSpecialEvents = [] {};
  std::function<bool()> areSpecialEventsLocked = [] { return false; };
  // Enters the running event of a kind, if there is one.
  std::function<bool(SE_EVENT_TYPE)> enterTreatEvent = [](SE_EVENT_TYPE) { return false; };
  std::function<void()> openSpecialChallenge, openDesignMode, openCatalogue, openSpotTheDifference;
  std::function<void()> showAchievements;
  int versusList = 1;  // which list the versus levels open with: 1 levels, 3 winners

  // --- Daily rewards ---
  // Answers whether there are some; the popup opens by itself.
  std::function<void(std::function<void(bool hasRewards)>)> checkDailyRewards;
  std::function<void()> openDailyRewards;
};
Owners& Ask();

}  // namespace home
