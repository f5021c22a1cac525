/*
 * Chooses the words of the loading overlay and starts loading what comes next. OnStart takes one
 * of two ways: to the profile, which is loaded over the overlay, or onward to the style events
 * with a random picture and text. The back button and stopLoading both end in OnBackButtonHandler,
 * which unloads the overlay.
 */
#include "game/ui/helpers/loading_script.h"

#include "engine/core/random.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/go.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/gamedata/manager/game_manager.h"

using namespace engine;

COMPONENT(LoadingScript, (loadingText, voteText, winnerText, loadindTxt, loadingTextAtr), (stopLoading))

void LoadingScript::OnCreate() {
  Instance = this;
  BackButtonScript::Answer(BackOrder::Screen, this, [this] {
    OnBackButtonHandler();
    return true;
  });
}

void LoadingScript::OnStart() {
  const bool isProfile = Take(RunState::openProfile);
  // What the home screen was asked for.
  constexpr int kVotes = 3, kWinners = 4;
  const int screen = Qorv::GameManager::MainMenuScreenNum;
  // The profile goes before the screen number. Without it 3 shows the votes, 4 the winners and any
  // other number the common text.
  const Label* shown = isProfile            ? loadindTxt.Get()
                       : screen == kVotes   ? voteText.Get()
                       : screen == kWinners ? winnerText.Get()
                                            : loadingText.Get();
  // All four are set, so that one remains whatever the scene had switched on.
  for (const auto& label : {loadingText, voteText, winnerText, loadindTxt})
    label->GetObject()->SetActive(label == shown);
  // The album takes this overlay away when it arrives. It may be there already, below another screen.
  if (isProfile && Scenes::IsOpen("Profile")) return OnBackButtonHandler();
  if (isProfile) return LevelLoader::LoadLevelAdditive("Profile");

  // Range leaves out its upper end, so the size can be passed as it is. An empty list has no index
  // to draw and is passed over.
  if (!loadingTextAtr.empty())
    loadingTextAtr[static_cast<std::size_t>(Random::Range(0, static_cast<int>(loadingTextAtr.size())))]
        ->SetActive(true);
  // Draws from loadingtext_1 to loadingtext_5, as 6 is left out.
  loadingText->SetKey("loadingtext_" + std::to_string(Random::Range(1, 6)));
  GoStraightTo(Place::style_events, {.isOnward = true});
}

void LoadingScript::stopLoading() { OnBackButtonHandler(); }

void LoadingScript::OnBackButtonHandler() { LevelLoader::UnloadAdditive("Loading"); }
