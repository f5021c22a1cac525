/*
 * Decides what a tile stands for and draws its picture, title and tag. SetData stores the entry
 * and its kind, then calls UpdateFeaturedBanner, which passes to one method for each kind but
 * Nothing. The same update runs again when the language changes or a set has loaded, so those
 * methods ask the handlers afresh and keep no result. Where an event is not there yet, they show a
 * general title instead, or leave the tile as it is.
 */
#include "game/home/featured/featured_tile.h"

#include "engine/core/log.h"
#include "engine/core/text.h"
#include "engine/object/object.h"
#include "engine/resources/resources.h"
#include "game/home/sections/home_screen_manager.h"
#include "game/persistence/saved.h"
#include "game/services/settings/language_selection_panel.h"
#include "game/special_challenge/main_challenge_handler.h"
#include "game/special_events/special_event_handler.h"
#include "game/timed_modes/screens/chapter_picture.h"
#include "game/timed_modes/screens/titles.h"

using namespace engine;
using TimedModes::ChapterArt;
using TimedModes::ModeHandler;

namespace Qorv {

using SpecialChallenge::MainChallengeHandler;

COMPONENT(FeaturedEventsItem, (art, whitePatch, titleText, tagText, m_withVsTag), (OpenLevel))

namespace {

// The tile has only its right half for the picture. The model stands beside its middle, where a backdrop has its
// steeple or its arch, so that she does not seem to wear it.
ChapterArt ForTheTile(ChapterArt art) {
  art.modelPos = {72, 0};
  return art;
}

// Two of a variant's banners stand in each other's place.
int ResolveFashionBannerListIndex(int level) { return level == 24 ? 26 : level == 26 ? 24 : level; }

}  // namespace

FeaturedEventsItem::Kind FeaturedEventsItem::KindOf(const HomeScreenList& entry) {
  switch (entry.ModeOption) {
    case MODEOPTION::SpecialEvents:
      // An entry listed under the special events is a variant only if it is flagged so and its
      // type is supported; a flag alone leaves it a special event. Modes not named here give
      // Nothing, and such a tile shows no event and ignores taps.
      return entry.IsVuvudorEdadeEvent &&
                     SpecialEventHandler::IsSupportedFashionEventType(entry.sE_EVENT_TYPE)
                 ? Kind::Variant
                 : Kind::SpecialEvent;
    case MODEOPTION::VuvudorEdade: return Kind::Variant;
    case MODEOPTION::SpecialChallenge: return Kind::Challenge;
    case MODEOPTION::MakeYourDress: return Kind::Design;
    default: return Kind::Nothing;
  }
}

int FeaturedEventsItem::IndexIn(const ModeHandler& mode) const {
  // If the id 12 stands third in the set, this gives 2. If the set has no such id, it gives 12,
  // which may lie beyond the end, so callers ask ChapterAt or ProgressAt before they rely on it.
  const int index = mode.IndexOf(entry_.Sequence);
  return index >= 0 ? index : entry_.Sequence;
}

bool FeaturedEventsItem::HasEvent() const {
  const SpecialEventHandler* events = SpecialEventHandler::Instance.Get();
  return events && events->ChapterAt(IndexIn(*events));
}

SE_EVENT_TYPE FeaturedEventsItem::Variant() const {
  // Any other type, also one that was not set, counts as VuvudorEdade.
  return entry_.sE_EVENT_TYPE == SE_EVENT_TYPE::ZozivudUruzid ? SE_EVENT_TYPE::ZozivudUruzid
                                                              : SE_EVENT_TYPE::VuvudorEdade;
}

int FeaturedEventsItem::VariantLevel() const {
  // Level 0 is a real choice; a negative number leaves the choice to the variant's own level.
  return entry_.EventLevelNumber >= 0 ? entry_.EventLevelNumber
                                      : SpecialEventHandler::GetFashionChapterLevelId(Variant());
}

void FeaturedEventsItem::OnCreate() {
  // An update that comes before SetData does nothing, as the kind is still Nothing.
  LanguageSelectionPanel::OnLanguageChanged.Add(this, &FeaturedEventsItem::UpdateFeaturedBanner);
  // A set may come later than the home screen, and takes the pictures of the last one away.
  for (GameMode kind : {GameMode::SpecialEvents, GameMode::SpecialChallenge})
    if (ModeHandler* mode = ModeHandler::Of(kind))
      mode->OnSetLoadComplete.Add(this, &FeaturedEventsItem::UpdateFeaturedBanner);
}

void FeaturedEventsItem::SetData(const HomeScreenList& entry, int position) {
  entry_ = entry;
  kind_ = KindOf(entry);
  uiPosition = position;
  // A scale of 0 or less counts as not given, for 0 would make the picture vanish.
  const float scale = entry.bgScale > 0 ? entry.bgScale : 1;
  art->banner->GetObject()->SetLocalScale({scale, scale, 1});
  // A colour that cannot be read leaves the patch as it was.
  if (auto colour = Color::Parse(entry.TagColor)) whitePatch->SetColor(*colour);
  tagText->SetKey(entry.tagText);  // a key, or the words themselves
  whitePatch->GetObject()->SetActive(!entry.tagText.empty());
  UpdateFeaturedBanner();
}

void FeaturedEventsItem::UpdateFeaturedBanner() {
  switch (kind_) {
    case Kind::SpecialEvent: return ManageSpecialEvent();
    case Kind::Variant: return ManageVariant();
    case Kind::Challenge: return ManageSpecialChallenge();
    case Kind::Design: return ManageMakeYourDress();
    case Kind::Nothing: return;
  }
}

void FeaturedEventsItem::ManageSpecialEvent() {
  const SpecialEventHandler* events = SpecialEventHandler::Instance.Get();
  // Returns without a change, so the tile keeps what it shows until a loaded set calls this again.
  if (!events || !SpecialEventHandler::isSpecialEventAvailable()) return;
  if (!HasEvent()) {
    ShowPictureOf(MODEOPTION::SpecialEvents);
    return ShowCapitals("special_events_aka");
  }
  art->Show(ForTheTile(events->CardArt(IndexIn(*events))));
  ShowCapitals(events->TitleKey(IndexIn(*events)));
}

void FeaturedEventsItem::ManageVariant() {
  SpecialEventHandler* events = SpecialEventHandler::Instance.Get();
  const int index = events ? events->GetVuvudorEdadeEventIndex(Variant()) : -1;
  // Also true without a handler, since the index is then -1; below this block the handler is
  // there.
  if (index < 0) {
    ShowPictureOf(MODEOPTION::VuvudorEdade);
    return ShowCapitals(Variant() == SE_EVENT_TYPE::ZozivudUruzid ? "zozivud_uruzid_aka_caps"
                                                                  : "wedding_treats_aka_caps");
  }
  // Only the banner goes through the exchange: level 24 shows the picture listed at 26, while the
  // title below is asked for with 24 itself.
  art->Show(
      {events->getFashionEventMainBanner(index, Variant(), ResolveFashionBannerListIndex(VariantLevel()))});
  ShowCapitals(events->HandleFeaturedEventsData(index, VariantLevel()));
}

void FeaturedEventsItem::ManageSpecialChallenge() {
  const MainChallengeHandler* challenges = MainChallengeHandler::instance.Get();
  const int index = challenges ? IndexIn(*challenges) : -1;
  // The handler is tested first, as ChapterAt needs it. Only the title changes here; picture and
  // mark stay as they are.
  if (!challenges || !challenges->ChapterAt(index)) return ShowCapitals("bridal_faceoff_aka");
  ChapterArt shown = ForTheTile(challenges->CardArt(index));
  // Keeps the model and its shifted place from the card, but puts the chapter's wider choice
  // behind her: the banner of the selection list.
  shown.banner = challenges->GetChapterSelectBanner(index);
  art->Show(shown);
  ShowCapitals(challenges->TitleKey(index));
  // Set both ways, because a set that loads later may put another chapter at this index.
  m_withVsTag->SetActive(challenges->ChapterAt(index)->config.eventId == DuzazoRadirIdEvivEventId);
}

void FeaturedEventsItem::ManageMakeYourDress() {
  titleText->SetKey("make_your_dress_aka");
  ShowPictureOf(MODEOPTION::MakeYourDress);
}

void FeaturedEventsItem::ShowPictureOf(MODEOPTION mode) {
  // Without data for the mode and Sequence the earlier picture stays.
  if (const DataRequiredPerMode* look = HomeScreenManager::GetDataPerMode(mode, entry_.Sequence))
    art->Show({Resources::Get<Sprite>(look->bannerImage)});
}

void FeaturedEventsItem::ShowCapitals(const std::string& key) {
  TimedModes::ShowTitle(*titleText, key, TimedModes::Letters::Capitals);
  // Works on the finished words, so it must follow ShowTitle. In English a straight or an opening
  // single quote becomes the closing one, which is the apostrophe; other languages may need their
  // opening quotes and are left alone.
  if (Saved::CurrentLanguage == MyGame::Languages::English)
    titleText->SetText(ReplaceAll(ReplaceAll(titleText->Text(), "‘", "’"), "'", "’"));
}

}  // namespace Qorv
