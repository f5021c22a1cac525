/*
 * Puts the banner of one mini-game under the result of a level and leads to that game at a tap.
 * ShowMiniGame removes the last banner, finds the game in the GameListSO table, copies the prefab
 * and hands the entry to Setup. Setup fills the image and texts, then keeps the reward text
 * current by a timer and by changes of language. A tap goes to OnMiniGameClicked, which names the
 * source by the current game mode.
 */
#include "game/mini_games/promotions/endscreen_banner.h"

#include <algorithm>

#include "engine/resources/resources.h"
#include "game/analytics/context.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/go.h"
#include "game/foundation/scenes/screens.h"
#include "game/foundation/texts/text_localization.h"
#include "game/foundation/texts/translated.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/mini_games/timers/timed_game.h"

using namespace engine;

COMPONENT(MiniGameEndscreenUI, (banner, title_key, description_key, reward_text, bannerButton), ())
COMPONENT(MiniGameEndscreenManager, (miniGameEndScreenPrefab, miniGamePromotionParent), ())

namespace {

// A mode without a banner name of its own falls back to the source last set for the mini-game
// popup.
GameScreen BannerSource() {
  switch (CurrentLevel::mode) {
    case GameMode::SinglePlayer: return GameScreen::sp_levelend_minigame_banner;
    case GameMode::Multiplayer: return GameScreen::mp_levelend_minigame_banner;
    case GameMode::SpecialEvents:
      return Qorv::GameManager::IsVuvudorEdadeEvent ? GameScreen::wt_levelend_minigame_banner
                                                    : GameScreen::se_levelend_minigame_banner;
    case GameMode::SpecialChallenge: return GameScreen::bfo_levelend_minigame_banner;
    case GameMode::MakeYourDress: return GameScreen::myd_levelend_minigame_banner;
    default: return QorvFireBaseEvents::MinigamePopupSource;
  }
}

void OnMiniGameClicked(const std::string& key) {
  if (!NetworkChecks::NetworkAvailable(true)) return;
  // The game's name doubles as the name of its Place, so a game in the table also needs a Place to
  // be reachable.
  if (const auto place = ValueOf<Place>(key)) GoTo(*place, {.from = std::string(NameOf(BannerSource()))});
  else LogError("[MiniGameEndscreenUI:] There is no mini-game {}", key);
  if (auto* result = OpenScreen<ResultScreen>())
    result->ReportPage(GameScreen::chapter_endscreen_2, "tap", QorvFireBaseEvents::EndScreenPromotionType);
}

}  // namespace

void MiniGameEndscreenUI::Setup(const MiniGameSO& miniGame) {
  banner->SetSprite(Resources::Get<Sprite>(miniGame.endScreenImage));
  title_key->SetKey(miniGame.name);
  description_key->SetKey(miniGame.description);
  // A game that must wait leads to the hub, which has others.
  const auto call = [this, name = miniGame.name] {
    reward_text->SetText(TimedGame::IsLocked(name)
                             ? TextLocalization::GetText("free_rewards")
                             : Translated("play_win_rewards", TextLocalization::GetText(name)));
  };
  // The first run fills the text at once; the repeats let it change when the game's lock does
  // while the banner is on show.
  call();
  CallRepeating("call", 1, 1, call);
  TextLocalization::LocalizationChanged.Add(this, call);
  bannerButton->clicked.Add(this, [key = miniGame.name] { OnMiniGameClicked(key); });
}

bool MiniGameEndscreenManager::ShowMiniGame(const std::string& minigame) {
  HideMiniGame();
  const GameListSO& games = Resources::Table<GameListSO>(GameListSO::ASSET_PATH);
  // The end screen's own list wins over the general one for a game in both.
  for (const auto* list : {&games.miniGamesOnEndscreen, &games.miniGames}) {
    const auto game = std::ranges::find(*list, minigame, &MiniGameSO::name);
    if (game == list->end()) continue;
    shown_ = Object::Copy(miniGameEndScreenPrefab.Get(), miniGamePromotionParent.Get());
    shown_->Get<MiniGameEndscreenUI>()->Setup(*game);
    return true;
  }
  return false;
}

void MiniGameEndscreenManager::HideMiniGame() {
  if (shown_) shown_->Destroy();
}
