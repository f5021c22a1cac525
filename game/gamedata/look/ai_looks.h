#pragma once
// Ready-made looks that the AI stylist offers in some levels.
#include <string>
#include <vector>

#include "game/foundation/vocabulary.h"

namespace Qorv::AIStylist {

struct AILevelInfos {
  std::string name;                // "ailook3"
  std::vector<std::string> items;  // item ids
  std::string productId;           // under which it is sold alone ...
  int diamondCostForLook = 0;
};
DESCRIBE(AILevelInfos, name, items, productId, diamondCostForLook)

// The looks of one level.
struct AIVideoInfos {
  int level = 0;  // number of the regular level
  std::string model, theme;
  std::vector<AILevelInfos> aiLevelInfos;
  std::string setProductId;  // ... and all of them together
  int diamondCostForSet = 0;
};
DESCRIBE(AIVideoInfos, level, model, theme, aiLevelInfos, setProductId, diamondCostForSet)

struct AIStylist2DLookItem {
  std::string fileName;  // item id
  MyGame::Category category = MyGame::Category::None;
};

// A look that is put straight onto the model.
struct LookOnModel {
  std::vector<MyGame::Category> categories;
  std::vector<AIStylist2DLookItem> ai2dLookItems;         // of all looks of the set
  std::vector<AIStylist2DLookItem> ai2dLookItemsPerLook;  // of the one that is shown
};

}  // namespace Qorv::AIStylist
