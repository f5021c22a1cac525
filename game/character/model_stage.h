#pragma once
// What a model asks of the screen on which it stands. Like the interfaces of game/foundation/scenes/screens.h: the screen
// derives from one of these beside its component, and the model finds it when it is open.
//
//   class InGameScript : public StylingScreen, public StylingStage { ... };
//
// A model also works on no stage at all; it then has neither a background nor a companion.
#include <string>

#include "game/foundation/vocabulary.h"

namespace engine {
class Sprite;
class SpriteRenderer;
}  // namespace engine

class ModelStage {
 public:
  // Where the items of these two categories are drawn for the player's model or the opponent's; may be null.
  virtual engine::SpriteRenderer* BackgroundOf(bool isPlayer) const = 0;
  virtual engine::SpriteRenderer* CompanionOf(bool isPlayer) const = 0;
  // A companion's picture was put on: gives the renderer the place and the scale that belong to it.
  virtual void PlaceCompanion(engine::SpriteRenderer& companion) = 0;

 protected:
  ~ModelStage() = default;
};

// The screen on which the player dresses the model.
class StylingStage : public ModelStage {
 public:
  // Accessories, jewellery and face paint are only put on while this is their category.
  virtual MyGame::Category CategoryForMultipleAsset() const = 0;
  virtual void SetCategoryForMultipleAsset(MyGame::Category category) = 0;
  // The category of the open tray.
  virtual MyGame::Category OpenCategory() const = 0;
  // The garments make way for the shoes.
  virtual bool IsOutfitHiddenForCanvas() const = 0;
  // The level has a companion; she is being chosen.
  virtual bool HasCompanionCanvas() const = 0;
  virtual bool IsCompanionOpen() const = 0;

  // The screen keeps its own copy of the model's two flags.
  virtual void SetHijabApplied(bool applied) = 0;
  virtual void SetHijabDressApplied(bool applied) = 0;

  // Shows a picture behind the model and in the interface.
  virtual void ShowBackground(engine::Sprite* sprite) = 0;
  virtual void SetDefaultBg() = 0;
  // Fits the background, after another one was put on.
  virtual void UpdateBGSize() = 0;
  // The outfit has its colours back, after a change of cameras.
  virtual void OnOutfitTinted() = 0;

  // The number of the music that the player had chosen before trying ready-made looks; -1 for none.
  virtual int SnapshotMusicIndex() const = 0;
  // A ready-made look was put on: the mandatory items are looked at anew.
  virtual void OnAiLookApplied() = 0;

 protected:
  ~StylingStage() = default;
};

// A screen on which the player's model and the opponent's are compared.
class VersusStage : public ModelStage {
 public:
  // The screens with companions set their models higher, and play no music items.
  virtual bool ShowsCompanions() const { return true; }
  // Otherwise the places of shoes and eyes are shifted sideways, for the stars that fly from them.
  virtual bool HasTruePositions() const { return true; }

 protected:
  ~VersusStage() = default;
};
