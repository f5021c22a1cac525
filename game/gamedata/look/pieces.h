#pragma once
// The pieces that the player places on a dress in design mode, as a look keeps them.
#include <memory>
#include <string>
#include <vector>

#include "game/foundation/vocabulary.h"

// A position in saved data: {"x": .., "y": ..}.
struct PiecePosition {
  float x = 0, y = 0;
  bool operator==(const PiecePosition&) const = default;
};
DESCRIBE(PiecePosition, x, y)

// One placed piece.
struct MYDAppliedItem {
  std::string instanceId;  // its identity within the look
  int itemId = 0;          // item number in its category
  PiecePosition position;  // relative to its parent on the model
  float rotationZ = 0;     // degrees
  float scale = 1;
  std::vector<std::string> patternItemsInstanceIds;  // patterns laid onto this piece
};
DESCRIBE(MYDAppliedItem, instanceId, itemId, position, rotationZ, scale, patternItemsInstanceIds)

// The pieces of one category, in the order in which they were added. The piece on the screen and the one in
// the list are the same object, so that moving it needs no copying back.
struct MYDCategoryItems {
  MyGame::Category category = MyGame::Category::MYDSleeve;
  std::vector<std::shared_ptr<MYDAppliedItem>> items;
};
DESCRIBE(MYDCategoryItems, category, items)
