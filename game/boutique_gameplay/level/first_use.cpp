/*
 * Leads a player from the home screen into design mode, with explaining pages in between until
 * FtueDone is set. The same pages serve inside a level, where isFromgameplay reduces the end to a
 * log entry. The pager reports each page change to OnPageChanged, and both buttons end in
 * StartGameplay.
 */
#include "game/boutique_gameplay/level/first_use.h"

#include "engine/layout/layouts.h"
#include "engine/object/object.h"
#include "engine/ui/image.h"
#include "game/analytics/context.h"
#include "game/analytics/events/design_mode.h"
#include "game/analytics/events/mode_entry.h"
#include "game/boutique_gameplay/session/myd_manager.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/go.h"
#include "game/foundation/scenes/screens.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/ui/popups/popup_transaction.h"

using namespace engine;

COMPONENT(MYDFtueScreen, (isFromgameplay, scrollSnap, nextLabel, marks), (OnClickNext, OnClickClose))
COMPONENT(MYDChapterSelectBanner, (), (OnClickedMYDChapterSelect))

void MYDFtueScreen::EnterFromHome() {
  // The pages need an open home screen to hang on, and a second tap while they exist adds no
  // second copy.
  if (MYDManager::ProgressData().FtueDone) MYDManager::Instance().StartGameplay();
  else if (auto* home = OpenScreen<HomeScreen>(); home && !IsActive())
    Layouts::Make("design/first-use", home->GetObject())->SetActive(true);
}

bool MYDFtueScreen::IsActive() { return Object::FindAny<MYDFtueScreen>() != nullptr; }

void MYDFtueScreen::OnCreate() {
  scrollSnap->pageChanged.Add(this, &MYDFtueScreen::OnPageChanged);
  // The back key takes the same way as the close button, and true reports it as handled.
  BackButtonScript::Answer(BackOrder::OnItsScreen, this, [this] {
    OnClickClose();
    return true;
  });
}

void MYDFtueScreen::OnEnable() {
  if (scrollSnap->Page() != 0) scrollSnap->SetPage(0);
  // Called by hand because a pager already at page 0 is not moved, and the marks and label must
  // still be set.
  OnPageChanged(0);
  if (isFromgameplay) return QorvFireBaseEvents::display_instruction_popup_myd("ingame", "shown");
  // The download gets going while the player reads; inside a level this line is not reached.
  MYDManager::Instance().StartBackgroundDownload();
  QorvFireBaseEvents::display_ftue_popup_myd("auto", "shown");
}

void MYDFtueScreen::OnPageChanged(int page) {
  for (Object* mark : marks->Children())
    mark->Get<Image>()->SetAlpha(mark->SiblingIndex() == page ? 1 : 0.25f);
  // With three marks, page 1 gives 2 < 3 and so "nextbutton", while page 2 gives 3 < 3 and so the
  // starting text.
  nextLabel->SetKey(page + 1 < std::ssize(marks->Children()) ? "nextbutton" : "myd_start_designing");
}

void MYDFtueScreen::OnClickNext() {
  if (scrollSnap->Page() + 1 < scrollSnap->Pages()) scrollSnap->Next();
  else StartGameplay(false);
}

void MYDFtueScreen::StartGameplay(bool closeClicked) {
  // Closing counts as having seen the pages: closeClicked changes just the last word of the log
  // entry.
  CloseDialog(GetObject(), [this, closeClicked] {
    if (isFromgameplay)
      return QorvFireBaseEvents::display_instruction_popup_myd("ingame", "tap",
                                                               closeClicked ? "close" : "start_styling");
    // Set before Save so that it is stored with the state; otherwise the pages could come again
    // after a restart.
    MYDManager::ProgressData().FtueDone = true;
    QorvPlayerState::Save(false);
    MYDManager::Instance().StartGameplay();
    QorvFireBaseEvents::display_ftue_popup_myd("auto", "tap", closeClicked ? "close" : "next");
  });
}

void MYDChapterSelectBanner::OnEnable() {
  QorvFireBaseEvents::LogHomeScreenDisplay("make_your_dress", "", "shown");
}

void MYDChapterSelectBanner::OnClickedMYDChapterSelect() {
  QorvFireBaseEvents::MYDCreateEntrySource = "Myd_Create_home";
  QorvFireBaseEvents::LogMydCreateSelectContent("Myd_Create_home", "unlocked");
  QorvFireBaseEvents::LogHomeScreenDisplay("make_your_dress", "", "tap");
  GoTo(Place::make_your_dress, {.from = "home"});
}
