#pragma once
// The way from the home screen into design mode, and the pages that explain it: once before the first design, and
// in a level whenever the player asks.
#include "engine/object/component.h"
#include "engine/ui/label.h"
#include "engine/ui/scroll_view.h"

class MYDFtueScreen : public engine::Component {
 public:
  COMPONENT_TYPE(MYDFtueScreen)
  bool isFromgameplay = false;
  engine::Ref<engine::Pager> scrollSnap;
  engine::Ref<engine::Label> nextLabel;
  engine::Ref<engine::Object> marks;  // one for each page

  // Starts a design; the first time after the pages.
  static void EnterFromHome();
  static bool IsActive();

  void OnClickNext();
  void OnClickClose() { StartGameplay(true); }

  void OnCreate() override;
  void OnEnable() override;

 private:
  void OnPageChanged(int page);
  void StartGameplay(bool closeClicked);
};

// The plain button of the home screen.
class MYDChapterSelectBanner : public engine::Component {
 public:
  COMPONENT_TYPE(MYDChapterSelectBanner)
  void OnClickedMYDChapterSelect();
  void OnEnable() override;
};
