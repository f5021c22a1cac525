/*
 * Dresses a level's picture with the trim that LevelCardsSO names for it. Prepare asks for the
 * pictures of the current mode ahead of time, and Show later gets one by level id and switches the
 * trims and the ground to match.
 */
#include "game/levels/theme_card.h"

#include "engine/resources/resources.h"
#include "game/foundation/levels/level_source.h"
#include "game/gamedata/levels/new_themes.h"
#include "game/gamedata/manager/game_manager.h"

using namespace engine;

COMPONENT(ThemeCard, (levelCard, topRightLevelCard, bgPatch, bgImages), ())

void ThemeCard::Prepare() {
  if (const LevelCardsSO* cards = Qorv::GameManager::levelCardsSO)
    for (const auto& card : cards->levelCardsDataList)
      if (card.gameMode == CurrentLevel::mode) Resources::Load<Sprite>(card.levelCardImage);
}

// With placement "topright" the corner trim shows over the first ground; with "bottom" the garland
// shows over the last. A level without a picture gets an empty placement, which hides both trims
// and restores the first ground, so a reused card keeps nothing of its former level.
void ThemeCard::Show(int level) {
  const LevelCardsSO* cards = Qorv::GameManager::levelCardsSO;
  const std::string picture = cards ? cards->GetThemeBG(level) : "";
  const std::string placement = picture.empty() ? "" : cards->GetPlacement(level);
  auto show = [&](Image& card, bool isShown) {
    card.GetObject()->SetActive(isShown);
    if (isShown) card.SetSprite(Resources::Get<Sprite>(picture));
  };
  show(*levelCard, placement == "bottom");
  if (topRightLevelCard) show(*topRightLevelCard, placement == "topright");
  bgPatch->SetSprite((placement == "bottom" ? bgImages.back() : bgImages.front()).Get());
}
