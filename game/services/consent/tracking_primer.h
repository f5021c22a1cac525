#pragma once
// Explains why the game would like to recognise the player in ads, before the system itself asks. Only some
// systems ask; on the others nothing here does anything.
#include "engine/object/component.h"

namespace Qorv::ATT {

// The numbers are stored: keep them.
enum class ATTPrimerState { Show, Accepted, Denied };
enum class ATTPrimerSource { GDPR, Settings, GameOver };
DESCRIBE_ENUM(ATTPrimerSource, GDPR, Settings, GameOver)

// What is kept about it on this device.
struct AppTrackingData {
  static ATTPrimerState AppTrackingTransparencyState();
  static int AppTrackingTransparencyPopUpCount();
  // The player has agreed, or was asked as often as Tunables::ATTSessionCount allows.
  static bool IsCompleted();
  // Whether this system asks.
  static bool IsValidVersion();
};

// The explanation, the template "settings/tracking-primer".
class AppTrackginTransperencyView : public engine::Component {
 public:
  COMPONENT_TYPE(AppTrackginTransperencyView)
  ATTPrimerSource source = ATTPrimerSource::GDPR;
  void OnAccept() { Answer(ATTPrimerState::Accepted); }
  void OnDeny() { Answer(ATTPrimerState::Denied); }

 private:
  void OnCreate() override;
  void Answer(ATTPrimerState state);
};

// Shows it where it is due, and moves the first-time flow to its step.
void CheckATT(ATTPrimerSource source);

}  // namespace Qorv::ATT
