/*
 * Holds what the cards of both modes share: filling a card for a position in the list, showing its
 * lock, recording the choice and reporting taps. A derived card calls Fill with its Mode, and on a
 * tap asks isActive and calls Choose before the level starts. Choose and the reports use the id,
 * levelID and texts that Fill has left, so Fill has to come first.
 */
#include "game/levels/buttons/level_button.h"

#include <fmt/format.h>

#include <utility>

#include "game/analytics/events/first_steps.h"
#include "game/analytics/events/navigation.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/texts/translated.h"
#include "game/gamedata/levels/level_access.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/levels/level_choice.h"
#include "game/levels/list/events_lists_manager.h"
#include "game/persistence/player/qorv_player_state.h"

COMPONENT_BASE(LevelButton, engine::Component,
               (header, themeCard, levelNo, txtEvent, txtDescription, m_TagText, txtScore, scorePatch,
                letsPlay, playAgain, inActivePanel, lockText, tapToContinueButton))

void LevelButton::Fill(int index, const std::string& tagName, const Mode& mode) {
  // id is the position, counted from 0, and levelID is the level that the order table puts there.
  // Texts, header and look go by levelID; the lock and the choice go by id.
  id = index;
  levelID = GameDataManager::GetLevelOrder(CurrentLevel::mode, index);
  levelNo->SetText(fmt::format("{:02}", index + 1));
  txtEvent->SetKey(fmt::format("{}eventname_{}", mode.textPrefix, levelID));
  txtDescription->SetKey(fmt::format("{}eventdescription_{}", mode.textPrefix, levelID));
  m_TagText->SetText(m_TagName = tagName);
  header->Show(levelID, CurrentLevel::mode);
  themeCard->Show(levelID);

  LevelAccess::PassOver(CurrentLevel::mode, index);
  const auto look = QorvPlayerState::GetEventInfo(mode.looks, levelID, false);
  score = look->score;
  wasPlayed = look->isCracked;
  // A played level whose score is 0 gets no score patch, whatever the setting says.
  scorePatch->SetActive(look->isCracked && score > 0 && Saved::EndScreenShowScore == 1);
  txtScore->SetText(mode.scoreText(score));
  // Has to follow the reading of the look, since wasPlayed decides between the two open states.
  ShowLock();
}

bool LevelButton::isActive() const { return LevelAccess::IsOpen(CurrentLevel::mode, id); }

void LevelButton::ShowLock() {
  // Asked anew on each call, so that calling ShowLock again is enough to bring a filled card up to
  // date after an unlock.
  const bool isOpen = isActive();
  inActivePanel->SetActive(!isOpen);
  letsPlay->SetActive(isOpen && !wasPlayed);
  playAgain->SetActive(isOpen && wasPlayed);
  txtDescription->GetObject()->SetActive(isOpen);
  if (!isOpen) lockText->SetText(WhyLocked());
}

// As id counts from 0, it equals the number shown on the card before: card "05" has id 4 and asks
// for level 4.
std::string LevelButton::WhyLocked() const { return Translated("finish_level_to_open", id); }

void LevelButton::Choose() const {
  // Bought style events are played in any order.
  const bool isReplay = wasPlayed || id < list->Progress().played;
  // With 3 levels played, positions 0 to 2 count as replays; position 5 does too if its own look
  // was played.
  LevelChoice::SetSource(isReplay ? "level_select_replay" : "level_select");
  LevelChoice::Choose(id);
  GameDatas::SetTagText(m_TagName);
}

void LevelButton::ReportFirstTap() const {
  // The exchange sets the saved mark and tests its old value in one step, so only the first tap is
  // reported. Both modes share the mark.
  if (std::exchange(Saved::FTUETapLevel, 1) != 1)
    QorvFireBaseEvents::FTUE_Level("ftue_tap_level", id + 1, txtEvent->Text());
}

void LevelButton::ReportLedTap(const char* event) const {
  const std::string& name = GameDataManager::EventsContest(CurrentLevel::mode).EventName(levelID);
  QorvFireBaseEvents::FTUE_Level(event, id + 1, name, GameAction::tap, false);
}

void LevelButton::ReportTap(const char* event, const char* state) const {
  QorvFireBaseEvents::SelectMPSPLevelEvent(event, id + 1, GameAction::tap, "levelselect", state);
}
