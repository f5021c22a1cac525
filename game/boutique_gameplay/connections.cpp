// What design mode answers to the floors below.
#include "engine/scene/scenes.h"
#include "game/analytics/state.h"
#include "game/boutique_gameplay/session/myd_manager.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/strings.h"
#include "game/gamedata/manager/owners.h"

namespace {

// Initialising this constant does the registering; its value serves nothing else.
[[maybe_unused]] const bool isConnected = [] {
  LevelSource::Set(GameMode::MakeYourDress, &MYDManager::Instance());
  // The category is dropped: pieces are counted by item alone.
  Qorv::Ask().pieceCounter = [](MyGame::Category, const std::string& item) {
    return MYDManager::Instance().GetAndIncrementMYDInstanceID(item);
  };
  analytics::AddSource([](analytics::State& now) {
    now.design.order = MYDManager::SubmittedCount();
    // A design level counts as ready even away from the design screen. Otherwise the skintone is
    // not asked for and stays empty.
    now.design.ready =
        CurrentLevel::mode == GameMode::MakeYourDress || engine::Scenes::IsOpen(Strings::SCENE_MYDScreen);
    if (now.design.ready) now.design.skintone = MYDManager::Instance().CurrentSkintone();
  });
  return true;
}();

}  // namespace
