// Who stands on the stage, and before what. Everything is there twice: the preview shows the second ones, as
// they came in, inside its mask, and the first ones outside of it.
#include "engine/layout/layouts.h"
#include "engine/render/sprite_renderer.h"
#include "engine/tween/tween.h"
#include "game/boutique_gameplay/model/design_on_model.h"
#include "game/boutique_gameplay/session/myd_manager.h"
#include "game/character/character_model.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/strings.h"
#include "game/foundation/styling/sections.h"
#include "game/gamedata/look/default_looks.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/state/game_datas.h"
#include "game/styling/finale/bridal_party.h"
#include "game/styling/in_game_script.h"
#include "game/styling/stage/whole_or_hidden.h"
#include "game/styling/timed/start_toast.h"
#include "game/styling/views/zoom_controller.h"
#include "game/ui/comparison/change_mask_interaction.h"

using namespace engine;
using Qorv::GameManager;

namespace {

// One masking component serves a figure however often this is called, since an existing one is
// reused and only its setting changes.
void ShowOnly(Object& figure, MaskInteraction where) {
  auto* masking = figure.GetOrAdd<ChangeMaskInteraction>();
  masking->newMaskInteraction = where;
  masking->UpdateMaskInteraction(figure);
}

}  // namespace

void InGameScript::SetDefaultBg() {
  // The callback keeps the screen that asked, not whichever is current when the sprite comes. Both
  // backgrounds get the same sprite, so the two sides of the preview match.
  GameManager::GetBGSprite(CurrentLevel::mode, CurrentLevel::id, [screen = instance](Sprite* sprite) {
    if (screen) screen->canvasBgForScreenshot->sprite = screen->duplicateBG->sprite = sprite;
  });
}

void InGameScript::SetCharacterDressCoords(const std::string& modelName) {
  // For a design, modelName names the figure as well as the skin. Elsewhere the figure comes from
  // CustomerFigure(), and modelName matters only at LoadModelSkin below.
  m_playerCharacter =
      CharacterModel::Make(IsDesignMode() ? modelName : CustomerFigure(), m_gamelayArea.Get());
  // A design has no "before", and masks of its own.
  ShowOnly(*m_playerCharacter->GetObject(),
           IsDesignMode() ? MaskInteraction::None : MaskInteraction::VisibleOutside);
  if (IsDesignMode()) m_playerCharacter->GetObject()->Add<MYDGameplayManager>();
  m_playerCharacter->SetPosition();
  // Taken after SetPosition, because ResetModelPosition later brings both figures back to exactly
  // this place.
  originalModelPosition = m_playerCharacter->GetObject()->LocalPosition();

  const DefaultSkintoneConfig* skins = GameManager::defaultSkintoneConfig;
  // A design brings its own skin tone. Elsewhere the table is asked with the position plus one, so
  // position 4 asks for 5. This has to be settled before LoadModelPose, which is given the result.
  GameDatas::defaultSkintone = IsDesignMode() ? MYDManager::Instance().CurrentSkintone()
                               : skins ? skins->GetSkintoneId(CurrentLevel::position + 1, CurrentLevel::mode)
                                       : "";
  CharacterModel& model = *m_playerCharacter;
  if (model.music) model.music->GetObject()->Add<WholeOrHidden>();
  model.LoadModelSkin(modelName);
  model.HandleDefaultHairVisibility();
  // Raised before the pose is asked for: if the callback ran at once, raising it afterwards would
  // undo the callback's false, and LoadModel would wait for ever.
  isBodyOnItsWay_ = true;
  model.LoadModelPose(GameDatas::defaultSkintone, [this] { isBodyOnItsWay_ = false; });
  model.LoadInnerwear(RunState::CurrentInnerWear);
  model.HandleDefaultItemsForMYD();
  // Here and for the second figure, -1 means that no groom was chosen.
  if (RunState::CurrentGroom != -1) model.LoadGroom(RunState::CurrentGroom);
  model.ApplyRingHandSpriteForCurrentSkintone();
}

