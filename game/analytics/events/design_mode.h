#pragma once
// Design mode.
#include "game/analytics/event_types.h"

namespace QorvFireBaseEvents {

void display_ftue_popup_myd(Text source, Text action, Text buttonName = {});
void display_instruction_popup_myd(Text source, Text action, Text buttonName = {});
void myd_screen(Text currentScreen, Text skintone, Text action, Text buttonName = {});
void MYD_DisplayToastPopup(Text action, Text popupType, Text source);
// The player grabs a handle of a placed piece, given by the lower-case name of its category and its number.
void DeleteItem(Text item_category, int item);
void RotateItem(Text item_category, int item);
void ScaleItem(Text item_category, int item);
void MoveItem(Text item_category, int item);
void undo_item_popup(Text action, Text buttonName = {});
void myd_Quit_Popup(Text action, Text buttonName = {});
void LogMydCreateSelectContent(Text source, Text state);
void Select_Content();
void MYDPattern(Text item_category, Text item_name, Text item_pattern, int count);
// The pieces of a finished design: item numbers joined with "," under the name of their category.
void apply_free_assets_myd(const analytics::NamedTexts& keyValuePairs);
void apply_assets_myd(const analytics::NamedTexts& keyValuePairs);
void tap_myd_free(Text item_category, Text item_name);

}  // namespace QorvFireBaseEvents
