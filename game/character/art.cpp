/*
 * Runs look-ups on the content object and hands their results on through a shared vector or a
 * callback.
 */
#include "game/character/art.h"

#include "game/content/asset_bundle_api.h"

using namespace engine;

Routine FindPictures(ItemCanvas canvas, std::vector<std::string> names, std::shared_ptr<Pictures> found) {
  auto& content = AssetBundleAPIBehaviour::Instance();
  // Each answer has its own slot, whatever the order of arrival: for "a", "", "c" the second of
  // three stays empty.
  found->resize(names.size());
  std::vector<RoutineHandle> lookUps;
  for (std::size_t i = 0; i < names.size(); ++i) {
    if (names[i].empty()) continue;
    auto keep = [found, i](Ref<Sprite> sprite) { (*found)[i] = sprite; };
    lookUps.push_back(content.StartRoutine(content.GetContentPiece(canvas, names[i], keep)));
  }
  // All were started above, so they overlap while this waits.
  for (const RoutineHandle& lookUp : lookUps) co_await lookUp;
}

static Routine LookUpFor(Ref<Component> figure, Routine lookUp, std::function<void()> then) {
  co_await lookUp;
  if (figure) then();
}

void AfterLookUp(Component* figure, Routine lookUp, std::function<void()> then) {
  AssetBundleAPIBehaviour::Instance().StartRoutine(LookUpFor(figure, std::move(lookUp), std::move(then)));
}
