#pragma once
// The items of one look as tiles, the scene "AssetPurchase". All of them are open to the player, so nothing is
// sold here and nothing saved.
#include <string>
#include <vector>

#include "engine/ui/button.h"
#include "engine/ui/image.h"
#include "game/foundation/vocabulary.h"

class Table;

// One tile. What the player has bought is marked; any other can be selected.
class BuyBotLook : public engine::Component {
 public:
  COMPONENT_TYPE(BuyBotLook)
  void initObject(const std::string& id, MyGame::Category category);
  void showFreeTag();
  // "dress_thumb_12" for "dress_012".
  static std::string ThumbnailName(const std::string& id);

  std::string itemId;
  engine::Ref<engine::Image> itemImage;  // shows a placeholder until the picture has come
  engine::Ref<engine::Object> ownedPatch, selectionPatch;

 private:
  engine::Routine HandleImageDisplay(MyGame::Category category);
};

class AssetPurchase : public engine::Component {
 public:
  COMPONENT_TYPE(AssetPurchase)
  static inline engine::Ref<AssetPurchase> instance;

  // The source is for the reports: "se_end" or "profile_sd".
  static void Open(const std::vector<Table>& look, const std::string& source);
  void onCloseClick();

  void Select(BuyBotLook& tile);
  BuyBotLook* Selected() const { return selected_.Get(); }

  engine::Ref<engine::Rect> panel, list;
  engine::Ref<engine::Object> itemContainer, lockedItemPrefab, freeItemTag;

 private:
  void OnCreate() override;
  void OnEnable() override { Report("shown"); }
  void OnStart() override { displayAllItems(); }
  void OnDisable() override { Report("close"); }
  void displayAllItems();
  static void Report(const char* action);

  engine::Ref<BuyBotLook> selected_;
};
