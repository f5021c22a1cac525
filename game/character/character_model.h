#pragma once
// The figure that is dressed: a stack of sprites, one for each category or slot.
//
//   CharacterModel* model = CharacterModel::Make("brd_a", area);
//   model->LoadModelSkin("brd_a");
//   model->LoadModelPose("skintone_4", [] { ... });
//   model->ActualImageLoader();                          // the look of the running level
//   co_await model->Wear({"dress_12", "hair_3"});        // or any items, outside of a level
//
// It stands on a canvas of 8 x 14.2 units with its own place in the middle. Art that is in memory is worn within
// the call, other art a few frames later, also while the model is hidden. What arrives late never replaces a
// newer choice, and what never arrives changes nothing.
//
// What goes where is decided in rules/; the files of model/ move the sprites.
#include <functional>
#include <glm/vec3.hpp>
#include <map>
#include <span>
#include <string>
#include <vector>

#include "game/character/art.h"
#include "game/character/character.h"
#include "game/character/masking/maskable_character.h"
#include "game/character/model_layers.h"

class EventInfo;
class ModelStage;
class StylingStage;
class VersusStage;
struct Fitting;
struct Garments;
struct OutfitInfo;
namespace engine {
class SoundClip;
class SoundSource;
}  // namespace engine
namespace PhotoFilters {
struct FilterSO;
}
namespace Qorv::AIStylist {
struct AIStylist2DLookItem;
}

// An item whose picture was fetched ahead of time.
struct BotSpriteHolder {
  std::string fileName;  // the item's id
  engine::Ref<engine::Sprite> sprite;
  MyGame::Category category = MyGame::Category::None;
};

class CharacterModel : public ModelLayers, public ICharacter, public IMaskableCharacter {
 public:
  COMPONENT_TYPE(CharacterModel)
  using Category = MyGame::Category;
  using Callback = std::function<void()>;

  // A copy of "All_Character/Prefab/Player/<model>", on the render layer "MainPlayer", or of the opponent's
  // template, on "OpponenttPlayer". Null, with an error in the log, for an unknown model.
  static CharacterModel* Make(const std::string& model, engine::Object* parent, bool isPlayer = true);
  // A copy at the same place, with the same skin and innerwear, that wears nothing else: "before".
  CharacterModel* CopyBare(engine::Object* parent) const;

  std::string modelId;  // "brd_a": items have their coordinates by it
  std::string person;   // "brd_b": the model's clothes fit her, but she has a face and a pose of her own
  glm::vec3 modelPosition{0};  // its place, but for the comparison screens
  bool IsPlayer = true;

  // --- The body (body.cpp) ---
  // The drawing orders of the model's own parts.
  void LoadModelSkin(const std::string& modelName);
  // Calls back once, also when the art does not come: after five seconds at the latest.
  void LoadModelPose(const std::string& skintoneID, Callback loadDoneCallback = {});
  void LoadInnerwear(int innerID);
  void LoadGroom(int groomId);
  // The innerwear that ships with the game for the level's theme.
  void SetupDefaultInnerwear();
  void SetActiveDefaultCrown(bool active);
  // Place and scale, by the screen that is open.
  void SetPosition();
  // Steps aside for the companion.
  void SetModelForFullScreen(bool isBeforeAndAfterActive);

  // --- Whole looks (looks.cpp) ---
  // The player's look of the running level; the opponent's, from its art.
  void ActualImageLoader();
  void ActualImageLoader(std::span<const BotSpriteHolder> botSpriteHolderList);
  // One category of a look. Nothing happens when the look has no item there.
  void LoadSprite(const EventInfo& eventInfo, Category category, engine::Sprite* preloaded = nullptr);
  // Fades the make-over in, and the innerwear out.
  void ApplyTheCharacterMakeOverItems(std::span<const BotSpriteHolder> makeOverSpriteHolderList);
  // Undresses, and puts a ready-made look on the model and into the player's look.
  void ActualAI2DLook(std::span<const Qorv::AIStylist::AIStylist2DLookItem> look);
  // A companion of the finale, from the level's bundles.
  void DressUp(const std::vector<std::string>& attire);
  // An item of a catalogue, whose bundle is kept under the canvas Dress or Top.
  void ApplyModelItems(Category category, const std::string& item, ItemCanvas canvas = ItemCanvas::Dress);
  // Any items, with no level and no look: their own bundles are loaded. It ends when they are worn.
  engine::Routine Wear(std::vector<std::string> items);
  // Whether a look has items in the slots of a category.
  static bool HasMultiItemList(const EventInfo* look, Category category);
  // Whether art is still on its way.
  bool IsDressing() const { return !awaited_.empty(); }

