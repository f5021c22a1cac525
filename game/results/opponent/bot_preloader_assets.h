#pragma once
// Dresses the opponent's record and fetches the pictures of her look while the player styles, so that the
// comparison opens with both looks complete. The same for the make-over look of a make-up level.
#include <vector>

#include "engine/object/component.h"
#include "game/character/character_model.h"

class Table;

class BotPreLoaderAssets : public engine::Component {
 public:
  COMPONENT_TYPE(BotPreLoaderAssets)

  // Made by the first load; it lives through scene loads.
  static inline engine::Ref<BotPreLoaderAssets> Instance;

  // Loads the looks that the game manager has picked for the level. An earlier load ends.
  static void InitBotPreLoaderAssets();

  // In the order of the looks; an item whose picture was not found is left out.
  std::vector<BotSpriteHolder> botSpriteHolderList, makeOverSpriteHolderList;
  bool isInitialized = false;  // the last load has ended

 private:
  engine::Routine LoadBotsLooks();
  engine::Routine LoadContent(std::vector<Table> rows, std::string person,
                              std::vector<BotSpriteHolder>& holders);
};
