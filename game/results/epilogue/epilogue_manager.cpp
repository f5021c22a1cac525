/*
 * Picks the closing words for a finished level, shows them in one of two popups and then hands
 * control on. OnStart draws the message from the scores and the level's theme and customer, and
 * reports that it was shown. Closing the popup and pressing Back both end in OnNextButtonTapped,
 * which unloads the scene and wakes the screen underneath.
 */
#include "game/results/epilogue/epilogue_manager.h"

#include "engine/core/random.h"
#include "engine/resources/resources.h"
#include "game/analytics/events/level_start_end.h"
#include "game/foundation/game_variables.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/scenes/screens.h"
#include "game/foundation/strings.h"
#include "game/foundation/texts/text_localization.h"
#include "game/gamedata/state/game_datas.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/results/compare/compare_screen.h"
#include "game/results/epilogue/epilogue_message.h"
#include "game/results/screen/result_card.h"
#include "game/results/screen/score_handler.h"

using namespace engine;

COMPONENT(EpilogueManager,
          (singlePlayerEpilogueData, multiPlayerEpilogueData, popupWithMentor, popupWithoutMentor, vfxList),
          ())

void EpilogueManager::OnCreate() {
  if (auto* styling = OpenScreen<StylingScreen>()) styling->DisableGameplayArea();
  // Back leaves by the same way as the popup's button, but does not send the "next" report, which
  // belongs to onClosed.
  BackButtonScript::Answer(BackOrder::InfoPopup, this, [this] {
    OnNextButtonTapped();
    return true;
  });
}

void EpilogueManager::OnStart() {
  ShowEpilogue();
  // The upper end of the range is left out, so three effects give index 0, 1 or 2. The list must
  // hold at least one.
  vfxList.at(Random::Range(0, static_cast<int>(vfxList.size())))->SetActive(true);
}

void EpilogueManager::ShowEpilogue() {
  const bool isDuel = CurrentLevel::mode == GameMode::Multiplayer;
  const auto* found =
      Resources::Get<EpilogueDataSO>(isDuel ? multiPlayerEpilogueData : singlePlayerEpilogueData);
  // A missing resource counts as an empty table, with which the draw yields variation 1.
  const EpilogueDataSO table = found ? *found : EpilogueDataSO();
  // Each call draws by chance again, so the fallback below can come out with another context and
  // variation than the first try.
  auto choose = [&](MyGame::SubCategory theme, const std::string& model) {
    const EpilogueMessage::Level level{theme, model, GameDatas::myCurrentScore, GameDatas::botScore};
    return isDuel
               ? EpilogueMessage::AfterDuel(level, table)
               : EpilogueMessage::Alone(level, {Saved::AppreciationScore, Saved::MotivationalScore}, table);
  };
  const MyGame::SubCategory theme = CurrentLevel::Theme();
  EpilogueMessage message = choose(theme, QorvPlayerState::GetModelId());
  // For a theme or a customer without words of their own.
  if (!TextLocalization::Exists(message.key)) message = choose(MyGame::SubCategory::Modern, "brd");

  // Captures by copy, because the popup calls it after this method has returned. It names the
  // level's own theme even if the fallback's words are shown.
  auto report = [=](GameAction action) {
    QorvFireBaseEvents::LogMessageScreenAction(MyGame::GameVariables::GetEpilogueScreen(message.context),
                                               action, static_cast<int>(theme), message.variation);
  };
  auto onClosed = [this, report] {
    report(GameAction::next);
    OnNextButtonTapped();
  };
  report(GameAction::shown);
  const std::string text = TextLocalization::Get(message.key);
  // Thankful comes only from a level played alone, so after a duel the mentor speaks.
  if (message.context != MyGame::EpilogueContext::Thankful)
    return popupWithMentor->Show(theme, message.context, text, onClosed);
  popupWithoutMentor->Show(theme, text, onClosed);
  // The customer's thanks also carry a photo of the look, provided that a result screen exists and
  // its card has one.
  const auto& result = ScoreHandlerScript::instance;
  if (const Sprite* look = result ? result->card->Look() : nullptr) popupWithoutMentor->ShowPhoto(*look);
}

void EpilogueManager::OnNextButtonTapped() {
  using Comparison = Qorv::SpecialChallenge::MPCCompanionCompareScreen;
  LevelLoader::UnloadAdditive(Strings::SCENE_EPILOG_SCENE);
  // A comparison takes precedence over an open styling screen. With neither of them, unloading the
  // scene is all that happens.
  if (Comparison::instance) Comparison::instance->SwitchToEndScreen();
  else if (auto* styling = OpenScreen<StylingScreen>()) styling->SendToClient();
}
