#pragma once
// A card of the style diary or of the style events: it shows a level, and starts it or says why it is locked.
#include <string>

#include "engine/ui/label.h"
#include "game/content/headers/header_picture.h"
#include "game/levels/list/pooled_button.h"
#include "game/levels/theme_card.h"

class LevelButton : public PooledButton {
 public:
  COMPONENT_TYPE(LevelButton)

  engine::Ref<EventHeaderPicture> header;
  engine::Ref<ThemeCard> themeCard;
  engine::Ref<engine::Label> levelNo, txtEvent, txtDescription, m_TagText, txtScore;
  engine::Ref<engine::Object> scorePatch;
  // One of the three shows: on open levels, on those that were played, on locked ones.
  engine::Ref<engine::Object> letsPlay, playAgain, inActivePanel;
  engine::Ref<engine::Label> lockText;
  engine::Ref<engine::Object> tapToContinueButton;  // points a new player at the first level

  // Whether the level can be played.
  virtual bool isActive() const;
  virtual void clickedButton() = 0;

 protected:
  // What differs between the modes.
  struct Mode {
    const char* textPrefix;
    MyGame::EventCategory looks;
    std::string (*scoreText)(float score);
  };
  void Fill(int index, const std::string& tagName, const Mode& mode);
  void ShowLock();
  // What opens this level.
  virtual std::string WhyLocked() const;
  void ReportFirstTap() const;
  // To a new player who follows the pointer.
  void ReportLedTap(const char* event) const;
  void ReportTap(const char* event, const char* state) const;
  // Points the game at this level.
  void Choose() const;

  int id = 0;       // the position in the list
  int levelID = 0;  // the level there
  float score = 0;  // the player's best, of 10
  bool wasPlayed = false;
  bool isTriggered = false;  // the pointer has been reported

 private:
  std::string m_TagName;
};