  // --- One item whose art is at hand (dressing.cpp, music.cpp, filter.cpp) ---
  // As a part of a look: what it displaces leaves the player's look too. Without a layout it is left out.
  void ApplyModelDress(Category category, const std::string& fileName, engine::Sprite* sprite,
                       const OutfitInfo* outfitInfo);
  void ApplyModelDress(Category category, const std::string& fileName, engine::SoundClip* clip,
                       const OutfitInfo* outfitInfo, ItemCanvas canvas = ItemCanvas::Music);
  void ApplyModelDress(Category category, const std::string& fileName, const PhotoFilters::FilterSO& asset,
                       ItemCanvas canvas = ItemCanvas::Filters);
  // Without a look: a dress takes top and bottom off, and the other way round.
  void ApplyDress(Category category, engine::Sprite* sprite, const OutfitInfo* outfitInfo, bool forCompanion);
  // Fetches what lies behind the figure of an item that is worn: a train, a veil, long hair.
  void CheckAndApplyOutfitLayerItem(Category category, const OutfitInfo& outfitInfo);
  static bool CanApplyOwnedItem(Category, const std::string&) { return true; }

  // --- Taking off (clearing.cpp) ---
  // Empties a category and shows what it covered. Of several items the last one goes, from the look too.
  void ResetModelDress(Category category, bool alsoSkin = false);
  // The tray's "clear": the skin goes back to that of the level.
  void ClearAccessory(Category category);
  // One slot, or all; the look stays as it is.
  void ResetSpecificAccJwl(Category category, const std::string& placement);
  void ResetAllAccJwl(Category category);

  // --- The model's own parts (own_parts.cpp) ---
  // Make-up levels may have hair of their own.
  engine::SpriteRenderer* getDefaultHairSpriteRenderer() const;
  void HandleDefaultHairVisibility();
  void HideHairForAccessory();
  // Face paint stands in for hair, eyes and lips, in the levels against the clock.
  void HideDefaultHairEyesAndLipsForRudediza();
  void RefreshRudedizaFaceDefaultsAfterClear() { HideDefaultHairEyesAndLipsForRudediza(); }
  // Shows or hides the undergarment, or else the innerwear.
  void HandleUG(bool enableUg);
  void HideAllUndergarments();
  bool IsHijabApplied() const { return m_isHijabApplied; }
  bool IsHijabDressApplied() const { return m_isHijabDressApplied; }
  void SetIsHijabApplied(bool applied);
  void SetIsHijabDressApplied(bool applied);

  // --- Questions (queries.cpp) ---
  // The screen's background for this model; null on no stage.
  engine::SpriteRenderer* ThisBG() const;
  // Of several slots the one that shows the item, or else the first. Null for a category without a layer.
  engine::SpriteRenderer* GetRendererForCategory(Category category, const std::string& itemName = {}) const;
  // The id of what is worn; empty for nothing, and for the categories with slots.
  std::string GetUsedItem(Category category) const;
  std::string AppliedAccessoryID() const override;
  std::string AppliedBottomID() const override;
  std::string AppliedDressID() const override;
  std::string AppliedTopID() const override;
  std::string AppliedRudeDizaFaceID() const;
  // Where a star starts that flies from an item.
  glm::vec3 GetItemPosition(Category category, bool local) const;
  void SetDressUpItemLayer(Category category, int layer);
  // Moves the figure in front of the others, by so many drawing orders; wings and what is behind them stay.
  void RaiseLayers(int by);
  // Gathers the slots that bounce on the comparison screens.
  void UpdateList();
  std::vector<engine::Ref<engine::Object>> AllAcc, AllJwl, AllRudedizaface;

  // --- Close-ups (close_ups.cpp, ring.cpp) ---
  // In the close-up of the shoes the garments fade; in that of the head, the groom.
  void ManageOutfitVisibilityForShoes(Category category, bool closeUp);
  void ManageGroomVisibilityForHairAndMakeup(Category category, bool closeUp);
  void RestoreOuterwearInstant();
  void RestoreGroomInstant();
  // All of the innerwear, or what no garment covers. 0 seconds: in the next frame.
  void EnableUndergarmentsAfterDelay(float delay);
  void ApplyUndergarmentVisibilityAfterDelay(float delay);
  // A large hand in place of the figure: see ring_mode.h.
  void EnterRingMode();
  void ExitRingMode();
  void ApplyRingHandSpriteForCurrentSkintone();
  void ApplyRingItem(const std::string& ringLabel, engine::Sprite* closeUpSprite,
                     engine::Sprite* fullModelSprite, const OutfitInfo* layout);
  void ClearRingItem();

  // --- Fades, tints and bounces (motion.cpp) ---
  // Ends the layer's last fade. One that has faded out is hidden.
  static void FadeSprite(engine::SpriteRenderer* target, bool fadeIn, float duration);
  // These call back at once for a layer that is absent.
  static void SafeFade(engine::SpriteRenderer* sr, float to, float duration, float delay,
                       Callback onComplete);
  static void SafeColor(engine::SpriteRenderer* sr, engine::Color targetColor, float duration, bool canShow,
                        Callback onComplete);
  void FadeOutfit(float to, float duration, float delay = 0, Callback onFadeComplete = {});
  void FadeOutfit(Category outfitCategory, float to, float duration, float delay, Callback onFadeComplete);
  void TweenOutfit(engine::Color targetColor, float duration, bool canShow);
  void ChangeColor(Category category, engine::Color overlay);
  void AnimateCategoryItem(Category category);
  static void AnimateItem(engine::Object* obj, float scaleValueBasedOnCat, float scaleDuration);
  static void AnimateMultipleObjects(std::span<const engine::Ref<engine::Object>> gameObjects,
                                     float scaleValueBasedOnCat, float scaleDuration);

