// The styling screen: putting an item on, and taking it off again.
#include <algorithm>
#include <ranges>

#include "engine/render/sprite_renderer.h"
#include "engine/tween/objects.h"
#include "game/ai_stylist/level/ai_stylist_manager.h"
#include "game/analytics/events/level_start_end.h"
#include "game/analytics/events/styling_extras.h"
#include "game/analytics/events/styling_screen.h"
#include "game/boutique_gameplay/level/hud.h"
#include "game/boutique_gameplay/level/questions.h"
#include "game/boutique_gameplay/level/skin_tones.h"
#include "game/boutique_gameplay/level/toast_manager.h"
#include "game/boutique_gameplay/model/design_on_model.h"
#include "game/boutique_gameplay/pieces/selection_manager.h"
#include "game/boutique_gameplay/session/myd_manager.h"
#include "game/character/character_model.h"
#include "game/character/ring_mode.h"
#include "game/character/sprites.h"
#include "game/content/asset_bundle_api.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/constants/tray_rules.h"
#include "game/foundation/game_variables.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/styling/sections.h"
#include "game/gamedata/items/price_table.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/special_events/special_event_handler.h"
#include "game/styling/camera/canvas_camera.h"
#include "game/styling/in_game_script.h"
#include "game/styling/prompts/canvas_prompts.h"
#include "game/styling/tray/locked_item_panel.h"
#include "game/styling/tray/thumbnail_content_holder_handler.h"
#include "game/styling/tray/tray_card.h"
#include "game/styling/tray/tray_items.h"
#include "game/styling/views/zoom_controller.h"

using namespace engine;
using MyGame::Category;
using MyGame::GameVariables;
using Qorv::GameManager;

