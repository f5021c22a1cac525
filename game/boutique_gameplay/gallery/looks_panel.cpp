/*
 * Shows the saved looks as a grid of thumbnails, and a tapped one large, with edit and download.
 * The grid searches for the picture files, then a coroutine adds cells up to m_endIndex, which the
 * button for more raises. A tapped cell hands its file to the preview, which loads the picture
 * again for itself. Pictures arrive through callbacks, so the receiver first checks that it still
 * exists, and the preview also that it still wants that file.
 */
#include "game/boutique_gameplay/gallery/looks_panel.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/files/files.h"
#include "engine/object/object.h"
#include "engine/scene/background.h"
#include "engine/scene/scenes.h"
#include "engine/time/date_time.h"
#include "engine/tween/interface.h"
#include "engine/tween/objects.h"
#include "engine/ui/layout.h"
#include "game/analytics/events/design_mode.h"
#include "game/analytics/report.h"
#include "game/analytics/shared_values.h"
#include "game/boutique_gameplay/level/hud.h"
#include "game/boutique_gameplay/level/questions.h"
#include "game/boutique_gameplay/level/toast_manager.h"
#include "game/boutique_gameplay/session/myd_manager.h"
#include "game/foundation/constants/formats.h"
#include "game/foundation/devices.h"
#include "game/foundation/strings.h"
#include "game/results/pictures/resource_loader.h"
#include "game/ui/popups/popup_transaction.h"

using namespace engine;
using creations::SearchedFile;

COMPONENT(MYDMyLooksPreviewPanel, (m_looksImage, lookSavedToast, mydEditToast, mydDownloadToast),
          (OnClickCloseButton, OnClickEditButton, OnClickDownloadButton))
COMPONENT(MyLooksMYDPrefab, (m_looksImage), (OnClickLooksButton))
COMPONENT(MyLooksMYDPanel, (myLooksStylePrefab, grid, m_showMoreButton, m_noLooksAlertPanel, previewPanel),
          (OnClickShowModeButton))

namespace {

// The image shows them for as long as the answer is kept.
std::unique_ptr<Sprite> ShowOn(Image& image, std::unique_ptr<Sprite> sprite) {
  // The caller's former sprite is freed only when it assigns the answer, after the image has
  // switched to the new one.
  image.SetSprite(sprite.get());
  image.SetEnabled(sprite != nullptr);
  image.SetAlpha(0);
  tween::Fade(&image, 1, 0.15f);
  return sprite;
}

// Once in a level, and on the design screen unless a level has said it.
void ShowTaost() {
  constexpr const char *kTip = MYDStringConstants::MyCreationsInfo, *kIsTold = "myd_looks_alertMakeYourDress";
  if (!Scenes::IsOpen(Strings::SCENE_MYDScreen)) {
    // The result of IsFirstTimeFor is dropped on purpose: the call only uses up the key that the
    // design screen tests below.
    if (MYDToastManager::Tell(kTip, kTip)) IsFirstTimeFor(kIsTold);
  } else if (IsFirstTimeFor(kIsTold)) {
    MYDToastManager::Instance->ShowToast(kTip, "new_creations_alert");
  }
}

// Levels are 0-based here and reported from 1, so level 4 is sent as 5.
void ReportLook(int level, const char* action) {
  analytics::Report("myd_my_looks")
      .Add("content_name", QorvFireBaseEvents::GetMYDEventName())
      .Add("level", level + 1)
      .Add("action", action)
      .Send();
}

}  // namespace

// --- The grid ---

// On a tablet they are larger.
void MyLooksMYDPanel::PutThreeInARow() {
  constexpr float kMargin = 56;
  auto& cells = *grid->Get<GridLayout>();
  const glm::vec2 cell = cells.CellSize();
  const float room = GetObject()->GetRect()->Size().x - 2 * kMargin;
  // With a panel 1080 wide and a spacing of 22, the room is 968 and a cell (968 - 44) / 3 = 308. A
  // cell of 200 by 300 becomes 308 by 462; the proportion stays, so repeating this at each opening
  // changes nothing more.
  const float width = (room - 2 * cells.Spacing().x) / 3;
  cells.SetCellSize({width, width * cell.y / cell.x});
  grid->GetRect()->SetSize({room, grid->GetRect()->Size().y});
}

void MyLooksMYDPanel::OnEnable() {
  PutThreeInARow();
  // A list with entries is kept between openings, and m_endIndex with it, so the rows already
  // asked for remain. An empty list is searched for again.
  if (profileFiles.empty()) {
    profileFiles = creations::FindPictures(MYDManager::ProgressData());
    m_endIndex = Devices::IsTablet() ? 9 : 12;
  }
  m_noLooksAlertPanel->SetActive(profileFiles.empty());
  StartRoutine(LoadLooksScreenshot());
  ShowTaost();
}

void MyLooksMYDPanel::OnClickShowModeButton() {
  m_endIndex += 3;
  // Two running loops would both add cells, so the old one stops first; the new one goes on from
  // the cells that are there.
  StopRoutines();
  StartRoutine(LoadLooksScreenshot());
}

// One a frame, so that they come in one after the other.
Routine MyLooksMYDPanel::LoadLooksScreenshot() {
  // With 14 files, 12 shown and 3 more asked for, 15 is cut to 14 and the button goes away.
  m_endIndex = std::min(m_endIndex, profileFiles.size());
  m_showMoreButton->SetActive(m_endIndex < profileFiles.size());
  // The number of cells is also the index of the next file, so a restart neither skips nor repeats
  // a look. Nothing else may be put into the grid.
  while (grid->Children().size() < m_endIndex) {
    const SearchedFile& look = profileFiles[grid->Children().size()];
    Object::Copy(myLooksStylePrefab.Get(), grid.Get())->Get<MyLooksMYDPrefab>()->InitMyLookStyle(look);
    co_await NextFrame();
  }
}

