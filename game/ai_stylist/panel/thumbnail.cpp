/*
 * Fills the card of a look and decides what a tap on it does. Show copies the data of level and
 * look into the card, and the tap handler then works from these copies. A tap passes three checks
 * in order: missing data, the first introduction and a card of another level. Past them the look
 * is chosen, the panel marks its cards through OnThumbnailSelected, and the look is put on
 * directly or by way of its video.
 */
#include "game/ai_stylist/panel/thumbnail.h"

#include <map>

#include "engine/core/log.h"
#include "game/ai_stylist/level/ai_stylist_manager.h"
#include "game/ai_stylist/level/look_handler.h"
#include "game/ai_stylist/panel/ui_manager.h"
#include "game/ai_stylist/video/video_manager.h"
#include "game/analytics/events/styling_extras.h"
#include "game/foundation/scenes/screens.h"
#include "game/foundation/texts/translated.h"
#include "game/persistence/saved.h"
#include "game/ui/cards/card_picture.h"

using namespace engine;

namespace Qorv::AIStylist {

COMPONENT(AIItemThumbnailScript,
          (thumbnailIcon, thumbSelected, loadingIndicator, playMark, otherLevelMark, thumbTagTitle,
           otherLevelText),
          (OnPlayButtonClicked))

std::string AIItemThumbnailScript::TagTitleOf(const std::string& lookName) {
  static const std::map<std::string, std::string> titles = {
      {"ailook10", "glowing"}, {"ailook11", "glam"},    {"ailook12", "sleek"},  {"ailook13", "glam"},
      {"ailook15", "sleek"},   {"ailook16", "glowing"}, {"ailook18", "sleek"},  {"ailook20", "glowing"},
      {"ailook21", "radiant"}, {"ailook22", "eternal"}, {"ailook23", "fiesta"}, {"ailook24", "timeless"}};
  const auto found = titles.find(lookName);
  // "ailook22" gives "ai_tag_eternal"; a name without an entry, such as "ailook14", gives
  // "ai_tag_flawless".
  return "ai_tag_" + (found == titles.end() ? "flawless" : found->second);
}

void AIItemThumbnailScript::Show(const AIVideoInfos& level, const AILevelInfos& look) {
  theme = level.theme;
  model = level.model;
  levelNumber = level.level;
  videoName = look.videoName();
  aiLookName = look.name;
  isFromOtherLevel = levelNumber != AIStylistManager::GetCurrentLevelNumber();

  // Looks of two levels may share a name, so the number keeps the objects apart: "ailook11" of
  // level 4 becomes "ailook11_4". The text on the card shows that level as 5.
  GetObject()->name = isFromOtherLevel ? fmt::format("{}_{}", aiLookName, levelNumber) : aiLookName;
  thumbnailIcon->SetFraming({.covers = true});
  thumbTagTitle->SetKey(TagTitleOf(aiLookName));
  playMark->SetActive(!isFromOtherLevel && !level.is2DAILook);
  otherLevelMark->SetActive(isFromOtherLevel);
  otherLevelText->SetText(Translated("ai_other_level", levelNumber + 1));
  // Comes after isFromOtherLevel is set, because SetSelected reads it. A card built anew gets its
  // mark back here.
  SetSelected(aiLookName == AIStylistManager::CurrentLook());
}

void AIItemThumbnailScript::SetThumbnailLoaded(Sprite* picture) {
  loadingIndicator->SetActive(false);
  thumbnailIcon->SetSprite(picture);
}

void AIItemThumbnailScript::OnPlayButtonClicked() {
  AIStylistUIManager& panel = *AIStylistUIManager::Instance;
  if (theme.empty() || model.empty() || videoName.empty())
    return LogError("Video info not set on thumbnail!");
  // The first tap of all shows the introduction and does nothing else; the player has to tap again
  // to get the look.
  if (!std::exchange(Saved::FTUE_AI_MENTOR_SHOWN, 1)) {
    QorvFireBaseEvents::DisplayFTUEAI("shown", "auto", aiLookName);
    return panel.ShowIntroduction();
  }
  if (isFromOtherLevel) {
    QorvFireBaseEvents::AIStylistLooksTray(aiLookName, "tap", "looks_other_levels");
    return panel.ShowNextLevelAIInfoPanel(levelNumber);
  }

  if (auto* styling = OpenScreen<StylingScreen>()) styling->HideSideCanvas();
  // The choice must come before the video starts, as the video manager puts on CurrentLook and is
  // not told the look's name.
  AIStylistManager::Instance->Choose(aiLookName);
  OnThumbnailSelected.Raise(*this);
  if (AIStylistManager::CurrentEntry()->is2DAILook) ApplyLookOnly();
  else PlaySelectedVideo();
  QorvFireBaseEvents::AIStylistLooksVideo(aiLookName, "ai_stylist_looks_tray", "");
}

void AIItemThumbnailScript::ApplyLookOnly() {
  AIStylistUIManager& panel = *AIStylistUIManager::Instance;
  AIStylist2DLookHandler::Instance->Wear(aiLookName);
  AIStylist2DLookHandler::CountAsUsed();
  // With no video playing, the text lands over the tray. The wait begun in the next call also sets
  // the timer that hides it.
  panel.ShowAiOverlayText(AIStylistVideoManager::GetOverlayTextForVideo(videoName));
  panel.ShowLookLoading();
}

void AIItemThumbnailScript::PlaySelectedVideo() {
  AIStylistVideoManager::Instance->PlayVideo(theme, model, videoName);
  QorvFireBaseEvents::AIStylistLooksTray(aiLookName, "tap", "looks_video_watch");
}

}  // namespace Qorv::AIStylist
