#pragma once
// What the styling screen tells the player on the way (template "styling/prompts"): a word when a canvas is first
// opened, and small panels.
#include <string>

#include "engine/ui/label.h"
#include "game/foundation/vocabulary.h"

class Table;

class CanvasPrompts : public engine::Component {
 public:
  COMPONENT_TYPE(CanvasPrompts)

  // --- First visits: each is told once ---
  void OnCanvasOpened(MyGame::Category category);
  // Once for each level.
  void IntroduceCompanion();
  // Once for each player, and not about hair or skin.
  void showToggleClosetPopup();

  // --- Why the companion's and the filter's step are not done, and the taps that close these words ---
  void OnCompanionGreySelected();
  void CompanionPopupShown();
  void OnFilterGreySelected();
  void FilterPopupShown();
  void FilterFtuePopupShown();

  // --- An item that does not suit the theme: keep it, or take it off ---
  void OnItemApplied(const Table& row);
  void hideOtherCategoryPanel();
  void onClickOtherCategoryNO();

  // --- Small panels ---
  // The coins do not suffice for more time; the way back to the clock, and that to the store.
  void showPurchaseCoinPopup();
  void hidePurchaseCoinPopup();
  void HideMultipleAccessoriesPopup(const std::string& button);
  void HideMultipleJewelleriesPopup(const std::string& button);
  void hideMultiColorPanel() { multiColorPanel->SetActive(false); }

  engine::Ref<engine::Object> companionPopup, filterPopup, filterFtuePopup;
  engine::Ref<engine::Object> otherCategoryPanel, PurchaseCoinPopup;
  engine::Ref<engine::Object> multipleAccessoriesPanel, multipleJewelleriesPanel, multiColorPanel;
  engine::Ref<engine::Label> PurchaseCoinText;

 private:
  engine::Routine ShowToastForMutlipleAccessJewl(MyGame::Category category);
  void Explain(MyGame::Category category);
  void ExplainSeveralPieces(MyGame::Category category);
  static void ShowHijabAlert(MyGame::Category category);

  std::string GA_ITEMUSED;  // what the panel about the theme is reported with
};
