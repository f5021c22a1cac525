#pragma once
// What stands around the puzzle: its title and background, the list of packs, and the levels of a category.
#include "game/analytics/event_types.h"
#include "game/mini_games/word_connect/game_controller.h"
#include "game/mini_games/word_connect/screens/popup_manager.h"
#include "game/mini_games/word_connect/screens/screen_manager.h"

namespace QorvPlugin::WordConnect {

class UIController : public engine::Component {
 public:
  COMPONENT_TYPE(UIController)

  // --- Set by the scene ---
  engine::Ref<GameController> gameController;
  engine::Ref<ScreenManager> screenManager;
  engine::Ref<PopupManager> popupManager;
  engine::Ref<engine::Image> backgroundImage, backgroundCopy;  // a new picture fades in on the copy
  engine::Ref<engine::Label> topBarLevelText, topBarGameScreenPackText, topBarCategoryText, playButtonText;
  engine::Ref<engine::Object> packItemUIPrefab, categoryItemUI, levelItemUIPrefab, previewLetter;
  engine::Ref<engine::Object> packListContainer, levelListContainer, playButton;

  // Starts the puzzle for a host.
  void Initialise(IMiniGameHandler& miniGameHandler);
  // Goes on with the level after the last completed one.
  void OnMainScreenPlayClicked();

 private:
  void OnNewLevelStarted();
  engine::Routine ShowBackground(engine::Ref<engine::Sprite> sprite);
  void UpdatePackListItems();
  void AddCategory(engine::Object& list, const PackInfo& pack, const CategoryInfo& category);
  void UpdateLevelListItems();
  void AddLevel(const LevelPlace& place);
  void OnCategorySelected(const PackInfo& pack, const CategoryInfo& category);
  void OnLevelSelected(int level);
  void ShowLocked(const analytics::CustomParameters& what);

  IMiniGameHandler* host_ = nullptr;
  const PackInfo* selectedPackInfo_ = nullptr;
  const CategoryInfo* selectedCategoryInfo_ = nullptr;
};

}  // namespace QorvPlugin::WordConnect