namespace {

// These are worn several at a time, each in a slot of its own.
constexpr Category kWithSlots[] = {Category::Accessory, Category::Jewellery, Category::Rudedizaface};

// Whether a canvas has more to take off after its last item has gone.
bool HasMoreToClear(const EventInfo& look, Category canvas) {
  // The second half is for a design canvas for which WornTogether lists nothing: an index above 0
  // still means there is something to clear, while 0 and -1 do not.
  return !TrayItems::WornTogether(look, canvas).empty() ||
         (IsDesignMode() && IsMYDCustomisableCategory(canvas) && look.getDressIndex(canvas) > 0);
}

// Three categories have a screen event of their own; for a row of another category this sends
// nothing.
void ReportChoice(const Table& row) {
  switch (row.Category) {
    case Category::Companion:
      return QorvFireBaseEvents::LogCompanionSelectionScreen("tap", row.label(), "ingame_companion_tray", "");
    case Category::Filters:
      return QorvFireBaseEvents::LogfiltersSelectionScreen("tap", row.label(), "ingame_filters_tray");
    case Category::Music:
      return QorvFireBaseEvents::LogMusicSelectionScreen("tap", row.label(), "ingame_tray", "");
    default: return;
  }
}

// A skin tone is synced into the design manager and then goes on to the toast check, as the MYD
// categories do. A row of another category returns before the toast.
void NoteDesignChoice(const Table& row) {
  MYDManager& design = MYDManager::Instance();
  if (row.Category == Category::Skintone) design.SyncSkintoneFromAppliedItem(row.label());
  else if (!CharacterModel::IsMYDCategory(row.Category)) return;
  if (design.IsFirstDressFreeInventorySession())
    MYDToastManager::Tell(MYDStringConstants::MYD_Toast_FirstDressFree, "myd_first_dress_free");
}

// A small nod of the whole figure. In a close-up it would be a jump.
void Bounce(CharacterModel& model, Category category) {
  if (CameraViews::ViewOf(category) != Category::Dress || category == Category::BG ||
      IsAfterTheLook(category))
    return;
  constexpr const char* kBounce = "ItemPutOn";
  // The earlier nod is ended before a new one starts, or quick taps would stack one punch on
  // another.
  Tweens::KillId(kBounce, true);
  tween::PunchScale(model.GetObject(), {0.01f, 0.01f, 0}, 0.25f, 4, 0).Id(kBounce);
}

// As soon as it is worn: its art may still be on its way.
Routine KeepInView(Ref<CharacterModel> model, Category category, std::string item) {
  // A layer counts only when its sprite belongs to this very item, since until then it may have no
  // sprite or still show another piece.
  const auto worn = [=]() -> const SpriteRenderer* {
    const SpriteRenderer* layer = model ? model->GetRendererForCategory(category, item) : nullptr;
    return layer && layer->sprite && ItemOf(*layer->sprite) == item ? layer : nullptr;
  };
  // The wait also ends when the model is gone or no longer dressing, so an item whose art does not
  // arrive cannot hold the routine for good.
  co_await Until([=] { return worn() || !model || !model->IsDressing(); });
  const InGameScript& screen = *InGameScript::instance;
  const SpriteRenderer* layer = worn();
  // Asked again after the wait, which can end without any art. The player may also have zoomed in
  // or changed the canvas meanwhile, and then the camera is left where it is.
  if (!layer || screen.zoomController->isZoomedIn || screen.OpenCategory() != category) co_return;
  // The w of 1 lets the layer's world matrix move the corner as well as turn and scale it. Only
  // the height goes to the camera.
  const glm::vec4 foot(SpriteCorners(*layer->sprite).place[0], 0, 1);
  screen.CloseUp().KeepInView((layer->GetObject()->WorldMatrix() * foot).y);
}

// Of the pieces of a design the one that is worked on; else the newest that a finger could take now.
ControlledObjectBase* PieceMeant() {
  // Null makes ClearButtonAction clear the canvas through the model instead of deleting a piece,
  // and makes a click on Clear in the pattern canvas do nothing.
  if (!IsDesignMode()) return nullptr;
  const SelectionManager& selection = *SelectionManager::Instance;
  if (ControlledObjectBase* piece = selection.Current()) return piece;
  for (const auto& piece : MYDGameplayManager::Instance->CurrentItems | std::views::reverse)
    if (selection.MatchesCurrentCategory(*piece)) return piece.Get();
  return nullptr;
}

}  // namespace

// --- Putting on ---

