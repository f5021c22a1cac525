#pragma once
// The outfit tool's own figure. It places items by the same layouts as the game's model, and knows none of its
// rules: one layer a category, and nothing displaces anything but the figure's own parts.
#include <map>

#include "engine/render/sprite_renderer.h"
#include "game/developer/outfit_tool/tools_content.h"
#include "game/foundation/styling/models.h"
#include "game/gamedata/items/outfit_datas.h"

namespace Qorv::ModelTools {

// A ring has two pictures and two layouts: its id for the large hand, and with this ending for the figure.
inline constexpr const char* kOnTheFigure = "_fullmodel";
inline constexpr const char *kHand = "default_hand", *kBehindTheHand = "ring_closeup_bg";

// Where a layer lies and how large it is, as a layout keeps it.
ItemCoordinate PlaceOf(const engine::SpriteRenderer& layer);

class CharacterHandler : public engine::Component {
 public:
  COMPONENT_TYPE(CharacterHandler)
  using Layer = engine::Ref<engine::SpriteRenderer>;

  CharacterPose modelId{};
  // Its own parts. Face and wheelchair may be absent.
  Layer m_bodySprite, m_hairSprite, m_eyesSprite, m_lipsSprite, m_faceSprite, m_wheelchairSprite,
      m_shoesSprite, m_undergarmentTopSprite, m_undergarmentBottomSprite;
  Layer m_ringFullBodyRing, m_ringHandSprite, m_ringHandRing;
  engine::Ref<engine::Object> m_ringHandRoot;

  // Shows the bare figure in a skin tone; in its own for none.
  void InitCharacter(engine::Sprite* skin);
  void ResetToDefault();
  // Also hands the item to both editing panels.
  void ApplyItem(Category category, engine::Sprite& sprite);
  void RemoveItem(Category category);
  // The worn item, which the editing panels get too; empty for none.
  std::string GetItemName(Category category);

  // --- The canvas of rings is open: on the whole figure at first, or on the large hand ---
  void EnterRingMode();
  void ExitRingMode();
  void ToggleRingViewMode();
  bool IsRingCloseUpMode() const { return isCloseUp_; }

  // --- What it wears beneath ---
  void InitializeDefaultInnerwear(const DefaultInnerwearCoordinationConfig& config, SubCategory theme);
  // Takes off the item of the open canvas, and hands the innerwear to the editing panels.
  void SelectInnerwear(bool top);
  // Empty where theme and model have none.
  const std::string& InnerwearName(bool top) const { return top ? innerwearTop_ : innerwearBottom_; }
  engine::SpriteRenderer& Undergarment(bool top) const {
    return top ? *m_undergarmentTopSprite : *m_undergarmentBottomSprite;
  }

  void OnCreate() override;

 private:
  void InitOutfit(Category category, const std::string& spriteName, engine::SpriteRenderer& layer);
  void ShowSkin(engine::Sprite* skin);
  void ApplyRingItem();
  void SetModelRenderersEnabled(bool enabled);
  Layer HiddenBy(Category category) const;
  void ShowOwnPartsWithout(Category category);

  std::map<Category, Layer> characterBodyParts_;  // a layer stays when its item goes
  engine::Ref<engine::Sprite> defaultSkin_, currentRing_;
  glm::vec3 defaultSkinPlace_{0}, defaultSkinScale_{1};
  bool isRingMode_ = false, isCloseUp_ = false;
  std::string innerwearTop_, innerwearBottom_;
};

}  // namespace Qorv::ModelTools
