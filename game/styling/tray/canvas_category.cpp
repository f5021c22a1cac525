/*
 * Sets up a tab and moves the selection between tabs. initObject derives a ButtonType from
 * category and theme, and that type decides the name, the icon, the reported word and what the AI
 * stylist shows. OnButtonClick reports and then calls clickedButton, which can also be called
 * alone to select without a report. The selected tab is shared through
 * GameDatas::lowerCanvasSelected.
 */
#include "game/styling/tray/canvas_category.h"

#include "engine/resources/resources.h"
#include "game/ai_stylist/panel/ui_manager.h"
#include "game/analytics/events/styling_level.h"
#include "game/foundation/styling/canvases.h"
#include "game/foundation/styling/sections.h"
#include "game/styling/in_game_script.h"

using namespace engine;
using MyGame::Category;
using MyGame::SubCategory;

COMPONENT(CanvasCategory, (canvasIcon, ownedIcon, label, underline, selectedInk, unSelectedInk),
          (OnButtonClick))

namespace {

// By ButtonType.
constexpr const char* kReportedNames[] = {"", "mymakeup", "mybg", "hairstyle", "mycloset", "items"};

const char* ClosetKey(Category category) {
  if (category == Category::BG) return "bg_tab";
  if (category == Category::Hair) return "hairstyle_tab";
  if (category == Category::Skintone) return "skintone_tab";
  return UsesMakeupSidePanel(category) ? "makeup_tab" : "closet_tab";
}

}  // namespace

CanvasCategory::ButtonType CanvasCategory::TypeOf(Category category, SubCategory subCategory) {
  // The theme decides first: Shop gives ITEMS whatever the category is, and only themes not named
  // here go on to the category.
  switch (subCategory) {
    case SubCategory::Shop: return ButtonType::ITEMS;
    case SubCategory::SpecialEvents:
    case SubCategory::Makeup:
    case SubCategory::Royaltransformation:
    case SubCategory::Bosstobridesmaid:
    case SubCategory::Bridezilla: return ButtonType::NONE;
    default: break;
  }
  // Modern changes two categories: BG counts as MAKEUP instead of BG, and Hair as HAIRSTYLE
  // instead of CLOSET.
  const bool isModern = subCategory == SubCategory::Modern;
  switch (category) {
    case Category::Skintone:
    case Category::Eyes:
    case Category::Lips: return ButtonType::MAKEUP;
    case Category::BG: return isModern ? ButtonType::MAKEUP : ButtonType::BG;
    case Category::Hair: return isModern ? ButtonType::HAIRSTYLE : ButtonType::CLOSET;
    default: return ButtonType::CLOSET;
  }
}

void CanvasCategory::initObject(Category category, SubCategory subCategory) {
  myCat = category;
  mySubCat = subCategory;
  buttonType = TypeOf(category, subCategory);
  const bool isShop = buttonType == ButtonType::ITEMS;
  GetObject()->name = isShop ? "ItemsTab" : "ClosetTab";
  label->SetKey(isShop ? "items_tab" : ClosetKey(category));
  canvasIcon->SetSprite(Resources::Get<Sprite>(CanvasIcons::GetIcon(category)));
  canvasIcon->GetObject()->SetActive(isShop);
  ownedIcon->GetObject()->SetActive(!isShop);
  setSelected(false);
}

void CanvasCategory::OnButtonClick() {
  // The type is the index into the table, so its order must follow the enum: CLOSET is 4 and gives
  // "mycloset".
  QorvFireBaseEvents::IngameButton(kReportedNames[static_cast<int>(buttonType)]);
  clickedButton();
}

void CanvasCategory::clickedButton() {
  Guard("clickedButton Exception", [this] {
    // The cast gives null if no tab was selected yet. The old tab is cleared before the new one is
    // set, so a second click on the same tab leaves it selected.
    if (auto* before = dynamic_cast<CanvasCategory*>(GameDatas::lowerCanvasSelected.Get()))
      before->setSelected(false);
    GameDatas::lowerCanvasSelected = this;
    setSelected(true);
    using Qorv::AIStylist::AIStylistUIManager;
    // While the AI stylist is open the tab switches its content, and the level's own cards are not
    // asked to change.
    if (!AIStylistUIManager::IsOpen()) InGameScript::instance->performLowerCanvasClick();
    else if (buttonType == ButtonType::ITEMS) AIStylistUIManager::Instance->ShowBuyContent();
    else AIStylistUIManager::Instance->ShowPurchasedContent();
  });
}

void CanvasCategory::setSelected(bool selected) {
  underline->SetActive(selected);
  for (Graphic* part : std::initializer_list<Graphic*>{label.Get(), canvasIcon.Get(), ownedIcon.Get()})
    part->SetColor(selected ? selectedInk : unSelectedInk);
}
