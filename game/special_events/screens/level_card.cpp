/*
 * Dresses the level cards of an event on top of what ChapterLevelCard sets up. The base class runs
 * first, then the tag is chosen by level, and cards of events that are not played in order get
 * another title and other buttons. The same card can serve as a thumbnail in a box layout, where
 * its picture is placed by the event's own settings.
 */
#include "game/special_events/screens/level_card.h"

#include "game/gamedata/look/event_info.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/special_events/special_event_handler.h"
#include "game/timed_modes/screens/titles.h"

using namespace engine;
using namespace TimedModes;

COMPONENT(NewTagHandlerWTEvents, (newTag, withCanvasTag, withCuratedLooksTag), ())
COMPONENT_DERIVED(SpecialEventLevelUtility, ChapterLevelCard, (newTagHandler, tickImage, playButton), ())

void NewTagHandlerWTEvents::HandleTag(int levelId) {
  // The first test wins, so in ZozivudUruzid even levels 11 and 19 get newTag. Otherwise 24 and up
  // get it too, 19 and 11 have their own tags, and a level such as 12 gets none.
  if (Qorv::GameManager::sE_EVENT_TYPE == SE_EVENT_TYPE::ZozivudUruzid || levelId >= 24)
    ShowTag(newTag.Get());
  else ShowTag(levelId == 19 ? withCanvasTag.Get() : levelId == 11 ? withCuratedLooksTag.Get() : nullptr);
}

// Shows at most one tag: null hides all of them, and tags that the card does not have are skipped.
void NewTagHandlerWTEvents::ShowTag(const Object* tag) {
  for (Object* each : {newTag.Get(), withCanvasTag.Get(), withCuratedLooksTag.Get()})
    if (each) each->SetActive(each == tag);
}

void SpecialEventLevelUtility::initObject(int index, const std::string& tagName) {
  ChapterLevelCard::initObject(index, tagName);
  if (newTagHandler) newTagHandler->HandleTag(levelID);
  // For events played in order the card stays as the base class made it; the changes below are for
  // the others.
  if (Screen().IsPlayedInOrder()) return;

  GetObject()->name = "Featured_" + std::to_string(index);
  ModeHandler& events = Screen().Mode();
  const bool isDone = events.GetEventInfo(levelID, false)->isCracked;
  ShowTitle(*txtEvent, events.LevelNameKey(levelID), Letters::Capitals);
  letsPlay->SetActive(false);
  scorePatch->SetActive(false);
  tickImage->SetActive(isDone);
  playAgain->SetActive(isDone);
  playButton->SetActive(!isDone);
}

void SpecialEventLevelUtility::initThumbnail(int index, SmallBoxVariant variant) {
  smallBoxVariant_ = variant;
  initObject(index, "");
  // Sets the title again, because initObject may have written it in capitals.
  ShowTitle(*txtEvent, Screen().Mode().LevelNameKey(levelID), Letters::TitleCase);
  RestorePatternSmallBoxFraming();
}

// Tries a variant out on the card without storing it in smallBoxVariant_.
void SpecialEventLevelUtility::PreviewSmallBoxVariant(SmallBoxVariant variant) {
  SmallBoxMasonry::ApplyRootSize(GetObject(), variant);
  const SpecialEventHandler& events = *SpecialEventHandler::Instance;
  const auto [pos, scale, size] = events.getSpeciEventFromSet(events.selected)
                                      ->GetVuvudorEdadeLevelThumbnailPlacement(levelID)
                                      .Of(variant);
  Object& picture = *header->picture->GetObject();
  Rect& frame = *picture.GetRect();
  frame.SetPreset(AnchorPreset::TopLeft);
  // The pivot is the middle of the left edge, so the position says where that point lies, measured
  // from the top left corner.
  frame.SetPivot({0, 0.5f});
  frame.SetAnchoredPosition(pos);
  // A size that is not positive in both directions means none was given, and the frame keeps its
  // own.
  if (size.x > 0 && size.y > 0) frame.SetSize(size);
  picture.SetLocalScale({scale, 1});
}
