/*
 * Runs the rows of the analytics tests against a recording service and compares the text of what
 * was sent. For each row Check restores the shared hooks and static fields, builds a level and
 * lets the row change it; Sent then publishes that state, makes the call and returns the recorded
 * lines.
 */
#include "tests/game/analytics/recorded.h"

#include <fmt/format.h>
#include <gtest/gtest.h>

#include "game/analytics/context.h"
#include "game/analytics/ga_helper.h"
#include "game/foundation/services/remote_config_manager.h"
#include "platform/analytics/analytics.h"

namespace analytics {
namespace {

struct Recorder : platform::AnalyticsService {
  std::vector<std::string> lines;

  void SendEvent(const std::string& name,
                 const std::vector<platform::AnalyticsParameter>& parameters) override {
    std::string line = name + ":";
    for (const auto& [key, value] : parameters) {
      // The colon is still last only before the first parameter, which therefore gets a space
      // instead of a comma.
      line += (line.back() == ':' ? " " : ", ") + key;
      if (auto* text = std::get_if<std::string>(&value)) line += "=" + *text;
      if (auto* whole = std::get_if<std::int64_t>(&value)) line += fmt::format("#{}", *whole);
      if (auto* real = std::get_if<double>(&value)) line += fmt::format("~{}", *real);
    }
    lines.push_back(line);
  }
  // Properties go into the same list as events, so a row must expect them too, in order.
  void SetUserProperty(const std::string& name, const std::string& value) override {
    lines.push_back("property " + name + "=" + value);
  }
  void SetUserId(const std::string&) override {}
};

State& Current() {
  static State state;
  // A static initializer registers the source just once, however often Current() is called; the
  // source copies whatever the state holds when it is asked.
  static const bool added = (AddSource([](State& now) { now = state; }), true);
  (void)added;
  return state;
}

// These statics outlive a row, so a value left by one would otherwise show up in the next.
void ResetContext() {
  for (std::string* text :
       {&QorvFireBaseEvents::AD_PLACEMENT, &QorvFireBaseEvents::AD_SOURCE, &QorvFireBaseEvents::AD_FOR,
        &QorvFireBaseEvents::adsEventIngameScource, &QorvFireBaseEvents::CATALOG_TYPE_PLACEMENT,
        &QorvFireBaseEvents::SEARCHING_FOR_ADS_SOURCE, &QorvFireBaseEvents::RewardId,
        &QorvFireBaseEvents::CachedMiniGameType, &QorvFireBaseEvents::catalogButtonType})
    text->clear();
  QorvFireBaseEvents::transitionToEndScreen = "tap_to_continue";
  QorvFireBaseEvents::MinigamePopupSource = GameScreen::ingame;
  QorvFireBaseEvents::SECarouselSource = QorvFireBaseEvents::RecommendationSource = GameScreen::none;
  QorvFireBaseEvents::IsTimeOverForMultiplayer = QorvFireBaseEvents::alreadyTriggeredNoInternet = false;
  QorvFireBaseEvents::CachedMiniGameLevel = -1;
}

}  // namespace

// Distinct numbers show which field an event used: 7 gives sp_level_id_7, 21 gives mp_level_id_21,
// and position 3 gives level#4.
State SomeLevel() {
  State state;
  state.level.mode = GameMode::SinglePlayer;
  state.level.selected = 7;
  state.level.position = 3;
  state.level.versus = 21;
  state.level.name = "Garden";
  state.level.tag = "Boho";
  state.level.seconds = 50;
  return state;
}

std::vector<std::string> Sent(const State& state, const std::function<void()>& call) {
  auto recorder = std::make_shared<Recorder>();
  platform::SetAnalytics(recorder);
  RemoteConfigManager::IsFirebaseInitialized = true;
  // Must come before the call, which reads the state through the registered source.
  Current() = state;
  call();
  return recorder->lines;
}

void Check(const std::vector<Row>& rows) {
  for (const Row& row : rows) {
    SCOPED_TRACE(row.name);
    Ask() = Owners();
    Ask().english = [](const std::string& key) { return "English " + key; };
    Ask().seasonal = [](int) { return false; };
    ResetContext();
    State state = SomeLevel();
    if (row.change) row.change(state);
    EXPECT_EQ(Sent(state, row.call), row.events);
  }
}

}  // namespace analytics
