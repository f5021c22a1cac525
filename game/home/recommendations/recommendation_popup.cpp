/*
 * Shows a set of recommendations as tiles on one of three panels. ChooseSet() gets the set and
 * notes the source for the reports, Show() picks the panel by the number of tiles and the device,
 * and ManageLayout() builds the tiles and records them. That record goes into the report of the
 * showing and of every tap made through ReportTap(). A set that cannot be laid out unloads the
 * scene at once, while Close() reports and lets the panels close first.
 */
#include "game/home/recommendations/recommendation_popup.h"

#include <utility>

#include "engine/core/random.h"
#include "engine/object/object.h"
#include "game/ads/ad_helper.h"
#include "game/analytics/context.h"
#include "game/analytics/events/home.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/devices.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/home/recommendations/recommendation_tile.h"
#include "game/home/screen/main_menu.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/ui/popups/popup_transaction.h"

using namespace engine;

namespace Qorv::Recommendations {

COMPONENT(RecommendationPopup,
          (iPhoneXPanel, iPADPanel, m_FTUEPanel, m_container, m_container_iPAD, m_container_ftue, m_titleText,
           m_titleText_iPAD, recThumbnailRef, recAlsoplaythumbnail),
          (OnClickCloseButton, OnClickNext))

namespace {

constexpr int kTitles = 4;  // for each kind of tile

// Events, challenges and votings share one group of titles.
const char* TitlePrefix(MODEOPTION mode) {
  return mode == MODEOPTION::MiniGame   ? "rec_minigame_text_"
         : mode == MODEOPTION::AlsoPlay ? "rec_also_play_text_"
                                        : "rec_events_text_";
}

}  // namespace

void RecommendationPopup::OnCreate() {
  instance = this;
  RunState::tutorialVisible = true;
  BackButtonScript::Answer(BackOrder::Screen, this, [this] {
    OnClickDeviceBackButton();
    return true;
  });
}

void RecommendationPopup::OnStart() { Show(ChooseSet(), true); }
// Three slabs are not allowed here, so a set of three goes to iPADPanel, while at the start it
// would go to m_FTUEPanel.
void RecommendationPopup::OnClickNext() { Show(ChooseSet(), false); }

std::optional<RecommendationSet> RecommendationPopup::ChooseSet() {
  // Reads and sets the flag in one step: the first call ever finds false and makes isFTUE true,
  // later ones make it false.
  isFTUE = !std::exchange(Saved::FTUERecommmedationPopupShown, true);
  QorvFireBaseEvents::RecommendationSource =
      isFTUE ? GameScreen::ftue_mode_upsell_popup : GameScreen::recommended_mode_upsell_popup;
  // Saved here only the first time, because GetCurrentRecommendation() saves in the other case.
  if (isFTUE) QorvPlayerState::Save(false);
  return RecommendationManager::Instance->GetCurrentRecommendation(isFTUE);
}

void RecommendationPopup::Show(const std::optional<RecommendationSet>& set, bool allowsThreeSlabs) {
  const bool isPair = set && set->RecommendationList.size() == 2;
  // At the start, anything but a pair takes the three-slab panel, a missing set included. A pair
  // goes to the tall panel on an iPhone X and to iPADPanel elsewhere.
  const bool isThree = allowsThreeSlabs && !isPair, isTall = isPair && Devices::IsIPhoneX();
  m_FTUEPanel->SetActive(isThree);
  iPhoneXPanel->SetActive(isTall);
  iPADPanel->SetActive(!isThree && !isTall);
  if (set && ManageLayout(*set, isThree ? *m_container_ftue : isTall ? *m_container : *m_container_iPAD))
    return QorvFireBaseEvents::TriggerModeUpsellPopup(GameAction::shown, shownRecommendationListDatas, 0, "");
  // Reached without a set or when a look is missing. What OnCreate() and ChooseSet() have set is
  // taken back, and nothing is reported as shown.
  QorvFireBaseEvents::RecommendationSource = GameScreen::none;
  RunState::tutorialVisible = false;
  LevelLoader::UnloadAdditive(Strings::SCENE_RECOMMENDATION);
}

bool RecommendationPopup::ManageLayout(const RecommendationSet& set, Object& container) {
  while (!container.Children().empty()) container.Children().back()->DestroyNow();
  // Cleared together with the old tiles, so that the reports list only the set now on the screen.
  shownRecommendationListDatas.clear();
  for (int position = 1; const RecommendationEntry& entry : set.RecommendationList) {
    const bool isGame = entry.ModeOption == MODEOPTION::MiniGame || entry.ModeOption == MODEOPTION::AlsoPlay;
    const DataRequiredPerMode* look =
        isGame ? RecommendationManager::Instance->GetDataPerMode(entry.ModeOption, entry.Sequence) : nullptr;
    // One missing look gives up the whole set, even if earlier tiles are already made; Show() then
    // unloads the scene.
    if (isGame && !look) return false;
    // Recorded in the order of the tiles: the entry at index 0 belongs to "Tile1". Events have no
    // look and are recorded with back as their button.
    shownRecommendationListDatas.push_back({static_cast<int>(entry.ModeOption), entry.Sequence,
                                            look ? look->buttonName : EventTriggerSource::back,
                                            std::string(NameOf(entry.PopupType)),
                                            std::string(NameOf(entry.Redirection))});
    Object* made = Object::Copy((isGame ? recAlsoplaythumbnail : recThumbnailRef).Get(), &container);
    made->name = "Tile" + std::to_string(position);
    RecommendationThumbnail& tile = *made->Get<RecommendationThumbnail>();
    tile.InitRecommendationLayout(entry, position++, look);
    // Only tiles in the tall panel's container are adjusted.
    if (m_container == &container) tile.AdjustUIElement();
  }
  // The last tile decides the kind of title. An empty set takes the events' titles, as back() must
  // not be called on an empty list.
  ManageTitleText(TitlePrefix(set.RecommendationList.empty() ? MODEOPTION::SpecialEvents
                                                             : set.RecommendationList.back().ModeOption));
  return true;
}

void RecommendationPopup::ManageTitleText(const std::string& prefix) {
  const std::string key = prefix + std::to_string(Random::Range(1, kTitles + 1));
  // Both labels get the same key, so the title does not depend on which panel is visible.
  m_titleText->SetKey(key);
  m_titleText_iPAD->SetKey(key);
}

void RecommendationPopup::OnClickDeviceBackButton() {
  QorvFireBaseEvents::RecommendationSource = GameScreen::none;
  Close("device_backbutton");
}

void RecommendationPopup::Close(const char* button) {
  // Closing takes time, and a second tap meanwhile must not report or close again.
  if (std::exchange(isClosing_, true)) return;
  // Tiles count from 1, so position 0 means that a button and not a tile was tapped.
  ReportTap(0, button);
  for (const auto& panel : {iPhoneXPanel, iPADPanel, m_FTUEPanel})
    CloseDialog(panel.Get(), [this] {
      LevelLoader::UnloadAdditive(Strings::SCENE_RECOMMENDATION);
      RecommendationManager::Instance->OnClose();
      LoadInterstitialAd();
    });
}

void RecommendationPopup::ReportTap(int position, std::string_view button) const {
  QorvFireBaseEvents::TriggerModeUpsellPopup(GameAction::tap, shownRecommendationListDatas, position, button);
}

void RecommendationPopup::LoadInterstitialAd() const {
  // isFTUE comes from the latest ChooseSet(), so after OnClickNext() the popup no longer counts as
  // the first one and an ad may follow.
  if (MainMenuScript::instance && RunState::ChapterSelectVisitCount <= 1 && !isFTUE)
    QorvAdHelper::CheckForInterstitial({}, "rec_buttons");
}

}  // namespace Qorv::Recommendations
