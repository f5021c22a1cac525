/*
 * Joins the parts of the album: tabs, look preview, sharing, replay and the way back. Tab rows
 * raise an event for the toggle that is on, and ShowPageOf() turns that into one visible page.
 * ReplayLevel() points the game at another level while a screen still lies below, so it first
 * keeps the old choice in undoChoice_, and OnClickBackButton() puts it back before leaving.
 */
#include "game/profile/screen/profile_screen.h"

#include <array>
#include <string>
#include <utility>

#include "engine/core/random.h"
#include "game/analytics/events/feedback.h"
#include "game/analytics/events/navigation.h"
#include "game/analytics/shared_values.h"
#include "game/content/asset_bundle_api.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/gameplay_loading.h"
#include "game/foundation/scenes/screens.h"
#include "game/foundation/strings.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/levels/info/level_info_popup.h"
#include "game/levels/level_choice.h"
#include "game/levels/start/pre_game.h"
#include "game/profile/looks/preview_panel.h"
#include "game/profile/screen/game_details.h"
#include "game/profile/screen/tab_row.h"
#include "game/profile/visit.h"
#include "game/services/sharing/storage_permission.h"

using namespace engine;
using Qorv::GameManager;

COMPONENT(ProfileScreen,
          (m_gameDetailsUI, tabs, m_myLooksPanelUI, m_myCatalogsPanelUI, m_myClosetsPanelUI, m_loadingPanel,
           m_myLooksPreviewPanel, m_storagePermission),
          (OnClickBackButton))
COMPONENT(ProfileScreenMyLooksPanelUI, (tabs, m_styleDiaryPanel, m_styleEventPanel, m_specialEventPanel), ())
COMPONENT(ProfileLoadingText, (), ())

void ProfileScreen::OnCreate() {
  Instance = this;
  // Must be added in OnCreate(): the row announces its first tab in its own OnStart(), and a later
  // listener would miss it and leave the pages as the scene has them.
  tabs->m_onValueChanged.Add(this, &ProfileScreen::OnValueChanged_LooksCloset);
  BackButtonScript::Answer(BackOrder::Screen, this, [this] {
    OnBackButtonHandler();
    return true;
  });
  // A replay begins: the result below will not be seen again.
  GameplayLoading::levelOpening.Add(this, [] {
    // The profile can also be opened from elsewhere, so there may be no result screen to claim
    // from.
    if (auto* result = OpenScreen<ResultScreen>()) result->ClaimFromSettings();
  });
}

void ProfileScreen::OnStart() {
  StartRoutine(AssetBundleAPIBehaviour::Instance().DelayedUnloadBundles());
  m_gameDetailsUI->InitProfileScreenGameDetail();
  profile::Arrive();
}

void ProfileScreen::OnValueChanged_LooksCloset(const Toggle& toggle) {
  // Names are matched by their beginning: "MyCloset_Toggle" shows the closet and hides the other
  // two.
  ShowPageOf(
      toggle,
      {{"MyLook", m_myLooksPanelUI}, {"MyCatalog", m_myCatalogsPanelUI}, {"MyCloset", m_myClosetsPanelUI}});
}

void ProfileScreen::SetActiveLoading(bool active) {
  // The loading panel is optional; without one the call does nothing.
  if (m_loadingPanel) m_loadingPanel->SetActive(active);
}

// --- A look ---

void ProfileScreen::PreviewMyLooks(const SavedLook& look) { m_myLooksPreviewPanel->PreviewLooks(look); }

void ProfileScreen::ShareMyLooks(const SavedLook& look) {
  // Reported before the access check, so a tap that only leads to the question about storage
  // counts as well.
  QorvFireBaseEvents::ShareEvent("profile");
  if (m_storagePermission->IsAccessGranted()) look.Share();
}

