/*
 * Opens one saved look in large with the sound of a camera, and offers a replay for single player.
 * Closing frees the picture but keeps the look itself, which the report then reads.
 */
#include "game/profile/looks/preview_panel.h"

#include "game/profile/screen/profile_screen.h"
#include "game/services/sound/sound_manager.h"
#include "game/ui/popups/popup_transaction.h"

COMPONENT(MyLooksPreviewPanel, (photo, m_replayButton),
          (OnClickCloseButton, OnClickShareButton, OnClickReplayButton))

void MyLooksPreviewPanel::PreviewLooks(const SavedLook& look) {
  photo->Show(look, "/10");
  m_replayButton->SetActive(look.m_gameMode == GameMode::SinglePlayer);
  GetObject()->SetActive(true);
  SoundManager::Instance().PlayOneShotSound(GameSoundType::CameraClick);
}

void MyLooksPreviewPanel::OnClickCloseButton() {
  CloseDialog(GetObject(), [this] { ClosePanel(); });
}

void MyLooksPreviewPanel::ClosePanel() {
  photo->Drop();
  photo->Look().Report("close", photo->Look().level + 1);
}

void MyLooksPreviewPanel::OnClickShareButton() {
  // There is no picture until the file is decoded; a tap before that does nothing.
  if (photo->HasPicture()) ProfileScreen::Instance->ShareMyLooks(photo->Look());
}

void MyLooksPreviewPanel::OnClickReplayButton() { ProfileScreen::Instance->ReplayLevel(photo->Look()); }
