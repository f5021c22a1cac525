#pragma once
// The scene "Boutique": the player tints the garments that a model wears, and lays patterns over them.
#include <string>
#include <vector>

#include "engine/ui/image.h"
#include "game/boutique_gameplay/pieces/controlled_object.h"

enum class BoutiqueMode { NONE, COLOR, PATTERN };
DESCRIBE_ENUM(BoutiqueMode, NONE, COLOR, PATTERN)

// A pattern of the boutique offers every handle, and belongs to no look.
class Pattern : public ControlledObjectBase {
 public:
  ControlType SupportedControls() const override { return ControlType::Adjustable; }
};

// A garment, and its button.
struct CategoryOptionBoutiqueMode {
  MyGame::Category cat = MyGame::Category::None;
  std::string item;  // that the model wears there
  engine::Ref<engine::Object> selected;

  engine::Ref<engine::SpriteRenderer> outfitObjectl;
  engine::Ref<Pattern> latest;  // only that one takes colours
};
DESCRIBE(CategoryOptionBoutiqueMode, cat, item, selected)

// A mode's button, and what it offers.
struct CustomisationOptionsBoutiqueMode {
  BoutiqueMode cat = BoutiqueMode::NONE;
  engine::Ref<engine::Object> selected, thumbnails;
};
DESCRIBE(CustomisationOptionsBoutiqueMode, cat, selected, thumbnails)

class BoutiqueManager : public engine::Component {
 public:
  COMPONENT_TYPE(BoutiqueManager)
  static constexpr int SpriteSortingOrderForPattern_Top = 11, SpriteSortingOrderForPattern_Bottom = 15;

  std::string modelId;
  std::vector<CategoryOptionBoutiqueMode> categoryOptions;
  std::vector<CustomisationOptionsBoutiqueMode> boutiqueModes;
  MyGame::Category currentCategory = MyGame::Category::None;
  engine::Ref<engine::Object> bottomPanel;  // shown while a mode is chosen

  // No mode is chosen after it.
  void CategorySelected(MyGame::Category category);
  void ModeSelected(BoutiqueMode mode);
  // These do nothing while no garment is chosen.
  void ApplyThisColor(engine::Color color);
  void ApplyColorToPatter(engine::Color color);
  void ApplyItem(const std::string& pattern);

  void OnStart() override;

 private:
  // Null until the model wears it.
  CategoryOptionBoutiqueMode* GetCurrentCategoryOptionBoutiqueMode();
  engine::Routine Dress();
  engine::Routine Lay(std::string pattern, CategoryOptionBoutiqueMode& garment);
};

// A colour for the garment, or for its pattern.
class ColorOptionThumbnail : public engine::Component {
 public:
  COMPONENT_TYPE(ColorOptionThumbnail)
  engine::Color color;
  bool isForPattern = false;

  void OnClicked();
};
