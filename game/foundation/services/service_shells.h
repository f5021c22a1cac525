#pragma once
// Managers of services that others serve in this build: reports go through GAHelper, saved games through
// SaveGameManager, and Social signs in to the games service.
#include <string>

#include "game/foundation/services/base_manager.h"

// One parameter of a report.
struct AnalyticEventParamNames {
  template <class T>
  struct EventParams {
    std::string EventName, ParameterName;
    T Value{};
    // For the log.
    std::string ToString() const;
  };
  using EventParamsInt = EventParams<int>;
  using EventParamsFloat = EventParams<float>;
  using EventParamsString = EventParams<std::string>;
};

class AnalyticsManager : public BaseManager {
 public:
  COMPONENT_TYPE(AnalyticsManager)
  static inline engine::Ref<AnalyticsManager> instance;
  // The service's standard event for a start of the game, as soon as the service is ready.
  static void SendAppOpen();
  // Adds the parameter to its event; fireImmediate sends that.
  template <class T>
  static void LogFireBaseEvent(const AnalyticEventParamNames::EventParams<T>& parameter, bool fireImmediate);
  void OnCreate() override;
};

class CloudSaveManager : public BaseManager {
 public:
  COMPONENT_TYPE(CloudSaveManager)
  static inline engine::Ref<CloudSaveManager> instance;
  void OnCreate() override;
};

// Notes in the log what it is asked, and answers that nobody is signed in.
class GameServicesManager : public BaseManager {
 public:
  COMPONENT_TYPE(GameServicesManager)
  static inline engine::Ref<GameServicesManager> instance;
  void Authenticate();
  bool IsAuthenticated();
  void SignIn(bool showAchievementsOnSignIn);
  void SignOut();
  void ShowAchievements();
  bool HasAchievementBeenAwarded(const std::string& achievementId);
  void UnlockAchievement(const std::string& achievementId);
  void ShowLeaderboard(const std::string& leaderboardId);
  void SubmitScore(const std::string& leaderboardId, int score);
  void OnCreate() override;
};
