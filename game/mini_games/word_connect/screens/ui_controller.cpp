/*
 * Fills the surroundings of the puzzle from the game controller's state, and turns taps into
 * screen changes and level starts. Initialise has to run first: it keeps the host and hooks up two
 * listeners, one that renews title and background when a level starts, and one that rebuilds a
 * list when its screen is shown. A tap on a category stores the selection from which the level
 * list is then built, and a tap on a level starts that level. Locked items can still be tapped,
 * but lead to a popup.
 */
#include "game/mini_games/word_connect/screens/ui_controller.h"

#include "engine/object/children.h"
#include "engine/resources/resources.h"
#include "engine/tween/interface.h"
#include "engine/tween/tween.h"
#include "engine/ui/button.h"
#include "engine/ui/scroll_view.h"
#include "game/analytics/events/word_puzzle.h"
#include "game/foundation/texts/text_localization.h"
#include "game/foundation/texts/translated.h"

using namespace engine;

namespace QorvPlugin::WordConnect {

COMPONENT(UIController,
          (gameController, screenManager, popupManager, backgroundImage, backgroundCopy, topBarLevelText,
           topBarGameScreenPackText, topBarCategoryText, playButtonText, packItemUIPrefab, categoryItemUI,
           levelItemUIPrefab, previewLetter, packListContainer, levelListContainer, playButton),
          (OnMainScreenPlayClicked))

namespace {

constexpr float kBackgroundFadeDuration = 0.35f;

template <class T>
T& PartOf(Object& item, const char* name) {
  return *item.FindDeep(name)->Get<T>();
}

}  // namespace

void UIController::Initialise(IMiniGameHandler& miniGameHandler) {
  host_ = &miniGameHandler;
  gameController->Initialise(miniGameHandler);
  gameController->levelStarted.Add(this, &UIController::OnNewLevelStarted);
  screenManager->OnShowingScreen.Add(this, [this](const std::string& id) {
    // Rebuilding at each showing brings the locks and marks up to date with the levels played
    // since.
    if (id == "pack") UpdatePackListItems();
    if (id == "level") UpdateLevelListItems();
  });
}

void UIController::OnMainScreenPlayClicked() {
  screenManager->Show("game");
  gameController->StartCurrentLevel();
}

void UIController::OnNewLevelStarted() {
  const LevelPlace& place = gameController->CurrentActiveLevel()->place;
  // The selection follows the running level, so the level list shows its category even if the
  // player never tapped one.
  selectedPackInfo_ = place.packInfo;
  selectedCategoryInfo_ = place.categoryInfo;
  topBarLevelText->SetText(Translated("wc_level", place.GameLevelNumber));
  topBarGameScreenPackText->SetKey(place.packInfo->packName);
  if (const auto* backgrounds = Resources::Get<BackgroundConfig>(BackgroundConfig::ASSET_PATH))
    StartRoutine(ShowBackground(backgrounds->GetBackgroundSprite(place.GameLevelNumber)));
}

// So large a picture would hold up the frame that shows it first.
Routine UIController::ShowBackground(Ref<Sprite> sprite) {
  // The copy holds the picture in view, so the same sprite again needs no fade. Without a sprite
  // the old background stays.
  if (!sprite || sprite == backgroundCopy->GetSprite()) co_return;
  co_await sprite->texture->Unpack();
  // The picture in view moves to the image behind before the copy turns transparent. Otherwise the
  // fade would start from whatever the image held before.
  if (Sprite* before = backgroundCopy->GetSprite()) {
    backgroundImage->SetSprite(before);
    backgroundImage->SetColor(Color());
  }
  backgroundCopy->SetSprite(sprite.Get());
  backgroundCopy->SetAlpha(0);
  tween::Fade(backgroundCopy.Get(), 1, kBackgroundFadeDuration);
}

// --- Packs ---

void UIController::UpdatePackListItems() {
  // With 100 levels and 99 completed, next is 100 and the button shows. After the 100th it would
  // be 101, so the button is hidden.
  const int next = gameController->LastCompletedLevelNumber + 1;
  playButton->SetActive(next <= gameController->Levels().levelCount);
  playButtonText->SetText(Translated("wc_play_level", next));
  DestroyChildren(*packListContainer);
  for (const PackInfo& pack : gameController->Levels().packInfos) {
    Object& item = *Object::Copy(packItemUIPrefab.Get(), packListContainer.Get());
    PartOf<Label>(item, "Name").SetKey(pack.packName);
    PartOf<Image>(item, "Ribbon").SetColor(pack.Colour());
    for (const CategoryInfo& category : pack.categoryInfos) AddCategory(item, pack, category);
  }
}

void UIController::AddCategory(Object& list, const PackInfo& pack, const CategoryInfo& category) {
  Object& item = *Object::Copy(categoryItemUI.Get(), &list);
  // A category without levels has no first or last level to ask about, so both states stay false
  // for it.
  const bool hasLevels = category.Count() > 0;
  const bool isLocked = hasLevels && gameController->IsLevelLocked(category.firstLevel);
  const bool isCompleted = hasLevels && gameController->IsLevelCompleted(category.LastLevel());
  item.name = category.displayName;
  PartOf<Label>(item, "Name").SetKey(category.displayName);
  PartOf<Label>(item, "Levels")
      .SetText(
          Translated(hasLevels ? "wc_levels" : "wc_no_levels", category.firstLevel, category.LastLevel()));
  item.FindDeep(isLocked ? "Locked" : isCompleted ? "Completed" : "Play")->SetActive(true);
  if (!isLocked) PartOf<Image>(item, "Disc").SetColor(pack.Colour());
  // The handler keeps the addresses of pack and category, so the controller's level data must stay
  // in place as long as the item can be tapped.
  item.Get<Button>()->clicked.Add(this, [this, &pack, &category] { OnCategorySelected(pack, category); });
}

void UIController::OnCategorySelected(const PackInfo& pack, const CategoryInfo& category) {
  const std::string packName = TextLocalization::GetTextInEnglish(pack.packName);
  // The host hears of the tap before the lock is checked, so taps on locked categories reach it
  // too.
  host_->OnCategoryButtonClicked(packName, TextLocalization::GetTextInEnglish(category.displayName));
  if (gameController->IsLevelLocked(category.firstLevel))
    return ShowLocked({{"category", packName}, {"minigame_level", gameController->LevelNumber()}});
  // Must be stored before Show, whose event builds the level list from these two.
  selectedPackInfo_ = &pack;
  selectedCategoryInfo_ = &category;
  screenManager->Show("level");
}

// --- Levels ---

void UIController::UpdateLevelListItems() {
  topBarCategoryText->SetKey(selectedCategoryInfo_->displayName);
  DestroyChildren(*levelListContainer);
  for (int level = selectedCategoryInfo_->firstLevel; level <= selectedCategoryInfo_->LastLevel(); ++level)
    AddLevel({selectedPackInfo_, selectedCategoryInfo_, level});
}

void UIController::AddLevel(const LevelPlace& place) {
  const int level = place.GameLevelNumber;
  Object& item = *Object::Copy(levelItemUIPrefab.Get(), levelListContainer.Get());
  item.name = fmt::format("Level{}", level);
  PartOf<Label>(item, "Name").SetText(Translated("wc_level", level));
  item.Get<Button>()->clicked.Add(this, [this, level] { OnLevelSelected(level); });
  // A locked item ends here: its file is not loaded, and its disc gets neither colour nor letters.
  // The tap handler is already attached, so a tap can still explain the lock.
  if (gameController->IsLevelLocked(level)) return item.FindDeep("Locked")->SetActive(true);

  Image& disc = PartOf<Image>(item, "Disc");
  disc.SetColor(place.packInfo->Colour());
  item.FindDeep("Current")->SetActive(level == gameController->LastCompletedLevelNumber + 1);
  // A level that cannot be loaded counts as one without letters and leaves the disc empty.
  const std::string letters = place.Load().value_or(LevelData()).Letters;
  const int count = static_cast<int>(letters.size());
  for (int i = 0; i < count; ++i) {
    Object& letter = *Object::Copy(previewLetter.Get(), disc.GetObject());
    letter.Get<Label>()->SetText(letters.substr(i, 1));
    // Scales the circle by 0.3 of the disc's width, so a disc 200 wide gives a factor of 60.
    letter.GetRect()->SetAnchoredPosition(0.3f * disc.GetRect().Size().x * OnCircle(i, count));
  }
}

void UIController::OnLevelSelected(int level) {
  if (gameController->IsLevelLocked(level)) return ShowLocked({{"minigame_level", level}});
  screenManager->Show("game");
  gameController->StartSelectedLevel(level);
}

void UIController::ShowLocked(const analytics::CustomParameters& what) {
  // While another popup is open the tap is dropped, and it isn't reported either.
  if (popupManager->IsActivePopup()) return;
  // The handler runs after this method has returned, so it holds its own copy of the parameters.
  popupManager->Show("locked_level", [what](const Popup::Button& button) {
    if (button) QorvFireBaseEvents::DisplayCommonPopup("complete_previous_level", "tap", *button, what);
  });
  QorvFireBaseEvents::DisplayCommonPopup("complete_previous_level", "shown", "", what);
}

}  // namespace QorvPlugin::WordConnect
