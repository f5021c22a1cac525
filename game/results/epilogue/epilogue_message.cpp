/*
 * Turns scores into a context, a variation and a text key. Both ways convert the score to stars,
 * compare them with limits and build the key from the customer's code. They differ in rounding and
 * in the key's form: alone, the drawn variation is part of the key, while after a duel the text
 * number is drawn separately.
 */
#include "game/results/epilogue/epilogue_message.h"

#include <fmt/format.h>

#include "engine/core/random.h"
#include "engine/core/text.h"
#include "game/foundation/game_variables.h"
#include "game/results/stars.h"

using engine::Random;
using enum MyGame::EpilogueContext;

namespace {

// "brd_a" becomes "brd"; a model without an underscore stays whole.
std::string CodeOf(const std::string& model) { return model.substr(0, model.find('_')); }

// The first entry that matches theme, character and context decides: with 3 variations it draws 1,
// 2 or 3.
int DrawVariation(const EpilogueMessage::Level& level, MyGame::EpilogueContext context,
                  const EpilogueDataSO& table) {
  const MyGame::Character character = MyGame::GameVariables::GetMainCharacter(CodeOf(level.model));
  for (const EpilogueThemeData& theme : table.EpilogueThemeDataList)
    for (const EpilogueCharacterData& person : theme.EpilogueCharacterDataList)
      for (const EpilogueContextData& entry : person.EpilogueContextDataList)
        if (theme.Theme == level.theme && person.Character == character && entry.Context == context)
          return Random::Range(1, entry.MessageVariations + 1);
  return 1;
}

}  // namespace

EpilogueMessage EpilogueMessage::Alone(const Level& level, Thresholds thresholds,
                                       const EpilogueDataSO& table) {
  // Indexed by the context's numeric value, so the order must follow the enum.
  constexpr const char* kWords[] = {"appreciation", "encourage", "motivation", "thankyouNote"};
  // Rounding up favours the player: with the default thresholds 8.1 stars count as 9 and earn
  // praise or thanks by an even draw, and 5.2 count as 6 and earn motivation.
  const double stars = std::ceil(ExactStars(level.score));
  const auto context = stars >= thresholds.appreciation ? (Random::Range(0, 2) ? Thankful : Appreciation)
                       : stars >= thresholds.motivation ? Motivation
                                                        : Encouragement;
  const int variation = DrawVariation(level, context, table);
  return {context, variation,
          fmt::format("{}_{}_{}_0{}", engine::Lower(engine::NameOf(level.theme)), CodeOf(level.model),
                      kWords[static_cast<int>(context)], variation)};
}

EpilogueMessage EpilogueMessage::AfterDuel(const Level& level, const EpilogueDataSO& table) {
  constexpr int kTextsOfBand = 5;
  const double stars = ExactStars(level.score);
  const auto context = stars >= 8.5 ? Appreciation : stars >= 5.5 ? Motivation : Encouragement;
  const long whole = std::lrint(stars);
  // Each band owns five texts: 1 to 5, 6 to 10 and 11 to 15. So 7.2 stars fall in band 1 and may
  // give "brd_win_variation_8". Equal stars count as lost.
  const int band = whole >= 9 ? 0 : whole >= 6 ? 1 : 2;
  const std::string code = CodeOf(level.model);
  // Encouragement borrows the number of variations listed for Motivation.
  return {context, DrawVariation(level, context == Encouragement ? Motivation : context, table),
          fmt::format("{}_{}_variation_{}", code == "brdxl" ? "brd" : code,
                      stars > ExactStars(level.botScore) ? "win" : "lose",
                      band * kTextsOfBand + Random::Range(1, kTextsOfBand + 1))};
}
