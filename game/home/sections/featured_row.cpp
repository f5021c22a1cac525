/*
 * Fills the carousel at the top of the home page and turns its pages on a timer. HandleLayout
 * makes one tile for each entry, hands the entry to the tile's SetData, and brings the row of
 * marks to the same number. From then on the pager holds the current page, and its pageChanged
 * event recolours the marks. Each tile keeps a copy of its entry, from which OpenLevel chooses
 * what the main menu opens.
 */
#include "game/home/sections/featured_row.h"

#include "engine/core/log.h"
#include "engine/object/object.h"
#include "engine/render/texture.h"
#include "engine/resources/resources.h"
#include "engine/time/clock.h"
#include "engine/ui/layout.h"
#include "engine/ui/rect.h"
#include "game/analytics/events.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/texts/text_localization.h"
#include "game/home/screen/main_menu.h"
#include "game/home/sections/home_screen_manager.h"

using namespace engine;
using Reports = QorvFireBaseEvents;

namespace Qorv {

COMPONENT(FeaturedEventList,
          (featuredEventPrefab, contentParent, scroll, pager, marks, markColor, currentMarkColor,
           scrollInterval),
          ())
COMPONENT(FeaturedEventsItem, (bgImage, whitePatch, titleText, tagText, pictures), (OpenLevel))

namespace {
constexpr double kRestAfterDrag = 2;  // seconds
constexpr const char* kSource = "featured_event_carousel";
}  // namespace

void FeaturedEventList::OnStart() {
  pager->pageChanged.Add(this, &FeaturedEventList::ShowMark);
  CallRepeating("Advance", scrollInterval, scrollInterval, [this] { Advance(); });
}

// A drag is noticed only when the timer fires. At an interval of 3 s, a tick at 9 s during a drag
// sets restUntil_ to 11 and turns nothing; the tick at 12 s turns the page if the drag is over.
// The page count check also keeps the modulo from dividing by zero. With 4 pages, page 3 is
// followed by 0.
void FeaturedEventList::Advance() {
  if (scroll->IsDragged()) restUntil_ = Time::Now() + kRestAfterDrag;
  if (Time::Now() < restUntil_ || pager->Pages() < 2) return;
  pager->SetPage((pager->Page() + 1) % pager->Pages());
}

// Passes a copy, because HandleLayout assigns its argument to currentConfig_ and goes on reading
// the argument. The row ends on page 0.
void FeaturedEventList::ResetToNextItem() { HandleLayout(HomeScreenConfig(currentConfig_)); }

void FeaturedEventList::HandleLayout(const HomeScreenConfig& config) {
  currentConfig_ = config;
  while (!contentParent->Children().empty()) contentParent->Children().back()->DestroyNow();
  const auto& entries = config.HomeScreensList;
  for (std::size_t i = 0; i < entries.size(); ++i) {
    Object* tile = Object::Copy(featuredEventPrefab.Get(), contentParent.Get());
    if (i == 0)
      Reports::FeaturedEvent = Reports::MapFeaturedEventAnalytics(
          entries[i].IsVuvudorEdadeEvent, entries[i].sE_EVENT_TYPE, NameOf(entries[i].ModeOption));
    if (auto* item = tile->Get<FeaturedEventsItem>()) item->SetData(entries[i], static_cast<int>(i));
  }
  Layout::RebuildNow(*contentParent->GetRect());

  // One mark stays even without entries, because new marks are copied from the first. Of 5 marks,
  // 3 entries leave three and 0 entries leave one.
  while (marks->Children().size() > std::max<std::size_t>(entries.size(), 1))
    marks->Children().back()->DestroyNow();
  while (marks->Children().size() < entries.size()) Object::Copy(marks->Children().front(), marks.Get());
  pager->SetPage(0);
  // Called outright, so that fresh copies get their colour without waiting for pageChanged.
  ShowMark(0);
}

void FeaturedEventList::ShowMark(int page) {
  for (Object* mark : marks->Children())
    mark->Get<Image>()->SetColor(mark->SiblingIndex() == page ? currentMarkColor : markColor);
}

void FeaturedEventsItem::SetData(const HomeScreenList& entry, int position) {
  entry_ = entry;
  uiPosition_ = position;
  if (auto colour = Color::Parse(entry.TagColor)) whitePatch->SetColor(*colour);
  const float scale = entry.bgScale > 0 ? entry.bgScale : 1;
  bgImage->GetObject()->SetLocalScale({scale, scale, 1});
  // Positions count from 0 and picture numbers from 1, so the first tile's path ends in 1. If
  // there is no such picture, the present one stays.
  if (auto* picture = Resources::Get<Sprite>(pictures + std::to_string(position + 1)))
    bgImage->SetSprite(picture);

  // The tag names the mode, the title the event; one without a name has the mode's line.
  const DataRequiredPerMode* look = HomeScreenManager::GetDataPerMode(entry.ModeOption, entry.Sequence);
  if (!entry.tagText.empty()) tagText->SetText(entry.tagText);
  else if (entry.ModeOption == MODEOPTION::SpecialEvents || !look) tagText->SetKey("home_featured");
  else tagText->SetKey(look->bannerTextKey);
  // Sequence 12 gives "12_specialchallenges" for a special challenge and "12_specialevents"
  // otherwise. If that key has no text, the look's key with "_line" serves; without a look either,
  // the title is left alone.
  const std::string ownTitle =
      std::to_string(entry.Sequence) +
      (entry.ModeOption == MODEOPTION::SpecialChallenge ? "_specialchallenges" : "_specialevents");
  if (entry.ModeOption != MODEOPTION::VuvudorEdade && TextLocalization::Exists(ownTitle))
    titleText->SetKey(ownTitle);
  else if (look) titleText->SetKey(look->bannerTextKey + "_line");
}

void FeaturedEventsItem::OpenLevel() {
  MainMenuScript* home = MainMenuScript::instance.Get();
  if (!home ||
      !NetworkChecks::NetworkAvailable(GameScreen::home, EventTriggerSource::select_level_button, true))
    return;
  // Comes after the network check, so a tap that is turned away there is not reported here.
  Reports::TriggerFeaturedEventCarouselEvent(GameAction::tap, entry_.Sequence);
  switch (entry_.ModeOption) {
    case MODEOPTION::SpecialEvents: return home->onClickSpecialEvent();
    case MODEOPTION::VuvudorEdade:
      return entry_.sE_EVENT_TYPE == SE_EVENT_TYPE::ZozivudUruzid ? home->OpenZozivudUruzid()
                                                                  : home->OpenVuvudorEdade();
    case MODEOPTION::SpecialChallenge:
      Reports::DisplaySpecialChallengeSource = kSource;
      return home->OpenSpecialChallenge();
    case MODEOPTION::MakeYourDress: Reports::MYD_Source = kSource; return home->OpenMakeYourDress();
    default: return;
  }
}

}  // namespace Qorv
