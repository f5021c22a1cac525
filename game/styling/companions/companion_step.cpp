// The styling screen: the steps after the look, in which a companion and a filter are chosen.
#include "engine/render/sprite_renderer.h"
#include "engine/resources/resources.h"
#include "engine/tween/objects.h"
#include "game/analytics/events/styling_extras.h"
#include "game/character/character_model.h"
#include "game/character/filters/post_effects.h"
#include "game/foundation/constants/level_rules.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/game_variables.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/styling/companions.h"
#include "game/foundation/styling/sections.h"
#include "game/gamedata/look/event_info.h"
#include "game/styling/camera/canvas_camera.h"
#include "game/styling/in_game_script.h"
#include "game/styling/prompts/canvas_prompts.h"
#include "game/styling/side_panel/side_panel_ui_handler.h"
#include "game/styling/tray/thumbnail_content_holder_handler.h"
#include "game/styling/views/zoom_controller.h"
#include "game/ui/tips/closet_tip.h"

using namespace engine;
using MyGame::Category;

namespace {

// The model enters from -7 and the companion from +7, so they come in from opposite sides.
constexpr float kOffStage = 7, kBesideCompanion = -1.15f;

// Keeps the height and puts the object at depth 0.
void SetX(Object& object, float x) { object.SetLocalPosition({x, object.LocalPosition().y, 0}); }

// Whose place is taken before anybody was chosen.
const char* DefaultCompanion() {
  // Only special events translate their id into an actual level number; single player uses the id
  // as it is. Other modes, or an event without a source, give 0 and so the default. Single-player
  // level 363, for example, gives companion_18.
  const LevelSource* event =
      CurrentLevel::mode == GameMode::SpecialEvents ? LevelSource::Of(CurrentLevel::mode) : nullptr;
  const int level = event ? event->GetActualLevelNumber(CurrentLevel::id)
                    : CurrentLevel::mode == GameMode::SinglePlayer ? CurrentLevel::id
                                                                   : 0;
  switch (level) {
    case 311: return "companion_12";
    case 363: return "companion_18";
    case 364: return "companion_24";
    default: return "companion_6";
  }
}

}  // namespace

// --- On to the companion ---

Routine InGameScript::AnimateForCompanion() {
  // A routine that spans about a second, during which the player can leave or tap ahead. The flags
  // are therefore set before the first wait and checked again after the last one.
  Trigger_Mentor_Style_Score_Done("");
  if (!RunState::IsFilterModeGameplay) PhotoFilters::PostEffectController::SplitAction.Raise(0);
  m_isFilterLoaded = false;
  SetCompanionLoaded(true);
  if (previewPanel->IsActive()) hidePreviewPanel();
  // Nothing is left to tap while the scene changes.
  SetDoneButtonsActive(false, false);
  for (Object* control :
       {ButtonClear.Get(), MessageButton.Get(), companionDoneButton.Get(), perfectSnapPanel.Get(),
        sidePanel.Get(), lowerTabPanel.Get(), zoomButtonContainer.Get()})
    control->SetActive(false);
  toggleClosetPopup->TogglePopup(false);
  ThumbnailContentHolderHandler::Instance->MoveOutOfView();
  // Gives the tray time to move away before the canvas changes.
  co_await Seconds(0.5);

  performSideCanvasClick(Category::Companion);
  zoomButtonContainer->SetActive(false);
  EnableDressUpCamera();
  m_playerCharacter->ManageOutfitVisibilityForShoes(Category::Companion, false);
  m_playerCharacter->ManageGroomVisibilityForHairAndMakeup(Category::Companion, false);

  Object& model = *m_playerCharacter->GetObject();
  // Put off stage before it is activated, otherwise it would flash up at its old place.
  SetX(model, -kOffStage);
  model.SetActive(true);
  // Without a sprite there is nothing to be seen sliding in, so the object stays where it is.
  if (companionRenderer->sprite) SetX(*companionRenderer->GetObject(), kOffStage);
  companionRenderer->GetObject()->SetActive(true);
  // Starts the companion's slide with the same delay, length and easing as the model's below, so
  // both arrive together after 0.7 seconds.
  SetCompanionPosition(false);
  QorvFireBaseEvents::LogCompanionSelectionScreen("shown", "auto", "preview", "");
  // From here OnCompanionBackSelected takes taps again, even while the two are still sliding in.
  companionCalled = false;
  // Who goes back meanwhile ends the way.
  if (!co_await tween::MoveX(&model, kBesideCompanion, 0.5f).Delay(0.2f).Ease(Ease::Linear)) co_return;
  ThumbnailContentHolderHandler::Instance->MoveIntoView();
  if (!m_isCompanionLoaded) co_return;  // a quick finger has gone on

  prompts->IntroduceCompanion();
  // Choosing nobody on purpose counts as a choice. Only a player who has not decided yet gets the
  // grey button, and with it no way on.
  if (companionRenderer->sprite || IsNoneChoice(Category::Companion)) ShowWayOnFromCompanion();
  else {
    SetDoneButtonsActive(false, false);
    for (Object* control : {filterGreyButton.Get(), filterDoneButton.Get()}) control->SetActive(false);
    for (Object* control : {companionBackButton.Get(), companionGreyButton.Get()}) control->SetActive(true);
  }
}

