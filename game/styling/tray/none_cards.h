#pragma once
// The last card of a tray: to wear nothing, to have no music, to go alone.
#include "game/foundation/vocabulary.h"
#include "game/styling/tray/tray_card.h"

class NoneCardHandler : public TrayCard {
 public:
  COMPONENT_TYPE(NoneCardHandler)
  void InitCategory(MyGame::Category canvas);
  void OnNoneClicked();

 private:
  bool IsChosen() const override;
  MyGame::Category category = MyGame::Category::None;
};

class NoMusicHandler : public TrayCard {
 public:
  COMPONENT_TYPE(NoMusicHandler)
  void GoAloneHandler();

 private:
  bool IsChosen() const override;
};

class GoAloneCompanionHandler : public TrayCard {
 public:
  COMPONENT_TYPE(GoAloneCompanionHandler)
  void GoAloneHandler();

 private:
  bool IsChosen() const override;
};
