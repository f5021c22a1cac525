#pragma once
// What the ads have earned with this player, and the milestones of it that are reported.
#include <array>

namespace platform {
struct AdImpression;
}

struct LifetimeRevenue {
  // US cents.
  static constexpr std::array CohortEventValues{1, 2, 3, 4, 5, 10, 20, 30, 40, 50, 100, 200, 300, 400, 500};

  // Adds an impression to the player's record, without saving it, and reports it.
  static void RecordLTVEvent(const platform::AdImpression& impression);

  // A small impression reports one milestone, though the total may have passed more; later ones catch up.
  struct Milestones {
    int count = 0;
    bool hasBreakdown = false;  // the last of them carries the sums by format
  };
  static Milestones Reached(int lastReported, float totalCents, float ownCents);
};
