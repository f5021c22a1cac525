// Where the tiles of the home page lead.
#include <algorithm>
#include <optional>

#include "engine/core/log.h"
#include "engine/core/text.h"
#include "engine/device/device.h"
#include "game/ads/ad_helper.h"
#include "game/analytics/events.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/home/promotions/other_games.h"
#include "game/home/screen/main_menu.h"
#include "game/home/sections/section_row.h"
#include "game/spot_the_difference/opening.h"

using namespace engine;
using MyGame::CurrentMiniGame;

namespace Qorv {

namespace {

// Mini-games that are scenes of their own.
struct MiniGame {
  ButtonName button;
  CurrentMiniGame game;
  const char* scene;
  bool isPlaying, isLevel;  // reports the start of the play; of a level
};
constexpr MiniGame kMiniGames[] = {
    {ButtonName::spin_wheel, CurrentMiniGame::spin_wheel, Strings::SCENE_MINI_GAME_LEVELSELECT, true, true},
    {ButtonName::scratch_card, CurrentMiniGame::scratch_card, Strings::SCENE_MINI_GAME_LEVELSELECT, true,
     true},
    {ButtonName::special_gift, CurrentMiniGame::special_gift, Strings::SCENE_REWARDS, true, false},
    {ButtonName::word_connect, CurrentMiniGame::word_connect, Strings::SCENE_MINI_GAME_WORD_CONNECT, false,
     false},
    {ButtonName::free_rewards, CurrentMiniGame::None, Strings::SCENE_MINI_GAME_LEVELSELECT, false, false},
    {ButtonName::reward_streak, CurrentMiniGame::reward_streak, Strings::SCENE_REWARD_STREAK, false, false}};

void Open(const MiniGame& miniGame) {
  const auto name = NameOf(miniGame.button);
  RunState::currentMiniGame = miniGame.game;
  RunState::OpenMiniGame = std::string_view(miniGame.scene) == Strings::SCENE_MINI_GAME_LEVELSELECT;
  if (miniGame.game != CurrentMiniGame::None) {
    RunState::isMiniGame = true;
    QorvAdHelper::isIngameTimeStarted = true;
  }
  QorvFireBaseEvents::LogDisplayMiniGame(GameAction::shown, name);
  if (miniGame.isPlaying)
    QorvFireBaseEvents::LogDisplayMiniGameGamePlay(GameAction::tap, name, MiniGameStatus::start, name);
  if (miniGame.isLevel) QorvFireBaseEvents::LogMiniGameStartLevel(name, 1);
  LevelLoader::LoadLevelAdditive(miniGame.scene);
}

// The tiles of the house's two games find their campaigns wherever those stand; the others go by their number.
std::optional<AlsoPlayEntry> PromotedBy(ButtonName button, int number) {
  const std::vector<AlsoPlayEntry> entries = AlsoPlayEntry::All();
  const bool isSecond = button == ButtonName::quillmark;
  if (isSecond || button == ButtonName::pvw)
    for (const std::string& token : (isSecond ? OtherGames::Get().quillmark : OtherGames::Get().pvw).tokens)
      for (const AlsoPlayEntry& entry : entries)
        if (Lower(entry.campaign).find(Lower(token)) != std::string::npos) return entry;
  if (isSecond || number < 1 || number > std::ssize(entries)) return {};
  return entries[static_cast<std::size_t>(number - 1)];
}

}  // namespace

void SectionItemUI::OnClickSpecialRecommendation() {
  if (!NetworkChecks::NetworkAvailable(true)) return;
  const MODEOPTION mode = currentData_.ModeOption;
  // A start from the featured row may have been given up.
  GameManager::EnteredFromFeaturedCarousel = false;
  GameManager::SetVuvudorEdade(false, SE_EVENT_TYPE::None);
  QorvFireBaseEvents::SECarouselSource = GameScreen::none;
  QorvFireBaseEvents::MYD_Source = "home";
  if (mode == MODEOPTION::SpecialEvents || mode == MODEOPTION::VuvudorEdade)
    QorvFireBaseEvents::DisplaySpecialEventsSource = "home";
  if (mode == MODEOPTION::SpecialChallenge) QorvFireBaseEvents::DisplaySpecialChallengeSource = "home";
  if (mode == MODEOPTION::MakeYourDress) QorvFireBaseEvents::MYDCreateEntrySource = "Myd_Create_home";

  MainMenuScript* home = MainMenuScript::instance.Get();
  if (!home) return;
  switch (mode) {
    case MODEOPTION::SpecialEvents: return home->onClickSpecialEvent();
    case MODEOPTION::SpecialChallenge: return home->OpenSpecialChallenge();
    case MODEOPTION::StyleChallenge: return home->onClickOnlineEvents();
    case MODEOPTION::StyleDiary: return home->onClickStyleDiary();
    case MODEOPTION::VuvudorEdade:
      return currentData_.sE_EVENT_TYPE == SE_EVENT_TYPE::ZozivudUruzid ? home->OpenZozivudUruzid()
                                                                        : home->OpenVuvudorEdade();
    case MODEOPTION::MakeYourDress:
      QorvFireBaseEvents::LogMydCreateSelectContent("Myd_Create_home", "unlocked");
      return home->OpenMakeYourDress();
    default: return;
  }
}

void SectionItemUI::OnClickMiniGame() {
  if (!NetworkChecks::NetworkAvailable(true)) return;
  RunState::OpenMiniGameFromHomeBanner = true;
  QorvFireBaseEvents::MinigamePopupSource = GameScreen::home_banner;
  LogInfo("buttonName:::::{}", NameOf(buttonName_));
  MainMenuScript* home = MainMenuScript::instance.Get();
  if (buttonName_ == ButtonName::daily_reward) {
    if (!home) return;
    home->OpenDailyRewards();
    home->AskForDailyReward();
  } else if (buttonName_ == ButtonName::spot_the_difference) {
    QorvPlugin::STD::OpenGame(this, true);
  } else if (auto found = std::ranges::find(kMiniGames, buttonName_, &MiniGame::button);
             found != std::end(kMiniGames)) {
    Open(*found);
  }
}

void SectionItemUI::OnClickMoreGame() {
  const auto game = PromotedBy(buttonName_, currentData_.Sequence);
  if (!game || game->clickUrl.empty()) return;
  QorvFireBaseEvents::TapPromotions(GameAction::tap, game->campaign,
                                    MainMenuScript::instance ? "home" : "levelend");
  if (NetworkChecks::NetworkAvailable(true)) Device::OpenAddress(game->clickUrl);
}

}  // namespace Qorv
