#pragma once
// Switches of the styling screen and its item tray, for the running level.
#include <string>
#include <vector>

#include "game/foundation/vocabulary.h"

struct TrayRules {
  // "Done" waits until every canvas was visited.
  static bool IsDoneAfterAllCanvasesActive();
  static bool IsAllLevelSideCanvasScrollEnabled();
  static bool IsSingleRailSideCanvas() { return IsAllLevelSideCanvasScrollEnabled(); }
  static bool IsMandatoryFreeItemTrimActive();

  // Cards for "wear nothing": in this level, and for a theme.
  static bool IsNoneInTraysActive();
  static bool IsNoneInTraysSubCategoryAllowed(MyGame::SubCategory theme);

  // Comma list of the canvases that the running level requires, by its type.
  static const std::string& MandatoryItem();
  static std::vector<std::string> GetMandatoryItemList();
  static bool IsMandatoryItem(MyGame::Category category);
  // The canvases that carry the tag "new".
  static std::vector<std::string> GetNewCanvasItemList();

  // Puts the canvas panel where the player wants it, and saves that.
  static void ChooseCanvasSide(bool isRight);
  // Until she has chosen, it stands on the side that the remote configuration wants. Saves nothing.
  static void ApplyCanvasPanelShiftFromRemote();
};
