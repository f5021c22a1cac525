/*
 * Picks a picture or material by device, level or index. The intro draws a path at random and
 * loads just that sprite, while the other two components look up a loaded list through At, which
 * answers null for a place outside it.
 */
#include "game/ui/helpers/picture_choice.h"

#include "engine/core/random.h"
#include "engine/render/screen.h"
#include "engine/resources/resources.h"
#include "game/foundation/devices.h"
#include "game/gamedata/tables/game_data_manager.h"

using namespace engine;

COMPONENT(IOSIntroScreenManager,
          (introImage, introSprites, ratio2IntroSprites, tabletSprite, tapToContinue, progressBar), ())
COMPONENT(EventsHeaderReference, (eventHeaderSprites), ())
COMPONENT(SkintoneDemo, (materials, sprite, body), (AssignMaterial))

namespace {

template <class T>
T* At(const std::vector<Ref<T>>& list, int place) {
  // The test for negative places must come before the cast, which would turn -1 into a huge index.
  return place >= 0 && place < static_cast<int>(list.size()) ? list[static_cast<std::size_t>(place)].Get()
                                                             : nullptr;
}

Sprite* Any(const std::vector<std::string>& paths) {
  // An empty list is caught first, since there would be no index to draw.
  return paths.empty() ? nullptr
                       : Resources::Get<Sprite>(paths[Random::Range(0, static_cast<int>(paths.size()))]);
}

}  // namespace

void IOSIntroScreenManager::OnCreate() {
  const glm::vec2 screen = Screen::Size();
  // This test comes first, so that such a device gets its own pictures even if IsPhone holds for
  // it too.
  if (Devices::IsIPhoneX()) {
    introImage->SetSprite(Any(ratio2IntroSprites));
    introImage->GetObject()->SetLocalScale({0.724f, 0.724f, 1});
  } else if (screen.y / screen.x == 1.6f || Devices::IsPhone()) {
    // A screen of 800 by 1280 has the ratio 1.6 and comes here even when it is no phone.
    introImage->SetSprite(Any(introSprites));
    if (tapToContinue) tapToContinue->SetAnchoredPosition({0, -569});
    if (progressBar) progressBar->SetAnchoredPosition({2, -549});
  } else {
    introImage->SetSprite(tabletSprite.empty() ? nullptr : Resources::Get<Sprite>(tabletSprite.front()));
  }
  // Must come last, because the native size is that of the sprite just set.
  introImage->SetNativeSize();
}

Sprite* EventsHeaderReference::GetSprite(int levelId, GameMode mode) const {
  int number = 1;
  if (mode == GameMode::Multiplayer) number = GameDataManager::GetMultiplayerEventHeaderDataForLevel(levelId);
  if (mode == GameMode::SinglePlayer)
    number = GameDataManager::GetSingleplayerEventHeaderDataForLevel(levelId);
  // The numbers of the tables begin at 1, so 3 means place 2; a 0 becomes -1 and gives null.
  return At(eventHeaderSprites, number - 1);
}

void SkintoneDemo::AssignMaterial(int index) {
  body->sprite = sprite;
  // An index outside the list leaves the material as it was, though the sprite has been set.
  if (Material* material = At(materials, index)) body->material = material;
}
