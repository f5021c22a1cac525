/*
 * Builds a scrolling list of chapter cards and leads a tap on one into its chapter. OnCreate makes
 * a card for each index from Order, and only then reports the screen, since Status reads the
 * cards. A card's tap goes back to Choose, which notes the scroll position before it enters the
 * chapter; RestoreScroll glides there when the screen is next created.
 */
#include "game/timed_modes/screens/chapters_screen.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/object/object.h"
#include "game/foundation/constants/run_state.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/state/game_datas.h"
#include "game/ui/helpers/move_up_scroll_helper.h"

using namespace engine;
using Qorv::GameManager;

namespace TimedModes {

COMPONENT(ChapterCard, (art, title, stars, slider, ring, playButtonTextUI, ReplayButtonTextUI, handClick),
          (inOnClickButton))
COMPONENT_BASE(ChaptersScreen, Component, (scrollRect, moveUpObject, cardPrefab, UIsRequiredForFeatured))

namespace {
const char* StatusOf(bool isComplete) { return isComplete ? "complete" : "incomplete"; }
}  // namespace

// --- A card ---

void ChapterCard::setData(ChaptersScreen& screen, int index) {
  screen_ = &screen;
  selectedIndex = index;
  const ModeHandler& mode = screen.Mode();
  const ChapterMeta& chapter = *mode.ChapterAt(index);
  // Read unchecked: OnCreate passes only indices for which Order has found progress.
  const ChapterProgress progress = *mode.ProgressAt(index);
  title->SetKey(mode.TitleKey(index));
  art->Show(mode.CardArt(index));

  isCompleted = mode.IsCompleted(index);
  playButtonTextUI->SetActive(!isCompleted);
  ReplayButtonTextUI->SetActive(isCompleted);
  ring->Show(progress.levelsPlayed, chapter.LevelCount(), isCompleted);
  const auto needed = static_cast<float>(chapter.config.Mega().starsRequired);
  // Stars beyond what the mega reward needs are cut off, so the slider ends at 1: 35 stars with 30
  // needed count as 30.
  const float collected = std::min(progress.TotatlStarsActual(), needed);
  slider->SetValue(collected / needed);
  stars->SetText(fmt::format("{}/{}", collected, needed));
}

void ChapterCard::inOnClickButton() { screen_->Choose(*this); }

// --- The screen ---

void ChaptersScreen::OnCreate() {
  RunState::tutorialVisible = true;
  for (int index : Order()) {
    Object* card = Object::Copy(cardPrefab.Get(), scrollRect->content->GetObject());
    // The name carries the place in the set, not on the screen: with the order 1, 2, 0 the first
    // card is Chapter_1.
    card->name = fmt::format("Chapter_{}", index);
    cards.emplace_back(card->Get<ChapterCard>())->setData(*this, index);
  }
  if (!HasFeaturedLayout())
    for (const Ref<Object>& element : UIsRequiredForFeatured) element->SetActive(false);
  ReportScreen(Status(), "shown", "");
  StartRoutine(RestoreScroll());
  GameDatas::isLoadingDone = true;
}

std::vector<int> ChaptersScreen::Order() const {
  std::vector<int> order;
  for (int index = 0; index < Mode().ChapterCount(); ++index)
    if (Mode().ProgressAt(index) && IsListed(index)) order.push_back(index);
  // An unfinished chapter counts as -1 and so comes before finished ones; the stable sort keeps
  // such ties in set order. Chapters 0, 1 and 2 with the keys 500, -1 and 300 come out as 1, 2, 0.
  std::ranges::stable_sort(order, {}, [this](int index) {
    const ChapterProgress progress = *Mode().ProgressAt(index);
    return progress.IsPlayedThrough() ? progress.completedAtTime : -1;
  });
  return order;
}

const char* ChaptersScreen::Status() const {
  // Without cards all_of is true, so an empty screen counts as complete.
  return StatusOf(
      std::ranges::all_of(cards, [this](auto& card) { return Mode().IsMegaClaimed(card->selectedIndex); }));
}

void ChaptersScreen::Choose(const ChapterCard& card) {
  if (!MayChoose() || Mode().IsEntering()) return;
  ReportChoice(card.selectedIndex, StatusOf(card.isCompleted));
  ScrolledPostion() = scrollRect->Position().y;
  Mode().EnterChapter(card.selectedIndex);
}

std::string ChaptersScreen::BackSource(const std::string& source, const char* otherwise) {
  return source == "super_prize_next" || source.starts_with("superprize_popup") ? source : otherwise;
}

// --- Scrolling ---

void ChaptersScreen::OnUpdate() {
  MoveUpScrollHelper::UpdateVisibility(scrollRect.Get(), moveUpObject.Get());
}

Routine ChaptersScreen::RestoreScroll() {
  co_await EndOfFrame();
  // A saved -0.1 is raised to 0, the opposite end from MoveUp's 1; at 1 or more no glide starts.
  if (ScrolledPostion() < 1) GlideTo(std::max(ScrolledPostion(), 0.f), 0.05f);
}

void ChaptersScreen::MoveUp() {
  GlideTo(1, 0.3f);
  ReportScreen(Status(), "tap", "move_up");
}

void ChaptersScreen::GlideTo(float position, float seconds) {
  // An earlier glide and the list's own momentum would pull against the new one, so both are
  // stopped first.
  tween_.Kill();
  scrollRect->SetSpeed({0, 0});
  tween_ = Tween::To(this, scrollRect->Position().y, position, seconds,
                     [this](float now) { scrollRect->SetVertical(now); });
}

}  // namespace TimedModes
