/*
 * Shows the looks for the selected level one at a time, each as a photograph of a model dressed on
 * the spot. The list is made once at start, and the arrows move an index through it. Each move
 * sets the buttons, stops the picture still in the making and starts the next one. The buy button
 * offers the items of the look at that same index.
 */
#include "game/profile/designs/more_designs.h"

#include <algorithm>
#include <functional>
#include <set>

#include "engine/render/atlas.h"
#include "engine/tween/interface.h"
#include "game/character/character_model.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/results/look_items/asset_purchase.h"

using namespace engine;
using Look = ProfilePageMoreDesigns::Look;

COMPONENT(ProfilePageMoreDesigns,
          (stage, leftArrow, rightArrow, buyButton, camera, inGameBG, picture, eventName),
          (onClickLeftArrow, onClickRightArrow, buyOpponentAssets, Back))

namespace {

const EventData& SelectedLevel() {
  return GameDataManager::EventsContest(CurrentLevel::mode).Level(CurrentLevel::id);
}

// One item of each category; of several the first.
Look OneOfEach(Look first, const Look& second) {
  first.insert(first.end(), second.begin(), second.end());
  std::set<std::string> categories;
  // Inserting tells false for a category that is already in the set, which marks the item as a
  // repeat. So a favoured dress beats a perfect one, while perfect shoes fill the gap of a look
  // without shoes.
  std::erase_if(first,
                [&](const std::string& item) { return !categories.insert(Table::GetItemName(item)).second; });
  return first;
}

// A photograph has no sound, and the stage no lens.
bool IsSeen(const std::string& item) { return !item.starts_with("music_") && !item.starts_with("filters_"); }

}  // namespace

std::vector<Look> ProfilePageMoreDesigns::BestLooks(const EventData& level) {
  constexpr int kOpponents = 1;
  constexpr std::size_t kMost = 5;
  std::vector<Look> looks = level.GetBestScore(kOpponents);
  // Without opponents there are up to three looks, one for each list that is not empty.
  if (looks.empty())
    for (const Look& favoured : {level.perfectItems, level.hotItems, level.relevantUnlocked})
      if (!favoured.empty()) looks.push_back(OneOfEach(favoured, level.perfectItems));
  if (looks.size() > kMost) looks.resize(kMost);
  return looks;
}

void ProfilePageMoreDesigns::OnCreate() {
  GameDataManager::Init();
  camera->SetEnabled(false);
  // It lies over the profile, and under the items of a look.
  BackButtonScript::Answer(BackOrder::Screen, this, [this] {
    Back();
    return true;
  });
}

void ProfilePageMoreDesigns::OnStart() {
  bestOutFits = BestLooks(SelectedLevel());
  eventName->SetText(GameDatas::eventName);
  onClickSeeMoreOutfits(0);
}

void ProfilePageMoreDesigns::onClickSeeMoreOutfits(std::size_t index) {
  currentBest = index;
  // This keeps the left arrow's unsigned subtraction from wrapping below 0. With no looks at all,
  // both arrows and the buy button are off and no routine starts.
  leftArrow->SetActive(index > 0);
  rightArrow->SetActive(index + 1 < bestOutFits.size());
  buyButton->SetActive(index < bestOutFits.size());
  // Two routines at once would share the one model and the one photograph.
  StopRoutines();
  if (index < bestOutFits.size()) StartRoutine(loadimages());
}

// A new model each time, so that nothing of the last look stays on.
Routine ProfilePageMoreDesigns::loadimages() {
  if (model) model->GetObject()->Destroy();
  inGameBG->sprite = nullptr;
  const std::string modelId = SelectedLevel().model;
  model = CharacterModel::Make(modelId, stage.Get());
  if (!model) co_return;
  model->LoadModelSkin(modelId);
  // A copy, because the purchase still offers the music and filters that are taken out here.
  Look items = bestOutFits[currentBest];
  std::erase_if(items, std::not_fn(IsSeen));
  co_await model->Wear(items);
  co_await NextFrame();

  photo_ = Atlas::Add(camera->TakePicture(800, 1420), "design");
  // The sprite belongs to photo_, so the picture must get the new one before the routine waits
  // again.
  picture->SetSprite(photo_.get());
  picture->SetColor({1, 1, 1, 0});
  tween::Fade(picture.Get(), 1, 0.25f);
}

void ProfilePageMoreDesigns::onClickLeftArrow() { onClickSeeMoreOutfits(currentBest - 1); }
void ProfilePageMoreDesigns::onClickRightArrow() { onClickSeeMoreOutfits(currentBest + 1); }

void ProfilePageMoreDesigns::buyOpponentAssets() {
  const Look& look = bestOutFits[currentBest];
  AssetPurchase::Open(std::vector<Table>(look.begin(), look.end()), "profile_sd");
}

void ProfilePageMoreDesigns::Back() { LevelLoader::UnloadAdditive(Strings::SCENE_MORE_DESIGNS); }
