#pragma once
// A figure's template may look different in some themes. Themes are matched by their exact names.
#include <glm/vec3.hpp>
#include <string>
#include <vector>

#include "engine/core/values.h"
#include "engine/render/sprite_renderer.h"
#include "game/foundation/vocabulary.h"

// Swaps pictures and shows objects, once, when it starts on the styling screen.
class CharacterDefaultChange : public engine::Component {
 public:
  COMPONENT_TYPE(CharacterDefaultChange)
  struct ItemData {
    engine::Ref<engine::Object> item;
  };
  // Objects that are seen in one theme only. Of several entries for an object the last one counts.
  struct ThemeData {
    MyGame::SubCategory subCategory{};
    std::vector<ItemData> itemDataList;
  };
  // The first renderer takes the picture, the place and the scale of the second.
  struct ItemChangeData {
    std::vector<engine::Ref<engine::SpriteRenderer>> item;
  };
  struct ThemeChangeData {
    MyGame::SubCategory subCategory{};
    std::vector<ItemChangeData> itemChangeDataList;
  };
  std::vector<ThemeData> themeDataList;
  std::vector<ThemeChangeData> themeChangeDataList;

  void UpdateItem(const std::string& theme);
  void OnStart() override;
};
DESCRIBE(CharacterDefaultChange::ItemData, item)
DESCRIBE(CharacterDefaultChange::ThemeData, subCategory, itemDataList)
DESCRIBE(CharacterDefaultChange::ItemChangeData, item)
DESCRIBE(CharacterDefaultChange::ThemeChangeData, subCategory, itemChangeDataList)

// Other innerwear for some themes. It changes nothing until it is asked to.
class CharacterUGChange : public engine::Component {
 public:
  COMPONENT_TYPE(CharacterUGChange)
  struct ItemCoordinateData {
    std::string itemName;  // "InnerwearTop" or "InnerwearBottom"
    engine::Ref<engine::Sprite> itemImage;
    glm::vec3 itemPosition{0}, itemRotation{0}, itemScale{1};
  };
  struct ThemeData {
    MyGame::SubCategory subCategory{};
    std::vector<ItemCoordinateData> itemCoordinateDataList;
  };
  engine::Ref<engine::SpriteRenderer> innerwearTop, innerwearBottom;
  std::vector<ThemeData> themeDataList;

  void UpdateUG(const std::string& theme);
  // The same with the theme of the styling screen, when that is open.
  void ZZStart();
};
DESCRIBE(CharacterUGChange::ItemCoordinateData, itemName, itemImage, itemPosition, itemRotation, itemScale)
DESCRIBE(CharacterUGChange::ThemeData, subCategory, itemCoordinateDataList)