void MyLooksMYDPrefab::InitMyLookStyle(const SearchedFile& look) {
  constexpr int kWidth = 440;  // pixels
  look_ = look;
  GetObject()->name = std::to_string(look.level);
  m_looksImage->SetEnabled(false);
  // The cell may be gone when the photo arrives, hence the Ref.
  ResourceLoader::Develop(look.filePath, kWidth, [self = Ref(this)](ResourceLoader::Loaded photo, int) {
    if (self) self->sprite_ = ShowOn(*self->m_looksImage, std::move(photo));
  });
  GetObject()->SetLocalScale(glm::vec3(0.8f));
  tween::Scale(GetObject(), 1, 0.25f).Ease(Ease::OutBack);
}

void MyLooksMYDPrefab::OnClickLooksButton() {
  GetInParents<MyLooksMYDPanel>()->previewPanel->PreviewLooks(look_);
  analytics::Report("view_looks_myd").Add("tap", "tap").Send();
  ReportLook(look_.level, "tap");
  QorvFireBaseEvents::myd_screen("my_creations", MYDManager::Instance().CurrentSkintone(), "tap",
                                 fmt::format("myd_my_looks{}", look_.level + 1));
}

// --- The large view ---

void MYDMyLooksPreviewPanel::PreviewLooks(const SearchedFile& look) {
  m_level = look.level;
  // Set before the load starts, because the callback compares its own copy with it. A late photo
  // of an earlier look, or one that comes after closing, is dropped.
  filePath_ = look.filePath;
  Clear();
  ResourceLoader::Develop(filePath_, 0,
                          [self = Ref(this), path = filePath_](ResourceLoader::Loaded photo, int) {
                            if (self && self->filePath_ == path)
                              self->sprite_ = ShowOn(*self->m_looksImage, std::move(photo));
                          });
  for (const auto& toast : {lookSavedToast, mydEditToast, mydDownloadToast})
    toast->GetObject()->SetActive(false);
  // The hints check that the panel is active, so it has to be shown before they are asked for.
  GetObject()->SetActive(true);
  ShowPreviewToastsIfNeeded();
}

void MYDMyLooksPreviewPanel::ShowPreviewToastsIfNeeded() {
  constexpr const char *kEdit = "myd_edit_ftue", *kDownload = "myd_download_ftue";
  if (!GetObject()->IsActiveInHierarchy())
    return;  // she has closed it; the other hint waits for the next time
  // When the edit hint ends it calls this method again; its key is used up by then, and the
  // download hint gets its turn.
  if (IsFirstTimeFor(kEdit)) mydEditToast->ShowToast(kEdit, kEdit, [this] { ShowPreviewToastsIfNeeded(); });
  else if (IsFirstTimeFor(kDownload)) mydDownloadToast->ShowToast(kDownload, kDownload);
}

void MYDMyLooksPreviewPanel::OnClickCloseButton() {
  CloseDialog(GetObject(), [this] {
    filePath_.clear();
    Clear();
    ReportLook(m_level, "close");
  });
}

void MYDMyLooksPreviewPanel::Clear() {
  // The image holds a bare pointer to the sprite, so it is switched off before the sprite is
  // freed.
  m_looksImage->SetEnabled(false);
  sprite_.reset();
}

void MYDMyLooksPreviewPanel::OnClickEditButton() {
  // Captures the level by value and not the panel, since the popup may run it later.
  auto edit = [level = m_level] { MYDManager::Instance().EditLook(level); };
  // In a level another design is open below.
  const MYDIngameHUDHandler* level = MYDIngameHUDHandler::Instance.Get();
  if (level && MYDQuitPopup::IsWorkAtStake()) level->quitPopup->Activate(edit);
  else edit();
}

void MYDMyLooksPreviewPanel::OnClickDownloadButton() {
  // Further taps are ignored until the finishing step below lowers the flag.
  if (std::exchange(isSaving_, true)) return;
  // Shared by both steps, so the result outlives the panel. It starts as false.
  const auto isSaved = std::make_shared<bool>();
  // The path, the file's bytes and both names are captured here, so the background step touches no
  // member of the panel.
  Background::Run(
      [isSaved, path = filePath_, png = Files::Read(filePath_), copy = Formats::ScreenShotName(),
       title = "MVLB_" + DateTime::Now().Text("%Y-%m-%d_%H-%M-%S")] {
        // A picture that cannot be decoded is written nowhere, and a failed copy skips the
        // gallery; success needs all three.
        const Pixels picture = png ? ResourceLoader::DecodeProfile(*png, path) : Pixels();
        *isSaved = !picture.Empty() && Files::Write(copy, *png) &&
                   !Formats::SaveImageToGallery(picture, title).empty();
      },
      [self = Ref(this), isSaved] {
        if (!self) return;
        self->isSaving_ = false;
        if (self->GetObject()->IsActiveInHierarchy())
          self->lookSavedToast->ShowToast(*isSaved ? "myd_picture_saved" : "myd_picture_not_saved",
                                          MYDStringConstants::LookSaved);
      });
}

bool MYDMyLooksPreviewPanel::HandleBackButton() {
  if (!GetObject()->IsActiveInHierarchy()) return false;
  // A toast that was showing takes the press, and the panel stays open until the next one.
  if (!lookSavedToast->Hide()) OnClickCloseButton();
  return true;
}
