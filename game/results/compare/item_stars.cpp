/*
 * Works out which items of a look earn a star and along which curve the star flies.
 * StarringCategories keeps the categories that GetScorePerItem values above 0, so a change to the
 * scoring also changes how many stars appear.
 */
#include "game/results/compare/item_stars.h"

#include <algorithm>
#include <glm/common.hpp>

#include "game/foundation/constants/run_state.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/score/scoring.h"

using MyGame::Category;
using Qorv::GameManager;

std::vector<Category> StarringCategories(bool isOpponent) {
  using enum Category;
  // clang-format off
  constexpr Category categorySequenceToAnimate[] = {
      Eyes, Eyeliner, Eyelashes, EyeColor, Contour, Blush, Highlighter, Freckles, Lips, Hair, Accessory, Jewellery,
      Prop, Furniture, Pet, BodyArt, Effects, Groom, Outerwear, Vehicle, Food, Jumpsuit, Trail, Bag, Handbag,
      Undergarment, Dress, Beach, Top, Bottom, Shoes, BG, Category::Companion, Filters, MYDDress, MYDTrail, MYDSleeve,
      MYDCutout, MYDDraping, MYDBelt, MYDCollar, MYDSticker, MYDPattern, Rudedizaface};
  // clang-format on
  std::vector<Category> starring;
  // The order of the array is the order of the stars, and a category missing from it gets none.
  // ItemCategory is asked for membership alone, so a duplicate there adds no second star.
  for (Category category : categorySequenceToAnimate)
    if (std::ranges::count(GameManager::ItemCategory, category) && GetScorePerItem(category, isOpponent) > 0)
      starring.push_back(category);
  return starring;
}

int GetScorePerItem(Category category, bool isOpponentScore) {
  using Type = QorvPlugin::Scoring::ItemType;
  const auto& look = isOpponentScore ? GameManager::currentOpponentEvent : GameManager::currentPlayerEvent;
  QorvPlugin::Scoring* scoring = GameManager::GetScoring(GameMode::Multiplayer);
  // Without a look the number is 0, so the next test also guards the later use of look.
  const int number = look ? look->getDressIndex(category) : 0;
  if (!scoring || number < 1) return 0;
  // The player's groom earns nothing while its number equals CurrentGroom; the opponent's is
  // scored regardless.
  if (!isOpponentScore && category == Category::Groom && number == RunState::CurrentGroom) return 0;
  const std::string id = look->GetOutfitID(category);
  // The first match decides: an item that is both perfect and hot is scored as perfect.
  return scoring->GetScorePerItem(id, GameManager::IsItemPerfect(id)                   ? Type::PERFECT
                                      : GameManager::IsItemHot(id)                     ? Type::HOT
                                      : GameManager::IsItemLocked(id, isOpponentScore) ? Type::LOCKED
                                                                                       : Type::FREE);
}

std::vector<glm::vec3> GetCurve(glm::vec3 start, glm::vec3 end) {
  const glm::vec3 control{start.x, start.y / 2, start.z};
  std::vector<glm::vec3> points;
  for (float t : {0.f, 0.25f, 0.5f, 0.75f, 1.f}) {
    const float u = 1 - t;
    // Both inner points of the cubic curve are the same control, so their weights join into 3ut.
    // From (2, 8) to (10, 0) the control is (2, 4) and the middle point is (3, 4).
    points.push_back(u * u * u * start + 3 * u * t * control + t * t * t * end);
  }
  return points;
}
