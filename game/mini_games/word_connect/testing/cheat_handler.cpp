/*
 * Developer tools that change the progress held by the game controller, list the levels with
 * coined words, and play levels by themselves. The robot is a routine that feeds each word of the
 * active level to the controller, waits for the result screen, has that screen open the next
 * level, and repeats. It depends on the screen ids to see how far the game has come, and gives up
 * when a wait runs out. Its results go to the console, a label and a report file that can be
 * shared.
 */
#include "game/mini_games/word_connect/testing/cheat_handler.h"

#include <algorithm>

#include "engine/files/files.h"
#include "engine/files/places.h"
#include "engine/time/clock.h"
#include "game/foundation/texts/text_localization.h"
#include "game/mini_games/word_connect/screens/result_screens.h"
#include "platform/share/share_sheet.h"

using namespace engine;

namespace QorvPlugin::WordConnect::Testing {

COMPONENT(CheatHandler, (gameController, screenManager, configInfo, automatedTestButtonText),
          (ResetProgression, UnlockAllLevels, ShowAllCategories, FindBonusWordLevels,
           OnClickAutomatedTestButton, UnlockCurrentLevel, ShareTestReport))

namespace {

std::string LogFilePath() { return Places::Persistent() + "/LevelTestReport.txt"; }

}  // namespace

// Begins a new report, to which the test runs since this start are then appended.
void CheatHandler::OnStart() {
  Files::Write(LogFilePath(), "[Level Tester] Automated Level Testing Report\n\n");
}

void CheatHandler::ResetProgression() {
  gameController->DebugDisableLocking = false;
  gameController->LastCompletedLevelNumber = 0;
  configInfo->SetText("Progression reset");
}

void CheatHandler::UnlockAllLevels() {
  gameController->DebugDisableLocking = true;
  // One less than the count, so that the last level is still the next to play: of 100 levels, 99
  // count as completed and the play button offers the 100th.
  gameController->LastCompletedLevelNumber = gameController->Levels().levelCount - 1;
  configInfo->SetText("Unlocked All levels");
}

void CheatHandler::FindBonusWordLevels() {
  std::string table =
      "Game Level Number,Pack Name,Pack Level Number,Category Name,Category Level Number,Bonus Word\n";
  // Level numbers start at 1, and the first number without a place ends the loop.
  for (int level = 1; const auto place = gameController->Levels().Find(level); ++level) {
    // A level that fails to load yields no words and is passed over like one without coins.
    const auto words = place->Load().value_or(LevelData()).Words;
    // Finds the first word with coins; further ones in the same level are not listed.
    auto bonus = std::ranges::find_if(words, [](const WordData& word) { return !word.CoinIndices.empty(); });
    if (bonus == words.end()) continue;
    table += fmt::format(
        "{},{},{},{},{},{}\n", level, TextLocalization::GetTextInEnglish(place->packInfo->packName),
        place->PackLevelNumber(), TextLocalization::GetTextInEnglish(place->categoryInfo->displayName),
        place->CategoryLevelNumber(), bonus->Word);
  }
  const std::string path = Places::Persistent() + "/BonusWordLevels.csv";
  configInfo->SetText(
      (Files::Write(path, table) ? "Bonus Word Levels saved to " : "Failed to write CSV file: ") + path);
}

// --- The robot ---

void CheatHandler::OnClickAutomatedTestButton() {
  // This just sets a flag, which the routine reads between levels, so the button keeps its stop
  // text until then.
  if (IsTesting()) stopTesting_ = true;
  else Start(true);
}

void CheatHandler::Start(bool unlockAll) {
  if (IsTesting()) return;
  stopTesting_ = false;
  test_ = StartRoutine(UnlockCurrentLevelRoutine(unlockAll));
}

Routine CheatHandler::UnlockCurrentLevelRoutine(bool unlockAll) {
  // The destructor restores normal speed and the button text on every way out of the routine,
  // including the early returns. The label is checked because it may be gone by then.
  struct Running {
    Ref<Label> button;
    ~Running() {
      Time::scale = 1;
      if (button) button->SetText("Start Automated Test");
    }
  } running{automatedTestButtonText};
  automatedTestButtonText->SetText("Stop Automated Test");
  Time::scale = automationTimeScale;

  while (!stopTesting_) {
    if (!gameController->CurrentActiveLevel())
      co_return LogToFileAndConsole("Level UNKNOWN Fail - GameController or CurrentActiveLevel is null.");
    const int level = gameController->LevelNumber();
    // Loops over a copy, because the active level may change while the routine waits between
    // words.
    for (const WordData& word : std::vector(gameController->CurrentActiveLevel()->puzzle.Level().Words)) {
      gameController->OnWordSelected(word.Word);
      co_await Seconds(wordDelay);
    }
    co_await WaitForScreen("level_complete", levelCompleteTimeout);
    // The wait doesn't tell whether it timed out, so the type of the current screen decides.
    // Screens derived from this one, such as the one for a chapter, pass too.
    auto* result = dynamic_cast<LevelCompleteScreen*>(screenManager->CurrentScreen());
    if (!result)
      co_return LogToFileAndConsole(
          fmt::format("Level {} Fail - Level did not complete in {}s.", level, levelCompleteTimeout));
    LogToFileAndConsole(fmt::format("Level {} Pass", level));
    if (!unlockAll || level == gameController->Levels().levelCount) co_return;

    result->PlayNextLevelSilently();
    co_await WaitForScreen("game", gameScreenTimeout);
    if (screenManager->CurrentScreenId() != "game")
      co_return LogToFileAndConsole(
          fmt::format("Level {} Fail - Game screen did not load in {}s.", level, gameScreenTimeout));
    // After level 12, arriving at 14 logs 13 as failed and the test goes on with 14. If the number
    // is still 12 there is nothing further to play, and the routine ends below.
    if (gameController->LevelNumber() != level + 1)
      LogToFileAndConsole(fmt::format("Level {} Fail - Its file cannot be played.", level + 1));
    if (gameController->LevelNumber() <= level) co_return;
    co_await Seconds(1);
  }
}

// The id is taken by value, since a routine can outlive the argument it was called with. Returns
// on arrival or timeout alike, so callers check the screen themselves.
Routine CheatHandler::WaitForScreen(std::string id, float timeout) {
  const double end = Time::Now() + timeout;
  co_await Until([&] { return screenManager->CurrentScreenId() == id || Time::Now() > end; });
}

void CheatHandler::LogToFileAndConsole(const std::string& message) {
  LogInfo("[Level Tester] {}", message);
  configInfo->SetText(message);
  Files::Append(LogFilePath(), message + "\n");
}

void CheatHandler::ShareTestReport() {
  constexpr std::size_t kLongest = 4000;
  auto report = Files::ReadText(LogFilePath());
  if (!report) return LogError("[Level Tester] No log file found to share.");
  // Shortens just the text of the message; the file is handed over by its path, in full.
  if (report->size() > kLongest)
    *report = report->substr(0, kLongest) + "\n\n[Report truncated. Full report is attached.]";
  platform::ShowShareSheet({LogFilePath(), *report, "Automated Level Test Report"});
}

}  // namespace QorvPlugin::WordConnect::Testing
