#pragma once
// The first screen: it starts the services, counts the session, and goes on when both have reported.
#include "engine/ui/slider.h"

class PreloaderScript : public engine::Component {
 public:
  COMPONENT_TYPE(PreloaderScript)
  static inline engine::Ref<PreloaderScript> instance;

  engine::Ref<engine::Slider> progressBar;  // from 0 to 100

  // Each "DownloadResponse" is worth a half. A full bar leads to the next screen.
  static void UpdateProgress(float percent);
  void LoadIntro();

  void OnCreate() override;
  void OnStart() override;
  // Behind all that loads the saved records and tables.
  int StartOrder() const override { return 100; }

 private:
  engine::Routine ReportWhenReady();
};

// The days that were played one after the other.
struct PlayDays {
  // Tells what a session so many whole days after the last counted one makes of the count.
  enum class Change { None, NextDay, Gap };
  static Change After(int days) {
    return days < 1 ? Change::None : days == 1 ? Change::NextDay : Change::Gap;
  }
  static void Count();
};
