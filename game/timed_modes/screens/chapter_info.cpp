/*
 * Opens, fills and closes a panel about the selected chapter, and shows the button for it only
 * when there is something to open. HasPicture is the gate for both: OnEnablePanel asks it before
 * Fill, which reads the levels data without a check of its own. The source noted at opening goes
 * into the reports of showing and closing alike.
 */
#include "game/timed_modes/screens/chapter_info.h"

#include <fmt/format.h>

#include "engine/object/object.h"
#include "game/analytics/events/home.h"
#include "game/timed_modes/content/levels_data.h"
#include "game/ui/popups/popup_transaction.h"

namespace TimedModes {

COMPONENT(ChapterInfo, (headerImage, titleText, descriptionText),
          (OnEnablePanel, OnClickCloseButton, OnClickLetStyleButton))
COMPONENT(InfoButtonHandler, (eventInfoBtn), ())

bool ChapterInfo::HasPicture(const ModeHandler& mode) {
  return mode.Progress() && mode.IsLevelsDataReady() && !mode.GetLevelsData()->eventDesInfoBg.empty();
}

void ChapterInfo::OnEnablePanel(bool isAuto) {
  const ModeHandler* mode = ModeHandler::Current();
  if (GetObject()->IsActive() || !mode || !HasPicture(*mode)) return;
  source_ = isAuto ? "auto" : "levelselect";
  GetObject()->SetActive(true);
  Fill(*mode);
  QorvFireBaseEvents::EventInfoPopup(source_, "shown", "");
}

void ChapterInfo::Fill(const ModeHandler& mode) {
  const LevelsData& levels = *mode.GetLevelsData();
  titleText->SetKey(mode.TitleKey(mode.selected));
  // Event 12 with the prefix "se_" gives the key "12_se_description".
  descriptionText->SetKey(fmt::format("{}_{}description", mode.Config().eventId, mode.names.textPrefix));
  headerImage->Show({.banner = levels.Picture(levels.eventDesInfoBg)});
}

void ChapterInfo::Close(const char* buttonName) {
  // The callback keeps only the pointer, which stays good because both buttons pass literals.
  CloseDialog(GetObject(),
              [this, buttonName] { QorvFireBaseEvents::EventInfoPopup(source_, "tap", buttonName); });
}

void InfoButtonHandler::OnStart() {
  const ModeHandler* mode = ModeHandler::Current();
  eventInfoBtn->SetActive(mode && ChapterInfo::HasPicture(*mode));
}

}  // namespace TimedModes
