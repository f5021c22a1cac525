/*
 * Gives the tests a dressed model on a bare stage, with choices made the way a tray makes them.
 * The stage answers the model's questions from plain fields, which a test can set or read
 * directly. Choosing an item loads its bundle, writes it into the look and has the model dress;
 * the test then waits until that has ended. The look is handed over through GameManager's static
 * event, so each fixture puts its own there on construction.
 */
#pragma once
// A model on a screen that has nothing else: the tests choose items as a tray does.
#include <gtest/gtest.h>

#include <algorithm>

#include "engine/testing/playtest.h"
#include "game/character/model_stage.h"
#include "game/character/sprites.h"
#include "game/content/asset_bundle_api.h"
#include "game/foundation/game_variables.h"
#include "game/gamedata/items/table.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "tests/support/figure.h"

template <class Stage>
struct BareStage : engine::Component, Stage {
  void OnCreate() override {
    // Index 1 is the player's side, as isPlayer is the index below, and the pictures are children
    // of the stage's own object.
    for (auto* picture : {&background[0], &background[1], &companion[0], &companion[1]})
      *picture = engine::Object::Make("Picture", GetObject())->template Add<engine::SpriteRenderer>();
  }
  engine::SpriteRenderer* BackgroundOf(bool isPlayer) const override { return background[isPlayer].Get(); }
  engine::SpriteRenderer* CompanionOf(bool isPlayer) const override { return companion[isPlayer].Get(); }
  void PlaceCompanion(engine::SpriteRenderer&) override {}
  engine::Ref<engine::SpriteRenderer> background[2], companion[2];
};

struct BareStyling : BareStage<StylingStage> {
  // Shares open with OpenCategory, so setting the category for several assets also changes which
  // canvas counts as open.
  MyGame::Category CategoryForMultipleAsset() const override { return open; }
  void SetCategoryForMultipleAsset(MyGame::Category category) override { open = category; }
  MyGame::Category OpenCategory() const override { return open; }
  bool IsOutfitHiddenForCanvas() const override { return open == MyGame::Category::Shoes; }
  bool HasCompanionCanvas() const override { return false; }
  bool IsCompanionOpen() const override { return false; }
  void SetHijabApplied(bool applied) override { hijab = applied; }
  void SetHijabDressApplied(bool) override {}
  void ShowBackground(engine::Sprite* sprite) override { background[true]->sprite = sprite; }
  void SetDefaultBg() override { ShowBackground(nullptr); }
  void UpdateBGSize() override {}
  void OnOutfitTinted() override {}
  int SnapshotMusicIndex() const override { return snapshotMusic; }
  void OnAiLookApplied() override {}

  MyGame::Category open = MyGame::Category::Dress;
  bool hijab = false;
  int snapshotMusic = -1;
};

template <class Stage>
class ModelOn : public testing::Test {
 protected:
  using Category = MyGame::Category;
  ModelOn() { Qorv::GameManager::currentPlayerEvent = look; }

  static Category CategoryOf(const std::string& item) {
    return MyGame::GameVariables::GetCategoryByName(Table::GetItemName(item));
  }
  // The item's bundle is loaded, as for its tray, and its category is one of the level's.
  static void Offer(const std::string& item) {
    auto& content = AssetBundleAPIBehaviour::Instance();
    const auto loading = content.StartRoutine(
        content.LoadCatalogBundle(MyGame::GameVariables::GetCanvasByCategory(CategoryOf(item)),
                                  LayoutOf(CategoryOf(item), item)->assetBundleName));
    // Waits through the static Player, as a static function has no game member to ask.
    engine::Player::WaitFor([&] { return !loading.IsRunning(); });
    auto& canvases = Qorv::GameManager::ItemCategory;
    // The list is static and several items may share a category, so it is added only if absent.
    if (std::ranges::count(canvases, CategoryOf(item)) == 0) canvases.push_back(CategoryOf(item));
  }
  static void Record(EventInfo& into, const std::string& item) {
    Offer(item);
    into.setValues(CategoryOf(item), Table::GetIntId(item));
  }
  void Settle() {
    game.WaitFor([&] { return !model.IsDressing(); });
    // One more frame, so that whatever follows the dressing frame by frame has caught up.
    game.Frame();
  }
  static bool IsSeen(const engine::Ref<engine::SpriteRenderer>& layer) {
    // A layer still fading in counts as seen from any alpha above 0.
    return HasSprite(layer) && layer->IsActiveAndEnabled() && layer->color.a > 0;
  }

  // Members are built in this order: the playtest starts before any object is made, the stage
  // stands before the model, and look comes last. The constructor's body then publishes look, so
  // the model is made before it is the current event.
  engine::Playtest game;
  Stage& stage = *engine::Object::Make("Stage")->Add<Stage>();
  CharacterModel& model = DressedFigure("brd_a");
  std::shared_ptr<EventInfo> look = std::make_shared<EventInfo>();
};

class StyledModel : public ModelOn<BareStyling> {
 protected:
  // Without waiting for the art.
  void Tap(const std::string& item) {
    Record(*look, item);
    stage.open = CategoryOf(item);
    model.ActualImageLoader();
  }
  void Choose(std::initializer_list<const char*> items) {
    // Each item is settled before the next is tapped, so later ones meet the earlier ones already
    // worn.
    for (const char* item : items) {
      Tap(item);
      Settle();
    }
  }
  void Clear(Category category) {
    model.ClearAccessory(category);
    // -1 records that nothing is chosen; without it the look would still hold the item just taken
    // off the model.
    look->setValues(category, -1);
    Settle();
  }
};

using ComparedModel = ModelOn<BareStage<VersusStage>>;
