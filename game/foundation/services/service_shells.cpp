/*
 * Passes analytics calls on and answers calls to the games service with log lines. SendAppOpen
 * waits for the back end that RemoteConfigManager brings up, and LogFireBaseEvent unpacks its
 * parameter for GAHelper. CloudSaveManager only registers its instance.
 */
#include "game/foundation/services/service_shells.h"

#include "engine/core/log.h"
#include "game/analytics/ga_helper.h"
#include "game/foundation/services/remote_config_manager.h"
#include "game/foundation/timing/singleton.h"

using engine::LogInfo;

COMPONENT(AnalyticsManager, (), ())
COMPONENT(CloudSaveManager, (), ())
COMPONENT(GameServicesManager, (), ())

template <class T>
std::string AnalyticEventParamNames::EventParams<T>::ToString() const {
  return fmt::format("Event {}, Param {}, Value {}", EventName, ParameterName, Value);
}
// The body of ToString is visible only in this source, so other sources can link only against the
// types instantiated here. A new parameter type needs a line here and one for LogFireBaseEvent
// below.
template struct AnalyticEventParamNames::EventParams<int>;
template struct AnalyticEventParamNames::EventParams<float>;
template struct AnalyticEventParamNames::EventParams<std::string>;

void AnalyticsManager::OnCreate() { BecomeTheOne(instance, this); }

void AnalyticsManager::SendAppOpen() {
  auto send = [] { platform::Analytics().SendEvent("app_open", {}); };
  // The flag goes up just before the event is raised, so a call is either sent now or queued, with
  // no gap between. Two early calls queue two events; if the back end does not start, they stay
  // unsent.
  if (RemoteConfigManager::IsFirebaseInitialized) send();
  else RemoteConfigManager::OnFirebaseInitedAction.Add(send);
}

template <class T>
void AnalyticsManager::LogFireBaseEvent(const AnalyticEventParamNames::EventParams<T>& parameter,
                                        bool fireImmediate) {
  GAHelper::LogFireBaseEvent(parameter.EventName, parameter.ParameterName, parameter.Value, fireImmediate);
}
template void AnalyticsManager::LogFireBaseEvent(const AnalyticEventParamNames::EventParamsInt&, bool);
template void AnalyticsManager::LogFireBaseEvent(const AnalyticEventParamNames::EventParamsFloat&, bool);
template void AnalyticsManager::LogFireBaseEvent(const AnalyticEventParamNames::EventParamsString&, bool);

void CloudSaveManager::OnCreate() { BecomeTheOne(instance, this); }

void GameServicesManager::OnCreate() { BecomeTheOne(instance, this); }
void GameServicesManager::Authenticate() { LogInfo("Called Authenticate"); }
bool GameServicesManager::IsAuthenticated() {
  LogInfo("Called IsAuthenticated");
  return false;
}
void GameServicesManager::SignIn(bool) { LogInfo("Called SignIn"); }
void GameServicesManager::SignOut() { LogInfo("Called SignOut"); }
void GameServicesManager::ShowAchievements() { LogInfo("Called ShowAchievements"); }
// False even after UnlockAchievement for the same id, since nothing is stored.
bool GameServicesManager::HasAchievementBeenAwarded(const std::string& achievementId) {
  LogInfo("Called HasAchievementBeenAwarded for {}", achievementId);
  return false;
}
void GameServicesManager::UnlockAchievement(const std::string& achievementId) {
  LogInfo("Called UnlockAchievement for {}", achievementId);
}
void GameServicesManager::ShowLeaderboard(const std::string& leaderboardId) {
  LogInfo("Called ShowLeaderboard for {}", leaderboardId);
}
void GameServicesManager::SubmitScore(const std::string& leaderboardId, int score) {
  LogInfo("Called SubmitScore for {} with score {}", leaderboardId, score);
}