void InGameScript::takeActionFromThumbnail(const Table& row, Color tint, bool isLocked) {
  // The steps run from the old look to the new one: reports that need the previous state, then the
  // look's data, then the model that shows it, and last the panel and buttons. Moving setValues up
  // or down changes what the others see.
  const Category category = row.Category;
  const bool isNone = ThumbnailContentHolderHandler::Instance->IsPinnedNoneLabel(category, row.label());
  currentItem = row.label();
  lockedItemApplied = isLocked;
  if (isNone) ShowSideCanvas();
  else HideSideCanvas();

  if (IsMYDCustomisableCategory(category))
    MYDManager::Instance().GetAndIncrementMYDInstanceCounter(myEvent(), category, row.label());
  if (category == Category::BG) canvasBgForScreenshot->color = tint;
  else if (m_playerCharacter) m_playerCharacter->ChangeColor(category, tint);
  const Category canvas = OpenCategory();
  // Read before setValues below, so this is the outfit that the look held before the tap.
  QorvFireBaseEvents::ClearButtonStatus(GameVariables::GetCategoryName(canvas), myEvent().GetOutfitID(canvas),
                                        ItemType, GameManager::CanShowClearButton(category));
  prompts->OnItemApplied(row);
  if (CurrentLevel::mode == GameMode::SpecialEvents) SpecialEventHandler::Instance->CountItemTap();
  // With a filter loaded as well, the companion's way on is passed over and the filter's is tried.
  if (IsCompanionMode && m_isCompanionLoaded && !m_isFilterLoaded) ShowWayOnFromCompanion();
  else if (InCompanionOrFilterSubScreen()) ShowWayOnFromFilter();

  if (isLocked) {
    // While it is only tried on, the canvas counts as empty.
    myEvent().setValues(category, -1);
    DoNotSetMentorScore = true;
    // Raised between the two writes to the look: whoever listens finds -1 here, and the row
    // written next is there only to be shown.
    OnUpdateMandatoryItem.Raise(false, 0);
  }
  myEvent().setValues(row);
  if (isNone) RegisterNoneSelection(category, TrayItems::NoneId(category));
  else ClearNoneSelection(category);
  // Neither "none" nor a tried-on item counts as use. A locked item's canvas is marked later, by
  // LockedItemPanel::HandleUI, once the item is the player's.
  if (!isNone && !isLocked) MarkCanvasUsedByPlayer(category);
  if (IsDesignMode()) NoteDesignChoice(row);
  ShowItemOnModel(row);

  if (isLocked) {
    RefreshDoneButtons();
    // A row for which no price is found goes straight on to HandleUI, which resets
    // lockedItemApplied and marks the canvas as used after all.
    lockedPopUpPanel->Offer(row);
  } else {
    lockedPopUpPanel->Hide();
    OnUpdateMandatoryItem.Raise(false, 0);  // the live score follows it too
  }
  ReportChoice(row);
  ButtonClear->SetActive(GameManager::CanShowClearButton(category));
  if (isNone) TryAdvanceAfterNone(category);
  // Comes last because a choice of "none" may have moved the screen on to another canvas.
  RefreshNextDoneButton();
}

// The row is not handed to loadActualImages, so the choice must be in the screen's state before
// this is called, as takeActionFromThumbnail sees to. Without a character the data stay changed
// and nothing is drawn.
void InGameScript::ShowItemOnModel(const Table& row) {
  if (!m_playerCharacter) return;
  loadActualImages();
  if (row.Category == Category::Skintone && MyGame::RingMode::canShowRingMode)
    m_playerCharacter->ApplyRingHandSpriteForCurrentSkintone();
  if (row.Category == Category::Companion) SetupCompanionCoordinates(row.label());
  Bounce(*m_playerCharacter, row.Category);

  // These are worn anywhere from head to foot.
  if (row.Category == Category::Jewellery || row.Category == Category::Accessory)
    StartRoutine(KeepInView(m_playerCharacter, row.Category, row.label()));
}

// A tone that is not allowed, or a call outside design mode, changes nothing. A tone found among
// the level's rows takes the same path as a tap on its card; one that is not found only changes
// the model's pose.
void InGameScript::ApplyMYDSkintoneSelection(const std::string& label) {
  if (!IsDesignMode() || !MYDManager::Instance().IsAllowedMYDSkintone(label)) return;
  // Needed for the fallback below, which does not pass through NoteDesignChoice and would leave
  // the design manager with the old tone.
  MYDManager::Instance().SyncSkintoneFromAppliedItem(label);
  const auto& bundles = AssetBundleAPIBehaviour::Instance().currentAssetBundleLevelInfoData.assetBundleList;
  const auto rows = QorvPlayerState::GetTablesV2(Category::Skintone, bundles, false, GameMode::MakeYourDress);
  if (auto row = std::ranges::find(rows, label, &Table::label); row != rows.end())
    takeActionFromThumbnail(**row);
  else m_playerCharacter->LoadModelPose(label);
  SkintoneSelection::UpdateUIAction.Raise();
}

// The first match wins, so an item that is both recommended and a must-have is "hot". The price is
// asked last: a relevant item that costs coins is reported as "relevant", not as "locked".
const char* InGameScript::GetItemTag(const std::string& itemId) const {
  if (IsRecommended(itemId)) return "hot";
  if (IsMustHave(itemId)) return "perfect";
  if (std::ranges::count(m_relevant, itemId)) return "relevant";
  const LockedItemCategory* price = GameManager::GetItemCost(itemId);
  // No price entry at all and an entry without a currency both mean "free".
  return price && price->currencyType != MyGame::CurrencyType::None ? "locked" : "free";
}

