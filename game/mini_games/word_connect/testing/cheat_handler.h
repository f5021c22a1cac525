#pragma once
// For developers, in the scene "WordConnectCheats": opens or forgets levels, and lets a robot play them all.
#include "game/mini_games/word_connect/screens/ui_controller.h"

namespace QorvPlugin::WordConnect::Testing {

class CheatHandler : public engine::Component {
 public:
  COMPONENT_TYPE(CheatHandler)
  engine::Ref<GameController> gameController;
  engine::Ref<ScreenManager> screenManager;
  engine::Ref<engine::Label> configInfo, automatedTestButtonText;
  // Seconds of game time, which runs so much faster during a test.
  float wordDelay = 0.5f, levelCompleteTimeout = 10, gameScreenTimeout = 10, automationTimeScale = 2;

  void ResetProgression();
  void UnlockAllLevels();
  void ShowAllCategories() { screenManager->Show("pack"); }
  // Writes "BonusWordLevels.csv": the levels that have a word with coins.
  void FindBonusWordLevels();

  // --- The robot. It writes a line for each level into "LevelTestReport.txt" ---
  // Starts it for all levels from the running one on, or stops it after the level that it plays.
  void OnClickAutomatedTestButton();
  void UnlockCurrentLevel() { Start(false); }
  bool IsTesting() const { return test_.IsRunning(); }
  void ShareTestReport();

  void OnStart() override;

 private:
  void Start(bool unlockAll);
  engine::Routine UnlockCurrentLevelRoutine(bool unlockAll);
  engine::Routine WaitForScreen(std::string id, float timeout);
  void LogToFileAndConsole(const std::string& message);

  engine::RoutineHandle test_;
  bool stopTesting_ = false;
};

}  // namespace QorvPlugin::WordConnect::Testing