  // --- The music item, which plays in place of the game's music (music.cpp) ---
  void StopMusicAndResumeBgMusic();

  // --- Masks that keep garments under a belt or a jacket (masks.cpp) ---
  bool IsMaskingEnabled = true;
  engine::Event<> OnRudedizaFaceChanged;
  void EnableMasking();
  void DisableMasking();
  void InitMaskInteraction();
  // Tells those who listen that a category has another item.
  void UpdateMask(Category category);
  void ApplyBeltMask(const MaskSettings& settings) override;
  void ApplyCoverUpMask(const MaskSettings& settings) override;
  void ApplyHairMask(const MaskSettings& settings) override;
  void ApplyJacketMask(const MaskSettings& settings) override;
  void ApplySashMask(const MaskSettings& settings) override;
  void ClearAllMasks() override;

  // --- Design mode (design.cpp) ---
  // The base dress and the pieces.
  static bool IsMYDCategory(Category category);
  bool IsAnyMYDItemApplied() const;
  // In design mode she wears no crown and no shoes.
  void HandleDefaultItemsForMYD();

  void OnCreate() override;
  void OnDestroy() override;

 private:
  // How an item comes to the model: with a look, as if with one, from a catalogue, as a companion's attire.
  enum class Route { Look, Loose, Catalogue, Companion };
  using Renderers = std::vector<engine::SpriteRenderer*>;

  ModelStage* Stage() const;
  StylingStage* Styling() const;
  VersusStage* Versus() const;
  engine::SpriteRenderer* At(LayerName name) const { return name ? (this->*name).Get() : nullptr; }
  engine::SpriteRenderer* Companion() const;
  // The pieces of a category of design mode that are still there.
  Renderers PiecesOf(Category category) const;

  // Runs a look-up for a layer and calls `arrived`, unless the layer was given something else in the meantime;
  // then `ended` in any case. Pictures only count as arrived when the first of them was found.
  void Await(const engine::SpriteRenderer* layer, const std::string& item, engine::Routine lookUp,
             Callback arrived, Callback ended = {});
  void Fetch(const engine::SpriteRenderer* layer, ItemCanvas canvas, std::vector<std::string> names,
             std::function<void(const Pictures&)> arrived, Callback ended = {});

  // Putting on.
  void LoadItem(Category category, const std::string& id, Route route = Route::Look);
  void LoadItem(Category category, const std::string& id, Route route, ItemCanvas canvas,
                Callback ended = {});
  void LoadMusic(const std::string& id, ItemCanvas canvas);
  void LoadFilter(const std::string& id, ItemCanvas canvas);
  void LoadRing(const OutfitInfo& layout, ItemCanvas canvas);
  void Apply(Category category, engine::Sprite* sprite, const OutfitInfo* layout, Route route);
  Fitting Claim(Category category, const OutfitInfo& layout, Route route);
  engine::SpriteRenderer* TargetOf(Category category, const Fitting& fitting) const;
  engine::SpriteRenderer* PutOn(Category category, engine::Sprite& sprite, const OutfitInfo& layout,
                                const Fitting& fitting, Route route);
  void Place(Category category, engine::SpriteRenderer& layer, const OutfitInfo& layout);
  void CoverOwnParts(Category category, const OutfitInfo& layout, Route route);
  void PlayMusic(const std::string& item, engine::SoundClip* clip);
  void FinishLook();

  // Taking off.
  void Empty(engine::SpriteRenderer* layer);
  void UncoverOwnParts(Category category);
  void TakeOffLast(Category category);
  void TakeOffHijab();
  void ClearMusic();
  void ClearFilter();
  void ClearDesign(Category category);

  // What is seen.
  bool IsHooded() const { return m_isHijabApplied || m_isHijabDressApplied; }
  void ShowHair(bool shown);
  void ApplyHairRules();
  Garments WornGarments() const;
  void ShowUncoveredUndergarments();
  void ShowRingHand(bool shown);
  static void Restore(engine::SpriteRenderer* layer);
  Renderers Outfit() const;
  void ManageButtons();
  void ShowMask(const engine::Ref<engine::SpriteMask>& mask, const MaskSettings& settings,
                std::initializer_list<Layer> garments);
  void ShowMaskOnClothes(const engine::Ref<engine::SpriteMask>& mask, const MaskSettings& settings);
  engine::SoundSource* MusicSource() const;

  mutable engine::Ref<engine::Component> stage_;
  std::map<const engine::SpriteRenderer*, std::string> awaited_;  // the item that each layer waits for
  bool m_isHijabApplied = false, m_isHijabDressApplied = false;
  engine::Ref<engine::Sprite> m_previousBG;  // while the ring's close-up shows its own
  bool isInRingMode_ = false;
  float m_savedMusicTime = 0;  // where the music item was when it was taken off
  std::string m_savedMusicClipName;
  std::vector<engine::Ref<engine::Object>> activeMasks;  // shown while masking is enabled
};
