#pragma once
// The calendar of this installation: when the game was first played, and the how-manieth day of play it is.
#include <string>

#include "engine/object/component.h"
#include "engine/time/date_time.h"

class DateMaster : public engine::Component {
 public:
  COMPONENT_TYPE(DateMaster)
  static inline engine::Ref<DateMaster> instance;

  engine::DateTime currentDate;  // as of the start
  engine::DateTime oldDate;      // of the first start
  bool isInitialized = false;

  // Days since the last counted visit; 0 without one.
  int ConsecutiveDays() const;
  // The day of play, the first being 1: whole days, or rounded with halves to the even number.
  int returnDays() const;
  int returnDay();
  // The same since the installation.
  int returnInstallationDay() const;
  // Counts from today on, and asks for ratings anew.
  void ResetAppReaterValues();

  void OnCreate() override;
  void OnStart() override;

 private:
  engine::Routine AskWorldClock();
  void Begin(engine::DateTime now);
};

// Counts the days of play for the reports: one more whenever a day has passed since the last one.
class DayTrackEventHandler : public engine::Component {
 public:
  COMPONENT_TYPE(DayTrackEventHandler)
  static int Day();
  void OnCreate() override;
};
