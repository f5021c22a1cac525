/*
 * Opens the mini-game hub and reports from which place on screen that happened. Source works the
 * place out from the screens that are open, and the click reports only when it really brings up
 * the hub. When a carousel is attached, a routine started in OnEnable turns its pages endlessly.
 */
#include "game/mini_games/hub/mini_game_button.h"

#include "engine/scene/scenes.h"
#include "engine/tween/objects.h"
#include "game/analytics/events/mini_games.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/scenes/go.h"
#include "game/foundation/scenes/screens.h"
#include "game/foundation/strings.h"
#include "game/mini_games/timers/mini_game_timers_updater.h"

using namespace engine;

COMPONENT(MiniGameButton, (gameScreen, endScreenHud, scroll), (OnMiniGameButtonClick))

GameScreen MiniGameButton::Source() const {
  const auto* result = OpenScreen<ResultScreen>();
  // A store lying over the result hides it, so the button then reports its own place.
  if (!result || Scenes::IsOpen(Strings::SCENE_STORE)) return gameScreen;
  if (result->Page() == GameScreen::chapter_endscreen_1) return GameScreen::chapter_endscreen_1_hud;
  if (gameScreen == GameScreen::level_end_hud) return gameScreen;
  return endScreenHud ? GameScreen::chapter_endscreen_2_hud : GameScreen::chapter_endscreen_2;
}

void MiniGameButton::OnMiniGameButtonClick() {
  if (!NetworkChecks::NetworkAvailable(true)) return;
  // Taken before GoTo, which may change the screens that Source looks at.
  const GameScreen source = Source();
  const auto isHubOpen = [] { return Scenes::WillBeOpen(Strings::SCENE_MINI_GAME_LEVELSELECT); };
  const bool wasUnderStore = isHubOpen();
  GoTo(Place::free_rewards, {.from = std::string(NameOf(source))});
  // A hub that was already there, or that GoTo did not open, is not counted as a visit.
  if (wasUnderStore || !isHubOpen()) return;
  QorvFireBaseEvents::LogMiniGameRewardButton("tap", source, "minigame");
  if (auto* result = OpenScreen<ResultScreen>(); result && source == GameScreen::chapter_endscreen_2)
    result->ReportPage(source, "tap", "minigame");
}

void MiniGameButton::OnEnable() {
  if (scroll) StartRoutine(LeafThrough());
}

Routine MiniGameButton::LeafThrough() {
  co_await NextFrame();  // the pages have their size
  if (scroll->PageCount() == 0) scroll->Refresh();
  scroll->DisableScroll();
  const auto pages = scroll->Get<ScrollView>()->content->GetObject()->Children();
  // The step is in the loop's last clause, so the starting page is handled before any turning.
  // Three pages go 0, 1, 2, 0.
  for (int page = scroll->CurrentPage();; scroll->LerpToPage(page = (page + 1) % scroll->PageCount())) {
    if (MiniGameTimersUpdater::IsMiniGameUnlocked(page)) {
      Object* picture = pages[static_cast<std::size_t>(page)]->Children().front();
      co_await tween::PunchRotation(picture, {0, 0, 15}, 1).Delay(1).Ease(Ease::InQuad);
    }
    // The shake above is awaited first, so a page that can be played stays longer than a locked
    // one.
    co_await Seconds(3);
  }
}
