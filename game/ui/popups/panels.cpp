/*
 * Holds the fixed table that turns the name of a popup into the scene object to show and the back
 * key's behaviour. PopUp looks up its scene argument here when it starts; an absent name gives
 * null, and the popup then unloads itself.
 */
#include "game/ui/popups/panels.h"

#include <algorithm>

namespace {

using enum PanelBack;
// Names must be unique, since the first match wins, but objects may repeat: the three
// PopupMultiplayerUnlock names share one panel, and UnlockStyleDiary and FireabasePromotion both
// show UnlockMode, while only the second ignores the back key. An entry without a third value
// closes on it.
constexpr PopupPanel kPanels[] = {
    {"AdRemoved", "AdRemoved"},
    {"NoInternetDownloadContent", "NoInternetDownloadContent", StaysOpen},
    {"CMP_Please_Wait", "CMP_Please_Wait"},
    {"MentorPopup", "MentorPopup"},
    {"DownloadTimeout", "DownloadTimeout"},
    {"PopupMultiplayerUnlock", "UnlockMultiplayerPopup", ResultGoesOn},
    {"PopupMultiplayerUnlockMore", "UnlockMultiplayerPopup", ResultGoesOn},
    {"PopupMultiplayerUnlockEndscreen", "UnlockMultiplayerPopup", ResultGoesOn},
    {"NotEnoughCoin", "NotEnoughCoin"},
    {"UnlockStyleDiary", "UnlockMode"},
    {"UnlockStyleEvent", "UnlockMode"},
    {"SpecialEventUnLocked", "SpecialEventUnLocked", ResultGoesOn},
    {"SpecialEventUnLockedComingSoon", "SpecialEventUnLockedComingSoon", ResultGoesOn},
    {"SpecialEventEnd", "SpecialEventEnd"},
    {"SpecialEventLocked", "SpecialEventLocked"},
    {"SpecialEventEnter", "SpecialEventEnter"},
    {"SpecialEventFTUE", "SpecialEventFTUE"},
    {"HairMaskPopup", "HairMaskPopup"},
    {"HijabAlertHair", "HijabAlertHair"},
    {"HijabAlertJewellery", "HijabAlertJewellery"},
    {"HijabAlertAccessory", "HijabAlertAccessory"},
    {"GracePlayPanel", "GracePlayPanel"},
    {"CAMFtuePopup", "CAMFtuePopup"},
    {"FireabasePromotion", "UnlockMode", StaysOpen},
    {"FeedBack", "FeedBack"},
    {"RudeDizaFtuePopup", "RudeDizaFtuePopup"},
    {"NotEnoughSpace", "NotEnoughSpace"},
    {"NotSaved", "NotSaved"},
    {"NotLoaded", "NotLoaded"},
    {"CanvasShiftPopup", "CanvasShiftPopup"},
    {"PNSAllowPopup", "PNSAllowPopup", ResultGoesOn},
    {"NewDiamondUpdate", "NewDiamondUpdate", StaysOpen},
    {"InstagramScreen", "InstagramScreen"},
    {"MoreGames", "MoreGames"},
    {"MoreGamesPopup", "MoreGamesPopup"},
    {"CancelDownload", "CancelDownload"},
};

}  // namespace

const PopupPanel* PopupPanel::Find(std::string_view name) {
  // The comparison is exact, case included: "NotSaved" is found, "notsaved" is not. The result
  // points into the static table, so it stays valid.
  auto panel = std::ranges::find(kPanels, name, &PopupPanel::name);
  return panel == std::end(kPanels) ? nullptr : panel;
}

std::span<const PopupPanel> PopupPanel::All() { return kPanels; }
