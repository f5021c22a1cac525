#pragma once
// The plain banners, which the home screen shows when its page cannot be built.
#include <string>
#include <vector>

#include "engine/ui/button.h"
#include "engine/ui/image.h"
#include "engine/ui/label.h"

// The word puzzle in one session, spot the difference in the next. Its lists have them in this order.
class MainMenuMiniGameHandler : public engine::Component {
 public:
  COMPONENT_TYPE(MainMenuMiniGameHandler)
  std::vector<engine::Ref<engine::Sprite>> miniGameSprites;
  engine::Ref<engine::Image> miniGameImage;
  engine::Ref<engine::Label> miniGameText, miniGameDescText;
  engine::Ref<engine::Button> miniGameButton;

  void OpenGame();

 private:
  void OnCreate() override;
  std::size_t miniGameIndex = 0;
};

// The pictures and marks of the two regular modes.
class ModeSceneImageHandler : public engine::Component {
 public:
  COMPONENT_TYPE(ModeSceneImageHandler)
  std::vector<engine::Ref<engine::Sprite>> singlePlayerImage, MultiplayerImage;  // as usual, and flipped
  engine::Ref<engine::Image> singlePlayer, multiPlayer;
  engine::Ref<engine::Rect> singlePlayerLockedPanel, singlePlayerUnlockedPanel, multiPlayerLockedPanel,
      multiPlayerUnlockedPanel, singlePlayerText, multiPlayerText;

  // The second pictures, with marks and captions where these leave room.
  void FlipImage(bool isChanged);
  void ShowLocks(bool isSinglePlayerOpen, bool isMultiPlayerOpen);
};

// The mark that calls attention to the versus levels.
class MultiplayerPromotion : public engine::Component {
 public:
  COMPONENT_TYPE(MultiplayerPromotion)
  static inline engine::Ref<MultiplayerPromotion> instance;
  engine::Ref<engine::Object> multiplayerPatch;

  void HandleMPPatch();

 private:
  void OnCreate() override;
};
