#pragma once
// The levels of the selected chapter, all on one page, below its progress block. Its scene is the template
// "timed_modes/levels-screen", its rows "timed_modes/level-card".
#include <vector>

#include "engine/ui/label.h"
#include "game/foundation/analytics_names.h"
#include "game/foundation/scenes/back_button.h"
#include "game/levels/buttons/level_button.h"
#include "game/levels/list/events_lists_manager.h"
#include "game/timed_modes/mode_handler.h"
#include "game/ui/flights/currency_transaction_anim.h"

namespace TimedModes {

class ChapterInfo;
class LevelsScreen;
class ProgressBlock;

class ChapterLevelCard : public LevelButton {
 public:
  COMPONENT_TYPE(ChapterLevelCard)
  void initObject(int index, const std::string& tagName) override;
  bool isActive() const override;
  void clickedButton() override;

 protected:
  LevelsScreen& Screen() const;
  // Its own picture, or that of its regular level.
  engine::Routine ShowHeader();
};

class LevelsScreen : public OEventsListsManager {
 public:
  COMPONENT_TYPE(LevelsScreen)
  static constexpr float ButtonHeight = 440;

  engine::Ref<ProgressBlock> progressBlock;
  engine::Ref<ChapterInfo> info;
  engine::Ref<CurrencyTransactionAnim> starAnim;
  engine::Ref<engine::Image> bgImage;
  std::vector<engine::Ref<engine::Image>> head;  // they take the chapter's colour
  // After the last level stands one of the two: all is done, or stars are missing.
  engine::Ref<engine::Object> replayLevelsPatch, promptReplayMessage;

  virtual ModeHandler& Mode() const = 0;
  // "shown", or the tap of a button. A card reports its tap under this name.
  virtual void ReportLevelSelect(GameAction action, const char* buttonName) const = 0;
  virtual const char* PlayButtonName() const = 0;
  // For the reports, of a level that is not played again.
  virtual std::string StartSource() const { return "level_select"; }
  // Whether a level waits for the one before it.
  virtual bool IsPlayedInOrder() const { return true; }

  // Shows the level just played, and flies its stars to the mega reward.
  virtual void CelebrateStars(int count);
  // Shows the word after the last level that fits the progress.
  virtual void UpdateUIPatch();
  void expandContainerAfterComplete();
  void OnClickInfoButton();
  // Opens the info panel, on the first visit of a chapter only.
  virtual void AutoOpenInfoPopup();
  // Whether a panel or another scene lies over the list.
  virtual bool IsCovered() const;
  // Closes what lies over the list, or goes home.
  virtual void HandleBackButton();
  void OpenLastPlayedLevel() override;

  ListProgress Progress() const override;
  float RowHeight() const override { return ButtonHeight; }
  bool IsLevelsDataReady() const override { return Mode().IsLevelsDataReady(); }
  void PlaceClosingPatch(const engine::Box& cell) override;
  engine::Routine scrollToPos(float time) override;
  void AddButtonToContest() override;

  void OnCreate() override;
  void OnStart() override;

 protected:
  virtual void TryInitLevelSelectContent();
  // Else at the level after it.
  virtual bool OpensAtLastPlayed() const { return Mode().NewStars() > 0; }

 private:
  void ShowColours();
  void OnLevelsDataReady();
  float TopOfRow(int row) const;

  bool levelSelectContentInitialized_ = false;
};

}  // namespace TimedModes
