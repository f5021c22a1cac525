/*
 * Fills one tile of the popup and decides which tap handler its two buttons get.
 * InitRecommendationLayout stores the entry and the position, then picks one of four layouts: a
 * game's banner, a challenge chapter, a single event level or a whole event. The event and chapter
 * layouts read their mode's handler and meet in UpdateRecommendationBanner, while a game's tile is
 * filled from the look it is given. The tap handlers and AdjustUIElement rely on the stored entry,
 * position and button name, so initialisation has to come first.
 */
#include "game/home/recommendations/recommendation_tile.h"

#include "engine/object/object.h"
#include "engine/resources/resources.h"
#include "game/analytics/events/special_events.h"
#include "game/analytics/shared_values.h"
#include "game/foundation/devices.h"
#include "game/foundation/library/special_event_utility.h"
#include "game/persistence/saved.h"
#include "game/special_challenge/main_challenge_handler.h"
#include "game/special_events/special_event_handler.h"
#include "game/timed_modes/screens/chapter_picture.h"
#include "game/timed_modes/screens/titles.h"

using namespace engine;
using TimedModes::ChapterArt;

namespace Qorv::Recommendations {

using SpecialChallenge::MainChallengeHandler;

COMPONENT(RecommendationThumbnail,
          (playBtn, mainBtn, m_actualTitleText, art, bannerImage, bannerTag, adTag, isCompleted,
           anchorMinItem1, anchorMaxItem1, anchorMinItem2, anchorMaxItem2, leftPadding, rightPadding,
           topPaddingItem1, bottomPaddingItem1, topPaddingItem2, bottomPaddingItem2),
          ())

namespace {

// A chapter without progress counts as not running.
bool IsRunning(const TimedModes::ModeHandler& mode, int index) {
  const auto progress = mode.ProgressAt(index);
  return progress && progress->isCurrentEventRunning();
}

}  // namespace

// A look wins over the entry's mode. Without one, a mode that is neither a challenge nor an event
// leaves the tile as the scene made it, with no tap bound. Level numbers count from 0: an entry
// with 0 shows a level, one with -1 the event as a whole.
void RecommendationThumbnail::InitRecommendationLayout(const RecommendationEntry& entry, int buttonPos,
                                                       const DataRequiredPerMode* look) {
  entry_ = entry;
  eventButtonPos = buttonPos;
  if (look) HandleBannerLayout(*look);
  else if (IsChapter()) HandleFFORecommendationLayout();
  else if (entry.ModeOption != MODEOPTION::SpecialEvents) return;
  else if (entry.EventLevelNumber >= 0) HandleLevelLayout();
  else HandleSERecommendationLayout();
}

// Any position other than 1 takes the second place. Right and top paddings are negated because the
// upper offset is measured from the upper right anchor: with both side paddings at -30, the
// offsets become -30 on the left and +30 on the right, so the tile reaches 30 units past its
// anchors on each side.
void RecommendationThumbnail::AdjustUIElement() {
  const bool isFirst = eventButtonPos == 1;
  Rect& rect = *GetObject()->GetRect();
  rect.SetAnchors(isFirst ? anchorMinItem1 : anchorMinItem2, isFirst ? anchorMaxItem1 : anchorMaxItem2);
  rect.SetOffsetMin({leftPadding, isFirst ? bottomPaddingItem1 : bottomPaddingItem2});
  rect.SetOffsetMax({-rightPadding, -(isFirst ? topPaddingItem1 : topPaddingItem2)});
}

// --- Events and chapters ---

void RecommendationThumbnail::HandleSERecommendationLayout() {
  const SpecialEventHandler* events = SpecialEventHandler::Instance.Get();
  // Taken from the saved flag of the unlock popup, not from whether the event can be played now.
  const char* state = Saved::SpecialEventSetProgression.unlockPopUpShown ? "unlocked" : "locked";
  if (events && events->IsAvailable() && events->ChapterAt(entry_.Sequence)) {
    ShowEvent();
    ShowCapitals(events->TitleKey(entry_.Sequence));
    QorvFireBaseEvents::LogDisplaySpecialEvent(
        state, "active", QorvFireBaseEvents::GetSpecialEventName(entry_.Sequence), "shown");
  } else if (events && !events->isLoadedConfigration) {
    // Reported as hidden only while the configuration is not loaded. A loaded one that lacks this
    // chapter shows nothing and reports nothing.
    QorvFireBaseEvents::LogDisplaySpecialEvent(state, "inactive", QorvFireBaseEvents::GetSpecialEventName(),
                                               "hide");
  }
  // Bound whether or not an event was shown; the tap handlers make their own checks.
  ManageButtonListener();
}

// Leaves before binding when the events or the chapter are not there, so such a tile has no tap
// handler.
void RecommendationThumbnail::HandleLevelLayout() {
  if (!SpecialEventHandler::isSpecialEventAvailable()) return;
  SpecialEventHandler& events = *SpecialEventHandler::Instance;
  if (!events.ChapterAt(entry_.Sequence)) return;
  // The selection is shared through the handler, and is set before the level data is asked for.
  events.selected = entry_.Sequence;
  ManageEventDetails();
  // The tile is filled at once with what is known, and filled again when the download ends if the
  // level data was not ready.
  if (!events.EnsureLevelsDataLoaded(false))
    events.OnLevelDataDownloadComplete.Add(this, &RecommendationThumbnail::ManageEventDetails);
  Bind(&RecommendationThumbnail::OpenSELevelsFromRec);
}

void RecommendationThumbnail::ManageEventDetails() {
  ShowEvent();
  m_actualTitleText->SetKey(
      SpecialEventHandler::Instance->HandleFeaturedEventsData(entry_.Sequence, entry_.EventLevelNumber));
}

// A running event shows its own card, any other the banner of the next event. Relies on the
// layouts having found both the handler and the chapter, since neither is tested here.
void RecommendationThumbnail::ShowEvent() {
  const SpecialEventHandler& events = *SpecialEventHandler::Instance;
  UpdateRecommendationBanner(events, IsRunning(events, entry_.Sequence)
                                         ? events.CardArt(entry_.Sequence)
                                         : ChapterArt{events.getNextSpecialEventBanner(0)});
}

void RecommendationThumbnail::HandleFFORecommendationLayout() {
  // A title to fall back on: it stays when there is no handler or no such chapter, and is replaced
  // below otherwise.
  m_actualTitleText->SetKey("bridal_faceoff_aka");
  const MainChallengeHandler* challenges = MainChallengeHandler::instance.Get();
  if (!challenges) return;
  if (const int index = entry_.Sequence; challenges->IsAvailable() && challenges->ChapterAt(index)) {
    // Starts from the banner of a coming challenge. A running one takes its card art instead, with
    // the banner swapped for the one of chapter selection.
    ChapterArt shown{challenges->GetNextChallengeBanner(index)};
    if (IsRunning(*challenges, index)) {
      shown = challenges->CardArt(index);
      shown.banner = challenges->GetChapterSelectBanner(index);
      // Showing a running chapter here also counts as having shown its unlock popup.
      Saved::SpecialChallengeSetProgression.unlockPopUpShown = true;
    } else {
      // A chapter that is not running still gets its picture and title, but its main button does
      // not respond.
      mainBtn->SetInteractable(false);
    }
    UpdateRecommendationBanner(*challenges, shown);
    ShowCapitals(challenges->TitleKey(index));
  }
  ManageButtonListener();
}

void RecommendationThumbnail::UpdateRecommendationBanner(const TimedModes::ModeHandler& mode,
                                                         const ChapterArt& shown) {
  art->Show(shown);
  const TimedModes::ChapterMeta& chapter = *mode.ChapterAt(entry_.Sequence);
  Rect& picture = *art->GetObject()->GetRect();
  // Only screens that are neither phone nor tablet take the chapter's own top and bottom
  // distances. The pair holds top first: {10, 4} gives a lower offset of 4 and an upper one of
  // -10. The horizontal offsets are kept.
  if (!Devices::IsPhone() && !Devices::IsTablet()) {
    const glm::vec2 topBottom = chapter.RecPopupTopBottom();
    picture.SetOffsetMin({picture.OffsetMin().x, topBottom.y});
    picture.SetOffsetMax({picture.OffsetMax().x, -topBottom.x});
  }
  picture.SetAnchoredX(chapter.RecPopupPosition().x);
  bannerTag->GetObject()->SetActive(true);
  bannerTag->SetColor(
      Qorv::SpecialEvent::SpecialEventUtility::GetColorFromHexString(mode.FrontPatchColor(entry_.Sequence)));
  bannerTag->GetInChildren<Label>()->SetKey(IsChapter() ? "bridal_faceoff_aka" : "special_events_aka");
}

// ModeSelect leads to the mode's own screen, LevelSelect straight into the chapter. Any other
// redirection leaves both buttons without a handler.
void RecommendationThumbnail::ManageButtonListener() {
  if (entry_.Redirection == REDIRECTION::ModeSelect) Bind(&RecommendationThumbnail::OnClickRecPlayButton);
  if (entry_.Redirection == REDIRECTION::LevelSelect) Bind(&RecommendationThumbnail::LoadChallenge);
}

// --- Mini-games and other games ---

void RecommendationThumbnail::HandleBannerLayout(const DataRequiredPerMode& look) {
  const bool isOtherGame = look.modeOption == MODEOPTION::AlsoPlay;
  buttonName = look.buttonName;
  ShowCapitals(look.bannerTextKey);
  bannerImage->SetSprite(Resources::Get<Sprite>(look.bannerImage));
  // A colour that cannot be parsed leaves the tag in the colour it has.
  if (auto colour = Color::Parse(look.bannerColor)) bannerTag->SetColor(*colour);
  adTag->SetActive(isOtherGame);
  Bind(isOtherGame ? &RecommendationThumbnail::OpenGameLink : &RecommendationThumbnail::OnClickMiniGame);
}

void RecommendationThumbnail::ShowCapitals(const std::string& key) {
  TimedModes::ShowTitle(*m_actualTitleText, key, TimedModes::Letters::Capitals);
}

// Both buttons share one handler. Each layout binds at most once, so a tap leads to one place.
void RecommendationThumbnail::Bind(void (RecommendationThumbnail::*tap)()) {
  playBtn->clicked.Add(this, tap);
  mainBtn->clicked.Add(this, tap);
}

}  // namespace Qorv::Recommendations
