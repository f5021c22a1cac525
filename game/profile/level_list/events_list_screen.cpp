/*
 * Lists the levels of the running mode on a small pool of cards that are used again as the list
 * moves. At start the screen makes the pool, sets the height of the content, loads a first window
 * of levels and scrolls to the current one; after that it begins to follow the scrolling. Movement
 * of the list or a page button turns the window, and its levels are written over the cards they
 * fall on. The pool must come first, as making it measures the row height that placing and
 * scrolling use.
 */
#include "game/profile/level_list/events_list_screen.h"

#include <fmt/format.h>

#include <algorithm>
#include <utility>

#include "engine/core/log.h"
#include "engine/object/object.h"
#include "game/content/headers/header_picture.h"
#include "game/foundation/constants/level_rules.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/constants/tunables.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/go.h"
#include "game/gamedata/levels/level_access.h"
#include "game/gamedata/levels/style_event_access.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/timed_modes/mode_handler.h"

using namespace engine;
using MyGame::EventCategory;
using Qorv::GameManager;

COMPONENT(EventsLevelUIPrefab,
          (m_levelNoText, m_eventNameText, m_eventDescriptionText, m_scoreText, m_lockedPanel, m_tickImage,
           m_eventHeaderImage),
          ())
COMPONENT(ScrollContentHandler, (m_scrollRect, m_columnCount), ())
COMPONENT(EventsListScreen, (m_eventsLevelUIPrefab, m_scrollContentHandler),
          (LoadNext, LoadPrev, OnClickBack))

namespace {

ListProgress ProgressIn(GameMode mode) {
  const int levels = LevelRules::GetMaxLevel(mode);
  if (mode == GameMode::Multiplayer) {
    // With everything open there is no next level to point at, so the number of levels stands in
    // for it.
    const bool areAllOpen = Saved::Default_MP_LevelsUnlocked == levels;
    return {levels, areAllOpen ? levels : StyleEventAccess::Now().next, Saved::LAST_PLAYED_LEVEL};
  }
  // Modes other than single player start from 0. Where a mode has a handler with a running
  // chapter, the chapter's count replaces this one.
  int played = mode == GameMode::SinglePlayer ? +Saved::LevelsPlayed : 0;
  if (const auto* handler = TimedModes::ModeHandler::Of(mode))
    if (const auto chapter = handler->Progress()) played = chapter->levelsPlayed;
  return {levels, played, played};
}

}  // namespace

// --- A card ---

void EventsLevelUIPrefab::InitLevelDetails(int level) {
  const GameMode mode = CurrentLevel::mode;
  const bool isVersus = mode == GameMode::Multiplayer;
  // In any other mode the card keeps what it showed before.
  if (!isVersus && mode != GameMode::SinglePlayer && mode != GameMode::SpecialEvents)
    return LogError("QORV_ERROR: Something went wrong in EventsLevelUIPrefab.InitLevelDetails()");
  // Two numbers are in use here: access goes by the position in the list, while texts, header
  // picture and saved result go by the id found at that position. The player sees the position
  // counted from 1, so position 0 reads "01".
  id = level;
  levelId = GameDataManager::GetLevelOrder(mode, id);
  const char* prefix = isVersus ? "mp_" : "";
  m_levelNoText->SetText(fmt::format("{:02}", id + 1));
  m_eventNameText->SetKey(fmt::format("{}eventname_{}", prefix, levelId));
  m_eventDescriptionText->SetKey(fmt::format("{}eventdescription_{}", prefix, levelId));
  m_eventHeaderImage->Show(levelId, isVersus ? mode : GameMode::SinglePlayer);

  LevelAccess::PassOver(mode, id);
  const auto look = QorvPlayerState::GetEventInfo(
      isVersus ? EventCategory::OnlineContest : EventCategory::StyleDiary, levelId, false);
  // The tick needs a score as well as the mark. The format drops trailing zeros: 8.0 reads "8" and
  // 7.5 stays "7.5".
  m_tickImage->SetActive(look->isCracked && look->score > 0);
  m_scoreText->SetText(fmt::format("{:g}", look->score));
  // A level with a score shows no lock, even when it does not count as open.
  m_lockedPanel->SetActive(!LevelAccess::IsOpen(mode, id) && look->score <= 0);
}

// --- The list ---

void ScrollContentHandler::InitPoolObject(const Object& spawnPrefab) {
  // To be called once: another 15 cards would change the card that each level falls on.
  constexpr int kPoolSize = 15;
  for (int made = 0; made < kPoolSize; ++made)
    m_poolObjects.emplace_back(Object::Copy(&spawnPrefab, m_scrollRect->content->GetObject()))
        ->SetActive(false);
  // Measured on a copy inside the content, and needed before any card is placed.
  itemHeight = m_poolObjects.front()->GetRect()->Size().y;
}

void ScrollContentHandler::ExpandContainer(int levels) {
  // Rounds up, so that a last row that is not full still gets its height: 31 levels in 2 columns
  // make 16 rows.
  m_scrollRect->content->SetHeight(itemHeight *
                                   static_cast<float>((levels + m_columnCount - 1) / m_columnCount));
}

