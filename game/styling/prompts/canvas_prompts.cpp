/*
 * Shows the explanations, alerts and small panels that appear over the styling canvases, and
 * reports when they are shown and answered. OnCanvasOpened is the entry for a newly opened canvas:
 * it starts a routine that waits for the loading screen and then explains the canvas in up to two
 * steps, while the hijab alerts are tried at once. The first-visit flags are spent by the asking,
 * so the other conditions are tested before them. The remaining methods open and close single
 * panels, some with a timer or an item kept in between.
 */
#include "game/styling/prompts/canvas_prompts.h"

#include "game/analytics/events/item_tray.h"
#include "game/analytics/events/styling_level.h"
#include "game/analytics/events/styling_screen.h"
#include "game/boutique_gameplay/level/toast_manager.h"
#include "game/character/character_model.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/game_variables.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/services/player_prefs.h"
#include "game/foundation/strings.h"
#include "game/foundation/styling/sections.h"
#include "game/foundation/texts/text_localization.h"
#include "game/foundation/texts/translated.h"
#include "game/gamedata/items/table.h"
#include "game/gamedata/look/event_info.h"
#include "game/persistence/saved.h"
#include "game/styling/clock/time_keeper.h"
#include "game/styling/in_game_script.h"
#include "game/ui/tips/closet_tip.h"
#include "game/ui/toasts/toast_popup.h"

using namespace engine;
using MyGame::Category;

COMPONENT(CanvasPrompts,
          (companionPopup, filterPopup, filterFtuePopup, otherCategoryPanel, PurchaseCoinPopup,
           multipleAccessoriesPanel, multipleJewelleriesPanel, multiColorPanel, PurchaseCoinText),
          (OnCompanionGreySelected, CompanionPopupShown, OnFilterGreySelected, FilterPopupShown,
           FilterFtuePopupShown, hideOtherCategoryPanel, onClickOtherCategoryNO, hidePurchaseCoinPopup,
           HideMultipleAccessoriesPopup, HideMultipleJewelleriesPopup, hideMultiColorPanel))

namespace {

constexpr const char* kCompanionTimer = "CompanionPopupShown";

// True the first time that it is asked.
template <class Flag>
bool Once(Flag& wasShown) {
  // Asking spends the flag, so it has to be the last test in a condition; an earlier false then
  // leaves it for another visit.
  return !std::exchange(wasShown, true);
}

// The mentor's word beside the main button.
void Toast(const char* textKey, const char* reportedName, const char* reportedButton) {
  InGameScript& screen = *InGameScript::instance;
  QorvFireBaseEvents::DisplayMutlipleAccJewToastPopup("shown", "", reportedName);
  // The names are kept as bare pointers until the callback runs, so callers must pass string
  // literals or other text that lasts.
  screen.Say(NPCExpression::Happy, TextLocalization::GetText(textKey), true, 8,
             [&screen, reportedName, reportedButton] {
               screen.RefreshDoneButtons();
               QorvFireBaseEvents::DisplayMutlipleAccJewToastPopup("tap", reportedButton, reportedName);
             });
  screen.toastPopup->ShowMessageWithTapToContinue();
  screen.TogglePreviewButton(false);
}

// Versus levels share one.
std::string LevelKey() {
  if (CurrentLevel::mode == GameMode::Multiplayer) return "";
  // In design mode, or when there is no source for the mode, the plain id is used.
  const LevelSource* source = IsDesignMode() ? nullptr : LevelSource::Of(CurrentLevel::mode);
  return std::to_string(source ? source->GetActualLevelNumber(CurrentLevel::id) : CurrentLevel::id);
}

}  // namespace

// --- First visits ---

void CanvasPrompts::OnCanvasOpened(Category category) {
  StartRoutine(ShowToastForMutlipleAccessJewl(category));
  ShowHijabAlert(category);
}

Routine CanvasPrompts::ShowToastForMutlipleAccessJewl(Category category) {
  // The first canvas opens behind the loading screen.
  co_await Until([] { return !Scenes::IsOpen(Strings::SCENE_GAMEPLAY_LOADER); });
  if (IsDesignMode()) {
    co_await Seconds(0.5);
    // The player may have moved to another canvas during the wait.
    if (InGameScript::instance->OpenCategory() == category) MYDToastManager::TellOfCanvas(category);
    co_return;
  }
  Explain(category);
  co_await Seconds(0.75);
  ExplainSeveralPieces(category);
}

