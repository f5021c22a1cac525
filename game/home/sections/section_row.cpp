#include "game/home/sections/section_row.h"

#include <algorithm>
#include <map>
#include <ranges>
#include <vector>

#include "engine/core/log.h"
#include "engine/object/object.h"
#include "engine/tween/interface.h"
#include "engine/tween/sequence.h"
#include "engine/ui/layout.h"
#include "engine/ui/rect.h"
#include "game/analytics/context.h"
#include "game/analytics/events/home.h"
#include "game/foundation/devices.h"
#include "game/home/screen/main_menu.h"
#include "game/home/sections/tile_mosaic.h"

using namespace engine;

namespace Qorv {

COMPONENT(SectionUIHandler, (contentParent, itemPrefab, mainItemPrefab, scroll), ())

namespace {
constexpr float kTabletRowHeight = 500;
constexpr int kTabletColumns = 4;
// The hint: wait, go a part of a tile's width, stay, come back; in seconds.
constexpr float kHintDelay = 0.55f, kHintOut = 1.2f, kHintHold = 0.35f, kHintBack = 1;
constexpr float kHintWay = 130;
constexpr float kBetweenPopups = 0.1f;
constexpr float kLeastTitle = 0.8f;  // of the size of the shortest
bool wasHintShown = false;

// The line begins where the page's other rows do, and runs from one edge of the screen to the other.
void MakeLine(TileMosaic& tiles, ScrollView& scroll) {
  Rect &view = *scroll.GetObject()->GetRect(), &line = *scroll.content;
  const ScrollView* page = view.GetObject()->Parent()->GetInParents<ScrollView>();
  const float margin = page ? (page->GetObject()->GetRect()->Size().x - view.Size().x) / 2 : 0;
  view.SetOffsetMin(view.OffsetMin() - glm::vec2(margin, 0));
  view.SetOffsetMax(view.OffsetMax() + glm::vec2(margin, 0));
  Edges padding = tiles.Padding();
  padding.left = padding.right = padding.left + margin;
  tiles.SetPadding(padding);
  tiles.SetLine(kTabletRowHeight);
  line.SetAnchors({0, 0}, {0, 1});
  line.SetWidth(tiles.Wanted(0).preferred);
}

// The titles of tiles that stand beside one another have letters of one size, that of the longest. A title that is far
// longer than the others is smaller alone.
void MatchTitles(const Rect& content) {
  std::map<int, std::vector<Label*>> rows;
  for (auto* tile : content.GetObject()->GetAllInChildren<SectionItemUI>())
    if (tile->titleText)
      rows[static_cast<int>(tile->GetObject()->GetRect()->BoundsIn(content).max.y)].push_back(
          tile->titleText.Get());
  for (const auto& [top, titles] : rows) {
    const auto [longest, shortest] = std::ranges::minmax(titles | std::views::transform(&Label::ShownSize));
    for (Label* title : titles) title->SetSize(std::max(longest, kLeastTitle * shortest));
  }
}
}  // namespace

void SectionUIHandler::ResetToNextItem() {
  if (hasConfig_) Setup(HomeScreenConfig(currentConfig_));
}

void SectionUIHandler::Setup(const HomeScreenConfig& config) {
  StopScrollHint();
  currentConfig_ = config;
  hasConfig_ = true;
  while (!contentParent->Children().empty()) contentParent->Children().back()->DestroyNow();
  if (!itemPrefab)
    return LogError("[SectionUIHandler] itemPrefab missing for {}", NameOf(config.sectionType));
  if (config.sectionType == SectionType::SpecialRecommendations && !config.HomeScreensList.empty()) {
    const HomeScreenList& first = config.HomeScreensList.front();
    QorvFireBaseEvents::SpecialRecommendation =
        QorvFireBaseEvents::MapSpecialRecommendationAnalytics(NameOf(first.ModeOption), first.sE_EVENT_TYPE);
  }
  for (std::size_t i = 0; i < config.HomeScreensList.size(); ++i)
    Guard(fmt::format("[SectionUIHandler] Failed to spawn item {} for {}", i, NameOf(config.sectionType)),
          [&] { Spawn(config.HomeScreensList[i], static_cast<int>(i)); });
  Arrange();
  StartRoutine(AfterLayout());
}

void SectionUIHandler::Spawn(const HomeScreenList& entry, int position) {
  const bool isMain = mainItemPrefab && (position == 0 || Devices::IsTablet());
  Object* tile = Object::Copy(isMain ? mainItemPrefab.Get() : itemPrefab.Get(), contentParent.Get());
  tile->name =
      fmt::format("{}_Item_UI_{}_SEQ_{}", NameOf(currentConfig_.sectionType), position, entry.Sequence);
  if (auto* item = tile->Get<SectionItemUI>()) item->Init(entry, position);
}

// On large screens the modes stand in one line that scrolls; the other rows have four columns.
void SectionUIHandler::Arrange() {
  const SectionType type = currentConfig_.sectionType;
  const bool isModes = type == SectionType::SpecialRecommendations;
  auto* mosaic = contentParent->Get<TileMosaic>();
  if (Devices::IsTablet()) {
    if (isModes && mosaic) MakeLine(*mosaic, *scroll);
    else if (!isModes && type != SectionType::PlayAndWin && type != SectionType::MoreOfOurGames)
      SetGridConstraintCount(kTabletColumns);
  }
  if (scroll) {
    scroll->horizontal = isModes && Devices::IsTablet();
    scroll->vertical = false;
    scroll->SetHorizontal(0);
  }
  // The row is as high as its tiles, and what stands above them.
  Rect& content = *contentParent->GetRect();
  Layout::RebuildNow(content);
  const Box inRow = content.BoundsIn(*GetObject()->GetRect());
  const float above = GetObject()->GetRect()->Area().max.y - inRow.max.y;
  SetSectionHeight(above + Layout::Wanted(content, 1).preferred);
  MatchTitles(content);
}

void SectionUIHandler::SetGridConstraintCount(int count) {
  if (auto* grid = contentParent->Get<GridLayout>()) grid->SetColumns(count);
}
void SectionUIHandler::SetSectionHeight(float height) { GetObject()->GetRect()->SetHeight(height); }

Routine SectionUIHandler::AfterLayout() {
  co_await NextFrame();
  if (!scroll || !scroll->horizontal || wasHintShown) co_return;
  // It comes once in a run, so not behind a popup or in the moment between two.
  auto isInView = [] { return !MainMenuScript::instance || !MainMenuScript::instance->IsCovered(); };
  do {
    co_await Until(isInView);
    co_await Seconds(kBetweenPopups);
  } while (!isInView());
  PlayScrollHint();
}

void SectionUIHandler::PlayScrollHint() {
  const float hidden = scroll->content->Size().x - scroll->GetObject()->GetRect()->Size().x;
  if (wasHintShown || hidden <= 2) return;
  wasHintShown = true;
  const float end = std::min(kHintWay / hidden, 1.0f);
  scrollHint_ = Sequence(scroll.Get())
                    .Interval(kHintDelay)
                    .Append(tween::Scroll(scroll.Get(), {end, 1}, kHintOut).Ease(Ease::InOutSine))
                    .Interval(kHintHold)
                    .Append(tween::Scroll(scroll.Get(), {0, 1}, kHintBack).Ease(Ease::InOutSine));
  scrollHint_.RealTime();
  // The row stands still while a finger is down: a tap opens the tile that it has touched. A drag ends the hint.
  Pointer::anyPressed.Add(this, [this](const Pointer&) { scrollHint_.Pause(); });
  scroll->dragEnded.Add(this, &SectionUIHandler::StopScrollHint);
  CallRepeating("Hint", 0, 0.05, [this] {
    if (Pointer::Count() > 0) scrollHint_.Pause();
    else scrollHint_.Resume();
    if (!scrollHint_.IsActive()) CancelCalls("Hint");
  });
}

}  // namespace Qorv
