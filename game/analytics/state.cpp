/*
 * Gathers the facts that events report into one State, copied from the game's globals, saved
 * values and open scenes. Now runs the built-in steps in a fixed order and then the sources that
 * other parts registered with AddSource. Questions that need an argument, such as a price or an
 * English text, go through the shared Owners that Ask returns. A State does not follow later
 * changes of the game.
 */
#include "game/analytics/state.h"

#include "engine/core/log.h"
#include "engine/scene/scenes.h"
#include "engine/settings/settings.h"
#include "game/foundation/constants/formats.h"
#include "game/foundation/constants/price_rules.h"
#include "game/foundation/constants/remote_intake.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/strings.h"
#include "game/foundation/texts/text_localization.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/state/game_datas.h"
#include "game/persistence/saved.h"

namespace analytics {
namespace {

// Created on the first call, so a source can be registered while globals are still being
// constructed, whatever the order of the files.
std::vector<std::function<void(State&)>>& Sources() {
  static std::vector<std::function<void(State&)>> sources;
  return sources;
}

// Runs before FillEvents, which needs the mode and the places of the special event and challenge
// set here.
void FillLevel(State& now) {
  auto& level = now.level;
  level.mode = CurrentLevel::mode;
  level.selected = CurrentLevel::id;
  level.position = CurrentLevel::position;
  level.specialEvent = GameDatas::SpecialEventID;
  level.specialChallenge = GameDatas::SpecialChallengeID;
  level.type = CurrentLevel::Type();
  level.startSource = RunState::LEVELSTARTSOURCE;
  level.ai = RunState::isAiLevel;
  // Saved switches kept as numbers are on at exactly 1; any other value is off. The fast track and
  // the score in the card follow the same rule.
  level.timer = Saved::UseTimer_MP == 1;
  level.lostOnTime = RunState::showTimeUpLoseScreen;
  level.withoutMusic = RunState::goWithoutMusic;
  level.withoutCompanion = RunState::goAloneCompanion;
  level.paused = RunState::isGamePaused;
}

void FillEvents(State& now) {
  // This flag and selectedTreat below answer the same question from two places and may differ.
  // Reports choose between them, so both are kept.
  now.specialEvent.treat = Qorv::GameManager::IsVuvudorEdadeEvent;
  now.specialEvent.frenzy = Formats::GetActiveSEEventType() == SE_EVENT_TYPE::ZozivudUruzid;
  if (const LevelSource* events = LevelSource::Of(GameMode::SpecialEvents)) {
    const SE_EVENT_TYPE type = events->GetSelectedEventType();
    // Stays unset when special events have no level source, and IsTreat then falls back on the
    // manager's flag.
    now.specialEvent.selectedTreat =
        type == SE_EVENT_TYPE::VuvudorEdade || type == SE_EVENT_TYPE::ZozivudUruzid;
    // Outside of its mode there is no level to ask about; one that cannot answer is reported like any other.
    now.specialEvent.ready =
        now.level.mode != GameMode::SpecialEvents || engine::Guard("The event's level", [&] {
          // LevelId reads these two just when ready is true. In other modes ready is true without
          // asking, which lets SpecialEventName still build its name there.
          now.specialEvent.versusLevel = events->IsMultiplayerGame(now.level.specialEvent);
          now.specialEvent.actualLevel = events->GetActualLevelNumber(now.level.specialEvent);
        });
  }
  if (const LevelSource* challenges = LevelSource::Of(GameMode::SpecialChallenge)) {
    // The mode is tested first, so the level source is questioned just during a challenge.
    now.specialChallenge.ready =
        now.level.mode != GameMode::SpecialChallenge || engine::Guard("The challenge's level", [&] {
          now.specialChallenge.actualLevel = challenges->GetActualLevelNumber(now.level.specialChallenge);
        });
  }
}

void FillPlayer(State& now) {
  auto& player = now.player;
  player.coins = Saved::CoinBalance;
  player.diamonds = Saved::DiamondBalance;
  player.levelsPlayed = Saved::LevelsPlayed;
  player.versusLevelsPlayed = Saved::MultiPlayerLevelsPlayed;
  // Any number but 0 marks the player as returned.
  player.returned = engine::Settings::GetInt("Daily_Reward_New_User") != 0;
}

void FillTuning(State& now) {
  auto& tuning = now.tuning;
  tuning.panelRight = Saved::ToggleCanvasPanelShift;
  tuning.fastTrack = Saved::FastTrackToggle == 1;
  tuning.scoreInCard = Saved::ShowScoreInScoreCard == 1;
  tuning.filterMode = RunState::IsFilterModeGameplay;
  tuning.moreCatalogues = RunState::sourceIsMoreCatalogs;
  tuning.fromHomeButton = RunState::fromHomeScreenButton;
  tuning.freeLevels = Saved::GracePlay;
  tuning.extraTimeCost = Saved::AdditionalMultiplayerTimeCost;
  tuning.singlePlayerCost = Saved::SinglePlayeUnlockCost;
  tuning.votingCost = Saved::VotingUnlock;
  tuning.winnerCost = Saved::WinnerUnlock;
  tuning.startCoins = Saved::InGameCoin;
  tuning.startDiamonds = Saved::InGameDiamond;
  tuning.interstitialSeconds = Saved::InterstitialTimer;
  tuning.milestoneReward = RunState::MilestoneRewardCount;
  tuning.downloadSeconds = Saved::DOWNLOAD_TIMEOUT;
  tuning.installedVersion = Saved::INSTALLED_VERSION;
  tuning.version = RemoteIntake::APPLICATION_VERSION();
  // Kept as the raw number; PanelOfVideo turns it into a panel.
  tuning.videoPanel = RunState::InGameVideoFrom;
  tuning.videoSource = RunState::VideoSource;
  tuning.itemWord = RunState::FirebaseItemName;
  tuning.lookSource = RunState::BotLookAccessed;
  tuning.feedbackSource = RunState::FeedbackSource;
  tuning.storeSource = RunState::storeAccessed;
  tuning.miniGame = RunState::currentMiniGame;
  tuning.inMiniGame = RunState::isMiniGame;
}

// Every scene is asked on its own, so several flags can be true together. Whoever needs a single
// screen must set the priority, as Scene does.
void FillOpen(State& now) {
  using engine::Scenes;
  auto& open = now.open;
  open.home = Scenes::IsOpen(Strings::SCENE_MAIN_MENU);
  open.store = Scenes::IsOpen(Strings::SCENE_STORE);
  open.gifts = Scenes::IsOpen(Strings::SCENE_REWARDS);
  open.dailyRewards = Scenes::IsOpen(Strings::SCENE_DAILY_REWARDS);
  open.profile = Scenes::IsOpen(Strings::SCENE_PROFILE);
  // The offline and the online list count as the same screen.
  open.levelList = Scenes::IsOpen(Strings::SCENE_OFFLINE_EVENTS_LISTS) ||
                   Scenes::IsOpen(Strings::SCENE_ONLINE_EVENTS_LISTS);
  open.specialEventList = Scenes::IsOpen(Strings::SCENE_SPECIAL_EVENTS_LISTS);
  open.styling = Scenes::IsOpen(Strings::SCENE_IN_GAME);
  open.comparison = Scenes::IsOpen(Strings::SCENE_COMPARE_COMPANION_SCREEN_MPC);
  open.result = Scenes::IsOpen(Strings::SCENE_SCORE_SCENE);
  open.catalogue = Scenes::IsOpen(Strings::SCENE_CATALOG_SCENE);
  open.buyItems = Scenes::IsOpen(Strings::SCENE_ASSET_PURCHASE);
  open.miniGameLevels = Scenes::IsOpen(Strings::SCENE_MINI_GAME_LEVELSELECT);
}

// Connects the questions that can be answered from here. Others that reports ask, such as arrival,
// seasonal and levelType, are not set here and have to be assigned through the reference from Ask.
Owners Connected() {
  Owners owners;
  owners.english = &TextLocalization::GetTextInEnglish;
  owners.price = [](const LockedItem& item, int videos) {
    return PriceRules::GetItemPrice(item.price, item.currency, videos);
  };
  owners.videosFor = [](Money price) {
    return PriceRules::CalculateRelayVideoCount(price.amount, price.currency);
  };
  // Unlike the three above, this one changes the game: it sets the mode that later snapshots will
  // read.
  owners.setMode = [](GameMode mode) { CurrentLevel::mode = mode; };
  return owners;
}

}  // namespace

// Nothing is kept between calls, so each call repeats all the steps and every source. Take one
// snapshot and pass it on where several values must agree.
State Now() {
  State now;
  FillLevel(now);
  FillEvents(now);
  FillPlayer(now);
  FillTuning(now);
  FillOpen(now);
  // Sources run last, see what the steps above filled in and may overwrite it. Fields that those
  // steps leave alone, such as the ads, the styling and the selected catalogue, keep their
  // defaults unless a source fills them.
  for (const auto& fill : Sources()) fill(now);
  return now;
}

// A source stays for the rest of the run, so whatever it captures must live as long. It must not
// call Now or build a Report, which would call it again without end, nor add a source, since the
// list may move while Now walks through it.
void AddSource(std::function<void(State&)> fill) { Sources().push_back(std::move(fill)); }

Owners& Ask() {
  // Built once, on the first call. Callers get the shared object itself, so assigning one of its
  // functions changes the answer for all later reports.
  static Owners owners = Connected();
  return owners;
}

}  // namespace analytics