// Runs beside the rest of OnStart and waits for the body's pose before it reports the loading as
// done. Thumbnails may refresh until one second after that, and the "before" figure follows half a
// second later, about 1.5 seconds after the body. A design gets no second figure.
Routine InGameScript::LoadModel() {
  canRefreshThumbnails = true;
  co_await Until([this] { return !isBodyOnItsWay_; });
  GameDatas::isLoadingDone = true;
  co_await Seconds(1);
  canRefreshThumbnails = false;
  if (IsTimedLevel()) RudeDizaToastManager::instance->ShowToast("rudediza_start_timer", "game_start");
  co_await Seconds(0.5);
  if (!IsDesignMode()) LoadDuplicateModel();
}

// The copy is bare, so the groom has to be loaded onto it separately. Until this has run,
// duplicateModel is empty, and code that uses it must test for that.
void InGameScript::LoadDuplicateModel() {
  CharacterModel* before = m_playerCharacter->CopyBare(m_gamelayArea.Get());
  duplicateModel = before->GetObject();
  ShowOnly(*duplicateModel, MaskInteraction::VisibleInside);
  if (RunState::CurrentGroom != -1) before->LoadGroom(RunState::CurrentGroom);
}

// Two companions from one prefab, differing only in name and mask side: the first shows outside
// the preview's mask and the second inside it, just as the two figures of the customer do.
void InGameScript::CreateCompanion() {
  auto make = [this](const char* name, MaskInteraction where) {
    Object* companion = Layouts::Make("All_Character/Prefab/Player/comp_a", m_gamelayArea.Get());
    companion->name = name;
    auto* renderer = companion->Get<SpriteRenderer>();
    renderer->maskInteraction = where;
    return renderer;
  };
  companionRenderer = make("companionModel", MaskInteraction::VisibleOutside);
  companionUGRenderer = make("companionUGModel", MaskInteraction::VisibleInside);
}

// Each half is tested on its own, as a level that is no design adds no MYDGameplayManager to its
// figure. OnStart calls this after SetCharacterDressCoords, which makes the figure.
void InGameScript::loadActualImages() {
  if (m_playerCharacter) m_playerCharacter->ActualImageLoader();
  if (MYDGameplayManager::Instance) MYDGameplayManager::Instance->ApplyMYDItemsFromEventInfo();
}

void InGameScript::ResetModelPosition() {
  // A tween still running would go on moving the figure after it was put back, so it is ended
  // first.
  Tweens::Kill(m_playerCharacter->GetObject());
  m_playerCharacter->GetObject()->SetLocalPosition(originalModelPosition);
  if (duplicateModel) duplicateModel->SetLocalPosition(originalModelPosition);
}

// Before the figure is made, the answer is no.
bool InGameScript::IsDressing() const { return m_playerCharacter && m_playerCharacter->IsDressing(); }

void InGameScript::DisableGameplayArea() {
  bridalParty->bridalPartyFooter->SetActive(false);
  m_gamelayArea->SetActive(false);
}

// ---------------------------------------------------------------------------------------------- for the model

SpriteRenderer* InGameScript::BackgroundOf(bool) const { return canvasBgForScreenshot.Get(); }
// The argument changes nothing here: the caller gets the companion outside the mask, for either
// value.
SpriteRenderer* InGameScript::CompanionOf(bool) const { return companionRenderer.Get(); }
void InGameScript::ShowBackground(Sprite* sprite) { canvasBgForScreenshot->sprite = sprite; }

void InGameScript::PlaceCompanion(SpriteRenderer& companion) {
  // The sprite's name decides the place, so the companion must already wear its sprite when it
  // comes here. The result is read from companionPosition on the next line.
  SetupCompanionCoordinates(companion.sprite->name);
  companion.GetObject()->SetLocalPosition(companionPosition);
}

bool InGameScript::IsOutfitHiddenForCanvas() const { return zoomController->IsOutfitHiddenForCanvas(); }
void InGameScript::OnOutfitTinted() { zoomController->EnableButtonsAfterZoom(); }