void CanvasPrompts::Explain(Category category) {
  const InGameScript& screen = *InGameScript::instance;
  // Leaves before a flag is spent, so the explanation can still come on a later visit.
  if (screen.isAiModeSelected) return;  // the stylist's canvas has taken its place
  const bool isPlanner = MyGame::GameVariables::IsWeddingPlannerEvent(screen.Theme());
  // Each test from here on names a different category, so one call brings at most one of these.
  if (category == Category::BG && isPlanner && Once(Saved::IsWeddingPlannerBgHelpShown))
    Toast("weddingplanner_bg_help", "weddingplannerbg_help", "bg");
  if (category == Category::Dress && isPlanner && Once(Saved::IsWeddingPlannerDressupHelpShown))
    Toast("weddingplanner_dressup_help", "weddingplanner_dressup_help", "dress");
  if (category == Category::Music && isPlanner && Once(Saved::IsWeddingPlannerMusicpHelpShown))
    Toast("weddingplanner_music_help", "weddingplanner_music_help", "music");
  if (category == Category::Skintone && IsMakeupLevel() && Once(Saved::IsMakeUpEventFtueShown))
    Toast("makeupevent_help", "makeupevent_help", "skintone");
  if (category == Category::Filters && RunState::IsFilterModeGameplay && Once(Saved::IsFilterFtueShown)) {
    filterFtuePopup->SetActive(true);
    QorvFireBaseEvents::DisplayMutlipleAccJewToastPopup("shown", "", "filter_canvas_help");
  }
}

void CanvasPrompts::ExplainSeveralPieces(Category category) {
  const InGameScript& screen = *InGameScript::instance;
  if (screen.m_openCanvas != category || !screen.IsGamePlayActive()) return;  // it waits for the next visit
  const bool isAccessory = category == Category::Accessory;
  // Accessories and outerwear share one flag: whichever is opened first shows the popup, and the
  // other then stays silent. Timed levels neither show it nor spend the flag.
  if ((isAccessory || category == Category::Outerwear) && !IsTimedLevel() &&
      Once(Saved::MultipleAccessoriesAlertShown)) {
    LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POUP_HAIR_MASK);
    QorvFireBaseEvents::DisplayMutlipleAccJewToastPopup("shown", "",
                                                        isAccessory ? "accessories" : "outerwear");
  }
  if (category == Category::Jewellery && Once(Saved::MultipleJewelleriesAlertShown)) {
    screen.m_JewelleryFTUEAlert->SetActive(true);
    QorvFireBaseEvents::DisplayMutlipleAccJewToastPopup("shown", "", "jewellery");
  }
}

// Each once in a run, and three times in all.
void CanvasPrompts::ShowHijabAlert(Category category) {
  // These last until the program ends, while the counts in Saved carry over from run to run.
  static bool hijabAlertShownForHair, hijabAlertShownForJewellery, hijabAlertShownForDress;
  const InGameScript& screen = *InGameScript::instance;
  if (!screen.IsHijabApplied && !screen.IsHijabDressApplied) return;
  auto alert = [](bool& wasShown, int& count, const char* panel) {
    // With a count of 2 the alert still shows and makes it 3; from then on the first test stops
    // it. The count comes by reference, so the increment changes the saved value.
    if (count > 2 || !Once(wasShown)) return;
    ++count;
    LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, panel);
  };
  if (category == Category::Hair)
    alert(hijabAlertShownForHair, Saved::HijabHairAlertCount, Strings::POPUP_HIJAB_ALERT_HAIR);
  if (category == Category::Jewellery)
    alert(hijabAlertShownForJewellery, Saved::HijabJewelAlertCount, Strings::POPUP_HIJAB_ALERT_JEWELLERY);
  // Here IsHijabDressApplied alone counts; for hair and jewellery either flag is enough.
  if (category == Category::Accessory && screen.IsHijabDressApplied)
    alert(hijabAlertShownForDress, Saved::HijabDressAlertCount, Strings::POPUP_HIJAB_ALERT_ACCESSORY);
}

void CanvasPrompts::showToggleClosetPopup() {
  const Category canvas = InGameScript::instance->OpenCategory();
  // Hair and skin tone stop the test before the increment, so they are not counted. From a count
  // of 0, the first other canvas makes it 1 and gets the popup; the second makes it 2 and gets
  // none.
  if (canvas != Category::Hair && canvas != Category::Skintone && ++Saved::ClosetAlertCount <= 1)
    InGameScript::instance->toggleClosetPopup->InitClosetPopup(canvas);
}

// --- Companion and filter ---

void CanvasPrompts::IntroduceCompanion() {
  // One mark for each level: level number 12 gives CompanionPopupShown12, while versus levels use
  // the bare CompanionPopupShown and so share one showing.
  const std::string key = "CompanionPopupShown" + LevelKey();
  if (RunState::hasUsedAILook || PlayerPrefsWrapper::GetInt(key, 0) == 1) return;
  // Stored before the popup opens, so that leaving the game while it shows does not bring it back.
  PlayerPrefsWrapper::SetInt(key, 1);
  PlayerPrefsWrapper::Save();
  companionPopup->SetActive(true);
  QorvFireBaseEvents::DisplayToastMessageCompanion("shown");
  // Left alone, the popup closes after five seconds through the same method that a tap uses.
  CallLater(kCompanionTimer, 5, [this] { CompanionPopupShown(); });
}

