#pragma once
// The device's time, corrected by a world clock. The clock is asked at the start and again whenever the game
// comes back to the front; where it does not answer, the device's time counts.
#include <cstdint>
#include <string>

#include "engine/object/component.h"
#include "engine/time/date_time.h"

// The service's answer. Only the first field is used.
struct WorldClock {
  std::string currentDateTime, utcOffset, dayOfTheWeek, timeZoneName;
  std::int64_t currentFileTime = 0;
  std::string ordinalDate, serviceResponse;
};
DESCRIBE(WorldClock, currentDateTime, utcOffset, dayOfTheWeek, timeZoneName, currentFileTime, ordinalDate,
         serviceResponse)

// The base of what waits for a time to come: it is told every second.
class WorldTime : public engine::Component {
 public:
  COMPONENT_TYPE(WorldTime)
  bool useWorldClockApi = true;
  int maxRetries = 3;  // in the whole run

  engine::DateTime now = engine::DateTime::Now();
  engine::DateTime::Span GlobalTimeOffset{};  // the world's time less the device's
  bool isInitialized = false;                 // a request has ended, in whichever way
  bool isErrorConnect = false;                // one has failed with no retries left, and why
  std::string errorMessage;
  WorldClock worldClock;

  engine::Routine InitializeDate();
  void UpdateNowTime();

  void OnStart() override;
  void OnFocus(bool focused) override { Refresh(focused); }
  void OnPause(bool paused) override { Refresh(paused); }

 protected:
  // The first request has ended.
  virtual void Initialized() = 0;
  virtual void Tick() = 0;
  virtual bool MayRun() const { return true; }

 private:
  engine::Routine Begin();
  void Refresh(bool isDue);
  engine::DateTime::Span OffsetOf(const std::string& answer);

  int connectrionRetries = 0;
  bool isActualTimeSet = false;  // the clock was asked during the present stay in front
};
