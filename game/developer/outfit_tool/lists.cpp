/*
 * Builds the outfit tool's two lists: the categories, and the thumbnails of the chosen one.
 * Switching on a category button tells MainUIHandler; switching on a thumbnail has ToolsManager
 * apply its item to the model. In the other direction, a thumbnail listens for removed items and
 * switches itself off when its own is named.
 */
#include "game/developer/outfit_tool/lists.h"

#include "engine/core/text.h"
#include "engine/object/children.h"
#include "engine/resources/resources.h"
#include "game/developer/outfit_tool/main_ui_handler.h"
#include "game/developer/outfit_tool/tools_manager.h"

using namespace engine;

namespace Qorv::ModelTools {

COMPONENT(SideCanvasHandlerUI, (m_canvasPrefab), ())
COMPONENT(ThumbnailUI, (m_thumbIcon, m_selected, m_itemName), ())
COMPONENT(ThumbnailHandlerUI, (m_thumbnailUIPrefab, m_scrollRect, m_gridLayout, m_toggleGroup), ())

namespace {

constexpr glm::vec2 kCard{160, 160}, kTallCard{160, 330};

Sprite* GetIcon(Category category, bool isMaleModel) {
  using enum Category;
  // Only these categories have an icon of their own for male models, with "male" at the end of its
  // name. The others share one icon.
  const bool hasMale =
      category == Top || category == Bottom || category == Shoes || category == Jewellery || category == BG;
  return Resources::Get<Sprite>("kit/icons/c-" + Lower(NameOf(category)) +
                                (isMaleModel && hasMale ? "male" : ""));
}

}  // namespace

void SideCanvasHandlerUI::InitSideCanvas(bool isMaleModel) {
  // Old buttons go first, so the list can be built again for another model.
  DestroyChildren(*GetObject());
  for (Category category : ToolsManager::Instance->GetCanvasList()) {
    Object* button = Object::Copy(m_canvasPrefab.Get(), GetObject());
    button->name = NameOf(category);
    for (const char* icon : {"On/Icon", "Off/Icon"})
      button->Find(icon)->Get<Image>()->SetSprite(GetIcon(category, isMaleModel));
    Toggle* toggle = button->Get<Toggle>();
    toggle->SetGroup(Get<ToggleGroup>());
    toggle->changed.Add([category](bool isOn) {
      // Moving from one button to another also switches the old one off, which calls for no
      // action.
      if (isOn) MainUIHandler::Instance->OnCanvasSelected(category);
    });
  }
}

void ThumbnailUI::InitThumbDetail(Category category, const ThumbnailDetail& detail, ToggleGroup* group,
                                  bool isWorn) {
  category_ = category;
  GetObject()->name = item_ = detail.item_id;
  const bool isInnerwear = category == Category::InnerwearTop || category == Category::InnerwearBottom;
  // Innerwear is shown by the item's own picture, other categories by their separate thumbnail.
  m_thumbIcon->SetSprite(ToolsManager::Instance->Picture(isInnerwear ? item_ : detail.thumb_id));
  m_itemName->SetText(std::to_string(detail.id));
  m_selected->SetActive(isWorn);
  Toggle* toggle = Get<Toggle>();
  toggle->SetGroup(group);
  // Set before the listener is added, and quietly, so that listing a worn item does not apply it a
  // second time.
  toggle->SetOnQuietly(isWorn);
  toggle->changed.Add(this, &ThumbnailUI::OnValueChanged);
  MainUIHandler::OnItemRemoved.Add(this, &ThumbnailUI::ItemRemoved);
}

void ThumbnailUI::OnValueChanged(bool isOn) {
  m_selected->SetActive(isOn);
  // Switching off only removes the mark; the item is not taken off the model here.
  if (isOn) ToolsManager::Instance->ApplyItemToModel(category_, ToolsManager::Instance->Picture(item_));
}

// The next tap puts it on again.
void ThumbnailUI::ItemRemoved(Category, const std::string& outfitId) {
  // Not set quietly, so that OnValueChanged runs and clears the mark.
  if (outfitId == item_) Get<Toggle>()->SetOn(false);
}

void ThumbnailHandlerUI::ResetValues() { DestroyChildren(*m_gridLayout->GetObject()); }

void ThumbnailHandlerUI::InitThumbnailItems(Category category) {
  ResetValues();
  // This call also hands the worn item to the editing panels. On the whole figure a ring's name
  // carries the ending kOnTheFigure, which is why the loop compares both forms.
  const std::string worn = ToolsManager::Instance->GetCurrentCharacter()->GetItemName(category);
  const auto details = ThumbnailDetails(ToolsManager::Instance->GetThumbnails(category));
  for (const ThumbnailDetail& detail : details)
    Object::Copy(m_thumbnailUIPrefab.Get(), m_gridLayout->GetObject())
        ->Get<ThumbnailUI>()
        ->InitThumbDetail(category, detail, m_toggleGroup.Get(),
                          worn == detail.item_id || worn == detail.item_id + kOnTheFigure);

  const int count = static_cast<int>(details.size());
  // Cards fill two rows, rounded up: 7 items need 4 columns. Backgrounds use tall cards in one
  // row, so 7 of them need 7 columns.
  const int columns = category == Category::BG ? count : (count + 1) / 2;
  m_gridLayout->SetCellSize(category == Category::BG ? kTallCard : kCard);
  m_gridLayout->SetColumns(columns);
  // The content must be as wide as its columns for scrolling to reach the last one. With 4
  // columns, a spacing of 10 and a left padding of 20 it is 4 * 170 + 20 = 700.
  m_scrollRect->content->SetWidth(static_cast<float>(columns) * (kCard.x + m_gridLayout->Spacing().x) +
                                  m_gridLayout->Padding().left);
  // Returns to the start, as the previous category may have been scrolled.
  m_scrollRect->content->SetAnchoredX(0);
}

}  // namespace Qorv::ModelTools