bool InGameScript::IsRecommended(const std::string& itemId) const {
  return std::ranges::count(m_recommended, itemId);
}
bool InGameScript::IsMustHave(const std::string& itemId) const {
  return std::ranges::count(m_mustHave, itemId);
}

// --- Taking off ---

void InGameScript::OnClearButtonClick() {
  ShowSideCanvas();
  // A design's dress canvas with something on it asks through the popup first; nothing has been
  // cleared when this returns.
  if (OpenCategory() == Category::MYDDress && m_playerCharacter->IsAnyMYDItemApplied())
    return MYDIngameHUDHandler::Instance->dressUndoPopup->Activate();
  if (OpenCategory() == Category::MYDPattern && !PieceMeant()) return;  // patterns of other garments stay
  ClearButtonAction();
}

// Takes off one piece or, in the stylist's mode with a look on, the whole ready-made look. The
// argument only changes what is reported: OnNoneSelected passes its "none" id, and an empty one is
// filled in from the piece or the look.
void InGameScript::ClearButtonAction(std::string reportedItem) {
  const Category canvas = OpenCategory();
  // Found once, before anything is removed, because the report and the deletion must mean the same
  // piece.
  ControlledObjectBase* piece = PieceMeant();
  if (reportedItem.empty())
    reportedItem = piece ? EventInfo::GetMultipleItemData(canvas, piece->mydAppliedItem->itemId)
                         : myEvent().GetOutfitID(canvas);
  // Taken before anything is cleared: the report needs the name of the look, and the cycle check
  // further down needs the state at the time of the click.
  const bool hadAiLook = HasAnyAiLookApplied();
  const bool clearsAiLook = hadAiLook && isAiModeSelected;
  const std::string lookName = clearsAiLook ? Qorv::AIStylist::AIStylistManager::CurrentLook() : "";
  QorvFireBaseEvents::TapClearEvent(GameAction::tap, GameVariables::GetCategoryName(canvas), reportedItem,
                                    ItemType, lookName);

  if (clearsAiLook) ClearAiLook();
  else {
    DismissCuratedLookCanvasCheckmark();
    if (piece) piece->OnDelete();
    else if (m_playerCharacter) m_playerCharacter->ClearAccessory(canvas);
    myEvent().setValues(canvas, -1);
    ClearNoneSelection(canvas);
    // Asked after the removal, so it sees what is left. With two necklaces on, the first clear
    // leaves one and the canvas stays used; the second leaves none and the mark goes.
    if (!HasMoreToClear(myEvent(), canvas)) ClearCanvasUsedByPlayer(canvas);
  }
  // The ready-made look had closed the cycle.
  if (hadAiLook && !clearsAiLook && TrayRules::IsDoneAfterAllCanvasesActive() &&
      IsEligibleAdvanceTarget(canvas) && !IsCategoryUsed(canvas))
    m_cycleCompleted = false;

  bottomHolder->SetActive(!isAiModeSelected);
  lockedPopUpPanel->Hide();
  lockedItemApplied = false;
  ToggleLowerTab(true);
  ThumbnailContentHolderHandler::Instance->DisableParticle(canvas);
  HandleClearButtonAfterDelete();

  if (!InCompanionOrFilterSubScreen()) return RefreshDoneButtons();
  // After a clear in a sub-screen its done buttons give way to the grey button and the way back.
  // The filter's pair is chosen when both screens are loaded.
  SetDoneButtonsActive(false, false);
  filterDoneButton->SetActive(false);
  (m_isFilterLoaded ? filterGreyButton : companionGreyButton)->SetActive(true);
  (m_isFilterLoaded ? filterBackButton : companionBackButton)->SetActive(true);
}

