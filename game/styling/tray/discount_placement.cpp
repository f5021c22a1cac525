/*
 * Builds the name from currency, balance, open sub-screen and game mode: a coin item short of
 * money with the companion screen loaded gives dis_by_rv_coin_insuftray_sp_cp.
 */
#include "game/styling/tray/discount_placement.h"

#include <fmt/core.h>

// Running reports read these names, with all their irregular spellings.
std::string DiscountPlacement::Name() const {
  const bool isSubScreen = isCompanionLoaded || isFilterLoaded;
  const char* tray = isDiamond ? "dmnds_sufftray" : "coins_sufftray";
  if (isInsufficient && isSubScreen) tray = isDiamond ? "dmnd_insuftray" : "coin_insuftray";
  else if (isInsufficient) tray = isDiamond ? "dmnds_insufftray" : "coins_insufftray";

  const bool isTreat = isInsufficient && isFilterLoaded && !isCompanionLoaded ? isFilterPlay : isTreatEvent;
  const char* place = "sp";
  // The "{0}" goes into the format call as an argument, so it comes out unexpanded and the caller
  // can fill it in later.
  if (mode == GameMode::SpecialEvents) place = isTreat ? "{0}" : "se";
  else if (isSubScreen) place = "sp";
  else if (mode == GameMode::Multiplayer) place = "mp";
  else if (mode == GameMode::SpecialChallenge) place = "bfo";
  else if (mode == GameMode::MakeYourDress) place = "myd";

  return fmt::format("dis_by_rv_{}_{}{}", tray, place,
                     isCompanionLoaded ? "_cp"
                     : isFilterLoaded  ? "_fc"
                                       : "");
}
