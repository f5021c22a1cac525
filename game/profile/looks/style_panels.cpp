/*
 * Fills the pages of the album with photographs, a few more at each tap, and reports what is
 * viewed. Opening a page and asking for more start the same routine: it collects the looks if it
 * has none, makes the cards that are lacking, waits under the loading cover and lets the new ones
 * appear. m_startIndex moves on at the very end, so a run that was cut short is made up for by the
 * next. Scrolling frees pictures that are far away and fetches them when they come near.
 */
#include "game/profile/looks/style_panels.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <iterator>

#include "engine/object/object.h"
#include "engine/render/screen.h"
#include "engine/tween/interface.h"
#include "engine/tween/objects.h"
#include "game/analytics/report.h"
#include "game/foundation/scenes/screens.h"
#include "game/profile/screen/profile_screen.h"

using namespace engine;
using analytics::Report;

COMPONENT(MyLooksStylePrefab, (photo), (OnClickLooksButton))
COMPONENT_BASE(StylePanelBase, Component,
               (myLooksStylePrefab, grid, m_showMoreButton, m_noLooksAlertPanel, m_scrollRect))
COMPONENT_DERIVED(MyLooksStyleDiaryPanel, StylePanelBase, (), (OnClickShowModeButton))
COMPONENT_DERIVED(MyLooksStyleEventPanel, StylePanelBase, (), (OnClickShowModeButton))
COMPONENT_DERIVED(MyLooksSpecialEvents, StylePanelBase, (), (OnClickShowModeButton))

namespace {

const char* ViewEvent(GameMode mode) {
  switch (mode) {
    case GameMode::Multiplayer: return "view_looks_se";
    case GameMode::SpecialEvents: return "view_looks_spe";
    case GameMode::SpecialChallenge: return "view_looks_sc";
    case GameMode::MakeYourDress: return "view_looks_myd";
    default: return "view_looks_sd";
  }
}

std::string_view ScreenBelow() {
  if (OpenScreen<HomeScreen>()) return "home";
  const auto* result = OpenScreen<ResultScreen>();
  return result ? NameOf(result->Page()) : "";
}

void ShowLoading(bool active) {
  if (ProfileScreen::Instance) ProfileScreen::Instance->SetActiveLoading(active);
}

}  // namespace

// --- A photograph ---

void MyLooksStylePrefab::InitMyLookStyle(const SavedLook& look) {
  GetObject()->name = std::to_string(look.level);
  photo->Show(look);
}

void MyLooksStylePrefab::Appear(float delay) {
  constexpr std::array kTilts{1.6f, -1.2f, -1.0f, 1.8f, 0.8f, -1.7f};  // degrees
  // Taken from the card's place among its siblings: the seventh card is tilted like the first.
  const float tilt = kTilts[GetObject()->SiblingIndex() % kTilts.size()];
  Object* paper = photo->GetObject();
  GetObject()->SetActive(true);
  paper->SetLocalScale(glm::vec3(0));
  // Starts at six times the tilt, for example 9.6 degrees, and swings back to 1.6.
  paper->SetLocalRotation({0, 0, 6 * tilt});
  tween::Scale(paper, 1, 0.3f).Delay(delay).Ease(Ease::OutBack);
  tween::RotateZ(paper, tilt, 0.4f).Delay(delay).Ease(Ease::OutBack);
}

void MyLooksStylePrefab::OnClickLooksButton() {
  const SavedLook& look = photo->Look();
  ProfileScreen::Instance->PreviewMyLooks(look);
  Report(ViewEvent(look.m_gameMode)).Add("tap", "tap").Send();
  look.Report("tap", look.level + 1);
}

// --- A page ---

void StylePanelBase::OnCreate() {
  m_scrollRect->scrolled.Add(this, [this](glm::vec2) { KeepNearPictures(); });
}

void StylePanelBase::OnEnable() {
  ReportShown();
  StartRoutine(LoadLooksScreenshot());
}

// Leaving the page during a load would otherwise leave the cover on.
void StylePanelBase::OnDisable() { ShowLoading(false); }

void StylePanelBase::OnClickShowModeButton() {
  // May pass the number of looks, as the routine cuts it down: with 6 looks, 8 are wanted and 6
  // shown, and the button for more goes away.
  m_endIndex += kPage;
  if (reportedAs_) Report("profile_more").Add(reportedAs_, "tap").Send();
  // Two runs side by side would lay out the same cards twice.
  StopRoutines();
  StartRoutine(LoadLooksScreenshot());
}

Routine StylePanelBase::LoadLooksScreenshot() {
  // Collected once and then kept; a page that found nothing searches again with each run.
  if (profileFiles.empty())
    for (GameMode mode : modes_) std::ranges::move(SavedLook::AllOf(mode), std::back_inserter(profileFiles));
  m_noLooksAlertPanel->SetActive(profileFiles.empty());
  const std::size_t end = std::min(m_endIndex, profileFiles.size());
  // Nothing new to show, as when the page is opened again or has no looks.
  if (end == m_startIndex) co_return;

  // The pictures are decoded while the cover shows.
  ShowLoading(true);
  // Counts from the cards in the grid and not from m_startIndex, because a run that was stopped
  // may have made some already.
  for (std::size_t index = grid->Children().size(); index < end; ++index)
    Object::Copy(myLooksStylePrefab.Get(), grid.Get())
        ->Get<MyLooksStylePrefab>()
        ->InitMyLookStyle(profileFiles[index]);
  co_await Seconds(0.5);

  // The new cards follow each other by 0.08 seconds: 0, 0.08, 0.16 and 0.24 for a page of four.
  for (std::size_t index = m_startIndex; index < end; ++index)
    grid->Children()[index]->Get<MyLooksStylePrefab>()->Appear(0.08f *
                                                               static_cast<float>(index - m_startIndex));
  m_showMoreButton->SetActive(end < profileFiles.size());
  if (m_startIndex > 0) {
    // The content must have its new height before the scroll is aimed.
    Layout::RebuildNow(*m_scrollRect->content);
    tween::Scroll(m_scrollRect.Get(), {0, 0}, 0.5f);
  }
  m_startIndex = end;
  ShowLoading(false);
}

// A full album is more than memory should hold.
void StylePanelBase::KeepNearPictures() {
  if (!IsActiveAndEnabled()) return;
  const float screen = static_cast<float>(Screen::Size().y);
  // Leaves out cards that are made but have not appeared yet.
  for (Object* card : grid->Children().first(m_startIndex)) {
    LookPhoto& photo = *card->Get<MyLooksStylePrefab>()->photo;
    // The distance from the middle of the screen in screen heights. On a screen 1000 high, a card
    // at 3200 is 2.7 away and stays as it is; the gap between 2 and 3 keeps small movements from
    // loading and freeing the same picture over and over.
    const float screensAway = std::abs(card->WorldPosition().y / screen - 0.5f);
    if (screensAway < 2) photo.Develop();
    else if (screensAway > 3) photo.Drop();
  }
}

void MyLooksStyleDiaryPanel::ReportShown() const {
  Report("profile_tap_mylooks_sp").Add("tap", "tap").Add("source", ScreenBelow()).Send();
}

void MyLooksStyleEventPanel::ReportShown() const {
  Report("profile_tap_mylooks_mp").Add("tap", "tap").Send();
}
