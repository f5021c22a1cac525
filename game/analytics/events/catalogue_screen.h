/*
 * Declares the reports for the catalogue's screen; the functions return nothing and read the
 * current screen from the game's state, so call them while that screen is still open.
 */
#pragma once
// The catalogue's screen and download.
#include "game/analytics/event_types.h"

namespace QorvFireBaseEvents {

void DisplayCatalogBuyOption(Text eventName, Text catalogname, GameAction action, Text buttonname,
                             Text itemname, Text itemtype, Text itemcategory, GameScreen source);
void TapBackButtonCatalog();
void DisplayMoreCatalog(Text source, Text action);
void DisplayCatalogAssetDownloadPopup(Text action, Text button_name, Text status);
void DisplayCatalogNoInternetDownloadPopup(Text action, Text buttonname);

}  // namespace QorvFireBaseEvents
