/*
 * Supplies what the shared ChaptersScreen leaves open for the special challenges; apart from
 * OnClickInstagram, each method here overrides one of the base, which decides when to call it.
 */
#pragma once
// The scene "SpecialChallenge": a card for each chapter of the set.
#include "game/timed_modes/screens/chapters_screen.h"

namespace Qorv::SpecialChallenge {

class SpecialChallengeListUI final : public TimedModes::ChaptersScreen {
 public:
  COMPONENT_TYPE(SpecialChallengeListUI)
  TimedModes::ModeHandler& Mode() const override;
  void OnBackPressed(bool deviceback) override;
  void OnClickInstagram();

  void OnCreate() override;

 private:
  bool HasFeaturedLayout() const override;
  // A reference, because the base needs a place to store the position and not only its value.
  float& ScrolledPostion() const override;
  bool MayChoose() override;
  void ReportScreen(const char* status, const char* action, const char* buttonName) const override;
  void ReportChoice(int index, const char* status) const override;
};

}  // namespace Qorv::SpecialChallenge
