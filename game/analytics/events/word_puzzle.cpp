/*
 * Reports the screens, popups, taps and videos of the word puzzle. Nearly every function builds a
 * single Report in one chain, starting with the content name and ending with Send, and marks it
 * with the same minigame name. Nothing is kept between calls, so the caller has to pass the
 * puzzle's own level where the event carries one. CustomParameters let a caller add further fields
 * without a change here.
 */
#include "game/analytics/events/word_puzzle.h"

#include "engine/core/text.h"
#include "game/analytics/mini_game_reports.h"

using analytics::CustomParameters;
using analytics::Report;

namespace {
// Shared by all functions below, so that the puzzle's events can be filtered by one value.
constexpr std::string_view wordPuzzle = QorvFireBaseEvents::EventLabels::WORD_CONNECT_GAME;
}

// The source is the caller's here, while several of the popups below take it from PopupSource.
// Level() and minigame_level are separate fields, the second being the number passed in.
void QorvFireBaseEvents::HowToPlayScreen(Text source, Text action, int minigameLevel, Text buttonName) {
  Report(Events::HOW_TO_PLAY)
      .ContentName()
      .Level()
      .LevelNameGiven()
      .ModeNameByManager()
      .AddGiven("button_name", buttonName)
      .Add("minigame", wordPuzzle)
      .Add("action", action)
      .Add("minigame_level", minigameLevel)
      .Add("source", source)
      .Send();
}

// The only chain here that adds NewTheme.
void QorvFireBaseEvents::LogAbandonLevelPopup(Text action, int minigameLevel, Text buttonName) {
  Report(Events::ABONDON_LEVEL_POPUP)
      .ContentName()
      .LevelNameGiven()
      .ModeNameByManager()
      .NewTheme()
      .AddGiven("button_name", buttonName)
      .Level()
      .Add("minigame_level", minigameLevel)
      .Add("minigame", wordPuzzle)
      .Add("action", action)
      .PopupSource()
      .Send();
}

// Hands over to the common mini game report, so a change to its fields is made there and not in
// this function.
void QorvFireBaseEvents::LogDisplayMiniGameAbandon(Text action, int minigameLevel, Text buttonName) {
  ReportMiniGameAbandon(wordPuzzle, action, minigameLevel, buttonName);
}

// Only the status is lowered, so "Won" and "won" arrive as one value; the action is sent as the
// caller spells it.
void QorvFireBaseEvents::LogDisplayMiniGameGamePlay(Text action, Text status, int minigameLevel,
                                                    Text buttonName,
                                                    const CustomParameters& customParameters) {
  Report(Events::DISPLAY_MINIGAME_GAMEPLAY)
      .ContentName()
      .Level()
      .Add("action", action)
      .LevelNameGiven()
      .ModeNameByManager()
      .PopupSource()
      .Add("minigame", wordPuzzle)
      .Add("minigame_level", minigameLevel)
      .AddGiven("button_name", buttonName)
      .Add(customParameters)
      .Add("status", engine::Lower(status))
      .Send();
}

// A tap has a button by definition, so the name is required and goes through Add; where it may be
// left empty the other functions mostly use AddGiven.
void QorvFireBaseEvents::TapScreenButton(Text buttonName, int minigameLevel,
                                         const CustomParameters& customParameters) {
  Report(Events::TAP_SCREEN_BUTTON)
      .ContentName()
      .Level()
      .ModeNameByManager()
      .Add("button_name", buttonName)
      .PopupSource()
      .Add("minigame", wordPuzzle)
      .Add(customParameters)
      .Add("minigame_level", minigameLevel)
      .Send();
}

// Takes no custom parameters, so a new field for toasts has to be added to this chain.
void QorvFireBaseEvents::DisplayToastPopup(Text action, int minigameLevel, Text popupType, Text buttonName) {
  Report(Events::DISPLAY_TOAST_POPUP)
      .ContentName()
      .Level()
      .Add("action", action)
      .ModeNameByManager()
      .Add("minigame", wordPuzzle)
      .Add("minigame_level", minigameLevel)
      .AddGiven("button_name", buttonName)
      .PopupSource()
      .Add("popup_type", popupType)
      .Send();
}

void QorvFireBaseEvents::LevelClearedScreen(int minigameLevel, Text action, Text buttonName,
                                            const CustomParameters& customParameters) {
  Report(Events::LEVEL_CLEARED_SCREEN)
      .ContentName()
      .Level()
      .ModeNameByManager()
      .Add("action", action)
      .AddGiven("button_name", buttonName)
      .Add("minigame", wordPuzzle)
      .Add(customParameters)
      .PopupSource()
      .Add("minigame_level", minigameLevel)
      .Send();
}

// Sends neither the mode name nor the popup source, unlike LevelClearedScreen, and adds the button
// name even if it is empty.
void QorvFireBaseEvents::LevelInterimScreen(Text buttonName, int minigameLevel, Text action,
                                            const CustomParameters& customParameters) {
  Report(Events::LEVEL_INTERIM_SCREEN)
      .ContentName()
      .Level()
      .Add("action", action)
      .Add("button_name", buttonName)
      .Add("minigame", wordPuzzle)
      .Add(customParameters)
      .Add("minigame_level", minigameLevel)
      .Send();
}

// Uses the same event names as RewardsByWatchVideo; the minigame fields tell the two apart. The
// flag picks only the name, and the second amount is fixed at 0 because the caller can pass coins
// only.
void QorvFireBaseEvents::WatchVideo(bool isAttempt, int level, Text placement, int coins, Text source) {
  Report(isAttempt ? "unlock_item_attempt" : "unlock_item")
      .ContentName()
      .Level()
      .LevelId()
      .ModeNameByManager()
      .Add("type", placement)
      .VideoAction()
      .Currencies(coins, 0)
      .AddGiven("source", source)
      .Add("minigame", wordPuzzle)
      .Add("minigame_level", level)
      .Send();
}

// The popup type is sent as "popup_condition", while DisplayToastPopup sends its own as
// "popup_type". No puzzle level is included.
void QorvFireBaseEvents::DisplayCommonPopup(Text popupType, Text action, Text buttonName,
                                            const CustomParameters& customParameters) {
  Report(Events::DISPLAY_COMMON_POPUP)
      .ContentName()
      .Level()
      .ModeNameByManager()
      .Add("action", action)
      .Add("minigame", wordPuzzle)
      .Add(customParameters)
      .AddGiven("button_name", buttonName)
      .Add("popup_condition", popupType)
      .Send();
}