void CanvasPrompts::OnCompanionGreySelected() {
  QorvFireBaseEvents::DisplayMentorPopup("shown", "ingame", "companion_character");
  companionPopup->SetActive(true);
}

void CanvasPrompts::CompanionPopupShown() {
  // Otherwise a timer left from IntroduceCompanion could later close a popup that
  // OnCompanionGreySelected has opened since.
  CancelCalls(kCompanionTimer);
  companionPopup->SetActive(false);
  QorvFireBaseEvents::DisplayMentorPopup("tap", "ingame", "companion_character");
  QorvFireBaseEvents::DisplayToastMessageCompanion("tap");
}

void CanvasPrompts::OnFilterGreySelected() {
  filterPopup->SetActive(true);
  QorvFireBaseEvents::DisplayMentorPopup("shown", "ingame", "filter_canvas");
  QorvFireBaseEvents::DisplayToastMessageFilter("shown");
}

void CanvasPrompts::FilterPopupShown() {
  filterPopup->SetActive(false);
  QorvFireBaseEvents::DisplayMentorPopup("tap", "ingame", "filter_canvas");
  QorvFireBaseEvents::DisplayToastMessageFilter("tap");
}

void CanvasPrompts::FilterFtuePopupShown() {
  filterFtuePopup->SetActive(false);
  QorvFireBaseEvents::DisplayMutlipleAccJewToastPopup("tap", "skintone", "filter_canvas_help");
}

// --- An item that does not suit the theme ---

void CanvasPrompts::OnItemApplied(const Table& row) {
  if (!otherCategoryPanel->IsActive()) return;
  // Kept so that the answer, which comes later, is reported with the same item.
  GA_ITEMUSED = row.scoreMap();
  QorvFireBaseEvents::IncorrectItemPopupSeen(GA_ITEMUSED);
}

void CanvasPrompts::hideOtherCategoryPanel() {
  QorvFireBaseEvents::IncorrectItemPopupAction(true, GA_ITEMUSED);
  otherCategoryPanel->SetActive(false);
}

void CanvasPrompts::onClickOtherCategoryNO() {
  QorvFireBaseEvents::IncorrectItemPopupAction(false, GA_ITEMUSED);
  otherCategoryPanel->SetActive(false);
  InGameScript& screen = *InGameScript::instance;
  const Category canvas = screen.OpenCategory();
  // The item is taken back in turn from the event's values, which get -1, from the model and from
  // the record of used canvases. The clear button is handled after those three, when the canvas is
  // already empty.
  screen.myEvent().setValues(canvas, -1);
  screen.m_playerCharacter->ResetModelDress(canvas, true);
  screen.ClearCanvasUsedByPlayer(canvas);
  screen.HandleClearButtonAfterDelete();
}

// --- Small panels ---

void CanvasPrompts::showPurchaseCoinPopup() {
  const int price = Saved::AdditionalMultiplayerTimeCost, seconds = Saved::AdditionalMultiplayerSeconds;
  QorvFireBaseEvents::InSufficentCurrency(GameAction::shown, GameScreen::ingame, "buy_coins", "time", "time",
                                          "buy_time", MyGame::CurrencyType::Coin, price, 0);
  PurchaseCoinText->SetText(Translated("youneedtime", price, seconds));
  PurchaseCoinPopup->SetActive(true);
}

void CanvasPrompts::hidePurchaseCoinPopup() {
  // Closing the popup counts as a no to the purchase, so the time keeper is told before it
  // disappears.
  TimeKeeper::instance->CancelBuyCoin();
  PurchaseCoinPopup->SetActive(false);
}

void InGameScript::HidePurchaseCoinPopup() {
  // Tested first, because hidePurchaseCoinPopup cancels the purchase even when no popup is open.
  if (prompts->PurchaseCoinPopup->IsActive()) prompts->hidePurchaseCoinPopup();
}

void CanvasPrompts::HideMultipleAccessoriesPopup(const std::string& button) {
  QorvFireBaseEvents::DisplayMutlipleAccJewToastPopup("tap", button, "accessories");
  multipleAccessoriesPanel->SetActive(false);
}

void CanvasPrompts::HideMultipleJewelleriesPopup(const std::string& button) {
  QorvFireBaseEvents::DisplayMutlipleAccJewToastPopup("tap", button, "jewellery");
  multipleJewelleriesPanel->SetActive(false);
}
