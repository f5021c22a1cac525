/*
 * Opens popups on demand, each with fixed sample texts. Panels are scenes of their own, loaded
 * over this one by name, and OnStart makes a button for each. The other popups live below the
 * stage: some stand there already and are only shown, others are made there by their ShowPopup and
 * destroyed when they are answered.
 */
#include "game/ui/gallery/popup_gallery.h"

#include "engine/ui/button.h"
#include "game/foundation/constants/built_in_tables.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/foundation/texts/text_localization.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/state/game_datas.h"
#include "game/persistence/saved.h"
#include "game/ui/epilogue/epilogue_popups.h"
#include "game/ui/popups/alert_box.h"
#include "game/ui/popups/info_popup.h"
#include "game/ui/popups/panels.h"
#include "game/ui/tips/mini_game_popups.h"
#include "game/ui/toasts/toast_popup.h"

using namespace engine;

COMPONENT(PopupGallery, (panels, button, stage),
          (Speak, ShowPanel, ShowNotice, ShowAlert, ShowTip, ShowToast, ShowEpilogue, AskToStay,
           TellOfSkipping))

void PopupGallery::OnStart() {
  TextLocalization::Init();
  // A language chosen earlier is kept; English is only for the first time.
  if (TextLocalization::CurrentLanguage().empty()) Speak("English");
  // Prices to be read.
  GameDatas::MPUnlockConfig.Load(BuiltInTables::LoadTextAssets("MultiplayerUnlockConfig"), false);
  // The coins are set to just the unlock cost, whatever they were before.
  Qorv::GameManager::coinAmount = Saved::MultiplayerUnlockCost;
  for (const PopupPanel& panel : PopupPanel::All()) {
    Object* entry = Object::Copy(button.Get(), panels.Get());
    const std::string name(panel.name);
    entry->name = name;
    entry->GetInChildren<Label>()->SetText(name);
    // The lambda holds its own copy of the name, because it runs long after the loop has ended.
    entry->Get<Button>()->clicked.Add(this, [this, name] { ShowPanel(name); });
  }
}

void PopupGallery::Speak(std::string language) { TextLocalization::SelectLanguage(language); }

void PopupGallery::ShowPanel(std::string panel) {
  LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, panel);
}

void PopupGallery::ShowNotice() { Infopopup::CreateInfoPopup("whoops_text", "better_internet", "letsstyle"); }

void PopupGallery::ShowAlert() {
  // The stage must already hold an AlertBox, as nothing here makes one.
  stage->GetInChildren<AlertBox>()->Show(TextLocalization::Get("thank_you"),
                                         TextLocalization::Get("feedback_valuable"),
                                         TextLocalization::Get("cool"));
}

void PopupGallery::ShowTip(std::string object) {
  // The mode stays set after the tip, for nothing here puts it back.
  CurrentLevel::mode = GameMode::Multiplayer;  // the clock's tip has words for this one
  stage->FindDeep(object)->SetActive(true);
}

void PopupGallery::ShowToast(std::string variant) {
  auto* toast = stage->GetInChildren<ToastPopup>();
  Rect* anchor = stage->FindDeep("Anchor")->GetRect();
  // "Large" and "Corner" give the large toast with the happy face. "Button" and unknown names give
  // the small one with the sad face.
  const bool isLarge = variant == "Large" || variant == "Corner";
  toast->Show(isLarge ? NPCExpression::Happy : NPCExpression::Sad, anchor,
              TextLocalization::Get(isLarge ? "weddingplanner_bg_help" : "completelook_applyitem"), isLarge,
              8);
  // The extras come after Show and build on the toast it has filled. A name that matches none of
  // the three leaves the plain small toast.
  if (variant == "Button") toast->ShowMessageWithButton();
  if (variant == "Large") toast->ShowMessageWithTapToContinue();
  if (variant == "Corner") toast->EnablePopup2();
}

void PopupGallery::ShowEpilogue(std::string context) {
  using enum MyGame::EpilogueContext;
  const std::string message = TextLocalization::Get("rec_events_text_1");
  // Any context but "Thankful" gets the popup with the mentor, so a misspelt one does too.
  if (context == "Thankful") {
    auto* view = stage->GetInChildren<EpiloguePopupWithoutMentor>();
    // The popup is hidden and not destroyed: the view belongs to the stage, and the next call
    // looks for it there.
    view->Show(MyGame::SubCategory::Vintage, message, [view] { view->popup->SetActive(false); });
  } else {
    auto* view = stage->GetInChildren<EpiloguePopupWithMentor>();
    view->Show(MyGame::SubCategory::Modern, Appreciation, message, [view] { view->popup->SetActive(false); });
  }
}

void PopupGallery::AskToStay(std::string game) {
  // The popup does not exist yet when this is written, so it is looked up only when an answer is
  // given. Both answers remove it.
  auto remove = [this] { stage->GetInChildren<DontGiveUpGenericPopup>()->GetObject()->Destroy(); };
  DontGiveUpGenericPopup::ShowPopup(remove, remove, stage.Get(), game);
}

void PopupGallery::TellOfSkipping() {
  // As in AskToStay, the popup is found at the moment it closes and is destroyed, so that the next
  // call starts with a new one.
  SkipLevelToastSTDPopup::ShowPopup(
      [this] { stage->GetInChildren<SkipLevelToastSTDPopup>()->GetObject()->Destroy(); }, stage.Get());
}
