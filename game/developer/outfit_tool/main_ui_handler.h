#pragma once
// The screen of the outfit tool: the choice of theme and model, the buttons around the figure, the background.
#include "engine/ui/drop_down.h"
#include "game/developer/outfit_tool/lists.h"
#include "game/developer/outfit_tool/panels.h"

namespace Qorv::ModelTools {

class MainUIHandler : public engine::Component {
 public:
  COMPONENT_TYPE(MainUIHandler)
  static inline engine::Ref<MainUIHandler> Instance;
  static inline engine::Event<Category, const std::string&> OnItemRemoved;

  // --- Set by the scene ---
  engine::Ref<LayeringToolsUI> layeringToolsUI;
  engine::Ref<CordinationToolsUI> cordinationToolsUI;
  engine::Ref<SideCanvasHandlerUI> m_sideCanvasHandlerUI;
  engine::Ref<ThumbnailHandlerUI> m_thumbnailHandlerUI;
  engine::Ref<engine::DropDown> m_themeDropdown, m_modelDropdown;
  engine::Ref<engine::Button> m_loadButton;
  engine::Ref<engine::Object> m_selectionPanel, m_openButton, m_ringViewToggleButton;
  engine::Ref<engine::Label> m_currentThemeText, m_currentModelText, m_currentToolsText, m_ringViewToggleText,
      m_noticeText;
  engine::Ref<engine::SpriteRenderer> m_backgroundImage;

  SubCategory CurrentTheme = SubCategory::Bohemian;
  Category CurrentCategory = Category::None;

  // --- Theme and model. The first entry of each list chooses nothing ---
  void InitThemeDropDown(const std::vector<std::string>& options);
  void InitModelDropDown(const std::vector<std::string>& options);
  void OpenSelectionPanel();
  void CloseSelectionPanel();
  void OnClickLoadButton();

  // --- The figure ---
  void OnCanvasSelected(Category category);
  // Hands a layer to both panels; null for none.
  void Edit(const std::string& itemId, Category category, engine::SpriteRenderer* layer);
  void ApplyBG(engine::Sprite* sprite) { m_backgroundImage->sprite = sprite; }
  void OnClickRingViewToggle();
  // The button is there on the canvas of rings, and names the present view.
  void RefreshRingViewToggle();

  void OnClickToggleTools();
  void OnClickToggleCameraButton();
  void OnClickResetItems();
  void OnClickSelectInnerwear(bool top);
  void OnClickSaveAllDataButton();

  void OnCreate() override { Instance = this; }

 private:
  void Offer(engine::DropDown& list, const std::vector<std::string>& names, std::string& chosen);

  std::string currentSelectedTheme_, currentSelectedModel_;
  engine::Ref<engine::Sprite> previousBG_;  // while the large hand has its own
};

}  // namespace Qorv::ModelTools
