// The finished look beside what it was before, and the two steps that may come before that.
#include "engine/render/camera.h"
#include "engine/render/sprite_renderer.h"
#include "engine/settings/settings.h"
#include "engine/ui/button.h"
#include "game/analytics/events/styling_extras.h"
#include "game/analytics/events/styling_level.h"
#include "game/analytics/ga_helper.h"
#include "game/character/character_model.h"
#include "game/character/filters/post_effects.h"
#include "game/character/ring_mode.h"
#include "game/content/asset_bundle_api.h"
#include "game/economy/play_and_earn/play_and_earn_thumbnail.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/styling/sections.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/score/score_calculator.h"
#include "game/gamedata/state/game_datas.h"
#include "game/levels/info/npc_info.h"
#include "game/persistence/saved.h"
#include "game/persistence/scriptable_object_holder.h"
#include "game/results/stars.h"
#include "game/styling/camera/canvas_camera.h"
#include "game/styling/in_game_script.h"
#include "game/styling/score/fashion_score.h"
#include "game/styling/score/incomplete_styling_popup.h"
#include "game/styling/score/score_report.h"
#include "game/styling/side_panel/notch.h"
#include "game/styling/timed/rudediza_manager.h"
#include "game/styling/tray/thumbnail_content_holder_handler.h"
#include "game/styling/views/zoom_controller.h"
#include "game/ui/tips/closet_tip.h"

using namespace engine;
using MyGame::Category;
using PhotoFilters::PostEffectController;

// Puts away the ring mode, the timer and the tools of the canvas, sets the camera for the kind of
// level, then opens the preview panel and fills it. hidePreviewPanel is the way back.
void InGameScript::CallPreviewScreen() {
  sideCanvasNotch->Show(false);
  if (MyGame::RingMode::canShowRingMode) m_playerCharacter->ExitRingMode();
  RudedizaManager::Instance->EnableTimer(false);
  // Cleared so that the next OnFilterDoneSelected counts as a new opening and reports itself.
  m_isFilterLoaded = false;
  SetCompanionLoaded(false);
  Trigger_Mentor_Style_Score_Done("ingame_done");
  QorvFireBaseEvents::Preview();

  m_playerCharacter->FadeOutfit(1, 0.2f);
  m_playerCharacter->ManageOutfitVisibilityForShoes(Category::None, false);
  m_playerCharacter->ManageGroomVisibilityForHairAndMakeup(OpenCategory(), false);
  if (IsMakeupLevel()) EnableCanvasCamera();
  else EnableDressUpCamera();
  if (IsMakeupLevel()) CloseUp().ResetSettingsForMakeup(true, true, true);
  EnableGradient(false);

  for (const auto& hidden : {uiPanel, perfectSnapPanel, zoomController->zoomButton}) hidden->SetActive(false);
  toggleClosetPopup->TogglePopup(false);
  playAndEarnThumbnail->ActivateButton(false, false);
  FashionScoreUIController::instance->EnableScoreUI(false);
  previewPanel->SetActive(true);
  if (!IsDesignMode()) CreateBeforeAndAfterObjects();
  // An index of 0 or below, such as the -1 of a cleared canvas, leaves the effect off.
  PostEffectController::ToggleEffect.Raise(RunState::IsFilterModeGameplay &&
                                           myEvent().getDressIndex(Category::Filters) > 0);
  if (IsCompanionMode) ShowCompanionAsSheCame();

  // Past this point come the score, the hints and the save, which are skipped once
  // m_IsNotFirstPreview is set.
  if (m_IsNotFirstPreview) return;
  ShowFirstTimeHints(ScoreCalculator::CalculateScoreV2(false, false));
  ScriptableObjectHolder::SavePlayerState(true);
}

void InGameScript::CreateBeforeAndAfterObjects() {
  const auto& pattern = IsCompanionMode ? beforeAndAfterCompanionPrefab : beforeAndAferPrefab;
  // The previous copy must be gone by now, since its reference is overwritten; hidePreviewPanel
  // destroys it.
  beforeAndAfterObject = Object::Copy(pattern.Get(), beforeAndAfterContainer.Get());
}

void InGameScript::ShowCompanionAsSheCame() {
  auto standLike = [](Object& before, const Object& after) {
    before.SetLocalPosition(after.LocalPosition());
    before.SetLocalScale(after.LocalScale());
  };
  if (duplicateModel) standLike(*duplicateModel, *m_playerCharacter->GetObject());
  standLike(*companionUGRenderer->GetObject(), *companionRenderer->GetObject());
  // Emptied first, so that no earlier picture shows while the new one loads, or when the return
  // below means that none is loaded.
  companionUGRenderer->sprite = nullptr;
  if (RunState::goAloneCompanion || !companionRenderer->sprite) return;
  // The earlier look is a sprite of its own, named after the present one: for a sprite called
  // "lady" the piece "lady_ug" is asked for.
  StartRoutine(AssetBundleAPIBehaviour::Instance().GetContentPiece(
      ItemCanvas::Companion, companionRenderer->sprite->name + "_ug",
      [this](engine::Ref<Sprite> sprite) { companionUGRenderer->sprite = sprite; }));
}

