#include "game/styling/tray/canvas_category.h"

#include "engine/resources/resources.h"
#include "game/analytics/events.h"
#include "game/foundation/styling/canvases.h"
#include "game/styling/in_game_script.h"

using namespace engine;
using MyGame::Category;
using MyGame::SubCategory;

COMPONENT(CanvasCategory, (canvasIcon, ownedIcon, label, underline, selectedInk, unSelectedInk),
          (OnButtonClick))

namespace {

// By ButtonType.
constexpr struct {
  const char *key, *reported;
} kTabs[] = {{"", ""},
             {"makeup_tab", "mymakeup"},
             {"bg_tab", "mybg"},
             {"hairstyle_tab", "hairstyle"},
             {"closet_tab", "mycloset"},
             {"items_tab", "items"}};

}  // namespace

CanvasCategory::ButtonType CanvasCategory::TypeOf(Category category, SubCategory subCategory) {
  switch (subCategory) {
    case SubCategory::Shop: return ButtonType::ITEMS;
    case SubCategory::SpecialEvents:
    case SubCategory::Makeup:
    case SubCategory::Royaltransformation:
    case SubCategory::Bosstobridesmaid:
    case SubCategory::Bridezilla: return ButtonType::NONE;
    default: break;
  }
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
  // Backgrounds are reported as make-up in modern levels, but are none.
  label->SetKey(!isShop && category == Category::BG ? "bg_tab" : kTabs[static_cast<int>(buttonType)].key);
  canvasIcon->SetSprite(Resources::Get<Sprite>(CanvasIcons::GetIcon(category)));
  canvasIcon->GetObject()->SetActive(isShop);
  ownedIcon->GetObject()->SetActive(!isShop);
  setSelected(false);
}

void CanvasCategory::OnButtonClick() {
  QorvFireBaseEvents::IngameButton(kTabs[static_cast<int>(buttonType)].reported);
  clickedButton();
}

void CanvasCategory::clickedButton() {
  Guard("clickedButton Exception", [this] {
    if (auto* before = dynamic_cast<CanvasCategory*>(GameDatas::lowerCanvasSelected.Get()))
      before->setSelected(false);
    GameDatas::lowerCanvasSelected = this;
    setSelected(true);
    // open: ai_stylist while its aiBottomPanel shows, ITEMS is ShowBuyContent and any other tab ShowPurchasedContent instead
    InGameScript::instance->performLowerCanvasClick();
  });
}

void CanvasCategory::setSelected(bool selected) {
  underline->SetActive(selected);
  for (Graphic* part : std::initializer_list<Graphic*>{label.Get(), canvasIcon.Get(), ownedIcon.Get()})
    part->SetColor(selected ? selectedInk : unSelectedInk);
}
