/*
 * Decides whether the explanation is due, shows it, and stores how it went. CheckATT marks the
 * state as Show and counts the display; the buttons then lead to Answer, which stores the choice
 * and, after a yes, lets the system ask. Both read and write the same stored settings, so the
 * state survives a restart.
 */
#include "game/services/consent/tracking_primer.h"

#include "engine/device/device.h"
#include "engine/layout/layouts.h"
#include "engine/settings/settings.h"
#include "game/analytics/events/styling_level.h"
#include "game/foundation/constants/tunables.h"
#include "game/foundation/scenes/back_button.h"
#include "game/persistence/saved.h"
#include "game/ui/popups/popup_transaction.h"
#include "platform/permissions/permissions.h"

using engine::Settings;
using MyGame::FTUEStates;

namespace Qorv::ATT {

COMPONENT(AppTrackginTransperencyView, (), (OnAccept, OnDeny))

namespace {

constexpr const char* kState = "AppTrackingTransparencyState";
constexpr const char* kCount = "AppTrackingTransparencyPopUpCount";
constexpr const char* kSession = "AppTrackingTransparencySession";

void Keep(const char* setting, int value) {
  Settings::SetInt(setting, value);
  Settings::Save();
}

void Report(const char* action, const char* button, ATTPrimerSource source) {
  QorvFireBaseEvents::LogAttPopupDisplay(action, button, AppTrackingData::AppTrackingTransparencyPopUpCount(),
                                         engine::NameOf(source));
}

}  // namespace

ATTPrimerState AppTrackingData::AppTrackingTransparencyState() {
  return static_cast<ATTPrimerState>(Settings::GetInt(kState));
}
int AppTrackingData::AppTrackingTransparencyPopUpCount() { return Settings::GetInt(kCount); }

bool AppTrackingData::IsCompleted() {
  const ATTPrimerState state = AppTrackingTransparencyState();
  // A no is final only once the count has reached the limit: with a limit of 3, a no at the second
  // display leaves it open, one at the third closes it. The state Show never completes it, so a
  // player who quits without answering is asked again.
  return state == ATTPrimerState::Accepted ||
         (state == ATTPrimerState::Denied &&
          AppTrackingTransparencyPopUpCount() >= Tunables::ATTSessionCount);
}
bool AppTrackingData::IsValidVersion() { return engine::Device::Facts().platform == "iOS"; }

void CheckATT(ATTPrimerSource source) {
  if (!AppTrackingData::IsValidVersion() || AppTrackingData::IsCompleted()) return;
  // Only the two start steps move on; a player at another step stays there.
  if (Saved::FTUE == FTUEStates::FTUE2Start) Saved::FTUE = FTUEStates::FTUE2ATTPopup;
  else if (Saved::FTUE == FTUEStates::Start) Saved::FTUE = FTUEStates::ATTPopup;
  engine::Object* primer = engine::Layouts::Make("settings/tracking-primer");
  if (!primer) return;
  primer->GetInChildren<AppTrackginTransperencyView>()->source = source;
  // Replaces an earlier Denied until the player answers again.
  Keep(kState, static_cast<int>(ATTPrimerState::Show));
  // Counted at the display and not at the answer, so the report below already includes this one.
  Keep(kCount, AppTrackingData::AppTrackingTransparencyPopUpCount() + 1);
  Keep(kSession, Saved::SessionCount);
  Report("shown", "", source);
}

// It wants an answer.
void AppTrackginTransperencyView::OnCreate() {
  BackButtonScript::Answer(BackOrder::SystemForm, this, [] { return true; });
}

void AppTrackginTransperencyView::Answer(ATTPrimerState state) {
  // All of this waits until the dialog has closed. The report reads source from this component, so
  // it must come before Destroy; hasAgreed is a local copy and can still be used after it. The
  // system's question comes last, and never after a no.
  CloseDialog(GetObject(), [this, state] {
    const bool hasAgreed = state == ATTPrimerState::Accepted;
    Keep(kState, static_cast<int>(state));
    Report("tap", hasAgreed ? "allow" : "deny", source);
    GetObject()->Destroy();
    if (hasAgreed) platform::Permissions::Request("tracking");
  });
}

}  // namespace Qorv::ATT
