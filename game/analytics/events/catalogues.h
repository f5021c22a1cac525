/*
 * Declares the reports on catalogues, from the store and the price popups to the unlocking of
 * items. Most take the screen and the open catalogue from the game's state, so that state must be
 * current when they are called.
 */
#pragma once
// Catalogues: sets of items that are opened together.
#include "game/analytics/event_types.h"

namespace QorvFireBaseEvents {

// The page number is reported only for a "tap" on "shop_now" or "catalog_thumb" while a catalogue
// is selected; otherwise it is ignored.
void DisplayCatalogStoreEvent(Text action, int pageno, Text buttonname);
void GetCatalogNotificationEvents(Text source);
void CatalogFTUEPopupEvents(Text eventname, Text action, Text buttonname);
void DisplayCatalogLockedPopup(Text action, Text buttonname);
void FtueLevelCatalog(bool isStart);
void DisplayFtueCatalogTrousseauPopup(const analytics::CatalogueItem& catalogInfo, GameAction action,
                                      Text itemType, Text buttonName);
// totalCatalogCost is reported under the item's currency, actualCatalogCost as the original cost.
// The five integers follow each other, so the compiler will not notice a swapped pair.
void InSufficentCurrency(const analytics::CatalogueItem& catalogInfo, GameAction action, GameScreen source,
                         Text itemType, int totalCatalogCost, int videoCount, int totalVideoCount,
                         int discount, int actualCatalogCost);
void LogSufficientCurrency(const analytics::CatalogueItem& catalogInfo, GameAction action, GameScreen source,
                           Text itemType, int totalCatalogCost, int videoCount, int totalVideoCount,
                           int discount, int actualCatalogCost);
// Sends nothing unless a catalogue is open.
void TapVideoButtonDiamonds(bool isSufficentTray);
// itemsDict: the short names of the catalogue's items, joined with ",", under the name of their category.
void CatalogUnlock(const analytics::CatalogueItem& catalogInfo, int itemActualCost, int itemCost,
                   int totalVideoCount, int rvCount, int interstitialCount, bool isAttempt,
                   Text itemCategories, Text itemType, Text itemNames, bool isSufficentTray, bool byVideo,
                   Text perfectItemNames, Text hotItemNames, Text lockedItemNames,
                   const analytics::NamedTexts& itemsDict, int discount, int actualCatalogCost);
// The caller chooses the event's name, so one function can serve several popups.
void DisplayCatalogPurchaseSuccessPopup(Text eventName, Text catalogname, GameAction action, Text buttonname,
                                        Text itemname, Text itemtype, Text itemcategory, Text catalogtype,
                                        GameScreen source);

}  // namespace QorvFireBaseEvents