void InGameScript::ShowFirstTimeHints(float score) {
  const bool isAllUsed = inGameScoreReport->HasAllItemsBeenUsed();
  // Rounded to the nearest whole: 8.6 gives 9 and counts as the top band, 8.4 gives 8 and does
  // not.
  const bool isTopBand = std::lrint(ExactStars(score)) >= 9;
  // Taken by reference, so that the exchange below marks the one hint that was chosen. In the top
  // band the exchange is not reached, and the hint is kept for a later preview.
  int& wasShown = isAllUsed ? Saved::FTUE_RESTYLE_SHOWN : Saved::FTUE_INCOMPLETE_CANVAS_SHOWN;
  // Nobody is sent back from a tape that is as good as full.
  if (!isTopBand && std::exchange(wasShown, 1) != 1) {
    btnRestyle->GetObject()->Find("Pointer")->SetActive(true);
    GAHelper::LogFireBaseEvent(
        isAllUsed ? "display_ftue_mentor_preview_restyle" : "display_ftue_preview_category", "action",
        "shown", true);
  }

  if (Settings::GetInt("BeforeAfterShown", 0) == 1) return;
  Settings::SetInt("BeforeAfterShown", 1);
  m_IsNotFirstPreview = true;
  if (IsDesignMode()) return;
  beforeAndAfterDescObject->SetActive(true);
  QorvFireBaseEvents::DisplayMentorPopup("shown", "preview", "preview_before_after");
}

void InGameScript::hidePreviewPanel() {
  previewPanel->SetActive(false);
  btnRestyle->GetObject()->Find("Pointer")->SetActive(false);
  if (beforeAndAfterObject) beforeAndAfterObject->DestroyNow();
  DismissBeforeAfterDescPopUp();
  inCompleteStylingPopup->HidePanel();
  uiPanel->SetActive(true);
  hasCalculatedFinalScore = false;  // the look can change again

  const Category selected =
      GameDatas::sideCanvasSelected ? GameDatas::sideCanvasSelected->myCat : Category::None;
  EnableCanvasCamera();
  if (IsMakeupLevel() && selected != Category::BG) CloseUp().ResetSettingsForMakeup(true, true, false);
  ThumbnailContentHolderHandler::Instance->ToggleSparkles(!zoomController->isZoomedIn);
  // CallPreviewScreen left the ring mode, so the ring canvas has to enter it again.
  if (selected == Category::Ring && !MyGame::RingMode::canShowRingMode) m_playerCharacter->EnterRingMode();
}

void InGameScript::DismissBeforeAfterDescPopUp() { beforeAndAfterDescObject->SetActive(false); }

void InGameScript::DismissNPCPopUp() {
  if (NPCInfo::Instance) NPCInfo::Instance->DestroyPopup();
}

// ---------------------------------------------------------------------------------------------- the steps

void InGameScript::OnCompanionDoneSelected() {
  // The exchange sets the flag at once, so further taps start no second animation.
  if (!std::exchange(companionCalled, true)) StartRoutine(AnimateForCompanion());
}

void InGameScript::OnFilterDoneSelected() {
  const bool wasOpen = m_isFilterLoaded;
  // Has to run before the flags and the open canvas change below, because with an empty source the
  // step is worked out from m_isCompanionLoaded and OpenCategory.
  if (!wasOpen) Trigger_Mentor_Style_Score_Done({});
  m_isFilterLoaded = true;
  SetCompanionLoaded(false);
  // Comes before the lines that hide panels and choose the camera, because it shows uiPanel and
  // switches to the canvas camera itself.
  if (previewPanel->IsActive()) hidePreviewPanel();

  performSideCanvasClick(Category::Filters);
  for (const auto& hidden :
       {lowerTabPanel, MessageButton, perfectSnapPanel, sidePanel, zoomController->zoomButton})
    hidden->SetActive(false);
  toggleClosetPopup->TogglePopup(false);
  EnableDressUpCamera();
  RefreshLoadedCompanionOrFilterDoneSlot();
  if (FilterTrayHasProceedSelection()) PostEffectController::SplitAction.Raise(0);
  if (!wasOpen) QorvFireBaseEvents::LogfiltersSelectionScreen("shown", "auto", "preview");
}

// Names the finished step and raises it for the score. Without companion play the source is passed
// on, or "ingame_done" if it is empty, even when filters are on.
void InGameScript::Trigger_Mentor_Style_Score_Done(const std::string& source) {
  std::string step = source.empty() ? "ingame_done" : source;
  if (RunState::IsCompanionGameplay) {
    // A given source is replaced by the last step of the level: "ingame_done" becomes
    // "filters_done" with filters and "companion_done" without. An empty source asks where the
    // player stands: with filters the open canvas decides, without them m_isCompanionLoaded does.
    // If neither fits, "ingame_done" stays.
    const bool hasFilter = RunState::IsFilterModeGameplay;
    if (!source.empty()) step = hasFilter ? "filters_done" : "companion_done";
    else if (hasFilter ? OpenCategory() == Category::Companion : m_isCompanionLoaded) step = "companion_done";
    else if (hasFilter && OpenCategory() == Category::Filters) step = "filters_done";
  }
  FashionScoreUIController::TriggerMentorStyleScoreAction.Raise(step);
}
