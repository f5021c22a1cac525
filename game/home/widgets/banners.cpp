/*
 * Shows the mini-game banner, the pictures and locks of the two regular modes, and the versus
 * mark. The mini-game is picked once, when its banner is created, and a tap then opens that same
 * pick. The mode pictures, the locks and the mark wait for calls to FlipImage, ShowLocks and
 * HandleMPPatch.
 */
#include "game/home/widgets/banners.h"

#include "engine/object/object.h"
#include "game/foundation/scenes/go.h"
#include "game/persistence/saved.h"

using namespace engine;

COMPONENT(MainMenuMiniGameHandler,
          (miniGameSprites, miniGameImage, miniGameText, miniGameDescText, miniGameButton), ())
COMPONENT(ModeSceneImageHandler,
          (singlePlayerImage, MultiplayerImage, singlePlayer, multiPlayer, singlePlayerLockedPanel,
           singlePlayerUnlockedPanel, multiPlayerLockedPanel, multiPlayerUnlockedPanel, singlePlayerText,
           multiPlayerText),
          (FlipImage))
COMPONENT(MultiplayerPromotion, (multiplayerPatch), (HandleMPPatch))

namespace {
// Both lists follow the order of miniGameSprites, on which OpenGame relies too: 0 is the word
// puzzle, 1 is spot the difference.
constexpr const char* miniGameNames[] = {"word_connect_caps", "stdText"};
constexpr const char* miniGameDescs[] = {"word_connect_desc", "std_tagline"};
}  // namespace

void MainMenuMiniGameHandler::OnCreate() {
  // The parity of the session count becomes the index: session 4 gives 0, session 5 gives 1.
  miniGameIndex = Saved::SessionCount % 2 != 0;
  miniGameButton->clicked.Add(this, &MainMenuMiniGameHandler::OpenGame);
  miniGameImage->SetSprite(miniGameSprites.at(miniGameIndex).Get());
  miniGameText->SetKey(miniGameNames[miniGameIndex]);
  miniGameDescText->SetKey(miniGameDescs[miniGameIndex]);
}

void MainMenuMiniGameHandler::OpenGame() {
  GoTo(miniGameIndex == 0 ? Place::word_connect : Place::spot_the_difference, {.from = "home_banner"});
}

void ModeSceneImageHandler::FlipImage(bool isChanged) {
  // The flag serves as the index, false for entry 0 and true for entry 1, so each list needs both
  // pictures.
  singlePlayer->SetSprite(singlePlayerImage.at(isChanged).Get());
  multiPlayer->SetSprite(MultiplayerImage.at(isChanged).Get());
  if (!isChanged) return;
  multiPlayerLockedPanel->SetAnchoredPosition({592, -354});
  multiPlayerUnlockedPanel->SetAnchoredPosition({628, -366});
  singlePlayerLockedPanel->SetAnchoredPosition({103, -321});
  singlePlayerUnlockedPanel->SetAnchoredPosition({103, -330});
  singlePlayerText->SetAnchoredPosition({-645, 65});
  multiPlayerText->SetAnchoredPosition({585, 28});
}

void ModeSceneImageHandler::ShowLocks(bool isSinglePlayerOpen, bool isMultiPlayerOpen) {
  // Each flag drives a pair of panels in opposite directions, so that one of the two is on.
  singlePlayerLockedPanel->GetObject()->SetActive(!isSinglePlayerOpen);
  singlePlayerUnlockedPanel->GetObject()->SetActive(isSinglePlayerOpen);
  multiPlayerLockedPanel->GetObject()->SetActive(!isMultiPlayerOpen);
  multiPlayerUnlockedPanel->GetObject()->SetActive(isMultiPlayerOpen);
}

void MultiplayerPromotion::OnCreate() {
  // The first one keeps the place; a later one takes itself off its object, so that instance goes
  // on pointing at the first.
  if (instance) GetObject()->Remove(this);
  else instance = this;
}

void MultiplayerPromotion::HandleMPPatch() { multiplayerPatch->SetActive(true); }