void ProfileScreen::ReplayLevel(const SavedLook& look) {
  if (PreGameScript::IsPreparing()) return;
  // Kept once only, by the first replay tried. Suppose level 12 lies below, a replay of level 3
  // does not start, and level 5 is tried next: capturing again would store 3, while this still
  // returns to 12. The captures copy the values at this moment, not when the function runs.
  if (!undoChoice_)
    undoChoice_ = [mode = CurrentLevel::mode, position = CurrentLevel::position, id = CurrentLevel::id,
                   isTreat = GameManager::IsVuvudorEdadeEvent, variant = GameManager::sE_EVENT_TYPE,
                   source = RunState::LEVELSTARTSOURCE] {
      CurrentLevel::mode = mode;
      CurrentLevel::position = position;
      CurrentLevel::id = id;
      GameManager::SetVuvudorEdade(isTreat, variant);
      LevelChoice::SetSource(source);
    };
  // On failure undoChoice_ stays set, so leaving still restores whatever the attempt changed.
  if (!look.ChooseLevel()) return;
  // The source is set before StartLevel(), so the level starts with it.
  LevelChoice::SetSource("profile_replay");
  QorvFireBaseEvents::SelectMPSPLevelEvent("select_sp_level", QorvFireBaseEvents::CurrentLevel(),
                                           GameAction::tap, "profile_replay", "unlocked");
  GameManager::StartLevel();
}

// --- Leaving ---

// The question about the storage takes the key before it comes here.
void ProfileScreen::OnBackButtonHandler() {
  // Closes the topmost layer first: level popup, preview, then the album itself.
  if (LevelInfoPopup::Instance) LevelInfoPopup::Instance->CloseButtonHandler("backbutton");
  else if (m_myLooksPreviewPanel->IsOpen()) m_myLooksPreviewPanel->OnClickCloseButton();
  else OnClickBackButton();
}

void ProfileScreen::OnClickBackButton() {
  if (PreGameScript::IsPreparing()) return;  // its card is about to come
  // Empty unless a replay was tried, and calling an empty std::function throws. It runs before the
  // scene goes, so the screen below finds its own level again.
  if (undoChoice_) undoChoice_();
  profile::Leave(Strings::SCENE_PROFILE);
}

// --- Its smaller parts ---

void ProfileScreenMyLooksPanelUI::OnCreate() {
  // Added here because the row announces its first tab in OnStart(). The loop below then turns on
  // the tab of the first mode that has looks: with none in single player and two in versus, that
  // is StyleEvent_Toggle. Both special modes share one tab. With no looks at all, the tab chosen
  // in the scene stands.
  tabs->m_onValueChanged.Add(this, &ProfileScreenMyLooksPanelUI::OnValueChanged_StyleToggle);
  // Who has photographs sees some at once, whichever mode they are from.
  for (const auto& [mode, tab] : {std::pair{GameMode::SinglePlayer, "StyleDiary_Toggle"},
                                  {GameMode::Multiplayer, "StyleEvent_Toggle"},
                                  {GameMode::SpecialEvents, "SpecialEvent_Toggle"},
                                  {GameMode::SpecialChallenge, "SpecialEvent_Toggle"}})
    if (!SavedLook::AllOf(mode).empty())
      return tabs->GetObject()->FindDeep(tab)->Get<Toggle>()->SetOnQuietly(true);
}

void ProfileScreenMyLooksPanelUI::OnValueChanged_StyleToggle(const Toggle& toggle) {
  // A toggle that matches none of these beginnings would hide all three panels.
  ShowPageOf(toggle, {{"StyleDiary", m_styleDiaryPanel},
                      {"StyleEvent", m_styleEventPanel},
                      {"SpecialEvent", m_specialEventPanel}});
}

void ProfileLoadingText::OnEnable() {
  constexpr std::array localizedTexts{"getting_bridal_text", "incoming_bridal_text", "loading_wedding_text"};
  // The index must stay below the size, so this counts on Random::Range() leaving out its upper
  // bound.
  Get<Label>()->SetKey(localizedTexts[Random::Range(0, static_cast<int>(localizedTexts.size()))]);
}