// Exactly one way on is offered: the filter's button in filter mode, the done button otherwise.
void InGameScript::ShowWayOnFromCompanion() {
  companionBackButton->SetActive(true);
  companionGreyButton->SetActive(false);
  filterDoneButton->SetActive(RunState::IsFilterModeGameplay);
  SetDoneButtonsActive(!RunState::IsFilterModeGameplay, false);
}

void InGameScript::ShowWayOnFromFilter() {
  filterBackButton->SetActive(true);
  filterGreyButton->SetActive(false);
  SetDoneButtonsActive(true, false);
}

// --- Where the companion stands ---

void InGameScript::SetupCompanionCoordinates(const std::string& companionName) {
  const auto* places = Resources::Get<CompanionCoordinatesConfig>("CompanionCoordinatesConfig");
  // Without the table companionPosition keeps its last value, and SetCompanionPosition moves the
  // companion there.
  if (!places || !companionRenderer) return;
  const CompanionCoorindateData place = places->GetCoordinate(
      CurrentLevel::Theme(), MyGame::GameVariables::GetCharacterPoseByModelName(m_playerCharacter->modelId),
      companionName);
  Object& companion = *companionRenderer->GetObject();
  // An empty entry leaves position and scale as the previous companion had them.
  if (!place.IsEmpty()) {
    companionPosition = place.coordination;
    companion.SetLocalScale(place.scale);
  }
  // Outside the two steps the companion is hidden, except in single player, where its visibility
  // is left as it is.
  if (InCompanionOrFilterSubScreen()) companion.SetActive(true);
  else if (!LevelRules::isSinglePlayerGameplay()) companion.SetActive(false);
}

// Without a sprite the place of the default companion is used, so there is a target even before a
// choice. The finale waits 2.5 seconds and moves for 1.5, so it ends after 4; otherwise the move
// is over after 0.7. Only x is moved here.
void InGameScript::SetCompanionPosition(bool isFinale) {
  SetupCompanionCoordinates(companionRenderer->sprite ? companionRenderer->sprite->name : DefaultCompanion());
  // A move that is still running would pull x towards the old target at the same time.
  Tweens::Kill(companionRenderer->GetObject());
  tween::MoveX(companionRenderer->GetObject(), companionPosition.x, isFinale ? 1.5f : 0.5f)
      .Delay(isFinale ? 2.5f : 0.2f)
      .Ease(Ease::Linear);
}

// --- Back to the look ---

void InGameScript::OnCompanionBackSelected() {
  // A tap is ignored while companionCalled is set; AnimateForCompanion clears it once the slide
  // has begun.
  if (companionCalled) return;
  ReturnToTheLook({Category::Companion});
  QorvFireBaseEvents::LogCompanionSelectionScreen("tap", "back", "preview", "");
}

// Goes past the companion's step straight to the look, so the companion is taken off along with
// the filter.
void InGameScript::OnFilterBackSelected() {
  ReturnToTheLook({Category::Filters, Category::Companion});
  QorvFireBaseEvents::LogfiltersSelectionScreen("tap", "back", "preview");
}

void InGameScript::ReturnToTheLook(std::initializer_list<Category> takenOff) {
  RemoveLockedItem();
  LeaveCompanionAndFilter(takenOff);
  hidePreviewPanel();
  // m_prevCat names the canvas to return to; the zoom button is then set for the same one.
  m_sidePanelUIHandler->OpenSelectedCanvas(m_prevCat);
  // AnimateForCompanion hid this too, but LeaveCompanionAndFilter brings back only the side panel,
  // the message button, the lower tabs and the tray.
  zoomButtonContainer->SetActive(true);
  zoomController->HandleZoomButton(m_prevCat);
  EnableCanvasCamera();
  if (IsMakeupLevel()) CloseUp().ResetSettingsPostZoomIn(false);
}

void InGameScript::LeaveCompanionAndFilter(std::initializer_list<Category> takenOff) {
  m_isFilterLoaded = false;
  // Also stops an AnimateForCompanion that is still under way: it checks this flag after the slide
  // and then shows no buttons.
  SetCompanionLoaded(false);
  // The choice is held twice, on the character and in the look's values, and both have to be
  // cleared. -1 stands for no choice.
  for (Category category : takenOff) {
    m_playerCharacter->ClearAccessory(category);
    myEvent().setValues(category, -1);
  }
  StandAlone();
  HideStepControls();
  for (Object* control : {sidePanel.Get(), MessageButton.Get(), lowerTabPanel.Get()})
    control->SetActive(true);
  ThumbnailContentHolderHandler::Instance->MoveIntoView();
}

void InGameScript::StandAlone() {
  ResetModelPosition();
  if (companionRenderer) companionRenderer->GetObject()->SetActive(false);
}

// Hides what belongs to the two steps, except that the companion's done button follows
// IsCompanionMode.
void InGameScript::HideStepControls() {
  for (Object* control : {companionBackButton.Get(), companionGreyButton.Get(), filterBackButton.Get(),
                          filterGreyButton.Get(), filterDoneButton.Get()})
    control->SetActive(false);
  companionDoneButton->SetActive(IsCompanionMode);
  SetDoneButtonsActive(false, false);
}
