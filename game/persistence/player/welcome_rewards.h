#pragma once
#include <string>

struct WelcomeRewards {
  // The first balance of a new player. Does nothing for others.
  static void ManageWelcomeRewards();
  // The variant of the welcome gift, drawn once for each installation: "wr_base", "wr_a" or "wr_b".
  static std::string GetWRVariant();
};
