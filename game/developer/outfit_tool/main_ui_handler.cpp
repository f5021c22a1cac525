/*
 * Drives the tool's screen and passes the user's choices on to the ToolsManager, the lists and the
 * two editing panels. The dropdowns fill two strings, which the load button turns into a theme and
 * a model before it resets what showed the former figure. Choosing a canvas then sets
 * CurrentCategory, which decides on the thumbnails and the ring view. The handlers for canvases
 * and the ring view use the current figure without a check, so a load must have succeeded before.
 */
#include "game/developer/outfit_tool/main_ui_handler.h"

#include "engine/files/places.h"
#include "game/developer/outfit_tool/tools_manager.h"

using namespace engine;

namespace Qorv::ModelTools {

COMPONENT(MainUIHandler,
          (layeringToolsUI, cordinationToolsUI, m_sideCanvasHandlerUI, m_thumbnailHandlerUI, m_themeDropdown,
           m_modelDropdown, m_loadButton, m_selectionPanel, m_openButton, m_ringViewToggleButton,
           m_currentThemeText, m_currentModelText, m_currentToolsText, m_ringViewToggleText, m_noticeText,
           m_backgroundImage),
          (OpenSelectionPanel, CloseSelectionPanel, OnClickLoadButton, OnClickRingViewToggle,
           OnClickToggleTools, OnClickToggleCameraButton, OnClickResetItems, OnClickSelectInnerwear,
           OnClickSaveAllDataButton))

namespace {

ToolsManager& Tool() { return *ToolsManager::Instance; }

}  // namespace

// --- Theme and model ---

void MainUIHandler::InitThemeDropDown(const std::vector<std::string>& options) {
  Offer(*m_themeDropdown, options, currentSelectedTheme_);
}
void MainUIHandler::InitModelDropDown(const std::vector<std::string>& options) {
  Offer(*m_modelDropdown, options, currentSelectedModel_);
}

void MainUIHandler::Offer(DropDown& list, const std::vector<std::string>& names, std::string& chosen) {
  // The entries already in the list stay in front, so the control's value is an index into this
  // joined list. With one entry there before, value 3 is the third of the names.
  std::vector<std::string> options = list.Options();
  options.insert(options.end(), names.begin(), names.end());
  list.SetOptions(options);
  // The handler keeps its own copy of the options, because the local one ends with this call,
  // while chosen refers to a member of this object and so receives the choice.
  list.changed.Add(this, [this, options, &chosen](int value) {
    if (value == 0) return;
    chosen = options.at(static_cast<std::size_t>(value));
    m_loadButton->SetInteractable(!currentSelectedTheme_.empty() && !currentSelectedModel_.empty());
  });
}

void MainUIHandler::OpenSelectionPanel() {
  m_selectionPanel->SetActive(true);
  m_openButton->SetActive(false);
  // Off until a dropdown changes again, even when both choices are still there from before.
  m_loadButton->SetInteractable(false);
}

void MainUIHandler::CloseSelectionPanel() {
  m_selectionPanel->SetActive(false);
  m_openButton->SetActive(true);
}

void MainUIHandler::OnClickLoadButton() {
  CloseSelectionPanel();
  const auto theme = ValueOf<SubCategory>(currentSelectedTheme_);
  const auto model = ValueOf<CharacterPose>(currentSelectedModel_);
  // A refusal comes before the state below changes, so the former theme, canvases and thumbnails
  // remain.
  if (!theme || !model || !Tool().LoadCanvasItems(*theme, *model))
    return m_noticeText->SetText("There is no figure of " + currentSelectedModel_);
  CurrentTheme = *theme;
  CurrentCategory = Category::None;
  m_noticeText->SetText("");
  m_currentThemeText->SetText(currentSelectedTheme_);
  m_currentModelText->SetText(currentSelectedModel_);
  m_sideCanvasHandlerUI->InitSideCanvas(currentSelectedModel_.starts_with("grm"));
  m_thumbnailHandlerUI->ResetValues();
  // Both panels let go of their layer, which belonged to the figure shown before.
  Edit({}, Category::None, nullptr);
  RefreshRingViewToggle();
}

// --- The figure ---

void MainUIHandler::OnCanvasSelected(Category category) {
  CharacterHandler& figure = *Tool().GetCurrentCharacter();
  // The old category is still needed after the new one is stored, to tell whether the rings are
  // being left.
  const Category previous = std::exchange(CurrentCategory, category);
  if (previous == Category::Ring && category != Category::Ring) {
    figure.ExitRingMode();
    if (figure.IsRingCloseUpMode()) ApplyBG(previousBG_.Get());
  }
  if (category == Category::Ring) figure.EnterRingMode();
  m_thumbnailHandlerUI->InitThumbnailItems(category);
  RefreshRingViewToggle();
}

void MainUIHandler::Edit(const std::string& itemId, Category category, SpriteRenderer* layer) {
  layeringToolsUI->InitItem(itemId, category, layer);
  cordinationToolsUI->InitItem(itemId, category, layer);
}

void MainUIHandler::OnClickRingViewToggle() {
  CharacterHandler& figure = *Tool().GetCurrentCharacter();
  // The mode flips first, so the check below sees the new view. On the way in, the background is
  // kept before the velvet replaces it; on the way out it comes back.
  figure.ToggleRingViewMode();
  RefreshRingViewToggle();
  if (!figure.IsRingCloseUpMode()) return ApplyBG(previousBG_.Get());
  previousBG_ = m_backgroundImage->sprite;
  if (Sprite* velvet = Tool().Picture(kBehindTheHand)) ApplyBG(velvet);
}

void MainUIHandler::RefreshRingViewToggle() {
  m_ringViewToggleButton->SetActive(CurrentCategory == Category::Ring);
  m_ringViewToggleText->SetText(Tool().GetCurrentCharacter()->IsRingCloseUpMode() ? "View: Hand Close-Up"
                                                                                  : "View: Full Body");
}

// --- Buttons ---

void MainUIHandler::OnClickToggleTools() {
  // Read before either panel is switched, since it decides both; the label then names the other
  // panel.
  const bool toLayering = cordinationToolsUI->GetObject()->IsActive();
  layeringToolsUI->GetObject()->SetActive(toLayering);
  cordinationToolsUI->GetObject()->SetActive(!toLayering);
  m_currentToolsText->SetText(toLayering ? "Toggle to\nCoordination Tools" : "Toggle to\nLayering Tools");
}

void MainUIHandler::OnClickToggleCameraButton() { Tool().ToggleCamera(false); }

void MainUIHandler::OnClickResetItems() {
  Tool().ResetCharacter();
  if (CurrentCategory != Category::None) m_thumbnailHandlerUI->InitThumbnailItems(CurrentCategory);
}

void MainUIHandler::OnClickSelectInnerwear(bool top) {
  if (CharacterHandler* figure = Tool().GetCurrentCharacter()) figure->SelectInnerwear(top);
}

void MainUIHandler::OnClickSaveAllDataButton() {
  Tool().SaveInnerwearCoordinate();
  // The tables are written while the text is put together, so the notice already tells how it
  // went.
  m_noticeText->SetText(fmt::format("{} {}/Outfit",
                                    Tool().SaveAllOutfitDataJSON() ? "Saved in" : "Cannot write into",
                                    Places::Persistent()));
}

}  // namespace Qorv::ModelTools