// Reads the look as it is now, so it has to follow the removal. The locked item's panel calls it
// too, after RemoveLockedItem.
void InGameScript::HandleClearButtonAfterDelete() {
  const Category canvas = OpenCategory();
  ButtonClear->SetActive(!isAiModeSelected && GameManager::CanShowClearButton(canvas) &&
                         HasMoreToClear(myEvent(), canvas));
  OnUpdateMandatoryItem.Raise(false, 0);
  TrayCard::MarkAnew();
}

// The clearing works on the open canvas while the rest uses the argument, so the category passed
// in has to be the open one.
void InGameScript::OnNoneSelected(Category category) {
  ShowSideCanvas();
  const std::string id = TrayItems::NoneId(category);
  ClearButtonAction(id);
  // Clear takes off one piece at a time, but "none" means none.
  for (auto pieces = TrayItems::WornTogether(myEvent(), category).size(); pieces > 0; --pieces)
    if (m_playerCharacter) m_playerCharacter->ClearAccessory(category);
  // ClearButtonAction has already set this button, but too early: with three pieces on it takes
  // off one, finds two left and shows it, and only then does the loop remove those two.
  ButtonClear->SetActive(false);
  // Has to follow ClearButtonAction, which forgets a choice of "none" for the canvas and would
  // wipe this one.
  RegisterNoneSelection(category, id);
  OnUpdateMandatoryItem.Raise(false, 0);
  TryAdvanceAfterNone(category);
  if (Saved::PreviewGreyButtonActive == 1) InitPreviewButton();
  else RefreshNextDoneButton();
}

void InGameScript::RemoveLockedItem() {
  ShowSideCanvas();
  // Goes on only with a tried-on item, and then only if the setting is 1 or the grey preview
  // button is showing. Callers can therefore call this at any time; otherwise it just brings the
  // side canvas back.
  if (!lockedItemApplied || (Saved::PreviewGreyButtonActive != 1 && !PreviewButtonGrey->IsActive())) return;
  const Category canvas = OpenCategory();
  // Of several pieces that takes the last one, which is the one that was tried on.
  if (m_playerCharacter) m_playerCharacter->ResetModelDress(canvas);
  myEvent().setValues(canvas, -1);
  ThumbnailContentHolderHandler::Instance->DisableParticle(canvas);
  // Reset together with the look, or the next call would take off a piece that the player owns.
  lockedItemApplied = false;
  lockedPopUpPanel->Hide();
  RefreshDoneButtons();
}

// --- The whole look ---

void InGameScript::ResetPlayerCharacter() {
  if (MyGame::RingMode::canShowRingMode) m_playerCharacter->ExitRingMode();
  // The categories with slots are emptied whole first, since ResetModelDress in the loop below
  // takes off just the last of several pieces.
  for (Category category : kWithSlots) m_playerCharacter->ResetAllAccJwl(category);
  m_playerCharacter->ResetSpecificAccJwl(Category::Jewellery, "piercing");  // which the line above leaves
  for (Category category : ItemCategory()) {
    m_playerCharacter->ResetModelDress(category);
    ThumbnailContentHolderHandler::Instance->DisableParticle(category);
  }
  // The loops above strip the model; this resets the data behind it, the skin tone included, which
  // is why Load2DCharacter saves that index beforehand and writes it back.
  myEvent().setBackToDefault();
}

void InGameScript::ResetPlayerCharacterRudeDiza() {
  ResetPlayerCharacter();
  CaptureFirstEligibleCanvas();  // or "Next" would pass over the canvases that were just emptied
  m_playerCharacter->ClearAccessory(Category::Skintone);
  // Runs after the clearing, so that the face defaults of a timed level are worked out for the
  // emptied model.
  if (IsTimedLevel()) m_playerCharacter->RefreshRudedizaFaceDefaultsAfterClear();
}
