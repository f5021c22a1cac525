/*
 * Finds a level, opens it and dresses it through the screen, from the first tray to the scene that
 * follows. The functions share the running level through InGameScript::instance: OpenLevel waits
 * for a new one, the dressing steps read it, and Submit waits until it is gone. PlayToTheEnd shows
 * the order they need. Hints can cover the buttons, so DismissTips runs between most steps.
 */
#include "tests/support/styling.h"

#include <algorithm>

#include "engine/render/screen.h"
#include "engine/ui/rect.h"
#include "game/foundation/constants/level_rules.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/levels/level_choice.h"
#include "game/persistence/saved.h"
#include "game/styling/in_game_script.h"
#include "game/styling/side_panel/rail.h"
#include "game/styling/side_panel/side_panel_ui_handler.h"
#include "game/styling/tray/canvas_options.h"
#include "game/styling/tray/thumbnail_script.h"
#include "tests/support/journey.h"

using namespace engine;
using MyGame::Category;

namespace styling {
namespace {

// The test function gets the level's id, but the result is its position in the mode's order, which
// is what OpenLevel takes. Throws when no level fits.
int FirstLevel(GameMode mode, const std::function<bool(EventsContestScriptableObject&, int id)>& fits) {
  GameDataManager::Init();
  for (int position = 0; position < LevelRules::GetMaxLevel(mode); ++position)
    if (fits(GameDataManager::EventsContest(mode), GameDataManager::GetLevelOrder(mode, position)))
      return position;
  throw PlayerError("there is no such level");
}

glm::vec2 MiddleOf(const ThumbnailScript& card) {
  const auto corners = card.GetObject()->GetRect()->WorldCorners();
  // Corners 0 and 2 lie opposite each other, so their mean is the centre: (100, 200) and (300,
  // 400) give (200, 300).
  return (corners[0] + corners[2]) / 2.f;
}

// A card in sight that the customer loves or has asked for: the first one alone wins few duels.
int LovedCard(Playtest& game) {
  game.WaitFor([] { return !Object::FindAll<ThumbnailScript>().empty(); }, 3);
  const auto cards = Object::FindAll<ThumbnailScript>();
  const auto asked = InGameScript::instance->GetRelevant();
  for (int card = 0; card < std::ssize(cards); ++card)
    if (const std::string item = cards[card]->itemId();
        MiddleOf(*cards[card]).x < Screen::Size().x &&
        (InGameScript::instance->IsMustHave(item) || std::ranges::count(asked, item)))
      return card;
  // With no match the first card serves, so the caller still has one to tap.
  return 0;
}

}  // namespace

// Makes at most one tap, so the order of the names is their priority. A PlayerError from one name
// only moves on to the next; false means that nothing was tapped.
bool TapAny(Playtest& game, std::initializer_list<const char*> names) {
  for (const char* name : names) {
    try {
      if (!game.IsShown(name)) continue;
      game.Tap(name);
      return true;
    } catch (const PlayerError&) {
    }
  }
  return false;
}

int LevelWith(Category canvas, GameMode mode) {
  return FirstLevel(
      mode, [&](auto& levels, int id) { return std::ranges::count(levels.Category(id), canvas) > 0; });
}

int LevelOf(MyGame::LevelType type, GameMode mode) {
  return FirstLevel(mode, [&](auto& levels, int id) { return levels.GetLevelType(id) == type; });
}

void Arrive(Playtest& game) {
  journey::PlayFirstRun(game);
  Saved::LevelsPlayed = 40;
}

void OpenLevel(Playtest& game, int position, GameMode mode) {
  // Without loaded game data there is no level to start, so the first run is played beforehand.
  if (!Qorv::GameManager::isLoaded) Arrive(game);
  CurrentLevel::mode = mode;
  LevelChoice::Choose(position);
  LevelChoice::SetSource("level_select");
  Qorv::GameManager::StartLevel();
  // The previous level may still be in place after StartLevel; comparing with it keeps the loop
  // from taking the old one for the new.
  const Ref<InGameScript> last = InGameScript::instance;
  for (int tries = 0; !InGameScript::instance || InGameScript::instance == last; ++tries) {
    // 100 rounds of 0.3 seconds make about 30 seconds before giving up.
    if (tries == 100) throw PlayerError("the level does not open");
    game.Wait(0.3);
    TapAny(game, {"Tips/Continue", "FirstCard/First", "Main/Cool", "Main/Start"});
  }
  game.WaitFor([] { return !std::ranges::count(LevelLoader::ActiveScene, "GameplayLoading"); });
  game.Wait(0.1);
}

void DismissTips(Playtest& game) {
  // One hint may follow another, so this looks up to five times and returns at the first look that
  // finds none. The first wait is longer, to let a hint appear.
  for (int tips = 0; tips < 5; ++tips) {
    game.Wait(tips == 0 ? 0.9 : 0.5);
    if (std::ranges::count(LevelLoader::ActiveScene, "PopUp")) game.PressBack();
    else if (game.IsShown("ToastBack") || game.IsShown("ClosetTip")) game.TapAt({20, 20});
    else if (!TapAny(game, {"JewelleryHint/Panel/Close", "TimerTutorial/Panel/Ok", "CompanionWord",
                            "FilterHelp", "FirstDanceIntroduction/Panel/Close"}))
      return;
  }
}

void OpenCanvas(Playtest& game, Category canvas) {
  if (TapAny(game, {"Notch"})) game.Wait(0.4);
  SidePanelUIHandler& panel = *InGameScript::instance->m_sidePanelUIHandler;
  CanvasOptions* tab = panel.TabOf(canvas);
  if (!tab) throw PlayerError("the level has no such canvas");
  // The tab may be scrolled out of sight, where a tap would not reach it.
  panel.ScrollSelectedIntoView(tab);
  game.Wait(0.3);
  game.Tap(tab->GetObject()->Path());
  DismissTips(game);
}

std::string TapCard(Playtest& game, int card) {
  game.WaitFor([&] { return std::ssize(Object::FindAll<ThumbnailScript>()) > card; }, 3);
  const Ref<ThumbnailScript> chosen = Object::FindAll<ThumbnailScript>()[card];
  // Taken before the tap, so it is the id of the card as it was shown.
  const std::string item = chosen->itemId();
  game.TapAt(MiddleOf(*chosen));
  game.Wait(0.4);
  return item;
}

void DressEveryCanvas(Playtest& game) {
  InGameScript& level = *InGameScript::instance;
  if (TapAny(game, {"StartToast"})) game.Frame();
  DismissTips(game);
  while (!level.AllCanvasesVisited()) {
    // A canvas that already has an item is left as it is, and in AI mode no card is tapped at all.
    if (!level.isAiModeSelected && !level.IsCategoryUsed(level.m_openCanvas)) TapCard(game, LovedCard(game));
    DismissTips(game);
    // Asked again because the card may have completed the last canvas; one more tap on Next would
    // then already leave for the preview, which is OpenPreview's part.
    if (level.AllCanvasesVisited()) break;
    game.Tap("DoneButtons/Next");
    DismissTips(game);
  }
  if (TapAny(game, {"BackToCanvases"})) game.Wait(0.4);
}

void OpenPreview(Playtest& game) {
  for (const char* step : {"ToCompanion", "ToFilter"}) {
    // A level without this step simply goes on to the next.
    if (!TapAny(game, {step})) continue;
    game.Wait(1);
    DismissTips(game);
    TapCard(game);
  }
  game.Tap("DoneButtons/Next");
  game.Wait(2);
}

void Submit(Playtest& game) {
  // Asked before submitting, while the level still exists; the loop below runs until the instance
  // is null.
  const char* onwards = InGameScript::instance->CanUseTimerForMP() ? "SubmitNow" : "Onwards";
  game.Tap("Choices/Submit");
  for (int tries = 0; InGameScript::instance; ++tries) {
    if (tries == 60) throw PlayerError("the look is not handed over");
    game.Wait(0.25);
    TapAny(game, {onwards});
  }
}

void PlayToTheEnd(Playtest& game) {
  DressEveryCanvas(game);
  OpenPreview(game);
  Submit(game);
}

}  // namespace styling