void ScrollContentHandler::LoadEventsLevels(LevelWindow window) {
  const auto share = [this](int column) {
    return static_cast<float>(column) / static_cast<float>(m_columnCount);
  };
  // The end is not included. A window of more than 15 levels would write its later levels over its
  // earlier ones, since level 17 takes the same card as level 2.
  for (int index = window.start; index < window.end; ++index) {
    Object& card = *m_poolObjects[index % m_poolObjects.size()];
    // With 3 columns and rows 100 high, index 7 lands in column 1 of row 2. It spans one third to
    // two thirds of the width, from 200 to 300 below the top edge.
    const int column = index % m_columnCount;
    const float top = -itemHeight * static_cast<float>(index / m_columnCount);
    Rect& place = *card.GetRect();
    place.SetAnchors({share(column), 1}, {share(column + 1), 1});
    place.SetOffsetMin({0, top - itemHeight});
    place.SetOffsetMax({0, top});
    card.name = std::to_string(index);
    card.SetActive(true);
    card.Get<EventsLevelUIPrefab>()->InitLevelDetails(index);
  }
}

void ScrollContentHandler::AutoScrollToItem(int itemIndex) {
  Rect& content = *m_scrollRect->content;
  // The furthest scroll that still fills the view, or 0 when the content is shorter than that. 20
  // rows of 100 in a view of 600 give 1400, so row 18 stops there and not at 1800.
  const float last = std::max(content.Size().y - content.Parent()->Size().y, 0.0f);
  // What is left of a fling would carry the list away from the item again.
  m_scrollRect->SetSpeed({0, 0});
  content.SetAnchoredY(std::clamp(itemHeight * static_cast<float>(itemIndex / m_columnCount), 0.0f, last));
}

float ScrollContentHandler::ScrolledItems() const {
  // The reverse of the placing: scrolled by 250 with rows of 100 in one column, it gives 2.5.
  return m_scrollRect->content->AnchoredPosition().y / itemHeight * static_cast<float>(m_columnCount);
}

// --- The screen ---

void EventsListScreen::OnCreate() {
  GameDataManager::Init();
  RunState::AppRatorShown = RunState::PNSPopupShown = false;
  // Must be settled before OnStart, which takes the progress and the number of levels from this
  // mode.
  if (CurrentLevel::mode == GameMode::NONE) CurrentLevel::mode = GameMode::SinglePlayer;
  BackButtonScript::Answer(BackOrder::Screen, this, [this] {
    OnClickBack();
    return true;
  });
}

void EventsListScreen::OnStart() {
  const GameMode mode = CurrentLevel::mode;
  const ListProgress progress = ProgressIn(mode);
  m_scrollContentHandler->InitPoolObject(*m_eventsLevelUIPrefab);
  m_scrollContentHandler->ExpandContainer(progress.levels);

  // Reading the diary's flag also clears it, so its next opening is no first visit. The versus
  // flag is only read here.
  const bool isFirstVisit = mode == GameMode::Multiplayer ? Saved::IsFirstStyleEvent
                                                          : std::exchange(Saved::IsFirstStyleDiary, false) &&
                                                                mode == GameMode::SinglePlayer;
  Load(LevelWindow::Opening(progress, isFirstVisit), LevelWindow::kFirstPage);
  // Comes after loading, which sets window_: the view goes at most two levels past the window's
  // start, where cards have been filled.
  m_scrollContentHandler->AutoScrollToItem(isFirstVisit ? 0
                                                        : std::min(progress.CurrentRow(), window_.start + 2));
  // Taken before listening, so that the scroll to the current level does not count as a swipe.
  scrolled_ = m_scrollContentHandler->ScrolledItems();
  m_scrollContentHandler->Get<ScrollView>()->scrolled.Add(this, [this](glm::vec2) { FollowScroll(); });
}

void EventsListScreen::Load(LevelWindow window, int pageSize) {
  Tunables::SinglePlayerLevelPool = pageSize;
  m_scrollContentHandler->LoadEventsLevels(window_ = window);
}

void EventsListScreen::LoadEventDetails(int direction) {
  const LevelWindow page =
      window_.Turned(direction, LevelWindow::kPage, LevelRules::GetMaxLevel(CurrentLevel::mode));
  // A turn that changes nothing writes no cards.
  if (page != window_) Load(page, LevelWindow::kPage);
}

void EventsListScreen::TurnTo(int direction) {
  LoadEventDetails(direction);
  m_scrollContentHandler->AutoScrollToItem(window_.start);
  // Measures anew, or the jump to the page's start would be read as a swipe and could turn another
  // page.
  scrolled_ = m_scrollContentHandler->ScrolledItems();
}

// By the list's own movement, not by the finger's: one that was flung must not run into empty rows.
void EventsListScreen::FollowScroll() {
  constexpr float kRowsBehind = 2;
  const float before = std::exchange(scrolled_, m_scrollContentHandler->ScrolledItems());
  // Positive when the list moves back towards its start. From 12 to 10.5 the swipe is 1.5 and the
  // place tested is 8.5; from 10.5 to 12 it is -1.5, tested at 12.
  const float swipe = before - scrolled_;
  if (const int direction = window_.Swiped(swipe, swipe > 0 ? scrolled_ - kRowsBehind : scrolled_))
    LoadEventDetails(direction);
}

void EventsListScreen::OnClickBack() { GoStraightTo(Place::home); }
